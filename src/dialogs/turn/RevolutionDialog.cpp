/*
 * Builds a red panel that warns of a revolt: a headline with a flame, then cause, effect and
 * advice. It only informs, and OK just closes it.
 */
#include "dialogs/turn/RevolutionDialog.h"

#include "framework/Language.h"
#include "view/kit/Buttons.h"

namespace zelvane::civ {

namespace {

constexpr Place WARNING{.at = {28, 108}, .scale = 1.1f};
constexpr float FLAME_GAP = 44;
constexpr Place CAUSE{.at = {0, 48}, .scale = 0.85f, .wrapAt = 570};
// Derived from the cause, so the two move together; the advice has a place of its own.
constexpr Place EFFECT = CAUSE.movedBy({0, -68});
constexpr Place ADVICE{.at = {0, -92}, .scale = 0.85f, .color = Palette::GOLD, .wrapAt = 570};
constexpr Place OK_BUTTON{.at = {0, -176}, .scale = 0.8f};

} // namespace

RevolutionDialog::RevolutionDialog(DialogManager* dialogManager)
    : PanelDialog(dialogManager, {.title = __("REVOLUTION"), .background = DialogBackground::Red}) {}

bool RevolutionDialog::init() {
    if (!PanelDialog::init())
        return false;
    // The flame stands before the headline, whose width depends on the language. With half a width
    // of 120 it goes to 28 - 120 - 44 = -136.
    const float warningStart = -getMiddleUnits(*addText(getContent(), __("REVOLUTION_WARNING"), WARNING)).x;
    addPicture(getContent(), "civ/revolution.png",
               {.at = WARNING.at + engine::Point{warningStart - FLAME_GAP, 0}, .scale = 0.55f});
    addText(getContent(), __("END_TURN_REVOLUTION_WARNING"), CAUSE);
    addText(getContent(), __("END_TURN_REVOLUTION_WARNING_2"), EFFECT);
    addText(getContent(), __("END_TURN_REVOLUTION_WARNING_3"), ADVICE);
    put(getContent(), createTextButton(getActivePlayerColor(), __("OK"), [this] { close(); }), OK_BUTTON);
    return true;
}

} // namespace zelvane::civ
