// Tells a text that was meant for the catalogues from one that is meant for the player.
#pragma once

#include <cctype>
#include <string>

namespace zelvane::civ {

/// A key, or a translation whose placeholder was never filled.
inline bool looksUntranslated(const std::string& text) {
    const auto has = [&](const char* part) { return text.find(part) != std::string::npos; };
    const bool isKey = has("_") && !has(" ") && std::isupper(text[0]) && std::isupper(text[1]);
    return isKey || has("%s") || has("%d");
}

} // namespace zelvane::civ
