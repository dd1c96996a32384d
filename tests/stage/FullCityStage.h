// The stage with the most crowded city on it, on displays of every shape.
#pragma once

#include "stage/DevelopedCity.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/hud/GameGUI.h"
#include "view/map/Board.h"

#include <optional>
#include <string>

namespace zelvane::civ {

/// Map and HUD show a city with every place built, a dozen workers on farm and mine, full stores, the tallest
/// wonders, a war of its own and three against it.
class FullCityStage : public Stage, public testing::WithParamInterface<engine::Size> {
public:
    static constexpr engine::Size DISPLAYS[] = {
        {1024, 768}, {1200, 800}, {1280, 800}, {1280, 720}, {2520, 1080}};

    static std::string nameDisplay(const testing::TestParamInfo<engine::Size>& display) {
        return std::to_string(int(display.param.width)) + "x" + std::to_string(int(display.param.height));
    }

protected:
    Display getDisplay() const override { return {GetParam()}; }

    void SetUp() override {
        Stage::SetUp();
        match.emplace(Match::MAX_PLAYERS);
        table.emplace(dialogs);
        addTechnologies();
        addWonders();
        declareWars();
        city().recountStats();
        Board* board = Board::create(*table, *table);
        screen->addChild(board);
        gui = GameGUI::create(*screen, *table, *table, *table, *board);
        pass(1);
    }

    static Civilization& city() { return *gameClient->getShownCivilization(); }

    /// Hunger and revolt join the wars in a political phase, in which the captions of the events stand
    /// nearby.
    void threatenWithEverything() {
        match->playToPolitics();
        for (const auto& building : city().getBuildingTechs())
            building->setWorkers(0);
        city().clearFood();
        DevelopedCity().setPopulation(0);
        gui->refresh(MapEffect::None, nullptr);
        pass(4);
    }

    std::optional<TestMatch> match;
    std::optional<RecordingTable> table;

private:
    static void addTechnologies() {
        city().getBuildingTechsRef().clear();
        city().getMilitaryTechsRef().clear();
        for (int cardId = Card::ID_AGRICULTURE; cardId < Card::ID_COLOSSUS; ++cardId) {
            Card* card = TestMatch::card(cardId);
            if (card->getKind() == Card::KIND_MILITARY)
                city().getMilitaryTechsRef().push_back(CivTechCard::create(card, 2, 0));
            else if (card->getKind() == Card::KIND_PRODUCTION)
                city().getBuildingTechsRef().push_back(CivTechCard::create(card, 3, 3));
            else
                city().getBuildingTechsRef().push_back(CivTechCard::create(card, 1, 0));
        }
    }

    static void addWonders() {
        for (const int cardId : {Card::ID_COLOSSUS, Card::ID_GREAT_WALL, Card::ID_EIFFEL_TOWER,
                                 Card::ID_OCEAN_LINER_SERVICE, Card::ID_KREMLIN})
            city().addWonderCard(TestMatch::card(cardId), Card(cardId).getStagesCount());
        city().getWonders().front()->setObsolete(true);
        city().addWonderCard(TestMatch::card(Card::ID_FIRST_SPACE_FLIGHT), 1);
    }

    void declareWars() {
        const auto war = [](int seat) {
            return static_cast<WarCard*>(TestMatch::card(Card::WAR_START + seat));
        };
        city().addWar(war(0), 0, match->civilization(1), 1, 0);
        for (int rival = 1; rival < Match::MAX_PLAYERS; ++rival)
            match->civilization(rival)->addWar(war(rival), rival, &city(), 0, 0);
    }

    GameGUI* gui = nullptr;
};

} // namespace zelvane::civ
