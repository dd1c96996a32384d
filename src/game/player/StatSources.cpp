/*
 * Breaks one figure down into its sources, with a column for each seat. getStatSources feeds the
 * civilizations in seat order to a SourceList, which sorts every share under its kind and rank and
 * adds up what falls together. The map keeps the listing order, and sources that bring nobody
 * anything are left out at the end.
 */
#include "game/player/StatSources.h"

#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/CityShares.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"

#include <algorithm>
#include <map>

namespace zelvane::civ {

namespace {

using Kind = StatSource::Kind;

/// Every stat lists its buildings and units in this order.
constexpr int BUILDING_TYPES[] = {Card::TYPE_MINE,    Card::TYPE_FARM,     Card::TYPE_THEATER,
                                  Card::TYPE_LIBRARY, Card::TYPE_LAB,      Card::TYPE_RELIGION,
                                  Card::TYPE_ARENA,   Card::TYPE_INFANTRY, Card::TYPE_CAVALRY,
                                  Card::TYPE_CANNONS, Card::TYPE_PLANES};

// Whatever has no case of its own counts as a building, units among them.
Kind getKindOf(const Card& card) {
    switch (card.getKind()) {
    case Card::KIND_WONDER:
        return Kind::Wonder;
    case Card::KIND_LEADER:
        return Kind::Leader;
    case Card::KIND_GOVERNMENT:
        return Kind::Government;
    case Card::KIND_CIVIC:
        return Kind::Civic;
    case Card::KIND_COLONY:
        return Kind::Colony;
    case Card::KIND_PACT:
        return Kind::Pact;
    case Card::KIND_TACTIC:
        return Kind::Tactic;
    default:
        return Kind::Building;
    }
}

/// Gathers the shares seat by seat, and keeps the sources in their order.
class SourceList {
public:
    SourceList(int statId, int seats) : statId(statId), seats(seats) {}

    // Must be called once for each seat, in the order of the players, because the running seat
    // number decides the column.
    void addSeat(const Civilization& city) {
        forEachShare(city, statId, [this](const CityShare& share) {
            const Kind kind = getKindOf(share.card);
            if (kind == Kind::Building) {
                const int type = share.card.getType();
                // The place in BUILDING_TYPES is the rank: mines 0, farms 1. A type that is not in
                // the list would get the rank after the last, so a new type belongs in the list as
                // well.
                const auto rank = std::ranges::find(BUILDING_TYPES, type) - BUILDING_TYPES;
                add(kind, int(rank), type, {share.amount, share.uses});
            } else {
                // The card id is rank and key at once, so seats that hold the same card share one
                // source.
                add(kind, share.card.getCardId(), share.card.getCardId(), {share.amount});
            }
        });
        // Eating is no card and does not come from forEachShare. It goes in as a negative amount,
        // so that the shares add up to the net food.
        if (statId == Stat::FOOD)
            add(Kind::Consumption, 0, 0, {-city.getConsumption()});
        ++seat;
    }

    std::vector<StatSource> getWorthListing() const {
        const auto bringsSomething = [](const auto& share) { return share && share->amount != 0; };
        std::vector<StatSource> list;
        for (const auto& [order, source] : sources) {
            // Each share is tested by itself, not the sum: a pact that gives one seat 2 and
            // another -2 stays listed.
            if (std::ranges::any_of(source.shares, bringsSomething))
                list.push_back(source);
        }
        return list;
    }

private:
    /// What buildings of one type bring, and all that a card brings, makes one share.
    void add(Kind kind, int rank, int key, StatSource::Share share) {
        // try_emplace leaves an existing source as it is, so shares gathered from earlier seats
        // are kept.
        StatSource& source = sources.try_emplace({kind, rank}, StatSource{kind, key, {}}).first->second;
        source.shares.resize(seats);
        // Two farm cards of one seat with 2 food from 1 worker and 4 food from 2 workers become
        // one share of 6 food and 3 workers.
        if (const auto& earlier = source.shares[seat]) {
            share.amount += earlier->amount;
            share.workers += earlier->workers;
        }
        source.shares[seat] = share;
    }

    int statId;
    int seats;
    int seat = 0;
    std::map<std::pair<Kind, int>, StatSource> sources;
};

} // namespace

std::vector<StatSource> getStatSources(const Match& match, int statId) {
    SourceList list(statId, int(match.getPlayers().size()));
    for (const auto& player : match.getPlayers())
        list.addSeat(*player->getCivilization());
    return list.getWorthListing();
}

} // namespace zelvane::civ
