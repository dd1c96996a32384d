// The rules that the game explains page by page, and what is on each page.
#pragma once

#include <array>
#include <span>

namespace zelvane::civ {

/// The numbers are the tags of the dialogs.
enum class Topic {
    CardRow = 333618,
    MilitaryPhase = 222622,
    ChangeOfEra = 2221618,
    Population = 2221617,
    Storage = 6656618,
};

struct Explanation {
    struct Page {
        /// The layout file with the pictures below the text.
        const char* illustration;
        // Keys of texts
        const char* title;
        const char* text;
        /// For the illustration's labels "text_1" to "text_3".
        std::array<const char*, 3> captions{};
    };

    Topic topic;
    std::span<const Page> pages;
    /// Whether the buttons of the next page wait until it can be read.
    bool holdsButtons;
};

const Explanation& getExplanation(Topic topic);

} // namespace zelvane::civ
