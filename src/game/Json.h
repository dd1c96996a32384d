// Reading and writing the saved match. Texts may come from other devices, so a reader trusts nothing.
#pragma once

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <string>
#include <vector>

namespace zelvane::civ {

using JsonWriter = rapidjson::Writer<rapidjson::StringBuffer>;
using JsonValue = rapidjson::Value;
using JsonDocument = rapidjson::Document;

/// Parses without recursion, so that deep nesting can't exhaust the stack. Check `HasParseError()`.
JsonDocument parseJson(const std::string& text);

void writeNumbers(JsonWriter& writer, const std::vector<int>& numbers);

/// A card with its place in a hand or in the card row, or with a seat. All of them say whether the card is
/// fresh, though only a hand has fresh cards.
void writePlacedCard(JsonWriter& writer, int id, int place, bool isFresh = false);

/// Reads the members of one JSON object. A member that is missing or of another type gives an empty value and
/// makes the object invalid for good: read everything first, then ask `isValid` once.
class JsonObject {
public:
    /// No number of a match comes near it. With less than this the rules can add and multiply without
    /// overflow.
    static constexpr int HIGHEST_NUMBER = 1'000'000;

    explicit JsonObject(const JsonValue& node);

    int integer(const char* key);
    /// An integer that must lie between the two bounds.
    int integer(const char* key, int lowest, int highest);
    bool boolean(const char* key);
    std::string text(const char* key);
    /// An array of integers.
    std::vector<int> numbers(const char* key);
    const JsonValue& array(const char* key);
    const JsonValue& object(const char* key);

    bool has(const char* key) const;
    /// Makes the object invalid, for values that are well typed but make no sense.
    void refuse() { valid = false; }
    bool isValid() const { return valid; }

private:
    const JsonValue* find(const char* key, bool (JsonValue::*hasType)() const);

    const JsonValue* node;
    bool valid;
};

} // namespace zelvane::civ
