// The leather band on top of the drop overlay.
#pragma once

#include "engine/Node.h"
#include "view/PlayerMoves.h"

#include <optional>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Tells what playing the dragged card costs and brings, whom each circle stands for, and why the rules
/// refuse. It stays above the card, so that neither covers the other.
class DropPanel : public engine::Node {
public:
    static DropPanel* create() { return engine::createNode<DropPanel>(); }
    bool init() override;

    // One of these two, once
    /// `circles` tells for each way how far its circle lies to the right of the screen's middle.
    void showCard(Card* played, const std::vector<PlayChoice>& ways, const std::vector<float>& circles);
    void showOnlyRefusal(const std::string& reason);

    // The title follows the card
    /// Nothing while the card is over no circle.
    void showWay(std::optional<PlayChoice> way);
    void showRefusal(PlayChoice way, const std::string& reason);

private:
    void addWay(PlayChoice way, float x);
    void showTitle(std::optional<PlayChoice> way, const std::string& text, float scale);

    Card* card = nullptr;
    engine::Node* title = nullptr;
};

} // namespace zelvane::civ
