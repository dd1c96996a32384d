// Plays whole matches by chance, so that tests and benchmarks meet rich, late states of the game.
#pragma once

#include "game/component/Card.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "game/world/Track.h"

#include <vector>

namespace zelvane::civ {

/// Every player takes cards, puts them into play and employs people at random, free of cost and without
/// asking the rules: this is about what the state of a match does with cards, not about good play. Draws from
/// `lrand48`.
class GrowingMatch : public TestMatch {
public:
    using TestMatch::TestMatch;

    /// Plays and ends the current phase.
    void playPhase() {
        Match& match = **this;
        Civilization& civilization = *match.getCurrentPlayer()->getCivilization();
        if (match.getPhase() == Match::MAIN_PHASE) {
            takeCards(civilization);
            employ(civilization);
            // Cards and workers were changed directly on the civilization, so its figures are
            // counted anew before the phase is ended.
            civilization.recountStats();
            match.takeMainPhase({});
        } else {
            playMilitaryCards(civilization);
            resolveEvent();
            civilization.recountStats();
            match.takePoliticalPhase(getSurplus(civilization));
        }
    }

    // Plays until the round counter reaches the given number or the match ends sooner. A match
    // that is already that far is left as it is.
    void playRounds(int rounds) {
        while (!(*this)->isEnded() && (*this)->getRoundNumber() < rounds)
            playPhase();
    }

private:
    // True in about one of oneIn calls, so isLucky(4) holds for a quarter of them. The argument
    // must not be 0, because it is the divisor.
    static bool isLucky(int oneIn) { return lrand48() % oneIn == 0; }

    void takeCards(Civilization& civilization) const {
        Track& track = *world()->getTrack();
        for (int place = 0; place < Track::LENGTH; ++place) {
            Card* card = track.getCardByPos(place);
            // The draw comes after the test for an empty place, so an empty place uses up no
            // random number.
            if (!card || !isLucky(4) || civilization.hasCard(card))
                continue;
            const int kind = card->getKind();
            // Asked before the card is removed, so that a second wonder simply stays on the row.
            if (kind == Card::KIND_WONDER && civilization.getWonderUnderConstruction())
                continue;
            // The card leaves the row before it goes anywhere else, so that it never lies in two
            // places.
            track.removeCard(place);
            if (kind == Card::KIND_WONDER) {
                civilization.addWonderCard(card, 0);
            } else if (kind == Card::KIND_ACTION || isLucky(4)) {
                // Action cards come here without a draw. Of the other kinds, wonders aside, about
                // one in four does, and the rest go straight into play.
                civilization.getCivilHand()->addCard(card);
                civilization.getCivilHand()->markAsFresh(*card);
            } else {
                civilization.addCard(card);
            }
        }
    }

    static void employ(Civilization& civilization) {
        if (isLucky(2))
            civilization.addFreeWorker();
        // Free workers are asked for again at each technology, because the unit or building placed
        // before may have taken the last one.
        for (const auto* techs : {&civilization.getBuildingTechs(), &civilization.getMilitaryTechs()})
            for (const auto& tech : *techs)
                if (civilization.getStats().hasFreeWorker() && isLucky(4)) {
                    const auto* card = static_cast<const TechCard*>(tech->getCard());
                    if (card->getKind() == Card::KIND_MILITARY)
                        civilization.addUnit(card);
                    else
                        civilization.addBuilding(card);
                }
        // A wonder grows by one stage in each main phase, without using a worker or a draw.
        if (CivTechCard* wonder = civilization.getWonderUnderConstruction())
            wonder->setStagesCompleted(wonder->getStagesCompleted() + 1);
    }

    void playMilitaryCards(Civilization& civilization) const {
        Match& match = **this;
        const int seat = match.getCurrentPlayerPos();
        const int other = match.getNextPlayingPlayer(seat);
        // A copy, because removing a played card at the end of the loop changes the hand that is
        // being walked through.
        const std::map<int, Card*> hand = civilization.getMilitaryHand()->getCards();
        for (const auto& [position, card] : hand) {
            if (!isLucky(3))
                continue;
            switch (card->getKind()) {
            case Card::KIND_TACTIC:
                civilization.createTactic(static_cast<TacticCard*>(card));
                break;
            case Card::KIND_COLONY:
                civilization.addColonyCard(card, true);
                break;
            case Card::KIND_EVENT:
                world()->addFutureEvent(card, &civilization);
                break;
            case Card::KIND_PACT:
                // This continue belongs to the loop, not to the switch: it skips the removal
                // below, so a pact that can't be made stays in the hand. The next playing seat
                // equals the own one when nobody else is left.
                if (civilization.hasMyPact() || other == seat)
                    continue;
                civilization.addPact(static_cast<PactCard*>(card), seat, isLucky(2),
                                     match.getPlayer(other)->getCivilization(), other);
                break;
            case Card::KIND_WAR:
                if (civilization.hasMyWar() || other == seat)
                    continue;
                civilization.addWar(static_cast<WarCard*>(card), seat,
                                    match.getPlayer(other)->getCivilization(), other, match.getTurnNumber());
                break;
            default:
                continue;
            }
            civilization.getMilitaryHand()->removeCard(card);
        }
    }

    // Handles at most one event in a political phase. Once no present event is left, the phase is
    // spent on switching the events instead.
    void resolveEvent() const {
        if (Card* event = world()->getLastPresentEvent())
            world()->resolvePresentEvent(event);
        else
            world()->switchEvents();
    }

    /// What the military hand holds above its limit.
    static std::vector<int> getSurplus(const Civilization& civilization) {
        std::vector<int> surplus;
        for (const auto& [position, card] : civilization.getMilitaryHand()->getCards())
            surplus.push_back(card->getId());
        // With five cards and a limit of 3, the first three ids by hand position are erased and
        // the last two returned. A negative limit counts as 0, and a hand within its limit gives
        // an empty list.
        const int limit = std::max(civilization.getMaxMilitaryCards(), 0);
        surplus.erase(surplus.begin(),
                      surplus.begin() + std::min<std::ptrdiff_t>(limit, std::ssize(surplus)));
        return surplus;
    }
};

} // namespace zelvane::civ
