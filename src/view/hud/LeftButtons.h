// The column of round buttons at the left edge.
#pragma once

#include "view/hud/HudSection.h"

#include <functional>
#include <string>
#include <vector>

namespace zelvane::civ {

enum class Panel;

/// Journal, city, storage, population and card row, in the colour of the shown seat. When the table turns to
/// another seat they slide out and come back in its colour.
class LeftButtons : public HudSection {
public:
    explicit LeftButtons(std::function<void(Panel)> tapped) : tapped(std::move(tapped)) {}
    bool init() override;
    void refresh(Motion motion) override;

    /// Runs a function, which may be empty, as soon as the buttons stand in their places.
    void whenSettled(std::function<void()> settled);
    /// The open hand lies over the lowest buttons, and one would peep out above it.
    void makeWayForHand(bool handIsOpen);

    /// From the lowest button, in design units.
    static engine::Point getPlace(Panel panel);

private:
    void createButtons();
    /// Returns how long it takes.
    float slideTo(float x);
    void slideIn();

    std::function<void(Panel)> tapped;
    std::string seatColor;
    /// From the lowest, with the place in the column as their tag.
    std::vector<engine::Node*> buttons;
    /// Holds the buttons that the hand covers.
    engine::Node* lowerEnd = nullptr;
    bool isSliding = false;
    std::vector<std::function<void()>> waiting;
};

} // namespace zelvane::civ
