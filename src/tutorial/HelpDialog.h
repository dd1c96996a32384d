// One page of a lesson, laid over the table or over another dialog.
#pragma once

#include "framework/Dialog.h"
#include "tutorial/Page.h"
#include "tutorial/Spotlight.h"

#include <functional>
#include <string>

namespace zelvane::civ {

class Card;
class HandSprite;
class PageView;

/// Keeps every touch from the game but those that its page allows. It looks for its things anew in every
/// frame, so they may move, come late or be replaced. While another dialog lies above it, or a card of the
/// row is in the air, the page is hidden and nothing is raised. It closes at once, so that the next page can
/// open; only its picture fades.
class HelpDialog : public Dialog {
public:
    static constexpr int TAG = 996188;

    /// `buttonTapped` runs at most once.
    static HelpDialog* create(DialogManager* dialogManager, const Page& page, HandSprite& hand,
                              std::function<void()> buttonTapped) {
        return engine::createNode<HelpDialog>(dialogManager, page, hand, std::move(buttonTapped));
    }
    /// The one that is open, or null.
    static HelpDialog* find(const DialogManager& dialogs);

    HelpDialog(DialogManager* dialogManager, const Page& page, HandSprite& hand,
               std::function<void()> buttonTapped);
    bool init() override;
    int getDialogTag() const override { return TAG; }
    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;
    bool onTouchBegan(const engine::Touch& touch) override;

    /// Does at once what the next frame would do, so that no touch comes in between.
    void keepUp();

    const Page& getPage() const { return page; }
    /// What the page wants touched, or null.
    engine::Node* findTarget() const;

private:
    void setInFront(bool value);
    void raiseThings();
    engine::Node* findThing(const std::string& name) const;
    Card* findCardInHand() const;
    void arrangeHand();
    void askFavour(bool isWanted);

    const Page& page;
    HandSprite& hand;
    std::function<void()> buttonTapped;
    /// The dialog that the page is about; null over the bare table.
    engine::RefPtr<Dialog> below;
    PageView* view = nullptr;
    Spotlight spotlight;
    bool isInFront = false;
};

} // namespace zelvane::civ
