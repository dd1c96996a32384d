// The pickers of units, goods and cards, and what the outcome of a fight makes of a damaged document.
#include "dialogs/fight/AttackDialog.h"
#include "dialogs/picker/SacrificeDialog.h"
#include "dialogs/picker/SacrificeResourceDialog.h"
#include "dialogs/picker/SelectCardsDialog.h"
#include "scene/match/MatchScreens.h"
#include "stage/FightStage.h"

namespace zelvane::civ {
namespace {

using Numbers = std::map<int, int>;

// Opens the pickers in a running match, works them through their visible controls and compares
// what their callbacks hand back. The fixture keeps the last answer: unit and goods pickers fill
// numbers, card pickers fill cards and science, and a cancellation is noted in events. An answer
// stays until the next one replaces it, so a test with several pickers has to check each before
// opening another. What the science picker may offer depends on the pending war, so winWar has to
// run before showCards.
class PickersTest : public FightStage {
protected:
    void SetUp() override {
        FightStage::SetUp();
        start();
        enrich(0);
    }
    // Waits after opening, so that a test can read and tap at once. The cancel note lets a test
    // tell a picker that was backed out of from one that was confirmed, since only the former
    // leaves an entry in events.
    void show(Dialog* picker) {
        picker->setCallbackCancel(note("canceled"));
        picker->open();
        waitUntilIdle();
    }
    void showGoods(SacrificeResourceDialog::Purpose purpose, int amount) {
        show(SacrificeResourceDialog::create(dialogs,
                                             {purpose, 0, amount, [this](auto goods) { numbers = goods; }}));
    }
    void showCards(SelectCardsDialog::Purpose purpose) {
        show(SelectCardsDialog::create(scene().getScreens(), purpose, 0, [this](auto ids, int taken) {
            cards = ids;
            science = taken;
        }));
    }
    // Taps the sprites of this card in the topmost dialog, so a second call takes the choice back.
    // A card that is not shown is passed over without a failure; the expectations that follow have
    // to notice it.
    void toggle(int cardId) {
        for (SpriteCard* shown : findAll<SpriteCard>(dialogs->getLastDialog()))
            if (shown->getCard() == card(cardId))
                tap(shown);
        waitUntilIdle();
    }
    // Adds a war between seat 1 and seat 0, the receiver, with lead as the attack surplus that the
    // picker may spend. The local reference ends on return, so the pointer is good only while the
    // world or the caller holds the action.
    PendingAction* winWar(int cardId, int lead) {
        const auto war =
            PendingAction::create(card(cardId), PendingAction::WAR_LOOTING, match().getPlayer(1)->getId());
        war->setReceiver(match().getPlayer(0)->getId());
        war->setAggressorAttack(lead);
        match().getWorld()->addPendingAction(war);
        return war.get();
    }

    Numbers numbers;
    std::vector<int> cards;
    // No answer expected here is -1, so a reported 0 can be told from a callback that never ran.
    int science = -1;
};

TEST_F(PickersTest, UnitsBeyondTheEdgeAreScrolledToWhileTheSumStays) {
    DevelopedCity().employ({{Card::ID_SWORDSMEN, 0},
                            {Card::ID_RIFLEMAN, 1},
                            {Card::ID_CANNON, 1},
                            {Card::ID_AIR_FORCE, 1},
                            {Card::ID_TANKS, 1},
                            {Card::ID_KNIGHTS, 2}});
    const int warriors = card(Card::ID_WARRIOR)->getId();
    show(SacrificeColonyDialog::create(dialogs, {{warriors, 1}}, [this](auto units) { numbers = units; }));
    EXPECT_EQ(read(NodeName::CHOICE_TOTAL), "1%");
    choose(NodeName::oneFewer(Card::ID_WARRIOR));
    // The first tap brings the warriors from 1 to 0; this one finds nothing left to take and must
    // not push the count or the sum below zero.
    choose(NodeName::oneFewer(Card::ID_WARRIOR));
    choose(NodeName::oneMore(Card::ID_SWORDSMEN));
    // Moves the row 400 to the left, because the knights lie beyond the edge and cannot be tapped
    // before.
    drag({700, 300}, {300, 300});
    choose(NodeName::oneMore(Card::ID_KNIGHTS));
    EXPECT_EQ(read(NodeName::CHOICE_TOTAL), "3%") << "the leader strengthens riders";
    choose(NodeName::CONFIRM_CHOICE);
    // The swordsmen have no worker to give, so their tap leaves a 0 in the answer, while the
    // warriors that were taken back are missing from it.
    EXPECT_EQ(numbers,
              (Numbers{{card(Card::ID_SWORDSMEN)->getId(), 0}, {card(Card::ID_KNIGHTS)->getId(), 1}}));
    // Confirming must not run the cancel callback as well.
    EXPECT_TRUE(events.empty());
}

TEST_F(PickersTest, UnitsOfLateErasAreInSightAtOnce) {
    DevelopedCity().employ({{Card::ID_WARRIOR, 0},
                            {Card::ID_SWORDSMEN, 0},
                            {Card::ID_KNIGHTS, 0},
                            {Card::ID_RIFLEMAN, 0},
                            {Card::ID_CANNON, 0},
                            {Card::ID_TANKS, 1},
                            {Card::ID_AIR_FORCE, 1}});
    // No drag follows, so the taps on tanks and air force succeed only if both are in sight as
    // soon as the picker opens, although five kinds without workers belong to the city too.
    show(SacrificeDialog::create(dialogs, {}, [this](auto units) { numbers = units; }));
    for (const int cardId : {Card::ID_TANKS, Card::ID_AIR_FORCE})
        choose(NodeName::oneMore(cardId));
    choose(NodeName::CONFIRM_CHOICE);
    EXPECT_EQ(numbers, (Numbers{{card(Card::ID_TANKS)->getId(), 1}, {card(Card::ID_AIR_FORCE)->getId(), 1}}));
}

TEST_F(PickersTest, ALossMustBePaidExactlyFromWhatIsThere) {
    showGoods(SacrificeResourceDialog::LOSS, 3);
    // Only two of the three taps count, as the answer below shows. With 2 of 3 paid, the confirm
    // control has to stay away.
    for (int taps = 0; taps < 3; ++taps)
        choose(NodeName::oneMore(Stat::FOOD));
    EXPECT_FALSE(sees(NodeName::CONFIRM_CHOICE));
    choose(NodeName::oneMore(Stat::RESOURCE));
    // The first resource completes the loss, 2 + 1 = 3, and this further tap must not change the
    // sum.
    choose(NodeName::oneMore(Stat::RESOURCE));
    EXPECT_EQ(read(NodeName::CHOICE_TOTAL), "1*\n2@");
    choose(NodeName::CONFIRM_CHOICE);
    EXPECT_EQ(numbers, (Numbers{{Stat::RESOURCE, 1}, {Stat::FOOD, 2}}));
}

TEST_F(PickersTest, TakingNoLootIsAskedAbout) {
    // A made-up answer from before the picker opens. An empty report replaces it, which tells an
    // empty answer from none at all.
    numbers = {{Stat::FOOD, 1}};
    civilization(0).clearFood();
    showGoods(SacrificeResourceDialog::LOOT, 3);
    choose(NodeName::oneMore(Stat::RESOURCE));
    choose(NodeName::oneFewer(Stat::RESOURCE));
    choose(NodeName::oneMore(Stat::FOOD)); // there is none
    // Backing out with NO must leave the picker open and the made-up answer in place, which the
    // second round checks before it confirms again. Only YES reports the empty loot.
    for (const char* answer : {"NO", "YES"}) {
        EXPECT_FALSE(numbers.empty()) << "nothing is reported yet";
        choose(NodeName::CONFIRM_CHOICE);
        EXPECT_TRUE(sees("NO_LOOT_CHOOSEN"));
        choose(answer);
    }
    EXPECT_TRUE(numbers.empty());
}

TEST_F(PickersTest, ExactlyOneColonyMakesAnAnswer) {
    // Gives the city a second colony beside the developed territory, so that too many can be
    // chosen.
    civilization(0).addCard(card(Card::ID_HISTORIC_TERRITORY));
    showCards(SelectCardsDialog::LOSE_COLONY);
    EXPECT_FALSE(sees(NodeName::CONFIRM_CHOICE));
    toggle(Card::ID_DEVELOPED_TERRITORY);
    toggle(Card::ID_HISTORIC_TERRITORY);
    EXPECT_TRUE(sees("CHOOSE_ONLY_ONE_COLONY"));
    EXPECT_FALSE(sees(NodeName::CONFIRM_CHOICE));
    // Taking back the first of the two leaves exactly one, and the confirm control returns.
    toggle(Card::ID_DEVELOPED_TERRITORY);
    choose(NodeName::CONFIRM_CHOICE);
    EXPECT_THAT(cards, testing::ElementsAre(card(Card::ID_HISTORIC_TERRITORY)->getId()));
    EXPECT_EQ(science, 0);
}

TEST_F(PickersTest, AnUnfinishedWonderDoesNotAge) {
    showCards(SelectCardsDialog::AGE_WONDER);
    EXPECT_TRUE(sees("NO_CARDS_TO_TAKE"));
    choose("CANCEL");
    EXPECT_THAT(events, testing::ElementsAre("canceled"));
}

TEST_F(PickersTest, CivicsAndScienceShareTheLead) {
    // The lead is built from the cost of the card, so the sums hold whatever that cost is: laws +
    // 2 pays for the code of laws and leaves 2 science.
    const int laws = card(Card::ID_CODE_OF_LAWS)->getScienceCost();
    winWar(Card::ID_WAR_OVER_TECHNOLOGY, laws + 2);
    showCards(SelectCardsDialog::TAKE_CIVICS);
    choose(NodeName::CONFIRM_CHOICE);
    EXPECT_EQ(science, 6) << "all that the loser has";

    showCards(SelectCardsDialog::TAKE_CIVICS);
    toggle(Card::ID_MASONRY);
    // Masonry and the code of laws together cost more than laws + 2, so the choice is refused
    // until masonry is taken back.
    toggle(Card::ID_CODE_OF_LAWS);
    EXPECT_TRUE(sees("TOO_MANY_CIV_TECHS"));
    EXPECT_FALSE(sees(NodeName::CONFIRM_CHOICE));
    toggle(Card::ID_MASONRY);
    EXPECT_EQ(read(NodeName::CHOICE_TOTAL), "2$");
    choose(NodeName::CONFIRM_CHOICE);
    EXPECT_THAT(cards, testing::ElementsAre(card(Card::ID_CODE_OF_LAWS)->getId()));
    EXPECT_EQ(science, 2);

    // The border case: a lead of exactly the cost is enough for the card and leaves laws - laws =
    // 0 science.
    winWar(Card::ID_WAR_OVER_TECHNOLOGY, laws);
    showCards(SelectCardsDialog::TAKE_CIVICS);
    toggle(Card::ID_CODE_OF_LAWS);
    choose(NodeName::CONFIRM_CHOICE);
    EXPECT_EQ(science, 0) << "a civic may take all of the lead";
}

TEST_F(PickersTest, LootThatNamesNoCardIsNotShownAndWorkersAreNotCountless) {
    constexpr int NO_CARD = 99999;
    // Held by a reference of its own, because the raw pointer would not keep the action alive if
    // the world let go of it.
    const engine::RefPtr damaged = winWar(Card::ID_RAID, 1);
    damaged->setLoot(NO_CARD, 1);
    AttackDialog* outcome = AttackDialog::createForInfo(dialogs, damaged.get());
    show(outcome);
    EXPECT_FALSE(sees(NodeName::LOOT));

    PendingAction* raid = winWar(Card::ID_RAID, 1);
    // A worker count this large must not become one sprite each; the loot is expected to hold
    // fewer than 20 sprites in all.
    raid->setLoot(card(Card::ID_PHILOSOPHY)->getId(), 1'000'000);
    raid->setResponse(PendingAction::AGGRESSION_WON);
    // Reuses the open dialog, so the loot hidden for the damaged action has to appear now that the
    // card is known.
    outcome->reload(raid, note("reloaded"));
    waitUntilIdle();
    EXPECT_TRUE(sees("AGGRESSION_WON"));
    // The next line searches inside this node, so the test stops here if it is missing.
    ASSERT_TRUE(sees(NodeName::LOOT));
    EXPECT_LT(findAll<engine::Sprite>(find(NodeName::LOOT)).size(), 20u);
    EXPECT_THAT(events, testing::ElementsAre("reloaded"));
}

} // namespace
} // namespace zelvane::civ
