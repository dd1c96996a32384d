// What pacts bring their two sides.
#pragma once

namespace zelvane::civ {

class CivTechCard;

namespace PactEffects {

/// What the holder of the pact has of it for a figure; below 0 where it costs something.
int getYield(const CivTechCard& pact, int statId);
/// Strength in an attack on the other side.
int getStrengthAgainstPartner(const CivTechCard& pact);
/// Whether an attack on the other side ends the pact.
bool endsWithAttack(const CivTechCard& pact);

} // namespace PactEffects

} // namespace zelvane::civ
