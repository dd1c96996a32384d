/*
 * Counts one thing up and down in a map that belongs to the picker. A tap changes the entry under
 * the column's key, then `showChange` redraws both numbers and the buttons and tells the owner. No
 * count is kept here, so what is shown follows the map.
 */
#include "dialogs/picker/StockColumn.h"

#include "framework/CivSoundManager.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr Place PLUS{.scale = 0.6f, .z = 2};
constexpr Place MINUS = PLUS.movedBy({0, -165});
constexpr float ICON_SCALE = 1.35f;

} // namespace

bool StockColumn::init() {
    if (!Node::init())
        return false;
    const auto more = [this] { addOne(); };
    const auto fewer = [this] { removeOne(); };
    const std::string color = getActivePlayerColor();
    plus = put(*this, createDiscButton(Disc::Big, color, "civ/plus.png", more, ICON_SCALE), PLUS);
    plus->setName(NodeName::oneMore(stock.id));
    minus = put(*this, createDiscButton(Disc::Big, color, "civ/minus.png", fewer, ICON_SCALE), MINUS);
    minus->setName(NodeName::oneFewer(stock.id));
    leftLabel = addNumber(*this, stock.size - getChosen(), look.left);
    chosenLabel = addNumber(*this, describeChosen(), look.chosen);
    refreshButtons();
    return true;
}

// Looks before reading, so that asking doesn't make an entry.
int StockColumn::getChosen() const {
    return stock.choice.contains(stock.key) ? stock.choice.at(stock.key) : 0;
}

void StockColumn::addOne() {
    int& chosen = stock.choice[stock.key];
    // The column's own stock is checked before the shared limit, and `hasRoom` is called only if
    // it was given.
    if (chosen >= stock.size || (stock.hasRoom && !stock.hasRoom()))
        return CivSoundManager::playEmpty();
    ++chosen;
    showChange();
}

void StockColumn::removeOne() {
    if (!stock.choice.contains(stock.key))
        return CivSoundManager::playEmpty();
    // `<= 0` also clears an entry of 0 that a refused plus left behind.
    if (--stock.choice[stock.key] <= 0)
        stock.choice.erase(stock.key);
    showChange();
}

void StockColumn::showChange() {
    CivSoundManager::playClick();
    popText(*leftLabel, std::to_string(stock.size - getChosen()), look.left.scale.value_or(1));
    popText(*chosenLabel, describeChosen(), look.chosen.scale.value_or(1));
    refreshButtons();
    // Comes last, when map, numbers and buttons already agree; `changed` must be set, as it is
    // called unchecked.
    stock.changed();
}

void StockColumn::refreshButtons() {
    // Looks at this stock alone: at a shared limit the plus stays lit, and `addOne` answers with
    // the empty sound.
    const bool hasMore = getChosen() < stock.size;
    const bool hasAny = getChosen() > 0;
    setLook(*plus, hasMore, hasMore ? "civ/plus.png" : "civ/plus_disabled.png");
    setLook(*minus, hasAny, hasAny ? "civ/minus.png" : "civ/minus_disabled.png");
}

std::string StockColumn::describeChosen() const {
    return getChosen() > 0 ? look.sign + std::to_string(getChosen()) : "";
}

} // namespace zelvane::civ
