// Lets computer players of all levels play against each other and prints how often each one wins, how often
// it starts something with the others, and what the stronger start is worth. Then lets three of them play
// with a person, and prints how they fare and whom they attack.
//
//   tournament [matches for each pair, 200]
#include "game/PlayedMatch.h"
#include "game/world/PendingAction.h"

#include <array>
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

// ---- Three computer players and a person ----

/// What happened in all matches at a table of four.
struct Table {
    int computers = 0;
    int turnsInRevolt = 0;
    int longRevolts = 0;
    int colonies = 0;
    double culture = 0;
    std::array<int, Match::MAX_PLAYERS> aggressionsAgainst{};

    void play(int personSeat, long seed);
};

void Table::play(int personSeat, long seed) {
    constexpr int turnsOfLongRevolt = 5;
    std::vector<int> seats(Match::MAX_PLAYERS, PlayedMatch::HIGHEST_LEVEL);
    seats[personSeat] = PlayedMatch::PLAYFUL_PERSON;
    PlayedMatch match(seats, seed);
    std::array<int, Match::MAX_PLAYERS> revolts{};
    while (!match->isEnded()) {
        const int seat = match->getCurrentPlayerPos();
        const bool isMainPhase = match->getPhase() == Match::MAIN_PHASE;
        const bool wasWaiting = match.world()->getPendingAction();
        match.playPhase();
        if (seat == personSeat)
            continue;
        revolts[seat] += isMainPhase && match.brain()->checkRebellion(match.civilization(seat));
        const PendingAction* action = match.world()->getPendingAction();
        if (!wasWaiting && action && action->getKind() == Kind::AGGRESSION)
            ++aggressionsAgainst[match->getPlayerPos(action->getReceiver())];
    }
    for (int seat = 0; seat < Match::MAX_PLAYERS; ++seat) {
        if (seat == personSeat)
            continue;
        ++computers;
        turnsInRevolt += revolts[seat];
        longRevolts += revolts[seat] >= turnsOfLongRevolt;
        colonies += int(match.civilization(seat)->getColonies().size());
        culture += match.civilization(seat)->getStats().getCulture();
    }
}

void printTables(int matches) {
    std::printf("\nThree computer players of the highest level and a person who plays by chance\n"
                "person's  for each computer player                            aggressions against seat\n"
                "    seat  culture  colonies  turns in revolt  5 or more, %%      1      2      3      4\n");
    for (const int personSeat : {0, Match::MAX_PLAYERS - 1}) {
        Table table;
        for (int seed = 1; seed <= matches; ++seed)
            table.play(personSeat, seed);
        const double computers = table.computers;
        std::printf("%8d%9.0f%10.2f%17.2f%14.1f", personSeat + 1, table.culture / computers,
                    table.colonies / computers, table.turnsInRevolt / computers,
                    100 * table.longRevolts / computers);
        for (const int aggressions : table.aggressionsAgainst)
            std::printf("%7d", aggressions);
        std::printf("\n");
    }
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
    printTables(matches);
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
