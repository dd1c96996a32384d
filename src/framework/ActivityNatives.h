// The native methods of the activity's Java class. Compiled only where jni.h exists.
#pragma once

#ifdef HAS_JNI

#include <jni.h>

namespace zelvane {

/// Connects each native method that the class declares with its function of the ActivityListener.
void registerNatives(JNIEnv& java, jclass activity);

} // namespace zelvane

#endif
