// A question with a yes and a no button.
#pragma once

#include "framework/Dialog.h"

#include <functional>
#include <string>

namespace zelvane {

/// Holds the texts and, once it has closed, calls what belongs to the answer: the yes or the no function, or
/// the cancel callback when nobody answered. The game's own questions build their widgets from it. While it
/// slides in it takes no touch: a double tap on what has opened it would answer an unread question.
class ConfirmDialog : public Dialog {
public:
    /// The tags of the two buttons.
    static constexpr int YES_TAG = 2;
    static constexpr int NO_TAG = 3;

    ConfirmDialog(DialogManager* dialogManager, std::string title, std::string textContent,
                  std::string textButtonYes, std::string textButtonNo, std::function<void()> callbackYes,
                  std::function<void()> callbackNo);

    int getDialogTag() const override { return 124; }

    const std::string& getTitle() const { return title; }
    const std::string& getTextContent() const { return textContent; }
    const std::string& getTextButtonYes() const { return textButtonYes; }
    const std::string& getTextButtonNo() const { return textButtonNo; }

protected:
    void onShowStart() override;
    void onShowEnd() override;

    /// One of the two buttons was tapped.
    virtual void click(engine::Node* sender);

    /// The function of the yes or the no button; may be empty.
    const std::function<void()>& getCallback(bool yes) const { return yes ? callbackYes : callbackNo; }

private:
    std::string title;
    std::string textContent;
    std::string textButtonYes;
    std::string textButtonNo;
    std::function<void()> callbackYes;
    std::function<void()> callbackNo;
    engine::Node* shield = nullptr;
};

} // namespace zelvane
