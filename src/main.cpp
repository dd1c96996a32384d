// Starts the game in a window:  civilization [WIDTHxHEIGHT]
#include "engine/Director.h"
#include "engine/Files.h"
#include "engine/Monitor.h"
#include "engine/Store.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "scene/CivAppShell.h"

#include <SDL.h>

#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <filesystem>
#include <memory>
#include <optional>
#include <string>

namespace {

constexpr const char* TITLE = "Civilization";

using SdlText = std::unique_ptr<char, decltype(&SDL_free)>;

/// Reads a size like "1280x720".
std::optional<engine::Size> parseSize(const char* text) {
    int width = 0;
    int height = 0;
    char rest = 0;
    if (std::sscanf(text, "%dx%d%c", &width, &height, &rest) != 2 || width <= 0 || height <= 0)
        return std::nullopt;
    return engine::Size{static_cast<float>(width), static_cast<float>(height)};
}

/// While its video runs, SDL would keep the screen lit and switch off the effects of all windows.
void leaveDesktopAlone() {
    const bool mayDim = zelvane::CivPersistentData::getScreenDimming();
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, mayDim ? "1" : "0");
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
}

/// Where SDL 2 is a layer on its successor, a Wayland window would change its size with the scale of its
/// monitor.
void keepWindowSize() {
    SDL_SetHintWithPriority("SDL_VIDEO_WAYLAND_SCALE_TO_DISPLAY", "0", SDL_HINT_OVERRIDE);
}

engine::Size getDefaultSize() {
    return engine::getLargestWindow(engine::findMonitorsForWindow());
}

/// The nearest folder above the program that holds the built assets, wherever the program is started from.
std::optional<std::string> findDataDirectory() {
    const SdlText programFolder(SDL_GetBasePath(), SDL_free);
    if (!programFolder)
        return std::nullopt;
    std::error_code ignored;
    std::filesystem::path folder = std::filesystem::path(programFolder.get()).parent_path();
    while (!std::filesystem::is_directory(folder / "assets" / "common", ignored)) {
        if (folder == folder.root_path())
            return std::nullopt;
        folder = folder.parent_path();
    }
    return folder.string();
}

/// Settings, saved matches and pictures of other players live in the user's data folder. False while another
/// window of the game uses it.
bool openUserFiles() {
    const SdlText folder(SDL_GetPrefPath(nullptr, "civilization"), SDL_free);
    if (!folder) {
        std::fprintf(stderr, "Nothing will be saved: %s\n", SDL_GetError());
        zelvane::civ::tellOfFailedSave();
        return true;
    }
    engine::Files::setWritableDirectory(folder.get());
    return engine::Store::shared().open(std::string(folder.get()) + "settings");
}

/// Also in a box, for who has started the game without a terminal.
void tellThatGameIsOpen() {
    zelvane::loadTranslations();
    const std::string message = zelvane::__("GAME_ALREADY_OPEN");
    std::fprintf(stderr, "%s\n", message.c_str());
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, TITLE, message.c_str(), nullptr);
}

} // namespace

int main(int argumentCount, char** arguments) {
    const std::optional<engine::Size> wantedSize = argumentCount > 1 ? parseSize(arguments[1]) : std::nullopt;
    if (argumentCount > 2 || (argumentCount == 2 && !wantedSize)) {
        std::fprintf(stderr, "Usage: %s [WIDTHxHEIGHT]\n", arguments[0]);
        return 2;
    }
    const std::optional<std::string> dataDirectory = findDataDirectory();
    if (!dataDirectory) {
        std::fprintf(stderr, "The pictures and sounds of the game are missing.\n");
        return 1;
    }
    engine::Files::setDataDirectory(*dataDirectory);
    if (!openUserFiles()) {
        tellThatGameIsOpen();
        return 1;
    }
    srand48(std::time(nullptr));

    leaveDesktopAlone();
    keepWindowSize();
    const engine::RefPtr<engine::View> window =
        engine::View::create(TITLE, wantedSize ? *wantedSize : getDefaultSize());
    if (!window)
        return 1;
    engine::Director::get().setView(window);
    zelvane::civ::CivAppShell application;
    return application.run();
}
