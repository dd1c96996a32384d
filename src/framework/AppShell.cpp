#include "framework/AppShell.h"

#include "engine/Audio.h"
#include "engine/Director.h"
#include "engine/Files.h"
#include "framework/GameScene.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/ScreenScale.h"

namespace zelvane {

namespace {

/// Screens less wide than this show the whole design with bars above and below; wider ones are filled, and
/// the design loses a little of its upper and lower edge.
constexpr float NARROWEST_FILLED_SCREEN = 1.49f;

/// The height of the large pictures' design in pixels.
constexpr float LARGE_RESOURCE_HEIGHT = 1074;

void fitDesignToScreen(engine::Director& director) {
    const engine::Size surface = director.getVisibleSize();
    const bool fills = surface.width / surface.height >= NARROWEST_FILLED_SCREEN;
    director.setDesignResolution(designResolutionSize, fills ? engine::ResolutionPolicy::NoBorder
                                                             : engine::ResolutionPolicy::ShowAll);
}

void choosePictureSet(engine::Director& director) {
    if (isLargeResource()) {
        director.setContentScaleFactor(LARGE_RESOURCE_HEIGHT / designResolutionSize.height / getScaleRatio());
        engine::Files::setSearchFolders({"ipad", "common"});
    } else {
        director.setContentScaleFactor(1 / getScaleRatio());
        engine::Files::setSearchFolders({"common"});
    }
    if (expansionFiles.mainFile.empty())
        expansionFiles.mainFile = engine::Files::getDataDirectory();
}

} // namespace

bool AppShell::onLaunch() {
    // From here on the whole run keeps to one picture set, whatever the player changes in the settings.
    PersistentData::setWasHdEnabled(PersistentData::isHdEnabled());

    engine::Director& director = engine::Director::get();
    if (!director.getView())
        director.setView(engine::View::create("main", designResolutionSize));
    if (!director.getView())
        return false;
    fitDesignToScreen(director);
    choosePictureSet(director);
    loadTranslations();
    director.setFrameInterval(1.0 / 60);
    return true;
}

void AppShell::onEnterBackground() {
    if (GameScene* match = getRealGameScene())
        match->onEnterBackground();
    engine::Director::get().stopAnimation();
    engine::Audio::pauseAll();
}

void AppShell::onEnterForeground() {
    engine::Director::get().startAnimation();
    engine::Audio::resumeAll();
}

void exitApplication() {
    if (GameScene* match = getRealGameScene())
        match->onEnterBackground();
    engine::Director::get().end();
}

} // namespace zelvane
