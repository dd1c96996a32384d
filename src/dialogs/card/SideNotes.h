// What peeps out from behind a large card.
#pragma once

#include "dialogs/card/CardBonuses.h"
#include "engine/Node.h"

#include <vector>

namespace zelvane::civ {

/// A child of the card, behind its face. On the left it has the tabs of the leaders and wonders that change
/// something about the card, and a legend of the figures that will stand for it on the map; on the right its
/// picture of the map. All of it is hidden until it slides out.
class SideNotes : public engine::Node {
public:
    static SideNotes* create() { return engine::createNode<SideNotes>(); }
    bool init() override;

    void addBonuses(const std::vector<CardBonus>& bonuses);
    /// Nothing for cards that are neither on the map nor a leader.
    void addLegend(const Card& card);

    void slideOut();
    /// Gives the seconds that this takes.
    float slideBack();

private:
    void addFigures(const Card& technology);

    engine::Node* left = nullptr;
    engine::Node* right = nullptr;
};

} // namespace zelvane::civ
