// Fights, pacts and their pickers, over the real table.
#include "dialogs/fight/AttackDialog.h"
#include "dialogs/picker/SelectCardsDialog.h"
#include "scene/match/MatchScreens.h"
#include "stage/FightStage.h"

namespace zelvane::civ {
namespace {

class FightSheets : public FightStage {
protected:
    // Takes the display from the environment, as plain sheets do, so that these pictures come in
    // the size that was asked for and not in that of the fight stage.
    Display getDisplay() const override { return Sheet::getDisplayOfEnvironment(); }

    // Waits for the table to come to rest instead of a fixed time, then clears the dialogs so that
    // none shows through in the next picture.
    void portray(Dialog* dialog, const std::string& name) {
        dialog->open();
        waitUntilIdle();
        takePicture(name);
        dismissDialogs();
    }
    static int id(int cardId) { return card(cardId)->getId(); }
};

TEST_F(FightSheets, Aggression) {
    // Seats 0 to 2 are people and share the device, so after a move by the attacker in seat 0 the
    // defender in seat 1 has to take it over before the next step.
    startPolitics({PERSON, PERSON, PERSON, COMPUTER});
    civilization(0).addCard(card(Card::ID_FIGHTING_BAND));
    DevelopedCity(0).employ({{Card::ID_WARRIOR, 3}, {Card::ID_KNIGHTS, 2}});
    enrich(1);
    DevelopedCity(1).hold({Card::ID_DEFENSE_2});
    // Six kinds of unit, four of them with a count of 0, fill the list that the crowded picture
    // shows for the defender.
    DevelopedCity(1).employ({{Card::ID_SWORDSMEN, 0},
                             {Card::ID_RIFLEMAN, 1},
                             {Card::ID_CANNON, 0},
                             {Card::ID_AIR_FORCE, 0},
                             {Card::ID_TANKS, 0},
                             {Card::ID_KNIGHTS, 1}});
    DevelopedCity(2).employ({{Card::ID_WARRIOR, 12}});
    play(Card::ID_PLUNDER_2);
    takePicture("SelectPlayerTargetDialog");
    choose(NodeName::target(1));
    choose(NodeName::FIGHT_UNITS);
    // Two taps offer two of the three warriors, so the dialog is pictured with a choice partly
    // made.
    choose(NodeName::oneMore(Card::ID_WARRIOR));
    choose(NodeName::oneMore(Card::ID_WARRIOR));
    takePicture("SacrificeDialog");
    choose(NodeName::CONFIRM_CHOICE);
    takePicture("AttackDialog-attack");
    choose(NodeName::CONFIRM_FIGHT);
    takeOverDevice();
    takePicture("AttackDialog-defence");
    choose(NodeName::FIGHT_UNITS);
    takePicture("SacrificeDialog-crowded");
    // Leaves the list of units without sacrificing one, which brings back the defence where the
    // cards can be opened instead.
    choose("CANCEL");
    choose(NodeName::FIGHT_CARDS);
    takePicture("AttackDialog-defence-cards");
    choose("CANCEL");
    // The defender confirms with neither units nor cards chosen, and YES answers the question that
    // follows.
    choose(NodeName::CONFIRM_FIGHT);
    choose("YES");
    // Back to the attacker, who confirms the result and then picks the loot. One resource and one
    // food are chosen before the picture, so that both counters have moved.
    takeOverDevice();
    choose(NodeName::CONFIRM_FIGHT);
    choose(NodeName::oneMore(Stat::RESOURCE));
    choose(NodeName::oneMore(Stat::FOOD));
    takePicture("SacrificeResourceDialog");
}

TEST_F(FightSheets, WarsAndOutcomes) {
    startPolitics();
    // Gives seat 1 goods and two civics, because the pickers for loot further down need something
    // to take from that seat.
    enrich(1);
    civilization(1).addCard(card(Card::ID_CARTOGRAPHY));
    civilization(1).addCard(card(Card::ID_WARFARE));
    portray(AttackDialog::createForDeclareWar(dialogs, {card(Card::ID_HOLY_WAR), 0, 1}, nullptr),
            "AttackDialog-declare");

    struct Outcome {
        const char* name;
        int cardId;
        int response;
        // The keys are of two kinds: a Stat for an amount of goods or points, or the id of a card.
        // In "raid" the loot is 4 resources and 2 of the philosophy card.
        PendingAction::Numbers loot;
    };
    const Outcome outcomes[] = {
        {"raid",
         Card::ID_RAID_2,
         PendingAction::AGGRESSION_WON,
         {{Stat::RESOURCE, 4}, {id(Card::ID_PHILOSOPHY), 2}}},
        {"leader",
         Card::ID_ASSASSINATE,
         PendingAction::AGGRESSION_WON,
         {{Stat::CULTURE, 3}, {id(Card::ID_LEADER_HORSELORD), 1}}},
        {"goods",
         Card::ID_WAR_OVER_RESOURCES,
         PendingAction::WAR_WON,
         {{Stat::RESOURCE, 14}, {Stat::FOOD, 10}}},
        {"civics",
         Card::ID_WAR_OVER_TECHNOLOGY,
         PendingAction::WAR_LOST,
         {{Stat::SCIENCE, 9},
          {id(Card::ID_MASONRY), 1},
          {id(Card::ID_WARFARE), 1},
          {id(Card::ID_CARTOGRAPHY), 1},
          {id(Card::ID_CODE_OF_LAWS), 1}}},
    };
    for (const Outcome& outcome : outcomes) {
        // Seat 0 is the aggressor in every outcome, so a lost war makes seat 1 the winner. The
        // strengths follow from the same flag: the defender's 54 is above the aggressor's 34 even
        // with the 8 sacrificed added (42), and 18 is below it.
        const bool isLost = outcome.response == PendingAction::WAR_LOST;
        const auto fight = PendingAction::create(card(outcome.cardId), PendingAction::WAR_CLOSED,
                                                 match().getPlayer(0)->getId());
        fight->setReceiver(match().getPlayer(1)->getId());
        fight->setWinnerId(match().getPlayer(isLost ? 1 : 0)->getId());
        fight->setResponse(outcome.response);
        fight->setLoot(outcome.loot);
        fight->setAggressorAttack(34);
        fight->setAggressorSacrificed(8);
        fight->setDefenderAttack(isLost ? 54 : 18);
        match().getWorld()->addPendingAction(fight);
        // The dialog gets a bare pointer. The local `fight` keeps the action alive until the end
        // of the round, and portray has dismissed the dialog by then.
        AttackDialog* dialog = AttackDialog::createForInfo(dialogs, fight.get());
        dialog->showCounter(2, 5);
        portray(dialog, std::string("AttackDialog-") + outcome.name);
    }
    SelectCardsDialog::create(scene().getScreens(), SelectCardsDialog::TAKE_CIVICS, 1, nullptr)->open();
    waitUntilIdle();
    // The search is limited to the topmost dialog, so that cards lying on the table beneath are
    // not tapped.
    for (SpriteCard* civic : findAll<SpriteCard>(dialogs->getLastDialog()))
        tap(civic);
    waitUntilIdle();
    takePicture("SelectCardsDialog-civics");
    dismissDialogs();
    portray(SelectCardsDialog::create(scene().getScreens(), SelectCardsDialog::TAKE_COLONY, 1, nullptr),
            "SelectCardsDialog");
}

TEST_F(FightSheets, Pact) {
    startPolitics({PERSON, PERSON, COMPUTER});
    // A pact with seat 1 is already in force before a second one is played, so the choice of a
    // partner is pictured with that pact in place.
    conclude(Card::ID_INTERNATIONAL_TRADE_AGREEMENT, 1);
    play(Card::ID_PROMISE_OF_MILITARY_PROTECTION);
    takePicture("SelectPlayerTargetDialog-pact");
    choose(NodeName::target(1));
    takePicture("CardConfirmDialog-pact");
    choose("YES");
    takePicture("SelectCivADialog");
    choose(NodeName::OFFER_PACT);
    // Seat 1 is a person too, so the offer is answered on the same device, and the picture has to
    // wait for the change of hands.
    takeOverDevice();
    takePicture("AcceptPactDialog");
}

} // namespace
} // namespace zelvane::civ
