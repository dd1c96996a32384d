// Small overlays for picking a value without a dialog. No screen uses them yet.
#pragma once

#include "engine/Layer.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

/// A veil that fades in and out. A touch on it dismisses it; backspace closes it without an answer.
class ChoiceWidget : public engine::Layer {
public:
    static constexpr int DISMISSED = -1;
    using Chosen = std::function<void(int value)>;

    explicit ChoiceWidget(Chosen chosen) : chosen(std::move(chosen)) {}
    bool init() override;

    // Both functions may be empty.
    void show(std::function<void()> shown);
    /// In the end the widget leaves its parent.
    void hide(std::function<void()> hidden);

    bool onTouchBegan(const engine::Touch&) override;
    void onKeyReleased(engine::Key key) override;

protected:
    void choose(int value) const;

private:
    Chosen chosen;
    engine::Node* backdrop = nullptr;
    bool isHiding = false;
};

/// A button for each era. It stays until its owner hides it, also after a choice or a touch beside the
/// buttons.
class EraWidget : public ChoiceWidget {
public:
    static EraWidget* create(std::vector<int> eras, Chosen chosen) {
        return engine::createNode<EraWidget>(std::move(eras), std::move(chosen));
    }

    EraWidget(std::vector<int> eras, Chosen chosen)
        : ChoiceWidget(std::move(chosen)), eras(std::move(eras)) {}
    bool init() override;
    bool onTouchBegan(const engine::Touch&) override { return true; }

private:
    std::vector<int> eras;
};

} // namespace zelvane::civ
