// The match screen as a whole, and what the flow of turns lays over it.
#include "dialogs/turn/AiThinkDialog.h"
#include "game/PlayedMatch.h"
#include "scene/SceneActivityListener.h"
#include "stage/MatchStage.h"

namespace zelvane::civ {
namespace {

using MatchSheets = MatchSheet;

TEST_F(MatchSheets, ARoundAgainstComputers) {
    start({PERSON, COMPUTER, COMPUTER});
    takePicture("Match-new");
    // The card can be taken only once the opening phase is behind.
    passPhases(1);
    takeCard();
    pressBack();
    waitUntilIdle();
    takePicture("PauseDialog");
    dismissDialogs();

    civilization(0).getStats().setFreeCivilActions(0);
    scene().endPhase();
    pass(1.2f);
    takePicture("Match-drawing");
    // Waits for the dialog itself and not for a set time, because the drawing of cards runs first.
    // The extra second lets it finish appearing.
    passUntil([&] { return isOpen(AiThinkDialog::TAG); });
    pass(1);
    takePicture("AiThinkDialog");
    dismissDialogs();
    takePicture("Match-politics");
}

/// The picture of the README: what a computer has built by the last era, as a person's city.
TEST_F(MatchSheets, ALateCity) {
    // Only this text leaves the block below. The played match is gone before the stage loads one
    // of its own from it.
    std::string text;
    {
        PlayedMatch played({PlayedMatch::HIGHEST_LEVEL, PlayedMatch::QUIET_PERSON}, 3);
        while (played.world()->getCurrentEra() < 3 || played->getCurrentPlayerPos() != 0 ||
               played->getPhase() != Match::MAIN_PHASE)
            played.playPhase();
        // Seat 0 becomes a named person only after the playing is done, since until then a
        // computer has to make its moves.
        played.player(0)->setName("Bruno");
        played.player(0)->setAvatar(played.player(1)->getAvatar());
        played.player(0)->setType(PERSON);
        text = played->saveToString();
    }
    startSaved(text);
    pass(3);
    takePicture("Match-late");
}

TEST_F(MatchSheets, WaitingOnline) {
    const std::vector<std::string> names{"Anna", "Bruno", "Celina"};
    // The answers are found by the Java method's name and signature together, so both must match
    // exactly, and they must be in place before the match opens and asks.
    activity.answer("getMyParticipantId()Ljava/lang/String;", names[0]);
    activity.answer("getPlayersIds()[Ljava/lang/String;", names);
    activity.answer("getPlayerNames()[Ljava/lang/String;", names);
    activity.answer("getPlayerStatuses()[I", std::vector{2, 2, 2});
    activity.answer("getMatchStatus()I", int(Match::STATUS_RUNNING));
    open({.online = true, .participantIds = names});
    dismissDialogs();
    passPhases(1);
    // Saves the match with Celina to move, then sets the local one back to Bruno. The update that
    // follows therefore brings a real change of turn, and the device's owner, Anna, is waiting
    // both before and after it.
    match().setTurnOwner(names[2]);
    const std::string moved = match().saveToString();
    match().setTurnOwner(names[1]);
    SceneActivityListener().updateOnlineGame(moved, false);
    waitUntilIdle();
    takePicture("Match-online");
    pass(5);
    pressBack();
    waitUntilIdle();
    takePicture("PauseDialog-online");
}

} // namespace
} // namespace zelvane::civ
