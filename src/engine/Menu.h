// A set of items of which a finger can hold one at a time.
#pragma once

#include "engine/Layer.h"
#include "engine/MenuItem.h"

#include <vector>

namespace engine {

/// Its items are placed relative to its lower left corner. A finger may glide from item to item; the one on
/// which it lifts is activated.
class Menu : public Layer {
public:
    static Menu* create(const std::vector<MenuItem*>& items = {});

    bool initWithItems(const std::vector<MenuItem*>& items);

    bool isEnabled() const { return enabled; }
    void setEnabled(bool value) { enabled = value; }

    bool onTouchBegan(const Touch& touch) override;
    void onTouchMoved(const Touch& touch) override;
    void onTouchEnded(const Touch& touch) override;
    void onTouchCancelled(const Touch& touch) override;

protected:
    /// The item under the finger, or null: the last added visible and enabled one that is hit.
    MenuItem* getItemForTouch(const Touch& touch) const;
    /// Whether the finger is on the item; here, in its box.
    virtual bool isHit(const MenuItem& item, const Touch& touch) const;
    /// Enabled, and visible with all its ancestors.
    bool canBeginTouch() const;

    /// The item that a finger holds now.
    RefPtr<MenuItem> selectedItem;

private:
    bool enabled = true;
};

} // namespace engine
