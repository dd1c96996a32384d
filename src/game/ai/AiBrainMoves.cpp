// How a computer player carries out the move that it has chosen.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/ActionCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchHost.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/rules/Brain.h"
#include "game/world/World.h"

#include <cstdlib>

namespace zelvane::civ {

namespace {

/// The first of the usable cards; which they are depends on the move.
ActionCard* getFirst(const Hand& hand, const std::vector<int>& usableCardIds) {
    // Null means that no support card is used. The cast is unchecked, so the ids must belong to
    // action cards.
    return usableCardIds.empty() ? nullptr
                                 : static_cast<ActionCard*>(hand.getUsableCard(usableCardIds.front()));
}

} // namespace

// ---- Action cards that make another move cheaper ----

ActionCard* AiBrain::getSupportForBuilding(const Card* building) const {
    // Every kind other than production is treated as urban, so the caller must pass a building.
    // doAction calls this for the ADD_ moves of buildings and not for units.
    const Hand& hand = *getCivilization()->getCivilHand();
    return getFirst(hand, building->getKind() == Card::KIND_PRODUCTION
                              ? hand.getCardsToBuildProductionBuilding()
                              : hand.getCardsToBuildUrbanBuilding());
}

ActionCard* AiBrain::getSupportForUpgrade() const {
    const Hand& hand = *getCivilization()->getCivilHand();
    return getFirst(hand, hand.getCardsToUpgradeBuilding());
}

ActionCard* AiBrain::getSupportForWonderStage() const {
    constexpr int worthwhileSaving = 2;
    const Civilization* civilization = getCivilization();
    const Hand& hand = *civilization->getCivilHand();
    ActionCard* support = getFirst(hand, hand.getCardsToBuildWonderStage());
    // Without a usable card both calls get null, the saving is 0 and the result is null. A stage
    // that costs 3 alone and 1 with the card saves 2 and yields the card; 3 against 2 saves 1, and
    // the card stays in the hand.
    const int saving = civilization->getStagesCost(1, nullptr) - civilization->getStagesCost(1, support);
    return saving < worthwhileSaving ? nullptr : support;
}

// ---- The moves ----

bool AiBrain::doAction(const AiAction& action) {
    // Hands the chosen move to Brain and reports whether it went through. doPhase depends on that
    // answer: after false it adds the move to refusedActions, so that getBestAction passes it over
    // for the rest of the phase.
    Brain* brain = getBrain();
    AiPlayer* player = aiPlayer.get();
    Card* card = action.card;
    TechCard* technology = dynamic_cast<TechCard*>(card); // null for other moves
    const Hand& hand = *getCivilization()->getCivilHand();

    switch (action.actionType) {
    case TAKE_CARD:
        return brain->takeCard(player, card);
    case ADD_FREE_WORKER:
        return brain->addFreeWorker(player, getFirst(hand, hand.getCardsToIncreasePopulation()));
    case DESTROY_BUILDING:
        return brain->destroyBuilding(player, technology);
    case DESTROY_UNIT:
        return brain->destroyUnit(player, technology);
    case ADD_THEATER:
    case ADD_LIBRARY:
    case ADD_ARENA:
    case ADD_LABORATORY:
    case ADD_RELIGION:
    case ADD_MINE:
    case ADD_FARM:
        return brain->addBuilding(player, getSupportForBuilding(card), technology);
    case ADD_INFANTRY_UNIT:
    case ADD_CAVALRY_UNIT:
    case ADD_CANNON_UNIT:
    case ADD_PLANE_UNIT:
        return brain->addUnit(player, technology);
    case UPGRADE_THEATER:
    case UPGRADE_LIBRARY:
    case UPGRADE_ARENA:
    case UPGRADE_LABORATORY:
    case UPGRADE_RELIGION:
    case UPGRADE_MINE:
    case UPGRADE_FARM:
        return brain->upgradeBuilding(player, getSupportForUpgrade(), technology, action.toEra);
    case UPGRADE_INFANTRY_UNIT:
    case UPGRADE_CAVALRY_UNIT:
    case UPGRADE_CANNON_UNIT:
    case UPGRADE_PLANE_UNIT:
        return brain->upgradeUnit(player, technology, action.toEra);
    case BUILD_WONDER_STAGES:
        // The support card is looked up just for the move that was planned with it. For other
        // values of stages null is passed, even if the hand holds a fitting card.
        return brain->buildWonderStages(
            player, action.stages == Brain::STAGES_WITH_CARD ? getSupportForWonderStage() : nullptr,
            action.stages);
    case PLAY_ACTION_CARD:
        return brain->playActionCard(player, static_cast<ActionCard*>(card));
    case PLAY_LEADER:
    case PLAY_TACTIC:
        return brain->playCard(player, card);
    case PLAY_CIVIC:
    case PLAY_BUILDING_TECHNOLOGY:
    case PLAY_UNIT_TECHNOLOGY:
        return brain->playCard(player, card, getFirst(hand, hand.getCardsToInventTechnology()));
    case PLAY_GOVERNMENT_PEACE:
    case PLAY_GOVERNMENT_REVOLUTION: {
        const auto change =
            action.actionType == PLAY_GOVERNMENT_PEACE ? Brain::PEACEFUL_CHANGE : Brain::REVOLUTION;
        // A technology card is looked up just where the rules let this kind of change be paid with
        // one; otherwise the government is played without support.
        ActionCard* support = Brain::allowsPayingCard(*getCivilization(), change)
                                  ? getFirst(hand, hand.getCardsToInventTechnology())
                                  : nullptr;
        return brain->playGovernmentCard(player, card, change, support);
    }
    case DECLARE_AGGRESSION:
        return declareAggression(action);
    case DECLARE_WAR:
        return brain->playWarCard(aiPlayer.get(), static_cast<WarCard*>(card), action.victimPos);
    case OFFER_PACT:
        return offerPact(action);
    case SEED_EVENT:
        return seedEvent(card);
    // A type without a case counts as refused, which keeps doPhase from choosing the same move
    // pass after pass until MOST_PASSES.
    default:
        return false;
    }
}

/// Just at the edge of a clear lead, one warrior is sacrificed to get beyond it.
bool AiBrain::declareAggression(const AiAction& action) {
    const int era = getMatch()->getWorld()->getCurrentEra();
    const Civilization* civilization = getCivilization();
    const Civilization* target = getMatch()->getPlayer(action.victimPos)->getCivilization();
    // Both sides count with their attack strength here, whereas getLead, by which findPrey chooses
    // targets, sets the attack against the defence of the opponent.
    const int lead = civilization->getAttackStrength(action.victimPos) - target->getAttackStrength(seat);

    UnitCounts sacrifice;
    // The edge is exact: in era 2 a lead of 4 gives up a warrior, while 3 or 5 doesn't. The number
    // of warriors is tested before their technology is looked up, and in other cases the sacrifice
    // stays empty.
    if (era >= 1 && era <= Card::LAST_ERA && lead == 2 * era && getWarriorsCount(civilization) > 0)
        sacrifice[civilization->getMilitaryTechByCardId(Card::ID_WARRIOR)->getCard()->getId()] = 1;
    return getBrain()->playAggressionCard(aiPlayer.get(), static_cast<AggressionCard*>(action.card),
                                          action.victimPos, sacrifice);
}

bool AiBrain::offerPact(const AiAction& action) {
    const int cardId = action.card->getCardId();
    // The history is edited as a copy and takes effect through setPactsHistory. The offer is noted
    // before it is made, so one that playPactCard turns down counts as well, and findPartner won't
    // propose the same pact to that opponent again.
    auto history = aiPlayer->getPactsHistory();
    history[cardId].push_back(action.victimPos);
    aiPlayer->setPactsHistory(std::move(history));

    // Side A is the default, and the pacts named below are the ones that may depart from it.
    bool sideA = true;
    if (cardId == Card::ID_LOSS_OF_SOVEREIGNTY) {
        const Civilization* target = getMatch()->getPlayer(action.victimPos)->getCivilization();
        // The player takes side A when it is the stronger; equal strength gives side B.
        sideA = target->getAttackStrength(seat) < getCivilization()->getAttackStrength(action.victimPos);
    } else if (cardId == Card::ID_INTERNATIONAL_TRADE_AGREEMENT ||
               cardId == Card::ID_PROMISE_OF_MILITARY_PROTECTION) {
        // The lowest bit of a random number, so that either side is equally likely.
        sideA = lrand48() & 1;
    }
    return getBrain()->playPactCard(aiPlayer.get(), static_cast<PactCard*>(action.card), action.victimPos,
                                    sideA ? Brain::SIDE_A : Brain::SIDE_B);
}

// The host resolves the event just after the card was really played. A refused card returns false
// before that, and without a host the seeding still counts as done.
bool AiBrain::seedEvent(Card* event) {
    if (!getBrain()->playCard(aiPlayer.get(), event))
        return false;
    if (MatchHost* host = gameClient->getGameScene())
        host->resolveLastEvent(event);
    return true;
}

} // namespace zelvane::civ
