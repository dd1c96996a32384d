// A match without a window, for all tests of the game.
#pragma once

#include "engine/Ref.h"
#include "framework/CivPersistentData.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchHost.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/world/World.h"

#include <algorithm>
#include <cstdlib>
#include <ostream>
#include <stdexcept>
#include <vector>

namespace zelvane::civ {

/// A test that fails names the refusal.
inline std::ostream& operator<<(std::ostream& stream, Error::Code code) {
    return stream << (code == Error::Code() ? "no error" : Error(code).getErrorKey());
}

/// Sets up `gameClient` with a new match, always the same one for the same seed, and cleans up after it. As
/// its host it shows nothing and counts what it was asked for. All seats are people on this device unless a
/// test says otherwise.
class TestMatch : public MatchHost {
public:
    static constexpr int FREE_MATCH = -1;

    explicit TestMatch(int seats = 2, long seed = 1, int missionId = FREE_MATCH, int computers = 0)
        : TestMatch(getSeatTypes(seats, computers), seed, missionId) {}
    /// With the type of the player at each seat.
    explicit TestMatch(const std::vector<int>& seatTypes, long seed, int missionId = FREE_MATCH) {
        if (std::ranges::count(seatTypes, int(Player::COMPUTER)) == std::ssize(seatTypes))
            throw std::invalid_argument("A match needs a person: among computer players it is called off");
        srand48(seed);
        const int seats = int(seatTypes.size());
        for (int seat = 0; seat < Match::MAX_PLAYERS; ++seat) {
            CivPersistentData::setPlayerType(seat, seat < seats ? seatTypes[seat] : Player::COMPUTER);
            CivPersistentData::setPlayerIndex(seat, seat < seats ? seat : -1);
        }
        gameClient = nullptr;
        gameClient = GameClient::create(this, seats);
        const auto match = Match::create(missionId);
        gameClient->setMatch(match);
        match->initialize();
    }
    ~TestMatch() override {
        gameClient = nullptr;
        engine::AutoreleasePool::drain();
    }
    TestMatch(const TestMatch&) = delete;
    TestMatch& operator=(const TestMatch&) = delete;

    Match* operator->() const { return gameClient->getMatch(); }
    Match& operator*() const { return *gameClient->getMatch(); }
    World* world() const { return gameClient->getMatch()->getWorld(); }
    Brain* brain() const { return gameClient->getBrain(); }
    Player* player(int seat) const { return gameClient->getMatch()->getPlayer(seat); }
    Player* onTurn() const { return gameClient->getMatch()->getCurrentPlayer(); }
    Civilization* civilization(int seat) const { return player(seat)->getCivilization(); }
    /// The first copy of a card.
    static Card* card(int cardId) { return gameClient->getCardByCardIdDeckNr(cardId, 1); }

    /// Why the last check refused, 0 when there is nothing to tell.
    Error::Code error() const {
        return Error::Code(brain()->getError() ? brain()->getError()->getCode() : 0);
    }

    /// Ends main phases until the players have their first political phase.
    void playToPolitics() const {
        while (gameClient->getMatch()->getPhase() == Match::MAIN_PHASE)
            gameClient->getMatch()->takeMainPhase({});
    }

    // What the game asks of its host
    int recordedMoves = 0;
    void addTurnAction() override { ++recordedMoves; }
    void endPhase() override {}
    void resolveLastEvent(Card*) override {}
    void refresh(std::function<void()> shown) override {
        if (shown)
            shown();
    }
    void forgetWarnings() override {}

private:
    /// People first, then computer players.
    static std::vector<int> getSeatTypes(int seats, int computers) {
        std::vector<int> types(seats - computers, Player::LOCAL);
        types.resize(seats, Player::COMPUTER);
        return types;
    }
};

} // namespace zelvane::civ
