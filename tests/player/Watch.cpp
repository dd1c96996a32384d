/*
 * Checks the game after a frame and before a touch, and reports the first fault by throwing
 * `std::runtime_error`. A frame is handled in a fixed order: the captured log, the front dialog,
 * the match, the states that may last only for a while, the number of nodes. The text that
 * describes the phase ties this together: when it changes, the touch count and the timers start
 * again and the rules of the match are checked. On the way, dialogs, lesson pages, moves and
 * answered cards go to Reach. Capturing swaps the buffer of `std::cerr` alone, so the trail in
 * `std::clog` stays visible.
 */
#include "player/Watch.h"

#include "dialogs/turn/AiThinkDialog.h"
#include "engine/Census.h"
#include "engine/Label.h"
#include "game/journal/Journal.h"
#include "game/MatchInvariants.h"
#include "game/world/PendingAction.h"
#include "player/Reach.h"
#include "player/Sight.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/ComputerTurns.h"
#include "scene/match/Table.h"
#include "tutorial/Course.h"
#include "tutorial/HelpDialog.h"
#include "view/card/SpriteCard.h"
#include "view/hand/DragOverlay.h"
#include "view/hand/HandSprite.h"
#include "view/hud/StatFigures.h"
#include "view/NodeNames.h"

#include <iostream>
#include <stdexcept>

namespace zelvane::civ {

namespace {

/// Far more than the longest lesson takes somebody who touches at random.
constexpr int MOST_TOUCHES_IN_PHASE = 3000;
/// Several times what the fullest table needs below the fullest dialogs.
constexpr int MOST_NODES = 20000;

// Looks at direct children only, not further down. The cast also accepts types derived from T, so
// asking for Dialog finds every kind of dialog.
template <class T>
bool hasChild(
    const engine::Node& parent, bool (*fits)(const T&) = [](const T&) { return true; }) {
    return std::ranges::any_of(parent.getChildren(), [fits](const auto& child) {
        const T* candidate = dynamic_cast<const T*>(child.get());
        return candidate && fits(*candidate);
    });
}

bool isTableFree(CivGameScene& scene) {
    return scene.getDialogManager()->getDialogsCount() == 0;
}

// The whole text must match: "1" isn't found in "12". A label is judged by its own text, and its
// children aren't searched.
bool hasText(const engine::Node& node, const std::string& text) {
    const auto* label = dynamic_cast<const engine::Label*>(&node);
    return label ? label->getText() == text : std::ranges::any_of(node.getChildren(), [&](const auto& part) {
        return hasText(*part, text);
    });
}

// Stats count from 1, the names of the rings from 0. A ring that isn't in the scene is passed
// over, not taken for outdated.
bool areRingsOutdated(CivGameScene& scene) {
    const Civilization& civilization = *gameClient->getShownCivilization();
    for (int stat = 1; stat <= int(std::size(NodeName::STAT_RINGS)); ++stat) {
        const engine::Node* ring = scene.findByName(NodeName::STAT_RINGS[stat - 1]);
        if (ring && !hasText(*ring, std::to_string(getValueWithPool(civilization, stat))))
            return true;
    }
    return false;
}

// Compares in one direction: a held card without a sprite counts, a sprite without a held card
// doesn't. With no hand visible `cards` is the military hand, but the check of visibility comes
// before any card is looked at.
bool isHandOutdated(CivGameScene& scene) {
    const HandSprite& hand = scene.getTable().getHand();
    const Civilization& civilization = *gameClient->getShownCivilization();
    const Hand& cards =
        hand.isCivilHandVisible() ? *civilization.getCivilHand() : *civilization.getMilitaryHand();
    return hand.isAnyHandVisible() && std::ranges::any_of(cards.getCards(), [&](const auto& held) {
               return !hand.findCard(held.second);
           });
}

/// What may be so for some seconds, but must pass by itself once the finger is lifted.
struct PassingState {
    const char* fault;
    // In seconds without a break. One frame in which the state doesn't hold starts the count from
    // zero.
    float longest;
    bool (*holds)(CivGameScene&);
};

// The position in this table is also the index into `lingering`. When several states run out in
// the same frame, the earliest in the table is the one reported.
constexpr PassingState PASSING_STATES[] = {
    {"the screen stays busy", 30, [](CivGameScene& scene) { return scene.isLoading(); }},
    {"a computer doesn't move", 30,
     [](CivGameScene& scene) { return ComputerTurns::isComputerOnTurn() && !scene.isPaused(); }},
    {"the computers' overlay stays in a person's turn", 3,
     [](CivGameScene& scene) {
         return hasChild<AiThinkDialog>(scene) && !ComputerTurns::isComputerOnTurn();
     }},
    {"a closed dialog stays", 10,
     [](CivGameScene& scene) {
         return hasChild<Dialog>(scene, [](const Dialog& dialog) { return dialog.getHiding(); });
     }},
    {"the overlay of a drag stays", 1, [](CivGameScene& scene) { return hasChild<DragOverlay>(scene); }},
    {"a card stays on the table", 2,
     [](CivGameScene& scene) { return isTableFree(scene) && hasChild<SpriteCard>(scene); }},
    {"the hand stays raised above the dialogs to come", 1,
     [](CivGameScene& scene) {
         return isTableFree(scene) && scene.getTable().getHand().getLocalZ() != HandSprite::NORMAL_Z;
     }},
    {"a dialog stays out of its place", 2,
     [](CivGameScene& scene) {
         // Only the last dialog is judged, and one with running actions is left out because it may
         // still be moving.
         const Dialog* dialog = scene.getDialogManager()->getLastDialog();
         return dialog && dialog->getPositionY() != 0 && !dialog->hasActions();
     }},
    {"the rings show old numbers", 3,
     [](CivGameScene& scene) { return isTableFree(scene) && !scene.isLoading() && areRingsOutdated(scene); }},
    {"the open hand lacks a card", 3,
     [](CivGameScene& scene) { return isTableFree(scene) && isHandOutdated(scene); }},
    {"a hand lies open that is none of the player's business", 3,
     [](CivGameScene& scene) {
         return scene.getTable().getHand().isAnyHandVisible() && !HandSprite::canShowHand();
     }},
    {"a mission goes on without its lessons", 4,
     [](CivGameScene& scene) {
         const Match& match = *gameClient->getMatch();
         // Lessons are dialogs, so a free table in a guided mission means that none is open. The
         // mission of the last turn is exempt.
         const bool isGuided = match.isMission() && !match.isMission(MISSION_LAST_TURN);
         return isGuided && !match.isEnded() && isTableFree(scene) && !scene.isLoading();
     }},
    {"a card never arrives", 2,
     [](CivGameScene& scene) { return isTableFree(scene) && scene.getTable().isCardOnItsWay(); }},
};

// An action that isn't listed here is skipped when moves are noted.
const std::map<AiActionType, const char*> MOVES = {
    {TAKE_CARD, "take a card"},
    {ADD_FREE_WORKER, "add a worker"},
    {DESTROY_BUILDING, "destroy a building"},
    {DESTROY_UNIT, "disband a unit"},
    {ADD_BUILDING, "build"},
    {ADD_UNIT, "add a unit"},
    {UPGRADE_BUILDING, "upgrade a building"},
    {UPGRADE_UNIT, "upgrade a unit"},
    {BUILD_WONDER_STAGES, "build a wonder"},
    {PLAY_ACTION_CARD, "play an action card"},
    {PLAY_LEADER, "play a leader"},
    {PLAY_TACTIC, "play a tactic"},
    {PLAY_CIVIC, "play a civic"},
    {PLAY_GOVERNMENT_PEACE, "change the government"},
    {PLAY_GOVERNMENT_REVOLUTION, "start a revolution"},
    {PLAY_BUILDING_TECHNOLOGY, "invent a building"},
    {PLAY_UNIT_TECHNOLOGY, "invent a unit"},
    {USE_MARSHAL, "use the Marshal"},
    {DECLARE_WAR, "declare a war"},
    {PLAYER_GAVE_UP, "give up"},
    {PACT_EXCHANGE, "exchange goods"},
};

/// The journal tells of these only when they have been answered.
const std::map<int, const char*> MOVES_BY_CARD_KIND = {
    {Card::KIND_EVENT, "reveal an event"},
    {Card::KIND_COLONY, "reveal a colony"},
    {Card::KIND_AGGRESSION, "start an aggression"},
    {Card::KIND_WAR, "fight a war"},
    {Card::KIND_PACT, "offer a pact"},
};

constexpr const char* PAGES = "pages of the missions";
constexpr const char* MOVES_MADE = "moves of people";
constexpr const char* CARDS_ANSWERED = "cards that waited for a person, by id";

// Serves as message and as key: followMatch takes any difference in this text for progress. A
// value added here therefore also resets the touch count and the timers whenever it changes. A
// pending action without a card is shown as card 0.
std::string describePhase(const Match& match) {
    const PendingAction* action = match.getWorld()->getPendingAction();
    return "turn " + std::to_string(match.getTurnNumber()) + ", phase " + std::to_string(match.getPhase()) +
           " of " + match.getTurnOwner() + (match.isEnded() ? ", ended" : "") +
           (action ? ", status " + std::to_string(action->getStatus()) + " of card " +
                         std::to_string(action->getCard() ? action->getCard()->getCardId() : 0)
                   : "");
}

bool isPerson(const Player* player) {
    return player && player->getType() != Player::COMPUTER;
}

/// Each event that is played reveals one, in the same phase.
bool hasAllEvents(const Match& match) {
    // Present and future events together must number two more than the players, so 5 with three
    // players. Missions, ended matches and phases other than the main one pass unchecked.
    const World& world = *match.getWorld();
    const int events = int(world.getPresentEvents().size() + world.getFutureEvents().size());
    return match.isMission() || match.isEnded() || match.getPhase() != Match::MAIN_PHASE ||
           events == match.getPlayersCount() + 2;
}

} // namespace

// `rdbuf` installs the new buffer and returns the former one, which is kept for the destructor.
// The round brackets give `lingering` one zero for each passing state. All moves are made known at
// once, so that those nobody makes are known as well.
Watch::Watch(Reach& reach)
    : reach(reach), formerLog(std::cerr.rdbuf(log.rdbuf())), lingering(std::size(PASSING_STATES)) {
    for (const auto& [type, name] : MOVES)
        reach.know(MOVES_MADE, name);
    for (const auto& [kind, name] : MOVES_BY_CARD_KIND)
        reach.know(MOVES_MADE, name);
}

Watch::~Watch() {
    // A watch created while another is alive finds the shared log already installed and has
    // nothing to restore. The first one puts the real buffer back, even if others still live.
    if (formerLog != log.rdbuf())
        std::cerr.rdbuf(formerLog);
}

// Asks `gameClient` only while a game scene runs. Without one the answer is null and afterFrame
// leaves the match out.
const Match* Watch::getMatch() {
    return CivGameScene::getRunning() ? gameClient->getMatch() : nullptr;
}

// Faults

void Watch::afterFrame(float seconds, bool isFingerDown) {
    readLog();
    noteDialog();
    if (const Match* match = getMatch())
        followMatch(*match);
    // Has to follow followMatch, which clears the timers at a new phase. The other way round, a
    // state could be reported with time from the phase just left.
    checkWhatLingers(seconds, isFingerDown);
    if (engine::Census::nodes > MOST_NODES)
        throw std::runtime_error("the nodes have grown to " + std::to_string(engine::Census::nodes));
}

void Watch::readLog() {
    const std::string text = log.str();
    // Emptied before the search, so a message is examined once, even if it makes this method
    // throw.
    log.str("");
    // Cuts out the line from the mark to its end. If no line break follows, `npos - error` is
    // still longer than the rest, and `substr` takes all of it.
    if (const size_t error = text.find("E/engine"); error != std::string::npos)
        throw std::runtime_error(text.substr(error, text.find('\n', error) - error));
}

void Watch::followMatch(const Match& match) {
    // Moves and pages can change within a phase, so both are noted before the early return below.
    noteMoves(match);
    notePage(match);
    const std::string now = describePhase(match);
    // Stores the new text and compares the old one in a single step. The text is empty at first,
    // so the first frame of a match counts as a change.
    if (std::exchange(phase, now) == now)
        return;
    std::clog << "-- " << phase << std::endl;
    touchesInPhase = 0;
    std::ranges::fill(lingering, 0);
    noteQuestion(match);
    if (const std::vector<std::string> broken = MatchInvariants::findBroken(match); !broken.empty())
        throw std::runtime_error(broken.front());
    if (!hasAllEvents(match))
        throw std::runtime_error("an event was played and none revealed, or the other way round");
}

void Watch::checkWhatLingers(float seconds, bool isFingerDown) {
    CivGameScene* scene = CivGameScene::getRunning();
    for (size_t index = 0; index < lingering.size(); ++index) {
        const PassingState& state = PASSING_STATES[index];
        // The order of the conditions matters: `holds` needs a scene. With a limit of 1 and frames
        // of half a second the timer reads 0.5, 1 and 1.5, and the third frame throws, as the
        // limit itself is still allowed.
        lingering[index] = scene && !isFingerDown && state.holds(*scene) ? lingering[index] + seconds : 0;
        if (lingering[index] > state.longest)
            throw std::runtime_error(state.fault);
    }
}

void Watch::beforeTouch(const Sight& sight) {
    if (!sight.getUnreadableText().empty())
        throw std::runtime_error(sight.getPlace() + " shows " + sight.getUnreadableText());
    // Touch 3000 passes and touch 3001 throws. Only followMatch resets the count, so touches
    // outside a match add to it too.
    if (++touchesInPhase > MOST_TOUCHES_IN_PHASE)
        throw std::runtime_error("the player is stuck in " + phase);
}

// What is reached

void Watch::noteDialog() {
    const Dialog* dialog = Sight::getScreen().getDialogManager()->getLastDialog();
    const std::type_info* type = dialog ? &typeid(*dialog) : nullptr;
    // The exchange runs even when no dialog is open. That way a dialog that closes and opens again
    // counts twice, while one directly followed by another of the same type counts once.
    if (std::exchange(lastDialog, type) != type && type)
        reach.countDialog(*type);
}

void Watch::notePage(const Match& match) {
    const HelpDialog* lesson = HelpDialog::find(*Sight::getScreen().getDialogManager());
    const Page* page = lesson ? &lesson->getPage() : nullptr;
    // The exchange must come before the test for null, or a page that is closed and shown again
    // wouldn't be counted again.
    if (std::exchange(lastPage, page) == page || !page)
        return;
    int number = 0;
    // Finds the page by its address, not its content, and numbers from 1: the third page of
    // mission 2 is "2.3". The other pages of the course are made known in passing.
    for (const Page& known : findCourse(match.getMissionId())->pages) {
        const std::string name = std::to_string(match.getMissionId()) + "." + std::to_string(++number);
        &known == page ? reach.count(PAGES, name) : reach.know(PAGES, name);
    }
}

void Watch::noteMoves(const Match& match) {
    std::pair<int, int> moment;
    for (const auto& entry : match.getJournal()->getEntries()) {
        moment = {entry->getTurnNumber(), entry->getActionNumber()};
        // Pairs compare the turn first, so {3, 1} comes after {2, 9}. The end of the map stands
        // both for an entry already noted and for an action without a name.
        const auto move = moment > lastNotedMove ? MOVES.find(entry->getAction()->getAction()) : MOVES.end();
        if (move != MOVES.end() && isPerson(match.getPlayer(entry->getPlayerId())))
            reach.count(MOVES_MADE, move->second);
    }
    // Set after the loop, so new entries that share one moment all count. An empty journal sets it
    // back to {0, 0}, which lets the next match start afresh.
    lastNotedMove = moment;
}

// Runs only when the phase text changes, so a question that waits for many frames is counted once.
void Watch::noteQuestion(const Match& match) {
    const PendingAction* action = match.getWorld()->getPendingAction();
    if (action && action->getCard() && isPerson(match.getCurrentPlayer())) {
        reach.count(CARDS_ANSWERED, std::to_string(action->getCard()->getCardId()));
        // `at` throws for a card kind that isn't in the map, so each kind the owner of the turn
        // can be asked about needs an entry there.
        if (action->getOwner() == match.getTurnOwner())
            reach.count(MOVES_MADE, MOVES_BY_CARD_KIND.at(action->getCard()->getKind()));
    }
    if (!match.isEnded())
        return;
    // At the end of a match the cards of these kinds are made known, whether or not they came up.
    for (const auto& [id, card] : gameClient->getCards()) {
        if (MOVES_BY_CARD_KIND.contains(card->getKind()))
            reach.know(CARDS_ANSWERED, std::to_string(card->getCardId()));
    }
}

} // namespace zelvane::civ
