/*
 * Keeps a count for each name within each kind, and carries the counts between processes as text.
 * An entry with the count 0 means something known but not met, so zeros are written, read and
 * printed like other counts.
 */
#include "player/Reach.h"

#include "player/Sight.h"

#include <cxxabi.h>
#include <filesystem>
#include <iomanip>
#include <iostream>

namespace zelvane::civ {

namespace {

constexpr const char* DIALOGS = "dialogs";

} // namespace

// The file's name without its extension is taken for the class: `WinnerDialog.h` makes
// "WinnerDialog" known. A count that exists already is left as it is.
void Reach::knowDialogs() {
    for (const auto& file : std::filesystem::recursive_directory_iterator(PROJECT_DIRECTORY "/src")) {
        if (file.path().string().ends_with("Dialog.h"))
            know(DIALOGS, file.path().stem());
    }
}

// Climbs from the class to its base through the type information of the Itanium C++ ABI, which has
// `__si_class_type_info` for a class with a single, public, non-virtual base. The climb ends at
// "Dialog" or at a class of another shape.
void Reach::countDialog(const std::type_info& type) {
    const std::string name = Sight::getClassName(type);
    count(DIALOGS, name);
    const auto* derived = dynamic_cast<const abi::__si_class_type_info*>(&type);
    if (derived && name != "Dialog")
        countDialog(*derived->__base_type);
}

// One line for each count, such as "dialogs" "WinnerDialog" 3. The quotes keep names with spaces
// in one piece for `add`.
void Reach::write(std::ostream& stream) const {
    for (const auto& [kind, things] : counts) {
        for (const auto& [name, count] : things)
            stream << std::quoted(kind) << ' ' << std::quoted(name) << ' ' << count << '\n';
    }
}

// Adds to what is there, so the counts of many sessions can be summed. Reading ends at the first
// entry that isn't complete.
void Reach::add(std::istream& stream) {
    std::string kind, name;
    for (long count = 0; stream >> std::quoted(kind) >> std::quoted(name) >> count;)
        counts[kind][name] += count;
}

// Gives lines such as "buttons: 2 of 3; never: UNDO", where the 3 includes what is merely known.
void Reach::print(bool inFull) const {
    for (const auto& [kind, things] : counts) {
        int reached = 0;
        std::string never;
        for (const auto& [name, count] : things) {
            if (count > 0)
                ++reached;
            else
                never += (never.empty() ? "; never: " : ", ") + name;
        }
        std::cout << kind << ": " << reached << " of " << things.size() << never << '\n';
        if (inFull)
            std::cout << "  " << describe(kind) << '\n';
    }
}

// Looks the kind up without creating it; an unknown kind gives an empty line.
std::string Reach::describe(const std::string& kind) const {
    std::string line;
    if (const auto things = counts.find(kind); things != counts.end()) {
        for (const auto& [name, count] : things->second)
            line += (line.empty() ? "" : ", ") + name + ": " + std::to_string(count);
    }
    return line;
}

} // namespace zelvane::civ
