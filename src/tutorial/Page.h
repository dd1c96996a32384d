// What a page of a lesson says, shows and allows. The pages of each mission stand in `missions/`.
#pragma once

#include "engine/Geometry.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// A gold arrow with a caption at its far end.
struct Note {
    /// A name from `NodeNames.h`.
    std::string thing;
    /// Of the arrow's tip from the middle of the thing, in design units.
    engine::Point tip;
    /// Where the caption lies as seen from the tip, in degrees: 0 is above, 90 to the right.
    float bearing;
    /// A text key, or null.
    const char* caption = nullptr;
    float length = 105;
};

/// A page either has a button, or it asks for something and stays until the script hears of it. Things are
/// given by their names in `NodeNames.h`, texts by their keys.
struct Page {
    /// The edge of the screen at which the words stand.
    enum Side { LEFT, RIGHT, TOP, BOTTOM };
    enum Button {
        NO_BUTTON,
        /// Turns to the page below in the table.
        NEXT,
        /// Closes the page.
        OK,
        /// Wins the mission.
        FINISH
    };
    /// What the dialog below the page does for it.
    enum Favour { NO_FAVOUR, HIDE_PANEL, MOVE_UP, FORBID_DRAGGING, FORBID_TAPPING };
    static constexpr int NO_BOOKMARK = 0;

    /// For pages that the script opens or asks about.
    int bookmark = NO_BOOKMARK;
    Side side;
    /// Beside the teacher, who is there only if there is something to say.
    const char* speech = nullptr;
    const char* text = nullptr;
    Button button = NO_BUTTON;

    /// It ripples and can be touched.
    std::string tap{};
    /// What is to be tapped after that, also in the dialog that opens: the first of them on offer ripples.
    std::vector<std::string> then{};
    /// The id of a card, for which the hand opens. It can be played unless the page has a button. Other
    /// pages put the hand away.
    int card = 0;
    /// These can be touched too.
    std::vector<std::string> allowed{};
    /// These stand out from the dark, as do those that a note points at.
    std::vector<std::string> lit{};
    std::vector<Note> notes{};
    Favour favour = NO_FAVOUR;
};

} // namespace zelvane::civ
