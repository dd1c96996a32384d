// The overview of a civilization: all its cards that have no place on the map.
#pragma once

#include "dialogs/overview/Shelves.h"
#include "framework/Dialog.h"
#include "view/card/SpriteCard.h"

#include <functional>
#include <vector>

namespace zelvane {
class Tab;
}

namespace zelvane::civ {

class Screens;

/// Up to three shelves slide in from the left, and a panel with the tabs of the three pages from the right;
/// beside it the decks and the piles of events tell what is still to come. It is always about the shown
/// civilization, and changes nothing: a tap opens a card, and moves are made there.
class CivDialog : public Dialog {
public:
    static constexpr int TAG = 1222;

    /// `namesSwitched` is for the small cards outside the dialog, which follow the same setting.
    static CivDialog* create(Screens& screens, OverviewPage page, std::function<void()> namesSwitched) {
        return engine::createNode<CivDialog>(screens, page, std::move(namesSwitched));
    }

    CivDialog(Screens& screens, OverviewPage page, std::function<void()> namesSwitched);
    bool init() override;
    int getDialogTag() const override { return TAG; }
    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;

    bool onTouchBegan(const engine::Touch& touch) override;
    void onTouchEnded(const engine::Touch& touch) override;
    void onTouchCancelled(const engine::Touch& touch) override;

private:
    void addSidePanel();
    void addTab(OverviewPage tabPage);
    void addDecks();

    void turnTo(OverviewPage next);
    void markTab();
    /// Anew, as the match has them now, at this distance from the left edge of the screen.
    void layShelves(float x);
    /// One after the other. Answers how long that takes.
    float slideShelvesTo(float x);

    /// Null unless the finger holds a card.
    engine::RefPtr<SpriteCard> letGo();
    void onCardMoveMade();

    Screens& screens;
    OverviewPage page;
    std::function<void()> namesSwitched;

    engine::Node* shelves = nullptr;
    engine::Node* sidePanel = nullptr;
    engine::Node* decks = nullptr;
    /// By page.
    std::vector<Tab*> tabs;
    engine::RefPtr<SpriteCard> touchedCard;
};

} // namespace zelvane::civ
