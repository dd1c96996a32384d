/*
 * Lets the game call static Java methods by a name with its JNI signature attached, and connects
 * the native methods when the library is loaded. connectActivity installs the JavaActivity; later
 * calls to invoke find class and method, convert the arguments, choose the JNI call by the return
 * type in the signature and convert the result back. Both work inside a LocalFrame, so Java
 * references made on the way don't pile up.
 */
#ifdef HAS_JNI

#include "framework/JavaActivity.h"

#include "engine/Log.h"
#include "framework/ActivityNatives.h"
#include "framework/JavaConversion.h"

#include <cctype>
#include <memory>
#include <sstream>
#include <variant>

namespace zelvane {

namespace {

/// Java objects made while it lives are let go with it.
class LocalFrame {
public:
    explicit LocalFrame(JNIEnv& java) : java(java) { java.PushLocalFrame(EXPECTED_OBJECTS); }
    // Null means that no reference is carried out of the frame. Results must therefore be turned
    // into C++ values before it ends.
    ~LocalFrame() { java.PopLocalFrame(nullptr); }
    LocalFrame(const LocalFrame&) = delete;
    LocalFrame& operator=(const LocalFrame&) = delete;

private:
    static constexpr jint EXPECTED_OBJECTS = 32;
    JNIEnv& java;
};

// GetEnv succeeds only on a thread that is attached to the VM; on others this gives null.
JNIEnv* environmentOf(JavaVM& machine) {
    void* java = nullptr;
    return machine.GetEnv(&java, JNI_VERSION_1_6) == JNI_OK ? static_cast<JNIEnv*>(java) : nullptr;
}

// The name "demo" gives "com/zelvane/demo/activity/DemoActivity". The slashes are the form that
// FindClass expects.
std::string activityClass(const std::string& gameName) {
    std::string capitalized = gameName;
    capitalized[0] = static_cast<char>(std::toupper(static_cast<unsigned char>(capitalized[0])));
    return "com/zelvane/" + gameName + "/activity/" + capitalized + "Activity";
}

/// The third part of the application's package name, for which the Java side is asked; empty when it doesn't
/// tell.
std::string gameNameOfPackage(JNIEnv& java) {
    const jclass application = java.FindClass("com/zelvane/engine/Application");
    const jmethodID getPackageName =
        application ? java.GetStaticMethodID(application, "getPackageName", "()Ljava/lang/String;") : nullptr;
    // Either lookup may have failed, and a failed one leaves an exception pending. It has to be
    // cleared before further JNI calls are made.
    if (!getPackageName) {
        java.ExceptionClear();
        return {};
    }
    const auto name = static_cast<jstring>(java.CallStaticObjectMethod(application, getPackageName));
    java.ExceptionClear();
    std::istringstream package(toText(java, name));
    std::string domain, company, game;
    // From "com.zelvane.demo" the third read gives "demo". With fewer than three parts the game
    // stays empty, and invoke falls back on the name it was constructed with.
    std::getline(package, domain, '.');
    std::getline(package, company, '.');
    std::getline(package, game, '.');
    return game;
}

/// Turns an argument into what Java takes.
struct ArgumentConverter {
    JNIEnv& java;

    jvalue operator()(std::monostate) const { return {}; }
    // A jvalue is a union, so each overload must set the member that matches the Java parameter
    // type; JNI doesn't convert between them.
    jvalue operator()(bool value) const { return {.z = static_cast<jboolean>(value)}; }
    jvalue operator()(int value) const { return {.i = value}; }
    jvalue operator()(const std::string& text) const { return {.l = toJava(java, text)}; }
    jvalue operator()(const Bytes& bytes) const { return {.l = toJavaBytes(java, bytes.content)}; }
    jvalue operator()(const std::vector<int>& numbers) const {
        const auto size = static_cast<jsize>(numbers.size());
        const jintArray array = java.NewIntArray(size);
        java.SetIntArrayRegion(array, 0, size, numbers.data());
        return {.l = array};
    }
    jvalue operator()(const std::vector<std::string>& texts) const {
        const jobjectArray array = java.NewObjectArray(static_cast<jsize>(texts.size()),
                                                       java.FindClass("java/lang/String"), nullptr);
        for (std::size_t i = 0; i < texts.size(); ++i)
            java.SetObjectArrayElement(array, static_cast<jsize>(i), toJava(java, texts[i]));
        return {.l = array};
    }
};

} // namespace

JavaActivity::JavaActivity(JavaVM* machine, std::string gameName)
    : machine(machine), gameName(std::move(gameName)) {}

ActivityValue JavaActivity::invoke(const std::string& method, const ActivityArguments& arguments) {
    JNIEnv* environment = environmentOf(*machine);
    if (!environment)
        return {};
    JNIEnv& java = *environment;
    const LocalFrame frame(java);

    const std::string packageGame = gameNameOfPackage(java);
    // "show(I)V" splits into the name "show" and the signature "(I)V". The parenthesis is
    // required: without it substr throws, as its start would be npos.
    const std::size_t nameLength = method.find('(');
    const std::string signature = method.substr(nameLength);
    const jclass activity =
        java.FindClass(activityClass(packageGame.empty() ? gameName : packageGame).c_str());
    const jmethodID id =
        activity ? java.GetStaticMethodID(activity, method.substr(0, nameLength).c_str(), signature.c_str())
                 : nullptr;
    // A missing class and a missing method both end here, with the exception of the failed lookup
    // still pending.
    if (!id) {
        java.ExceptionClear();
        return {};
    }

    std::vector<jvalue> values;
    for (const ActivityValue& argument : arguments)
        values.push_back(std::visit(ArgumentConverter{java}, argument));

    // What follows the closing parenthesis is the return type: "(I)Z" leaves "Z". JNI has a
    // separate call function for each kind of result, so this text picks the branch.
    const std::string resultType = signature.substr(signature.find(')') + 1);
    ActivityValue result;
    if (resultType == javaType<void>) {
        java.CallStaticVoidMethodA(activity, id, values.data());
    } else if (resultType == javaType<bool>) {
        result = java.CallStaticBooleanMethodA(activity, id, values.data()) == JNI_TRUE;
    } else if (resultType == javaType<int>) {
        // A null object skips the conversions and leaves the result empty. Any object type not
        // named in the branches inside is taken for an array of strings, so a new return type
        // needs its own branch there.
        result = static_cast<int>(java.CallStaticIntMethodA(activity, id, values.data()));
    } else if (const jobject object = java.CallStaticObjectMethodA(activity, id, values.data())) {
        if (resultType == javaType<std::string>)
            result = toText(java, static_cast<jstring>(object));
        else if (resultType == javaType<Bytes>)
            result = Bytes{toText(java, static_cast<jbyteArray>(object))};
        else if (resultType == javaType<std::vector<int>>)
            result = toNumbers(java, static_cast<jintArray>(object));
        else
            result = toTexts(java, static_cast<jobjectArray>(object));
    }
    // After an exception the returned value means nothing, so the caller gets the empty one. The
    // description is printed first, because clearing discards the exception.
    if (java.ExceptionCheck()) {
        java.ExceptionDescribe();
        java.ExceptionClear();
        return {};
    }
    return result;
}

jint connectActivity(JavaVM* machine, const std::string& gameName) {
    JNIEnv* java = environmentOf(*machine);
    if (!java)
        return JNI_ERR;
    const LocalFrame frame(*java);
    // This happens before the class is looked up, so the activity is in place even if the lookup
    // fails.
    Activity::replace(std::make_unique<JavaActivity>(machine, gameName));

    const std::string className = activityClass(gameName);
    if (const jclass activity = java->FindClass(className.c_str())) {
        engine::logDebug("ZelvaneJniLoader", "Class found: " + className);
        registerNatives(*java, activity);
    } else {
        // A missing class doesn't stop the library from loading. The exception must go, or Java
        // would throw it on return from this call.
        java->ExceptionClear();
        engine::logDebug("ZelvaneJniLoader", "Cannot find class: " + className);
    }
    return JNI_VERSION_1_6;
}

} // namespace zelvane

#endif
