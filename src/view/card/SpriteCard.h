// The small card of the hands, the card row and the lists of the dialogs.
#pragma once

#include "engine/Sprite.h"
#include "view/card/BaseSpriteCard.h"

#include <functional>
#include <limits>
#include <string>

namespace zelvane::civ {

/// Adds to the face its era, veils for the states of the card, and the name that may cover the picture.
/// `SpriteFactory` makes these cards.
class SpriteCard : public BaseSpriteCard {
public:
    static SpriteCard* create(Card* card, const std::string& layoutFile);

    /// A card that can't be played now lies under a dark veil.
    bool isEnabledCard() const { return !disabledVeil->isVisible(); }
    void setEnableCard(bool enabled) { disabledVeil->setVisible(!enabled); }
    /// The finger rests on the card.
    bool isHovered() const { return hoverVeil->isVisible(); }
    void startHover() { hoverVeil->setVisible(true); }
    void stopHover() { hoverVeil->setVisible(false); }
    /// For whoever lets the player choose cards; nothing is drawn for it.
    bool getSelected() const { return selected; }
    void setSelected(bool value) { selected = value; }

    /// A green veil rises for as long as a long press takes; then it is gone and the callback runs.
    void showCountdown(std::function<void()> callback);
    void stopCountdown();

    /// Covers the picture with a name, in place of an earlier one. Each line of the text is one of the panel.
    void renderNameInsteadImage(std::string name);
    void removeNameInsteadImage(bool animated);
    /// How much of the card its right neighbour leaves free, in design units. The name stands there.
    void setSeenWidth(float width);
    float getSeenWidth() const { return seenWidth; }
    bool isNameShown() const { return namePanel != nullptr; }

    /// Of the whole face, from 0 to 255.
    void toOpacity(int opacity);

private:
    using BaseSpriteCard::BaseSpriteCard;
    bool initWithLayout(const std::string& layoutFile);
    engine::Sprite* addVeil(const std::string& picture, int z);
    void placeName();

    engine::Sprite* disabledVeil = nullptr;
    engine::Sprite* hoverVeil = nullptr;
    engine::Sprite* countdownVeil = nullptr;
    /// Null while the picture can be seen.
    engine::Sprite* namePanel = nullptr;
    float seenWidth = std::numeric_limits<float>::max();
    bool selected = false;
};

} // namespace zelvane::civ
