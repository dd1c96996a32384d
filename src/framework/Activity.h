// The way out of the program: every call to the activity that runs it, whatever that activity is.
#pragma once

#include <memory>
#include <string>
#include <type_traits>
#include <variant>
#include <vector>

namespace zelvane {

/// Raw bytes, where a text would be taken for characters.
struct Bytes {
    std::string content;
    bool operator==(const Bytes&) const = default;
};

/// Everything that can be passed to the activity and come back from it; the first stands for nothing.
using ActivityValue =
    std::variant<std::monostate, bool, int, std::string, Bytes, std::vector<int>, std::vector<std::string>>;
using ActivityArguments = std::vector<ActivityValue>;

/// Answers the calls of AndroidHelper. Within a Java VM that is the Java class of the activity, on a desktop
/// its stand-in, in a test whatever the test puts here.
class Activity {
public:
    virtual ~Activity() = default;

    /// Calls a method by its name and Java signature, as in "increment(Ljava/lang/String;I)V". A method that
    /// is missing gives nothing.
    virtual ActivityValue invoke(const std::string& method, const ActivityArguments& arguments) = 0;

    /// The activity in charge; the stand-in as long as there is no other.
    static Activity& get();
    /// Puts another one in charge, or the stand-in again for null, and gives back the former.
    static std::unique_ptr<Activity> replace(std::unique_ptr<Activity> next);

    /// Calls a method whose signature follows from the types: `call<int>("getMatchStatus")`. What is missing
    /// comes back as false, 0 or empty.
    template <class Result = void, class... Arguments>
    static Result call(const std::string& name, const Arguments&... arguments);
};

/// How Java writes the types in a signature. Other types can't be passed.
template <class T>
requires std::is_void_v<T> || std::is_constructible_v<ActivityValue, std::in_place_type_t<T>>
constexpr const char* javaType = nullptr;
template <>
inline constexpr const char* javaType<void> = "V";
template <>
inline constexpr const char* javaType<bool> = "Z";
template <>
inline constexpr const char* javaType<int> = "I";
template <>
inline constexpr const char* javaType<std::string> = "Ljava/lang/String;";
template <>
inline constexpr const char* javaType<Bytes> = "[B";
template <>
inline constexpr const char* javaType<std::vector<int>> = "[I";
template <>
inline constexpr const char* javaType<std::vector<std::string>> = "[Ljava/lang/String;";

template <class Result, class... Arguments>
Result Activity::call(const std::string& name, const Arguments&... arguments) {
    const std::string parameters = (std::string() + ... + javaType<Arguments>);
    ActivityValue value = get().invoke(name + "(" + parameters + ")" + javaType<Result>, {arguments...});
    if constexpr (!std::is_void_v<Result>) {
        Result* result = std::get_if<Result>(&value);
        return result ? std::move(*result) : Result();
    }
}

} // namespace zelvane
