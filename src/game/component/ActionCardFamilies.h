// Action cards by what they help with. Each list holds the same card in its eras.
#pragma once

#include "game/component/Card.h"

#include <algorithm>
#include <span>

namespace zelvane::civ {

// Compares card ids, not instance ids, so each copy of a listed card matches. The span takes lists
// of different lengths.
inline bool isOneOf(const Card& card, std::span<const int> family) {
    return std::ranges::count(family, card.getCardId()) > 0;
}

inline constexpr int CARDS_FOR_PRODUCTION[] = {
    CardConstants::ID_RICH_LAND,
    CardConstants::ID_RICH_LAND_1,
    CardConstants::ID_RICH_LAND_2,
};
// Four cards, while the production list has three: take the length from the list, not from the
// number of eras.
inline constexpr int CARDS_FOR_URBAN_BUILDINGS[] = {
    CardConstants::ID_IDEAL_BUILDING_SITE,
    CardConstants::ID_IDEAL_BUILDING_SITE_1,
    CardConstants::ID_IDEAL_BUILDING_SITE_2,
    CardConstants::ID_IDEAL_BUILDING_SITE_3,
};
// There is no `_1` here; the list goes from the plain id straight to `_2`.
inline constexpr int CARDS_FOR_UPGRADES[] = {
    CardConstants::ID_EFFICIENT_UPGRADE,
    CardConstants::ID_EFFICIENT_UPGRADE_2,
    CardConstants::ID_EFFICIENT_UPGRADE_3,
};
inline constexpr int CARDS_FOR_WONDERS[] = {
    CardConstants::ID_ENGINEERING_GENIUS,
    CardConstants::ID_ENGINEERING_GENIUS_1,
    CardConstants::ID_ENGINEERING_GENIUS_2,
    CardConstants::ID_ENGINEERING_GENIUS_3,
};
// Just two cards, so an index into one family does not carry over to another.
inline constexpr int CARDS_FOR_TECHNOLOGIES[] = {
    CardConstants::ID_BREAKTHROUGH,
    CardConstants::ID_BREAKTHROUGH_2,
};
inline constexpr int CARDS_FOR_POPULATION[] = {
    CardConstants::ID_FRUGALITY,
    CardConstants::ID_FRUGALITY_1,
    CardConstants::ID_FRUGALITY_2,
};
inline constexpr int REVOLUTIONARY_IDEAS[] = {
    CardConstants::ID_REVOLUTIONARY_IDEA,
    CardConstants::ID_REVOLUTIONARY_IDEA_1,
    CardConstants::ID_REVOLUTIONARY_IDEA_2,
    CardConstants::ID_REVOLUTIONARY_IDEA_3,
};
// The same four ids stand again in `CARDS_FOR_UNITS`. A further patriotism card has to be added to
// both lists, or the two will disagree about it.
inline constexpr int PATRIOTISM[] = {
    CardConstants::ID_PATRIOTISM,
    CardConstants::ID_PATRIOTISM_1,
    CardConstants::ID_PATRIOTISM_2,
    CardConstants::ID_PATRIOTISM_3,
};
/// Their resources are good for units only.
inline constexpr int CARDS_FOR_UNITS[] = {
    CardConstants::ID_PATRIOTISM,        CardConstants::ID_PATRIOTISM_1,
    CardConstants::ID_PATRIOTISM_2,      CardConstants::ID_PATRIOTISM_3,
    CardConstants::ID_MILITARY_BUILD_UP, CardConstants::ID_WAVE_OF_NATIONALISM,
};

} // namespace zelvane::civ
