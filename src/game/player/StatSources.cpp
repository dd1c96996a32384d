#include "game/player/StatSources.h"

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/LeaderEffects.h"
#include "game/player/PactAndWonderBonuses.h"
#include "game/player/Player.h"

#include <algorithm>
#include <functional>
#include <map>

namespace zelvane::civ {

namespace {

using Kind = StatSource::Kind;
using City = const Civilization&;

constexpr int ALL = -1;

// Buildings and units

/// Every stat lists its own in this order.
constexpr int BUILDING_TYPES[] = {Card::TYPE_MINE,    Card::TYPE_FARM,     Card::TYPE_THEATER,
                                  Card::TYPE_LIBRARY, Card::TYPE_LAB,      Card::TYPE_RELIGION,
                                  Card::TYPE_ARENA,   Card::TYPE_INFANTRY, Card::TYPE_CAVALRY,
                                  Card::TYPE_CANNONS, Card::TYPE_PLANES};

bool isUnit(int type) {
    return Card::getKindByType(type) == Card::KIND_MILITARY;
}

int getFromBuildings(City city, int statId, int type) {
    switch (statId) {
    case Stat::RESOURCE:
        return type == Card::TYPE_MINE ? city.getResourceProductionFromMines() : 0;
    case Stat::FOOD:
        return type == Card::TYPE_FARM ? city.getFoodProductionFromFarms() : 0;
    case Stat::ATTACK:
        if (type == Card::TYPE_ARENA)
            return city.getBuildingsAttack();
        return city.getUnitsAttack(type) + (type == Card::TYPE_PLANES ? city.getPlanesBonus({}) : 0);
    case Stat::CULTURE:
        return city.getCultureBuildingsProduction(type);
    case Stat::SCIENCE:
        return city.getScienceBuildingsProduction(type);
    case Stat::HAPPY:
        return city.getHappyBuildingsProduction(type);
    default:
        return 0;
    }
}

// Cards

int getLostScience(City city) {
    return city.getScienceBuildingsProduction(ALL) - city.getScienceBuildingsProduction(Card::TYPE_LAB) -
           city.getScienceBuildingsProduction(Card::TYPE_LIBRARY);
}

template <int leader>
int getYieldOf(City city) {
    return LeaderEffects::getYield(leader, city);
}

/// Leaders and wonders that have a rule in place of a number. The culture of leaders is known to the
/// civilization.
struct Rule {
    int statId;
    int cardId;
    std::function<int(City)> amount;
};
const Rule RULES[] = {
    {Stat::RESOURCE, Card::ID_TRANSCONTINENTAL_RAILROAD, &Civilization::getTranscontinentalRailroadProfit},
    {Stat::RESOURCE, Card::ID_LEADER_INDUSTRIALIST, &Civilization::getIndustrialistProfit},
    {Stat::ATTACK, Card::ID_GREAT_WALL, &Civilization::getGreatWallAttack},
    {Stat::ATTACK, Card::ID_LEADER_CONQUEROR, getYieldOf<Card::ID_LEADER_CONQUEROR>},
    {Stat::ATTACK, Card::ID_LEADER_HORSELORD, getYieldOf<Card::ID_LEADER_HORSELORD>},
    {Stat::ATTACK, Card::ID_LEADER_DEFENDER, &Civilization::getDefenderBonus},
    {Stat::ATTACK, Card::ID_LEADER_STRATEGIST, &Civilization::getStrategistBonus},
    {Stat::SCIENCE, Card::ID_LEADER_INVENTOR, &Civilization::getBestLabLibraryLevel},
    {Stat::SCIENCE, Card::ID_LEADER_ASTRONOMER, &Civilization::getBestLabLibraryLevel},
    {Stat::SCIENCE, Card::ID_LEADER_THEORIST, &Civilization::getBestLabLibraryLevel},
    {Stat::SCIENCE, Card::ID_LEADER_PROGRAMMER, getLostScience},
    {Stat::HAPPY, Card::ID_ST_PETERS_BASILICA, &Civilization::getHappySaintBasilicaProduction},
};

int getByRule(City city, int statId, const Card& card) {
    for (const Rule& rule : RULES) {
        if (rule.statId == statId && rule.cardId == card.getCardId())
            return rule.amount(city);
    }
    return 0;
}

/// Goods that stand on a card are no production.
int getPrinted(int statId, const Card& card) {
    const int amount = card.getBonuses().getStatValue(statId);
    if (statId == Stat::RESOURCE || statId == Stat::FOOD || amount == Stat::UNKNOWN_VALUE)
        return 0;
    return statId == Stat::HAPPY ? amount - card.getBonuses().getUnhappyBonus() : amount;
}

int getFromWonder(City city, int statId, const CivTechCard& wonder) {
    if (statId == Stat::CULTURE && wonder.isObsolete())
        return OBSOLETE_WONDER_CULTURE;
    // The railroad's mine works on when it is obsolete.
    const bool works = statId == Stat::RESOURCE ? wonder.isWonderComplete() : wonder.isWonderActive();
    return works ? getPrinted(statId, *wonder.getCard()) + getByRule(city, statId, *wonder.getCard()) : 0;
}

int getFromLeader(City city, int statId, const Card& leader) {
    if (statId == Stat::CULTURE)
        return city.getLeaderCultureProfit();
    const bool printedCounts = statId == Stat::ATTACK || statId == Stat::HAPPY;
    return (printedCounts ? getPrinted(statId, leader) : 0) + getByRule(city, statId, leader);
}

int getFromPact(City city, int statId, const CivTechCard& pact) {
    const auto onlyOf = [statId](int stat, int amount) { return stat == statId ? amount : 0; };
    switch (pact.getCard()->getCardId()) {
    case Card::ID_ACCEPTANCE_OF_SUPREMACY:
        return onlyOf(Stat::RESOURCE, city.getAcceptanceOfSupremacyProfit(&pact));
    case Card::ID_INTERNATIONAL_TRADE_AGREEMENT:
        return onlyOf(city.getInternationalTradeAgreementStat(&pact),
                      city.getInternationalTradeAgreementProfit());
    case Card::ID_PROMISE_OF_MILITARY_PROTECTION:
        return onlyOf(Stat::CULTURE, city.getPromiseOfMilitaryProtectionBonus(&pact)) +
               onlyOf(Stat::ATTACK, city.amICivA(&pact) ? 0 : PROTECTION_ATTACK);
    case Card::ID_INTERNATIONAL_TOURISM:
        return onlyOf(Stat::CULTURE, city.getInternationalTourismBonus());
    case Card::ID_LOSS_OF_SOVEREIGNTY:
        return onlyOf(Stat::CULTURE, city.getLossOfSovereigntyBonus(&pact));
    case Card::ID_MILITARY_PACT:
        return onlyOf(Stat::ATTACK, MILITARY_PACT_ATTACK);
    case Card::ID_PEACE_TREATY:
        return onlyOf(Stat::CULTURE, city.getPeaceTreatyBonus());
    default:
        return 0;
    }
}

/// Gathers the shares seat by seat, and keeps the sources in their order.
class SourceList {
public:
    SourceList(int statId, int seats) : statId(statId), seats(seats) {}

    void addSeat(City city) {
        addBuildings(city);
        addCards(city);
        if (statId == Stat::FOOD)
            add(Kind::Consumption, 0, 0, {-city.getConsumption()});
        ++seat;
    }

    std::vector<StatSource> getWorthListing() const {
        const auto bringsSomething = [](const auto& share) { return share && share->amount != 0; };
        std::vector<StatSource> list;
        for (const auto& [order, source] : sources) {
            if (std::ranges::any_of(source.shares, bringsSomething))
                list.push_back(source);
        }
        return list;
    }

private:
    void addBuildings(City city) {
        int rank = 0;
        for (const int type : BUILDING_TYPES) {
            const int workers = isUnit(type) ? city.getUnitsNumber(type) : city.getBuildingsNumber(type);
            if (workers > 0)
                add(Kind::Building, rank, type, {getFromBuildings(city, statId, type), workers});
            ++rank;
        }
    }

    void addCards(City city) {
        for (const auto& wonder : city.getWonders())
            addCard(Kind::Wonder, *wonder->getCard(), getFromWonder(city, statId, *wonder));
        if (const Card* leader = city.getLeader())
            addCard(Kind::Leader, *leader, getFromLeader(city, statId, *leader));
        addPrinted(Kind::Government, *city.getGovernment());
        for (const Card* civic : city.getCivicTechs())
            addPrinted(Kind::Civic, *civic);
        for (const Card* colony : city.getColonies())
            addPrinted(Kind::Colony, *colony);
        for (const CivTechCard* pact : city.getAllPacts(ALL)) {
            if (const int amount = getFromPact(city, statId, *pact))
                addCard(Kind::Pact, *pact->getCard(), amount);
        }
        if (statId == Stat::ATTACK && city.getTactic())
            addCard(Kind::Tactic, *city.getTactic(), city.getTacticBonus());
    }

    void addPrinted(Kind kind, const Card& card) { addCard(kind, card, getPrinted(statId, card)); }
    void addCard(Kind kind, const Card& card, int amount) {
        add(kind, card.getCardId(), card.getCardId(), {amount});
    }

    /// Two copies of a card make one share.
    void add(Kind kind, int rank, int key, StatSource::Share share) {
        StatSource& source = sources.try_emplace({kind, rank}, StatSource{kind, key, {}}).first->second;
        source.shares.resize(seats);
        if (source.shares[seat])
            share.amount += source.shares[seat]->amount;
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
