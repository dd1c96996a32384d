/*
 * Walks the node tree of the running scene to find what is shown, and turns taps and drags into
 * touch and key events for the director's input dispatcher. Lookups collect the visible nodes
 * afresh each time, so no list outlives a change of the scene. Touches share one remembered
 * position, which a press sets, a move advances and a release uses. Only passing time and moving
 * step the director.
 */
#include "stage/Finger.h"

#include "engine/Director.h"
#include "engine/Label.h"
#include "framework/Language.h"
#include "view/card/BaseSpriteCard.h"

#include <algorithm>
#include <cmath>

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

engine::InputDispatcher& getInput() {
    return engine::Director::get().getInput();
}

// Depth first, a parent before its children. A hidden or fully transparent child is skipped with
// everything below it, while the node passed in is neither tested nor listed.
void collectVisible(const Node& parent, std::vector<Node*>& nodes) {
    for (const auto& child : parent.getChildren()) {
        if (!child->isVisible() || child->getOpacity() == 0)
            continue;
        nodes.push_back(child.get());
        collectVisible(*child, nodes);
    }
}

} // namespace

// Time

void Finger::pass(float seconds) {
    // Rounds to whole frames: 0.4 seconds make 24, and less than half a frame makes none.
    for (long frames = std::lround(seconds / FRAME); frames > 0; --frames)
        engine::Director::get().stepUnseen(FRAME);
}

// The condition is tested before each frame and once more at the end, so it may run again after it
// has held and should change nothing.
bool Finger::passUntil(const std::function<bool()>& condition, float seconds) {
    for (long frames = std::lround(seconds / FRAME); frames > 0 && !condition(); --frames)
        pass(FRAME);
    return condition();
}

// Looking

std::vector<Node*> Finger::getVisibleNodes(const Node* root) {
    std::vector<Node*> nodes;
    collectVisible(root ? *root : *engine::Director::get().getRunningScene(), nodes);
    return nodes;
}

Node* Finger::find(const std::string& nameOrCaption) const {
    std::vector<Node*> nodes = getVisibleNodes(nullptr);
    std::ranges::reverse(nodes);
    auto found = std::ranges::find(nodes, nameOrCaption, &Node::getName);
    if (found == nodes.end()) {
        // Captions are compared only if no visible node has the name, so a name wins even over a
        // label drawn later.
        found = std::ranges::find_if(nodes, [caption = __(nameOrCaption)](const Node* node) {
            const auto* label = dynamic_cast<const engine::Label*>(node);
            return label && label->getText() == caption;
        });
    }
    return found == nodes.end() ? nullptr : *found;
}

std::vector<std::string> Finger::getTexts(const Node* root) const {
    std::vector<std::string> texts;
    for (const engine::Label* label : findAll<engine::Label>(root))
        texts.push_back(label->getText());
    return texts;
}

Point Finger::getMiddle(const Node& node) {
    if (const auto* card = dynamic_cast<const BaseSpriteCard*>(&node))
        return getMiddle(*card->getLayout());
    const engine::Size size = node.getContentSize();
    // Half the size is a point in the node's own space, which the conversion carries to the world.
    return node.convertToWorldSpace({size.width / 2, size.height / 2});
}

// Touching

void Finger::tap(const std::string& nameOrCaption) {
    if (const Node* node = find(nameOrCaption))
        tap(node);
    else
        reportMissing("There is no " + nameOrCaption + " to be tapped");
}

void Finger::tap(const Node* node) {
    if (node)
        tapAt(getMiddle(*node));
    else
        reportMissing("There is nothing to be tapped");
}

void Finger::tapAt(Point place) {
    press(place);
    release();
}

void Finger::press(Point place) {
    position = place;
    getInput().touchBegan(0, place);
}

void Finger::moveTo(Point place, int steps) {
    // Kept apart because position changes in the loop. From x 0 to 100 in four steps, the touch
    // goes to 25, 50, 75 and 100.
    const Point from = position;
    for (int step = 1; step <= steps; ++step) {
        position = from + (place - from) * (float(step) / float(steps));
        getInput().touchMoved(0, position);
        pass(FRAME);
    }
}

void Finger::release() {
    getInput().touchEnded(0, position);
}

void Finger::drag(Point from, Point to) {
    press(from);
    moveTo(to);
    release();
}

void Finger::pressKey(engine::Key key) {
    getInput().keyReleased(key);
}

} // namespace zelvane::civ
