// The free workers in the top band, and the button that buys one more.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>
#include <string>

namespace zelvane {
class CivButton;
}

namespace zelvane::civ {

/// The button bears the price in food, a map when nobody is left to be bought, and a podium after the end of
/// the match. It is grey while no worker can be bought and reports taps all the same. It gives way to the
/// left as the row of workers grows.
class PopulationPanel : public HudSection {
public:
    explicit PopulationPanel(std::function<void()> tapped) : tapped(std::move(tapped)) {}
    bool init() override;
    void refresh(Motion motion) override;

private:
    struct Workers {
        int content = 0;
        int discontent = 0;
        int getCount() const { return content + discontent; }
        bool operator==(const Workers&) const = default;
    };

    void refreshButton();
    void refreshWorkers(Motion motion);
    void addFigures(const char* picture, int count, bool pulse);
    void makeRoom(Motion motion);

    std::function<void()> tapped;
    CivButton* button = nullptr;
    std::string buttonColor;
    Workers shown;
    engine::Node* row = nullptr;
};

} // namespace zelvane::civ
