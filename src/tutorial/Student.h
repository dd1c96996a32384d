// What the scripts of the missions ask about the person who plays.
#pragma once

#include <set>

namespace zelvane {
class DialogManager;
}

namespace zelvane::civ {

class Civilization;

/// A look at the first seat and its screen at this moment. Every question can be asked at any time; cards
/// are given by their card id.
class Student {
public:
    Student(const DialogManager& dialogs, const std::set<int>& bookmarksSeen);

    // The screen
    bool hasSeen(int bookmark) const { return bookmarksSeen.contains(bookmark); }
    bool hasOpen(int dialogTag) const;
    /// The card is shown large, to be played or as an event.
    bool looksAt(int cardId) const;
    bool looksAtOwnCity() const;

    // Cards
    /// In either hand.
    bool holds(int cardId) const;
    int countCivilCards() const;
    /// A building technology or a finished wonder.
    bool owns(int cardId) const;
    bool hasColony() const;
    /// Of the wonder under construction; -1 without one.
    int countStages() const;

    // People and goods
    int countWorkersOn(int cardId) const;
    int countFreeWorkers() const;
    bool hasBoughtWorker() const;
    bool isThreatenedByRevolt() const;
    int countCivilActions() const;
    int getStrength() const;
    int getNavigation() const;

    // Politics
    bool hasPendingAction() const;
    /// In the auction of a colony.
    int getHighestBid() const;
    bool offersUnits() const;
    bool offersCards() const;

private:
    const DialogManager& dialogs;
    const std::set<int>& bookmarksSeen;
    const Civilization& civilization;
};

} // namespace zelvane::civ
