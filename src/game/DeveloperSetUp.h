// Head starts for whoever wants to try something late in a match without playing up to it.
#pragma once

namespace zelvane::civ {

/// Changes the new free match in `gameClient` as the developers' switches there ask for. With all of them
/// off, as they are for every player, nothing happens.
void applyDeveloperSetUp();

} // namespace zelvane::civ
