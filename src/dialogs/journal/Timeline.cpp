/*
 * Turns the journal of the last round and the present one into the stations of the timeline.
 * `readTimeline` collects the entries, drops those not worth telling, puts a bare station before
 * the first told move of a new era and adds the action that still waits for answers at the end.
 * `describeActions` fills a station's icons and also decides, by giving nothing, that the end of a
 * turn is left out.
 */
#include "dialogs/journal/Timeline.h"

#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr char CIVIL_ACTION = '^', MILITARY_ACTION = '&';
constexpr int HIGHEST_COUNT = 20;
constexpr std::size_t MOST_ACTIONS_IN_A_ROW = 8;

// In the political phase every move counts as military, whatever its type. A revolution does so
// only when `getRevolutionBySoldiers` says it was made that way.
bool isPaidWithMilitaryActions(const Entry& entry) {
    constexpr AiActionType MILITARY_MOVES[] = {DESTROY_UNIT, ADD_UNIT, UPGRADE_UNIT, PLAY_TACTIC,
                                               PENDING_ACTION_CLOSED};
    const JournalAction& move = *entry.getAction();
    return entry.getPhase() == Match::POLITICAL_PHASE ||
           std::ranges::count(MILITARY_MOVES, move.getAction()) ||
           (move.getAction() == PLAY_GOVERNMENT_REVOLUTION && move.getRevolutionBySoldiers());
}

std::string describeActions(const Entry& entry) {
    const JournalAction& move = *entry.getAction();
    const std::string row = isPaidWithMilitaryActions(entry)
                                ? repeatIcon(MILITARY_ACTION, move.getMilitaryActionsUsed())
                                : repeatIcon(CIVIL_ACTION, move.getCivilActionsUsed());
    // Nine civil actions become "9 ^", while eight stay a row of eight icons. A count that
    // `repeatIcon` rejects leaves the row empty, so it gives no text here either.
    return row.size() > MOST_ACTIONS_IN_A_ROW ? std::to_string(row.size()) + " " + row[0] : row;
}

/// The end of a turn is told only when actions were left unused.
bool isWorthTelling(const Entry& entry) {
    return entry.getAction()->getAction() != PRODUCTION || entry.getPhase() == Match::POLITICAL_PHASE ||
           !describeActions(entry).empty();
}

std::vector<Entry*> readEntries(const Match& match) {
    std::vector<Entry*> entries;
    // In round 5 this reads rounds 4 and 5; in round 0 the lower bound keeps it from asking for
    // round -1.
    for (int round = std::max(match.getRoundNumber() - 1, 0); round <= match.getRoundNumber(); ++round)
        std::ranges::copy(match.getJournal()->getEntriesByRound(round), std::back_inserter(entries));
    return entries;
}

Station readMove(const Match& match, const Entry& entry) {
    Station station{.move = engine::RefPtr(entry.getAction()),
                    .era = entry.getEra(),
                    .seat = match.getPlayerPos(entry.getPlayerId())};
    if (station.move->getAction() != MATCH_ENDED) {
        station.year = entry.getYear();
        station.actions = describeActions(entry);
    }
    return station;
}

Station readWaiting(const Match& match, PendingAction& action) {
    const auto move = JournalAction::create();
    move->setPendingAction(engine::RefPtr(&action));
    return {.move = move,
            .seat = match.getPlayerPos(action.getOwner()),
            .shownSeat = action.getFirstPlayerPos(),
            .isWaiting = true};
}

} // namespace

std::vector<Station> readTimeline(const Match& match) {
    if (match.getJournal()->getEntries().empty())
        return {};
    const std::vector<Entry*> entries = readEntries(match);
    std::vector<Station> stations;
    int era = entries.empty() ? 0 : entries.front()->getEra();
    for (const Entry* entry : entries) {
        if (!isWorthTelling(*entry))
            continue;
        // `exchange` stores the new era and hands back the old one, so a change is marked once.
        // The mark has no seat, which makes the move after it show its player's picture again.
        if (std::exchange(era, entry->getEra()) != entry->getEra())
            stations.push_back({.era = era});
        Station station = readMove(match, *entry);
        if (stations.empty() || stations.back().seat != station.seat)
            station.shownSeat = station.seat;
        stations.push_back(std::move(station));
    }
    if (PendingAction* action = match.getWorld()->getPendingAction())
        stations.push_back(readWaiting(match, *action));
    return stations;
}

std::string repeatIcon(char icon, int count) {
    return count < 0 || count > HIGHEST_COUNT ? "" : std::string(std::size_t(count), icon);
}

} // namespace zelvane::civ
