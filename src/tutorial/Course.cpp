/*
 * Looks up the course that belongs to a mission number.
 */
#include "tutorial/Course.h"

namespace zelvane::civ {

const Course* findCourse(int missionId) {
    // Must stay in the order of the mission numbers: MISSION_FIRST_STEPS is index 0, and
    // MISSION_LAST_TURN must match the last entry.
    static const Course* const courses[] = {&FIRST_STEPS_COURSE, &LEADERS_AND_CARDS_COURSE, &HAPPINESS_COURSE,
                                            &WONDERS_COURSE,     &GOVERNMENTS_COURSE,       &EVENTS_COURSE,
                                            &NEIGHBOURS_COURSE,  &LAST_TURN_COURSE};
    return isMissionId(missionId) && missionId <= MISSION_LAST_TURN ? courses[missionId - MISSION_FIRST_STEPS]
                                                                    : nullptr;
}

} // namespace zelvane::civ
