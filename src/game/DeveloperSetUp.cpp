/*
 * Gives a match test culture, cards, goods or events, as two switches in the global context ask.
 * The match and both seats are looked up through `gameClient`, so the match must already be set
 * there. Online and offline matches get different gifts.
 */
#include "game/DeveloperSetUp.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/World.h"

namespace zelvane::civ {

namespace {

// Takes the first copy, as copies count from 1. Null if no copy was made for this number of
// players.
Card* getCard(int cardId) {
    return gameClient->getCardByCardIdDeckNr(cardId, 1);
}

void prepareOnlineTestCivilization() {
    // Both seats must exist, because the lookup throws beyond the last one.
    for (const int seat : {0, 1})
        gameClient->getCivilization(seat)->getStats().addCulture(312);
}

void prepareTestCivilization(Match& match) {
    if (gameClient->getSkipWelcomeDialog()) {
        // A match of three seats thus stands at round 1, turn 3.
        match.setRoundNumber(1);
        match.setTurnNumber(match.getPlayersCount());
    }
    Civilization& first = *gameClient->getCivilization(0);
    first.getMilitaryHand()->addCards({getCard(Card::ID_WEALTHY_TERRITORY), getCard(Card::ID_DEFENSE_1)});
    gameClient->getCivilization(1)->getMilitaryHand()->addCard(getCard(Card::ID_INHABITED_TERRITORY));
    first.addWonderCard(getCard(Card::ID_ST_PETERS_BASILICA), 2);
    first.addWonderCard(getCard(Card::ID_TRANSCONTINENTAL_RAILROAD), 6);
    first.setLeader(getCard(Card::ID_LEADER_THEORIST));
    first.addCivicTechCard(getCard(Card::ID_STRATEGY));
    first.addResources(12);
    first.addFood(8);
    first.getStats().addScience(13);
}

void addTestImpacts(World& world) {
    for (const int impact :
         {Card::ID_IMPACT_OF_POPULATION, Card::ID_IMPACT_OF_ARCHITECTURE, Card::ID_IMPACT_OF_COLONIES,
          Card::ID_IMPACT_OF_COMPETITION, Card::ID_IMPACT_OF_HAPPINESS})
        world.addFutureEvent(getCard(impact), gameClient->getCivilization(0));
}

} // namespace

void applyDeveloperSetUp() {
    Match& match = *gameClient->getMatch();
    if (gameClient->getLoadTestCivilization()) {
        if (match.isOnline())
            prepareOnlineTestCivilization();
        else
            prepareTestCivilization(match);
    }
    // Independent of the switch above: both may be on, and this one acts online as well.
    if (gameClient->getLoadTestImpacts())
        addTestImpacts(*match.getWorld());
}

} // namespace zelvane::civ
