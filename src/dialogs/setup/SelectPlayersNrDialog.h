// Asks how many players a quick online match shall have.
#pragma once

#include "dialogs/setup/PlatesDialog.h"

#include <functional>

namespace zelvane::civ {

/// Plates for two, three and four.
class SelectPlayersNrDialog : public PlatesDialog {
public:
    static constexpr int TAG = 1611891;
    using Chosen = std::function<void(int players)>;

    static SelectPlayersNrDialog* create(DialogManager* dialogManager, Chosen chosen) {
        return engine::createNode<SelectPlayersNrDialog>(dialogManager, std::move(chosen));
    }

    SelectPlayersNrDialog(DialogManager* dialogManager, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    Chosen chosen;
};

} // namespace zelvane::civ
