/*
 * Changes the position, parent or text of existing nodes, and stops their running actions first,
 * so that these don't work against the new state.
 */
#include "view/kit/Motion.h"

namespace zelvane::civ {

using engine::Node;
using engine::Point;

void slideTo(Node& node, Point position, float seconds) {
    node.stopAllActions();
    if (seconds > 0)
        node.runAction(engine::moveTo(seconds, position));
    else
        node.setPosition(position);
}

void reparent(Node& node, Node& parent, int z) {
    // Holds the node while it has no parent, as leaving the old one may drop the last reference.
    const engine::RefPtr<Node> keep(&node);
    // Has to be read before the removal, while the old parent is still there to convert it.
    const Point inWorld = node.getParent()->convertToWorldSpace(node.getPosition());
    // What lies in the node may be fading in, and has to go on with that.
    node.stopAllActions();
    node.removeFromParent(false);
    node.setPosition(parent.convertToNodeSpace(inWorld));
    parent.addChild(&node, z);
}

void popText(engine::Label& label, const std::string& text, float restingScale, float jump) {
    if (label.getText() == text)
        return;
    label.setText(text);
    label.stopAllActions();
    label.setScale(0.2f);
    // With a resting scale of 0.7 and a jump of 1.5 the label grows from 0.2 to 1.05 and settles
    // at 0.7, in 0.25 seconds.
    label.runAction(
        engine::sequence(engine::scaleTo(0.15f, jump * restingScale), engine::scaleTo(0.1f, restingScale)));
}

} // namespace zelvane::civ
