// How many copies of each card a match has.
#include "game/component/CardData.h"

#include <algorithm>
#include <array>
#include <unordered_map>

namespace zelvane::civ {

namespace {

/// Cards of which a match has these numbers of copies with two, three and four players.
struct Supply {
    // The index is the number of players minus two, so {1, 2, 2} means one copy with two players
    // and two copies with three or four. A zero keeps the card out of a match of that size.
    std::array<int, 3> copies;
    std::vector<int> cardIds;
};

using C = CardConstants;

// Has static storage, so getCopiesByPlayers() can return a reference to it.
constexpr std::array<int, 3> ONE_COPY{1, 1, 1};

/// Every card that is not listed here exists once.
const std::vector<Supply>& getSupplies() {
    // clang-format off
    static const std::vector<Supply> supplies{
        {{0, 1, 1}, {C::ID_OPEN_BORDER_AGREEMENT, C::ID_TRADE_ROUTES_AGREEMENT, C::ID_ACCEPTANCE_OF_SUPREMACY,
                     C::ID_INTERNATIONAL_TRADE_AGREEMENT, C::ID_PROMISE_OF_MILITARY_PROTECTION,
                     C::ID_SCIENTIFIC_COOPERATION, C::ID_INTERNATIONAL_TOURISM, C::ID_LOSS_OF_SOVEREIGNTY,
                     C::ID_MILITARY_PACT, C::ID_PEACE_TREATY}},
        {{1, 1, 2}, {C::ID_PROFESSIONAL_SPORTS, C::ID_REPUBLIC, C::ID_JUSTICE_SYSTEM, C::ID_ENGINEERING,
                     C::ID_MILITARY_THEORY}},
        {{1, 2, 2}, {C::ID_SELECTIVE_BREEDING, C::ID_MECHANIZED_AGRICULTURE, C::ID_COAL, C::ID_OIL,
                     C::ID_BREAD_AND_CIRCUSES, C::ID_THEOLOGY, C::ID_TANKS, C::ID_RIFLEMAN,
                     C::ID_MODERN_INFANTRY, C::ID_MONARCHY, C::ID_CONSTITUTIONAL_MONARCHY, C::ID_DEMOCRACY,
                     C::ID_CODE_OF_LAWS, C::ID_WARFARE, C::ID_ARCHITECTURE}},
        {{2, 2, 3}, {C::ID_IRRIGATION, C::ID_IRON, C::ID_ALCHEMY, C::ID_JOURNALISM, C::ID_AIR_FORCE, C::ID_CANNON,
                     C::ID_ROCKETS, C::ID_KNIGHTS, C::ID_SWORDSMEN}},
        {{2, 2, 2}, {C::ID_SCIENTIFIC_METHOD, C::ID_COMPUTERS, C::ID_PRINTING_PRESS, C::ID_MULTIMEDIA,
                     C::ID_ORGANIZED_RELIGION, C::ID_DRAMA, C::ID_OPERA, C::ID_MOVIES, C::ID_CAVALRYMEN,
                     C::ID_FRUGALITY, C::ID_IDEAL_BUILDING_SITE, C::ID_RICH_LAND, C::ID_EFFICIENT_UPGRADE,
                     C::ID_MINERAL_DEPOSIT, C::ID_EFFICIENT_UPGRADE_2, C::ID_EFFICIENT_UPGRADE_3,
                     C::ID_IDEAL_BUILDING_SITE_3, C::ID_MINERAL_DEPOSIT_3,
                     C::ID_ENSLAVE, C::ID_PLUNDER, C::ID_RAID, C::ID_PLUNDER_2, C::ID_RAID_2, C::ID_SPY,
                     C::ID_PLUNDER_3, C::ID_RAID_3,
                     C::ID_HEAVY_CAVALRY, C::ID_LEGION, C::ID_LIGHT_CAVALRY, C::ID_CONQUISTADORS,
                     C::ID_DEFENSIVE_ARMY, C::ID_ENTRENCHMENTS, C::ID_MECHANIZED_ARMY, C::ID_MODERN_ARMY,
                     C::ID_SHOCK_TROOPS}},
        {{3, 3, 3}, {C::ID_FIGHTING_BAND, C::ID_MEDIEVAL_ARMY, C::ID_PHALANX}},
        {{4, 4, 4}, {C::ID_ARMED_INTERVENTION, C::ID_WAR_OVER_CULTURE_3, C::ID_HOLY_WAR}},
        {{6, 6, 6}, {C::ID_DEFENSE_1, C::ID_DEFENSE_2, C::ID_DEFENSE_3}},
    };
    // clang-format on
    return supplies;
}

// Finds a card's row of copies by its id. It doesn't consult the catalogue, so an id that belongs
// to no card also gets the row of single copies.
const std::array<int, 3>& getCopiesByPlayers(int cardId) {
    // Turns the supplies, which are grouped by numbers of copies for easy reading, into a map by
    // card id. This happens once, on the first call; later calls only search the map.
    static const auto copies = [] {
        std::unordered_map<int, std::array<int, 3>> copies;
        // If an id were listed in two supplies, the first would count, as emplace() leaves an
        // existing key alone.
        for (const Supply& supply : getSupplies())
            for (int id : supply.cardIds)
                copies.emplace(id, supply.copies);
        return copies;
    }();
    const auto found = copies.find(cardId);
    // Both results outlive the call and neither is a temporary, so the caller may hold the
    // reference.
    return found == copies.end() ? ONE_COPY : found->second;
}

} // namespace

// ID_KNIGHTS, listed with {2, 2, 3}, gives 2 for two or three players and 3 for four. The result
// can be 0, as for ID_PEACE_TREATY with two players, so a caller must not count on at least one
// copy.
int CardData::getCopies(int cardId, int playersCount) {
    constexpr int fewestPlayers = 2;
    const auto& copies = getCopiesByPlayers(cardId);
    // Keeps the index inside the row: one player is treated like two, and five like four. The size
    // is cast to int because std::clamp needs all its arguments to be of one type.
    return copies[std::clamp(playersCount - fewestPlayers, 0, int(copies.size()) - 1)];
}

} // namespace zelvane::civ
