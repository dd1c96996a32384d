/*
 * Celebrates a change on the map with sparks, rising amounts and a sound. celebrate compares a
 * site before and after a move and treats wonders apart from workers. Gains come from getYield,
 * for one worker or a wonder, and from getChange, which multiplies and sums them over the eras;
 * burst then draws them into the sky node. The yields are read from the shown civilization as it
 * is at the time of the call.
 */
#include "view/map/Celebration.h"

#include "framework/CivSoundManager.h"
#include "framework/Fireworks.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/player/WonderEffects.h"
#include "view/kit/Pieces.h"

#include <algorithm>
#include <map>
#include <vector>

namespace zelvane::civ {

using engine::Point;

namespace {

using Sound = void (*)();
using Gains = std::vector<Stat>;

// clang-format off
const std::map<int, Sound> SOUNDS_BY_TYPE = {
    {Card::TYPE_FARM,      &CivSoundManager::playBuildingFarm},
    {Card::TYPE_MINE,      &CivSoundManager::playBuildingMine},
    {Card::TYPE_ARENA,     &CivSoundManager::playBuildingArena},
    {Card::TYPE_LAB,       &CivSoundManager::playBuildingLaboratory},
    {Card::TYPE_LIBRARY,   &CivSoundManager::playBuildingLibrary},
    {Card::TYPE_RELIGION,  &CivSoundManager::playBuildingReligion},
    {Card::TYPE_THEATER,   &CivSoundManager::playBuildingTheater},
    {Card::TYPE_INFANTRY,  &CivSoundManager::playBuildingInfantry},
    {Card::TYPE_CAVALRY,   &CivSoundManager::playBuildingCavalry},
    {Card::TYPE_CANNONS,   &CivSoundManager::playBuildingCannons},
    {Card::TYPE_PLANES,    &CivSoundManager::playBuildingPlanes},
};
// Read with at(), which throws for a missing key, so each wonder that can be finished without
// being obsolete needs an entry here.
const std::map<int, Sound> SOUNDS_OF_WONDERS = {
    {Card::ID_COLOSSUS,                  &CivSoundManager::playColossus},
    {Card::ID_HANGING_GARDENS,           &CivSoundManager::playHangingGardens},
    {Card::ID_LIBRARY_OF_ALEXANDRIA,     &CivSoundManager::playLibraryOfAlexandria},
    {Card::ID_PYRAMIDS,                  &CivSoundManager::playPyramids},
    {Card::ID_GREAT_WALL,                &CivSoundManager::playGreatWall},
    {Card::ID_ST_PETERS_BASILICA,        &CivSoundManager::playPetersBasilica},
    {Card::ID_TAJ_MAHAL,                 &CivSoundManager::playTajMahal},
    {Card::ID_UNIVERSITAS_CAROLINA,      &CivSoundManager::playUniversityOfCarolina},
    {Card::ID_EIFFEL_TOWER,              &CivSoundManager::playEiffelTower},
    {Card::ID_KREMLIN,                   &CivSoundManager::playKremlin},
    {Card::ID_OCEAN_LINER_SERVICE,       &CivSoundManager::playOceanLinerService},
    {Card::ID_TRANSCONTINENTAL_RAILROAD, &CivSoundManager::playRailroad},
    {Card::ID_FAST_FOOD_CHAINS,          &CivSoundManager::playFastFood},
    {Card::ID_FIRST_SPACE_FLIGHT,        &CivSoundManager::playSpaceFlight},
    {Card::ID_HOLLYWOOD,                 &CivSoundManager::playHollywood},
    {Card::ID_INTERNET,                  &CivSoundManager::playInternet},
};
// Also read with at(): each stat that getYield can return needs a picture here, even with a value
// of 0, because burst makes the sparks before it looks at the amount.
const std::map<int, const char*> SPARKS_BY_STAT = {
    {Stat::FOOD,                   "civ/food.png"},
    {Stat::RESOURCE,               "civ/resource.png"},
    {Stat::ATTACK,                 "civ/attack.png"},
    {Stat::CULTURE,                "civ/culture.png"},
    {Stat::SCIENCE,                "civ/science.png"},
    {Stat::NAVIGATION,             "civ/navigation.png"},
    {Stat::HAPPY,                  "civ/happy.png"},
    {Stat::UNHAPPY_BONUS,          "civ/unhappy.png"},
    {Stat::FREE_WORKER,            "civ/content.png"},
    {Stat::CIVIL_ACTIONS_BONUS,    "civ/civil_action.png"},
    {Stat::MILITARY_ACTIONS_BONUS, "civ/military_action.png"},
};
/// Where the bursts lie around their source, by how many there are.
const std::vector<Point> BURSTS[] = {
    {},
    {{0, 0}},
    {{-40, 0}, {40, 0}},
    {{-40, -20}, {0, 0}, {40, -20}},
    {{-60, -30}, {-20, -10}, {20, -10}, {60, -30}},
};
// clang-format on

/// From the middle of a place.
constexpr Point SOURCE{0, 20};
// Added to the place of the burst. A single gain bursts at {0, 20} from the middle, and its amount
// ends at {0, 67}.
constexpr Point LABEL_RISE{0, 47};
constexpr int SPARKS = 15;
constexpr engine::Color LOSS_COLOR{204, 0, 0};

/// What one worker or unit on a technology brings, or a finished wonder.
Gains getYield(const Card& card) {
    // Military cards give their strength alone; their bonuses aren't looked at.
    const Civilization& city = *gameClient->getShownCivilization();
    if (card.getKind() == Card::KIND_MILITARY)
        return {{Stat::ATTACK, card.getAttackStrength()}};
    switch (card.getCardId()) {
    case Card::ID_OCEAN_LINER_SERVICE:
        // The 0 is meant for burst, which then shows the sparks without a number.
        return {{Stat::FREE_WORKER, 0}};
    case Card::ID_FAST_FOOD_CHAINS:
    case Card::ID_FIRST_SPACE_FLIGHT:
    case Card::ID_HOLLYWOOD:
    case Card::ID_INTERNET:
        return {{Stat::CULTURE, WonderEffects::getCultureOfCompletion(card.getCardId(), city)}};
    default:
        Gains gains;
        for (const Stat& bonus : card.getBonuses().getStats()) {
            // A bonus of unknown value has no fixed figure on the card, so its yield is worked out
            // from the state of the city.
            const bool isCounted = bonus.getValue() == Stat::UNKNOWN_VALUE;
            gains.emplace_back(bonus.getId(), isCounted ? WonderEffects::getYieldOfWorking(
                                                              card.getCardId(), bonus.getId(), city)
                                                        : bonus.getValue());
        }
        return gains;
    }
}

/// What the workers who came bring, less what those who left brought.
Gains getChange(const SiteContents& before, const SiteContents& after) {
    // An upgrade shows as its net effect. Say a worker moves from era 0, yielding 1 food, to era
    // 1, yielding 2: era 0 adds 1 * (-1), era 1 adds 2 * 1, and the gain is 1 food.
    const Civilization& city = *gameClient->getShownCivilization();
    const Card shown(after.cardId);
    Gains gains;
    // The card shown on the site after the move sets the last era that counts. Eras in which the
    // city has no such technology add nothing.
    for (int era = 0; era <= shown.getEra(); ++era) {
        const CivTechCard* tech = shown.getKind() == Card::KIND_MILITARY
                                      ? city.getMilitaryTechByEra(era, shown.getType())
                                      : city.getBuildingTechByEra(era, shown.getType());
        for (const Stat& yield : tech ? getYield(*tech->getCard()) : Gains{}) {
            // workers is indexed by era, so both contents need an entry for each era in which a
            // technology is found.
            const int change = yield.getValue() * (after.workers[era] - before.workers[era]);
            // Each stat stands in the list once, because burst gives every entry its own sparks
            // and number.
            const auto earlier = std::ranges::find(gains, yield.getId(), &Stat::getId);
            if (earlier == gains.end())
                gains.emplace_back(yield.getId(), change);
            else
                *earlier = {yield.getId(), earlier->getValue() + change};
        }
    }
    // Sums that cancel out are dropped here, or burst would still show sparks for them.
    std::erase_if(gains, [](const Stat& gain) { return gain.getValue() == 0; });
    return gains;
}

void addRisingAmount(engine::Node& sky, int amount, Point from, Point to) {
    // std::to_string writes the minus of a loss by itself; only the plus has to be added.
    engine::Label* label =
        addNumber(sky, (amount > 0 ? "+" : "") + std::to_string(amount), {.at = from, .scale = 0.7f, .z = 1});
    if (amount < 0)
        label->setColor(LOSS_COLOR);
    // The label lives for 2 seconds: it waits 0.3, rises for 0.4, stays for 0.8 and fades for 0.5.
    // Both points are in design units, so their distance is scaled for moveBy.
    label->runAction(engine::sequence(engine::delay(0.3f), engine::moveBy(0.4f, scaled(to - from)),
                                      engine::delay(0.8f), engine::fadeOut(0.5f), engine::removeSelf()));
}

// gains may hold at most four entries, because BURSTS has rows for none to four. An empty list
// draws nothing.
void burst(engine::Node& sky, Point source, const Gains& gains) {
    for (std::size_t index = 0; index < gains.size(); ++index) {
        const Stat& gain = gains[index];
        // The number of gains picks the row, the index the place in it: two gains burst 40 units
        // to the left and right of the source.
        const Point place = source + BURSTS[gains.size()][index];
        put(sky, Fireworks::createWithTotalParticles(SPARKS_BY_STAT.at(gain.getId()), SPARKS), {.at = place});
        // More unhappiness is a loss for the player, so its sign is turned: a gain of 1 rises as a
        // red "-1".
        const int amount = gain.getId() == Stat::UNHAPPY_BONUS ? -gain.getValue() : gain.getValue();
        if (amount != 0)
            addRisingAmount(sky, amount, source, place + LABEL_RISE);
    }
}

// Every move but a destruction plays the sound of the building, so its type must be in
// SOUNDS_BY_TYPE. A destroyed arena makes no sound here.
void playSound(int cardType, MapEffect move) {
    if (move != MapEffect::Destroyed)
        SOUNDS_BY_TYPE.at(cardType)();
    else if (cardType != Card::TYPE_ARENA)
        CivSoundManager::playDestroyBuilding();
}

// Expects the wonder as it is after the move. With stages still missing there is only the sound of
// building; a finished one bursts and plays its own sound, unless it is already obsolete.
void celebrateWonder(engine::Node& sky, Point source, const SiteContents& wonder) {
    if (wonder.missingStages > 0) {
        CivSoundManager::playWonderStage();
    } else if (!wonder.isObsolete) {
        burst(sky, source, getYield(Card(wonder.cardId)));
        SOUNDS_OF_WONDERS.at(wonder.cardId)();
    }
}

} // namespace

void celebrate(engine::Node& sky, Point middle, const SiteContents& before, const SiteContents& after,
               MapEffect move) {
    if (move == MapEffect::WonderStage) {
        // The effect alone isn't enough: a site whose missing stages are the same as before stays
        // quiet. The other moves are tested in the same way by their workers.
        if (before.missingStages != after.missingStages)
            celebrateWonder(sky, middle + SOURCE, after);
    } else if (move != MapEffect::None && before.workers != after.workers) {
        // The sound follows even if the changes cancel out and nothing bursts.
        burst(sky, middle + SOURCE, getChange(before, after));
        playSound(Card(after.cardId).getType(), move);
    }
}

} // namespace zelvane::civ
