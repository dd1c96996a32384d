// Lets a player take back moves of the own main phase.
#pragma once

#include <string>
#include <vector>

namespace zelvane::civ {

/// Keeps the text of the match at the start of the phase and after every move. Undoing makes a new match from
/// an earlier text, so whoever holds on to players or civilizations has to ask the match for them again.
class UndoHistory {
public:
    /// A phase begins.
    void restart();
    /// A move was made. Only moves that a person makes in the main phase can be taken back.
    void add();

    /// Such a move was made in this phase, even if it has been taken back since.
    bool hasSeenMove() const { return seenMove; }
    bool canUndo() const;
    bool undoMove();
    bool undoPhase();

private:
    bool restoreLast();

    std::vector<std::string> texts;
    bool seenMove = false;
};

} // namespace zelvane::civ
