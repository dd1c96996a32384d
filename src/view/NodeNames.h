// The names of the things on the table and in the dialogs that lessons point at and tests tap.
#pragma once

/// Whoever makes such a node names it with `setName`; others find it with `findByName` and ask it for its
/// place. A refresh may put a new node in its stead, so nobody keeps one.
namespace zelvane::civ::NodeName {

// The HUD

// The map

// The hand

// The card row

// The large card

// Choosers and grids

// Fights and pacts

// Events

} // namespace zelvane::civ::NodeName
