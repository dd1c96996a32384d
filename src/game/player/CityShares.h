// What every card in play brings a civilization for a figure. The totals that the rules reckon with add these
// shares up, and the breakdown on the screen lists the same ones.
#pragma once

#include <functional>

namespace zelvane::civ {

class Card;
class Civilization;

/// A card can have two shares: the number that is printed on it, and what its rule brings.
struct CityShare {
    const Card& card;
    int amount;
    /// How often the printed number counts: once for each worker or unit. 0 for what a rule brings.
    int uses = 0;
};

/// The shares of a `Stat`: of resources, food, culture, science, strength, navigation and happiness, or of a
/// bonus to storage, population and actions.
void forEachShare(const Civilization& city, int statId, const std::function<void(const CityShare&)>& visit);
/// All shares together.
int addShares(const Civilization& city, int statId);
/// Those of pacts alone, which can cost more than they bring.
int addSharesOfPacts(const Civilization& city, int statId);

} // namespace zelvane::civ
