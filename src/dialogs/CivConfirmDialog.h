// The game's yes/no question before something that can't be taken back.
#pragma once

#include "framework/ConfirmDialog.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// Calls the function of the answer at once, while the dialog is still open; the close button calls neither.
/// Texts come translated; an empty colour stands for that of the player whose civilization is shown.
class CivConfirmDialog : public ConfirmDialog {
public:
    static constexpr int TAG = 51515;

    static CivConfirmDialog* create(DialogManager* dialogManager, const std::string& title,
                                    const std::string& text, const std::string& textYes,
                                    const std::string& textNo, std::function<void()> onYes,
                                    std::function<void()> onNo = nullptr,
                                    const std::string& playerColor = "");

    CivConfirmDialog(DialogManager* dialogManager, const std::string& title, const std::string& text,
                     const std::string& textYes, const std::string& textNo, std::function<void()> onYes,
                     std::function<void()> onNo, const std::string& playerColor);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    const std::string& getPlayerColor() const { return playerColor; }
    void setPlayerColor(const std::string& color) { playerColor = color; }

protected:
    void click(engine::Node* sender) override;

private:
    std::string playerColor;
};

} // namespace zelvane::civ
