// How the match screen comes to its match, and takes up the turn where it stands.
#include "framework/AndroidHelper.h"
#include "framework/PersistentData.h"
#include "game/DeveloperSetUp.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MissionSetUp.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/ComputerTurns.h"
#include "scene/match/Finale.h"
#include "scene/match/HandOver.h"
#include "scene/match/MatchMoves.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/OnlineUpdates.h"
#include "scene/match/PhaseEnding.h"
#include "scene/match/Politics.h"
#include "scene/match/Table.h"
#include "tutorial/Lessons.h"

#include <algorithm>
#include <set>

namespace zelvane::civ {

namespace {

/// Above all dialogs that can be open at a time.
constexpr int SHIELD_Z = 998;
/// Above all that a lesson raises.
constexpr float SHIELD_ORDER = 1000;

// The set counts a person once, however many sources name them. With participants a and b, the own
// id a, players a and b and one automatic slot, there are 2 + 1 = 3 seats.
int countOnlineSeats(const std::vector<std::string>& participantIds) {
    std::set<std::string> ids(participantIds.begin(), participantIds.end());
    ids.insert(AndroidHelper::getMyParticipantId());
    for (const std::string& id : AndroidHelper::getPlayersIds())
        ids.insert(id);
    return int(ids.size()) + AndroidHelper::getAvailableAutoMatchSlots();
}

// A mission fixes its number of seats, so the stored number counts only outside missions.
int countLocalSeats(int mission) {
    if (!isMissionId(mission))
        return Match::getPlayersNrFromLocalStorage();
    return mission == MISSION_NEIGHBOURS ? 3 : 2;
}

int countSeatsIn(const std::string& text) {
    return int(Match::getPlayersFromJson(text).size());
}

// The match goes into gameClient first, since the set-up functions are not handed it. The stats
// are recounted last, so that they include what the set-up changed.
bool begin(const engine::RefPtr<Match>& match) {
    gameClient->setMatch(match);
    match->initialize();
    if (match->isMission())
        prepareMissionCivilization();
    else
        applyDeveloperSetUp();
    for (const auto& player : match->getPlayers())
        player->getCivilization()->recountStats();
    return true;
}

// For a match that is already under way, so nothing is initialized. A text that gave no match
// leaves null in gameClient, and the false result reports it.
bool takeUp(const engine::RefPtr<Match>& match) {
    gameClient->setMatch(match);
    return match != nullptr;
}

/// Online the own one. Else that of the person who moves next, or of one who has given up.
int findSeatToShow(const Match& match) {
    // A negative position, for no own seat, becomes seat 0.
    if (match.isOnline())
        return std::max(match.getLoggedPlayerPos(), 0);
    const int seats = match.getPlayersCount();
    const auto isPerson = [&](int seat) { return match.getPlayer(seat)->getType() != Player::COMPUTER; };
    // Starts with the seat on turn and wraps around: with 4 seats and seat 2 on turn the order is
    // 2, 3, 0, 1. Computers and those who no longer play are passed over.
    for (int step = 0; step < seats; ++step) {
        const int seat = (match.getCurrentPlayerPos() + step) % seats;
        if (isPerson(seat) && match.getPlayer(seat)->isPlaying())
            return seat;
    }
    // Reached when no person is playing any more. The lowest seat of a person is shown, or seat 0
    // if there are only computers.
    for (int seat = 0; seat < seats; ++seat) {
        if (isPerson(seat))
            return seat;
    }
    return 0;
}

} // namespace

// Gives null instead of an empty wrapper when the node could not be made, so callers have to
// check.
engine::Scene* CivGameScene::createScene(MatchRequest request) {
    auto* layer = engine::createNode<CivGameScene>(std::move(request));
    return layer ? wrap(layer, SceneTag::MATCH) : nullptr;
}

// The base class is initialized first and reads its two flags before the request is moved from.
// The parts get a scene that has no match, table or lessons yet; those come in init().
CivGameScene::CivGameScene(MatchRequest request)
    : GameScene(request.newGame, request.online), request(std::move(request)),
      screens(std::make_unique<MatchScreens>(*this)), moves(std::make_unique<MatchMoves>(*this)),
      politics(std::make_unique<Politics>(*this)), phaseEnding(std::make_unique<PhaseEnding>(*this)),
      handOver(std::make_unique<HandOver>(*this)), computers(std::make_unique<ComputerTurns>(*this)),
      updates(std::make_unique<OnlineUpdates>(*this)), finale(std::make_unique<Finale>(*this)) {}

/// Widgets and dialogs go first, because they refer to the parts and to the context.
CivGameScene::~CivGameScene() {
    removeAllChildren();
    // There is no context if the set-up never got that far. The own context is used and not
    // gameClient, which may already belong to the next match.
    if (context)
        context->setGameScene(nullptr);
}

bool CivGameScene::init() {
    // Everything below relies on a match in gameClient, so a failure has to end here.
    if (!GameScene::init() || !initGame(request.matchData, request.participantIds, request.missionId))
        return false;
    gameClient->setActivePlayerPos(findSeatToShow(*gameClient->getMatch()));
    handOver->noteEras();
    // Empties the undo history, so that nothing done during the set-up can be taken back.
    beginPhase();

    addShield();
    // The table comes before the lessons, which are given its hand.
    table = std::make_unique<Table>(*this);
    lessons = std::make_unique<Lessons>(*this, *this, table->getHand(), [this] { finale->endMission(); });
    setKeysEnabled(true);
    // The listeners use the table and the lessons, so both must exist by now. They are set before
    // the turn is taken up, so that dialogs opened by it are noticed too.
    getDialogManager()->setOnShowDialogListener([this](int tag) { onDialogShown(tag); });
    getDialogManager()->setOnCloseDialogListener([this](int tag) { onDialogClosing(tag); });
    resumeTurn();
    return true;
}

// The four ways to a match

bool CivGameScene::createOnlineGame(const std::string&, const std::vector<std::string>& participantIds) {
    // The context comes first, because begin() puts the match into gameClient, which must be the
    // client of this scene by then.
    createContext(countOnlineSeats(participantIds));
    return begin(Match::createOnline(participantIds));
}

bool CivGameScene::loadOnlineGame(const std::string& text, const std::vector<std::string>& participantIds) {
    createContext(countSeatsIn(text));
    return takeUp(Match::createOnline(text, participantIds));
}

bool CivGameScene::createLocalGame(int mission) {
    createContext(countLocalSeats(mission));
    return begin(Match::create(mission));
}

bool CivGameScene::loadLocalGame() {
    // The text is read once, so the seats and the match come from the same save.
    const std::string text = PersistentData::getLastSavedData();
    createContext(countSeatsIn(text));
    return takeUp(Match::create(text));
}

void CivGameScene::createContext(int seats) {
    context = GameClient::create(this, seats);
    gameClient = context;
}

// The screen

void CivGameScene::addShield() {
    shield = engine::Node::create();
    // The player may answer what comes from outside at any time.
    shield->addTouchListener({.began = [this](const engine::Touch&) {
        // While the scene is busy the touch is kept from what lies below. A dialog from outside
        // lifts this for the whole screen, not just for itself.
        return isLoading() && !getDialogManager()->hasDialogFromOutside();
    }});
    shield->setGlobalOrder(SHIELD_ORDER);
    addChild(shield, SHIELD_Z);
}

void CivGameScene::resumeTurn() {
    // An ended match goes straight to its finale, and the computers are not started.
    if (gameClient->getMatch()->isEnded()) {
        finale->resume();
        return;
    }
    if (getNewGame())
        handOver->animateStartGame();
    else
        handOver->resume();
    computers->start();
}

} // namespace zelvane::civ
