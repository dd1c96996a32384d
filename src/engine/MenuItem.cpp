/*
 * Keeps what a menu item shows in step with its state. MenuItem stores the callback and the two
 * flags; on a change of state the sprite and toggle classes call its version first and then update
 * their parts, since showPicture reads the flags just set. A sprite item makes one picture visible
 * at a time, while a toggle shows one whole item and hands presses and enabling on to its items.
 */
#include "engine/MenuItem.h"

#include <algorithm>

namespace engine {

namespace {

/// Puts the middle of a node on a place, whatever its anchor.
void center(Node& node, Point place) {
    // The offset from position to middle already contains anchor, scale and rotation. A plain 60 x
    // 20 picture anchored at its lower left has the offset (30, 10), so centering it on (50, 20)
    // puts it at (20, 10).
    const Point offset = node.getBoundingBox().getCenter() - node.getPosition();
    node.setPosition(place - offset);
}

} // namespace

MenuItem::MenuItem() {
    setAnchor(0.5f, 0.5f);
}

void MenuItem::activate() {
    if (!enabled)
        return;
    // The callback may be replaced while it runs.
    if (const MenuCallback current = callback)
        current(this);
}

// Sprite items

MenuItemSprite* MenuItemSprite::create(Node* normal, Node* selected, Node* disabled, MenuCallback callback) {
    auto* item = new MenuItemSprite;
    return finishCreate(item, item->initWithPictures(normal, selected, disabled, std::move(callback)));
}

bool MenuItemSprite::initWithPictures(Node* normal, Node* selected, Node* disabled, MenuCallback callback) {
    setCallback(std::move(callback));
    setNormalPicture(normal);
    setSelectedPicture(selected);
    setDisabledPicture(disabled);
    return true;
}

void MenuItemSprite::setNormalPicture(Node* picture) {
    // The size comes first because replacePicture centers the pictures by it. A null picture
    // leaves the old size.
    if (picture)
        setContentSize(picture->getContentSize());
    replacePicture(normalPicture, picture);
}

void MenuItemSprite::setSelectedPicture(Node* picture) {
    replacePicture(selectedPicture, picture);
}

void MenuItemSprite::setDisabledPicture(Node* picture) {
    replacePicture(disabledPicture, picture);
}

void MenuItemSprite::replacePicture(Node*& current, Node* picture) {
    // Removing a part stops its actions, so setting the same picture again must not go further.
    if (picture == current)
        return;
    if (current)
        removePart(current);
    current = picture;
    addPart(picture);
    placePictures();
    showPicture();
}

void MenuItemSprite::placePictures() {
    const Size size = getContentSize();
    for (Node* picture : {normalPicture, selectedPicture, disabledPicture}) {
        if (picture)
            center(*picture, {size.width / 2, size.height / 2});
    }
}

void MenuItemSprite::showPicture() {
    Node* wanted = isEnabled() ? (isSelected() ? selectedPicture : normalPicture) : disabledPicture;
    // If the normal picture is missing too, wanted stays null and the remaining pictures are
    // hidden.
    if (!wanted)
        wanted = normalPicture;
    for (Node* picture : {normalPicture, selectedPicture, disabledPicture}) {
        if (picture)
            picture->setVisible(picture == wanted);
    }
}

void MenuItemSprite::setEnabled(bool value) {
    MenuItem::setEnabled(value);
    showPicture();
}

void MenuItemSprite::selected() {
    MenuItem::selected();
    showPicture();
}

void MenuItemSprite::unselected() {
    MenuItem::unselected();
    showPicture();
}

// Toggles

MenuItemToggle* MenuItemToggle::create(MenuCallback callback, const std::vector<MenuItem*>& items) {
    auto* toggle = new MenuItemToggle;
    return finishCreate(toggle, toggle->initWithItems(std::move(callback), items));
}

bool MenuItemToggle::initWithItems(MenuCallback callback, const std::vector<MenuItem*>& newItems) {
    setCallback(std::move(callback));
    items = newItems;
    for (MenuItem* item : items)
        addPart(item);
    showSelectedItem();
    return true;
}

MenuItem* MenuItemToggle::getSelectedItem() const {
    return items.empty() ? nullptr : items[static_cast<std::size_t>(selectedIndex)];
}

void MenuItemToggle::setSelectedIndex(int index) {
    // With three items, 5 becomes 2 and -1 becomes 0. For an empty list the max keeps the upper
    // bound at 0, as clamp needs it no lower than the lower one.
    selectedIndex = std::clamp(index, 0, std::max(static_cast<int>(items.size()) - 1, 0));
    showSelectedItem();
}

void MenuItemToggle::showSelectedItem() {
    MenuItem* shown = getSelectedItem();
    if (!shown)
        return;
    const Size size = shown->getContentSize();
    setContentSize(size);
    center(*shown, {size.width / 2, size.height / 2});
    for (MenuItem* item : items)
        item->setVisible(item == shown);
}

void MenuItemToggle::setEnabled(bool value) {
    MenuItem::setEnabled(value);
    // Hidden items are told as well, so that they are in the right state when their turn comes.
    for (MenuItem* item : items)
        item->setEnabled(value);
}

void MenuItemToggle::selected() {
    MenuItem::selected();
    if (MenuItem* item = getSelectedItem())
        item->selected();
}

void MenuItemToggle::unselected() {
    MenuItem::unselected();
    if (MenuItem* item = getSelectedItem())
        item->unselected();
}

void MenuItemToggle::activate() {
    if (!isEnabled())
        return;
    // The index wraps, with three items 0, 1, 2, 0, and moves before the callback so that this can
    // read the new choice.
    if (!items.empty())
        setSelectedIndex((selectedIndex + 1) % static_cast<int>(items.size()));
    MenuItem::activate();
}

} // namespace engine
