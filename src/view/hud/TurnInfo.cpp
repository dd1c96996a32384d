/*
 * Fills four labels in two columns, era above year and name above phase. `init` creates them and
 * has to run before `refresh`, which reads the match anew each time and hands each label its text.
 */
#include "view/hud/TurnInfo.h"

#include "framework/Language.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/world/World.h"
#include "view/hud/PoppingLabel.h"
#include "view/kit/Calendar.h"
#include "view/kit/TextStat.h"

namespace zelvane::civ {

namespace {

/// Both lines stay above the productions on the rings.
constexpr Place LINE{.scale = 0.7f, .anchor = Anchor::LEFT, .color = Palette::GOLD};
// The left column starts at 0 and is 90 wide, so it ends 6 units before the right one at 96. The
// two lines lie 17 units apart.
constexpr PoppingLabel::Look ERA{.place = LINE.movedBy({0, -14}), .width = 90};
constexpr PoppingLabel::Look YEAR{.place = LINE.movedBy({0, -31}), .width = 90};
constexpr PoppingLabel::Look NAME{.place = LINE.movedBy({96, -14}), .width = 114};
constexpr PoppingLabel::Look PHASE{.place = LINE.movedBy({96, -31}), .width = 114};

} // namespace

bool TurnInfo::init() {
    era = PoppingLabel::add(*this, ERA);
    year = PoppingLabel::add(*this, YEAR);
    playerName = PoppingLabel::add(*this, NAME);
    phase = PoppingLabel::add(*this, PHASE);
    return true;
}

void TurnInfo::refresh(Motion motion) {
    const Match& match = getMatch();
    era->show(__("ERA") + " " + describeEra(match.getWorld()->getCurrentEra()), Motion::AtOnce);
    // The year is the one text that gets the caller's motion; the others change at once.
    year->show(describeYear(match.getJournal()->getLastYear()), motion);
    playerName->show(TextStat::getName(getShownPlayer()), Motion::AtOnce);
    // Whatever isn't the main phase is shown as the political one.
    phase->show(__(match.getPhase() == Match::MAIN_PHASE ? "MAIN_PHASE" : "POLITICAL_PHASE"), Motion::AtOnce);
}

} // namespace zelvane::civ
