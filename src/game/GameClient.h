// The context of the match in progress, through which the whole game reaches the match, the rules and the
// cards.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"

#include <map>
#include <string>

namespace zelvane::civ {

class AiBrain;
class Brain;
class Card;
class Civilization;
class Match;
class MatchHost;
class Player;

/// Owns the match in progress, the rules engine, the computer players' planner and every physical card that
/// the match can use. Hands, decks, the card row and civilizations only point at these cards, so the context
/// outlives everything that is played with them.
class GameClient : public engine::Ref {
public:
    /// A context without a match. The host may be null; the cards are made for that number of players.
    static engine::RefPtr<GameClient> create(MatchHost* gameScene, int playersCount);
    ~GameClient() override;

    // The match and its seats
    /// Null until the first match is set, and while the world of a new match is being built.
    Match* getMatch() const { return match.get(); }
    void setMatch(engine::RefPtr<Match> match);
    /// The player at the seat whose civilization is shown, who needn't be the one on turn. Null without a
    /// match.
    Player* getActivePlayer() const;
    /// Undo and the arrival of an online turn replace the match with all its players and civilizations:
    /// whatever outlives one call keeps a seat, and asks here for its civilization.
    Civilization* getCivilization(int seat) const;
    Civilization* getShownCivilization() const { return getCivilization(activePlayerPos); }
    /// The number of all seats, also of those whose player has left.
    int getPlayersCount() const;
    /// The id of the player on turn, empty without a match.
    std::string getMyParticipantId() const;

    // Whose turn it is, seen from the seat that is shown; all of these need a match
    /// Whoever plays it, and also when the match has ended.
    bool isShownSeatOnTurn() const;
    /// It is on turn and the match goes on, so that buttons may be enabled.
    bool canShownSeatMove() const;
    /// By a person on this device, on turn or not.
    bool isShownSeatPlayedHere() const;
    /// The city is that of whoever looks at it: online the one played here, else the one on turn. The
    /// opposite is the foreign view, which has no buttons.
    bool isOwnView() const;
    /// It is on turn, played here, and the first whom the pending action waits for. During a hand-over these
    /// differ for seconds.
    bool canShownSeatAnswer() const;

    // Rules and surroundings
    Brain* getBrain() const { return brain.get(); }
    /// The planner that all computer players share.
    AiBrain* getAiBrain() const { return aiBrain.get(); }
    /// Null while the match is played nowhere; a host that is destroyed takes itself out.
    MatchHost* getGameScene() const { return gameScene; }
    void setGameScene(MatchHost* host) { gameScene = host; }

    // Cards in play
    /// All cards by instance id, in ascending order.
    const std::map<int, engine::RefPtr<Card>>& getCards() const { return cards; }
    Card* getCardById(int instanceId) const;
    Card* getCardByCardIdDeckNr(int cardId, int copy) const;

private:
    GameClient(MatchHost* gameScene, int playersCount);
    void createCards(int playersCount);
    void addCard(int cardId, int copies);

    // Declared first, so that the cards are released after everything that points at them.
    std::map<int, engine::RefPtr<Card>> cards;
    engine::RefPtr<Brain> brain;
    engine::RefPtr<AiBrain> aiBrain;
    engine::RefPtr<Match> match;
    MatchHost* gameScene;

    /// The seat whose civilization is shown.
    PROPERTY(int, activePlayerPos, ActivePlayerPos, 0);

    // Switches for developers, which nothing in the game sets.
    PROPERTY(bool, showAllHands, ShowAllHands, false);
    PROPERTY(bool, allowLoadEndedGame, AllowLoadEndedGame, false);
    PROPERTY(bool, skipWelcomeDialog, SkipWelcomeDialog, false);
    PROPERTY(bool, resolvePlayedEvents, ResolvePlayedEvents, false);
    PROPERTY(bool, loadTestCivilization, LoadTestCivilization, false);
    PROPERTY(bool, loadTestImpacts, LoadTestImpacts, false);
    PROPERTY(bool, skipMilitaryDiscard, SkipMilitaryDiscard, false);
    PROPERTY(bool, endGame, EndGame, false);
    PROPERTY(int, endGameRound, EndGameRound, 0);
};

/// The context of the match in progress, null before the first match is set up.
extern engine::RefPtr<GameClient> gameClient;

} // namespace zelvane::civ
