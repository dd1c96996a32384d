// The picture at the head of a column that explains a figure.
#pragma once

namespace engine {
class Node;
}

namespace zelvane::civ {

struct StatSource;

/// Buildings look as in the present era. All icons are of one size and lie around the node's position.
engine::Node* createSourceIcon(const StatSource& source);

} // namespace zelvane::civ
