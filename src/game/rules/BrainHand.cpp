// Playing cards from the hand: technologies, leaders, tactics, events and colonies. Governments, action
// cards, pacts, aggressions and wars have moves of their own, which begin here.
#include "framework/AndroidHelper.h"
#include "game/component/ActionCard.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/LeaderEffects.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/MissionRules.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// Whether a later civic of the same line is in play.
bool isAntiqueCivic(const Civilization& civilization, const Card& card) {
    // Type stands for the line, and the era must be strictly later: with a civic of era 2 in play,
    // one of era 1 is antique, but another of era 2 is not.
    return card.getKind() == Card::KIND_CIVIC &&
           std::ranges::any_of(civilization.getCivicTechs(), [&](const Card* civic) {
               return civic->getType() == card.getType() && civic->getEra() > card.getEra();
           });
}

// The other partner bears a part of this: payScience takes 1 science from them.
int getPactDiscount(const Civilization& civilization) {
    return civilization.hasPact(Card::ID_SCIENTIFIC_COOPERATION) ? 2 : 0;
}

// Only playTechnology asks, and of the kinds it is called with, production and urban cards fall to
// the default.
int getKindOfMove(const Card& technology) {
    switch (technology.getKind()) {
    case Card::KIND_CIVIC:
        return PLAY_CIVIC;
    case Card::KIND_MILITARY:
        return PLAY_UNIT_TECHNOLOGY;
    default:
        return PLAY_BUILDING_TECHNOLOGY;
    }
}

} // namespace

// ---- Science ----

int Brain::getPlayCardScienceCost(const Civilization* civilization, const Card* card) const {
    // Discounts can exceed the price: 2 less 2 for the pact and 1 for a leader would be -1, and
    // payScience would then hand out science instead of taking it.
    return std::max(0, card->getScienceCost() - getPactDiscount(*civilization) -
                           LeaderEffects::getScienceDiscount(*civilization, *card));
}

// Used for peaceful changes of government; the pact still lowers this price, but leaders don't.
int Brain::getFullPlayCardScienceCost(const Civilization* civilization, const Card* card) const {
    return std::max(0, card->getFullScienceCost() - getPactDiscount(*civilization));
}

// Serves technologies and governments alike. It checks nothing itself, so the caller must have
// made sure that the cost can be paid, and it adds its part to the caller's move record.
void Brain::payScience(Civilization* civilization, int cost, ActionCard* payingCard, MoveRecord& move) {
    civilization->getStats().addScience(-cost);
    move[ACTION_SCIENCE_COST] = cost;
    // The discount is already in the cost. A card priced at 6 costs the player 4 under this pact,
    // and the partner loses 1 as well.
    if (const CivTechCard* pact = civilization->getPactByCardId(Card::ID_SCIENTIFIC_COOPERATION)) {
        const Player* partner = gameClient->getMatch()->getPlayer(pact->getPactOtherCiv());
        partner->getCivilization()->getStats().addScience(-1);
    }
    if (payingCard)
        civilization->getStats().addScience(payingCard->getStatAmount());
    // Also called without a paying card, so useUp has to accept null.
    useUp(civilization, payingCard, move);
}

void Brain::rewardTechnology(Civilization* civilization, const Card& technology) {
    // The leader in play decides whether there is a reward, and the technology what it is for;
    // most of the work here is to put it where it can be used.
    const std::optional<Stat> reward = LeaderEffects::getRewardForPlaying(*civilization, technology);
    if (!reward)
        return;
    // Resources and civil actions have their own ways in. The actions go to the free ones, so they
    // can be spent in the same turn.
    if (reward->getId() == Stat::RESOURCE)
        civilization->addResources(reward->getValue());
    else if (reward->getId() == Stat::CIVIL_ACTIONS)
        civilization->getStats().addFreeCivilActions(reward->getValue());
    else
        civilization->getStats().addToStat(*reward, true);
}

// ---- What may be played ----

bool Brain::canPlay(Player* player, Card* card) {
    // Pacts fall to the default, so whom they are offered to is not looked at here;
    // canPlayPactCard does that. A government passes if either way to power is open.
    switch (card->getKind()) {
    case Card::KIND_ACTION:
        return canPlayActionCard(player, card);
    case Card::KIND_GOVERNMENT:
        return canPlayGovernmentCard(player, card, ANY_CHANGE);
    case Card::KIND_AGGRESSION:
    case Card::KIND_WAR:
        return canPlayAttackCard(player, card);
    default:
        return canPlayCard(player, card);
    }
}

bool Brain::canPlayCard(Player* player, Card* card) {
    // The conditions shared by all cards come first, and the first that fails ends the check, so
    // later ones raise no errors of their own.
    if (!isOnTurn(player) ||
        !isInLesson(MissionRules(*gameClient->getMatch()).allowPlaying(*card, *player)) ||
        !isAfterFirstRound())
        return false;
    if (card->getType() == Card::TYPE_DEFENSE)
        return addError(Error::CANT_PLAY_DEFENSE_NO_UNDER_ATTACK);
    // The deck decides which kind of action is needed: military cards take military actions, the
    // others civil ones.
    return card->getDeckType() == Card::DECK_MILITARY ? canPlayMilitaryCard(player, card)
                                                      : canPlayCivilCard(player, card);
}

bool Brain::canPlayMilitaryCard(const Player* player, Card* card) {
    const Match* match = gameClient->getMatch();
    const Civilization* civilization = player->getCivilization();
    // Of the military cards, tactics alone belong to the main phase.
    const bool isPolitical = card->getKind() != Card::KIND_TACTIC;
    if (!isInPhase(isPolitical ? Match::POLITICAL_PHASE : Match::MAIN_PHASE, card))
        return false;
    // A war begun in an earlier turn has to be dealt with before other political cards. If it
    // began in turn 5, it blocks them from turn 6 on, but not in turn 5 itself.
    if (isPolitical && civilization->hasMyWar() && civilization->getStartWarTurn() < match->getTurnNumber())
        return addError(Error::YOU_CAN_ONLY_MAKE_WAR_ATTACK, card);
    if (!hasFreeMilitaryAction(civilization))
        return false;
    if (!isPolitical)
        return true;
    // Every political action takes a military one, so that all of them are left only before the first.
    if (civilization->getStats().getFreeMilitaryActions() !=
        civilization->getStatsCounted().getMilitaryActions())
        return addError(Error::ONLY_ONE_POLITICAL_ACTION);
    // An offer or event that still waits for an answer must be settled before another political
    // card may open a new one.
    return !match->getWorld()->getPendingAction() || addError(Error::DECISION_WAITING);
}

bool Brain::canPlayCivilCard(const Player* player, Card* card) {
    const Civilization* civilization = player->getCivilization();
    // One free civil action is enough here; a revolution, which needs them all, is checked further
    // in canPlayGovernmentCard.
    if (!isInPhase(Match::MAIN_PHASE, card) || !hasFreeCivilAction(civilization))
        return false;
    if (isAntiqueCivic(*civilization, *card))
        return addError(Error::ANTIQUE_CIVIC);
    // The price of a government depends on how it comes to power.
    return !card->isTechnologyCard() || card->getKind() == Card::KIND_GOVERNMENT ||
           canPay(getPlayCardScienceCost(civilization, card), civilization->getStats().getScience(),
                  Stat::SCIENCE);
}

// ---- Playing ----

int Brain::getCultureForPreparing(const Card& event) {
    // The era is the reward itself: an event of era 2 brings 2 culture, one of era 0 none.
    return event.getEra();
}

bool Brain::playCard(Player* player, Card* card, ActionCard* payingCard) {
    if (!canPlayCard(player, card))
        return false;
    Civilization* civilization = player->getCivilization();
    Stats& stats = civilization->getStats();
    MoveRecord move{{ACTION_CARD_ID, card->getCardId()}};
    // Taken before the switch, because playLeader looks at the free civil actions that remain
    // after this payment.
    if (card->getDeckType() == Card::DECK_CIVIL)
        stats.addFreeCivilActions(-ACTIONS_PER_CARD);

    switch (card->getKind()) {
    case Card::KIND_PRODUCTION:
    case Card::KIND_URBAN:
    case Card::KIND_MILITARY:
    case Card::KIND_CIVIC:
        // This fills in the kind of move, the actions and the science for the record.
        playTechnology(player, card, payingCard, move);
        break;
    case Card::KIND_LEADER:
        playLeader(player, card);
        move[ACTION_PERFORMED_ACTION] = PLAY_LEADER;
        move[ACTION_CIVIL_ACTIONS] = ACTIONS_PER_CARD;
        break;
    case Card::KIND_TACTIC:
        stats.addFreeMilitaryActions(-ACTIONS_PER_CARD);
        civilization->createTactic(static_cast<TacticCard*>(card));
        move[ACTION_PERFORMED_ACTION] = PLAY_TACTIC;
        move[ACTION_MILITARY_ACTIONS] = ACTIONS_PER_CARD;
        break;
    case Card::KIND_EVENT:
    case Card::KIND_COLONY:
        // The civilization goes along with the card, and the flag set next keeps its player from
        // leaving the match until it is cleared.
        gameClient->getMatch()->getWorld()->addFutureEvent(card, civilization);
        gameClient->getMatch()->getWorld()->setEventDue(true);
        stats.addCulture(getCultureForPreparing(*card));
        stats.addFreeMilitaryActions(-ACTIONS_PER_CARD);
        break;
    // Only the price is paid here. The offer itself is made by playPactCard once this method has
    // succeeded.
    case Card::KIND_PACT:
        stats.addFreeMilitaryActions(-ACTIONS_PER_CARD);
        break;
    }

    // The card must be gone before the move is recorded: undo would bring it back to the hand.
    civilization->removeCard(card);
    // New technologies, leaders and tactics are in place by now, so the totals can take them in.
    civilization->recountStats();
    // Events, colonies and pacts set no kind of move, so nothing is written for them here and the
    // action number stays as it is.
    if (move.contains(ACTION_PERFORMED_ACTION))
        onActionTaken(move);
    return true;
}

void Brain::playTechnology(Player* player, Card* card, ActionCard* payingCard, MoveRecord& move) {
    Civilization* civilization = player->getCivilization();
    move[ACTION_PERFORMED_ACTION] = getKindOfMove(*card);
    move[ACTION_CIVIL_ACTIONS] = ACTIONS_PER_CARD;
    civilization->addCard(card);
    rewardTechnology(civilization, *card);
    if (card->getKind() == Card::KIND_CIVIC) {
        // The civic's extra actions can be spent in this same turn.
        civilization->getStats().addFreeCivilActions(card->getBonuses().getCivilActionsBonus());
        civilization->replaceCivic(card);
        constexpr std::size_t allLines = 4;
        // Counted after replaceCivic, since the size stands for the number of lines and an older
        // civic of the same line must not count twice.
        if (civilization->getCivicTechs().size() == allLines)
            unlock(player, Achievements::ACH_CIVIC);
    }
    // Rewards have been credited by now, but the card had to be affordable without them:
    // canPlayCard ran first.
    payScience(civilization, getPlayCardScienceCost(civilization, card), payingCard, move);
}

void Brain::playLeader(Player* player, Card* card) {
    Civilization* civilization = player->getCivilization();
    Stats& stats = civilization->getStats();
    // Leaders are counted only for a person on this device, as the number serves nothing here but
    // the achievement.
    if (canUnlockAchievement(player)) {
        constexpr int leadersOfAllEras = 4;
        civilization->setLeadersNr(civilization->getLeadersNr() + 1);
        if (civilization->getLeadersNr() == leadersOfAllEras)
            AndroidHelper::unlock(Achievements::ACH_LEADER);
        // The new leader is not in play yet, so this asks about the outgoing one: the Lawgiver
        // must be replaced with the last free civil action. The next condition is about the
        // newcomer and therefore compares the card.
        if (civilization->hasLeader(Card::ID_LEADER_LAWGIVER) && stats.getFreeCivilActions() == 0)
            AndroidHelper::unlock(Achievements::ACH_LEADER_LAWGIVER);
        if (card->getCardId() == Card::ID_LEADER_STATESMAN && civilization->isWarDeclaredAgainstYou())
            AndroidHelper::unlock(Achievements::ACH_LEADER_STATESMAN);
    }
    // Must stay below the achievements, which need the old leader, and above the effects, which
    // belong to the new one.
    civilization->createLeader(card);
    LeaderEffects::applyAtOnce(*civilization, *card, LeaderEffects::LEADER_COMES);
}

} // namespace zelvane::civ
