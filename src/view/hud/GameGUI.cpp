/*
 * Builds the frame, the sections and the hand, then keeps them in step with the match. `init` puts
 * everything together once and shows it without motion; after that `refresh` passes through the
 * list of sections, then to the hand, and at last to the map. Sections that lie on the hand are in
 * the same list, so they need no care of their own. Hand, map and left buttons don't know each
 * other: callbacks set here link them. The positions at the end come from fixed places and need no
 * HUD.
 */
#include "view/hud/GameGUI.h"

#include "game/component/Stat.h"
#include "game/Mission.h"
#include "view/hand/HandSprite.h"
#include "view/hud/ActionMarkers.h"
#include "view/hud/CardIcon.h"
#include "view/hud/CorruptionCoins.h"
#include "view/hud/HudPlaces.h"
#include "view/hud/LeftButtons.h"
#include "view/hud/PopulationPanel.h"
#include "view/hud/Portrait.h"
#include "view/hud/ResourceSprite.h"
#include "view/hud/Sandglass.h"
#include "view/hud/TacticBar.h"
#include "view/hud/TurnInfo.h"
#include "view/hud/Warnings.h"
#include "view/map/Board.h"
#include "view/MatchFlow.h"
#include "view/NodeNames.h"

#include <utility>

namespace zelvane::civ {

namespace {

// The frame. Its bands are tiled, every second piece mirrored so that the edges meet.
constexpr Place LEFT_CORNER{.from = Anchor::TOP_LEFT, .z = 2, .anchor = Anchor::TOP_LEFT};
constexpr Place RIGHT_CORNER{.from = Anchor::TOP_RIGHT, .z = 2, .anchor = Anchor::TOP_RIGHT};
constexpr Place RIGHT_BAND{.at = {0, -67}, .from = Anchor::TOP_RIGHT, .z = 1, .anchor = Anchor::TOP_RIGHT};
constexpr Place TOP_BAND{.at = {299.5f, 0}, .from = Anchor::TOP_LEFT, .z = 1, .anchor = Anchor::TOP_LEFT};
// Lies above the corner, while the other two bands lie below theirs.
constexpr Place LEFT_BAND{.at = {0, -57}, .from = Anchor::TOP_LEFT, .z = 3, .anchor = Anchor::TOP_LEFT};
/// From the right edge. The band runs on below the corner, so that its shadow reaches the frame of the map.
constexpr float TOP_BAND_END = 62;
constexpr float LEFT_BAND_STEP = 13;

// A ring is left out until its mission is taught.
struct Ring {
    int statId;
    Mission since;
};
/// From the left.
constexpr Ring RINGS[] = {
    {Stat::CULTURE, MISSION_LEADERS_AND_CARDS}, {Stat::SCIENCE, MISSION_LEADERS_AND_CARDS},
    {Stat::RESOURCE, MISSION_FIRST_STEPS},      {Stat::FOOD, MISSION_FIRST_STEPS},
    {Stat::ATTACK, MISSION_GOVERNMENTS},        {Stat::NAVIGATION, MISSION_EVENTS},
    {Stat::HAPPY, MISSION_HAPPINESS},
};

} // namespace

GameGUI* GameGUI::create(engine::Node& screen, Screens& screens, MatchFlow& flow, PlayerMoves& moves,
                         Board& board) {
    return engine::createNode<GameGUI>(screen, screens, flow, moves, board);
}

GameGUI::GameGUI(engine::Node& screen, Screens& screens, MatchFlow& flow, PlayerMoves& moves, Board& board)
    : screen(screen), screens(screens), flow(flow), moves(moves), board(board) {}

// Putting it together

template <class Section, class... Arguments>
Section* GameGUI::addSection(engine::Node& parent, const Place& place, Arguments&&... arguments) {
    // The list keeps plain pointers, so a section must stay in the tree as long as the HUD uses
    // it.
    auto* section = put(parent, engine::createNode<Section>(std::forward<Arguments>(arguments)...), place);
    sections.push_back(section);
    return section;
}

// The order counts: the listener of the hand uses the left buttons, and the first refresh needs
// the hand.
bool GameGUI::init() {
    screen.addChild(this, Z);
    addFrame();
    addTopBand();
    addCardIcons();
    addStatRings();
    leftButtons = addSection<LeftButtons>(*this, HudPlace::LEFT_BUTTONS,
                                          [this](Panel panel) { leftButtonTapped(panel); });
    warnings = addSection<Warnings>(*this, {}, screens);
    addHand();
    connectHandAndMap();
    refreshSections(Motion::AtOnce);
    return true;
}

void GameGUI::addFrame() {
    addPicture(*this, "civ/bg_top_left.png", LEFT_CORNER);
    addPicture(*this, "civ/bg_top_right.png", RIGHT_CORNER);
    addPicture(*this, "civ/bg_right.png", RIGHT_BAND);
    const engine::Size size = getScreenUnits();
    engine::Node* topBand = addPicture(*this, "civ/bg_top.png", TOP_BAND);
    // Stretches one picture over the gap between the corners. On a screen 1024 units wide that is
    // 1024 - 299.5 - 62 = 662.5, divided by the width of the picture.
    topBand->setScaleX((size.width - TOP_BAND.at.x - TOP_BAND_END) / (2 * getMiddleUnits(*topBand).x));
    bool mirrored = false;
    // Goes down until a piece would start below the screen. At a height of 768 these are 55
    // pieces, the last one starting at -759. The first isn't mirrored, the second is.
    for (float y = 0; LEFT_BAND.at.y + y > -size.height; y -= LEFT_BAND_STEP)
        addPicture(*this, "civ/bg_left.png", LEFT_BAND.movedBy({0, y}))
            ->setFlippedY(std::exchange(mirrored, !mirrored));
}

void GameGUI::addTopBand() {
    addSection<Portrait>(*this, HudPlace::PORTRAIT, [this] { portraitTapped(); });
    addSection<TurnInfo>(*this, HudPlace::TURN_INFO);
    addSection<PopulationPanel>(*this, HudPlace::POPULATION, [this] { addWorkerTapped(); });
    if (HudSection::isTaught(MISSION_WONDERS))
        addSection<CorruptionCoins>(*this, HudPlace::CORRUPTION)->setName(NodeName::CORRUPTION);
}

void GameGUI::addCardIcons() {
    using Kind = CardIcon::Kind;
    // Asked only while the HUD is built; a refresh just updates the sections that are there.
    if (HudSection::isTaught(MISSION_LEADERS_AND_CARDS))
        addSection<CardIcon>(*this, HudPlace::LEADER, Kind::Leader,
                             [this](Card* card) { leaderTapped(card); });
    if (HudSection::isTaught(MISSION_GOVERNMENTS))
        addSection<CardIcon>(*this, HudPlace::GOVERNMENT, Kind::Government,
                             [this](Card* card) { openCard(card, getGovernmentPos()); });
    if (HudSection::isTaught(MISSION_NEIGHBOURS))
        addSection<TacticBar>(*this, HudPlace::TACTIC,
                              [this](Card* card) { openCard(card, getTacticPos()); });
    // Needs no mission, as it draws nothing without a pact.
    addSection<CardIcon>(*this, HudPlace::PACT, Kind::Pact, [this](Card* card) { pactTapped(card); });
}

void GameGUI::addStatRings() {
    int index = 0;
    for (const Ring& ring : RINGS) {
        // The place follows from the stat, but the index counts only rings that are shown. With
        // just resources and food taught they get 0 and 1, and still lie where they do in the full
        // row. The callback may refer to `ring`, as the table outlives it.
        if (HudSection::isTaught(ring.since))
            addSection<ResourceSprite>(*this, HudPlace::STATS[ring.statId - 1], ring.statId, index++,
                                       [this, &ring] { statTapped(ring.statId); });
    }
}

void GameGUI::addHand() {
    hand = HandSprite::create(moves, screens);
    // The hand is a child of the screen beside the HUD, not of the HUD, with a height of its own.
    screen.addChild(hand, HandSprite::NORMAL_Z);
    Node& holder = hand->getSandglassHolder();
    auto* sandglass =
        addSection<Sandglass>(holder, {.at = getMiddleUnits(holder)}, [this] { sandglassTapped(); });
    // Runs when the last civil action has rolled off and fallen. The sandglass shakes only if the
    // phase can be ended by then; spent military actions remind of nothing.
    const auto remind = [this, sandglass] {
        if (flow.canEndPhase())
            sandglass->shake();
    };
    addSection<ActionMarkers>(hand->getMarkerHolder(HandSide::Civil), {}, ActionMarkers::CIVIL, remind);
    addSection<ActionMarkers>(hand->getMarkerHolder(HandSide::Military), {}, ActionMarkers::MILITARY,
                              nullptr);
}

void GameGUI::connectHandAndMap() {
    board.setIsHandOpen([this] { return hand->isAnyHandVisible(); });
    // The buttons give way only in the open state and come back in any other. The map hears of
    // opening and closing alone.
    hand->setStateListener([this](HandSprite::State state) {
        leftButtons->makeWayForHand(state == HandSprite::State::Open);
        if (state == HandSprite::State::Open)
            board.handShown();
        else if (state == HandSprite::State::Closing)
            board.handHiding();
    });
}

// Keeping up with the match

void GameGUI::refresh(MapEffect effect, std::function<void()> shown) {
    isBuyingWorker = false;
    refreshSections(Motion::Animated);
    board.refresh(true, effect);
    // Comes last, so `shown` finds sections, hand and map already refreshed, even if it runs at
    // once.
    leftButtons->whenSettled(std::move(shown));
}

void GameGUI::refreshSections(Motion motion) {
    for (HudSection* section : sections)
        section->refresh(motion);
    hand->refresh(motion == Motion::Animated);
}

void GameGUI::forgetWarnings() {
    warnings->forget();
}

void GameGUI::stopActions() {
    for (HudSection* section : sections)
        section->cleanup();
    // The hand isn't in the list of sections and has to be stopped separately.
    hand->stopActions();
}

// Where things rest

engine::Point GameGUI::getPlayerPos() {
    return HudPlace::inWorld(HudPlace::PORTRAIT);
}

engine::Point GameGUI::getLeaderPos() {
    return HudPlace::inWorld(HudPlace::LEADER);
}

engine::Point GameGUI::getGovernmentPos() {
    return HudPlace::inWorld(HudPlace::GOVERNMENT);
}

engine::Point GameGUI::getPactPos() {
    return HudPlace::inWorld(HudPlace::PACT);
}

engine::Point GameGUI::getTacticPos() {
    return HudPlace::inWorld(HudPlace::TACTIC);
}

engine::Point GameGUI::getStatPos(int statId) {
    // Stats count from 1, the places from 0: stat 1 lies at `STATS[0]`, while 0 or a number beyond
    // the table gives the middle of the screen.
    const bool hasRing = statId >= 1 && statId <= std::ssize(HudPlace::STATS);
    return hasRing ? HudPlace::inWorld(HudPlace::STATS[statId - 1]) : onScreen(Anchor::CENTER);
}

engine::Point GameGUI::getButtonPos(Panel panel) {
    // The place of a button is relative to its section, so the two are added before the
    // conversion.
    return HudPlace::inWorld(HudPlace::LEFT_BUTTONS.movedBy(LeftButtons::getPlace(panel)));
}

} // namespace zelvane::civ
