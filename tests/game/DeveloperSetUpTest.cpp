/*
 * Compares saved matches to show that the developer set-up changes nothing until its switches are
 * on, and that a changed match can still be read back.
 */
#include "game/DeveloperSetUp.h"

#include "game/MatchEnd.h"
#include "game/TestMatch.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

TEST(DeveloperSetUpTest, OnlyTheSwitchesChangeAMatchAndItCanStillBeSaved) {
    const TestMatch match;
    const std::string untouched = match->saveToString();
    applyDeveloperSetUp();
    EXPECT_EQ(match->saveToString(), untouched);

    gameClient->setLoadTestCivilization(true);
    gameClient->setLoadTestImpacts(true);
    applyDeveloperSetUp();
    EXPECT_TRUE(match.civilization(0)->getLeader());
    EXPECT_EQ(MatchEnd::countEventsLeft(), 5);
    // Reading the text back shows that the added leader and events can be saved.
    EXPECT_TRUE(Match::create(match->saveToString()));
}

} // namespace
} // namespace zelvane::civ
