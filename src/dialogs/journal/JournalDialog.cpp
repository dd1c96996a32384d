/*
 * Shows the course of the match as a long strip of stations in a scroll view, opened at its latest
 * end. The stations are read from the match once and laid out from left to right, each one
 * answering the x at which the next begins. A station with a move becomes a slot of fixed width
 * with its entry, one without becomes an era block of its own width. If there are no stations, a
 * text takes the place of the strip.
 */
#include "dialogs/journal/JournalDialog.h"

#include "dialogs/journal/EntryForms.h"
#include "dialogs/journal/EntryPieces.h"
#include "dialogs/journal/EraBlock.h"
#include "dialogs/journal/Timeline.h"
#include "engine/ScrollView.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Calendar.h"
#include "view/Screens.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;

namespace {

constexpr engine::Size VIEW{740, 419};
constexpr Place NO_MOVES{.wrapAt = 600};
constexpr float SLOT_WIDTH = 140;
/// Of the ruler, before the first station and after the last.
constexpr float OVERHANG = 20;

// From the left end of a stretch
constexpr Place RULER{.at = {0, 300}, .z = -1, .anchor = Anchor::LEFT};
// Wider than any single station, so one piece is enough there; only the stretch after the last
// station may need more.
constexpr engine::Size RULER_PICTURE{360, 14};
constexpr Place DIVIDER{.at = {0, 160}};
constexpr float DIVIDER_LENGTH = 0.9f;

// From the middle of a slot
constexpr Place AVATAR{.at = {0, 371}, .scale = 0.43f};
constexpr Place WAITING_AVATAR{.at = {0, 352}, .scale = 0.5f};
constexpr Place YEAR{.at = {0, 328}, .scale = 0.75f};
constexpr Place ACTIONS{.at = {5, 300}};

PanelDialog::Frame getFrame() {
    return {.title = __("JOURNAL"),
            .scale = {1.4f, 1.3f},
            .ribbon = PanelDialog::Ribbon::Wide,
            .ribbonY = 222,
            .closeButton = {376, 222}};
}

engine::ActionPtr wobble() {
    // The middle turn covers twice the angle and so takes twice the time, which keeps the speed
    // even. A round lasts 0.32 seconds and ends upright, so the next one joins without a jump.
    constexpr float SECONDS = 0.08f, DEGREES = 5;
    return engine::repeatForever(engine::sequence(engine::rotateTo(SECONDS, -DEGREES),
                                                  engine::rotateTo(2 * SECONDS, DEGREES),
                                                  engine::rotateTo(SECONDS, 0)));
}

void addRuler(Node& line, int seat, float from, float to) {
    const std::string color =
        seat == Station::NOBODY ? "neutral" : gameClient->getMatch()->getPlayer(seat)->getColor();
    // Lays pictures end to end and cuts the last one: from 160 to 740 it takes one of 360 and one
    // of 220. Nothing is drawn when the stretch is empty.
    for (float x = from; x < to; x += RULER_PICTURE.width) {
        const engine::Size cut{std::min(to - x, RULER_PICTURE.width), RULER_PICTURE.height};
        put(line, engine::Sprite::create("civ/ruler_flip_" + color + ".png", {{}, cut * scaled(1)}),
            RULER.movedBy({x, 0}));
    }
}

void addHeading(Node& slot, const Station& station) {
    Node* avatar = addJournalAvatar(slot, station.shownSeat, station.isWaiting ? WAITING_AVATAR : AVATAR);
    if (avatar && station.isWaiting)
        avatar->runAction(wobble());
    if (station.year)
        addText(slot, describeYear(*station.year), YEAR);
    if (!station.actions.empty())
        addText(slot, station.actions, ACTIONS);
}

/// Answers where it ends.
float addStation(Node& line, const Station& station, float x, Screens& screens) {
    // The ruler, the middle of the slot and the answer all rest on this width, so it must match
    // what is drawn inside.
    const float width = station.move ? SLOT_WIDTH : getEraBlockWidth(station.era);
    addRuler(line, station.seat, x, x + width);
    addUprightLine(line, DIVIDER_LENGTH, DIVIDER.movedBy({x, 0}));
    Node& slot = *addGroup(line, {.at = {x + width / 2, 0}});
    addHeading(slot, station);
    if (station.move)
        drawEntry(slot, *station.move, screens);
    else
        drawEraBlock(slot, station.era);
    return x + width;
}

void addTimeline(Node& parent, const std::vector<Station>& stations, Screens& screens) {
    engine::ScrollView& view = *put(parent, engine::ScrollView::create(), {.anchor = Anchor::CENTER});
    view.setContentSize(VIEW * scaled(1));
    addRuler(view, Station::NOBODY, 0, OVERHANG);
    float x = OVERHANG;
    for (const Station& station : stations)
        x = addStation(view, station, x, screens);
    // A short journal is filled up to the width of the view, so the neutral ruler runs to its
    // right edge.
    const float length = std::max(x + OVERHANG, VIEW.width);
    addRuler(view, Station::NOBODY, x, length);
    view.setInnerSize(engine::Size{length, VIEW.height} * scaled(1));
    // Comes after the inner size is set, as the end to scroll to depends on it.
    view.scrollToPercent(100);
}

} // namespace

JournalDialog::JournalDialog(Screens& screens)
    : PanelDialog(&screens.getDialogs(), getFrame()), screens(screens) {}

bool JournalDialog::init() {
    if (!PanelDialog::init())
        return false;
    const std::vector<Station> stations = readTimeline(*gameClient->getMatch());
    if (stations.empty())
        addText(getContent(), __("NO_JOURNAL_TEXT"), NO_MOVES);
    else
        addTimeline(getContent(), stations, screens);
    return true;
}

} // namespace zelvane::civ
