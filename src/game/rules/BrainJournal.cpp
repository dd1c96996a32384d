// How a move that was carried out is counted, written into the journal and rewarded.
#include "framework/AndroidHelper.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/MatchHost.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/AttackPrice.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>
#include <array>
#include <climits>

namespace zelvane::civ {

namespace {

/// Which field of the journal a value of the move record fills.
template <class Value>
struct JournalField {
    // The key under which the value stands in the record.
    int key;
    // The setter must take exactly Value, which is why numbers, flags and lists need a table each.
    void (JournalAction::*set)(Value);
};

// A key with no row in this table or the two below never reaches the journal, so a new option of a
// move needs a row as well as a setter.
constexpr JournalField<int> NUMBERS[] = {
    {Brain::ACTION_PERFORMED_ACTION, &JournalAction::setAction},
    {Brain::ACTION_CIVIL_ACTIONS, &JournalAction::setCivilActionsUsed},
    {Brain::ACTION_MILITARY_ACTIONS, &JournalAction::setMilitaryActionsUsed},
    {Brain::ACTION_RESOURCE_COST, &JournalAction::setResourceCost},
    {Brain::ACTION_SCIENCE_COST, &JournalAction::setScienceCost},
    {Brain::ACTION_FOOD_COST, &JournalAction::setFoodCost},
    {Brain::ACTION_STAGES_BUILT, &JournalAction::setStagesToBuild},
    {Brain::ACTION_UPGRADE_FROM, &JournalAction::setUpgradeFrom},
    {Brain::ACTION_UPGRADE_TO, &JournalAction::setUpgradeTo},
    {Brain::ACTION_UPGRADE_TO_CARD_ID, &JournalAction::setUpgradeToCardId},
    {Brain::ACTION_WITH_ACTION_CARD, &JournalAction::setActionCardId},
    {Brain::ACTION_CARD_ID, &JournalAction::setCardId},
    {Brain::ACTION_BONUS_STAT, &JournalAction::setBonusStat},
    {Brain::ACTION_BONUS_VALUE, &JournalAction::setBonusValue},
    {Brain::ACTION_CORRUPTION, &JournalAction::setCorruption},
    {Brain::ACTION_CONSUMPTION, &JournalAction::setConsumption},
    {Brain::ACTION_HUNGER, &JournalAction::setHunger},
    {Brain::ACTION_ANTIQUE_LEADER, &JournalAction::setAntiqueLeader},
    {Brain::ACTION_ANTIQUE_WONDER, &JournalAction::setAntiqueWonder},
    {Brain::ACTION_ATTACKER_POS, &JournalAction::setAttackerPos},
    {Brain::ACTION_DEFENDER_POS, &JournalAction::setDefenderPos},
    {Brain::ACTION_WINNER_1, &JournalAction::setWinner1Pos},
    {Brain::ACTION_WINNER_2, &JournalAction::setWinner2Pos},
    {Brain::ACTION_WINNER_3, &JournalAction::setWinner3Pos},
    {Brain::ACTION_WINNER_4, &JournalAction::setWinner4Pos},
    {Brain::ACTION_GIVE_UP, &JournalAction::setGiveUpPos},
};

// The record holds numbers, which become flags on the way: 1 sets true, and a 0 that is present
// sets false.
constexpr JournalField<bool> FLAGS[] = {
    {Brain::ACTION_WORKER_ADDED, &JournalAction::setContentWorker},
    {Brain::ACTION_WONDER_COMPLETE, &JournalAction::setWonderComplete},
    {Brain::ACTION_NEW_WORKER, &JournalAction::setNewWorker},
    {Brain::ACTION_REVOLUTION_BY_SOLDIERS, &JournalAction::setRevolutionBySoldiers},
    {Brain::ACTION_GOVERNMENT_REVOLUTION, &JournalAction::setGovernmentRevolution},
    {Brain::ACTION_FOR_UNITS, &JournalAction::setForUnits},
    {Brain::ACTION_REVOLUTION, &JournalAction::setRevolution},
    {Brain::ACTION_PACT_RESOURCE, &JournalAction::setPactResource},
};

// These are looked up in LostCards, not in the move record.
constexpr JournalField<std::vector<int>> CARD_LISTS[] = {
    {Brain::ACTION_ANTIQUE_PACTS, &JournalAction::setAntiquePacts},
    {Brain::ACTION_ANTIQUE_CIVIL_CARDS, &JournalAction::setAntiqueCivilCards},
    {Brain::ACTION_ANTIQUE_MILITARY_CARDS, &JournalAction::setAntiqueMilitaryCards},
};

template <class Fields, class Record>
void fill(JournalAction& action, const Fields& fields, const Record& record) {
    // A key that is absent leaves the field as JournalAction::create made it, so a move names only
    // what concerns it.
    for (const auto& field : fields)
        if (const auto found = record.find(field.key); found != record.end())
            (action.*field.set)(found->second);
}

/// Years that a civil action takes with 2, 3 and 4 seats, until the calendar reaches the given year.
struct CalendarPeriod {
    // Exclusive: the year 500 already belongs to the next period.
    int end;
    // Indexed by the number of seats less 2.
    std::array<int, 3> steps;
};
// The rows must stay in rising order, as the first whose end lies ahead is taken. INT_MAX in the
// last makes sure that one is found.
constexpr CalendarPeriod CALENDAR[] = {
    {0, {1000, 400, 200}}, {500, {25, 20, 14}}, {1000, {22, 18, 12}},
    {1500, {16, 12, 10}},  {1900, {14, 10, 7}}, {INT_MAX, {8, 5, 4}},
};
// Years for a civil action of the very first entry, whatever the number of seats.
constexpr int FIRST_STEP = 2000;
/// The last of four seats takes so many cards in its first turn that the calendar would leave antiquity.
constexpr int STEP_OF_FOURTH_SEAT = 50;

} // namespace

int Brain::getOption(const MoveRecord& move, int key, int otherwise) {
    // A recorded 0 comes back as 0; the fallback is for a missing key alone.
    const auto found = move.find(key);
    return found == move.end() ? otherwise : found->second;
}

int Brain::getCurrentYear(int lastYear, int civilActions) const {
    const Match* match = gameClient->getMatch();
    const int seats = match->getPlayersCount();
    int step = FIRST_STEP;
    // That mission opens with a revolution, whose actions would otherwise lead to the year 6000.
    if (lastYear != Journal::FIRST_YEAR || match->isMission(MISSION_GOVERNMENTS)) {
        // The period is chosen by the year before the move, even if the move leads out of it. From
        // 480 with three seats, 2 actions take 20 years each and lead to 520.
        const auto period = std::ranges::find_if(
            CALENDAR, [=](const CalendarPeriod& period) { return lastYear < period.end; });
        // With four seats the last step counts, with three the middle one, and with any other
        // number the first.
        step = period->steps[seats == 4 ? 2 : seats == 3 ? 1 : 0];
        // Seen from the year -600, 3 actions at 200 years would reach 0; at 50 they lead to -450.
        if (lastYear < 0 && seats == 4 && match->getRoundNumber() == 0 && match->getTurnNumber() == seats - 1)
            step = STEP_OF_FOURTH_SEAT;
    }
    // An event can leave a civilization with fewer than no actions, but the calendar never runs backwards.
    return lastYear + std::max(civilActions, 0) * step;
}

// ---- Moves ----

void Brain::onActionTaken(const MoveRecord& move) {
    Match* match = gameClient->getMatch();
    // Raised before the entry is written, because appendToJournal copies the number from the
    // match.
    match->setActionNumber(match->getActionNumber() + 1);
    // The move is credited to the current player, so this form suits only moves made in one's own
    // turn.
    saveJournalEntry(move, {}, match->getCurrentPlayer()->getId());
    unlockAchievements(move);
    // Strength is looked at after every move, whatever its kind, because many of them can change
    // it.
    rewardStrength();
    // Last, so that the snapshot holds all that the move has changed.
    if (MatchHost* host = gameClient->getGameScene())
        host->addTurnAction();
}

// Writes the entry and nothing more: no new action number, no achievements, no snapshot. It serves
// moves that lost cards or that have to name their player.
void Brain::onActionTaken(const MoveRecord& move, const LostCards& lostCards, const std::string& playerId) {
    saveJournalEntry(move, lostCards, playerId);
}

void Brain::onActionTaken(PendingAction* action, Occasion occasion) {
    Match* match = gameClient->getMatch();
    // Closing a decision counts as an action of its own, with its own number in the journal.
    match->setActionNumber(match->getActionNumber() + 1);
    saveJournalEntry(action, occasion);
    rewardStrength();

    // There may be no winner, which the null check below covers.
    const Player* settler = match->getPlayer(action->getWinnerId());
    // What follows is for a colony that somebody has won.
    if (action->getStatus() != PendingAction::COLONY_CLOSED || !settler)
        return;
    const Stats& bonuses = action->getCard()->getBonuses();
    // A colony without storage or population passes 0, which advance ignores.
    advance(settler, Achievements::ACH_PACZKI, bonuses.getStorageBonus());
    advance(settler, Achievements::ACH_COLONIZER_2, 1);
    advance(settler, Achievements::ACH_50_CITIZENS, bonuses.getPopulationBonus());
    // Everyone but the settler is counted as having lost this colony, whether they bid for it or
    // not.
    for (const auto& player : match->getPlayers())
        if (player != settler)
            player->getCivilization()->setLostColonies(player->getCivilization()->getLostColonies() + 1);
}

// ---- The journal ----

void Brain::saveJournalEntry(const MoveRecord& move, const LostCards& lostCards,
                             const std::string& playerId) {
    auto action = JournalAction::create();
    fill(*action, NUMBERS, move);
    fill(*action, FLAGS, move);
    fill(*action, CARD_LISTS, lostCards);
    // The civil actions are used twice: as a field of the entry and to move the calendar. A move
    // that names none leaves the year alone.
    appendToJournal(std::move(action), playerId, getOption(move, ACTION_CIVIL_ACTIONS, 0));
}

void Brain::saveJournalEntry(PendingAction* closed, Occasion occasion) {
    auto action = JournalAction::create();
    action->setAction(occasion == AT_MATCH_END ? EVENT_AT_MATCH_END : PENDING_ACTION_CLOSED);
    action->setPendingAction(closed);
    // At the end of the match nobody spends actions on an event, so none are recorded.
    if (occasion == DURING_MATCH) {
        const int kind = closed->getCard()->getKind();
        const bool isAttack = kind == Card::KIND_AGGRESSION || kind == Card::KIND_WAR;
        const Player* target = gameClient->getMatch()->getPlayer(closed->getReceiver());
        // The target is dereferenced for aggressions and wars alone; other cards may have no
        // receiver.
        action->setMilitaryActionsUsed(isAttack ? getPaidAttackPrice(*closed, *target->getCivilization())
                                                : ACTIONS_PER_CARD);
    }
    // The entry belongs to the one who played the card, not to whoever answered last, and no years
    // pass.
    appendToJournal(std::move(action), closed->getOwner(), 0);
}

void Brain::appendToJournal(engine::RefPtr<JournalAction> action, const std::string& playerId,
                            int civilActions) {
    // Everything but the action, player and civil actions is read from the match as it stands now,
    // so callers must write the entry before the turn or phase moves on.
    const Match* match = gameClient->getMatch();
    Journal* journal = match->getJournal();
    auto entry = Entry::create();
    entry->setAction(std::move(action));
    entry->setActionNumber(match->getActionNumber());
    entry->setTurnNumber(match->getTurnNumber());
    entry->setRoundNumber(match->getRoundNumber());
    entry->setPhase(match->getPhase());
    entry->setPlayerId(playerId);
    entry->setEra(match->getWorld()->getCurrentEra());
    // Each year builds on the last one in the journal, so entries have to be appended in the order
    // of play.
    entry->setYear(getCurrentYear(journal->getLastYear(), civilActions));
    journal->getEntriesRef().push_back(std::move(entry));
}

// ---- Achievements ----

bool Brain::canUnlockAchievement(const Player* player) const {
    // Null is allowed and means no, so callers may pass on the result of a search for a player.
    return player && gameClient->getMatch()->isPersonOnThisDevice(player);
}

void Brain::unlock(const Player* player, const char* achievement) const {
    if (canUnlockAchievement(player))
        AndroidHelper::unlock(achievement);
}

void Brain::advance(const Player* player, const char* achievement, int steps) const {
    // Most cards that could advance an achievement give nothing towards it.
    if (steps > 0 && canUnlockAchievement(player))
        AndroidHelper::increment(achievement, steps);
}

/// Also a pact or an event in somebody else's turn can make a civilization that strong.
void Brain::rewardStrength() const {
    // Looks at the totals of every player, while unlock leaves out those who don't play on this
    // device.
    for (const auto& player : gameClient->getMatch()->getPlayers())
        if (player->getCivilization()->getStatsCounted().getAttack() >= Civilization::HIGHEST_ATTACK)
            unlock(player.get(), Achievements::ACH_STRONGMAN);
}

void Brain::unlockAchievements(const MoveRecord& move) {
    const Player* player = gameClient->getMatch()->getCurrentPlayer();
    if (!canUnlockAchievement(player))
        return;
    // The fallback -1 stands for a record without a kind of move.
    const int kind = getOption(move, ACTION_PERFORMED_ACTION, -1);
    if (kind == PLAY_CIVIC) {
        // Built from the number alone, as the record holds no card, just to read its type and
        // bonuses.
        const Card card(getOption(move, ACTION_CARD_ID, -1));
        if (card.getType() == Card::TYPE_SPEC_LAW)
            advance(player, Achievements::ACH_PACZKI, card.getBonuses().getStorageBonus());
    } else if (kind == BUILD_WONDER_STAGES) {
        // One counter for each era from 0 to 3; at() throws if a card has an era beyond them.
        std::array<int, 4> wondersByEra{};
        for (const auto& wonder : player->getCivilization()->getWonders())
            if (wonder->isWonderComplete())
                ++wondersByEra.at(wonder->getCard()->getEra());
        // No zero left means a finished wonder in every era. With {1, 1, 1, 2} both achievements
        // are unlocked, with {2, 0, 1, 2} just the second.
        if (!std::ranges::count(wondersByEra, 0))
            AndroidHelper::unlock(Achievements::ACH_BUILDER);
        if (wondersByEra.back() > 1)
            AndroidHelper::unlock(Achievements::ACH_BUILDER_2);
    }
}

} // namespace zelvane::civ
