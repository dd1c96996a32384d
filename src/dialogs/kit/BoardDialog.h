// A bare veil over the table. No screen uses it yet.
#pragma once

#include "engine/Property.h"
#include "framework/Dialog.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// Comes and goes without sliding, may show one caption, and closes at the first touch anywhere. Then it
/// reports the card that its owner has selected, 0 for none.
class BoardDialog : public Dialog {
public:
    static constexpr int TAG = 8224;
    using Closed = std::function<void(int selectedCard)>;

    /// The type is for the owner, to tell its overlays apart. `closed` may be empty.
    static BoardDialog* create(DialogManager* dialogManager, int type, Closed closed) {
        return engine::createNode<BoardDialog>(dialogManager, type, std::move(closed));
    }

    BoardDialog(DialogManager* dialogManager, int type, Closed closed);
    int getDialogTag() const override { return TAG; }
    int getType() const { return type; }
    /// `shown` runs when the translation of the key can be read; it may be empty.
    void createLabel(const std::string& key, bool animate, std::function<void()> shown);

    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;
    bool onTouchBegan(const engine::Touch&) override;

private:
    int type;
    Closed closed;
    PROPERTY(int, selectedCard, SelectedCard, 0);
};

} // namespace zelvane::civ
