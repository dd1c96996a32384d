#include "framework/Language.h"
#include "stage/HandStage.h"
#include "view/card/SmallCards.h"
#include "view/hand/CustomHandSprite.h"
#include "view/hand/DropDialog.h"
#include "view/hand/DropPanel.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace zelvane::civ {
namespace {

constexpr int IRON = Card::ID_IRON;
constexpr int ALCHEMY = Card::ID_ALCHEMY;
constexpr int DRAMA = Card::ID_DRAMA;
// Lies on the circle of a card that has just one. For a government it falls between the circles at
// 300 and 440, where nothing is chosen.
constexpr engine::Point MIDDLE_CIRCLE{376, 240};

class HandSpriteTest : public HandStage<Stage> {
protected:
    // The left edge of the card on the screen. The card must be in the open hand, as the result of
    // `findCard` is used unchecked.
    float getX(int cardId) const { return hand->findCard(card(cardId))->convertToWorldSpace({}).x; }
    /// Card ids by place, 0 for a gap.
    static std::vector<int> getOrder() {
        std::vector<int> order;
        for (const auto& [place, held] : own().getCivilHand()->getCards()) {
            // Fills the gap before this card with zeros. Cards at the places 1, 2 and 4 give {0,
            // 10, 11, 0, 9}: the vector grows to 1, stays at 2, then grows to 4. This needs
            // ascending places, as a smaller one would cut off earlier cards.
            order.resize(place);
            order.push_back(held->getCardId());
        }
        return order;
    }
    // The science decides about Iron: the tests use 9 for a green circle and 0 for a red one.
    void startWithIron(int science) {
        start();
        give({IRON, ALCHEMY});
        own().getStats().setScience(science);
        open(HandSide::Civil);
    }
    bool isGreen() const { return screen->findByName("bg_drop_green.png"); }
    bool isRed() const { return screen->findByName("bg_drop_red.png"); }
};

// Opening and closing

TEST_F(HandSpriteTest, TabsOpenSwitchAndCloseAndTheListenerHearsOfIt) {
    using enum HandSprite::State;
    start();
    std::vector<HandSprite::State> states;
    hand->setStateListener([&](HandSprite::State state) { states.push_back(state); });
    for (const char* tab : {NodeName::CIVIL_TAB, NodeName::MILITARY_TAB}) {
        tap(tab);
        pass(0.4f);
    }
    EXPECT_TRUE(hand->isMilitaryHandVisible());
    EXPECT_EQ(hand->getPositionY(), 0);
    tap(NodeName::MILITARY_TAB);
    // Falls into the closing and must not open the hand again, so the states end with Closed.
    tap(NodeName::MILITARY_TAB);
    pass(0.4f);
    // Switching from one side to the other adds no state, because the hand stays open.
    EXPECT_THAT(states, ElementsAre(Opening, Open, Closing, Closed));
    EXPECT_EQ(hand->getPositionY(), -HandSprite::HEIGHT);
}

TEST_F(HandSpriteTest, ATouchAboveTheCardsClosesIt) {
    startWithIron(0);
    // Beside the two cards but still at their height, so the hand stays. The next touch at 300 is
    // above it.
    tapAt({500, 60});
    EXPECT_TRUE(hand->isAnyHandVisible());
    tapAt({500, 300});
    EXPECT_FALSE(hand->isAnyHandVisible());
}

TEST_F(HandSpriteTest, WhoeverWaitsForAMovementHearsOfItThoughAnotherCutsIn) {
    start();
    hand->show(HandSide::Civil, note("shown"));
    pass(0.1f);
    hand->hide(note("hidden"));
    hand->hide(note("closing already"));
    pass(0.4f);
    hand->hide(note("hidden again"));
    pass(0.2f);
    // Hiding a hand that is already closing answers at once, so this note overtakes the two that
    // wait. The show that was cut short still reports, and before the hide that replaced it.
    EXPECT_THAT(events, ElementsAre("closing already", "shown", "hidden"));
    // A closed hand answers a further hide too, but after the usual time and not immediately.
    pass(0.2f);
    EXPECT_EQ(events.back(), "hidden again");
}

TEST_F(HandSpriteTest, NobodySeesTheCardsOfAnotherSeat) {
    startWithIron(0);
    gameClient->setActivePlayerPos(1);
    // Goes to seat 1, which is now the active one. The count of 1/4 below is therefore its own and
    // not the two cards of seat 0.
    give({DRAMA});
    hand->refresh(true);
    EXPECT_FALSE(hand->isAnyHandVisible());
    pass(0.4f);
    // The hand refuses to open but still answers, so that a caller waiting for it can go on.
    hand->show(HandSide::Civil, note("answered"));
    EXPECT_FALSE(hand->isAnyHandVisible());
    EXPECT_THAT(events, ElementsAre("answered"));
    EXPECT_TRUE(sees("1/4"));
}

// The cards

TEST_F(HandSpriteTest, AFullHandClosesUpAndTheOtherHandKeepsItsOwnSpacing) {
    start();
    give(series(9, 7));
    give(series(203, 4));
    open(HandSide::Civil);
    EXPECT_FLOAT_EQ(getX(15), 6 * 104);
    const auto take = [this](int cardId) {
        // Asked before the card is in the hand: the position has to allow for the tighter spacing
        // the new card will cause.
        const engine::Point promised = hand->getCardPosition(card(cardId));
        give({cardId});
        hand->refresh(true);
        pass(0.5f);
        EXPECT_FLOAT_EQ(getX(cardId), promised.x);
    };
    // The eighth card still fits at the full spacing: 7 * 104 = 728, and its right edge is at 832
    // of 852.
    take(16);
    EXPECT_FLOAT_EQ(getX(16), 7 * 104);
    // A ninth would end at 936, so the cards close up: the last one starts at 852 - 104 = 748 and
    // the eight steps before it shrink to 93.5.
    take(17);
    EXPECT_FLOAT_EQ(getX(10), 93.5f);
    EXPECT_FLOAT_EQ(getX(17), 852 - 104);
    EXPECT_TRUE(sees("9/4"));

    open(HandSide::Military);
    // Four cards need no squeezing, so the military side keeps steps of 104 while the civil one
    // has 93.5.
    EXPECT_FLOAT_EQ(getX(206), 3 * 104);
    open(HandSide::Civil);
    EXPECT_FLOAT_EQ(getX(17), 852 - 104);
}

TEST_F(HandSpriteTest, AFullHandClosesUpWhereACardWasPlayed) {
    start();
    give(series(9, 11));
    own().getStats().setScience(20);
    open(HandSide::Civil);
    table->asksQuestions = true;
    lift(12, MIDDLE_CIRCLE);
    release();
    pass(0.3f);
    const auto expectWholeWidth = [this] {
        // Ten of the eleven cards remain, spread over 748 in nine steps of about 83.1. Card 13
        // moves into column 3, which 12 has left.
        for (const auto& [cardId, column] : {std::pair{9, 0}, {11, 2}, {13, 3}, {19, 9}})
            EXPECT_NEAR(getX(cardId), float(column) * 748 / 9, 0.01);
    };
    expectWholeWidth();
    // The card leaves the match before the table reports success. The spacing must be the same
    // while the question is open and after the card is gone.
    own().removeCard(card(12));
    table->answer(true);
    pass(1);
    open(HandSide::Civil);
    expectWholeWidth();
}

TEST_F(HandSpriteTest, AFullHandIsReorderedUpToItsLastCard) {
    start();
    give(series(9, 10));
    open(HandSide::Civil);
    // The second case starts from the order the first has left. Card 10 is last in both, so it has
    // to lie at 748 each time.
    for (const auto& [dragged, x, order] :
         {std::tuple{10, 780.0f, std::vector{9, 11, 12, 13, 14, 15, 16, 17, 18, 10}},
          {18, 0.0f, {18, 9, 11, 12, 13, 14, 15, 16, 17, 10}}}) {
        lift(dragged, {x, 0});
        release();
        pass(0.3f);
        EXPECT_EQ(getOrder(), order);
        EXPECT_NEAR(getX(10), 748, 0.01);
    }
}

TEST_F(HandSpriteTest, CardsFollowTheSettingForNames) {
    startWithIron(0);
    setCardNamesShown(true);
    hand->refresh(false);
    pass(0.4f);
    EXPECT_TRUE(sees(card(IRON)->getName()));
    setCardNamesShown(false);
    hand->refresh(false);
    pass(0.4f);
    EXPECT_FALSE(sees(card(IRON)->getName()));
}

TEST_F(HandSpriteTest, NoCardOfAFullHandHidesTheNameOfItsNeighbour) {
    start();
    setCardNamesShown(true);
    const auto getNameEnd = [this](int cardId) {
        const engine::Label& name =
            *findAll<engine::Label>(hand->findCard(card(cardId))->findByName("name panel")).at(0);
        return name.convertToWorldSpace({name.getContentSize().width, 0}).x;
    };
    give(series(9, 5));
    open(HandSide::Civil);
    // Brings the hand from 5 to 10 and then to 13 cards, going on with the next unused ids, so the
    // names are tested at ever tighter spacing.
    for (const int added : {5, 3}) {
        give(series(9 + own().getCivilHand()->getSize(), added));
        hand->refresh(true);
        pass(0.5f);
        // Ends at the last card, which has no neighbour to cover its name.
        for (int cardId = 9; hand->findCard(card(cardId + 1)); ++cardId)
            EXPECT_LT(getNameEnd(cardId), getX(cardId + 1)) << card(cardId)->getName();
    }
}

TEST_F(HandSpriteTest, CardsDrawnAtTheEndOfATurnAreDealtWhileTheNextPlayerIsOnTurn) {
    start();
    open(HandSide::Military);
    hand->createBgBelowCards();
    give({203, 204});
    (*match)->changePlayer();
    hand->refresh(true);
    hand->animateDrawCards(note("dealt"));
    // The new cards wait beyond the left edge by more than their own width, so nothing of them
    // shows before they are dealt.
    EXPECT_LT(getX(204), -104);
    // Dealing takes between 0.9 and 1 second here, and the note has to come at its end and not at
    // its start.
    pass(0.9f);
    EXPECT_THAT(events, IsEmpty());
    EXPECT_TRUE(sees("ENDING_TURN"));
    pass(0.1f);
    EXPECT_THAT(events, ElementsAre("dealt"));
    EXPECT_FLOAT_EQ(getX(204), 104);
    hand->removeBgBelowCards();
    pass(0.3f);
    EXPECT_FALSE(sees("ENDING_TURN"));
}

TEST_F(HandSpriteTest, ADroppedCardPushesItsNeighboursAndTheOrderIsSaved) {
    // Cards 9, 10 and 11 start at 0, 104 and 208. Dropped at 416, card 9 takes place 4 and leaves
    // a gap. At 90, short of card 10, it pushes 10 and 11 to the right; at 120, past that edge, it
    // pushes 10 into the place it has left. Zeros mark the gaps.
    const struct {
        const char* what;
        int dragged;
        float x;
        std::vector<int> order;
    } cases[] = {
        {"a free place", 9, 416, {0, 10, 11, 0, 9}},        {"its own place", 10, 120, {9, 10, 11}},
        {"the left half of a card", 9, 90, {0, 9, 10, 11}}, {"the right half of a card", 9, 120, {10, 9, 11}},
        {"no gap to the left", 11, 20, {11, 9, 10}},        {"beyond the last place", 9, 790, {9, 10, 11}},
    };
    start();
    for (const auto& dropping : cases) {
        SCOPED_TRACE(dropping.what);
        // Empties the hand first, so that gaps from the case before do not shift the new cards.
        own().getCivilHand()->setCards({});
        give({9, 10, 11});
        hand->refresh(false);
        open(HandSide::Civil);
        lift(dropping.dragged, {dropping.x, 0});
        release();
        pass(0.3f);
        // Reads the order from a reloaded match, which proves that it is part of the saved state
        // and not just of the sprites.
        gameClient->setMatch(Match::create((*match)->saveToString()));
        EXPECT_EQ(getOrder(), dropping.order);
        EXPECT_FLOAT_EQ(getX(9), 104.0f * float(own().getCivilHand()->getPosById(card(9)->getId())));
    }
    EXPECT_THAT(table->asked, IsEmpty());
}

// Tapping and playing

TEST_F(HandSpriteTest, AFingerThatHardlyMovesOpensTheCard) {
    startWithIron(0);
    press(getGrip(IRON));
    moveTo(getGrip(IRON) + engine::Point{0, 10}, 1);
    release();
    EXPECT_THAT(table->asked, ElementsAre("open card 6"));
}

TEST_F(HandSpriteTest, CardsAreNotDraggedInTheMissionOfWonders) {
    startWithIron(9);
    (*match)->setMissionId(MISSION_WONDERS);
    lift(IRON, MIDDLE_CIRCLE);
    release();
    // The whole drag counts as a tap under this mission.
    EXPECT_THAT(table->asked, ElementsAre("open card 6"));
}

TEST_F(HandSpriteTest, AboveTheCardRowCardsAreTappedButNotDragged) {
    // Passes for the card row by its tag alone.
    struct Row : Dialog {
        using Dialog::Dialog;
        int getDialogTag() const override { return HandSprite::CARD_ROW_TAG; }
    };
    startWithIron(9);
    engine::createNode<Row>(dialogs, DialogBackground::None, false)->open();
    hand->backToNormal();
    lift(IRON, MIDDLE_CIRCLE);
    release();
    tapCard(ALCHEMY);
    // The attempted drag leaves no trace, not even as a tap on Iron, while a real tap still opens
    // the card.
    EXPECT_THAT(table->asked, ElementsAre("open card 13"));
}

TEST_F(HandSpriteTest, OnGreenTheCardIsPlayedAndTheMoveFinishedWhenItHasArrived) {
    startWithIron(9);
    lift(IRON, MIDDLE_CIRCLE);
    EXPECT_TRUE(isGreen());
    EXPECT_FALSE(hand->getSandglassHolder().isVisible());
    release();
    EXPECT_THAT(table->asked, ElementsAre("play 6"));
    EXPECT_TRUE(hand->getAnimatingHand());
    EXPECT_TRUE(hand->getSandglassHolder().isVisible());
    // Comes too late: the card has been released and is flying, so the move must still be
    // finished.
    hand->cancelMove();
    pass(0.4f);
    // The move has two steps, asking the table to play at the release and to finish once the card
    // has arrived.
    EXPECT_THAT(table->asked, ElementsAre("play 6", "finish 6"));
    EXPECT_FALSE(hand->getAnimatingHand());
    EXPECT_FALSE(hand->isAnyHandVisible());
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

TEST_F(HandSpriteTest, OnRedTheReasonIsToldAndTheCardReturns) {
    startWithIron(0);
    // Taken before the drag, because finding out whether the move is allowed must not alter the
    // match.
    const std::string before = (*match)->saveToString();
    lift(IRON, MIDDLE_CIRCLE);
    EXPECT_TRUE(isRed());
    EXPECT_TRUE(sees(match->brain()->getError()->getErrorDescription()));
    release();
    pass(0.22f);
    EXPECT_EQ(hand->findCard(card(IRON))->getPosition(), engine::Point{});
    EXPECT_FALSE(hand->getAnimatingHand());
    EXPECT_THAT(table->asked, IsEmpty());
    EXPECT_EQ((*match)->saveToString(), before);
}

TEST_F(HandSpriteTest, ACardWhoseQuestionsEndInNothingReturnsOnlyIfTheHandStillHoldsIt) {
    startWithIron(9);
    table->asksQuestions = true;
    for (const bool undone : {false, true}) {
        lift(IRON, MIDDLE_CIRCLE);
        release();
        // Refreshing while the question is open must neither lose the lifted card nor draw it
        // twice, so there are still two sprites.
        hand->refresh(true);
        pass(1);
        EXPECT_EQ(findAll<SpriteCard>().size(), 2u);
        // Imitates an undo that took the card out of the match while the question was open. There
        // is then nothing to return to the hand.
        if (undone)
            own().removeCard(card(IRON));
        table->answer(false);
        pass(0.3f);
        EXPECT_EQ(hand->findCard(card(IRON)) == nullptr, undone);
        EXPECT_EQ(findAll<SpriteCard>().size(), size_t(own().getCivilHand()->getSize()));
        EXPECT_FALSE(hand->getAnimatingHand());
    }
}

TEST_F(HandSpriteTest, AMoveIsNotFinishedInAMatchThatHasReplacedItsOwn) {
    startWithIron(9);
    lift(IRON, MIDDLE_CIRCLE);
    release();
    // Replaces the match while the card is in flight. Finishing would then touch a different match
    // from the one the move began in, so "finish 6" must not follow.
    gameClient->setMatch(Match::create((*match)->saveToString()));
    pass(0.4f);
    EXPECT_THAT(table->asked, ElementsAre("play 6"));
    EXPECT_FALSE(hand->getAnimatingHand());
}

TEST_F(HandSpriteTest, ADragThatIsBrokenOffPlaysNothing) {
    startWithIron(9);
    // These end the drag by the hand itself, by its overlay being closed and by the card's sprite
    // being taken away.
    const std::function<void()> interruptions[] = {
        [this] { hand->cancelMove(); },           [this] { hand->hide(); },
        [this] { hand->stopActions(); },          [this] { dialogs->hideLastDialog(); },
        [this] { hand->removeCard(card(IRON)); },
    };
    for (const auto& interrupt : interruptions) {
        lift(IRON, MIDDLE_CIRCLE);
        interrupt();
        release();
        pass(0.4f);
        EXPECT_FALSE(isOpen(DropDialog::TAG));
        EXPECT_EQ(hand->getLocalZ(), HandSprite::NORMAL_Z);
        // Some interruptions close the hand and one removes a sprite. Opening and refreshing
        // restore both cards from the match for the next round.
        open(HandSide::Civil);
        hand->refresh(false);
        EXPECT_EQ(findAll<SpriteCard>().size(), 2u);
    }
    EXPECT_THAT(table->asked, IsEmpty());
}

TEST_F(HandSpriteTest, AGovernmentIsRefusedForWhatIsInTheWayOfTheCheaperChange) {
    const struct {
        int science, usedActions;
        Error::Code reason;
        // Monarchy costs 3 by revolution, which needs all civil actions, and 9 in peace. With 2
        // science and an action used just the peaceful way is left, so 9 - 2 = 7 are missing; with
        // all actions free it is 3 - 2 = 1. With 3 science and an action used it is the actions
        // that are in the way.
        int missing;
    } cases[] = {{3, 1, Error::NO_CIVIL_ACTIONS_FOR_REVOLUTION, 0},
                 {2, 1, Error::NO_SCIENCE, 7},
                 {2, 0, Error::NO_SCIENCE, 1}};
    start();
    give({Card::ID_MONARCHY});
    for (const auto& [science, usedActions, reason, missing] : cases) {
        own().getStats().setScience(science);
        // Restores the actions first, so that the cases do not add up.
        own().resetActions(0);
        own().getStats().addFreeCivilActions(-usedActions);
        open(HandSide::Civil);
        lift(Card::ID_MONARCHY, MIDDLE_CIRCLE);
        EXPECT_TRUE(isRed());
        EXPECT_EQ(match->error(), reason);
        EXPECT_EQ(match->brain()->getError()->getMissing().getValue(), missing);
        EXPECT_TRUE(sees(match->brain()->getError()->getErrorDescription()));
        release();
        pass(0.5f);
    }
}

// The circles of the drop overlay

TEST_F(HandSpriteTest, AQuickDragFromCircleToCircleMeansTheLastOne) {
    start();
    give({Card::ID_MONARCHY});
    own().getStats().setScience(9);
    open(HandSide::Civil);
    lift(Card::ID_MONARCHY, {300, 240});
    // At 300 lies the revolution and at 440 the peaceful change; 376 between them means neither.
    EXPECT_TRUE(DropDialog::find(*dialogs)->getResult().value().revolution);
    carry({376, 240}, 1);
    EXPECT_FALSE(DropDialog::find(*dialogs)->getResult());
    carry({300, 240}, 1);
    carry({440, 240}, 1);
    release();
    EXPECT_THAT(table->asked, ElementsAre("play 75"));
    // The finger passed the revolution twice, but what counts is the circle it was over at the
    // release.
    EXPECT_FALSE(table->lastChoice.revolution);
}

TEST_F(HandSpriteTest, TheCirclesTellTheirPricesAndWhatTheLeaderChanges) {
    const struct {
        // The leader can change the price itself and add a note. Frugality costs 2 food, so the
        // steward shows 1 with the note -1, and the marshal, who changes nothing here, shows a
        // plain 2.
        int leader, cardId;
        /// Below the title: the circles from the left, the science in stock, the note of the leader.
        std::vector<std::string> texts;
    } cases[] = {
        {Card::ID_LEADER_BARD,
         Card::ID_MONARCHY,
         {__("PLAY_REVOLUTION_COST"), "3$", __("PLAY_PEACEFUL_COST"), "9$", "20$"}},
        {Card::ID_LEADER_THEORIST, IRON, {"5$", "20$", "+3#"}},
        {Card::ID_LEADER_STATESMAN, Card::ID_TANKS, {"6$", "20$", "-3$"}},
        {Card::ID_LEADER_STEWARD, Card::ID_FRUGALITY, {"1@", "-1@"}},
        {Card::ID_LEADER_MARSHAL, Card::ID_FRUGALITY, {"2@"}},
    };
    start();
    own().getStats().setScience(20);
    own().addFood(2);
    for (const auto& [leader, cardId, texts] : cases) {
        own().setLeader(card(leader));
        own().getCivilHand()->setCards({});
        give({cardId});
        hand->refresh(false);
        open(HandSide::Civil);
        lift(cardId, MIDDLE_CIRCLE);
        std::vector<std::string> shown = getTexts(findAll<DropPanel>().at(0));
        // The title names the card and is the same for any leader, so it is left out of the
        // comparison.
        std::erase(shown, replacePlaceholder(__("PLAY"), "%s", card(cardId)->getName()));
        EXPECT_EQ(shown, texts) << leader;
        // Carried away from the circles before the release, so that nothing is played and the next
        // case can start.
        carry({0, 0});
        release();
        pass(1);
    }
}

TEST_F(HandSpriteTest, EachOpponentWhoStillPlaysHasACircleWithAnAnswerOfItsOwn) {
    start(4, Match::POLITICAL_PHASE);
    // Seat 1 has left, so the circles are those of seats 2 and 3, at 150 and 600.
    match->player(1)->setStatus(Player::STATUS_LEFT);
    // Of the two remaining opponents seat 3 is given a leader, and its circle is the one that is
    // not red.
    match->civilization(3)->setLeader(card(Card::ID_LEADER_INVENTOR));
    give({Card::ID_ASSASSINATE});
    open(HandSide::Military);
    lift(Card::ID_ASSASSINATE, {150, 240});
    pass(0.3f);
    EXPECT_TRUE(isRed());
    EXPECT_TRUE(sees("?"));
    carry({600, 240}, 1);
    pass(0.3f);
    EXPECT_FALSE(isRed());
    EXPECT_FALSE(sees("?"));
    release();
    // The target is the number of the seat, not the position of the circle, which would be the
    // second.
    EXPECT_EQ(table->lastChoice.target, 3);
}

TEST_F(HandSpriteTest, TheExplorerOffersASecondCircleForAColony) {
    start(2, Match::POLITICAL_PHASE);
    own().setLeader(card(Card::ID_LEADER_EXPLORER));
    give({Card::COLONY_START});
    // With the ability unused there are two circles and the point at 600 means the leader's way.
    // Once it is used a single circle is left, and the same point plays the colony without it.
    for (const bool used : {false, true}) {
        own().setLeaderUsed(used);
        open(HandSide::Military);
        lift(Card::COLONY_START, {600, 240});
        const auto* fist = engine::Sprite::create("civ/military_action.png")->getTexture();
        // Counts the pictures by comparing textures, which relies on sprites of the same file
        // sharing one.
        EXPECT_EQ(std::ranges::count(findAll<engine::Sprite>(findAll<DropPanel>().at(0)), fist,
                                     &engine::Sprite::getTexture),
                  used ? 1 : 2)
            << "each way takes a military action";
        release();
        pass(0.5f);
        EXPECT_EQ(table->lastChoice.leaderAbility, !used);
    }
}

TEST_F(HandSpriteTest, AWorkerCardWithNobodyLeftToHireTellsSo) {
    start();
    give({Card::ID_FRUGALITY});
    // Nobody is left to hire, so the card is refused for that reason and releasing it asks nothing
    // of the table.
    own().getStatsCounted().setPopulation(0);
    open(HandSide::Civil);
    lift(Card::ID_FRUGALITY, MIDDLE_CIRCLE);
    EXPECT_TRUE(isRed());
    EXPECT_TRUE(sees("ERROR_NO_CITIZEN_LEFT"));
    release();
    EXPECT_THAT(table->asked, IsEmpty());
}

TEST_F(HandSpriteTest, AListOfCardsReportsTheOrderOfChoosingAndALongPressOnlyShowsACard) {
    start();
    auto* list = CustomHandSprite::create(*table, 590, {card(IRON), card(Card::COLONY_START), card(DRAMA)},
                                          {.changed = note("changed")});
    put(*screen, list, {.at = {100, 300}});
    // The taps choose Drama, Iron and the colony, and the last one takes Iron back. Drama and the
    // colony remain in the order of choosing, though they lie the other way round in the list.
    for (const float x : {350.0f, 150.0f, 250.0f, 150.0f})
        tapAt({x, 360});
    press({150, 360});
    pass(1);
    release();
    EXPECT_THAT(list->getSelectedCardsIds(),
                ElementsAre(card(DRAMA)->getId(), card(Card::COLONY_START)->getId()));
    // Four taps, four reports; the long press on Iron opens the card without changing the choice.
    EXPECT_EQ(events.size(), 4u);
    EXPECT_THAT(table->asked, ElementsAre("open card 6"));
}

TEST_F(HandSpriteTest, InACrowdedListEachSignLiesOnItsOwnCard) {
    start();
    std::vector<Card*> cards;
    for (const int cardId : series(9, 12))
        cards.push_back(card(cardId));
    auto* list = put(*screen, CustomHandSprite::create(*table, 530, cards, {}), {.at = {100, 300}});
    for (const SpriteCard* offered : findAll<SpriteCard>(list))
        tapAt(offered->convertToWorldSpace({10, 60}));
    pass(0.3f);

    auto ticks = findAll<engine::Sprite>(list);
    // Keeps the check marks and drops the other pictures of the list, recognised by their texture.
    std::erase_if(ticks, [picture = engine::Sprite::create("civ/ico_check.png")->getTexture()](
                             const engine::Sprite* sprite) { return sprite->getTexture() != picture; });
    EXPECT_EQ(ticks.size(), cards.size());
    for (const engine::Sprite* tick : ticks) {
        // The ticks are tapped in the order in which their cards were chosen, so each tap has to
        // take back the first card still selected. A tick lying over a neighbour would take back a
        // different one.
        const int first = list->getSelectedCardsIds().front();
        tap(tick);
        EXPECT_THAT(list->getSelectedCardsIds(), testing::Not(testing::Contains(first)));
    }
}

} // namespace
} // namespace zelvane::civ
