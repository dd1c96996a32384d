/*
 * Builds the round button of an impact card from a ring, a black disc and the symbols that a table
 * lists for the card.
 */
#include "dialogs/end/ImpactIcon.h"

#include "framework/SoundManager.h"
#include "game/component/CardConstants.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

// The negative z keeps the disc underneath the symbols. Its centre, 53 and 53, is also the point
// around which they are arranged.
constexpr Place DISC{.at = {53, 53}, .scale = 0.92f, .z = -1};

struct Symbol {
    // Not unique: a card has one row for each of its symbols, and the same picture may come twice.
    int cardId;
    const char* picture;
    engine::Point at;
    float scale;
};
// Those of one card from the lowest to the uppermost.
// clang-format off
constexpr Symbol SYMBOLS[] = {
    {CardConstants::ID_IMPACT_OF_AGRICULTURE,  "civ/food.png",            {53, 53}, 1.4f},
    {CardConstants::ID_IMPACT_OF_ARCHITECTURE, "civ/happy.png",           {40, 66}, 0.66f},
    {CardConstants::ID_IMPACT_OF_ARCHITECTURE, "civ/culture.png",         {40, 40}, 0.66f},
    {CardConstants::ID_IMPACT_OF_ARCHITECTURE, "civ/attack.png",          {66, 66}, 0.66f},
    {CardConstants::ID_IMPACT_OF_ARCHITECTURE, "civ/science.png",         {66, 40}, 0.66f},
    {CardConstants::ID_IMPACT_OF_COLONIES,     "civ/navigation.png",      {53, 53}, 1.3f},
    {CardConstants::ID_IMPACT_OF_COMPETITION,  "civ/attack.png",          {62, 62}, 1},
    {CardConstants::ID_IMPACT_OF_COMPETITION,  "civ/happy.png",           {43, 43}, 1},
    {CardConstants::ID_IMPACT_OF_GOVERNMENT,   "civ/civil_action.png",    {44, 43}, 1},
    {CardConstants::ID_IMPACT_OF_GOVERNMENT,   "civ/military_action.png", {63, 63}, 1},
    {CardConstants::ID_IMPACT_OF_HAPPINESS,    "civ/happy.png",           {53, 53}, 1.2f},
    {CardConstants::ID_IMPACT_OF_INDUSTRY,     "civ/resource.png",        {54, 55}, 1.3f},
    {CardConstants::ID_IMPACT_OF_POPULATION,   "civ/content.png",         {54, 53}, 1.3f},
    {CardConstants::ID_IMPACT_OF_PROGRESS,     "civ/science.png",         {43, 46}, 0.85f},
    {CardConstants::ID_IMPACT_OF_PROGRESS,     "civ/science.png",         {64, 60}, 0.85f},
    {CardConstants::ID_IMPACT_OF_SCIENCE,      "civ/science.png",         {54, 53}, 1.3f},
    {CardConstants::ID_IMPACT_OF_STRENGTH,     "civ/attack.png",          {53, 53}, 1.3f},
    {CardConstants::ID_IMPACT_OF_TECHNOLOGY,   "civ/era_3.png",           {66, 53}, 0.8f},
    {CardConstants::ID_IMPACT_OF_TECHNOLOGY,   "civ/science.png",         {40, 53}, 1.1f},
    {CardConstants::ID_IMPACT_OF_WONDERS,      "civ/ico_palace.png",      {54, 53}, 1.3f},
};
// clang-format on

} // namespace

// `tapped` is moved into the handler and lives as long as that does. It is called without a test,
// so it must not be empty.
engine::Button* createImpactIcon(int cardId, std::function<void()> tapped) {
    engine::Button* ring = createButton("civ/ring", [tapped = std::move(tapped)] {
        SoundManager::playClick();
        tapped();
    });
    addPicture(*ring, "civ/ring_black.png", DISC);
    // Runs through the whole table without stopping at a match, since a card may have up to four
    // rows. They are added in the order of the table, which is why the lowest must come first
    // there. The four of ID_IMPACT_OF_ARCHITECTURE stand 13 to either side of the centre, at 40
    // and 66. An id without a row leaves a plain black disc that can still be tapped.
    for (const Symbol& symbol : SYMBOLS) {
        if (symbol.cardId == cardId)
            addPicture(*ring, symbol.picture, {.at = symbol.at, .scale = symbol.scale});
    }
    return ring;
}

} // namespace zelvane::civ
