// The base of the questions that are asked before a move is made.
#pragma once

#include "framework/ConfirmDialog.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// The panel of the message boxes with two buttons; a subclass adds what there is to know. Unlike
/// `CivConfirmDialog` it answers when it has gone, so that the move is seen, and closing it means no.
class MoveConfirmDialog : public ConfirmDialog {
public:
    using Answered = std::function<void(bool yes)>;

    /// Texts come translated.
    MoveConfirmDialog(DialogManager* dialogManager, const std::string& title, const std::string& yes,
                      const std::string& no, const Answered& answered);
    bool init() override;

protected:
    /// Places in it count from the middle of the panel.
    engine::Node& getContent() const { return *content; }
    virtual void playAnswerSound() const;

private:
    void addAnswer(const std::string& text, int tag, float x);

    engine::Node* content = nullptr;
};

} // namespace zelvane::civ
