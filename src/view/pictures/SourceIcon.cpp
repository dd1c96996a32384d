/*
 * Turns the source of a figure into an icon around the origin of a fresh node. The kind decides
 * how the key is read: as a card id, as part of one that the era completes, or not at all. Single
 * pictures are brought to a common width by addFitted, with badges laid over them where needed.
 */
#include "view/pictures/SourceIcon.h"

#include "game/component/CardData.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/StatSources.h"
#include "game/rules/Brain.h"
#include "game/world/World.h"
#include "view/kit/Pieces.h"
#include "view/pictures/BuildingIconFactory.h"
#include "view/pictures/UnitPictures.h"

namespace zelvane::civ {

using engine::Node;

namespace {

constexpr float WIDTH = 57;
constexpr Place BADGE{.at = {19, -19}, .scale = 0.55f, .z = 1};
constexpr Place WORLD{.scale = 0.62f, .z = 1};
constexpr float UNIT_SCALE = 0.68f;
constexpr float UNIT_STEP = 27;

void addFitted(Node& icon, Node* picture) {
    // Only the width is fitted and the height follows in proportion. Where scaled(57) gives 57, a
    // picture 114 wide is halved.
    put(icon, picture, {.scale = scaled(WIDTH) / picture->getContentSize().width, .anchor = Anchor::CENTER});
}

void addFitted(Node& icon, const std::string& file) {
    addFitted(icon, engine::Sprite::create(file));
}

// For example, "civ/leader_" and 53 give "civ/leader_53.png".
std::string getFile(const char* family, int number) {
    return family + std::to_string(number) + ".png";
}

} // namespace

Node* createSourceIcon(const StatSource& source) {
    Node& icon = *Node::create();
    // Read before the kind is known, so every icon needs a running match with a world.
    const int era = gameClient->getMatch()->getWorld()->getCurrentEra();
    switch (source.kind) {
        using enum StatSource::Kind;
    case Building:
        // The key alone names no card here; together with the era it gives the id of the card
        // whose miniature is shown.
        addFitted(icon, BuildingIconFactory::createIcon(CardData::generateBuildingCardId(source.key, era)));
        break;
    case Wonder:
        addFitted(icon, BuildingIconFactory::createIcon(source.key));
        if (gameClient->getBrain()->isWonderObsoletePlayers(source.key))
            addPicture(icon, "civ/obsolete.png", BADGE);
        break;
    case Leader:
        addFitted(icon, getFile("civ/leader_", source.key));
        break;
    case Government:
        addFitted(icon, getFile("civ/government_", source.key));
        break;
    case Civic:
        // The sign depends on the type alone, so the badge tells cards of different eras apart.
        addFitted(icon, getFile("civ/civic_", Card(source.key).getType()));
        addPicture(icon, getFile("civ/era_", Card(source.key).getEra()), BADGE);
        break;
    case Colony:
        // A colony has one fixed picture, whatever its key.
        addFitted(icon, "civ/ring_water.png");
        addPicture(icon, "civ/world_ico.png", WORLD);
        break;
    case Pact:
        addFitted(icon, getFile("civ/pact_", source.key));
        break;
    case Consumption:
        addFitted(icon, "civ/consumption.png");
        break;
    case Tactic:
        // An army isn't fitted to WIDTH; its extent follows from the step between units and their
        // scale.
        addArmy(icon, Card(source.key), CardSize::Small, UNIT_STEP, UNIT_SCALE);
        break;
    }
    return &icon;
}

} // namespace zelvane::civ
