// What the pickers of units, goods and cards have in common: the two buttons and the ways out.
#pragma once

#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

/// A panel on which the player puts a choice together. Only "OK" reports it, once the dialog has gone; after
/// every other way out the cancel callback runs, and whoever asked keeps what was chosen before. While the
/// choice is no answer, "CANCEL" stands alone in the middle.
class PickerDialog : public PanelDialog {
protected:
    using PanelDialog::PanelDialog;

    /// The last step of `init`. "OK" stands at this place, "CANCEL" opposite.
    void addButtons(engine::Point okPlace);
    /// After every change of the choice.
    void refreshButtons();
    void confirm();

    virtual bool isChoiceValid() const { return true; }
    virtual void onOkTapped() { confirm(); }
    virtual void reportChoice() = 0;

private:
    void arrangeButtons(float seconds);

    engine::Button* okButton = nullptr;
    engine::Button* cancelButton = nullptr;
};

} // namespace zelvane::civ
