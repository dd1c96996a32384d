// A card in play: wonders and the saved form.
#include "game/player/CivTechCard.h"

#include "game/component/Card.h"
#include "game/GameClient.h"

#include <algorithm>

namespace zelvane::civ {

engine::RefPtr<CivTechCard> CivTechCard::create(Card* card, int val1, int val2) {
    auto held = engine::makeRef<CivTechCard>();
    held->card = card;
    held->val1 = val1;
    held->val2 = val2;
    return held;
}

engine::RefPtr<CivTechCard> CivTechCard::create(const JsonValue& node) {
    JsonObject object(node);
    Card* card = gameClient->getCardById(object.integer("id"));
    const int val1 = object.integer("val_1");
    const int val2 = object.integer("val_2");
    // One check after all three reads covers the whole object, and an id without a card ends here
    // too, before `card` is used below.
    if (!object.isValid() || !card)
        return nullptr;

    // No match comes near this many workers, units or tokens, so a larger number is a forged one.
    constexpr int highestCount = 100;
    // On a wonder the first counter holds finished stages, so the card itself sets the limit: a
    // saved 7 on a wonder of 4 stages becomes 4, and a negative number becomes 0.
    const int highestVal1 = card->getType() == Card::TYPE_WONDER ? card->getStagesCount() : highestCount;
    return create(card, std::clamp(val1, 0, highestVal1), std::clamp(val2, 0, highestCount));
}

int CivTechCard::getStagesLeft() const {
    return card->getStagesCount() - getStagesCompleted();
}

// The order of the tests matters: `getStagesLeft` needs a card, and on other types the first
// counter holds workers or a pact's side, not stages.
bool CivTechCard::isWonderComplete() const {
    return card && card->getType() == Card::TYPE_WONDER && getStagesLeft() < 1;
}

void CivTechCard::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writeMembers(writer);
    writer.EndObject();
}

void CivTechCard::SerializeWithPos(JsonWriter& writer, int pos) const {
    writer.StartObject();
    writer.Key("pos");
    writer.Int(pos);
    writeMembers(writer);
    writer.EndObject();
}

// Leaves opening and closing the object to the callers, so that one of them can put the seat in
// front. The keys must stay the ones that `create` reads.
void CivTechCard::writeMembers(JsonWriter& writer) const {
    writer.Key("id");
    writer.Int(card->getId());
    writer.Key("val_1");
    writer.Int(val1);
    writer.Key("val_2");
    writer.Int(val2);
}

} // namespace zelvane::civ
