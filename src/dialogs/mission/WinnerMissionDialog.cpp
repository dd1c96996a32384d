/*
 * Builds the panel that ends a won mission. init() reads the mission number from the match and
 * lets it steer everything: which mission gets unlocked, which teacher speaks, and what the two
 * buttons offer. The reward is given while the dialog is being built, so it does not depend on
 * which button is tapped, or whether one is.
 */
#include "dialogs/mission/WinnerMissionDialog.h"

#include "framework/Achievements.h"
#include "framework/AndroidHelper.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "view/kit/Buttons.h"
#include "view/MatchFlow.h"
#include "view/pictures/EndGameFireworks.h"
#include "view/pictures/Teachers.h"

namespace zelvane::civ {

namespace {

constexpr Place TEACHER{.at = {-220, 85}, .scale = TEACHER_SCALE};
constexpr Place SPEECH_MARK{.at = {-125, 85}};
constexpr Place PRAISE{.at = {-100, 85}, .anchor = Anchor::LEFT, .color = Palette::CREAM};
constexpr Place RULE{.at = {0, 8}};
constexpr float RULE_STRETCH = 1.9f;
constexpr Place SUMMARY{.at = {0, -68}, .color = Palette::CREAM};
constexpr Place LEFT_BUTTON{.at = {-130, -194}};
constexpr Place RIGHT_BUTTON{.at = {130, -194}};

constexpr Place FOUNTAIN{.at = {0, 110}, .from = Anchor::BOTTOM, .z = 20};
constexpr int PARTICLES = 20;
// Seconds of delay, and the shift sideways from FOUNTAIN. The first burst starts at once in the
// middle, the second after 0.45 to the left at x = -100, the third after 0.6 to the right at x =
// 100.
constexpr struct {
    float delay;
    float x;
} BURSTS[] = {{0, 0}, {0.45f, -100}, {0.6f, 100}};

void reward(int mission) {
    PersistentData::unlockMission(mission + 1);
    if (mission == MISSION_LAST_TURN)
        AndroidHelper::unlock(Achievements::ACH_STUDENT);
}

void addSpeech(engine::Node& content, int mission) {
    // Mission 3 reads WINNER_MISSION_3_TEXT_1 and WINNER_MISSION_3_TEXT_2, so a mission in the
    // range that init() checks needs both texts.
    const std::string key = "WINNER_MISSION_" + std::to_string(mission);
    addPicture(content, getTeacherAvatar(mission), TEACHER);
    addPicture(content, "civ/speak.png", SPEECH_MARK);
    addText(content, __(key + "_TEXT_1"), PRAISE);
    addPicture(content, "civ/hr.png", RULE)->setScaleX(RULE_STRETCH);
    addText(content, __(key + "_TEXT_2"), SUMMARY);
}

} // namespace

WinnerMissionDialog::WinnerMissionDialog(DialogManager* dialogManager, MatchFlow& flow,
                                         std::function<void()> closed)
    : PanelDialog(dialogManager, {.title = __("END_MISSION"),
                                  .scale = {1.15f, 1.15f},
                                  .ribbon = Ribbon::Wide,
                                  .ribbonY = 200,
                                  .closeButton = {312, 202}}),
      flow(flow) {
    setCallbackCancel(std::move(closed));
}

bool WinnerMissionDialog::init() {
    if (!PanelDialog::init())
        return false;
    const int mission = gameClient->getMatch()->getMissionId();
    reward(mission);
    // A mission outside this range has no speech, but it still gets the reward, the buttons and
    // the fireworks.
    if (mission >= MISSION_FIRST_STEPS && mission <= MISSION_LAST_TURN)
        addSpeech(getContent(), mission);
    addButtons(mission);
    for (const auto& [delay, x] : BURSTS)
        EndGameFireworks::launch(*this, "civ/culture.png", PARTICLES, FOUNTAIN.movedBy({x, 0}), delay);
    return true;
}

void WinnerMissionDialog::addButtons(int mission) {
    const std::string color = gameClient->getMatch()->getPlayer(0)->getColor();
    // The lambda borrows `color` and is used only within this call. The tap handlers outlive the
    // call, so they capture just `this`.
    const auto addButton = [&](const char* caption, const Place& place, std::function<void()> tapped) {
        put(getContent(), createTextButton(color, __(caption), std::move(tapped)), place);
    };
    // No mission follows the last one, so the menu moves to the right, where the way onward stands
    // otherwise, and closing takes the left.
    if (mission == MISSION_LAST_TURN) {
        addButton("CLOSE", LEFT_BUTTON, [this] { close(); });
        addButton("MAIN_MENU", RIGHT_BUTTON, [this] { flow.exitGame(); });
    } else {
        addButton("MAIN_MENU", LEFT_BUTTON, [this] { flow.exitGame(); });
        addButton("NEXT_MISSION", RIGHT_BUTTON, [this] { flow.startNextMission(); });
    }
}

} // namespace zelvane::civ
