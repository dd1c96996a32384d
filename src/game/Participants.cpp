#include "game/Participants.h"

#include "framework/AndroidHelper.h"
#include "game/Match.h"
#include "game/player/Player.h"

#include <algorithm>

namespace zelvane::civ {

Participants::Participants() {
    const std::vector<std::string> ids = AndroidHelper::getPlayersIds();
    const std::vector<std::string> names = AndroidHelper::getPlayerNames();
    const std::vector<int> statuses = AndroidHelper::getPlayerStatuses();
    for (std::size_t index = 0; index < std::min({ids.size(), names.size(), statuses.size()}); ++index)
        participants.push_back({ids[index], names[index], statuses[index]});
}

bool Participants::seatNewcomers(Match& match) const {
    const int gaps = match.getGapsNr();
    const std::vector<std::string> ids = AndroidHelper::getPlayersIds();
    for (const std::string& id : ids)
        match.seatParticipant(id, ids);
    return match.getGapsNr() < gaps;
}

bool Participants::vacateSeats(Match& match) const {
    // A list that lacks this device's own participant dates from before the joining.
    if (std::ranges::count(participants, AndroidHelper::getMyParticipantId(), &Participant::id) == 0)
        return false;
    const int gaps = match.getGapsNr();
    for (int seat = 0; seat < match.getPlayersCount(); ++seat) {
        if (std::ranges::count(participants, match.getPlayer(seat)->getId(), &Participant::id) == 0)
            match.replacePlayer(Match::createEmptyPlayer(seat).get(), seat);
    }
    return match.getGapsNr() > gaps;
}

void Participants::describeIn(Match& match) const {
    // The services may hear of the end later than this device does.
    if (!match.isEnded() || AndroidHelper::getMatchStatus() == Match::STATUS_CANCELED)
        match.setStatus(AndroidHelper::getMatchStatus());
    match.setTurnStatus(AndroidHelper::getTurnStatus());
    for (const Participant& participant : participants) {
        if (Player* player = match.getPlayer(participant.id)) {
            player->setName(participant.name);
            if (player->isPlaying())
                player->setStatus(participant.status);
        }
    }
}

} // namespace zelvane::civ
