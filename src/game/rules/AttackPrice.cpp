/*
 * Prices an attack card in military actions, by the leader and the unfinished wonder of its
 * target. getAttackPrice takes both as they are now, getPaidAttackPrice as they were before the
 * attack took them, and both leave the sum to getPrice.
 */
#include "game/rules/AttackPrice.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/world/PendingAction.h"

namespace zelvane::civ {

namespace {

/// Either may be null.
int getPrice(const Card& card, const Card* leader, const Card* wonder) {
    int price = card.getMilitaryActionsCost();
    // These two cards cost the era of their victim: a wonder of era 3 makes sabotage cost 3.
    // Without a victim the printed cost stays.
    if (card.getCardId() == Card::ID_ASSASSINATE && leader)
        price = leader->getEra();
    else if (card.getCardId() == Card::ID_SABOTAGE && wonder)
        price = wonder->getEra();
    const bool isDoubled = leader && leader->getCardId() == Card::ID_LEADER_PACIFIST;
    // An unknown cost is passed on undoubled, so that callers can still recognise it.
    return price != Stat::UNKNOWN_VALUE && isDoubled ? 2 * price : price;
}

const Card* getUnfinishedWonder(const Civilization& civilization) {
    const CivTechCard* wonder = civilization.getWonderUnderConstruction();
    return wonder ? wonder->getCard() : nullptr;
}

/// The card of that kind that the attack took, or else the one that is still there.
const Card* findVictim(const PendingAction& attack, int kind, const Card* present) {
    // Loot whose id leads to no card is skipped.
    for (const auto& [id, amount] : attack.getLoot())
        if (const Card* lost = gameClient->getCardById(id); lost && lost->getKind() == kind)
            return lost;
    return present;
}

} // namespace

int getAttackPrice(const Card& card, const Civilization& target) {
    return getPrice(card, target.getLeader(), getUnfinishedWonder(target));
}

// A leader or wonder that the attack removed is no longer with the target, so its present state
// alone could give another price than the one paid.
int getPaidAttackPrice(const PendingAction& attack, const Civilization& target) {
    return getPrice(*attack.getCard(), findVictim(attack, Card::KIND_LEADER, target.getLeader()),
                    findVictim(attack, Card::KIND_WONDER, getUnfinishedWonder(target)));
}

} // namespace zelvane::civ
