// One line of the journal: who did what, and when.
#pragma once

#include "engine/Property.h"
#include "engine/Ref.h"
#include "game/journal/JournalAction.h"
#include "game/Json.h"

#include <string>

namespace zelvane::civ {

/// A recorded move with the moment of the match and the calendar year in which it was made.
class Entry : public engine::Ref {
public:
    static engine::RefPtr<Entry> create();
    static engine::RefPtr<Entry> create(const JsonValue& node);
    void Serialize(JsonWriter& writer) const;

    JournalAction* getAction() const { return action.get(); }
    void setAction(engine::RefPtr<JournalAction> done) { action = std::move(done); }

    PROPERTY(int, roundNumber, RoundNumber, 0);
    PROPERTY(int, turnNumber, TurnNumber, 0);
    PROPERTY(int, actionNumber, ActionNumber, 0);
    PROPERTY(int, phase, Phase, 0);
    PROPERTY(int, era, Era, 0);
    PROPERTY(int, year, Year, 0);
    PROPERTY(std::string, playerId, PlayerId, {});

private:
    engine::RefPtr<JournalAction> action;
};

} // namespace zelvane::civ
