/*
 * Copies texts, bytes and numbers between C++ containers and Java objects. Both directions for
 * strings pass through byte arrays, with UTF-8 named explicitly.
 */
#ifdef HAS_JNI

#include "framework/JavaConversion.h"

namespace zelvane {

jbyteArray toJavaBytes(JNIEnv& java, const std::string& bytes) {
    const auto size = static_cast<jsize>(bytes.size());
    const jbyteArray array = java.NewByteArray(size);
    // NewByteArray gives null when memory runs out, and then there is nothing to copy into.
    if (array)
        java.SetByteArrayRegion(array, 0, size, reinterpret_cast<const jbyte*>(bytes.data()));
    return array;
}

// Calls the constructor String(byte[], String), which decodes the bytes by the named character
// set.
jstring toJava(JNIEnv& java, const std::string& text) {
    const jclass type = java.FindClass("java/lang/String");
    const jmethodID constructor = java.GetMethodID(type, "<init>", "([BLjava/lang/String;)V");
    return static_cast<jstring>(
        java.NewObject(type, constructor, toJavaBytes(java, text), java.NewStringUTF("UTF-8")));
}

std::string toText(JNIEnv& java, jstring text) {
    if (!text)
        return {};
    const jclass type = java.FindClass("java/lang/String");
    const jmethodID getBytes = java.GetMethodID(type, "getBytes", "(Ljava/lang/String;)[B");
    // The encoded bytes go to the overload below, which also turns a null array into the empty
    // text.
    return toText(java,
                  static_cast<jbyteArray>(java.CallObjectMethod(text, getBytes, java.NewStringUTF("UTF-8"))));
}

std::string toText(JNIEnv& java, jbyteArray bytes) {
    if (!bytes)
        return {};
    // The length comes from the array and not from a terminator, so zero bytes survive.
    std::string text(static_cast<std::size_t>(java.GetArrayLength(bytes)), '\0');
    java.GetByteArrayRegion(bytes, 0, static_cast<jsize>(text.size()), reinterpret_cast<jbyte*>(text.data()));
    return text;
}

std::vector<int> toNumbers(JNIEnv& java, jintArray numbers) {
    std::vector<int> list(static_cast<std::size_t>(numbers ? java.GetArrayLength(numbers) : 0));
    if (!list.empty())
        java.GetIntArrayRegion(numbers, 0, static_cast<jsize>(list.size()), list.data());
    return list;
}

std::vector<std::string> toTexts(JNIEnv& java, jobjectArray texts) {
    std::vector<std::string> list;
    const jsize size = texts ? java.GetArrayLength(texts) : 0;
    for (jsize i = 0; i < size; ++i) {
        // Skipped nulls shift what follows: "a", null, "b" gives two entries, with "b" at index 1.
        if (const jobject text = java.GetObjectArrayElement(texts, i))
            list.push_back(toText(java, static_cast<jstring>(text)));
    }
    return list;
}

} // namespace zelvane

#endif
