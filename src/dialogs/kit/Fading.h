// For dialogs that appear where they stand.
#pragma once

#include "framework/Dialog.h"

#include <functional>

namespace zelvane::civ {

/// A dialog of the given kind that fades in and out as a whole instead of sliding. What it had planned for
/// later on its own node ends when it starts to go.
template <class Base>
class Fading : public Base {
public:
    using Base::Base;

    void show(std::function<void()> shown) override {
        this->onShowStart();
        this->setOpacity(0);
        this->runAction(engine::sequence(engine::fadeIn(getFadeTime()),
                                         engine::call([this] { this->onShowEnd(); }),
                                         engine::call(std::move(shown))));
    }

    void hide(std::function<void()> hidden) override {
        this->onCloseStart();
        this->stopAllActions();
        this->runAction(engine::sequence(engine::fadeOut(getFadeTime()),
                                         engine::call([this] { this->onCloseEnd(); }),
                                         engine::call(std::move(hidden))));
    }

protected:
    /// In seconds.
    virtual float getFadeTime() const { return 0.3f; }
};

} // namespace zelvane::civ
