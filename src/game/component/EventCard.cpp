#include "game/component/EventCard.h"

#include "framework/Language.h"

namespace zelvane::civ {

std::string EventCard::getPlayersNumberDependentString(const CardConfig& config) const {
    switch (config.getPlayersNumber()) {
    case 2:
        return "10/0";
    case 3:
        return "14/7/0";
    case 4:
        return "15/10/5/0";
    default:
        return "";
    }
}

std::string EventCard::getPlayersNumberDependentString2(const CardConfig& config, int cardId) const {
    if (config.getPlayersNumber() == 3 || config.getPlayersNumber() == 4)
        return Card(cardId).getDescription();
    if (config.getPlayersNumber() != 2)
        return "";
    switch (cardId) {
    case ID_BARBARIANS:
        return __("CARD_DESCRIPTION_BARBARIANS_2_PLAYERS");
    case ID_FORAY:
        return __("CARD_DESCRIPTION_FORAY_2_PLAYERS");
    case ID_RAIDERS:
        return __("CARD_DESCRIPTION_RAIDERS_2_PLAYERS");
    case ID_COLD_WAR:
        return __("CARD_DESCRIPTION_COLD_WAR_2_PLAYERS");
    case ID_CRIME_WAVE:
        return __("CARD_DESCRIPTION_CRIME_WAVE_2_PLAYERS");
    default:
        return "";
    }
}

} // namespace zelvane::civ
