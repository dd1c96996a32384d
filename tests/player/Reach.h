// What the player has come across, and what never.
#pragma once

#include <iosfwd>
#include <map>
#include <string>
#include <typeinfo>

namespace zelvane::civ {

/// Counts things by their kind ("dialogs", "buttons") and name. What is known to exist and has the count 0
/// was never reached.
class Reach {
public:
    void know(const std::string& kind, const std::string& name) { counts[kind][name]; }
    void count(const std::string& kind, const std::string& name) { ++counts[kind][name]; }

    /// Every class that a header of the game names a dialog.
    void knowDialogs();
    /// Counts the class and its bases.
    void countDialog(const std::type_info& type);

    // From the process of a session to that of the run
    void write(std::ostream& stream) const;
    void add(std::istream& stream);

    /// For each kind how much was reached and what never; `inFull` also gives every count.
    void print(bool inFull) const;
    /// All counts of one kind in a line.
    std::string describe(const std::string& kind) const;

private:
    std::map<std::string, std::map<std::string, long>> counts;
};

} // namespace zelvane::civ
