#include "engine/TextureCache.h"

#include "engine/Files.h"
#include "engine/Log.h"

#include <chrono>

namespace engine {

namespace {

/// Names and full paths of one file lead to the same key; keys without a file stand for themselves.
std::string getKey(const std::string& file) {
    std::string path = Files::find(file);
    return path.empty() ? file : path;
}

} // namespace

TextureCache& TextureCache::get() {
    static TextureCache cache;
    return cache;
}

Texture* TextureCache::load(const std::string& file) {
    const std::string key = getKey(file);
    const auto found = textures.find(key);
    if (found != textures.end())
        return found->second.get();
    RefPtr<Image> image = Image::fromFile(key);
    if (!image) {
        logError("engine", "no picture in " + file);
        return nullptr;
    }
    return add(std::move(image), key);
}

void TextureCache::loadAsync(const std::string& file, std::function<void(Texture*)> completion) {
    const auto found = textures.find(getKey(file));
    if (found != textures.end())
        completion(found->second.get());
    else
        requests.push_back({file, std::move(completion)});
}

void TextureCache::loadWaiting(float secondsToUse) {
    using Clock = std::chrono::steady_clock;
    const auto end = Clock::now() + std::chrono::duration<float>(secondsToUse);
    while (!requests.empty()) {
        const Request request = std::move(requests.front());
        requests.pop_front();
        // The completion may drop the picture from the cache again.
        const RefPtr<Texture> texture = load(request.file);
        request.completion(texture.get());
        if (Clock::now() >= end)
            return;
    }
}

Texture* TextureCache::add(RefPtr<Image> image, const std::string& key) {
    if (!image)
        return nullptr;
    RefPtr<Texture>& texture = textures[getKey(key)];
    if (!texture)
        texture = makeRef<Texture>(std::move(image));
    return texture.get();
}

void TextureCache::remove(const std::string& key) {
    // The file may have gone since its picture was loaded; then only the key itself is left to look for.
    textures.erase(getKey(key));
    textures.erase(key);
}

void TextureCache::clear() {
    textures.clear();
    requests.clear();
}

} // namespace engine
