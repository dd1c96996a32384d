/*
 * Keeps the ripples on the next thing that the last page asked for. It stores no progress: a
 * repeated look takes the first name in `then` that is still on offer, so the mark moves on by
 * itself as things are chosen, greyed out or gone.
 */
#include "tutorial/Reminder.h"

#include "dialogs/menu/PauseDialog.h"
#include "engine/CheckBox.h"
#include "framework/CivButton.h"
#include "framework/DialogManager.h"
#include "framework/GameScene.h"
#include "tutorial/Page.h"
#include "tutorial/Spotlight.h"
#include "view/kit/Pointers.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;

namespace {

// A thing that is neither button nor tab only has to be visible.
bool isOffered(const Node& thing) {
    const auto* button = dynamic_cast<const CivButton*>(&thing);
    const auto* tab = dynamic_cast<const engine::CheckBox*>(&thing);
    return thing.isVisible() && (!button || button->getIsEnabled()) && (!tab || !tab->isSelected());
}

} // namespace

bool Reminder::init() {
    setGlobalOrder(Spotlight::POINTERS);
    Node* ripples = addRipples(*this, {});
    runAction(engine::repeatForever(
        engine::after(SECONDS_BETWEEN_LOOKS, [this, ripples] { moveOnto(*ripples, findTarget()); })));
    return true;
}

Node* Reminder::findTarget() const {
    const GameScene* scene = getRealGameScene();
    if (!page || !scene || scene->isLoading() || dialogs.isDialogVisible(PauseDialog::TAG) ||
        dialogs.hasDialogFromOutside() || std::ranges::any_of(dialogs.getDialogs(), &Dialog::getHiding))
        return nullptr;
    // Only the uppermost dialog is searched; without one it is the parent, so this node must
    // already be on the screen.
    const Node* uppermost = dialogs.getLastDialog();
    return findFirstOffered(uppermost ? *uppermost : *getParent(), page->then);
}

Node* findFirstOffered(const Node& place, const std::vector<std::string>& names) {
    for (const std::string& name : names) {
        if (Node* thing = place.findByName(name); thing && isOffered(*thing))
            return thing;
    }
    return nullptr;
}

} // namespace zelvane::civ
