/*
 * Plays the game from its launch to its end as one person would, with everything left to chance
 * drawn from the seed. `prepareDisplay` starts the engine; `play` then sets up the stored
 * settings, launches the game, plays the match and checks that nothing is left behind. Each touch
 * passes through `beforeTouch`, and each step picks a mood from the player's carelessness and
 * patience. A kind of session with other rules replaces `playMatch` and keeps the rest.
 */
#include "player/Session.h"

#include "engine/Census.h"
#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Store.h"
#include "engine/TextureCache.h"
#include "framework/CivPersistentData.h"
#include "framework/PersistentData.h"
#include "framework/StartScene.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "player/Reach.h"
#include "scene/CivAppShell.h"

#include <cstdlib>
#include <stdexcept>

namespace zelvane::civ {

namespace {

struct Display {
    engine::Size pixels;
    bool hasLargePictures = false;
};
constexpr Display DISPLAYS[] = {{{1280, 720}}, {{852, 537}}, {{1024, 768}}, {{2340, 1080}, true}};

// In percent. A value that stands here twice is twice as likely: 10 and 30 come up in two of seven
// sessions each.
constexpr int CARELESSNESS[] = {0, 10, 10, 30, 30, 60, 90};
/// In the start menu and the set-up. Most players head for their match at once.
constexpr int MOST_TOUCHES_TO_LINGER[] = {0, 0, 0, 150};
// A new spell begins with one chance in five at each touch, so this is the average length.
constexpr int TOUCHES_OF_A_SPELL = 5;
constexpr int MOST_PATIENCE_FOR_POLITICS = 10;
constexpr int MOST_PATIENCE = 50;
constexpr int MOST_PATIENCE_FOR_LESSONS = 300;
constexpr int TOUCHES_AFTER_THE_END = 60;

// Needs the renderer of the view, so the engine has to be started before.
void loadPictures(const std::string& set) {
    for (const auto& file :
         std::filesystem::recursive_directory_iterator(PROJECT_DIRECTORY "/build/assets/" + set)) {
        if (file.path().extension() == ".png" || file.path().extension() == ".jpg")
            engine::TextureCache::get()
                .load(file.path())
                ->getHandle(engine::Director::get().getView()->getRenderer());
    }
}

// A mission gets the long patience in every phase, the political one included.
int getMostPatience(const Match& match) {
    if (match.isMission())
        return MOST_PATIENCE_FOR_LESSONS;
    return match.getPhase() == Match::POLITICAL_PHASE ? MOST_PATIENCE_FOR_POLITICS : MOST_PATIENCE;
}

} // namespace

// Seeds count from 1. The first `MISSION_LAST_TURN` of them get display 0, the same number after
// them display 1, and after the last display it starts over.
int Session::getDisplay(long seed) {
    // Each mission comes to each display.
    return int((seed - 1) / MISSION_LAST_TURN % std::ssize(DISPLAYS));
}

void Session::prepareDisplay(int display) {
    engine::Files::setDataDirectory(PROJECT_DIRECTORY "/build");
    engine::Store::shared().open("");
    PersistentData::setHdEnabled(DISPLAYS[display].hasLargePictures);
    engine::startWithoutWindow(DISPLAYS[display].pixels);
    loadPictures("common");
    if (DISPLAYS[display].hasLargePictures)
        loadPictures("ipad");
}

Session::Session(long seed, int mission, Reach& reach, long& touches, long lastTouch)
    : reach(reach), dice(seed), beforeTouch([&touches, lastTouch] {
          // The counter belongs to the caller and is shared by all copies of this function. The
          // exception comes before the touch is made, and only when the count hits `lastTouch`
          // exactly.
          if (++touches == lastTouch)
              throw std::runtime_error("the next touch is the fatal one");
      }),
      mission(mission), watch(reach), player(dice, watch, reach, beforeTouch) {
    // Seeds the C library's global generator as well, which is separate from the player's dice.
    srand48(seed);
    carelessness = dice.pick(CARELESSNESS);
    // A most of 0 gives `below(1)`, which is 0, so three of four sessions don't linger; the fourth
    // kind lingers for 0 to 150 steps.
    touchesToLinger = dice.below(dice.pick(MOST_TOUCHES_TO_LINGER) + 1);
}

void Session::play() {
    // Taken before the launch, as the measure for the pictures at the end.
    const int pictures = engine::Census::pictures;
    setUpDevice();
    CivAppShell shell;
    if (!shell.onLaunch())
        throw std::runtime_error("the game doesn't start");
    playMatch();

    // The scenes must be ended, and one more step made, before the nodes are counted; whatever
    // still exists then is held by somebody.
    engine::Director::get().end();
    engine::Director::get().stepUnseen(0);
    if (engine::Census::nodes > 0)
        throw std::runtime_error(std::to_string(engine::Census::nodes) + " nodes outlive their screens");
    if (engine::Census::pictures > pictures)
        throw std::runtime_error(std::to_string(engine::Census::pictures - pictures) +
                                 " pictures were added");
}

// Before the game starts

void Session::setUpDevice() {
    setenv("LC_ALL", dice.oneIn(3) ? "pl_PL.UTF-8" : "en_US.UTF-8", true);
    setenv("SDL_AUDIODRIVER", "none", true);
    engine::Files::setWritableDirectory(files.str());
    PersistentData::setSound(false);
    if (isMissionId(mission))
        PersistentData::unlockMission(mission);
    seatPlayers();
}

/// As the last match has left them: two to four, one of them surely a person.
void Session::seatPlayers() {
    // Adds 0 to 2 to the least number of players.
    const int seats = Match::MIN_PLAYERS + dice.below(3);
    const int person = dice.below(seats);
    const int computers = int(PersistentData::getComputerAvatars().size());
    for (int seat = 0; seat < Match::MAX_PLAYERS; ++seat) {
        const bool isPerson = seat == person || dice.oneIn(3);
        CivPersistentData::setPlayerType(seat, isPerson ? Player::LOCAL : Player::COMPUTER);
        // With 3 seats, the fourth gets -1 whatever its type is. A person gets the number of the
        // seat, a computer any of the avatars.
        CivPersistentData::setPlayerIndex(seat, seat >= seats ? -1 : isPerson ? seat : dice.below(computers));
        // A label that would draw an icon in it shows "%d", which the player reports.
        CivPersistentData::setPlayerName(seat, "Seat %d " + std::to_string(seat));
    }
}

// Playing

void Session::playMatch() {
    playToTheEnd();
    leave();
}

void Session::playToTheEnd() {
    while (!Watch::getMatch() || !Watch::getMatch()->isEnded())
        takeStep();
    // Noted before the further touches, since these may close the match, and `noteEnding` needs
    // one.
    noteEnding();
    for (int touch = 0; touch < TOUCHES_AFTER_THE_END; ++touch)
        takeStep();
}

void Session::noteEnding() {
    const Match& match = *Watch::getMatch();
    if (match.isCanceled())
        reach.count(ENDINGS, "given up");
    else if (match.isMission())
        reach.count(ENDINGS, "mission " + std::to_string(match.getMissionId()));
    else
        reach.count(ENDINGS, std::to_string(match.getPlayersCount()) + " seats");
}

void Session::leave() {
    for (player.waitForRest(); Watch::getMatch(); player.waitForRest())
        player.leave();
}

void Session::takeStep() {
    // Lingering comes before all else, even before a match that is already open.
    if (touchesToLinger > 0)
        return linger();
    if (Watch::getMatch()) {
        hasBegun = true;
        player.play(chooseMood(watch));
        return;
    }
    player.waitForRest();
    // While another scene is showing, the step does no more than wait.
    if (getRealStartScene())
        player.enter(mission, hasBegun);
}

/// A match that somebody came into by chance is left again.
void Session::linger() {
    // Counted down even if there is nothing to touch, so lingering comes to an end.
    --touchesToLinger;
    player.waitForRest();
    if (Watch::getMatch())
        player.leave();
    else if (getRealStartScene())
        player.linger();
}

// In an online session all devices share this patience and this spell, while each brings the count
// of touches from its own watch. There must be a match.
Mood Session::chooseMood(const Watch& watching) {
    if (watching.getTouchesInPhase() <= 1) {
        // Thrown anew at the start of a phase: 2 to 11 touches for politics, 2 to 51 for other
        // phases, 2 to 301 in a mission.
        patience = 2 + dice.below(getMostPatience(*Watch::getMatch()));
    }
    if (dice.oneIn(TOUCHES_OF_A_SPELL))
        spell = dice.below(100) < carelessness ? Mood::Careless : Mood::Sensible;
    // Carelessness outlasts patience for a while, or no phase would ever be ended carelessly.
    const int limit = spell == Mood::Careless ? patience + MOST_PATIENCE : patience;
    // With a patience of 20, a sensible player hurries from touch 21 on, a careless one from touch
    // 71.
    return watching.getTouchesInPhase() > limit ? Mood::Hurried : spell;
}

} // namespace zelvane::civ
