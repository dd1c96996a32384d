// A running screen with dialogs and toasts, and pictures for the buttons that tests tap.
#pragma once

#include "engine/Files.h"
#include "engine/WidgetStage.h"
#include "framework/Dialog.h"
#include "framework/PersistentData.h"
#include "framework/Scene.h"

#include <functional>
#include <string>

namespace zelvane {

/// The stage is as large as the design, so r is 1.
class ScreenStage : public engine::WidgetStage {
protected:
    void SetUp() override {
        WidgetStage::SetUp();
        PersistentData::setSound(false);
        // Tests find buttons by place, so one plain picture serves for all these names.
        for (const char* name :
             {"bg_dialog_dark.png", "bg_dialog_red.png", "civ/alert.png", "civ/button_red_rect.png",
              "civ/button_red_rect_hover.png", "civ/close.png", "civ/close_hover.png", "civ/help.png",
              "civ/help_hover.png", "civ/big_round_green.png", "civ/big_round_green_hover.png",
              "civ/big_round_red.png", "civ/big_round_red_hover.png", "civ/ico_check.png", "civ/ico_no.png"})
            addPicture(name, engine::GREEN, 40, 40);
        // As wide as the real layout needs: the toast tests tap at the ends of this bar, 300 to
        // either side of its middle.
        addPicture("toast_bg_info.png", engine::BLUE, 600, 80);
        addFont();
        const std::string folder = "assets/common/civ/";
        // Reads the font that addFont wrote, so it has to come after it. The copy gets its letters
        // picture in its own folder.
        files.write(folder + "cardText.fnt", files.read("letters.fnt"));
        addPicture(files / (folder + "letters.png"), engine::Color::White, 32, 32);
        // Has to come before the screen is created, so that whatever it loads is looked up among
        // the files written above.
        engine::Files::setDataDirectory(files.str());
        screen = engine::createNode<Scene>();
        scene->addChild(screen, 0, SceneTag::START_MENU);
        dialogs = screen->getDialogManager();
    }

    // Goes back to the working directory, not to the directory that was set before.
    void TearDown() override {
        engine::Files::setDataDirectory(".");
        WidgetStage::TearDown();
    }

    // Neither pointer owns its object; both are null until SetUp has run.
    Scene* screen = nullptr;
    DialogManager* dialogs = nullptr;
};

} // namespace zelvane
