// Whether a match that was read from a text is one that could have been played.
#pragma once

namespace zelvane::civ {

class Match;

/// The readers of a text see to its form: members, types, cards and seats that exist. A well-formed text can
/// still tell of a million workers or of a farm among the events, and rules and screens rely on it that no
/// match does. Whatever the game writes itself is plausible.
bool isPlausible(const Match& match);

} // namespace zelvane::civ
