// The game's message box: refused moves, warnings, errors.
#pragma once

#include "framework/AlertDialog.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// A title, a text and an OK button in a player's colour. Texts come translated; an empty colour stands for
/// that of the player whose civilization is shown.
class CivAlertDialog : public AlertDialog {
public:
    static constexpr int TAG = 444;

    /// `onClosed` runs once the dialog has closed, in whatever way.
    static CivAlertDialog* create(DialogManager* dialogManager, const std::string& title,
                                  const std::string& text, std::function<void()> onClosed,
                                  DialogBackground background, const std::string& playerColor);
    static CivAlertDialog* create(DialogManager* dialogManager, const std::string& title,
                                  const std::string& text, const std::string& playerColor = "");

    CivAlertDialog(DialogManager* dialogManager, const std::string& title, const std::string& text,
                   std::function<void()> onClosed, DialogBackground background,
                   const std::string& playerColor);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    const std::string& getPlayerColor() const { return playerColor; }
    void setPlayerColor(const std::string& color) { playerColor = color; }

protected:
    void clickOk(engine::Node* sender) override;

private:
    std::string playerColor;
};

} // namespace zelvane::civ
