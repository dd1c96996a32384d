// Cities for the tests of moves and their dialogs.
#pragma once

#include "game/component/TypedCards.h"
#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"

#include <utility>

namespace zelvane::civ {

/// Gives a civilization of the running match what a test needs, free of cost.
class DevelopedCity {
public:
    explicit DevelopedCity(int seat = 0) : seat(seat) {}

    Civilization* operator->() const { return gameClient->getCivilization(seat); }
    static TechCard* technology(int cardId) { return static_cast<TechCard*>(TestMatch::card(cardId)); }

    /// Card ids with their workers. What isn't known yet is developed in this order.
    void employ(std::initializer_list<std::pair<int, int>> workplaces) const {
        for (const auto& [cardId, workers] : workplaces) {
            if (!find(cardId))
                (*this)->addCard(technology(cardId));
            find(cardId)->setWorkers(workers);
        }
        (*this)->recountStats();
    }
    int getWorkers(int cardId) const { return find(cardId)->getWorkers(); }

    void hold(std::initializer_list<int> cardIds) const {
        for (const int cardId : cardIds) {
            Card* card = TestMatch::card(cardId);
            getHandFor(card)->addCard(card);
        }
    }
    bool holds(int cardId) const { return getHandFor(TestMatch::card(cardId))->hasCard(cardId); }

    void setResources(int amount) const {
        (*this)->removeResources((*this)->getResources());
        (*this)->addResources(amount);
    }
    void setPopulation(int people) const {
        (*this)->getStats().addToStat(
            {Stat::POPULATION_BONUS, people - (*this)->getStatsCounted().getPopulation()}, false);
        (*this)->recountStats();
    }

    /// An event or an attack waits for this seat to choose; a raid hits the victim.
    void ask(int cardId, int victim) const {
        Match& match = *gameClient->getMatch();
        auto action = PendingAction::create(TestMatch::card(cardId), 0, match.getPlayer(seat)->getId());
        action->setReceiver(match.getPlayer(victim)->getId());
        action->addPlayerToVector(seat);
        match.getWorld()->addPendingAction(std::move(action));
    }

private:
    CivTechCard* find(int cardId) const {
        CivTechCard* building = (*this)->getBuildingTechByCardId(cardId);
        return building ? building : (*this)->getMilitaryTechByCardId(cardId);
    }
    Hand* getHandFor(const Card* card) const {
        return card->getDeckType() == Card::DECK_CIVIL ? (*this)->getCivilHand() : (*this)->getMilitaryHand();
    }

    int seat;
};

} // namespace zelvane::civ
