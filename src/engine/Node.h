// The base of everything on the screen: a place in the plane, children that move along, actions and touches.
#pragma once

#include "engine/Action.h"
#include "engine/Geometry.h"
#include "engine/Ref.h"
#include "engine/Touch.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {

class ActionList;
class Renderer;

/// Ends the creation of a node: hands it out autoreleased, or deletes it and gives null when its `init`
/// refused.
///     auto* dialog = new MessageDialog(manager);
///     return finishCreate(dialog, dialog->init());
template <class T>
T* finishCreate(T* node, bool initialised) {
    if (!initialised) {
        node->release();
        return nullptr;
    }
    node->autorelease();
    return node;
}

/// Makes a node whose `init` takes nothing; the arguments go to its constructor.
template <class T, class... Arguments>
T* createNode(Arguments&&... arguments) {
    T* node = new T(std::forward<Arguments>(arguments)...);
    return finishCreate(node, node->init());
}

/// A parent holds its children; a node that never gets a parent dies at the end of the frame. Children lie in
/// the parent's content box, measured from its lower left corner, and follow its place, scale, rotation,
/// visibility and opacity, but not its colour or mirroring.
class Node : public Ref {
public:
    static constexpr int NO_TAG = -1;

    static Node* create();

    Node();
    Node(const Node&) = delete;
    Node& operator=(const Node&) = delete;
    ~Node() override;
    virtual bool init() { return true; }

    // Place. The position is that of the anchor, a point of the content box given as a share of its size.
    Point getPosition() const { return position; }
    float getPositionX() const { return position.x; }
    float getPositionY() const { return position.y; }
    virtual void setPosition(Point value);
    void setPosition(float x, float y) { setPosition(Point{x, y}); }
    void setPositionX(float x) { setPosition(Point{x, position.y}); }
    void setPositionY(float y) { setPosition(Point{position.x, y}); }
    Point getAnchor() const { return anchor; }
    virtual void setAnchor(Point value);
    void setAnchor(float x, float y) { setAnchor(Point{x, y}); }
    float getScale() const { return scaleX; }
    float getScaleX() const { return scaleX; }
    float getScaleY() const { return scaleY; }
    void setScale(float value) { setScale(value, value); }
    virtual void setScale(float x, float y);
    void setScaleX(float x) { setScale(x, scaleY); }
    void setScaleY(float y) { setScale(scaleX, y); }
    /// Clockwise, in degrees, about the anchor.
    float getRotation() const { return rotation; }
    virtual void setRotation(float degrees);
    /// The size before the node's own scale.
    Size getContentSize() const { return contentSize; }
    virtual void setContentSize(Size value);
    /// The scaled and rotated box in the parent's space.
    Rect getBoundingBox() const;

    // Look.
    bool isVisible() const { return visible; }
    virtual void setVisible(bool value) { visible = value; }
    /// The node's own opacity from 0 to 255; it is drawn with the product of its own and its ancestors'.
    int getOpacity() const { return opacity; }
    virtual void setOpacity(int value);
    Color getColor() const { return color; }
    virtual void setColor(Color value) { color = value; }
    /// Mirrors the node's own picture, never its children.
    bool isFlippedX() const { return flippedX; }
    bool isFlippedY() const { return flippedY; }
    virtual void setFlippedX(bool value) { flippedX = value; }
    virtual void setFlippedY(bool value) { flippedY = value; }

    // Order. Siblings are drawn by rising z, those of the same z as they were added; below 0 means behind the
    // parent's own picture. The global order ranks above all that in the whole scene, for drawing and for
    // touches; a node with 0 takes over its parent's.
    int getLocalZ() const { return localZ; }
    void setLocalZ(int value);
    float getGlobalOrder() const { return globalOrder; }
    void setGlobalOrder(float value) { globalOrder = value; }

    // Names.
    int getTag() const { return tag; }
    virtual void setTag(int value) { tag = value; }
    virtual std::string getName() const { return name; }
    virtual void setName(const std::string& value) { name = value; }

    // Family. Without a z or tag of its own, an added child keeps those it has. All of it is safe while
    // somebody walks over the children.
    Node* getParent() const { return parent; }
    void addChild(Node* child);
    void addChild(Node* child, int z);
    void addChild(Node* child, int z, int tag);
    /// `cleanup` also stops the actions of the removed nodes and all below them.
    void removeChild(Node* child, bool cleanup = true);
    void removeChildByTag(int tag, bool cleanup = true);
    void removeAllChildren(bool cleanup = true);
    void removeFromParent(bool cleanup = true);
    /// The children in the order in which they are drawn; the list stays as it is while the node changes.
    std::vector<RefPtr<Node>> getChildren() const;
    int getChildrenCount() const;
    /// The first direct child in drawing order with this tag or name, or null.
    Node* getChildByTag(int tag) const;
    Node* getChildByName(const std::string& name) const;
    /// The same child if it is a T, else null.
    template <class T>
    T* getChild(int tag) const {
        return dynamic_cast<T*>(getChildByTag(tag));
    }
    template <class T>
    T* getChild(const std::string& name) const {
        return dynamic_cast<T*>(getChildByName(name));
    }
    /// The first node with this name at any depth, or null.
    Node* findByName(const std::string& wanted) const;
    /// Whether this is the given node or lies below it.
    bool isWithin(const Node& ancestor) const;

    // Actions. They go on only while the node is in the running scene, side by side in the order of their
    // start.
    void runAction(ActionPtr action, int tag = NO_TAG);
    /// Drops this node's actions together with their pending calls; those of its children go on.
    void stopAllActions();
    void stopAction(int tag);
    bool hasActions() const;
    bool hasAction(int tag) const;
    /// Stops the actions of the node and of all below it.
    virtual void cleanup();

    // Touches. Listeners are asked from the last drawn node to the first, those of one node in the order of
    // adding.
    void addTouchListener(TouchListener listener);
    /// Asked on every move of a touch that a node below this one has claimed. True takes the touch over: its
    /// owner is told that it was cancelled, and this node's first listener gets the rest.
    virtual bool interceptsTouch(const Touch&) { return false; }
    /// True when nothing inside this node can be touched at this place of the world.
    virtual bool clipsAway(Point) const { return false; }

    // Spaces.
    Point convertToNodeSpace(Point worldPoint) const;
    Point convertToWorldSpace(Point nodePoint) const;
    /// From the node's space to its parent's.
    const Transform& getTransform() const;
    Transform getWorldTransform() const;
    /// Whether the node is in the scene that the player sees.
    bool isRunning() const;

    // Drawing.
    /// Draws the node's own picture. `toScreen` leads from the node's space to pixels of the screen,
    /// `opacity` is the effective one from 0 to 1.
    virtual void draw(Renderer&, const Transform& /*toScreen*/, float /*opacity*/) {}
    /// Draws the node with all its children. Containers that clip override it and call the base in between.
    virtual void visit(Renderer& renderer, const Transform& parentToScreen, float parentOpacity);

protected:
    /// Adds a node that makes up the look of this one, like the three pictures of a button. It is drawn right
    /// after the node's own picture, below the children of z 0, and no lookup or child list shows it.
    void addPart(Node* part);
    void removePart(Node* part);
    /// The node that children are added to and looked up in; a scroll view names its inner container.
    virtual Node* getChildHolder() { return this; }
    const Node* getChildHolder() const { return const_cast<Node*>(this)->getChildHolder(); }
    /// Makes the position that of the lower left corner, while scale and rotation still work about the
    /// anchor.
    void setPositionedByCorner(bool value);

private:
    friend class ActionList;
    friend class Director;
    friend class InputDispatcher;
    struct Listener {
        Node* node;
        TouchListener handlers;
    };

    void sortChildren() const;
    void attach(Node* child, std::vector<RefPtr<Node>>& family);
    /// False when the child is not in this family.
    static bool detach(Node* child, std::vector<RefPtr<Node>>& family, bool cleanup);

    Node* parent = nullptr;
    // Kept sorted by z; sorting is put off until somebody asks for the order.
    mutable std::vector<RefPtr<Node>> children;
    mutable bool childrenUnsorted = false;
    std::vector<RefPtr<Node>> parts;
    std::unique_ptr<ActionList> actions;
    std::vector<std::shared_ptr<Listener>> listeners;

    Point position;
    Point anchor;
    Size contentSize;
    float scaleX = 1;
    float scaleY = 1;
    float rotation = 0;
    float globalOrder = 0;
    int localZ = 0;
    unsigned arrival = 0;
    int opacity = 255;
    int tag = NO_TAG;
    Color color;
    bool visible = true;
    bool flippedX = false;
    bool flippedY = false;
    bool positionedByCorner = false;
    mutable bool transformOutdated = true;
    mutable Transform transform;
    std::string name;
};

} // namespace engine
