/*
 * Works out the short notes on what leaders and wonders change about one card. `findBonuses`
 * gathers the card, its origin, the shown civilization and the people into a `Sight`, which
 * `describeLeader` and the functions in `HELPFUL_WONDERS` then question. These decide from origin
 * and card whether there is anything to tell, and take most figures from `LeaderEffects` and
 * `WonderEffects`. A leader without lines gets no entry, while a wonder can have an entry with an
 * empty list. The client and its shown civilization must exist before the call.
 */
#include "dialogs/card/CardBonuses.h"

#include "dialogs/card/ShownTechnology.h"
#include "game/GameClient.h"
#include "game/player/CardsWithBonuses.h"
#include "game/player/LeaderEffects.h"
#include "game/player/WonderEffects.h"
#include "view/kit/TextStat.h"

#include <optional>

namespace zelvane::civ {

namespace {

using Lines = std::vector<BonusLine>;
using enum CardOrigin;

/// The card that is looked at, and what the tables ask about it.
struct Sight {
    // Held by reference like the civilization, so a `Sight` must not outlive either.
    const Card& card;
    CardOrigin origin;
    const Civilization& civilization = *gameClient->getShownCivilization();
    // Members are initialised in the order of their declaration, so this has to stay below `card`.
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
    /// What the leader makes of this card for a figure.
    int getShare(int statId) const {
        // Needs a leader in office: the describing functions may call this because `findBonuses`
        // enters them only after its null check.
        return LeaderEffects::getYieldFromCard(civilization.getLeader()->getCardId(), statId, civilization,
                                               card);
    }
    /// What he makes of the whole city.
    int getYield(int statId) const {
        return LeaderEffects::getYield(civilization.getLeader()->getCardId(), statId, civilization);
    }
    // Compares ids and not addresses, so another copy of the same card matches too. Null gives
    // false, which covers a city that has no best building of the kind.
    bool isCard(const Card* other) const { return other && other->getCardId() == card.getCardId(); }
};

// The icon is a character that the number font draws as a picture: 2 and "#" give "+2#".
BonusLine plus(int amount, const std::string& icon) {
    return {"+" + std::to_string(amount) + icon};
}

// The sign is added here, so the amount has to come in as a positive number: 3 and "$" give "-3$".
BonusLine minus(int amount, const std::string& icon, BonusLine::Tone tone = BonusLine::PLAIN) {
    return {"-" + std::to_string(amount) + icon, tone};
}

// The lines are worked out before the condition is looked at, since they are an argument. Whatever
// builds them must be able to run even when it doesn't apply.
Lines when(bool applies, Lines lines) {
    return applies ? lines : Lines{};
}

// Leaders

Lines describeShare(const Sight& sight, int statId) {
    const int share = sight.getShare(statId);
    return when(share > 0, {plus(share, TextStat::getCharByType(statId))});
}

Lines describeScienceDiscount(const Sight& sight, BonusLine::Tone tone) {
    const int discount = LeaderEffects::getScienceDiscount(sight.civilization, sight.card);
    return when(discount > 0, {minus(discount, "$", tone)});
}

Lines describeTeacher(const Sight& sight) {
    const int science = LeaderEffects::getScienceForTaking(sight.civilization, sight.card);
    return when(sight.from(Row) && science > 0, {plus(science, "$")});
}

/// Three leaders get science from the best laboratory or library, and each a reward for new technologies.
Lines describeScientist(const Sight& sight) {
    // The reward is told on a hand card only. A hand card without one goes on to the test below
    // and ends with no lines, because `isStaffed` asks for the map.
    const std::optional<Stat> reward = LeaderEffects::getRewardForPlaying(sight.civilization, sight.card);
    if (sight.from(CardOrigin::Hand) && reward)
        return {plus(reward->getValue(), TextStat::getCharByType(reward->getId()))};
    const int science = sight.getYield(Stat::SCIENCE);
    // The yield is that of the whole city, so it is shown on the one best card alone and not
    // repeated on the others.
    return when(sight.isStaffed() && sight.isCard(sight.civilization.getBestLabOrLibrary()) && science > 0,
                {plus(science, "$")});
}

Lines describeSculptor(const Sight& sight) {
    // In the row the line is a minus and the sign for a civil action, without a number, however
    // large the discount.
    if (sight.from(Row))
        return when(LeaderEffects::getTakingDiscount(sight.civilization, sight.card) > 0,
                    {{"-" + TextStat::getCharByType(Stat::CIVIL_ACTIONS)}});
    return when(sight.from(Map, Overview), describeShare(sight, Stat::CULTURE));
}

Lines describeComposer(const Sight& sight) {
    if (sight.from(CardOrigin::Hand))
        return describeScienceDiscount(sight, BonusLine::PLAIN);
    const int discount = LeaderEffects::getBuildingDiscount(sight.civilization, sight.card);
    const int culture = sight.getShare(Stat::CULTURE);
    // Culture alone decides here whether both lines appear.
    return when(sight.from(Map) && culture > 0, {minus(discount, "*"), plus(culture, "#")});
}

Lines describeSinger(const Sight& sight) {
    // A staffed theater is settled in this branch: any but the best one gets no line.
    if (sight.isStaffed() && sight.is(Card::TYPE_THEATER))
        return when(sight.isCard(sight.civilization.getBestTheater()),
                    {plus(sight.getYield(Stat::CULTURE), "#")});
    return when(sight.from(Overview, Icon) && sight.is(Card::TYPE_LEADER),
                {plus(sight.civilization.getLeader()->getBonuses().getHappy(), ">")});
}

/// Libraries lose science like laboratories, but bring no culture for it.
Lines describeProgrammer(const Sight& sight) {
    Lines lines = describeShare(sight, Stat::CULTURE);
    // Lost science comes as a negative share and is turned round for `minus`: a share of -2 gives
    // "-2$", and 0 adds no line.
    if (const int lost = -sight.getShare(Stat::SCIENCE))
        lines.push_back(minus(lost, "$", BonusLine::LOSS));
    return when(sight.from(Map), lines);
}

Lines describeStatesman(const Sight& sight) {
    if (sight.from(CardOrigin::Hand))
        return describeScienceDiscount(sight, BonusLine::SAVING);
    const int discount = LeaderEffects::getBuildingDiscount(sight.civilization, sight.card);
    return when(sight.from(Map) && discount > 0, {minus(discount, "*", BonusLine::SAVING)});
}

Lines describeLeader(int leader, const Sight& sight) {
    // Where the lines come straight from `describeShare`, the origin is checked here; the leaders
    // with a function of their own have it checked there. A leader that isn't listed yields no
    // lines and so no entry.
    switch (leader) {
    case Card::ID_LEADER_CONQUEROR:
    case Card::ID_LEADER_DEFENDER:
        return when(sight.from(Map), describeShare(sight, Stat::ATTACK));
    case Card::ID_LEADER_TEACHER:
        return describeTeacher(sight);
    case Card::ID_LEADER_BARD:
        return when(sight.from(Map), describeShare(sight, Stat::CULTURE));
    case Card::ID_LEADER_HORSELORD:
        return when(sight.from(Map) && sight.is(Card::TYPE_CAVALRY),
                    {plus(sight.getShare(Stat::CULTURE), "#"), plus(sight.getShare(Stat::ATTACK), "%")});
    case Card::ID_LEADER_INVENTOR:
    case Card::ID_LEADER_ASTRONOMER:
    case Card::ID_LEADER_THEORIST:
        return describeScientist(sight);
    case Card::ID_LEADER_SCULPTOR:
        return describeSculptor(sight);
    case Card::ID_LEADER_CAPTAIN:
        return when(sight.from(Overview), describeShare(sight, Stat::CULTURE));
    case Card::ID_LEADER_COMPOSER:
        return describeComposer(sight);
    case Card::ID_LEADER_STRATEGIST:
        return when(sight.from(Icon) && sight.is(Card::TYPE_TACTIC),
                    {plus(sight.getYield(Stat::ATTACK), "%")});
    case Card::ID_LEADER_PLAYWRIGHT:
        // The "x" is literal text: no amount is worked out for this leader.
        return when(sight.isStaffed() && sight.is(Card::TYPE_LIBRARY, Card::TYPE_THEATER), {{"+x#"}});
    case Card::ID_LEADER_INDUSTRIALIST:
        return when(sight.from(Map), describeShare(sight, Stat::RESOURCE));
    case Card::ID_LEADER_SINGER:
        return describeSinger(sight);
    case Card::ID_LEADER_PACIFIST:
        return when(sight.from(Overview, Icon) && sight.is(Card::TYPE_LEADER),
                    {plus(sight.card.getBonuses().getCulture(), "#")});
    case Card::ID_LEADER_PROGRAMMER:
        return describeProgrammer(sight);
    case Card::ID_LEADER_STATESMAN:
        return describeStatesman(sight);
    default:
        return {};
    }
}

// Wonders; nothing where the wonder has no business with the card

std::optional<Lines> describeGreatWall(const Sight& sight) {
    // An empty optional means no entry at all, an empty list an entry without lines. Infantry with
    // 3 people reads "+3%", with none it keeps an empty entry, and a mine gets no entry.
    if (!sight.from(Map) || !sight.is(Card::TYPE_INFANTRY, Card::TYPE_CANNONS))
        return {};
    return when(sight.people > 0, {plus(sight.people, "%")});
}

std::optional<Lines> describeRailroad(const Sight& sight) {
    // Unlike the function above, a mine with nobody in it gets no entry, and neither does one of
    // another era than the best.
    if (!sight.is(Card::TYPE_MINE) || sight.people == 0 ||
        sight.card.getEra() != sight.civilization.getBestMineEra())
        return {};
    return Lines{plus(WonderEffects::getYieldOfWorking(Card::ID_TRANSCONTINENTAL_RAILROAD, Stat::RESOURCE,
                                                       sight.civilization),
                      "*")};
}

/// It repeats the happy faces of whatever counts in the city.
std::optional<Lines> describeBasilica(const Sight& sight) {
    const int happiness = sight.card.getBonuses().getHappy();
    if (happiness == 0)
        return {};
    int faces = 0;
    // Adds up over each use of this card: one happy face used twice gives "+2>". A card with faces
    // that isn't counted in the city leaves the sum at 0 and gets an entry without lines.
    forEachCardWithBonuses(sight.civilization, [&](const Card& card, int uses) {
        if (sight.isCard(&card))
            faces += uses * happiness;
    });
    return when(faces > 0, {plus(faces, ">")});
}

struct HelpfulWonder {
    int cardId;
    std::optional<Lines> (*describe)(const Sight&);
};
// The order here is the order of the wonders' entries in the result.
constexpr HelpfulWonder HELPFUL_WONDERS[] = {
    {Card::ID_GREAT_WALL, describeGreatWall},
    {Card::ID_TRANSCONTINENTAL_RAILROAD, describeRailroad},
    {Card::ID_ST_PETERS_BASILICA, describeBasilica},
};

} // namespace

std::vector<CardBonus> findBonuses(const Card& card, CardOrigin origin) {
    const Sight sight{card, origin};
    std::vector<CardBonus> bonuses;
    // Without a leader this part is skipped, which also keeps the describing functions from
    // reaching for one.
    if (const Card* leader = sight.civilization.getLeader()) {
        if (const Lines lines = describeLeader(leader->getCardId(), sight); !lines.empty())
            bonuses.push_back({leader->getCardId(), lines});
    }
    // This comes from a rival's leader, so it is asked for even if the shown civilization has
    // none. `plus` lends only its text, as a higher price has to carry the tone of a loss: 1 reads
    // "+1*".
    if (const int surcharge =
            sight.from(Map) ? LeaderEffects::getRivalSurcharge(sight.civilization, card) : 0)
        bonuses.push_back({Card::ID_LEADER_INDUSTRIALIST, {{plus(surcharge, "*").text, BonusLine::LOSS}}});
    for (const auto& [wonder, describe] : HELPFUL_WONDERS) {
        // Cards in the row, in the hand or in a preview get no entries from wonders.
        if (!sight.from(Map, Overview, Icon) || !sight.civilization.hasWonder(wonder, true))
            continue;
        // Tests the optional and not the list, so an empty list is added as well.
        if (const std::optional<Lines> lines = describe(sight))
            bonuses.push_back({wonder, *lines});
    }
    return bonuses;
}

} // namespace zelvane::civ
