/*
 * Builds the picture of a page and fades it in and out. `init` makes the words and the button
 * first, because the measured size of the words decides where both go and how deep the dark band
 * at the edge is. Arrows and ripples are only made there; `pointAt` puts them on their things and
 * has to be called again when those move. Lengths are reckoned in design units and turned into
 * screen lengths on the way to a node.
 */
#include "tutorial/PageView.h"

#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "tutorial/Spotlight.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pointers.h"
#include "view/pictures/Teachers.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace zelvane::civ {

using engine::Node;
using engine::Point;
using engine::Size;

namespace {

// From the upper left corner of the words
constexpr Place TEACHER{.at = {55, -55}, .scale = TEACHER_SCALE};
constexpr Place BUBBLE{.at = {142, -55}};
constexpr Place SPEECH{.at = {170, -53}, .anchor = Anchor::LEFT};
constexpr float TEACHER_HEIGHT = 110;
constexpr float BELOW_TEACHER = 14;

constexpr float MARGIN = 26;
/// A column begins below the rings, but further up if it would reach down to the hand.
constexpr float COLUMN_TOP = 132;
constexpr float ABOVE_HAND = 232;
constexpr float BUTTON_Y = 50;
constexpr float BUTTON_SCALE = 0.9f;
/// What a row leaves free for the button at its right end.
constexpr float BUTTON_ROOM = 230;
/// The band's picture fades over this share of its length.
constexpr float FADING_SHARE = 0.22f;

constexpr float CAPTION_GAP = 8;
constexpr float BESIDE_EDGE = 4;
constexpr Size PLATE_RIM{90, 12};

constexpr float FADE_SECONDS = 0.25f;
/// The words of the page before have faded by then.
constexpr float SECONDS_BEFORE_WORDS = 0.15f;

Size getUnits(const Node& node) {
    return node.getContentSize() * (1 / scaled(1));
}

void stretch(Node& picture, Size units) {
    const Size own = getUnits(picture);
    picture.setScale(units.width / own.width, units.height / own.height);
}

const char* getArrowPicture(float length) {
    if (length < 150)
        return "civ/arrow_gold.png";
    return length < 225 ? "civ/arrow_gold_long.png" : "civ/arrow_gold_long2.png";
}

/// The point of a caption that touches the end of an arrow which leads this way.
Point getAnchorAgainst(Point way) {
    // `way` has length 1. Beyond about 53 degrees from the vertical the caption hangs on the
    // middle of its side, else on its lower or upper edge. A bearing of 30 gives x = 0.5 - 0.5 *
    // 0.7 = 0.15 on the lower edge, so the greater part of the caption lies to the right.
    if (std::abs(way.x) > 0.8f)
        return way.x > 0 ? Anchor::LEFT : Anchor::RIGHT;
    return {std::clamp(0.5f - way.x * 0.7f, 0.0f, 1.0f), way.y > 0 ? 0.0f : 1.0f};
}

/// Slides a caption inwards if the edge of the screen would cut its words.
void keepOnScreen(const Node& words) {
    Node& caption = *words.getParent();
    // Undoes the last shift, or the next would be measured from the shifted place.
    caption.setPositionX(0);
    const engine::Rect box = words.getBoundingBox();
    const float left = caption.convertToWorldSpace(box.getOrigin()).x;
    // With the left end at -20 and the limit at 4 the shift is 24; a caption that fits stays at 0.
    // The words must be narrower than the screen less both edges, since `std::clamp` needs a lower
    // bound that is not above the upper.
    caption.setPositionX(std::clamp(0.0f, onScreen(Anchor::LEFT, {BESIDE_EDGE, 0}).x - left,
                                    onScreen(Anchor::RIGHT, {-BESIDE_EDGE, 0}).x - left - box.width));
}

} // namespace

PageView::PageView(const Page& page, std::function<void()> buttonTapped)
    : page(page), buttonTapped(std::move(buttonTapped)) {}

bool PageView::init() {
    setOpacity(0);
    veil = addVeil(*this, "bg_dialog_dark.png");
    // The band is added to the view later, so it takes the higher z to keep the words above it.
    content = addGroup(*this, {.z = 1});
    Node& words = *addWords();
    if (page.button != Page::NO_BUTTON)
        addButton();
    if (page.side == Page::LEFT || page.side == Page::RIGHT)
        layOutColumn(words);
    else
        layOutRow(words);

    Node* pointers = addGroup(*content);
    pointers->setGlobalOrder(Spotlight::POINTERS);
    ripples = addRipples(*pointers, {});
    for (const Note& note : page.notes)
        notes.push_back(put(*pointers, addNote(note), {}));
    return true;
}

// The words

Node* PageView::addWords() {
    Node* words = addGroup(*content, {.anchor = Anchor::TOP_LEFT});
    Node* lines = addGroup(*words);
    Size size;
    if (page.speech) {
        addPicture(*lines, getTeacherAvatar(gameClient->getMatch()->getMissionId()), TEACHER);
        addPicture(*lines, "civ/speak_light.png", BUBBLE);
        size = {SPEECH.at.x + getUnits(*addText(*lines, __(page.speech), SPEECH)).width, TEACHER_HEIGHT};
    }
    if (page.text) {
        const float top = page.speech ? TEACHER_HEIGHT + BELOW_TEACHER : 0;
        const Size text =
            getUnits(*addText(*lines, __(page.text), {.at = {0, -top}, .anchor = Anchor::TOP_LEFT}));
        size = {std::max(size.width, text.width), top + text.height};
    }
    // The lines were laid downwards from 0; lifting them by the full height brings them into the
    // box of `words`, which starts at its lower left corner.
    lines->setPositionY(scaled(size.height));
    words->setContentSize(size * scaled(1));
    words->setName(WORDS);
    return words;
}

void PageView::addButton() {
    button = createTextButton("red", __(page.button == Page::NEXT ? "NEXT" : "OK"), buttonTapped);
    button->setName(BUTTON);
    // Stays dead until `setShown` has faded the content in. The qualified call runs the version of
    // `Widget`, not an override in `Button`.
    button->Widget::setEnabled(false);
    put(*content, button, {.scale = BUTTON_SCALE});
}

void PageView::layOutColumn(Node& words) {
    const Size screen = getScreenUnits();
    const Size size = getUnits(words);
    const float left = page.side == Page::LEFT ? MARGIN : screen.width - MARGIN - size.width;
    // On a screen 640 high a column starts at 508. With a card and words 300 high it is lifted to
    // 232 + 300 = 532, so that its foot stays above the hand.
    const float top = std::max(screen.height - COLUMN_TOP, page.card ? ABOVE_HAND + size.height : 0);
    words.setPosition(onScreen(Anchor::BOTTOM_LEFT, {left, top}));
    if (button)
        button->setPosition(onScreen(Anchor::BOTTOM_LEFT, {left + size.width / 2, BUTTON_Y}));
    addBand(size.width + MARGIN);
}

/// The button stands beside the words if they leave room for it, else at the lower edge.
void PageView::layOutRow(Node& words) {
    const Size screen = getScreenUnits();
    const Size size = getUnits(words);
    const bool isButtonBeside =
        button && size.width > 0 && size.width + BUTTON_ROOM + 2 * MARGIN <= screen.width;
    // How far the band must reach from its edge. Only a button under words at the lower edge adds
    // a strip of 100; with words at the top, a button that is not beside them stands at the
    // opposite edge, outside the band.
    const float depth =
        size.height + (button && page.side == Page::BOTTOM && !isButtonBeside ? 2 * BUTTON_Y : MARGIN);
    const float width = size.width + (isButtonBeside ? BUTTON_ROOM : 0);
    words.setPosition(
        onScreen(Anchor::BOTTOM, {-width / 2, page.side == Page::TOP ? screen.height - MARGIN : depth}));
    const float besideY =
        page.side == Page::TOP ? screen.height - std::max(MARGIN + size.height / 2, BUTTON_Y) : BUTTON_Y;
    // Words and button are centred as one block: words 400 wide span -315 to 85, and the button's
    // middle is at 213, halfway between 85 + 26 and the block's end at 315.
    if (button)
        button->setPosition(onScreen(
            Anchor::BOTTOM, isButtonBeside ? Point{(size.width + MARGIN) / 2, besideY} : Point{0, BUTTON_Y}));
    addBand(std::max(depth, 2 * BUTTON_Y));
}

/// The picture fades to its left; it is turned so that its right end lies on the edge of the screen.
void PageView::addBand(float depth) {
    struct Edge {
        Point middle;
        float rotation;
    };
    // In the order of `Page::Side`
    constexpr Edge EDGES[] = {
        {Anchor::LEFT, 180}, {Anchor::RIGHT, 0}, {Anchor::TOP, 270}, {Anchor::BOTTOM, 90}};
    const Edge& edge = EDGES[page.side];
    Node* band = addPicture(*this, "civ/help_bg.png", {.from = edge.middle, .anchor = Anchor::RIGHT});
    band->setRotation(edge.rotation);
    const Size screen = getScreenUnits();
    const bool isColumn = page.side == Page::LEFT || page.side == Page::RIGHT;
    // The picture's own length runs across the band, so the depth goes into its width. For a depth
    // of 130 it is 156 / 0.78 = 200 long, and the 44 that fade lie beyond the words.
    stretch(*band,
            {(depth + MARGIN) / (1 - FADING_SHARE), (isColumn ? screen.height : screen.width) + MARGIN});
}

// Pointing

Node* PageView::addNote(const Note& note) {
    Node* group = Node::create();
    const float angle = note.bearing * std::numbers::pi_v<float> / 180;
    const Point way{std::sin(angle), std::cos(angle)};
    Node* arrow = addPicture(*group, getArrowPicture(note.length), {.z = 1, .anchor = Anchor::BOTTOM});
    arrow->setRotation(note.bearing);
    arrow->setScaleY(note.length / getUnits(*arrow).height);
    if (!note.caption)
        return group;
    // A group apart from the arrow, so that `keepOnScreen` can slide words and plate together
    // while the tip stays put.
    Node* caption = addGroup(*group);
    Node* words = addText(*caption, __(note.caption), {.z = 1, .color = Palette::GOLD});
    const Size size = getUnits(*words);
    // From the touching point to the middle, as a share of the size. Straight up with length 105
    // and words 20 high, the middle lies at 105 + 8 + 10 = 123.
    const Point inwards = Anchor::CENTER - getAnchorAgainst(way);
    const Point middle =
        way * (note.length + CAPTION_GAP) + Point{inwards.x * size.width, inwards.y * size.height};
    words->setPosition(scaled(middle));
    words->setName(WORDS);
    stretch(*addPicture(*caption, "civ/help_bg_middle.png", {.at = middle}),
            {size.width + PLATE_RIM.width, size.height + PLATE_RIM.height});
    return group;
}

void PageView::pointAt(const Node* target, const FindThing& findThing) {
    moveOnto(*ripples, target);
    for (size_t index = 0; index < notes.size(); ++index) {
        moveOnto(*notes[index], findThing(page.notes[index].thing), page.notes[index].tip);
        if (const Node* words = notes[index]->findByName(WORDS))
            keepOnScreen(*words);
    }
}

// Fading

void PageView::setShown(bool isShown) {
    const auto enableButton = [this](bool isEnabled) {
        if (!button)
            return;
        button->Widget::setEnabled(isEnabled);
        button->setGlobalOrder(isEnabled ? float(Spotlight::TOUCHABLE) : 0);
    };
    enableButton(false);
    stopAllActions();
    // Also drops a pending `enableButton(true)` from an earlier fade, which would otherwise revive
    // the button of a hidden page.
    content->stopAllActions();
    runAction(engine::fadeTo(FADE_SECONDS, isShown ? 255 : 0));
    if (!isShown)
        return;
    content->setOpacity(0);
    content->runAction(engine::sequence(engine::delay(SECONDS_BEFORE_WORDS), engine::fadeIn(FADE_SECONDS),
                                        engine::call([enableButton] { enableButton(true); })));
}

void PageView::vanish() {
    // Has to come before the removal is scheduled, because it stops all actions of the view. For
    // the same reason `setShown` must not be called afterwards.
    setShown(false);
    Node* glass = addGroup(*this);
    glass->setGlobalOrder(Spotlight::POINTERS);
    glass->addTouchListener({.began = [](const engine::Touch&) { return true; }});
    runAction(engine::sequence(engine::delay(FADE_SECONDS), engine::removeSelf()));
}

} // namespace zelvane::civ
