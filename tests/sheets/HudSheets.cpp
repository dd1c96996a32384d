// The HUD in every era, and the dialogs that explain its numbers.
#include "dialogs/overview/ChangeCivDialog.h"
#include "dialogs/overview/ResourceWidgetDialog.h"
#include "dialogs/overview/StorageDialog.h"
#include "game/GrowingMatch.h"
#include "game/player/Hand.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/hand/HandSprite.h"
#include "view/hud/GameGUI.h"
#include "view/map/Board.h"

namespace zelvane::civ {
namespace {

class HudSheets : public Sheet {
protected:
    // Replaces whatever is on the screen with a fresh board and the HUD over it. The board comes
    // first because the HUD is created with a reference to it. The match and the table must exist
    // before the call.
    GameGUI* layTable(RecordingTable& table) {
        screen->removeAllChildren();
        Board* board = Board::create(table, table);
        screen->addChild(board);
        return GameGUI::create(*screen, table, table, table, *board);
    }
};

TEST_F(HudSheets, Eras) {
    GrowingMatch match(4, 5);
    RecordingTable table(dialogs);
    match.player(0)->setName("Anna");
    GameGUI* gui = layTable(table);
    for (int era = 0; era <= 4; ++era) {
        // Plays on until three things hold at once: the era is reached, seat 0 is to move, and it
        // is in its main phase. Without the last two, the picture could show another player's
        // turn. The match is not restarted, so each era grows out of the one before.
        while (match.world()->getCurrentEra() < era || match->getCurrentPlayerPos() != 0 ||
               match->getPhase() != Match::MAIN_PHASE)
            match.playPhase();
        gui->refresh();
        pass(4);
        takePicture("Hud-era-" + std::to_string(era));
    }
}

TEST_F(HudSheets, Crowded) {
    GrowingMatch match(4, 2);
    RecordingTable table(dialogs);
    // The rounds are played before the HUD is laid out, and the city is then pushed to extremes by
    // hand, so that long numbers, a long name and many cards meet in one picture.
    match.playRounds(10);
    match.player(0)->setName("Konstancja Wielkopolska");
    GameGUI* gui = layTable(table);
    Civilization& city = *match.civilization(0);
    city.getStats().setFreeWorkers(11);
    city.getStats().setCulture(248);
    city.getStats().setStorage(0);
    city.setGovernment(match.card(Card::ID_DEMOCRACY));
    city.addCard(match.card(Card::ID_CIVIL_SERVICE));
    // Passing the full number of stages makes these wonders complete.
    for (const int cardId : {Card::ID_PYRAMIDS, Card::ID_KREMLIN})
        city.addWonderCard(match.card(cardId), Card(cardId).getStagesCount());
    city.getStats().setFreeCivilActions(11);
    city.getStats().setFreeMilitaryActions(10);
    // Walks up the ids until the hand holds ten cards. A hand of six gets the first four ids from
    // the start, and one that already has ten or more gets none.
    for (int cardId = Card::ID_REVOLUTIONARY_IDEA; city.getCivilHand()->getSize() < 10; ++cardId)
        city.getCivilHand()->addCard(match.card(cardId));
    for (int cardId = Card::ID_ENSLAVE; city.getMilitaryHand()->getSize() < 10; ++cardId)
        city.getMilitaryHand()->addCard(match.card(cardId));
    city.setResourcePool(12);
    city.addPact(static_cast<PactCard*>(match.card(Card::ID_PEACE_TREATY)), 0, true, match.civilization(1),
                 1);
    city.setTactic(static_cast<TacticCard*>(match.card(Card::ID_CLASSIC_ARMY)));
    // The government, the wonders, the pact and the tactic were put in place directly, so the
    // totals have to be counted again before the HUD reads them.
    city.recountStats();
    gui->refresh();
    gui->getHand()->show(HandSide::Civil);
    pass(2.4f);
    takePicture("Hud-crowded");
    // Changes the civil actions from 11 to 8 on the same HUD, so the second picture also shows the
    // counter after a drop.
    city.getStats().setFreeCivilActions(8);
    gui->refresh();
    gui->getHand()->show(HandSide::Military);
    pass(4);
    takePicture("Hud-crowded-military");
}

TEST_F(HudSheets, FirstTurn) {
    const TestMatch match(3);
    RecordingTable table(dialogs);
    layTable(table);
    portray(StorageDialog::create(dialogs), "StorageDialog");
    portray(ChangeCivDialog::create(dialogs, nullptr), "ChangeCivDialog");
    portray(ResourceWidgetDialog::create(dialogs, Stat::FOOD), "ResourceWidgetDialog");
    portray(ResourceWidgetDialog::create(dialogs, Stat::NAVIGATION), "ResourceWidgetDialog-empty");
}

TEST_F(HudSheets, LateInAMatch) {
    GrowingMatch match(4, 2);
    RecordingTable table(dialogs);
    match.playRounds(15);
    // Added before the table is laid, so that the storage dialog has a bonus to explain.
    match.civilization(0)->getStats().addStat({Stat::STORAGE_BONUS, 5});
    layTable(table);
    portray(StorageDialog::create(dialogs), "StorageDialog-late");
    portray(ChangeCivDialog::create(dialogs, nullptr), "ChangeCivDialog-four");
    // The picture names end in the number of the stat, so renumbering the stats would rename the
    // files.
    for (const int statId : {Stat::FOOD, Stat::ATTACK, Stat::CULTURE, Stat::HAPPY})
        portray(ResourceWidgetDialog::create(dialogs, statId),
                "ResourceWidgetDialog-" + std::to_string(statId));
    ResourceWidgetDialog::create(dialogs, Stat::ATTACK)->open();
    pass(1);
    // Drags 650 units to the left, from right of the centre to left of it, which brings what lies
    // beyond the right edge into view.
    drag(onScreen(Anchor::CENTER, {350, 0}), onScreen(Anchor::CENTER, {-300, 0}));
    takePicture("ResourceWidgetDialog-scrolled");
}

} // namespace
} // namespace zelvane::civ
