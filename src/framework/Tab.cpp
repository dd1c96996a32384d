/*
 * Keeps a tab's look in step with its enabled state.
 */
#include "framework/Tab.h"

namespace zelvane {

void Tab::setEnabled(bool value) {
    CheckBox::setEnabled(value);
    if (value)
        showNormalLook();
    else
        showDisabledLook();
}

} // namespace zelvane
