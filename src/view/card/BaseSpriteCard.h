// What small and large cards on the screen have in common.
#pragma once

#include "engine/Layout.h"
#include "game/component/Card.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// A card as the player sees it: a layout file, filled in once by the factory that makes the card. Its own
/// size is 0 x 0, so its position is always the lower left corner of the visible card.
class BaseSpriteCard : public engine::Layout {
public:
    Card* getCard() const { return card; }
    /// The instance id.
    int getId() const { return card->getId(); }
    int getCardId() const { return card->getCardId(); }
    /// Holds all nodes of the face.
    engine::Layout* getLayout() const { return layout; }

    /// Fades the face from what it is now; the card itself keeps its opacity.
    void fadeIn(float seconds, std::function<void()> callback = {});
    void fadeOut(float seconds, std::function<void()> callback = {});

protected:
    explicit BaseSpriteCard(Card* card) : card(card) {}
    bool initWithLayout(const std::string& layoutFile);

private:
    void fade(engine::ActionPtr action, std::function<void()> callback);

    /// Belongs to the match, which outlives all its widgets.
    Card* card;
    engine::Layout* layout = nullptr;
};

} // namespace zelvane::civ
