/*
 * Checks how the hand turns into a chooser: which cards a `HandRequest` lets the player pick,
 * which are proposed, and what is answered in the end. `ask` wires the callbacks of the request to
 * `events`, opens the dialog and lets the hand rise; `choose` and `answer` then tap cards and
 * buttons. A listener on the hand counts the cards left at the moment it starts to close. Cards,
 * leader and science must be set before `ask`, since the proposals are made from them.
 */
#include "dialogs/move/HandDialog.h"

#include "framework/Language.h"
#include "stage/HandStage.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace zelvane::civ {
namespace {

class HandDialogTest : public HandStage<Stage> {
protected:
    void SetUp() override {
        Stage::SetUp();
        start();
        // The count is taken at Closing because the sprites are gone once the hand has closed.
        hand->setStateListener([this](HandSprite::State state) {
            if (state == HandSprite::State::Closing)
                cardsThatStayed = findAll<SpriteCard>(hand).size();
        });
    }

    /// Answers go to `events`, as "chose 6 13", with "revolution" at the end if it is one.
    HandDialog* ask(HandRequest request, float wait = 0.7f) {
        // Replaces whatever callbacks the caller put into the request. The dialog answers with ids
        // of single copies, which are turned into card ids here, so two copies of a card read
        // alike in `events`.
        request.onChosen = [this](const std::vector<int>& cards, bool revolution) {
            std::string event = "chose";
            for (const int id : cards)
                event += " " + std::to_string(Card(id).getCardId());
            events.push_back(event + (revolution ? " revolution" : ""));
        };
        request.onDeclined = note("declined");
        request.onDismissed = note("dismissed");
        HandDialog* dialog = HandDialog::create(dialogs, *hand, std::move(request));
        dialog->open();
        pass(wait);
        return dialog;
    }
    void choose(int cardId) {
        tapCard(cardId);
        pass(0.4f);
    }
    // The wait covers the closing of the hand, after which the tests expect the answer in
    // `events`.
    void answer(const char* button) {
        tap(button);
        pass(1.2f);
    }
    static std::string counted(const char* key, int count) {
        return replacePlaceholder(__(key), "%d", count);
    }

    /// Those that lay in the hand as it last began to close.
    std::size_t cardsThatStayed = 0;
};

TEST_F(HandDialogTest, CountsDownToTheLimitAndOffersOkThere) {
    give(series(203, 5));
    open(HandSide::Civil);
    ask({.purpose = HandPurpose::DiscardMilitary});
    // Five cards are held and three must go, which leaves the two counted in `cardsThatStayed`
    // below.
    EXPECT_TRUE(sees(counted("DISCARD_%d_CARDS", 3)));
    choose(207);
    EXPECT_TRUE(sees(counted("DISCARD_%d_MORE_CARDS", 2)));
    choose(203);
    EXPECT_TRUE(sees("DISCARD_1_MORE_CARD"));
    EXPECT_FALSE(sees("OK"));
    choose(205);
    EXPECT_TRUE(sees("CONFIRM_TO_DISCARD"));

    // Kept as a point because the second tap must hit the same spot even if the button is gone by
    // then.
    const engine::Point ok = getMiddle(*find("OK"));
    // The first tap decides. The taps after it fall into the closing and must neither answer again
    // nor add 204 to the cards.
    tapAt(ok);
    tapAt(ok);
    tapCard(204);
    tap(NodeName::CIVIL_TAB);
    tap("CANCEL");
    pass(1.2f);
    // The cards come in the order of choosing, not by id or by place.
    EXPECT_THAT(events, ElementsAre("chose 207 203 205"));
    EXPECT_EQ(cardsThatStayed, 2u);
    EXPECT_TRUE(findAll<SpriteCard>().empty());
}

TEST_F(HandDialogTest, TooManyCivilCardsAreNoAnswer) {
    give(series(9, 5));
    ask({.purpose = HandPurpose::DiscardCivil});
    for (const int cardId : {9, 10, 11})
        choose(cardId);
    // One of five cards has to go, so three chosen are two too many. Tapping 9 and 10 again takes
    // them back and leaves 11.
    EXPECT_TRUE(sees(counted("DISCARD_%d_LESS_CARDS", 2)));
    choose(9);
    EXPECT_TRUE(sees("DISCARD_1_LESS_CARD"));
    EXPECT_FALSE(sees("OK"));
    choose(10);
    answer("OK");
    EXPECT_THAT(events, ElementsAre("chose 11"));
}

TEST_F(HandDialogTest, EveryWayOutAnswersOnceAndLeavesAnOrdinaryHand) {
    give(series(9, 5));
    const struct {
        std::function<void()> leave;
        const char* answer;
        // Seconds between opening and leaving. The short waits of 0.1 and 0.4 break off earlier
        // than the usual 0.7.
        float after = 0.7f;
    } ways[] = {
        {[this] { tap("CANCEL"); }, "declined"},
        {[this] { tap(Dialog::CLOSE_BUTTON); }, "dismissed"},
        {[this] { tap(NodeName::CIVIL_TAB); }, "dismissed"},
        {[this] { hand->hide(); }, "dismissed"},
        {[this] { dialogs->hideAllDialogs(); }, "dismissed", 0.1f},
        {[this] { dialogs->hideAllDialogs(); }, "dismissed", 0.4f},
    };
    for (const auto& way : ways) {
        events.clear();
        ask({.purpose = HandPurpose::DiscardCivil}, way.after);
        way.leave();
        // Leaving twice shows that the second attempt adds no answer.
        way.leave();
        pass(1);
        EXPECT_THAT(events, ElementsAre(way.answer));
        EXPECT_FALSE(isOpen(HandDialog::TAG));
        EXPECT_FALSE(hand->isAnyHandVisible());
        EXPECT_EQ(hand->getLocalZ(), HandSprite::NORMAL_Z);
        EXPECT_TRUE(hand->getSandglassHolder().isVisible());
    }
    // After the chooser a tap must open the card again instead of selecting it.
    open(HandSide::Civil);
    tapCard(9);
    EXPECT_THAT(table->asked, ElementsAre("open card 9"));
}

TEST_F(HandDialogTest, OnlyDefenceCardsDefendAndThoseChosenBeforeStayChosen) {
    give({Card::ID_DEFENSE_1, Card::ID_PLUNDER, Card::ID_DEFENSE_2});
    // DEFENSE_3 is not in the hand, so of the two preselected cards just DEFENSE_2 can stay
    // chosen.
    ask({.purpose = HandPurpose::Defend,
         .preselected = {card(Card::ID_DEFENSE_3)->getId(), card(Card::ID_DEFENSE_2)->getId()}});
    // A long press must not choose the card, so DEFENSE_1 is missing from the answer.
    press(getGrip(Card::ID_DEFENSE_1));
    pass(1);
    release();
    EXPECT_GT(hand->findCard(card(Card::ID_DEFENSE_2))->getPositionY(), 0);
    choose(Card::ID_PLUNDER);
    answer("OK");
    ask({.purpose = HandPurpose::Colonize});
    // With nothing chosen OK is still offered here, and the answer is an empty list.
    answer("OK");
    EXPECT_THAT(events, ElementsAre("chose 201", "chose"));
}

TEST_F(HandDialogTest, TheLatestHelperThatIsReadyIsProposed) {
    give({Card::ID_FRUGALITY, Card::ID_FRUGALITY_1, Card::ID_FRUGALITY_2, Card::ID_IRON});
    // A fresh card is not ready yet, so the proposal falls back from FRUGALITY_2 to FRUGALITY_1.
    own().getCivilHand()->markAsFresh(*card(Card::ID_FRUGALITY_2));
    ask({.purpose = HandPurpose::PayWorker});
    // A second helper takes YES away, and tapping it again brings YES back. Iron is no helper, so
    // its tap changes nothing.
    choose(Card::ID_FRUGALITY);
    EXPECT_FALSE(sees("YES"));
    choose(Card::ID_FRUGALITY);
    choose(Card::ID_IRON);
    answer("YES");
    EXPECT_THAT(events, ElementsAre("chose 105"));
}

TEST_F(HandDialogTest, AFreshCopyOfAHelperCannotBeChosen) {
    give({Card::ID_FRUGALITY});
    own().getCivilHand()->markAsFresh(*card(Card::ID_FRUGALITY));
    // Another copy of the same card, with the same card id but an id of its own. Freshness belongs
    // to the copy, so the check below has to compare `getId`.
    Card* olderCopy = gameClient->getCardByCardIdDeckNr(Card::ID_FRUGALITY, 2);
    own().getCivilHand()->addCard(olderCopy);
    const HandDialog* dialog = ask({.purpose = HandPurpose::PayWorker});
    choose(Card::ID_FRUGALITY);
    EXPECT_THAT(dialog->getSelectedCards(), ElementsAre(olderCopy->getId()));
}

TEST_F(HandDialogTest, TheHelperOfARefusedMoveIsReportedButStays) {
    give({Card::ID_ENGINEERING_GENIUS});
    ask({.purpose = HandPurpose::PayWonderStages, .allows = [](ActionCard*) { return false; }});
    answer("YES");
    EXPECT_THAT(events, ElementsAre("chose 94"));
    // Chosen cards normally leave before the hand closes; this one is kept because `allows`
    // refuses it.
    EXPECT_EQ(cardsThatStayed, 1u);
}

TEST_F(HandDialogTest, OnlyTheRevolutionaryWhoCanAffordBothWaysIsAskedAboutARevolution) {
    // Monarchy costs 9 science in peace and 3 by revolution. With 3 just the revolution can be
    // paid, so nothing is asked; with 9 both can, and the reply decides. A null `reply` stands for
    // no question.
    const struct {
        bool revolutionary;
        int science;
        const char* reply;
        const char* answer;
    } cases[] = {
        {false, 9, nullptr, "chose 75"},
        {true, 3, nullptr, "chose 75 revolution"},
        {true, 9, "YES", "chose 75 revolution"},
        {true, 9, "NO", "chose 75"},
    };
    // Dealt once for all cases: an answer goes to `events` and plays nothing, so the card stays in
    // the hand.
    give({Card::ID_MONARCHY});
    for (const auto& playing : cases) {
        events.clear();
        own().setLeader(playing.revolutionary ? card(Card::ID_LEADER_REVOLUTIONARY) : nullptr);
        own().getStats().setScience(playing.science);
        ask({.purpose = HandPurpose::ChooseTechnology});
        answer("OK");
        if (playing.reply)
            answer(playing.reply);
        EXPECT_THAT(events, ElementsAre(playing.answer));
    }
}

TEST_F(HandDialogTest, OnlyWhatTheRulesAllowIsOfferedForABreakthrough) {
    own().setLeader(card(Card::ID_LEADER_STATESMAN));
    own().addCard(card(Card::ID_JUSTICE_SYSTEM));
    give({Card::ID_CODE_OF_LAWS, Card::ID_TANKS, Card::ID_OIL});
    // Exactly the price of Tanks under this leader. Tanks is then the one technology allowed, is
    // proposed by itself, and the taps on the others leave it chosen.
    own().getStats().setScience(6);
    const HandDialog* dialog = ask({.purpose = HandPurpose::ChooseTechnology});
    choose(Card::ID_CODE_OF_LAWS);
    choose(Card::ID_OIL);
    EXPECT_THAT(dialog->getSelectedCards(), ElementsAre(card(Card::ID_TANKS)->getId()));
}

TEST_F(HandDialogTest, OfSeveralTechnologiesNoneIsProposed) {
    give({Card::ID_IRON, Card::ID_ALCHEMY});
    own().getStats().setScience(9);
    EXPECT_THAT(ask({.purpose = HandPurpose::ChooseTechnology})->getSelectedCards(), IsEmpty());
}

} // namespace
} // namespace zelvane::civ
