// Counts on which several judgements of the computer players rest.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/Card.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/world/Deck.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// Null counts as no units, so the result of a lookup can be passed in as it is.
int getUnits(const CivTechCard* technology) {
    return technology ? technology->getUnits() : 0;
}

} // namespace

int AiBrain::getWarriorsCount(const Civilization* civilization) {
    return getUnits(civilization->getMilitaryTechByCardId(Card::ID_WARRIOR));
}

int AiBrain::getKnightsCount(const Civilization* civilization) {
    return getUnits(civilization->getMilitaryTechByCardId(Card::ID_KNIGHTS));
}

// With 2 units needed and 1 held, 1 is lacking; with 3 held the answer is 0, not -1. A type that
// the tactic doesn't use lacks nothing.
int AiBrain::getTacticLackingCount(const Card* tactic, int unitType) const {
    const auto needed = tactic->getTacticScheme().find(unitType);
    if (needed == tactic->getTacticScheme().end())
        return 0;
    const Civilization* civilization = getCivilization();
    int held = civilization->getUnitsNumber(unitType);
    if (unitType == Card::TYPE_CANNONS) {
        // Outdated cannons don't count.
        const int era = getMatch()->getWorld()->getCurrentEra();
        // In era 2 only the cannons of eras 2 and 1 are added up.
        held = getUnits(civilization->getMilitaryTechByEra(era, unitType)) +
               getUnits(civilization->getMilitaryTechByEra(era - 1, unitType));
    }
    return std::max(0, needed->second - held);
}

// Compares card ids, which all copies share, as the instance id differs from copy to copy. The era
// of the card must have a civil deck.
int AiBrain::getCardsLeftInCurrentDeck(const Card* card) {
    const Deck& deck = *getMatch()->getWorld()->getCivilDecks().at(card->getEra());
    return int(std::ranges::count(deck.getCards(), card->getCardId(), &Card::getCardId));
}

bool AiBrain::anyPlayerHasWonderUnderConstruction() const {
    return std::ranges::any_of(getMatch()->getPlayers(), [this](const auto& player) {
        // The player who moves is left out, so an own unfinished wonder doesn't make the answer
        // yes.
        return player != aiPlayer && player->getCivilization()->getWonderUnderConstruction();
    });
}

} // namespace zelvane::civ
