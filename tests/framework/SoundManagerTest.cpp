/*
 * Plays a generated sound through SDL_mixer and counts the busy channels to see whether each click
 * function obeys the sound switch. Then it checks that the stored volume reaches the mixer.
 * Environment, data directory and store are shared by the process.
 */
#include "framework/SoundManager.h"

#include "engine/Files.h"
#include "engine/Store.h"
#include "framework/PersistentData.h"
#include "TemporaryDirectory.h"

#include <cstdlib>
#include <gtest/gtest.h>
#include <SDL_mixer.h>

namespace zelvane {
namespace {

/// Half a second of silence in the WAV format.
std::string makeSound() {
    // In bytes: 44100 of the 88200 per second make half a second.
    constexpr std::uint32_t size = 44100;
    const auto number = [](std::uint32_t value) {
        return std::string(reinterpret_cast<const char*>(&value), sizeof value);
    };
    // Two 16-bit fields share a number, the lower half first: PCM and one channel, then 2 bytes
    // per sample and 16 bits.
    const std::string format = number(0x00010001) + number(44100) + number(88200) + number(0x00100002);
    // The RIFF size leaves out its own first 8 bytes: 4 + 24 + 8 = 36 for the headers, plus the
    // samples.
    return "RIFF" + number(36 + size) + "WAVEfmt " + number(16) + format + "data" + number(size) +
           std::string(size, '\0');
}

TEST(SoundManagerTest, PlaysAccordingToTheSwitchAndToleratesMissingFiles) {
    // Set before anything plays, so that no sound card is needed.
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    const TemporaryDirectory data;
    // Formats are told by the content, whatever the name says.
    data.write("assets/common/sfx/click.mp3", makeSound());
    const std::string formerData = engine::Files::getDataDirectory();
    engine::Files::setDataDirectory(data.str());
    engine::Store::shared().open("");

    // The inverted click sounds only while the switch is off. The last row has no file to play.
    const struct {
        bool enabled;
        void (*play)();
        int sounds;
    } cases[] = {
        {true, SoundManager::playClick, 1},         {true, SoundManager::playClickInvert, 0},
        {false, SoundManager::playClick, 0},        {false, SoundManager::playClickInvert, 1},
        {true, SoundManager::playClickDisabled, 0},
    };
    for (const auto& expected : cases) {
        PersistentData::setSound(expected.enabled);
        expected.play();
        EXPECT_EQ(Mix_Playing(-1), expected.sounds) << &expected - cases;
        // Otherwise the half second would still be playing in the next case.
        Mix_HaltChannel(-1);
    }

    SoundManager::adjustVolume();
    // The volume is the default 90, so 0.9 * 128 is cut to 115. Passing -1 only asks.
    EXPECT_EQ(Mix_Volume(0, -1), static_cast<int>(0.9 * MIX_MAX_VOLUME));
    engine::Files::setDataDirectory(formerData);
    engine::Store::shared().open("");
}

} // namespace
} // namespace zelvane
