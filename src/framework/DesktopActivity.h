// What answers in the activity's place on a desktop, where there is none.
#pragma once

#include "framework/Activity.h"

#include <functional>
#include <map>
#include <string>

namespace zelvane {

/// A table of answers by method and signature. Without game services most questions have no answer and most
/// requests no effect; whoever has services to offer, as a test does, puts them into the table.
class DesktopActivity : public Activity {
public:
    using Answer = std::function<ActivityValue(const ActivityArguments&)>;

    DesktopActivity();

    ActivityValue invoke(const std::string& method, const ActivityArguments& arguments) override;

    std::map<std::string, Answer> answers;
};

} // namespace zelvane
