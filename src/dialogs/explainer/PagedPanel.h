// The look that the explainers and the welcome of the first mission share: a tall panel with a page counter,
// and below it the buttons that turn the pages.
#pragma once

#include "dialogs/PanelDialog.h"

namespace zelvane::civ::PagedPanel {

inline constexpr Place BACK_BUTTON{.at = {-130, -214}, .scale = 0.85f};
inline constexpr Place FORWARD_BUTTON{.at = {130, -214}, .scale = 0.85f};
inline constexpr Place COUNTER{.at = {0, -162}, .scale = 0.8f, .color = Palette::GOLD};
inline constexpr const char* BUTTON_COLOR = "red";

inline PanelDialog::Frame getFrame(std::string title) {
    return {.title = std::move(title),
            .scale = {1.1f, 1.16f},
            .ribbon = PanelDialog::Ribbon::Wide,
            .ribbonY = 208,
            .closeButton = {302, 208}};
}

/// "2/5" for the page with the index 1.
inline std::string describePage(int index, int pages) {
    return std::to_string(index + 1) + "/" + std::to_string(pages);
}

} // namespace zelvane::civ::PagedPanel
