// What can be touched on the screen at this moment.
#pragma once

#include "engine/Node.h"

#include <string>
#include <typeinfo>
#include <vector>

namespace zelvane {

class Scene;
} // namespace zelvane

namespace zelvane::civ {

/// A button, a building or a small card.
struct Target {
    /// Its name without numbers, else the key of its caption, else the name of what it is part of. Cards are
    /// "card", or "hand card".
    std::string name;
    engine::Point place;
    /// Neither grey nor veiled.
    bool looksEnabled = true;
    bool isCard = false;
};

/// One look at the running scene. It goes through the nodes in the order in which a touch is offered to them,
/// as far as the first dialog, which keeps all touches. It holds no node, so it changes no lifetime.
class Sight {
public:
    Sight();

    const std::vector<Target>& getTargets() const { return targets; }
    /// The class of the uppermost dialog, else that of the screen.
    const std::string& getPlace() const { return place; }
    /// A text that shows a key or a placeholder; empty when all can be read.
    const std::string& getUnreadableText() const { return unreadableText; }

    /// The layer of the running scene.
    static Scene& getScreen();
    /// On the screen, and not scrolled away.
    static bool isWithinReach(const engine::Node& node, engine::Point place);
    /// Without its namespaces.
    static std::string getClassName(const std::type_info& type);

private:
    struct Seen {
        engine::Node* node;
        float globalOrder;
    };

    void collect(engine::Node& node, float globalOrder, std::vector<Seen>& seen);
    void read(const engine::Node& node);
    void addIfTouchable(const engine::Node& node);
    void add(const engine::Node& node, Target target);

    std::vector<Target> targets;
    std::string place;
    std::string unreadableText;
};

} // namespace zelvane::civ
