// The panels that tell whom an event has hit and how, and what has become of a pact. They have no buttons.
#pragma once

#include "view/kit/Pieces.h"

namespace zelvane::civ {

class Card;
class PendingAction;

/// Whether the event is for one or two civilizations that stand out, and not for all.
bool picksCivilizations(const Card& event);
/// A row for each civilization, two that are compared, or the only one.
void addEventOutcome(engine::Node& panel, const PendingAction& event);
void addPactOutcome(engine::Node& panel, const PendingAction& pact);

/// The round picture of a seat's player, with its colour.
void addAvatar(engine::Node& parent, int seat, const Place& place);

} // namespace zelvane::civ
