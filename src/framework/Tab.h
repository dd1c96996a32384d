// A check box that serves as the tab of a dialog.
#pragma once

#include "engine/CheckBox.h"

namespace zelvane {

/// Takes on its disabled look by itself, which the engine's check box leaves to others.
class Tab : public engine::CheckBox {
public:
    /// Without pictures; the dialog sets them.
    static Tab* create() { return engine::createNode<Tab>(); }

    /// Also changes the look.
    void setEnabled(bool value) override;
};

} // namespace zelvane
