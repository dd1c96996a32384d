/*
 * Holds one pointer to the listener in charge. It starts at a plain listener and goes back to it
 * for null, so there is always an object to call.
 */
#include "framework/ActivityListener.h"

#include "framework/AndroidHelper.h"
#include "framework/PersistentData.h"

namespace zelvane {

namespace {

ActivityListener withoutScreens;
ActivityListener* current = &withoutScreens;

} // namespace

ActivityListener& ActivityListener::get() {
    return *current;
}

void ActivityListener::set(ActivityListener* listener) {
    // The pointer owns nothing: the former listener is not deleted here.
    current = listener ? listener : &withoutScreens;
}

void ActivityListener::signInSuccess() {
    PersistentData::setShouldConnect(true);
}

void ActivityListener::signInFailed() {
    PersistentData::setShouldConnect(false);
}

void ActivityListener::errorMessage(const std::string& title, const std::string& message) {
    AndroidHelper::showAndroidError(title, message);
}

} // namespace zelvane
