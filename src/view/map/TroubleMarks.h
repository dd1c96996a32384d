// What threatens the shown city, and the war that it has declared.
#pragma once

#include "engine/Node.h"

#include <vector>

namespace zelvane::civ {

class Card;
class Screens;

/// Revolt, hunger and wars against the city stand at the upper left and make the map's corners glow red; the
/// city's own war stands at the lower right. Each mark opens its dialog.
class TroubleMarks : public engine::Node {
public:
    static TroubleMarks* create(Screens& screens) { return engine::createNode<TroubleMarks>(screens); }

    explicit TroubleMarks(Screens& screens) : screens(screens) {}
    bool init() override;

    void refresh();

private:
    struct Mark {
        enum class Kind { Revolt, Hunger, War };
        Kind kind;
        Card* war = nullptr;
        int attacker = 0;
        int defender = 0;

        friend bool operator==(const Mark&, const Mark&) = default;
    };
    /// Marks that slide in and out together.
    struct Cluster {
        engine::Node* node = nullptr;
        engine::Point home;
        engine::Point outOfSight;
        std::vector<Mark> marks;
    };

    static std::vector<Mark> findThreats();
    static std::vector<Mark> findOwnWar();
    Cluster addClusterAt(engine::Point home, engine::Point wayOut);
    void show(Cluster& cluster, std::vector<Mark> marks);
    void fill(const Cluster& cluster);
    engine::Node* createButton(const Mark& mark);
    void open(const Mark& mark);

    Screens& screens;
    engine::Node* glow = nullptr;
    Cluster threats;
    Cluster ownWar;
};

} // namespace zelvane::civ
