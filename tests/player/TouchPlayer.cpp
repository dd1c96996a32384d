/*
 * Plays the game one touch at a time, as a person with a mood would. A step looks at the screen,
 * which also lets the watch check it, picks a target by weighted chance, announces the touch,
 * makes the gesture and then lets time pass. Game time moves on through wait(), which steps the
 * director and shows the watch each frame. Choices come from the dice, so an added or reordered
 * draw changes how a seed plays out. Entering a match, awaiting its winners and leaving it also go
 * one step per call, judged afresh from what is in front.
 */
#include "player/TouchPlayer.h"

#include "engine/Director.h"
#include "framework/AppShell.h"
#include "framework/CustomShapeMenu.h"
#include "framework/StartScene.h"
#include "game/Mission.h"
#include "player/Reach.h"
#include "player/Sight.h"
#include "player/Watch.h"
#include "scene/match/CivGameScene.h"

#include <algorithm>
#include <iostream>
#include <numeric>
#include <stdexcept>

namespace zelvane::civ {

using engine::Point;

namespace {

// In seconds
/// Actions hand the rest of a frame on to each other, so long frames lose nothing.
constexpr float LONGEST_FRAME = 0.15f;
constexpr float MOVEMENT = 0.45f;
constexpr float SHORTEST_TAP = 0.03f;
constexpr float LONGEST_TAP = 0.35f;
constexpr float LONG_PRESS = 1.5f;
/// Long enough for the watch to see what doesn't pass by itself.
constexpr float THOUGHT = 4.5f;
constexpr int TOUCHES_BETWEEN_THOUGHTS = 12;

constexpr int SECOND_FINGER = 1;
// The kind under which announce() notes in the reach both the targets touched and those merely
// seen.
constexpr const char* BUTTONS = "buttons";

/// In shares of the screen: the circles of the hand's overlay and the zones of the card row.
constexpr Point DROP_ZONES[] = {{0.16f, 0.95f}, {0.45f, 0.95f}, {0.74f, 0.95f}, {0.45f, 0.04f}};

engine::InputDispatcher& getInput() {
    return engine::Director::get().getInput();
}

// With an origin of 0,0 and a visible size of 1000 by 600, the share 0.16,0.95 becomes 160,570.
Point toWorld(Point share) {
    const engine::Size size = engine::Director::get().getVisibleSize();
    return engine::Director::get().getVisibleOrigin() + Point{share.x * size.width, share.y * size.height};
}

/// A person sees it by the movement on the screen.
bool isScreenBusy() {
    // Within a match its own loading decides; without one the screen counts as busy until there is
    // a start scene.
    const CivGameScene* match = CivGameScene::getRunning();
    return engine::Director::get().isInTransition() || (match ? match->isLoading() : !getRealStartScene());
}

// The result points into the sight, so it must not outlive it. Of several targets with one name it
// is the first, which is the uppermost.
const Target* findTarget(const Sight& sight, const std::string& name) {
    const auto found = std::ranges::find(sight.getTargets(), name, &Target::name);
    return found == sight.getTargets().end() ? nullptr : &*found;
}

} // namespace

TouchPlayer::TouchPlayer(Dice& dice, Watch& watch, Reach& reach, std::function<void()> beforeTouch)
    : dice(dice), watch(watch), reach(reach), beforeTouch(std::move(beforeTouch)) {}

// Making up one's mind

void TouchPlayer::play(Mood mood) {
    // A careless player doesn't wait, so touches also fall into transitions and loading.
    if (mood != Mood::Careless)
        waitForRest();
    const Sight sight = look();
    // Now and then the player touches something else although a text is being typed, so an open
    // text field can't hold a session forever.
    if (getInput().isTyping() && !dice.oneIn(3)) {
        announce(sight, "type");
        type();
    } else if (mood == Mood::Careless) {
        touchCarelessly(sight);
    } else {
        touchSensibly(sight, mood);
    }
    if (dice.oneIn(TOUCHES_BETWEEN_THOUGHTS))
        wait(THOUGHT);
    else
        wait(mood == Mood::Careless ? dice.between(0, MOVEMENT) : 2 * MOVEMENT);
}

Sight TouchPlayer::look() {
    Sight sight;
    watch.beforeTouch(sight);
    return sight;
}

// The appeals stand in the order of the targets, so the index that is picked fits both lists. With
// no targets, or none that appeals, the sum is 0 and the result is null, which callers have to
// handle. Otherwise it points into the sight, which must live on until the gesture is made.
const Target* TouchPlayer::choose(const Sight& sight, Mood mood) {
    std::vector<double> appeals;
    for (const Target& target : sight.getTargets())
        appeals.push_back(getAppeal(sight, target, mood));
    const bool appealsAtAll = std::reduce(appeals.begin(), appeals.end()) > 0;
    return appealsAtAll ? &sight.getTargets()[dice.pickByWeight(appeals)] : nullptr;
}

void TouchPlayer::announce(const Sight& sight, const std::string& gesture, const Target* target) {
    // This throws when the last touch is reached, so it has to come before the gesture.
    beforeTouch();
    std::clog << sight.getPlace() << ": " << gesture;
    if (target) {
        std::clog << ' ' << target->name << " at " << int(target->place.x) << ',' << int(target->place.y);
        reach.count(BUTTONS, sight.getPlace() + "/" + target->name);
        for (const Target& other : sight.getTargets())
            reach.know(BUTTONS, sight.getPlace() + "/" + other.name);
    }
    // The flush matters: if the gesture crashes the process, the trail already names it.
    std::clog << std::endl;
}

void TouchPlayer::touchSensibly(const Sight& sight, Mood mood) {
    const Target* target = choose(sight, mood);
    if (!target) {
        announce(sight, "tap anywhere");
        tapAnywhere({});
    } else if (target->isCard && dice.oneIn(2)) {
        announce(sight, "drag", target);
        dragToDropZone(target->place);
    } else {
        announce(sight, "tap", target);
        tapOnce(target->place);
    }
}

// The number beside a gesture is its weight, not a percentage: they add up to 98, so a plain tap
// comes 40 times in 98 and switching away once. A gesture has to take a point to fit the table,
// even if it ignores it. Without a target a random place stands in.
void TouchPlayer::touchCarelessly(const Sight& sight) {
    static constexpr Gesture gestures[] = {
        {"tap", 40, &TouchPlayer::tapOnce},
        {"tap twice", 15, &TouchPlayer::tapTwice},
        {"tap anywhere but", 6, &TouchPlayer::tapAnywhere},
        {"hold", 2, &TouchPlayer::hold},
        {"drag", 8, &TouchPlayer::dragToDropZone},
        {"drag to nowhere", 5, &TouchPlayer::dragAnywhere},
        {"press a key and drag", 3, &TouchPlayer::dragAndPressKey},
        {"switch away and drag", 1, &TouchPlayer::dragAndSwitchAway},
        {"use two fingers, one on", 5, &TouchPlayer::useTwoFingers},
        {"press back instead of", 10, &TouchPlayer::pressBackKey},
        {"press menu instead of", 3, &TouchPlayer::pressMenuKey},
    };
    std::vector<double> appeals;
    for (const Gesture& gesture : gestures)
        appeals.push_back(gesture.appeal);
    const Gesture& gesture = gestures[dice.pickByWeight(appeals)];
    const Target* target = choose(sight, Mood::Careless);
    announce(sight, gesture.name, target);
    (this->*gesture.make)(target ? target->place : pickPlace());
}

void TouchPlayer::backOut(const Sight& sight) {
    announce(sight, "press back");
    pressBack();
}

// Into a match and out of it

void TouchPlayer::linger() {
    // Once the question about leaving the game is up, a careless touch might confirm it, so the
    // back key answers instead.
    if (!sees("CONFIRM_EXIT_TEXT"))
        return play(Mood::Careless);
    backOut(look());
    wait(MOVEMENT);
}

// Takes one step towards the match and has to be called again until it has begun. Dialogs come
// first, then other places are played through, and on the start screen the mode is tapped, apart
// from one time in six when the player strays.
void TouchPlayer::enter(int mission, bool wantsSavedMatch) {
    const Sight sight = look();
    if (sight.getPlace() == "ChooseMissionDialog" && isMissionId(mission)) {
        announce(sight, "choose mission " + std::to_string(mission));
        headForMission(mission);
    } else if (sight.getPlace() == "ChooseMissionDialog" || sees("CONFIRM_EXIT_TEXT")) {
        backOut(sight);
    } else if (sight.getPlace() != "CivStartScene" || dice.oneIn(6)) {
        // play() does its own waiting, so this skips the wait at the end.
        return play(dice.oneIn(4) ? Mood::Careless : Mood::Sensible);
    } else {
        announce(sight, "head for the match");
        const auto toggles = findAll<CustomShapeMenuItemToggle>();
        const auto saved = std::ranges::find(toggles, PLAY_SAVED_MATCH, &engine::Node::getTag);
        if (wantsSavedMatch && saved != toggles.end() && (*saved)->isEnabled())
            tapPlayMode(PLAY_SAVED_MATCH);
        else
            tapPlayMode(isMissionId(mission) ? PLAY_ALONE : PLAY_PASS_AND_PLAY);
    }
    wait(2 * MOVEMENT);
}

/// The missions stand in a row that scrolls.
void TouchPlayer::headForMission(int mission) {
    const engine::Node& button = *find("item_" + std::to_string(mission))->getChildByName("button_main");
    const Point place = getMiddle(button);
    // The drag starts in the middle of the row at the button's height and goes half the distance
    // the other way: with the middle at 500 and the button at 1300, it ends at 100. A far mission
    // takes several calls.
    const Point middle{toWorld({0.5f, 0}).x, place.y};
    if (Sight::isWithinReach(button, place))
        tapOnce(place);
    else
        drag(middle, middle - (place - middle) / 2);
}

// Choosing a mode and starting it are two taps, made by two calls. While the toggle for the mode
// is still at index 0 it is tapped; once it has moved on, the first sprite item is tapped instead.
void TouchPlayer::tapPlayMode(int mode) {
    for (const CustomShapeMenuItemToggle* toggle : findAll<CustomShapeMenuItemToggle>()) {
        if (toggle->getTag() == mode && toggle->getSelectedIndex() == 0)
            return tapOnce(getMiddle(*toggle));
    }
    tapOnce(getMiddle(*findAll<CustomShapeMenuItemSprite>().at(0)));
}

void TouchPlayer::awaitWinners() {
    const Sight sight = look();
    const std::string& place = sight.getPlace();
    if (place == "CivGameScene" || place == "EndGameSumDialog" || place == "WinnerDialog") {
        // A wait is announced too, so it counts as a touch and shows in the trail.
        announce(sight, "wait");
    } else {
        backOut(sight);
    }
    wait(2 * MOVEMENT);
}

void TouchPlayer::leave() {
    waitForRest();
    const Sight sight = look();
    if (const Target* way = findTarget(sight, "CLOSE_MATCH")) {
        announce(sight, "tap", way);
        tapOnce(way->place);
    } else {
        backOut(sight);
    }
    wait(MOVEMENT);
}

// Gestures

void TouchPlayer::tapOnce(Point place) {
    press(place);
    wait(dice.between(SHORTEST_TAP, LONGEST_TAP), true);
    release();
}

void TouchPlayer::tapTwice(Point place) {
    tapOnce(place);
    // The second tap goes to the same place even if the first has opened something else there.
    wait(dice.between(FRAME, MOVEMENT / 2));
    tapOnce(place);
}

void TouchPlayer::tapAnywhere(Point) {
    // Whatever lies there, it is not the plate that throws the match away.
    if (CivGameScene* match = CivGameScene::getRunning(); !match || !match->isPaused())
        tapOnce(pickPlace());
}

void TouchPlayer::hold(Point place) {
    press(place);
    wait(dice.between(0, LONG_PRESS), true);
    release();
}

void TouchPlayer::dragToDropZone(Point place) {
    startDrag(place, pickDropZone());
    release();
}

void TouchPlayer::dragAnywhere(Point place) {
    startDrag(place, pickPlace());
    release();
}

void TouchPlayer::dragAndPressKey(Point place) {
    // In half the cases the finger stays where it is, so the key meets a held touch instead of a
    // drag.
    startDrag(place, dice.oneIn(2) ? place : pickDropZone());
    pressKey(dice.oneIn(3) ? engine::Key::Menu : engine::Key::Back);
    wait(dice.between(0, 2 * MOVEMENT), true);
    release();
}

void TouchPlayer::dragAndSwitchAway(Point place) {
    startDrag(place, pickDropZone());
    AppShell shell;
    shell.onEnterBackground();
    // The touch is cancelled while the game is in the background, in place of a release; none
    // follows.
    getInput().cancelTouch();
    shell.onEnterForeground();
}

void TouchPlayer::useTwoFingers(Point place) {
    // A fresh look, since only the place is passed on. It doesn't go through look(), so the watch
    // isn't called a second time for one touch.
    const Sight sight;
    const Target* other = choose(sight, Mood::Careless);
    const Point second = other ? other->place : place;
    std::clog << "  the other on " << (other ? other->name : "the same") << std::endl;
    startDrag(place, dice.oneIn(2) ? place : pickDropZone());
    // The second finger comes and goes while the first is still down; the first is lifted last.
    getInput().touchBegan(SECOND_FINGER, second);
    wait(dice.between(SHORTEST_TAP, LONGEST_TAP), true);
    getInput().touchEnded(SECOND_FINGER, second);
    wait(dice.between(0, MOVEMENT), true);
    release();
}

void TouchPlayer::pressBackKey(Point) {
    pressBack();
}

void TouchPlayer::pressMenuKey(Point) {
    pressKey(engine::Key::Menu);
}

void TouchPlayer::type() {
    // In UTF-8 ż takes two bytes and € three, so a backspace has to remove more than one byte.
    // Quotes and backslashes are letters like the others here.
    static constexpr const char* letters[] = {"a", "W", "ż", " ", "\"", "\\", "7", "€"};
    for (int count = dice.below(12); count > 0; --count)
        getInput().backspacePressed();
    for (int count = dice.below(20); count > 0; --count)
        getInput().textTyped(dice.pick(letters));
    getInput().returnPressed();
}

// Leaves the finger down, so the caller has to release or cancel it. The frame at the end lets the
// game see the finger at its goal before that.
void TouchPlayer::startDrag(Point from, Point to) {
    press(from);
    moveTo(to, 2);
    wait(FRAME, true);
}

Point TouchPlayer::pickDropZone() {
    return toWorld(dice.pick(DROP_ZONES));
}

Point TouchPlayer::pickPlace() {
    return toWorld({dice.between(0, 1), dice.between(0, 1)});
}

// Time

void TouchPlayer::waitForRest() {
    // Has no limit of its own: loading that never ends is stopped by the watch or by the alarm of
    // the session's process.
    while (isScreenBusy())
        wait(LONGEST_FRAME);
}

void TouchPlayer::wait(float seconds, bool isFingerDown) {
    // Splits the time so that a frame stays shorter than LONGEST_FRAME + FRAME. A wait of 0.15
    // seconds is less than one such length and stays a single frame, and a wait of 0 still makes
    // one step.
    const int frames = 1 + int(seconds / (LONGEST_FRAME + FRAME));
    for (int frame = 0; frame < frames; ++frame) {
        engine::Director::get().stepUnseen(seconds / float(frames));
        watch.afterFrame(seconds / float(frames), isFingerDown);
    }
}

void TouchPlayer::reportMissing(const std::string& what) {
    // As a std::exception it ends the session as a fault, with a message and a picture.
    throw std::runtime_error(what);
}

} // namespace zelvane::civ
