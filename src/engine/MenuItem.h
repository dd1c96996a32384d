// What can be tapped in a menu.
#pragma once

#include "engine/Node.h"

#include <functional>
#include <vector>

namespace engine {

using MenuCallback = std::function<void(Node* sender)>;

/// The base of menu items. A menu tells the item that a finger rests on it, leaves it, or lifts on it.
class MenuItem : public Node {
public:
    MenuItem();

    void setCallback(MenuCallback value) { callback = std::move(value); }
    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool value) { enabled = value; }
    bool isSelected() const { return isHeld; }

    virtual void selected() { isHeld = true; }
    virtual void unselected() { isHeld = false; }
    /// Runs the callback if the item is enabled.
    virtual void activate();

private:
    MenuCallback callback;
    bool enabled = true;
    bool isHeld = false;
};

/// An item with a picture for each state, as large as the normal one. The pictures may be null; what is
/// missing is shown by the normal one.
class MenuItemSprite : public MenuItem {
public:
    static MenuItemSprite* create(Node* normal, Node* selected, Node* disabled,
                                  MenuCallback callback = nullptr);

    bool initWithPictures(Node* normal, Node* selected, Node* disabled, MenuCallback callback);

    Node* getNormalPicture() const { return normalPicture; }
    Node* getDisabledPicture() const { return disabledPicture; }
    void setNormalPicture(Node* picture);
    void setSelectedPicture(Node* picture);
    void setDisabledPicture(Node* picture);

    void setEnabled(bool value) override;
    void selected() override;
    void unselected() override;

private:
    void replacePicture(Node*& current, Node* picture);
    /// Puts the pictures on the item's middle.
    void placePictures();
    void showPicture();

    // The node holds them as its parts.
    Node* normalPicture = nullptr;
    Node* selectedPicture = nullptr;
    Node* disabledPicture = nullptr;
};

/// Shows one of several items. A tap moves on to the next one and then calls back; setting the index from
/// code calls nothing.
class MenuItemToggle : public MenuItem {
public:
    static MenuItemToggle* create(MenuCallback callback, const std::vector<MenuItem*>& items);

    bool initWithItems(MenuCallback callback, const std::vector<MenuItem*>& items);

    int getSelectedIndex() const { return selectedIndex; }
    void setSelectedIndex(int index);
    MenuItem* getSelectedItem() const;

    void setEnabled(bool value) override;
    void selected() override;
    void unselected() override;
    void activate() override;

private:
    void showSelectedItem();

    // The node holds them as its parts; only the selected one is visible.
    std::vector<MenuItem*> items;
    int selectedIndex = 0;
};

} // namespace engine
