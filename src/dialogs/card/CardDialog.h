// A tapped card in full size, with all that can be done with it where it lies.
#pragma once

#include "dialogs/BigCardDialog.h"
#include "view/Screens.h"

namespace zelvane::civ {

/// Opened through `Screens::openCard`.
class CardDialog : public BigCardDialog {
public:
    static constexpr int TAG = 120;
    /// A preview may lie over another card.
    static constexpr int PREVIEW_TAG = 112200;
};

} // namespace zelvane::civ
