/*
 * Finds the pictures of military units by type and size, and lays out a tactic's units on a card
 * face. `addArmy` takes the list from `getArmyPictures`, which has one entry for each single unit.
 */
#include "view/UnitPictures.h"

namespace zelvane::civ {

namespace {

const char* getSign(int type) {
    switch (type) {
    case Card::TYPE_INFRANTRY:
        return "sword";
    case Card::TYPE_CAVALRY:
        return "horse";
    case Card::TYPE_CANONS:
        return "bow";
    default:
        return "plane";
    }
}

} // namespace

std::string getUnitPicture(int type, CardSize size) {
    return std::string("civ/tactic_") + getSign(type) + (size == CardSize::Small ? "_small.png" : ".png");
}

std::vector<std::string> getArmyPictures(const Card& tactic, CardSize size) {
    std::vector<std::string> pictures;
    // A scheme that asks for two units of a type puts that picture in twice, side by side in the
    // list.
    for (const auto& [type, count] : tactic.getTacticScheme())
        pictures.insert(pictures.end(), static_cast<std::size_t>(count), getUnitPicture(type, size));
    return pictures;
}

void addArmy(CardFace& face, const Card& tactic, CardSize size, engine::Rect area, float scale) {
    const std::vector<std::string> units = getArmyPictures(tactic, size);
    for (std::size_t i = 0; i < units.size(); ++i) {
        // Even places go left and odd ones right, but a last unit without a neighbour stays in the
        // middle. Three units stand as two above and one centred below; one or two stay at middle
        // height.
        engine::Point place = area.getCenter();
        if (i % 2 == 1)
            place.x = area.getMaxX();
        else if (i + 1 < units.size())
            place.x = area.x;
        if (units.size() > 2)
            place.y = i < 2 ? area.getMaxY() : area.y;
        face.addPicture(units[i], place, scale, CardFace::ON_PICTURE);
    }
}

} // namespace zelvane::civ
