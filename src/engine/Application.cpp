#include "engine/Application.h"

#include "engine/Director.h"
#include "engine/Store.h"

#include <SDL.h>

#include <algorithm>
#include <chrono>
#include <exception>
#include <optional>
#include <thread>

namespace engine {

namespace {

std::optional<Key> getKey(SDL_Keycode code) {
    switch (code) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
        return Key::Back;
    case SDLK_BACKSPACE:
        return Key::Backspace;
    case SDLK_MENU:
    case SDLK_APPLICATION:
    case SDLK_F1:
    case SDLK_F10:
        return Key::Menu;
    default:
        return std::nullopt;
    }
}

bool isBackButton(Uint8 mouseButton) {
    return mouseButton == SDL_BUTTON_RIGHT || mouseButton == SDL_BUTTON_X1;
}

/// Like Escape, it only ends the typing while there is any.
void goBack(InputDispatcher& input) {
    if (input.isTyping())
        input.cancelTyping();
    else
        input.keyReleased(Key::Back);
}

/// An exception that nobody catches ends the program before the end of its frame.
void writeChangesOnTerminate() {
    static const std::terminate_handler former = std::set_terminate([] {
        Store::shared().writeChanges();
        former();
    });
}

} // namespace

int Application::run() {
    using Clock = std::chrono::steady_clock;
    using Seconds = std::chrono::duration<double>;
    Director& director = Director::get();
    if (!onLaunch()) {
        director.reset();
        return 1;
    }
    writeChangesOnTerminate();
    Store& store = Store::shared();
    auto lastFrame = Clock::now();
    while (!director.isEnding()) {
        store.gatherChanges();
        handleEvents();
        if (!director.isAnimating()) {
            store.writeChanges();
            // Nothing moves; the next event wakes the game up.
            SDL_WaitEventTimeout(nullptr, 100);
            lastFrame = Clock::now();
            continue;
        }
        const auto now = Clock::now();
        const Seconds elapsed = now - std::exchange(lastFrame, now);
        // After a long frame the animations go on from where they were instead of jumping ahead.
        constexpr double LONGEST_STEP = 0.1;
        director.step(static_cast<float>(std::min(elapsed.count(), LONGEST_STEP)));
        store.writeChanges();
        const Seconds used = Clock::now() - now;
        std::this_thread::sleep_for(Seconds(director.getFrameInterval()) - used);
    }
    director.reset();
    return 0;
}

void Application::handleEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event))
        handleEvent(event);
}

void Application::handleEvent(const SDL_Event& event) {
    Director& director = Director::get();
    InputDispatcher& input = director.getInput();
    const auto getPlace = [&director](int x, int y) {
        const Point windowPoint{static_cast<float>(x), static_cast<float>(y)};
        return director.toWorld(director.getView() ? director.getView()->toPixels(windowPoint) : windowPoint);
    };
    switch (event.type) {
    case SDL_QUIT:
        // As on a phone, so that the game has one place to keep what must not be lost.
        setInBackground(true);
        director.end();
        break;
    case SDL_MOUSEBUTTONDOWN:
        if (event.button.button == SDL_BUTTON_LEFT) {
            mouseHeld = true;
            input.touchBegan(MOUSE_TOUCH, getPlace(event.button.x, event.button.y));
        }
        break;
    case SDL_MOUSEMOTION:
        if (mouseHeld)
            input.touchMoved(MOUSE_TOUCH, getPlace(event.motion.x, event.motion.y));
        break;
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT) {
            mouseHeld = false;
            input.touchEnded(MOUSE_TOUCH, getPlace(event.button.x, event.button.y));
        } else if (isBackButton(event.button.button) && !mouseHeld) {
            goBack(input);
        }
        break;
    case SDL_KEYDOWN:
        handleKeyDown(event.key.keysym.sym);
        break;
    case SDL_KEYUP:
        // A key that ended or served the typing means nothing else.
        if (typingKeys.erase(event.key.keysym.sym) == 0) {
            if (const auto key = getKey(event.key.keysym.sym))
                input.keyReleased(*key);
        }
        break;
    case SDL_TEXTINPUT:
        input.textTyped(event.text.text);
        break;
    case SDL_WINDOWEVENT:
        handleWindowEvent(event.window);
        break;
    default:
        break;
    }
}

void Application::handleKeyDown(int keyCode) {
    InputDispatcher& input = Director::get().getInput();
    if (!input.isTyping())
        return;
    typingKeys.insert(keyCode);
    if (keyCode == SDLK_BACKSPACE)
        input.backspacePressed();
    else if (keyCode == SDLK_RETURN || keyCode == SDLK_KP_ENTER)
        input.returnPressed();
    else if (keyCode == SDLK_ESCAPE || keyCode == SDLK_AC_BACK)
        input.cancelTyping();
}

void Application::handleWindowEvent(const SDL_WindowEvent& event) {
    // Whatever has happened to the window may have cost it its picture.
    Director::get().redraw();
    switch (event.event) {
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_HIDDEN:
        setInBackground(true);
        break;
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_SHOWN:
        setInBackground(false);
        break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
        if (!inBackground) {
            // A program that is killed isn't asked, but whoever logs out or closes its terminal turns away
            // from this window first. The game itself goes on.
            enterBackground();
            onEnterForeground();
        }
        mouseHeld = false;
        typingKeys.clear();
        Director::get().getInput().cancelTouch();
        break;
    case SDL_WINDOWEVENT_SIZE_CHANGED:
        onScreenSizeChanged(event.data1, event.data2);
        break;
    default:
        break;
    }
}

void Application::setInBackground(bool value) {
    if (value == inBackground)
        return;
    inBackground = value;
    if (inBackground)
        enterBackground();
    else
        onEnterForeground();
}

void Application::enterBackground() {
    onEnterBackground();
    // The system may end the program now, without another frame.
    Store::shared().writeChanges();
}

} // namespace engine
