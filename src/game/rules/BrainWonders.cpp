// Wonders: building their stages, and what is lost with an obsolete one.
#include "framework/Achievements.h"
#include "game/component/ActionCard.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/player/WonderEffects.h"
#include "game/rules/Brain.h"
#include "game/rules/MissionRules.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// What a wonder gives in the moment of its completion. Returns the culture.
int celebrate(Civilization& civilization, const Card& wonder) {
    // Bonus actions go straight to the free ones, so they can be spent in the same turn; a printed
    // bonus of 0 is skipped. The culture is returned because buildWonderStages compares it with
    // the threshold of an achievement.
    Stats& stats = civilization.getStats();
    if (const int actions = wonder.getPrintedBonus(Stat::CIVIL_ACTIONS_BONUS))
        stats.addFreeCivilActions(actions);
    if (const int actions = wonder.getPrintedBonus(Stat::MILITARY_ACTIONS_BONUS))
        stats.addFreeMilitaryActions(actions);
    const int culture = WonderEffects::getCultureOfCompletion(wonder.getCardId(), civilization);
    stats.addCulture(culture);
    return culture;
}

} // namespace

bool Brain::canBuildWonderStages(Player* player, ActionCard* payingCard, int stages) {
    if (!isWorkingInCity(player) || !isReady(player, payingCard))
        return false;
    const Civilization* civilization = player->getCivilization();
    const CivTechCard* wonder = civilization->getWonderUnderConstruction();
    // With 2 stages left, 1 and 2 are accepted, 0 and 3 are not. The null test comes first, for a
    // civilization that has no wonder under construction.
    if (!wonder || stages < 1 || stages > wonder->getStagesLeft())
        return false;
    if (!MissionRules(*gameClient->getMatch()).allowStages(stages, wonder->getStagesCompleted()))
        return addError(Error::BUILD_TWO_STAGES);
    return canPay(civilization->getStagesCivilActionCost(stages),
                  civilization->getStats().getFreeCivilActions(), Stat::CIVIL_ACTIONS) &&
           canPay(civilization->getStagesCost(stages, payingCard), civilization->getResources(),
                  Stat::RESOURCE);
}

bool Brain::buildWonderStages(Player* player, ActionCard* payingCard, int stages) {
    if (!canBuildWonderStages(player, payingCard, stages))
        return false;
    Civilization* civilization = player->getCivilization();
    CivTechCard* wonder = civilization->getWonderUnderConstruction();
    const int wonderId = wonder->getCard()->getCardId();
    // Both costs are read before the number of completed stages goes up, so that they are the ones
    // canBuildWonderStages has accepted.
    const int civilActions = civilization->getStagesCivilActionCost(stages);
    const int resources = civilization->getStagesCost(stages, payingCard);
    wonder->setStagesCompleted(wonder->getStagesCompleted() + stages);
    civilization->removeResources(resources);
    // The price is taken before celebrate adds its bonus, and the check has already been made, so
    // a wonder can't pay for its own last stage. With 2 free actions, a cost of 1 and a bonus of
    // 1, the player ends with 2.
    civilization->getStats().addFreeCivilActions(-civilActions);

    if (wonder->isWonderComplete()) {
        constexpr int cultureOfFamousWonder = 35;
        const int culture = celebrate(*civilization, *wonder->getCard());
        // The numbers are equal if this one action built the wonder from its first stage: 3 of 3
        // at once matches, while 1 and later 2 compares 3 with 2.
        if (wonder->getStagesCompleted() == stages)
            unlock(player, Achievements::ACH_CONSTRUCTOR);
        if (culture >= cultureOfFamousWonder)
            unlock(player, Achievements::ACH_35_FROM_WONDER);
    }
    // The card may be null, when the stages are paid without one. It is removed after the price
    // has been worked out, since getStagesCost needs it.
    if (payingCard)
        civilization->removeCard(payingCard);
    recountAll(); // a pact may pay the partner for the wonder
    onActionTaken({{ACTION_PERFORMED_ACTION, BUILD_WONDER_STAGES},
                   {ACTION_WONDER_COMPLETE, wonder->isWonderComplete()},
                   {ACTION_STAGES_BUILT, stages},
                   {ACTION_RESOURCE_COST, resources},
                   {ACTION_CARD_ID, wonderId},
                   {ACTION_CIVIL_ACTIONS, civilActions}});
    return true;
}

// Takes away one of the free civil actions that are left at the moment. For other wonders nothing
// is done here.
void Brain::obsoleteWonder(Civilization* civilization, int cardId) {
    if (cardId == Card::ID_PYRAMIDS)
        civilization->getStats().addFreeCivilActions(-1);
}

bool Brain::isWonderObsoletePlayers(int cardId) const {
    return std::ranges::any_of(gameClient->getMatch()->getPlayers(), [cardId](const auto& player) {
        // The pointer is null for a player without this wonder. One owner whose copy is obsolete
        // is enough.
        const CivTechCard* wonder = player->getCivilization()->getWonderByCardId(cardId);
        return wonder && wonder->isObsolete();
    });
}

} // namespace zelvane::civ
