/*
 * Checks a match that has been read for contents that rules and screens couldn't cope with, and
 * changes nothing in it. The check for the whole match first looks for a question left open in the
 * wrong phase, then goes through the seats, the world and the journal, and stops at the first
 * failure. Small helpers compare kinds and decks of cards, and a table tells which kinds the moves
 * in the journal may name. Cards named by id are looked up in the global game client, which must
 * therefore know the cards of this match.
 */
#include "game/Plausibility.h"

#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/world/Deck.h"
#include "game/world/PendingAction.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>
#include <cstdlib>
#include <vector>

namespace zelvane::civ {

namespace {

using std::ranges::all_of;
using Kinds = std::vector<int>;

/// Workers, tokens and actions are drawn one by one. No match comes near so many.
constexpr int MOST_PIECES = 100;
/// The figures of a civilization that are no pieces, and grow as far as the match takes them.
constexpr int AMOUNTS[] = {Stat::RESOURCE, Stat::FOOD, Stat::ATTACK, Stat::CULTURE, Stat::SCIENCE};

// Cards in their places

bool isOfKind(const Card* card, const Kinds& kinds) {
    // A missing card is of no kind, so null fails here, whereas `areOfDeck` lets it pass as a gap.
    return card && std::ranges::count(kinds, card->getKind());
}

// Colonies are drawn among the events, so both kinds are allowed. An empty pile passes.
bool areEvents(const std::vector<Card*>& cards) {
    return all_of(cards, [](const Card* card) {
        return isOfKind(card, {Card::KIND_EVENT, Card::KIND_COLONY});
    });
}

/// The card row has gaps.
template <class Cards>
bool areOfDeck(const Cards& cards, int deckType) {
    return all_of(cards, [=](const Card* card) { return !card || card->getDeckType() == deckType; });
}

bool holdOnly(const World::Decks& decks, int deckType) {
    return all_of(decks, [=](const auto& deck) { return areOfDeck(deck->getCards(), deckType); });
}

// The hand keeps its cards as pairs, of which the second part is the card.
bool holdsOnly(const Hand& hand, int deckType) {
    return all_of(hand.getCards(), [=](const auto& held) { return held.second->getDeckType() == deckType; });
}

// The graveyard stores ids instead of cards, so its cards are looked up first. The ids must exist,
// since the result is used without a check.
bool isPlausible(const World& world) {
    const auto isMilitary = [](int id) {
        return gameClient->getCardById(id)->getDeckType() == Card::DECK_MILITARY;
    };
    return areOfDeck(world.getTrack()->getCards(), Card::DECK_CIVIL) &&
           holdOnly(world.getCivilDecks(), Card::DECK_CIVIL) &&
           holdOnly(world.getMilitaryDecks(), Card::DECK_MILITARY) &&
           all_of(world.getGraveyard(), isMilitary) && areEvents(world.getPresentEvents()) &&
           areEvents(world.getFutureEvents()) && areEvents(world.getPastEvents());
}

// Seats

bool isPlausible(const Civilization& civilization) {
    // Figures in `AMOUNTS` pass whatever their value. The others may lie between -100 and 100,
    // both included: 100 passes and 101 doesn't.
    const auto canBeShown = [](const Stat& stat) {
        return std::ranges::count(AMOUNTS, stat.getId()) || std::abs(stat.getValue()) <= MOST_PIECES;
    };
    return all_of(civilization.getStats().getStats(), canBeShown) &&
           holdsOnly(*civilization.getCivilHand(), Card::DECK_CIVIL) &&
           holdsOnly(*civilization.getMilitaryHand(), Card::DECK_MILITARY) &&
           areEvents(civilization.getEvents());
}

/// Events put workers on these two. Only missions take them away.
bool knowsWarriorsAndReligion(const Civilization& civilization) {
    return civilization.getMilitaryTechByCardId(Card::ID_WARRIOR) &&
           civilization.getBuildingTechByCardId(Card::ID_RELIGION);
}

// Looking up a player by id must lead back to the same player. If two seats shared an id, the
// lookup could return only one of them, and the other would fail.
bool hasPlausibleSeats(const Match& match) {
    return all_of(match.getPlayers(), [&](const auto& player) {
        const int type = player->getType();
        const bool isKnown = type == Player::LOCAL || type == Player::ONLINE || type == Player::COMPUTER;
        const bool hasOwnId = match.getPlayer(player->getId()) == player.get();
        const Civilization& civilization = *player->getCivilization();
        // Several missions start without Warriors or Religion, so a civilization may lack them in
        // a mission that is played offline. Online, the exception doesn't hold even for a mission.
        return isKnown && hasOwnId && isPlausible(civilization) &&
               (knowsWarriorsAndReligion(civilization) || (match.isMission() && !match.isOnline()));
    });
}

// The journal

/// A card that the record of a move names, and what it can be.
struct NamedCard {
    std::vector<AiActionType> moves;
    // A plain function pointer is enough, because the lambdas that fill it capture nothing.
    int (*getCardId)(const JournalAction& move);
    Kinds kinds;
};

// Lists the rules as rows of moves, the way to read the card id from the record, and the allowed
// kinds. A move may stand in several rows and must then satisfy each: an upgrade names two cards,
// the old and the new one, so it has two rows. A new move that names a card needs a row here, or
// its card goes unchecked.
std::vector<NamedCard> listNamedCards() {
    const auto card = [](const JournalAction& move) { return move.getCardId(); };
    const auto upgrade = [](const JournalAction& move) { return move.getUpgradeToCardId(); };
    const auto leader = [](const JournalAction& move) { return move.getAntiqueLeader(); };
    const auto wonder = [](const JournalAction& move) { return move.getAntiqueWonder(); };
    const Kinds workplace{Card::KIND_PRODUCTION, Card::KIND_URBAN, Card::KIND_MILITARY};
    // What can be taken from the card row: the kinds of the civil deck.
    const Kinds civil{Card::KIND_PRODUCTION, Card::KIND_URBAN,      Card::KIND_MILITARY, Card::KIND_WONDER,
                      Card::KIND_LEADER,     Card::KIND_GOVERNMENT, Card::KIND_CIVIC,    Card::KIND_ACTION};
    // clang-format off
    return {
        {{TAKE_CARD},                                         card,    civil},
        {{PLAY_BUILDING_TECHNOLOGY, PLAY_UNIT_TECHNOLOGY},    card,    workplace},
        {{ADD_BUILDING, ADD_UNIT, USE_MARSHAL},               card,    workplace},
        {{UPGRADE_BUILDING, UPGRADE_UNIT},                    card,    workplace},
        {{UPGRADE_BUILDING, UPGRADE_UNIT},                    upgrade, workplace},
        {{DESTROY_BUILDING, DESTROY_UNIT},                    card,    workplace},
        {{BUILD_WONDER_STAGES},                               card,    {Card::KIND_WONDER}},
        {{PLAY_ACTION_CARD},                                  card,    {Card::KIND_ACTION}},
        {{PLAY_LEADER},                                       card,    {Card::KIND_LEADER}},
        {{PLAY_TACTIC},                                       card,    {Card::KIND_TACTIC}},
        {{PLAY_CIVIC},                                        card,    {Card::KIND_CIVIC}},
        {{PLAY_GOVERNMENT_PEACE, PLAY_GOVERNMENT_REVOLUTION}, card,    {Card::KIND_GOVERNMENT}},
        {{DECLARE_WAR},                                       card,    {Card::KIND_WAR}},
        {{LEADER_LOST_AT_ERA_END},                            leader,  {Card::KIND_LEADER}},
        {{WONDER_LOST_AT_ERA_END},                            wonder,  {Card::KIND_WONDER}},
    };
    // clang-format on
}

/// Null when this match has no such card.
const Card* findCard(int cardId) {
    return gameClient->getCardByCardIdDeckNr(cardId, 1);
}

// A row that doesn't list the move counts as fitting, and its reader isn't called. For
// `UPGRADE_UNIT` the two upgrade rows apply and the rest are passed over; a move that stands in no
// row passes this part without a look at its card.
bool isPlausible(const JournalAction& move) {
    // Built at the first call and kept, since a journal can have many entries.
    static const std::vector<NamedCard> NAMED_CARDS = listNamedCards();
    const auto fits = [&](const NamedCard& named) {
        return !std::ranges::count(named.moves, move.getAction()) ||
               isOfKind(findCard(named.getCardId(move)), named.kinds);
    };
    const auto isPact = [](int cardId) { return isOfKind(findCard(cardId), {Card::KIND_PACT}); };
    const PendingAction* answered = move.getPendingAction();
    // Lost pacts must be pacts, but lost civil and military cards need only exist: `findCard`
    // itself serves as the test, and its null counts as false.
    return all_of(NAMED_CARDS, fits) && (!answered || answered->hasFittingCard()) &&
           all_of(move.getAntiquePacts(), isPact) && all_of(move.getAntiqueCivilCards(), findCard) &&
           all_of(move.getAntiqueMilitaryCards(), findCard);
}

bool isPlausible(const Journal& journal) {
    return all_of(journal.getEntries(), [](const auto& entry) { return isPlausible(*entry->getAction()); });
}

} // namespace

bool isPlausible(const Match& match) {
    // Only politics asks for answers, but a match that is called off in the middle of it keeps its question.
    const bool waitsInVain =
        match.getWorld()->getPendingAction() && match.getPhase() == Match::MAIN_PHASE && !match.isEnded();
    // The order matters for speed only, with the journal, which grows with the match, at the end.
    return !waitsInVain && hasPlausibleSeats(match) && isPlausible(*match.getWorld()) &&
           isPlausible(*match.getJournal());
}

} // namespace zelvane::civ
