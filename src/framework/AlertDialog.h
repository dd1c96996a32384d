// A message with one button.
#pragma once

#include "framework/Dialog.h"

#include <functional>
#include <string>

namespace zelvane {

/// Holds the texts and calls back once it has closed, in whatever way. The game's own alerts build their
/// widgets from it.
class AlertDialog : public Dialog {
public:
    AlertDialog(DialogManager* dialogManager, std::string title, std::string textContent,
                std::string textButton, std::function<void()> callback, DialogBackground background,
                bool hasCloseButton);

    int getDialogTag() const override { return 125; }

    const std::string& getTitle() const { return title; }
    const std::string& getTextContent() const { return textContent; }
    const std::string& getTextButton() const { return textButton; }

protected:
    /// The button was tapped.
    virtual void clickOk(engine::Node* sender);
    void onCloseEnd() override;

private:
    std::string title;
    std::string textContent;
    std::string textButton;
    std::function<void()> callback;
};

} // namespace zelvane
