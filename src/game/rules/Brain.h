// The rules engine. This header is the table of contents of the rules; every group of moves has its own
// source file, which is named in the heading of its section.
#pragma once

#include "engine/Ref.h"
#include "game/rules/Error.h"
#include "game/rules/MoveRecord.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace zelvane::civ {

class ActionCard;
class AggressionCard;
class Card;
class Civilization;
class CivTechCard;
class JournalAction;
class Match;
class PactCard;
class PendingAction;
class Player;
class TechCard;
class WarCard;

/// Every move of every seat goes through the rules engine, whoever makes it. A rule is a pair: the check
/// `can...` changes nothing and leaves an `Error` behind when it refuses; the move asks the same check again,
/// and only when it is allowed changes the match, records itself and returns true.
///
/// Technologies are the cards of the civilization's buildings and units. Cards in lists and maps are instance
/// ids unless a name says card id. Seats are the places of the players in the match. A paying action card
/// lowers the price of a move and is used up by it; it may be null.
class Brain : public engine::Ref, public MoveRecordKeys {
public:
    /// Sacrificed units by the instance id of their technology.
    using UnitCounts = std::map<int, int>;
    /// What is taken: stat ids or instance ids with amounts.
    using Loot = std::map<int, int>;

    static engine::RefPtr<Brain> create();

    // ---- Why the last check refused (Brain.cpp) ----

    /// Null when the last check passed. Some refusals have nothing to tell and leave no error.
    const Error* getError() const { return error ? &*error : nullptr; }
    void removeError() { error.reset(); }

    // ---- Ending a phase (Brain.cpp) ----

    /// Whether the player may end this phase now. Without an error the player must discard cards first.
    bool canTakeTurn(Player* player, int phase);
    /// Production, new military cards and the actions of the next turn.
    void doProductionPhase(Player* player);
    bool checkRebelion(Civilization* civilization) const;

    // ---- Workers and buildings (BrainWorkers.cpp) ----

    /// `discount` takes one food off the price.
    bool canAddFreeWorker(Player* player, bool discount);
    bool addFreeWorker(Player* player, ActionCard* payingCard, bool partOfAnotherMove);
    bool canAddBuilding(Player* player, ActionCard* payingCard, TechCard* technology);
    bool addBuilding(Player* player, ActionCard* payingCard, TechCard* technology);
    bool canUpgradeBuilding(Player* player, ActionCard* payingCard, TechCard* technology, int toEra);
    bool upgradeBuilding(Player* player, ActionCard* payingCard, TechCard* technology, int toEra);
    bool canDestroyBuilding(Player* player, TechCard* technology);
    bool destroyBuilding(Player* player, TechCard* technology);

    // ---- Units (BrainUnits.cpp) ----

    bool canAddUnit(Player* player, TechCard* technology, bool byLeaderAbility);
    bool addUnit(Player* player, TechCard* technology, bool byLeaderAbility);
    bool canUpgradeUnit(Player* player, TechCard* technology, int toEra);
    bool upgradeUnit(Player* player, TechCard* technology, int toEra);
    bool canDestroyUnit(Player* player, TechCard* technology);
    bool destroyUnit(Player* player, TechCard* technology);

    // ---- Wonders (BrainWonders.cpp) ----

    bool canBuildWonderStages(Player* player, ActionCard* payingCard, int stages);
    bool buildWonderStages(Player* player, ActionCard* payingCard, int stages);
    /// Takes away what the wonder, which has just become obsolete, still gives in this turn.
    void obsoleteWonder(Civilization* civilization, int cardId);
    bool isWonderObsoletePlayers(int cardId) const;

    // ---- Taking cards from the card row (BrainCardRow.cpp) ----

    /// `selected` are the other cards that the player wants to take in the same go.
    bool canTakeCard(Player* player, Card* card, int civilCost, bool onlyInMainPhase,
                     const std::vector<Card*>& selected);
    bool takeCard(Player* player, Card* card);
    int getTakeCardCivilCost(const Civilization* civilization, const Card* card) const;
    /// The card is the civilization's from now on, free of cost: a wonder under construction, any other card
    /// in the hand.
    void moveFromRow(Civilization* civilization, Card* card) const;

    // ---- Playing cards from the hand (BrainHand.cpp) ----

    bool canPlayCard(Player* player, Card* card, bool payCivilAction);
    bool playCard(Player* player, Card* card, bool payCivilAction, ActionCard* payingCard = nullptr);
    /// Science for a technology, for a government the price of a revolution.
    int getPlayCardScienceCost(const Civilization* civilization, const Card* card) const;
    /// Science for a peaceful change of government.
    int getFullPlayCardScienceCost(const Civilization* civilization, const Card* card) const;

    // ---- Governments, and the leader who trains workers (BrainGovernments.cpp) ----

    enum GovernmentChange { ANY_CHANGE = -1, PEACEFUL_CHANGE = 1, REVOLUTION = 2 };
    bool canPlayGovernmentCard(Player* player, Card* government, int change);
    bool playGovernmentCard(Player* player, Card* government, int change, ActionCard* payingCard);
    bool canPlayLeader08(Player* player, TechCard* unitTechnology);
    bool playLeader08(Player* player, TechCard* unitTechnology);

    // ---- Action cards, and the exchange of goods by pact (BrainActionCards.cpp) ----

    bool canPlayActionCard(Player* player, Card* card);
    /// A card that takes effect by itself, also a worker or a single wonder stage.
    bool playActionCard(Player* player, ActionCard* card);
    /// A card that helps to build on the technology or to play it.
    bool playActionCard(Player* player, ActionCard* card, TechCard* technology, bool revolution);
    /// A card that helps to upgrade a building.
    bool playUpgradeCard(Player* player, ActionCard* card, TechCard* building, int toEra);
    /// Whether the card needs nothing to be chosen with it.
    bool isSimpleActionCard(const Card* card) const;
    /// What the cards that help the weaker civilizations give the player on turn, by the place in strength
    /// or in culture.
    int getResourceFromActionCard(const ActionCard* card) const;
    int getCultureFromActionCard(const ActionCard* card) const;
    /// What a card that is played for itself gives the player on turn.
    Stat getGainFromActionCard(const ActionCard* card) const;

    bool canSwichResFood(int seat);
    bool swichResFood(int seat);

    // ---- Pacts (BrainPacts.cpp) ----

    /// Without a target (-1): whether the card may be played at all. The last two have no effect.
    bool canPlayPactCard(Match* match, Card* pact, int seat, int targetSeat, bool sideA = true,
                         bool unused = true);
    bool playPactCard(Match* match, int seat, int targetSeat, PactCard* pact, bool sideA);
    /// The player on turn answers the offer, with a `PendingAction::Response`.
    void respondPactCard(Match* match, int seat, int response);
    bool canCancelPact(Player* player);
    bool cancelPactCard(Match* match, int seat);

    // ---- Attacks (BrainAttacks.cpp) ----

    /// For aggressions and wars; without a target (-1): whether anybody can be attacked.
    bool canPlayAttackCard(Match* match, int seat, int targetSeat, Card* card);

    // ---- Aggressions (BrainAggressions.cpp) ----

    bool playAggressionCard(Match* match, int seat, int targetSeat, AggressionCard* card,
                            const UnitCounts& units);
    bool respondAggressionCard(Match* match, int seat, const UnitCounts& units,
                               const std::vector<int>& defenceCards);
    bool chooseAggressionLoot(Match* match, int seat, const Loot& loot);
    bool chooseAggressionCards(Match* match, int seat, const std::vector<int>& colonies);
    /// The seat that had to answer has left.
    void cancelAggressionCard(int seat);

    // ---- Wars (BrainWars.cpp) ----

    bool playWarCard(Match* match, int seat, int targetSeat, WarCard* card);
    bool attackWar(Match* match, int seat, int targetSeat, WarCard* card, const UnitCounts& units);
    bool respondWarCard(Match* match, int seat, const UnitCounts& units);
    bool chooseWarLoot(Match* match, int seat, const Loot& loot);
    bool chooseWarCards(Match* match, int seat, int science, const std::vector<int>& civics);
    void cancelWarCard(int seat);

    // ---- Events (BrainEvents.cpp, the effects in BrainEventEffects.cpp) ----

    /// Resolves a present event after `played` has joined the future ones.
    bool resolveLastEvent(Card* played, Civilization* civilization);
    bool resolveEvent(Card* played, Card* event, Civilization* civilization);
    /// Takes away so many people. Free workers go at once; what is left to give up from buildings and units
    /// is noted for the seat. True when nothing is left.
    static bool takePeople(PendingAction& action, int seat, Civilization& civilization, int count);

    // ---- The auction of a colony (BrainColonies.cpp) ----

    bool resolveLastEventWithBid(int bid, int seat);
    bool resolveLastEventColony(const UnitCounts& units, const std::vector<int>& navigationCards, int seat);

    // ---- What the player on turn chooses when an event or an attack asks (BrainChoices.cpp) ----
    // The player must be the first in the queue of the waiting action, and leaves it when everything is
    // chosen.

    /// Some resources or as much food.
    bool chooseGoods(int stat);
    /// A free worker may become a priest or a warrior.
    bool chooseNewJob(bool accepted);
    /// Civil actions that the cards of an international agreement may cost together.
    static constexpr int FREE_CARDS_BUDGET = 5;
    /// Cards of the card row; none declines the offer.
    bool chooseFreeCards(const std::vector<int>& cards);
    bool chooseGoodsToLose(int resources, int food);
    bool chooseColonyToLose(int colony);
    /// The wonder that becomes obsolete.
    bool chooseWonderToAge(int wonder);
    /// The seat from whose buildings and units the player has to choose now, -1 for none.
    int getSeatLosingWorker() const;
    /// Whether a worker or unit of the technology may be chosen.
    bool canLoseWorker(const CivTechCard& technology) const;
    static constexpr int NOBODY = 0;
    /// Often more than one has to be chosen, one after the other. `NOBODY` is for a seat that has nobody to
    /// lose.
    bool chooseWorkerToLose(int technology);

    // ---- Leaving the match (BrainLeaving.cpp) ----

    bool canLeaveMatch() const;
    bool leaveMatch();
    /// Answers the waiting action for a seat whose player is gone, when it is that seat's turn to answer.
    void answerForPlayerWhoLeft(int seat);

    // ---- Seats in turn order, beginning with the player on turn (BrainSeats.cpp) ----

    std::vector<int> getAllCivilizations(bool onlyPlaying) const;
    std::vector<int> getCivilizationsWithFreeWorker(bool onlyPlaying) const;
    std::vector<int> getCivilizationsWithoutFreeWorker(bool onlyPlaying) const;
    std::vector<int> getCivilizationsWithUnit(bool onlyPlaying) const;
    std::vector<int> sortCivilizations(std::vector<int> seats) const;
    /// The first of the seats to be on turn from this seat on, -1 when there is none.
    int getNearestPos(int seat, const std::vector<int>& seats) const;
    /// Whether anybody has the leader in play who makes laboratories and libraries dearer for the others.
    bool isLeader20() const;

    // ---- Recording moves (BrainJournal.cpp) ----

    /// A move of the player on turn: counts it, keeps a snapshot for undo, writes the journal.
    void onActionTaken(const MoveRecord& move);
    /// A pending action that was closed.
    void onActionTaken(PendingAction* action, bool atMatchEnd);
    /// What happened to a player outside the own turn.
    void onActionTaken(const MoveRecord& move, const LostCards& lostCards, const std::string& playerId);
    static int getOption(const MoveRecord& move, int key, int otherwise);
    /// The year after so many civil actions.
    int getCurrentYear(int lastYear, int civilActions) const;
    /// Achievements are for people who play on this device.
    bool canUnlockAchievement(const Player* player) const;

private:
    Brain() = default;

    // ---- What the checks share (Brain.cpp) ----

    /// Always false, so that a check can return it.
    bool addError(int code, Card* card = nullptr);
    bool addError(int code, const Stat& missing);
    /// The player isn't on turn.
    bool addForeignTurnError(const Player* player);
    /// The match goes on and the player is on turn, on this device. Forgets the previous error.
    bool isOnTurn(const Player* player);
    /// The player is on turn and may work in the city: not in the first round, and only in the main phase.
    bool isWorkingInCity(const Player* player);
    bool isAfterFirstRound();
    bool isInPhase(int phase, Card* card = nullptr);
    /// A paying action card, if any, may be used up: it wasn't taken in this turn.
    bool isReady(const Card* payingCard);
    bool hasFreeCivilAction(const Civilization* civilization);
    bool hasFreeMilitaryAction(const Civilization* civilization);
    /// The stat names what is paid: resources, food, science or civil actions.
    bool canPay(int cost, int stock, int statId);
    /// What a mission refuses (MissionRules.h).
    bool isInLesson(bool allowedByMission);

    // ---- Playing a card from the hand, by its kind (BrainHand.cpp) ----

    bool canPlayCivilCard(const Player* player, Card* card, bool payCivilAction);
    bool canPlayMilitaryCard(const Player* player, Card* card);
    void playTechnology(Player* player, Card* card, ActionCard* payingCard, MoveRecord& move);
    void playLeader(Player* player, Card* card);

    // ---- What the moves share ----

    /// Pays for a technology or a government, with the help of the paying card (BrainHand.cpp).
    void payScience(Civilization* civilization, int cost, ActionCard* payingCard, MoveRecord& move);
    /// What some leaders give for each technology that is played, governments included (BrainHand.cpp).
    void rewardTechnology(Civilization* civilization);
    /// Whether the civilization knows no technology of the same type from a later era.
    static bool isLatest(const Civilization* civilization, const Card* technology);
    /// The paying action card, if any, leaves the hand and goes on record.
    void useUp(Civilization* civilization, ActionCard* payingCard, MoveRecord& move);
    /// Lets everybody bid who has a unit to send (BrainColonies.cpp).
    void openAuction(PendingAction& action) const;
    /// The effect of an event card on all civilizations (BrainEventEffects.cpp).
    void applyEvent(PendingAction& action, Civilization* player);
    /// The seat still plays, and the mission allows to deal with it (BrainAttacks.cpp).
    bool canTarget(int seat);
    /// Strength, happiness and production of a civilization can depend on the others (BrainEvents.cpp).
    static void recountAll();

    // ---- What aggressions and wars share (BrainAttacks.cpp) ----

    bool canAttack(int seat, int targetSeat, const Card& card);
    /// Plays the card and pays for the attack.
    bool playAttackCard(Match* match, int seat, int targetSeat, Card* card);
    /// From now on the defender has to answer.
    void startAttack(Card* card, int status, int seat, int targetSeat, const UnitCounts& units);
    void rewardSacrifice(const Player* player, const UnitCounts& units) const;
    /// Moves goods from the loser to the winner, unless the loser has less or they are more than allowed.
    bool takeGoods(const Player* winner, const Player* loser, const Loot& goods, int most) const;

    // ---- Journal and achievements (BrainJournal.cpp) ----

    /// Nothing happens unless the player can have achievements.
    void unlock(const Player* player, const char* achievement) const;
    void advance(const Player* player, const char* achievement, int steps) const;
    void saveJournalEntry(const MoveRecord& move, const LostCards& lostCards, const std::string& playerId);
    void saveJournalEntry(PendingAction* action, bool atMatchEnd);
    void appendToJournal(engine::RefPtr<JournalAction> action, const std::string& playerId, int civilActions);
    void unlockAchievements(const MoveRecord& move);

    template <class Condition>
    std::vector<int> getSeats(bool onlyPlaying, Condition matches) const;

    std::optional<Error> error;
};

} // namespace zelvane::civ
