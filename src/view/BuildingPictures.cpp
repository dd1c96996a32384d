/*
 * Looks up how a card's picture is placed and makes the view that shows it. The two functions are
 * independent: one reads a fixed table and falls back on a general placement, the other builds a
 * file name from the card id without asking the table. A caller who wants a well-placed picture
 * uses both with the same id, and applies the place and scale itself. Nothing here changes after
 * compilation, so there is no state to prepare or reset.
 */
#include "view/BuildingPictures.h"

#include "game/component/CardConstants.h"

#include <algorithm>
#include <string>

namespace zelvane::civ {

namespace {

// clang-format off
constexpr BuildingPicture PICTURES[] = {
    {CardConstants::ID_AGRICULTURE, {87, 164}, 0.62f, {35, 44}, 0.47f},
    {CardConstants::ID_IRRIGATION, {95, 160}, 0.57f, {38, 43}, 0.44f},
    {CardConstants::ID_SELECTIVE_BREEDING, {82, 206}, 0.91f, {34, 59}, 0.63f},
    {CardConstants::ID_MECHANIZED_AGRICULTURE, {106, 161}, 0.54f, {43, 43}, 0.41f},
    {CardConstants::ID_BRONZE, {97, 182}, 0.55f, {39, 52}, 0.47f},
    {CardConstants::ID_IRON, {105, 164}, 0.58f, {42, 44}, 0.44f},
    {CardConstants::ID_COAL, {94, 177}, 0.61f, {38, 49}, 0.45f},
    {CardConstants::ID_OIL, {95, 164}, 0.55f, {39, 44}, 0.42f},
    {CardConstants::ID_BREAD_AND_CIRCUSES, {93, 184}, 0.76f, {39, 50}, 0.50f},
    {CardConstants::ID_TEAM_SPORTS, {97, 162}, 0.55f, {40, 44}, 0.39f},
    {CardConstants::ID_PROFESSIONAL_SPORTS, {93, 160}, 0.60f, {38, 43}, 0.45f},
    {CardConstants::ID_PHILOSOPHY, {99, 175}, 0.55f, {40, 49}, 0.43f},
    {CardConstants::ID_ALCHEMY, {92, 158}, 0.54f, {37, 42}, 0.44f},
    {CardConstants::ID_SCIENTIFIC_METHOD, {96, 167}, 0.58f, {39, 46}, 0.44f},
    {CardConstants::ID_COMPUTERS, {96, 172}, 0.54f, {39, 47}, 0.41f},
    {CardConstants::ID_PRINTING_PRESS, {95, 167}, 0.63f, {39, 45}, 0.46f},
    {CardConstants::ID_JOURNALISM, {95, 158}, 0.55f, {39, 42}, 0.42f},
    {CardConstants::ID_MULTIMEDIA, {84, 161}, 0.54f, {34, 43}, 0.47f},
    {CardConstants::ID_RELIGION, {105, 163}, 0.56f, {42, 44}, 0.42f},
    {CardConstants::ID_THEOLOGY, {91, 171}, 0.57f, {37, 47}, 0.44f},
    {CardConstants::ID_ORGANIZED_RELIGION, {96, 165}, 0.55f, {39, 45}, 0.42f},
    {CardConstants::ID_DRAMA, {103, 158}, 0.57f, {42, 42}, 0.43f},
    {CardConstants::ID_OPERA, {107, 190}, 0.82f, {43, 53}, 0.57f},
    {CardConstants::ID_MOVIES, {111, 157}, 0.56f, {45, 42}, 0.46f},
    {CardConstants::ID_AIR_FORCE, {104, 191}, 0.76f, {42, 54}, 0.54f},
    {CardConstants::ID_CANNON, {108, 199}, 0.71f, {43, 56}, 0.50f},
    {CardConstants::ID_ROCKETS, {109, 160}, 0.55f, {44, 43}, 0.42f},
    {CardConstants::ID_KNIGHTS, {100, 161}, 0.55f, {40, 43}, 0.41f},
    {CardConstants::ID_CAVALRYMEN, {100, 165}, 0.57f, {40, 44}, 0.42f},
    {CardConstants::ID_TANKS, {92, 173}, 0.68f, {38, 47}, 0.45f},
    {CardConstants::ID_WARRIOR, {105, 162}, 0.55f, {42, 44}, 0.42f},
    {CardConstants::ID_SWORDSMEN, {100, 164}, 0.55f, {40, 44}, 0.42f},
    {CardConstants::ID_RIFLEMAN, {100, 164}, 0.55f, {40, 44}, 0.49f},
    {CardConstants::ID_MODERN_INFRANTRY, {98, 164}, 0.55f, {40, 44}, 0.42f},
    {CardConstants::ID_COLOSSUS, {97, 167}, 0.55f, {39, 46}, 0.49f},
    {CardConstants::ID_HANGING_GARDENS, {88, 201}, 0.68f, {36, 59}, 0.52f},
    {CardConstants::ID_LIBRARY_OF_ALEXANDRIA, {88, 209}, 0.63f, {36, 61}, 0.47f},
    {CardConstants::ID_PYRAMIDS, {87, 203}, 0.60f, {36, 59}, 0.46f},
    {CardConstants::ID_GREAT_WALL, {90, 201}, 0.59f, {37, 58}, 0.44f},
    {CardConstants::ID_ST_PETERS_BASILICA, {87, 194}, 0.66f, {35, 56}, 0.52f},
    {CardConstants::ID_TAJ_MAHAL, {82, 217}, 0.74f, {34, 64}, 0.55f},
    {CardConstants::ID_UNIVERSITAS_CAROLINA, {88, 203}, 0.69f, {36, 59}, 0.53f},
    {CardConstants::ID_EIFFEL_TOWER, {87, 168}, 0.55f, {34, 47}, 0.50f},
    {CardConstants::ID_KREMLIN, {90, 199}, 0.64f, {37, 58}, 0.49f},
    {CardConstants::ID_OCEAN_LINEAR_SERVICE, {96, 185}, 0.64f, {39, 51}, 0.44f},
    {CardConstants::ID_TRANSCONTINENTAL_RAILROAD, {97, 216}, 0.70f, {39, 64}, 0.53f},
    {CardConstants::ID_FAST_FOOD_CHAINS, {91, 208}, 0.72f, {37, 61}, 0.54f},
    {CardConstants::ID_FIRST_SPACE_FLIGHT, {90, 175}, 0.59f, {37, 48}, 0.44f},
    {CardConstants::ID_HOLLYWOOD, {93, 205}, 0.56f, {38, 61}, 0.44f},
    {CardConstants::ID_INTERNET, {87, 198}, 0.70f, {36, 57}, 0.53f},
};
// clang-format on

constexpr BuildingPicture OTHER{0, {104, 158}, 0.6f, {42, 42}, 0.6f};

} // namespace

// Returns a reference to a constant that lives as long as the program, so callers may keep it. For
// an id without a row the result is OTHER, whose card is 0; the card field of the result is
// therefore no proof of which id was asked for.
const BuildingPicture& getBuildingPicture(int cardId) {
    // Searches from the top and compares just the card field. The rows need no order, and if an id
    // were listed twice the upper row would count.
    const auto* picture = std::ranges::find(PICTURES, cardId, &BuildingPicture::card);
    // Both branches name existing objects of the same type, so no temporary is made and the
    // reference stays valid. Iron gives {105, 164} at scale 0.58 for a small card; an unlisted id
    // gives {104, 158} at 0.6.
    return picture == std::end(PICTURES) ? OTHER : *picture;
}

engine::ImageView* createBuildingPicture(int cardId) {
    // The id goes into the name in plain decimal without leading zeros, so card 7 asks for
    // "tech_7.png". The frames in the atlases have to follow that pattern.
    return engine::ImageView::create("tech_" + std::to_string(cardId) + ".png", engine::PictureSource::Frame);
}

} // namespace zelvane::civ
