// What all checks share, and the end of a phase.
#include "game/rules/Brain.h"

#include "framework/AndroidHelper.h"
#include "game/component/ActionCard.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// Whether others must still answer the action, so that its owner needn't put the own hand in order now.
bool isWaitingForOthers(const PendingAction& action, const Player& current) {
    // In these four states others count as still busy even when the queue is empty and the
    // action's owner is on turn. In any other state the queue and the owner decide.
    switch (action.getStatus()) {
    case PendingAction::AGGRESSION_RESOLVED:
    case PendingAction::PACT_ANSWERED:
    case PendingAction::WAR_RESOLVED:
    case PendingAction::WAR_CLOSED:
        return true;
    default:
        return action.hasPlayers() || action.getOwner() != current.getId();
    }
}

} // namespace

engine::RefPtr<Brain> Brain::create() {
    // The constructor is private, so the object has to be made inside a member of the class.
    return engine::RefPtr<Brain>::adopt(new Brain());
}

// ---- What the checks share ----

bool Brain::addError(int code, Card* card) {
    // `emplace` replaces an earlier error, so the refusal that was added last is the one
    // `getError` tells.
    error.emplace(code, card);
    return false;
}

bool Brain::addError(int code, const Stat& missing) {
    error.emplace(code, missing);
    return false;
}

bool Brain::addForeignTurnError(const Player* player) {
    // "Your" turn has a meaning only in an online match. Elsewhere the participant id isn't asked
    // for at all, because `&&` stops first.
    const bool isMe =
        gameClient->getMatch()->isOnline() && player->getId() == AndroidHelper::getMyParticipantId();
    return addError(isMe ? Error::NOT_YOUR_TURN : Error::NOT_THIS_PLAYER_TURN);
}

bool Brain::isOnTurn(const Player* player) {
    // The shared helpers below don't clear the error themselves, so a check has to ask this one
    // first or it may tell the reason of an older refusal.
    removeError();
    const Match* match = gameClient->getMatch();
    // The order sets which reason wins: an ended match hides a wrong device, and a wrong device
    // hides a wrong turn.
    if (match->isEnded())
        return addError(Error::MATCH_ENDED);
    if (!match->isPlayingOnThisDevice(player))
        return addError(Error::NOT_YOU);
    const Player* current = match->getCurrentPlayer();
    if (!current || current->getId() != player->getId())
        return addForeignTurnError(player);
    return true;
}

bool Brain::isAfterFirstRound() {
    return gameClient->getMatch()->getRoundNumber() != 0 || addError(Error::ROUND_ZERO);
}

bool Brain::isInPhase(int phase, Card* card) {
    return gameClient->getMatch()->getPhase() == phase || addError(Error::BAD_PHASE, card);
}

bool Brain::isWorkingInCity(const Player* player) {
    // `&&` stops at the first refusal, so one error at most is added. `isOnTurn` has to stay in
    // front, since it clears the error that the others may set.
    return isOnTurn(player) && isAfterFirstRound() && isInPhase(Match::MAIN_PHASE);
}

bool Brain::isReady(const Player* player, const Card* payingCard) {
    // No card passes at once. A card that is still fresh in the civil hand can't pay.
    return !payingCard || !player->getCivilization()->getCivilHand()->isFresh(*payingCard) ||
           addError(Error::FRESH_ACTION_CARD);
}

bool Brain::hasFreeCivilAction(const Civilization* civilization) {
    return civilization->getStats().getFreeCivilActions() > 0 || addError(Error::NO_FREE_CIVIL_ACTION);
}

bool Brain::hasFreeMilitaryAction(const Civilization* civilization) {
    return civilization->getStats().getFreeMilitaryActions() > 0 || addError(Error::NO_FREE_MILITARY_ACTION);
}

bool Brain::canPay(int cost, int stock, int statId) {
    // An exact match is enough. A cost of 5 with a stock of 3 goes on and reports 2 as missing.
    if (cost <= stock)
        return true;
    const Stat missing(statId, cost - stock);
    switch (statId) {
    case Stat::RESOURCE:
        return addError(Error::NO_RESOURCE, missing);
    case Stat::FOOD:
        return addError(Error::NO_FOOD, missing);
    case Stat::SCIENCE:
        return addError(Error::NO_SCIENCE, missing);
    default:
        // Whatever isn't resources, food or science is reported as a lack of civil actions, so a
        // new kind of payment needs a case of its own.
        return addError(Error::NO_FREE_CIVIL_ACTION, missing);
    }
}

bool Brain::isInLesson(bool allowedByMission) {
    return allowedByMission || addError(Error::NOT_ALLOWED_IN_THIS_MISSION);
}

int Brain::getSeat(const Player* player) {
    return gameClient->getMatch()->getPlayerPos(player->getId());
}

void Brain::dropEmptyCounts(UnitCounts& units) {
    std::erase_if(units, [](const auto& unit) { return unit.second == 0; });
}

bool Brain::isLatest(const Civilization* civilization, const Card* technology) {
    // A technology of the same era as the best one still counts as the latest; only a later era
    // makes this false.
    return civilization->getMaxTechEra(technology->getType()) <= technology->getEra();
}

void Brain::useUp(Civilization* civilization, ActionCard* payingCard, MoveRecord& move) {
    // Without a card the key is left out of the record, not written with an empty value.
    if (!payingCard)
        return;
    civilization->removeCard(payingCard);
    move[ACTION_WITH_ACTION_CARD] = payingCard->getCardId();
}

// ---- Ending a phase ----

bool Brain::canTakeTurn(Player* player, int phase) {
    if (!isOnTurn(player))
        return false;
    Civilization* civilization = player->getCivilization();
    // The hand limit matters only at the end of the political phase, for a civilization that must
    // discard and a player who is still in the match.
    if (phase != Match::POLITICAL_PHASE || !civilization->getMustDiscardCards() || !player->isPlaying())
        return true;
    const PendingAction* action = gameClient->getMatch()->getWorld()->getPendingAction();
    // While others have to answer, a hand that is too large doesn't hold up the phase.
    if (action && isWaitingForOthers(*action, *player))
        return true;
    // A hand exactly at the limit passes. A refusal here adds no error, and `isOnTurn` has removed
    // the old one, which is how the caller can tell that cards must go.
    return civilization->getMilitaryHand()->getSize() <= civilization->getMaxHandSize(false);
}

bool Brain::checkRebellion(Civilization* civilization) const {
    // With 5 required and 3 happy faces 2 are missing: one discontent worker means a rebellion,
    // two prevent it.
    const int missingFaces =
        civilization->getRequiredHappinessLevel() - civilization->getStatsCounted().getHappy();
    return missingFaces > 0 && civilization->getDiscontentWorkers() < missingFaces;
}

int Brain::countCardsToDraw(const Player& player) const {
    // Five free military actions still give 3 cards, two give 2.
    constexpr int most = 3;
    Civilization* civilization = player.getCivilization();
    if (!player.isPlaying() || checkRebellion(civilization) ||
        gameClient->getMatch()->getWorld()->isLastEraOver())
        return 0;
    return std::min(most, civilization->getStats().getFreeMilitaryActions());
}

void Brain::doProductionPhase(Player* player) {
    const Match* match = gameClient->getMatch();
    Civilization* civilization = player->getCivilization();
    const bool rebellion = player->isPlaying() && checkRebellion(civilization);
    // Counted before production and before the actions are reset, because the number comes from
    // the military actions left over from this turn.
    const int cardsToDraw = countCardsToDraw(*player);

    // The 0 for military actions stays only when no cards are drawn; otherwise it is overwritten
    // below. The free civil actions have to be read here, before the reset.
    MoveRecord move{
        {ACTION_PERFORMED_ACTION, PRODUCTION},
        {ACTION_CIVIL_ACTIONS, civilization->getStats().getFreeCivilActions()},
        {ACTION_MILITARY_ACTIONS, 0},
        {ACTION_REVOLUTION, rebellion},
    };
    // A rebellion, or a player who has left, skips both production and drawing. The phase is still
    // recorded and the actions are still reset, but the record has no consumption, hunger or
    // corruption.
    if (!rebellion && player->isPlaying()) {
        const Civilization::Upkeep upkeep = civilization->doProduction();
        move[ACTION_CONSUMPTION] = upkeep.consumption;
        move[ACTION_HUNGER] = upkeep.missingFood;
        move[ACTION_CORRUPTION] = upkeep.corruption;
        Hand* hand = civilization->getMilitaryHand();
        const int cardsBefore = hand->getSize();
        hand->drawMilitaryCards(cardsToDraw);
        // The growth of the hand is recorded, not the number asked for: if 3 were asked for and
        // the hand went from 4 to 6, the record says 2.
        move[ACTION_MILITARY_ACTIONS] = hand->getSize() - cardsBefore;
    }
    // Recorded before the reset, while the civilization still has the actions of the turn that
    // ends.
    onActionTaken(move);

    civilization->resetActions(0);
    match->getJournal()->removeOldEntries();
}

} // namespace zelvane::civ
