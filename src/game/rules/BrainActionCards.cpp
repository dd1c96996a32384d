// Action cards, and the exchange of food and resources that a pact allows.
#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// What a card that helps the weaker civilizations gives for each one that is ahead; 0 for all others.
int getAmountForPlace(const ActionCard* card) {
    // This amount depends on the number of players in the match, unlike the card's own amount,
    // which is read without a `CardConfig`.
    return card->getStatAmount(CardConfig(gameClient->getPlayersCount()));
}

int getGainByPlace(int seat, const ActionCard* card, int ranking) {
    // With an amount of 2 and three civilizations ahead the gain is 6. With nobody ahead it is 0.
    return getAmountForPlace(card) * gameClient->getMatch()->countAhead(seat, ranking);
}

void applyGain(Civilization& civilization, const ActionCard* card, const Stat& gain) {
    // The family of the card is asked before the stat, so a card for units fills the separate pool
    // and never the stock. The gain is added to what the pool already holds, so several cards add
    // up.
    if (isOneOf(*card, CARDS_FOR_UNITS))
        civilization.setResourcePool(civilization.getResourcePool() + gain.getValue());
    else if (gain.getId() == Stat::RESOURCE)
        civilization.addResources(gain.getValue());
    else if (gain.getId() == Stat::FOOD)
        civilization.addFood(gain.getValue());
    else if (gain != Stat())
        civilization.getStats().addToStat(gain, true);
    // Not part of the chain above: these cards give the military action on top of their gain.
    if (isOneOf(*card, PATRIOTISM))
        civilization.getStats().addPatriotismMilitaryActions(1);
}

} // namespace

int Brain::getResourceFromActionCard(const Player* player, const ActionCard* card) const {
    return getGainByPlace(getSeat(player), card, Stat::ATTACK);
}

int Brain::getCultureFromActionCard(const Player* player, const ActionCard* card) const {
    return getGainByPlace(getSeat(player), card, Stat::CULTURE);
}

Stat Brain::getGainFromActionCard(const Player* player, const ActionCard* card) const {
    // Culture is given by the place in culture; every other stat goes by the place in strength.
    const int stat = card->getStatId();
    // A card has an amount of its own or one by the place; the other one is 0.
    const int amountByPlace = stat == Stat::CULTURE ? getCultureFromActionCard(player, card)
                                                    : getResourceFromActionCard(player, card);
    // A card with 3 of its own gives 3 + 0. One with 2 for each place and two civilizations ahead
    // gives 0 + 4.
    return {stat, card->getStatAmount() + amountByPlace};
}

std::optional<Brain::PriceOrGain> Brain::getPriceOrGain(const Player* player, const ActionCard* card) const {
    const Civilization& civilization = *player->getCivilization();
    if (isOneOf(*card, CARDS_FOR_POPULATION))
        return PriceOrGain{{Stat::FOOD, civilization.getFreeWorkerCost()}, true};
    // Without a wonder under construction there are no stages to price, so such a card goes on to
    // the next test.
    if (isOneOf(*card, CARDS_FOR_WONDERS) && civilization.getWonderUnderConstruction())
        return PriceOrGain{{Stat::RESOURCE, civilization.getStagesCost(STAGES_WITH_CARD, card)}, true};
    // The amount for one place is tested, not the whole gain, so a player with nobody ahead is
    // shown a gain of 0 instead of nothing.
    if (getAmountForPlace(card) > 0)
        return PriceOrGain{getGainFromActionCard(player, card), false};
    return std::nullopt;
}

bool Brain::isSimpleActionCard(const Card* card) const {
    // Cards for wonders pass this test too, so `playActionCard` has to deal with them before it
    // asks here.
    return card->getType() == Card::TYPE_ACTION && !isOneOf(*card, CARDS_FOR_PRODUCTION) &&
           !isOneOf(*card, CARDS_FOR_URBAN_BUILDINGS) && !isOneOf(*card, CARDS_FOR_UPGRADES) &&
           !isOneOf(*card, CARDS_FOR_TECHNOLOGIES) && !isOneOf(*card, CARDS_FOR_POPULATION);
}

// ---- Action cards ----

bool Brain::canPlayActionCard(Player* player, Card* card) {
    // The card is tested as its own paying card, so one that is still fresh in the hand is
    // refused.
    if (!canPlayCard(player, card) || !isReady(player, card))
        return false;
    const Civilization* civilization = player->getCivilization();
    if (isOneOf(*card, CARDS_FOR_WONDERS)) {
        // Asked before the stages, so that the player learns that there is no wonder at all.
        if (!civilization->getWonderUnderConstruction())
            return addError(Error::NO_WONDER_TO_BUILD);
        return canBuildWonderStages(player, static_cast<ActionCard*>(card), STAGES_WITH_CARD);
    }
    if (isOneOf(*card, CARDS_FOR_POPULATION))
        return canAddFreeWorker(player);
    if (isOneOf(*card, CARDS_FOR_PRODUCTION))
        return canBuildAny(*civilization, Card::KIND_PRODUCTION);
    if (isOneOf(*card, CARDS_FOR_URBAN_BUILDINGS))
        return canBuildAny(*civilization, Card::KIND_URBAN);
    if (isOneOf(*card, CARDS_FOR_UPGRADES))
        return canUpgradeAny(*civilization);
    // A card of none of these families needs nothing more. One for technologies needs at least one
    // in the hand that could be played now.
    return !isOneOf(*card, CARDS_FOR_TECHNOLOGIES) || canDevelopAny(player);
}

/// Prices are left out: they are seen where the building is chosen.
bool Brain::canBuildAny(const Civilization& civilization, int kind) {
    // Comes first, so a missing worker is reported even when the building limits are reached as
    // well.
    if (!civilization.getStats().hasFreeWorker())
        return addError(Error::NO_FREE_WORKER);
    const auto hasRoom = [&](const CivTechCard* building) {
        return !isAtBuildingLimit(civilization, *building->getCard());
    };
    // One building technology with room is enough. A civilization that has none of this kind gets
    // the same error as one at its limits.
    return std::ranges::any_of(civilization.getBuildingsTechsByKind(kind), hasRoom) ||
           addError(Error::BUILDINGS_LIMIT_REACHED);
}

/// Prices are left out here as well.
bool Brain::canUpgradeAny(const Civilization& civilization) {
    const auto isOutdated = [&](const auto& building) {
        return hasOutdatedBuilding(civilization, *building->getCard());
    };
    // One building that could be upgraded is enough; having no building technologies at all ends
    // in the same error.
    return std::ranges::any_of(civilization.getBuildingTechs(), isOutdated) ||
           addError(Error::NO_BUILDING_TO_UPGRADE);
}

bool Brain::canDevelopAny(Player* player) {
    const Hand& hand = *player->getCivilization()->getCivilHand();
    const std::vector<int> technologies = hand.getTechnologyCards();
    if (technologies.empty())
        return addError(Error::NO_TECH_TO_PLAY);
    // Stays true only while each card so far was refused as antique. With one antique card and one
    // refused for another reason, the general error is given.
    bool areAllOutdated = true;
    for (const int cardId : technologies) {
        if (canDevelopWithCard(player, hand.getCardByCardId(cardId)))
            return true;
        // Read at once, since the check of the next card may replace the error. A refusal without
        // an error counts as another reason.
        areAllOutdated = areAllOutdated && error && error->getCode() == Error::ANTIQUE_CIVIC;
    }
    // Replaces the error of the card tried last by one that holds for the whole hand.
    return addError(areAllOutdated ? Error::ANTIQUE_CIVIC : Error::NO_POSSIBLE_TECH_TO_PLAY);
}

bool Brain::canDevelopWithCard(Player* player, Card* technology, GovernmentChange change) {
    // `change` has no meaning for other cards and is ignored here.
    if (technology->getKind() != Card::KIND_GOVERNMENT)
        return technology->isTechnologyCard() && canPlayCard(player, technology);
    // Calls itself with each definite way, so it goes only one level deep. The peaceful way is
    // tried last, so an error it leaves is the one the player sees.
    if (change == ANY_CHANGE)
        return canDevelopWithCard(player, technology, REVOLUTION) ||
               canDevelopWithCard(player, technology, PEACEFUL_CHANGE);
    // A revolution that leaves no action for the paying card is refused here without an error of
    // its own.
    return allowsPayingCard(*player->getCivilization(), change) &&
           canPlayGovernmentCard(player, technology, change);
}

bool Brain::playActionCard(Player* player, ActionCard* card) {
    if (!canPlayActionCard(player, card))
        return false;
    // Wonder stages and workers are left to their own moves, which get this card as the paying
    // one. Nothing may be played or recorded here as well, or the card would count twice.
    if (isOneOf(*card, CARDS_FOR_WONDERS))
        return buildWonderStages(player, card, STAGES_WITH_CARD);
    if (isOneOf(*card, CARDS_FOR_POPULATION))
        return addFreeWorker(player, card);
    // What is left here needs a choice and belongs to the other overload or to `playUpgradeCard`.
    if (!isSimpleActionCard(card))
        return false;

    // Worked out once, before anything changes, so that the amount applied and the amount recorded
    // are the same even if the gain alters the places.
    const Stat gain = getGainFromActionCard(player, card);
    applyGain(*player->getCivilization(), card, gain);
    playCard(player, card);
    // The flag for units is recorded beside the stat, because the stat alone doesn't tell whether
    // the gain went to the pool or to the stock.
    onActionTaken({{ACTION_PERFORMED_ACTION, PLAY_ACTION_CARD},
                   {ACTION_CIVIL_ACTIONS, 1},
                   {ACTION_CARD_ID, card->getCardId()},
                   {ACTION_BONUS_VALUE, gain.getValue()},
                   {ACTION_BONUS_STAT, gain.getId()},
                   {ACTION_FOR_UNITS, isOneOf(*card, CARDS_FOR_UNITS)}});
    return true;
}

bool Brain::playActionCard(Player* player, ActionCard* card, TechCard* technology, GovernmentChange change) {
    // This only shows that the card has something to help with. Whether the chosen technology is
    // allowed is left to the move called below.
    if (!canPlayActionCard(player, card))
        return false;
    if (isOneOf(*card, CARDS_FOR_PRODUCTION) || isOneOf(*card, CARDS_FOR_URBAN_BUILDINGS))
        return addBuilding(player, card, technology);
    if (!isOneOf(*card, CARDS_FOR_TECHNOLOGIES))
        return false;
    // Only a government uses `change`. Here the action card pays, while the technology is the card
    // being played.
    return technology->getType() == Card::TYPE_GOVERNMENT
               ? playGovernmentCard(player, technology, change, card)
               : playCard(player, technology, card);
}

bool Brain::playUpgradeCard(Player* player, ActionCard* card, TechCard* building, int toEra) {
    // The upgrade is tried only when both tests before it pass, so a card of another family
    // changes nothing.
    return canPlayActionCard(player, card) && isOneOf(*card, CARDS_FOR_UPGRADES) &&
           upgradeBuilding(player, card, building, toEra);
}

// ---- The exchange of goods ----

bool Brain::canSwitchResFood(Player* player) {
    if (!isOnTurn(player))
        return false;
    const Civilization* civilization = player->getCivilization();
    const CivTechCard* pact = civilization->getPactByCardId(Card::ID_TRADE_ROUTES_AGREEMENT);
    // `isOnTurn` has cleared the error, so without the pact the refusal stays silent.
    if (!pact)
        return false;
    if (civilization->getPactUsed())
        return addError(Error::PACT_ALREADY_USED);
    // The side in the pact sets the direction: with `getCivA` the player gives a resource,
    // otherwise food. One unit is exchanged, so having more than 0 is enough.
    if (pact->getCivA())
        return civilization->getResources() > 0 || addError(Error::PACT_NO_RES);
    return civilization->getFood() > 0 || addError(Error::PACT_NO_FOOD);
}

bool Brain::switchResFood(Player* player) {
    if (!canSwitchResFood(player))
        return false;
    Civilization* civilization = player->getCivilization();
    // The check above has already found the pact, so the pointer isn't null here. The direction
    // has to follow the same test as in the check, or goods could be taken that nobody counted.
    const bool givesFood = !civilization->getPactByCardId(Card::ID_TRADE_ROUTES_AGREEMENT)->getCivA();
    if (givesFood) {
        civilization->removeFood(1);
        civilization->addResources(1);
    } else {
        civilization->removeResources(1);
        civilization->addFood(1);
    }
    // Makes the check refuse a second exchange until the flag is cleared again.
    civilization->setPactUsed(true);
    // The last value is true when food was given for a resource, and false for the other
    // direction.
    onActionTaken({{ACTION_PERFORMED_ACTION, PACT_EXCHANGE},
                   {ACTION_CIVIL_ACTIONS, 1},
                   {ACTION_PACT_RESOURCE, givesFood}});
    return true;
}

} // namespace zelvane::civ
