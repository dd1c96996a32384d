// Every button beside a large card, on the real match screen.
#include "dialogs/card/CardDialog.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/move/ChoiceGrid.h"
#include "game/world/Track.h"
#include "game/world/World.h"
#include "scene/match/MatchScreens.h"
#include "stage/DevelopedCity.h"
#include "stage/MatchStage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

/// Three people, of whom the first has its second turn.
class CardDialogInMatchTest : public MatchStage {
protected:
    // The three passes are one for each person, which brings the turn back to the first.
    void SetUp() override {
        MatchStage::SetUp();
        start({PERSON, PERSON, PERSON});
        passPhases(3);
    }
    // Passes phases until the first player is in the wanted one. If that is so already, nothing is
    // passed and only the wait remains.
    void goTo(int phase) {
        while (match().getPhase() != phase || match().getCurrentPlayerPos() != 0)
            passPhases(1);
        // The HUD is still turning to the new player.
        pass(2);
    }

    // Taps and lets everything that follows settle. Tests that want to step in halfway call tap()
    // themselves.
    void use(const std::string& name) {
        tap(name);
        waitUntilIdle();
    }
    // The deck decides which side of the hand is shown, and that side has to be open before the
    // card can be found and tapped.
    void openFromHand(int cardId) {
        const bool isCivil = card(cardId)->getDeckType() == Card::DECK_CIVIL;
        city.hold({cardId});
        hand().show(isCivil ? HandSide::Civil : HandSide::Military);
        refresh();
        tap(hand().findCard(card(cardId)));
        waitUntilIdle();
    }
    // Puts the card straight into the row of the model before the row is opened, so the screen is
    // built with it. The place matters for the price in actions.
    void openFromRow(int cardId, int place) {
        match().getWorld()->getTrack()->getCardsRef()[place] = card(cardId);
        use(NodeName::CARD_ROW_BUTTON);
        use(NodeName::rowCard(place));
    }
    // A successful move has to close its own dialog, so none may be left.
    void expectFreeTable() { EXPECT_EQ(dialogs->getDialogsCount(), 0); }

    DevelopedCity city;
};

TEST_F(CardDialogInMatchTest, AMineIsBuiltAndTheSecondOneIsRefusedWithItsReason) {
    goTo(Match::MAIN_PHASE);
    use(NodeName::slot(Site::Mine));
    use(NodeName::BUILD);
    expectFreeTable();
    // The build takes the 2 resources the city has and one of its civil actions.
    EXPECT_EQ(city.getWorkers(Card::ID_BRONZE), 3);
    EXPECT_EQ(city->getResources(), 0);
    EXPECT_EQ(city->getStats().getFreeCivilActions(), 3);

    use(NodeName::slot(Site::Mine));
    EXPECT_EQ(find("2 *")->getColor(), Palette::TOO_DEAR);
    // Tried twice, because a refusal must leave the button working for the next tap.
    for (int tries = 0; tries < 2; ++tries) {
        use(NodeName::BUILD);
        EXPECT_TRUE(isOpen(CivAlertDialog::TAG));
        use("OK");
    }
}

TEST_F(CardDialogInMatchTest, AFarmIsUpgradedAndDestroyed) {
    goTo(Match::MAIN_PHASE);
    city->addCard(card(Card::ID_IRRIGATION));
    // Makes 3 resources, of which the upgrade takes 2.
    city->addResources(1);
    refresh();
    use(NodeName::slot(Site::Farm));
    // Picks the older farm as the one to be upgraded, whichever card the dialog opens with.
    // Further down tab 1 picks Irrigation in the same way.
    use(NodeName::ERA_TABS[0]);
    use(NodeName::UPGRADE);
    expectFreeTable();
    EXPECT_EQ(city.getWorkers(Card::ID_AGRICULTURE), 1);
    EXPECT_EQ(city->getResources(), 1);

    use(NodeName::slot(Site::Farm));
    use(NodeName::ERA_TABS[1]);
    use(NodeName::DESTROY);
    use("YES");
    expectFreeTable();
    EXPECT_EQ(city.getWorkers(Card::ID_IRRIGATION), 0);
}

TEST_F(CardDialogInMatchTest, TheButtonWorksAgainWhenTheChoiceOfAPayingCardIsCalledOff) {
    goTo(Match::MAIN_PHASE);
    // With this card in the hand, building first asks how to pay, which puts a second dialog on
    // top. The back key must close that one alone and give the button below back.
    city.hold({Card::ID_RICH_LAND});
    use(NodeName::slot(Site::Farm));
    for (int tries = 0; tries < 2; ++tries) {
        use(NodeName::BUILD);
        ASSERT_EQ(dialogs->getDialogsCount(), 2);
        pressBack();
        waitUntilIdle();
        ASSERT_EQ(dialogs->getDialogsCount(), 1);
    }
    EXPECT_EQ(city.getWorkers(Card::ID_AGRICULTURE), 2);
}

TEST_F(CardDialogInMatchTest, AWonderIsTakenAndBuilt) {
    goTo(Match::MAIN_PHASE);
    city->addResources(4);
    openFromRow(Card::ID_HANGING_GARDENS, 0);
    use(NodeName::TAKE_CARD);
    dismissDialogs();
    use(NodeName::slot(Site::FirstWonder));
    // The counter starts at one stage, so two taps ask for three at once.
    use(NodeName::MORE_STAGES);
    use(NodeName::MORE_STAGES);
    use(NodeName::BUILD_STAGES);
    pass(1);
    expectFreeTable();
    EXPECT_TRUE(city->hasWonder(Card::ID_HANGING_GARDENS, true));
}

TEST_F(CardDialogInMatchTest, TakingALaterCivicWarnsAndAnEarlierOneDoesNot) {
    goTo(Match::MAIN_PHASE);
    // Justice System is the later card of this kind, so taking it asks first. NO leaves the card
    // dialog open, which is why the button can be tapped again at once.
    city->addCard(card(Card::ID_CODE_OF_LAWS));
    openFromRow(Card::ID_JUSTICE_SYSTEM, 0);
    use(NodeName::TAKE_CARD);
    use("NO");
    EXPECT_FALSE(city.holds(Card::ID_JUSTICE_SYSTEM));
    use(NodeName::TAKE_CARD);
    use("YES");
    EXPECT_TRUE(city.holds(Card::ID_JUSTICE_SYSTEM));
    dismissDialogs();

    // Now the city knows the later card and takes an earlier one, which needs no YES.
    city->addCard(card(Card::ID_STRATEGY));
    openFromRow(Card::ID_WARFARE, 1);
    use(NodeName::TAKE_CARD);
    EXPECT_TRUE(city.holds(Card::ID_WARFARE));
}

TEST_F(CardDialogInMatchTest, AGreyTakeButtonTellsWhy) {
    goTo(Match::MAIN_PHASE);
    // Place 12 costs more than two actions. The button looks disabled but still takes the tap, so
    // that the reason can be shown above the card.
    city->getStats().setFreeCivilActions(2);
    openFromRow(Card::ID_IRON, 12);
    EXPECT_FALSE(static_cast<CivButton*>(find(NodeName::TAKE_CARD))->getIsEnabled());
    use(NodeName::TAKE_CARD);
    EXPECT_TRUE(isOpen(CivAlertDialog::TAG));
    EXPECT_TRUE(isOpen(CardDialog::TAG));
}

TEST_F(CardDialogInMatchTest, ACardTakenWithTheHandOpenLiesThereOnce) {
    goTo(Match::MAIN_PHASE);
    openFromRow(Card::ID_IRON, 6);
    // The hand opens beneath the dialog that is still showing the card. When the card is taken,
    // the flying picture and the refreshed hand could both leave a sprite, so exactly one is
    // expected.
    hand().show(HandSide::Civil);
    waitUntilIdle();
    use(NodeName::TAKE_CARD);
    waitUntilIdle();
    const std::vector<SpriteCard*> cards = findAll<SpriteCard>();
    EXPECT_EQ(std::ranges::count(cards, card(Card::ID_IRON), &SpriteCard::getCard), 1);
    EXPECT_TRUE(hand().findCard(card(Card::ID_IRON)));
}

TEST_F(CardDialogInMatchTest, CardsOfTheHandArePlayedAndTheMarshalTrains) {
    goTo(Match::MAIN_PHASE);
    city->getStats().addScience(20);
    openFromHand(Card::ID_MONARCHY);
    use(NodeName::CHANGE_PEACEFULLY);
    EXPECT_EQ(city->getGovernment(), card(Card::ID_MONARCHY));
    openFromHand(Card::ID_LEADER_MARSHAL);
    use(NodeName::PLAY_CARD);
    // The leader was the last card in the hand, so the hand closes by itself.
    EXPECT_FALSE(hand().isAnyHandVisible());
    EXPECT_TRUE(city->getCivilHand()->getCards().empty());

    use(NodeName::LEADER);
    use(NodeName::USE_MARSHAL);
    // Calls off the choice of a unit; the second attempt shows that the ability has not been used
    // up by that.
    pressBack();
    waitUntilIdle();
    use(NodeName::USE_MARSHAL);
    use(ChoiceGrid::getButtonName(Card::ID_WARRIOR));
    waitUntilIdle();
    expectFreeTable();
    EXPECT_EQ(city->getUnitsNumber(Card::TYPE_INFANTRY), 2);
}

TEST_F(CardDialogInMatchTest, ARevolutionTakesAllActions) {
    goTo(Match::MAIN_PHASE);
    city->getStats().addScience(3);
    // Unlike the peaceful change, this way leaves no civil action.
    openFromHand(Card::ID_MONARCHY);
    use(NodeName::START_REVOLUTION);
    EXPECT_EQ(city->getGovernment(), card(Card::ID_MONARCHY));
    EXPECT_EQ(city->getStats().getFreeCivilActions(), 0);
}

TEST_F(CardDialogInMatchTest, TheExplorersColonyEndsThePoliticalPhase) {
    goTo(Match::POLITICAL_PHASE);
    city->setLeader(card(Card::ID_LEADER_EXPLORER));
    openFromHand(Card::ID_FERTILE_TERRITORY);
    use(NodeName::PLAY_CARD);
    // Accepts the leader's ability, which brings the colony without an auction and uses up the
    // political action, so the match moves on to the main phase.
    use("YES");
    waitUntilIdle();
    EXPECT_TRUE(city->getColonyByCardId(Card::ID_FERTILE_TERRITORY));
    EXPECT_EQ(match().getPhase(), Match::MAIN_PHASE);
}

TEST_F(CardDialogInMatchTest, APlayedEventBringsOnAPresentOne) {
    goTo(Match::POLITICAL_PHASE);
    const size_t present = match().getWorld()->getPresentEvents().size();
    openFromHand(Card::ID_RATS);
    use(NodeName::PLAY_CARD);
    waitUntilIdle();
    EXPECT_FALSE(isOpen(CardDialog::TAG));
    EXPECT_FALSE(city.holds(Card::ID_RATS));
    // Playing an event resolves one of the present ones, so their number falls by one.
    EXPECT_EQ(match().getWorld()->getPresentEvents().size(), present - 1);
}

TEST_F(CardDialogInMatchTest, AnUpdateTakesBackAnEventThatIsStillLeaving) {
    goTo(Match::POLITICAL_PHASE);
    openFromHand(Card::ID_RATS);
    // Saved after the card has been opened and before it is played, so this is the state that the
    // update brings back.
    const std::string before = match().saveToString();
    tap(NodeName::PLAY_CARD);
    // Just 0.1 seconds into the flight of the card. Whatever still waits for its end must not act
    // on the new match, so the text has to be unchanged three seconds later.
    pass(0.1f);
    scene().replaceMatch([&] { gameClient->setMatch(Match::create(before)); });
    pass(3);
    EXPECT_TRUE(match().saveToString() == before);
}

TEST_F(CardDialogInMatchTest, APactIsUsedAndCancelled) {
    goTo(Match::MAIN_PHASE);
    city->addPact(static_cast<PactCard*>(card(Card::ID_TRADE_ROUTES_AGREEMENT)), 0, true, &civilization(1),
                  1);
    // The pact was entered in the model behind the screen's back, so the screen has to be told.
    refresh();
    use(NodeName::PACT);
    use(NodeName::EXCHANGE_GOODS);
    expectFreeTable();
    EXPECT_EQ(city->getFood(), 3);

    goTo(Match::POLITICAL_PHASE);
    // In this phase the pact is reached through the military tab.
    use(NodeName::MILITARY_TAB);
    use(NodeName::PACT);
    use(NodeName::CANCEL_PACT);
    use("YES");
    EXPECT_FALSE(city->hasPact(Card::ID_TRADE_ROUTES_AGREEMENT));
}

TEST_F(CardDialogInMatchTest, AllOfAnotherCityOpensWithoutButtons) {
    goTo(Match::MAIN_PHASE);
    // Everything is given to the city before it is shown, so no refresh is needed here.
    Civilization& other = civilization(1);
    other.setLeader(card(Card::ID_LEADER_MARSHAL));
    other.addCard(card(Card::ID_LEGION));
    other.addWonderCard(card(Card::ID_PYRAMIDS), 1);
    other.addPact(static_cast<PactCard*>(card(Card::ID_TRADE_ROUTES_AGREEMENT)), 1, true, &civilization(2),
                  2);
    scene().getScreens().showCity(1);
    pass(3);
    for (const std::string& name : std::vector<std::string>{
             NodeName::LEADER, NodeName::GOVERNMENT, NodeName::PACT, NodeName::TACTIC,
             NodeName::slot(Site::FirstWonder), NodeName::slot(Site::Mine), NodeName::slot(Site::Temple)}) {
        SCOPED_TRACE(name);
        use(name);
        ASSERT_TRUE(isOpen(CardDialog::TAG));
        // Looks at the top dialog alone, since the match screen below has buttons of its own.
        EXPECT_TRUE(findAll<CivButton>(dialogs->getLastDialog()).empty());
        use(Dialog::CLOSE_BUTTON);
        expectFreeTable();
    }
}

} // namespace
} // namespace zelvane::civ
