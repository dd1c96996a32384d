// The base of everything that pops up over a screen.
#pragma once

#include "engine/Button.h"
#include "engine/Layout.h"
#include "engine/Sprite.h"

#include <functional>

namespace zelvane {

class DialogManager;

/// The picture that a dialog lays over the whole screen.
enum class DialogBackground {
    None = 0,
    /// Dims the screen.
    Dim = 1,
    Plain = 2,
    Dark = 3,
    /// For errors.
    Red = 4,
    Green = 5
};

/// Covers the screen with its background and keeps every touch that none of its own widgets takes. It slides
/// in from above and out again; the dialog manager of its screen shows, hides and removes it. At most one
/// dialog of a tag is open at a time. On its way out nothing in it can be touched, so a handler that closes
/// the dialog runs once.
///
/// A dialog class has a static `create` that ends with `engine::createNode<Itself>(…)`, an `init` that calls
/// its base first and then adds its content, and a tag of its own.
class Dialog : public engine::Layout {
public:
    // The names of the frame's buttons, by which lessons and tests find them.
    static constexpr const char* CLOSE_BUTTON = "close";
    static constexpr const char* HELP_BUTTON = "help";

    Dialog(DialogManager* dialogManager, DialogBackground background, bool hasCloseButton);
    bool init() override;

    virtual int getDialogTag() const = 0;
    /// Whether it tells of something outside the game, like an invitation. The game neither covers nor closes
    /// such a dialog; only the player does.
    virtual bool isFromOutside() const { return false; }
    DialogManager* getDialogManager() const { return dialogManager; }
    /// Whether the dialog is on its way out; it never comes back.
    bool getHiding() const { return hiding; }
    /// Runs when the dialog has closed without reporting a result of its own.
    void setCallbackCancel(std::function<void()> callback) { callbackCancel = std::move(callback); }
    /// What was decided counts no more, as if the dialog had been closed without an answer.
    void forgetDecision() { decision = nullptr; }

    /// Shows the dialog through its manager, unless one with its tag is still there.
    void open(std::function<void()> shown = nullptr);
    /// Hides the dialog through its manager.
    void close();

    /// The close button, null when the dialog has none.
    engine::Button* getX() const { return x; }

    // The two movements, for the dialog manager. An override that moves otherwise calls the four steps below
    // at the same moments.
    virtual void show(std::function<void()> shown);
    virtual void hide(std::function<void()> hidden);

    // All touches that come through to the dialog itself.
    bool onTouchBegan(const engine::Touch&) override { return true; }
    void onTouchMoved(const engine::Touch&) override {}
    void onTouchEnded(const engine::Touch&) override {}
    void onTouchCancelled(const engine::Touch&) override {}

protected:
    /// Closes the dialog with a result: when it has gone, `report`, which may be empty, runs in place of the
    /// cancel callback.
    void decide(std::function<void()> report);

    // The steps of showing and hiding. An override calls its base, unless it reports a result itself.
    virtual void onShowStart();
    virtual void onShowEnd() {}
    virtual void onCloseStart();
    /// Reports what was decided, or runs the cancel callback.
    virtual void onCloseEnd();

    // Buttons of the frame
    /// Where the close button stands, but for 10 points to the left.
    virtual engine::Point getCloseButtonPosition() const;
    /// The close button was tapped.
    virtual void closeButtonCallback(engine::Node* sender);
    /// The help button was tapped.
    virtual void showHelp() {}
    /// For dialogs without a help page.
    void removeHelpButton();
    /// Makes the close button for a dialog that places it on a panel of its own; the caller adds it.
    engine::Button* createCloseButton();

    /// Nothing in the dialog can be touched until the returned node is removed.
    engine::Node* shutOutTouches();

    /// The background; an empty sprite when there is none.
    engine::Sprite* getBgOpacity() const { return bgOpacity; }
    engine::Button* getHelpButton() const { return helpButton; }
    DialogBackground getBgType() const { return background; }

private:
    DialogManager* dialogManager;
    DialogBackground background;
    bool hasCloseButton;
    bool hiding = false;
    std::function<void()> decision;
    std::function<void()> callbackCancel;
    engine::Sprite* bgOpacity = nullptr;
    engine::Button* x = nullptr;
    engine::Button* helpButton = nullptr;
};

} // namespace zelvane
