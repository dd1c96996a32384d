// The one function of the shared library that a Java VM finds: it connects the game with the activity.
#include "framework/JavaActivity.h"
#include "scene/CivAppShell.h"

extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* machine, void*) {
    // Lives as long as the process: the activity may report something until the end.
    [[maybe_unused]] static auto* application = new zelvane::civ::CivAppShell;
    return zelvane::connectActivity(machine, "civilization");
}
