/*
 * Derives the user's language from the locale variables of the environment; the first one that is
 * not empty decides, even if its language is neither Polish nor English.
 */
#include "engine/Device.h"

#include <cstdlib>
#include <string_view>

namespace engine {

Language getDeviceLanguage() {
    for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"}) {
        const char* value = std::getenv(variable);
        const std::string_view locale = value ? value : "";
        if (locale.empty())
            continue;
        // "pl_PL.UTF-8" gives Polish, "C.UTF-8" English and "de_DE" Other.
        if (locale.starts_with("pl"))
            return Language::Polish;
        const bool english = locale.starts_with("en") || locale.starts_with("C") || locale == "POSIX";
        return english ? Language::English : Language::Other;
    }
    return Language::English;
}

} // namespace engine
