// The card in full size, as the dialogs show it.
#pragma once

#include "view/card/BaseSpriteCard.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// `BigSpriteFactory` makes these cards. On wonders it knows the stages, to which a dialog can fly resources.
class BigSpriteCard : public BaseSpriteCard {
public:
    static BigSpriteCard* create(Card* card, const std::string& layoutFile);

    /// Writes the costs of a wonder's stages side by side, with a package on each that is built. `y` counts
    /// in the units of the layout file.
    void addStages(const std::vector<int>& costs, int completed, float y);
    void removePackages();
    /// Where on the screen the costs of `count` stages from `first` on stand.
    std::vector<engine::Point> getWonderPackagePoints(int count, int first) const;

private:
    using BaseSpriteCard::BaseSpriteCard;

    std::vector<engine::Node*> stageCosts;
    std::vector<engine::Node*> packages;
};

} // namespace zelvane::civ
