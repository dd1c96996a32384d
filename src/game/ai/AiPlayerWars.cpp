// What a computer player does in a war: defend itself, choose the loot, or give up people.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/ai/PeopleLoss.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "game/rules/Confrontation.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// The hungry take the food that they need before resources, the others resources before food.
Brain::Loot chooseGoods(const Civilization& winner, const Civilization& loser, int most) {
    constexpr int foodForPoor = 6;
    constexpr int foodForVeryPoor = 10;
    const int neededFood = winner.isVeryPoorFood() ? foodForVeryPoor : winner.isPoorFood() ? foodForPoor : 0;
    // Stays 0 when no food is needed, so that resources can fill the limit first and food gets the
    // rest. With a limit of 8 against 10 food and 3 resources, a winner poor in food takes 6 food
    // and 2 resources, one without need 5 food and 3 resources.
    int food = std::min({loser.getFood(), most, neededFood});
    const int resources = std::min(loser.getResources(), most - food);
    if (neededFood == 0)
        food = std::min(loser.getFood(), most - resources);
    return {{Stat::RESOURCE, resources}, {Stat::FOOD, food}};
}

/// The newest civics first, and of an era the dearest ones that can be had. What is left of the price goes
/// into science.
std::vector<int> chooseCivics(const Civilization& loser, int& price) {
    std::vector<CivicTechCard*> civics = loser.getCivicTechs();
    std::ranges::stable_sort(civics, std::ranges::greater(), [](const Card* civic) {
        return std::pair(civic->getEra(), civic->getScienceCost());
    });
    std::vector<int> chosen;
    // A civic that is too dear is skipped and the search goes on. With a price of 10 and costs of
    // 7, 5 and 3 in this order, 7 and 3 are chosen and nothing is left.
    for (const Card* civic : civics)
        if (civic->getScienceCost() <= price) {
            price -= civic->getScienceCost();
            chosen.push_back(civic->getId());
        }
    return chosen;
}

void defend(const Confrontation& war) {
    const int attack = war.action.getAggressorAttack() + war.action.getAggressorSacrificed();
    // A tie isn't weaker, so no units go. The response is sent either way, with empty counts when
    // nothing is sacrificed.
    const bool isWeaker = war.defender.civilization->getAttackStrength(war.aggressor.seat) < attack;
    const bool sacrifices = isWeaker && !gameClient->getMatch()->getWorld()->isLastEraOver();
    gameClient->getBrain()->respondWarCard(
        war.defender.player, sacrifices ? gameClient->getAiBrain()->getSacrificedAll() : Brain::UnitCounts());
}

// Here the player on turn is the one who loses people. The need for food is checked anew before
// each loss. The method itself takes the player off the action and resolves it, which also shows
// `doPoliticalPhase` that the answer was given.
void giveUpPeople(PendingAction& war, int seat, Civilization& civilization) {
    for (int left = war.getResult(seat, PendingAction::RESULT_BUILDINGS); left > 0; --left)
        loseCheapest(civilization, civilization.isPoorFood());
    war.addResult(seat, PendingAction::RESULT_BUILDINGS_DESTROYED, 0);
    war.removeFirstPlayer();
    war.resolve();
}

} // namespace

void AiPlayer::answerWar(PendingAction& action) {
    Match* match = gameClient->getMatch();
    Brain* brain = gameClient->getBrain();
    const auto war = Confrontation::find(*match);
    if (!war)
        return;
    if (action.getStatus() == PendingAction::WAR_ATTACKED) {
        defend(*war);
        return;
    }

    const int seat = match->getCurrentPlayerPos();
    const Civilization& loser = *war->getLoser().civilization;
    int loot = action.getAttackPowerDifference();
    // A card that isn't listed gets no answer, and `doPoliticalPhase` gives up for the player.
    switch (action.getCard()->getCardId()) {
    case Card::ID_WAR_OVER_RESOURCES:
        brain->chooseWarLoot(this, chooseGoods(*getCivilization(), loser, loot));
        break;
    case Card::ID_WAR_OVER_TECHNOLOGY: {
        // Has to come before the call below: it lowers `loot` to the unspent rest, which is then
        // passed on with the civics.
        const std::vector<int> civics = chooseCivics(loser, loot);
        brain->chooseWarCards(this, loot, civics);
        break;
    }
    case Card::ID_HOLY_WAR:
        giveUpPeople(action, seat, *getCivilization());
        break;
    }
}

} // namespace zelvane::civ
