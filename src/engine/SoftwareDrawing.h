// Drawing without a graphics card.
#pragma once

#include <SDL.h>

#include <span>

namespace engine {

bool isSoftware(SDL_Renderer* target);

/// Draws a quad as a graphics card would. Given both of its triangles, SDL's software renderer takes every
/// upright quad for an unturned copy and rounds its place and size down: that leaves gaps between neighbours,
/// loses quarter turns, and paints white where less than a pixel of the texture is shown.
void drawInSoftware(SDL_Renderer* target, SDL_Texture* texture, std::span<const SDL_Vertex, 4> quad);

} // namespace engine
