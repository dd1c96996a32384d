// Taking cards from the row in a real match, and choosing several for an event.
#include "dialogs/row/DropTrackDialog.h"
#include "dialogs/row/TrackChoiceDialog.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "scene/match/MatchScreens.h"
#include "stage/MatchStage.h"
#include "stage/RecordingTable.h"
#include "view/kit/Calendar.h"
#include "view/NodeNames.h"

#include <optional>

using testing::ElementsAre;

namespace zelvane::civ {
namespace {

using engine::Point;

// Both drop points take a card when it can be paid, but after y 530 the row closes, while after y
// 30 it stays open. A point between them, such as {400, 260}, sends the card back.
constexpr Point UPPER_EDGE{300, 530};
constexpr Point LOWER_EDGE{300, 30};

// Asks the client for its match anew on each call, so a match must exist first. It returns a
// reference, so writing to it changes the match itself.
Track& row() {
    return *gameClient->getMatch()->getWorld()->getTrack();
}

/// The first places hold cards that anybody may take.
void layActionCards() {
    // Overwrites what the row held with consecutive ids: place 0 gets ID_FRUGALITY, place 3 gets
    // ID_FRUGALITY + 3. Tests can thus name cards by place.
    for (int place = 0; place < Track::LENGTH; ++place)
        row().getCardsRef()[place] = TestMatch::card(Card::ID_FRUGALITY + place);
}

class CardRowTest : public MatchStage {
protected:
    // The order matters: row() needs the started match, and the cards are laid before the dialog
    // opens so that it shows them.
    void SetUp() override {
        MatchStage::SetUp();
        start();
        layActionCards();
        scene().getScreens().open(Panel::CardRow, nullptr);
        pass(0.62f);
    }
    // Leaves the finger down, so the caller decides when to release. The card must be on the
    // screen, because the result of find is dereferenced.
    void hold(int place, Point to) {
        press(getMiddle(*find(NodeName::rowCard(place))));
        moveTo(to);
    }
    static int handSize() { return civilization(0).getCivilHand()->getSize(); }
};

TEST_F(CardRowTest, WindsOverThreePlanks) {
    // The planks lie at y 380, 225 and 70. The middle one runs from right to left: place 5 is at x
    // 698 and place 8 at 386, three steps of 104. Place 9 starts again on the left.
    const std::map<int, Point> corners = {{0, {30, 380}},  {2, {238, 380}}, {3, {372, 380}}, {5, {698, 225}},
                                          {8, {386, 225}}, {9, {60, 70}},   {12, {372, 70}}};
    for (const auto& [place, corner] : corners)
        EXPECT_LT(find(NodeName::rowCard(place))->convertToWorldSpace({}).distance(corner), 0.1f) << place;
    for (int place = 0; place < 5; ++place)
        EXPECT_EQ(find(NodeName::rowCard(place))->hasActions(), place < 3)
            << "the cards that will leave shake";
}

TEST_F(CardRowTest, ACardIsTakenAtEitherEdgeAndTheUpperOneClosesTheRow) {
    // Two cards are taken in this test, so one more civil action is granted.
    civilization(0).getStats().addFreeCivilActions(1);
    hold(0, LOWER_EDGE);
    release();
    pass(1.5f);
    EXPECT_EQ(handSize(), 1);
    EXPECT_FALSE(sees(NodeName::rowCard(0)));
    // An assertion that stops the test, since the second half can only drag from a row that is
    // still open.
    ASSERT_TRUE(isOpen(CardRowDialog::TAG));

    hold(1, UPPER_EDGE);
    release();
    pass(1.5f);
    EXPECT_EQ(handSize(), 2);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
    EXPECT_EQ(findAll<SpriteCard>().size(), 2u) << "the hand is open and shows each once";
}

TEST_F(CardRowTest, ACardThatIsTooDearOrDroppedElsewhereGoesBack) {
    const std::string before = match().saveToString();
    // Place 9 is too dear even at an edge that takes cards; place 0 is refused only for where it
    // is dropped. The first pair spells out its type because nested braces take no part in
    // deducing the list.
    for (const auto& [place, to] : {std::pair{9, UPPER_EDGE}, {0, Point{400, 260}}}) {
        // Measured before the drag, which moves the card away from its place.
        const Point home = getMiddle(*find(NodeName::rowCard(place)));
        hold(place, to);
        pass(0.4f);
        EXPECT_EQ(sees("YOU_NEED"), place == 9);
        release();
        pass(0.4f);
        EXPECT_LT(getMiddle(*find(NodeName::rowCard(place))).distance(home), 3);
        EXPECT_EQ(match().saveToString(), before);
    }
}

TEST_F(CardRowTest, ACardThatFliesBackFollowsTheSwitchBetweenNamesAndPictures) {
    for (const bool areShown : {true, false}) {
        hold(0, {400, 260});
        release();
        // No time passes after the release, so the switch is tapped while the card is still on its
        // way back. The first round turns names on, the second turns them off.
        tap(NodeName::CARD_NAMES_BUTTON);
        pass(1);
        for (const SpriteCard* shown : findAll<SpriteCard>())
            EXPECT_EQ(shown->isNameShown(), areShown) << shown->getCard()->getName();
    }
}

TEST_F(CardRowTest, ClosingInMidDragOrMidFlightLeavesNothingBehind) {
    for (const bool isInFlight : {false, true}) {
        hold(0, UPPER_EDGE);
        if (isInFlight)
            release();
        // In the first round the finger still holds the card; in the second the card has been
        // released and is flying.
        dialogs->hideAllDialogs();
        pass(1);
        // Lifts the finger left down by the first round. In the second round it is a surplus
        // release, which must do no harm either.
        release();
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
        // Even a card released at the taking edge does not reach the hand if the dialogs close
        // before its flight ends.
        EXPECT_EQ(handSize(), 0);
        EXPECT_TRUE(findAll<SpriteCard>().empty());
        scene().getScreens().open(Panel::CardRow, nullptr);
        pass(1);
    }
}

TEST_F(CardRowTest, ACardThatFliesToItsPlaceArrivesBeforeThePhaseEnds) {
    civilization(0).setLeader(card(Card::ID_LEADER_SCULPTOR)); // the wonder is free for him
    civilization(0).getStats().addFreeCivilActions(-1);
    row().getCardsRef()[0] = card(Card::ID_COLOSSUS);
    // The row was already drawn in SetUp, so a card put into it afterwards shows only after a
    // refresh.
    CardRowDialog::find(*dialogs)->refresh();
    hold(0, LOWER_EDGE);
    release();
    // Tapped with no time after the release, while the card is still flying. The wonder must
    // nevertheless be in place a second later.
    tap(NodeName::SANDGLASS);
    pass(1);
    EXPECT_TRUE(civilization(0).getWonderUnderConstruction());
    endPhase();
    EXPECT_EQ(match().getCurrentPlayerPos(), 1);
}

TEST_F(CardRowTest, TheFirstCardThatIsTakenMovesTheCalendarOn) {
    // Starts again after SetUp and sets only place 0, this time before the row is opened by its
    // button, so no refresh is needed.
    start();
    row().getCardsRef()[0] = card(Card::ID_FRUGALITY);
    tap(NodeName::CARD_ROW_BUTTON);
    pass(0.62f);
    EXPECT_THAT(getTexts(dialogs->getLastDialog()), testing::Contains("7")) << "cards in the deck";
    hold(0, UPPER_EDGE);
    pass(0.1f);
    EXPECT_TRUE(sees("bg_drop_green.png"));
    release();
    pass(1.5f);
    EXPECT_TRUE(sees("1/4"));
    EXPECT_TRUE(sees(describeYear(-2000)));
}

// Runs the choice dialog without the match screen: the table records what the dialog asks of it,
// and the callback collects the answers.
class RowChoiceTest : public Stage {
protected:
    void SetUp() override {
        Stage::SetUp();
        match.emplace();
        table.emplace(dialogs);
        layActionCards();
        TrackChoiceDialog::create(dialogs, *table, [this](std::vector<int> ids) {
            answers.push_back(ids);
        })->open();
        pass(1);
    }
    void tapCards(std::initializer_list<int> places) {
        for (const int place : places)
            tap(NodeName::rowCard(place));
    }

    // Optional, so that both are built in SetUp after the base has been set up, and not with the
    // fixture. The match comes first because row() reads it.
    std::optional<TestMatch> match;
    std::optional<RecordingTable> table;
    // Holds one list for each call of the callback, so a second confirmation would show up as a
    // second entry.
    std::vector<std::vector<int>> answers;
};

TEST_F(RowChoiceTest, OnlyAChoiceWithinTheBudgetIsConfirmed) {
    tapCards({9, 1, 10});
    EXPECT_TRUE(sees("TOO_MANY_CARDS"));
    tap(NodeName::ROW_CONFIRM_BUTTON);
    pass(1);
    // Tapping 10 again drops it from the choice, and 0 takes its room. What remains is 9, 1, 0, in
    // the order of tapping.
    tapCards({10, 0});
    tap(NodeName::ROW_CONFIRM_BUTTON);
    // Comes after the confirmation but before any time passes, and must not alter the answer.
    tapCards({2});
    pass(1);
    const auto id = [](int place) { return row().getCardByPos(place)->getId(); };
    EXPECT_THAT(answers, ElementsAre(ElementsAre(id(9), id(1), id(0))));
}

TEST_F(RowChoiceTest, ALongPressShowsACardWithoutChoosingItAndChoosingNothingAsksFirst) {
    press(getMiddle(*find(NodeName::rowCard(0))));
    pass(1);
    release();
    EXPECT_THAT(table->asked, ElementsAre("open card 95"));
    tap(NodeName::ROW_CONFIRM_BUTTON);
    pass(1);
    tap("YES");
    pass(1);
    // Expects one answer that is an empty list, which differs from no answer at all.
    EXPECT_THAT(answers, ElementsAre(ElementsAre()));
}

} // namespace
} // namespace zelvane::civ
