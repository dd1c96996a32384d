// Short sound effects.
#pragma once

#include <string>

namespace engine {

/// Plays sound files over each other, each once. Without a sound device, and for a missing file, there is
/// silence.
class Audio {
public:
    static void play(const std::string& name);
    /// Decodes a sound now, so that its first `play` comes without delay.
    static void preload(const std::string& name);
    /// 0 to 1, for the sounds that are playing as well.
    static void setEffectsVolume(float volume);

    static void pauseAll();
    static void resumeAll();
};

} // namespace engine
