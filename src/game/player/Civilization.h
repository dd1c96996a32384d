// One player's civilization. This header is the table of contents; every topic has its own source file, which
// is named in the heading of its section.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"
#include "game/component/Stats.h"
#include "game/Json.h"
#include "game/player/CivTechCard.h"

#include <map>
#include <utility>
#include <vector>

namespace zelvane::civ {

class ActionCard;
class Card;
class CivicTechCard;
class ColonyCard;
class Hand;
class PactCard;
class TacticCard;
class TechCard;
class WarCard;

/// The cards a player has in play, the two hands, the current figures, and the pacts and wars the player is
/// bound by. A civilization carries out what it is told and answers questions; whether a move is allowed and
/// what it costs the player is decided by the rules engine beforehand.
///
/// Cards are named in three ways. A card id names the card of the catalogue; an instance id names one copy of
/// it in this match, and a lookup by instance id (`...ById`) finds any copy of the same card. Positions are
/// the seats of players.
///
/// The figures come in two bundles: `getStats` is what the civilization owns right now (culture, free
/// workers, actions left), `getStatsCounted` what its cards add up to (production, strength, happiness). The
/// second one is only as fresh as the last recount.
class Civilization : public engine::Ref {
public:
    using TechList = std::vector<engine::RefPtr<CivTechCard>>;
    /// Units by the instance id of their technology.
    using UnitCounts = std::map<int, int>;
    /// The seat of the other partner and the pact; -1 and null without one.
    using HeldPact = std::pair<int, engine::RefPtr<CivTechCard>>;
    /// The seat of the other side and the war card; -1 and null without one.
    using DeclaredWar = std::pair<int, WarCard*>;
    /// In place of a seat or of a type of units.
    static constexpr int ALL = -1;

    // ---- A new civilization, and the saved one (Civilization.cpp, CivilizationDocument.cpp) ----

    /// A civilization at the beginning of the game. `gameClient` must hold the match's cards.
    static engine::RefPtr<Civilization> create();
    /// Null when the object can't be a civilization of this match.
    static engine::RefPtr<Civilization> create(const JsonValue& node);
    ~Civilization() override;
    void Serialize(JsonWriter& writer) const;
    /// Whether every seat that a saved pact or war names is one of a match with that many seats.
    bool fitsSeats(int seats) const;
    /// The stronger start that computer players may get.
    void nightmareMode();

    // ---- End of a turn (Civilization.cpp) ----

    /// What the people and the officials took of a turn's goods.
    struct Upkeep {
        int consumption = 0;
        int missingFood = 0;
        /// No more than there was to take.
        int corruption = 0;
    };
    Upkeep doProduction();
    /// Gives back the actions of a turn; `spentCivilActions` of the civil ones are gone already.
    void resetActions(int spentCivilActions);
    /// Opens a new round. Unless `quiet`, the screen may warn of hunger and unrest again.
    void clearRoundBonuses(bool quiet);

    // ---- What the civilization has ----

    Stats& getStats() { return stats; }
    const Stats& getStats() const { return stats; }
    Stats& getStatsCounted() { return statsCounted; }
    const Stats& getStatsCounted() const { return statsCounted; }
    Hand* getCivilHand() const { return civilHand.get(); }
    Hand* getMilitaryHand() const { return militaryHand.get(); }

    /// The setters only exchange the card; see `addCard` and `destroyLeader` for what else a change brings.
    Card* getLeader() const { return leader; }
    bool hasLeader(int cardId) const;
    void setLeader(Card* card) { leader = card; }
    TacticCard* getTactic() const { return tactic; }
    void setTactic(TacticCard* card) { tactic = card; }
    Card* getGovernment() const { return government; }
    void setGovernment(Card* card) { government = card; }

    /// All lists are in the order in which the cards were acquired.
    const TechList& getBuildingTechs() const { return buildingTechs; }
    const TechList& getMilitaryTechs() const { return militaryTechs; }
    const TechList& getWonders() const { return wonders; }
    const std::vector<CivicTechCard*>& getCivicTechs() const { return civicTechs; }
    const std::vector<ColonyCard*>& getColonies() const { return colonies; }
    TechList& getBuildingTechsRef() { return buildingTechs; }
    TechList& getMilitaryTechsRef() { return militaryTechs; }
    TechList& getWondersRef() { return wonders; }
    std::vector<CivicTechCard*>& getCivicTechsRef() { return civicTechs; }
    std::vector<ColonyCard*>& getColoniesRef() { return colonies; }

    /// Event cards that this civilization put into the future events and that are still to come.
    const std::vector<Card*>& getEvents() const { return events; }

    const HeldPact& getMyPact() const { return myPact; }
    /// Pacts that others hold with this civilization, by the other one's seat.
    const std::map<int, engine::RefPtr<CivTechCard>>& getPacts() const { return pacts; }
    /// Seats with which there ever was a pact.
    const std::vector<int>& getPactsHad() const { return pactsHad; }
    const DeclaredWar& getMyWar() const { return myWar; }
    /// Wars declared against this civilization, by the aggressor's seat.
    const std::map<int, WarCard*>& getWars() const { return wars; }

    // ---- Cards in play: putting them there and taking them away (CivilizationTableau.cpp) ----

    /// Puts the card where its type belongs, free of cost. Cards that are never in play change nothing.
    void addCard(Card* card);
    void addBuildingTechCard(Card* card, int workers);
    void addMilitaryTechCard(Card* card, int units);
    void addWonderCard(Card* card, int stages);
    void addCivicTechCard(Card* card);
    void addColonyCard(Card* card, bool withBonus);

    /// The new leader's own effect is not applied. Both answer whether there was a card before.
    bool createLeader(Card* card);
    bool createTactic(TacticCard* card);
    /// Also takes back the lasting effect the leader had when it came into play.
    bool destroyLeader();
    bool destroyTactic();

    void destroyBuildingTech(int cardId);
    void destroyMilitaryTech(int cardId);
    bool destroyCivic(int instanceId);
    bool destroyColonyBuilding(int instanceId);
    bool destroyWonderBuilding(const CivTechCard* wonder);

    /// Whether a civic of this type is held, which a new one would replace.
    bool isReplaceCivic(int type) const;
    CivicTechCard* getOlderCivic(int type, int era) const;
    /// Removes the older civics of the new one's line.
    void replaceCivic(const Card* newCivic);

    int getTakeWonderCost(const Card* card, int rowCost) const;

    /// Takes the card out of the hand in which cards of its deck are kept.
    void removeCard(Card* card);

    // ---- Events this civilization prepared (CivilizationTableau.cpp) ----

    void addEvent(Card* event);
    bool removeEvent(int instanceId);
    std::vector<Card*> getPresentEvents() const;
    std::vector<Card*> getFutureEvents() const;
    /// Card ids of the prepared impact events, the present ones first.
    std::vector<int> getImpacts() const;

    // ---- Workers and units (CivilizationWorkers.cpp) ----

    /// These move people and leave the recount to the caller.
    void addBuilding(const TechCard* card);
    void addUnit(const TechCard* card);
    void upgradeBuilding(const TechCard* card, int toEra);
    void upgradeUnit(const TechCard* card, int toEra);
    void moveFreeWorkerToBuilding(CivTechCard* building);
    void sacrificeUnits(int instanceId, int count);
    void sacrificeUnits(const UnitCounts& units);

    /// These recount what they change.
    void addFreeWorker();
    void sacrificeFreeWorker();
    void sacrificeFreeWorkers(int count);
    /// The worker or unit taken away becomes a free worker. False when there is none.
    bool destroyBuilding(int instanceId);
    bool destroyUnit(int instanceId);

    /// Workers on the buildings, or units, of one type.
    int getBuildingsNumber(int type) const;
    int getUnitsNumber(int type = ALL) const;
    /// Whether there are as many units of each technology.
    bool hasUnits(const UnitCounts& units) const;
    int getWorkersNumber(bool withUnits) const;
    bool hasUrbanBuildings() const;
    int getFarmWorkers() const;
    int getMineWorkers() const;
    int getLabWorkers() const;
    int getLibraryWorkers() const;
    int getReligionWorkers() const;
    int getTheaterWorkers() const;
    int getProductionWorkers() const;
    int getUrbanWorkers() const;
    int getPlaneWorkers() const;
    int getMilitaryWorkers() const;

    // ---- Levels: how advanced the civilization is (CivilizationWorkers.cpp) ----

    /// The first four weigh each era with the workers or units there, the others count each technology once.
    int getUrbanWorkersAndLevels() const;
    int getUnitsLevels() const;
    int getLevelSumForTheatersAndLibraries() const;
    int getLevelSumForLabsAndLibraries() const;
    int getArenasLevels() const;
    int getCivicLevels() const;
    int getLevelSumForTechnologies() const;
    /// Technologies of this era or later, the government included.
    int getTechnologiesNumber(int era) const;
    /// Era of the best technology of a type. Only the first one held may be without workers.
    int getMaxBuildingEra(int type) const;
    int getMaxTechEra(int type) const;
    /// Storage that civics, colonies and events add to the tokens of the bank.
    int getStorageBonus() const;

    // ---- Finding a card in play (CivilizationLists.cpp) ----

    CivTechCard* getBuildingTechByCardId(int cardId) const;
    CivTechCard* getMilitaryTechByCardId(int cardId) const;
    CivTechCard* getWonderByCardId(int cardId) const;
    CivicTechCard* getCivicTechByCardId(int cardId) const;
    ColonyCard* getColonyByCardId(int cardId) const;
    CivTechCard* getBuildingTechById(int instanceId) const;
    CivTechCard* getMilitaryTechById(int instanceId) const;
    CivTechCard* getWonderById(int instanceId) const;
    CivicTechCard* getCivicTechById(int instanceId) const;
    ColonyCard* getColonyById(int instanceId) const;
    CivTechCard* getBuildingTechByEra(int era, int type) const;
    CivTechCard* getMilitaryTechByEra(int era, int type) const;

    /// Whether the same card is held as a technology, a civic, the government or in the civil hand.
    bool hasCard(const Card* card) const;
    bool hasGovernmentInEra(int era) const;

    std::vector<CivTechCard*> getBuildingsTechsByType(int type, bool onlyStaffed) const;
    std::vector<CivTechCard*> getMilitaryTechsByType(int type, bool onlyStaffed) const;
    std::vector<CivTechCard*> getBuildingsTechsByKind(int kind) const;
    std::vector<CivTechCard*> getFarms() const;
    std::vector<CivTechCard*> getMines() const;
    UnitCounts getUnitsIds(int type = ALL) const;

    CivTechCard* getWonderUnderConstruction() const;
    /// Whether the wonder is built and, on demand, not obsolete.
    bool hasWonder(int cardId, bool notObsolete) const;
    CivTechCard* getAnyWonder(int era, bool completeOnly) const;
    int getWondersCount(int era, bool completeOnly) const;

    // ---- Pacts, all or those with one seat (CivilizationMilitary.cpp) ----

    void addMyPactCard(PactCard* pact, int partnerPos, bool sideA);
    void addPactCard(PactCard* pact, int partnerPos, bool sideA);
    /// Binds both civilizations at once.
    void addPact(PactCard* pact, int myPos, bool sideA, Civilization* partner, int partnerPos);
    void cancelPactCard(const Card* pact);
    void cancelAllPacts(int pos = ALL);
    void removeOldPacts(int era);

    std::vector<CivTechCard*> getAllPacts(int pos = ALL) const;
    bool hasMyPact() const;
    bool hasMyPact(int instanceId) const;
    CivTechCard* getMainPactCard() const;
    bool hasPact(int cardId) const;
    CivTechCard* getPactByCardId(int cardId) const;
    bool amICivA(const CivTechCard* pact) const;

    // ---- Wars, all or those with one seat (CivilizationMilitary.cpp) ----

    /// Declares the war and enters it on both sides.
    void addWar(WarCard* war, int myPos, Civilization* enemy, int enemyPos, int turn);
    void startMyWar(WarCard* war, int enemyPos);
    void startWar(int aggressorPos, WarCard* war);
    void endMyWar();
    void endWar(const WarCard* war);
    void cancelAllWars(int pos = ALL);

    std::vector<WarCard*> getAllWars(int pos = ALL) const;
    bool hasAnyWar() const;
    bool hasMyWar() const;
    bool hasMyWar(int instanceId) const;
    bool isWarDeclaredAgainstYou() const;
    DeclaredWar getAnyWarAgainstMe() const;
    DeclaredWar getWarAgainstMe(int instanceId) const;

    // ---- Strength in a conflict, sacrifices included (CivilizationMilitary.cpp) ----
    // Defence cards are named by card ids or instance ids.

    int getSacrificedAttack(const UnitCounts& units, bool withTactic) const;
    int getSacrificedTacticCount(const UnitCounts& units) const;
    int getSacrificedTacticAttack(const UnitCounts& units) const;
    int getSacrificedCardDefences(const std::vector<int>& cards) const;
    int getSacrificedCardNavigation(const std::vector<int>& cards) const;
    int getStrengthAttack(const UnitCounts& units, const std::vector<int>& cards) const;
    /// In a fight against that seat, and so without the pacts that the attack itself ends.
    int getAttackStrength(int targetPos) const;
    int getDefendStrength(int pos) const;
    std::vector<const Card*> getPactsEndedByAttack(int pos) const;
    int getDefenderAttack(int pos, const UnitCounts& units, const std::vector<int>& cards) const;
    /// The most this civilization can offer for a colony.
    int getMaxNavigation() const;

    // ---- Cards that a change of era makes outdated: card ids, 0 when there is none
    // (CivilizationMilitary.cpp) ----

    int getAntiqueWonder(int era) const;
    int getAntiqueLeader(int era) const;
    std::vector<int> getAntiquePacts(int era) const;
    std::vector<int> getAntiqueCivilCards(int era) const;
    std::vector<int> getAntiqueMilitaryCards(int era) const;

    // ---- Food, resources and their storage (CivilizationGoods.cpp) ----
    // Goods are tokens on farms and mines, each worth what its building produces. The type of goods is the
    // type of the building: farm for food, mine for resources.

    int getFood() const;
    int getResources() const;
    /// What can pay for building or upgrading the technology: units also draw on the resource pool.
    int getResourcesFor(const Card& technology) const;
    /// A gain comes in as few tokens as possible.
    void addGoods(int type, int amount);
    void addFood(int amount);
    void addResources(int amount);
    void removeGoods(int type, int amount);
    void removeFood(int amount);
    void removeResources(int amount);
    void clearFood();

    int getFoodProduction() const;
    int getResourceProduction() const;
    int getResourceProductionWithoutPacts() const;
    /// Production puts one token for each worker. What the leader and pacts bring are gains, or a payment.
    void produceFood();
    void produceFoodFromFarms();
    void produceResources();

    int getConsumption() const;
    int getHigherConsumption() const;
    /// The culture that is lost for so much missing food.
    static int getHungerCost(int missingFood);
    /// Answers the food that was missing.
    int payConsumption();
    void payHunger(int missingFood);
    int getCorruption() const;
    /// Answers the resources that were paid.
    int payCorruption();
    int getStorageUsedInCiv() const;
    /// Tokens left on the shelves; below 0 when an unfinished wonder has taken more than there were.
    int getFreeStorage() const;

    /// The food that will be lacking at the next production, and the corruption that will be due.
    int getMissingFood() const;
    int getFutureCorruption() const;
    /// Tokens that the next production takes from the bank, less those that come back with the food eaten.
    int getStorageProduced() const;

    bool isGoodFood() const;
    /// The next production won't do for a new worker.
    bool isPoorFood() const;
    bool isVeryPoorFood() const;

    // ---- Culture and science (CivilizationScience.cpp) ----

    int getCultureProduction() const;
    int getScienceProduction() const;
    void produceCulture();
    void produceScience();

    /// Only the first one held may be without workers. Null, or -1, without any.
    Card* getBestFarm() const;
    Card* getBestMine() const;
    Card* getBestLab() const;
    int getBestMineEra() const;
    /// These have workers. The laboratory comes before a library of the same era.
    Card* getBestTheater() const;
    Card* getBestLabOrLibrary() const;

    // ---- Happiness, population, hand limits and the recounts (CivilizationPopulation.cpp) ----

    /// Brings all of `getStatsCounted` up to date with the cards in play.
    void recountStats();
    void recountFoodProduction();
    void recountResourceProduction();
    void recountAttack();
    void recountHappy();
    void recountCulture();
    void recountScience();
    void recountCivilActions();
    void recountMilitaryActions();
    void recountStorage();
    void recountPopulation();
    void recountNavigation();

    /// Happy faces the people ask for now, and after one more worker.
    int getRequiredHappinessLevel() const;
    int getHigherHappinessLevel() const;
    int getDiscontentWorkers() const;
    int getPopulationBonus() const;

    int getMaxCivilCards() const;
    int getMaxMilitaryCards() const;
    int getMaxHandSize(bool civil) const;

    /// Culture that an impact event would give.
    int getPointsFromImpact(int eventCardId) const;

    // ---- Military strength (CivilizationStrength.cpp) ----

    static constexpr int HIGHEST_ATTACK = 60;
    int getRecountAttack(bool uncapped) const;
    int getTacticBonus() const;
    /// What the air force adds to the armies of these units, of all units when none are given.
    int getPlanesBonus(const UnitCounts& units) const;
    int getTacticMultiply() const;
    /// What one more of the best armies would add, with the air force that the others have.
    int getBestArmyAttack() const;

    // ---- What workers, stages, buildings and units cost (CivilizationCosts.cpp) ----
    // Action cards may be null.

    /// The liner brings the first worker of a round cheaper, and without a civil action.
    bool comesNextWorkerByLiner() const;
    enum Price { FULL_PRICE, MARSHALS_PRICE };
    /// Whether the resources that pay for units only are taken off a price.
    enum Pool { BEFORE_POOL, AFTER_POOL };
    enum Work { TO_BUILD, TO_UPGRADE };

    /// Food for one more worker.
    int getFreeWorkerCost(Price price = FULL_PRICE) const;
    /// Food for the worker after the next one.
    int getHigherFreeWorkerCost(Price price = FULL_PRICE) const;
    int getStagesCivilActionCost(int count) const;
    /// Resources for the next stages of the wonder under construction.
    int getStagesCost(int count, const ActionCard* card) const;
    int getAddBuildingCost(const TechCard* card, const ActionCard* actionCard) const;
    int getUpgradeBuildingCost(const TechCard* card, const ActionCard* actionCard, int toEra) const;
    int getAddBuildingCostForCivics(int cost, int era) const;
    int getUpgradeBuildingCostForCivics(int cost, int fromEra, int toEra) const;
    int getAddUnitCost(const TechCard* card, Price price = FULL_PRICE, Pool pool = BEFORE_POOL) const;
    int getUpgradeUnitCost(const TechCard* card, int toEra, Pool pool = BEFORE_POOL) const;
    int getUnitPriceAfterDiscount(int price) const;
    /// The purpose is the kind of card to build, or to upgrade.
    int getMaxBonusFromActionCard(int purpose, Work work) const;
    ActionCard* getBestActionCard(int purpose, Work work) const;

private:
    Civilization();
    Civilization(const Civilization&);

    /// All storage tokens of a civilization, those in the bank and those on farms and mines.
    static constexpr int STORAGE_TOKENS = 18;
    /// Puts so many tokens on each building of the type, as long as the bank has some.
    template <class Count>
    void putTokens(int type, Count countTokensFor);
    /// Goods that are neither the work of people nor of wonders. A new source of them must be settled here,
    /// too.
    void settleLeaderAndPacts(int type, int statId);
    /// Brings the storage bank in line with the tokens that lie on farms and mines.
    void refillStorageBank();
    /// Food and resources of a turn, up to the moment when corruption is due. Answers the missing food.
    int produceGoods();
    /// A copy whose goods can change while these stay. The forecasts let it produce, so that they can't
    /// differ from the production.
    Civilization copyForForecast() const;

    /// Makes a free worker of one that works on the technology.
    bool dismissPerson(CivTechCard* tech);

    bool readFigures(const JsonValue& node);
    bool readCardsInPlay(const JsonValue& node);
    bool readPactsAndWars(const JsonValue& node);

    Stats stats;
    Stats statsCounted;
    engine::RefPtr<Hand> civilHand;
    engine::RefPtr<Hand> militaryHand;

    Card* leader = nullptr;
    TacticCard* tactic = nullptr;
    Card* government = nullptr;
    TechList buildingTechs;
    TechList militaryTechs;
    TechList wonders;
    std::vector<CivicTechCard*> civicTechs;
    std::vector<ColonyCard*> colonies;
    std::vector<Card*> events;

    HeldPact myPact{-1, nullptr};
    std::map<int, engine::RefPtr<CivTechCard>> pacts;
    std::vector<int> pactsHad;
    DeclaredWar myWar{-1, nullptr};
    std::map<int, WarCard*> wars;

    // Written to the saved match because other devices expect them there.
    int governmentsNr = 0;
    int unitsCounter = 0;

    /// Leaders that players of this device have played; an achievement waits for it.
    PROPERTY(int, leadersNr, LeadersNr, 0);
    PROPERTY(int, lostColonies, LostColonies, 0);
    /// Era of the last government in an unbroken climb from era to era.
    PROPERTY(int, lastGovernmentEra, LastGovernmentEra, 0);
    /// The political phase can't end while the military hand is above its limit.
    PROPERTY(bool, mustDiscardCards, MustDiscardCards, true);
    /// Turn in which the own war was declared, -1 before the first one.
    PROPERTY(int, startWarTurn, StartWarTurn, -1);
    /// Resources that pay for units only, gone at the end of the round.
    PROPERTY(int, resourcePool, ResourcePool, 0);
    /// The leader's ability that works only once.
    PROPERTY(bool, leaderUsed, LeaderUsed, false);
    /// The pact's exchange of goods, once each turn.
    PROPERTY(bool, pactUsed, PactUsed, false);
    /// Workers bought in this round.
    PROPERTY(int, freeWorkersCounter, FreeWorkersCounter, 0);
};

} // namespace zelvane::civ
