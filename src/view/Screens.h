// The dialogs that the table and other dialogs want opened.
#pragma once

#include "engine/Geometry.h"

#include <functional>

namespace zelvane {
class DialogManager;
}

namespace zelvane::civ {

class Card;
class PendingAction;

/// Where a card lay when it was tapped, which decides what can be done with it.
enum class CardOrigin {
    Row,
    Map,
    /// The overview of a civilization.
    Overview,
    Hand,
    /// An icon of the HUD: leader, government, tactic or pact.
    Icon,
    /// A long press in a chooser: only to be looked at.
    Preview
};

/// The dialogs that need to know nothing but the match.
enum class Panel {
    CardRow,
    /// The overview of the shown civilization, on each of its three tabs.
    City,
    Colonies,
    Politics,
    Storage,
    Population,
    Journal,
    /// The choice of the city to look at.
    Cities,
    Hunger,
    Revolt,
    /// The final summary, the winners or the end of the mission, whichever fits.
    Result,
    Pause
};

/// The match screen opens them, and gives each what it needs. Widgets know no dialog, and dialogs know no
/// scene.
class Screens {
public:
    virtual ~Screens() = default;

    /// For the overlays that widgets lay over the table themselves, and to ask what is open.
    virtual DialogManager& getDialogs() = 0;

    /// Shows a card large; it grows from the point `from`. Without one it slides in from the left.
    /// `moved` runs only if a move was made there, after the table has been refreshed; it may be empty.
    virtual void openCard(Card* card, CardOrigin origin, engine::Point from, std::function<void()> moved) = 0;
    /// `closed` may be empty.
    virtual void open(Panel panel, std::function<void()> closed) = 0;
    /// Tells why the rules have just refused a move; nothing if they gave no reason.
    virtual void showRefusal() = 0;
    /// What one of the figures in the rings consists of.
    virtual void showSources(int statId) = 0;
    /// An event, a pact or a fight once more, as the journal keeps it.
    virtual void showAction(PendingAction* action) = 0;
    /// A war that is declared and not yet fought.
    virtual void showWar(Card* war, int attacker, int defender) = 0;
    /// Turns the table to the civilization of another seat.
    virtual void showCity(int seat) = 0;
};

} // namespace zelvane::civ
