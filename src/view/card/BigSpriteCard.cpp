/*
 * Draws the stages of a wonder on a large card and remembers their nodes. `addStages` fills
 * `stageCosts` in the order of the stages, and `getWonderPackagePoints` uses the stage number as
 * index into it. Before that call there are no points to give.
 */
#include "view/card/BigSpriteCard.h"

#include "framework/ScreenScale.h"
#include "view/card/CardFace.h"

#include <algorithm>

namespace zelvane::civ {

BigSpriteCard* BigSpriteCard::create(Card* card, const std::string& layoutFile) {
    auto* widget = new BigSpriteCard(card);
    return engine::finishCreate(widget, widget->initWithLayout(layoutFile));
}

void BigSpriteCard::addStages(const std::vector<int>& costs, int completed, float y) {
    constexpr float STEP = 84;
    /// Left of the card's middle, as the sign of resources follows the costs.
    constexpr float MIDDLE = 304;
    /// A package stands a little higher than the number on it.
    constexpr float PACKAGE_ABOVE_COST = 8;
    CardFace face(*getLayout());
    // Centres the row: three costs stand at 220, 304 and 388.
    float x = MIDDLE - STEP * (static_cast<float>(costs.size()) - 1) / 2;
    for (const int cost : costs) {
        // The number of packages so far equals the stage at hand while stages are built, so the
        // first `completed` stages get one.
        if (static_cast<int>(packages.size()) < completed) {
            packages.push_back(face.addPicture("civ/storage.png", {x, y + PACKAGE_ABOVE_COST}));
            // Dark enough for the light number on it.
            packages.back()->setColor({150, 140, 130});
        }
        stageCosts.push_back(face.addNumber(std::to_string(cost), {x, y}, 0.6f));
        x += STEP;
    }
    // After the loop `x` is one step past the last cost, which leaves room for the sign.
    face.addPicture("civ/resource.png", {x - 12, y + 4}, 0.5f);
}

void BigSpriteCard::removePackages() {
    for (engine::Node* package : packages)
        package->removeFromParent();
    // The nodes have left their parent, so the pointers must not be kept; a second call then does
    // nothing.
    packages.clear();
}

std::vector<engine::Point> BigSpriteCard::getWonderPackagePoints(int count, int first) const {
    const engine::Point shift = engine::Point{0, 4} * getScaleRatio();
    std::vector<engine::Point> points;
    // A range beyond the stages is cut, so fewer than `count` points may come back: of four
    // stages, `first` 2 and `count` 3 give stages 2 and 3.
    const int end = std::min(first + count, static_cast<int>(stageCosts.size()));
    for (int stage = std::max(first, 0); stage < end; ++stage)
        points.push_back(getLayout()->convertToWorldSpace(stageCosts[stage]->getPosition() + shift));
    return points;
}

} // namespace zelvane::civ
