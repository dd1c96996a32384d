// The moves between which a computer player can choose now. Each has passed the rules' own check.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TypedCards.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/rules/Brain.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// The moves on a technology by its type.
struct TechnologyMoves {
    int type;
    AiActionType add, upgrade;
    /// Whether its workers make people happy, so that it is built even when all free workers are discontent.
    bool pleasesPeople;
};
// clang-format off
constexpr TechnologyMoves TECHNOLOGY_MOVES[] = {
    {Card::TYPE_FARM,      ADD_FARM,           UPGRADE_FARM,           false},
    {Card::TYPE_MINE,      ADD_MINE,           UPGRADE_MINE,           false},
    {Card::TYPE_ARENA,     ADD_ARENA,          UPGRADE_ARENA,          true},
    {Card::TYPE_LAB,       ADD_LABORATORY,     UPGRADE_LABORATORY,     false},
    {Card::TYPE_LIBRARY,   ADD_LIBRARY,        UPGRADE_LIBRARY,        false},
    {Card::TYPE_RELIGION,  ADD_RELIGION,       UPGRADE_RELIGION,       true},
    {Card::TYPE_THEATER,   ADD_THEATER,        UPGRADE_THEATER,        true},
    {Card::TYPE_INFANTRY,  ADD_INFANTRY_UNIT,  UPGRADE_INFANTRY_UNIT,  false},
    {Card::TYPE_CAVALRY,   ADD_CAVALRY_UNIT,   UPGRADE_CAVALRY_UNIT,   false},
    {Card::TYPE_CANNONS,   ADD_CANNON_UNIT,    UPGRADE_CANNON_UNIT,    false},
    {Card::TYPE_PLANES,    ADD_PLANE_UNIT,     UPGRADE_PLANE_UNIT,     false},
};
// clang-format on

const TechnologyMoves& getMoves(const Card& technology) {
    // The result of the search is used unchecked, so the type must have a row in the table. A new
    // type of building or unit needs its row before it can reach this.
    return *std::ranges::find(TECHNOLOGY_MOVES, technology.getType(), &TechnologyMoves::type);
}

/// Cards of the hand that are played for themselves, by their kind.
struct HandMove {
    int kind;
    AiActionType play;
};
// A kind that has no row here and no case of its own in createActionsFromHand() gives no move.
// Events and colonies share one, as both are prepared in the same way.
constexpr HandMove HAND_MOVES[] = {
    {Card::KIND_PRODUCTION, PLAY_BUILDING_TECHNOLOGY},
    {Card::KIND_URBAN, PLAY_BUILDING_TECHNOLOGY},
    {Card::KIND_MILITARY, PLAY_UNIT_TECHNOLOGY},
    {Card::KIND_LEADER, PLAY_LEADER},
    {Card::KIND_CIVIC, PLAY_CIVIC},
    {Card::KIND_EVENT, SEED_EVENT},
    {Card::KIND_COLONY, SEED_EVENT},
    {Card::KIND_TACTIC, PLAY_TACTIC},
};

// From which level on a computer player attacks or offers pacts.
constexpr int LEVEL_OF_AGGRESSIONS = 2;
// A player of level 2 thus considers aggressions, but neither wars nor pacts.
constexpr int LEVEL_OF_WARS_AND_PACTS = 3;

// Units and buildings have separate checks in the rules, and this decides which of them a
// technology goes through.
bool isUnit(const Card& technology) {
    return technology.getKind() == Card::KIND_MILITARY;
}

// The cast is unchecked: only for entries whose card really is a TechCard, such as the building
// and military technologies.
TechCard* getTechnology(const CivTechCard* held) {
    return static_cast<TechCard*>(held->getCard());
}

} // namespace

// Fills in the static profit, so callers leave it out. The dynamic factor is still 0 here, and so
// is the score, whatever the static profit: 5 * 0 = 0. It has to be set before candidates are
// compared.
void AiBrain::addAction(AiAction action) {
    action.profitStatic = getActionProfitStatic(action);
    actions.push_back(action);
}

// ---- The card row ----

void AiBrain::addActionsFromTrack() {
    const Track::Places& places = getMatch()->getWorld()->getTrack()->getCards();
    for (int place = 0; place < Track::LENGTH; ++place) {
        Card* card = places[place];
        // An empty place is null. The place itself isn't kept in the action, only the price that
        // follows from it.
        if (card && getBrain()->canTakeCard(aiPlayer.get(), card))
            addAction({.actionType = TAKE_CARD, .card = card, .takeCost = Track::getCivilActionCost(place)});
    }
}

// ---- The hands ----

void AiBrain::addActionsFromHand(const Hand& hand) {
    // Each card adds one candidate at most, and its position in the hand plays no part.
    for (const auto& [position, card] : hand.getCards())
        createActionsFromHand(card);
}

void AiBrain::createActionsFromHand(Card* card) {
    Brain* brain = getBrain();
    AiPlayer* player = aiPlayer.get();
    switch (card->getKind()) {
    case Card::KIND_GOVERNMENT:
        // A revolution is considered only where the peaceful change is refused, so the two never
        // compete for the same card.
        if (brain->canPlayGovernmentCard(player, card, Brain::PEACEFUL_CHANGE))
            addAction({.actionType = PLAY_GOVERNMENT_PEACE, .card = card});
        else if (brain->canPlayGovernmentCard(player, card, Brain::REVOLUTION))
            addAction({.actionType = PLAY_GOVERNMENT_REVOLUTION, .card = card});
        return;
    case Card::KIND_ACTION:
        // The others go along with another move.
        if (brain->isSimpleActionCard(card) && !isOneOf(*card, CARDS_FOR_WONDERS) &&
            brain->canPlayActionCard(player, card))
            addAction({.actionType = PLAY_ACTION_CARD, .card = card});
        return;
    case Card::KIND_AGGRESSION:
        if (player->getDifficult() >= LEVEL_OF_AGGRESSIONS)
            createActionOnTarget(DECLARE_AGGRESSION, card);
        return;
    case Card::KIND_WAR:
        if (player->getDifficult() >= LEVEL_OF_WARS_AND_PACTS)
            createActionOnTarget(DECLARE_WAR, card);
        return;
    case Card::KIND_PACT:
        if (player->getDifficult() >= LEVEL_OF_WARS_AND_PACTS)
            createActionOnTarget(OFFER_PACT, card);
        return;
    default:
        const HandMove* move = std::ranges::find(HAND_MOVES, card->getKind(), &HandMove::kind);
        if (move != std::end(HAND_MOVES) && brain->canPlayCard(player, card))
            addAction({.actionType = move->play, .card = card});
    }
}

void AiBrain::createActionOnTarget(AiActionType actionType, Card* card) {
    // Comes before the search for a target, which draws random numbers: outside the political
    // phase none are used up.
    if (getMatch()->getPhase() != Match::POLITICAL_PHASE)
        return;
    const int target = findTarget(card);
    if (target != NO_TARGET)
        addAction({.actionType = actionType, .card = card, .victimPos = target});
}

// ---- The map: people, buildings, units and the wonder ----

bool AiBrain::isEveryFreeWorkerDiscontent() const {
    // With 3 free workers and 2 discontent the answer is no. With 0 and 0 it is yes, so
    // addActionsFromMap() also asks whether there is a free worker at all.
    const Civilization* civilization = getCivilization();
    return civilization->getStats().getFreeWorkers() == civilization->getDiscontentWorkers();
}

// If there are 3 free workers and all 3 are discontent, the unrest branch replaces the usual pass
// over buildings and units. The wonder and the remedy against corruption are considered in either
// case.
void AiBrain::addActionsFromMap() {
    const Civilization* civilization = getCivilization();
    const bool hasFreeWorker = civilization->getStats().getFreeWorkers() != 0;
    if (!hasFreeWorker)
        createAddWorkerAction();
    if (hasFreeWorker && isEveryFreeWorkerDiscontent()) {
        addActionsInUnrest();
    } else {
        for (const auto& building : civilization->getBuildingTechs())
            createActionsFromMap(building.get());
        for (const auto& unit : civilization->getMilitaryTechs())
            createActionsFromMap(unit.get());
    }
    if (const CivTechCard* wonder = civilization->getWonderUnderConstruction())
        createWonderAction(wonder);
    // Food in store would only lead to corruption, and that takes the resources for everything else.
    if (civilization->getFutureCorruption() != 0)
        createAddWorkerAction();
}

// Goes from the best remedy to the last resort. When checkRebellion() answers yes, buildings that
// please people are tried, and one with something to build is enough to stop there. Otherwise a
// new worker is the candidate, and only if the rules refuse that do all buildings get their turn.
// Units are left out throughout.
void AiBrain::addActionsInUnrest() {
    Civilization* civilization = getCivilization();
    bool canPleasePeople = false;
    if (getBrain()->checkRebellion(civilization))
        for (const auto& building : civilization->getBuildingTechs())
            if (getMoves(*building->getCard()).pleasesPeople && createActionsFromMap(building.get()))
                canPleasePeople = true;
    if (canPleasePeople)
        return;
    if (getBrain()->canAddFreeWorker(aiPlayer.get()))
        createAddWorkerAction();
    else
        for (const auto& building : civilization->getBuildingTechs())
            createActionsFromMap(building.get());
}

// Asks the rules itself, so callers may try it at any time. The card stays null, which marks a new
// worker.
void AiBrain::createAddWorkerAction() {
    if (getBrain()->canAddFreeWorker(aiPlayer.get()))
        addAction({.actionType = ADD_FREE_WORKER});
}

bool AiBrain::createActionsFromMap(const CivTechCard* held) {
    TechCard* technology = getTechnology(held);
    bool canImprove = createAddBuildingAction(technology);
    if (held->getWorkers() > 0) {
        const int highestEra = getCivilization()->getMaxTechEra(technology->getType());
        // Each later era is tried as a move of its own: from era 0 with a highest era of 2, first
        // the upgrade to 1, then that to 2. If the technology is already the highest, the loop
        // doesn't run.
        for (int era = technology->getEra() + 1; era <= highestEra; ++era)
            canImprove = createUpgradeAction(technology, era);
    }
    // Considered even where nothing can be built.
    createDestroyAction(technology);
    return canImprove;
}

bool AiBrain::createAddBuildingAction(TechCard* technology) {
    constexpr int lastEraOfBetterOnes = 2;
    const Civilization* civilization = getCivilization();
    const bool unit = isUnit(*technology);
    // An action card that would make the building cheaper; units are checked without one.
    ActionCard* support = unit ? nullptr : getSupportForBuilding(technology);
    const auto canAdd = [&](TechCard* card) {
        return unit ? getBrain()->canAddUnit(aiPlayer.get(), card)
                    : getBrain()->canAddBuilding(aiPlayer.get(), support, card);
    };

    // Without the list of abandoned technologies, the planner could dismiss somebody and employ
    // them again in turn within one phase.
    if (std::ranges::count(abandonedTechnologies, technology) || !canAdd(technology))
        return false;
    // A worker goes to the better technology if possible: one of era 0 is passed over when one of
    // the same type from era 1 or 2 could be added to. For era 2 there is nothing to compare.
    for (int era = technology->getEra() + 1; era <= lastEraOfBetterOnes; ++era) {
        const CivTechCard* better = unit ? civilization->getMilitaryTechByEra(era, technology->getType())
                                         : civilization->getBuildingTechByEra(era, technology->getType());
        if (better && canAdd(getTechnology(better)))
            return false;
    }
    const TechnologyMoves& moves = getMoves(*technology);
    // This holds for the last resort in addActionsInUnrest(), too: buildings that please nobody
    // can only bring upgrades and dismissals there.
    if (!unit && !moves.pleasesPeople && isEveryFreeWorkerDiscontent())
        return false;
    addAction({.actionType = moves.add, .card = technology});
    return true;
}

bool AiBrain::createUpgradeAction(TechCard* technology, int toEra) {
    const bool canUpgrade =
        isUnit(*technology)
            ? getBrain()->canUpgradeUnit(aiPlayer.get(), technology, toEra)
            : getBrain()->canUpgradeBuilding(aiPlayer.get(), getSupportForUpgrade(), technology, toEra);
    // The card stays the technology that the worker leaves; where the worker goes is told by the
    // era alone.
    if (canUpgrade)
        addAction({.actionType = getMoves(*technology).upgrade, .card = technology, .toEra = toEra});
    return canUpgrade;
}

// Every dismissal that the rules allow becomes a candidate. Whether it makes sense is left to its
// profit.
void AiBrain::createDestroyAction(TechCard* technology) {
    if (isUnit(*technology)) {
        if (getBrain()->canDestroyUnit(aiPlayer.get(), technology))
            addAction({.actionType = DESTROY_UNIT, .card = technology});
    } else if (getBrain()->canDestroyBuilding(aiPlayer.get(), technology)) {
        addAction({.actionType = DESTROY_BUILDING, .card = technology});
    }
}

// Builds as many stages at once as the rules allow. With 3 stages left, and 2 allowed but 3
// refused, the candidate is for 2. While the hand holds cards that help with a stage, it stays at
// 1.
void AiBrain::createWonderAction(const CivTechCard* wonder) {
    ActionCard* support = getSupportForWonderStage();
    const auto canBuild = [&](int stages) {
        return getBrain()->canBuildWonderStages(aiPlayer.get(), support, stages);
    };
    int stages = 1;
    // The cards that help with a wonder pay for one stage each.
    if (!getCivilization()->getCivilHand()->hasCardsToBuildWonderStage())
        for (int more = 2; more <= wonder->getStagesLeft(); ++more)
            if (canBuild(more))
                stages = more;
    // A single stage hasn't been checked before this, as the loop starts at 2.
    if (canBuild(stages))
        addAction({.actionType = BUILD_WONDER_STAGES, .card = wonder->getCard(), .stages = stages});
}

} // namespace zelvane::civ
