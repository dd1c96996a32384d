// How much room the desktop has for a new window.
#pragma once

#include "engine/Geometry.h"

#include <vector>

namespace engine {

/// One screen of the desktop, in the units in which windows are measured.
struct Monitor {
    Size size;
    /// What panels leave of it, as far as the desktop can tell.
    Size free;
};

/// Those on which a new window may open. None without a display.
std::vector<Monitor> findMonitorsForWindow();

/// The largest wide window that leaves a little free on each of these monitors.
Size getLargestWindow(const std::vector<Monitor>& monitors);

} // namespace engine
