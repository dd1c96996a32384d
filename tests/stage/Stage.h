// The stage for everything a person touches: the real pictures and texts, an empty screen, and a finger.
#pragma once

#include "engine/Director.h"
#include "framework/Dialog.h"
#include "framework/RecordingActivity.h"
#include "framework/Scene.h"
#include "stage/Finger.h"
#include "TemporaryDirectory.h"

#include <gmock/gmock.h>

#include <functional>
#include <sstream>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Starts the game without a window, with a fresh store and an activity that remembers what it was asked. The
/// screen is as large as the design, so a design unit is a point. A picture, font or frame that is missing
/// fails the test. The language is that of the environment. A match comes from `TestMatch`.
class Stage : public testing::Test, public Finger {
protected:
    struct Display {
        engine::Size pixels{852, 537};
        bool hasLargePictures = false;
    };
    virtual Display getDisplay() const { return {}; }

    void SetUp() override;
    void TearDown() override;

    /// A function that writes this word into `events`, to be given as a callback.
    std::function<void()> note(const std::string& event);
    bool isOpen(int dialogTag) const { return dialogs->isDialogVisible(dialogTag); }

    /// Writes what the player sees to screen-sheets/<language>-<display>/<name>.png in the build tree. Fails
    /// when a text was not translated.
    void takePicture(const std::string& name);

    engine::Director& director = engine::Director::get();
    /// The running screen and its dialogs. A test that runs another scene names that here.
    Scene* screen = nullptr;
    DialogManager* dialogs = nullptr;
    RecordingActivity activity;
    std::vector<std::string> events;

private:
    void reportMissing(const std::string& what) override { ADD_FAILURE() << what; }

    TemporaryDirectory files;
    std::ostringstream log;
    std::streambuf* formerLog = nullptr;
};

/// The stage of the sheets: the display is that of the environment's DISPLAY_SIZE ("1280x720" without one),
/// and LARGE_PICTURES chooses the large picture set. An old map lies below the dialogs.
class Sheet : public Stage {
public:
    static Display getDisplayOfEnvironment();

protected:
    Display getDisplay() const override { return getDisplayOfEnvironment(); }
    void SetUp() override;

    /// Opens a dialog, takes its picture when it has come to rest, and closes it.
    void portray(Dialog* dialog, const std::string& name);
};

} // namespace zelvane::civ
