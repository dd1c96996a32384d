// Plays many whole matches and looks after every phase whether the match is still sound, whether forecasts,
// journal and events tell what happened, and whether computer players undo their own moves. Every match has
// its own seed; a fault is reported with the arguments that repeat it.
//
//   soak [--matches 200] [--seed 1] [--levels 1,3,5]
#include "game/Auditor.h"
#include "game/journal/Journal.h"
#include "game/MatchInvariants.h"
#include "game/PlayedMatch.h"
#include "game/UndoHistory.h"

#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <set>
#include <stdexcept>
#include <string>

namespace zelvane::civ {
namespace {

/// Time of the processor, because other programs may be busy as well.
double getSeconds() {
    return double(std::clock()) / CLOCKS_PER_SEC;
}

// The defaults are repeated in the usage text of fail(), so change both together.
struct Options {
    int matches = 200;
    long seed = 1;
    std::vector<int> levels{1, 3, 5};
};

/// The people of this match take back moves, store the match and load it again, and give up at times.
class RestlessMatch : public PlayedMatch {
public:
    // The constructor of PlayedMatch already calls startPhase, but at that time its own version
    // runs, because this class isn't built yet. The history of the first phase therefore has to be
    // started here.
    RestlessMatch(const std::vector<int>& seats, long seed) : PlayedMatch(seats, seed) { history.restart(); }

    // Runs for each recorded move. A person's move goes into the history so that it can be taken
    // back; a computer player's move is checked against its earlier dismissals.
    void addTurnAction() override {
        PlayedMatch::addTurnAction();
        auditor.checkProduction(**this);
        Auditor::checkCountedFigures(**this);
        if (isPerson())
            history.add();
        else
            checkEmployment();
    }
    // The expectation has to be taken before the event changes the match, and compared afterwards.
    void resolveLastEvent(Card* event) override {
        auditor.expectEvent(**this);
        PlayedMatch::resolveLastEvent(event);
        auditor.checkEvent(**this);
    }

    int moves() const { return recordedMoves; }

protected:
    // Takes the forecast while the player is still on turn; addTurnAction compares it later. A
    // computer player at war passes here more than once in a phase, which takes the forecast
    // again.
    void beforeHandOver() override { auditor.expectProduction(**this); }
    void answer(const Person& person) override {
        // Giving up takes the place of an answer. PlayedMatch then asks again what is due, now for
        // a player who has left.
        if (Person::isLucky(100))
            giveUp();
        else
            PlayedMatch::answer(person);
    }
    void startPhase() override {
        PlayedMatch::startPhase();
        if (isPerson())
            history.restart();
    }
    bool tryMove(const Person& person) override {
        // An empty text means that this try isn't compared.
        const std::string before = Person::isLucky(10) ? (*this)->saveToString() : "";
        const bool moved = PlayedMatch::tryMove(person);
        if (!moved && !before.empty() && (*this)->saveToString() != before)
            throw std::logic_error("a move that was refused has changed the match");

        // At most one of these follows a try, whether the move was made or refused. Reloading puts
        // another Match in place, so don't keep a pointer to the match across this chain. After
        // giving up, isFreeToMove ends the tries of this phase.
        if (Person::isLucky(40))
            history.undoMove();
        else if (Person::isLucky(200))
            history.undoPhase();
        else if (Person::isLucky(100))
            reload();
        else if (Person::isLucky(4000))
            giveUp();
        return moved;
    }

private:
    bool isPerson() const { return (*this)->getCurrentPlayer()->getType() != Player::COMPUTER; }

    /// A computer player that employs people again where it has just dismissed somebody wastes its turn.
    void checkEmployment() {
        // Relies on the move being in the journal before addTurnAction is called.
        const JournalAction& move = *(*this)->getJournal()->getLastEntry()->getAction();
        const AiActionType kind = move.getAction();
        // Production empties the set, so dismissals count only up to there. After DESTROY_UNIT
        // with card 12, ADD_UNIT with card 12 throws, while ADD_UNIT with card 13 passes.
        if (kind == PRODUCTION)
            dismissed.clear();
        else if (kind == DESTROY_BUILDING || kind == DESTROY_UNIT)
            dismissed.insert(move.getCardId());
        else if ((kind == ADD_BUILDING || kind == ADD_UNIT) && dismissed.contains(move.getCardId()))
            throw std::logic_error("a computer player builds again what it tore down in the same turn");
    }

    // The phase is taken back first, so the player leaves without its moves. onTurn() is read only
    // afterwards, because undoing may change what the match holds.
    void giveUp() {
        history.undoPhase();
        brain()->leaveMatch(onTurn());
    }

    UndoHistory history;
    Auditor auditor;
    /// Card ids of the technologies that lost somebody in this turn of a computer player.
    std::set<int> dismissed;
};

/// Two to four seats, at least one of them a person's.
std::vector<int> drawSeats(const Options& options) {
    const auto drawPerson = [] {
        return int(Person::isLucky(4) ? PlayedMatch::QUIET_PERSON : PlayedMatch::PLAYFUL_PERSON);
    };
    // The remainder is 0, 1 or 2, which gives two, three or four seats. The levels must not be
    // empty, since their number is a divisor below.
    std::vector<int> seats(2 + lrand48() % 3);
    for (int& seat : seats)
        seat = Person::isLucky(4) ? drawPerson() : options.levels[lrand48() % options.levels.size()];
    // Overwrites one seat whatever was drawn for it, because TestMatch throws when all seats are
    // computer players.
    seats[lrand48() % seats.size()] = drawPerson();
    return seats;
}

// Plays one match for each seed in a row and sums up the figures. A fault ends only its own match;
// the run goes on with the next seed.
class Soak {
public:
    explicit Soak(const Options& options) : options(options) {}

    /// True when no match had a fault.
    bool run() {
        const double start = getSeconds();
        for (long seed = options.seed; seed < options.seed + options.matches; ++seed)
            play(seed);
        const double seconds = getSeconds() - start;
        // The rates are divided by the time spent inside playPhase, while the total also covers
        // setting up matches and looking for faults.
        std::printf("%d matches, %d of them called off, in %.1f s: %.1f matches, %.0f phases, %.0f moves per "
                    "second of play\n",
                    options.matches, canceled, seconds, options.matches / played, phases / played,
                    moves / played);
        std::printf("The longest phase of a computer player took %.1f ms, in the match with seed %ld\n",
                    1000 * longest, longestSeed);
        std::printf("%d matches with faults\n", faults);
        return faults == 0;
    }

private:
    void play(long seed) {
        constexpr int mostPhases = 5000;
        // Seeds the draw of the seats. TestMatch seeds again with the same number, so the match
        // doesn't depend on how many numbers drawSeats has used.
        srand48(seed);
        const std::vector<int> seats = drawSeats(options);
        RestlessMatch match(seats, seed);
        std::string fault;
        int phase = 0;
        try {
            while (!match->isEnded() && fault.empty()) {
                // Phase 5000 is still played; the next one throws, so a match that goes round in
                // circles becomes a fault instead of blocking the run.
                if (++phase > mostPhases)
                    throw std::logic_error("the match doesn't end");
                playPhase(match, seed);
                fault = findFault(match);
            }
        } catch (const std::exception& error) {
            // Broken expectations, refused endings and failed reloads arrive here as exceptions
            // and are reported like a broken invariant.
            fault = error.what();
        }
        phases += phase;
        moves += match.moves();
        canceled += match->isCanceled();
        if (!fault.empty())
            report(match, seed, phase, fault);
    }

    void playPhase(RestlessMatch& match, long seed) {
        // Has to be read before the phase is played, since another player may be on turn
        // afterwards.
        const bool isComputer = match->getCurrentPlayer()->getType() == Player::COMPUTER;
        const double start = getSeconds();
        match.playPhase();
        const double seconds = getSeconds() - start;
        played += seconds;
        // The time includes the checks that RestlessMatch makes during the phase. Of equal times
        // the earliest seed is kept.
        if (isComputer && seconds > longest) {
            longest = seconds;
            longestSeed = seed;
        }
    }

    // Collects all broken invariants in one text, separated by semicolons. The match is reloaded
    // only when it has no fault; a copy that differs throws, which play() turns into a fault too.
    static std::string findFault(RestlessMatch& match) {
        std::string fault;
        for (const std::string& broken : MatchInvariants::findBroken(*match))
            fault += (fault.empty() ? "" : "; ") + broken;
        if (!match->isEnded() && !match->getCurrentPlayer()->isPlaying())
            fault += "a player who has left is on turn";
        // Computer players have to cope with a stored match as well.
        if (fault.empty() && Person::isLucky(10))
            match.reload();
        return fault;
    }

    // The levels belong to the printed command because drawSeats picks from them: the same seed
    // with another list gives other seats.
    void report(RestlessMatch& match, long seed, int phase, const std::string& fault) {
        ++faults;
        std::string levels;
        for (const int level : options.levels)
            levels += (levels.empty() ? "" : ",") + std::to_string(level);
        std::printf("Fault in phase %d, round %d: %s\n  soak --matches 1 --seed %ld --levels %s\n", phase,
                    match->getRoundNumber(), fault.c_str(), seed, levels.c_str());
        // Shows the fault at once, even if a later match should crash or hang while the output is
        // buffered.
        std::fflush(stdout);
    }

    Options options;
    int faults = 0;
    int canceled = 0;
    long phases = 0;
    long moves = 0;
    double played = 0;
    double longest = 0;
    long longestSeed = 0;
};

// Takes each digit from 1 to 5 by itself and skips everything else: "1,3,5" and "135" give the
// same list, "7" gives an empty one. Repeated digits stay, so "1,1,5" draws level 1 twice as often
// as level 5.
std::vector<int> readLevels(const std::string& text) {
    std::vector<int> levels;
    for (const char letter : text)
        if (letter >= '1' && letter <= '5')
            levels.push_back(letter - '0');
    return levels;
}

int fail(const char* argument) {
    std::fprintf(stderr, "Not understood: %s\nsoak [--matches 200] [--seed 1] [--levels 1,3,5]\n", argument);
    return 2;
}

// Reads names and values in pairs. A missing value becomes an empty text, which all three options
// refuse, as they do zero, negative numbers and words, for which atoi gives 0.
int run(int count, char** arguments) {
    Options options;
    for (int i = 1; i < count; i += 2) {
        const std::string name = arguments[i];
        const char* value = i + 1 < count ? arguments[i + 1] : "";
        if (name == "--matches" && std::atoi(value) > 0)
            options.matches = std::atoi(value);
        else if (name == "--seed" && std::atol(value) > 0)
            options.seed = std::atol(value);
        else if (name == "--levels" && !readLevels(value).empty())
            options.levels = readLevels(value);
        else
            return fail(arguments[i]);
    }
    // Ends with 0 when no match had a fault and with 1 otherwise; 2 is kept for arguments that
    // weren't understood.
    return Soak(options).run() ? 0 : 1;
}

} // namespace
} // namespace zelvane::civ

int main(int count, char** arguments) {
    return zelvane::civ::run(count, arguments);
}
