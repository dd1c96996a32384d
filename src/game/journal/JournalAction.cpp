/*
 * Saves and restores what a move did by means of one table, members, which pairs each JSON key
 * with a pointer to a field. Serialize and create walk through the same table and let std::visit
 * pick the overload of ValueWriter or ValueReader that suits the type of the field. A further
 * field of these types therefore needs a single row to be both written and read. The pending
 * action is an object of its own and is handled apart, after the table.
 */
#include "game/journal/JournalAction.h"

#include "game/component/CardData.h"

#include <algorithm>
#include <variant>

namespace zelvane::civ {

/// A member of the saved object and the field behind it.
struct JournalAction::Member {
    // CARD marks numbers that are card ids and must exist in the catalogue; other values are taken
    // as they are.
    enum Content { ANYTHING, CARD };

    // The name in the saved text, which may differ from that of the field: revolutionBySoldiers is
    // saved as governmentRevolutionWithLeader16. Under a new name the value wouldn't be found in
    // matches saved before.
    const char* key;
    // A further type of field needs an alternative here and an overload in both visitors below.
    std::variant<bool JournalAction::*, int JournalAction::*, std::vector<int> JournalAction::*> field;
    Content content = ANYTHING;
};

/// In the order in which they are written. Only the pending action is missing, which comes last.
const JournalAction::Member JournalAction::members[] = {
    {"civA", &JournalAction::civA},
    {"contentWorker", &JournalAction::contentWorker},
    {"wonderComplete", &JournalAction::wonderComplete},
    {"newWorker", &JournalAction::newWorker},
    {"forUnits", &JournalAction::forUnits},
    {"governmentRevolution", &JournalAction::governmentRevolution},
    {"governmentRevolutionWithLeader16", &JournalAction::revolutionBySoldiers},
    {"civilActionsUsed", &JournalAction::civilActionsUsed},
    {"militaryActionsUsed", &JournalAction::militaryActionsUsed},
    {"resourceCost", &JournalAction::resourceCost},
    {"foodCost", &JournalAction::foodCost},
    {"scienceCost", &JournalAction::scienceCost},
    {"stagesToBuild", &JournalAction::stagesToBuild},
    {"upgradeFrom", &JournalAction::upgradeFrom},
    {"upgradeTo", &JournalAction::upgradeTo},
    {"upgradeToCardId", &JournalAction::upgradeToCardId, Member::CARD},
    {"actionCardId", &JournalAction::actionCardId, Member::CARD},
    {"cardId", &JournalAction::cardId, Member::CARD},
    {"bonusValue", &JournalAction::bonusValue},
    {"bonusStat", &JournalAction::bonusStat},
    {"action", &JournalAction::action},
    {"corruption", &JournalAction::corruption},
    {"consumption", &JournalAction::consumption},
    {"hunger", &JournalAction::hunger},
    {"revolution", &JournalAction::revolution},
    {"pactResource", &JournalAction::pactResource},
    {"antiqueLeader", &JournalAction::antiqueLeader, Member::CARD},
    {"antiqueWonder", &JournalAction::antiqueWonder, Member::CARD},
    {"attackerPos", &JournalAction::attackerPos},
    {"defenderPos", &JournalAction::defenderPos},
    {"winner1Pos", &JournalAction::winner1Pos},
    {"winner2Pos", &JournalAction::winner2Pos},
    {"winner3Pos", &JournalAction::winner3Pos},
    {"winner4Pos", &JournalAction::winner4Pos},
    {"giveUpPos", &JournalAction::giveUpPos},
    {"antiquePacts", &JournalAction::antiquePacts, Member::CARD},
    {"antiqueCivilCards", &JournalAction::antiqueCivilCards, Member::CARD},
    {"antiqueMilitaryCards", &JournalAction::antiqueMilitaryCards, Member::CARD},
};

namespace {

/// One way to write, and one to read, for each type of field.
struct ValueWriter {
    JsonWriter& writer;

    void operator()(bool value) const { writer.Bool(value); }
    void operator()(int value) const { writer.Int(value); }
    void operator()(const std::vector<int>& values) const { writeNumbers(writer, values); }
};

struct ValueReader {
    const JsonValue& node;
    JsonObject& object;
    const char* key;
    bool isCard;

    void operator()(bool& value) const { value = object.boolean(key); }
    void operator()(int& value) const {
        value = object.integer(key);
        // 0 is the initial value and names no card, so it isn't looked up.
        if (value != 0)
            check(value);
    }
    void operator()(std::vector<int>& values) const {
        // A list that isn't there is an empty one.
        if (!object.has(key) || !node[key].IsArray())
            return;
        values = object.numbers(key);
        std::ranges::for_each(values, [this](int value) { check(value); });
    }

private:
    /// The screens ask the catalogue about every card that a line names.
    void check(int value) const {
        // One unknown card is enough: refusing the object makes create return null for the whole
        // action.
        if (isCard && !CardData::getInstance().find(value))
            object.refuse();
    }
};

} // namespace

engine::RefPtr<JournalAction> JournalAction::create() {
    return engine::makeRef<JournalAction>();
}

engine::RefPtr<JournalAction> JournalAction::create(const JsonValue& node) {
    JsonObject object(node);
    auto read = create();
    for (const Member& member : members) {
        const ValueReader reader{node, object, member.key, member.content == Member::CARD};
        // field is a pointer to a member, so applying it to the new action gives a reference to
        // the field itself, and the reader stores straight into it.
        std::visit([&](auto field) { reader((*read).*field); }, member.field);
    }
    // Serialize writes a string where there is no pending action, so a value that isn't an object
    // means none. An object that can't be read, however, refuses the whole action.
    if (object.isValid() && object.has("pendingAction") && node["pendingAction"].IsObject()) {
        read->pendingAction = PendingAction::create(node["pendingAction"]);
        if (!read->pendingAction)
            object.refuse();
    }
    return object.isValid() ? read : nullptr;
}

void JournalAction::Serialize(JsonWriter& writer) const {
    writer.StartObject();
    for (const Member& member : members) {
        writer.Key(member.key);
        std::visit([&](auto field) { ValueWriter{writer}(this->*field); }, member.field);
    }
    writer.Key("pendingAction");
    if (pendingAction)
        pendingAction->Serialize(writer);
    else
        writer.String("");
    writer.EndObject();
}

} // namespace zelvane::civ
