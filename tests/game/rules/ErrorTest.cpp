/*
 * Checks how an Error turns its code into a key and into a text for the player. An amount passed
 * along as a Stat can add a second line to that text, and a wrong phase picks its text by the
 * phase the match is in when the text is asked for. Expected texts go through the same language
 * lookup as the real ones, so no wording is fixed here.
 */
#include "game/rules/Error.h"

#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/TestMatch.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

TEST(ErrorTest, EveryCodeHasItsKey) {
    // Codes 20 and 25 are gaps between known codes, while -1 and 46 lie beyond both ends. They
    // must give NO_KEY, just as 0 does.
    const std::vector<std::pair<int, std::string>> keys = {
        {0, "NO_KEY"},
        {1, "ERROR_FRESH_ACTION_CARD"},
        {10, "ERROR_TOO_MUCH_CARDS_ON_HAND"},
        {15, "ERROR_CIVILIZATION_HAS_NO_WONDER_UNDER_CONSTUCTION"},
        {20, "NO_KEY"},
        {21, "ERROR_NO_TECH_TO_PLAY"},
        {24, "ERROR_ONLY_ONE_POLITICAL_ACTION"},
        {25, "NO_KEY"},
        {26, "ERROR_CIVILIZATION_HAS_NO_COLONY"},
        {37, "ERROR_NOT_ALLOWED_IN_THIS_MISSION"},
        {42, "ERROR_NOT_THIS_PLAYER_TURN"},
        {43, "ERROR_NO_CITIZEN_LEFT"},
        {44, "NO_BUILDING_TO_UPGRADE"},
        {45, "ERROR_DECISION_WAITING"},
        {46, "NO_KEY"},
        {-1, "NO_KEY"},
    };
    for (const auto& [code, key] : keys)
        EXPECT_EQ(Error(code).getErrorKey(), key) << code;
}

TEST(ErrorTest, TellsHowMuchIsMissing) {
    const std::string notEnough = __("NOT_ENOUGH");
    const std::string missing = std::string("\n").append(__("MISSING")).append(": ");
    EXPECT_EQ(Error(Error::NO_FOOD, Stat(Stat::FOOD, 2)).getErrorDescription(),
              notEnough + " @" + missing + "2 @");
    // An amount of 0 still prints its line, whereas the error without a Stat below ends after the
    // symbol.
    EXPECT_EQ(Error(Error::NO_RESOURCE, Stat(Stat::RESOURCE, 0)).getErrorDescription(),
              notEnough + " *" + missing + "0 *");
    EXPECT_EQ(Error(Error::NO_SCIENCE).getErrorDescription(), notEnough + " $");

    // The amount of 1 stays out of this text, although a Stat is given.
    const Error actions(Error::NO_FREE_CIVIL_ACTION, Stat(Stat::CIVIL_ACTIONS, 1));
    EXPECT_TRUE(actions.isMissingCivilActions());
    EXPECT_EQ(actions.getErrorDescription(), __("ERROR_NO_FREE_CIVIL_ACTION"));
}

TEST(ErrorTest, NamesThePhaseThatTheMoveNeeds) {
    const TestMatch match;
    // Both errors exist before a phase is set, so a text stored at construction would fail here.
    // The one leader card is sent to the main phase during the political phase and the other way
    // round.
    const Error forCity(Error::BAD_PHASE);
    const Error forCard(Error::BAD_PHASE, TestMatch::card(Card::ID_LEADER_CONQUEROR));
    match->setPhase(Match::POLITICAL_PHASE);
    EXPECT_EQ(forCity.getErrorDescription(), __("ERROR_ACTION_NOT_ALLOWED_IN_POLITICAL_PHASE"));
    EXPECT_EQ(forCard.getErrorDescription(), __("CARD_CAN_ONLY_BE_PLAYED_IN_MAIN_PHASE"));
    match->setPhase(Match::MAIN_PHASE);
    EXPECT_EQ(forCity.getErrorDescription(), __("ERROR_ACTION_NOT_ALLOWED_IN_MAIN_PHASE"));
    EXPECT_EQ(forCard.getErrorDescription(), __("CARD_CAN_ONLY_BE_PLAYED_IN_POLITICAL_PHASE"));
}

} // namespace
} // namespace zelvane::civ
