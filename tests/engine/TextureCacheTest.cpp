/*
 * Checks how the texture cache answers requests at once or in later frames, shares one texture
 * among requests, and forgets pictures. The pictures are written into a temporary data directory,
 * and time has to pass through the director before requests that need decoding are answered.
 */
#include "engine/StageTest.h"

#include "engine/Files.h"
#include "TemporaryDirectory.h"

#include <filesystem>

namespace engine {
namespace {

class TextureCacheTest : public StageTest {
protected:
    // The stage comes first. The data directory is global, so TearDown sets it back before the
    // temporary one ends with the fixture.
    void SetUp() override {
        StageTest::SetUp();
        std::filesystem::create_directories(directory / "assets/common");
        Files::setDataDirectory(directory.str());
    }
    void TearDown() override {
        Files::setDataDirectory(".");
        StageTest::TearDown();
    }

    std::string getPath(const std::string& name) const { return directory / ("assets/common/" + name); }

    void writePicture(const std::string& name, Color color) const {
        SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, 8, 8, 32, SDL_PIXELFORMAT_ARGB8888);
        SDL_FillRect(surface, nullptr, SDL_MapRGBA(surface->format, color.red, color.green, color.blue, 255));
        ASSERT_TRUE(Image::fromSurface(surface)->savePng(getPath(name)));
    }

    TemporaryDirectory directory;
    TextureCache& cache = TextureCache::get();
};

TEST_F(TextureCacheTest, EveryRequestIsAnsweredOnce) {
    std::vector<std::string> names;
    // Names 0 to 27 become pictures, 28 a file that is no picture, and 29 and 30 stay without a
    // file, which makes three null answers.
    for (int i = 0; i < 31; ++i)
        names.push_back(std::to_string(i) + ".png");
    for (int i = 0; i < 28; ++i)
        writePicture(names[i], RED);
    directory.write("assets/common/" + names[28], "no picture");
    for (int i = 0; i < 5; ++i)
        cache.load(getPath(names[i]));

    int answers = 0;
    int missing = 0;
    for (const std::string& name : names) {
        cache.loadAsync(name, [&](Texture* texture) {
            ++answers;
            missing += texture == nullptr;
        });
    }
    EXPECT_EQ(answers, 5) << "pictures that are here, also under their full path, are answered at once";
    pass(1);
    EXPECT_EQ(answers, 31);
    EXPECT_EQ(missing, 3);
}

TEST_F(TextureCacheTest, ARequestedPictureIsOnTheCardBeforeItIsDrawn) {
    writePicture("face.png", RED);
    std::vector<Texture*> answers;
    // The second request arrives while the first is still open; both must get the texture that
    // load returns afterwards.
    for (int i = 0; i < 2; ++i)
        cache.loadAsync("face.png", [&](Texture* texture) { answers.push_back(texture); });
    pass(1);
    ASSERT_EQ(answers, std::vector(2, cache.load("face.png")));
    EXPECT_GT(answers[0]->getPart().width, 0);
}

TEST_F(TextureCacheTest, ClearingDropsWhatIsBeingDecoded) {
    for (int i = 0; i < 20; ++i) {
        writePicture(std::to_string(i) + ".png", RED);
        cache.loadAsync(std::to_string(i) + ".png", [](Texture*) { ADD_FAILURE(); });
    }
    // No frame has passed yet, so the twenty requests are still open, and their callbacks must not
    // run even later.
    cache.clear();
    int answers = 0;
    // Asks again for a name whose request was dropped: a late result of the old one must neither
    // block nor double this answer.
    cache.loadAsync("0.png", [&](Texture*) { ++answers; });
    pass(1);
    EXPECT_EQ(answers, 1);
}

TEST_F(TextureCacheTest, DroppedKeysAreReadAnew) {
    writePicture("face.png", RED);
    Sprite* before = Sprite::create("face.png");
    writePicture("face.png", GREEN);
    // Without this the second sprite would get the red picture from the cache. The first sprite
    // keeps its texture although the key is gone.
    cache.remove("face.png");
    Sprite* after = Sprite::create("face.png");
    before->setPosition(100, 100);
    after->setPosition(200, 100);
    scene->addChild(before);
    scene->addChild(after);
    EXPECT_EQ(getColorAt({100, 100}), RED);
    EXPECT_EQ(getColorAt({200, 100}), GREEN);
}

} // namespace
} // namespace engine
