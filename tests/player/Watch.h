// Looks over the player's shoulder, and unlike the player also into the match.
#pragma once

#include <iosfwd>
#include <sstream>
#include <string>
#include <vector>

namespace zelvane::civ {

class Match;
class Reach;
class Sight;
struct Page;

/// Throws `std::runtime_error` at the first fault, and notes what is reached on the way. While it lives it
/// reads the game's log.
class Watch {
public:
    explicit Watch(Reach& reach);
    ~Watch();
    Watch(const Watch&) = delete;
    Watch& operator=(const Watch&) = delete;

    void afterFrame(float seconds, bool isFingerDown);
    void beforeTouch(const Sight& sight);

    /// Since the match last moved on to another phase or answer.
    int getTouchesInPhase() const { return touchesInPhase; }
    /// The match on the screen, or null.
    static const Match* getMatch();

private:
    void readLog();
    void followMatch(const Match& match);
    void checkWhatLingers(float seconds, bool isFingerDown);
    void noteDialog();
    void notePage(const Match& match);
    void noteMoves(const Match& match);
    void noteQuestion(const Match& match);

    Reach& reach;
    /// The game has one log, also when several devices are watched.
    static inline std::ostringstream log;
    std::streambuf* formerLog;
    std::string phase;
    const std::type_info* lastDialog = nullptr;
    const Page* lastPage = nullptr;
    int touchesInPhase = 0;
    /// Its turn and its number.
    std::pair<int, int> lastNotedMove;
    /// For how long each of the passing states has held.
    std::vector<float> lingering;
};

} // namespace zelvane::civ
