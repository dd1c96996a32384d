/*
 * Sets up and clears away the surroundings of a test: directories, engine, settings, atlases and
 * an empty running screen. From the start of `SetUp` to the end of `TearDown` the error stream is
 * caught in `log`, which is searched for engine errors at the end. Pictures of the screen go to a
 * folder named after language and display. `Sheet` adds a background and a display chosen by the
 * environment.
 */
#include "stage/Stage.h"

#include "engine/Files.h"
#include "engine/FrameCache.h"
#include "engine/Store.h"
#include "framework/AppShell.h"
#include "framework/Cover.h"
#include "framework/PersistentData.h"
#include "game/GameClient.h"
#include "stage/Untranslated.h"
#include "view/pictures/BuildingPictures.h"

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <iostream>

namespace zelvane::civ {

namespace {

void addAtlases() {
    loadBuildingAtlases();
    engine::FrameCache& frames = engine::FrameCache::get();
    frames.addAtlas("civ/workers.plist");
    frames.addAtlas("icons.plist");
}

} // namespace

void Stage::SetUp() {
    formerLog = std::cerr.rdbuf(log.rdbuf());
    engine::Store::shared().open("");
    engine::Files::setWritableDirectory(files.str() + "/");
    engine::Files::setDataDirectory(DATA_DIRECTORY);
    ASSERT_TRUE(engine::startWithoutWindow(getDisplay().pixels));
    PersistentData::setSound(false);
    // Settled before the launch and the atlases, since those load pictures.
    PersistentData::setHdEnabled(getDisplay().hasLargePictures);
    AppShell shell;
    ASSERT_TRUE(shell.onLaunch());
    addAtlases();
    screen = engine::createNode<Scene>();
    dialogs = screen->getDialogManager();
    director.runWithScene(Scene::wrap(screen, SceneTag::MATCH));
}

void Stage::TearDown() {
    director.reset();
    // The client and the pooled objects go while the log is still being caught, so errors raised
    // during their destruction count too.
    gameClient = nullptr;
    engine::AutoreleasePool::drain();
    // Must be put back before `log` is destroyed, or the stream would write into a dead buffer.
    std::cerr.rdbuf(formerLog);
    std::cerr << log.str();
    std::istringstream lines(log.str());
    for (std::string line; std::getline(lines, line);)
        ASSERT_FALSE(line.starts_with("E/engine")) << line;
}

std::function<void()> Stage::note(const std::string& event) {
    // The word is copied, but the stage is not: the callback must not be called after the test has
    // ended.
    return [this, event] { events.push_back(event); };
}

void Stage::takePicture(const std::string& name) {
    for (const std::string& text : getTexts())
        EXPECT_FALSE(looksUntranslated(text)) << name << " shows " << text;
    const char* locale = std::getenv("LC_ALL");
    const Display display = getDisplay();
    // With LC_ALL "de_DE.UTF-8", a display of 1280 by 720 and large pictures this ends in
    // "de-1280x720-large".
    const std::string folder = SHEETS_DIRECTORY "/" + std::string(locale ? locale : "en").substr(0, 2) + "-" +
                               std::to_string(int(display.pixels.width)) + "x" +
                               std::to_string(int(display.pixels.height)) +
                               (display.hasLargePictures ? "-large" : "");
    std::filesystem::create_directories(folder);
    director.drawScene();
    EXPECT_TRUE(engine::saveScreenshot(folder + "/" + name + ".png"));
}

// Sheets

Stage::Display Sheet::getDisplayOfEnvironment() {
    Display display{{1280, 720}, std::getenv("LARGE_PICTURES") != nullptr};
    // What cannot be read keeps its default: "800" gives 800 by 720.
    if (const char* size = std::getenv("DISPLAY_SIZE"))
        std::sscanf(size, "%fx%f", &display.pixels.width, &display.pixels.height);
    return display;
}

void Sheet::SetUp() {
    Stage::SetUp();
    screen->addChild(createCover("map/bg.jpg"), -1);
}

void Sheet::portray(Dialog* dialog, const std::string& name) {
    // Read beforehand, so that nothing after `open` depends on the dialog object still being
    // there.
    const int tag = dialog->getTag();
    dialog->open();
    pass(2);
    takePicture(name);
    dialogs->hideDialog(tag);
    pass(1);
}

} // namespace zelvane::civ
