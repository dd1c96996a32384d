/*
 * Writes each request into `asked` and then answers moves at once by calling `done` with
 * `carriesOut`, so both the record and the caller's reaction are there when the call returns.
 */
#include "stage/RecordingTable.h"

#include "game/component/TypedCards.h"

namespace zelvane::civ {

void RecordingTable::record(const std::string& request, const Card* card) {
    asked.push_back(card ? request + " " + std::to_string(card->getCardId()) : request);
}

void RecordingTable::answer(const std::string& request, const Card* card, const Done& done) {
    record(request, card);
    done(carriesOut);
}

void RecordingTable::play(Card* card, PlayChoice choice, Done done) {
    // The recorded line holds only the card id, so the choice is kept apart from it.
    lastChoice = choice;
    answer("play", card, done);
}

void RecordingTable::build(TechCard* technology, Done done) {
    answer("build", technology, done);
}

void RecordingTable::upgrade(TechCard* technology, Done done) {
    answer("upgrade", technology, done);
}

void RecordingTable::destroy(TechCard* technology, Done done) {
    answer("destroy", technology, done);
}

void RecordingTable::buildStages(int stages, Done done) {
    answer("build " + std::to_string(stages) + " stages", nullptr, done);
}

void RecordingTable::showWar(Card* war, int attacker, int defender) {
    record("show " + std::to_string(attacker) + " against " + std::to_string(defender) + " in war", war);
}

void RecordingTable::refreshTable(MapEffect, std::function<void()> shown) {
    record("refresh");
    // Callers may pass no callback, and calling an empty `std::function` would throw.
    if (shown)
        shown();
}

} // namespace zelvane::civ
