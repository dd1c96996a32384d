/*
 * Builds the frame of a dialog and runs it from opening to its result. open and close only ask the
 * dialog manager, which calls show and hide; these move the dialog and call the onShow and onClose
 * steps at fixed moments. decide stores a result before it closes, and onCloseEnd runs that
 * result, or else the cancel callback, once the slide-out is over. The tag set in init is what
 * close uses to name the dialog to the manager, so init must have run before.
 */
#include "framework/Dialog.h"

#include "engine/Director.h"
#include "framework/DialogManager.h"
#include "framework/ScreenScale.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"

#include <limits>
#include <string>

namespace zelvane {

namespace {

// As long as the two movements of show or hide together, 0.25 + 0.1 seconds, so the fade and the
// slide end at the same time.
constexpr float FADE_SECONDS = 0.35f;
constexpr int BUTTON_Z = 5;

// Plain takes the default branch. None would too, but init doesn't ask for a picture in that case.
std::string getPicture(DialogBackground background) {
    switch (background) {
    case DialogBackground::Dim:
        return "bg_opacity.png";
    case DialogBackground::Dark:
        return "bg_dialog_dark.png";
    case DialogBackground::Red:
        return "bg_dialog_red.png";
    case DialogBackground::Green:
        return "bg_dialog_green.png";
    default:
        return "bg_dialog.png";
    }
}

/// Reaches far beyond the screen, so that no edge shows while the dialog slides.
engine::Rect getBackdropArea() {
    const engine::Size visible = getRealVisibleSize();
    return {0, 0, visible.width + 200 * getScaleRatio(), 3 * visible.height};
}

} // namespace

Dialog::Dialog(DialogManager* dialogManager, DialogBackground background, bool hasCloseButton)
    : dialogManager(dialogManager), background(background), hasCloseButton(hasCloseButton) {}

bool Dialog::init() {
    if (!Layout::init())
        return false;
    const float r = getScaleRatio();
    const engine::Size visible = getRealVisibleSize();
    const engine::Point origin = getVisibleOrigin();

    // Made even without a background, so that positioning and fading need no null check.
    bgOpacity = engine::Sprite::create();
    if (background != DialogBackground::None)
        bgOpacity->initWithFile(getPicture(background), getBackdropArea());
    bgOpacity->setPosition(origin.x + visible.width / 2 - 50 * r, origin.y);
    // Starts invisible, because onShowStart fades it in.
    bgOpacity->setOpacity(0);
    addChild(bgOpacity, 0);

    if (hasCloseButton) {
        // createCloseButton also stores the button in x, which the next line adds. With the shift
        // of 10 the button stands 20 + 10 = 30 points from the right edge, in line with the help
        // button 60 points below it, unless a subclass moves it.
        createCloseButton()->setPosition(getCloseButtonPosition() + engine::Point{-10 * r, 0});
        addChild(x, BUTTON_Z);
    }
    helpButton = engine::Button::create("civ/help.png", "civ/help_hover.png");
    helpButton->setName(HELP_BUTTON);
    helpButton->setPosition(origin.x + visible.width - 30 * r, origin.y + visible.height - 100 * r);
    helpButton->setTouchHandler(onTap([this](engine::Node*) {
        SoundManager::playClick();
        showHelp();
    }));
    addChild(helpButton, BUTTON_Z);

    addTouchListener({.began = [this](const engine::Touch& touch) { return onTouchBegan(touch); },
                      .moved = [this](const engine::Touch& touch) { onTouchMoved(touch); },
                      .ended = [this](const engine::Touch& touch) { onTouchEnded(touch); },
                      .cancelled = [this](const engine::Touch& touch) { onTouchCancelled(touch); }});
    // getDialogTag is virtual and has no body in this class, so it is asked here and not in the
    // constructor, where the subclass doesn't exist yet.
    setTag(getDialogTag());
    return true;
}

void Dialog::open(std::function<void()> shown) {
    dialogManager->showDialog(this, std::move(shown));
}

void Dialog::close() {
    dialogManager->hideDialog(getTag());
}

void Dialog::decide(std::function<void()> report) {
    // The wrapper is never empty, even if report is. onCloseEnd therefore sees that a decision was
    // made and leaves out the cancel callback.
    decision = [report = std::move(report)] {
        if (report)
            report();
    };
    close();
}

// Showing and hiding

void Dialog::show(std::function<void()> shown) {
    onShowStart();
    const float r = getScaleRatio();
    setPosition(0, getRealVisibleSize().height + 80 * r);
    // Drops 60 points below its resting place and springs back. onShowEnd comes before the
    // caller's function, so what a subclass does at the end of the slide is done when shown runs.
    runAction(engine::sequence(engine::moveTo(0.25f, {0, -60 * r}), engine::moveTo(0.1f, {0, 0}),
                               engine::call([this] { onShowEnd(); }), engine::call(std::move(shown))));
}

void Dialog::hide(std::function<void()> hidden) {
    onCloseStart();
    const float r = getScaleRatio();
    // The way in, reversed: a short dip, then up and out of the screen. onCloseEnd reports the
    // result before hidden tells the caller that the movement is over.
    runAction(engine::sequence(engine::moveTo(0.1f, {0, -60 * r}),
                               engine::moveTo(0.25f, {0, getRealVisibleSize().height + 200 * r}),
                               engine::call([this] { onCloseEnd(); }), engine::call(std::move(hidden))));
}

void Dialog::onShowStart() {
    bgOpacity->runAction(engine::fadeIn(FADE_SECONDS));
}

void Dialog::onCloseStart() {
    // Set before anything moves, so getHiding is already true while the dialog can still be seen.
    hiding = true;
    shutOutTouches();
    // A dialog closed early may still be fading in, and that action would work against the
    // fade-out.
    bgOpacity->stopAllActions();
    bgOpacity->runAction(engine::fadeOut(FADE_SECONDS));
}

engine::Node* Dialog::shutOutTouches() {
    engine::Node* shield = engine::Node::create();
    // Taking every touch at its beginning is enough to keep it from the widgets below; the other
    // handlers can stay unset.
    shield->addTouchListener({.began = [](const engine::Touch&) { return true; }});
    // The highest possible order puts the node above the buttons at BUTTON_Z and above whatever a
    // subclass adds.
    addChild(shield, std::numeric_limits<int>::max());
    // The shield stops only touches that begin from now on. A finger already down on a widget has
    // to be cancelled separately, or lifting it could still count as a tap.
    engine::Director::get().getInput().cancelTouchWithin(*this);
    return shield;
}

void Dialog::onCloseEnd() {
    // Exactly one of the two runs at most. After forgetDecision the decision is empty, so the
    // cancel callback gets its turn.
    if (decision)
        decision();
    else if (callbackCancel)
        callbackCancel();
}

// Buttons of the frame

engine::Point Dialog::getCloseButtonPosition() const {
    const float r = getScaleRatio();
    const engine::Size visible = getRealVisibleSize();
    return getVisibleOrigin() + engine::Point{visible.width - 20 * r, visible.height - 40 * r};
}

void Dialog::closeButtonCallback(engine::Node*) {
    SoundManager::playClick();
    close();
}

void Dialog::removeHelpButton() {
    // The button is hidden and disabled but remains a child, so the pointer from getHelpButton
    // stays valid.
    helpButton->setVisible(false);
    helpButton->setEnabled(false);
}

engine::Button* Dialog::createCloseButton() {
    // Replaces what x held before, so getX returns the button made last. The tap goes through the
    // virtual closeButtonCallback, which lets a subclass react to it differently.
    x = engine::Button::create("civ/close.png", "civ/close_hover.png");
    x->setName(CLOSE_BUTTON);
    x->setTouchHandler(onTap([this](engine::Node* sender) { closeButtonCallback(sender); }));
    return x;
}

} // namespace zelvane
