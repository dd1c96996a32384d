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

// ---- Figures, whether the leader leads this civilization or not ----

/// What the leader adds to a figure beyond the bonuses printed on him.
int getYield(int leader, int statId, const Civilization& civilization);
/// The same and his printed bonus.
int getWholeYield(const Card& leader, int statId, const Civilization& civilization);
/// What he makes of one card, with all its workers or units.
int getYieldFromCard(int leader, int statId, const Civilization& civilization, const Card& card);

// ---- In a fight, and for a colony ----

/// One leader fights without the armies of the tactic.
bool usesTactic(const Civilization& civilization);
/// Armies that the leader is worth himself.
int getArmies(const Civilization& civilization);
/// What a sacrificed unit counts more.
int getStrengthForSacrifice(const Civilization& civilization, const Card& unit);
/// How many times the defence on a card counts.
int getDefenseFactor(const Civilization& civilization);
/// What a card that pays for a colony counts more.
int getNavigationForCard(const Civilization& civilization);

// ---- Coming and going ----

/// Resources that he brings in each round, and that pay for units only.
int getResourcesForUnits(const Card& leader);

enum Change { LEADER_COMES = 1, LEADER_GOES = -1 };
/// Gives the actions of the running turn, and the resource for units, that the leader brings, or takes them
/// back.
void applyAtOnce(Civilization& civilization, const Card& leader, Change change);

} // namespace LeaderEffects

} // namespace zelvane::civ
