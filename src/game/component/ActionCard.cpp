#include "game/component/ActionCard.h"

namespace zelvane::civ {

int ActionCard::getStatAmount() const {
    switch (getCardId()) {
    case ID_WAVE_OF_NATIONALISM:
    case ID_ENDOWMENT_OF_THE_ARTS:
    case ID_MILITARY_BUILD_UP:
        return 0;
    default: {
        const auto amount = getBonuses().getStats();
        return amount.empty() ? 0 : amount.front().getValue();
    }
    }
}

int ActionCard::getStatAmount(const CardConfig& config) const {
    int twoPlayers, threePlayers, fourPlayers;
    switch (getCardId()) {
    case ID_WAVE_OF_NATIONALISM:
    case ID_MILITARY_BUILD_UP:
        twoPlayers = Stat::RESOURCE;
        threePlayers = Stat::RESOURCE_WITH_THREE_PLAYERS;
        fourPlayers = Stat::RESOURCE_WITH_FOUR_PLAYERS;
        break;
    case ID_ENDOWMENT_OF_THE_ARTS:
        twoPlayers = Stat::CULTURE;
        threePlayers = Stat::CULTURE_WITH_THREE_PLAYERS;
        fourPlayers = Stat::CULTURE_WITH_FOUR_PLAYERS;
        break;
    default:
        return 0;
    }
    switch (config.getPlayersNumber()) {
    case 2:
        return getBonuses().getStatValue(twoPlayers);
    case 3:
        return getBonuses().getStatValue(threePlayers);
    case 4:
        return getBonuses().getStatValue(fourPlayers);
    default:
        return 0;
    }
}

} // namespace zelvane::civ
