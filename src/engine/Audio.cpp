#include "engine/Audio.h"

#include "engine/Files.h"
#include "engine/Log.h"

#include <algorithm>
#include <map>
#include <memory>
#include <SDL.h>
#include <SDL_mixer.h>

namespace engine {

namespace {

constexpr int SOUNDS_AT_ONCE = 32;

struct FreeChunk {
    void operator()(Mix_Chunk* chunk) const { Mix_FreeChunk(chunk); }
};

/// The open sound device with the decoded effects, by their paths.
class Mixer {
public:
    static Mixer& get() {
        static Mixer mixer;
        return mixer;
    }

    /// Null when there is no device or no such sound.
    Mix_Chunk* load(const std::string& name) {
        if (!isOpen)
            return nullptr;
        const std::string path = Files::find(name);
        const auto [entry, isNew] = chunks.try_emplace(path);
        if (isNew) {
            entry->second.reset(path.empty() ? nullptr : Mix_LoadWAV(path.c_str()));
            if (!entry->second)
                logError("Audio", "no sound " + name);
        }
        return entry->second.get();
    }

    bool isOpen = false;

private:
    Mixer() {
        if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) {
            logError("Audio", SDL_GetError());
            return;
        }
        isOpen = Mix_OpenAudio(MIX_DEFAULT_FREQUENCY, MIX_DEFAULT_FORMAT, MIX_DEFAULT_CHANNELS, 1024) == 0;
        if (isOpen)
            Mix_AllocateChannels(SOUNDS_AT_ONCE);
        else
            logError("Audio", Mix_GetError());
    }
    ~Mixer() {
        // SDL may have been shut down before; then it has closed the device and only the memory is left.
        if (isOpen && SDL_WasInit(SDL_INIT_AUDIO)) {
            chunks.clear();
            Mix_CloseAudio();
            SDL_QuitSubSystem(SDL_INIT_AUDIO);
        }
    }

    std::map<std::string, std::unique_ptr<Mix_Chunk, FreeChunk>> chunks;
};

} // namespace

void Audio::play(const std::string& name) {
    if (Mix_Chunk* chunk = Mixer::get().load(name))
        Mix_PlayChannel(-1, chunk, 0);
}

void Audio::preload(const std::string& name) {
    Mixer::get().load(name);
}

void Audio::setEffectsVolume(float volume) {
    if (Mixer::get().isOpen)
        Mix_Volume(-1, static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME));
}

void Audio::pauseAll() {
    if (Mixer::get().isOpen)
        Mix_Pause(-1);
}

void Audio::resumeAll() {
    if (Mixer::get().isOpen)
        Mix_Resume(-1);
}

} // namespace engine
