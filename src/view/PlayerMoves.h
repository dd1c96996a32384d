// What the player on turn can do with a card, as hand and dialogs ask for it.
#pragma once

#include "engine/Geometry.h"

#include <functional>

namespace zelvane::civ {

class Card;
class TechCard;

/// What the player has decided already by the way in which a card was played. What is left open and matters
/// is asked.
struct PlayChoice {
    static constexpr int ASK = -1;

    /// The seat that an aggression, a war or a pact is meant for.
    int target = ASK;
    /// A government comes by revolution, not peacefully.
    bool revolution = false;
    /// A colony is settled at once through the leader's ability, not played as an event.
    bool leaderAbility = false;
};

/// How the map shows what a move has changed.
enum class MapEffect { None, Built, Upgraded, WonderStage, Destroyed };

/// The match screen carries these moves out: it asks the rules, lets the player choose what a card leaves
/// open, tells a refusal, and plays the sound. It moves no card on the screen; the caller does that when it
/// hears that the move was made.
class PlayerMoves {
public:
    /// Runs exactly once, at once or when the player has answered all questions.
    using Done = std::function<void(bool carriedOut)>;

    virtual ~PlayerMoves() = default;

    // Cards of the row
    /// Warns first of a civic that it would replace. The caller refreshes the table.
    virtual void take(Card* card, Done done) = 0;

    // Cards of the hand
    /// A second card that was used up with it has left the hand, also on the screen, when `done` runs.
    virtual void play(Card* card, PlayChoice choice, Done done) = 0;
    /// Where a played card flies to.
    virtual engine::Point getDestination(const Card* card) const = 0;
    /// The played card has arrived: the table is shown anew, then an event is resolved or the phase ended, if
    /// the card asks for that.
    virtual void finishPlaying(Card* card, PlayChoice choice) = 0;

    // The city. The caller refreshes the table, with the effect that fits.
    /// A building or a unit, by the kind of the technology; so are the next two.
    virtual void build(TechCard* technology, Done done) = 0;
    virtual void upgrade(TechCard* technology, Done done) = 0;
    virtual void destroy(TechCard* technology, Done done) = 0;
    /// Of the wonder under construction.
    virtual void buildStages(int stages, Done done) = 0;
    /// Buys a worker, after a confirmation and, if the hand holds a card that pays for one, the choice of it.
    virtual void addWorker(Done done) = 0;
    /// Lets the player choose the unit that the Marshal trains.
    virtual void useMarshal(Done done) = 0;

    // Pacts
    virtual void cancelPact(Done done) = 0;
    /// Uses the pact that exchanges food and resources.
    virtual void exchangeGoods(Done done) = 0;
};

} // namespace zelvane::civ
