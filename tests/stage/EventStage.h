// The match screen in a political phase, with whatever event a test wants to take place.
#pragma once

#include "dialogs/event/EventCardDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "game/rules/Brain.h"
#include "game/world/World.h"
#include "stage/DevelopedCity.h"
#include "stage/MatchStage.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

/// The first seat is on turn and plays the event. `Base` is `MatchStage` or `MatchSheet`.
template <class Base>
class EventStage : public Base {
protected:
    using Preparation = std::function<void()>;

    /// The text of a match in its first political phase, after `prepare` has changed it.
    static std::string createMatch(const std::vector<int>& seats, const Preparation& prepare = nullptr) {
        const TestMatch prepared(seats, 1);
        prepared.playToPolitics();
        if (prepare)
            prepare();
        return prepared->saveToString();
    }
    void startPolitics(const std::vector<int>& seats, const Preparation& prepare = nullptr) {
        this->startSaved(createMatch(seats, prepare));
    }

    /// Makes it the only present event.
    static void putOnPile(int cardId) { Base::match().getWorld()->setPresentEvents({Base::card(cardId)}); }
    /// Lets the event take place, and its dialog come to rest.
    void play(int cardId) {
        putOnPile(cardId);
        Base::scene().resolveLastEvent(nullptr);
        this->waitUntilIdle();
    }
    /// Taps, waits for what follows, and takes the device over when it is handed on.
    void answer(const std::string& nameOrCaption) {
        this->tap(nameOrCaption);
        this->waitUntilIdle();
        if (this->isOpen(CurrentPlayerDialog::TAG))
            back();
    }
    void back() {
        this->pressBack();
        this->waitUntilIdle();
    }

    static PendingAction* pending() { return Base::match().getWorld()->getPendingAction(); }
    EventCardDialog* dialog() const { return EventCardDialog::find(*this->dialogs); }
    std::vector<std::string> getPanelTexts() const { return this->getTexts(dialog()->getRightPart()); }

    static void giveWonders(int seat, std::initializer_list<int> cardIds) {
        for (const int cardId : cardIds)
            Base::civilization(seat).addWonderCard(Base::card(cardId), Base::card(cardId)->getStagesCount());
    }
    static void giveColonies(int seat, std::initializer_list<int> cardIds) {
        for (const int cardId : cardIds)
            Base::civilization(seat).addColonyCard(Base::card(cardId), false);
    }
    static void dismissFreeWorkers(int seat) {
        Civilization& city = Base::civilization(seat);
        city.sacrificeFreeWorkers(city.getStats().getFreeWorkers());
    }
};

} // namespace zelvane::civ
