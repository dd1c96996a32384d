/*
 * Warns of what threatens the shown city and marks the war it wages itself. refresh() gathers the
 * marks for two clusters, one at the upper left and one at the lower right, and show() acts only
 * on a cluster whose marks have changed. That one slides off the screen, is filled with new
 * buttons there and slides back. A tap on a button opens the screen or panel for its mark.
 */
#include "view/map/TroubleMarks.h"

#include "framework/FrameButton.h"
#include "framework/ScreenScale.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

namespace zelvane::civ {

using engine::Point;

namespace {

// One picture serves all four corners, turned by a quarter more from each to the next.
constexpr struct {
    Point from;
    Point at;
    float rotation;
} GLOWING_CORNERS[] = {
    {Anchor::TOP_LEFT, {40, -50}, 0},
    {Anchor::TOP_RIGHT, {0, -50}, 90},
    {Anchor::BOTTOM_RIGHT, {0, 25}, 180},
    {Anchor::BOTTOM_LEFT, {40, 25}, -90},
};
// The upper left corners, where no building stands: in the mountains, and on the fields in the corner.
constexpr Point THREATS{87, -126};
constexpr Point OWN_WAR{-92, 108};
// Where the marks wait beyond the screen, from their places.
constexpr Point ABOVE_SCREEN{0, 210};
// Design units, added to the home position by addClusterAt(): threats leave upwards, the own war
// downwards.
constexpr Point BELOW_SCREEN{0, -120};
constexpr float SLIDE_SECONDS = 0.2f;

/// More than two would reach over the first wonder, and in politics over the caption of the future events.
constexpr int MOST_LARGE_MARKS = 2;
constexpr float LARGE = 0.88f;
constexpr float SMALL = 0.68f;
constexpr int MARKS_IN_A_ROW = 3;
constexpr float MARK_SIZE = 58;
constexpr float ROW_HEIGHT = 50;

/// The middle of a mark, from the corner. The marks of the second row stand below the gaps of the first.
Point getPlace(int index) {
    // Index 4 is in row 1 at column 1.5, which gives x = 2 * 58 = 116 and y = -50 - 29 = -79.
    // Index 0 lies at 29, -29.
    const int row = index / MARKS_IN_A_ROW;
    const float column = float(index % MARKS_IN_A_ROW) + float(row % 2) / 2;
    return {(column + 0.5f) * MARK_SIZE, -float(row) * ROW_HEIGHT - MARK_SIZE / 2};
}

} // namespace

bool TroubleMarks::init() {
    glow = addGroup(*this);
    for (const auto& [from, at, rotation] : GLOWING_CORNERS)
        addPicture(*glow, getFullPath("map/red_bg.png"), {.at = at, .from = from, .anchor = Anchor::TOP_LEFT})
            ->setRotation(rotation);
    threats = addClusterAt(onScreen(Anchor::TOP_LEFT, THREATS), ABOVE_SCREEN);
    ownWar = addClusterAt(onScreen(Anchor::BOTTOM_RIGHT, OWN_WAR), BELOW_SCREEN);
    return true;
}

TroubleMarks::Cluster TroubleMarks::addClusterAt(Point home, Point wayOut) {
    // The home is already in screen points, while the way out is still in design units and is
    // scaled here. The cluster starts out of sight, and without marks, so the first show() has
    // something to compare with.
    Cluster cluster{addGroup(*this), home, home + scaled(wayOut), {}};
    cluster.node->setPosition(cluster.outOfSight);
    return cluster;
}

void TroubleMarks::refresh() {
    show(threats, findThreats());
    show(ownWar, findOwnWar());
    // Only threats make the corners glow; a war of the city's own doesn't.
    glow->setVisible(!threats.marks.empty());
}

std::vector<TroubleMarks::Mark> TroubleMarks::findThreats() {
    Civilization* city = gameClient->getShownCivilization();
    std::vector<Mark> marks;
    // Both strike at the end of a turn, and after the end of the match there is none.
    const bool isTurnToCome = !gameClient->getMatch()->isEnded();
    if (isTurnToCome && gameClient->getBrain()->checkRebellion(city))
        marks.push_back({Mark::Kind::Revolt});
    if (isTurnToCome && city->getMissingFood() > 0)
        marks.push_back({Mark::Kind::Hunger});
    // Unlike the two above, wars are listed even when the match has ended.
    for (const auto& [attacker, war] : city->getWars())
        marks.push_back({Mark::Kind::War, war, attacker, gameClient->getActivePlayerPos()});
    return marks;
}

std::vector<TroubleMarks::Mark> TroubleMarks::findOwnWar() {
    const Civilization& city = *gameClient->getShownCivilization();
    if (!city.hasMyWar())
        return {};
    const auto& [defender, war] = city.getMyWar();
    return {{Mark::Kind::War, war, gameClient->getActivePlayerPos(), defender}};
}

void TroubleMarks::show(Cluster& cluster, std::vector<Mark> marks) {
    // Without this test each refresh would make unchanged marks slide out and in again.
    if (marks == cluster.marks)
        return;
    // Must be read before the marks are replaced. A cluster that had none shows nothing, so it
    // jumps to its waiting place instead of sliding there.
    const float secondsToLeave = cluster.marks.empty() ? 0 : SLIDE_SECONDS;
    cluster.marks = std::move(marks);
    // A sequence that is cut off may not have filled the cluster yet. Nothing is lost, because
    // fill() reads the marks only when it is called, and then finds the latest.
    cluster.node->stopAllActions();
    // The buttons are exchanged only out of sight. The captured reference is to a member, threats
    // or ownWar, so it stays valid while this node stands.
    cluster.node->runAction(engine::sequence(engine::moveTo(secondsToLeave, cluster.outOfSight),
                                             engine::call([this, &cluster] { fill(cluster); }),
                                             engine::moveTo(SLIDE_SECONDS, cluster.home)));
}

void TroubleMarks::fill(const Cluster& cluster) {
    cluster.node->removeAllChildren();
    // The scale applies to the whole cluster, so with three marks or more the distances shrink
    // too: 58 becomes about 39.
    cluster.node->setScale(cluster.marks.size() > MOST_LARGE_MARKS ? SMALL : LARGE);
    // The number of buttons already added is the index of the next place.
    for (const Mark& mark : cluster.marks)
        put(*cluster.node, createButton(mark), {.at = getPlace(cluster.node->getChildrenCount())});
}

engine::Node* TroubleMarks::createButton(const Mark& mark) {
    const auto create = [&](const std::string& icon, FrameButtonType type, const char* name) {
        FrameButton* button = FrameButton::create(icon, NO_TAG, type);
        button->setName(name);
        // The handler keeps a copy of the mark, because show() replaces the cluster's marks while
        // the old buttons are still sliding out and can be tapped.
        button->setTouchHandler(onTap([this, mark](engine::Node*) { open(mark); }));
        return button;
    };
    if (mark.kind == Mark::Kind::Revolt)
        return create("civ/revolution.png", FrameButtonType::Rebellion, NodeName::REVOLT_MARK);
    if (mark.kind == Mark::Kind::Hunger)
        return create("civ/consumption.png", FrameButtonType::Hunger, NodeName::HUNGER_MARK);
    return create("civ/war_" + std::to_string(mark.war->getCardId()) + ".png", FrameButtonType::War,
                  NodeName::WAR_MARK);
}

void TroubleMarks::open(const Mark& mark) {
    SoundManager::playClick();
    // Only marks of the kind War carry a war and the two sides; the others need no more than their
    // panel.
    if (mark.kind == Mark::Kind::War)
        screens.showWar(mark.war, mark.attacker, mark.defender);
    else
        screens.open(mark.kind == Mark::Kind::Revolt ? Panel::Revolt : Panel::Hunger, nullptr);
}

} // namespace zelvane::civ
