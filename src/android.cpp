// The one function of the shared library that a Java VM finds: it connects the game with the activity.
#include "framework/JavaActivity.h"

extern "C" JNIEXPORT jint JNICALL JNI_OnLoad(JavaVM* machine, void*) {
    return zelvane::connectActivity(machine, "civilization");
}
