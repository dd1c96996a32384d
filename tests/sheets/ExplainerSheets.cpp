/*
 * Opens the explainer and mission dialogs and takes named pictures of them, without comparing the
 * pictures to anything here. Dialogs with several pages go through a shared helper that turns the
 * pages by their visible buttons, while the mission picker and the winner dialog are prepared
 * through saved locks or a mission id first. The last test runs on a started match instead and
 * reaches the explainers through the help button, as a player would.
 */
#include "dialogs/explainer/ExplainerDialog.h"
#include "dialogs/mission/ChooseMissionDialog.h"
#include "dialogs/mission/WelcomeTutorialDialog.h"
#include "dialogs/mission/WinnerMissionDialog.h"
#include "engine/ScrollView.h"
#include "framework/PersistentData.h"
#include "game/TestMatch.h"
#include "stage/MatchStage.h"
#include "stage/RecordingTable.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

class ExplainerSheets : public Sheet {
protected:
    /// Takes a picture of every page of a dialog, and closes it.
    void leafThrough(Dialog* dialog, const std::string& name, float secondsPerPage) {
        dialog->open();
        // The picture comes before the look for NEXT, so a dialog with a single page still yields
        // "-1". A page without NEXT ends the loop, and that page has to offer CLOSE.
        for (int page = 1;; ++page) {
            pass(secondsPerPage);
            takePicture(name + "-" + std::to_string(page));
            if (!sees("NEXT"))
                break;
            tap("NEXT");
        }
        tap("CLOSE");
        // Gives the closed dialog time to go away, since EveryPage opens the next one straight
        // after.
        pass(0.5f);
    }
};

TEST_F(ExplainerSheets, EveryPage) {
    // Only the first pair is spelled out: the list takes its type from it, and the bare braces
    // after it are converted to that type.
    for (const auto& [topic, name] : {std::pair{Topic::CardRow, "row"},
                                      {Topic::MilitaryPhase, "politics"},
                                      {Topic::ChangeOfEra, "era"},
                                      {Topic::Population, "population"},
                                      {Topic::Storage, "storage"}})
        leafThrough(ExplainerDialog::create(dialogs, topic), std::string("explainer-") + name, 0.5f);
}

TEST_F(ExplainerSheets, Welcome) {
    leafThrough(WelcomeTutorialDialog::create(dialogs, nullptr), "mission-welcome", 4);
}

TEST_F(ExplainerSheets, MissionPicker) {
    for (int mission = MISSION_FIRST_STEPS; mission <= MISSION_LAST_TURN; ++mission)
        PersistentData::setMissionLock(mission, mission <= MISSION_LEADERS_AND_CARDS);
    // The locks are saved before the dialog is created, so this picture shows a picker in which
    // the missions up to MISSION_LEADERS_AND_CARDS differ from the later ones.
    portray(ChooseMissionDialog::create(dialogs, nullptr), "mission-picker");

    for (int mission = MISSION_FIRST_STEPS; mission <= MISSION_LAST_TURN; ++mission)
        PersistentData::unlockMission(mission);
    // Opened by hand rather than with portray, because the same dialog must stay open while it is
    // scrolled for two pictures.
    ChooseMissionDialog::create(dialogs, nullptr)->open();
    for (int percent : {42, 100}) {
        findAll<engine::ScrollView>().at(0)->scrollToPercent(float(percent));
        pass(0.5f);
        takePicture("mission-picker-" + std::to_string(percent));
    }
}

TEST_F(ExplainerSheets, MissionWon) {
    TestMatch match;
    RecordingTable table(dialogs);
    for (int mission = MISSION_FIRST_STEPS; mission <= MISSION_LAST_TURN; ++mission) {
        // One match serves the whole loop. The id has to change before the dialog is created, or
        // the picture would show the mission before it.
        match->setMissionId(mission);
        portray(WinnerMissionDialog::create(dialogs, table), "mission-won-" + std::to_string(mission));
    }
}

using ExplainerInMatchSheets = MatchSheet;

TEST_F(ExplainerInMatchSheets, OverTheCardRowAndTheStorage) {
    start();
    takeCard();
    for (const auto& [button, name] :
         {std::pair{NodeName::CARD_ROW_BUTTON, "row"}, {NodeName::STORAGE_BUTTON, "storage"}}) {
        tap(button);
        pass(1);
        tap(Dialog::HELP_BUTTON);
        pass(1);
        takePicture(std::string("help-over-") + name);
        // Closes the explainer together with the dialog under it, so that the next button on the
        // table can be tapped.
        dismissDialogs();
    }
}

} // namespace
} // namespace zelvane::civ
