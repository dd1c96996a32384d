#include "game/component/ActionCard.h"

namespace zelvane::civ {

int ActionCard::getStatId() const {
    const auto amounts = getBonuses().getStats();
    return (amounts.empty() ? Stat() : amounts.front()).getId();
}

int ActionCard::getStatAmount() const {
    const auto amounts = getBonuses().getStats();
    return amounts.size() == 1 ? amounts.front().getValue() : 0;
}

int ActionCard::getStatAmount(const CardConfig& config) const {
    // Such a card has an amount for two, for three and for four players, in this order.
    constexpr int fewestPlayers = 2;
    const auto amounts = getBonuses().getStats();
    const int index = config.getPlayersNumber() - fewestPlayers;
    return amounts.size() > 1 && index >= 0 && index < std::ssize(amounts) ? amounts[index].getValue() : 0;
}

} // namespace zelvane::civ
