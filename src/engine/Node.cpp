/*
 * Keeps the tree of what is on the screen: placement, family, actions and drawing. Setters of
 * placement and order only mark what is out of date; the transform is worked out and the children
 * are sorted when they are next needed. A node holds its children and parts by counted references,
 * while the pointer back to the parent owns nothing and is cleared on removal and destruction.
 * Functions that add or look up children work on the node that getChildHolder names, whereas
 * visit, cleanup and the destructor use the node's own lists.
 */
#include "engine/Node.h"

#include "engine/ActionList.h"
#include "engine/Census.h"
#include "engine/Director.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {

Node* Node::create() {
    return createNode<Node>();
}

Node::Node() {
    ++Census::nodes;
}

Node::~Node() {
    --Census::nodes;
    // Others may still hold references to the members, so their pointers to this node must not
    // stay behind.
    for (const auto* family : {&children, &parts}) {
        for (const RefPtr<Node>& member : *family)
            member->parent = nullptr;
    }
}

void Node::setPosition(Point value) {
    position = value;
    transformOutdated = true;
}

void Node::setAnchor(Point value) {
    anchor = value;
    transformOutdated = true;
}

void Node::setScale(float x, float y) {
    scaleX = x;
    scaleY = y;
    transformOutdated = true;
}

void Node::setRotation(float degrees) {
    rotation = degrees;
    transformOutdated = true;
}

void Node::setContentSize(Size value) {
    contentSize = value;
    transformOutdated = true;
}

void Node::setPositionedByCorner(bool value) {
    positionedByCorner = value;
    transformOutdated = true;
}

void Node::setOpacity(int value) {
    opacity = std::clamp(value, 0, 255);
}

Rect Node::getBoundingBox() const {
    return getTransform().apply(Rect(Point{}, contentSize));
}

const Transform& Node::getTransform() const {
    if (!transformOutdated)
        return transform;
    transformOutdated = false;
    float cosine = 1;
    float sine = 0;
    if (rotation != 0) {
        // Angles are clockwise while y points upwards.
        const float angle = -rotation * std::numbers::pi_v<float> / 180;
        cosine = std::cos(angle);
        sine = std::sin(angle);
    }
    // There is no shift yet, so applying this to the pivot below only scales and turns it.
    transform = {cosine * scaleX, sine * scaleX, -sine * scaleY, cosine * scaleY, 0, 0};
    const Point pivot{anchor.x * contentSize.width, anchor.y * contentSize.height};
    const Point place = positionedByCorner ? position + pivot : position;
    // The shift lands the pivot on its place. With size 100 x 50, anchor (0.5, 0.5), scale 2 and
    // position (10, 20), the pivot (50, 25) maps to (100, 50) and the shift is (-90, -30).
    // Positioned by corner, the place is (60, 45) instead, where the pivot of the unscaled node
    // would lie.
    const Point shift = place - transform.apply(pivot);
    transform.tx = shift.x;
    transform.ty = shift.y;
    return transform;
}

Transform Node::getWorldTransform() const {
    Transform world = getTransform();
    for (const Node* ancestor = parent; ancestor; ancestor = ancestor->parent)
        world = ancestor->getTransform() * world;
    return world;
}

Point Node::convertToNodeSpace(Point worldPoint) const {
    return getWorldTransform().inverse().apply(worldPoint);
}

Point Node::convertToWorldSpace(Point nodePoint) const {
    return getWorldTransform().apply(nodePoint);
}

bool Node::isRunning() const {
    const Node* root = this;
    while (root->parent)
        root = root->parent;
    return root == Director::get().getRunningScene();
}

// Family

void Node::attach(Node* child, std::vector<RefPtr<Node>>& family) {
    // A node has one parent at most. Moving it does not clean it up, so its actions go on.
    if (child->parent)
        child->removeFromParent(false);
    child->parent = this;
    family.emplace_back(child);
}

bool Node::detach(Node* child, std::vector<RefPtr<Node>>& family, bool cleanup) {
    const auto found =
        std::find_if(family.begin(), family.end(), [child](const auto& member) { return member == child; });
    if (found == family.end())
        return false;
    // Whoever removes a node may be called by it, so it lives until the end of the frame.
    child->retain();
    child->autorelease();
    // The list may hold the last reference, so the retain above has to come first.
    family.erase(found);
    child->parent = nullptr;
    if (cleanup)
        child->cleanup();
    return true;
}

void Node::addChild(Node* child) {
    if (!child)
        return;
    static unsigned arrivals = 0;
    Node* holder = getChildHolder();
    holder->attach(child, holder->children);
    holder->childrenUnsorted = true;
    // The latest number puts the child after its siblings of equal z, even when it was here
    // before.
    child->arrival = ++arrivals;
}

void Node::addChild(Node* child, int z) {
    if (!child)
        return;
    child->setLocalZ(z);
    addChild(child);
}

void Node::addChild(Node* child, int z, int tag) {
    if (!child)
        return;
    child->setTag(tag);
    addChild(child, z);
}

void Node::removeChild(Node* child, bool cleanup) {
    detach(child, getChildHolder()->children, cleanup);
}

void Node::removeChildByTag(int tag, bool cleanup) {
    removeChild(getChildByTag(tag), cleanup);
}

void Node::removeAllChildren(bool cleanup) {
    // getChildren returns a copy, so removing from the real list does not disturb the loop.
    for (const RefPtr<Node>& child : getChildren())
        removeChild(child.get(), cleanup);
}

void Node::removeFromParent(bool cleanup) {
    if (!parent)
        return;
    // The parent may end with the node's actions, so it is not looked at again after the node was found.
    Node* oldParent = parent;
    // The node does not know which of the two families holds it, so both are tried.
    if (!detach(this, oldParent->children, cleanup))
        detach(this, oldParent->parts, cleanup);
}

void Node::addPart(Node* part) {
    if (part)
        attach(part, parts);
}

void Node::removePart(Node* part) {
    detach(part, parts, true);
}

void Node::setLocalZ(int value) {
    localZ = value;
    if (parent)
        parent->childrenUnsorted = true;
}

void Node::sortChildren() const {
    if (!childrenUnsorted)
        return;
    childrenUnsorted = false;
    std::sort(children.begin(), children.end(), [](const auto& left, const auto& right) {
        // Arrival breaks ties, since std::sort alone may swap equals: (0, 5), (-1, 9), (0, 2)
        // become (-1, 9), (0, 2), (0, 5).
        return std::pair(left->localZ, left->arrival) < std::pair(right->localZ, right->arrival);
    });
}

std::vector<RefPtr<Node>> Node::getChildren() const {
    const Node* holder = getChildHolder();
    holder->sortChildren();
    return holder->children;
}

int Node::getChildrenCount() const {
    return static_cast<int>(getChildHolder()->children.size());
}

Node* Node::getChildByTag(int wantedTag) const {
    const Node* holder = getChildHolder();
    holder->sortChildren();
    for (const RefPtr<Node>& child : holder->children) {
        if (child->tag == wantedTag)
            return child.get();
    }
    return nullptr;
}

// Searches depth first and leaves out the node itself and the parts; a child is compared before
// its own descendants.
Node* Node::findByName(const std::string& wanted) const {
    for (const RefPtr<Node>& child : getChildren()) {
        if (Node* found = child->getName() == wanted ? child.get() : child->findByName(wanted))
            return found;
    }
    return nullptr;
}

bool Node::isWithin(const Node& ancestor) const {
    return this == &ancestor || (parent && parent->isWithin(ancestor));
}

Node* Node::getChildByName(const std::string& wantedName) const {
    const Node* holder = getChildHolder();
    holder->sortChildren();
    for (const RefPtr<Node>& child : holder->children) {
        if (child->getName() == wantedName)
            return child.get();
    }
    return nullptr;
}

// Actions

void Node::runAction(ActionPtr action, int actionTag) {
    if (!action)
        return;
    if (!actions)
        actions = std::make_unique<ActionList>();
    actions->add(*this, std::move(action), actionTag);
}

void Node::stopAllActions() {
    if (actions)
        actions->stopAll();
}

void Node::stopAction(int actionTag) {
    if (actions)
        actions->stop(actionTag);
}

bool Node::hasActions() const {
    return actions && !actions->isEmpty();
}

bool Node::hasAction(int actionTag) const {
    return actions && actions->has(actionTag);
}

void Node::cleanup() {
    stopAllActions();
    for (const auto* family : {&children, &parts}) {
        // A copy, so that the loop holds if a cleanup changes the list.
        const std::vector<RefPtr<Node>> members = *family;
        for (const RefPtr<Node>& member : members)
            member->cleanup();
    }
}

// Touches

void Node::addTouchListener(TouchListener listener) {
    listeners.push_back(std::make_shared<Listener>(Listener{this, std::move(listener)}));
}

// Drawing

void Node::visit(Renderer& renderer, const Transform& parentToScreen, float parentOpacity) {
    // Opacities multiply down the tree: half from the parent and 128 here give about 0.25. At 0
    // the whole branch is skipped.
    const float effectiveOpacity = parentOpacity * static_cast<float>(opacity) / 255;
    if (!visible || effectiveOpacity <= 0)
        return;
    const Transform toScreen = parentToScreen * getTransform();
    const float outerOrder = renderer.getGlobalOrder();
    // 0 means no order of its own, so what was set further up stays in force.
    if (globalOrder != 0)
        renderer.setGlobalOrder(globalOrder);

    sortChildren();
    // One iterator serves both loops: children with negative z lie behind the node's own picture,
    // then come the parts in order of adding, then the rest. It walks the live list, so drawing
    // must not add or remove children.
    auto child = children.begin();
    for (; child != children.end() && (*child)->localZ < 0; ++child)
        (*child)->visit(renderer, toScreen, effectiveOpacity);
    draw(renderer, toScreen, effectiveOpacity);
    for (const RefPtr<Node>& part : parts)
        part->visit(renderer, toScreen, effectiveOpacity);
    for (; child != children.end(); ++child)
        (*child)->visit(renderer, toScreen, effectiveOpacity);

    // Put back for the siblings that follow.
    renderer.setGlobalOrder(outerOrder);
}

} // namespace engine
