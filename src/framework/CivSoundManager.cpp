/*
 * Hands a fixed choice of the sound constants to preloadSound, one after the other.
 */
#include "framework/CivSoundManager.h"

#include <initializer_list>

namespace zelvane {

void CivSoundManager::preloadGameSounds() {
    // A row added to the table in the header is playable at once, but is preloaded only when its
    // constant is named here too.
    for (const char* file :
         {LAST_EVENTS, MY_TURN, EMPTY, ERROR_ACTION, CARD_DRAW, OPEN_CARD, ATTACK, MILITARY_PHASE,
          FREE_WORKER, OPEN_CLOSE_HAND, WARNING, TAB_CHANGE, AI_THINK, CHANGE_ERA})
        preloadSound(file);
}

} // namespace zelvane
