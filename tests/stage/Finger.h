// What a person can do to the running scene, and see of it.
#pragma once

#include "engine/Node.h"

#include <functional>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Finds things by their name or their caption and touches them where they are, so that whatever lies above
/// them gets the touch, as it would. Time passes only when it is told to, and nothing is drawn meanwhile.
class Finger {
public:
    static constexpr float FRAME = 1.0f / 60;

    virtual ~Finger() = default;

    // Time
    void pass(float seconds);
    /// Lets time pass until the condition holds; false if it still doesn't after so many seconds.
    bool passUntil(const std::function<bool()>& condition, float seconds = 10);

    // Looking. Only what is visible counts, and of several the one that is drawn last.
    /// The node with this name, else the label that shows this text or the translation of this key; or null.
    engine::Node* find(const std::string& nameOrCaption) const;
    bool sees(const std::string& nameOrCaption) const { return find(nameOrCaption) != nullptr; }
    /// All visible nodes of a class below a node, or in the running scene, as they are drawn.
    template <class T>
    std::vector<T*> findAll(const engine::Node* root = nullptr) const {
        std::vector<T*> found;
        for (engine::Node* node : getVisibleNodes(root)) {
            if (T* fitting = dynamic_cast<T*>(node))
                found.push_back(fitting);
        }
        return found;
    }
    /// What the labels say.
    std::vector<std::string> getTexts(const engine::Node* root = nullptr) const;
    /// In the world. Of a card, which has no size of its own, the middle of its face.
    static engine::Point getMiddle(const engine::Node& node);

    // Touching
    void tap(const std::string& nameOrCaption);
    void tap(const engine::Node* node);
    void tapAt(engine::Point place);
    void press(engine::Point place);
    /// In a few steps, with a frame between them.
    void moveTo(engine::Point place, int steps = 4);
    void release();
    void drag(engine::Point from, engine::Point to);
    void pressKey(engine::Key key);
    void pressBack() { pressKey(engine::Key::Back); }

protected:
    /// Something that was to be tapped isn't there.
    virtual void reportMissing(const std::string& what) = 0;

private:
    static std::vector<engine::Node*> getVisibleNodes(const engine::Node* root);

    engine::Point position;
};

} // namespace zelvane::civ
