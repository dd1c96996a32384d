// Brings the match on the screen to its end.
#pragma once

#include "game/world/World.h"
#include "scene/match/Finale.h"
#include "stage/MatchStage.h"

namespace zelvane::civ {

/// For `MatchStage` or `MatchSheet`.
template <class Base>
class EndingMatch : public Base {
protected:
    /// Ends a match between people with these cultures and these events still to come, and confirms the
    /// announcement. The summary has just begun to slide in.
    void endWith(const std::vector<int>& cultures, const std::vector<int>& eventIds,
                 std::optional<int> seatThatLeft = {}) {
        this->start(std::vector(cultures.size(), Base::PERSON));
        for (int seat = 0; seat < int(cultures.size()); ++seat)
            Base::civilization(seat).getStats().setCulture(cultures[seat]);
        if (seatThatLeft)
            Base::match().getPlayer(*seatThatLeft)->leaveMatch();
        std::vector<Card*> events;
        for (const int eventId : eventIds)
            events.push_back(Base::card(eventId));
        Base::match().getWorld()->setPresentEvents(events);
        Base::match().endMatch();
        Base::scene().getFinale().begin();
        this->waitUntilIdle();
        this->tap("OK");
        ASSERT_TRUE(this->passUntil([this] { return this->sees("GAME_SUMMARY"); }));
    }
};

} // namespace zelvane::civ
