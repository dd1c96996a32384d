/*
 * Offers a row of one seat's cards and reports the ids that were marked. The purpose decides which
 * cards are offered, how they are marked and when "OK" appears: civic technologies are bought with
 * science from a pending war, for the other purposes exactly one card must be chosen. The
 * selection lives in `row`, and the validity, the warning and the science are worked out from it
 * each time, so `addCards` has to run before them in `init`.
 */
#include "dialogs/picker/SelectCardsDialog.h"

#include "framework/Language.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "game/rules/RavagesOfTime.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "view/card/SmallCards.h"
#include "view/hand/CustomHandSprite.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Motion.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

struct Wording {
    const char* title;
    const char* text;
    const char* tooMuch;
};
// clang-format off
/// In the order of the purposes.
constexpr Wording WORDINGS[] = {
    {"SELECT_COLONY_TO_LOSE",     "SELECT_COLONY_TO_LOSE_TEXT",     "CHOOSE_ONLY_ONE_COLONY"},
    {"SELECT_COLONY_TO_TAKE",     "SELECT_COLONY_TO_TAKE_TEXT",     "CHOOSE_ONLY_ONE_COLONY"},
    {"SELECT_WONDER_TO_OBSOLETE", "SELECT_WONDER_TO_OBSOLETE_TEXT", "CHOOSE_ONLY_ONE_WONDER"},
    {"SELECT_TECHNOLOGY_CARDS",   "SELECT_WAR_CIVICS_TO_TAKE_TEXT", "TOO_MANY_CIV_TECHS"},
};
// clang-format on

constexpr engine::Point OK_BUTTON{140, -185};
constexpr Place TEXT{.at = {0, 135}};
constexpr Place TAKEN_SCIENCE{.at = {0, 100}, .color = Palette::GOLD};
constexpr Place SCIENCE_LEFT{.at = {262, 96}, .scale = 0.8f, .anchor = Anchor::RIGHT};
constexpr Place WARNING{.at = {0, 62}, .scale = 0.9f, .color = Palette::TOO_DEAR};
constexpr Place LINE{.at = {0, 40}};
constexpr Place NO_CARDS{.at = {0, -50}};
constexpr Place ROW{.at = {0, -132}, .z = 1};
constexpr float LINE_LENGTH = 1.9f;
constexpr float WIDTH = 530;
constexpr float GENTLE_POP = 1.1f;
constexpr float WARNING_SECONDS = 0.15f;

} // namespace

SelectCardsDialog::SelectCardsDialog(Screens& screens, Purpose purpose, int seat, Chosen chosen)
    : PickerDialog(&screens.getDialogs(), {.title = __(WORDINGS[purpose].title),
                                           .scale = {1.1f, 1.1f},
                                           .ribbon = Ribbon::Wide,
                                           .ribbonY = 190,
                                           .closeButton = {296, 190}}),
      screens(screens), purpose(purpose), seat(seat), chosen(std::move(chosen)) {}

bool SelectCardsDialog::init() {
    if (!PickerDialog::init())
        return false;
    shrinkToWidth(*addText(getContent(), __(WORDINGS[purpose].text), TEXT), WIDTH);
    warning = addText(getContent(), __(WORDINGS[purpose].tooMuch), WARNING);
    shrinkToWidth(*warning, WIDTH);
    // Built once and hidden, so that `refresh` merely has to switch its visibility.
    warning->setVisible(false);
    addLine(getContent(), LINE_LENGTH, LINE);
    // The science labels below and `addButtons` already ask for the selection, and would find a
    // null `row` if this came later.
    addCards();
    if (purpose == TAKE_CIVICS) {
        takenLabel = addText(getContent(), describeTakenScience(), TAKEN_SCIENCE);
        leftLabel =
            addNumber(getContent(), TextStat::describe(getScienceLeft(), Stat::SCIENCE), SCIENCE_LEFT);
        leftLabel->setName(NodeName::CHOICE_TOTAL);
    }
    addButtons(OK_BUTTON);
    return true;
}

std::vector<Card*> SelectCardsDialog::getOfferedCards() const {
    const Civilization& owner = *gameClient->getCivilization(seat);
    if (purpose == TAKE_CIVICS)
        return {owner.getCivicTechs().begin(), owner.getCivicTechs().end()};
    // Losing and taking a colony offer the same list; only the seat tells whose colonies they are.
    if (purpose != AGE_WONDER)
        return {owner.getColonies().begin(), owner.getColonies().end()};
    std::vector<Card*> wonders;
    for (const auto& wonder : owner.getWonders())
        if (canAge(*wonder))
            wonders.push_back(wonder->getCard());
    return wonders;
}

void SelectCardsDialog::addCards() {
    const std::vector<Card*> cards = getOfferedCards();
    // The row is created even without cards, because the checks of the choice read it
    // unconditionally.
    if (cards.empty())
        addText(getContent(), __("NO_CARDS_TO_TAKE"), NO_CARDS);
    // Few cards take their natural width, many are squeezed into 530. The row is then moved left
    // by half its width to stay centred, by 265 when full.
    const float width = std::min(float(cards.size()) * SMALL_CARD.width, WIDTH);
    // What the player gains is ticked, what is lost or aged is crossed out.
    const bool isGain = purpose == TAKE_COLONY || purpose == TAKE_CIVICS;
    row = CustomHandSprite::create(
        screens, width, cards,
        {.mark = isGain ? ChoiceMark::Tick : ChoiceMark::Cross, .changed = [this] { refresh(); }});
    put(getContent(), row, ROW.movedBy({-width / 2, 0}));
}

void SelectCardsDialog::refresh() {
    if (purpose == TAKE_CIVICS) {
        popText(*takenLabel, describeTakenScience(), 1, GENTLE_POP);
        popText(*leftLabel, TextStat::describe(getScienceLeft(), Stat::SCIENCE), *SCIENCE_LEFT.scale,
                GENTLE_POP);
        // Turns at 0, one step before the choice becomes too much: with 0 left the cards are just
        // affordable, with -1 "OK" disappears.
        leftLabel->setColor(getScienceLeft() > 0 ? engine::Color::White : Palette::TOO_DEAR);
    }
    // Acts only when the state changes, or the warning would fade in again at each tap.
    if (warning->isVisible() != isTooMuch()) {
        warning->setVisible(isTooMuch());
        warning->setOpacity(0);
        warning->runAction(engine::fadeIn(WARNING_SECONDS));
    }
    refreshButtons();
}

bool SelectCardsDialog::isTooMuch() const {
    // Civic technologies have no limit in number, only in science; elsewhere a second card is
    // already too much.
    return purpose == TAKE_CIVICS ? getScienceLeft() < 0 : row->getSelectedCardsIds().size() > 1;
}

bool SelectCardsDialog::isChoiceValid() const {
    // Choosing no civic technology is a valid answer, and what is left then goes into science. The
    // other purposes need one card, so with an empty row "OK" stays hidden.
    return !isTooMuch() && (purpose == TAKE_CIVICS || !row->getSelectedCardsIds().empty());
}

int SelectCardsDialog::getScienceLeft() const {
    const PendingAction* war = gameClient->getMatch()->getWorld()->getPendingAction();
    // Without a pending action there is nothing to spend, and 0 still counts as affordable.
    return war ? Brain::getScienceLeft(*war, row->getSelectedCardsIds()) : 0;
}

int SelectCardsDialog::getTakenScience() const {
    // The unspent part is taken as science, but no more than the owner has. With 5 left and an
    // owner holding 3 it gives 3; with -2 left the outer bound raises it to 0.
    return std::max(0,
                    std::min(getScienceLeft(), gameClient->getCivilization(seat)->getStats().getScience()));
}

std::string SelectCardsDialog::describeTakenScience() const {
    return replacePlaceholder(__("YOU_GET_%d_SCIENCE"), "%d", getTakenScience());
}

void SelectCardsDialog::reportChoice() {
    // The science goes along with the ids because both come out of the same war; for the other
    // purposes it is 0.
    chosen(row->getSelectedCardsIds(), purpose == TAKE_CIVICS ? getTakenScience() : 0);
}

} // namespace zelvane::civ
