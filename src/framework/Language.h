// Every text that a player reads goes through here: `__("KEY")` gives it in the language of the device.
#pragma once

#include <string>
#include <string_view>

namespace zelvane {

/// The translation of a key, or the key itself when no catalogue has it.
std::string __(const std::string& key);

/// Puts a value in the place of the first "%d" or "%s" of a translated text. Translations are never a format
/// for printf: one that lost its placeholder is shown as it is.
std::string replacePlaceholder(std::string text, std::string_view placeholder, std::string_view value);
std::string replacePlaceholder(std::string text, std::string_view placeholder, int value);
/// Puts a value in the place of every occurrence of a pattern. What was put in is not searched again.
std::string replaceAll(std::string text, std::string_view pattern, std::string_view value);

/// Reads the catalogues of the device's language. Called once, before the first scene.
void loadTranslations();

} // namespace zelvane
