// The panel of a building or a unit: the tabs of the eras, its people, their yield and its store.
#include "dialogs/card/CardPanels.h"

#include "dialogs/card/ShownTechnology.h"
#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "framework/Tab.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/player/LeaderEffects.h"
#include "view/kit/Backdrops.h"
#include "view/NodeNames.h"

#include <algorithm>
#include <optional>

namespace zelvane::civ {

using engine::Node;
using engine::Point;
using std::to_string;

namespace {

// The x on which the blocks and the lines of the panel are centred.
constexpr float AXIS = 214;
constexpr float LINE_LENGTH = 0.8f;

constexpr Place TABS{.at = {109, 477}};
constexpr Point TAB_STEP{70, 0};
constexpr Place TAB_ICON{.at = {34, 26}, .scale = 0.75f};
constexpr Place LINE_BELOW_TABS{.at = {AXIS, 449}};

/// The heights of the blocks. A foreign view has no buttons, so its blocks stand lower.
struct Heights {
    float people;
    // Lower than `people`, because this text stands alone, without figures and yield below it.
    float nobody;
    float store;
};
constexpr Heights OF_PRODUCTION{416, 376, 310};
// The store height of 0 is not used: fillTechnologyPanel adds a store for production cards alone.
constexpr Heights OF_OTHERS{366, 326, 0};
constexpr float FOREIGN_DROP = 50;
/// Makes room for a second line of yield.
constexpr float SECOND_YIELD_RISE = 20;

// From the caption of the people
constexpr Place FIGURES{.at = {0, -40}, .scale = 0.9f};
constexpr float FIGURE_STEP = 30;
// The widest that a row of figures may get, from the centre of the first to the centre of the
// last.
constexpr float FIGURES_WIDTH = 160;
constexpr Place YIELD{.at = {0, -78}};
constexpr Point YIELD_STEP{0, -34};

// From the line above the store
constexpr Place WORTH_OF_CRATE{.at = {0, -24}};
constexpr Place CRATES{.at = {0, -70}, .scale = 0.9f};
constexpr Point CRATE_STEP{30, 0};
constexpr Place STORED{.at = {0, -116}, .scale = 1.3f};
constexpr Place STORE_IS_EMPTY{.at = {0, -75}};
/// More crates or faces are given as a number.
constexpr int MOST_IN_A_ROW = 10;

// Tabs

Tab* addEraTab(Node& row, int era, bool isKnown) {
    // The era is also the column, so a missing era leaves its place to a disabled tab and the
    // others don't move up.
    Tab* tab = put(row, Tab::create(), {.at = TAB_STEP * float(era)});
    tab->setName(NodeName::ERA_TABS[era]);
    tab->setPictures("civ/tab_normal.png", "civ/tab_normal_hover.png", "civ/tab_selected.png",
                     "civ/tab_disabled.png", "civ/tab_disabled.png");
    tab->setEnabled(isKnown);
    addPicture(*tab, "civ/era_" + to_string(era) + (isKnown ? ".png" : "_disabled.png"), TAB_ICON);
    return tab;
}

// Casts each sibling to Tab without a check, so the parent of the tabs may hold nothing but tabs.
void selectOnly(const Node& tab) {
    for (const auto& other : tab.getParent()->getChildren())
        static_cast<Tab&>(*other).setSelected(other.get() == &tab);
}

// People

std::string describeAmount(int amount, const char* icon) {
    return "+" + to_string(amount) + " " + icon + " ";
}

std::string describePerTurn(int amount, const char* icon) {
    return describeAmount(amount, icon) + __("PER_TURN");
}

// Up to ten faces are drawn one by one, more are counted: 3 gives "+ >>> ", 11 gives "+11 > ". The
// number must not be negative, as it becomes the length of a string.
std::string describeHappiness(int faces) {
    return faces > MOST_IN_A_ROW ? describeAmount(faces, ">") : "+ " + std::string(size_t(faces), '>') + " ";
}

struct Yield {
    std::string text;
    // Stays empty for a line in the usual colour.
    std::optional<engine::Color> color{};
};

// The effect of the leader is negated, so `lost` is positive when the leader takes science away.
// Two people with 3 science each and an effect of -1 give 6 - 1 = 5 in the warning colour; an
// effect of +2 gives 8 without a colour.
Yield describeScience(const Card& building, int people) {
    const Civilization& city = *gameClient->getShownCivilization();
    const Card* leader = city.getLeader();
    const int lost =
        leader ? -LeaderEffects::getYieldFromCard(leader->getCardId(), Stat::SCIENCE, city, building) : 0;
    return {describePerTurn(people * building.getBonuses().getScience() - lost, "$"),
            lost > 0 ? std::optional(Palette::TOO_DEAR) : std::nullopt};
}

// Gives one entry for each line of text. Their number matters to addPeople, which raises the block
// when there are two. Types without a case of their own are described by their attack strength.
std::vector<Yield> describeYield(const Card& technology, int people) {
    const Stats& each = technology.getBonuses();
    switch (technology.getType()) {
    case Card::TYPE_FARM:
        return {{describePerTurn(people * technology.getFoodProduction(), "@")}};
    case Card::TYPE_MINE:
        return {{describePerTurn(people * technology.getResourceProduction(), "*")}};
    case Card::TYPE_LAB:
        return {describeScience(technology, people)};
    case Card::TYPE_LIBRARY:
        return {{describePerTurn(people * each.getCulture(), "#")}, describeScience(technology, people)};
    case Card::TYPE_RELIGION:
    case Card::TYPE_THEATER:
        return {{describePerTurn(people * each.getCulture(), "#")},
                {describeHappiness(people * each.getHappy())}};
    case Card::TYPE_ARENA:
        return {{describeAmount(people * each.getAttack(), "%")},
                {describeHappiness(people * each.getHappy())}};
    default:
        return {{describeAmount(people * technology.getAttackStrength(), "%")}};
    }
}

void addFigures(Node& block, const Card& technology, int people) {
    // A technology that has upgrades to offer gets the "old" figures.
    const std::string frame = (getShownUpgrades(technology).empty() ? "worker_" : "worker_old_") +
                              to_string(technology.getType()) + ".png";
    // Figures move closer together once they would exceed the width: 5 people keep the step of 30,
    // 9 people get 160 / 8 = 20. The inner max avoids a division by zero for a single one.
    const float step = std::min(FIGURE_STEP, FIGURES_WIDTH / float(std::max(people - 1, 1)));
    // Counts from the middle of the row: three figures stand at -30, 0 and 30.
    for (int index = 0; index < people; ++index)
        put(block, engine::Sprite::createWithFrame(frame),
            FIGURES.movedBy({step * (float(index) - float(people - 1) / 2), 0}));
}

void addPeople(Node& panel, const Card& technology, int people, float height) {
    // Comes before the block, whose height depends on the number of lines.
    const std::vector<Yield> yield = describeYield(technology, people);
    Node& block = *addGroup(panel, {.at = {AXIS, height + (yield.size() > 1 ? SECOND_YIELD_RISE : 0)}});
    addText(block, __(technology.getKind() == Card::KIND_MILITARY ? "SOLDIERS" : "WORKERS"), {});
    addFigures(block, technology, people);
    Place place = YIELD;
    for (const auto& [text, color] : yield) {
        // Set anew for each line, even to nothing, because `place` is carried on and would pass
        // the colour of one line to the next.
        place.color = color;
        addText(block, text, place);
        place = place.movedBy(YIELD_STEP);
    }
}

// The store of a farm or a mine

void addStore(Node& panel, const Card& technology, float height) {
    Node& block = *addGroup(panel, {.at = {AXIS, height}});
    addLine(block, LINE_LENGTH, {});
    const bool isFarm = technology.getType() == Card::TYPE_FARM;
    // The crates lie on the card as the shown player holds it, not on the Card. It is used without
    // a test for null, so the technology must be one that this player has.
    const int crates = findShownTechnology(technology, technology.getEra())->getStorage();
    if (crates == 0) {
        addText(block, __(isFarm ? "FARM_IS_EMPTY" : "MINE_IS_EMPTY"), STORE_IS_EMPTY);
        return;
    }
    // What one crate holds equals what one worker produces. With 2 each and 3 crates, the block
    // reads "2 * x", three crates, "6 *".
    const int worth = isFarm ? technology.getFoodProduction() : technology.getResourceProduction();
    const std::string icon = isFarm ? " @" : " *";
    addText(block, to_string(worth) + icon + " x", WORTH_OF_CRATE);
    // The number takes the spot of the crates but not their scale.
    if (crates > MOST_IN_A_ROW)
        addText(block, to_string(crates) + " x ;", {.at = CRATES.at});
    else
        addRow(block, "civ/storage.png", crates, CRATE_STEP, CRATES);
    addText(block, to_string(worth * crates) + icon, STORED);
}

} // namespace

// Makes a tab for each era, whether the player holds a card of this kind there or not. A tab
// without a card is disabled and gets no handler; the others report their card through `chosen`.
void addEraTabs(Node& panel, const Card& technology, const std::function<void(Card*)>& chosen) {
    Node& row = *addGroup(panel, TABS);
    for (int era = 0; era < int(std::size(NodeName::ERA_TABS)); ++era) {
        const CivTechCard* held = findShownTechnology(technology, era);
        Tab* tab = addEraTab(row, era, held != nullptr);
        tab->setSelected(era == technology.getEra());
        if (!held)
            continue;
        // Captures `chosen` and the card by value, since the handler outlives this call and its
        // reference parameters.
        tab->setSelectionHandler([chosen, card = held->getCard()](Node* sender, bool isNew) {
            // Also done on a repeated tap, so that the tapped tab stays selected. The sound and
            // the change of card follow only if the selection is new.
            selectOnly(*sender);
            if (!isNew)
                return;
            CivSoundManager::playTabChange();
            chosen(card);
        });
    }
    // Goes on the panel and not into the row, where selectOnly would take it for a tab.
    addPicture(panel, "civ/tab_hr.png", LINE_BELOW_TABS);
}

void fillTechnologyPanel(Node& panel, const Card& technology) {
    const bool hasStore = technology.getKind() == Card::KIND_PRODUCTION;
    const Heights& heights = hasStore ? OF_PRODUCTION : OF_OTHERS;
    // Taken off each height alike: a farm has its people at 416 and its store at 310 in the own
    // view, at 366 and 260 in a foreign one.
    const float drop = gameClient->isOwnView() ? 0 : FOREIGN_DROP;
    // Without people a single text replaces caption, figures and yield. The store is added in
    // either case, as it may hold crates that nobody works for.
    if (const int people = countShownPeople(technology))
        addPeople(panel, technology, people, heights.people - drop);
    else
        addText(panel, __(technology.getKind() == Card::KIND_MILITARY ? "NO_SOLDIERS" : "NO_WORKERS"),
                {.at = {AXIS, heights.nobody - drop}});
    if (hasStore)
        addStore(panel, technology, heights.store - drop);
}

} // namespace zelvane::civ
