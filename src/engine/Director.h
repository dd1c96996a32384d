// Runs the show: which scene is on, how the design fits the screen, and what happens in each frame.
#pragma once

#include "engine/Geometry.h"
#include "engine/InputDispatcher.h"
#include "engine/Renderer.h"
#include "engine/Scene.h"
#include "engine/View.h"

#include <functional>
#include <string>
#include <vector>

namespace engine {

/// How the design area is fitted to a surface of another shape.
enum class ResolutionPolicy {
    /// Scaled to cover the surface; what overflows is cut off.
    NoBorder = 1,
    /// Scaled to fit into the surface, with bars beside it.
    ShowAll = 2
};

/// How one scene gives way to the next.
struct Transition {
    enum class Kind { None, ZoomFlip, CrossFade };
    Kind kind = Kind::None;
    float duration = 0;

    /// The old scene folds away about its horizontal middle line, the new one unfolds.
    static Transition zoomFlip(float seconds) { return {Kind::ZoomFlip, seconds}; }
    static Transition crossFade(float seconds) { return {Kind::CrossFade, seconds}; }
};

/// The one director of the program. The application steps it once a frame; everybody else asks it for the
/// running scene and for the part of the design that can be seen.
class Director {
public:
    static Director& get();

    // Screen.
    View* getView() const { return view.get(); }
    void setView(RefPtr<View> value) {
        view = std::move(value);
        redraw();
    }
    void setDesignResolution(Size size, ResolutionPolicy policy);
    /// The design resolution, or the surface in pixels before there is one.
    Size getWindowSize() const;
    /// The part of the design that can be seen; its origin may lie inside the design area.
    Size getVisibleSize() const;
    Point getVisibleOrigin() const;
    /// Pixels of a picture for each point.
    float getContentScaleFactor() const { return contentScaleFactor; }
    void setContentScaleFactor(float value) { contentScaleFactor = value; }
    /// From pixels of the surface, counted from its upper left corner, to the world and back.
    Point toWorld(Point pixel) const;
    Transform getWorldToScreen() const;

    // Scenes. During a transition the new scene is the running one already; the old one is only drawn. A null
    // scene changes nothing but the log.
    Scene* getRunningScene() const { return scenes.empty() ? nullptr : scenes.back().get(); }
    /// Shows a scene above the running one, which waits below.
    void runWithScene(Scene* scene);
    void replaceScene(Scene* scene, Transition transition = {});
    bool isInTransition() const { return static_cast<bool>(leavingScene); }
    /// Ends the program after this frame. All scenes are released.
    void end();
    bool isEnding() const { return ending; }

    // Frames.
    /// One frame without waiting: actions go on by `seconds`, waiting pictures are decoded, everything is
    /// drawn and the frame's autoreleased objects end.
    void step(float seconds);
    /// The same without drawing, for whoever plays faster than anybody could watch.
    void stepUnseen(float seconds);
    /// Calls a function at the start of the next frame, whichever scene is running by then.
    void callNextFrame(std::function<void()> function) { nextFrameCalls.push_back(std::move(function)); }
    /// Draws the running scene without moving time on or showing the picture.
    void drawScene();
    /// The window may have lost its picture. The next frame is drawn even if it looks like the one before.
    void redraw() { isPictureShown = false; }
    double getFrameInterval() const { return frameInterval; }
    void setFrameInterval(double seconds) { frameInterval = seconds; }
    /// While stopped, the main loop makes no frames.
    void stopAnimation() { animating = false; }
    void startAnimation() { animating = true; }
    bool isAnimating() const { return animating; }

    InputDispatcher& getInput() { return input; }
    Renderer& getRenderer() { return renderer; }

    /// Forgets scenes, pictures, view and all settings, so that the next test starts afresh.
    void reset();

private:
    Director() = default;

    void advance(float seconds);
    void finishFrame();
    /// Pixels for each point of the design.
    float getViewScale() const;
    /// Walks through the scene for the pictures of the frame.
    void collectPictures();
    void drawPictures();
    void showPictures();
    void drawTransition(const Transform& worldToScreen);
    void releaseScenes();

    RefPtr<View> view;
    Size designSize;
    ResolutionPolicy policy = ResolutionPolicy::NoBorder;
    float contentScaleFactor = 1;

    std::vector<RefPtr<Scene>> scenes;
    RefPtr<Scene> leavingScene;
    Transition transition;
    float transitionTime = 0;

    std::vector<std::function<void()>> nextFrameCalls;
    double frameInterval = 1.0 / 60;
    bool animating = true;
    bool ending = false;
    InputDispatcher input;
    Renderer renderer;
    /// Whether the window shows what was presented last, and which picture that was.
    bool isPictureShown = false;
    std::size_t shownFingerprint = 0;
};

/// Sets the director up with a picture in memory in place of a window: for tests and tools, no display
/// needed.
bool startWithoutWindow(Size surfacePixels);
/// Writes the picture of the last frame as a PNG file.
bool saveScreenshot(const std::string& path);

} // namespace engine
