// What comes before a match.
#include "dialogs/setup/ButtonSelectPlayer.h"
#include "engine/Files.h"
#include "scene/SceneActivityListener.h"
#include "stage/MatchStage.h"
#include "stage/StartMenuStage.h"

#include <fstream>

namespace zelvane::civ {
namespace {

using SetUpSheets = StartMenuStage<MatchSheet>;

TEST_F(SetUpSheets, Seats) {
    play(PLAY_PASS_AND_PLAY);
    takePicture("SelectPlayerDialog");
    // The same seat is tapped in two different parts: its ring leads to the choice of the player's
    // type, its name further down to the naming.
    tapSeat(3, ButtonSelectPlayer::RING);
    takePicture("SelectPlayerTypeDialog");
    tapAndWait("human_player.png");
    tapSeat(3, ButtonSelectPlayer::NAME);
    takePicture("SelectPlayerDialog-naming");
    retype("WWWWWWWW");
    takePicture("SelectPlayerDialog-typing");
}

TEST_F(SetUpSheets, Online) {
    activity.answer("isAuthorized()Z", true);
    play(PLAY_QUICK_ONLINE);
    takePicture("SelectPlayersNrDialog");
    pressBack();
    SceneActivityListener listener;
    listener.invitationReceived("Aleksandra Brzęczyszczykiewicz", 3, "match");
    pass(MOMENT);
    takePicture("InvitationDialog");

    std::ostringstream picture;
    // Streaming the buffer copies the whole file, white space included. The temporary file stream
    // lives until the end of this statement, so its buffer is still there while it is copied.
    picture << std::ifstream(engine::Files::getDataDirectory() + "/assets/common/avatars/3.png").rdbuf();
    // The bytes are in place before the listener reports the picture as loaded, so that a request
    // made on that report already finds them.
    activity.answer("getInviterAvatar()[B", Bytes{picture.str()});
    listener.inviterAvatarLoaded();
    takePicture("InvitationDialog-picture");
}

TEST_F(SetUpSheets, Welcome) {
    openNew();
    waitUntilIdle();
    takePicture("WelcomeDialog");
}

} // namespace
} // namespace zelvane::civ
