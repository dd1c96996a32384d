// The rows of the catalogue: every card of the game with all its figures, one file for each group of cards.
#pragma once

#include "game/component/CardData.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// Each function adds the cards of one group. The texts in the rows are the ends of the keys "CARD_NAME_…"
/// and "CARD_DESCRIPTION_…"; the copies of a card in several eras share them.
class CardTable : private CardConstants {
public:
    using Cards = std::vector<CardEntry>;

    static void addBuildings(Cards& cards);
    static void addUnits(Cards& cards);
    static void addWonders(Cards& cards);
    static void addLeaders(Cards& cards);
    static void addGovernments(Cards& cards);
    static void addCivicTechnologies(Cards& cards);
    static void addActions(Cards& cards);
    static void addColonies(Cards& cards);
    static void addEvents(Cards& cards);
    static void addDefenses(Cards& cards);
    static void addAggressions(Cards& cards);
    static void addWars(Cards& cards);
    static void addPacts(Cards& cards);
    static void addTactics(Cards& cards);

private:
    static constexpr int UNKNOWN = Stat::UNKNOWN_VALUE;
    /// Whether a card has a rule text beside its name.
    static constexpr bool DESCRIBED = true;
    static constexpr bool PLAIN = false;

    static Stat resource(int amount) { return {Stat::RESOURCE, amount}; }
    static Stat resourceWithThreePlayers(int amount) { return {Stat::RESOURCE_WITH_THREE_PLAYERS, amount}; }
    static Stat resourceWithFourPlayers(int amount) { return {Stat::RESOURCE_WITH_FOUR_PLAYERS, amount}; }
    static Stat food(int amount) { return {Stat::FOOD, amount}; }
    static Stat attack(int amount) { return {Stat::ATTACK, amount}; }
    static Stat defense(int amount) { return {Stat::DEFENSE_BONUS, amount}; }
    static Stat culture(int amount) { return {Stat::CULTURE, amount}; }
    static Stat cultureWithThreePlayers(int amount) { return {Stat::CULTURE_WITH_THREE_PLAYERS, amount}; }
    static Stat cultureWithFourPlayers(int amount) { return {Stat::CULTURE_WITH_FOUR_PLAYERS, amount}; }
    static Stat science(int amount) { return {Stat::SCIENCE, amount}; }
    static Stat navigation(int amount) { return {Stat::NAVIGATION, amount}; }
    static Stat happy(int amount) { return {Stat::HAPPY, amount}; }
    static Stat unhappy(int amount) { return {Stat::UNHAPPY_BONUS, amount}; }
    static Stat freeWorkers(int amount) { return {Stat::FREE_WORKER, amount}; }
    static Stat populationBonus(int amount) { return {Stat::POPULATION_BONUS, amount}; }
    static Stat storageBonus(int amount) { return {Stat::STORAGE_BONUS, amount}; }
    static Stat civilActions(int amount) { return {Stat::CIVIL_ACTIONS_BONUS, amount}; }
    static Stat militaryActions(int amount) { return {Stat::MILITARY_ACTIONS_BONUS, amount}; }
    static Stat militaryCards(int amount) { return {Stat::MILITARY_CARDS, amount}; }

    /// Adds a card with its texts in the player's language; an empty description stays empty.
    static CardEntry& add(Cards& cards, int id, int type, int era, const std::string& name,
                          const std::string& description = "");
};

} // namespace zelvane::civ
