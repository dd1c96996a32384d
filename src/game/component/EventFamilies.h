// Event cards by what decides whom they hit.
#pragma once

#include "game/component/CardData.h"

#include <algorithm>

namespace zelvane::civ {

/// The strong gain by these, or the weak lose.
inline constexpr int EVENTS_BY_STRENGTH[] = {
    CardConstants::ID_BARBARIANS,
    CardConstants::ID_BORDER_CONFLICT,
    CardConstants::ID_CRUSADES,
    CardConstants::ID_FORAY,
    CardConstants::ID_RAIDERS,
    CardConstants::ID_REIGN_OF_TERROR,
    CardConstants::ID_UNCERTAIN_BORDERS,
    CardConstants::ID_COLD_WAR,
    CardConstants::ID_CRIME_WAVE,
    CardConstants::ID_INDEPENDENCE_DECLARATION,
    CardConstants::ID_INTERNATIONAL_AGREEMENT,
    CardConstants::ID_REFUGEES,
};
/// The discontented workers are counted.
inline constexpr int EVENTS_OF_UNREST[] = {
    CardConstants::ID_REBELLION,
    CardConstants::ID_EMIGRATION,
    CardConstants::ID_CIVIL_UNREST,
};

constexpr bool isDecidedByStrength(int cardId) {
    return std::ranges::find(EVENTS_BY_STRENGTH, cardId) != std::end(EVENTS_BY_STRENGTH);
}
constexpr bool isDecidedByUnrest(int cardId) {
    return std::ranges::find(EVENTS_OF_UNREST, cardId) != std::end(EVENTS_OF_UNREST);
}
/// The events of the last era give culture at the end of the match.
inline bool isImpact(int cardId) {
    const CardEntry& card = CardData::getInstance().get(cardId);
    return card.type == CardConstants::TYPE_EVENT && card.era == CardConstants::LAST_ERA;
}

} // namespace zelvane::civ
