// Holds every picture that was loaded, so that each file is read once.
#pragma once

#include "engine/Texture.h"

#include <functional>
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace engine {

class ImageDecoder;

/// Pictures are known by the path their name leads to, so a plain name and a full path find the same one. The
/// cache keeps what it loaded until told otherwise; sprites keep their picture also when the cache drops it.
class TextureCache {
public:
    using Completion = std::function<void(Texture*)>;

    static TextureCache& get();

    /// Null, and a line in the log, when the file is missing or broken.
    Texture* load(const std::string& file);
    /// Decodes the picture on another thread and hands it to the graphics card, so that drawing it for the
    /// first time costs nothing. Calls `completion` exactly once, on the main thread: at once when the
    /// picture is here already, else in a later frame and in any order, with null when it can't be had.
    void loadAsync(const std::string& file, Completion completion);
    /// Puts a decoded picture under a key of the caller's choice; a picture that is already there stays.
    Texture* add(RefPtr<Image> image, const std::string& key);
    /// The next sprite reads the file anew.
    void remove(const std::string& key);
    void clear();

    /// Answers requests as their pictures get ready, until the budget of this frame is used up; called by the
    /// main loop.
    void loadWaiting(float secondsToUse);

private:
    TextureCache();
    ~TextureCache();

    void answerRequests(const std::string& key, RefPtr<Image> image);

    std::unordered_map<std::string, RefPtr<Texture>> textures;
    /// Who waits for which picture.
    std::unordered_map<std::string, std::vector<Completion>> requests;
    /// Only there while somebody waits.
    std::unique_ptr<ImageDecoder> decoder;
};

} // namespace engine
