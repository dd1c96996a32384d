// One line to the error stream for everything that a developer should see.
#pragma once

#include <string_view>

namespace engine {

void logDebug(std::string_view tag, std::string_view message);
void logError(std::string_view tag, std::string_view message);

} // namespace engine
