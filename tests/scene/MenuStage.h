// A stage for the screens before a match: a fresh store, an activity that remembers what it was asked, and
// pictures of the right sizes for everything that tests tap.
#pragma once

#include "engine/Files.h"
#include "engine/Label.h"
#include "engine/Store.h"
#include "engine/WidgetStage.h"
#include "framework/PersistentData.h"
#include "framework/RecordingActivity.h"
#include "framework/ScreenScale.h"
#include "framework/Toast.h"
#include "scene/CivStartScene.h"

#include <string>

namespace zelvane::civ {

/// Walks through a node and all below it for the first T that fits.
template <class T, class Condition>
T* findBelow(const engine::Node& node, Condition fits) {
    for (const auto& child : node.getChildren()) {
        auto* found = dynamic_cast<T*>(child.get());
        if (found && fits(*found))
            return found;
        if (T* below = findBelow<T>(*child, fits))
            return below;
    }
    return nullptr;
}
template <class T>
T* findBelow(const engine::Node& node) {
    return findBelow<T>(node, [](const T&) { return true; });
}

/// The stage is as large as the design, so r is 1. Places are relative to the middle of the screen.
class MenuStage : public engine::WidgetStage {
protected:
    static constexpr engine::Point PLAY{4, 3};
    static constexpr engine::Point SETTINGS{-27, -160};
    static constexpr engine::Point SIGN_IN{296, -208};
    static constexpr engine::Point PASS_AND_PLAY{1, -125};
    static constexpr engine::Point ALONE{-115, -40};
    static constexpr engine::Point SAVED_MATCH{123, -42};
    static constexpr float RING_FOLDS = 1.26f;
    static constexpr float MODES_OPEN = 1.76f;
    /// What may take longer because time passes in frames.
    static constexpr float TOLERANCE = 3.0f / 60;

    void SetUp() override {
        WidgetStage::SetUp();
        engine::Store::shared().open("");
        PersistentData::setSound(false);
        PersistentData::setWasHdEnabled(false);
        formerDataDirectory = engine::Files::getDataDirectory();
        engine::Files::setDataDirectory(files.str());
        engine::Files::setSearchFolders({"common"});

        addAtlas("menu", R"({"button_menu.png":{"w":92,"h":96},"button_menu_big.png":{"w":108,"h":112}})");
        addAtlas("start_menu", R"({"start_play.png":{"w":165,"h":165},
            "quick_game.png":{"w":188,"h":168},"quick_game_pressed.png":{"w":188,"h":168},
            "invite_play.png":{"w":195,"h":169},"invite_play_pressed.png":{"w":195,"h":169},
            "continue.png":{"w":135,"h":214},"continue_pressed.png":{"w":135,"h":214},
            "push_and_play.png":{"w":235,"h":125},"push_and_play_pressed.png":{"w":235,"h":125},
            "play_computer.png":{"w":144,"h":218},"play_computer_pressed.png":{"w":144,"h":218}})");
        addPicture("toast_bg_info.png", engine::RED, 600, 80);
        addPicture("civ/big_round_green.png", engine::RED, 80, 80);
        addPicture("slider_bg.png", engine::RED, 330, 20);
        addPicture("civ/button_red_rect.png", engine::RED, 250, 84);
        addPicture("civ/button_red_rect_small.png", engine::RED, 150, 68);
        addPicture("civ/checkbox_normal.png", engine::RED, 240, 64);
        addPicture("civ/close.png", engine::RED, 56, 56);
    }
    void TearDown() override {
        engine::Files::setDataDirectory(formerDataDirectory);
        engine::Store::shared().open("");
        WidgetStage::TearDown();
    }

    void openMenu() {
        director.replaceScene(CivStartScene::createScene());
        menu = getRunningLayer<CivStartScene>(SceneTag::START_MENU);
        ASSERT_TRUE(menu);
    }
    void openPlayModes() {
        tapAt(PLAY);
        pass(MODES_OPEN + TOLERANCE);
    }
    void tapAt(engine::Point place) { tap(getVisibleCenter() + place); }
    void pressBack() { input.keyReleased(engine::Key::Back); }

    bool isDialogOpen(int tag) { return menu->getDialogManager()->isDialogVisible(tag); }
    /// The text of the notification bar, empty when there is none.
    std::string getToast() { return getToast(*menu); }
    static std::string getToast(const engine::Node& screen) {
        const auto* label = findBelow<engine::Label>(*findBelow<Toast>(screen));
        return label ? label->getText() : "";
    }

    RecordingActivity activity;
    CivStartScene* menu = nullptr;

private:
    void addAtlas(const std::string& name, const std::string& frames) {
        const std::string path =
            files.write("assets/common/" + name + ".plist", "{\"frames\":" + frames + "}");
        addPicture(path.substr(0, path.rfind('.')) + ".png", engine::RED, 300, 300);
    }

    std::string formerDataDirectory;
};

} // namespace zelvane::civ
