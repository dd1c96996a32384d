// The journal: what its timeline holds, how entries are drawn, and where its loupes lead.
#include "dialogs/journal/JournalDialog.h"

#include "dialogs/journal/Timeline.h"
#include "dialogs/overview/CivDialog.h"
#include "engine/ScrollView.h"
#include "game/PlayedMatch.h"
#include "game/player/StorageShelves.h"
#include "scene/match/MatchScreens.h"
#include "stage/JournalWriter.h"
#include "stage/MatchStage.h"
#include "stage/RecordingTable.h"
#include "view/NodeNames.h"
#include "view/pictures/PlayerAvatar.h"

using testing::Contains;
using testing::ElementsAre;
using testing::IsSupersetOf;
using testing::Not;

namespace zelvane::civ {
namespace {

// A test typically makes a TestMatch first, lets the writer put moves into its journal, and then
// reads the stations through timeline() or looks at the dialog itself. timeline() reads the match
// anew at each call, so a move may still be changed after it was written.
class JournalTest : public Stage {
protected:
    // Emplacing replaces the table of an earlier call, so a test that opens several journals
    // closes each one and lets time pass before it calls this again.
    Dialog* openJournal() {
        table.emplace(dialogs);
        JournalDialog* journal = JournalDialog::create(*table);
        journal->open();
        pass(0.5f);
        return journal;
    }
    static std::vector<Station> timeline() { return readTimeline(*gameClient->getMatch()); }

    JournalWriter writer;
    std::optional<RecordingTable> table;
};

TEST_F(JournalTest, BeforeTheFirstMoveItSaysSo) {
    TestMatch match;
    openJournal();
    EXPECT_TRUE(sees("NO_JOURNAL_TEXT"));
}

TEST_F(JournalTest, TheRulerShowsTheActionsThatAMoveHasCost) {
    TestMatch match;
    // The kind of move decides which count is drawn: with 3 civil and 1 military, taking a card
    // gives ^^^ but adding a unit gives &. Eight are still drawn one by one, nine become a number
    // with a sign. A count of -666 or 21, and the end of the match, leave the text empty.
    const struct {
        AiActionType kind;
        int phase, civil, military;
        const char* shown;
    } cases[] = {{TAKE_CARD, Match::MAIN_PHASE, 3, 1, "^^^"},
                 {ADD_UNIT, Match::MAIN_PHASE, 3, 1, "&"},
                 {DECLARE_WAR, Match::POLITICAL_PHASE, 0, 2, "&&"},
                 {PRODUCTION, Match::MAIN_PHASE, 8, 1, "^^^^^^^^"},
                 {PRODUCTION, Match::MAIN_PHASE, 9, 1, "9 ^"},
                 {PENDING_ACTION_CLOSED, Match::MAIN_PHASE, 1, 12, "12 &"},
                 {PENDING_ACTION_CLOSED, Match::MAIN_PHASE, 1, -666, ""},
                 {TAKE_CARD, Match::MAIN_PHASE, 21, 0, ""},
                 {MATCH_ENDED, Match::MAIN_PHASE, 1, 0, ""}};
    for (const auto& [kind, phase, civil, military, shown] : cases) {
        writer.phase = phase;
        JournalAction& move = writer.write(kind);
        move.setCivilActionsUsed(civil);
        move.setMilitaryActionsUsed(military);
        EXPECT_EQ(timeline().back().actions, shown) << kind;
    }
    // This relies on MATCH_ENDED being the last row of the table above.
    EXPECT_FALSE(timeline().back().year) << "the end of the match has no year";
    writer.write(PLAY_GOVERNMENT_REVOLUTION).setRevolutionBySoldiers(true);
    EXPECT_EQ(timeline().back().actions, "&");
}

TEST_F(JournalTest, APlayerIsPicturedWhereHeOrAnEraBeginsAndAFullTurnEndsWithoutASlot) {
    TestMatch match(3);
    writer.write(TAKE_CARD);
    writer.write(TAKE_CARD);
    // A PRODUCTION with 0 gets no station of its own; with 8 or 9 it had one in the ruler test.
    writer.write(PRODUCTION).setCivilActionsUsed(0);
    writer.seat = 1;
    writer.write(TAKE_CARD);
    writer.era = 1;
    writer.write(TAKE_CARD);
    const auto offer = PendingAction::create(match.card(Card::ID_PEACE_TREATY), PendingAction::PACT_OFFERED,
                                             writer.getId(1));
    offer->addPlayerToVector(0);
    // The offer is not written to the journal but waits in the world, and the timeline puts it
    // after the written moves.
    match.world()->addPendingAction(offer);

    std::vector<std::pair<int, int>> seats;
    for (const Station& station : timeline())
        seats.emplace_back(station.seat, station.shownSeat);
    // Each pair is the seat and the picture shown, -1 meaning none. The second move of seat 0
    // repeats no picture. The new era is a station without seat or move, and after it seat 1 is
    // pictured again. The offer comes from seat 1 but shows seat 0, who has to answer.
    EXPECT_EQ(seats, (std::vector<std::pair<int, int>>{{0, 0}, {0, -1}, {1, 1}, {-1, -1}, {1, 1}, {1, 0}}));
    EXPECT_FALSE(timeline()[3].move);
    EXPECT_TRUE(timeline()[5].isWaiting);
}

TEST_F(JournalTest, FightsAreDimmedByTheirWinnerAndPactsByTheAnswer) {
    TestMatch match(3);
    writer.writeAnswered(Card::ID_WAR_OVER_CULTURE, PendingAction::WAR_CLOSED).setWinnerId(writer.getId(1));
    PendingAction& draw = writer.writeAnswered(Card::ID_WAR_OVER_CULTURE, PendingAction::WAR_CLOSED);
    draw.setWinnerId(writer.getId(1));
    // The tie overrules the winner set just before: both sides are dimmed, as in the aggression
    // below that has no winner.
    draw.setResponse(PendingAction::WAR_TIED);
    writer.writeAnswered(Card::ID_PLUNDER, PendingAction::AGGRESSION_CLOSED);
    writer.writeAnswered(Card::ID_PEACE_TREATY, PendingAction::PACT_CLOSED)
        .setResponse(PendingAction::PACT_DECLINED);
    writer.writeAnswered(Card::ID_PEACE_TREATY, PendingAction::PACT_CLOSED)
        .setResponse(PendingAction::PACT_ACCEPTED);
    writer.write(DECLARE_WAR, Card::ID_WAR_OVER_CULTURE).setDefenderPos(1);
    std::string looks;
    for (const PlayerAvatar* avatar : findAll<PlayerAvatar>(openJournal()))
        looks += avatar->getOpacity() == 255 ? 'O' : '.';
    // O is a bright picture, a dot a dimmed one. The first O stands alone; the six pairs follow
    // the six entries in the order of writing. The war won by seat 1 gives .O, the declined pact
    // O., the accepted pact and the war just declared OO.
    EXPECT_EQ(looks, "O"
                     ".O"
                     ".."
                     ".."
                     "O."
                     "OO"
                     "OO");

    tap(NodeName::JOURNAL_LOUPE);
    EXPECT_THAT(table->asked, ElementsAre("show 0 against 1 in war 215"));
}

TEST_F(JournalTest, TheEndOfATurnTellsItsTroubles) {
    TestMatch match;
    writer.writeProduction(4, 3, 2);
    writer.writeProduction(0, 5, 0, 2);
    writer.writeProduction(0, 5, 3, 1, true);
    const std::vector<std::string> texts = getTexts(openJournal());
    // The first entry gives -3{ and, for its two cards, ff. The hunger of 2 in the second gives
    // -8#, 4 for each. The revolt has 3 cards and a hunger of 1, which would read fff and -4#.
    EXPECT_THAT(texts, IsSupersetOf({"-3{", "ff", "-8#"}));
    EXPECT_THAT(texts, Not(Contains(testing::AnyOf("-5{", "fff", "-4#")))) << "in a revolt nobody eats";
}

TEST_F(JournalTest, CorruptionHasItsCoinsAlsoBesideHungerAndWhenLittleWasPaid) {
    constexpr int coin = StorageShelves::CORRUPTION_PER_SHELF;
    const struct {
        int corruption, cards, hunger, coins;
    } cases[] = {{1, 0, 0, 1}, {2 * coin, 0, 1, 2}, {2 * coin + 1, 2, 1, 3}, {3 * coin, 2, 1, 3}};
    // The coins are the corruption divided by CORRUPTION_PER_SHELF and rounded up: 1 gives 1 coin,
    // twice the constant gives 2, and one more than that gives 3. Cards and hunger do not change
    // the number.
    for (const auto& [corruption, cards, hunger, coins] : cases) {
        TestMatch match;
        writer.writeProduction(corruption, 1, cards, hunger);
        Dialog* journal = openJournal();
        const auto isCoin = [](const engine::Node* node) {
            return node->getName() == NodeName::JOURNAL_COIN;
        };
        EXPECT_EQ(std::ranges::count_if(findAll<engine::Node>(journal), isCoin), coins);
        journal->close();
        pass(0.5f);
    }
}

TEST_F(JournalTest, OfExchangedGoodsTheOneThatWasGivenStandsFirst) {
    for (const bool givesFood : {false, true}) {
        TestMatch match;
        writer.write(PACT_EXCHANGE).setPactResource(givesFood);
        Dialog* journal = openJournal();
        // The sprites are told apart by their texture, which relies on two sprites of the same
        // picture sharing one.
        const auto getX = [&](const char* picture) {
            const auto* texture = engine::Sprite::create(picture)->getTexture();
            const auto sprites = findAll<engine::Sprite>(journal);
            return getMiddle(**std::ranges::find(sprites, texture, &engine::Sprite::getTexture)).x;
        };
        EXPECT_EQ(getX("civ/food.png") < getX("civ/resource.png"), givesFood);
        journal->close();
        pass(0.5f);
    }
}

TEST_F(JournalTest, ALongTimelineOpensAtItsNewestEntry) {
    TestMatch match;
    for (int moves = 0; moves < 10; ++moves)
        writer.write(ADD_FREE_WORKER);
    match.player(1)->setName("Ben");
    writer.write(PLAYER_GAVE_UP).setGiveUpPos(1);
    openJournal();
    // The test does not scroll, so the newest of the eleven entries has to be in view when the
    // dialog opens.
    ASSERT_TRUE(sees("Ben"));
    EXPECT_NEAR(getMiddle(*find("Ben")).x, 706, 1);
}

TEST_F(JournalTest, EntriesThatMakeNoSenseKeepTheirSlots) {
    TestMatch match;
    for (int kind = TAKE_CARD; kind <= PACT_EXCHANGE; ++kind) {
        for (const int cardId : {0, 9999, int(Card::ID_PLUNDER)}) {
            JournalAction& move = writer.write(AiActionType(kind), cardId);
            move.setStagesToBuild(-666);
            move.setMilitaryActionsUsed(1'000'000);
            move.setCorruption(1'000'000);
            move.setDefenderPos(7);
            move.setGiveUpPos(-3);
            move.setWinner2Pos(9);
            match->getJournal()->getLastEntry()->setPlayerId("stranger");
        }
    }
    const Dialog* journal = openJournal();
    // Dropped entries would make the timeline narrower, so its inner width shows that the nonsense
    // was kept: more than 28000 for three entries of every kind in the loop.
    EXPECT_GT(findAll<engine::ScrollView>(journal).at(0)->getInnerSize().width, 200 * 140);
    EXPECT_FALSE(sees(NodeName::JOURNAL_LOUPE));
}

/// The stage fails a test in which a picture or a frame is missing.
TEST_F(JournalTest, JournalAndOverviewCanBeDrawnAfterEveryRoundOfWholeMatches) {
    table.emplace(dialogs);
    const auto look = [this](Dialog* dialog) {
        dialog->open();
        // MatchesRegex compares the whole text, so this catches one made up entirely of capitals
        // and underscores, as an untranslated key like NO_JOURNAL_TEXT would be.
        EXPECT_THAT(getTexts(dialog), Not(Contains(testing::MatchesRegex("[A-Z_]{5,}"))));
        dialog->close();
        passUntil([this] { return dialogs->getDialogsCount() == 0; });
    };
    for (const auto& seats : {std::vector{0, 3, 0, 5}, std::vector{0, 0}}) {
        PlayedMatch match(seats, long(seats.size()));
        while (!match->isEnded()) {
            match.playRounds(match->getRoundNumber() + 1);
            look(JournalDialog::create(*table));
            for (const OverviewPage page :
                 {OverviewPage::City, OverviewPage::Colonies, OverviewPage::Politics})
                look(CivDialog::create(*table, page, nullptr));
        }
        EXPECT_EQ(timeline().back().move->getAction(), MATCH_ENDED);
    }
}

using JournalInMatchTest = MatchStage;

TEST_F(JournalInMatchTest, TheFirstRoundIsToldWithItsYears) {
    start();
    for (int seat = 0; seat < 2; ++seat) {
        // Seat 0 takes one card and seat 1 takes two, which makes the three moves whose years are
        // checked below.
        for (int taken = 0; taken <= seat; ++taken)
            takeCard();
        passPhases(1);
    }
    pass(3); // The buttons slide back in the colour of the next seat.
    tap(NodeName::JOURNAL_BUTTON);
    pass(1);
    std::vector<std::string> texts = getTexts(findAll<engine::ScrollView>().at(0));
    std::erase_if(texts, [](const std::string& text) {
        return !text.ends_with(" BC") && !text.ends_with(" AD") && !text.starts_with("^");
    });
    EXPECT_THAT(texts, ElementsAre("2000 BC", "^", "1000 BC", "^", "0 AD", "^"));
}

TEST_F(JournalInMatchTest, TheLoupeOfAResolvedWarLeadsBackToTheJournal) {
    start();
    PendingAction& war = JournalWriter().writeAnswered(Card::ID_WAR_OVER_CULTURE, PendingAction::WAR_CLOSED);
    war.setWinnerId(JournalWriter::getId(0));
    war.setResponse(PendingAction::WAR_WON);
    const std::string before = match().saveToString();
    tap(NodeName::JOURNAL_BUTTON);
    pass(1);
    tap(NodeName::JOURNAL_LOUPE);
    // A second tap with no time between must not open a second view: after one press on back a
    // single dialog is left, the journal.
    tap(NodeName::JOURNAL_LOUPE);
    pass(2);
    EXPECT_TRUE(sees(NodeName::ATTACKER_SUM));
    pressBack();
    pass(2);
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    EXPECT_TRUE(isOpen(JournalDialog::TAG));
    EXPECT_EQ(match().saveToString(), before);
}

TEST_F(JournalInMatchTest, UndoClosesTheJournalAndTheOverview) {
    start();
    for (const Panel panel : {Panel::Journal, Panel::City}) {
        takeCard();
        scene().getScreens().open(panel, nullptr);
        pass(0.1f);
        scene().undoMove();
        pass(3);
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
        // The taken card was the one entry, so the second panel starts from an empty journal
        // again.
        EXPECT_TRUE(match().getJournal()->getEntries().empty());
    }
}

} // namespace
} // namespace zelvane::civ
