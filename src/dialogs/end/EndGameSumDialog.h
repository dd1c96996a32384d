// The summary at the end of a match, in which the last events are counted.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>

namespace zelvane::civ {

class PendingAction;
class ScoreTable;

/// Is given the last events one at a time, and makes a column of each: its icon comes, its card is shown,
/// then seat by seat what it brought. It goes on to a card or to the next event only while no other dialog
/// lies above it, and not at all once it is closed.
class EndGameSumDialog : public PanelDialog {
public:
    static constexpr int TAG = 1070140;

    using Step = std::function<void()>;
    /// Shows an event large, growing from a point of the world. `closed` may be empty.
    using EventViewer = std::function<void(PendingAction* event, engine::Point from, Step closed)>;

    static EndGameSumDialog* create(DialogManager* dialogManager, int expectedEvents, EventViewer showEvent) {
        return engine::createNode<EndGameSumDialog>(dialogManager, expectedEvents, std::move(showEvent));
    }
    /// The one that is open and not on its way out, or null.
    static EndGameSumDialog* find(const DialogManager& dialogs);

    EndGameSumDialog(DialogManager* dialogManager, int expectedEvents, EventViewer showEvent);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    /// For an event that has just taken place. `counted` runs at most once, when its column is complete, and
    /// may be empty.
    void addEvent(PendingAction* event, Step counted);
    /// Completes the column that is being counted, and every later one the moment it is added.
    void skip();

protected:
    void onCloseStart() override;

private:
    Step getCountingStep();
    void countColumn();
    void finishColumn();

    void plan(float seconds, Step step);
    void whenUppermost(Step step);

    int expectedEvents;
    EventViewer showEvent;
    int columns = 0;
    bool isSkipping = false;
    /// Empty unless a column is being counted.
    Step counted;

    /// The steps of a column run on it, apart from the sliding of the dialog.
    ScoreTable* table = nullptr;
    engine::Node* skipButton = nullptr;
};

} // namespace zelvane::civ
