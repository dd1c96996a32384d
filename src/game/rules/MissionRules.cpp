#include "game/rules/MissionRules.h"

#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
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
        if (!civilization.getLeader() && cardId != Card::ID_LEADER_INVENTOR)
            return false;
        // The technology comes second, while all actions but the leader's are left.
        const bool isTechnologyNext =
            match.getTurnNumber() == 2 && civilization.getStats().getFreeCivilActions() == 4;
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

} // namespace zelvane::civ
