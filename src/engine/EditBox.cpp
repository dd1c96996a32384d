/*
 * Connects the input dispatcher's typing to a text and reports its progress to a delegate. Between
 * startEditing and endEditing, typed letters and backspaces are applied to typedText, and
 * changeText copies each result over text; a setText during editing therefore lasts only until the
 * next change.
 */
#include "engine/EditBox.h"

#include "engine/Director.h"
#include "engine/Utf8.h"

namespace engine {

EditBox* EditBox::create(Size size) {
    return createNode<EditBox>(size);
}

EditBox::EditBox(Size size) {
    setAnchor(0.5f, 0.5f);
    setTouchable(true);
    setContentSize(size);
}

EditBox::~EditBox() {
    // The delegate may have ended before its box, so it is not told.
    Director::get().getInput().stopTyping(this);
}

void EditBox::startEditing() {
    if (editing)
        return;
    Director::get().getInput().startTyping(this);
    editing = true;
    if (delegate)
        delegate->onEditingBegan(this);
    typedText = text;
}

void EditBox::endEditing() {
    if (!editing)
        return;
    // Cleared first, so that a further endEditing, from onTypingCancelled or the delegate, returns
    // at once.
    editing = false;
    Director::get().getInput().stopTyping(this);
    if (delegate)
        delegate->onEditingEnded(this);
}

void EditBox::onTextTyped(const std::string& typed) {
    std::string longer = typedText + typed;
    // Cuts from the end: with a limit of 5, "abcd" and a typed "xyz" become "abcdx".
    while (maximumLength > 0 && decodeUtf8(longer).size() > static_cast<std::size_t>(maximumLength))
        removeLastCharacter(longer);
    changeText(longer);
}

void EditBox::onBackspace() {
    std::string shorter = typedText;
    removeLastCharacter(shorter);
    changeText(shorter);
}

void EditBox::onReturn() {
    endEditing();
    if (delegate)
        delegate->onReturn(this);
}

void EditBox::changeText(const std::string& value) {
    // Input that changes nothing, such as a letter typed at the limit, is not reported.
    if (value == typedText)
        return;
    typedText = value;
    text = value;
    if (delegate)
        delegate->onTextChanged(this, value);
}

} // namespace engine
