/*
 * Holds the entries of a match and answers questions by walking through them, without an index.
 * Some answers go by round, some start after a player's latest PRODUCTION entry, which marks the
 * end of that player's turn, and some look for the losses recorded for an era. What concerns the
 * last round is counted from the current match of gameClient and needs one. The entries own their
 * actions, so a returned pointer is good only as long as its entry is held.
 */
#include "game/journal/Journal.h"

#include "game/GameClient.h"
#include "game/Match.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// The turn before the last round, counted in turns of all seats.
int getTurnBeforeLastRound() {
    const Match* match = gameClient->getMatch();
    // With 4 seats in turn 20 this is 16. removeOldEntries still keeps that turn, while
    // getPendingActionsFromLastRound leaves it out.
    return match->getTurnNumber() - match->getPlayersCount();
}

bool isLossAtEraEnd(const Entry& entry) {
    const int kind = entry.getAction()->getAction();
    // Relies on the numbers: the five kinds of loss are 64 to 68 without a gap.
    return kind >= LEADER_LOST_AT_ERA_END && kind <= MILITARY_CARDS_LOST_AT_ERA_END;
}

} // namespace

engine::RefPtr<Journal> Journal::create() {
    return engine::makeRef<Journal>();
}

engine::RefPtr<Journal> Journal::create(const JsonValue& node) {
    if (!node.IsArray())
        return nullptr;
    auto journal = create();
    for (const JsonValue& element : node.GetArray()) {
        auto entry = Entry::create(element);
        // One unreadable entry refuses the whole journal, so none is loaded with a hole in it.
        if (!entry)
            return nullptr;
        journal->entries.push_back(std::move(entry));
    }
    return journal;
}

void Journal::Serialize(JsonWriter& writer) const {
    writer.StartArray();
    for (const auto& entry : entries)
        entry->Serialize(writer);
    writer.EndArray();
}

void Journal::removeOldEntries() {
    const int oldest = getTurnBeforeLastRound();
    std::erase_if(entries, [=](const auto& entry) { return entry->getTurnNumber() < oldest; });
}

Entry* Journal::getLastEntry() const {
    return entries.empty() ? nullptr : entries.back().get();
}

int Journal::getLastYear() const {
    // Only a journal without entries falls back to the year set by beginIn, or to FIRST_YEAR.
    return entries.empty() ? yearOfBeginning : entries.back()->getYear();
}

std::vector<Entry*> Journal::getLastTurn(const std::string& playerId, int roundNumber) const {
    std::vector<Entry*> turn;
    for (const auto& entry : entries)
        if (entry->getRoundNumber() == roundNumber && entry->getPlayerId() == playerId)
            turn.push_back(entry.get());
    return turn;
}

std::vector<Entry*> Journal::getEntriesByRound(int roundNumber) const {
    std::vector<Entry*> round;
    for (const auto& entry : entries)
        if (entry->getRoundNumber() == roundNumber && !isLossAtEraEnd(*entry))
            round.push_back(entry.get());
    return round;
}

Journal::Entries::const_iterator Journal::findNewsFor(const std::string& playerId) const {
    const auto endsTurn = [&playerId](const auto& entry) {
        return entry->getAction()->getAction() == PRODUCTION && entry->getPlayerId() == playerId;
    };
    // Searches backwards from the newest entry. base() of a reverse iterator points one past the
    // entry found, hence to the first one after the end of the turn. Without a PRODUCTION entry of
    // the player it is begin(), and everything counts as news.
    return std::find_if(entries.rbegin(), entries.rend(), endsTurn).base();
}

bool Journal::hasEndedTurnSince(const std::string& playerId, int turnNumber) const {
    const auto news = findNewsFor(playerId);
    // begin() means that no end of a turn was found, and std::prev must not be called on it. If
    // the last production was in turn 18, the answer is true for 18 and false for 19.
    return news != entries.begin() && (*std::prev(news))->getTurnNumber() >= turnNumber;
}

std::vector<PendingAction*> Journal::getPendingActionsFromLastRound() const {
    const int turnBefore = getTurnBeforeLastRound();
    // Without those who have left, a round has fewer turns than there are seats, and the reader would be told
    // of the own last turn.
    const auto firstNews = findNewsFor(gameClient->getMatch()->getTurnOwner());
    std::vector<PendingAction*> answered;
    // The outer loop goes over the kinds, which groups the result: a war comes before a pact even
    // if the pact was recorded earlier. Within a kind the order of the entries remains.
    for (int status : {PendingAction::WAR_CLOSED, PendingAction::AGGRESSION_CLOSED,
                       PendingAction::PACT_CLOSED, PendingAction::COLONY_CLOSED, PendingAction::EVENT_CLOSED})
        for (const auto& entry : std::ranges::subrange(firstNews, entries.end())) {
            PendingAction* action = entry->getAction()->getPendingAction();
            // The turn is a second limit beside firstNews, which is the start of the journal for a
            // player without a PRODUCTION entry. With 4 seats in turn 20, only turns after 16
            // pass.
            if (action && action->getStatus() == status && entry->getTurnNumber() > turnBefore)
                answered.push_back(action);
        }
    return answered;
}

// The first match wins. Null means that no such loss is recorded, which the callers turn into 0 or
// an empty list.
const JournalAction* Journal::findLoss(AiActionType kind, const std::string& playerId, int era) const {
    for (const auto& entry : entries)
        if (entry->getAction()->getAction() == kind && entry->getEra() == era &&
            entry->getPlayerId() == playerId)
            return entry->getAction();
    return nullptr;
}

int Journal::getPlayerAntiqueLeader(const std::string& playerId, int era) const {
    const JournalAction* loss = findLoss(LEADER_LOST_AT_ERA_END, playerId, era);
    return loss ? loss->getAntiqueLeader() : 0;
}

int Journal::getPlayerAntiqueWonder(const std::string& playerId, int era) const {
    const JournalAction* loss = findLoss(WONDER_LOST_AT_ERA_END, playerId, era);
    return loss ? loss->getAntiqueWonder() : 0;
}

std::vector<int> Journal::getPlayerAntiquePacts(const std::string& playerId, int era) const {
    const JournalAction* loss = findLoss(PACTS_LOST_AT_ERA_END, playerId, era);
    return loss ? loss->getAntiquePacts() : std::vector<int>();
}

std::vector<int> Journal::getPlayerAntiqueCivilCards(const std::string& playerId, int era) const {
    const JournalAction* loss = findLoss(CIVIL_CARDS_LOST_AT_ERA_END, playerId, era);
    return loss ? loss->getAntiqueCivilCards() : std::vector<int>();
}

std::vector<int> Journal::getPlayerAntiqueMilitaryCards(const std::string& playerId, int era) const {
    const JournalAction* loss = findLoss(MILITARY_CARDS_LOST_AT_ERA_END, playerId, era);
    return loss ? loss->getAntiqueMilitaryCards() : std::vector<int>();
}

std::map<std::string, int> Journal::getAllPlayerAntiqueLeaders(int era) const {
    std::map<std::string, int> leaders;
    for (const auto& entry : entries)
        if (entry->getEra() == era && entry->getAction()->getAction() == LEADER_LOST_AT_ERA_END)
            leaders.emplace(entry->getPlayerId(), entry->getAction()->getAntiqueLeader());
    return leaders;
}

std::map<std::string, int> Journal::getAllPlayerAntiqueWonders(int era) const {
    std::map<std::string, int> wonders;
    for (const auto& entry : entries)
        if (entry->getEra() == era && entry->getAction()->getAction() == WONDER_LOST_AT_ERA_END)
            wonders.emplace(entry->getPlayerId(), entry->getAction()->getAntiqueWonder());
    return wonders;
}

std::vector<std::string> Journal::getAllPlayersForAntique(int era) const {
    std::vector<std::string> players;
    for (const auto& entry : entries) {
        const int kind = entry->getAction()->getAction();
        // Covers the kinds 64 to 66, so lost cards alone don't put a player on the list. The count
        // keeps out duplicates, as one player can have several losses.
        if (entry->getEra() == era && kind >= LEADER_LOST_AT_ERA_END && kind <= PACTS_LOST_AT_ERA_END &&
            !std::ranges::count(players, entry->getPlayerId()))
            players.push_back(entry->getPlayerId());
    }
    return players;
}

std::map<std::string, std::vector<int>> Journal::getAllPlayerAntiquePacts(int era) const {
    std::map<std::string, std::vector<int>> pacts;
    // A listed player who lost only a leader or a wonder gets an empty list.
    for (const std::string& playerId : getAllPlayersForAntique(era))
        pacts[playerId] = getPlayerAntiquePacts(playerId, era);
    return pacts;
}

std::map<std::string, std::vector<int>> Journal::getAllPlayerAntiqueMilitaryCards(int era) const {
    std::map<std::string, std::vector<int>> cards;
    for (const std::string& playerId : getAllPlayersForAntique(era))
        cards[playerId] = getPlayerAntiqueMilitaryCards(playerId, era);
    return cards;
}

} // namespace zelvane::civ
