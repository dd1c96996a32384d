/*
 * Exchanges what a place shows without ever mixing an old and a new state. refresh() notes the
 * wanted contents, fades what differs from the shown ones and marks it stale; after a wait, or at
 * once without animation, showWanted() renews just the stale parts. A call during the wait
 * replaces the pending step but keeps the stale marks, which are cleared only when the new state
 * is shown.
 */
#include "view/map/Slot.h"

#include "framework/ScreenScale.h"
#include "framework/TapHandler.h"
#include "view/kit/Pieces.h"
#include "view/map/Celebration.h"
#include "view/map/MapTech.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr engine::Size BUILDING_SIZE{160, 100};
constexpr engine::Size WONDER_SIZE{192, 100};
// Below all slots, whose z runs from 999 for Infantry down to 983 for Bay.
constexpr int GROUND_Z = 1;
constexpr int FRONTMOST_Z = 1000;

constexpr int CHANGE_ACTION = 1;
/// An empty place waits a little, for the card that flies there.
constexpr float SECONDS_UNTIL_FIRST_PICTURE = 0.45f;
constexpr float GROUND_FADE_SECONDS = 0.3f;

void fadeAfresh(engine::Node* node, float seconds, int opacity) {
    if (!node)
        return;
    // An earlier fade that still runs would pull the opacity the other way.
    node->stopAllActions();
    node->runAction(engine::fadeTo(seconds, opacity));
}

} // namespace

Slot* Slot::addTo(engine::Node& map, const SitePlan& plan, engine::Node& fireworks, Tapped tapped) {
    Slot* slot = engine::createNode<Slot>(plan, fireworks, std::move(tapped));
    if (plan.ground) {
        slot->ground = addPicture(map, getFullPath(plan.ground),
                                  {.at = plan.groundCorner, .z = GROUND_Z, .anchor = Anchor::BOTTOM_LEFT});
        slot->ground->setOpacity(0);
    }
    return put(map, slot, {.at = plan.corner, .z = FRONTMOST_Z - static_cast<int>(plan.site)});
}

Slot::Slot(const SitePlan& plan, engine::Node& fireworks, Tapped tapped)
    : plan(plan), fireworks(fireworks), tapped(std::move(tapped)) {
    setName(NodeName::slot(plan.site));
    setContentSize((plan.site >= Site::FirstWonder ? WONDER_SIZE : BUILDING_SIZE) * getScaleRatio());
}

void Slot::followStretch(float stretch) {
    // Moves the middle in proportion, while the slot keeps its width: a middle at 200 units moves
    // by 20 for a stretch of 1.1. The shift is added to the current position, so repeated calls
    // add up.
    const float shift = scaled(plan.corner.x + getMiddleUnits(*this).x) * (stretch - 1);
    setPositionX(getPositionX() + shift);
    if (ground)
        ground->setPositionX(ground->getPositionX() + shift);
}

engine::Point Slot::getMiddleInWorld() const {
    return convertToWorldSpace(scaled(getMiddleUnits(*this)));
}

void Slot::refresh(const SiteContents& contents, bool animate, MapEffect effect) {
    // Compared with what is wanted, not with what is shown, so that repeating a request doesn't
    // restart the wait.
    if (contents == wanted)
        return;
    wanted = contents;
    dueEffect = effect;
    hideWhatChanges();
    stopAction(CHANGE_ACTION);
    if (animate) {
        const float wait = building ? MapTech::HIDE_SECONDS : SECONDS_UNTIL_FIRST_PICTURE;
        runAction(engine::after(wait, [this] { showWanted(true); }), CHANGE_ACTION);
    } else {
        showWanted(false);
    }
}

void Slot::hideWhatChanges() {
    // A new picture brings its own tokens, so they need no marks of their own. Past this block
    // building isn't null.
    if (wanted.cardId != shown.cardId || !building) {
        stale.picture = true;
        fadeAfresh(building, MapTech::HIDE_SECONDS, 0);
        fadeAfresh(ground, GROUND_FADE_SECONDS, 0);
        return;
    }
    if (wanted.workers != shown.workers) {
        stale.workers = true;
        building->hideWorkers();
    }
    if (wanted.crates != shown.crates || wanted.missingStages != shown.missingStages ||
        wanted.isObsolete != shown.isObsolete) {
        stale.crates = true;
        building->hideCrates();
    }
}

void Slot::showWanted(bool animate) {
    if (stale.picture) {
        replacePicture(animate);
    } else {
        if (stale.workers)
            building->showWorkers(wanted, animate);
        if (stale.crates)
            building->showCrates(wanted, animate);
        // Must come before shown is overwritten, as it compares the two states. Dividing by
        // scaled(1) turns the position back into design units.
        celebrate(fireworks, getPosition() / scaled(1) + getMiddleUnits(*this), shown, wanted, dueEffect);
    }
    shown = wanted;
    stale = {};
}

void Slot::replacePicture(bool animate) {
    // Deletes the old building, so the pointer is set anew right away. The ground is a child of
    // the map and stays, to be faded in or out below.
    removeAllChildren();
    building = wanted.cardId == SiteContents::EMPTY ? nullptr : MapTech::create(wanted, animate);
    fadeAfresh(ground, animate ? GROUND_FADE_SECONDS : 0, building ? 255 : 0);
    if (!building)
        return;
    building->setTouchHandler(onTap([this](engine::Node*) { tapped(*this); }));
    addChild(building);
}

} // namespace zelvane::civ
