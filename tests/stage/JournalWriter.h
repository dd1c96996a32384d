// Writes into the journal of the running match what no short match would bring about.
#pragma once

#include "game/journal/Journal.h"
#include "game/TestMatch.h"

namespace zelvane::civ {

/// Each entry is one of the present round, with the seat, era and phase that the writer has at that moment.
struct JournalWriter {
    int seat = 0;
    int era = 0;
    int phase = Match::MAIN_PHASE;

    static std::string getId(int seat) { return gameClient->getMatch()->getPlayer(seat)->getId(); }

    /// It has cost one action of each kind, and some of everything else.
    JournalAction& write(AiActionType kind, int cardId = 0) const {
        const auto move = JournalAction::create();
        move->setAction(kind);
        move->setCardId(cardId);
        move->setCivilActionsUsed(1);
        move->setMilitaryActionsUsed(1);
        move->setFoodCost(3);
        move->setResourceCost(12);
        move->setScienceCost(7);
        const auto entry = Entry::create();
        entry->setAction(move);
        entry->setPlayerId(getId(seat));
        entry->setRoundNumber(gameClient->getMatch()->getRoundNumber());
        entry->setEra(era);
        entry->setPhase(phase);
        entry->setYear(1715);
        gameClient->getMatch()->getJournal()->getEntriesRef().push_back(entry);
        return *move;
    }

    /// Played against the next seat, and closed.
    PendingAction& writeAnswered(int cardId, int status) const {
        const auto action = PendingAction::create(TestMatch::card(cardId), status, getId(seat));
        action->setReceiver(getId((seat + 1) % gameClient->getPlayersCount()));
        write(PENDING_ACTION_CLOSED).setPendingAction(action);
        return *action;
    }

    void writeProduction(int corruption, int consumption, int cards, int hunger = 0,
                         bool revolt = false) const {
        JournalAction& end = write(PRODUCTION);
        end.setCorruption(corruption);
        end.setConsumption(consumption);
        end.setMilitaryActionsUsed(cards);
        end.setHunger(hunger);
        end.setRevolution(revolt);
    }
};

} // namespace zelvane::civ
