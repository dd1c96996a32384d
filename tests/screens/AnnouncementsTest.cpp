// The dialogs that tell figures: they must be those that the rules go by.
#include "dialogs/move/AddFreeWorkerConfirm.h"
#include "dialogs/overview/PopulationDialog.h"
#include "dialogs/turn/ChangeEraDialog.h"
#include "dialogs/turn/HungerDialog.h"
#include "framework/Language.h"
#include "game/world/Track.h"
#include "stage/DevelopedCity.h"
#include "stage/Stage.h"
#include "view/card/SpriteCard.h"

using testing::Contains;
using testing::ElementsAre;

namespace zelvane::civ {
namespace {

class AnnouncementsTest : public Stage {
protected:
    // Waits a second between hiding and opening, so that nodes of the previous dialog are not
    // found among those of the new one.
    void replaceWith(engine::RefPtr<Dialog> dialog) {
        dialogs->hideAllDialogs();
        pass(1);
        dialog->open();
    }
    /// Until the first player has seen that era.
    static void playToEra(const TestMatch& match, int era) {
        // Goes by the era of the first player's last move and not by the current era of the world,
        // which can be ahead of it. Both military hands are emptied after every phase, so cards
        // drawn on the way do not pile up.
        while (match->getLastMoveEra().at(0) < era) {
            if (match->getPhase() == Match::MAIN_PHASE)
                match->takeMainPhase({});
            else
                match->takePoliticalPhase({});
            for (const int seat : {0, 1})
                match.civilization(seat)->getMilitaryHand()->setCards({});
        }
    }
    int count(const std::string& name) {
        return int(std::ranges::count(findAll<engine::Node>(), name, &engine::Node::getName));
    }

    // Exists before the match that each test creates in its body, so it must find its civilization
    // when it is used and not when it is built.
    const DevelopedCity city;
};

TEST_F(AnnouncementsTest, TheOfferOfAWorkerTellsWhatGetsDearer) {
    const TestMatch match;
    struct Case {
        int population;
        std::vector<std::string> lines;
    };
    const std::string content = __("ADD_FREE_WORKER") + " ~ " + __("FOR");
    const std::string discontent = __("ADD_FREE_WORKER") + " | " + __("FOR");
    const std::string eaten = "\n" + __("NEW_CONSUMPTION_COST");
    // At 18 the price is all there is to tell. At 9 the next worker rises from 4 to 5 and the
    // consumption grows. At 1 the bank runs empty, so LAST_WORKER stands where the next price
    // would be.
    for (const auto& [population, lines] :
         {Case{18, {content + " 2@?"}},
          Case{9, {discontent + " 4@?", __("NEW_WORKER_COST") + ": 5@" + eaten + ": -3@"}},
          Case{1, {discontent + " 7@?", __("LAST_WORKER") + eaten + ": -6@"}}}) {
        city.setPopulation(population);
        replaceWith(AddFreeWorkerConfirm::create(dialogs, [](bool) {}));
        std::vector<std::string> texts = getTexts();
        // Keeps the texts that name an amount with @. The LAST_WORKER line passes because the
        // consumption is part of the same text.
        std::erase_if(texts, [](const std::string& text) { return text.find('@') == std::string::npos; });
        EXPECT_EQ(texts, lines);
    }
}

TEST_F(AnnouncementsTest, ThePopulationTableLightsThePriceOfTheNextWorker) {
    const TestMatch match;
    for (int population = 26; population > 0; --population) {
        SCOPED_TRACE(population);
        city.setPopulation(population);
        replaceWith(PopulationDialog::create(dialogs));
        // The table draws at most 20 citizens, so the counts from 26 down to 21 all show 20.
        EXPECT_EQ(count(PopulationDialog::CITIZEN), std::min(population, 20));
        const auto* price = dynamic_cast<engine::Label*>(find(PopulationDialog::NEXT_PRICE));
        ASSERT_TRUE(price);
        EXPECT_EQ(price->getText(), std::to_string(city->getFreeWorkerCost()) + "@");
        // Missing faces have to appear exactly when the rules would call a rebellion.
        EXPECT_EQ(count(PopulationDialog::MISSING_FACE) > 0,
                  match.brain()->checkRebellion(match.civilization(0)));
    }
    // Without workers there is no next price to light, so this case has a text of its own.
    city.setPopulation(0);
    replaceWith(PopulationDialog::create(dialogs));
    EXPECT_TRUE(sees("YOU_HAVE_NO_WORKERS"));
}

TEST_F(AnnouncementsTest, ThePopulationTableCountsTheErasThatHaveBegun) {
    {
        // The inner scope ends this match before the next one is created.
        const TestMatch match;
        playToEra(match, 1);
        // The row can reach the next era in the middle of a turn.
        match.world()->getTrack()->getCardsRef().back() = match.card(Card::ID_JOURNALISM);
        // The world is in era 2 now, but the first player has last moved in era 1, so the -2 of
        // the new era must not be counted yet. It appears once that player has moved in era 2.
        ASSERT_EQ(match.world()->getCurrentEra(), 2);
        replaceWith(PopulationDialog::create(dialogs));
        EXPECT_FALSE(sees("-2"));
        playToEra(match, 2);
        replaceWith(PopulationDialog::create(dialogs));
        EXPECT_TRUE(sees("-2"));
    }
    const TestMatch match(2, 1, MISSION_LAST_TURN);
    replaceWith(PopulationDialog::create(dialogs));
    EXPECT_TRUE(sees("-4"));
}

TEST_F(AnnouncementsTest, HungerCostsWhatWasAnnounced) {
    const TestMatch match;
    city.employ({{Card::ID_AGRICULTURE, 1}});
    city.setPopulation(2);
    city->addFood(1);
    city->getStats().addCulture(20);
    // Opened before production and payment, because it has to foretell them. Culture then falls
    // from 20 to 12, which is the announced -8.
    HungerDialog::create(dialogs)->open();
    city->produceFood();
    city->payConsumption();
    EXPECT_EQ(city->getStats().getCulture(), 12);
    EXPECT_TRUE(sees("-8#"));
}

TEST_F(AnnouncementsTest, ANewEraShowsWhatThePlayerOnTurnHasLost) {
    const TestMatch match;
    city.hold({Card::ID_RICH_LAND, Card::ID_IRON});
    // A card in the other hand, which must not turn up among the losses. Of the player's own two,
    // Iron survives the change, so a single card is expected.
    DevelopedCity(1).hold({Card::ID_PATRIOTISM});
    playToEra(match, 2);
    ChangeEraDialog::create(dialogs, note("closed"))->open();
    pass(1);
    EXPECT_THAT(getTexts(), Contains(__("NEW_ERA") + " II"));
    const auto lost = findAll<SpriteCard>();
    ASSERT_EQ(lost.size(), 1);
    EXPECT_EQ(lost[0]->getCard()->getCardId(), Card::ID_RICH_LAND);
    tap("OK");
    pass(1);
    EXPECT_THAT(events, ElementsAre("closed"));
}

TEST_F(AnnouncementsTest, TheEraAfterTheLastOneIsAnnouncedAsThePlayersLastTurn) {
    const TestMatch match;
    // The announced number stays at IV; what marks this era is the extra text about the last turn.
    playToEra(match, 4);
    ChangeEraDialog::create(dialogs, nullptr)->open();
    pass(1);
    EXPECT_THAT(getTexts(), Contains(__("NEW_ERA") + " IV"));
    EXPECT_TRUE(sees("LAST_TURN_BEGINS"));
}

} // namespace
} // namespace zelvane::civ
