/*
 * Answers for each mission whether a move is allowed, without changing anything. A move is allowed
 * unless the mission in play narrows it, so a new mission starts out free until a case is added
 * here. The conditions count on the cards that the decks put at fixed places for the same missions
 * and on certain rounds and seats. `allowEndingPhase` works the other way round from the rest: it
 * keeps the student in the phase until the lesson is done.
 */
#include "game/rules/MissionRules.h"

#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"

namespace zelvane::civ {

bool MissionRules::allowBuilding() const {
    return !match.isMission(MISSION_LAST_TURN);
}

bool MissionRules::allowDemolition() const {
    return !match.isMission(MISSION_FIRST_STEPS) && !match.isMission(MISSION_LAST_TURN);
}

bool MissionRules::allowDisbanding() const {
    return !match.isMission(MISSION_FIRST_STEPS);
}

// Only a wonder with exactly one stage done is restricted, and its next step must be two stages at
// once. So 1 stage after 0 passes, 1 after 1 is refused and 2 after 1 passes.
bool MissionRules::allowStages(int stages, int stagesCompleted) const {
    return !match.isMission(MISSION_WONDERS) || stagesCompleted != 1 || stages == 2;
}

bool MissionRules::allowTaking(const Card& card) const {
    switch (match.getMissionId()) {
    case MISSION_WONDERS:
        return card.getCardId() == Card::ID_TAJ_MAHAL;
    case MISSION_GOVERNMENTS:
        return false;
    case MISSION_EVENTS:
        return card.getCardId() == Card::ID_CARTOGRAPHY;
    default:
        return true;
    }
}

bool MissionRules::allowTarget(int seat) const {
    return !match.isMission(MISSION_NEIGHBOURS) || seat == 1;
}

bool MissionRules::allowPlaying(const Card& card, const Player& player) const {
    const int cardId = card.getCardId();
    switch (match.getMissionId()) {
    case MISSION_LEADERS_AND_CARDS: {
        const Civilization& civilization = *player.getCivilization();
        // Until a leader is in play, no other card gets through, whatever the turn.
        if (!civilization.getLeader() && cardId != Card::ID_LEADER_INVENTOR)
            return false;
        // The technology comes second, while all actions but the leader's are left.
        const bool isTechnologyNext =
            match.getTurnNumber() == 2 && civilization.getStats().getFreeCivilActions() == 4;
        // When the technology is next, it is the only card allowed. At other times everything
        // passes but the building site.
        return (!isTechnologyNext || cardId == Card::ID_PRINTING_PRESS) &&
               cardId != Card::ID_IDEAL_BUILDING_SITE_1;
    }
    case MISSION_WONDERS:
        return cardId != Card::ID_ENGINEERING_GENIUS_1 && match.getRoundNumber() <= 1;
    case MISSION_EVENTS:
        return cardId == Card::ID_CARTOGRAPHY || cardId == Card::ID_NEW_DEPOSITS ||
               cardId == Card::ID_CRUSADES;
    default:
        return true;
    }
}

/// The lesson has the student bid more than is needed, so that the colony costs a card as well as a unit.
bool MissionRules::allowBid(int navigation) const {
    constexpr int lowestOverbid = 3;
    // Only a bid of exactly 3 is refused; 2 and 4 both pass.
    return !match.isMission(MISSION_EVENTS) || navigation != lowestOverbid;
}

bool MissionRules::allowEndingPhase() const {
    // The student is player 0, whoever is asking. The player, the civilization and the military
    // hand are read before the mission is looked at, so they must exist in a free match too.
    const Civilization& student = *match.getPlayer(0)->getCivilization();
    const Hand& militaryHand = *student.getMilitaryHand();
    const bool isMainPhase = match.getPhase() == Match::MAIN_PHASE;
    const bool hasUsedCivilActions = student.getStats().getFreeCivilActions() == 0;
    const int militaryActions = student.getStats().getFreeMilitaryActions();
    switch (match.getMissionId()) {
    case MISSION_LEADERS_AND_CARDS:
    case MISSION_HAPPINESS:
    case MISSION_WONDERS:
        return hasUsedCivilActions;
    case MISSION_GOVERNMENTS:
        return hasUsedCivilActions && militaryActions == 0;
    case MISSION_EVENTS:
        // In the main phase, having the technology in play is enough even when civil actions are
        // left. The political phase ends only with exactly 2 military actions left.
        return isMainPhase ? hasUsedCivilActions || student.getCivicTechByCardId(Card::ID_CARTOGRAPHY)
                           : militaryActions == 2;
    case MISSION_NEIGHBOURS:
        // Round 2 asks for an attack of 5 in the main phase and for the pact card to have left the
        // hand in the political one. In round 3 only the political phase can be ended, once the
        // aggression card is gone; other rounds refuse.
        if (match.getRoundNumber() == 2)
            return isMainPhase ? student.getStatsCounted().getAttack() >= 5
                               : !militaryHand.hasCard(Card::ID_OPEN_BORDER_AGREEMENT);
        return match.getRoundNumber() == 3 && !isMainPhase && !militaryHand.hasCard(Card::ID_ENSLAVE);
    case MISSION_LAST_TURN:
        // The resources must be exactly 21; more is refused like less.
        return isMainPhase ? student.getStatsCounted().getResource() == 21 : !militaryHand.hasCards();
    default:
        return true;
    }
}

} // namespace zelvane::civ
