// The notification bar that slides down from the upper edge of a screen.
#pragma once

#include "engine/ImageView.h"
#include "engine/Layer.h"

#include <functional>
#include <string>

namespace engine {
class Scene;
}

namespace zelvane {

enum class ToastType { Info, Error };

/// Shows one line of text, either for a few seconds or, as a question, until the player taps yes or no. A new
/// bar takes the place of the one before at once. Texts come translated.
class Toast : public engine::Layer {
public:
    static Toast* create() { return engine::createNode<Toast>(); }
    /// In a bar of its own above everything in the scene; that of a screen lies below its dialogs.
    static void showErrorAbove(engine::Scene& scene, const std::string& text, bool isLong = false);
    bool init() override;

    /// A long text stays longer and lower, clear of what stands at the upper edge.
    void showWithText(const std::string& text, ToastType type = ToastType::Info,
                      engine::ImageView* icon = nullptr, bool isLong = false);
    void showWithCallback(const std::string& text, ToastType type, std::function<void()> callbackYes,
                          std::function<void()> callbackNo, bool isLong = false);
    void hide(bool animated = true);

private:
    /// Replaces the bar that is shown by a new one, which waits above the screen.
    void addBar(const std::string& text, ToastType type);
    void removeBar();
    void slideOut();
    engine::Node* createAnswerButton(const std::string& picture, const std::string& icon, bool yes);
    void answer(bool yes);

    /// The bar that is shown, or null. A child of this layer.
    engine::Sprite* bar = nullptr;
    std::function<void()> callbackYes;
    std::function<void()> callbackNo;
};

} // namespace zelvane
