// What a computer player does when it is on turn.
#include "game/ai/ComputerMatch.h"

namespace zelvane::civ {
namespace {

// ComputerMatch replaces the end of a phase with a counter, so the phase stays as set and a second
// hand-over would show up as 2. Recorded moves are expected in the main phase only.
TEST(AiPlayerMoveTest, EveryPhaseIsHandedOverOnce) {
    for (const Match::Phase phase : {Match::POLITICAL_PHASE, Match::MAIN_PHASE}) {
        ComputerMatch match{1, 1};
        match->setPhase(phase);
        EXPECT_EQ(match.move(), 1) << phase;
        EXPECT_EQ(match.recordedMoves > 0, phase == Match::MAIN_PHASE) << phase;
    }
}

TEST(AiPlayerMoveTest, OpponentsInMissionsOnlyPassButForTheLastOne) {
    // Mission 3 must record no move and mission 8 must, yet both hand over once.
    for (const auto& [mission, plays] : {std::pair(3, false), std::pair(8, true)}) {
        ComputerMatch match{1, 1};
        match->setPhase(Match::MAIN_PHASE);
        match->setMissionId(mission);
        EXPECT_EQ(match.move(), 1) << mission;
        EXPECT_EQ(match.recordedMoves > 0, plays) << mission;
    }
}

} // namespace
} // namespace zelvane::civ
