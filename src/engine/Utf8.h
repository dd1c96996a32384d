// The characters of a UTF-8 text.
#pragma once

#include <string>
#include <string_view>

namespace engine {

/// Bytes that form no complete, valid character are left out.
std::u32string decodeUtf8(std::string_view text);
std::string encodeUtf8(std::u32string_view characters);
void removeLastCharacter(std::string& text);

} // namespace engine
