// The picture of a building, a unit or a wonder on the map, with its tokens.
#pragma once

#include "engine/Button.h"
#include "view/map/CityPlan.h"

namespace zelvane::civ {

/// Workers stand at its foot, grey ones for older technologies; crates are the goods of a farm or mine, or
/// the stages of a wonder, which stands in a scaffold until it is finished. Its slot tells it when to
/// exchange them.
class MapTech : public engine::Button {
public:
    static constexpr float HIDE_SECONDS = 0.25f;

    /// Null when the picture is missing.
    static MapTech* create(const SiteContents& contents, bool animate);

    // Tokens that are shown replace the earlier ones; animated, they pop up one after the other.
    void showWorkers(const SiteContents& contents, bool animate);
    void showCrates(const SiteContents& contents, bool animate);
    void hideWorkers();
    void hideCrates();

    bool onTouchBegan(const engine::Touch& touch) override;

private:
    bool initWithContents(const SiteContents& contents, bool animate);
    void addPlanes();

    engine::Node* scaffold = nullptr;
    engine::Node* workers = nullptr;
    engine::Node* crates = nullptr;
};

} // namespace zelvane::civ
