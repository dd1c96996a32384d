// An ordered bundle of figures: what a card gives, or what a civilization has.
#pragma once

#include "game/component/Stat.h"
#include "game/Json.h"

#include <array>
#include <initializer_list>
#include <optional>
#include <span>
#include <vector>

namespace zelvane::civ {

/// A plain value. Cards show their bonuses in the order of the entries, and a saved civilization keeps that
/// order. An entry that changes moves to the end. Asking for a figure that is missing gives 0.
class Stats {
public:
    Stats() = default;
    Stats(std::initializer_list<Stat> stats);
    /// Reads what `Serialize` wrote; nothing if the array holds anything else.
    static std::optional<Stats> create(const JsonValue& array);
    void Serialize(JsonWriter& writer) const;

    /// The entries in their order, valid until the bundle changes.
    std::span<const Stat> getStats() const {
        if (longList.empty())
            return {inlineEntries.data(), static_cast<std::size_t>(inlineCount)};
        return longList;
    }
    bool empty() const { return getStats().empty(); }
    /// Inline because a recount asks some hundred times.
    int getStatValue(int id) const {
        for (const Stat& stat : getStats())
            if (stat.getId() == id)
                return stat.getValue();
        return 0;
    }

    /// Sets a figure.
    void addStat(Stat stat);
    /// Adds to a figure. With `clamp` the result is never below 0.
    void addToStat(Stat stat, bool clamp);

    // Goods, points and production
    int getResource() const { return getStatValue(Stat::RESOURCE); }
    int getFood() const { return getStatValue(Stat::FOOD); }
    int getCulture() const { return getStatValue(Stat::CULTURE); }
    int getCultureBonus() const { return getCulture(); }
    void setCulture(int amount) { addStat({Stat::CULTURE, amount}); }
    void addCulture(int amount) { addToStat({Stat::CULTURE, amount}, true); }
    int getScience() const { return getStatValue(Stat::SCIENCE); }
    int getScienceBonus() const { return getScience(); }
    void setScience(int amount) { addStat({Stat::SCIENCE, amount}); }
    void addScience(int amount) { addToStat({Stat::SCIENCE, amount}, true); }
    int getStorage() const { return getStatValue(Stat::STORAGE); }
    void setStorage(int amount) { addStat({Stat::STORAGE, amount}); }
    void addStorage(int amount) { addToStat({Stat::STORAGE, amount}, true); }
    int getStorageBonus() const { return getStatValue(Stat::STORAGE_BONUS); }

    // People
    int getHappy() const { return getStatValue(Stat::HAPPY); }
    int getHappyBonus() const { return getHappy(); }
    int getUnhappyBonus() const { return getStatValue(Stat::UNHAPPY_BONUS); }
    int getPopulation() const { return getStatValue(Stat::POPULATION); }
    void setPopulation(int amount) { addStat({Stat::POPULATION, amount}); }
    void addPopulation(int amount) { addToStat({Stat::POPULATION, amount}, true); }
    int getPopulationBonus() const { return getStatValue(Stat::POPULATION_BONUS); }
    int getFreeWorkers() const { return getStatValue(Stat::FREE_WORKER); }
    void setFreeWorkers(int amount) { addStat({Stat::FREE_WORKER, amount}); }
    void addFreeWorkers(int amount) { addToStat({Stat::FREE_WORKER, amount}, true); }
    bool hasFreeWorker() const { return getFreeWorkers() > 0; }

    // Strength
    int getAttack() const { return getStatValue(Stat::ATTACK); }
    int getAttackBonus() const { return getAttack(); }
    int getDefenseBonus() const { return getStatValue(Stat::DEFENSE_BONUS); }
    int getNavigation() const { return getStatValue(Stat::NAVIGATION); }
    int getNavigationBonus() const { return getNavigation(); }

    // Actions of a whole turn, and those left in the current one
    int getCivilActions() const { return getStatValue(Stat::CIVIL_ACTIONS); }
    int getCivilActionsBonus() const { return getStatValue(Stat::CIVIL_ACTIONS_BONUS); }
    int getFreeCivilActions() const { return getStatValue(Stat::FREE_CIVIL_ACTIONS); }
    void setFreeCivilActions(int amount) { addStat({Stat::FREE_CIVIL_ACTIONS, amount}); }
    void addFreeCivilActions(int amount) { addToStat({Stat::FREE_CIVIL_ACTIONS, amount}, true); }
    int getMilitaryActions() const { return getStatValue(Stat::MILITARY_ACTIONS); }
    int getMilitaryActionsBonus() const { return getStatValue(Stat::MILITARY_ACTIONS_BONUS); }
    int getFreeMilitaryActions() const { return getStatValue(Stat::FREE_MILITARY_ACTIONS); }
    void setFreeMilitaryActions(int amount) { addStat({Stat::FREE_MILITARY_ACTIONS, amount}); }
    void addFreeMilitaryActions(int amount) { addToStat({Stat::FREE_MILITARY_ACTIONS, amount}, true); }
    int getPatriotismMilitaryActions() const { return getStatValue(Stat::PATRIOTISM_MILITARY_ACTIONS); }
    void setPatriotismMilitaryActions(int amount) { addStat({Stat::PATRIOTISM_MILITARY_ACTIONS, amount}); }
    void addPatriotismMilitaryActions(int amount) {
        addToStat({Stat::PATRIOTISM_MILITARY_ACTIONS, amount}, true);
    }

private:
    /// Enough for every figure that a civilization has, so that counting one up asks for no memory.
    static constexpr int INLINE_CAPACITY = 24;

    void append(Stat stat);
    void removeFirst(int id);

    std::array<Stat, INLINE_CAPACITY> inlineEntries;
    int inlineCount = 0;
    /// Holds all entries once there are more of them, which only a strange saved text brings about.
    std::vector<Stat> longList;
};

} // namespace zelvane::civ
