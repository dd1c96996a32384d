/*
 * Opens the dialogs of a running match and switches the table to the city of another seat. Most
 * panels are created here and get the caller's callback as their cancel callback, while the
 * result, pending actions and wars are passed on to the scene's finale and politics. The only
 * state is the reference to the scene, from which each call fetches the dialog manager, the hand
 * and the board anew. Changing the city takes several steps that wait for each other, and the
 * scene counts as loading until the last one is done.
 */
#include "scene/match/MatchScreens.h"

#include "dialogs/card/CardDialog.h"
#include "dialogs/journal/JournalDialog.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/menu/PauseDialog.h"
#include "dialogs/overview/ChangeCivDialog.h"
#include "dialogs/overview/CivDialog.h"
#include "dialogs/overview/PopulationDialog.h"
#include "dialogs/overview/ResourceWidgetDialog.h"
#include "dialogs/overview/StorageDialog.h"
#include "dialogs/row/TrackDialog.h"
#include "dialogs/turn/HungerDialog.h"
#include "dialogs/turn/RevolutionDialog.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/ComputerTurns.h"
#include "scene/match/Finale.h"
#include "scene/match/MatchMoves.h"
#include "scene/match/Politics.h"
#include "scene/match/Table.h"
#include "tutorial/MatchWatcher.h"
#include "view/hand/HandSprite.h"
#include "view/map/Board.h"

namespace zelvane::civ {

namespace {

/// For a dialog that has nothing to report but that it has gone.
void openUntil(Dialog* dialog, std::function<void()> closed) {
    dialog->setCallbackCancel(std::move(closed));
    dialog->open();
}

} // namespace

DialogManager& MatchScreens::getDialogs() {
    return *scene.getDialogManager();
}

void MatchScreens::openCard(Card* card, CardOrigin origin, engine::Point from, std::function<void()> moved) {
    // While the scene is paused nothing opens and moved is dropped without a call, so a caller
    // can't wait for it.
    if (scene.isPaused())
        return;
    const CardDialog::Table table{scene.getMoves(), scene, scene.getTable().getHand()};
    CardDialog::create(&getDialogs(), table, card, origin, from, std::move(moved))->open();
}

// The callback is moved into the one case that runs. A new panel needs a case of its own: without
// it nothing opens and closed is never called.
void MatchScreens::open(Panel panel, std::function<void()> closed) {
    DialogManager* dialogs = &getDialogs();
    switch (panel) {
    // The braces end the life of row with this case; C++ forbids the later labels to jump past its
    // initialisation.
    case Panel::CardRow: {
        TrackDialog* row = TrackDialog::create(dialogs, *this, scene, scene.getTable().getHand());
        row->setTakenListener([this] { scene.getLessons().happened(Happening::CardTaken); });
        return openUntil(row, std::move(closed));
    }

    case Panel::City:
        return openOverview(OverviewPage::City, std::move(closed));

    case Panel::Colonies:
        return openOverview(OverviewPage::Colonies, std::move(closed));

    case Panel::Politics:
        return openOverview(OverviewPage::Politics, std::move(closed));

    case Panel::Storage:
        return openUntil(StorageDialog::create(dialogs), std::move(closed));

    case Panel::Population:
        return openUntil(PopulationDialog::create(dialogs), std::move(closed));

    case Panel::Journal:
        return openUntil(JournalDialog::create(*this), std::move(closed));

    case Panel::Cities:
        return openUntil(ChangeCivDialog::create(dialogs, [this](int seat) { showCity(seat); }),
                         std::move(closed));

    case Panel::Hunger:
        return openUntil(HungerDialog::create(dialogs), std::move(closed));

    case Panel::Revolt:
        return openUntil(RevolutionDialog::create(dialogs), std::move(closed));

    case Panel::Result:
        // The finale opens this one itself and takes over the callback, so openUntil isn't used.
        return scene.getFinale().showResult(std::move(closed));

    case Panel::Pause:
        // An open question would keep the menu's own from opening.
        dialogs->hideDialog(CivConfirmDialog::TAG);
        return openUntil(PauseDialog::create(dialogs, scene), std::move(closed));
    }
}

void MatchScreens::openOverview(OverviewPage page, std::function<void()> closed) {
    // Runs when the dialog asks for it, which can be long after this method has returned, so it
    // captures only this and fetches the hand at that moment.
    const auto refreshHand = [this] { scene.getTable().getHand().refresh(true); };
    openUntil(CivDialog::create(*this, page, refreshHand), std::move(closed));
}

void MatchScreens::showRefusal() {
    CivAlertDialog::showRefusal(&getDialogs());
}

void MatchScreens::showSources(int statId) {
    ResourceWidgetDialog::create(&getDialogs(), statId)->open();
}

void MatchScreens::showAction(PendingAction* action) {
    scene.getPolitics().showAction(action);
}

void MatchScreens::showWar(Card* war, int attacker, int defender) {
    scene.getPolitics().showWar(war, attacker, defender, nullptr);
}

// The seat changes first and the picture follows: hide the hand, stop the fireworks, refresh, end
// the loading. Each step starts in the callback of the one before, so a callback that never came
// would leave the scene loading.
void MatchScreens::showCity(int seat) {
    const Match& match = *gameClient->getMatch();
    // In a mission the city can be changed only in MISSION_LAST_TURN; a match without a mission
    // passes this test.
    if (ComputerTurns::isComputerOnTurn() || (match.isMission() && !match.isMission(MISSION_LAST_TURN)))
        return;
    // What is under way belongs to the city that is shown.
    if (scene.isLoading() || scene.getTable().isCardOnItsWay())
        return;
    scene.getLessons().happened(Happening::CityChanging);
    scene.startLoading();
    // From here the game already answers for the new seat while the table still shows the old one.
    // The loading state covers that gap.
    gameClient->setActivePlayerPos(seat);
    scene.getTable().getHand().hide([this] {
        scene.getTable().getBoard().stopFireworks();
        scene.refresh([this] {
            scene.stopLoading();
            scene.getLessons().happened(Happening::CityShown);
        });
    });
}

} // namespace zelvane::civ
