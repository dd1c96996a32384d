/*
 * Answers yes-or-no and counting questions by reading the game and the open dialogs afresh on each
 * call; nothing is cached, so two calls may differ once the player has acted. Questions about
 * cards, people and goods go to the civilization of the first seat, auction questions to the
 * pending action of the world or to the event dialog. Something absent, such as a technology or an
 * auction, gives false, 0 or -1 instead of an error. The mission scripts combine these answers to
 * choose their next page.
 */
#include "tutorial/Student.h"

#include "dialogs/card/CardDialog.h"
#include "dialogs/event/EventCardDialog.h"
#include "framework/DialogManager.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>
#include <array>

namespace zelvane::civ {

namespace {

constexpr int SEAT = 0;

// Null while nothing is pending. The match and its world are not checked, so both must exist.
const PendingAction* getPendingAction() {
    return gameClient->getMatch()->getWorld()->getPendingAction();
}

} // namespace

// Keeps references to all three, so the dialogs, the set and the civilization must outlive this
// object, and the match must be there before it is made.
Student::Student(const DialogManager& dialogs, const std::set<int>& bookmarksSeen)
    : dialogs(dialogs), bookmarksSeen(bookmarksSeen), civilization(*gameClient->getCivilization(SEAT)) {}

// The screen

bool Student::hasOpen(int dialogTag) const {
    return dialogs.isDialogVisible(dialogTag);
}

// Goes by what is found under the tag, not by visibility as hasOpen does. Scripts also ask this
// while a card dialog is closing. The cast needs both tags to belong to a BigCardDialog.
bool Student::looksAt(int cardId) const {
    return std::ranges::any_of(std::array{CardDialog::TAG, EventCardDialog::TAG}, [&](int tag) {
        const auto* dialog = static_cast<const BigCardDialog*>(dialogs.getByTag(tag));
        return dialog && dialog->getCard()->getCardId() == cardId;
    });
}

bool Student::looksAtOwnCity() const {
    return gameClient->getActivePlayerPos() == SEAT;
}

// Cards

bool Student::holds(int cardId) const {
    return civilization.getCivilHand()->hasCard(cardId) || civilization.getMilitaryHand()->hasCard(cardId);
}

int Student::countCivilCards() const {
    return civilization.getCivilHand()->getSize();
}

// A building technology counts even with no workers on it.
bool Student::owns(int cardId) const {
    return civilization.getBuildingTechByCardId(cardId) || civilization.hasWonder(cardId, false);
}

bool Student::hasColony() const {
    return !civilization.getColonies().empty();
}

// A wonder with no stage completed gives 0, so -1 is what tells "none under construction" from
// "just begun".
int Student::countStages() const {
    const CivTechCard* wonder = civilization.getWonderUnderConstruction();
    return wonder ? wonder->getStagesCompleted() : -1;
}

// People and goods

int Student::countWorkersOn(int cardId) const {
    const CivTechCard* technology = civilization.getBuildingTechByCardId(cardId);
    return technology ? technology->getWorkers() : 0;
}

int Student::countFreeWorkers() const {
    return civilization.getStats().getFreeWorkers();
}

bool Student::hasBoughtWorker() const {
    return civilization.getFreeWorkersCounter() > 0;
}

// Just enough is enough: 2 happy faces against 2 required is no threat, 1 against 2 is.
bool Student::isThreatenedByRevolt() const {
    return civilization.getStatsCounted().getHappy() < civilization.getRequiredHappinessLevel();
}

int Student::countCivilActions() const {
    return civilization.getStats().getFreeCivilActions();
}

int Student::getStrength() const {
    return civilization.getStatsCounted().getAttack();
}

int Student::getNavigation() const {
    return civilization.getStatsCounted().getNavigation();
}

// Politics

bool Student::hasPendingAction() const {
    return getPendingAction() != nullptr;
}

// The 0 lets scripts compare bids without asking first whether an auction runs.
int Student::getHighestBid() const {
    return hasPendingAction() ? getPendingAction()->getMaxBid() : 0;
}

bool Student::offersUnits() const {
    const EventCardDialog* auction = EventCardDialog::find(dialogs);
    return auction && !auction->getSacrificedUnits().empty();
}

bool Student::offersCards() const {
    const EventCardDialog* auction = EventCardDialog::find(dialogs);
    return auction && !auction->getSacrificedDefences().empty();
}

} // namespace zelvane::civ
