// All that one mission teaches: its pages, and the script that says when each of them is shown.
#pragma once

#include "game/Mission.h"
#include "tutorial/MatchWatcher.h"
#include "tutorial/Page.h"

#include <vector>

namespace zelvane {
class Dialog;
class DialogManager;
} // namespace zelvane

namespace zelvane::civ {

class Student;

/// What a row of a script waits for.
struct Cue {
    Happening happening;
    int subject = 0;

    friend bool operator==(const Cue&, const Cue&) = default;
};

/// What a row of a script does. The page that is shown closes at once; the rest follows after some seconds,
/// in which the screen takes no touches unless the mission is won.
struct Step {
    enum Kind { SHOW_PAGE, CLOSE_PAGE, OPEN_DIALOG, WIN };

    Kind kind;
    int bookmark = Page::NO_BOOKMARK;
    Dialog* (*createDialog)(DialogManager*) = nullptr;
    float seconds = 0;

    Step after(float wait) const { return {kind, bookmark, createDialog, wait}; }
};

struct ScriptRow {
    Cue cue;
    bool holds;
    Step step;
};
/// Of the rows with a cue, the first that holds is followed. If none does, the page stays: it hides while
/// another dialog lies above it and is back when that has gone.
using Script = std::vector<ScriptRow>;

struct Course {
    std::vector<Page> pages;
    /// Is asked anew whenever something happens.
    Script (*getScript)(const Student& student);
    /// No phase can be ended before the page with this bookmark was shown.
    int neededToEndPhase = Page::NO_BOOKMARK;
};

/// Null for a free match.
const Course* findCourse(int missionId);

// One file in `missions/` for each
extern const Course FIRST_STEPS_COURSE, LEADERS_AND_CARDS_COURSE, HAPPINESS_COURSE, WONDERS_COURSE,
    GOVERNMENTS_COURSE, EVENTS_COURSE, NEIGHBOURS_COURSE, LAST_TURN_COURSE;

} // namespace zelvane::civ
