/*
 * Turns year and era numbers into text for the player.
 */
#include "view/kit/Calendar.h"

#include "engine/Device.h"
#include "framework/Language.h"

#include <algorithm>
#include <cstdlib>

namespace zelvane::civ {

std::string describeYear(int year) {
    const char* gap = engine::getDeviceLanguage() == engine::Language::Polish ? " r. " : " ";
    // The sign is spoken by the suffix alone, so the number is written without it. Year 0 counts
    // as AD.
    return std::to_string(std::abs(year)) + gap + __(year < 0 ? "BC" : "AD");
}

std::string describeEra(int era) {
    constexpr const char* NUMERALS[] = {"A", "I", "II", "III", "IV"};
    // Eras out of range get the nearest numeral: -1 gives "A", 7 gives "IV".
    return NUMERALS[std::clamp(era, 0, int(std::size(NUMERALS)) - 1)];
}

} // namespace zelvane::civ
