#include "view/BuildingPictures.h"

#include "game/component/CardConstants.h"

#include <algorithm>
#include <string>

namespace zelvane::civ {

namespace {

// clang-format off
constexpr BuildingPicture PICTURES[] = {
    {CardConstants::ID_AGRICULTURE, {88, 150}, 0.8625f, {28, 42}, 0.75f},
    {CardConstants::ID_IRRIGATION, {84, 150}, 0.805f, {39, 40}, 0.7f},
    {CardConstants::ID_SELECTIVE_BREEDING, {74, 134}, 0.7475f, {27, 36}, 0.7f},
    {CardConstants::ID_MECHANIZED_AGRICULTURE, {109, 150}, 0.69f, {44, 42}, 0.64f},
    {CardConstants::ID_BRONZE, {94, 178}, 0.7705f, {38, 58}, 0.7f},
    {CardConstants::ID_IRON, {110, 150}, 0.69f, {41, 44}, 0.7f},
    {CardConstants::ID_COAL, {94, 156}, 0.69f, {36, 48}, 0.7f},
    {CardConstants::ID_OIL, {94, 146}, 0.69f, {37, 48}, 0.6f},
    {CardConstants::ID_BREAD_AND_CIRCUSES, {96, 146}, 0.69f, {36, 44}, 0.7f},
    {CardConstants::ID_TEAM_SPORTS, {96, 146}, 0.69f, {38, 44}, 0.58f},
    {CardConstants::ID_PROFESSIONAL_SPORTS, {96, 146}, 0.69f, {34, 44}, 0.7f},
    {CardConstants::ID_PHILOSOPHY, {96, 168}, 0.69f, {40, 50}, 0.6f},
    {CardConstants::ID_ALCHEMY, {94, 146}, 0.667f, {36, 40}, 0.7f},
    {CardConstants::ID_SCIENTIFIC_METHOD, {96, 146}, 0.69f, {36, 48}, 0.7f},
    {CardConstants::ID_COMPUTERS, {96, 160}, 0.69f, {40, 50}, 0.6f},
    {CardConstants::ID_PRINTING_PRESS, {96, 144}, 0.69f, {36, 42}, 0.7f},
    {CardConstants::ID_JOURNALISM, {96, 140}, 0.69f, {38, 40}, 0.64f},
    {CardConstants::ID_MULTIMEDIA, {96, 146}, 0.69f, {38, 44}, 0.7f},
    {CardConstants::ID_RELIGION, {104, 152}, 0.69f, {43, 43}, 0.66f},
    {CardConstants::ID_THEOLOGY, {94, 162}, 0.69f, {32, 48}, 0.7f},
    {CardConstants::ID_ORGANIZED_RELIGION, {107, 158}, 0.69f, {32, 44}, 0.64f},
    {CardConstants::ID_DRAMA, {105, 134}, 0.69f, {40, 40}, 0.68f},
    {CardConstants::ID_OPERA, {107, 140}, 0.69f, {44, 42}, 0.75f},
    {CardConstants::ID_MOVIES, {112, 130}, 0.69f, {46, 38}, 0.7f},
    {CardConstants::ID_AIR_FORCE, {116, 138}, 0.69f, {36, 38}, 0.7f},
    {CardConstants::ID_CANNON, {112, 150}, 0.69f, {42, 50}, 0.65f},
    {CardConstants::ID_ROCKETS, {102, 142}, 0.69f, {48, 46}, 0.65f},
    {CardConstants::ID_KNIGHTS, {98, 144}, 0.6325f, {40, 46}, 0.63f},
    {CardConstants::ID_CAVALRYMEN, {94, 146}, 0.6325f, {36, 46}, 0.6f},
    {CardConstants::ID_TANKS, {94, 140}, 0.6325f, {36, 42}, 0.62f},
    {CardConstants::ID_WARRIOR, {106, 150}, 0.5175f, {42, 44}, 0.56f},
    {CardConstants::ID_SWORDSMEN, {98, 150}, 0.6325f, {40, 46}, 0.55f},
    {CardConstants::ID_RIFLEMAN, {98, 150}, 0.6325f, {40, 46}, 0.55f},
    {CardConstants::ID_MODERN_INFRANTRY, {97, 150}, 0.621f, {38, 46}, 0.55f},
    {CardConstants::ID_COLOSSUS, {96, 156}, 0.7475f, {38, 48}, 0.7f},
    {CardConstants::ID_HANGING_GARDENS, {80, 202}, 0.92f, {32, 64}, 0.85f},
    {CardConstants::ID_LIBRARY_OF_ALEXANDRIA, {80, 202}, 0.8625f, {34, 62}, 0.7f},
    {CardConstants::ID_PYRAMIDS, {76, 206}, 0.851f, {34, 64}, 0.7f},
    {CardConstants::ID_GREAT_WALL, {74, 200}, 0.805f, {38, 60}, 0.7f},
    {CardConstants::ID_ST_PETERS_BASILICA, {74, 194}, 0.9775f, {34, 60}, 0.8f},
    {CardConstants::ID_TAJ_MAHAL, {74, 204}, 0.9775f, {32, 62}, 0.7f},
    {CardConstants::ID_UNIVERSITAS_CAROLINA, {80, 202}, 0.92f, {32, 68}, 0.85f},
    {CardConstants::ID_EIFFEL_TOWER, {74, 162}, 0.805f, {32, 48}, 0.7f},
    {CardConstants::ID_KREMLIN, {84, 192}, 0.92f, {34, 58}, 0.7f},
    {CardConstants::ID_OCEAN_LINEAR_SERVICE, {96, 160}, 0.621f, {38, 48}, 0.65f},
    {CardConstants::ID_TRANSCONTINENTAL_RAILROAD, {94, 214}, 0.9775f, {38, 64}, 0.7f},
    {CardConstants::ID_FAST_FOOD_CHAINS, {84, 200}, 0.9775f, {36, 58}, 0.7f},
    {CardConstants::ID_FIRST_SPACE_FLIGHT, {84, 164}, 0.805f, {34, 48}, 0.7f},
    {CardConstants::ID_HOLLYWOOD, {86, 216}, 0.8625f, {36, 68}, 0.7f},
    {CardConstants::ID_INTERNET, {80, 188}, 0.9775f, {34, 56}, 0.7f},
};
// clang-format on

constexpr BuildingPicture OTHER{0, {104, 220}, 0.8625f, {36, 48}, 0.7f};

} // namespace

const BuildingPicture& getBuildingPicture(int cardId) {
    const auto* picture = std::ranges::find(PICTURES, cardId, &BuildingPicture::card);
    return picture == std::end(PICTURES) ? OTHER : *picture;
}

engine::ImageView* createBuildingPicture(int cardId) {
    return engine::ImageView::create("tech_" + std::to_string(cardId) + ".png", engine::PictureSource::Frame);
}

} // namespace zelvane::civ
