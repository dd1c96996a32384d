// The look that the explainers and the welcome of the first mission share.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <string>

namespace zelvane::civ {

/// A panel with a page counter, and on its lower edge the buttons that turn the pages.
struct PagedPanel {
    static constexpr const char* BUTTON_COLOR = "red";

    /// In design units.
    float height;

    PanelDialog::Frame getFrame(std::string title) const {
        const float top = height / 2 - 12;
        return {.title = std::move(title),
                .scale = {1.1f, height / PanelDialog::LEATHER_HEIGHT},
                .ribbon = PanelDialog::Ribbon::Wide,
                .ribbonY = top,
                .closeButton = {302, top}};
    }
    constexpr Place getMiddleButton() const { return {.at = {0, 6 - height / 2}, .scale = 0.85f}; }
    constexpr Place getBackButton() const { return getMiddleButton().movedBy({-150, 0}); }
    constexpr Place getForwardButton() const { return getMiddleButton().movedBy({150, 0}); }
    constexpr Place getCounter() const {
        return {.at = {0, 58 - height / 2}, .scale = 0.8f, .color = Palette::GOLD};
    }

    /// "2/5" for the page with the index 1.
    static std::string describePage(int index, int pages) {
        return std::to_string(index + 1) + "/" + std::to_string(pages);
    }
};

} // namespace zelvane::civ
