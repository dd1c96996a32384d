#include "engine/Director.h"

#include "engine/ActionList.h"
#include "engine/BitmapFont.h"
#include "engine/FrameCache.h"
#include "engine/Log.h"
#include "engine/TextureCache.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine {

namespace {

/// How much of a frame may go into loading pictures. While the player watches a loading bar, this matters
/// more than smooth movement.
constexpr float LOADING_SECONDS = 0.025f;

/// Scales by different factors about a point.
Transform scaleAbout(Point center, float scaleX, float scaleY) {
    return {scaleX, 0, 0, scaleY, center.x * (1 - scaleX), center.y * (1 - scaleY)};
}

} // namespace

Director& Director::get() {
    // Never destroyed: nodes in static storage may outlive everything else.
    static Director& director = *new Director;
    return director;
}

// Screen

void Director::setDesignResolution(Size size, ResolutionPolicy newPolicy) {
    designSize = size;
    policy = newPolicy;
}

Size Director::getWindowSize() const {
    if (designSize.width > 0 || !view)
        return designSize;
    return view->getSurfaceSize();
}

float Director::getViewScale() const {
    if (designSize.width <= 0 || !view)
        return 1;
    const Size surface = view->getSurfaceSize();
    const float scaleX = surface.width / designSize.width;
    const float scaleY = surface.height / designSize.height;
    return policy == ResolutionPolicy::ShowAll ? std::min(scaleX, scaleY) : std::max(scaleX, scaleY);
}

Size Director::getVisibleSize() const {
    if (!view || policy == ResolutionPolicy::ShowAll)
        return getWindowSize();
    return view->getSurfaceSize() / getViewScale();
}

Point Director::getVisibleOrigin() const {
    const Size window = getWindowSize();
    const Size visible = getVisibleSize();
    return {(window.width - visible.width) / 2, (window.height - visible.height) / 2};
}

Transform Director::getWorldToScreen() const {
    const Size surface = view ? view->getSurfaceSize() : getWindowSize();
    const Size window = getWindowSize();
    const float scale = getViewScale();
    // The middle of the design lies in the middle of the surface, whose rows count downwards.
    return {scale,
            0,
            0,
            -scale,
            (surface.width - window.width * scale) / 2,
            (surface.height + window.height * scale) / 2};
}

Point Director::toWorld(Point pixel) const {
    return getWorldToScreen().inverse().apply(pixel);
}

// Scenes

void Director::runWithScene(Scene* scene) {
    if (!scene) {
        logError("engine", "no scene to run");
        return;
    }
    // The running scene will not hear of its touches again, but it may come back.
    input.cancelTyping();
    input.cancelTouch();
    leavingScene = nullptr;
    scenes.emplace_back(scene);
}

void Director::replaceScene(Scene* scene, Transition newTransition) {
    if (!scene) {
        logError("engine", "no scene to replace the running one");
        return;
    }
    if (scenes.empty()) {
        runWithScene(scene);
        return;
    }
    // What the old scene shows may be gone already, so it is not told that its touches end.
    input.cancelTyping();
    input.forgetTouch();
    RefPtr<Scene> oldScene = scenes.back();
    scenes.back() = scene;
    oldScene->cleanup();
    // It may be the old scene that asks for the change, so it stays until the end of the frame.
    oldScene->retain();
    oldScene->autorelease();
    transition = newTransition;
    transitionTime = 0;
    const bool isAtOnce = transition.kind == Transition::Kind::None || transition.duration <= 0;
    leavingScene = isAtOnce ? nullptr : std::move(oldScene);
}

void Director::end() {
    ending = true;
}

void Director::releaseScenes() {
    input.forgetTouch();
    leavingScene = nullptr;
    while (!scenes.empty()) {
        const RefPtr<Scene> scene = std::move(scenes.back());
        scenes.pop_back();
        scene->cleanup();
    }
}

// Frames

void Director::step(float seconds) {
    advance(seconds);
    if (view)
        showPictures();
    finishFrame();
}

void Director::stepUnseen(float seconds) {
    advance(seconds);
    finishFrame();
}

void Director::advance(float seconds) {
    for (const auto& function : std::exchange(nextFrameCalls, {}))
        function();
    if (leavingScene) {
        transitionTime += seconds;
        if (transitionTime >= transition.duration)
            leavingScene = nullptr;
    }
    if (!scenes.empty()) {
        const RefPtr<Scene> scene = scenes.back();
        ActionList::advanceAll(*scene, seconds);
    }
    TextureCache::get().loadWaiting(LOADING_SECONDS);
}

void Director::finishFrame() {
    if (ending)
        releaseScenes();
    AutoreleasePool::drain();
}

void Director::showPictures() {
    collectPictures();
    const std::size_t fingerprint = renderer.getFingerprint();
    if (isPictureShown && fingerprint == shownFingerprint) {
        // Nothing has changed, so an idle screen costs next to nothing.
        renderer.begin();
        return;
    }
    drawPictures();
    view->present();
    isPictureShown = true;
    shownFingerprint = fingerprint;
}

void Director::drawScene() {
    if (!view)
        return;
    collectPictures();
    drawPictures();
    redraw();
}

void Director::collectPictures() {
    renderer.begin();
    if (leavingScene)
        drawTransition(getWorldToScreen());
    else if (!scenes.empty())
        scenes.back()->visit(renderer, getWorldToScreen(), 1);
    renderer.sortBatches();
}

void Director::drawPictures() {
    SDL_Renderer* target = view->getRenderer();
    SDL_RenderSetClipRect(target, nullptr);
    SDL_SetRenderDrawColor(target, 0, 0, 0, SDL_ALPHA_OPAQUE);
    SDL_RenderClear(target);
    if (policy == ResolutionPolicy::ShowAll) {
        // What waits outside the design area must not show in the bars.
        const Rect shown = getWorldToScreen().apply(Rect(getVisibleOrigin(), getVisibleSize()));
        const auto left = std::lround(shown.x), top = std::lround(shown.y);
        const SDL_Rect clip{static_cast<int>(left), static_cast<int>(top),
                            static_cast<int>(std::lround(shown.getMaxX()) - left),
                            static_cast<int>(std::lround(shown.getMaxY()) - top)};
        SDL_RenderSetClipRect(target, &clip);
    }
    renderer.flush(target);
}

void Director::drawTransition(const Transform& worldToScreen) {
    const float progress = std::clamp(transitionTime / transition.duration, 0.0f, 1.0f);
    if (transition.kind == Transition::Kind::CrossFade) {
        leavingScene->visit(renderer, worldToScreen, 1);
        scenes.back()->visit(renderer, worldToScreen, progress);
        return;
    }
    // First the old picture shrinks and folds away, then the new one comes the same way back.
    const bool isFirstHalf = progress < 0.5f;
    const float openness = std::abs(1 - 2 * progress);
    const float zoom = 0.5f + openness / 2;
    const Size window = getWindowSize();
    const Transform folded =
        worldToScreen * scaleAbout({window.width / 2, window.height / 2}, zoom, zoom * openness);
    // What waits beyond the edges of the screen would come into sight with them.
    renderer.pushClip(folded, Rect(getVisibleOrigin(), getVisibleSize()));
    (isFirstHalf ? leavingScene : scenes.back())->visit(renderer, folded, 1);
    renderer.popClip();
}

void Director::reset() {
    nextFrameCalls.clear();
    releaseScenes();
    AutoreleasePool::drain();
    FrameCache::get().clear();
    BitmapFont::clearCache();
    TextureCache::get().clear();
    view = nullptr;
    designSize = {};
    policy = ResolutionPolicy::NoBorder;
    contentScaleFactor = 1;
    animating = true;
    ending = false;
}

bool startWithoutWindow(Size surfacePixels) {
    Director::get().reset();
    Director::get().setView(View::createWithoutWindow(surfacePixels));
    return Director::get().getView() != nullptr;
}

bool saveScreenshot(const std::string& path) {
    Director::get().drawScene();
    return Director::get().getView() && Director::get().getView()->saveScreenshot(path);
}

} // namespace engine
