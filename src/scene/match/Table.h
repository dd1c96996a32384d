// What lies below the dialogs of a match: the map, the HUD and the hands.
#pragma once

namespace zelvane::civ {

class Board;
class CivGameScene;
class GameGUI;
class HandSprite;

/// Lays the three widgets on the scene, which holds them, and does what concerns more than one of them.
class Table {
public:
    explicit Table(CivGameScene& scene);

    Board& getBoard() const { return *board; }
    GameGUI& getGui() const { return *gui; }
    HandSprite& getHand() const { return *hand; }

    /// A card of the hand or of the open row is held or flies to its place.
    bool isCardOnItsWay() const;
    /// Closes the hand, also one that was raised above a dialog.
    void putHandAway();
    /// Nothing that the widgets have delayed happens any more.
    void stopActions();

private:
    CivGameScene& scene;
    Board* board;
    GameGUI* gui;
    HandSprite* hand;
};

} // namespace zelvane::civ
