// The first teacher's welcome, with which the first mission opens.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

/// Goes through seven steps of two texts. Going forward, the texts are typed out one after the other; going
/// back, they are there at once.
class WelcomeTutorialDialog : public PanelDialog {
public:
    static constexpr int TAG = 99618;

    /// `closed` runs once the dialog has gone, in whatever way.
    static WelcomeTutorialDialog* create(DialogManager* dialogManager, std::function<void()> closed) {
        return engine::createNode<WelcomeTutorialDialog>(dialogManager, std::move(closed));
    }

    WelcomeTutorialDialog(DialogManager* dialogManager, std::function<void()> closed);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void goForward();
    void goBack();
    void turnTo(int newStep);
    void arrangeButtons();
    void typeTexts();
    void fadeInTexts();

    /// Counts from 0.
    int step = 0;
    engine::Label* firstText = nullptr;
    engine::Label* secondText = nullptr;
    engine::Label* counter = nullptr;
    engine::Button* backButton = nullptr;
    engine::Button* forwardButton = nullptr;
};

} // namespace zelvane::civ
