/*
 * Chooses a small picture by the card's kind: building-like cards get a ringed icon, the others a
 * sprite whose file name carries a number. Callers must be ready for null.
 */
#include "view/pictures/Emblem.h"

#include "game/component/Card.h"
#include "view/pictures/BuildingIconFactory.h"

namespace zelvane::civ {

engine::Node* createEmblem(const Card& card) {
    const std::string id = std::to_string(card.getCardId());
    switch (card.getKind()) {
    case Card::KIND_PRODUCTION:
    case Card::KIND_URBAN:
    case Card::KIND_MILITARY:
    case Card::KIND_WONDER:
        return BuildingIconFactory::createIcon(card.getCardId());
    case Card::KIND_LEADER:
        return engine::Sprite::create("civ/leader_" + id + ".png");
    case Card::KIND_GOVERNMENT:
        return engine::Sprite::create("civ/government_" + id + ".png");
    case Card::KIND_CIVIC:
        // Civics are numbered by type instead of card id, so all cards of one type have the same
        // sign.
        return engine::Sprite::create("civ/civic_" + std::to_string(card.getType()) + ".png");
    case Card::KIND_PACT:
        return engine::Sprite::create("civ/pact_" + id + ".png");
    case Card::KIND_WAR:
        return engine::Sprite::create("civ/war_" + id + ".png");
    default:
        return nullptr;
    }
}

} // namespace zelvane::civ
