// What wonders do beyond the bonuses printed on them. The rules reckon with these amounts, and the screen
// tells the same ones.
#pragma once

namespace zelvane::civ {

class Card;
class CivTechCard;
class Civilization;

namespace WonderEffects {

/// What the wonder adds to a figure beyond the bonuses printed on it: nothing before it is finished.
int getYield(const CivTechCard& wonder, int statId, const Civilization& city);
/// The same of a wonder that works, whether the civilization has it or not.
int getYieldOfWorking(int wonder, int statId, const Civilization& city);
/// The happy faces of one building or card, with those that a wonder shows once more.
int getHappyFaces(const Card& card, const Civilization& city);
/// The culture that a wonder of the last era gives once, when it is finished; 0 for any other.
int getCultureOfCompletion(int wonder, const Civilization& city);

/// What the liner takes off the price of a worker.
inline constexpr int LINER_FOOD_DISCOUNT = 5;

} // namespace WonderEffects

} // namespace zelvane::civ
