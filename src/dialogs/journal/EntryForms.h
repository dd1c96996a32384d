// What stands below the ruler of the journal for one move.
#pragma once

namespace engine {
class Node;
}

namespace zelvane::civ {

class JournalAction;
class Screens;

/// A small story in pictures, read from the top: what the move was about, what it cost or brought, and a sign
/// for its kind. Moves with nothing to show leave the slot empty.
void drawEntry(engine::Node& slot, const JournalAction& move, Screens& screens);

} // namespace zelvane::civ
