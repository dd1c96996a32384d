// The shelves of the overview: which cards of the shown civilization lie on them, and how one is drawn.
#pragma once

#include "engine/Node.h"

#include <string>
#include <vector>

namespace zelvane::civ {

class Card;

/// In the order of the tabs, from below.
enum class OverviewPage { City, Colonies, Politics };

/// One plank with a row of cards.
struct Shelf {
    enum class Badge { None, Obsolete, UnderConstruction };
    struct Item {
        Card* card;
        Badge badge = Badge::None;
    };

    std::vector<Item> items;
    /// Translated; it stands in place of the cards when there are none.
    std::string emptyText{};
    /// The picture of the pile in which these cards lie, for events.
    const char* pile = nullptr;
    /// The first card is the civilization's own pact or war, and stands apart from those of the others.
    bool startsWithOwn = false;
};

/// From the top. Prepared events are a secret, so their shelves are there only in the player's own turn.
std::vector<Shelf> readShelves(OverviewPage page);
bool hasCards(OverviewPage page);

/// Its origin belongs on the left edge of the screen, from where it reaches as far as its cards need.
engine::Node* createShelf(const Shelf& shelf);

} // namespace zelvane::civ
