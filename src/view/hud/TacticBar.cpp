/*
 * Draws the units of the current tactic and a badge with the number of armies. A change of card
 * goes through the slide of the base class, which calls `drawCard`; a change of the number alone
 * makes the badge shrink and pop up again. `badge` and `count` belong to the drawn bar and are
 * replaced with each drawing, so `drawCard` has to run before the badge can be animated.
 */
#include "view/hud/TacticBar.h"

#include "framework/Language.h"
#include "game/component/TacticCard.h"
#include "game/player/Civilization.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"
#include "view/pictures/UnitPictures.h"

#include <algorithm>
#include <utility>

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr Point WAY_OUT{0, 100};
constexpr Place NO_TACTIC{.at = {102, 27}, .scale = 0.7f, .color = Palette::GOLD};
constexpr Place UNIT{.at = {0, 27}, .scale = 0.9f};
constexpr Place BADGE{.at = {5, 25}, .z = 1};
constexpr Place COUNT{.at = {19, 19}, .scale = 0.7f, .color = Palette::GOLD};

struct Row {
    float first;
    float step;
};
/// For up to two, three and four units.
constexpr Row ROWS[] = {{80, 45}, {55, 45}, {45, 38}};

void addUnits(Node& bar, const Card& tactic) {
    const std::vector<std::string> units = getArmyPictures(tactic, CardSize::Small);
    // Three units take row 1 and stand at 55, 100 and 145. A lone unit uses the row for two, and
    // more than four would go on with the step of 38.
    const Row& row = ROWS[std::clamp(int(units.size()), 2, 4) - 2];
    float x = row.first;
    for (const std::string& unit : units) {
        addPicture(bar, unit, UNIT.movedBy({x, 0}));
        x += row.step;
    }
}

} // namespace

TacticBar::TacticBar(Tapped tapped) : SlidingCard(WAY_OUT, 0, std::move(tapped)) {}

void TacticBar::refresh(Motion motion) {
    // Goes first, as it may redraw the bar, which brings `armies` up to date, or start a slide,
    // which `isLeaving` then tells.
    SlidingCard::refresh(motion);
    const int now = getShownCivilization().getTacticMultiply();
    // During a slide `armies` stays as it is, since `drawCard` will read the number anew.
    if (isLeaving() || std::exchange(armies, now) == now)
        return;
    badge->stopAllActions();
    // The text changes while the badge has scale 0 and can't be seen. With no armies left, the
    // shrinking takes 0.2 seconds instead of 0.1, and `writeArmies` then hides the badge.
    badge->runAction(sequence(scaleTo(armies > 0 ? 0.1f : 0.2f, 0), call([this] { writeArmies(); }),
                              scaleTo(0.17f, 1.7f), scaleTo(0.07f, 1)));
}

Card* TacticBar::getCard() const {
    return getShownCivilization().getTactic();
}

void TacticBar::drawCard(Node& slide, const Card* card) {
    Node* bar = put(slide, createButton("civ/tactic", [this] { reportTap(); }), {});
    bar->setName(NodeName::TACTIC);
    if (card)
        addUnits(*bar, *card);
    else
        addText(*bar, __("NO_TACTIC"), NO_TACTIC);
    badge = addPicture(*bar, "civ/brown_circle.png", BADGE);
    count = addText(*badge, "", COUNT);
    armies = getShownCivilization().getTacticMultiply();
    writeArmies();
}

void TacticBar::writeArmies() {
    count->setText("x" + std::to_string(armies));
    badge->setVisible(armies > 0);
}

} // namespace zelvane::civ
