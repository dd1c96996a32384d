/*
 * Shows a banner with a bar that grows while pictures are loaded, then preloads sounds and changes
 * to the next scene. Subclasses name the pictures, the sounds and that scene. Each picture reports
 * to loadingCallBack(), and the last report starts the way out.
 */
#include "scene/LoadingScene.h"

#include "engine/TextureCache.h"
#include "framework/Cover.h"
#include "framework/ScreenScale.h"

namespace zelvane::civ {

namespace {

constexpr float BAR_HEIGHT = 9;
constexpr int BAR_Z = 3;
/// Long enough to see the full bar.
constexpr float LAST_DELAY = 0.3f;
constexpr float TRANSITION_TIME = 0.5f;

} // namespace

bool LoadingScene::init() {
    if (!Scene::init())
        return false;
    addChild(createCover("civ/banner.jpg"), 0);

    progressBar = engine::Sprite::create("civ/loading_bg.png",
                                         {0, 0, getContentSize().width, BAR_HEIGHT * getScaleRatio()});
    // Anchored at its left edge, the bar grows to the right when it is scaled.
    progressBar->setAnchor(0, 1);
    progressBar->setPosition(getVisibleOrigin() + engine::Point{0, getRealVisibleSize().height});
    progressBar->setScale(0.001f, 1);
    addChild(progressBar, BAR_Z);

    const std::vector<std::string> textures = getTextures();
    // Pictures that are loaded already report back within their request.
    texturesCount = static_cast<int>(textures.size());
    for (const std::string& texture : textures) {
        engine::TextureCache::get().loadAsync(texture, [self = engine::RefPtr<LoadingScene>(this)](
                                                           engine::Texture*) { self->loadingCallBack(); });
    }
    return true;
}

void LoadingScene::loadingCallBack() {
    ++texturesLoaded;
    // With 3 of 12 pictures the scale is 0.25. Without the casts, the integer division would give
    // 0 until the last one.
    progressBar->setScaleX(static_cast<float>(texturesLoaded) / static_cast<float>(texturesCount));
    // Only a reported picture leads past this line, so getTextures() has to name at least one.
    if (texturesLoaded != texturesCount)
        return;
    preloadSounds();
    runAction(engine::sequence(engine::delay(LAST_DELAY), engine::call([this] {
                                   engine::Director::get().replaceScene(
                                       createNextScene(), engine::Transition::zoomFlip(TRANSITION_TIME));
                               })));
}

} // namespace zelvane::civ
