// Whole matches without a window: computer players and people who play by chance take their turns until the
// match ends.
#pragma once

#include "game/ai/AiPlayer.h"
#include "game/MatchEnd.h"
#include "game/Person.h"
#include "game/PhaseEnd.h"
#include "game/TestMatch.h"

#include <stdexcept>
#include <vector>

namespace zelvane::civ {

/// Ends phases as the match screen does, but leaves the start of the next computer move to `playPhase`, so
/// that a caller can look at the match between two phases.
class PlayedMatch : public TestMatch {
public:
    /// Who sits at a seat; a number from 1 to 5 is a computer player of that level.
    enum Seat { QUIET_PERSON = -1, PLAYFUL_PERSON = 0, LOWEST_LEVEL = 1, HIGHEST_LEVEL = 5 };

    PlayedMatch(const std::vector<int>& seats, long seed)
        : TestMatch(getSeatTypes(seats), seed), seats(seats) {
        for (int seat = 0; seat < int(seats.size()); ++seat)
            if (seats[seat] >= LOWEST_LEVEL)
                static_cast<AiPlayer*>(player(seat))->setDifficult(seats[seat]);
        startPhase();
    }

    /// Lets the player on turn play and end the phase, or answer the action that waits for it. A match that
    /// ends is brought to its final score.
    void playPhase() {
        handOvers = 0;
        if ((*this)->getCurrentPlayer()->getType() == Player::COMPUTER)
            static_cast<AiPlayer*>((*this)->getCurrentPlayer())->doMove();
        else
            playPerson();
        if (handOvers != 1)
            throw std::logic_error("the phase was handed over " + std::to_string(handOvers) + " times");
        engine::AutoreleasePool::drain();
        if ((*this)->isEnded() && !(*this)->isCanceled()) {
            MatchEnd::resolveAllEvents();
            MatchEnd::recordWinners();
        }
    }

    void playRounds(int rounds) {
        while (!(*this)->isEnded() && (*this)->getRoundNumber() < rounds)
            playPhase();
    }
    void play() {
        while (!(*this)->isEnded())
            playPhase();
    }

    /// Puts a match in the place of the present one that was read from the text of this one.
    void reload() {
        const std::string text = (*this)->saveToString();
        const auto copy = Match::create(text);
        if (!copy || copy->saveToString() != text)
            throw std::logic_error("the match isn't the same after saving and loading");
        gameClient->setMatch(copy);
    }

    // What the game asks of its host
    void endPhase() override {
        // A computer player at war comes back here once the attack has begun.
        beforeHandOver();
        if (!(*this)->isEnded() && PhaseEnd(**this).handOverComputer())
            startPhase();
    }
    void resolveLastEvent(Card* event) override {
        brain()->resolveLastEvent((*this)->getCurrentPlayer(), event);
    }

protected:
    /// The next player is on turn.
    virtual void startPhase() {
        ++handOvers;
        if ((*this)->getCurrentPlayer()->getType() != Player::COMPUTER)
            gameClient->setActivePlayerPos((*this)->getCurrentPlayerPos());
    }
    /// The player on turn has made all moves.
    virtual void beforeHandOver() {}
    /// The waiting action asks a person.
    virtual void answer(const Person& person) { person.answer(); }
    /// A playful person tries a move; false when the rules refuse it. The match may be another one
    /// afterwards.
    virtual bool tryMove(const Person& person) {
        return (*this)->getPhase() == Match::MAIN_PHASE ? Person::makeCivilMove()
                                                        : person.makePoliticalMove();
    }

private:
    static std::vector<int> getSeatTypes(const std::vector<int>& seats) {
        std::vector<int> types;
        for (const int seat : seats)
            types.push_back(seat >= LOWEST_LEVEL ? Player::COMPUTER : Player::LOCAL);
        return types;
    }

    void playPerson() {
        const bool playful = seats[(*this)->getCurrentPlayerPos()] == PLAYFUL_PERSON;
        const Person person(playful);
        const int mostTries = (*this)->getPhase() == Match::MAIN_PHASE ? 60 : 10;
        if (playful && !world()->getPendingAction())
            for (int tries = int(lrand48() % mostTries); tries > 0 && isFreeToMove(); --tries)
                tryMove(person);
        while (!endPhaseOf(person)) {
        }
    }
    bool isFreeToMove() const {
        return (*this)->getCurrentPlayer()->isPlaying() && !world()->getPendingAction();
    }

    /// Does the next thing that is due before the phase can end; true when it has ended.
    bool endPhaseOf(const Person& person) {
        Match& match = **this;
        Civilization* civilization = match.getCurrentPlayer()->getCivilization();
        PendingAction* action = world()->getPendingAction();
        const bool isShown =
            action && (action->hasPlayers() ? action->getFirstPlayerPos() == match.getCurrentPlayerPos()
                                            : action->getOwner() == match.getCurrentPlayer()->getId());
        if (isShown)
            action->markSeen();

        const PhaseEnd end(match);
        std::vector<int> discards;
        switch (end.findDuty()) {
        case PhaseEnd::FIGHT_WAR:
            person.attack();
            return false;
        case PhaseEnd::ANSWER_ACTION:
            answer(person);
            return false;
        case PhaseEnd::DISCARD_CIVIL_CARDS:
            discards = person.pickDiscards(*civilization->getCivilHand(), civilization->getMaxHandSize(true));
            break;
        case PhaseEnd::DISCARD_MILITARY_CARDS:
            discards =
                person.pickDiscards(*civilization->getMilitaryHand(), civilization->getMaxHandSize(false));
            break;
        case PhaseEnd::NONE:
        case PhaseEnd::REFUSED:
            break;
        }
        beforeHandOver();
        if (!end.handOver(discards))
            throw std::logic_error("the phase of a person can't end");
        startPhase();
        return true;
    }

    std::vector<int> seats;
    int handOvers = 0;
};

} // namespace zelvane::civ
