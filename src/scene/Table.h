// What lies below the dialogs of a match: the map, the HUD and the hands.
#pragma once

#include "view/PlayerMoves.h"

#include <functional>

namespace zelvane::civ {

class CivGameScene;

/// Lays the widgets on the scene and does with them what the flow of turns needs. Every `then` may be empty.
class Table {
public:
    using Step = std::function<void()>;

    explicit Table(CivGameScene& scene);

    // Showing the match
    void refresh(MapEffect effect, Step then);
    /// Without movements, so that one computer follows the other without a wait.
    void refreshAtOnce(Step then);
    /// Hunger and unrest may be warned of again.
    void forgetWarnings();
    /// The next refresh shows the city of another player, so nothing in it is new.
    void expectNextPlayer();

    // The hands
    bool isHandOpen() const;
    /// A card is being dragged or flies to its place.
    bool isCardOnItsWay() const;
    void openMilitaryHand(Step then);
    void closeHand(Step then = nullptr);
    /// Also takes it back from a chooser.
    void putHandAway();
    /// Darkens the table below the hand while the phase ends, or no longer.
    void setEndingTurn(bool ending);
    void showDrawnCards(Step then);

    // Interrupting
    void cancelDrags();
    void stopFireworks();
    void stopActions();

private:
    CivGameScene& scene;
};

} // namespace zelvane::civ
