/*
 * Measures a picture when it is made, uploads it when its handle is first asked for, and from then
 * on keeps only its page and part.
 */
#include "engine/Texture.h"

#include "engine/Director.h"

namespace engine {

namespace {

unsigned textureCount = 0;

} // namespace

// Members are initialised in the order of their declaration, so `picture` is read for opacity and
// size before `image` takes it over.
Texture::Texture(RefPtr<Image> picture)
    : number(++textureCount),
      opaque(picture->isOpaque()), pixelSize{static_cast<float>(picture->getWidth()),
                                             static_cast<float>(picture->getHeight())},
      image(std::move(picture)) {}

Size Texture::getSize() const {
    return pixelSize / Director::get().getContentScaleFactor();
}

SDL_Texture* Texture::getHandle(SDL_Renderer* renderer) {
    if (image) {
        page = TexturePage::place(renderer, image->getSurface(), part);
        // The card has the pixels now, or will never take them.
        image = nullptr;
    }
    return page ? page->getHandle() : nullptr;
}

} // namespace engine
