// A choice among a few large plates, without a panel.
#pragma once

#include "dialogs/kit/Fading.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// The plates fan out from one point over the darkened screen. The choice is reported when the dialog has
/// gone; a touch beside the plates closes it without one.
class PlatesDialog : public Fading<Dialog> {
public:
    bool onTouchBegan(const engine::Touch& touch) override;

protected:
    /// `middle` counts in design units from the middle of the screen.
    PlatesDialog(DialogManager* dialogManager, DialogBackground background, engine::Point middle);
    bool init() override;

    /// It comes to rest `x` design units beside the middle, and is named after its icon.
    void addPlate(const std::string& icon, const std::string& caption, float x, std::function<void()> chosen);

private:
    engine::Point middle;
};

} // namespace zelvane::civ
