/*
 * Shows during a drag where the card may be dropped. `init` asks the rules and builds either the
 * reason for a refusal or the zones with price and leader bonus. After that `followCard` turns the
 * position of the card into a zone and colours the veil, and the owner of the drag reads the
 * result with `getZone`. The answer of the rules isn't renewed while the overlay is open.
 */
#include "dialogs/row/DropTrackDialog.h"

#include "framework/DialogManager.h"
#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/rules/Brain.h"
#include "view/kit/Pointers.h"
#include "view/kit/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using engine::Point;
using Zone = DropTrackDialog::Zone;

namespace {

// The zones begin where the card's lower edge passes these lines.
constexpr Point HAND_LINE{0, 20};
// Measured from the upper edge: the exit zone is the top 125 units, the hand zone the bottom 20.
constexpr Point EXIT_LINE{0, -125};

constexpr Place HAND_RIPPLES{.at = {213, 26}, .from = Anchor::BOTTOM_LEFT};
constexpr Place HAND_ARROW{.at = {-120, 110}, .from = Anchor::BOTTOM};
constexpr Place HAND_TEXT{
    .at = {-85, 134}, .from = Anchor::BOTTOM, .anchor = Anchor::LEFT, .color = Palette::CREAM};
constexpr Place FIRST_COST{.at = {-62, 92}, .from = Anchor::BOTTOM};
constexpr Place EXIT_RIPPLES{.at = {213, 0}, .from = Anchor::TOP_LEFT};
constexpr Place EXIT_ARROW{.at = {-120, -80}, .from = Anchor::TOP};
constexpr Place EXIT_TEXT{
    .at = {-85, -80}, .from = Anchor::TOP, .anchor = Anchor::LEFT, .color = Palette::CREAM};
constexpr float TEXT_WIDTH = 500;
constexpr float MARKER_STEP = 46;
constexpr float MARKER_WIDTH = 54;

constexpr Place LEADER{.at = {80, -70}, .from = Anchor::TOP_LEFT};
constexpr Place SCIENCE_BONUS{.at = {80, -141}, .from = Anchor::TOP_LEFT, .scale = 0.7f};
// Number and icon stand side by side, so that the pair is about centred under the portrait at 80.
constexpr Place ACTION_BONUS{.at = {58, -141}, .from = Anchor::TOP_LEFT, .scale = 0.7f};
constexpr Place ACTION_BONUS_ICON{.at = {100, -141}, .from = Anchor::TOP_LEFT};

// A refusal stands in the free field left of the middle plank, where the card doesn't cover it.
constexpr float MIDDLE_PLANK_WIDTH = 560;
constexpr Place REASON{.at = {0, 297}, .wrapAt = 250};
constexpr Place YOU_NEED{.at = {0, 340}};
constexpr Place MISSING_ACTIONS{.at = {0, 296}};
constexpr Place MORE{.at = {0, 250}};

constexpr float FADE_SECONDS = 0.3f;

/// The mission about cards teaches one zone after the other.
bool isOffered(Zone zone) {
    if (!gameClient->getMatch()->isMission(MISSION_LEADERS_AND_CARDS))
        return true;
    // With an empty hand both zones are offered, with one card just the hand, with two or more
    // just the exit. One zone at least is thus left at any size.
    const int cards = gameClient->getCivilization(0)->getCivilHand()->getSize();
    return zone == Zone::Hand ? cards < 2 : cards != 1;
}

void addExitZone(Node& face) {
    addRipples(face, EXIT_RIPPLES);
    addBobbingArrow(face, EXIT_ARROW, 135);
    shrinkToWidth(*addText(face, __("DRAG_HERE_TO_DRAW_AND_EXIT"), EXIT_TEXT), TEXT_WIDTH);
}

/// From one action of a row to the next, which come closer together before the row outgrows its room.
Point getMarkerStep(int markers, float room) {
    // In a room of 300, five markers would have (300 - 54) / 4 = 61.5 each and keep the usual 46,
    // while eight move together to 246 / 7, about 35. The inner `max` avoids a division by zero
    // for a single marker.
    return {std::min(MARKER_STEP, (room - MARKER_WIDTH) / float(std::max(markers - 1, 1))), 0};
}

void addRefusal(Node& face, const Error& error) {
    // What the middle plank leaves free; the group stands at its centre, so the places in it count
    // from there.
    const float width = getScreenUnits().width - MIDDLE_PLANK_WIDTH;
    Node& field = *addGroup(face, {.at = {width / 2, 0}, .from = Anchor::BOTTOM_LEFT});
    if (!error.isMissingCivilActions()) {
        // The field is narrower than the message boxes that the lines are broken for.
        addText(field, replaceAll(error.getErrorDescription(), "\n", " "), REASON);
        return;
    }
    addText(field, __("YOU_NEED"), YOU_NEED);
    const int missing = error.getMissing().getValue();
    addRow(field, "civ/civil_action.png", missing, getMarkerStep(missing, width), MISSING_ACTIONS);
    addText(field, __("MORE"), MORE);
}

} // namespace

DropTrackDialog* DropTrackDialog::find(const DialogManager& dialogs) {
    return static_cast<DropTrackDialog*>(dialogs.getByTag(TAG));
}

bool DropTrackDialog::init() {
    if (!DragOverlay::init())
        return false;
    Brain& brain = *gameClient->getBrain();
    takeAllowed = brain.canTakeCard(gameClient->getActivePlayer(), card);
    // Red stays for the whole drag, as `followCard` does nothing after a refusal.
    changeVeil(takeAllowed ? Veil::Dark : Veil::Red);
    Node& face = *addGroup(*this, {.z = 1});
    face.setOpacity(0);
    face.runAction(engine::fadeIn(FADE_SECONDS));
    if (!takeAllowed) {
        // Fetched before any other question is put to the brain, so that it belongs to the refusal
        // above. Without an error the red veil alone tells of it.
        if (const Error* error = brain.getError())
            addRefusal(face, *error);
        return true;
    }
    if (isOffered(Zone::Hand))
        addHandZone(face);
    if (isOffered(Zone::Exit))
        addExitZone(face);
    addLeaderBonus(face);
    return true;
}

void DropTrackDialog::addHandZone(Node& face) const {
    addRipples(face, HAND_RIPPLES);
    addBobbingArrow(face, HAND_ARROW, 45);
    const std::string prompt = replacePlaceholder(__("DRAG_%s_TO_HAND"), "%s", card->getName());
    shrinkToWidth(*addText(face, prompt, HAND_TEXT), TEXT_WIDTH);
    const int cost = gameClient->getBrain()->getTakeCardCivilCost(gameClient->getShownCivilization(), card);
    // From the left edge of the first marker to the right edge of the screen. On a screen 1000
    // wide that is 500 + 62 + 27 = 589.
    const float room = getScreenUnits().width / 2 - FIRST_COST.at.x + MARKER_WIDTH / 2;
    const Point step = getMarkerStep(cost, room);
    // Moves the row by half its length, so that its first marker stays at `FIRST_COST` whatever
    // the price: for 3 actions with a step of 46 the centre shifts by 46.
    addRow(face, "civ/civil_action.png", cost, step, FIRST_COST.movedBy(step * (float(cost - 1) / 2)));
}

void DropTrackDialog::addLeaderBonus(Node& face) const {
    const Civilization& civilization = *gameClient->getShownCivilization();
    // One bonus is shown at most: the discount is asked for only when there is no science.
    if (const int science = LeaderEffects::getScienceForTaking(civilization, *card)) {
        addNumber(face, "+" + TextStat::describe(science, Stat::SCIENCE), SCIENCE_BONUS);
    } else if (const int discount = LeaderEffects::getTakingDiscount(civilization, *card)) {
        addNumber(face, -discount, ACTION_BONUS);
        addPicture(face, "civ/civil_action.png", ACTION_BONUS_ICON);
    } else {
        // Leaves before the portrait, so that the leader is looked up only once a leader's bonus
        // was found.
        return;
    }
    addPicture(face, "civ/leader_" + std::to_string(civilization.getLeader()->getCardId()) + ".png", LEADER);
}

void DropTrackDialog::followCard(Point corner) {
    if (!takeAllowed)
        return;
    // On a screen 700 high the hand begins below 20 and the exit above 575. A zone that isn't
    // offered counts as none, and the veil stays dark there.
    if (corner.y < onScreen(Anchor::BOTTOM, HAND_LINE).y && isOffered(Zone::Hand))
        zone = Zone::Hand;
    else if (corner.y > onScreen(Anchor::TOP, EXIT_LINE).y && isOffered(Zone::Exit))
        zone = Zone::Exit;
    else
        zone = Zone::None;
    // Computed anew at each move, so a card dragged back out of a zone loses it again.
    changeVeil(zone == Zone::None ? Veil::Dark : Veil::Green);
}

} // namespace zelvane::civ
