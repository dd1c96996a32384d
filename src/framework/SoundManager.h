// Plays the sounds that every game on this framework has: clicks, the start menu, signing in.
#pragma once

namespace zelvane {

/// All sounds go through here, so that the player's sound switch holds for each of them.
class SoundManager {
public:
    static void play(const char* file);
    /// Plays only while sound is off.
    static void playInvert(const char* file);

    // Volume
    /// 0 to 1.
    static void setEffectsVolume(float volume);
    /// Takes over the stored volume.
    static void adjustVolume();

    static void preloadMenuSounds();

    // Clicks
    static void playClick();
    /// For the sound switch itself: heard when sound is being switched on, not when it is being switched off.
    static void playClickInvert();
    static void playClickButton();
    /// A button whose service needs a sign-in first.
    static void playClickDisabled();

    // Start menu
    static void playSwitch();
    static void playHideMenuStep1();
    static void playHideMenuStep2();

    // Online play
    static void playSignIn();
    static void playSignOut();
    static void playInvitation();
    static void playPlayerJoined();

protected:
    static void preloadSound(const char* file);
};

} // namespace zelvane
