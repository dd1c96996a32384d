// An online match from the first text to its end, as each device shows it.
#include "dialogs/move/HandDialog.h"
#include "dialogs/turn/ChangeEraDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "dialogs/turn/HungerDialog.h"
#include "engine/Files.h"
#include "engine/Sprite.h"
#include "engine/TextureCache.h"
#include "framework/CivButton.h"
#include "framework/StartScene.h"
#include "game/journal/Journal.h"
#include "game/player/Hand.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "scene/match/MatchScreens.h"
#include "stage/OnlineStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

using testing::Contains;
using testing::Not;

using OnlineMatchTest = OnlineStage;

TEST_F(OnlineMatchTest, APhaseOfTheOtherBringsAToastAndTheOwnTurnAHandOver) {
    playToPolitics();
    passPhases(1);
    deliverTo("ben");
    // Equal texts mean that the device has taken over the whole match as it was sent, not just the
    // phase.
    EXPECT_EQ(match().saveToString(), sent.back());
    EXPECT_TRUE(sees("ENDED_MILITARY_PHASE"));
    // The toast isn't counted as a dialog, so the news about a phase leaves nothing to close.
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
    EXPECT_FALSE(scene().canEndPhase());
    pass(6);

    turnTo("anna");
    passPhases(1);
    EXPECT_EQ(gameClient->getActivePlayerPos(), 0);
    deliverTo("ben");
    EXPECT_EQ(match().saveToString(), sent.back());
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    // When the turn itself changes hands, the hand-over stands in for the toast about the ended
    // phase.
    EXPECT_FALSE(sees("ENDED_MAIN_PHASE"));
}

TEST_F(OnlineMatchTest, UpdatesWaitForThePauseMenuAndOnlyTheLastIsPresented) {
    playToPolitics();
    passPhases(2);
    turnTo("ben");
    const std::string before = match().saveToString();
    pressBack();
    waitUntilIdle();
    // The last text but one comes from the first of the two phases, when it is still the other's
    // turn, so the device must not vibrate yet.
    deliver(sent[sent.size() - 2]);
    EXPECT_THAT(activity.calls, Not(Contains("vibrate()")));
    for (int again = 0; again < 2; ++again) {
        // The same text arrives twice and the count stays at 1: the player is called once for his
        // turn, not once for each text.
        deliver(sent.back());
        EXPECT_EQ(std::ranges::count(activity.calls, "vibrate()"), 1) << "now it is his turn";
    }
    waitUntilIdle();
    EXPECT_EQ(dialogs->getLastDialog()->getPosition().x, 0);

    pressBack();
    // The waiting text is applied about 0.4 seconds after the menu is closed. Two frames before
    // that the old match still stands; four frames later, two frames past the mark, the new one is
    // there.
    pass(0.4f - 2 * FRAME);
    EXPECT_EQ(match().saveToString(), before);
    pass(4 * FRAME);
    EXPECT_EQ(match().saveToString(), sent.back());
    waitUntilIdle();
    EXPECT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    // The first of the two waiting texts was skipped, so its toast doesn't appear either.
    EXPECT_FALSE(sees("ENDED_MILITARY_PHASE"));
}

TEST_F(OnlineMatchTest, AnErrorOfTheActivityStaysUntilThePlayerClosesIt) {
    playToPolitics();
    passPhases(1);
    // The count is taken before the phase is ended, so that the wait below can tell the new text
    // from those sent earlier.
    const std::size_t sentBefore = sent.size();
    tap(NodeName::SANDGLASS);
    waitUntilIdle();
    tap("YES");
    ASSERT_TRUE(passUntil([&] { return sent.size() > sentBefore; }));
    // The error comes once the text has gone out, so it has to outlast first the hand-over and
    // then, further down, the announcement of the end.
    listener.errorMessage("", "The turn was not sent");
    pass(3);
    EXPECT_TRUE(sees("The turn was not sent")) << "the turn has been handed over";
    status = Match::STATUS_ENDED;
    deliver(makeNewerText());
    pass(3);
    // Both must be visible at once: the end may be announced, but it may not replace the message.
    EXPECT_TRUE(sees("The turn was not sent") && sees("IMPACTS_TIME")) << "the end has been announced";
    dismissDialogs();
    EXPECT_FALSE(sees("The turn was not sent"));
}

TEST_F(OnlineMatchTest, AMoveThatArrivesClosesTheRowUnderAFinger) {
    playToPolitics();
    passPhases(1);
    turnTo("ben");
    holdCardOfRow();
    // The text arrives between press and release. The release then finds no row to drop the card
    // from, and the match has to stay equal to the text received.
    deliver(sent.back());
    release();
    pass(5);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
    EXPECT_EQ(match().saveToString(), sent.back());
}

TEST_F(OnlineMatchTest, ANewerTextClosesAChooserAndItsAnswerIsDropped) {
    // The newer text comes once while the chooser is still open and once shortly after its OK,
    // when the answer is already on its way.
    for (const bool isConfirmed : {false, true}) {
        // Both passes count the texts, so the second must not start with those of the first.
        sent.clear();
        startBoth();
        Hand& cards = *civilization(1).getCivilHand();
        // Five additional cards make endPhase() stop at the HandDialog instead of sending the
        // turn.
        for (int more = 0; more < 5; ++more)
            cards.addCard(card(Card::ID_FRUGALITY + more));
        endPhase();
        ASSERT_TRUE(isOpen(HandDialog::TAG));
        if (isConfirmed) {
            tap(hand().findCard(card(Card::ID_FRUGALITY)));
            pass(0.4f);
            tap("OK");
            pass(0.7f);
        }
        deliver(makeNewerText());
        dismissDialogs();
        // The one text is the one startBoth() left behind. A second would mean that the dropped
        // answer had still ended the turn.
        EXPECT_EQ(sent.size(), 1u);
        EXPECT_EQ(match().getCurrentPlayerPos(), 1);
        EXPECT_TRUE(scene().canEndPhase() && sees(NodeName::SANDGLASS));
    }
}

TEST_F(OnlineMatchTest, AMoveClosesWhatIsLookedAtButBringsNoClosedOverlayBack) {
    playToPolitics();
    passPhases(1);
    turnTo("ben");
    for (const char* opener : {NodeName::STORAGE_BUTTON, NodeName::STAT_RINGS[0]}) {
        tap(opener);
        waitUntilIdle();
        ASSERT_EQ(dialogs->getDialogsCount(), 1);
        deliverTo("ben");
        // Checked without letting time pass: the dialog must be gone as soon as the text has been
        // delivered.
        EXPECT_EQ(dialogs->getDialogsCount(), 0);
        pass(6);
    }
    ASSERT_TRUE(sees("PLAYER_TURN"));
    tap(Dialog::CLOSE_BUTTON);
    // The overlay has just been closed by hand, and a further delivery in the same turn of the
    // other must not open it again.
    deliverTo("ben");
    EXPECT_FALSE(sees("PLAYER_TURN"));
}

TEST_F(OnlineMatchTest, AMoveThatArrivesClosesTheJournalAndTheOverview) {
    playToPolitics();
    passPhases(1);
    turnTo("ben");
    for (const Panel panel : {Panel::Journal, Panel::City})
        scene().getScreens().open(panel, nullptr);
    pass(1);
    ASSERT_EQ(dialogs->getDialogsCount(), 2);
    // A finger rests on a card of the upper dialog while the text arrives, so closing has to cope
    // with a touch that is still going on.
    press(getMiddle(*findAll<SpriteCard>(dialogs->getLastDialog()).at(0)));
    deliver(sent.back());
    release();
    pass(5);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
    EXPECT_EQ(match().saveToString(), sent.back());
}

TEST_F(OnlineMatchTest, TheEventsOfAnotherParticipantStayHiddenInHisTurn) {
    startBoth();
    deliverTo("anna");
    dismissDialogs();
    // The event belongs to seat 1, while the device is in the hands of anna, who sits at seat 0.
    match().getWorld()->addFutureEvent(card(Card::ID_CRUSADES), &civilization(1));
    scene().getScreens().showCity(1);
    waitUntilIdle();
    // The city shown is that of the player on turn. This alone must not reveal his events, since
    // another participant is looking at it.
    ASSERT_TRUE(gameClient->isShownSeatOnTurn());
    scene().getScreens().open(Panel::Colonies, nullptr);
    EXPECT_TRUE(findAll<SpriteCard>(dialogs->getLastDialog()).empty());
}

TEST_F(OnlineMatchTest, TheLoupeOfTheJournalDoesNotAnswerForAnotherParticipant) {
    playToPolitics();
    const auto attack =
        PendingAction::create(card(Card::ID_PLUNDER), PendingAction::AGGRESSION_PLAYED, "anna");
    attack->setReceiver("ben");
    attack->addPlayerToVector(1);
    match().getWorld()->addPendingAction(attack);
    scene().getScreens().showCity(1);
    waitUntilIdle();
    scene().getScreens().open(Panel::Journal, nullptr);
    pass(1);
    tap(NodeName::JOURNAL_LOUPE);
    pass(2);
    // The journal stays open below the fight, hence two dialogs.
    EXPECT_EQ(dialogs->getDialogsCount(), 2);
    EXPECT_TRUE(sees(NodeName::ATTACKER_SUM));
    // The attacker's sum may be seen, but the units for the defence are not offered to her.
    EXPECT_FALSE(sees(NodeName::FIGHT_UNITS));
    // Saved after the attack was added, so that a difference below can come from nothing but the
    // tap on the confirm button.
    const std::string before = match().saveToString();
    tap(NodeName::CONFIRM_FIGHT);
    pass(3);
    EXPECT_EQ(match().saveToString(), before);
}

TEST_F(OnlineMatchTest, TheOwnCityHasGreyButtonsOffTurnAndAMoveThatArrivesClosesItsDialogs) {
    playToPolitics();
    passPhases(1);
    turnTo("ben");
    const std::string before = match().saveToString();
    scene().getScreens().openCard(card(Card::ID_BRONZE), CardOrigin::Map, {}, nullptr);
    waitUntilIdle();
    for (const char* button : {NodeName::BUILD, NodeName::DESTROY}) {
        // The cast is unchecked, so these names have to belong to nodes of type CivButton.
        EXPECT_FALSE(static_cast<CivButton*>(find(button))->getIsEnabled());
        // The grey button is tapped all the same: neither another dialog nor a change in the match
        // may follow.
        tap(button);
    }
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    EXPECT_EQ(match().saveToString(), before);

    // Storage and sources are opened on top of what is there, and one arriving text has to clear
    // the whole pile.
    scene().getScreens().open(Panel::Storage, nullptr);
    scene().getScreens().showSources(Stat::FOOD);
    deliver(sent.back());
    pass(5);
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

TEST_F(OnlineMatchTest, AnOlderOrDamagedTextLeavesMyMoves) {
    startBoth();
    const Card* taken = takeCard();
    // Saved after the card was taken, so it differs from the last text sent, and accepting that
    // text would show.
    const std::string mine = match().saveToString();
    // An older text, one that breaks off after its first brace and an empty one: each must leave
    // the match unchanged.
    for (const std::string& text : {sent.back(), std::string("{"), std::string()}) {
        deliver(text);
        waitUntilIdle();
        EXPECT_EQ(match().saveToString(), mine);
    }
    EXPECT_TRUE(civilization(1).getCivilHand()->getCardById(taken->getId()));
    // The way back is kept as well, so the moves since the start of the phase can still be undone.
    EXPECT_TRUE(scene().canUndo());
}

TEST_F(OnlineMatchTest, ALateTextDoesNotGiveBackATurnThatWentOut) {
    startBoth();
    passPhases(1);
    // The first text dates from before this turn. Accepting it would let the player move a second
    // time in a turn he has already sent.
    deliver(sent.front());
    dismissDialogs();
    EXPECT_EQ(match().saveToString(), sent.back());
    EXPECT_FALSE(scene().canEndPhase());

    // The same late text again, now with the pause menu open, where updates wait instead of being
    // applied at once.
    pressBack();
    deliver(sent.front());
    EXPECT_THAT(activity.calls, Not(Contains("vibrate()"))) << "nor is he called from the pause menu";
}

TEST_F(OnlineMatchTest, ARepeatedTextDoesNotBringAnEndedMatchBackToLife) {
    startBoth();
    gameClient->setEndGame(true);
    gameClient->setEndGameRound(1);
    endPhase();
    // The status still says that the match is running, but the end recorded in the match itself
    // has to prevail.
    deliverTo("ben"); // the services haven't heard of the end yet
    EXPECT_TRUE(match().isEnded());
    EXPECT_TRUE(sees("IMPACTS_TIME"));
}

TEST_F(OnlineMatchTest, TheSameTextTwiceGivesOneHandOver) {
    startBoth();
    passPhases(1);
    deliverTo("anna");
    deliver(sent.back());
    waitUntilIdle();
    // One dialog, not two: the repeated text must not stack a second hand-over on the first.
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    dismissDialogs();
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(OnlineMatchTest, ATurnBeginsAlsoWhenNewerTextsComeWhileItsEraIsTold) {
    startBoth();
    // Two more turns are played, one on each device, so that the next turn of anna begins with the
    // news of an era.
    for (const char* next : {"anna", "ben"}) {
        passPhases(1);
        deliverTo(next);
        dismissDialogs();
    }
    passPhases(1);
    deliverTo("anna");
    takeDevice();
    // In the first pass the text arrives while the era dialog is open, in the second just after
    // its OK. The assertion at the top of the second pass also shows that the first text left the
    // dialog in place.
    for (const bool isReadAlready : {false, true}) {
        ASSERT_TRUE(isOpen(ChangeEraDialog::TAG));
        if (isReadAlready)
            tap("OK");
        deliver(makeNewerText());
        waitUntilIdle();
    }
    dismissDialogs();
    // The visible military hand is the sign that the turn really began, although texts came in
    // between.
    EXPECT_TRUE(hand().isMilitaryHandVisible());
}

TEST_F(OnlineMatchTest, TheTurnIsAnnouncedBeforeItsTroubles) {
    startBoth();
    passPhases(1);
    turnTo("anna");
    // The function changes the received match before it becomes a text: no food and twelve free
    // workers are sure to bring hunger.
    deliver(makeNewerText([](Match& received) {
        Civilization& own = *received.getPlayer(0)->getCivilization();
        own.clearFood();
        own.getStats().setFreeWorkers(12);
    }));
    waitUntilIdle();
    // The hunger has to wait until the player has taken the device, or it would appear ahead of
    // the announcement of his turn.
    EXPECT_FALSE(isOpen(HungerDialog::TAG));
    takeDevice();
    EXPECT_TRUE(isOpen(HungerDialog::TAG));
}

TEST_F(OnlineMatchTest, ComingBackToTheFrontTakesOnlyNewerTexts) {
    startBoth();
    passPhases(1);
    turnTo("anna");
    const Match* running = &match();
    listener.onResume(sent.front());
    // Compares addresses, not contents: the older text must not even replace the running match by
    // a new object.
    EXPECT_EQ(&match(), running);
    listener.onResume(sent.back());
    EXPECT_EQ(match().getRoundNumber(), 1);
}

TEST_F(OnlineMatchTest, CardsThatWereSortedWhileWaitingStayAsTheyLie) {
    join("anna");
    Card* taken = takeCard();
    passPhases(1);
    // The card is moved to place 3 after the turn went out, so the text that comes back from ben
    // knows nothing of this place. The device has to carry it over by itself.
    civilization(0).getCivilHand()->setCards({{3, taken}});
    join("ben");
    passPhases(1);
    deliverTo("anna");
    EXPECT_EQ(civilization(0).getCivilHand()->getPosById(taken->getId()), 3);
}

TEST_F(OnlineMatchTest, AnEmptySeatIsTakenAndLeftAgain) {
    participants = {"anna"};
    activity.answer("getAvailableAutoMatchSlots()I", 1);
    join("anna");
    passPhases(1);
    // The turn is passed to nobody in particular, because the next seat is still empty.
    EXPECT_THAT(activity.calls, Contains("takeTurn(" + sent.back() + ", nobody)"));

    participants = {"anna", "ben"};
    deliverTo("anna");
    EXPECT_EQ(match().getCurrentPlayer()->getName(), "ben");
    EXPECT_EQ(match().getGapsNr(), 0);

    participants = {"anna"};
    // The device receives its own current text, so the shorter list of participants is the sole
    // reason why seat 1 becomes empty_1 again.
    deliver(match().saveToString());
    EXPECT_EQ(match().getTurnOwner(), "empty_1");
    EXPECT_EQ(match().getGapsNr(), 1);
}

TEST_F(OnlineMatchTest, NewsFromBeforeTheOwnJoiningLeaveTheOwnSeatAlone) {
    participants = {"anna"};
    activity.answer("getAvailableAutoMatchSlots()I", 1);
    join("anna");
    passPhases(1);
    participants = {"anna", "ben"};
    join("ben");

    // The news is older than the joining: neither the list nor the text knows ben, and the status
    // is out of date too. His seat must not be emptied on his own device.
    participants = {"anna"};
    status = Match::STATUS_NOBODY;
    deliver(sent.back());
    EXPECT_EQ(match().getTurnOwner(), "ben");
    EXPECT_EQ(match().getStatus(), Match::STATUS_RUNNING);
}

TEST_F(OnlineMatchTest, WhoJoinsWhileAnotherMovesIsSeatedInHisTextToo) {
    activity.answer("getAvailableAutoMatchSlots()I", 1);
    startBoth();
    participants.push_back("cleo");
    join("cleo");
    // Ben moves on without a delivery since cleo joined, and still the turn has to reach the new
    // seat on both other devices.
    turnTo("ben");
    passPhases(1);
    for (const char* id : {"anna", "cleo"}) {
        deliverTo(id);
        EXPECT_EQ(match().getTurnOwner(), "cleo") << id;
    }
    dismissDialogs();
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(OnlineMatchTest, AStrangerMovesForWhoHasLeftInTheFirstRound) {
    participants = {"anna", "ben", "cleo"};
    join("anna");
    passPhases(1);
    // Anna has moved and left, ben has left while he was on turn, and dora is new.
    participants = {"cleo", "dora"};
    for (const std::string& id : participants) {
        join(id);
        // The ids are strung together in the order of the seats: seat 0 stays empty, dora gets
        // seat 1 with the turn of ben, and cleo keeps seat 2.
        EXPECT_EQ(match().getPlayersIdsConnected(), "empty_0doracleo") << id;
        EXPECT_EQ(match().getTurnOwner(), "dora") << id;
    }
}

TEST_F(OnlineMatchTest, WhoHasLeftStaysAwayWhenOlderNewsCome) {
    startBoth();
    departed = {"anna"};
    // Two ways to learn that anna has left: a report of the statuses, or a text taken up on coming
    // back while she is among the departed.
    const std::function<void()> reports[] = {
        [&] {
            listener.refreshStatuses({status, 1, Player::STATUS_LEFT, JOINED});
        },
        [&] { listener.onResume(sent.back()); },
    };
    for (const auto& report : reports) {
        report();
        EXPECT_FALSE(match().getPlayer(0)->isPlaying());
        // Now older news arrives that still counts her as joined, and it must not bring her back.
        departed.clear();
        listener.refreshStatuses({status, 1, JOINED, JOINED});
        EXPECT_FALSE(match().getPlayer(0)->isPlaying());
        // Seats her again by hand; otherwise the second way would find her gone already and prove
        // nothing.
        match().getPlayer(0)->setStatus(JOINED);
        departed = {"anna"};
    }
}

TEST_F(OnlineMatchTest, ATextThatComesAgainTellsOfNoMove) {
    startBoth();
    passPhases(1);
    deliverTo("anna");
    dismissDialogs();
    passPhases(1);
    // The device gets back the text it has just sent itself, and the player needs no toast about
    // his own move.
    deliver(sent.back());
    EXPECT_FALSE(sees("ENDED_MAIN_PHASE"));
}

TEST_F(OnlineMatchTest, NewsThatChangeNothingLeaveACardUnderItsFinger) {
    startBoth();
    const int actions = civilization(1).getStats().getFreeCivilActions();
    holdCardOfRow();
    listener.refreshStatuses({status, 0, JOINED, JOINED});
    // The finger goes on after the report and drops the card near the lower edge. Fewer free
    // actions at the end prove that it was still held and has been taken.
    moveTo({300, 30});
    release();
    waitUntilIdle();
    EXPECT_LT(civilization(1).getStats().getFreeCivilActions(), actions);
}

TEST_F(OnlineMatchTest, PicturesThatLoadLateReachTheTable) {
    startBoth();
    passPhases(1);
    pass(1);
    activity.answer("getPlayerAvatar(Ljava/lang/String;)[B", Bytes{*engine::Files::read("avatars/13.png")});
    // The picture is announced a second after the table was built, so the sprites already there
    // have to change.
    listener.avatarsLoaded();
    pass(1);
    const engine::Texture* picture =
        engine::TextureCache::get().load(engine::Files::getWritableDirectory() + "anna.png");
    // The comparison is by pointer, which works because the cache hands out the same texture for
    // the same path. Exactly one sprite may carry it.
    EXPECT_EQ(std::ranges::count(findAll<engine::Sprite>(), picture, &engine::Sprite::getTexture), 1)
        << "of anna, for whom the match waits";
}

TEST_F(OnlineMatchTest, UndoBeginsAnewWhenSomebodyJoins) {
    activity.answer("getAvailableAutoMatchSlots()I", 1);
    startBoth();
    takeCard();
    // The joining changes the seats, so the device has to set a new starting point for undo after
    // the first card.
    participants.push_back("cleo");
    deliverTo("ben");
    EXPECT_FALSE(scene().canUndo());
    takeCard();
    scene().undoPhase();
    EXPECT_EQ(match().getPlayersIdsConnected(), "annabencleo");
    // Two cards were taken, one before cleo joined and one after. Undo gives back the second, so 1
    // is left, and cleo keeps her seat.
    EXPECT_EQ(civilization(1).getCivilHand()->getSize(), 1);
}

TEST_F(OnlineMatchTest, TheEndIsAnnouncedOnceOnEveryDevice) {
    startBoth();
    gameClient->setEndGame(true);
    gameClient->setEndGameRound(1);
    endPhase();
    EXPECT_TRUE(sees("IMPACTS_TIME"));
    deliverTo("anna"); // before the services have heard of it
    // The text already tells of the end, but the status doesn't, so the device asks the services.
    EXPECT_THAT(activity.calls, Contains("checkIfMatchIsEnded()"));
    status = Match::STATUS_ENDED;
    listener.forceGameEnd("", false);
    waitUntilIdle();
    ASSERT_TRUE(sees("IMPACTS_TIME"));
    tap("OK");
    pass(10);
    // The end has been read and closed, and one more delivery must not announce it again.
    deliverTo("anna");
    EXPECT_FALSE(sees("IMPACTS_TIME"));
}

TEST_F(OnlineMatchTest, TheServicesCanCancelTheMatch) {
    playToPolitics();
    passPhases(2);
    deliverTo("ben");
    ASSERT_TRUE(isOpen(CurrentPlayerDialog::TAG));
    status = Match::STATUS_CANCELED;
    // The cancellation comes while the hand-over is still open, before the player has taken his
    // turn.
    listener.forceGameEnd("", false);
    waitUntilIdle();
    EXPECT_TRUE(match().isCanceled());
    EXPECT_FALSE(hand().isAnyHandVisible()) << "his turn doesn't begin";
    EXPECT_FALSE(scene().canEndPhase());
    // A text that arrives after the cancellation must not set the match going again.
    deliver(makeNewerText());
    waitUntilIdle();
    EXPECT_TRUE(sees("MATCH_CANCELED")) << "a text was still on its way";
}

TEST_F(OnlineMatchTest, ACancelledMatchLeavesNoMenuBelowItsRanking) {
    startBoth();
    chooseInPauseMenu("SETTINGS");
    waitUntilIdle();
    // The pause holds this text back, so it is still waiting when the match is cancelled. Applied
    // later, it could hide the cancellation.
    deliver(makeNewerText());
    status = Match::STATUS_CANCELED;
    listener.forceGameEnd("", false);
    waitUntilIdle();
    EXPECT_TRUE(sees("MATCH_CANCELED"));
    // The ranking alone is left; the settings and the pause menu below have to be closed with the
    // match.
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    EXPECT_TRUE(match().isCanceled()) << "a text has waited for the end of the pause";
}

TEST_F(OnlineMatchTest, WhoGivesUpLeavesTheMatchToTheNext) {
    playToPolitics();
    chooseInPauseMenu("LEAVE_MATCH");
    waitUntilIdle();
    tap("YES");
    // The id handed over is that of ben, who is to go on, not that of the player who leaves.
    EXPECT_THAT(activity.calls, Contains("leaveMatch(ben)"));
    EXPECT_TRUE(getRealStartScene());

    deliverTo("ben");
    EXPECT_FALSE(match().getPlayer(0)->isPlaying());
    // The projection reads the kind of action from each entry. Exactly one entry may tell of the
    // leaving, even after the text has passed to the other device.
    EXPECT_EQ(std::ranges::count(match().getJournal()->getEntries(), MATCH_CANCELLED,
                                 [](const auto& entry) { return entry->getAction()->getAction(); }),
              1);
    status = Match::STATUS_CANCELED;
    listener.forceGameEnd("", false);
    waitUntilIdle();
    EXPECT_TRUE(sees("MATCH_CANCELED"));
    tap("CLOSE_MATCH");
    EXPECT_TRUE(getRealStartScene());
}

TEST_F(OnlineMatchTest, NewsOfOtherMatchesLeaveThisOneAsItIs) {
    startBoth();
    const std::string before = match().saveToString();
    listener.notifChangeInMyGame("other");
    pass(1);
    EXPECT_TRUE(sees("ACTION_IN_OTHER_GAME"));
    // Lets the first toast go before the next piece of news comes.
    pass(20);
    listener.showRematchPendingToast();
    pass(1);
    EXPECT_TRUE(sees("REMATCH_PENDING"));
    listener.invitationReceived("Celina", 2, "third");
    waitUntilIdle();
    tap("NO");
    waitUntilIdle();
    EXPECT_THAT(activity.calls, Contains("declineInvitation(third)"));
    // The news about the other match is shown, but this match must not be left for it.
    EXPECT_THAT(activity.calls, Not(Contains("loadMatch(other)")));
    EXPECT_EQ(match().saveToString(), before);
    EXPECT_TRUE(scene().canEndPhase());
}

TEST_F(OnlineMatchTest, OnlyTheDeviceOfTheWinnerSubmitsAScore) {
    startBoth();
    // Seat 0 gets 77 culture and wins, while the match ends on the device of seat 1.
    civilization(0).getStats().setCulture(77);
    gameClient->setEndGame(true);
    gameClient->setEndGameRound(1);
    endPhase();
    status = Match::STATUS_ENDED;
    activity.answer("isAuthorized()Z", true);
    // Closes the announcement of the end and waits until the winners are shown, as the score isn't
    // expected before that.
    const auto seeWinners = [&] {
        tap("OK");
        EXPECT_TRUE(passUntil([&] { return sees("WINNER"); }));
    };
    seeWinners();
    // The player is authorized here too, so it is the lost match that keeps the score from being
    // sent.
    EXPECT_THAT(activity.calls, Not(Contains(testing::StartsWith("submitScore"))));
    deliverTo("anna");
    seeWinners();
    // Other calls and their order don't matter; these two have to be among them.
    EXPECT_THAT(activity.calls, testing::IsSupersetOf({"submitScore(77)", "increment(online, 1)"}));
}

TEST_F(OnlineMatchTest, ThePauseMenuOffersWhatTheServicesAllow) {
    startBoth();
    for (const bool isAllowed : {false, true}) {
        activity.answer("canRematch()Z", isAllowed);
        activity.answer("isAuthorized()Z", isAllowed);
        chooseInPauseMenu("REMATCH");
        tap("my games");
        // The bool is compared as a number: 0 calls in the first pass and 1 in the second. The
        // calls add up over both passes, so one made too early would show as well.
        EXPECT_EQ(std::ranges::count(activity.calls, "rematch()"), isAllowed);
        EXPECT_EQ(std::ranges::count(activity.calls, "showMyGames()"), isAllowed);
        dismissDialogs();
    }
}

TEST_F(OnlineMatchTest, AMatchOnThisDeviceIgnoresUpdates) {
    startBoth();
    // Starts a match on this device in place of the online one, while the texts of the latter are
    // still at hand to be delivered.
    start();
    deliver(sent.back());
    listener.forceGameEnd("", false);
    EXPECT_FALSE(match().isOnline());
    EXPECT_EQ(dialogs->getDialogsCount(), 0);
}

} // namespace
} // namespace zelvane::civ
