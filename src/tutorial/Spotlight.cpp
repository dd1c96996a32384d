/*
 * Gives nodes a higher global order and holds a reference to each, so that lowerAll can set them
 * to 0, whatever order they had before.
 */
#include "tutorial/Spotlight.h"

namespace zelvane::civ {

void Spotlight::raise(engine::Node* thing, Level level) {
    if (!thing)
        return;
    thing->setGlobalOrder(float(level));
    raised.emplace_back(thing);
}

void Spotlight::lowerAll() {
    for (const auto& thing : raised)
        thing->setGlobalOrder(0);
    raised.clear();
}

} // namespace zelvane::civ
