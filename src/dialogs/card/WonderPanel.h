// The panel of the wonder under construction.
#pragma once

#include "dialogs/card/CardMove.h"

#include <vector>

namespace zelvane::civ {

class BigSpriteCard;
class CivTechCard;

/// Lets the player choose how many stages to build at once, and tells what they cost. The prices of all
/// stages stand in a row, with a crate below those that are built and a pale one below those that are chosen.
class WonderPanel : public engine::Node {
public:
    static WonderPanel* create(const CivTechCard& wonder, MoveHandler tapped) {
        return engine::createNode<WonderPanel>(wonder, std::move(tapped));
    }

    WonderPanel(const CivTechCard& wonder, MoveHandler tapped);
    bool init() override;

    int getChosenStages() const { return chosen; }
    /// The chosen stages are built: their crates go over to the card. Gives the seconds until they have
    /// landed.
    float sendCratesTo(BigSpriteCard& card);

private:
    struct Stage {
        int cost;
        engine::Label* price = nullptr;
        engine::Sprite* crate = nullptr;
    };

    void addStages();
    void addCounter();
    void changeChoice(int difference);
    int getStagesLeft() const { return int(stages.size()) - built; }

    void showChoice();
    void showStages();
    void showCost();

    MoveHandler tapped;
    std::vector<Stage> stages;
    int built;
    int chosen = 1;

    engine::Label* counter = nullptr;
    engine::Label* price = nullptr;
    engine::Node* actions = nullptr;
    CivButton* fewer = nullptr;
    CivButton* more = nullptr;
    CivButton* build = nullptr;
};

} // namespace zelvane::civ
