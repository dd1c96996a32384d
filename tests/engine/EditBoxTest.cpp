/*
 * Types into an edit box whose delegate works against it on purpose: it fills the box at the
 * start, hides it and clears it after every change. The tests follow the delegate's log and the
 * name it keeps, through letters, backspaces, Return, Escape and touches elsewhere. The typed text
 * therefore has to be kept apart from what the box shows.
 */
#include "engine/EditBox.h"

#include "engine/Layer.h"
#include "engine/WidgetStage.h"

namespace engine {
namespace {

/// Behaves like the dialog in which names are typed: hides the box while it works and clears it every time.
class NameDialog : public EditBoxDelegate {
public:
    void onEditingBegan(EditBox* box) override {
        log += "began ";
        // The typing goes on from the text set here, so a second tap continues the former name
        // instead of starting an empty one.
        box->setText(name);
        box->setVisible(false);
    }
    void onTextChanged(EditBox* box, const std::string& text) override {
        name = text;
        log += text + " ";
        // Clears only what is shown. If the next letter were added to this text, the log would
        // read "A l a" instead of "A Al Ala".
        box->setText("");
    }
    void onEditingEnded(EditBox* box) override {
        log += "ended ";
        box->setVisible(true);
    }
    void onReturn(EditBox*) override { log += "return "; }

    std::string name;
    std::string log;
};

class KeyLayer : public Layer {
public:
    void onKeyReleased(Key) override { ++keys; }
    int keys = 0;
};

class EditBoxTest : public WidgetStage {
protected:
    void SetUp() override {
        WidgetStage::SetUp();
        box = EditBox::create({200, 40});
        box->setPosition(200, 200);
        box->setMaximumLength(8);
        box->setDelegate(&dialog);
        scene->addChild(box);
    }
    // Empties the log as it is read, so each check sees only what has happened since the last one.
    std::string takeLog() { return std::exchange(dialog.log, ""); }

    NameDialog dialog;
    EditBox* box = nullptr;
};

TEST_F(EditBoxTest, ABoxThatIsClearedWhileTypingLosesNoLetter) {
    tap({200, 200});
    for (const char* letter : {"A", "l", "a"})
        input.textTyped(letter);
    EXPECT_EQ(takeLog(), "began A Al Ala ");
    input.returnPressed();
    // The end of the editing is told before Return, so the box is visible again when onReturn
    // runs.
    EXPECT_EQ(takeLog(), "ended return ");

    tap({200, 200});
    // "Ala" and these six characters make nine, so the last is cut off and the "!" after it finds
    // no room.
    input.textTyped(" \u0141\u0105cka");
    input.textTyped("!");
    EXPECT_EQ(dialog.name, "Ala \u0141\u0105ck") << "eight characters, however many bytes they take";
    // Takes away k, c and the two-byte letter before them. Removing bytes instead would leave half
    // a character behind.
    input.backspacePressed();
    input.backspacePressed();
    input.backspacePressed();
    EXPECT_EQ(dialog.name, "Ala \u0141");
    input.backspacePressed();
    EXPECT_EQ(dialog.name, "Ala ");
}

TEST_F(EditBoxTest, EndsWithEscapeOrATouchElsewhereAndKeepsTheKeysMeanwhile) {
    auto* layer = createNode<KeyLayer>();
    layer->setKeysEnabled(true);
    scene->addChild(layer);
    tap({200, 200});
    input.keyReleased(Key::Backspace);
    EXPECT_EQ(layer->keys, 0);
    // Cancelling gives "ended" without "return", which is how a delegate can tell the two apart.
    input.cancelTyping();
    EXPECT_EQ(takeLog(), "began ended ");
    input.keyReleased(Key::Back);
    EXPECT_EQ(layer->keys, 1);

    tap({200, 200});
    tap({600, 400});
    input.textTyped("x");
    EXPECT_EQ(takeLog(), "began ended ");
    box->setEnabled(false);
    tap({200, 200});
    EXPECT_EQ(takeLog(), "");
}

TEST_F(EditBoxTest, ABoxThatGoesWhileTypingIsForgotten) {
    tap({200, 200});
    // The box goes without Return or Escape. After the next step the input must no longer hold on
    // to it, and the "x" reaches nobody.
    box->removeFromParent();
    director.step(FRAME);
    EXPECT_FALSE(input.isTyping());
    input.textTyped("x");
    EXPECT_EQ(dialog.name, "");
}

} // namespace
} // namespace engine
