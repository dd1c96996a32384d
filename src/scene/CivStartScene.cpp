/*
 * Turns the choices made in the start menu into dialogs and scene changes. A match is described by
 * a MatchRequest and handed to PreloadCivGameScene, whose scene replaces the menu. Where something
 * must be asked first, a dialog opens on the menu's dialog manager and gets the next step as a
 * callback. When the menu opens, init() lets the base class build it, then adds the hidden loading
 * picture and counts the opening for the rating reminder.
 */
#include "scene/CivStartScene.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/menu/RateUsDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "dialogs/mission/ChooseMissionDialog.h"
#include "dialogs/setup/SelectPlayerDialog.h"
#include "dialogs/setup/SelectPlayersNrDialog.h"
#include "engine/TextureCache.h"
#include "framework/AndroidHelper.h"
#include "framework/AppShell.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/ScreenScale.h"
#include "framework/Toast.h"
#include "scene/PreloadCivGameScene.h"

namespace zelvane::civ {

namespace {

constexpr int LOADING_Z = 4;
constexpr int LOADING_PICTURES = 8;
constexpr float LOADING_PICTURE_TIME = 0.05f;
constexpr int OPENINGS_BETWEEN_REMINDERS = 50;
constexpr float TRANSITION_TIME = 0.1f;

void loadMatch(const MatchRequest& request) {
    engine::Director::get().replaceScene(PreloadCivGameScene::createScene(request),
                                         engine::Transition::crossFade(TRANSITION_TIME));
}

} // namespace

engine::Scene* CivStartScene::createScene() {
    auto* menu = engine::createNode<CivStartScene>();
    return menu ? wrap(menu, SceneTag::START_MENU) : nullptr;
}

engine::Scene* CivStartScene::createSceneWithError(const std::string& message) {
    engine::Scene* scene = createScene();
    // The menu may open with a question.
    if (scene)
        Toast::showErrorAbove(*scene, message);
    return scene;
}

bool CivStartScene::init() {
    if (!StartScene::init())
        return false;
    addLoading();
    remindOfRating();
    return true;
}

// Leaves the picture hidden with its animation attached. getLoading() finds it again by
// LOADING_TAG, so the tag must stay unique among the children of the menu.
void CivStartScene::addLoading() {
    engine::Sprite* loading = engine::Sprite::create("loading1.png");
    loading->setPosition(
        getVisibleOrigin() +
        engine::Point{40 * getScaleRatio(), getRealVisibleSize().height - 38 * getScaleRatio()});
    loading->setVisible(false);
    std::vector<engine::SpriteFrame> frames;
    // The file names count from 1: loading1.png to loading8.png, at 0.05 seconds each, make a
    // round of 0.4 seconds.
    for (int picture = 1; picture <= LOADING_PICTURES; ++picture) {
        const std::string file = "loading" + std::to_string(picture) + ".png";
        // Each frame takes the rectangle of the first picture, so all of them need the same size.
        frames.push_back({engine::TextureCache::get().load(file), loading->getTextureRect()});
    }
    loading->runAction(engine::repeatForever(engine::animate(std::move(frames), LOADING_PICTURE_TIME)));
    addChild(loading, LOADING_Z, LOADING_TAG);
}

void CivStartScene::remindOfRating() {
    const int count = CivPersistentData::getStartSceneCount() + 1;
    CivPersistentData::setStartSceneCount(count);
    // The count includes this opening: a stored 49 becomes 50 and brings the question, 51 to 99
    // don't. It goes on counting when the dialog is disabled.
    if (count % OPENINGS_BETWEEN_REMINDERS == 0 && !CivPersistentData::isRateDialogDisabled())
        getDialogManager()->showDialog(RateUsDialog::create(getDialogManager()));
}

// Where the buttons lead

void CivStartScene::showHelp() {
    startSinglePlayer();
}

void CivStartScene::startSinglePlayer() {
    ChooseMissionDialog::create(getDialogManager(), [](int mission) {
        // Only the mission is given, so the request keeps its defaults: a new match on this
        // device.
        engine::Director::get().replaceScene(PreloadCivGameScene::createScene({.missionId = mission}));
    })->open();
}

void CivStartScene::startPassAndPlay() {
    // Runs once the players are chosen. The question about the saved match comes after that, and
    // only if there is one; without it the match begins at once.
    const auto seated = [this] {
        const auto begin = [] { loadMatch({}); };
        if (!PersistentData::hasSavedGame())
            return begin();
        CivConfirmDialog::create(getDialogManager(),
                                 {.text = __("REPLACE_SAVED_GAME"), .onYes = begin, .playerColor = "red"})
            ->open();
    };
    SelectPlayerDialog::create(getDialogManager(), seated)->open();
}

void CivStartScene::startQuickOnlineGame() {
    if (AndroidHelper::isAuthorized())
        SelectPlayersNrDialog::create(getDialogManager(), &AndroidHelper::startQuickGame)->open();
    else
        showPleaseLoginToast();
}

void CivStartScene::continueGame() {
    // Everything but newGame keeps its default, so this continues a free match on this device, not
    // a mission.
    loadMatch({.newGame = false});
}

void CivStartScene::showSettings() {
    getDialogManager()->showDialog(SettingsDialog::create(getDialogManager()));
}

void CivStartScene::showLeaderboards() {
    AndroidHelper::showLeaderboards();
}

void CivStartScene::exitGame() {
    CivConfirmDialog::create(
        getDialogManager(),
        {.text = __("CONFIRM_EXIT_TEXT"), .onYes = &exitApplication, .playerColor = "red"})
        ->open();
}

} // namespace zelvane::civ
