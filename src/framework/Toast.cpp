/*
 * Slides a bar with a message in from above the screen, either for a set time or, as a question,
 * until it is answered. At most one bar is held: addBar throws the old one out before it builds
 * the next, so a new message replaces the one on show. A bar that leaves with a movement goes
 * through slideOut, whose last step is removeBar, and that also hides the layer.
 */
#include "framework/Toast.h"

#include "engine/Button.h"
#include "engine/Label.h"
#include "engine/Scene.h"
#include "framework/ScreenScale.h"
#include "framework/TapHandler.h"

namespace zelvane {

namespace {

constexpr float SLIDE_SECONDS = 0.3f;
constexpr int LABEL_TAG = 1;

/// Out of sight above the screen; the layer itself stands at the visible origin.
engine::Point getHiddenPosition() {
    const engine::Size visible = getRealVisibleSize();
    return {visible.width / 2, visible.height + 300 * getScaleRatio()};
}

engine::Point getRestingPosition(bool isLong) {
    const engine::Size visible = getRealVisibleSize();
    // For a visible height of 537 at ratio 1, a short toast rests at 492 and a long one at 437;
    // out of sight both stand at 837.
    return {visible.width / 2, visible.height - (isLong ? 100 : 45) * getScaleRatio()};
}

} // namespace

void Toast::showErrorAbove(engine::Scene& scene, const std::string& text, bool isLong) {
    Toast* toast = create();
    scene.addChild(toast);
    toast->showWithText(text, ToastType::Error, nullptr, isLong);
}

bool Toast::init() {
    if (!Layer::init())
        return false;
    setVisible(false);
    setPosition(getVisibleOrigin());
    return true;
}

void Toast::showWithText(const std::string& text, ToastType type, engine::ImageView* icon, bool isLong) {
    addBar(text, type);
    if (icon) {
        const float r = getScaleRatio();
        icon->setPosition(50 * r, bar->getContentSize().height / 2 + r);
        bar->addChild(icon);
        engine::Node* label = bar->getChildByTag(LABEL_TAG);
        // Makes room for the icon at the left: the text moves right by 20 units and shrinks a
        // little.
        label->setPositionX(label->getPositionX() + 20 * r);
        label->setScale(0.86f);
    }
    // The timer runs on the bar and not on the layer, so it belongs to this message alone. A short
    // one starts to leave after 0.3 + 2 seconds.
    bar->runAction(engine::sequence(engine::moveTo(SLIDE_SECONDS, getRestingPosition(isLong)),
                                    engine::delay(isLong ? 5 : 2), engine::call([this] { slideOut(); })));
}

void Toast::showWithCallback(const std::string& text, ToastType type, std::function<void()> yes,
                             std::function<void()> no, bool isLong) {
    callbackYes = std::move(yes);
    callbackNo = std::move(no);
    addBar(text, type);
    const engine::Size size = bar->getContentSize();
    engine::Node* noButton = createAnswerButton("civ/big_round_red", "civ/ico_no.png", false);
    noButton->setPosition(0, size.height / 2);
    bar->addChild(noButton);
    engine::Node* yesButton = createAnswerButton("civ/big_round_green", "civ/ico_check.png", true);
    yesButton->setPosition(size.width, size.height / 2);
    bar->addChild(yesButton);
    // No delay follows: the question stays until it is answered, hidden or replaced.
    bar->runAction(engine::moveTo(SLIDE_SECONDS, getRestingPosition(isLong)));
}

void Toast::hide(bool animated) {
    if (!bar)
        return;
    if (animated)
        slideOut();
    else
        removeBar();
}

void Toast::addBar(const std::string& text, ToastType type) {
    removeBar();
    bar = engine::Sprite::create(type == ToastType::Error ? "toast_bg_error.png" : "toast_bg_info.png");
    bar->setPosition(getHiddenPosition());
    addChild(bar);
    const engine::Size size = bar->getContentSize();
    engine::Label* label = engine::Label::create(text, "civ/cardText.fnt", engine::TextAlignment::Center);
    label->setPosition(size.width / 2, size.height / 2 + 2 * getScaleRatio());
    label->setTag(LABEL_TAG);
    bar->addChild(label);
    setVisible(true);
}

void Toast::removeBar() {
    // Empties the member before the child goes, so that bar does not point to a removed one.
    if (bar)
        removeChild(std::exchange(bar, nullptr));
    setVisible(false);
}

void Toast::slideOut() {
    // Ends a slide in or a timer still under way, which would otherwise move the bar or call
    // slideOut once more.
    bar->stopAllActions();
    bar->runAction(engine::sequence(engine::moveTo(SLIDE_SECONDS, getHiddenPosition()),
                                    engine::call([this] { removeBar(); })));
}

engine::Node* Toast::createAnswerButton(const std::string& picture, const std::string& icon, bool yes) {
    engine::Button* button = engine::Button::create(picture + ".png", picture + "_hover.png");
    button->setScale(0.8f);
    button->setTouchHandler(onTap([this, yes](engine::Node*) { answer(yes); }));
    engine::Sprite* sign = engine::Sprite::create(icon);
    sign->setPosition(button->getContentSize().width / 2, button->getContentSize().height / 2);
    button->addChild(sign);
    return button;
}

void Toast::answer(bool yes) {
    // The callback may ask the next question, which then has its own bar and callbacks.
    const engine::RefPtr<engine::Sprite> answeredBar = bar;
    // Both callbacks leave the members before one runs, since it may store new ones through
    // showWithCallback. A second tap on the leaving bar then finds them empty.
    const std::function<void()> ofYes = std::exchange(callbackYes, nullptr);
    const std::function<void()> ofNo = std::exchange(callbackNo, nullptr);
    if (const auto& chosen = yes ? ofYes : ofNo)
        chosen();
    // By now the bar may be gone or belong to a new question. The reference in answeredBar keeps
    // the old address from being used again, so the comparison can be relied on.
    if (bar && answeredBar == bar)
        slideOut();
}

} // namespace zelvane
