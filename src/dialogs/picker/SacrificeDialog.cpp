/*
 * Lets the player on turn pick units from a strip of columns and shows what the pick is worth. The
 * columns work on `units` directly and call `refreshSum` after a change, which asks the
 * civilization for the strengths again. The sum has two layouts, a plain total and a longer one
 * with the share of the armies; whether `tacticLabel` is null tells which one stands. `addColumns`
 * creates the `sum` group, so it must run before `addSum` fills it.
 */
#include "dialogs/picker/SacrificeDialog.h"

#include "dialogs/picker/StockColumn.h"
#include "engine/ScrollView.h"
#include "framework/Language.h"
#include "game/component/TacticCard.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Motion.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"
#include "view/pictures/UnitPictures.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr engine::Point OK_BUTTON{160, -210};

// The sum and the strip of columns stand side by side, together in the middle.
constexpr float TOP = 194;
constexpr float SUM_WIDTH = 124;
constexpr float STRIP_HEIGHT = 366;
constexpr float COLUMN_WIDTH = 113;
constexpr int COLUMNS_IN_SIGHT = 5;
/// When the strip scrolls, so that the next column peeps in.
constexpr float NARROW_COLUMN_WIDTH = 105;
constexpr float DIVIDER_LENGTH = 1.3f;

// A column, from its plus
constexpr float PLUS_HEIGHT = 311;
constexpr Place UNIT{.at = {-45, -36}, .scale = 0.7f, .anchor = Anchor::TOP_LEFT};
constexpr engine::Point ERA_ON_UNIT{35, -40};
constexpr float ERA_SCALE = 1.3f;
constexpr Place STRENGTH{.at = {0, -227}, .scale = 0.8f};
constexpr StockColumn::Look COLUMN{.left = {.at = {35, -48}, .scale = 0.8f, .z = 1},
                                   .chosen = {.at = {0, -276}, .scale = 0.8f},
                                   .sign = "x"};

// The sum, from the middle of its upper edge
constexpr Place HEADING{.at = {0, -130}, .scale = 1.3f};
// `TOTAL` takes its scale from here, so `refreshSum` can use `TOTAL.scale` for either layout.
constexpr Place PLAIN_TOTAL{.at = {0, -198}, .scale = 1.15f};
constexpr Place UNITS{.at = {0, -72}, .scale = 0.8f, .color = Palette::GOLD};
constexpr Place UPPER_LINE{.at = {0, -110}};
constexpr Place ARMIES{.at = {0, -135}, .scale = 1.3f};
constexpr Place TACTIC_NAME{.at = {0, -180}, .scale = 0.85f};
// Lands at -72 - 165 = -237, between the tactic's name and the lower line, in the scale and colour
// of the units' number.
constexpr Place TACTIC = UNITS.movedBy({0, -165});
constexpr Place LOWER_LINE{.at = {0, -273}};
constexpr Place TOTAL = PLAIN_TOTAL.movedBy({0, -110});
constexpr float LINE_LENGTH = 0.5f;
constexpr float TACTIC_NAME_WIDTH = 112;
constexpr float TURN_OVER_SECONDS = 0.15f;

const Civilization& getCivilization() {
    return *gameClient->getMatch()->getCurrentPlayer()->getCivilization();
}

std::string describeStrength(int strength) {
    return TextStat::describe(strength, Stat::ATTACK);
}

std::string describeArmies(const SacrificeDialog::Units& units) {
    // Two armies read "x2". The count follows from the whole choice, so it has to be asked again
    // after each change.
    return "x" + std::to_string(getCivilization().getSacrificedTacticCount(units));
}

} // namespace

SacrificeDialog::SacrificeDialog(DialogManager* dialogManager, Units units, Chosen chosen)
    : PickerDialog(dialogManager, {.title = __("SACRIFICE_UNITS"),
                                   .scale = {1.25f, 1.25f},
                                   .ribbon = Ribbon::Wide,
                                   .ribbonY = 216,
                                   .closeButton = {336, 215}}),
      units(std::move(units)), chosen(std::move(chosen)) {}

bool SacrificeDialog::init() {
    if (!PickerDialog::init())
        return false;
    addColumns();
    addSum();
    addButtons(OK_BUTTON);
    return true;
}

// The columns

void SacrificeDialog::addColumns() {
    const Civilization::TechList& technologies = getCivilization().getMilitaryTechs();
    const int count = int(technologies.size());
    // With 7 technologies the step is 105 while the window stays 5 * 113 = 565 wide, so about 5.4
    // columns are in sight.
    const float step = count > COLUMNS_IN_SIGHT ? NARROW_COLUMN_WIDTH : COLUMN_WIDTH;
    const float width = std::min(count, COLUMNS_IN_SIGHT) * COLUMN_WIDTH;
    // Centres sum and strip as one block. For a width of 565 this is (124 - 565) / 2 = -220.5: the
    // sum reaches from -344.5 to there, the strip from there to 344.5.
    const float left = (SUM_WIDTH - width) / 2;
    sum = addGroup(getContent(), {.at = {left - SUM_WIDTH / 2, TOP}});
    addUprightLine(getContent(), DIVIDER_LENGTH, {.at = {left, TOP - STRIP_HEIGHT / 2}});

    auto* strip =
        put(getContent(), engine::ScrollView::create(), {.at = {left, TOP}, .anchor = Anchor::TOP_LEFT});
    // The scroll view takes its sizes and offsets through `scaled`, whereas the places of the
    // pieces on it are given in design units.
    strip->setContentSize({scaled(width), scaled(STRIP_HEIGHT)});
    // Uses the step and not the column width: 7 columns need 7 * 105 = 735, of which 565 show.
    strip->setInnerSize({scaled(count * step), scaled(STRIP_HEIGHT)});
    for (int column = 0; column < count; ++column) {
        if (column > 0)
            addUprightLine(*strip, DIVIDER_LENGTH, {.at = {column * step, STRIP_HEIGHT / 2}});
        addColumn(*strip, *technologies[column], (column + 0.5f) * step);
    }
    // Opens the strip at the first technology that has units, so the player need not scroll past
    // empty columns. If none has any, the strip stays at its start.
    const auto first =
        std::ranges::find_if(technologies, [](const auto& technology) { return technology->getUnits() > 0; });
    if (first != technologies.end())
        strip->scrollTo(scaled(float(first - technologies.begin()) * step));
}

void SacrificeDialog::addColumn(engine::Node& strip, const CivTechCard& technology, float x) {
    const Card& card = *technology.getCard();
    // The instance id is the key in `units` and in the question for the strength below. The card
    // id goes to the column separately; mixing up the two would count the choice under a wrong
    // key.
    const int id = card.getId();
    StockColumn* column = StockColumn::create({.id = card.getCardId(),
                                               .size = technology.getUnits(),
                                               .choice = units,
                                               .key = id,
                                               .changed = [this] { refreshSum(); }},
                                              COLUMN);
    put(strip, column, {.at = {x, PLUS_HEIGHT}});

    engine::Sprite* unit = addPicture(*column, getUnitPicture(card.getType(), CardSize::Large), UNIT);
    addPicture(*unit, "civ/era_" + std::to_string(card.getEra()) + ".png",
               {.at = getMiddleUnits(*unit) + ERA_ON_UNIT, .scale = ERA_SCALE});
    // What a single unit is worth without any army. It is coloured when that exceeds the strength
    // on its card.
    const int strength = getCivilization().getSacrificedAttack({{id, 1}}, false);
    engine::Label* label = addNumber(*column, describeStrength(strength), STRENGTH);
    if (strength > card.getAttackStrength())
        label->setColor(Palette::CHEAPER);
}

// The sum

void SacrificeDialog::addSum() {
    const Civilization& civilization = getCivilization();
    // Decides the layout: above 0 the total moves down to make room for units, armies and tactic.
    const int byArmies = civilization.getSacrificedTacticAttack(units);
    // Takes the old labels off the group, so each label pointer must be set again or cleared
    // below.
    sum->removeAllChildren();
    totalLabel = addNumber(*sum, describeStrength(civilization.getSacrificedAttack(units, true)),
                           byArmies > 0 ? TOTAL : PLAIN_TOTAL);
    totalLabel->setName(NodeName::CHOICE_TOTAL);
    if (byArmies == 0) {
        addText(*sum, __("SUM"), HEADING);
        // `refreshSum` recognises the plain layout by the null `tacticLabel`.
        unitsLabel = armiesLabel = tacticLabel = nullptr;
        return;
    }
    unitsLabel = addNumber(*sum, describeStrength(civilization.getSacrificedAttack(units, false)), UNITS);
    addLine(*sum, LINE_LENGTH, UPPER_LINE);
    armiesLabel = addText(*sum, describeArmies(units), ARMIES);
    // Reached only when armies add strength, which takes a tactic; the plain layout has returned
    // before.
    std::string name = civilization.getTactic()->getName();
    // Puts each word on its own line, since the sum is only 124 wide.
    std::ranges::replace(name, ' ', '\n');
    shrinkToWidth(*addText(*sum, name, TACTIC_NAME), TACTIC_NAME_WIDTH);
    tacticLabel = addNumber(*sum, describeStrength(byArmies), TACTIC);
    addLine(*sum, LINE_LENGTH, LOWER_LINE);
}

void SacrificeDialog::refreshSum() {
    const Civilization& civilization = getCivilization();
    const int byArmies = civilization.getSacrificedTacticAttack(units);
    // True when the choice has just gained its first army or lost its last. From 0 to 4, say, the
    // label is still null: true != false, and the sum is built anew.
    if ((byArmies > 0) != (tacticLabel != nullptr)) {
        addSum();
        // An earlier turn may still be running and would pull at the same scale.
        sum->stopAllActions();
        // Starts almost edge-on and widens to full size, so the new layout seems to turn over like
        // a card.
        sum->setScale(0.01f, 1);
        sum->runAction(engine::scaleTo(TURN_OVER_SECONDS, 1));
        return;
    }
    popText(*totalLabel, describeStrength(civilization.getSacrificedAttack(units, true)), *TOTAL.scale);
    // The labels below are null in the plain layout.
    if (byArmies == 0)
        return;
    popText(*unitsLabel, describeStrength(civilization.getSacrificedAttack(units, false)), *UNITS.scale);
    popText(*armiesLabel, describeArmies(units), *ARMIES.scale);
    popText(*tacticLabel, describeStrength(byArmies), *TACTIC.scale);
}

} // namespace zelvane::civ
