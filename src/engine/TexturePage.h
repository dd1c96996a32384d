// Textures of the graphics card. Small pictures share one, so that the card draws them in one go.
#pragma once

#include "engine/Geometry.h"
#include "engine/Ref.h"

#include <SDL.h>

#include <vector>

namespace engine {

/// Small pictures are laid in rows, each beside others of about its height; a large one has a page to itself.
/// A page lives as long as one of its pictures needs it. Room is not used twice.
class TexturePage : public Ref {
public:
    /// Gives a picture to the card. `part` tells where on the page it lies, in shares. Null when the card
    /// refuses it.
    static RefPtr<TexturePage> place(SDL_Renderer* renderer, SDL_Surface* picture, Rect& part);
    /// The renderer is about to end and takes all its textures along.
    static void forgetRenderer();

    ~TexturePage() override;
    /// Null once its renderer has ended.
    SDL_Texture* getHandle() const;

private:
    TexturePage(SDL_Texture* handle, int side);
    static RefPtr<TexturePage> createShared(SDL_Renderer* renderer);
    /// Finds room, counted in pixels; false if there is none left.
    bool reserve(int width, int height, SDL_Point& corner);
    void copy(SDL_Surface* picture, SDL_Point corner);

    SDL_Texture* handle;
    const unsigned rendererNumber;
    const int side;
    /// From the top down; the width of each is what is filled of it.
    std::vector<SDL_Rect> rows;
};

} // namespace engine
