// Holds every picture that was loaded, so that each file is read once.
#pragma once

#include "engine/Texture.h"

#include <deque>
#include <functional>
#include <string>
#include <unordered_map>

namespace engine {

/// Pictures are known by the path their name leads to, so a plain name and a full path find the same one. The
/// cache keeps what it loaded until told otherwise; sprites keep their picture also when the cache drops it.
class TextureCache {
public:
    static TextureCache& get();

    /// Null, and a line in the log, when the file is missing or broken.
    Texture* load(const std::string& file);
    /// Calls `completion` exactly once: at once when the picture is here already, else in a later frame, with
    /// null when it can't be had.
    void loadAsync(const std::string& file, std::function<void(Texture*)> completion);
    /// Puts a decoded picture under a key of the caller's choice; a picture that is already there stays.
    Texture* add(RefPtr<Image> image, const std::string& key);
    /// The next sprite reads the file anew.
    void remove(const std::string& key);
    void clear();

    /// Decodes waiting pictures until the budget of this frame is used up; called by the main loop.
    void loadWaiting(float secondsToUse);

private:
    struct Request {
        std::string file;
        std::function<void(Texture*)> completion;
    };

    std::unordered_map<std::string, RefPtr<Texture>> textures;
    std::deque<Request> requests;
};

} // namespace engine
