/*
 * Lays notes beside a card: bonuses and worker figures on the left, the picture on the right.
 * init() has to come first, as it makes the two groups that everything else is added to and hides
 * them behind the card. Once they are filled, slideOut() shows them, and slideBack() returns how
 * many seconds the way back takes, so that a caller can wait for it.
 */
#include "dialogs/card/SideNotes.h"

#include "game/component/Card.h"
#include "view/kit/Pieces.h"
#include "view/pictures/BuildingIconFactory.h"

namespace zelvane::civ {

using engine::Node;
using engine::Point;
using std::to_string;

namespace {

// From the card's lower left corner, when everything is out
constexpr Place TAB{.at = {-42, 400}, .scale = 0.8f};
// Each further bonus stands 160 lower: the first picture at 400, the second at 240.
constexpr Point TAB_STEP{0, -160};
constexpr Place TAB_LINE{.at = {-42, 354}, .scale = 0.6f};
constexpr Point TAB_LINE_STEP{0, -28};
constexpr float TAB_LINE_WIDTH = 78;
constexpr Place PICTURE{.at = {384, 400}};
constexpr Place FIGURE{.at = {-26, 120}};
constexpr Place OLD_FIGURE{.at = {-26, 72}};
// Makes room for the crate: the old figure moves from 72, where the crate stands, up to 120, and
// the other one from 120 to 168.
constexpr Point FIGURES_ABOVE_CRATE{0, 48};
constexpr Place CRATE{.at = {-98, 72}};
constexpr Place WORTH_OF_CRATE{.at = {-78, 72}, .anchor = Anchor::LEFT};

// For the left side; the right one mirrors them
constexpr Point BEHIND_CARD{170, 0};
// Points away from the card, so that a side swings a little too far out before it settles or goes
// back.
constexpr Point OVERSHOOT{-14, 0};
constexpr float SLIDE_SECONDS = 0.3f;
constexpr float BOUNCE_SECONDS = 0.15f;

Node* createPicture(const Card& card) {
    if (card.getKind() == Card::KIND_LEADER)
        return engine::Sprite::create("civ/leader_" + to_string(card.getCardId()) + ".png");
    return BuildingIconFactory::createIcon(card.getCardId());
}

void addLines(Node& side, const std::vector<BonusLine>& lines, Place place) {
    for (const BonusLine& line : lines) {
        engine::Label* label = addNumber(side, line.text, place);
        // Plain lines keep their colour. Of the rest, a saving gets the colour for cheaper and any
        // other tone the one for too dear.
        if (line.tone != BonusLine::PLAIN)
            label->setColor(line.tone == BonusLine::SAVING ? Palette::CHEAPER : Palette::TOO_DEAR);
        shrinkToWidth(*label, TAB_LINE_WIDTH);
        place = place.movedBy(TAB_LINE_STEP);
    }
}

void slide(Node& side, float direction, float toOvershoot, float toEnd, Point end) {
    // Drops a slide still under way, so that the new one starts from wherever the side is now
    // instead of competing with it.
    side.stopAllActions();
    // A direction of 1 is for the left side and -1 for the right, which mirrors both points.
    side.runAction(engine::sequence(engine::moveTo(toOvershoot, scaled(OVERSHOOT * direction)),
                                    engine::moveTo(toEnd, scaled(end * direction))));
}

} // namespace

bool SideNotes::init() {
    // The left group starts 170 to the right of its final place and the right group 170 to the
    // left, so both begin behind the card.
    left = addGroup(*this, {.at = BEHIND_CARD});
    right = addGroup(*this, {.at = BEHIND_CARD * -1});
    // They would shine through while the card fades.
    setVisible(false);
    return true;
}

void SideNotes::addBonuses(const std::vector<CardBonus>& bonuses) {
    Point shift;
    for (const CardBonus& bonus : bonuses) {
        // The temporary card only serves to choose the picture by kind and id.
        put(*left, createPicture(Card(bonus.source)), TAB.movedBy(shift));
        addLines(*left, bonus.lines, TAB_LINE.movedBy(shift));
        shift = shift + TAB_STEP;
    }
}

void SideNotes::addLegend(const Card& card) {
    // Technologies get the figures and then fall through to the picture; wonders and leaders get
    // just the picture, and other kinds nothing.
    switch (card.getKind()) {
    case Card::KIND_PRODUCTION:
    case Card::KIND_URBAN:
    case Card::KIND_MILITARY:
        addFigures(card);
        [[fallthrough]];
    case Card::KIND_WONDER:
    case Card::KIND_LEADER:
        put(*right, createPicture(card), PICTURE);
    }
}

void SideNotes::addFigures(const Card& technology) {
    // Only production cards have a store, so the others return before the crate and keep their
    // figures lower.
    const bool hasStore = technology.getKind() == Card::KIND_PRODUCTION;
    const Point shift = hasStore ? FIGURES_ABOVE_CRATE : Point{};
    const std::string type = to_string(technology.getType());
    put(*left, engine::Sprite::createWithFrame("worker_" + type + ".png"), FIGURE.movedBy(shift));
    put(*left, engine::Sprite::createWithFrame("worker_old_" + type + ".png"), OLD_FIGURE.movedBy(shift));
    if (!hasStore)
        return;
    addPicture(*left, "civ/storage.png", CRATE);
    addText(*left,
            technology.getType() == Card::TYPE_FARM
                ? "= " + to_string(technology.getFoodProduction()) + "@"
                : "= " + to_string(technology.getResourceProduction()) + "*",
            WORTH_OF_CRATE);
}

void SideNotes::slideOut() {
    setVisible(true);
    slide(*left, 1, SLIDE_SECONDS, BOUNCE_SECONDS, {});
    slide(*right, -1, SLIDE_SECONDS, BOUNCE_SECONDS, {});
}

float SideNotes::slideBack() {
    // With nothing to be seen there is nothing to wait for, hence 0.
    if (!isVisible() || left->getChildrenCount() + right->getChildrenCount() == 0)
        return 0;
    slide(*left, 1, BOUNCE_SECONDS, BOUNCE_SECONDS, BEHIND_CARD);
    slide(*right, -1, BOUNCE_SECONDS, BOUNCE_SECONDS, BEHIND_CARD);
    // Hides the notes once both parts of the slide are over: 0.15 seconds outwards and 0.15 back,
    // 0.3 in all.
    runAction(engine::after(2 * BOUNCE_SECONDS, [this] { setVisible(false); }));
    return 2 * BOUNCE_SECONDS;
}

} // namespace zelvane::civ
