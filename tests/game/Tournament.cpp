// Lets computer players of all levels play against each other and prints how often each one wins, how often
// it starts something with the others, and what the stronger start is worth.
//
//   tournament [matches for each pair, 200]
#include "game/PlayedMatch.h"
#include "game/world/PendingAction.h"

#include <cstdio>
#include <cstdlib>
#include <map>

namespace zelvane::civ {
namespace {

constexpr int LEVELS[] = {1, 2, 3, 4, 5};
using Kind = PendingAction::Kind;

/// What a level did in all its matches.
struct Record {
    int matches = 0;
    std::map<Kind, int> started;
    double culture = 0;
};
std::map<int, Record> records;

/// Two computer players and a quiet person, without whom the match would be called off. Returns what the
/// first computer player won: 1, or a half for a tie.
double play(int level, int seat, int opponent, bool strongerStart, long seed) {
    std::vector<int> seats{opponent, opponent, PlayedMatch::QUIET_PERSON};
    seats[seat] = level;
    PlayedMatch match(seats, seed);
    if (strongerStart)
        match.civilization(seat)->nightmareMode();

    engine::RefPtr<PendingAction> last;
    while (!match->isEnded()) {
        match.playPhase();
        PendingAction* action = match.world()->getPendingAction();
        if (action && action != last.get())
            ++records[seats[match->getPlayerPos(action->getOwner())]].started[action->getKind()];
        last = action;
    }
    for (int each = 0; each < 2; ++each) {
        ++records[seats[each]].matches;
        records[seats[each]].culture += match.civilization(each)->getStats().getCulture();
    }
    const int lead = match.civilization(seat)->getStats().getCulture() -
                     match.civilization(1 - seat)->getStats().getCulture();
    return lead > 0 ? 1 : lead == 0 ? 0.5 : 0;
}

/// In percent. Each deal is played twice with changed seats, so that equal players win half of the matches.
double getWins(int level, int opponent, bool strongerStart, int matches) {
    double wins = 0;
    for (int match = 0; match < matches; ++match)
        wins += play(level, match % 2, opponent, strongerStart, 1 + match / 2);
    return 100 * wins / matches;
}

void run(int matches) {
    std::printf("Matches won by the level at the left, in %%, of %d against each level\n      ", matches);
    for (const int opponent : LEVELS)
        std::printf("%7d", opponent);
    for (const int level : LEVELS) {
        std::printf("\n%6d", level);
        for (const int opponent : LEVELS)
            std::printf("%7.1f", getWins(level, opponent, false, matches));
        std::fflush(stdout);
    }

    std::printf("\n\nIn a match on average\n level  culture  aggressions  wars  pacts  events\n");
    for (const int level : LEVELS) {
        Record& record = records[level];
        const auto average = [&](Kind kind) { return double(record.started[kind]) / record.matches; };
        std::printf("%6d%9.0f%13.2f%6.2f%7.2f%8.2f\n", level, record.culture / record.matches,
                    average(Kind::AGGRESSION), average(Kind::WAR), average(Kind::PACT), average(Kind::EVENT));
    }

    std::printf("\nMatches won with the stronger start against the plain one, in %%\n");
    for (const int level : LEVELS)
        std::printf("%6d%7.1f\n", level, getWins(level, level, true, matches));
}

} // namespace
} // namespace zelvane::civ

int main(int count, char** arguments) {
    constexpr int usualMatches = 200;
    const int matches = count > 1 ? std::atoi(arguments[1]) : usualMatches;
    if (matches < 1) {
        std::fprintf(stderr, "tournament [matches for each pair, %d]\n", usualMatches);
        return 2;
    }
    zelvane::civ::run(matches);
    return 0;
}
