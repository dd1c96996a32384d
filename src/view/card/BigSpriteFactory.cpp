/*
 * Builds the large picture of a card from a layout file and the drawing function of its kind.
 * `createCard` looks up the kind in `LOOKS`, picks the layout by whether the card has a text, and
 * fills in the heading and the picture. Then the kind's own function adds its figures, and wonders
 * get their stages and cards other than colonies their rule text. The functions share no state but
 * the face they are given, and they address fields by the names in the layout or place signs at
 * fixed points in it.
 */
#include "view/card/BigSpriteFactory.h"

#include "framework/Language.h"
#include "framework/ScreenScale.h"
#include "view/card/CardBonusPanel.h"
#include "view/card/CardFace.h"
#include "view/card/RuleText.h"
#include "view/pictures/UnitPictures.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// The x on which single figures and the army of a tactic are centred, in the units of the layout.
constexpr float MIDDLE = 338;

void drawBuilding(CardFace& face, const Card& card) {
    face.setText("resource_cost", card.getResourceCost());
    addLargeBonusPanel(face, card);
}

void drawProduction(CardFace& face, const Card& card) {
    face.setText("resource_cost", card.getResourceCost());
    const bool farm = card.getType() == Card::TYPE_FARM;
    // One field serves both goods, so the type decides which production is read. The picture is
    // changed for farms alone; other cards keep the one in the layout.
    face.setText("produced_value_amount", farm ? card.getFoodProduction() : card.getResourceProduction());
    if (farm)
        face.setPicture("produced_resource", "civ/food.png");
}

void drawUnit(CardFace& face, const Card& card) {
    face.setText("resource_cost", card.getResourceCost());
    face.setText("attack_strength", card.getAttackStrength());
    // All unit cards share one layout, so the sign of the unit type has to be added here.
    face.addPicture(getUnitPicture(card.getType(), CardSize::Large), {196, 134}, 0.8f);
}

void drawGovernment(CardFace& face, const Card& card) {
    // With a full cost of 0 there is no second price to show, so the number, its icon and the bar
    // go together; otherwise an icon would stand there without a number.
    if (card.getFullScienceCost() == 0)
        face.removeFields({"science_cost_full", "science_icon_full", "bar"});
    else
        face.setText("science_cost_full", card.getFullScienceCost());
    constexpr float LEFT = 60;
    constexpr float ROW_STEP = 0.6f;
    // Without bonuses below them, the actions have the whole plate.
    const bool hasBonuses = !card.getBonuses().empty();
    // Both rows move with the plate: 362 and 248 above bonuses, 316 and 180 without them. The
    // building limit uses `militaryY` too and so stays level with the lower row.
    const float civilY = hasBonuses ? 362 : 316;
    const float militaryY = hasBonuses ? 248 : 180;
    engine::Node* civil =
        CardFace::createRow("civ/civil_action.png", card.getGovernmentCivilActions(), ROW_STEP);
    engine::Node* military =
        CardFace::createRow("civ/military_action.png", card.getGovernmentMilitaryActions(), ROW_STEP);
    // Anchored at their left edge, both rows begin at `LEFT` however many actions they hold.
    for (engine::Node* row : {civil, military})
        row->setAnchor(0, 0.5f);
    face.add(civil, {LEFT, civilY});
    face.add(military, {LEFT, militaryY});
    face.addPicture("civ/building_limit.png", {560, militaryY}, 0.7f);
    face.addNumber(std::to_string(card.getBuildingLimit()), {554, militaryY - 15}, 0.7f);
    addLargeBonusPanel(face, card);
}

void drawCivic(CardFace& face, const Card& card) {
    // Over the upper edge of the lower plate, which is higher on cards with a text.
    const float y = card.hasDescription() ? 455 : 335;
    // The type number is part of the file name, so a further civic type needs a picture named
    // after it.
    face.addPicture("civ/civic_" + std::to_string(card.getType()) + ".png", {125, y}, 0.84f);
    addLargeBonusPanel(face, card, 148);
}

void drawConflict(CardFace& face, const Card& card) {
    constexpr engine::Point PLACE{MIDDLE, 438};
    const int cost = card.getMilitaryActionsCost();
    // An unknown cost can't be shown as a number of icons, so it is written as one figure with its
    // icon. A known cost of 2 gives a row of two icons.
    if (cost == Stat::UNKNOWN_VALUE)
        face.addNumber(getFigureWithIcon(cost, Stat::MILITARY_ACTIONS), PLACE, 1.2f);
    else
        face.add(CardFace::createRow("civ/military_action.png", cost, 0.6f), PLACE);
}

void drawColony(CardFace& face, const Card& card) {
    face.addNumber(getOneTimeBonus(card), {MIDDLE, 268});
    addLargeBonusPanel(face, card);
}

void drawDefense(CardFace& face, const Card& card) {
    // The captions are looked up by key in the language texts, so the layout needs no words of its
    // own.
    face.setText("defense_text", __("CARD_TYPE_DEFENSE"));
    face.setText("colonization_text", __("CARD_TYPE_COLONIZATION"));
    face.setText("defense_bonus", card.getDefenseBonus());
    face.setText("colonization_bonus", card.getNavigationBonus());
}

void drawTactic(CardFace& face, const Card& card) {
    // The area runs from x 216 to 460, so its centre is 338, the same as `MIDDLE`.
    addArmy(face, card, CardSize::Large, {216, 380, 244, 240}, 0.9f);

    const int outdated = card.getDeprecatedTacticStrength();
    // Here -1 says that the tactic has no lower strength for outdated units, and one round sign is
    // enough. Any other value, 0 too, brings the double rings, with the full strength at the upper
    // left and the smaller outdated one at the lower right.
    if (outdated == -1) {
        face.addPicture("civ/round_value.png", {MIDDLE, 134});
        face.addNumber(std::to_string(card.getTacticStrength()), {MIDDLE, 134}, 0.8f);
    } else {
        face.addPicture("civ/rings.png", {MIDDLE, 134});
        face.addNumber(std::to_string(card.getTacticStrength()), {313, 154}, 0.8f);
        face.addNumber(std::to_string(outdated), {393, 96}, 0.65f);
    }
}

void drawBonuses(CardFace& face, const Card& card) {
    addLargeBonusPanel(face, card);
}

// `draw` is called without a test for null, so kinds with nothing to add need a function that does
// nothing.
void drawTextOnly(CardFace&, const Card&) {}

/// How the large cards of a kind look, beside what all of them show.
struct Look {
    // Compared with the card's kind to find the row.
    int kind;
    const char* layout;
    // Must be set in each row; it runs after the heading and the picture are in place.
    void (*draw)(CardFace& face, const Card& card);
    /// For cards without a rule text, whose lower plate is lower.
    const char* layoutWithoutText = layout;
};

// A row without a fourth value uses its one layout with and without text. Only wonders and civics
// name a second one. Events and colonies share a file and differ in what is drawn on it.
constexpr Look LOOKS[] = {
    {Card::KIND_PRODUCTION, "civ/production_building_card.json", drawProduction},
    {Card::KIND_URBAN, "civ/building_card.json", drawBuilding},
    {Card::KIND_MILITARY, "civ/military_card.json", drawUnit},
    {Card::KIND_WONDER, "civ/wonder_card.json", drawBonuses, "civ/wonder_card_variant_2.json"},
    {Card::KIND_LEADER, "civ/leader_card.json", drawBonuses},
    {Card::KIND_GOVERNMENT, "civ/goverment_card.json", drawGovernment},
    {Card::KIND_CIVIC, "civ/civic_tech_card.json", drawCivic, "civ/civic_tech_card_variant_2.json"},
    {Card::KIND_ACTION, "civ/action_card.json", drawTextOnly},
    {Card::KIND_EVENT, "civ/event_card.json", drawTextOnly},
    {Card::KIND_COLONY, "civ/event_card.json", drawColony},
    {Card::KIND_DEFENSE, "civ/defense_card.json", drawDefense},
    {Card::KIND_AGGRESSION, "civ/aggression_card.json", drawConflict},
    {Card::KIND_WAR, "civ/war_card.json", drawConflict},
    {Card::KIND_PACT, "civ/pact_card.json", drawTextOnly},
    {Card::KIND_TACTIC, "civ/tactic_card.json", drawTactic},
};

/// The height at which a wonder's stages stand depends on the length of its text.
float getStagesY(int cardId) {
    // The values are matched to single cards by id, not measured from the text. A wonder that
    // isn't listed gets 260, so one whose text needs another height has to be added here.
    switch (cardId) {
    case Card::ID_LIBRARY_OF_ALEXANDRIA:
    case Card::ID_GREAT_WALL:
        return 236;
    case Card::ID_ST_PETERS_BASILICA:
    case Card::ID_TRANSCONTINENTAL_RAILROAD:
        return 248;
    case Card::ID_OCEAN_LINER_SERVICE:
        return 150;
    case Card::ID_FAST_FOOD_CHAINS:
    case Card::ID_FIRST_SPACE_FLIGHT:
    case Card::ID_HOLLYWOOD:
    case Card::ID_INTERNET:
        return 160;
    default:
        return 260;
    }
}

/// What all large cards show, as far as their layout has a field for it.
void drawHeading(CardFace& face, const Card& card) {
    /// What the era badge leaves free.
    constexpr float TITLE_WIDTH = 492;
    face.setTextWithin("name", card.getName(), TITLE_WIDTH);
    face.setText("type", card.getTypeString());
    face.setPicture("era", "civ/era_" + std::to_string(card.getEra()) + ".png");
    // A technology that costs no science loses both the number and the icon, as a government
    // without a full cost does.
    if (card.isTechnologyCard()) {
        if (card.getScienceCost() == 0)
            face.removeFields({"science_cost", "science_icon"});
        else
            face.setText("science_cost", card.getScienceCost());
    }
}

} // namespace

BigSpriteCard* BigSpriteFactory::createCard(Card* card) {
    return createCard(card, CardConfig(0, -1));
}

BigSpriteCard* BigSpriteFactory::createCard(Card* card, const CardConfig& config) {
    // A kind that has no row is shown in the look of an event. The second search isn't checked, so
    // the row of `KIND_EVENT` must stay in the table.
    const auto* look = std::ranges::find(LOOKS, card->getKind(), &Look::kind);
    if (look == std::end(LOOKS))
        look = std::ranges::find(LOOKS, Card::KIND_EVENT, &Look::kind);
    // `drawCivic` asks `hasDescription` as well to find the edge of the plate, 455 with a text and
    // 335 without; both places must decide by the same test.
    BigSpriteCard* widget =
        BigSpriteCard::create(card, card->hasDescription() ? look->layout : look->layoutWithoutText);
    if (!widget)
        return nullptr;
    // Works on the nodes of the widget's own layout, so what is drawn through it appears on the
    // card that is returned.
    CardFace face(*widget->getLayout());
    drawHeading(face, *card);
    // Defense cards and tactics bring the picture of their kind.
    if (look->kind != Card::KIND_DEFENSE && look->kind != Card::KIND_TACTIC)
        face.setPicture("image", getFullPath("cards/" + std::to_string(card->getCardId()) + ".jpg"));
    look->draw(face, *card);
    // Only here are the stages of the card and the progress in the match brought together: the
    // card gives the costs, the config how many of them are built.
    if (look->kind == Card::KIND_WONDER)
        widget->addStages(card->getStages(), config.getStagesCompleted(), getStagesY(card->getCardId()));
    // The icons of a colony say all that its text says.
    if (look->kind != Card::KIND_COLONY)
        face.setParagraph("description", getRuleText(*card, config));
    return widget;
}

} // namespace zelvane::civ
