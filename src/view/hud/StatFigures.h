// The figures that the rings of the HUD show of a civilization, for the stats from resources to happiness.
#pragma once

#include <string>

namespace zelvane::civ {

class Civilization;

/// Resources, food, culture and science are gathered turn by turn; the others are what the cards add up to.
bool hasProduction(int statId);
int getValue(const Civilization& civilization, int statId);
/// With the resources that pay for units only.
int getValueWithPool(const Civilization& civilization, int statId);
/// What a turn adds; of food, what the people leave.
int getProduction(const Civilization& civilization, int statId);

/// Whether the rival's defence is as strong as the seat's attack.
bool canWithstand(int rival, int attacker);
/// With the icon. Pacts can make it differ from rival to rival; then it is a span, "2-7".
std::string describeAttackStrength(int attacker);

std::string getStatPicture(int statId);
/// "+3", "+0", "-2".
std::string withSign(int number);

} // namespace zelvane::civ
