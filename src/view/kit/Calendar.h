// Years and eras as the player reads them.
#pragma once

#include <string>

namespace zelvane::civ {

/// "4000 BC" for -4000, "1715 AD" for 1715, in the language of the device.
std::string describeYear(int year);
/// "A" for the first era, then "I" to "IV".
std::string describeEra(int era);

} // namespace zelvane::civ
