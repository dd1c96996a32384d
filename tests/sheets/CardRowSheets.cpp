// The card row at rest, under the finger and as a chooser.
#include "dialogs/row/TrackChoiceDialog.h"
#include "scene/match/MatchScreens.h"
#include "stage/MatchStage.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

namespace zelvane::civ {
namespace {

using CardRowSheets = MatchSheet;

// Takes pictures of the row at rest, with a card held in the air and as a chooser with several
// cards tapped.
TEST_F(CardRowSheets, Row) {
    start();
    scene().getScreens().open(Panel::CardRow, nullptr);
    pass(1);
    takePicture("TrackDialog");
    // Place 0 gives the ordinary drop picture and place 9 the refused one, with the same movement
    // for both.
    for (const auto& [place, name] : {std::pair{0, "DropTrackDialog"}, {9, "DropTrackDialog-refused"}}) {
        press(getMiddle(*find(NodeName::rowCard(place))));
        moveTo(onScreen(Anchor::CENTER, {60, 20}));
        pass(1);
        // Taken before the release, since letting go ends the drag that the picture is about.
        takePicture(name);
        release();
        pass(1);
    }
    tap(NodeName::CARD_NAMES_BUTTON);
    dismissDialogs();

    TrackChoiceDialog::create(dialogs, scene().getScreens(), nullptr)->open();
    pass(1);
    // Four places are tapped in turn, so the picture shows the chooser after several choices.
    for (const int place : {1, 9, 10, 11})
        tap(NodeName::rowCard(place));
    pass(1);
    takePicture("TrackChoiceDialog");
}

} // namespace
} // namespace zelvane::civ
