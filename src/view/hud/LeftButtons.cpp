/*
 * Builds a column of round buttons and slides it out and back when the seat's colour changes.
 * `refresh` starts the slide out, `slideIn` rebuilds the buttons off screen and brings them back,
 * and functions given to `whenSettled` meanwhile wait in a list. `init` has to run first, since it
 * creates the group that takes the lowest buttons.
 */
#include "view/hud/LeftButtons.h"

#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

#include <algorithm>
#include <utility>

namespace zelvane::civ {

using namespace engine;

namespace {

struct Entry {
    Panel panel;
    const char* icon;
    const char* name;
    Mission since;
};
/// From the lowest.
constexpr Entry COLUMN[] = {
    {Panel::Journal, "civ/ico_journal.png", NodeName::JOURNAL_BUTTON, MISSION_LAST_TURN},
    {Panel::City, "civ/civ_ico.png", NodeName::CITY_BUTTON, MISSION_EVENTS},
    {Panel::Storage, "civ/storage_ico.png", NodeName::STORAGE_BUTTON, MISSION_WONDERS},
    {Panel::Population, "civ/ico_population.png", NodeName::POPULATION_BUTTON, MISSION_HAPPINESS},
    {Panel::CardRow, "civ/track_ico.png", NodeName::CARD_ROW_BUTTON, MISSION_LEADERS_AND_CARDS},
};
constexpr int PLACES = std::size(COLUMN);
constexpr int PLACES_BEHIND_HAND = 2;
constexpr float STEP = 72;

constexpr float OFF_SCREEN = -102;
constexpr float SLIDE_TIME = 0.2f;
/// Between two buttons that set off, the uppermost first.
constexpr float INTERVAL = 0.1f;

} // namespace

bool LeftButtons::init() {
    lowerEnd = addGroup(*this);
    return true;
}

void LeftButtons::refresh(Motion motion) {
    const std::string color = getActivePlayerColor();
    if (std::exchange(seatColor, color) == color)
        return;
    if (motion == Motion::AtOnce || buttons.empty())
        return createButtons();
    isSliding = true;
    // Drops a slide already under way together with its pending `slideIn`. The waiting functions
    // stay listed and run after the new slide.
    stopAllActions();
    runAction(after(slideTo(OFF_SCREEN), [this] { slideIn(); }));
}

void LeftButtons::whenSettled(std::function<void()> settled) {
    if (!settled)
        return;
    if (isSliding)
        waiting.push_back(std::move(settled));
    else
        settled();
}

void LeftButtons::makeWayForHand(bool handIsOpen) {
    // Hides the group and not its buttons, so the state outlasts a rebuild by `createButtons`.
    lowerEnd->setVisible(!handIsOpen);
}

engine::Point LeftButtons::getPlace(Panel panel) {
    // Journal stands at 0, City at 72 and CardRow at 4 * 72 = 288. A panel outside the column
    // would get 5 * 72 = 360.
    return {0, STEP * float(std::ranges::find(COLUMN, panel, &Entry::panel) - std::begin(COLUMN))};
}

void LeftButtons::createButtons() {
    for (Node* button : std::exchange(buttons, {}))
        button->removeFromParent();
    for (int place = 0; place < PLACES; ++place) {
        const Entry& entry = COLUMN[place];
        if (!isTaught(entry.since))
            continue;
        Node* button =
            createDiscButton(Disc::Plain, seatColor, entry.icon, [this, &entry] { tapped(entry.panel); });
        button->setName(entry.name);
        // Counts places in `COLUMN`, with gaps where a mission leaves buttons out; `slideTo`
        // reckons the waits from it.
        button->setTag(place);
        Node& holder = place < PLACES_BEHIND_HAND ? *lowerEnd : *this;
        buttons.push_back(put(holder, button, {.at = getPlace(entry.panel)}));
    }
}

float LeftButtons::slideTo(float x) {
    float longestWait = 0;
    for (Node* button : buttons) {
        // The top button, tag 4, waits 0.1 * (5 - 4) = 0.1 seconds and the lowest, tag 0, waits
        // 0.5, which makes 0.7 for the whole slide.
        const float wait = INTERVAL * float(PLACES - button->getTag());
        button->stopAllActions();
        button->runAction(sequence(delay(wait), moveTo(SLIDE_TIME, {scaled(x), button->getPositionY()})));
        longestWait = std::max(longestWait, wait);
    }
    return longestWait + SLIDE_TIME;
}

void LeftButtons::slideIn() {
    createButtons();
    for (Node* button : buttons)
        button->setPositionX(scaled(OFF_SCREEN));
    runAction(after(slideTo(0), [this] {
        // The flag falls and the list is emptied before the functions run, so one that calls
        // `whenSettled` again is served at once and does not change the list being walked.
        isSliding = false;
        for (const auto& settled : std::exchange(waiting, {}))
            settled();
    }));
}

} // namespace zelvane::civ
