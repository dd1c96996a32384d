/*
 * Works out what a pact is worth to the side that holds it. Fixed amounts stand in one table, and
 * getYield picks the column by the side the holder is on. International tourism has no row there:
 * its culture is counted from the partner's wonders through the running match. The strength
 * against the partner and the ending by an attack depend on the card id alone.
 */
#include "game/player/PactEffects.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"

namespace zelvane::civ::PactEffects {

namespace {

// One row for one figure of a pact. A pact that touches two figures has two rows, as the trade
// agreement does for resources and food.
struct Terms {
    int pact;
    int statId;
    int forSideA;
    int forSideB;
};
// clang-format off
constexpr Terms TERMS[] = {
    // pact                                   figure                        side A, side B
    {Card::ID_OPEN_BORDER_AGREEMENT,          Stat::MILITARY_ACTIONS_BONUS, 1,  1},
    {Card::ID_ACCEPTANCE_OF_SUPREMACY,        Stat::RESOURCE,               1, -1},
    {Card::ID_INTERNATIONAL_TRADE_AGREEMENT,  Stat::RESOURCE,               1,  0},
    {Card::ID_INTERNATIONAL_TRADE_AGREEMENT,  Stat::FOOD,                   0,  1},
    {Card::ID_PROMISE_OF_MILITARY_PROTECTION, Stat::CULTURE,                1, -1},
    {Card::ID_PROMISE_OF_MILITARY_PROTECTION, Stat::ATTACK,                 0,  5},
    {Card::ID_LOSS_OF_SOVEREIGNTY,            Stat::CULTURE,                2, -2},
    {Card::ID_MILITARY_PACT,                  Stat::ATTACK,                 4,  4},
    {Card::ID_PEACE_TREATY,                   Stat::CULTURE,                1,  1},
};
// clang-format on

int countWondersOfPartner(const CivTechCard& pact) {
    // Without a running match, or when it has no player for the other side, the count is 0, so the
    // yield can be asked for at any time.
    const Match* match = gameClient ? gameClient->getMatch() : nullptr;
    const Player* partner = match ? match->getPlayer(pact.getPactOtherCiv()) : nullptr;
    return partner ? partner->getCivilization()->getWondersCount(Card::LAST_ERA, true) : 0;
}

} // namespace

int getYield(const CivTechCard& pact, int statId) {
    const int cardId = pact.getCard()->getCardId();
    if (cardId == Card::ID_INTERNATIONAL_TOURISM)
        return statId == Stat::CULTURE ? countWondersOfPartner(pact) : 0;
    for (const Terms& terms : TERMS) {
        // No pair of pact and figure stands in the table twice, so the first hit is the whole
        // amount: culture from the loss of sovereignty is 2 for side A and -2 for side B.
        if (terms.pact == cardId && terms.statId == statId)
            return pact.getCivA() ? terms.forSideA : terms.forSideB;
    }
    return 0;
}

// Not contained in what getYield gives for Stat::ATTACK, so a reckoning of an attack on the
// partner has to add it.
int getStrengthAgainstPartner(const CivTechCard& pact) {
    constexpr int openBorderStrength = 3;
    return pact.getCard()->getCardId() == Card::ID_OPEN_BORDER_AGREEMENT ? openBorderStrength : 0;
}

bool endsWithAttack(const CivTechCard& pact) {
    const int cardId = pact.getCard()->getCardId();
    return cardId == Card::ID_PROMISE_OF_MILITARY_PROTECTION || cardId == Card::ID_MILITARY_PACT;
}

} // namespace zelvane::civ::PactEffects
