/*
 * Loads atlases, each a JSON text with a picture beside it, into one table of frames that is
 * searched by frame name. All atlases share this table, so a name that comes again in a later
 * atlas replaces the earlier frame.
 */
#include "engine/FrameCache.h"

#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/TextureCache.h"

#include <rapidjson/document.h>

namespace engine {

namespace {

float getNumber(const rapidjson::Value& frame, const char* name) {
    // A member that is missing or not a number counts as 0.
    const auto member = frame.FindMember(name);
    return member != frame.MemberEnd() && member->value.IsNumber() ? member->value.GetFloat() : 0;
}

} // namespace

FrameCache& FrameCache::get() {
    static FrameCache cache;
    return cache;
}

bool FrameCache::addAtlas(const std::string& plistFile) {
    const std::string path = Files::find(plistFile);
    // The full path is the key, so an atlas asked for by its name and by its path is loaded once.
    if (atlases.contains(path))
        return true;
    const auto text = Files::read(path);
    rapidjson::Document document;
    // Iterative parsing keeps deeply nested input from using up the call stack.
    if (text)
        document.Parse<rapidjson::kParseIterativeFlag>(text->data(), text->size());
    const bool readable = text && !document.HasParseError() && document.IsObject() &&
                          document.HasMember("frames") && document["frames"].IsObject();
    // The picture has the same path with another ending: "ui/menu.plist" leads to "ui/menu.png".
    Texture* texture =
        readable ? TextureCache::get().load(path.substr(0, path.rfind('.')) + ".png") : nullptr;
    if (!texture) {
        logError("engine", "no frames in " + plistFile);
        return false;
    }
    const float scaleFactor = Director::get().getContentScaleFactor();
    for (const auto& [name, frame] : document["frames"].GetObject()) {
        if (!frame.IsObject())
            continue;
        // The file counts in pixels, the frames in points: at a scale factor of 2, a width of 64
        // becomes 32.
        const Rect rect(getNumber(frame, "x") / scaleFactor, getNumber(frame, "y") / scaleFactor,
                        getNumber(frame, "w") / scaleFactor, getNumber(frame, "h") / scaleFactor);
        frames[name.GetString()] = {texture, rect};
    }
    // Noted only after success, so an atlas that failed is tried again at the next call.
    atlases.insert(path);
    return true;
}

const SpriteFrame* FrameCache::find(const std::string& name) const {
    const auto found = frames.find(name);
    return found == frames.end() ? nullptr : &found->second;
}

// Both go together: a path left in atlases would make addAtlas report success without its frames.
void FrameCache::clear() {
    frames.clear();
    atlases.clear();
}

} // namespace engine
