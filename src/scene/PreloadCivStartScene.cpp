/*
 * Prepares the start menu behind a loading screen. The overrides hand LoadingScene the names of
 * the pictures, have the menu sounds preloaded and build the scene that follows. Nothing is kept
 * here between these calls.
 */
#include "scene/PreloadCivStartScene.h"

#include "framework/SoundManager.h"
#include "scene/CivStartScene.h"

namespace zelvane::civ {

engine::Scene* PreloadCivStartScene::createScene() {
    return wrap(engine::createNode<PreloadCivStartScene>(), SceneTag::START_LOADING);
}

// Plain names and names below "avatars/" or "civ/" stand side by side. A hover picture is a
// separate entry from the one it replaces, so a new button with a hover state needs two.
std::vector<std::string> PreloadCivStartScene::getTextures() const {
    return {
        "banner.jpg",
        "bg1.png",
        "circle.png",
        "computer_player.png",
        "games_white.png",
        "human_player.png",
        "icons.png",
        "loading1.png",
        "loading2.png",
        "loading3.png",
        "loading4.png",
        "loading5.png",
        "loading6.png",
        "loading7.png",
        "loading8.png",
        "menu.png",
        "remove_button.png",
        "remove_button_hover.png",
        "start_menu.png",
        "toast_bg_info.png",
        "avatars/add.png",
        "civ/alert.png",
        "civ/bg_brown.png",
        "civ/button_red_rect.png",
        "civ/button_red_rect_hover.png",
        "civ/button_red_rect_small.png",
        "civ/button_red_rect_small_hover.png",
        "civ/big_round_red.png",
        "civ/big_round_red_hover.png",
        "civ/red_round_hover.png",
        "civ/red_round.png",
    };
}

void PreloadCivStartScene::preloadSounds() {
    SoundManager::preloadMenuSounds();
}

// The menu is built within this call and not together with the loading scene.
engine::Scene* PreloadCivStartScene::createNextScene() {
    return CivStartScene::createScene();
}

} // namespace zelvane::civ
