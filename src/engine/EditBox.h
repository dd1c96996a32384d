// A line of text that the player can type.
#pragma once

#include "engine/InputDispatcher.h"
#include "engine/Widget.h"

#include <string>

namespace engine {

class EditBox;

/// Hears how the typing in an edit box goes. Each function may be left out.
class EditBoxDelegate {
public:
    virtual ~EditBoxDelegate() = default;
    virtual void onEditingBegan(EditBox*) {}
    virtual void onTextChanged(EditBox*, const std::string& /*text*/) {}
    virtual void onEditingEnded(EditBox*) {}
    /// The player ended the editing with Enter; comes after `onEditingEnded`.
    virtual void onReturn(EditBox*) {}
};

/// Invisible itself; a tap starts the typing, Enter, Escape or a touch elsewhere ends it. What is typed is
/// kept apart from the box's own text: hiding the box or clearing its text while typing loses no letter. The
/// typing starts with the text that the box has after `onEditingBegan`.
class EditBox : public Widget, private TextReceiver {
public:
    static EditBox* create(Size size);

    explicit EditBox(Size size);
    ~EditBox() override;

    const std::string& getText() const { return text; }
    void setText(const std::string& value) { text = value; }
    /// In characters, not bytes; 0 for no limit.
    void setMaximumLength(int characters) { maximumLength = characters; }
    /// Not owned; null for none.
    void setDelegate(EditBoxDelegate* value) { delegate = value; }
    void startEditing();
    void endEditing();

protected:
    void onTapped() override { startEditing(); }

private:
    void onTextTyped(const std::string& typed) override;
    void onBackspace() override;
    void onReturn() override;
    void onTypingCancelled() override { endEditing(); }

    void changeText(const std::string& value);

    std::string text;
    std::string typedText;
    int maximumLength = 0;
    bool editing = false;
    EditBoxDelegate* delegate = nullptr;
};

} // namespace engine
