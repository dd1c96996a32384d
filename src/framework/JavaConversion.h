// Texts and lists on their way between Java and the game.
#pragma once

#ifdef HAS_JNI

#include <jni.h>
#include <string>
#include <vector>

namespace zelvane {

/// Texts go through Java's own converter. The strings of the native interface are in a modified UTF-8, in
/// which an emoji or a zero would reach the other side as something else.
jstring toJava(JNIEnv& java, const std::string& text);
jbyteArray toJavaBytes(JNIEnv& java, const std::string& bytes);
/// Null gives the empty text.
std::string toText(JNIEnv& java, jstring text);
std::string toText(JNIEnv& java, jbyteArray bytes);

/// Null gives an empty list.
std::vector<int> toNumbers(JNIEnv& java, jintArray numbers);
/// Leaves out the elements that are null.
std::vector<std::string> toTexts(JNIEnv& java, jobjectArray texts);

} // namespace zelvane

#endif
