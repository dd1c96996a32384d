// The stage with the real match screen on it.
#pragma once

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "scene/match/CivGameScene.h"
#include "stage/Stage.h"

namespace zelvane::civ {

class HandSprite;

/// Opens matches as the game does, and knows the few touches that every test needs. A test that needs a
/// certain situation either changes the open match and calls `refresh`, or prepares one with `TestMatch` and
/// opens its text.
class MatchStage : public Stage {
protected:
    static constexpr int PERSON = Player::LOCAL;
    static constexpr int COMPUTER = Player::COMPUTER;

    // Opening. No time has passed when these return.
    void open(const MatchRequest& request);
    /// Always the same match for the same seats and seed.
    void openNew(const std::vector<int>& seats = {PERSON, PERSON}, long seed = 1);
    void openSaved(const std::string& text);

    // The same, up to the moment when the first person can move.
    void start(const std::vector<int>& seats = {PERSON, PERSON}, long seed = 1);
    void startSaved(const std::string& text);

    // Playing
    /// Lets time pass until the screen waits for the player: computers have moved, dialogs have come to rest.
    void waitUntilIdle();
    /// The next of several people is announced, and says OK.
    void takeDevice();
    /// Closes the hand-over and whatever else opens, with the back key, until the table is free.
    void dismissDialogs();
    /// Taps the sandglass, answers its warning with yes, and waits.
    void endPhase();
    /// Ends so many phases of people, and dismisses the dialogs after each.
    void passPhases(int count);
    /// The player on turn takes the first card of the row that goes to the hand, without touching it.
    Card* takeCard();
    /// Opens the card row and drags one of its cards a little, without letting go.
    void holdCardOfRow();
    /// As if it had happened in that turn. It is fought in the attacker's next one.
    static void declareWar(int cardId, int attacker, int defender, int turn = 0);
    /// Shows what the test has changed in the match.
    void refresh();
    void chooseInPauseMenu(const std::string& caption);

    // The match as it is now
    static Match& match() { return *gameClient->getMatch(); }
    static Civilization& civilization(int seat) { return *gameClient->getCivilization(seat); }
    /// The first copy of a card.
    static Card* card(int cardId) { return gameClient->getCardByCardIdDeckNr(cardId, 1); }
    static CivGameScene& scene() { return *CivGameScene::getRunning(); }
    static HandSprite& hand();
};

/// The same for sheets.
class MatchSheet : public MatchStage {
protected:
    Display getDisplay() const override { return Sheet::getDisplayOfEnvironment(); }
};

} // namespace zelvane::civ
