// Which leaders a computer player wants.
#include "game/ai/Modifier.h"

#include "game/ai/Preference.h"
#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <cstdlib>

namespace zelvane::civ {

namespace {

// No leader counts as 0 culture, so callers may pass null, both for the present leader and for a
// successor.
int getCultureOfLeader(const Card* leader, const Civilization& civilization) {
    return leader ? LeaderEffects::getWholeYield(*leader, Stat::CULTURE, civilization) : 0;
}

} // namespace

// Playing a leader is neutral by its kind, so this factor carries the decision. Equal culture
// isn't enough to replace a leader, but an empty place is filled whatever the new one yields.
float Modifier::getNoLeaderModifier(const AiAction& action) const {
    if (action.actionType != PLAY_LEADER)
        return NEUTRAL;
    const Civilization& civilization = situation.civilization;
    const Card* leader = civilization.getLeader();
    const Card* successor = situation.civilHand.getCardById(situation.civilHand.getBestLeader());
    const bool bringsMore =
        getCultureOfLeader(successor, civilization) > getCultureOfLeader(leader, civilization);
    return prefer({{!leader || bringsMore, 50}});
}

bool Modifier::isPromoLeader(int cardId) const {
    const Civilization& civilization = situation.civilization;
    const Track& row = *situation.world.getTrack();

    // In the last era a player in need waits for the leader who helps.
    const bool waitsForWarLeader =
        civilization.isWarDeclaredAgainstYou() && row.isCard(Card::ID_LEADER_STATESMAN);
    // The war leader goes first: if both would help and both lie in the row, only the statesman is
    // waited for.
    const bool waitsForLeaderOfWeak =
        !waitsForWarLeader && situation.lastByStrength && row.isCard(Card::ID_LEADER_PACIFIST);
    // Waiting concerns only candidates of the last era, and turns down all of them but the awaited
    // one. Leaders of earlier eras go on to their own rules below.
    if (Card(cardId).getEra() == Card::LAST_ERA) {
        if (waitsForWarLeader)
            return cardId == Card::ID_LEADER_STATESMAN;
        if (waitsForLeaderOfWeak)
            return cardId == Card::ID_LEADER_PACIFIST;
    }

    const int culture = getCultureOfLeader(civilization.getLeader(), civilization);
    const int cultureOfThisOne = LeaderEffects::getYield(cardId, Stat::CULTURE, civilization);
    const int laboratoryEra = civilization.getMaxBuildingEra(Card::TYPE_LAB);
    // Counts library technologies, not the workers on them.
    const auto staffedLibraries = civilization.getBuildingsTechsByType(Card::TYPE_LIBRARY, true).size();
    const bool isScientific = laboratoryEra > 0 || staffedLibraries > 0;

    switch (cardId) {
    case Card::ID_LEADER_CONQUEROR:
    case Card::ID_LEADER_GENERAL:
        // Drawn anew at each call, so two questions about the same leader may get different
        // answers. Ask once and keep the result.
        return lrand48() % 2 == 0;
    case Card::ID_LEADER_TEACHER:
        return situation.match.getPlayersCount() > 2;
    case Card::ID_LEADER_EXPLORER:
    case Card::ID_LEADER_MARSHAL:
        return false;
    case Card::ID_LEADER_HORSELORD:
        return cultureOfThisOne > culture || situation.handHolds(Card::TYPE_CAVALRY) ||
               !civilization.getMilitaryTechsByType(Card::TYPE_CAVALRY, false).empty();
    case Card::ID_LEADER_DEFENDER:
        return LeaderEffects::getYield(cardId, Stat::ATTACK, civilization) != 0;
    case Card::ID_LEADER_INVENTOR:
        return isScientific;
    // An equal yield is enough here. With 2 culture now and 2 from the candidate the sculptor is
    // wanted, while the captain and the others that need more are not.
    case Card::ID_LEADER_SCULPTOR:
        return cultureOfThisOne >= culture;
    case Card::ID_LEADER_ASTRONOMER:
        return isScientific && culture < 4;
    case Card::ID_LEADER_CAPTAIN:
    case Card::ID_LEADER_PLAYWRIGHT:
    case Card::ID_LEADER_SINGER:
    case Card::ID_LEADER_PROGRAMMER:
        return cultureOfThisOne > culture;
    case Card::ID_LEADER_REVOLUTIONARY:
        return false;
    case Card::ID_LEADER_STRATEGIST:
        return civilization.getTacticBonus() != 0;
    // The same limit on present culture as for the astronomer, but stricter about science: a
    // laboratory of era 2 or two library technologies.
    case Card::ID_LEADER_THEORIST:
        return culture <= 3 && (laboratoryEra >= 2 || staffedLibraries > 1);
    case Card::ID_LEADER_PACIFIST: // wanted only when waited for
    case Card::ID_LEADER_STATESMAN:
        return false;
    // Leaders without a rule of their own are welcome, unless the wait in the last era has turned
    // them down already.
    default:
        return true;
    }
}

} // namespace zelvane::civ
