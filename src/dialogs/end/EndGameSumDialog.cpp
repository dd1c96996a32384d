/*
 * Counts the last events of a match into a score table, one column at a time. addEvent() opens a
 * column, which is counted after its card has closed, at once, or not step by step at all when
 * skipping. Unless the dialog is closed first, each way ends in finishColumn(), which calls the
 * step that was handed in with the event. The waiting steps are actions of the table, so skip()
 * and onCloseStart() can drop them together.
 */
#include "dialogs/end/EndGameSumDialog.h"

#include "dialogs/end/ScoreTable.h"
#include "framework/CivPersistentData.h"
#include "framework/DialogManager.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/world/PendingAction.h"
#include "view/kit/Buttons.h"
#include "view/NodeNames.h"

#include <utility>

namespace zelvane::civ {

namespace {

// In seconds
constexpr float ICON_TO_CARD = 0.8f;
constexpr float BETWEEN_SEATS = 0.8f;
constexpr float GAIN_TO_TOTAL = 0.4f;
constexpr float COLUMN_TIME_PER_SEAT = 1;
constexpr float AFTER_COLUMN = 0.2f;
constexpr float COVER_CHECK_INTERVAL = 0.1f;

PanelDialog::Frame getFrame(int expectedEvents) {
    PanelDialog::Frame frame = ScoreTable::getFrame(expectedEvents);
    frame.title = __("GAME_SUMMARY");
    return frame;
}

} // namespace

EndGameSumDialog* EndGameSumDialog::find(const DialogManager& dialogs) {
    auto* summary = dynamic_cast<EndGameSumDialog*>(dialogs.getByTag(TAG));
    return summary && !summary->getHiding() ? summary : nullptr;
}

EndGameSumDialog::EndGameSumDialog(DialogManager* dialogManager, int expectedEvents, EventViewer showEvent)
    : PanelDialog(dialogManager, getFrame(expectedEvents)), expectedEvents(expectedEvents),
      showEvent(std::move(showEvent)) {}

bool EndGameSumDialog::init() {
    if (!PanelDialog::init())
        return false;
    table = put(getContent(), ScoreTable::create(expectedEvents), {});
    skipButton =
        put(getContent(),
            createDiscButton(Disc::Small, getActivePlayerColor(), "civ/ico_skip.png", [this] { skip(); }),
            table->getCorner());
    skipButton->setName(NodeName::SKIP);
    skipButton->setVisible(expectedEvents > 0);
    return true;
}

void EndGameSumDialog::onCloseStart() {
    PanelDialog::onCloseStart();
    table->stopAllActions();
}

// A column

void EndGameSumDialog::addEvent(PendingAction* event, Step then) {
    counted = std::move(then);
    // Holds on to the event, as its icon can be tapped long after. The increment gives this column
    // its index and also counts it for finishColumn.
    const auto showCard = [this, kept = engine::RefPtr(event), column = columns++](Step closed) {
        showEvent(kept.get(), table->getIconPosition(column), std::move(closed));
    };
    // A tap on the icon passes no step, so looking at the card again doesn't count the column
    // twice.
    table->addColumn(*event, [showCard] { showCard(nullptr); });
    if (isSkipping)
        finishColumn();
    else if (CivPersistentData::getShowCardsEventsOnEnd())
        plan(ICON_TO_CARD, [=, this] { whenUppermost([=, this] { showCard(getCountingStep()); }); });
    else
        countColumn();
}

/// The card may outlive the summary, and a finger that lay on "skip" when it opened can still lift.
EndGameSumDialog::Step EndGameSumDialog::getCountingStep() {
    return [self = engine::RefPtr(this)] {
        if (!self->getHiding() && !self->isSkipping)
            self->countColumn();
    };
}

void EndGameSumDialog::countColumn() {
    const int seats = gameClient->getPlayersCount();
    for (int seat = 0; seat < seats; ++seat) {
        const float start = float(seat + 1) * BETWEEN_SEATS;
        plan(start, [=, this] { table->showGain(seat); });
        plan(start + GAIN_TO_TOTAL, [=, this] { table->refreshTotal(seat); });
    }
    // With four seats the last total and the leaders come at 3.6 seconds, and the column ends at
    // 4.2.
    plan(float(seats) * BETWEEN_SEATS + GAIN_TO_TOTAL, [this] { table->highlightLeaders(); });
    plan(float(seats) * COLUMN_TIME_PER_SEAT + AFTER_COLUMN,
         [this] { whenUppermost([this] { finishColumn(); }); });
}

void EndGameSumDialog::finishColumn() {
    table->showEverything();
    if (columns >= expectedEvents)
        skipButton->setVisible(false);
    // Emptied before the call, because `next` may add the following event and so set `counted`
    // anew.
    if (const Step next = std::exchange(counted, nullptr))
        next();
}

void EndGameSumDialog::skip() {
    // Must be set before finishColumn, whose step may add the next event at once; that one then
    // completes immediately too.
    isSkipping = true;
    skipButton->setVisible(false);
    // Steps left over would otherwise run into a later column.
    table->stopAllActions();
    finishColumn();
}

// Later

void EndGameSumDialog::plan(float seconds, Step step) {
    table->runAction(engine::after(seconds, std::move(step)));
}

void EndGameSumDialog::whenUppermost(Step step) {
    // Looks again every tenth of a second until nothing lies above.
    if (getDialogManager()->getLastDialog() == this)
        step();
    else
        plan(COVER_CHECK_INTERVAL, [this, step] { whenUppermost(step); });
}

} // namespace zelvane::civ
