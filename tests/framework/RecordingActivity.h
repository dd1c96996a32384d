// An activity for tests: answers as the test wants and remembers what it was asked.
#pragma once

#include "framework/DesktopActivity.h"

#include <string>
#include <vector>

namespace zelvane {

/// Takes the place of the activity for as long as it lives. `answers` holds what it says, `calls` what was
/// called, in order and with the arguments: "increment(units, 2)".
class RecordingActivity {
public:
    RecordingActivity() {
        auto recorder = std::make_unique<Recorder>(calls);
        answers = &recorder->answers;
        former = Activity::replace(std::move(recorder));
    }
    ~RecordingActivity() { Activity::replace(std::move(former)); }
    RecordingActivity(const RecordingActivity&) = delete;
    RecordingActivity& operator=(const RecordingActivity&) = delete;

    /// Lets a method, named with its signature, always give the same value.
    void answer(const std::string& method, ActivityValue value) {
        (*answers)[method] = [value](const ActivityArguments&) { return value; };
    }

    std::vector<std::string> calls;
    std::map<std::string, DesktopActivity::Answer>* answers;

private:
    struct ToText {
        std::string operator()(std::monostate) const { return "-"; }
        std::string operator()(bool value) const { return value ? "true" : "false"; }
        std::string operator()(int value) const { return std::to_string(value); }
        std::string operator()(const std::string& text) const { return text; }
        std::string operator()(const Bytes& bytes) const { return bytes.content; }
        template <class T>
        std::string operator()(const std::vector<T>& list) const {
            std::string text;
            for (const T& element : list)
                text += (*this)(element) + ";";
            return text;
        }
    };

    class Recorder : public DesktopActivity {
    public:
        explicit Recorder(std::vector<std::string>& calls) : calls(calls) {}

        ActivityValue invoke(const std::string& method, const ActivityArguments& arguments) override {
            std::string call = method.substr(0, method.find('(') + 1);
            for (const ActivityValue& argument : arguments)
                call += (call.ends_with('(') ? "" : ", ") + std::visit(ToText(), argument);
            calls.push_back(call + ")");
            return DesktopActivity::invoke(method, arguments);
        }

    private:
        std::vector<std::string>& calls;
    };

    std::unique_ptr<Activity> former;
};

} // namespace zelvane
