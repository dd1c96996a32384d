// One figure of a card or a civilization: so much food, culture, strength …
#pragma once

namespace zelvane::civ {

/// A pair of stat id and amount. The ids are stored in saved matches.
class Stat {
public:
    static constexpr int RESOURCE = 1;
    static constexpr int FOOD = 2;
    static constexpr int ATTACK = 3;
    static constexpr int CULTURE = 4;
    static constexpr int SCIENCE = 5;
    static constexpr int NAVIGATION = 6;
    static constexpr int HAPPY = 7;
    /// Workers that are not in play yet.
    static constexpr int POPULATION = 8;
    /// Storage tokens that lie on no building.
    static constexpr int STORAGE = 9;
    static constexpr int FREE_WORKER = 10;
    /// Actions left in the current turn.
    static constexpr int FREE_MILITARY_ACTIONS = 12;
    static constexpr int FREE_CIVIL_ACTIONS = 13;
    static constexpr int STORAGE_BONUS = 14;
    static constexpr int POPULATION_BONUS = 15;
    static constexpr int CIVIL_ACTIONS_BONUS = 16;
    static constexpr int MILITARY_ACTIONS_BONUS = 17;
    static constexpr int UNHAPPY_BONUS = 18;
    /// Military cards that a new colony lets its civilization draw.
    static constexpr int MILITARY_CARDS = 19;
    static constexpr int DEFENSE_BONUS = 20;
    /// Actions of a whole turn.
    static constexpr int CIVIL_ACTIONS = 21;
    static constexpr int MILITARY_ACTIONS = 22;
    /// Actions for building and upgrading units, spent before the ordinary ones. Only civilizations have
    /// them.
    static constexpr int PATRIOTISM_MILITARY_ACTIONS = 23;
    /// What the action cards that help the weaker civilizations give with three and with four players. Only
    /// cards have them, so the number 23 can mean two things.
    static constexpr int RESOURCE_WITH_THREE_PLAYERS = 23;
    static constexpr int CULTURE_WITH_THREE_PLAYERS = 24;
    static constexpr int RESOURCE_WITH_FOUR_PLAYERS = 25;
    static constexpr int CULTURE_WITH_FOUR_PLAYERS = 26;

    /// The amount depends on the state of the match; card faces show a question mark.
    static constexpr int UNKNOWN_VALUE = -666;

    constexpr Stat() = default;
    constexpr Stat(int id, int value) : id(id), value(value) {}

    constexpr int getId() const { return id; }
    constexpr int getValue() const { return value; }

    friend constexpr bool operator==(const Stat&, const Stat&) = default;

private:
    int id = -1;
    int value = 0;
};

} // namespace zelvane::civ
