/*
 * Lets the players of a match be seated, with one button for each seat, and keeps the result in
 * the Seating. A change is made there first and then drawn by showChange. The shuffle takes new
 * seats from the Seating, lets the taken buttons gather and spread out, and then ends in confirm,
 * just as the play button does. confirm is the one place that calls `seated`, and only when the
 * Seating finds nothing lacking.
 */
#include "dialogs/setup/SelectPlayerDialog.h"

#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/setup/ButtonSelectPlayer.h"
#include "dialogs/setup/SelectPlayerTypeDialog.h"
#include "engine/Director.h"
#include "game/Seating.h"
#include "view/kit/Buttons.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr const char* COLOR = "red";
constexpr engine::Point FIRST_SEAT{-240, 36};
constexpr float SEAT_STEP = 160;
constexpr Place BUTTONS{.at = {0, -188}};
constexpr float BUTTON_X = 130;
constexpr Place BUTTON_ICON{.at = {54, 50}};
constexpr Place BUTTON_CAPTION{.at = {154, 51}, .scale = 1.15f};
constexpr float CAPTION_WIDTH = 140;

// A shuffle, in seconds: the names fade, the faces gather, rest, and spread out again.
constexpr float FADE_TIME = 0.2f;
constexpr float MOVE_TIME = 0.2f;
constexpr float REST_TIME = 0.5f;
// Comes to 1.1 s; with SHUFFLE_TO_START the match is confirmed 1.6 s after the shuffle began.
constexpr float SHUFFLE_TIME = FADE_TIME + MOVE_TIME + REST_TIME + MOVE_TIME;
constexpr float SHUFFLE_TO_START = 0.5f;

// Seats 0 to 3 stand at x = -240, -80, 80 and 240, which centres the row.
engine::Point getSeatPlace(int seat) {
    return FIRST_SEAT + engine::Point{SEAT_STEP * float(seat), 0};
}

// The seat where the faces gather: with seats 0 and 2 taken it is 2. At least one seat must be
// taken, as the loop has no other end.
int findLastTakenSeat() {
    int seat = Seating::SEATS - 1;
    while (!Seating::isTaken(seat))
        --seat;
    return seat;
}

void moveToSeat(ButtonSelectPlayer& button, int seat) {
    // The button stands for its new seat before it moves. Its face travels along, while the colour
    // is refreshed only on arrival, when the plate is shown again.
    button.setSeat(seat);
    button.fadePlate(false, FADE_TIME);
    button.runAction(engine::sequence(
        engine::delay(FADE_TIME), engine::moveTo(MOVE_TIME, scaled(getSeatPlace(findLastTakenSeat()))),
        engine::delay(REST_TIME), engine::moveTo(MOVE_TIME, scaled(getSeatPlace(seat))),
        engine::call([&button] {
            button.refreshColor();
            button.fadePlate(true, FADE_TIME);
        })));
}

} // namespace

SelectPlayerDialog::SelectPlayerDialog(DialogManager* dialogManager, std::function<void()> seated)
    : PanelDialog(dialogManager, {.title = __("SELECT_PLAYERS"),
                                  .scale = {1.25f, 1.1f},
                                  .ribbon = Ribbon::Wide,
                                  .ribbonY = 185,
                                  .closeButton = {332, 188}}),
      seated(std::move(seated)) {}

bool SelectPlayerDialog::init() {
    if (!PanelDialog::init())
        return false;
    // The buttons read the names while they are created, so the names must be there first.
    Seating::nameTheNameless();
    for (int seat = 0; seat < Seating::SEATS; ++seat) {
        auto* button =
            ButtonSelectPlayer::create(seat, {.fill = std::bind_front(&SelectPlayerDialog::askWhoSits, this),
                                              .vacate = std::bind_front(&SelectPlayerDialog::vacate, this)});
        seats.push_back(put(getContent(), button, {.at = getSeatPlace(seat)}));
    }
    buttons = addGroup(getContent(), BUTTONS);
    addButton("RANDOM", "civ/ico_dices.png", -BUTTON_X, [this] { shuffle(); });
    addButton("LETS_PLAY", "civ/ico_play.png", BUTTON_X, [this] { confirm(); });
    // Added after the seats and buttons. While a shuffle runs its listener claims new touches; at
    // other times it declines them, so they reach the buttons.
    addGroup(getContent())->addTouchListener({.began = [this](const engine::Touch&) { return isShuffling; }});
    return true;
}

void SelectPlayerDialog::addButton(const char* caption, const char* icon, float x,
                                   std::function<void()> tapped) {
    Node* button = put(*buttons, createTextButton(COLOR, "", std::move(tapped)), {.at = {x, 0}});
    addPicture(*button, icon, BUTTON_ICON);
    shrinkToWidth(*addText(*button, __(caption), BUTTON_CAPTION), CAPTION_WIDTH);
}

void SelectPlayerDialog::askWhoSits(ButtonSelectPlayer& button) {
    // The answer comes later, so the RefPtr keeps the dialog alive until then, and with it the
    // button, which is its child.
    const auto seat = [self = engine::RefPtr(this), &button](Seating::Occupant occupant) {
        Seating::take(button.getSeat(), occupant);
        self->showChange(button);
    };
    SelectPlayerTypeDialog::create(getDialogManager(), getSeatPlace(button.getSeat()), seat)->open();
}

void SelectPlayerDialog::vacate(ButtonSelectPlayer& button) {
    Seating::vacate(button.getSeat());
    showChange(button);
}

void SelectPlayerDialog::showChange(ButtonSelectPlayer& changed) {
    changed.refresh();
    // One player more or less can alter the colours of other seats, so the colour is redrawn on
    // each button, while only the changed one fades over.
    std::ranges::for_each(seats, &ButtonSelectPlayer::refreshColor);
}

void SelectPlayerDialog::shuffle() {
    // Without a second player there is nothing to shuffle, and confirm tells so. Any other lack is
    // reported by the confirm after the shuffle.
    if (Seating::findLack() == Seating::Lack::SecondPlayer)
        return confirm();
    setShuffling(true);
    const auto targets = Seating::shuffle();
    for (ButtonSelectPlayer* button : seats) {
        // `targets` is indexed by the old seat: if targets[0] is 2, the button of seat 0 goes to
        // seat 2. The old number is therefore read before moveToSeat replaces it.
        if (Seating::isTaken(button->getSeat()))
            moveToSeat(*button, targets[button->getSeat()]);
    }
    runAction(engine::after(SHUFFLE_TIME + SHUFFLE_TO_START, [this] {
        setShuffling(false);
        confirm();
    }));
}

void SelectPlayerDialog::setShuffling(bool value) {
    isShuffling = value;
    buttons->runAction(value ? engine::fadeOut(FADE_TIME) : engine::fadeIn(FADE_TIME));
    // The listener in init sees only touches that begin during the shuffle, so one already under
    // way has to be cancelled here.
    engine::Director::get().getInput().cancelTouchWithin(getContent());
}

void SelectPlayerDialog::confirm() {
    // The close button still works during a shuffle, so the delayed call may find the dialog on
    // its way out; no match must start then.
    if (getHiding())
        return;
    const Seating::Lack lack = Seating::findLack();
    if (lack == Seating::Lack::None)
        return seated();
    CivAlertDialog::create(getDialogManager(), {.title = __("ERROR"),
                                                .text = Seating::describe(lack),
                                                .background = DialogBackground::Red,
                                                .playerColor = COLOR})
        ->open();
}

} // namespace zelvane::civ
