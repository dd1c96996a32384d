/*
 * Lets a finger pick one of several items. The listener of Layer calls the onTouch functions here,
 * and selectedItem carries the choice from one call to the next: began and moved look up the item
 * under the finger and mark it, ended activates the marked one, cancelled only lets it go.
 */
#include "engine/Menu.h"

#include "engine/HitTest.h"

#include <utility>

namespace engine {

Menu* Menu::create(const std::vector<MenuItem*>& items) {
    auto* menu = new Menu;
    return finishCreate(menu, menu->initWithItems(items));
}

bool Menu::initWithItems(const std::vector<MenuItem*>& items) {
    for (MenuItem* item : items)
        addChild(item);
    setTouchEnabled(true);
    return true;
}

MenuItem* Menu::getItemForTouch(const Touch& touch) const {
    const std::vector<RefPtr<Node>> children = getChildren();
    // getChildren sorts by z and then by arrival, so going backwards meets the item drawn on top
    // first.
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        auto* item = dynamic_cast<MenuItem*>(child->get());
        if (item && item->isVisible() && item->isEnabled() && isHit(*item, touch))
            return item;
    }
    return nullptr;
}

bool Menu::isHit(const MenuItem& item, const Touch& touch) const {
    return isUnder(item, touch.location);
}

bool Menu::canBeginTouch() const {
    if (!enabled)
        return false;
    for (const Node* node = this; node; node = node->getParent()) {
        if (!node->isVisible())
            return false;
    }
    return true;
}

bool Menu::onTouchBegan(const Touch& touch) {
    if (!canBeginTouch())
        return false;
    selectedItem = getItemForTouch(touch);
    if (!selectedItem)
        return false;
    selectedItem->selected();
    return true;
}

void Menu::onTouchMoved(const Touch& touch) {
    const RefPtr<MenuItem> item = getItemForTouch(touch);
    if (item == selectedItem)
        return;
    if (selectedItem)
        selectedItem->unselected();
    selectedItem = item;
    if (item)
        item->selected();
}

void Menu::onTouchEnded(const Touch&) {
    // Emptying the member first means that the callback finds no held item, and the local
    // reference keeps the item alive if the callback removes it.
    const RefPtr<MenuItem> item = std::exchange(selectedItem, nullptr);
    if (!item)
        return;
    // Released before it is activated, because a toggle passes the release on to the item it
    // shows, and activating changes which one that is.
    item->unselected();
    item->activate();
}

void Menu::onTouchCancelled(const Touch&) {
    if (const RefPtr<MenuItem> item = std::exchange(selectedItem, nullptr))
        item->unselected();
}

} // namespace engine
