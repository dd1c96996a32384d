/*
 * Stands between the game and the audio engine. The named methods pick a file and hand it to play,
 * or for one click to playInvert, where the stored sound switch is read anew on each call. Volume
 * is a separate path: the engine learns of it through setEffectsVolume, so a newly stored value
 * has no effect here until adjustVolume runs.
 */
#include "framework/SoundManager.h"

#include "engine/Audio.h"
#include "framework/PersistentData.h"

#include <initializer_list>

namespace zelvane {

namespace {

constexpr const char* CLICK = "sfx/click.mp3";
constexpr const char* CLICK_BUTTON = "sfx/click_button.mp3";
constexpr const char* CLICK_DISABLED = "sfx/click_disabled.mp3";
constexpr const char* HIDE_MENU_1 = "sfx/hidemenu1.mp3";
constexpr const char* HIDE_MENU_2 = "sfx/hidemenu2.mp3";
constexpr const char* SWITCH = "sfx/switch.mp3";
constexpr const char* SIGNIN = "sfx/signin.mp3";
constexpr const char* SIGNOUT = "sfx/signout.mp3";
constexpr const char* INVITATION = "sfx/invitation.mp3";
constexpr const char* ACHIEVEMENT = "sfx/achievement.mp3";

} // namespace

void SoundManager::play(const char* file) {
    if (PersistentData::isSoundEnabled())
        engine::Audio::play(file);
}

// The caller has to play before it stores the new setting: sound that is still off is then just
// being switched on.
void SoundManager::playInvert(const char* file) {
    if (!PersistentData::isSoundEnabled())
        engine::Audio::play(file);
}

void SoundManager::preloadSound(const char* file) {
    // With sound off nothing is loaded ahead.
    if (PersistentData::isSoundEnabled())
        engine::Audio::preload(file);
}

void SoundManager::setEffectsVolume(float volume) {
    engine::Audio::setEffectsVolume(volume);
}

void SoundManager::adjustVolume() {
    // Turns the stored 1 to 100 into the engine's 0 to 1, so 90 becomes 0.9; the value is a float,
    // so no fraction is lost.
    setEffectsVolume(PersistentData::getSoundVolume() / 100);
}

void SoundManager::preloadMenuSounds() {
    for (const char* file :
         {HIDE_MENU_1, HIDE_MENU_2, CLICK, CLICK_DISABLED, SIGNIN, SIGNOUT, SWITCH, INVITATION})
        preloadSound(file);
}

void SoundManager::playClick() {
    play(CLICK);
}

void SoundManager::playClickInvert() {
    playInvert(CLICK);
}

void SoundManager::playClickButton() {
    play(CLICK_BUTTON);
}

void SoundManager::playClickDisabled() {
    play(CLICK_DISABLED);
}

void SoundManager::playSwitch() {
    play(SWITCH);
}

void SoundManager::playHideMenuStep1() {
    play(HIDE_MENU_1);
}

void SoundManager::playHideMenuStep2() {
    play(HIDE_MENU_2);
}

void SoundManager::playSignIn() {
    play(SIGNIN);
}

void SoundManager::playSignOut() {
    play(SIGNOUT);
}

void SoundManager::playInvitation() {
    play(INVITATION);
}

void SoundManager::playPlayerJoined() {
    play(ACHIEVEMENT);
}

} // namespace zelvane
