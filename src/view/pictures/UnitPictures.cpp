/*
 * Names the picture files of unit types and arranges the army of a tactic. Both addArmy functions
 * expand the tactic into one file per unit and ask getPlaceInArmy for each place, so card faces
 * and plain nodes show the same formation.
 */
#include "view/pictures/UnitPictures.h"

#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

const char* getSign(int type) {
    switch (type) {
    case Card::TYPE_INFANTRY:
        return "sword";
    case Card::TYPE_CAVALRY:
        return "horse";
    case Card::TYPE_CANNONS:
        return "bow";
    default:
        return "plane";
    }
}

// Odd indexes go right, even ones left, and a last unit without a partner stays in the middle. Of
// three units, 0 and 1 stand at the upper left and right and 2 at the bottom centre. One or two
// units keep to the middle height. There are just two rows, so every index from 2 on is in the
// lower one.
engine::Point getPlaceInArmy(std::size_t index, std::size_t count, engine::Rect area) {
    engine::Point place = area.getCenter();
    if (index % 2 == 1)
        place.x = area.getMaxX();
    else if (index + 1 < count)
        place.x = area.x;
    if (count > 2)
        place.y = index < 2 ? area.getMaxY() : area.y;
    return place;
}

} // namespace

std::string getUnitPicture(int type, CardSize size) {
    return std::string("civ/tactic_") + getSign(type) + (size == CardSize::Small ? "_small.png" : ".png");
}

std::vector<std::string> getArmyPictures(const Card& tactic, CardSize size) {
    std::vector<std::string> pictures;
    // The scheme pairs a type with a number: two infantry and one cannon become two swords and a
    // bow, in the scheme's order.
    for (const auto& [type, count] : tactic.getTacticScheme())
        pictures.insert(pictures.end(), static_cast<std::size_t>(count), getUnitPicture(type, size));
    return pictures;
}

void addArmy(CardFace& face, const Card& tactic, CardSize size, engine::Rect area, float scale) {
    const std::vector<std::string> units = getArmyPictures(tactic, size);
    for (std::size_t i = 0; i < units.size(); ++i)
        face.addPicture(units[i], getPlaceInArmy(i, units.size(), area), scale, CardFace::ON_PICTURE);
}

void addArmy(engine::Node& parent, const Card& tactic, CardSize size, float step, float scale) {
    const std::vector<std::string> units = getArmyPictures(tactic, size);
    // Centred on the origin: a step of 27 reaches from -13.5 to 13.5 both ways.
    const engine::Rect area{-step / 2, -step / 2, step, step};
    for (std::size_t i = 0; i < units.size(); ++i)
        addPicture(parent, units[i], {.at = getPlaceInArmy(i, units.size(), area), .scale = scale});
}

} // namespace zelvane::civ
