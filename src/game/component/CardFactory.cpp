/*
 * Turns an instance id into a card object: the id yields the catalogue entry, the entry's type
 * gives the kind, and the kind picks the class to build.
 */
#include "game/component/CardFactory.h"

#include "game/component/ActionCard.h"
#include "game/component/CardData.h"
#include "game/component/EventCard.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"

namespace zelvane::civ {

using engine::makeRef;

engine::RefPtr<Card> CardFactory::createCard(int instanceId) {
    // Copies are 10000 apart, so 20025 is copy 2 of card 25. An id whose card isn't in the
    // catalogue throws here, before anything is made.
    const int type = CardData::getInstance().get(CardData::generateCardId(instanceId)).type;
    switch (Card::getKindByType(type)) {
    case Card::KIND_PRODUCTION:
        return makeRef<ProductionBuildingTechCard>(instanceId);
    case Card::KIND_URBAN:
        return makeRef<BuildingTechCard>(instanceId);
    case Card::KIND_MILITARY:
        return makeRef<MilitaryTechCard>(instanceId);
    case Card::KIND_WONDER:
        return makeRef<WonderCard>(instanceId);
    case Card::KIND_LEADER:
        return makeRef<LeaderCard>(instanceId);
    case Card::KIND_GOVERNMENT:
        return makeRef<GovernmentCard>(instanceId);
    case Card::KIND_CIVIC:
        return makeRef<CivicTechCard>(instanceId);
    case Card::KIND_ACTION:
        return makeRef<ActionCard>(instanceId);
    case Card::KIND_EVENT:
        return makeRef<EventCard>(instanceId);
    case Card::KIND_COLONY:
        return makeRef<ColonyCard>(instanceId);
    case Card::KIND_DEFENSE:
        return makeRef<DefenseCard>(instanceId);
    case Card::KIND_AGGRESSION:
        return makeRef<AggressionCard>(instanceId);
    case Card::KIND_WAR:
        return makeRef<WarCard>(instanceId);
    case Card::KIND_PACT:
        return makeRef<PactCard>(instanceId);
    // Every kind not named above ends up here, so a new kind needs its own case or its cards
    // become tactic cards.
    default:
        return makeRef<TacticCard>(instanceId);
    }
}

// Packs both numbers into the instance id, since that is all a card is built from.
engine::RefPtr<Card> CardFactory::createCard(int cardId, int copy) {
    return createCard(CardData::generateId(cardId, copy));
}

} // namespace zelvane::civ
