// The words in which the courses are written.
#pragma once

#include "dialogs/card/CardDialog.h"
#include "dialogs/explainer/ExplainerDialog.h"
#include "game/component/Card.h"
#include "game/component/Stats.h"
#include "tutorial/Course.h"
#include "tutorial/Student.h"
#include "view/NodeNames.h"

namespace zelvane::civ::words {

using namespace NodeName;
using enum Page::Side;
using enum Page::Button;
using enum Page::Favour;

// Things
inline constexpr const char* CLOSE = Dialog::CLOSE_BUTTON;
// Stat ids count from 1 and the array from 0, so ring(1) is its first entry. An id of 0 would read
// in front of the array.
inline const char* ring(int statId) {
    return STAT_RINGS[statId - 1];
}

// Cues
inline constexpr Cue MATCH_OPENED{Happening::MatchOpened};
inline constexpr Cue CARD_TAKEN{Happening::CardTaken};
inline constexpr Cue WORKER_BOUGHT{Happening::WorkerBought};
inline constexpr Cue TURN_BEGUN{Happening::TurnBegun};
inline constexpr Cue POLITICS_ENDED{Happening::PoliticsEnded};
inline constexpr Cue CITY_CHANGING{Happening::CityChanging};
inline constexpr Cue CITY_SHOWN{Happening::CityShown};
// The dialog's TAG is what tells one dialog's cue from another's, so a class used here needs one
// that is a compile-time constant.
template <class SomeDialog>
inline constexpr Cue SHOWN{Happening::DialogShown, SomeDialog::TAG};
template <class SomeDialog>
inline constexpr Cue CLOSING{Happening::DialogClosing, SomeDialog::TAG};
template <class SomeDialog>
inline constexpr Cue GONE{Happening::DialogGone, SomeDialog::TAG};
constexpr Cue played(int cardId) {
    return {Happening::CardPlayed, cardId};
}
// The same happening as CLOSING, but with a tag made from the topic, so closing the explainer on
// one topic can be told from closing another.
constexpr Cue explained(Topic topic) {
    return {Happening::DialogClosing, ExplainerDialog::getTagOf(topic)};
}
constexpr Cue read(int bookmark) {
    return {Happening::PageRead, bookmark};
}

// Conditions
inline constexpr bool ALWAYS = true;
// Equal to ALWAYS; it reads as "otherwise" just because of its place below the narrower rows of
// the same cue.
inline constexpr bool OTHERWISE = true;

// Steps
constexpr Step show(int bookmark) {
    // Carries no delay of its own; a row adds one with after().
    return {.kind = Step::SHOW_PAGE, .bookmark = bookmark};
}
/// Waits until a played card has arrived, and what it sets off has begun.
inline constexpr Step CLOSE_PAGE{.kind = Step::CLOSE_PAGE, .seconds = 0.6f};
inline constexpr Step WIN{.kind = Step::WIN};
// The topic is a template argument because the lambda below captures nothing and so could not use
// a function parameter.
template <Topic topic>
constexpr Step explain() {
    return {.kind = Step::OPEN_DIALOG, .createDialog = [](DialogManager* dialogs) -> Dialog* {
                return ExplainerDialog::create(dialogs, topic);
            }};
}
/// The seconds in which a large card comes to rest.
inline constexpr float CARD_ARRIVES = 0.35f;

} // namespace zelvane::civ::words
