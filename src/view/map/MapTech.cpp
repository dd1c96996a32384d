/*
 * Builds the picture of one card and the rows of tokens at its foot. Workers and crates each have
 * a group of their own, so that one row can be faded out and filled again while the other stays.
 * The hide methods only start a fade; the show methods then empty the group, make it opaque again
 * and lay out a new row from the contents. The scaffold lies outside both groups and is switched
 * by showCrates().
 */
#include "view/map/MapTech.h"

#include "framework/ScreenScale.h"
#include "game/component/Card.h"
#include "view/kit/Pieces.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace zelvane::civ {

using engine::Point;

namespace {

/// The picture is wider than the drawing in its middle, and reaches over its neighbours.
constexpr float TAP_WIDTH = 112;

// From the middle of the lower edge
constexpr Place WORKER{.at = {0, 2}, .scale = 0.6f};
// Up to eight workers stand a full step apart, as 88 / 8 is 11; ten move together to 8.8 each.
constexpr float WORKER_STEP = 11;
constexpr float WIDEST_WORKER_ROW = 88;
constexpr float GAP_AFTER_OLD_WORKERS = 5;
constexpr Place STAGE{.at = {0, 0}};
constexpr Place GOODS{.at = {0, -19}, .scale = 0.85f};
// Four crates fit at the full step; from five on they move closer, to 92 / 5 = 18.4.
constexpr float CRATE_STEP = 19;
constexpr float WIDEST_CRATE_ROW = 92;
constexpr Place OBSOLETE_MARK{.at = {34, 16}, .scale = 0.55f};

/// In the sky above the city.
constexpr Point PLANES[] = {{-166, 386}, {-74, 389}};

constexpr float POP_INTERVAL = 0.05f;
constexpr float POP_SCALE = 1.8f;

int countWorkers(const SiteContents& contents) {
    return std::reduce(contents.workers.begin(), contents.workers.end());
}

void clear(engine::Node& tokens) {
    // A fade started by hideWorkers() or hideCrates() may still be running or have left the group
    // transparent. Unless it is stopped and undone, the new tokens would vanish with it.
    tokens.stopAllActions();
    tokens.removeAllChildren();
    tokens.setOpacity(255);
}

void popUp(const engine::Node& tokens) {
    float wait = 0;
    for (const auto& token : tokens.getChildren()) {
        // Remembered before it is set to 0, since tokens differ in scale. A worker of 0.6 grows to
        // 1.08 and settles at 0.6; the first token starts after 0.05 seconds, the second after
        // 0.1.
        const float scale = token->getScale();
        token->setScale(0);
        token->runAction(engine::sequence(engine::delay(wait += POP_INTERVAL),
                                          engine::scaleTo(0.2f, POP_SCALE * scale),
                                          engine::scaleTo(0.05f, scale)));
    }
}

} // namespace

MapTech* MapTech::create(const SiteContents& contents, bool animate) {
    auto* picture = new MapTech;
    return engine::finishCreate(picture, picture->initWithContents(contents, animate));
}

bool MapTech::initWithContents(const SiteContents& contents, bool animate) {
    const std::string number = std::to_string(contents.cardId) + ".png";
    if (!initWithPictures("tech_" + number, "tech_hover_" + number, "", engine::PictureSource::Frame))
        return false;
    setAnchor(Anchor::BOTTOM_LEFT);
    const Place foot{.at = {getMiddleUnits(*this).x, 0}};
    // The scaffold and both groups must exist before showWorkers() and showCrates(), which use
    // them without a check.
    scaffold = addPicture(*this, getFullPath("map/scaffold.png"), {.at = foot.at, .anchor = Anchor::BOTTOM});
    crates = addGroup(*this, foot);
    workers = addGroup(*this, foot);
    showWorkers(contents, animate);
    showCrates(contents, animate);
    if (Card(contents.cardId).getType() == Card::TYPE_PLANES)
        addPlanes();
    if (animate) {
        // The longer row decides how long the picture fades in. With three tokens that is 4 * 0.05
        // + 0.25 = 0.45 seconds, just after the last one has settled at 0.4.
        const int tokens = std::max(workers->getChildrenCount(), crates->getChildrenCount());
        setOpacity(0);
        runAction(engine::fadeIn(float(tokens + 1) * POP_INTERVAL + HIDE_SECONDS));
    }
    return true;
}

bool MapTech::onTouchBegan(const engine::Touch& touch) {
    // Only the middle strip, 56 units to either side, takes a touch, so the picture's overhanging
    // edges leave it to the neighbours.
    const float fromMiddle = convertToNodeSpace(touch.location).x - getContentSize().width / 2;
    return std::abs(fromMiddle) <= scaled(TAP_WIDTH / 2) && Button::onTouchBegan(touch);
}

void MapTech::addPlanes() {
    addPicture(*this, getFullPath("map/plane.png"), {.at = PLANES[0]});
    addPicture(*this, getFullPath("map/plane.png"), {.at = PLANES[1]})->setFlippedX(true);
}

void MapTech::showWorkers(const SiteContents& contents, bool animate) {
    clear(*workers);
    const Card card(contents.cardId);
    const std::string type = std::to_string(card.getType()) + ".png";
    const int total = countWorkers(contents);
    const float step = std::min(WORKER_STEP, WIDEST_WORKER_ROW / float(std::max(total, 1)));
    // Centres the row as it is without the gap: three workers start at -11, 0 and 11. If the first
    // is of an older era, the gap moves the other two to 5 and 16.
    float x = -float(total - 1) * step / 2;
    // The shown card is the newest of its type, so no workers are to be found beyond its era.
    for (int era = 0; era <= card.getEra(); ++era) {
        const bool isOld = era < card.getEra();
        if (!isOld && workers->getChildrenCount() > 0)
            x += GAP_AFTER_OLD_WORKERS;
        for (int worker = 0; worker < contents.workers[era]; ++worker, x += step)
            put(*workers, engine::Sprite::createWithFrame((isOld ? "worker_old_" : "worker_") + type),
                WORKER.movedBy({x, 0}));
    }
    if (animate)
        popUp(*workers);
}

void MapTech::showCrates(const SiteContents& contents, bool animate) {
    clear(*crates);
    const int total = contents.crates + contents.missingStages;
    const float step = std::min(CRATE_STEP, WIDEST_CRATE_ROW / float(std::max(total, 1)));
    const auto row =
        addRow(*crates, "civ/storage_map.png", total, {step, 0}, contents.missingStages ? STAGE : GOODS);
    // The stages built come first and keep their picture; the missing ones after them get the
    // other. With 1 built and 3 missing, entries 1 to 3 are exchanged. For goods nothing is
    // missing and the loop doesn't run.
    for (int stage = contents.crates; stage < total; ++stage)
        row[stage]->setFile("civ/storage_map_old.png");
    scaffold->setVisible(contents.missingStages > 0);
    // Belongs to the crates group, so it fades, is cleared and pops up together with the crates.
    if (contents.isObsolete)
        addPicture(*crates, "civ/obsolete.png", OBSOLETE_MARK);
    if (animate)
        popUp(*crates);
}

void MapTech::hideWorkers() {
    workers->runAction(engine::fadeOut(HIDE_SECONDS));
}

void MapTech::hideCrates() {
    crates->runAction(engine::fadeOut(HIDE_SECONDS));
}

} // namespace zelvane::civ
