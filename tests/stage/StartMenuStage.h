// The real start menu on the stage.
#pragma once

#include "framework/PersistentData.h"
#include "scene/CivStartScene.h"
#include "stage/Stage.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

/// For `Stage` or `Sheet`.
template <class Base>
class StartMenuStage : public Base {
protected:
    /// Longer than any dialog or face takes to come or go.
    static constexpr float MOMENT = 0.7f;

    void openMenu() {
        this->director.replaceScene(CivStartScene::createScene());
        this->screen = getRealStartScene();
        this->dialogs = this->screen->getDialogManager();
    }
    /// Opens the menu and starts a mode of play in it.
    void play(PlayMode mode) {
        PersistentData::setLastGameTag(mode);
        openMenu();
        for (const float seconds : {2.0f, MOMENT}) {
            this->tapAt(onScreen(Anchor::CENTER));
            this->pass(seconds);
        }
    }

    void tapAndWait(const std::string& nameOrCaption) {
        this->tap(nameOrCaption);
        this->pass(MOMENT);
    }
    /// One of the parts of a `ButtonSelectPlayer`.
    void tapSeat(int seat, const char* part) {
        this->tap(this->screen->findByName(NodeName::seat(seat))->findByName(part));
        this->pass(MOMENT);
    }
    void retype(const std::string& name) {
        for (int letter = 0; letter < 10; ++letter)
            this->director.getInput().backspacePressed();
        this->director.getInput().textTyped(name);
    }
};

} // namespace zelvane::civ
