/*
 * Turns what happens in the match into steps of the mission's script. `happened` takes the first
 * row that fits the event and hands its step to `follow`, which clears the old page and the old
 * wait before `carryOut` runs the step, at once or after its delay. A tapped page button leads to
 * the next page, to the win or back into `happened`. `course` is the common switch: once `win` has
 * emptied it, later events are dropped.
 */
#include "tutorial/Lessons.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/menu/PauseDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "framework/PersistentData.h"
#include "framework/Scene.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "tutorial/HelpDialog.h"
#include "tutorial/Reminder.h"
#include "tutorial/Student.h"
#include "view/kit/Pieces.h"
#include "view/MatchFlow.h"

#include <algorithm>
#include <utility>

namespace zelvane::civ {

namespace {

/// The pause menu and what it opens.
constexpr int PAUSE_TAGS[] = {SettingsDialog::TAG, CivConfirmDialog::TAG, PauseDialog::TAG};

/// No page is about such a dialog.
bool leavesPauseAlone(const Dialog& dialog) {
    return dialog.isFromOutside() || std::ranges::count(PAUSE_TAGS, dialog.getTag()) > 0;
}

/// For any other dialog that opens: it could be closed while the page about it still waits.
void endPause(DialogManager& dialogs) {
    if (!dialogs.isDialogVisible(PauseDialog::TAG))
        return;
    for (const int tag : PAUSE_TAGS)
        dialogs.hideDialog(tag);
}

} // namespace

// The initializers lean on the order of the fields: `getDialogs` needs `screen`, and `reminder`
// needs `course`. Since `reminder` is null only where `course` is, code behind a check of `course`
// may use it.
Lessons::Lessons(Scene& screen, MatchFlow& flow, HandSprite& hand, std::function<void()> winMission)
    : screen(screen), flow(flow), hand(hand), winMission(std::move(winMission)),
      course(findCourse(gameClient->getMatch()->getMissionId())), clock(addGroup(screen)),
      reminder(course ? put(screen, Reminder::create(getDialogs()), {}) : nullptr) {}

DialogManager& Lessons::getDialogs() const {
    return *screen.getDialogManager();
}

// Listening

void Lessons::happened(Happening happening, int subject) {
    if (!course || gameClient->getMatch()->isEnded() || subject == HelpDialog::TAG)
        return;
    if (HelpDialog* page = HelpDialog::find(getDialogs()); page && happening == Happening::DialogShown)
        page->keepUp();
    const Cue cue{happening, subject};
    if (happening == Happening::PhaseEnding)
        closePage();
    else if (happening == Happening::DialogClosing)
        reportWhenGone(subject);
    else if (happening == Happening::DialogShown && !leavesPauseAlone(*getDialogs().getByTag(subject)))
        endPause(getDialogs());
    else if (cue == Cue{Happening::DialogGone, PauseDialog::TAG} && heldByPause)
        return carryOut(*std::exchange(heldByPause, std::nullopt));

    // Built afresh for this event, so that its conditions see the dialogs and bookmarks of the
    // moment. The first fitting row wins, which makes the order of the rows matter.
    const Script script = course->getScript(Student(getDialogs(), bookmarksSeen));
    const auto row =
        std::ranges::find_if(script, [&](const ScriptRow& row) { return row.cue == cue && row.holds; });
    if (row != script.end())
        follow(row->step);
}

// Looks again and again until the dialog has left or is no longer hiding, and only then reports it
// gone. The looks carry no tag, so `stopWaiting` leaves them running.
void Lessons::reportWhenGone(int dialogTag) {
    clock->runAction(engine::after(SECONDS_BETWEEN_LOOKS, [this, dialogTag] {
        const Dialog* dialog = getDialogs().getByTag(dialogTag);
        if (dialog && dialog->getHiding())
            reportWhenGone(dialogTag);
        else
            happened(Happening::DialogGone, dialogTag);
    }));
}

// The bookmark counts from the moment its page is opened, not when it is read.
bool Lessons::mayEndPhase() const {
    return !course || course->neededToEndPhase == Page::NO_BOOKMARK ||
           bookmarksSeen.contains(course->neededToEndPhase);
}

bool Lessons::mayCloseDialog() const {
    const Dialog* last = getDialogs().getLastDialog();
    // A step that waits is about the dialog that is open now.
    return !last || last->getTag() == PauseDialog::TAG ||
           (last->getTag() != HelpDialog::TAG && !clock->hasAction(WAITING));
}

// Following the script

void Lessons::follow(const Step& step) {
    closePage();
    stopWaiting();
    if (step.kind != Step::CLOSE_PAGE)
        reminder->forget();
    if (step.seconds == 0)
        return carryOut(step);
    if (step.kind == Step::WIN) {
        // The menu may lead away before the mission ends.
        PersistentData::unlockMission(gameClient->getMatch()->getMissionId() + 1);
        // The step is captured by value because the script it comes from dies with `happened`.
        // This delay has no tag, so a later `stopWaiting` does not cancel the win.
        return clock->runAction(engine::after(step.seconds, [this, step] { carryOut(step); }));
    }
    flow.startLoading();
    clock->runAction(engine::after(step.seconds,
                                   [this, step] {
                                       stopWaiting();
                                       carryOut(step);
                                   }),
                     WAITING);
}

void Lessons::stopWaiting() {
    // A held step has no action on the clock any more, so it must be dropped before the early
    // return.
    heldByPause.reset();
    if (!clock->hasAction(WAITING))
        return;
    clock->stopAction(WAITING);
    flow.stopLoading();
}

void Lessons::carryOut(const Step& step) {
    if (getDialogs().isDialogVisible(PauseDialog::TAG)) {
        heldByPause = step;
        return;
    }
    switch (step.kind) {
    case Step::SHOW_PAGE:
        // The search must succeed: a step that shows a page has to name a bookmark of this course.
        return showPage(*std::ranges::find(course->pages, step.bookmark, &Page::bookmark));
    case Step::OPEN_DIALOG:
        return step.createDialog(&getDialogs())->open();
    case Step::WIN:
        return win();
    case Step::CLOSE_PAGE:
        return;
    }
}

// Pages

void Lessons::showPage(const Page& page) {
    bookmarksSeen.insert(page.bookmark);
    reminder->remindOf(page);
    HelpDialog::create(&getDialogs(), page, hand, [this, &page] { onButtonTapped(page); })->open();
}

void Lessons::closePage() {
    getDialogs().hideDialog(HelpDialog::TAG);
}

void Lessons::onButtonTapped(const Page& page) {
    closePage();
    // Steps to the neighbour in memory, so the pages must lie contiguously and the last one must
    // not have NEXT. Only OK reports the page as read.
    if (page.button == Page::NEXT)
        showPage(*std::next(&page));
    else if (page.button == Page::FINISH)
        win();
    else
        happened(Happening::PageRead, page.bookmark);
}

void Lessons::win() {
    // Emptied before `winMission` runs, so that a second win ends here and events raised on the
    // way out are ignored.
    if (!std::exchange(course, nullptr))
        return;
    stopWaiting();
    reminder->forget();
    winMission();
}

} // namespace zelvane::civ
