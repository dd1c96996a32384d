/*
 * Announces the era that has just begun, with the cards the player on turn has lost. The losses
 * are read from the journal before the dialog is constructed, because the height of the leather
 * depends on them. In init everything but the OK button hangs in a group at the upper edge and is
 * placed downwards from there; the button is placed from the lower edge. The first era shows a
 * short text in place of losses.
 */
#include "dialogs/turn/ChangeEraDialog.h"

#include "dialogs/explainer/ExplainerDialog.h"
#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/world/World.h"
#include "view/card/SmallCards.h"
#include "view/kit/Buttons.h"
#include "view/kit/Calendar.h"
#include "view/pictures/Emblem.h"

namespace zelvane::civ {

using Losses = ChangeEraDialog::Losses;

namespace {

/// The leather grows with what there is to show.
constexpr float PLAIN_HEIGHT = 262, HEADING_HEIGHT = 20, RINGS_HEIGHT = 80, CARDS_HEIGHT = 116;

// From the upper edge of the leather
constexpr float RIBBON_Y = -20;
// Left of the middle, because the era badge follows at the end of the text.
constexpr Place ERA_LINE{.at = {-26, -80}};
constexpr float BADGE_GAP = 34;
constexpr Place LINE{.at = {0, -114}, .scale = 1.7f};
constexpr Place FIRST_ERA{.at = {0, -164}, .wrapAt = 520};
constexpr Place CITIZENS{.at = {0, -150}};
constexpr Place HEADING{.at = {0, -188}};
// Fixed, since the rings come first when there are any; the cards move down to make room.
constexpr Place RINGS{.at = {0, -248}};
constexpr float RING_STEP = 80;
constexpr Place CARDS{.at = {0, -326}, .scale = 0.8f};
/// Before the scale of the row.
constexpr float CARDS_WIDTH = 640;
/// From the lower edge.
constexpr Place OK_BUTTON{.at = {0, 10}, .scale = 0.8f};

int getEra() {
    return gameClient->getMatch()->getWorld()->getCurrentEra();
}

// An id without a card is skipped, so the lists hold no null pointers and an empty list means that
// there is nothing to show.
void appendCards(std::vector<Card*>& cards, const std::vector<int>& cardIds) {
    for (const int cardId : cardIds) {
        if (Card* card = gameClient->getCardByCardIdDeckNr(cardId, 1))
            cards.push_back(card);
    }
}

// The journal is asked with the era that has begun, not the one that has ended.
Losses readLosses() {
    const Journal& journal = *gameClient->getMatch()->getJournal();
    const std::string& player = gameClient->getMatch()->getCurrentPlayer()->getId();
    const int era = getEra();
    Losses losses;
    appendCards(losses.fromCity,
                {journal.getPlayerAntiqueLeader(player, era), journal.getPlayerAntiqueWonder(player, era)});
    appendCards(losses.fromCity, journal.getPlayerAntiquePacts(player, era));
    appendCards(losses.fromHands, journal.getPlayerAntiqueCivilCards(player, era));
    appendCards(losses.fromHands, journal.getPlayerAntiqueMilitaryCards(player, era));
    return losses;
}

// Must agree with what addLosses draws. The heading counts only if a row follows: no cards give
// 262, rings alone 262 + 20 + 80 = 362, both rows 478.
float getHeight(const Losses& losses) {
    const float rows =
        (losses.fromCity.empty() ? 0 : RINGS_HEIGHT) + (losses.fromHands.empty() ? 0 : CARDS_HEIGHT);
    return PLAIN_HEIGHT + (rows > 0 ? HEADING_HEIGHT + rows : 0);
}

// Places count from the middle of the panel, so the upper edge is at half the height. At a height
// of 362 the ribbon and the close button sit at 181 - 20 = 161.
PanelDialog::Frame getFrame(const Losses& losses) {
    const float top = getHeight(losses) / 2 + RIBBON_Y;
    return {.title = __("NEW_ERA") + " " + describeEra(getEra()),
            .scale = {1, getHeight(losses) / PanelDialog::LEATHER_HEIGHT},
            .ribbon = PanelDialog::Ribbon::Wide,
            .ribbonY = top,
            .closeButton = {268, top},
            .hasHelpButton = true};
}

void addEraLine(engine::Node& page) {
    const bool isLastTurn = gameClient->getMatch()->getWorld()->isLastEraOver();
    const std::string line =
        isLastTurn ? __("LAST_TURN_BEGINS") : replaceAll(__("START_OF_ERA"), "%s", describeEra(getEra()));
    const engine::Label* text = addText(page, line, ERA_LINE);
    // Measured from the finished label, so the badge keeps its gap whatever the length of the
    // translated text.
    addPicture(page, "civ/era_" + std::to_string(getEra()) + ".png",
               ERA_LINE.movedBy({getMiddleUnits(*text).x + BADGE_GAP, 0}));
    addPicture(page, "civ/hr.png", LINE);
}

// Centres the row: three cards stand at -80, 0 and 80. The list must not be empty, because size()
// - 1 is unsigned and would wrap around.
void addRings(engine::Node& page, const std::vector<Card*>& cards) {
    Place place = RINGS.movedBy({-RING_STEP * float(cards.size() - 1) / 2, 0});
    for (const Card* card : cards) {
        if (engine::Node* emblem = createEmblem(*card))
            put(page, emblem, place)->setScale(card->getKind() == Card::KIND_PACT ? 0.9f : 0.8f);
        // Moves on even if a card has no emblem, which leaves a gap instead of shifting the
        // others.
        place = place.movedBy({RING_STEP, 0});
    }
}

// The row starts at its left end, so it is moved back by half its real width: the steps between
// the cards plus one whole card. The limit of 640 becomes 512 on the page after the scale of 0.8.
void addCards(engine::Node& page, const std::vector<Card*>& cards, const Place& place) {
    const int count = int(cards.size());
    const float width = getCardStep(count, CARDS_WIDTH) * float(count - 1) + SMALL_CARD.width;
    addCardRow(*addGroup(page, place), cards, CARDS_WIDTH, {.at = {-width / 2, 0}});
}

void addLosses(engine::Node& page, const Losses& losses) {
    addText(page, __("ANTIQUE_POPULATION_LOSE"), CITIZENS);
    // The line about the population stands in any case; without cards the page ends here, at its
    // plain height.
    if (losses.fromCity.empty() && losses.fromHands.empty())
        return;
    addText(page, __("ANTIQUE_DISCARD_FROM_CIV"), HEADING);
    if (!losses.fromCity.empty())
        addRings(page, losses.fromCity);
    if (!losses.fromHands.empty())
        addCards(page, losses.fromHands, CARDS.movedBy({0, losses.fromCity.empty() ? 0 : -RINGS_HEIGHT}));
}

} // namespace

ChangeEraDialog* ChangeEraDialog::create(DialogManager* dialogManager, std::function<void()> closed) {
    ChangeEraDialog* dialog = engine::createNode<ChangeEraDialog>(dialogManager, readLosses());
    dialog->setCallbackCancel(std::move(closed));
    return dialog;
}

// The base class is constructed first and reads the parameter while it is still full; only then is
// it moved into the member.
ChangeEraDialog::ChangeEraDialog(DialogManager* dialogManager, Losses losses)
    : PanelDialog(dialogManager, getFrame(losses)), losses(std::move(losses)) {}

bool ChangeEraDialog::init() {
    if (!PanelDialog::init())
        return false;
    const engine::Point top{0, getHeight(losses) / 2};
    engine::Node& page = *addGroup(getContent(), {.at = top});
    addEraLine(page);
    if (getEra() == 1)
        addText(page, __("CHANGE_ERA_0_1"), FIRST_ERA);
    else
        addLosses(page, losses);
    const std::string color = gameClient->getMatch()->getCurrentPlayer()->getColor();
    // The button goes into the content and not into the page, so its place is shifted by the
    // negated top, down to the lower edge.
    put(getContent(), createTextButton(color, __("OK"), [this] { close(); }), OK_BUTTON.movedBy(top * -1));
    return true;
}

void ChangeEraDialog::showHelp() {
    ExplainerDialog::create(getDialogManager(), Topic::ChangeOfEra)->open();
}

} // namespace zelvane::civ
