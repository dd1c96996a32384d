/*
 * Writes a year without its sign, followed by BC for negative years and AD for zero and later.
 */
#include "view/Calendar.h"

#include "engine/Device.h"
#include "framework/Language.h"

#include <cstdlib>

namespace zelvane::civ {

std::string describeYear(int year) {
    const char* gap = engine::getDeviceLanguage() == engine::Language::Polish ? " r. " : " ";
    return std::to_string(std::abs(year)) + gap + __(year < 0 ? "BC" : "AD");
}

} // namespace zelvane::civ
