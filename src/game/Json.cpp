/*
 * Parses and writes JSON and reads object members with checks of type and range. Each typed getter
 * goes through `find`, which marks the object invalid on a failure, and nothing sets it back.
 * Getters still return usable values then, so a caller can read on and check once at the end.
 */
#include "game/Json.h"

namespace zelvane::civ {

namespace {

// Returned by reference for failed reads, so they must outlive every reader.
const JsonValue emptyArray(rapidjson::kArrayType);
const JsonValue emptyObject(rapidjson::kObjectType);

} // namespace

JsonDocument parseJson(const std::string& text) {
    JsonDocument document;
    document.Parse<rapidjson::kParseIterativeFlag>(text.data(), text.size());
    return document;
}

void writeNumbers(JsonWriter& writer, const std::vector<int>& numbers) {
    writer.StartArray();
    for (int number : numbers)
        writer.Int(number);
    writer.EndArray();
}

void writePlacedCard(JsonWriter& writer, int id, int place, bool isFresh) {
    writer.StartObject();
    writer.Key("id");
    writer.Int(id);
    writer.Key("fresh");
    writer.Bool(isFresh);
    writer.Key("pos");
    writer.Int(place);
    writer.EndObject();
}

// Keeps a pointer, so the document must outlive this object.
JsonObject::JsonObject(const JsonValue& node) : node(&node), valid(node.IsObject()) {}

const JsonValue* JsonObject::find(const char* key, bool (JsonValue::*hasType)() const) {
    // RapidJSON allows a member search on objects alone, so this check comes first.
    if (node->IsObject()) {
        const auto member = node->FindMember(key);
        if (member != node->MemberEnd() && (member->value.*hasType)())
            return &member->value;
    }
    valid = false;
    return nullptr;
}

int JsonObject::integer(const char* key) {
    const int value = integer(key, -HIGHEST_NUMBER, HIGHEST_NUMBER);
    // A failed read yields the lower bound, here minus a million, so 0 replaces it. After an
    // earlier failure even a sound number gives 0.
    return valid ? value : 0;
}

int JsonObject::integer(const char* key, int lowest, int highest) {
    const JsonValue* found = find(key, &JsonValue::IsInt);
    // A missing member passes the range check below, but `find` has already marked it invalid.
    // With bounds 0 and 3, a 7 gives 0 and an invalid object.
    const int value = found ? found->GetInt() : lowest;
    if (value < lowest || value > highest) {
        valid = false;
        return lowest;
    }
    return value;
}

bool JsonObject::boolean(const char* key) {
    const JsonValue* value = find(key, &JsonValue::IsBool);
    return value && value->GetBool();
}

std::string JsonObject::text(const char* key) {
    const JsonValue* value = find(key, &JsonValue::IsString);
    // The explicit length keeps zero characters inside the text.
    return value ? std::string(value->GetString(), value->GetStringLength()) : std::string();
}

std::vector<int> JsonObject::numbers(const char* key) {
    std::vector<int> numbers;
    for (const JsonValue& element : array(key).GetArray()) {
        if (!element.IsInt() || element.GetInt() < -HIGHEST_NUMBER || element.GetInt() > HIGHEST_NUMBER) {
            valid = false;
            // One bad element discards the whole list: 4 followed by a text gives an empty one.
            return {};
        }
        numbers.push_back(element.GetInt());
    }
    return numbers;
}

const JsonValue& JsonObject::array(const char* key) {
    const JsonValue* value = find(key, &JsonValue::IsArray);
    return value ? *value : emptyArray;
}

const JsonValue& JsonObject::object(const char* key) {
    const JsonValue* value = find(key, &JsonValue::IsObject);
    return value ? *value : emptyObject;
}

bool JsonObject::has(const char* key) const {
    // Ignores the type and leaves validity alone, so it suits optional members.
    return node->IsObject() && node->HasMember(key);
}

} // namespace zelvane::civ
