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
class PactCard;
class PendingAction;
class Player;
class TechCard;
class WarCard;

/// Every move of every seat goes through the rules engine, whoever makes it. A rule is a pair: the check
/// `can...` changes nothing and leaves an `Error` behind when it refuses; the move asks the same check again,
/// and only when it is allowed changes the match, records itself and returns true.
///
/// The player who acts always comes first, and is refused when the move is somebody else's.
/// Technologies are the cards of the civilization's buildings and units. Cards in lists and maps are instance
/// ids unless a name says card id. Seats are the places of the players in the match. A paying action card
/// lowers the price of a move and is used up by it; it may be null.
class Brain : public engine::Ref, public MoveRecordKeys {
public:
    /// Sacrificed units by the instance id of their technology.
    using UnitCounts = std::map<int, int>;
    /// What is taken: stat ids or instance ids with amounts.
    using Loot = std::map<int, int>;

    /// In place of the seat of a target that isn't chosen yet.
    static constexpr int ANYBODY = -1;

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
    /// Military cards that the player may draw there.
    int countCardsToDraw(const Player& player) const;
    bool checkRebellion(Civilization* civilization) const;

    // ---- Workers and buildings (BrainWorkers.cpp) ----

    bool canAddFreeWorker(Player* player);
    bool addFreeWorker(Player* player, ActionCard* payingCard = nullptr);
    /// The government allows no further building of this type.
    static bool isAtBuildingLimit(const Civilization& civilization, const Card& technology);
    bool canAddBuilding(Player* player, ActionCard* payingCard, TechCard* technology);
    bool addBuilding(Player* player, ActionCard* payingCard, TechCard* technology);
    /// Somebody works in a building of this type that has a later technology.
    static bool hasOutdatedBuilding(const Civilization& civilization, const Card& technology);
    bool canUpgradeBuilding(Player* player, ActionCard* payingCard, TechCard* technology, int toEra);
    bool upgradeBuilding(Player* player, ActionCard* payingCard, TechCard* technology, int toEra);
    bool canDestroyBuilding(Player* player, TechCard* technology);
    bool destroyBuilding(Player* player, TechCard* technology);

    // ---- Units (BrainUnits.cpp) ----

    bool canAddUnit(Player* player, TechCard* technology);
    bool addUnit(Player* player, TechCard* technology);
    bool canUpgradeUnit(Player* player, TechCard* technology, int toEra);
    bool upgradeUnit(Player* player, TechCard* technology, int toEra);
    bool canDestroyUnit(Player* player, TechCard* technology);
    bool destroyUnit(Player* player, TechCard* technology);

    // ---- Wonders (BrainWonders.cpp) ----

    /// A paying action card helps with so many stages, and not with more at once.
    static constexpr int STAGES_WITH_CARD = 1;
    bool canBuildWonderStages(Player* player, ActionCard* payingCard, int stages);
    bool buildWonderStages(Player* player, ActionCard* payingCard, int stages);
    /// Takes away what the wonder, which has just become obsolete, still gives in this turn.
    void obsoleteWonder(Civilization* civilization, int cardId);
    bool isWonderObsoletePlayers(int cardId) const;

    // ---- Taking cards from the card row (BrainCardRow.cpp) ----

    bool canTakeCard(Player* player, Card* card);
    bool takeCard(Player* player, Card* card);
    /// For `chooseFreeCards`; `selected` are the other cards that the player wants to take in the same go.
    bool canTakeFreeCard(Player* player, Card* card, const std::vector<Card*>& selected);
    int getTakeCardCivilCost(const Civilization* civilization, const Card* card) const;
    /// The card is the civilization's from now on, free of cost: a wonder under construction, any other card
    /// in the hand.
    void moveFromRow(Civilization* civilization, Card* card) const;

    // ---- Playing cards from the hand (BrainHand.cpp) ----

    /// Civil or military ones, by the deck of the card. Attacks and revolutions have prices of their own.
    static constexpr int ACTIONS_PER_CARD = 1;
    /// Whether there is any way to play the card, of whatever kind it is.
    bool canPlay(Player* player, Card* card);
    /// Only what holds for all kinds; action cards, governments and attacks ask for more.
    bool canPlayCard(Player* player, Card* card);
    /// Any card but a government, which comes to power by `playGovernmentCard`.
    bool playCard(Player* player, Card* card, ActionCard* payingCard = nullptr);
    /// Science for a technology, for a government the price of a revolution.
    int getPlayCardScienceCost(const Civilization* civilization, const Card* card) const;
    /// Science for a peaceful change of government.
    int getFullPlayCardScienceCost(const Civilization* civilization, const Card* card) const;
    /// What an event or a colony brings the player who puts it among the future events.
    static int getCultureForPreparing(const Card& event);

    // ---- Governments, and the Marshal, who trains workers (BrainGovernments.cpp) ----

    enum GovernmentChange { ANY_CHANGE = -1, PEACEFUL_CHANGE = 1, REVOLUTION = 2 };
    /// Science for a technology, or for a government that comes to power in this way.
    int getSciencePrice(const Civilization& civilization, const Card& card, GovernmentChange change) const;
    /// A revolution takes all `Stat::CIVIL_ACTIONS` of a turn, under the Revolutionary the military ones.
    static Stat getRevolutionActions(const Civilization& civilization);
    /// A revolution leaves no civil action for a paying card, unless soldiers make it.
    static bool allowsPayingCard(const Civilization& civilization, GovernmentChange change);
    bool canPlayGovernmentCard(Player* player, Card* government, GovernmentChange change);
    bool playGovernmentCard(Player* player, Card* government, GovernmentChange change,
                            ActionCard* payingCard);
    /// Whether there is any unit that he can train.
    bool canUseMarshal(Player* player);
    bool canUseMarshal(Player* player, TechCard* unitTechnology);
    bool useMarshal(Player* player, TechCard* unitTechnology);

    // ---- Action cards, and the exchange of goods by pact (BrainActionCards.cpp) ----

    bool canPlayActionCard(Player* player, Card* card);
    /// A card that takes effect by itself, also a worker or a single wonder stage.
    bool playActionCard(Player* player, ActionCard* card);
    /// A card that helps to build on the technology or to play it; `change` is for a government.
    bool playActionCard(Player* player, ActionCard* card, TechCard* technology,
                        GovernmentChange change = PEACEFUL_CHANGE);
    /// Whether a Breakthrough could be played for this card of the hand.
    bool canDevelopWithCard(Player* player, Card* technology, GovernmentChange change = ANY_CHANGE);
    /// A card that helps to upgrade a building.
    bool playUpgradeCard(Player* player, ActionCard* card, TechCard* building, int toEra);
    /// Whether the card needs nothing to be chosen with it.
    bool isSimpleActionCard(const Card* card) const;
    /// What the cards that help the weaker civilizations give the player, by the place in strength
    /// or in culture.
    int getResourceFromActionCard(const Player* player, const ActionCard* card) const;
    int getCultureFromActionCard(const Player* player, const ActionCard* card) const;
    /// What a card that is played for itself gives the player; `Stat()` for one without an amount.
    Stat getGainFromActionCard(const Player* player, const ActionCard* card) const;
    struct PriceOrGain {
        Stat amount;
        bool isPrice = false;
    };
    /// What playing the card costs the player or brings him, where the card's face can't tell it.
    std::optional<PriceOrGain> getPriceOrGain(const Player* player, const ActionCard* card) const;

    bool canSwitchResFood(Player* player);
    bool switchResFood(Player* player);

    // ---- Pacts (BrainPacts.cpp) ----

    /// Without a target: whether the card may be played at all.
    bool canPlayPactCard(Player* player, Card* pact, int targetSeat = ANYBODY);
    enum PactSide { SIDE_A, SIDE_B };
    /// Offers the pact, in which the player wants to stand on that side.
    bool playPactCard(Player* player, PactCard* pact, int targetSeat, PactSide side);
    /// Answers the offer, with a `PendingAction::Response`.
    void respondPactCard(Player* player, int response);
    /// The achievements of an accepted pact. Who accepts has them at once; who offered it may sit at another
    /// device, and is rewarded there on seeing the answer.
    void rewardPartner(const Player* partner, const PendingAction& pact) const;
    /// Only the pact that the player offered can be cancelled.
    bool canCancelPact(Player* player);
    bool cancelPactCard(Player* player);

    // ---- Attacks (BrainAttacks.cpp) ----

    /// For aggressions and wars; without a target: whether anybody can be attacked.
    bool canPlayAttackCard(Player* player, Card* card, int targetSeat = ANYBODY);

    // ---- Aggressions (BrainAggressions.cpp) ----

    bool playAggressionCard(Player* player, AggressionCard* card, int targetSeat, const UnitCounts& units);
    bool respondAggressionCard(Player* player, UnitCounts units, const std::vector<int>& defenceCards);
    bool chooseAggressionLoot(Player* player, const Loot& loot);
    bool chooseAggressionCards(Player* player, const std::vector<int>& colonies);

    // ---- Wars (BrainWars.cpp) ----

    bool playWarCard(Player* player, WarCard* card, int targetSeat);
    bool attackWar(Player* player, WarCard* card, int targetSeat, const UnitCounts& units);
    bool respondWarCard(Player* player, const UnitCounts& units);
    bool chooseWarLoot(Player* player, const Loot& loot);
    bool chooseWarCards(Player* player, int science, const std::vector<int>& civics);
    /// What these civics leave of the lead in strength, to be taken as science; negative when they cost more.
    static int getScienceLeft(const PendingAction& war, const std::vector<int>& civics);
    /// A war that is won with such a lead in strength earns an achievement of its own.
    static bool isGreatVictory(int lead);

    // ---- Events (BrainEvents.cpp, the effects in BrainEventEffects.cpp) ----

    /// Resolves a present event after the player's card `played` has joined the future ones.
    bool resolveLastEvent(Player* player, Card* played);
    bool resolveEvent(Player* player, Card* played, Card* event);
    /// Takes away so many people. Free workers go at once; what is left to give up from buildings and units
    /// is noted for the seat. True when nothing is left.
    static bool takePeople(PendingAction& action, int seat, Civilization& civilization, int count);

    // ---- Colonies (BrainColonies.cpp) ----

    bool resolveLastEventWithBid(Player* player, int bid);
    bool resolveLastEventColony(Player* player, UnitCounts units, const std::vector<int>& navigationCards);

    /// Whether the player's Explorer can still settle this card of the hand without an auction.
    bool isColonyForExplorer(const Player* player, const Card* card) const;
    /// He does so once in a match. It isn't recorded, so that the journal doesn't tell of it.
    bool settleByExplorer(Player* player, Card* colony);

    // ---- What a player chooses when an event or an attack asks (BrainChoices.cpp) ----
    // The player must be on turn and the first in the queue of the waiting action, and leaves the queue when
    // everything is chosen.

    /// What an event asks for. The function of the same name takes the answer.
    enum class Choice {
        NOTHING,
        GOODS,
        NEW_JOB,
        FREE_CARDS,
        GOODS_TO_LOSE,
        COLONY_TO_LOSE,
        WONDER_TO_AGE,
        WORKER_TO_LOSE
    };
    static Choice getChoice(const Card& event);
    /// Some resources or as much food: `Stat::RESOURCE` or `Stat::FOOD`, which is also the recorded answer.
    bool chooseGoods(Player* player, int stat);
    enum Answer { DECLINE, ACCEPT };
    /// A free worker may become a priest or a warrior.
    bool chooseNewJob(Player* player, Answer answer);
    /// Civil actions that the cards of an international agreement may cost together.
    static constexpr int FREE_CARDS_BUDGET = 5;
    /// Cards of the card row; none declines the offer.
    bool chooseFreeCards(Player* player, const std::vector<int>& cards);
    bool chooseGoodsToLose(Player* player, int resources, int food);
    bool chooseColonyToLose(Player* player, int colony);
    /// The wonder that becomes obsolete.
    bool chooseWonderToAge(Player* player, int wonder);
    /// The seat from whose buildings and units the player has to choose now, -1 for none.
    int getSeatLosingWorker(Player* player) const;
    /// Whether a worker or unit of the technology may be chosen.
    bool canLoseWorker(Player* player, const CivTechCard& technology) const;
    static constexpr int NOBODY = 0;
    /// Often more than one has to be chosen, one after the other. `NOBODY` is the answer when there is nobody
    /// to lose.
    bool chooseWorkerToLose(Player* player, int technology);

    // ---- Leaving the match (BrainLeaving.cpp) ----

    bool canLeaveMatch(const Player* player) const;
    bool leaveMatch(Player* player);
    /// Answers the waiting action for a player who is gone, when it is that player's turn to answer.
    void answerForPlayerWhoLeft(Player* player);

    // ---- Seats in turn order, beginning with the player on turn (BrainSeats.cpp) ----

    /// Also the seats whose player has left, which the other lists leave out.
    std::vector<int> getAllCivilizations() const;
    std::vector<int> getPlayingCivilizations() const;
    std::vector<int> getCivilizationsWithFreeWorker() const;
    std::vector<int> getCivilizationsWithoutFreeWorker() const;
    std::vector<int> getCivilizationsWithUnit() const;
    std::vector<int> sortCivilizations(std::vector<int> seats) const;
    /// The first of the seats to be on turn from this seat on, -1 when there is none.
    int getNearestPos(int seat, const std::vector<int>& seats) const;
    /// The Industrialist makes laboratories and libraries dearer for the others.
    bool isIndustrialistInPlay() const;

    // ---- Recording moves (BrainJournal.cpp) ----

    /// A move of the player on turn: counts it, keeps a snapshot for undo, writes the journal.
    void onActionTaken(const MoveRecord& move);
    enum Occasion { DURING_MATCH, AT_MATCH_END };
    /// A pending action that was closed.
    void onActionTaken(PendingAction* action, Occasion occasion = DURING_MATCH);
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
    bool isReady(const Player* player, const Card* payingCard);
    bool hasFreeCivilAction(const Civilization* civilization);
    bool hasFreeMilitaryAction(const Civilization* civilization);
    /// The stat names what is paid: resources, food, science or civil actions.
    bool canPay(int cost, int stock, int statId);
    /// What a mission refuses (MissionRules.h).
    bool isInLesson(bool allowedByMission);

    // ---- What the Marshal's move shares with the plain ones (BrainWorkers.cpp, BrainUnits.cpp) ----

    bool canBuyWorker(const Player* player, int food);
    bool canPayUnit(const Civilization* civilization, int cost);
    /// A free worker becomes a unit. It takes an action of the patriots, if they have one.
    void trainUnit(Player* player, TechCard* technology, int cost);

    // ---- What both ways to take a card share (BrainCardRow.cpp) ----

    bool isInRow(const Card* card);
    bool canHold(const Player* player, Card* card, int rowCost, const std::vector<Card*>& selected);

    // ---- Playing a card from the hand, by its kind (BrainHand.cpp) ----

    bool canPlayCivilCard(const Player* player, Card* card);
    bool canPlayMilitaryCard(const Player* player, Card* card);
    void playTechnology(Player* player, Card* card, ActionCard* payingCard, MoveRecord& move);
    void playLeader(Player* player, Card* card);

    // ---- Whether an action card has anything to help with (BrainActionCards.cpp) ----

    bool canBuildAny(const Civilization& civilization, int kind);
    bool canUpgradeAny(const Civilization& civilization);
    bool canDevelopAny(Player* player);

    // ---- What the moves share ----

    static int getSeat(const Player* player);
    /// Whoever chooses units may leave a count of 0 behind, which is no sacrifice (Brain.cpp).
    static void dropEmptyCounts(UnitCounts& units);

    /// Pays for a technology or a government, with the help of the paying card (BrainHand.cpp).
    void payScience(Civilization* civilization, int cost, ActionCard* payingCard, MoveRecord& move);
    /// What some leaders give for each technology that is played, governments included (BrainHand.cpp).
    void rewardTechnology(Civilization* civilization, const Card& technology);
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

    bool canAttack(const Player* player, const Card& card, int targetSeat);
    /// Plays the card and pays for the attack.
    bool playAttackCard(Player* player, Card* card, int targetSeat);
    /// From now on the defender has to answer.
    void startAttack(const Player* attacker, Card* card, int targetSeat, const UnitCounts& units);
    /// The player who had to answer has left (BrainAggressions.cpp, BrainWars.cpp).
    void cancelAggressionCard();
    void cancelWarCard(const Player* leaving);
    void rewardSacrifice(const Player* player, const UnitCounts& units) const;
    /// Moves goods from the loser to the winner, unless the loser has less or they are more than allowed.
    bool takeGoods(const Player* winner, const Player* loser, const Loot& goods, int most) const;

    // ---- Journal and achievements (BrainJournal.cpp) ----

    /// Nothing happens unless the player can have achievements.
    void unlock(const Player* player, const char* achievement) const;
    void advance(const Player* player, const char* achievement, int steps) const;
    void saveJournalEntry(const MoveRecord& move, const LostCards& lostCards, const std::string& playerId);
    void saveJournalEntry(PendingAction* action, Occasion occasion);
    void appendToJournal(engine::RefPtr<JournalAction> action, const std::string& playerId, int civilActions);
    void unlockAchievements(const MoveRecord& move);
    void rewardStrength() const;

    template <class Condition>
    std::vector<int> getSeats(Condition matches) const;

    std::optional<Error> error;
};

} // namespace zelvane::civ
