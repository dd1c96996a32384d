// The planner of the computer players. This header is its table of contents; every topic has its own source
// file, which is named in the heading of its section.
#pragma once

#include "engine/Ref.h"
#include "game/ai/AiAction.h"

#include <map>
#include <vector>

namespace zelvane::civ {

class ActionCard;
class AiPlayer;
class Brain;
class Card;
class Civilization;
class CivTechCard;
class Hand;
class Match;
class TechCard;

/// Plays a phase by a greedy choice: lists every move that the rules allow now, carries out the best one, and
/// starts again from what has become of the match, until no move is worth making. It keeps no plan between
/// two moves. All seats share one planner, which is pointed at the computer player who moves; everything here
/// is about that player.
///
/// Ids are instance ids unless a name says card id.
class AiBrain : public engine::Ref {
public:
    /// Units to sacrifice by the instance id of their technology.
    using UnitCounts = std::map<int, int>;
    static constexpr int NO_TARGET = -1;
    static constexpr int NO_EVENT = -1;

    static engine::RefPtr<AiBrain> create();
    ~AiBrain() override;

    // ---- The player who moves (AiBrain.cpp) ----

    void setAiPlayer(AiPlayer* player);
    Civilization* getCivilization() const;
    int getSeat() const { return seat; }
    static Match* getMatch();
    static Brain* getBrain();

    // ---- Playing a phase (AiBrainPhase.cpp) ----

    void doCivilPhase();
    void doPoliticalPhase();

    // ---- What to give up (AiBrainLosses.cpp); null when there is nothing ----

    /// The least useful of the player's old wonders.
    Card* getBestWonderForRavagesOfTime() const;

    // ---- Discarding (AiBrainDiscard.cpp) ----

    /// The cards that go at the end of a main phase; empty when the hand is within its limit.
    std::vector<int> getCardsToDiscardCivil() const;
    /// The same for a political phase, but some cards are never given up, so they may be too few.
    std::vector<int> getCardsToDiscard() const;

    // ---- Events to prepare (AiBrainEvents.cpp) ----

    /// The card id of the event or colony to play next, or `NO_EVENT`.
    int findBestEvent() const;

    // ---- Targets and wars (AiBrainTargets.cpp) ----

    /// The seat at which to aim a war, an aggression or a pact, or `NO_TARGET`. Draws from `lrand48`.
    int findTarget(Card* card) const;
    bool isSaveWar(int targetSeat) const;
    /// Fights the war that the player declared, and then ends the phase. The host calls this when the war is
    /// due.
    void attackWar();
    /// All units, and those that fight in the armies of the current tactic.
    UnitCounts getSacrificedAll() const;
    UnitCounts getSacrificedTactic() const;

    // ---- What the judgement of a move asks (AiBrainCounts.cpp) ----

    static int getWarriorsCount(const Civilization* civilization);
    static int getKnightsCount(const Civilization* civilization);
    /// How many units of a type one army of the tactic needs beyond those that the player has.
    int getTacticLackingCount(const Card* tactic, int unitType) const;
    /// Copies of the card that are still to come from the civil deck of its era.
    static int getCardsLeftInCurrentDeck(const Card* card);
    bool anyPlayerHasWonderUnderConstruction() const;

protected:
    AiBrain();
    /// Carries out a move through the same rules as a person's move; false when they refuse it
    /// (AiBrainMoves.cpp). Virtual for the tests, which look at what is chosen.
    virtual bool doAction(const AiAction& action);

private:
    using Actions = std::vector<AiAction>;

    // ---- The seat for each kind of card (AiBrainTargets.cpp) ----

    int findPartner(Card* pact) const;
    int findEnemy(Card* war) const;
    int findVictim(Card* aggression) const;

    // ---- The loop of a phase (AiBrainPhase.cpp) ----

    void doPhase();
    void fillActions();
    void updateActionsProfits();
    const AiAction* getBestAction() const;

    // ---- Candidate moves (AiBrainCandidates.cpp) ----

    void addActionsFromTrack();
    void addActionsFromHand(const Hand& hand);
    void createActionsFromHand(Card* card);
    void createActionOnTarget(AiActionType actionType, Card* card);
    void addActionsFromMap();
    /// While every free worker is discontent, the people's wishes come first.
    void addActionsInUnrest();
    /// Answers whether there is something to build; destroying doesn't count.
    bool createActionsFromMap(const CivTechCard* technology);
    bool createAddBuildingAction(TechCard* technology);
    bool createUpgradeAction(TechCard* technology, int toEra);
    void createDestroyAction(TechCard* technology);
    void createWonderAction(const CivTechCard* wonder);
    void createAddWorkerAction();
    bool isEveryFreeWorkerDiscontent() const;
    void addAction(AiAction action);

    // ---- What a move is worth in itself (AiBrainProfits.cpp) ----

    float getActionProfitStatic(const AiAction& action) const;
    float getTakeCardProfit(const Card& card, int takeCost) const;

    // ---- Moves that need a last decision (AiBrainMoves.cpp) ----

    bool declareAggression(const AiAction& action);
    bool offerPact(const AiAction& action);
    bool seedEvent(Card* event);

    // ---- Action cards that make another move cheaper (AiBrainMoves.cpp); null when there is none ----

    ActionCard* getSupportForBuilding(const Card* building) const;
    ActionCard* getSupportForUpgrade() const;
    /// Only one that saves enough to be worth the card.
    ActionCard* getSupportForWonderStage() const;

    engine::RefPtr<AiPlayer> aiPlayer;
    int seat = -1;
    /// The candidates of the present pass, in the order that decides between equals.
    Actions actions;
    /// Moves that the rules refused in this phase after all.
    Actions refusedActions;
    /// Where somebody was dismissed in this phase. Nobody is employed there again before the next one.
    std::vector<const Card*> abandonedTechnologies;
    /// The event that the player wants to prepare in this political phase.
    int bestEventCardId = NO_EVENT;
};

} // namespace zelvane::civ
