/*
 * Finds pictures by the path their name leads to, and loads missing ones either at once or through
 * a decoder. Requests wait under their key, so several callers for one picture share one decoding.
 * `loadWaiting` takes the results within a time budget; each is stored, uploaded and then handed
 * to its completions. Both ways of loading end in `add`.
 */
#include "engine/TextureCache.h"

#include "engine/Census.h"
#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/ImageDecoder.h"
#include "engine/Log.h"

#include <chrono>

namespace engine {

namespace {

/// Names and full paths of one file lead to the same key; keys without a file stand for themselves.
std::string getKey(const std::string& file) {
    std::string path = Files::find(file);
    return path.empty() ? file : path;
}

// Without a view there is no renderer to upload with; the texture then keeps its image until
// somebody asks for its handle.
void upload(Texture& texture) {
    if (const View* view = Director::get().getView())
        texture.getHandle(view->getRenderer());
}

} // namespace

TextureCache::TextureCache() = default;
TextureCache::~TextureCache() = default;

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

void TextureCache::loadAsync(const std::string& file, Completion completion) {
    const std::string key = getKey(file);
    if (const auto found = textures.find(key); found != textures.end()) {
        upload(*found->second);
        completion(found->second.get());
        return;
    }
    if (!decoder)
        decoder = std::make_unique<ImageDecoder>();
    // Has to be asked before the next statement creates the entry: only the first request for a
    // key starts a decoding.
    if (!requests.contains(key))
        decoder->add(key);
    requests[key].push_back(std::move(completion));
}

void TextureCache::loadWaiting(float secondsToUse) {
    using Clock = std::chrono::steady_clock;
    const Clock::time_point end = Clock::now() + std::chrono::duration_cast<Clock::duration>(
                                                     std::chrono::duration<float>(secondsToUse));
    // The clock is checked between pictures, so one that has been taken is answered in full even
    // when that overruns the budget. With zero seconds nothing is taken.
    while (!requests.empty() && Clock::now() < end) {
        if (std::optional<ImageDecoder::Result> result = decoder->take(end))
            answerRequests(result->path, std::move(result->image));
    }
    if (requests.empty())
        decoder = nullptr;
}

// The key must have an entry in `requests`, because its completions are read without a check.
void TextureCache::answerRequests(const std::string& key, RefPtr<Image> image) {
    // A completion may ask for more pictures, or drop this one from the cache again.
    const auto request = requests.extract(key);
    // This reference keeps the texture alive until the last completion has run.
    const RefPtr<Texture> texture = add(std::move(image), key);
    if (texture)
        upload(*texture);
    else
        logError("engine", "no picture in " + key);
    for (const Completion& completion : request.mapped())
        completion(texture.get());
}

Texture* TextureCache::add(RefPtr<Image> image, const std::string& key) {
    // Checked before the map is touched, so a failed picture leaves no empty entry, which
    // `loadAsync` would dereference.
    if (!image)
        return nullptr;
    RefPtr<Texture>& texture = textures[getKey(key)];
    if (!texture)
        texture = makeRef<Texture>(std::move(image));
    Census::pictures = int(textures.size());
    return texture.get();
}

void TextureCache::remove(const std::string& key) {
    // The file may have gone since its picture was loaded; then only the key itself is left to look for.
    textures.erase(getKey(key));
    textures.erase(key);
    Census::pictures = int(textures.size());
}

void TextureCache::clear() {
    decoder = nullptr;
    textures.clear();
    requests.clear();
    Census::pictures = 0;
}

} // namespace engine
