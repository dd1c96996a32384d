// The bank of the people who are still to come: the emptier it is, the more those in play cost and ask for.
#pragma once

namespace zelvane::civ::PopulationBank {

/// The people that every bank loses when this era begins.
int getLostWithEra(int era);

/// Food for the next worker while so many people are left; 0 when nobody is.
int getWorkerCost(int people);
/// The happy faces that those in play ask for.
int getHappinessLevel(int people);
/// The food that they eat each turn.
int getConsumption(int people);

} // namespace zelvane::civ::PopulationBank
