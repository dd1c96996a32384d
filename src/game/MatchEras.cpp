// What the change of an era does to everybody, and how a match ends.
#include "game/component/Stat.h"
#include "game/GameClient.h"
#include "game/journal/AiActionType.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/player/PopulationBank.h"
#include "game/rules/Brain.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr int ERA_II = 2;

// The player's id is passed explicitly because losses are recorded for every seat in turn, not
// just for the one that has the turn.
void record(AiActionType kind, int key, int cardId, const std::string& playerId) {
    gameClient->getBrain()->onActionTaken({{Brain::ACTION_PERFORMED_ACTION, kind}, {key, cardId}}, {},
                                          playerId);
}

void record(AiActionType kind, int key, const std::vector<int>& cardIds, const std::string& playerId) {
    gameClient->getBrain()->onActionTaken({{Brain::ACTION_PERFORMED_ACTION, kind}}, {{key, cardIds}},
                                          playerId);
}

} // namespace

// Runs in `endMainPhase` after the turn was handed on and the card row refreshed, so the seat
// looked at is the one about to play. If seat 1 of three is the first to see the era of the last
// turns, seats 2 and 0 still get their turn in it, and the match ends when the turn is back at
// seat 1.
void Match::checkEraEnd() {
    const int seat = getCurrentPlayerPos();
    if (!sawThisEra(seat)) {
        const int era = world->getCurrentEra();
        // Has to be asked before `lastMoveEra` is updated below; afterwards the highest era seen
        // would equal the current one and `beginEra` would never run.
        if (isNewEra())
            beginEra(era);
        lastMoveEra[seat] = era;
    } else if (phase == POLITICAL_PHASE && getMaxSawEra() == World::ERA_OF_LAST_TURNS) {
        endMatch();
    }

    const int playing = getRemainingPlayersCount();
    // Fewer than two players, or none but computer players, cannot go on. This replaces an end set
    // just above, and the return keeps the checks below from turning the cancellation into a
    // normal end.
    if (playing < MIN_PLAYERS || getComputerPlayersCount() == playing) {
        cancelMatch();
        return;
    }
    // The status is set at the first check, so this mission lasts for a single main phase.
    if (isMission(MISSION_FIRST_STEPS))
        endMatch();
    if (gameClient->getEndGame() && roundNumber == gameClient->getEndGameRound())
        endMatch();
}

/// The player on turn is the first one to see the era.
void Match::beginEra(int era) {
    lastEra = era;
    lastEraPlayer = turnOwner;
    lastEraTurnNumber = turnNumber;
    world->clearGraveyard();
    // Up to here the work is the same for each new era; population and old cards are lost only
    // from the second one on.
    if (era < ERA_II)
        return;
    for (const auto& player : players)
        player->getCivilization()->getStats().addToStat(
            {Stat::POPULATION_BONUS, -PopulationBank::getLostWithEra(era)}, false);
    // What is removed lies two eras back: the start of era 2 takes what is left of era 0, that of
    // era 3 whatever is from era 1 or earlier. Players who have left are included.
    for (const auto& player : players)
        removeAntiques(*player, era - 2);
}

/// Takes away what the player still has from that era or earlier and keeps a record of it.
void Match::removeAntiques(const Player& player, int era) {
    Civilization* civilization = player.getCivilization();
    const std::string& id = player.getId();
    // An id of 0 means that there is nothing so old, and then nothing is removed or recorded.
    if (const int wonder = civilization->getAntiqueWonder(era)) {
        civilization->destroyWonderBuilding(civilization->getWonderUnderConstruction());
        record(WONDER_LOST_AT_ERA_END, Brain::ACTION_ANTIQUE_WONDER, wonder, id);
    }
    if (const int leader = civilization->getAntiqueLeader(era)) {
        civilization->destroyLeader();
        record(LEADER_LOST_AT_ERA_END, Brain::ACTION_ANTIQUE_LEADER, leader, id);
    }
    // The ids are fetched before the removal, since the record needs them when the cards are gone.
    if (const auto pacts = civilization->getAntiquePacts(era); !pacts.empty()) {
        civilization->removeOldPacts(era);
        record(PACTS_LOST_AT_ERA_END, Brain::ACTION_ANTIQUE_PACTS, pacts, id);
    }
    if (const auto cards = civilization->getAntiqueCivilCards(era); !cards.empty()) {
        civilization->getCivilHand()->removeOldCards(era);
        record(CIVIL_CARDS_LOST_AT_ERA_END, Brain::ACTION_ANTIQUE_CIVIL_CARDS, cards, id);
    }
    if (const auto cards = civilization->getAntiqueMilitaryCards(era); !cards.empty()) {
        civilization->getMilitaryHand()->removeOldCards(era);
        record(MILITARY_CARDS_LOST_AT_ERA_END, Brain::ACTION_ANTIQUE_MILITARY_CARDS, cards, id);
    }
    // Comes last, so that the figures are counted once, without any of the things removed above.
    civilization->recountStats();
}

bool Match::isNewEra() const {
    // Compares with the highest era that any seat has seen. With 1, 2, 1 seen and era 2 current
    // the result is false, although two seats have yet to see it; so an era begins only once.
    return world->getCurrentEra() > getMaxSawEra();
}

int Match::getMaxSawEra() const {
    // The maximum of an empty range is undefined, hence the 0 before any seat has an entry.
    return lastMoveEra.empty() ? 0 : std::ranges::max(lastMoveEra);
}

bool Match::sawThisEra(int seat) const {
    return lastMoveEra.at(seat) == world->getCurrentEra();
}

bool Match::isEnded() const {
    // Any other value, including those that only the platform knows, counts as not ended.
    return status == STATUS_ENDED || status == STATUS_CANCELED;
}

bool Match::isCanceled() const {
    return status == STATUS_CANCELED;
}

void Match::endMatch() {
    setStatus(STATUS_ENDED);
}

void Match::cancelMatch() {
    setStatus(STATUS_CANCELED);
    gameClient->getBrain()->onActionTaken({{Brain::ACTION_PERFORMED_ACTION, MATCH_CANCELLED},
                                           {Brain::ACTION_CIVIL_ACTIONS, 0},
                                           {Brain::ACTION_MILITARY_ACTIONS, 0}},
                                          {}, "");
}

} // namespace zelvane::civ
