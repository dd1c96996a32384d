#include "game/rules/AttackPrice.h"

#include "game/component/Card.h"
#include "game/player/Civilization.h"

namespace zelvane::civ {

int getAttackPrice(const Card& card, const Civilization& target) {
    int price = card.getMilitaryActionsCost();
    if (card.getCardId() == Card::ID_ASSASSINATE && target.getLeader())
        price = target.getLeader()->getEra();
    else if (card.getCardId() == Card::ID_SABOTAGE && target.getWonderUnderConstruction())
        price = target.getWonderUnderConstruction()->getCard()->getEra();
    return price != Stat::UNKNOWN_VALUE && target.hasLeader(Card::ID_LEADER_PACIFIST) ? 2 * price : price;
}

} // namespace zelvane::civ
