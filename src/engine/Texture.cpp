#include "engine/Texture.h"

#include "engine/Director.h"

#include <SDL.h>

namespace engine {

namespace {

/// Counts the renderers, whose end takes their textures along.
unsigned currentRenderer = 1;

unsigned textureCount = 0;

} // namespace

Texture::Texture(RefPtr<Image> picture)
    : number(++textureCount), pixelSize{static_cast<float>(picture->getWidth()),
                                        static_cast<float>(picture->getHeight())},
      image(std::move(picture)) {}

Texture::~Texture() {
    if (handle && rendererNumber == currentRenderer)
        SDL_DestroyTexture(handle);
}

void Texture::forgetRenderer() {
    ++currentRenderer;
}

Size Texture::getSize() const {
    return pixelSize / Director::get().getContentScaleFactor();
}

SDL_Texture* Texture::getHandle(SDL_Renderer* renderer) {
    if (handle && rendererNumber != currentRenderer)
        handle = nullptr;
    if (!handle && image) {
        handle = SDL_CreateTextureFromSurface(renderer, image->getSurface());
        rendererNumber = currentRenderer;
        if (handle)
            SDL_SetTextureScaleMode(handle, SDL_ScaleModeLinear);
        // The card has the pixels now, or will never take them.
        image = nullptr;
    }
    return handle;
}

} // namespace engine
