// The panels of cards in the card row and in the hand.
#include "dialogs/card/CardPanels.h"

#include "dialogs/kit/BigCardDialog.h"
#include "framework/Language.h"
#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/GameClient.h"
#include "game/rules/Brain.h"
#include "view/kit/Backdrops.h"
#include "view/kit/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using std::to_string;

namespace {

constexpr const char* CIVIL_ACTION = "civ/civil_action.png";
constexpr const char* MILITARY_ACTION = "civ/military_action.png";

constexpr Place BUTTON{.at = {20, 90}};
constexpr Place ACTION_COLUMN{.at = {40, 270}, .scale = 0.8f};
// The usual distance between action icons; addActionColumn() reduces it when the column would grow
// too high.
constexpr float ACTION_STEP = 38;
constexpr float ACTION_COLUMN_HEIGHT = 300;
constexpr Place UNKNOWN_ACTIONS{.at = {40, 312}, .scale = 0.8f};

constexpr float VALUE_MARGIN = 300;
constexpr Place VALUE{.at = {58, 177}, .scale = 0.7f};
constexpr float VALUE_WIDTH = 76;
constexpr Place ACTION_ABOVE_VALUE{.at = {58, 222}, .scale = 0.8f};

constexpr float GOVERNMENT_MARGIN = 200;
// This place and the next serve twice: the button stands there, and the caption and the costs of
// that change are laid out from it.
constexpr Place PEACEFUL_CHANGE{.at = {20, 280}};
constexpr Place REVOLUTION{.at = {20, 110}};
constexpr Place LINE_BETWEEN_CHANGES{.at = {110, 212}};
constexpr float LINE_LENGTH = 0.45f;
// From the button of a change of government
constexpr Place CHANGE_CAPTION{.at = {82, 64}, .scale = 0.85f, .color = Palette::GOLD};
// Added to the button's place: for the revolution, {110, 22} from {20, 110} gives {130, 132}.
constexpr Place CHANGE_SCIENCE{.at = {110, 22}, .scale = 0.8f};
// A single action stands alone here, without a number. Otherwise the next two places hold the
// number and, to its right, the icon.
constexpr Place CHANGE_ONLY_ACTION{.at = {110, -22}, .scale = 0.8f};
constexpr Place CHANGE_ACTION_COUNT{.at = {102, -22}, .scale = 0.8f, .anchor = Anchor::RIGHT};
constexpr Place CHANGE_ACTION{.at = {124, -22}, .scale = 0.8f};

/// A number with its icon.
struct Value {
    std::string text;
    std::optional<engine::Color> color{};
};

// The place is taken by value because its colour is overwritten. Longer texts are shrunk to fit
// the width.
void addValue(Node& panel, const Value& value, Place place) {
    place.color = value.color;
    shrinkToWidth(*addNumber(panel, value.text, place), VALUE_WIDTH);
}

// Only a cost below the printed one is coloured: 3 instead of 5 gives "3$" in the colour for
// cheaper, while an equal or higher cost stays plain.
Value describeScience(int cost, int printedCost) {
    return {to_string(cost) + "$", cost < printedCost ? std::optional(Palette::CHEAPER) : std::nullopt};
}

std::optional<Value> describeActionCard(const ActionCard& card) {
    const auto priceOrGain = gameClient->getBrain()->getPriceOrGain(gameClient->getActivePlayer(), &card);
    // Without a price or gain there is no value, and addPlayCost() falls back to the column of
    // actions.
    if (!priceOrGain)
        return {};
    const auto& [amount, isPrice] = *priceOrGain;
    const std::string text = to_string(amount.getValue()) + TextStat::getCharByType(amount.getId());
    // A gain of 2 reads "+2" and its sign; a gain of 0 has no plus and takes the warning colour,
    // since the card would bring nothing.
    if (!isPrice)
        return amount.getValue() == 0 ? Value{text, Palette::TOO_DEAR} : Value{"+" + text};
    // The price of stages is lower already; the food for a new worker comes back afterwards.
    return Value{text, isOneOf(card, CARDS_FOR_WONDERS) ? std::optional(Palette::CHEAPER) : std::nullopt};
}

/// The price or the gain, where the face of the card can't tell it.
std::optional<Value> describeValue(const Card& card) {
    // The kinds with a rule of their own come first; what is left shows its science cost if it is
    // a technology and nothing otherwise. Governments don't get here, as both callers deal with
    // them beforehand.
    if (card.getKind() == Card::KIND_ACTION)
        return describeActionCard(static_cast<const ActionCard&>(card));
    if (card.getKind() == Card::KIND_EVENT || card.getKind() == Card::KIND_COLONY)
        return Value{"+" + to_string(Brain::getCultureForPreparing(card)) + "#"};
    if (!card.isTechnologyCard())
        return {};
    return describeScience(
        gameClient->getBrain()->getPlayCardScienceCost(gameClient->getShownCivilization(), &card),
        card.getScienceCost());
}

void addActionColumn(Node& panel, const char* action, int count) {
    // An unknown count is shown as a question mark with a single icon, so it has to be replaced
    // before the step is worked out.
    if (count == Stat::UNKNOWN_VALUE) {
        addNumber(panel, "?", UNKNOWN_ACTIONS);
        count = 1;
    }
    // Up to seven icons keep the step of 38; eight would need 304, so they are set 37.5 apart. The
    // inner maximum prevents a division by zero when the count is 0.
    const float step = std::min(ACTION_STEP, ACTION_COLUMN_HEIGHT / float(std::max(count, 1)));
    addRow(panel, action, count, {0, step}, ACTION_COLUMN);
}

void addPlayCost(Node& panel, const Card& card) {
    const char* action = card.getDeckType() == Card::DECK_MILITARY ? MILITARY_ACTION : CIVIL_ACTION;
    // A card with a value shows it below one action icon. The other cards show only the column,
    // with one icon for each action they cost.
    if (const std::optional<Value> value = describeValue(card)) {
        addValue(panel, *value, VALUE);
        addPicture(panel, action, ACTION_ABOVE_VALUE);
        return;
    }
    const bool isAttack = card.getKind() == Card::KIND_AGGRESSION || card.getKind() == Card::KIND_WAR;
    // Aggressions and wars have their own cost in military actions; the rest cost the fixed number
    // for a card.
    addActionColumn(panel, action, isAttack ? card.getMilitaryActionsCost() : Brain::ACTIONS_PER_CARD);
}

void addChangeCost(Node& panel, const Place& button, const Value& science, const char* action, int actions) {
    addValue(panel, science, CHANGE_SCIENCE.movedBy(button.at));
    // The number is left out only for exactly one action, so a count of 0 is still written.
    if (actions != 1)
        addNumber(panel, actions, CHANGE_ACTION_COUNT.movedBy(button.at));
    addPicture(panel, action, (actions == 1 ? CHANGE_ONLY_ACTION : CHANGE_ACTION).movedBy(button.at));
}

void addGovernmentCosts(Node& panel, const Card& card) {
    const Civilization* civilization = gameClient->getShownCivilization();
    const Brain& brain = *gameClient->getBrain();
    // A peaceful change is priced by the full science cost and the usual action for a card, the
    // revolution below by the other science cost. Each is compared with the printed cost of its
    // own kind.
    addChangeCost(
        panel, PEACEFUL_CHANGE,
        describeScience(brain.getFullPlayCardScienceCost(civilization, &card), card.getFullScienceCost()),
        CIVIL_ACTION, Brain::ACTIONS_PER_CARD);
    // Carries both the number and the type of the actions, so a revolution may be shown with
    // military instead of civil ones.
    const Stat actions = Brain::getRevolutionActions(*civilization);
    addChangeCost(panel, REVOLUTION,
                  describeScience(brain.getPlayCardScienceCost(civilization, &card), card.getScienceCost()),
                  actions.getId() == Stat::MILITARY_ACTIONS ? MILITARY_ACTION : CIVIL_ACTION,
                  actions.getValue());
}

void fillGovernmentPanel(Node& panel, Card* card, const MoveHandler& tapped) {
    // Asked separately for each change, so one button can be grey while the other is not.
    const auto allows = [card](Brain::GovernmentChange change) {
        return gameClient->getBrain()->canPlayGovernmentCard(gameClient->getActivePlayer(), card, change);
    };
    addGovernmentCosts(panel, *card);
    addText(panel, __("PLAY_PEACEFUL_COST"), CHANGE_CAPTION.movedBy(PEACEFUL_CHANGE.at));
    addText(panel, __("PLAY_REVOLUTION_COST"), CHANGE_CAPTION.movedBy(REVOLUTION.at));
    addLine(panel, LINE_LENGTH, LINE_BETWEEN_CHANGES);
    addMoveButton(panel, CardMove::ChangePeacefully, allows(Brain::PEACEFUL_CHANGE), PEACEFUL_CHANGE, tapped);
    addMoveButton(panel, CardMove::StartRevolution, allows(Brain::REVOLUTION), REVOLUTION, tapped);
}

} // namespace

void fillRowPanel(Node& panel, Card* card, const MoveHandler& tapped) {
    Brain& brain = *gameClient->getBrain();
    // The cost appears only for a seat played on this device; the button below is added in any
    // case.
    if (gameClient->isShownSeatPlayedHere())
        addActionColumn(panel, CIVIL_ACTION,
                        brain.getTakeCardCivilCost(gameClient->getShownCivilization(), card));
    addMoveButton(panel, card->getKind() == Card::KIND_WONDER ? CardMove::BeginWonder : CardMove::Take,
                  brain.canTakeCard(gameClient->getActivePlayer(), card), BUTTON, tapped);
}

void fillHandPanel(Node& panel, Card* card, const MoveHandler& tapped) {
    // A government has two ways to be played and gets a panel of its own. A defence card matches
    // neither branch, so its panel stays empty.
    if (card->getKind() == Card::KIND_GOVERNMENT) {
        fillGovernmentPanel(panel, card, tapped);
    } else if (card->getKind() != Card::KIND_DEFENSE) {
        addPlayCost(panel, *card);
        addMoveButton(panel, CardMove::Play,
                      gameClient->getBrain()->canPlay(gameClient->getActivePlayer(), card), BUTTON, tapped);
    }
}

float getHandPanelMargin(const Card& card) {
    // Has to tell the cards apart as fillHandPanel() does, or pieces would stand on the hidden
    // part of the panel. The value is worked out here only to learn whether there is one.
    if (card.getKind() == Card::KIND_GOVERNMENT)
        return GOVERNMENT_MARGIN;
    return describeValue(card) ? VALUE_MARGIN : BigCardDialog::NARROW_MARGIN;
}

} // namespace zelvane::civ
