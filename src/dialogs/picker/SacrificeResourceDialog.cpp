/*
 * Lets the player put together an amount of resources and food from the stock of one seat. Two
 * columns write into `goods` and call `refreshSum`, which renews the text and the buttons.
 * `request.purpose` picks the wording and the rule for "OK": a loss needs the exact amount, loot
 * accepts less. "OK" first drops the zero entries and, for empty loot, asks once more before
 * `reportChoice` hands `goods` to the caller.
 */
#include "dialogs/picker/SacrificeResourceDialog.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/picker/StockColumn.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Motion.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

// Holds language keys, not texts. The purpose is the index, so LOSS reads the first row and LOOT
// the second, and a new purpose needs a row in the same position.
struct Wording {
    const char* title;
    const char* amount;
    const char* chosen;
};
/// In the order of the purposes.
constexpr Wording WORDINGS[] = {
    {"SACRIFICE_RESOURCES_OR_FOOD", "TO_SACRIFICE_RES", "SACRIFICED_RES"},
    {"GET_RESOURCES_OR_FOOD", "TO_GET", "GOT"},
};

constexpr engine::Point OK_BUTTON{130, -186};
constexpr Place AMOUNT{.at = {-140, 100}};
constexpr Place CHOSEN{.at = {-140, 20}, .color = Palette::GOLD};
// Hangs from its upper edge, so a second line grows downwards instead of into the heading.
constexpr Place TOTAL{.at = {-140, -10}, .anchor = Anchor::TOP};
constexpr float TEXT_WIDTH = 230;

constexpr float FIRST_COLUMN = 52;
constexpr float COLUMN_WIDTH = 115;
constexpr float PLUS_Y = 112;
constexpr Place PICTURE{.at = {0, -62}};
constexpr StockColumn::Look COLUMN{.left = {.at = {0, -107}, .scale = 0.8f, .color = Palette::GOLD},
                                   .chosen = {.at = {0, -220}, .scale = 0.8f}};

} // namespace

// The base is initialised before the members, so the title still reads the parameter before
// `request` is moved from.
SacrificeResourceDialog::SacrificeResourceDialog(DialogManager* dialogManager, Request request)
    : PickerDialog(dialogManager, {.title = __(WORDINGS[request.purpose].title),
                                   .scale = {1, 1.1f},
                                   .ribbonY = 188,
                                   .closeButton = {267, 188}}),
      request(std::move(request)) {}

bool SacrificeResourceDialog::init() {
    if (!PickerDialog::init())
        return false;
    // The stock belongs to the requested seat, which for loot need not be the player who chooses.
    const Civilization& owner = *gameClient->getCivilization(request.seat);
    addSum();
    addColumn(Stat::RESOURCE, owner.getResources(), "civ/resource.png", FIRST_COLUMN);
    addColumn(Stat::FOOD, owner.getFood(), "civ/food.png", FIRST_COLUMN + COLUMN_WIDTH);
    addButtons(OK_BUTTON);
    return true;
}

void SacrificeResourceDialog::addSum() {
    const Wording& wording = WORDINGS[request.purpose];
    const std::string amount = __(wording.amount) + ": " + std::to_string(request.amount);
    shrinkToWidth(*addText(getContent(), amount, AMOUNT), TEXT_WIDTH);
    addText(getContent(), __(wording.chosen) + ":", CHOSEN);
    totalLabel = addNumber(getContent(), describeChosen(), TOTAL);
    totalLabel->setName(NodeName::CHOICE_TOTAL);
}

void SacrificeResourceDialog::addColumn(int stat, int stock, const char* picture, float x) {
    // Two limits hold at once: `size` is the stock of this kind, and `hasRoom` caps both kinds
    // together. With an amount of 5 and 3 resources and 2 food chosen, 5 < 5 is false and neither
    // column may add more.
    StockColumn* column = StockColumn::create({.id = stat,
                                               .size = stock,
                                               .choice = goods,
                                               .key = stat,
                                               .changed = [this] { refreshSum(); },
                                               .hasRoom = [this] { return countChosen() < request.amount; }},
                                              COLUMN);
    addPicture(*put(getContent(), column, {.at = {x, PLUS_Y}}), picture, PICTURE);
    // Half a column to the left of the centre: at -5.5 it parts the texts from the columns, at
    // 109.5 the two columns from each other.
    addUprightLine(getContent(), 1, {.at = {x - COLUMN_WIDTH / 2, 0}});
}

void SacrificeResourceDialog::refreshSum() {
    popText(*totalLabel, describeChosen());
    // The total may just have reached or left the required amount, on which "OK" depends for a
    // loss.
    refreshButtons();
}

int SacrificeResourceDialog::countChosen() const {
    int count = 0;
    for (const auto& [stat, amount] : goods)
        count += amount;
    return count;
}

std::string SacrificeResourceDialog::describeChosen() const {
    std::string text;
    // The map's order fixes the order of the lines, whichever kind was tapped first. Entries of 0
    // are skipped, and if nothing remains the text is "0".
    for (const auto& [stat, amount] : goods)
        if (amount > 0)
            text += (text.empty() ? "" : "\n") + TextStat::describe(amount, stat);
    return text.empty() ? "0" : text;
}

bool SacrificeResourceDialog::isChoiceValid() const {
    return request.purpose == LOOT || countChosen() == request.amount;
}

void SacrificeResourceDialog::onOkTapped() {
    // A plus leaves them behind where there is nothing to add.
    std::erase_if(goods, [](const auto& entry) { return entry.second == 0; });
    // A loss shows "OK" only at the exact amount, so it needs no second question, even if that
    // amount is 0.
    if (request.purpose == LOSS || !goods.empty())
        return confirm();
    // The question's callback holds this reference, so the picker still exists when "yes" calls
    // `confirm`.
    const engine::RefPtr self(this);
    CivConfirmDialog::create(getDialogManager(),
                             {.text = __("NO_LOOT_CHOOSEN"), .onYes = [self] { self->confirm(); }})
        ->open();
}

} // namespace zelvane::civ
