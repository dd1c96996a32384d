/*
 * Lets the player pick a seat from a drawer of faces, each lying on a ring button that closes the
 * dialog and reports its seat. The drawer starts outside the left edge; `show` moves it in and
 * `hide` moves it back to the same place. A copy of the active player's portrait lies above it and
 * fades as the drawer leaves.
 */
#include "dialogs/overview/ChangeCivDialog.h"

#include "framework/TapHandler.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "view/hud/HudPlaces.h"
#include "view/pictures/PlayerAvatar.h"

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr Place DRAWER{.at = {-300, 0}, .from = Anchor::BOTTOM_LEFT, .z = 5};
constexpr float SLIDE_TIME = 0.3f;

// In the drawer
constexpr Place LEATHER{.at = {-60, 268.5f}};
constexpr Place RULE{.at = {50, 430}};
constexpr Point FIRST_SEAT{50, 350};
constexpr float SEAT_STEP = 110;
constexpr float SEAT_STEP_OF_FOUR = 90;
constexpr float FACE_SCALE = 0.65f;

// One round takes 0.08 + 0.16 + 0.08 = 0.32 seconds. The middle turn covers twice the angle in
// twice the time, and ending at 0 lets the rounds join without a jump.
ActionPtr wobble() {
    constexpr float ANGLE = 2;
    constexpr float TIME = 0.08f;
    return repeatForever(sequence(rotateTo(TIME, -ANGLE), rotateTo(2 * TIME, ANGLE), rotateTo(TIME, 0)));
}

} // namespace

ChangeCivDialog::ChangeCivDialog(DialogManager* dialogManager, Chosen chosen)
    : Dialog(dialogManager, DialogBackground::Plain, false), chosen(std::move(chosen)) {}

bool ChangeCivDialog::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    drawer = addGroup(*this, DRAWER);
    Node* leather = addPicture(*drawer, "civ/card_part_dialog.png", LEATHER);
    leather->setRotation(180);
    leather->setScaleY(1.4f);
    addPicture(*drawer, "civ/hr.png", RULE)->setScaleX(0.3f);
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat)
        addSeat(seat);
    portrait = put(*this, PlayerAvatar::create(gameClient->getActivePlayer(), {.hasDot = false}),
                   HudPlace::PORTRAIT);
    portrait->setScale(FACE_SCALE);
    return true;
}

void ChangeCivDialog::addSeat(int seat) {
    const Match& match = *gameClient->getMatch();
    // Seats go downwards from y = 350. Three of them stand at 350, 240 and 130; a full match needs
    // the smaller step and gets 350, 260, 170 and 80.
    const float step = gameClient->getPlayersCount() == Match::MAX_PLAYERS ? SEAT_STEP_OF_FOUR : SEAT_STEP;
    const Point at = FIRST_SEAT - Point{0, step * float(seat)};
    Button* ring = put(*drawer, Button::create("civ/ring.png", "civ/ring_hover_strong.png"), {.at = at});
    ring->setName(getButtonName(seat));
    ring->setTouchHandler(onTap([this, seat](Node*) {
        close();
        chosen(seat);
    }));
    Node* face =
        put(*drawer, PlayerAvatar::create(match.getPlayer(seat)), {.at = at, .scale = FACE_SCALE, .z = 1});
    if (match.isOnline() && !match.isEnded() && seat == match.getCurrentPlayerPos())
        face->runAction(wobble());
}

void ChangeCivDialog::show(std::function<void()> shown) {
    onShowStart();
    drawer->runAction(sequence(moveTo(SLIDE_TIME, onScreen(Anchor::BOTTOM_LEFT)),
                               call([this] { onShowEnd(); }), call(std::move(shown))));
}

void ChangeCivDialog::hide(std::function<void()> hidden) {
    onCloseStart();
    portrait->runAction(fadeOut(SLIDE_TIME));
    // Closing can begin while the drawer is still sliding in. Without this stop the two moves
    // would compete, and `onShowEnd` could still run during the closing.
    drawer->stopAllActions();
    drawer->runAction(sequence(moveTo(SLIDE_TIME, HudPlace::inWorld(DRAWER)), call([this] { onCloseEnd(); }),
                               call(std::move(hidden))));
}

bool ChangeCivDialog::onTouchBegan(const Touch&) {
    close();
    return true;
}

} // namespace zelvane::civ
