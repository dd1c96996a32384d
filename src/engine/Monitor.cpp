#include "engine/Monitor.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <limits>
#include <string_view>

namespace engine {

namespace {

constexpr Size WITHOUT_MONITORS{1280, 720};
constexpr float WIDTH_TO_HEIGHT = 16.0f / 9;
/// Some desktops push a window that covers more than four fifths of them into a corner.
constexpr float SHARE_OF_HEIGHT = 5.0f / 6;

Size getSize(const SDL_Rect& area) {
    return {static_cast<float>(area.w), static_cast<float>(area.h)};
}

/// Desktops know one free area for all monitors. With a panel between two of them, little or nothing of it
/// lies on the first.
Size getFreeArea(const Monitor& monitor) {
    const auto getArea = [](Size size) { return size.width * size.height; };
    return getArea(monitor.free) > getArea(monitor.size) / 2 ? monitor.free : monitor.size;
}

} // namespace

std::vector<Monitor> findMonitorsForWindow() {
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        return {};
    // Wayland chooses the monitor itself; elsewhere a window opens on the first one.
    const bool isAnyPossible = std::string_view(SDL_GetCurrentVideoDriver()) == "wayland";
    std::vector<Monitor> monitors;
    for (int index = 0; index < (isAnyPossible ? SDL_GetNumVideoDisplays() : 1); ++index) {
        SDL_Rect whole{};
        SDL_Rect free{};
        SDL_GetDisplayUsableBounds(index, &free);
        if (SDL_GetDisplayBounds(index, &whole) == 0)
            monitors.push_back({getSize(whole), getSize(free)});
    }
    return monitors;
}

Size getLargestWindow(const std::vector<Monitor>& monitors) {
    if (monitors.empty())
        return WITHOUT_MONITORS;
    float room = std::numeric_limits<float>::max();
    for (const Monitor& monitor : monitors) {
        const Size area = getFreeArea(monitor);
        room = std::min({room, area.height, area.width / WIDTH_TO_HEIGHT});
    }
    const float height = std::round(room * SHARE_OF_HEIGHT);
    return {std::round(height * WIDTH_TO_HEIGHT), height};
}

} // namespace engine
