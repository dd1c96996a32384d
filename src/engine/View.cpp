/*
 * Sets up a renderer for a window, or for a surface in memory, and serves both through the same
 * calls for size, presenting and screenshots. Each factory fills a new view step by step. When a
 * step fails the renderer stays null, the SDL error is logged, and the destructor releases what
 * had been made so far. Ending a view also cuts the texture pages off from its renderer.
 */
#include "engine/View.h"

#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/TexturePage.h"

#include <string_view>

namespace engine {

namespace {

/// Without a display SDL falls back to a driver that shows nothing. That will do only for who asked for it.
bool startVideo() {
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0)
        return false;
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    const bool showsNothing = driver == "offscreen" || driver == "dummy" || driver == "evdev";
    // The hint may come from the program or from the environment; an empty one counts as not set.
    const char* wanted = SDL_GetHint(SDL_HINT_VIDEODRIVER);
    if (!showsNothing || (wanted && *wanted))
        return true;
    // Starting the driver succeeded, so SDL has no error of its own to tell; `create` logs this
    // text.
    SDL_SetError("there is no display");
    return false;
}

} // namespace

RefPtr<View> View::create(const std::string& title, Size pixels) {
    auto view = RefPtr<View>::adopt(new View);
    const int width = static_cast<int>(pixels.width);
    const int height = static_cast<int>(pixels.height);
    if (startVideo()) {
        // On a high-density screen the window may get more pixels than the width and height given
        // here, which is why `toPixels` has to scale.
        view->window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width,
                                        height, SDL_WINDOW_ALLOW_HIGHDPI);
    }
    if (view->window) {
        // Only by this does a Wayland desktop that tiles its windows learn that this one keeps its size.
        SDL_SetWindowMinimumSize(view->window, width, height);
        view->renderer = SDL_CreateRenderer(view->window, -1, SDL_RENDERER_PRESENTVSYNC);
    }
    // One check covers the video driver, the window and the renderer, as a failure of each leaves
    // the renderer null.
    if (!view->renderer) {
        logError("engine", std::string("no window: ") + SDL_GetError());
        return nullptr;
    }
    // Only an edit box asks for typed text.
    SDL_StopTextInput();
    return view;
}

RefPtr<View> View::createWithoutWindow(Size pixels) {
    auto view = RefPtr<View>::adopt(new View);
    view->surface = SDL_CreateRGBSurfaceWithFormat(
        0, static_cast<int>(pixels.width), static_cast<int>(pixels.height), 32, SDL_PIXELFORMAT_ARGB8888);
    if (view->surface)
        view->renderer = SDL_CreateSoftwareRenderer(view->surface);
    if (!view->renderer) {
        logError("engine", std::string("no picture to draw in: ") + SDL_GetError());
        return nullptr;
    }
    return view;
}

View::~View() {
    if (renderer) {
        // Must come before the renderer is destroyed, which frees its textures. Pages that outlive
        // it then return a null handle and don't destroy their texture a second time.
        TexturePage::forgetRenderer();
        SDL_DestroyRenderer(renderer);
    }
    if (window)
        SDL_DestroyWindow(window);
    // Comes after the renderer that draws into it. With a window the surface is null, which SDL
    // ignores.
    SDL_FreeSurface(surface);
}

Size View::getSurfaceSize() const {
    int width = 0;
    int height = 0;
    SDL_GetRendererOutputSize(renderer, &width, &height);
    return {static_cast<float>(width), static_cast<float>(height)};
}

Point View::toPixels(Point windowPoint) const {
    // Without a window there are no other units: points are pixels already.
    if (!window)
        return windowPoint;
    int width = 0;
    int height = 0;
    SDL_GetWindowSize(window, &width, &height);
    const Size surfaceSize = getSurfaceSize();
    // With a window 800 units wide and a surface of 1600 pixels, x = 100 becomes 200.
    return {windowPoint.x * surfaceSize.width / static_cast<float>(width),
            windowPoint.y * surfaceSize.height / static_cast<float>(height)};
}

void View::present() {
    SDL_RenderPresent(renderer);
}

bool View::saveScreenshot(const std::string& path) const {
    const Size size = getSurfaceSize();
    SDL_Surface* picture = SDL_CreateRGBSurfaceWithFormat(
        0, static_cast<int>(size.width), static_cast<int>(size.height), 32, SDL_PIXELFORMAT_ARGB8888);
    if (!picture)
        return false;
    const bool read = SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_ARGB8888, picture->pixels,
                                           picture->pitch) == 0;
    const RefPtr<Image> image = Image::fromSurface(picture);
    return read && image->savePng(path);
}

} // namespace engine
