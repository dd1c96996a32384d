#include "dialogs/card/CardBonuses.h"

#include "dialogs/card/ShownTechnology.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "view/TextStat.h"

#include <optional>

namespace zelvane::civ {

namespace {

using Lines = std::vector<BonusLine>;
using enum CardOrigin;

/// The card that is looked at, and what the tables ask about it.
struct Sight {
    const Card& card;
    CardOrigin origin;
    const Civilization& civilization = *gameClient->getShownCivilization();
    int people = countShownPeople(card);

    template <class... Types>
    bool is(Types... types) const {
        return ((card.getType() == types) || ...);
    }
    template <class... Origins>
    bool from(Origins... origins) const {
        return ((origin == origins) || ...);
    }
    /// On the map, with somebody at work.
    bool isStaffed() const { return origin == Map && people > 0; }
    bool isUnit() const { return card.getKind() == Card::KIND_MILITARY; }
    int getHappiness() const { return card.getBonuses().getHappy(); }
};

BonusLine plus(int amount, const std::string& icon) {
    return {"+" + std::to_string(amount) + icon};
}

Lines when(bool applies, Lines lines) {
    return applies ? lines : Lines{};
}

std::string getCivilActionIcon() {
    return TextStat::getCharByType(Stat::CIVIL_ACTIONS);
}

// Leaders

/// Three leaders get science from the best laboratory or library, and each a reward for new technologies.
Lines describeScientist(const Sight& sight, const BonusLine& reward) {
    if (sight.from(CardOrigin::Hand))
        return when(sight.card.isTechnologyCard(), {reward});
    return when(sight.isStaffed() && sight.is(sight.civilization.getBestLabOrLibrary()) &&
                    sight.card.getEra() == sight.civilization.getBestLabOrLibraryEra(),
                {plus(sight.card.getEra(), "$")});
}

Lines describeDefender(const Sight& sight) {
    if (!sight.isStaffed() || !sight.is(Card::TYPE_RELIGION))
        return {};
    const int times = sight.civilization.hasWonder(Card::ID_ST_PETERS_BASILICA, true) ? 2 : 1;
    return {plus(sight.people * sight.getHappiness() * times, "%")};
}

Lines describeSculptor(const Sight& sight) {
    if (sight.from(Row))
        return when(sight.is(Card::TYPE_WONDER), {{"-" + getCivilActionIcon()}});
    if (!sight.from(Map, Overview))
        return {};
    if (sight.is(Card::TYPE_RELIGION, Card::TYPE_THEATER))
        return when(sight.people > 0, {plus(sight.people * sight.getHappiness(), "#")});
    if (sight.civilization.hasWonder(sight.card.getCardId(), true))
        return when(sight.getHappiness() != 0, {plus(sight.getHappiness(), "#")});
    return {};
}

Lines describeComposer(const Sight& sight) {
    if (!sight.is(Card::TYPE_THEATER))
        return {};
    return sight.from(CardOrigin::Hand) ? Lines{{"-1$"}}
                                        : when(sight.isStaffed(), {{"-1*"}, plus(sight.people, "#")});
}

Lines describeSinger(const Sight& sight) {
    if (sight.isStaffed() && sight.is(Card::TYPE_THEATER))
        return when(sight.card.getEra() == sight.civilization.getBestTheaterEra(),
                    {plus(sight.card.getBonuses().getCulture(), "#")});
    return when(sight.from(Overview, Icon) && sight.is(Card::TYPE_LEADER), {plus(2, ">")});
}

/// Libraries lose science like laboratories, but bring no culture for it.
Lines describeProgrammer(const Sight& sight) {
    const int lost = sight.people * sight.civilization.getScienceLostPerWorker(sight.card);
    if (!sight.isStaffed() || lost == 0)
        return {};
    const BonusLine loss{"-" + std::to_string(lost) + "$", BonusLine::LOSS};
    return sight.is(Card::TYPE_LAB) ? Lines{plus(sight.people * sight.card.getEra(), "#"), loss}
                                    : Lines{loss};
}

Lines describeStatesman(const Sight& sight) {
    if (!sight.isUnit())
        return {};
    if (sight.from(CardOrigin::Hand))
        return {{"-3$", BonusLine::SAVING}};
    return when(sight.from(Map) && sight.civilization.isWarDeclaredAgainstYou(),
                {{"-2*", BonusLine::SAVING}});
}

Lines describeLeader(int leader, const Sight& sight) {
    const int people = sight.people;
    const int era = sight.card.getEra();
    switch (leader) {
    case Card::ID_LEADER_CONQUEROR:
        return when(sight.isStaffed() && sight.isUnit(), {plus(people, "%")});
    case Card::ID_LEADER_TEACHER:
        return when(sight.from(Row) && sight.card.isTechnologyCard(), {plus(1, "$")});
    case Card::ID_LEADER_BARD:
        return when(sight.from(Map) && sight.card.getCardId() == Card::ID_WARRIOR, {plus(1, "#")});
    case Card::ID_LEADER_HORSELORD:
        return when(sight.from(Map) && sight.is(Card::TYPE_CAVALRY), {plus(people, "#"), plus(people, "%")});
    case Card::ID_LEADER_DEFENDER:
        return describeDefender(sight);
    case Card::ID_LEADER_INVENTOR:
        return describeScientist(sight, plus(1, "*"));
    case Card::ID_LEADER_SCULPTOR:
        return describeSculptor(sight);
    case Card::ID_LEADER_ASTRONOMER:
        return describeScientist(sight, plus(1, getCivilActionIcon()));
    case Card::ID_LEADER_CAPTAIN:
        return when(sight.from(Overview) && sight.is(Card::TYPE_COLONY),
                    {plus(int(sight.civilization.getColonies().size()), "#")});
    case Card::ID_LEADER_COMPOSER:
        return describeComposer(sight);
    case Card::ID_LEADER_STRATEGIST:
        return when(sight.from(Icon) && sight.is(Card::TYPE_TACTIC),
                    {plus(sight.civilization.getStrategistBonus(), "%")});
    case Card::ID_LEADER_PLAYWRIGHT:
        return when(sight.isStaffed() && sight.is(Card::TYPE_LIBRARY, Card::TYPE_THEATER), {{"+x#"}});
    case Card::ID_LEADER_THEORIST:
        return describeScientist(sight, plus(3, "#"));
    case Card::ID_LEADER_INDUSTRIALIST:
        return when(sight.isStaffed() && sight.is(Card::TYPE_LAB, Card::TYPE_LIBRARY),
                    {plus(people * era, "*")});
    case Card::ID_LEADER_SINGER:
        return describeSinger(sight);
    case Card::ID_LEADER_PACIFIST:
        return when(sight.from(Overview, Icon) && sight.is(Card::TYPE_LEADER), {plus(2, "#")});
    case Card::ID_LEADER_PROGRAMMER:
        return describeProgrammer(sight);
    case Card::ID_LEADER_STATESMAN:
        return describeStatesman(sight);
    default:
        return {};
    }
}

/// Somebody else's Industrialist makes laboratories and libraries dearer.
bool paysForIndustrialist(const Sight& sight) {
    return sight.from(Map) && sight.is(Card::TYPE_LAB, Card::TYPE_LIBRARY) &&
           !sight.civilization.hasLeader(Card::ID_LEADER_INDUSTRIALIST) &&
           gameClient->getBrain()->isIndustrialistInPlay();
}

// Wonders; nothing where the wonder has no business with the card

std::optional<Lines> describeGreatWall(const Sight& sight) {
    if (!sight.from(Map) || !sight.is(Card::TYPE_INFRANTRY, Card::TYPE_CANONS))
        return {};
    return when(sight.people > 0, {plus(sight.people, "%")});
}

std::optional<Lines> describeRailroad(const Sight& sight) {
    if (!sight.is(Card::TYPE_MINE) || sight.people == 0 ||
        sight.card.getEra() != sight.civilization.getBestMineEra())
        return {};
    return Lines{plus(sight.card.getResourceProduction(), "*")};
}

std::optional<Lines> describeBasilica(const Sight& sight) {
    if (sight.is(Card::TYPE_ARENA, Card::TYPE_RELIGION, Card::TYPE_THEATER))
        return when(sight.people > 0, {plus(sight.people * sight.getHappiness(), ">")});
    switch (const int cardId = sight.card.getCardId()) {
    case Card::ID_HANGING_GARDENS:
    case Card::ID_GREAT_WALL:
    case Card::ID_EIFFEL_TOWER:
        return when(sight.civilization.hasWonder(cardId, false), {plus(sight.getHappiness(), ">")});
    case Card::ID_HISTORIC_TERRITORY:
    case Card::ID_HISTORIC_TERRITORY_2:
        return Lines{plus(sight.getHappiness(), ">")};
    case Card::ID_LEADER_SINGER:
    case Card::ID_THEOCRACY:
        return Lines{plus(2, ">")};
    default:
        return {};
    }
}

struct HelpfulWonder {
    int cardId;
    std::optional<Lines> (*describe)(const Sight&);
};
constexpr HelpfulWonder HELPFUL_WONDERS[] = {
    {Card::ID_GREAT_WALL, describeGreatWall},
    {Card::ID_TRANSCONTINENTAL_RAILROAD, describeRailroad},
    {Card::ID_ST_PETERS_BASILICA, describeBasilica},
};

} // namespace

std::vector<CardBonus> findBonuses(const Card& card, CardOrigin origin) {
    const Sight sight{card, origin};
    std::vector<CardBonus> bonuses;
    if (const Card* leader = sight.civilization.getLeader()) {
        if (const Lines lines = describeLeader(leader->getCardId(), sight); !lines.empty())
            bonuses.push_back({leader->getCardId(), lines});
    }
    if (paysForIndustrialist(sight))
        bonuses.push_back({Card::ID_LEADER_INDUSTRIALIST, {{"+1*", BonusLine::LOSS}}});
    for (const auto& [wonder, describe] : HELPFUL_WONDERS) {
        if (!sight.from(Map, Overview, Icon) || !sight.civilization.hasWonder(wonder, true))
            continue;
        if (const std::optional<Lines> lines = describe(sight))
            bonuses.push_back({wonder, *lines});
    }
    return bonuses;
}

} // namespace zelvane::civ
