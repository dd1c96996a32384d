// The hand on the real table.
#include "dialogs/move/HandDialog.h"
#include "framework/StartScene.h"
#include "game/player/Hand.h"
#include "stage/MatchStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/map/Slot.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

// Plays the hand within the full scene, where its moves compete with phases, the pause menu, other
// dialogs and a change of seat. A test deals with `startWith`, drags with `play`, and ends in
// `expectRest` where the table must be free to go on.
class HandInMatchTest : public MatchStage {
protected:
    /// The first person holds these cards in the main phase of the second round.
    void startWith(const std::vector<int>& civilCards) {
        start();
        // Two phases further on the match may stand at the political phase, which has to be passed
        // as well to reach the main phase.
        passPhases(2);
        if (match().getPhase() == Match::POLITICAL_PHASE)
            passPhases(1);
        for (const int cardId : civilCards)
            civilization(0).getCivilHand()->addCard(card(cardId));
        civilization(0).getStats().setScience(9);
        // The cards and the science went straight into the match, so the table has to be told to
        // show them.
        refresh();
    }
    // The hand has to be closed beforehand, because tapping the tab of the open side would close
    // it. On return the scene is idle, with the card played or a chooser waiting.
    void play(int cardId) {
        tap(NodeName::CIVIL_TAB);
        pass(0.4f);
        drag(getMiddle(*hand().findCard(card(cardId))), {426, 310});
        waitUntilIdle();
    }
    void expectRest() {
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
        EXPECT_TRUE(scene().canEndPhase());
    }
};

TEST_F(HandInMatchTest, ADraggedTechnologyIsPaidAndLeavesTheHand) {
    startWith({Card::ID_IRON});
    play(Card::ID_IRON);
    EXPECT_TRUE(civilization(0).getBuildingTechByCardId(Card::ID_IRON));
    EXPECT_EQ(civilization(0).getStats().getScience(), 9 - card(Card::ID_IRON)->getScienceCost());
    EXPECT_EQ(civilization(0).getStats().getFreeCivilActions(), 3);
    // Cards held over the limit of the hand.
    EXPECT_TRUE(sees("0/4"));
    EXPECT_EQ(static_cast<Slot*>(find(NodeName::slot(Site::Mine)))->getContents().cardId, Card::ID_IRON);
    expectRest();
}

TEST_F(HandInMatchTest, AClosedHandHoldsNoCards) {
    startWith({Card::ID_IRON});
    civilization(0).getMilitaryHand()->addCard(card(Card::ID_ENSLAVE));
    // Opens the civil side, switches to the military one and closes that, so both sides have had
    // sprites to give up.
    for (const char* tab : {NodeName::CIVIL_TAB, NodeName::MILITARY_TAB, NodeName::MILITARY_TAB}) {
        tap(tab);
        pass(0.4f);
    }
    EXPECT_THAT(findAll<SpriteCard>(&hand()), testing::IsEmpty());
}

TEST_F(HandInMatchTest, TheCityStaysUntilAPlayedCardHasArrived) {
    startWith({Card::ID_IRON});
    tap(NodeName::CIVIL_TAB);
    pass(0.4f);
    drag(getMiddle(*hand().findCard(card(Card::ID_IRON))), {426, 310});
    // Short enough that the card is still on its way when the portrait is tapped. That tap must
    // not change the seat, while the same tap succeeds once the scene is idle.
    pass(0.1f);
    tap(NodeName::PORTRAIT);
    waitUntilIdle();
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
    tap(NodeName::PORTRAIT);
    EXPECT_EQ(gameClient->getActivePlayerPos(), 1);
}

TEST_F(HandInMatchTest, TheCityStaysWhenTheSceneGetsBusyUnderTheFinger) {
    start();
    press(getMiddle(*find(NodeName::PORTRAIT)));
    // The scene gets busy between press and release, so a check made at the press alone would
    // still let the seat change.
    scene().startLoading();
    release();
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
}

TEST_F(HandInMatchTest, TheEventPilesKeepTheirCaptionsAboveTheOpenHand) {
    start();
    while (match().getPhase() != Match::POLITICAL_PHASE)
        passPhases(1);
    hand().show(HandSide::Military);
    pass(1);
    for (const char* caption : {"FUTURE", "PRESENT"}) {
        // Asserted because the next line uses the found caption directly.
        ASSERT_TRUE(sees(caption));
        EXPECT_GT(getMiddle(*find(caption)).y, getMiddle(*find(NodeName::SANDGLASS)).y);
    }
}

TEST_F(HandInMatchTest, SinksWithTheCardRowAlsoWhenAnotherDialogHasOpenedMeanwhile) {
    start();
    tap(NodeName::CARD_ROW_BUTTON);
    waitUntilIdle();
    pressBack();
    // Pressed without waiting, so the menu opens while the card row is still closing. The hand
    // must then sink below the newer dialog too, not just return when the row is gone.
    pressKey(engine::Key::Menu);
    waitUntilIdle();
    EXPECT_LT(hand().getLocalZ(), dialogs->getLastDialog()->getLocalZ());
}

TEST_F(HandInMatchTest, ThePhaseCannotEndBeforeAClosingChooserHasAnswered) {
    startWith({Card::ID_IRON, Card::ID_BREAKTHROUGH});
    play(Card::ID_IRON);
    tap("NO");
    // The chooser is still closing. The sandglass stays away until its answer has arrived, so the
    // phase cannot be ended in between.
    pass(0.2f);
    EXPECT_FALSE(sees(NodeName::SANDGLASS));
    waitUntilIdle();
    EXPECT_TRUE(sees(NodeName::SANDGLASS));
}

TEST_F(HandInMatchTest, ATabThatIsHeldWhileAChooserClosesOpensNothing) {
    startWith({Card::ID_IRON, Card::ID_BREAKTHROUGH});
    play(Card::ID_IRON);
    pressBack();
    // The press falls into the closing and the release comes after it, so the tab must remember
    // that it was touched too early.
    pass(0.25f);
    press(getMiddle(*find(NodeName::CIVIL_TAB)));
    pass(0.4f);
    release();
    waitUntilIdle();
    EXPECT_FALSE(hand().isAnyHandVisible());
}

TEST_F(HandInMatchTest, AKeyPutsADraggedCardBack) {
    startWith({Card::ID_IRON});
    tap(NodeName::CIVIL_TAB);
    pass(0.4f);
    press(getMiddle(*hand().findCard(card(Card::ID_IRON))));
    moveTo({426, 310});
    // The key breaks off the drag, so the release that follows must not play the card.
    pressKey(engine::Key::Menu);
    release();
    dismissDialogs();
    EXPECT_TRUE(hand().findCard(card(Card::ID_IRON)));
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(HandInMatchTest, APreviewLiesAboveTheHandAlsoAfterTheWarningOfUnusedActions) {
    // Five cards are one more than the limit of 4, so ending the phase brings up the chooser for
    // discarding.
    startWith(
        {Card::ID_IRON, Card::ID_BREAKTHROUGH, Card::ID_MONARCHY, Card::ID_FRUGALITY, Card::ID_RICH_LAND});
    endPhase();
    ASSERT_TRUE(isOpen(HandDialog::TAG));
    press(getMiddle(*hand().findCard(card(Card::ID_IRON))));
    pass(1.5f);
    release();
    // The chooser and the preview that the long press has opened.
    ASSERT_EQ(dialogs->getDialogsCount(), 2);
    EXPECT_GT(dialogs->getLastDialog()->getLocalZ(), hand().getLocalZ());
}

TEST_F(HandInMatchTest, AChooserThatOpensBehindThePauseMenuStaysThere) {
    startWith({Card::ID_IRON, Card::ID_BREAKTHROUGH});
    tap(NodeName::CIVIL_TAB);
    pass(0.4f);
    drag(getMiddle(*hand().findCard(card(Card::ID_IRON))), {426, 310});
    // Stops as soon as the chooser is open instead of waiting for an idle scene as `play` does, so
    // the menu comes up while the hand is still moving.
    ASSERT_TRUE(passUntil([&] { return isOpen(HandDialog::TAG); }));
    chooseInPauseMenu("CLOSE_MATCH");
    pass(1);
    EXPECT_TRUE(getRealStartScene());
}

TEST_F(HandInMatchTest, ABreakthroughAndItsTechnologyAreUsedUpWhicheverIsDragged) {
    // Dragging Iron asks whether to use the breakthrough, hence YES; dragging the breakthrough
    // asks for a technology, hence OK.
    for (const auto& [dragged, button] : {std::pair{Card::ID_IRON, "YES"}, {Card::ID_BREAKTHROUGH, "OK"}}) {
        // A new match for each case, since the case before has used up both cards.
        startWith({Card::ID_IRON, Card::ID_BREAKTHROUGH});
        play(dragged);
        // Backing out first must cost nothing: both cards are still held, and the same drag works
        // again.
        pressBack();
        waitUntilIdle();
        EXPECT_EQ(civilization(0).getCivilHand()->getSize(), 2);
        expectRest();

        play(dragged);
        tap(button);
        waitUntilIdle();
        EXPECT_TRUE(civilization(0).getBuildingTechByCardId(Card::ID_IRON));
        EXPECT_TRUE(sees("0/4"));
        expectRest();
    }
}

TEST_F(HandInMatchTest, UndoClosesTheChooserAndThePlayedCardIsNotPlayed) {
    startWith({Card::ID_IRON, Card::ID_BREAKTHROUGH});
    play(Card::ID_IRON);
    ASSERT_TRUE(isOpen(HandDialog::TAG));
    // Undone while the question is open, so no answer may arrive afterwards and play Iron.
    scene().undoPhase();
    dismissDialogs();
    EXPECT_FALSE(civilization(0).getBuildingTechByCardId(Card::ID_IRON));
    EXPECT_EQ(screen->findByName(NodeName::HAND)->getLocalZ(), HandSprite::NORMAL_Z);
    expectRest();
}

} // namespace
} // namespace zelvane::civ
