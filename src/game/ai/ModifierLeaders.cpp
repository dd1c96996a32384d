// Which leaders a computer player wants.
#include "game/ai/Modifier.h"

#include "game/ai/Preference.h"
#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <cstdlib>

namespace zelvane::civ {

float Modifier::getNoLeaderModifier(const AiAction& action) const {
    if (action.actionType != PLAY_LEADER)
        return NEUTRAL;
    Civilization& civilization = situation.civilization;
    Card* leader = civilization.getLeader();
    const int profit = civilization.getLeaderCultureProfit();
    // What the best successor would give is seen by trying on.
    civilization.setLeader(situation.civilHand.getCardById(situation.civilHand.getBestLeader()));
    const int profitOfSuccessor = civilization.getLeaderCultureProfit();
    civilization.setLeader(leader);
    return prefer({{!leader || profitOfSuccessor > profit, 50}});
}

bool Modifier::isPromoLeader(int cardId) const {
    constexpr int lastEra = 3;
    const Civilization& civilization = situation.civilization;
    const Track& row = *situation.world.getTrack();

    // In the last era a player in need waits for the leader who helps.
    const bool waitsForWarLeader = civilization.isWarDeclaredAgainstYou() && row.isCard(Card::ID_LEADER_24);
    const bool waitsForLeaderOfWeak =
        !waitsForWarLeader && situation.lastByStrength && row.isCard(Card::ID_LEADER_22);
    if (Card(cardId).getEra() == lastEra) {
        if (waitsForWarLeader)
            return cardId == Card::ID_LEADER_24;
        if (waitsForLeaderOfWeak)
            return cardId == Card::ID_LEADER_22;
    }

    const int culture = civilization.getLeaderCultureProfit();
    const int laboratoryEra = civilization.getMaxBuildingEra(Card::TYPE_LAB);
    const auto staffedLibraries = civilization.getBuildingsTechsByType(Card::TYPE_LIBRARY, true).size();
    const bool isScientific = laboratoryEra > 0 || staffedLibraries > 0;

    switch (cardId) {
    case Card::ID_LEADER_01:
    case Card::ID_LEADER_05:
        return lrand48() % 2 == 0;
    case Card::ID_LEADER_02:
        return situation.match.getPlayersCount(false) > 2;
    case Card::ID_LEADER_07:
    case Card::ID_LEADER_08:
        return false;
    case Card::ID_LEADER_09:
        return civilization.getLeader09Profit() > culture || situation.handHolds(Card::TYPE_CAVALRY) ||
               !civilization.getMilitaryTechsByType(Card::TYPE_CAVALRY, false).empty();
    case Card::ID_LEADER_10:
        return civilization.getLeader10Bonus() != 0;
    case Card::ID_LEADER_11:
        return isScientific;
    case Card::ID_LEADER_12:
        return civilization.getLeader12Profit() >= culture;
    case Card::ID_LEADER_13:
        return isScientific && culture < 4;
    case Card::ID_LEADER_14:
        return civilization.getLeader14Profit() > culture;
    case Card::ID_LEADER_16:
        return false;
    case Card::ID_LEADER_17:
        return civilization.getTacticBonus() != 0;
    case Card::ID_LEADER_18:
        return civilization.getLeader18Profit() > culture;
    case Card::ID_LEADER_19:
        return culture <= 3 && (laboratoryEra >= 2 || staffedLibraries > 1);
    case Card::ID_LEADER_21:
        return civilization.getLeader21Profit() > culture;
    case Card::ID_LEADER_22: // wanted only when waited for
    case Card::ID_LEADER_24:
        return false;
    case Card::ID_LEADER_23:
        return civilization.getLeader23Profit() > culture;
    default:
        return true;
    }
}

} // namespace zelvane::civ
