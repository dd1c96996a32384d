/*
 * Carries calls from Java to the ActivityListener. A table pairs the name and signature of each
 * Java method with an instance of the template `receive`, which converts the arguments through the
 * `fromJava` overloads and calls whichever listener is in charge at that moment. `registerNatives`
 * gives the table to the VM and has to run before Java calls one of these methods.
 */
#ifdef HAS_JNI

#include "framework/ActivityNatives.h"

#include "engine/Log.h"
#include "framework/ActivityListener.h"
#include "framework/JavaConversion.h"

#include <functional>

namespace zelvane {

namespace {

using Match = std::optional<std::string>;

int fromJava(JNIEnv&, jint number) {
    return number;
}
bool fromJava(JNIEnv&, jboolean flag) {
    return flag == JNI_TRUE;
}
std::string fromJava(JNIEnv& java, jstring text) {
    return toText(java, text);
}
std::vector<int> fromJava(JNIEnv& java, jintArray numbers) {
    return toNumbers(java, numbers);
}
std::vector<std::string> fromJava(JNIEnv& java, jobjectArray texts) {
    return toTexts(java, texts);
}
// Keeps a null array apart from an empty one: null gives no match, any other array gives a Match,
// even one without bytes.
Match fromJava(JNIEnv& java, jbyteArray match) {
    return match ? Match(toText(java, match)) : std::nullopt;
}

// Where a native method says less than the listener wants to know, or has nothing to say at all.
void loadWithoutParticipants(ActivityListener& listener, const Match& match) {
    listener.loadOnlineGame(match, {});
}
void loadWithParticipant(ActivityListener& listener, const Match& match, const std::string& participantId) {
    listener.loadOnlineGame(match, {participantId});
}
// `updateOnlineGame` takes a text and not an optional, so a null array from Java ends here without
// a report.
void updateIfGiven(ActivityListener& listener, const Match& match, bool flag) {
    if (match)
        listener.updateOnlineGame(*match, flag);
}
void resumeIfGiven(ActivityListener& listener, const Match& match) {
    if (match)
        listener.onResume(*match);
}

/// The function that Java calls: converts the arguments and hands them to `report`.
template <auto report, class... JavaTypes>
void JNICALL receive([[maybe_unused]] JNIEnv* java, jobject, JavaTypes... arguments) {
    // `std::invoke` accepts both kinds of `report`: a member function is called on the listener,
    // virtually, so that a screen's override runs, while a free function gets the listener as its
    // first argument. The Java type of each argument picks the overload of `fromJava`: jintArray
    // gives numbers, jbyteArray a Match.
    std::invoke(report, ActivityListener::get(), fromJava(*java, arguments)...);
}

struct Native {
    const char* name;
    const char* signature;
    void* function;
};

template <auto report, class... JavaTypes>
Native native(const char* name, const char* signature) {
    // The cast drops the function's type, so the compiler can't compare JavaTypes with the
    // signature. Both must agree in number and order: "([BZ)V" needs jbyteArray, jboolean.
    return {name, signature, reinterpret_cast<void*>(&receive<report, JavaTypes...>)};
}

using Listener = ActivityListener;

const Native NATIVES[] = {
    native<&Listener::signInFailed>("nativeSignInFailed", "()V"),
    native<&Listener::signInSuccess>("nativeSignInSuccess", "()V"),
    native<&Listener::exitApplication>("nativeExitApplication", "()V"),
    native<&Listener::endGame>("nativeEndGame", "()V"),
    native<&Listener::showRematchPendingToast>("nativeShowRematchPendingToast", "()V"),

    native<&Listener::createOnlineGame, jobjectArray>("nativeCreateOnlineGame", "([Ljava/lang/String;)V"),
    native<&Listener::refreshStatuses, jintArray>("nativeRefreshStatuses", "([I)V"),
    native<&Listener::loadOnlineGame, jbyteArray, jobjectArray>(
        "nativeLoadOnlineGameWithArrayOfParticipantIds", "([B[Ljava/lang/String;)V"),
    native<loadWithParticipant, jbyteArray, jstring>("nativeLoadOnlineGameWithParticipantId",
                                                     "([BLjava/lang/String;)V"),
    native<loadWithoutParticipants, jbyteArray>("nativeLoadOnlineGame", "([B)V"),
    native<updateIfGiven, jbyteArray, jboolean>("nativeUpdateOnlineGame", "([BZ)V"),
    native<&Listener::forceGameEnd, jstring, jboolean>("nativeForceGameEnd", "(Ljava/lang/String;Z)V"),
    native<resumeIfGiven, jbyteArray>("nativeOnResume", "([B)V"),
    native<&Listener::notifChangeInMyGame, jstring>("nativeNotifChangeInMyGame", "(Ljava/lang/String;)V"),
    native<&Listener::invitationReceived, jstring, jint, jstring>("nativeInvitationReceived",
                                                                  "(Ljava/lang/String;ILjava/lang/String;)V"),
    native<&Listener::inviterAvatarLoaded>("nativeInviterAvatarLoaded", "()V"),
    native<&Listener::avatarsLoaded>("nativeAvatarsLoaded", "()V"),
    native<&Listener::errorMessage, jstring, jstring>("nativeErrorMessage",
                                                      "(Ljava/lang/String;Ljava/lang/String;)V"),
    native<&Listener::showLoading>("nativeShowLoading", "()V"),
    native<&Listener::hideLoading>("nativeHideLoading", "()V"),
    native<&Listener::setApkExpansionFilesNames, jstring, jstring>("nativeSetApkExpansionFilesNames",
                                                                   "(Ljava/lang/String;Ljava/lang/String;)V"),
};

} // namespace

void registerNatives(JNIEnv& java, jclass activity) {
    for (const Native& native : NATIVES) {
        // The JDK's jni.h declares these two fields as plain `char*`, hence the casts.
        const JNINativeMethod method = {const_cast<char*>(native.name), const_cast<char*>(native.signature),
                                        native.function};
        // Methods are registered one at a time, so that a name the class doesn't declare costs
        // only that one. Such a failure leaves a Java exception pending, which must be cleared
        // before the loop makes its next JNI call.
        if (java.RegisterNatives(activity, &method, 1) != JNI_OK) {
            java.ExceptionClear();
            engine::logError("ZelvaneJniLoader", std::string("the activity doesn't declare ") + native.name);
        }
    }
}

} // namespace zelvane

#endif
