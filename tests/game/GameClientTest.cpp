// Whose turn it is, and the host that comes and goes.
#include "game/GameClient.h"

#include "game/ai/ComputerMatch.h"

#include <memory>

namespace zelvane::civ {
namespace {

// Seat 0 holds the turn in every row, so the rows that show seat 1 are the ones that expect
// isOnTurn to be false.
TEST(GameClientTest, TheMeaningsOfWhoseTurnItIs) {
    const struct {
        const char* what;
        int shown, shownType, otherType;
        bool isOnTurn, isPlayedHere, isOwnView;
    } cases[] = {
        {"the person on turn", 0, Player::LOCAL, Player::LOCAL, true, true, true},
        {"a neighbour at this device", 1, Player::LOCAL, Player::LOCAL, false, true, false},
        {"a computer player on turn", 0, Player::COMPUTER, Player::LOCAL, true, false, true},
        {"an online opponent on turn", 0, Player::ONLINE, Player::LOCAL, true, false, false},
        {"the own city while that one moves", 1, Player::LOCAL, Player::ONLINE, false, true, true},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.what);
        const PoliticalMatch match{1, 1};
        // Resolving this event leaves a question open. The combined check below depends on it, for
        // without a question canShownSeatAnswer is false even for the person on turn.
        match.brain()->resolveEvent(match.player(0), nullptr, match.card(Card::ID_DEVELOPMENT_OF_MARKETS));
        match.player(each.shown)->setType(each.shownType);
        match.player(1 - each.shown)->setType(each.otherType);
        gameClient->setActivePlayerPos(each.shown);
        EXPECT_EQ(gameClient->canShownSeatMove(), each.isOnTurn);
        EXPECT_EQ(gameClient->isShownSeatPlayedHere(), each.isPlayedHere);
        EXPECT_EQ(gameClient->isOwnView(), each.isOwnView);
        EXPECT_EQ(gameClient->canShownSeatAnswer(), each.isOnTurn && each.isPlayedHere);

        // The end of the match takes away the right to move but not the turn itself, so the two
        // calls must differ here for a seat on turn.
        match->setStatus(Match::STATUS_ENDED);
        EXPECT_EQ(gameClient->isShownSeatOnTurn(), each.isOnTurn);
        EXPECT_FALSE(gameClient->canShownSeatMove());
    }
}

TEST(GameClientTest, NobodyAnswersDuringAHandOver) {
    const PoliticalMatch match{3, 1};
    EXPECT_FALSE(gameClient->canShownSeatAnswer()) << "nothing is asked";
    ASSERT_TRUE(match.attack(1, Card::ID_ENSLAVE));
    EXPECT_FALSE(gameClient->canShownSeatAnswer()) << "the attacker is still on turn";
    // Showing a seat and putting it on turn are separate steps: after this call the defender is
    // seen but may not answer yet, and only putOnTurn(1) completes the hand-over.
    gameClient->setActivePlayerPos(1);
    EXPECT_FALSE(gameClient->canShownSeatAnswer()) << "the defender is only shown";
    match.putOnTurn(1);
    EXPECT_TRUE(gameClient->canShownSeatAnswer());
}

struct IdleHost : MatchHost {
    void addTurnAction() override {}
    void endPhase() override {}
    void resolveLastEvent(Card*) override {}
    void refresh(std::function<void()>) override {}
    void forgetWarnings() override {}
};

TEST(GameClientTest, AHostThatEndsIsForgottenAndTheMatchGoesOnWithout) {
    ComputerMatch match{1, 1};
    auto older = std::make_unique<IdleHost>();
    auto host = std::make_unique<IdleHost>();
    gameClient->setGameScene(host.get());
    // The older host ends after the newer one was registered, so its end must leave the registered
    // pointer alone. Only the end of the registered host sets it to null.
    older.reset();
    EXPECT_EQ(gameClient->getGameScene(), host.get());
    host.reset();
    ASSERT_EQ(gameClient->getGameScene(), nullptr);

    match->setPhase(Match::MAIN_PHASE);
    match.move();
    EXPECT_GT(match->getActionNumber(), 0);
    EXPECT_TRUE(match->takeMainPhase({}));
}

} // namespace
} // namespace zelvane::civ
