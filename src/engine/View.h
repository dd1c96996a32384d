// The window that the game is drawn in, or a picture in memory in its place.
#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"

#include <SDL.h>

#include <string>

namespace engine {

/// Owns SDL's window and renderer. Its size is fixed when it is made.
class View : public Ref {
public:
    /// Null, and a line in the log, when no window can be opened.
    static RefPtr<View> create(const std::string& title, Size pixels);
    /// Draws into memory with the software renderer; needs no display.
    static RefPtr<View> createWithoutWindow(Size pixels);
    ~View() override;

    /// The size of the picture in pixels.
    Size getSurfaceSize() const;
    SDL_Renderer* getRenderer() const { return renderer; }
    /// From the window's own units, which high-density screens count differently, to pixels.
    Point toPixels(Point windowPoint) const;
    void present();
    /// Writes what was drawn last as a PNG file.
    bool saveScreenshot(const std::string& path) const;

private:
    View() = default;

    SDL_Window* window = nullptr;
    SDL_Surface* surface = nullptr;
    SDL_Renderer* renderer = nullptr;
};

} // namespace engine
