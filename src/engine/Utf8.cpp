/*
 * Converts between UTF-8 and code points with RapidJSON's codec, and shortens a text by looking at
 * its bytes.
 */
#include "engine/Utf8.h"

#include <rapidjson/encodings.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/stringbuffer.h>

namespace engine {

std::u32string decodeUtf8(std::string_view text) {
    std::u32string characters;
    while (!text.empty()) {
        // A new stream for each character makes `Tell` its length, such as 2 for "é". Past the end
        // the stream yields zero, so a character cut short is invalid.
        rapidjson::MemoryStream bytes(text.data(), text.size());
        unsigned character = 0;
        const bool valid = rapidjson::UTF8<>::Decode(bytes, &character);
        if (valid)
            characters.push_back(character);
        // After a broken character the next byte may start a sound one.
        text.remove_prefix(valid ? bytes.Tell() : 1);
    }
    return characters;
}

std::string encodeUtf8(std::u32string_view characters) {
    rapidjson::StringBuffer bytes;
    for (const char32_t character : characters)
        rapidjson::UTF8<>::Encode(bytes, character);
    return {bytes.GetString(), bytes.GetSize()};
}

void removeLastCharacter(std::string& text) {
    // Continuation bytes look like 10xxxxxx. Of "€", E2 82 AC, the loop removes AC and 82, and the
    // last step removes E2.
    const auto isContinuation = [](char byte) { return (static_cast<unsigned char>(byte) & 0xC0) == 0x80; };
    while (!text.empty() && isContinuation(text.back()))
        text.pop_back();
    if (!text.empty())
        text.pop_back();
}

} // namespace engine
