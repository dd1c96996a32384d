#include "framework/DialogManager.h"

#include "engine/Menu.h"
#include "framework/Dialog.h"
#include "framework/Scene.h"

#include <algorithm>

namespace zelvane {

namespace {

/// Dialogs lie this far apart on the screen, which leaves room for what a dialog lifts above itself.
constexpr int Z_STEP = 100;

/// What a finger presses must not act from below a new dialog. Drags go on.
void releaseButtons(const engine::Node& node) {
    if (dynamic_cast<const engine::Button*>(&node) || dynamic_cast<const engine::Menu*>(&node))
        return engine::Director::get().getInput().cancelTouchWithin(node);
    for (const auto& child : node.getChildren())
        releaseButtons(*child);
}

} // namespace

// Opening and closing

void DialogManager::showDialog(Dialog* dialog, std::function<void()> shown) {
    if (!dialog || isDialogVisible(dialog->getTag()))
        return;
    const auto firstFromOutside = std::ranges::find_if(dialogs, &Dialog::isFromOutside);
    dialogs.insert(dialog->isFromOutside() ? dialogs.end() : firstFromOutside, dialog);
    scene->addChild(dialog);
    recountZIndexes();
    for (const auto& child : scene->getChildren()) {
        if (child->getLocalZ() < dialog->getLocalZ())
            releaseButtons(*child);
    }
    if (const Listener listener = onShowDialog)
        listener(dialog->getTag());
    dialog->show(std::move(shown));
}

void DialogManager::hideDialog(int tag) {
    Dialog* dialog = getByTag(tag);
    if (!dialog || dialog->getHiding())
        return;
    if (const Listener listener = onCloseDialog)
        listener(tag);
    dialog->hide([this, dialog] { remove(dialog); });
}

bool DialogManager::hideLastDialog() {
    if (dialogs.empty())
        return false;
    hideDialog(dialogs.back()->getTag());
    return true;
}

void DialogManager::hideAllDialogs(const std::vector<int>& tagsToKeep) {
    // Closing one may open or close others, so every round looks anew.
    const auto isToBeHidden = [&tagsToKeep](const Dialog* dialog) {
        return !dialog->getHiding() && !dialog->isFromOutside() &&
               !std::ranges::count(tagsToKeep, dialog->getTag());
    };
    for (auto next = std::ranges::find_if(dialogs, isToBeHidden); next != dialogs.end();
         next = std::ranges::find_if(dialogs, isToBeHidden))
        hideDialog((*next)->getTag());
}

void DialogManager::remove(Dialog* dialog) {
    const int gap = dialog->getLocalZ();
    const int ceiling = Z_STEP * (getDialogsCount() + 1);
    std::erase(dialogs, dialog);
    scene->removeChild(dialog);
    // What this dialog has lifted falls back to the screen; what those above it have lifted sinks with them.
    for (const auto& child : scene->getChildren()) {
        if (const int z = child->getLocalZ(); z > gap && z < ceiling)
            child->setLocalZ(z - (z < gap + Z_STEP ? gap : Z_STEP));
    }
    recountZIndexes();
}

void DialogManager::recountZIndexes() {
    int z = 0;
    for (Dialog* dialog : dialogs)
        dialog->setLocalZ(z += Z_STEP);
}

// What is open

Dialog* DialogManager::getByTag(int tag) const {
    const auto found = std::ranges::find(dialogs, tag, &Dialog::getTag);
    return found == dialogs.end() ? nullptr : *found;
}

bool DialogManager::hasDialogFromOutside() const {
    return !dialogs.empty() && dialogs.back()->isFromOutside();
}

} // namespace zelvane
