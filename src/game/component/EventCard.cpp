#include "game/component/EventCard.h"

#include "framework/Language.h"

namespace zelvane::civ {

std::span<const int> EventCard::getCultureByPlace(const CardConfig& config) {
    static constexpr int WITH_TWO_PLAYERS[] = {10, 0};
    static constexpr int WITH_THREE_PLAYERS[] = {14, 7, 0};
    static constexpr int WITH_FOUR_PLAYERS[] = {15, 10, 5, 0};
    switch (config.getPlayersNumber()) {
    case 2:
        return WITH_TWO_PLAYERS;
    case 3:
        return WITH_THREE_PLAYERS;
    case 4:
        return WITH_FOUR_PLAYERS;
    default:
        return {};
    }
}

std::string EventCard::getPlayersNumberDependentString(const CardConfig& config) const {
    std::string text;
    for (const int culture : getCultureByPlace(config))
        text += (text.empty() ? "" : "/") + std::to_string(culture);
    return text;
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
