/*
 * Looks up texts by key in one shared catalogue reader and fills values into them.
 * loadTranslations must run before lookups can find a translation.
 */
#include "framework/Language.h"

#include "engine/Device.h"
#include "engine/Files.h"
#include "framework/CatalogueReader.h"

namespace zelvane {

namespace {

// Built at the first call, so it doesn't depend on the order in which static objects are
// initialised.
CatalogueReader& catalogues() {
    static CatalogueReader reader;
    return reader;
}

} // namespace

std::string __(const std::string& key) {
    return catalogues().Lookup(key);
}

// Repeated calls fill placeholders from left to right: "%d of %d" with 3 becomes "3 of %d".
std::string replacePlaceholder(std::string text, std::string_view placeholder, std::string_view value) {
    const std::size_t position = text.find(placeholder);
    if (position != std::string::npos)
        text.replace(position, placeholder.size(), value);
    return text;
}

std::string replacePlaceholder(std::string text, std::string_view placeholder, int value) {
    return replacePlaceholder(std::move(text), placeholder, std::to_string(value));
}

std::string replaceAll(std::string text, std::string_view pattern, std::string_view value) {
    std::size_t position = 0;
    while (!pattern.empty() && (position = text.find(pattern, position)) != std::string::npos) {
        text.replace(position, pattern.size(), value);
        // Stepping over the inserted value lets the loop end even if it contains the pattern: "a"
        // to "aa" turns "aba" into "aabaa".
        position += value.size();
    }
    return text;
}

void loadTranslations() {
    const std::string language = engine::getDeviceLanguage() == engine::Language::Polish ? "pl" : "en";
    // A fresh reader drops whatever was loaded before.
    catalogues() = CatalogueReader();
    // Menus and settings; cards and matches; missions and help pages.
    for (const char* part : {"", "2", "3"})
        catalogues().ReadFile(engine::Files::read("dic/" + language + part + ".mo"));
}

} // namespace zelvane
