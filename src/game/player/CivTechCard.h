// A card that a civilization has in play, together with what lies on it.
#pragma once

#include "engine/Ref.h"
#include "game/Json.h"

namespace zelvane::civ {

class Card;

/// A technology with its workers or units, a wonder with its stages, or a pact with its two sides. All of
/// them keep the same two counters, which are also the two counters of the saved match; the named accessors
/// tell what they mean on which card. The card inside belongs to the match and is only pointed to.
class CivTechCard : public engine::Ref {
public:
    static engine::RefPtr<CivTechCard> create(Card* card, int val1, int val2);
    /// Null when the object isn't one or names a card that the match doesn't have.
    static engine::RefPtr<CivTechCard> create(const JsonValue& node);

    Card* getCard() const { return card; }

    // Building technology: workers, and the goods tokens stored on a farm or mine.
    int getWorkers() const { return val1; }
    void setWorkers(int workers) { val1 = workers; }
    int getStorage() const { return val2; }
    void setStorage(int tokens) { val2 = tokens; }

    // Unit technology.
    int getUnits() const { return val1; }
    void setUnits(int units) { val1 = units; }

    // Wonder: an obsolete one stays in the city but has lost its effect.
    int getStagesCompleted() const { return val1; }
    void setStagesCompleted(int stages) { val1 = stages; }
    int getStagesLeft() const;
    bool isWonderComplete() const;
    bool isObsolete() const { return val2 != 0; }
    void setObsolete(bool obsolete) { val2 = obsolete ? 1 : 0; }
    /// Complete and not obsolete: the wonder has its effect.
    bool isWonderActive() const { return isWonderComplete() && !isObsolete(); }

    // Pact: which of its two sides this civilization took, and the seat of the other one.
    bool getCivA() const { return val1 != 0; }
    int getPactOtherCiv() const { return val2; }

    void Serialize(JsonWriter& writer) const;
    /// The same object with the seat it is filed under in front.
    void SerializeWithPos(JsonWriter& writer, int pos) const;

private:
    void writeMembers(JsonWriter& writer) const;

    Card* card = nullptr;
    int val1 = 0;
    int val2 = 0;
};

} // namespace zelvane::civ
