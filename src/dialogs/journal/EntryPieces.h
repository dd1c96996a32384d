// The pieces of which the entries of the journal are made.
#pragma once

#include "view/kit/Pieces.h"

#include <functional>

namespace zelvane::civ {

class Card;
class JournalAction;
class Screens;

/// An entry while it is drawn.
struct Story {
    /// Places count from the middle of its lower edge.
    engine::Node& slot;
    const JournalAction& move;
    /// What the move is about; null when that is no card of this match.
    Card* card;
    Screens& screens;
};

/// Draws one thing that a story tells, or nothing when the story doesn't have it.
using Piece = std::function<void(const Story&, const Place&)>;

/// The picture of a player; null for a seat that the match doesn't have.
engine::Node* addJournalAvatar(engine::Node& parent, int seat, const Place& place);

namespace pieces {

// The same in every story
/// The text is translated when it is drawn.
Piece text(const char* key);
Piece picture(const char* file);
Piece number(const char* signs);
/// It points to the right.
void arrow(const Story& story, const Place& place);

// The card
void smallCard(const Story& story, const Place& place);
void cardName(const Story& story, const Place& place);
void emblem(const Story& story, const Place& place);
void upgradeEmblem(const Story& story, const Place& place);
Piece emblemOf(int cardId);
void army(const Story& story, const Place& place);

// People
void worker(const Story& story, const Place& place);
void formerWorker(const Story& story, const Place& place);
void newCitizen(const Story& story, const Place& place);

// Prices and gains
void foodCost(const Story& story, const Place& place);
void resourceCost(const Story& story, const Place& place);
void scienceCost(const Story& story, const Place& place);
void bonus(const Story& story, const Place& place);
void stages(const Story& story, const Place& place);

// The end of a turn
void corruption(const Story& story, const Place& place);
void consumption(const Story& story, const Place& place);
void lostCulture(const Story& story, const Place& place);
void drawnCards(const Story& story, const Place& place);

// Between players
/// The one who began it and the other one. Who hasn't won a fight, or has declined a pact, is dimmed.
void rivals(const Story& story, const Place& place);
void colonist(const Story& story, const Place& place);
/// Opens the action or the declared war once more.
void loupe(const Story& story, const Place& place);
void leaver(const Story& story, const Place& place);
void leaverName(const Story& story, const Place& place);
void winners(const Story& story, const Place& place);

} // namespace pieces

} // namespace zelvane::civ
