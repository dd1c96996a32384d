/*
 * Writes each message to std::cerr as one line, led by a level letter and the tag.
 */
#include "engine/Log.h"

#include <iostream>

namespace engine {

void logDebug(std::string_view tag, std::string_view message) {
    std::cerr << "D/" << tag << ": " << message << '\n';
}

void logError(std::string_view tag, std::string_view message) {
    std::cerr << "E/" << tag << ": " << message << '\n';
}

} // namespace engine
