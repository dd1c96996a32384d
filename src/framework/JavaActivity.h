// The activity of a Java VM that loaded the game as a library. Compiled only where jni.h exists.
#pragma once

#ifdef HAS_JNI

#include "framework/Activity.h"

#include <jni.h>
#include <string>

namespace zelvane {

/// Calls static methods of the activity's class. Class and method are looked up at each call: a missing one
/// gives nothing and leaves no Java exception behind. Only for the thread on which Java calls the game.
class JavaActivity : public Activity {
public:
    /// The name of the game is part of the name of its activity.
    JavaActivity(JavaVM* machine, std::string gameName);

    ActivityValue invoke(const std::string& method, const ActivityArguments& arguments) override;

private:
    JavaVM* machine;
    std::string gameName;
};

/// What the library does when a Java VM loads it: puts the JavaActivity in charge and connects the native
/// methods of the activity's class with the ActivityListener. Gives the version of the interface, or -1 to
/// refuse.
jint connectActivity(JavaVM* machine, const std::string& gameName);

} // namespace zelvane

#endif
