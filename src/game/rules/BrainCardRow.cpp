// Taking cards from the card row.
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/MissionRules.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

bool isWonder(const Card* card) {
    return card->getKind() == Card::KIND_WONDER;
}

/// Nobody may have two leaders of an era, in play, in the hand or on the way there.
bool hasLeaderOfSameEra(const Civilization& civilization, const Card& card,
                        const std::vector<Card*>& selected) {
    const Card* leader = civilization.getLeader();
    return (leader && leader->getEra() == card.getEra()) ||
           civilization.getCivilHand()->hasLeaderInEra(card.getEra()) ||
           std::ranges::any_of(selected, [&](const Card* other) {
               return other->getType() == Card::TYPE_LEADER && other->getEra() == card.getEra();
           });
}

bool hasSameTechnology(const Civilization& civilization, const Card& card,
                       const std::vector<Card*>& selected) {
    // Compared by getCardId, which is the same for all copies of a card, while getId finds a
    // single card in the row. The selected cards have to be counted too, as they aren't in the
    // hand yet.
    return civilization.hasCard(&card) || std::ranges::count(selected, card.getCardId(), &Card::getCardId);
}

} // namespace

// The checks stop at the first that fails, so its error is the one reported. The row is asked for
// the price only after the card is known to lie there.
bool Brain::canTakeCard(Player* player, Card* card) {
    const Track* row = gameClient->getMatch()->getWorld()->getTrack();
    return isOnTurn(player) && isInRow(card) && isInPhase(Match::MAIN_PHASE) &&
           canHold(player, card, row->getCivilActionCost(card), {});
}

// An event may ask at any time, so the phase isn't checked. No row price is passed on;
// chooseFreeCards compares the prices with its budget instead. The selected cards are the ones
// picked before this one in the same answer.
bool Brain::canTakeFreeCard(Player* player, Card* card, const std::vector<Card*>& selected) {
    constexpr int freeOfCharge = 0;
    return isOnTurn(player) && isInRow(card) && canHold(player, card, freeOfCharge, selected);
}

bool Brain::isInRow(const Card* card) {
    return gameClient->getMatch()->getWorld()->getTrack()->getCardById(card->getId()) ||
           addError(Error::NOT_AT_TRACK);
}

bool Brain::canHold(const Player* player, Card* card, int rowCost, const std::vector<Card*>& selected) {
    const Match* match = gameClient->getMatch();
    // The turn has been handed on, though the next player hasn't been told yet.
    if (match->isOnline() && match->getStatus() == Match::STATUS_NOBODY)
        return addForeignTurnError(player);

    const Civilization* civilization = player->getCivilization();
    // A selected wonder doesn't go to the hand, so it is counted apart from the other cards.
    const int selectedWonders = int(std::ranges::count_if(selected, isWonder));
    if (isWonder(card)) {
        if (civilization->getWonderUnderConstruction() || selectedWonders > 0)
            return addError(Error::ALREADY_HAS_WONDER_UNDER_CONSTRUCTION);

    } else {
        // The card in question isn't included, so a full hand is already too much. With 4 cards in
        // hand and 3 selected, one of them a wonder, the sum is 4 + 3 - 1 = 6, and a limit of 6
        // refuses the next card.
        const int cardsInHand =
            civilization->getCivilHand()->getSize() + int(selected.size()) - selectedWonders;
        if (cardsInHand >= civilization->getMaxCivilCards())
            return addError(Error::TOO_MUCH_CARDS_ON_HAND);
    }
    // Has to agree with getTakeCardCivilCost, which sets the price that takeCard really charges.
    // For a wonder the civilization has its say even when the row price is 0.
    const int civilCost = isWonder(card) ? civilization->getTakeWonderCost(card, rowCost) : rowCost;
    if (!canPay(civilCost, civilization->getStats().getFreeCivilActions(), Stat::CIVIL_ACTIONS))
        return false;

    if (card->getType() == Card::TYPE_LEADER && hasLeaderOfSameEra(*civilization, *card, selected))
        return addError(Error::ALREADY_HAS_LEADER_IN_ERA);
    if (card->isTechnologyCard() && hasSameTechnology(*civilization, *card, selected))
        return addError(Error::ALREADY_HAS_TECHNOLOGY_CARD);
    return isInLesson(MissionRules(*match).allowTaking(*card));
}

bool Brain::takeCard(Player* player, Card* card) {
    if (!canTakeCard(player, card))
        return false;
    Civilization* civilization = player->getCivilization();
    // Worked out while the card still lies in the row, because the price is asked of the row.
    // After moveFromRow it could no longer be found there.
    const int price = getTakeCardCivilCost(civilization, card);
    moveFromRow(civilization, card);
    civilization->getStats().addFreeCivilActions(-price);
    civilization->getStats().addScience(LeaderEffects::getScienceForTaking(*civilization, *card));
    onActionTaken({{ACTION_PERFORMED_ACTION, TAKE_CARD},
                   {ACTION_CIVIL_ACTIONS, price},
                   {ACTION_CARD_ID, card->getCardId()}});
    return true;
}

// Takes no payment and checks nothing; that is up to the callers. takeCard charges civil actions,
// and chooseFreeCards has compared the sum with its budget before.
void Brain::moveFromRow(Civilization* civilization, Card* card) const {
    Track* row = gameClient->getMatch()->getWorld()->getTrack();
    row->removeCard(row->getCardPos(card));
    // A wonder goes straight to the civilization and never through the hand, which is why canHold
    // leaves it out of the hand limit.
    if (isWonder(card)) {
        civilization->addWonderCard(card, 0);
        return;
    }
    Hand* hand = civilization->getCivilHand();
    hand->addCard(card);
    if (card->getType() == Card::TYPE_ACTION)
        hand->markAsFresh(*card);
}

// The card must still lie in the row. chooseFreeCards uses this price too, though it only holds it
// against the budget and takes no actions for it.
int Brain::getTakeCardCivilCost(const Civilization* civilization, const Card* card) const {
    const int cost = gameClient->getMatch()->getWorld()->getTrack()->getCivilActionCost(card);
    return isWonder(card) ? civilization->getTakeWonderCost(card, cost) : cost;
}

} // namespace zelvane::civ
