// The overview, bare and crowded, and every form of entry that the journal has.
#include "dialogs/journal/JournalDialog.h"
#include "dialogs/overview/CivDialog.h"
#include "engine/ScrollView.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "stage/JournalWriter.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/card/SmallCards.h"

namespace zelvane::civ {
namespace {

using OverviewSheets = Sheet;

TEST_F(OverviewSheets, Overview) {
    TestMatch match(4);
    RecordingTable table(dialogs);
    // Must come before any playing, while the match still has nothing to show on this page.
    portray(CivDialog::create(table, OverviewPage::Colonies, nullptr), "CivDialog-sparse");

    match.playToPolitics();
    Civilization& city = *match.civilization(0);
    for (int index = 0; index < 7; ++index) {
        // Steps over every second id, so the seven wonders run from the first id to the one 12
        // above it. The fourth, at index 3, gets no stages and stays unfinished, while the others
        // are complete.
        Card* wonder = match.card(Card::ID_COLOSSUS + 2 * index);
        city.addWonderCard(wonder, index == 3 ? 0 : wonder->getStagesCount());
        match.world()->addFutureEvent(match.card(Card::ID_BORDER_CONFLICT + index), &city);
    }
    city.getWonders()[0]->setObsolete(true);
    for (int index = 0; index < 4; ++index) {
        city.addCard(match.card(Card::ID_JUSTICE_SYSTEM + index));
        city.addColonyCard(match.card(Card::ID_DEVELOPED_TERRITORY + index), false);
    }
    city.setLeader(match.card(Card::ID_LEADER_MARSHAL));
    city.createTactic(static_cast<TacticCard*>(match.card(Card::ID_CLASSIC_ARMY)));
    for (int seat = 0; seat < 4; ++seat) {
        // Seat 0 is paired with seat 1 and the others with seat 0, so no seat has a pact with
        // itself. Adding the seat to the card id gives each pact a different card.
        const int partner = seat == 0 ? 1 : 0;
        match.civilization(seat)->addPact(
            static_cast<PactCard*>(match.card(Card::ID_TRADE_ROUTES_AGREEMENT + seat)), seat, true,
            match.civilization(partner), partner);
    }
    portray(CivDialog::create(table, OverviewPage::City, nullptr), "CivDialog");
    portray(CivDialog::create(table, OverviewPage::Colonies, nullptr), "CivDialog-colonies");
    portray(CivDialog::create(table, OverviewPage::Politics, nullptr), "CivDialog-politics");
    // Switched on last, because it would change the pictures above as well.
    setCardNamesShown(true);
    portray(CivDialog::create(table, OverviewPage::City, nullptr), "CivDialog-names");
}

// Fills the journal with the moves of a civil turn. `write` hands back the entry just made, so
// details are added after it is written. The writer's era and seat apply to the entries that
// follow, until they are changed.
void writeCivilMoves(JournalWriter& writer) {
    writer.write(TAKE_CARD, Card::ID_CONSTITUTIONAL_MONARCHY);
    writer.write(TAKE_CARD, Card::ID_PYRAMIDS).setCivilActionsUsed(3);
    JournalAction& action = writer.write(PLAY_ACTION_CARD, Card::ID_PATRIOTISM);
    action.setBonusValue(2);
    action.setBonusStat(Stat::RESOURCE);
    action.setForUnits(true);
    writer.write(PLAY_LEADER, Card::ID_LEADER_MARSHAL);
    // From here on the entries belong to era 1 and seat 1, so the journal has a change of both to
    // show.
    writer.era = writer.seat = 1;
    writer.write(PLAY_TACTIC, Card::ID_MEDIEVAL_ARMY);
    writer.write(PLAY_TACTIC, Card::ID_CLASSIC_ARMY);
    writer.write(PLAY_CIVIC, Card::ID_MASONRY);
    writer.write(PLAY_GOVERNMENT_PEACE, Card::ID_MONARCHY);
    writer.write(PLAY_GOVERNMENT_REVOLUTION, Card::ID_REPUBLIC).setGovernmentRevolution(true);
    writer.write(ADD_FREE_WORKER).setContentWorker(true);
    writer.write(DESTROY_BUILDING, Card::ID_AGRICULTURE);
    writer.write(ADD_BUILDING, Card::ID_IRRIGATION).setNewWorker(true);
    writer.write(UPGRADE_BUILDING, Card::ID_AGRICULTURE).setUpgradeToCardId(Card::ID_IRRIGATION);
    writer.write(USE_MARSHAL, Card::ID_MODERN_INFANTRY);
    JournalAction& stages = writer.write(BUILD_WONDER_STAGES, Card::ID_GREAT_WALL);
    stages.setStagesToBuild(4);
    stages.setWonderComplete(true);
}

void writeTurnEnds(JournalWriter& writer) {
    writer.seat = 2;
    // The number of cards is reused for other arguments to cover more forms of the entry. The
    // second call, for example, writes 0, 3, 3 in the first round and 2, 0, 0 in the second, and
    // the last call passes 3 and then 0 in its fourth place.
    for (const int cards : {3, 0}) {
        writer.writeProduction(6, 3, cards);
        writer.writeProduction(cards ? 0 : 2, cards, cards);
        writer.writeProduction(0, 0, cards);
        writer.writeProduction(4, 0, cards, 2);
        writer.writeProduction(0, 0, 0, cards, true);
    }
    writer.era = 2;
    // Counts with the writer's own seat, so that each of the four seats loses a different leader.
    for (writer.seat = 0; writer.seat < 4; ++writer.seat)
        writer.write(LEADER_LOST_AT_ERA_END).setAntiqueLeader(Card::ID_LEADER_MARSHAL - writer.seat);
    // The loop leaves the seat at 4, which none of the four players has, so it is set back before
    // the next entry.
    writer.seat = 3;
    writer.write(WONDER_LOST_AT_ERA_END).setAntiqueWonder(Card::ID_PYRAMIDS);
    writer.write(PACTS_LOST_AT_ERA_END)
        .setAntiquePacts({Card::ID_TRADE_ROUTES_AGREEMENT, Card::ID_PEACE_TREATY});
}

// Carries on with the era and seat that writeTurnEnds leaves, 2 and 3. Winners are named by player
// id, which `getId` finds from a seat, while the defender of a war is given as a seat.
void writePolitics(JournalWriter& writer) {
    writer.writeAnswered(Card::ID_CRUSADES, PendingAction::EVENT_CLOSED);
    writer.writeAnswered(Card::ID_DEVELOPED_TERRITORY, PendingAction::COLONY_CLOSED)
        .setWinnerId(writer.getId(1));
    writer.writeAnswered(Card::ID_PLUNDER, PendingAction::AGGRESSION_CLOSED).setWinnerId(writer.getId(3));
    writer.write(DECLARE_WAR, Card::ID_WAR_OVER_CULTURE).setDefenderPos(1);
    writer.write(PACT_EXCHANGE);
    writer.write(PLAYER_GAVE_UP);
    writer.write(MATCH_CANCELLED);
    writer.write(MATCH_ENDED).setWinner4Pos(-1);
    // The offer is not written as an entry but added to the world as a pending action, so the
    // match must already be running when this is called.
    const auto offer = PendingAction::create(TestMatch::card(Card::ID_PEACE_TREATY),
                                             PendingAction::PACT_OFFERED, writer.getId(0));
    offer->setReceiver(writer.getId(2));
    offer->addPlayerToVector(2);
    gameClient->getMatch()->getWorld()->addPendingAction(offer);
}

TEST_F(OverviewSheets, Journal) {
    constexpr int PAGES = 8;
    TestMatch match(4);
    RecordingTable table(dialogs);
    JournalWriter writer;
    // The three calls share one writer and hand its era and seat on, so changing their order would
    // change the entries. The dialog is created after them, when the journal is complete.
    writeCivilMoves(writer);
    writeTurnEnds(writer);
    writePolitics(writer);
    JournalDialog::create(table)->open();
    pass(1);
    for (int page = 0; page < PAGES; ++page) {
        // Spreads the eight pictures evenly from top to bottom: page 0 is at 0 percent, page 3 at
        // about 43 and page 7 at 100. Dividing by PAGES would stop short of the end, and without
        // the float the steps would be rounded down.
        findAll<engine::ScrollView>().at(0)->scrollToPercent(100 * float(page) / (PAGES - 1));
        takePicture("JournalDialog-" + std::to_string(page + 1));
    }
}

} // namespace
} // namespace zelvane::civ
