// Amounts that stand in the rule text of an event or an aggression, for the rules that pay them and for the
// dialogs that tell of them.
#pragma once

namespace zelvane::civ {

// Events
/// Of food, resources or science, from the developments of antiquity.
inline constexpr int DEVELOPMENT_GIFT = 2;
/// Of each of the three.
inline constexpr int TRADE_ROUTES_GIFT = 1;
inline constexpr int POLITICS_CARDS = 3;
inline constexpr int BORDER_CONFLICT_RESOURCES = 3;
inline constexpr int CRUSADES_CULTURE = 4;
inline constexpr int FORAY_GOODS = 3;
inline constexpr int RAIDERS_GOODS = 2;
inline constexpr int REBELLION_ACTIONS_PER_WORKER = 2;
inline constexpr int UNREST_CULTURE_PER_WORKER = 4;
inline constexpr int COLD_WAR_SCIENCE = 6;
inline constexpr int CRIME_WAVE_CULTURE = 3;
inline constexpr int NATIONAL_PRIDE_CULTURE = 5;
inline constexpr int REFUGEES_CULTURE = 3;

// Aggressions
inline constexpr int ENSLAVE_RESOURCES = 3;
inline constexpr int INTERVENTION_CULTURE = 7;

} // namespace zelvane::civ
