// The buttons that build, upgrade and destroy, with what these moves cost.
#include "dialogs/card/CardPanels.h"

#include "dialogs/card/ShownTechnology.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "view/kit/Backdrops.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

// Measured from the panel, not from the row: the button hangs on the panel itself, so it keeps its
// spot whichever of the two rows is used.
constexpr Place DESTROY{.at = {342, 404}};
// A farm or a mine has its store in the middle of the panel, so its row stands 64 lower.
constexpr Place ROW_BELOW_STORE{.at = {0, 96}};
constexpr Place ROW{.at = {0, 160}};

// From the row
constexpr Place LINE_ABOVE_ROW{.at = {214, 66}};
constexpr float LINE_LENGTH = 0.8f;
constexpr Place BUILD_ALONE{.at = {240, 0}};
constexpr Place BUILD_BESIDE_UPGRADE{.at = {160, 0}};
constexpr Place UPGRADE{.at = {334, 0}};
constexpr Place UPGRADE_ERA{.at = {226, 0}, .scale = 0.5f};
// Anchored at the right, so that prices of one and of two digits end at the same x beside the era.
constexpr Place UPGRADE_PRICE{.at = {290, 0}, .anchor = Anchor::RIGHT};
constexpr float UPGRADE_STEP = 28;
// From the build button
constexpr Place BUILD_PRICE{.at = {-44, 20}, .anchor = Anchor::RIGHT};
constexpr Place NEEDED_WORKER{.at = {-62, -20}, .scale = 0.9f};

bool isUnit(const Card& technology) {
    return technology.getKind() == Card::KIND_MILITARY;
}

/// Counts on the best action card of the hand, which the player will be offered.
void addPrice(Node& row, const Card& technology, CardMove move, int cost, int printedCost, Place place) {
    // The bonus may exceed the cost, hence the floor: a cost of 2 with a bonus of 3 gives 0, not
    // -1.
    const Civilization& civilization = *gameClient->getShownCivilization();
    const int price =
        std::max(0, cost - civilization.getMaxBonusFromActionCard(
                               technology.getKind(), move == CardMove::Upgrade ? Civilization::TO_UPGRADE
                                                                               : Civilization::TO_BUILD));
    // Being too dear outranks being cheaper. The price counts as cheaper when it lies below the
    // larger of the two costs, so a discount already contained in `cost` shows as well: with a
    // cost of 4, a printed cost of 5 and no bonus, 4 < 5 is coloured.
    if (civilization.getResourcesFor(technology) < price)
        place.color = Palette::TOO_DEAR;
    else if (price < std::max(cost, printedCost))
        place.color = Palette::CHEAPER;
    addText(row, std::to_string(price) + " *", place);
}

void addBuildButton(Node& row, TechCard* technology, const Place& place, const MoveHandler& tapped) {
    const Civilization& civilization = *gameClient->getShownCivilization();
    Brain& brain = *gameClient->getBrain();
    Player* player = gameClient->getActivePlayer();
    // Units and buildings have separate rules. A building is judged together with the best action
    // card of the hand.
    const bool isAllowed =
        isUnit(*technology)
            ? brain.canAddUnit(player, technology)
            : brain.canAddBuilding(
                  player, civilization.getBestActionCard(technology->getKind(), Civilization::TO_BUILD),
                  technology);
    // The bonus of an action card is left to addPrice, which takes it off this cost.
    const int cost = isUnit(*technology) ? civilization.getAddUnitCost(technology)
                                         : civilization.getAddBuildingCost(technology, nullptr);
    addMoveButton(row, CardMove::Build, isAllowed, place, tapped);
    // The price and the worker follow the button: beside an upgrade the price ends at x = 160 - 44
    // = 116, alone at 240 - 44 = 196.
    addPrice(row, *technology, CardMove::Build, cost, technology->getResourceCost(),
             BUILD_PRICE.movedBy(place.at));
    addPicture(row, "civ/content.png", NEEDED_WORKER.movedBy(place.at));
}

void addUpgradePrices(Node& row, const TechCard* technology, const std::vector<const Card*>& upgrades) {
    const Civilization& civilization = *gameClient->getShownCivilization();
    // Centres the lines on the row: two stand at 14 and -14, three at 28, 0 and -28. The list must
    // not be empty, since size() - 1 is unsigned and would wrap; addTechnologyButtons checks that
    // before it calls.
    Point line{0, UPGRADE_STEP * float(upgrades.size() - 1) / 2};
    for (const Card* upgrade : upgrades) {
        const int era = upgrade->getEra();
        const int cost = isUnit(*technology) ? civilization.getUpgradeUnitCost(technology, era)
                                             : civilization.getUpgradeBuildingCost(technology, nullptr, era);
        addPicture(row, "civ/era_" + std::to_string(era) + ".png", UPGRADE_ERA.movedBy(line));
        // The printed cost of an upgrade is the difference between the two cards: from 3 to 5 it
        // is 2, so paying 1 counts as cheaper.
        addPrice(row, *technology, CardMove::Upgrade, cost,
                 upgrade->getResourceCost() - technology->getResourceCost(), UPGRADE_PRICE.movedBy(line));
        line.y -= UPGRADE_STEP;
    }
}

} // namespace

void addTechnologyButtons(Node& panel, TechCard* technology, const MoveHandler& tapped) {
    Node& row = *addGroup(panel, technology->getKind() == Card::KIND_PRODUCTION ? ROW_BELOW_STORE : ROW);
    addLine(row, LINE_LENGTH, LINE_ABOVE_ROW);
    const std::vector<const Card*> upgrades = getShownUpgrades(*technology);
    addBuildButton(row, technology, upgrades.empty() ? BUILD_ALONE : BUILD_BESIDE_UPGRADE, tapped);
    if (!upgrades.empty()) {
        // One button serves all the upgrades, and whether it may be used is asked for the era of
        // the first in the list.
        addMoveButton(row, CardMove::Upgrade, canUpgradeShown(technology, upgrades.front()->getEra()),
                      UPGRADE, tapped);
        addUpgradePrices(row, technology, upgrades);
    }
    // Without people on the card there is nothing to destroy, and the button is left out.
    if (countShownPeople(*technology) > 0)
        addMoveButton(panel, CardMove::Destroy, canDestroyShown(technology), DESTROY, tapped);
}

} // namespace zelvane::civ
