// What a full frame costs the 2D layer itself, beside what its triangles cost SDL: 2,000 sprites from 4
// textures in nested, scaled, half-transparent nodes, of which 200 are moved by actions.
#include "engine/ActionList.h"
#include "engine/Director.h"
#include "engine/Sprite.h"
#include "engine/TextureCache.h"

#include <benchmark/benchmark.h>

#include <array>
#include <string>

namespace {

using namespace engine;

constexpr Size SURFACE{1280, 720};
constexpr int GROUPS = 40;
constexpr int SPRITES_IN_A_GROUP = 50;
constexpr int MOVING_IN_A_GROUP = 5;
constexpr int PICTURES = 4;
constexpr int PICTURE_PIXELS = 32;
constexpr float FRAME = 1.0f / 60;

std::array<Texture*, PICTURES> paintPictures() {
    std::array<Texture*, PICTURES> pictures{};
    for (int i = 0; i < PICTURES; ++i) {
        SDL_Surface* surface =
            SDL_CreateRGBSurfaceWithFormat(0, PICTURE_PIXELS, PICTURE_PIXELS, 32, SDL_PIXELFORMAT_ARGB8888);
        // The product wraps at 32 bits and can damage the alpha byte, so the OR makes the colour
        // opaque again. For i = 1 the product is 0xfe4080c0 and the colour 0xff4080c0.
        SDL_FillRect(surface, nullptr, 0xff204060u * static_cast<Uint32>(i + 1) | 0xff000000u);
        pictures[i] = TextureCache::get().add(Image::fromSurface(surface), "picture " + std::to_string(i));
    }
    return pictures;
}

/// Fills the running scene and gives its textures.
std::array<Texture*, PICTURES> buildScene() {
    startWithoutWindow(SURFACE);
    Director& director = Director::get();
    director.setDesignResolution({852, 537}, ResolutionPolicy::NoBorder);
    director.runWithScene(Scene::create());
    const auto pictures = paintPictures();
    // Groups stand in rows of eight, 110 units apart before the outer scale. Group 39 is in column
    // 7 and row 4, thus at 770, 440. The division by 8 must stay one of integers, or the rows
    // would slant.
    for (int group = 0; group < GROUPS; ++group) {
        Node* outer = Node::create();
        // The scales multiply down the tree: a sprite is drawn at 0.9 * 0.8 = 0.72 of its size.
        outer->setScale(0.9f);
        outer->setOpacity(200);
        Node* inner = Node::create();
        inner->setScale(0.8f);
        inner->setPosition(static_cast<float>(group % 8) * 110, static_cast<float>(group / 8) * 110);
        outer->addChild(inner);
        director.getRunningScene()->addChild(outer);
        for (int i = 0; i < SPRITES_IN_A_GROUP; ++i) {
            // Neighbours differ in texture, so drawing in plain tree order would change the
            // texture at nearly every sprite. This is what gives sortBatches work to do.
            Sprite* sprite = Sprite::createWithTexture(pictures[i % PICTURES]);
            sprite->setPosition(static_cast<float>(i % 10) * 12, static_cast<float>(i / 10) * 20);
            // The two moves cancel out, so a sprite is back at its place after each second and the
            // scene stays the same however many frames are run.
            if (i < MOVING_IN_A_GROUP)
                sprite->runAction(repeatForever(sequence(moveBy(0.5f, {10, 5}), moveBy(0.5f, {-10, -5}))));
            inner->addChild(sprite);
        }
    }
    AutoreleasePool::drain();
    return pictures;
}

/// Actions, walk, transforms and batches, without SDL.
void BM_LayerAlone(benchmark::State& state) {
    buildScene();
    Director& director = Director::get();
    Renderer renderer;
    for (auto _ : state) {
        // Actions change the nodes first, then the walk turns them into vertices, and the batches
        // can be sorted only once the walk is complete. This renderer is never flushed, so nothing
        // reaches SDL.
        ActionList::advanceAll(*director.getRunningScene(), FRAME);
        renderer.begin();
        director.getRunningScene()->visit(renderer, director.getWorldToScreen(), 1);
        renderer.sortBatches();
    }
    director.reset();
}
BENCHMARK(BM_LayerAlone)->Unit(benchmark::kMillisecond);

/// The same triangles, one call for each texture.
void BM_SdlAlone(benchmark::State& state) {
    // The tree is walked once, before the timing starts. The loop then sends the same vertices
    // again and again.
    const auto pictures = buildScene();
    Director& director = Director::get();
    Renderer renderer;
    renderer.begin();
    director.getRunningScene()->visit(renderer, director.getWorldToScreen(), 1);
    SDL_Renderer* target = director.getView()->getRenderer();
    renderer.flush(target);
    // A reference into the renderer, which therefore must neither begin a new frame nor go away
    // before the loop ends.
    const std::vector<SDL_Vertex>& vertices = renderer.getVertices();
    const std::size_t share = vertices.size() / PICTURES;
    std::vector<int> indices;
    // Two triangles for each four corners: the second quad gives 4, 5, 6 and 4, 6, 7. Indices
    // start at 0 for every call, because the vertex pointer itself moves on by one share.
    for (int first = 0; first < static_cast<int>(share); first += 4)
        indices.insert(indices.end(), {first, first + 1, first + 2, first, first + 2, first + 3});
    for (auto _ : state) {
        for (int i = 0; i < PICTURES; ++i)
            SDL_RenderGeometry(target, pictures[i]->getHandle(target), vertices.data() + i * share,
                               static_cast<int>(share), indices.data(), static_cast<int>(indices.size()));
        // SDL may only queue geometry until it is flushed. Without this line the loop could
        // measure the queueing instead of the drawing.
        SDL_RenderFlush(target);
    }
    director.reset();
}
BENCHMARK(BM_SdlAlone)->Unit(benchmark::kMillisecond);

/// The whole frame as the player gets it.
void BM_WholeFrame(benchmark::State& state) {
    buildScene();
    for (auto _ : state)
        Director::get().step(FRAME);
    // Must be read before the reset; it is the count of the last frame.
    state.counters["batches"] = Director::get().getRenderer().getBatchCount();
    Director::get().reset();
}
BENCHMARK(BM_WholeFrame)->Unit(benchmark::kMillisecond);

} // namespace
