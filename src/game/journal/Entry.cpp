/*
 * Turns a journal entry into a JSON object and back, with the same keys in both directions and the
 * move nested as an object of its own.
 */
#include "game/journal/Entry.h"

namespace zelvane::civ {

engine::RefPtr<Entry> Entry::create() {
    return engine::makeRef<Entry>();
}

engine::RefPtr<Entry> Entry::create(const JsonValue& node) {
    JsonObject object(node);
    auto entry = create();
    entry->roundNumber = object.integer("roundNumber");
    entry->turnNumber = object.integer("turnNumber");
    entry->actionNumber = object.integer("actionNumber");
    entry->phase = object.integer("phase");
    entry->era = object.integer("era");
    entry->year = object.integer("year");
    entry->playerId = object.text("playerId");
    entry->action = JournalAction::create(object.object("action"));
    // isValid is asked once, after all members have been read. An entry without an action is
    // refused as well, since Serialize and the searches of the journal use the action without a
    // null check.
    return object.isValid() && entry->action ? entry : nullptr;
}

void Entry::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    writer.Key("roundNumber");
    writer.Int(roundNumber);
    writer.Key("turnNumber");
    writer.Int(turnNumber);
    writer.Key("actionNumber");
    writer.Int(actionNumber);
    writer.Key("phase");
    writer.Int(phase);
    writer.Key("era");
    writer.Int(era);
    writer.Key("year");
    writer.Int(year);
    writer.Key("playerId");
    writer.String(playerId);
    writer.Key("action");
    action->Serialize(writer);
    writer.EndObject();
}

} // namespace zelvane::civ
