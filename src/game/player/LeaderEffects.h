// What leaders do beyond the bonuses printed on them. The rules reckon with these amounts, and the notes
// beside a card tell the same ones.
#pragma once

#include "game/component/Stat.h"

#include <optional>

namespace zelvane::civ {

class Card;
class Civilization;

namespace LeaderEffects {

// ---- Prices; 0 where the leader of the civilization has nothing to do with it ----

/// Civil actions less for taking the card from the row.
int getTakingDiscount(const Civilization& civilization, const Card& card);
/// Science less for playing the technology.
int getScienceDiscount(const Civilization& civilization, const Card& technology);
/// Resources less for a new building or unit; negative where it is dearer.
int getBuildingDiscount(const Civilization& civilization, const Card& technology);
/// Food less for a new worker.
int getWorkerDiscount(const Civilization& civilization);
/// Resources more for a new building, because the Industrialist leads somebody else.
int getRivalSurcharge(const Civilization& civilization, const Card& technology);

/// What the Marshal saves when he trains a new worker to be a unit.
inline constexpr int MARSHAL_FOOD_DISCOUNT = 1;
inline constexpr int MARSHAL_RESOURCE_DISCOUNT = 1;

// ---- Rewards ----

/// For taking the card from the row.
int getScienceForTaking(const Civilization& civilization, const Card& card);
/// For playing the card: resources, culture or civil actions.
std::optional<Stat> getRewardForPlaying(const Civilization& civilization, const Card& card);

// ---- Leaders who make something of each card of a kind, whether they lead this civilization or not ----

/// The culture, strength or resources that the leader makes of one card in play.
int getShare(int leader, const Civilization& civilization, const Card& card);
/// The shares of all cards together.
int getYield(int leader, const Civilization& civilization);

} // namespace LeaderEffects

} // namespace zelvane::civ
