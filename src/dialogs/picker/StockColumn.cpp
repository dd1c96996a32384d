#include "dialogs/picker/StockColumn.h"

#include "framework/CivSoundManager.h"
#include "view/Buttons.h"
#include "view/Motion.h"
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
    const auto more = [this] { step(1, stock.chosen < stock.size && (!stock.hasRoom || stock.hasRoom())); };
    const auto fewer = [this] { step(-1, stock.chosen > 0); };
    const std::string color = getActivePlayerColor();
    plus = put(*this, createDiscButton(Disc::Big, color, "civ/plus.png", more, ICON_SCALE), PLUS);
    plus->setName(NodeName::oneMore(stock.id));
    minus = put(*this, createDiscButton(Disc::Big, color, "civ/minus.png", fewer, ICON_SCALE), MINUS);
    minus->setName(NodeName::oneFewer(stock.id));
    leftLabel = addNumber(*this, stock.size - stock.chosen, look.left);
    chosenLabel = addNumber(*this, describeChosen(), look.chosen);
    refreshButtons();
    return true;
}

void StockColumn::step(int by, bool isPossible) {
    if (!isPossible)
        return CivSoundManager::playEmpty();
    CivSoundManager::playClick();
    stock.chosen += by;
    popText(*leftLabel, std::to_string(stock.size - stock.chosen), look.left.scale.value_or(1));
    popText(*chosenLabel, describeChosen(), look.chosen.scale.value_or(1));
    refreshButtons();
    stock.changed(stock.chosen);
}

void StockColumn::refreshButtons() {
    const bool hasMore = stock.chosen < stock.size;
    setLook(*plus, hasMore, hasMore ? "civ/plus.png" : "civ/plus_disabled.png");
    setLook(*minus, stock.chosen > 0, stock.chosen > 0 ? "civ/minus.png" : "civ/minus_disabled.png");
}

std::string StockColumn::describeChosen() const {
    return stock.chosen > 0 ? look.sign + std::to_string(stock.chosen) : "";
}

} // namespace zelvane::civ
