#include "game/Participants.h"

#include "framework/AndroidHelper.h"
#include "game/Match.h"
#include "game/player/Player.h"

#include <algorithm>

namespace zelvane::civ {

Participants::Participants()
    : ids(AndroidHelper::getPlayersIds()), names(AndroidHelper::getPlayerNames()),
      statuses(AndroidHelper::getPlayerStatuses()) {}

/// A list that lacks this device's own participant dates from before the joining.
bool Participants::isCurrent() const {
    return std::ranges::count(ids, AndroidHelper::getMyParticipantId()) > 0;
}

void Participants::seatIn(Match& match) const {
    if (isCurrent() && match.getRoundNumber() == 0 && !match.isEnded())
        vacateSeats(match);
    // In the order of the services, so that devices which read the same text come to the same seats.
    for (const std::string& id : ids)
        match.seatParticipant(id);
    describeIn(match);
}

/// Empties the seats of those who are no longer listed.
void Participants::vacateSeats(Match& match) const {
    for (int seat = 0; seat < match.getPlayersCount(); ++seat) {
        if (std::ranges::count(ids, match.getPlayer(seat)->getId()) == 0)
            match.replacePlayer(Match::createEmptyPlayer(seat).get(), seat);
    }
}

void Participants::describeIn(Match& match) const {
    if (!isCurrent() || match.isCanceled())
        return;
    // The services may hear of the end later than this device does.
    if (!match.isEnded() || AndroidHelper::getMatchStatus() == Match::STATUS_CANCELED)
        match.setStatus(AndroidHelper::getMatchStatus());
    match.setTurnStatus(AndroidHelper::getTurnStatus());
    for (std::size_t index = 0; index < std::min({ids.size(), names.size(), statuses.size()}); ++index) {
        if (Player* player = match.getPlayer(ids[index])) {
            player->setName(names[index]);
            if (player->isPlaying())
                player->setStatus(statuses[index]);
        }
    }
    // The services also let somebody leave who isn't on turn, and tell no more than that.
    match.endPactsAndWarsOfThoseWhoLeft();
}

} // namespace zelvane::civ
