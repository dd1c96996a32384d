// Aggressions and wars: the attack, the defence, the outcome and the loot.
#include "scene/match/Politics.h"

#include "dialogs/fight/AttackDialog.h"
#include "dialogs/move/Grids.h"
#include "dialogs/picker/SacrificeResourceDialog.h"
#include "dialogs/picker/SelectCardsDialog.h"
#include "framework/Achievements.h"
#include "framework/AndroidHelper.h"
#include "framework/CivSoundManager.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/AttackPrice.h"
#include "game/rules/Brain.h"
#include "game/rules/Confrontation.h"
#include "game/world/PendingAction.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/HandOver.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/Table.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

using Stake = AttackDialog::Stake;

int getSeatOnTurn() {
    return gameClient->getMatch()->getCurrentPlayerPos();
}

// The result of find is used unchecked, so call this only while there is a fight with a loser, as
// the loot questions do.
int getLoserSeat() {
    return Confrontation::find(*gameClient->getMatch())->getLoser().seat;
}

// Called after the rules have accepted the card. The price is worked out from the defender's
// civilization, not the attacker's.
void recordDeclaration(const Fight& war) {
    gameClient->getBrain()->onActionTaken({
        {Brain::ACTION_PERFORMED_ACTION, DECLARE_WAR},
        {Brain::ACTION_CARD_ID, war.card->getCardId()},
        {Brain::ACTION_ATTACKER_POS, war.attacker},
        {Brain::ACTION_DEFENDER_POS, war.defender},
        {Brain::ACTION_MILITARY_ACTIONS,
         getAttackPrice(*war.card, *gameClient->getCivilization(war.defender))},
    });
}

/// The rules reward the defender. The attacker may sit at another device, and is rewarded here.
void rewardWar(const Player* player, const PendingAction& war) {
    // Only the owner of the attack gets past this line. showOutcome calls in for aggressions too,
    // but nothing is given unless the response is WAR_LOST or WAR_WON.
    if (player->getId() != war.getOwner() || !gameClient->getBrain()->canUnlockAchievement(player))
        return;
    if (war.getResponse() == PendingAction::WAR_LOST)
        AndroidHelper::unlock(Achievements::ACH_LOSE_WAR);
    // A lost war stops here as well, after its one achievement; all that follows is for a victory.
    if (war.getResponse() != PendingAction::WAR_WON)
        return;
    AndroidHelper::increment(Achievements::ACH_CONQUEROR, 1);
    if (Brain::isGreatVictory(war.getAttackPowerDifference()))
        AndroidHelper::unlock(Achievements::ACH_WAR);
    // Asked first because the loot has a population entry only if citizens were taken.
    if (war.getLoot().contains(Stat::POPULATION))
        AndroidHelper::increment(Achievements::ACH_50_CITIZENS, war.getLoot().at(Stat::POPULATION));
}

} // namespace

// The attacker begins

void Politics::playAttackCard(Card* card, int targetSeat, PlayerMoves::Done done) {
    // Checked before the dialog opens, so that nobody picks units for a card that can't be played.
    // The rules decide again when the card is really played, as the match may have changed by
    // then.
    if (!getRules().canPlayAttackCard(getPlayer(), card, targetSeat))
        return refuse(done);
    const Fight fight{card, getSeatOnTurn(), targetSeat};
    // Runs long after this method has returned, so card, seat, fight and done are captured by
    // value.
    const auto attack = [=, this](const Stake& stake) {
        // Declaring a war commits no units yet, so the stake is used for an aggression only. The
        // units for a war are chosen in showAttackWarDialog.
        const bool isPlayed =
            fight.isWar() ? declareWar(fight)
                          : getRules().playAggressionCard(getPlayer(), static_cast<AggressionCard*>(card),
                                                          targetSeat, stake.units);
        if (!isPlayed)
            return refuse(done); // the defender has left meanwhile
        // The success is reported before the phase ends, because endPhase moves the match on.
        done(true);
        scene.endPhase();
    };
    DialogManager* dialogs = scene.getDialogManager();
    // Closing the dialog without attacking counts as not played, but shows no refusal.
    open(fight.isWar() ? AttackDialog::createForDeclareWar(dialogs, fight, attack)
                       : AttackDialog::createForAttack(dialogs, fight, attack),
         [done] { done(false); });
}

bool Politics::declareWar(const Fight& war) {
    // If the rules refuse, nothing is heard, recorded or saved. Otherwise the save comes after the
    // card was played, so the stored match contains the war.
    if (!getRules().playWarCard(getPlayer(), static_cast<WarCard*>(war.card), war.defender))
        return false;
    CivSoundManager::playWarDeclared();
    recordDeclaration(war);
    saveMatch();
    scene.refresh();
    return true;
}

void Politics::showAttackWarDialog() {
    // The war is passed on unchecked, so one must be due when this is called.
    const auto [enemy, war] = getPlayer()->getCivilization()->getMyWar();
    const auto attack = scene.unlessAnsweredLate([=, this](const Stake& stake) {
        if (getRules().attackWar(getPlayer(), war, enemy, stake.units))
            scene.endPhase();
        else
            scene.getHandOver().begin(); // without the war, as the enemy has left meanwhile
    });
    open(AttackDialog::createForAttack(scene.getDialogManager(), {war, getSeatOnTurn(), enemy}, attack));
}

// The fight travels from seat to seat

void Politics::showPendingFight() {
    PendingAction* fight = getPendingAction();
    // An outcome is shown even if the seat can't answer, so this comes before the check below. The
    // other states ask for something or belong to whoever may answer, and are left alone
    // otherwise.
    if (fight->getStatus() == PendingAction::AGGRESSION_RESOLVED ||
        fight->getStatus() == PendingAction::WAR_RESOLVED)
        return showOutcome(fight);
    if (!gameClient->canShownSeatAnswer())
        return;
    // Attack, answer and loot follow one another: a played attack asks for the defence, an
    // answered one shows the outcome, and looting asks the winner to choose. In a status not
    // listed, nothing opens.
    switch (fight->getStatus()) {
    case PendingAction::AGGRESSION_PLAYED:
    case PendingAction::WAR_ATTACKED:
        return askForDefence(fight);
    case PendingAction::AGGRESSION_ANSWERED:
    case PendingAction::WAR_ANSWERED:
        return showOutcome(fight);
    case PendingAction::AGGRESSION_LOOTING:
    case PendingAction::WAR_LOOTING:
        return askForLoot(*fight);
    }
}

void Politics::askForDefence(PendingAction* attack) {
    const bool isWar = attack->getKind() == PendingAction::Kind::WAR;
    // Only the kind is captured, not the action itself. Defence cards count against an aggression
    // but are not passed on for a war. If the rules reject the answer, the phase goes on
    // unchanged.
    const auto defend = scene.unlessAnsweredLate([this, isWar](const Stake& stake) {
        if (isWar ? getRules().respondWarCard(getPlayer(), stake.units)
                  : getRules().respondAggressionCard(getPlayer(), stake.units, stake.defenceCards))
            refreshAndEnd();
    });
    CivSoundManager::playAttack();
    open(
        AttackDialog::createForDefense(scene.getDialogManager(), attack, scene.getTable().getHand(), defend));
}

/// Whoever has something to choose is asked for it by the end of the phase, which follows.
void Politics::showOutcome(PendingAction* fight) {
    fight->markSeen();
    // Whoever is not the winner hears the other sound, whichever side they were on.
    if (fight->getWinnerId() == getPlayer()->getId())
        CivSoundManager::playAttackWin();
    else
        CivSoundManager::playAttackDefend();
    rewardWar(getPlayer(), *fight);
    // There is nothing to answer here, so closing the dialog is what moves the phase on.
    open(AttackDialog::createForInfo(scene.getDialogManager(), fight),
         scene.unlessOutdated([this] { refreshAndEnd(); }));
}

// The loot

void Politics::askForLoot(const PendingAction& fight) {
    // The card decides what is taken and how much. Plunder takes the amount printed in its stat,
    // while a war over resources takes the difference in power: winning by 7 allows up to 7 goods.
    // A card without a case here asks nothing.
    switch (fight.getCard()->getCardId()) {
    case Card::ID_PLUNDER:
    case Card::ID_PLUNDER_2:
    case Card::ID_PLUNDER_3:
        return askForGoods(static_cast<const AggressionCard*>(fight.getCard())->getStatAmount(),
                           &Brain::chooseAggressionLoot);
    case Card::ID_WAR_OVER_RESOURCES:
        return askForGoods(fight.getAttackPowerDifference(), &Brain::chooseWarLoot);
    case Card::ID_ANNEX:
        return askForColony();
    case Card::ID_WAR_OVER_TECHNOLOGY:
        return askForCivics();
    case Card::ID_ENSLAVE:
    case Card::ID_RAID:
    case Card::ID_RAID_2:
    case Card::ID_RAID_3:
    case Card::ID_HOLY_WAR:
        return askForVictim();
    }
}

// Serves plunder and war alike: `take` is the rule that receives the chosen goods, and `most` is
// the upper limit before the loser's stock is looked at.
void Politics::askForGoods(int most, TakeGoods take) {
    const auto chosen = scene.unlessAnsweredLate([this, take](const Brain::Loot& goods) {
        if ((getRules().*take)(getPlayer(), goods))
            refreshAndEnd();
    });
    const int seat = getLoserSeat();
    const Civilization& loser = *gameClient->getCivilization(seat);
    // Nobody can lose more than they own. With a limit of 5 against 2 resources and 1 food, the
    // picker asks for 3.
    const int amount = std::min(most, loser.getResources() + loser.getFood());
    // With nothing to take, the rules still get an empty answer; without it the fight would wait
    // for loot for ever.
    if (amount == 0)
        return chosen(Brain::Loot());
    open(SacrificeResourceDialog::create(scene.getDialogManager(),
                                         {SacrificeResourceDialog::LOOT, seat, amount, chosen}));
}

void Politics::askForColony() {
    // The second value is the science that the picker reports for civics; it has no meaning for a
    // colony.
    const auto chosen = scene.unlessAnsweredLate([this](const std::vector<int>& colonies, int) {
        if (getRules().chooseAggressionCards(getPlayer(), colonies))
            refreshAndEnd();
    });
    // The defender may have left the match, and the picker has no answer without a card.
    if (gameClient->getCivilization(getLoserSeat())->getColonies().empty())
        return chosen(std::vector<int>{}, 0);
    open(SelectCardsDialog::create(scene.getScreens(), SelectCardsDialog::TAKE_COLONY, getLoserSeat(),
                                   chosen));
}

void Politics::askForCivics() {
    // The picker reports the cards first and the science second, while chooseWarCards takes them
    // the other way round.
    const auto chosen = scene.unlessAnsweredLate([this](const std::vector<int>& civics, int science) {
        if (getRules().chooseWarCards(getPlayer(), science, civics))
            refreshAndEnd();
    });
    const int seat = getLoserSeat();
    const Civilization& loser = *gameClient->getCivilization(seat);
    // Tests each civic as the only one taken. One that leaves exactly 0 science is still
    // affordable.
    const auto isAffordable = [](const Card* civic) {
        return Brain::getScienceLeft(*getPendingAction(), {civic->getId()}) >= 0;
    };
    // The question is skipped only if there is neither science nor a civic to take. A loser with 0
    // science and one affordable civic still brings up the picker; an empty list of civics counts
    // as none affordable.
    if (loser.getStats().getScience() == 0 && std::ranges::none_of(loser.getCivicTechs(), isAffordable))
        return chosen(std::vector<int>{}, 0);
    open(SelectCardsDialog::create(scene.getScreens(), SelectCardsDialog::TAKE_CIVICS, seat, chosen));
}

/// A holy war may ask for several: then the seat stays in the queue, and the end of the phase asks again.
void Politics::askForVictim() {
    // A result below 0 is shown as 0. Both numbers are read anew each time the question is asked,
    // so the progress moves on with every victim.
    const auto count = [](int key) {
        return std::max(getPendingAction()->getResult(getSeatOnTurn(), key), 0);
    };
    const Grids::Progress progress{count(PendingAction::RESULT_BUILDINGS_DESTROYED),
                                   count(PendingAction::RESULT_BUILDINGS)};
    Grids::chooseWorkerToLose(scene.getDialogManager(), progress,
                              scene.unlessAnsweredLate([this](int technology) {
                                  // Sends one choice at a time. A choice that the rules reject
                                  // neither refreshes nor ends the phase.
                                  if (getRules().chooseWorkerToLose(getPlayer(), technology))
                                      refreshAndEnd();
                              }));
}

// Only to be looked at

void Politics::showWar(Card* war, int attacker, int defender, Step closed) {
    open(AttackDialog::createForDeclaredWar(scene.getDialogManager(), {war, attacker, defender}),
         std::move(closed));
}

void Politics::showFight(PendingAction* fight) {
    DialogManager* dialogs = scene.getDialogManager();
    // Compares the pointers: the very action that waits in the world is shown as still under way,
    // any other with its outcome.
    open(fight == getPendingAction() ? AttackDialog::createForAttackUnderWay(dialogs, fight)
                                     : AttackDialog::createForInfo(dialogs, fight));
}

} // namespace zelvane::civ
