/*
 * Builds the small widget of a card from a table that holds, by kind, a layout and a function to
 * fill it. `createCard` finds the row, creates the widget from its layout, wraps that layout in a
 * `CardFace` and lets the row's function write pictures and figures into it. These functions share
 * helpers for the picture and the science cost. Action cards go through a second table, which
 * gives the signs for their amount and its purpose.
 */
#include "view/card/SpriteFactory.h"

#include "framework/ScreenScale.h"
#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "view/card/CardBonusPanel.h"
#include "view/card/CardFace.h"
#include "view/pictures/BuildingPictures.h"
#include "view/pictures/UnitPictures.h"

#include <algorithm>
#include <span>

namespace zelvane::civ {

namespace {

/// The line on which signs stand on the lower plate.
constexpr float PLATE_MIDDLE = 51;
constexpr float MIDDLE = 104;

// Has the signature of the draw functions, so `LOOKS` can name it directly for events and pacts.
// Card id 12 loads `cards/small/12.jpg`.
void showPicture(CardFace& face, const Card& card) {
    face.setPicture("image", getFullPath("cards/small/" + std::to_string(card.getCardId()) + ".jpg"));
}

void addScienceCost(CardFace& face, int cost) {
    if (cost == 0)
        return;
    // Anchored at its left edge, the text starts at x = 26 however many digits the cost has.
    engine::Label* label = face.addText(getFigureWithIcon(cost, Stat::SCIENCE), {26, 249}, 0.9f);
    label->setAnchor(0, 0.5f);
}

// The picture is scaled to fit 82 by 63. Farms, planes and the ocean liner service get a
// background of their own; other cards keep the `image` of the layout. The liner service is told
// by card id, not by type.
void addBuilding(CardFace& face, const Card& card) {
    engine::ImageView* picture = createBuildingPicture(card.getCardId());
    face.add(picture, {104, 156}, getScaleToFit(*picture, {82, 63}), 0);
    if (card.getType() == Card::TYPE_FARM)
        face.setPicture("image", "civ/farm_bg_small.png");
    else if (card.getType() == Card::TYPE_PLANES)
        face.setPicture("image", "civ/air_force_bg_small.png");
    else if (card.getCardId() == Card::ID_OCEAN_LINER_SERVICE)
        face.setPicture("image", "civ/water_bg_small.png");
}

void drawProduction(CardFace& face, const Card& card) {
    addBuilding(face, card);
    const bool farm = card.getType() == Card::TYPE_FARM;
    face.addText(farm ? getFigureWithIcon(card.getFoodProduction(), Stat::FOOD)
                      : getFigureWithIcon(card.getResourceProduction(), Stat::RESOURCE),
                 {MIDDLE, PLATE_MIDDLE});
    addScienceCost(face, card.getScienceCost());
}

void drawUrbanBuilding(CardFace& face, const Card& card) {
    addBuilding(face, card);
    addSmallBonusPanel(face, card);
    addScienceCost(face, card.getScienceCost());
}

void drawUnit(CardFace& face, const Card& card) {
    addBuilding(face, card);
    // Picture and strength share the plate, 48 left and 42 right of the middle: 104 - 48 = 56 and
    // 104 + 42 = 146.
    face.addPicture(getUnitPicture(card.getType(), CardSize::Small), {56, PLATE_MIDDLE}, 0.68f);
    face.addText(getFigureWithIcon(card.getAttackStrength(), Stat::ATTACK), {146, PLATE_MIDDLE});
    addScienceCost(face, card.getScienceCost());
}

void drawWonder(CardFace& face, const Card& card) {
    addBuilding(face, card);
    addSmallBonusPanel(face, card);
}

void drawLeader(CardFace& face, const Card& card) {
    showPicture(face, card);
    addSmallBonusPanel(face, card);
}

void drawGovernment(CardFace& face, const Card& card) {
    showPicture(face, card);
    face.addText(getFigureWithIcon(card.getGovernmentCivilActions(), Stat::CIVIL_ACTIONS) + "   " +
                     getFigureWithIcon(card.getGovernmentMilitaryActions(), Stat::MILITARY_ACTIONS) + " ",
                 {MIDDLE, PLATE_MIDDLE}, 0.9f);
    addScienceCost(face, card.getFullScienceCost());
}

void drawCivic(CardFace& face, const Card& card) {
    showPicture(face, card);
    addSmallBonusPanel(face, card);
    addScienceCost(face, card.getScienceCost());
}

constexpr int GIFTS_OF_FOOD[] = {Card::ID_BOUNTIFUL_HARVEST, Card::ID_BOUNTIFUL_HARVEST_2,
                                 Card::ID_BOUNTIFUL_HARVEST_3};
constexpr int GIFTS_OF_RESOURCES[] = {Card::ID_MINERAL_DEPOSIT, Card::ID_MINERAL_DEPOSIT_2,
                                      Card::ID_MINERAL_DEPOSIT_3};
constexpr int GIFTS_OF_CULTURE[] = {Card::ID_WORK_OF_ART, Card::ID_WORK_OF_ART_1, Card::ID_WORK_OF_ART_2,
                                    Card::ID_WORK_OF_ART_3, Card::ID_ENDOWMENT_OF_THE_ARTS};

/// What a small action card says: the unit of its amount, and what the amount is for.
struct ActionSigns {
    // Points into the arrays of ids without copying them, so they must outlive the table;
    // constants at namespace scope do.
    std::span<const int> cards;
    // Written after the amount and a blank: 3 with `*` gives `3 *`.
    const char* unit;
    const char* purpose;
};

// clang-format off
constexpr ActionSigns ACTION_SIGNS[] = {
    // cards                   unit purpose
    {CARDS_FOR_WONDERS,         "*", ";"},
    {CARDS_FOR_POPULATION,      "@", "~"},
    {CARDS_FOR_URBAN_BUILDINGS, "*", "$#"},
    {CARDS_FOR_UNITS,           "*", "%"},
    {REVOLUTIONARY_IDEAS,       "$", ""},
    {CARDS_FOR_PRODUCTION,      "*", "*@"},
    {GIFTS_OF_FOOD,             "@", ""},
    {CARDS_FOR_TECHNOLOGIES,    "$", "$"},
    {CARDS_FOR_UPGRADES,        "*", "*@ $#"},
    {GIFTS_OF_RESOURCES,        "*", ""},
    {GIFTS_OF_CULTURE,          "#", ""},
};
// clang-format on

void drawAction(CardFace& face, const Card& card) {
    // The first row that lists the card wins, so the order of rows matters for a card in two
    // lists.
    const auto* signs = std::ranges::find_if(
        ACTION_SIGNS, [&card](const ActionSigns& row) { return isOneOf(card, row.cards); });
    // A card in no row keeps the bare layout; even its picture is set only further down.
    if (signs == std::end(ACTION_SIGNS))
        return;
    const int amount = ActionCard(card.getCardId()).getStatAmount();
    // Of some cards the number of players decides.
    const std::string figure = (amount == 0 ? "?" : std::to_string(amount)) + " " + signs->unit;
    // Upgrade cards share one picture at height 188 instead of having one by card id, so their
    // figure moves down from 156 to 122 and shrinks to 0.8. Their purpose is the longest in the
    // table and is drawn at 0.55 instead of 0.7.
    const bool isUpgrade = isOneOf(card, CARDS_FOR_UPGRADES);
    face.addNumber(figure, {MIDDLE, isUpgrade ? 122.0f : 156.0f}, isUpgrade ? 0.8f : 1, CardFace::ON_PICTURE);
    if (!isUpgrade)
        showPicture(face, card);
    else
        face.addPicture("civ/upgrade_action_card.png", {MIDDLE, 188}, 0.7f, CardFace::ON_PICTURE);
    face.addNumber(signs->purpose, {MIDDLE, PLATE_MIDDLE - 3}, isUpgrade ? 0.55f : 0.7f);
}

void drawConflict(CardFace& face, const Card& card) {
    showPicture(face, card);
    // An unknown cost can't be counted out in icons, so it is written as a figure; a known one is
    // the count for the row, and 2 asks for two icons.
    const int cost = card.getMilitaryActionsCost();
    if (cost == Stat::UNKNOWN_VALUE)
        face.addText(getFigureWithIcon(cost, Stat::MILITARY_ACTIONS), {MIDDLE, PLATE_MIDDLE});
    else
        face.add(CardFace::createRow("civ/military_action.png", cost, 0.6f, 0.55f), {MIDDLE, PLATE_MIDDLE});
}

void drawColony(CardFace& face, const Card& card) {
    showPicture(face, card);
    addSmallBonusPanel(face, card);
    face.addNumber(getOneTimeBonus(card), {MIDDLE, 156}, 0.72f, CardFace::ON_PICTURE);
}

void drawDefense(CardFace& face, const Card& card) {
    face.setText("defense_bonus", card.getDefenseBonus());
    face.setText("colonization_bonus", card.getNavigationBonus());
}

void drawTactic(CardFace& face, const Card& card) {
    // The box is centred on the middle of the card: 67 + 74 / 2 = 104.
    addArmy(face, card, CardSize::Small, {67, 118, 74, 70}, 0.8f);

    face.setText("tactic_strength", card.getTacticStrength());
    // Armies of older units are weaker.
    if (card.getDeprecatedTacticStrength() != -1) {
        // Any value but -1 is a lower strength, which the small card doesn't write out; the orange
        // of the full strength hints at it. The field is null if the layout has none of this name.
        if (engine::Label* strength = face.getTextField("tactic_strength"))
            strength->setColor({255, 165, 0});
    }
}

/// How the small cards of a kind look.
struct Look {
    int kind;
    const char* layout;
    void (*draw)(CardFace& face, const Card& card);
};

// A row ties a layout to the function that knows its field names, so the two must change together.
// A kind without a row makes `createCard` return null.
constexpr Look LOOKS[] = {
    {Card::KIND_PRODUCTION, "civ/small_production_building_card.json", drawProduction},
    {Card::KIND_URBAN, "civ/small_building_card.json", drawUrbanBuilding},
    {Card::KIND_MILITARY, "civ/small_military_card.json", drawUnit},
    {Card::KIND_WONDER, "civ/small_wonder_card.json", drawWonder},
    {Card::KIND_LEADER, "civ/small_leader_card.json", drawLeader},
    {Card::KIND_GOVERNMENT, "civ/small_goverment_card.json", drawGovernment},
    {Card::KIND_CIVIC, "civ/small_civic_card.json", drawCivic},
    {Card::KIND_ACTION, "civ/small_action_card.json", drawAction},
    {Card::KIND_EVENT, "civ/small_event_card.json", showPicture},
    {Card::KIND_COLONY, "civ/small_colony_card.json", drawColony},
    {Card::KIND_DEFENSE, "civ/small_defense_card.json", drawDefense},
    {Card::KIND_AGGRESSION, "civ/small_aggression_card.json", drawConflict},
    {Card::KIND_WAR, "civ/small_war_card.json", drawConflict},
    {Card::KIND_PACT, "civ/small_pact_card.json", showPicture},
    {Card::KIND_TACTIC, "civ/small_tactic_card.json", drawTactic},
};

} // namespace

SpriteCard* SpriteFactory::createCard(Card* card) {
    const auto* look = std::ranges::find(LOOKS, card->getKind(), &Look::kind);
    if (look == std::end(LOOKS))
        return nullptr;
    // The widget must exist before the drawing, as `CardFace` works on its layout. If creation
    // fails, null is passed on, just as for an unknown kind.
    SpriteCard* widget = SpriteCard::create(card, look->layout);
    if (widget) {
        CardFace face(*widget->getLayout());
        look->draw(face, *card);
    }
    return widget;
}

} // namespace zelvane::civ
