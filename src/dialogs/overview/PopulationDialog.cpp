/*
 * Draws the population bank of the shown civilization as a row of columns, beside badges that tell
 * how the bank got its size. init() puts up the badges first, then the table, or a line of text
 * when the bank is empty. addTable() turns the population into a count of citizens gone and shifts
 * it for each column, so that addPeople() can tell spent, current and later groups apart by that
 * number alone. addNeeds() and addFace() set the happiness levels of each group against what the
 * civilization has.
 */
#include "dialogs/overview/PopulationDialog.h"

#include "dialogs/explainer/ExplainerDialog.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/PopulationBank.h"
#include "game/world/World.h"
#include "view/NodeNames.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr int GROUPS = 5;
constexpr int GROUP_SIZE = 4;
constexpr int BANK_SIZE = GROUPS * GROUP_SIZE;

// With a step of 116 the five groups stand at x = -236, -120, -4, 112 and 228.
constexpr Place FIRST_GROUP{.at = {-236, 0}};
constexpr float GROUP_STEP = 116;

// From the middle of a group
constexpr Place GLOW{.at = {0, -18}, .z = -1};
constexpr Place DIVIDER{.at = {-GROUP_STEP / 2, -18}, .scale = 1.1f};
constexpr Place PRICE{.at = {0, 101}, .scale = 0.72f};
constexpr Place FACE{.at = {0, 56}, .scale = 0.56f};
constexpr float FACE_STEP = 54;
// In the order in which the citizens go: the left pair from the top down, then the right pair.
// addPeople() greys them by index, so this order decides who disappears first.
constexpr Place CITIZENS[GROUP_SIZE] = {{.at = {-27, -2}, .scale = 0.74f},
                                        {.at = {-27, -50}, .scale = 0.74f},
                                        {.at = {27, -2}, .scale = 0.74f},
                                        {.at = {27, -50}, .scale = 0.74f}};
constexpr Place CONSUMPTION{.at = {-18, -118}, .scale = 0.72f};
constexpr Place PLATE{.at = {16, -118}, .scale = 0.42f};
constexpr engine::Color REACHED{150, 230, 110};
constexpr int SPENT_OPACITY = 130;

constexpr Place ERA_LOSS{.at = {-322, 110}};
constexpr Place ERA{.at = {-304, 90}, .scale = 0.6f, .z = 1};
constexpr Place BONUS{.at = {-322, 48}};

// `place` is a copy, so the ink color set after the picture reaches the figure and not the disc.
void addBadge(engine::Node& panel, const std::string& figure, Place place) {
    addPicture(panel, "civ/yellow_circle.png", place);
    place.color = Palette::INK;
    addText(panel, figure, place);
}

/// A used-up deck shows the next era before it begins. A mission may start in a later era than the first.
int getLastEraBegun() {
    const Match& match = *gameClient->getMatch();
    return match.getLastEra() > 0 ? match.getLastEra() : match.getWorld()->getCurrentEra();
}

/// What has changed the size of the bank: the eras, and everything else.
void addBadges(engine::Node& panel, const Civilization& civilization) {
    const int era = getLastEraBegun();
    int lost = 0;
    for (int begun = 0; begun <= era; ++begun)
        lost += PopulationBank::getLostWithEra(begun);
    // The bonus already has the era losses in it, and adding them back leaves the rest. With a
    // bonus of -1 and 2 lost, the badges read -2 and +1.
    const int gained = civilization.getPopulationBonus() + lost;
    addBadge(panel, std::to_string(-lost), ERA_LOSS);
    addGroup(panel, ERA_LOSS)->setName(NodeName::LOST_CITIZENS);
    addPicture(panel, "civ/era_" + std::to_string(era) + ".png", ERA);
    addBadge(panel, (gained > 0 ? "+" : "") + std::to_string(gained), BONUS);
}

/// A level that is asked for and not reached takes a discontent worker, or there is a revolt.
void addFace(engine::Node& column, const Civilization& civilization, int level, const Place& place) {
    const int happy = civilization.getStatsCounted().getHappy();
    if (level == civilization.getRequiredHappinessLevel())
        addGroup(column, place)->setName(NodeName::NEEDED_HAPPINESS);
    // The order of the tests matters. With 1 happy, 3 required and 1 discontent worker, level 1 is
    // reached, level 2 is covered by the worker, level 3 is missing and level 4 is not asked for
    // yet.
    if (level <= happy) {
        addNumber(column, std::to_string(level) + ">", place)->setColor(REACHED);
    } else if (level > civilization.getRequiredHappinessLevel()) {
        addNumber(column, std::to_string(level) + ">", place);
    } else if (level <= happy + civilization.getDiscontentWorkers()) {
        addNumber(column, "}", {.at = place.at, .scale = 0.8f});
    } else {
        addPicture(column, "civ/revolution.png", {.at = place.at, .scale = 0.38f})
            ->setName(PopulationDialog::MISSING_FACE);
    }
}

void addGlow(engine::Node& column) {
    engine::Sprite* glow = addPicture(column, "civ/yellow_bg.png", GLOW);
    glow->setScale(1.6f, 2.5f);
    glow->setOpacity(150);
}

/// `gone` counts from the first citizen of this group: negative while earlier groups last.
void addPeople(engine::Node& column, int workerCost, int gone) {
    engine::Label* price = addNumber(column, std::to_string(workerCost) + "@", PRICE);
    // A group is lit from 0 to 3 gone and spent from 4 on. With 4 gone from the bank, the first
    // group is spent and the second is lit although it is still whole.
    if (gone >= GROUP_SIZE) {
        price->setOpacity(SPENT_OPACITY);
    } else if (gone >= 0) {
        price->setScale(0.95f);
        price->setName(PopulationDialog::NEXT_PRICE);
        addGlow(column);
    }
    for (int citizen = 0; citizen < GROUP_SIZE; ++citizen) {
        if (citizen < gone)
            addPicture(column, "civ/citizen_disabled.png", CITIZENS[citizen]);
        else
            addPicture(column, "civ/citizen.png", CITIZENS[citizen])->setName(PopulationDialog::CITIZEN);
    }
}

/// `people` are in the bank while this group is whole.
void addNeeds(engine::Node& column, int people, const Civilization& civilization) {
    // The group is used up one by one, so its levels run from the full group to its last citizen:
    // for 16 people, from the level at 16 to the level at 13. The loop below counts on the level
    // not falling as the bank empties, or it would draw no face.
    const int lowest = PopulationBank::getHappinessLevel(people);
    const int highest = PopulationBank::getHappinessLevel(people - (GROUP_SIZE - 1));
    // Centers the faces: a single level stands at 0, two at -27 and 27.
    const float middle = float(lowest + highest) / 2;
    for (int level = lowest; level <= highest; ++level)
        addFace(column, civilization, level, FACE.movedBy({(float(level) - middle) * FACE_STEP, 0}));
    addNumber(column, PopulationBank::getConsumption(people), CONSUMPTION);
    addPicture(column, "civ/consumption.png", PLATE);
}

void addTable(engine::Node& panel, const Civilization& civilization) {
    // A population of 13 gives 7 gone, and the columns get 7, 3, -1, -5 and -9. More than 20
    // people count as 0 gone, which keeps the first group lit; a negative count would light none.
    const int gone = std::max(0, BANK_SIZE - civilization.getStatsCounted().getPopulation());
    for (int index = 0; index < GROUPS; ++index) {
        const int people = BANK_SIZE - GROUP_SIZE * index;
        engine::Node& column = *addGroup(panel, FIRST_GROUP.movedBy({GROUP_STEP * float(index), 0}));
        addPeople(column, PopulationBank::getWorkerCost(people), gone - GROUP_SIZE * index);
        addNeeds(column, people, civilization);
        if (index > 0)
            addPicture(column, "civ/hr.png", DIVIDER)->setRotation(90);
    }
}

} // namespace

PopulationDialog::PopulationDialog(DialogManager* dialogManager)
    : PanelDialog(dialogManager, {.title = __("POPULATION"),
                                  .scale = {1.2f, 0.95f},
                                  .ribbon = Ribbon::Wide,
                                  .ribbonY = 164,
                                  .closeButton = {328, 162},
                                  .hasHelpButton = true}) {}

bool PopulationDialog::init() {
    if (!PanelDialog::init())
        return false;
    const Civilization& civilization = *gameClient->getShownCivilization();
    addBadges(getContent(), civilization);
    if (civilization.getStatsCounted().getPopulation() > 0)
        addTable(getContent(), civilization);
    else
        addText(getContent(), __("YOU_HAVE_NO_WORKERS"), {});
    return true;
}

void PopulationDialog::showHelp() {
    ExplainerDialog::create(getDialogManager(), Topic::Population)->open();
}

} // namespace zelvane::civ
