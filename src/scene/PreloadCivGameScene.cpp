/*
 * Prepares everything for the match screen while the progress bar of LoadingScene runs. The
 * request given to createScene() is kept until the loading is over and then opens CivGameScene.
 * The base class asks for the pictures first, has the sounds preloaded once the last picture is
 * there, and fetches the next scene after a short delay. If no match comes out of the request, the
 * start menu with an error takes its place.
 */
#include "scene/PreloadCivGameScene.h"

#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "scene/CivStartScene.h"
#include "scene/match/CivGameScene.h"
#include "view/pictures/BuildingPictures.h"

namespace zelvane::civ {

namespace {

// Full names with folder and ending, unlike the atlases, which get theirs in getTextures(). The
// length follows from the entries, so a picture can be added or removed without changing a number.
// Each entry is one step of the progress bar.
constexpr const char* SHARED_TEXTURES[] = {
    "civ/workers.png",
    "civ/actionCardFont.png",
    "civ/cardText.png",
    "civ/bg_left.png",
    "civ/bg_top.png",
    "civ/bg_top_right.png",
    "civ/black_bottom.png",
    "civ/black_bottom_small.png",
    "civ/black_top.png",
    "civ/black_top_small.png",
    "civ/blue_bottom.png",
    "civ/blue_bottom_short.png",
    "civ/blue_bottom_small.png",
    "civ/blue_top.png",
    "civ/blue_top_small.png",
    "civ/brown_circle.png",
    "civ/card_frame.png",
    "civ/card_frame_small.png",
    "civ/civ_ico.png",
    "civ/civic_15.png",
    "civ/civic_16.png",
    "civ/civic_18.png",
    "civ/civic_19.png",
    "civ/civil_action.png",
    "civ/close.png",
    "civ/close_hover.png",
    "civ/consumption.png",
    "civ/content.png",
    "civ/corruption.png",
    "civ/culture.png",
    "civ/dark_circle.png",
    "civ/deck.png",
    "civ/deck_military.png",
    "civ/defense.jpg",
    "civ/defense_small.jpg",
    "civ/defense.png",
    "civ/hammer.png",
    "civ/hand.png",
    "civ/hand_ico.png",
    "civ/hand_left.png",
    "civ/hand_left2.png",
    "civ/hand_middle.png",
    "civ/hand_middle2.png",
    "civ/hand_right.png",
    "civ/hand_right2.png",
    "civ/happy.png",
    "civ/header_brown.png",
    "civ/header_brown2.png",
    "civ/help.png",
    "civ/help_hover.png",
    "civ/ico_abc.png",
    "civ/ico_buy.png",
    "civ/ico_check.png",
    "civ/ico_destroy.png",
    "civ/ico_journal.png",
    "civ/ico_next.png",
    "civ/ico_population.png",
    "civ/ico_upgrade.png",
    "civ/navigation.png",
    "civ/attack.png",
    "civ/present_events.png",
    "civ/play.png",
    "civ/red_bg_small.png",
    "civ/red_bottom.png",
    "civ/red_bottom_height.png",
    "civ/red_bottom_small.png",
    "civ/red_top.png",
    "civ/red_top_small.png",
    "civ/resource.png",
    "civ/ring.png",
    "civ/ring_hover.png",
    "civ/ring_hover_strong.png",
    "civ/sandglass.png",
    "civ/sandglass_bg.png",
    "civ/science.png",
    "civ/selected_bg.png",
    "civ/sepia_bottom.png",
    "civ/sepia_bottom_small.png",
    "civ/sepia_top.png",
    "civ/sepia_top_small.png",
    "civ/single_track.png",
    "civ/storage.png",
    "civ/storage_bg.png",
    "civ/storage_empty.png",
    "civ/storage_ico.png",
    "civ/storage_map.png",
    "civ/storage_map_old.png",
    "civ/tab_disabled.png",
    "civ/tab_disabled_vertical.png",
    "civ/tab_hr.png",
    "civ/tab_normal.png",
    "civ/tab_normal_hover.png",
    "civ/tab_normal_hover_vertical.png",
    "civ/tab_normal_vertical.png",
    "civ/tab_selected.png",
    "civ/tab_selected_vertical.png",
    "civ/tactic.png",
    "civ/tactic_hover.png",
    "civ/tactic_bow.png",
    "civ/tactic_horse.png",
    "civ/tactic_plane.png",
    "civ/tactic_sword.png",
    "civ/tactic_bow_small.png",
    "civ/tactic_horse_small.png",
    "civ/tactic_plane_small.png",
    "civ/tactic_sword_small.png",
    "civ/track_ico.png",
    "civ/uncontent.png",
    "civ/up.png",
    "civ/violet_bottom.png",
    "civ/violet_bottom_medium.png",
    "civ/violet_bottom_small.png",
    "civ/violet_top.png",
    "civ/violet_top_small.png",
    "civ/war_bg.png",
    "civ/world_ico.png",
    "civ/yellow_bg_small.png",
    "civ/yellow_bottom.png",
    "civ/yellow_bottom_small.png",
    "civ/yellow_top.png",
    "civ/yellow_top_small.png",
    "civ/dot3.png",
    "civ/dot3_green.png",
    "civ/dot3_red.png",
    "civ/dot2.png",
};

} // namespace

// Takes the request by value and moves it into the scene, so the caller's copy need not outlive
// this call.
engine::Scene* PreloadCivGameScene::createScene(MatchRequest request) {
    return wrap(engine::createNode<PreloadCivGameScene>(std::move(request)), SceneTag::MATCH_LOADING);
}

// The size of this list is the full length of the bar. A name that stood here twice would be
// requested and counted twice, so the bar would still end exactly at its full width.
std::vector<std::string> PreloadCivGameScene::getTextures() const {
    std::vector<std::string> textures{"civ/bg_brown.png", "civ/card_part_dialog.png", "civ/alert.png"};
    // The atlases are named without an ending, so ".png" is added here. Two atlases would make
    // five steps with the three pictures above, before the shared ones are counted.
    for (const std::string& atlas : getBuildingAtlases())
        textures.push_back(atlas + ".png");
    textures.insert(textures.end(), std::begin(SHARED_TEXTURES), std::end(SHARED_TEXTURES));
    return textures;
}

// Called once, after the last picture has reported and before the final delay starts, so the bar
// is already at its full width.
void PreloadCivGameScene::preloadSounds() {
    CivSoundManager::preloadGameSounds();
}

/// A text that is no match stays where it is stored, and the way leads back to the menu.
engine::Scene* PreloadCivGameScene::createNextScene() {
    // The match is created only here, at the end of the loading, and not when the request is made.
    // An unusable text is therefore noticed only after all pictures and sounds were requested.
    engine::Scene* match = CivGameScene::createScene(request);
    // The menu is built only if there is no match. That matters because each creation of it counts
    // as an opening for the rating reminder.
    return match ? match : CivStartScene::createSceneWithError(__("GAME_NOT_LOADED"));
}

} // namespace zelvane::civ
