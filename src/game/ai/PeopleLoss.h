// Whom computer players give up, or take from others, when an event or an attack asks for it.
#pragma once

namespace zelvane::civ {

class Civilization;

enum class WhoGoes {
    WORKER_OR_UNIT,
    WORKER,
    /// Temples, theaters and arenas keep theirs, because without them more people would be discontent.
    WORKER_WHO_PLEASES_NOBODY,
};

// Each of these answers with the instance id of a technology, `Brain::NOBODY` when there is nobody.

/// The cheapest technology that has somebody. Farmers stay as long as there is anybody else when they are to
/// be spared.
int findCheapest(const Civilization& civilization, bool spareFarmers,
                 WhoGoes whoGoes = WhoGoes::WORKER_OR_UNIT);
/// The dearest urban technology with at least so many workers.
int findDearestUrbanBuilding(const Civilization& civilization, int workers);

/// One of the cheapest technology leaves the civilization.
void loseCheapest(Civilization& civilization, bool spareFarmers);

/// Whether the food of the next turn won't do for two more workers.
bool isShortOfFood(const Civilization& civilization);

} // namespace zelvane::civ
