/*
 * Shows one seat and turns taps and typing into changes of it. The seat number is the link to the
 * player: face, name, level and colour are read anew when they are drawn, so the owner changes the
 * Seating first and calls refresh afterwards. A tap on the face of a taken seat is handled here,
 * while filling and vacating go out through requests. Typed text arrives from the edit box, is
 * stored with each change and is drawn by the name label, with a caret beside it.
 */
#include "dialogs/setup/ButtonSelectPlayer.h"

#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "game/Seating.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr float RING_SCALE = 1.6f;
// Five per cent above RING_SCALE. The face and the colour dot are children of the ring and grow
// with it.
constexpr float PRESSED_RING_SCALE = 1.68f;
constexpr Place FACE{.at = {53, 53}, .scale = 0.64f, .z = 1};
constexpr Place COLOR_DOT{.at = {86, 74}, .scale = 0.9f, .z = 2};
constexpr Place REMOVE_BUTTON{.at = {48, -40}, .scale = 0.9f, .z = 2};
constexpr Place PLATE{.at = {0, -98}, .z = 1};
constexpr engine::Size PLATE_SIZE{152, 42};
constexpr float NAME_SCALE = 0.88f;
constexpr float NAME_WIDTH = 134;
constexpr Place LEVEL{.at = {0, -36}, .scale = 0.7f, .color = Palette::GOLD};
constexpr int REPLACED_NAME_OPACITY = 90;
constexpr float CARET_GAP = 3;
constexpr float CARET_LENGTH = 0.11f;

// In seconds
constexpr float FACE_FADE_TIME = 0.3f;
constexpr float PLATE_FADE_TIME = 0.2f;
constexpr float CARET_BLINK_TIME = 0.4f;

} // namespace

ButtonSelectPlayer::ButtonSelectPlayer(int seat, Requests requests)
    : seat(seat), requests(std::move(requests)) {}

bool ButtonSelectPlayer::init() {
    setSeat(seat);
    addRing();
    addFace();
    // An empty group holds the place and depth, so refreshColor can swap the picture inside it.
    colorDot = addGroup(*ring, COLOR_DOT);
    refreshColor();
    addPlate();
    removeButton = put(*this, createButton("remove_button", [this] { removeTapped(); }), REMOVE_BUTTON);
    removeButton->setName(REMOVE);
    // Needs the remove button, the labels, the caret and the edit box, so it comes after they are
    // made.
    showOccupant();
    if (!Seating::isTaken(seat))
        plate->setOpacity(0);
    return true;
}

void ButtonSelectPlayer::setSeat(int value) {
    seat = value;
    // The node's name follows the seat, so a search by name finds the button that now stands for
    // it.
    setName(NodeName::seat(seat));
}

// The look

void ButtonSelectPlayer::addRing() {
    engine::Button* button = engine::Button::create("civ/ring.png", "civ/ring_hover_strong.png");
    // The face hides the ring, so a press shows in its size.
    button->setTouchHandler([this](Node*, engine::TouchKind kind) {
        // A moving finger changes nothing. After the start of a press, any other kind of touch
        // event restores the size, but only Ended counts as a tap.
        if (kind != engine::TouchKind::Moved)
            ring->setScale(kind == engine::TouchKind::Began ? PRESSED_RING_SCALE : RING_SCALE);
        if (kind == engine::TouchKind::Ended)
            ringTapped();
    });
    ring = put(*this, button, {.scale = RING_SCALE});
    ring->setName(RING);
}

// Points `face` at a new picture and leaves the old one in the ring, so refresh arranges the old
// one's removal first.
void ButtonSelectPlayer::addFace() {
    face = addPicture(
        *ring, Seating::isTaken(seat) ? CivPersistentData::getPlayerAvatar(seat) : "avatars/add.png", FACE);
}

void ButtonSelectPlayer::addPlate() {
    const engine::Size size{scaled(PLATE_SIZE.width), scaled(PLATE_SIZE.height)};
    plate = addGroup(*this, PLATE);
    Node* picture = addPicture(*plate, "civ/input.png", {});
    // Width and height are stretched separately, so the picture fills the plate whatever its own
    // proportions.
    picture->setScale(size.width / picture->getContentSize().width,
                      size.height / picture->getContentSize().height);
    nameLabel = addText(*plate, "", {});
    levelLabel = addText(*plate, "", LEVEL);

    caret = addGroup(*plate);
    addUprightLine(*caret, CARET_LENGTH, {});
    caret->setVisible(false);

    nameBox = put(*plate, engine::EditBox::create(size), {});
    nameBox->setName(NAME);
    nameBox->setMaximumLength(Seating::LONGEST_NAME);
    nameBox->setDelegate(this);
}

void ButtonSelectPlayer::showOccupant() {
    removeButton->setVisible(Seating::isTaken(seat));
    nameBox->setEnabled(Seating::isPerson(seat));
    // An empty seat keeps its last name and level, so the text does not vanish before the plate
    // has faded out.
    if (Seating::isTaken(seat)) {
        showName(TextStat::getName(Seating::getName(seat), seat));
        showLevel();
    }
}

void ButtonSelectPlayer::showLevel() {
    levelLabel->setVisible(!Seating::isPerson(seat));
    if (levelLabel->isVisible())
        levelLabel->setText(replacePlaceholder(__("COMPUTER_LEVEL_%d"), "%d", Seating::getLevel(seat)));
}

void ButtonSelectPlayer::showName(const std::string& name) {
    nameLabel->setText(name);
    nameLabel->setColor(Seating::isPerson(seat) ? Palette::CREAM : Palette::GOLD);
    nameLabel->setOpacity(255);
    // A longer name may have left a smaller scale behind, so the width is measured from the full
    // scale again.
    nameLabel->setScale(NAME_SCALE);
    shrinkToWidth(*nameLabel, NAME_WIDTH);
    // The name is centred, so the caret stands half its drawn width to the right: 40 for a width
    // of 80, plus the gap.
    caret->setPositionX(nameLabel->getBoundingBox().width / 2 + scaled(CARET_GAP));
}

void ButtonSelectPlayer::refresh() {
    // The old face stays opaque for 0.3 s while the new one fades in above it, then goes. From
    // here on `face` is the new one, whose fade makes isChangingFace true.
    face->runAction(engine::sequence(engine::delay(FACE_FADE_TIME), engine::removeSelf()));
    addFace();
    face->setOpacity(0);
    face->runAction(engine::fadeIn(FACE_FADE_TIME));
    showOccupant();
    fadePlate(Seating::isTaken(seat), PLATE_FADE_TIME);
}

void ButtonSelectPlayer::refreshColor() {
    colorDot->removeAllChildren();
    if (Seating::isTaken(seat))
        addPicture(*colorDot, "civ/player_" + Seating::getColor(seat) + ".png", {});
}

void ButtonSelectPlayer::fadePlate(bool isShown, float seconds) {
    // A fade in the other direction may still be running and would compete for the opacity.
    plate->stopAllActions();
    plate->runAction(isShown ? engine::fadeIn(seconds) : engine::fadeOut(seconds));
}

// Taps

void ButtonSelectPlayer::ringTapped() {
    if (isChangingFace())
        return;
    // The owner asks who shall sit here and calls refresh once that is settled.
    if (!Seating::isTaken(seat))
        return requests.fill(*this);
    Seating::showNextFace(seat);
    refresh();
}

void ButtonSelectPlayer::removeTapped() {
    if (!isChangingFace())
        requests.vacate(*this);
}

// Typing

void ButtonSelectPlayer::onEditingBegan(engine::EditBox* box) {
    // A default name would leave no room for a letter, so the first one takes its place.
    const bool isReplaced = Seating::hasDefaultName(seat);
    box->setText(isReplaced ? "" : Seating::getName(seat));
    // The default name stays faintly visible, at 90 of 255, while the box itself is empty. The
    // first change of text draws it in full again.
    nameLabel->setOpacity(isReplaced ? REPLACED_NAME_OPACITY : 255);
    caret->setVisible(true);
    caret->setOpacity(255);
    caret->runAction(engine::repeatForever(
        engine::sequence(engine::fadeOut(CARET_BLINK_TIME), engine::fadeIn(CARET_BLINK_TIME))));
}

void ButtonSelectPlayer::onTextChanged(engine::EditBox*, const std::string& text) {
    // The label gets only what can be drawn, but the text is stored as typed.
    const std::string shown = TextStat::getDrawnName(text);
    // A name of which nothing can be shown is none.
    CivPersistentData::setPlayerName(seat, shown.empty() ? "" : text);
    // The caret follows a blank, too.
    showName(text.ends_with(' ') ? shown + ' ' : shown);
}

void ButtonSelectPlayer::onEditingEnded(engine::EditBox*) {
    caret->stopAllActions();
    caret->setVisible(false);
    // Comes before showOccupant, which reads the name again and would otherwise draw an empty one.
    Seating::nameTheNameless();
    showOccupant();
}

} // namespace zelvane::civ
