// The stretch of the journal at which a new era begins.
#pragma once

namespace engine {
class Node;
}

namespace zelvane::civ {

/// In design units. Nothing is lost when the first era ends, so that block is narrow.
float getEraBlockWidth(int era);
/// The two eras, and the leaders, wonders and pacts that each player has lost. Places in `block` count from
/// the middle of its lower edge.
void drawEraBlock(engine::Node& block, int era);

} // namespace zelvane::civ
