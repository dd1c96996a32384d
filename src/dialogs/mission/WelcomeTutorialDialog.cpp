/*
 * Leads through numbered steps, each with two texts, a page counter and buttons to go back and
 * forward. goForward() and goBack() both use turnTo() to change the step, the counter and the
 * buttons. They differ in how the texts then appear: typed out or faded in. Both ways first reset
 * the labels, so typing or fading still under way can't disturb the new step.
 */
#include "dialogs/mission/WelcomeTutorialDialog.h"

#include "dialogs/explainer/PagedPanel.h"
#include "framework/Language.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"

#include <algorithm>
#include <vector>

namespace zelvane::civ {

namespace {

constexpr int STEPS = 7;
constexpr int LAST_STEP = STEPS - 1;

constexpr PagedPanel PANEL{.height = 340};

constexpr float FADE_SECONDS = 0.2f;
constexpr float SECONDS_BEFORE_TYPING = 0.03f;
// Counted in bytes, so a letter of two bytes in UTF-8 takes 0.04 seconds, and a text of 100 bytes
// about 2.
constexpr float SECONDS_PER_BYTE = 0.02f;
constexpr float SECONDS_BETWEEN_TEXTS = 0.5f;

std::string getText(int step, int number) {
    // Steps count from 0 but the keys from 1: step 0, number 2 gives "WELCOME_TUTORIAL_TEXT_1_2".
    return __("WELCOME_TUTORIAL_TEXT_" + std::to_string(step + 1) + "_" + std::to_string(number));
}

/// A label leaves out a letter of which it has only the first byte.
engine::ActionPtr type(engine::Label& label, const std::string& text) {
    // One action for each byte, each with its own copy of the text up to there: "abc" is set as
    // "a", "ab" and "abc". The label is held by reference and must outlive the actions.
    std::vector<engine::ActionPtr> strokes = engine::actionList(engine::delay(SECONDS_BEFORE_TYPING));
    for (size_t length = 1; length <= text.size(); ++length)
        strokes.push_back(engine::after(SECONDS_PER_BYTE,
                                        [&label, typed = text.substr(0, length)] { label.setText(typed); }));
    return engine::sequence(std::move(strokes));
}

void reset(engine::Label& label, const std::string& text, int opacity) {
    // Must come before the new text, or a pending stroke could write the old one over it.
    label.stopAllActions();
    label.setText(text);
    label.setOpacity(opacity);
}

} // namespace

WelcomeTutorialDialog::WelcomeTutorialDialog(DialogManager* dialogManager, std::function<void()> closed)
    : PanelDialog(dialogManager, PANEL.getFrame(__("WELCOME_TUTORIAL"))) {
    setCallbackCancel(std::move(closed));
}

bool WelcomeTutorialDialog::init() {
    if (!PanelDialog::init())
        return false;
    const engine::Node* layout = addLayout(getContent(), "civ/welcomeTutorial_1.json");
    firstText = layout->getChild<engine::Label>("first_text");
    secondText = layout->getChild<engine::Label>("secound_text");
    // Without its texts the dialog can still be closed.
    if (!firstText || !secondText)
        return true;
    counter = addText(getContent(), PagedPanel::describePage(step, STEPS), PANEL.getCounter());
    backButton =
        put(getContent(), createTextButton(PagedPanel::BUTTON_COLOR, __("PREV"), [this] { goBack(); }),
            PANEL.getBackButton());
    // Starts transparent as well as hidden, so that it fades in from nothing at the first step
    // forward.
    backButton->setOpacity(0);
    backButton->setVisible(false);
    forwardButton =
        put(getContent(), createTextButton(PagedPanel::BUTTON_COLOR, __("NEXT"), [this] { goForward(); }),
            PANEL.getMiddleButton());
    typeTexts();
    return true;
}

// From step to step

void WelcomeTutorialDialog::goForward() {
    if (step == LAST_STEP) {
        close();
        return;
    }
    // Doesn't wait for the typing: a tap in the middle of a text goes straight to the next step.
    turnTo(step + 1);
    typeTexts();
}

void WelcomeTutorialDialog::goBack() {
    // The button can be tapped while it fades away.
    turnTo(std::max(step - 1, 0));
    fadeInTexts();
}

void WelcomeTutorialDialog::turnTo(int newStep) {
    // Set first, because the counter, the buttons and the texts all read it.
    step = newStep;
    popText(*counter, PagedPanel::describePage(step, STEPS), *PANEL.getCounter().scale);
    arrangeButtons();
}

void WelcomeTutorialDialog::arrangeButtons() {
    setCaption(*forwardButton, __(step == LAST_STEP ? "CLOSE" : "NEXT"));
    // Alone in the first step, the button stands in the middle; from the second step on it makes
    // room for the back button.
    slideTo(*forwardButton, scaled((step == 0 ? PANEL.getMiddleButton() : PANEL.getForwardButton()).at),
            FADE_SECONDS);
    // Ends a fade still running, so that two quick taps don't leave two of them at work.
    backButton->stopAllActions();
    // Made visible even for fading out, which couldn't be seen otherwise. The call at the end
    // hides the button again if the step is then 0.
    backButton->setVisible(true);
    backButton->runAction(
        engine::sequence(step == 0 ? engine::fadeOut(FADE_SECONDS) : engine::fadeIn(FADE_SECONDS),
                         engine::call([this] { backButton->setVisible(step > 0); })));
}

// The texts

void WelcomeTutorialDialog::typeTexts() {
    reset(*firstText, "", 255);
    reset(*secondText, "", 255);
    // The typing of both texts runs on the first label, so that the second waits for the first.
    // Stopping the first label's actions therefore stops both.
    firstText->runAction(engine::sequence(type(*firstText, getText(step, 1)),
                                          engine::delay(SECONDS_BETWEEN_TEXTS),
                                          type(*secondText, getText(step, 2))));
}

void WelcomeTutorialDialog::fadeInTexts() {
    // Opacity 0 is where the fade below starts; the whole text is set at once.
    reset(*firstText, getText(step, 1), 0);
    reset(*secondText, getText(step, 2), 0);
    firstText->runAction(engine::fadeIn(FADE_SECONDS));
    secondText->runAction(engine::fadeIn(FADE_SECONDS));
}

} // namespace zelvane::civ
