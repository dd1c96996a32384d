/*
 * Keeps the program's one current activity, made as a desktop one on first use.
 */
#include "framework/Activity.h"

#include "framework/DesktopActivity.h"

#include <utility>

namespace zelvane {

namespace {

std::unique_ptr<Activity>& current() {
    static std::unique_ptr<Activity> activity = std::make_unique<DesktopActivity>();
    return activity;
}

} // namespace

Activity& Activity::get() {
    return *current();
}

// Null brings in a new desktop activity. The caller receives the former one, and references to it
// last only as long as it is kept.
std::unique_ptr<Activity> Activity::replace(std::unique_ptr<Activity> next) {
    return std::exchange(current(), next ? std::move(next) : std::make_unique<DesktopActivity>());
}

} // namespace zelvane
