/*
 * Lays out whom an event or a pact concerns, with avatars, arrows and the lines that EventEffects
 * describes. For an event, findPick decides the way: a card in PICKS shows the seats that hold
 * results, any other card goes through the seats of the match. Both ways sort the seats by rank
 * before they choose between one large avatar and rows, as the order decides who stands on top.
 * Pacts take a path of their own, with the two parties side by side. The seats are looked up in
 * the current match of gameClient, so the action has to belong to that match.
 */
#include "dialogs/event/OutcomePanels.h"

#include "dialogs/event/EventEffects.h"
#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/PendingAction.h"
#include "view/kit/Backdrops.h"
#include "view/kit/TextStat.h"
#include "view/pictures/PlayerAvatar.h"

#include <algorithm>
#include <functional>

namespace zelvane::civ {

using engine::Node;

namespace {

// ---- Events that pick civilizations ----

/// What decides who is picked: where the action keeps it, and whose icon it has.
struct Measure {
    // The key in the action's results. The stat below is a separate numbering that only selects
    // how the figure is written, so the two can't be swapped.
    int result;
    int stat;
};
constexpr Measure STRENGTH{PendingAction::RESULT_ATTACK, Stat::ATTACK};
constexpr Measure CULTURE{PendingAction::RESULT_CULTURE, Stat::CULTURE};
constexpr Measure HAPPINESS{PendingAction::RESULT_HAPPY, Stat::HAPPY};

constexpr const char* MOST = "civ/up.png";
constexpr const char* LEAST = "civ/down.png";

/// The rules pick one civilization or two; the second arrow is that of the second.
struct Pick {
    // A card with a row here is shown by addPicked, one without by addEverybody.
    int cardId;
    Measure measure;
    const char* firstArrow;
    // If null, one civilization is shown, even when more seats hold results.
    const char* secondArrow = nullptr;
};
// clang-format off
constexpr Pick PICKS[] = {
    {Card::ID_BARBARIANS,               CULTURE,  MOST},
    {Card::ID_BORDER_CONFLICT,          STRENGTH, MOST,  LEAST},
    {Card::ID_CRUSADES,                 STRENGTH, MOST,  LEAST},
    {Card::ID_FORAY,                    STRENGTH, MOST,  MOST},
    {Card::ID_RAIDERS,                  STRENGTH, LEAST, LEAST},
    {Card::ID_REIGN_OF_TERROR,          STRENGTH, LEAST},
    {Card::ID_UNCERTAIN_BORDERS,        STRENGTH, MOST,  LEAST},
    {Card::ID_COLD_WAR,                 STRENGTH, MOST,  MOST},
    {Card::ID_CRIME_WAVE,               STRENGTH, LEAST, LEAST},
    {Card::ID_INDEPENDENCE_DECLARATION, STRENGTH, LEAST},
    {Card::ID_INTERNATIONAL_AGREEMENT,  STRENGTH, MOST},
    {Card::ID_NATIONAL_PRIDE,           CULTURE,  MOST},
    {Card::ID_REFUGEES,                 STRENGTH, MOST,  LEAST},
};
// clang-format on
/// Unless several are equally happy.
constexpr Pick IMMIGRATION{Card::ID_IMMIGRATION, HAPPINESS, MOST};

// The pointer leads into the constexpr table, so it stays valid. Null means that the event isn't
// one that picks.
const Pick* findPick(const Card& event) {
    const auto pick = std::ranges::find(PICKS, event.getCardId(), &Pick::cardId);
    return pick == std::end(PICKS) ? nullptr : pick;
}

// ---- Places ----

// In a row, from its avatar
constexpr Place ROW_AVATAR{.scale = 0.6f, .z = 5};
// The effect lies to the right of the avatar, and its width is limited so that long words stay
// within the row.
constexpr Place ROW_EFFECT{.at = {100, 0}, .scale = 0.9f, .z = 2};
constexpr float ROW_EFFECT_WIDTH = 114;
constexpr Place ROW_LIGHT{.at = {84, 0}};
constexpr float ROW_LIGHT_STRETCH = 1.3f;
constexpr float ROW_LINE_X = 60;
constexpr float ROW_LINE_LENGTH = 0.65f;

// The rows go down from the first by the pitch. Four rows of 90 start at 410 and end at 410 - 3 *
// 90 = 140.
struct Rows {
    engine::Point first;
    float pitch;
};
/// By their number.
constexpr Rows ROWS[Match::MAX_PLAYERS] = {
    {{90, 255}, 110}, {{90, 320}, 110}, {{90, 382}, 110}, {{90, 410}, 90}};
// The two rows stand at 330 and 220, so their middle is 275, which is also the middle between the
// arrows at 415 and 135.
constexpr Rows COMPARED_ROWS{{90, 330}, 110};
constexpr Place UPPER_ARROW{.at = {142, 415}};
constexpr Place LOWER_ARROW{.at = {142, 135}};
// Counted from the arrow's picture, not from the panel.
constexpr Place ON_ARROW{.at = {118, 30}, .scale = 0.9f};
constexpr float ON_ARROW_WIDTH = 92;

constexpr Place ONLY_ARROW{.at = {150, 400}};
constexpr Place ONLY_AVATAR{.at = {150, 275}, .z = 5};
constexpr Place ONLY_EFFECT{.at = {150, 148}, .z = 2};
constexpr float ONLY_EFFECT_WIDTH = 200;

constexpr Place PACT_TITLE{.at = {172, 380}};
constexpr Place PARTIES[] = {{.at = {105, 225}, .scale = 0.7f}, {.at = {240, 225}, .scale = 0.7f}};
// Lifts the avatars when the letters are shown.
constexpr engine::Point WITH_SIDES{0, 15};
constexpr Place SIDE_LETTERS[] = {{.at = {105, 315}, .scale = 1.6f}, {.at = {240, 315}, .scale = 1.6f}};

// ---- Events ----

void addRows(Node& panel, const PendingAction& event, const std::vector<int>& seats, const Rows& rows) {
    Place place{.at = rows.first};
    for (const int seat : seats) {
        Node& row = *addGroup(panel, place);
        addAvatar(row, seat, ROW_AVATAR);
        addEffect(row, describeEffect(event, seat), ROW_EFFECT, ROW_EFFECT_WIDTH);
        if (seat == event.getFirstPlayerPos())
            addPicture(row, "civ/selected_bg.png", ROW_LIGHT)->setScaleX(ROW_LIGHT_STRETCH);
        // The line runs half a pitch above the row, at 55 for a pitch of 110, and so parts it from
        // the one before. The first row has none above it. It is recognized by its seat, so no
        // seat may occur twice.
        if (seat != seats.front())
            addLine(row, ROW_LINE_LENGTH, {.at = {ROW_LINE_X, rows.pitch / 2}});
        place = place.movedBy({0, -rows.pitch});
    }
}

void addArrow(Node& panel, const char* arrow, const PendingAction& event, int seat, Measure measure,
              const Place& place) {
    const std::string figure = TextStat::describe(event.getResult(seat, measure.result), measure.stat);
    // The figure becomes a child of the arrow and moves with it.
    shrinkToWidth(*addNumber(*addPicture(panel, arrow, place), figure, ON_ARROW), ON_ARROW_WIDTH);
}

void addOnlyCivilization(Node& panel, const PendingAction& event, int seat, const Pick& pick) {
    addArrow(panel, pick.firstArrow, event, seat, pick.measure, ONLY_ARROW);
    addAvatar(panel, seat, ONLY_AVATAR);
    addEffect(panel, describeEffect(event, seat), ONLY_EFFECT, ONLY_EFFECT_WIDTH);
}

// Expects the better ranked seat first: it gets the first arrow and the upper row, the other the
// lower row and the second arrow.
void addComparison(Node& panel, const PendingAction& event, int first, int second, const Pick& pick) {
    addArrow(panel, pick.firstArrow, event, first, pick.measure, UPPER_ARROW);
    addRows(panel, event, {first, second}, COMPARED_ROWS);
    addArrow(panel, pick.secondArrow, event, second, pick.measure, LOWER_ARROW);
}

/// Those that the event has ranked come first, the best one on top.
void sortByRank(std::vector<int>& seats, const PendingAction& event) {
    // A seat without a rank counts as -1 and sinks to the end. Ranks of -1, 2 and 1 for seats 0, 1
    // and 2 give the order 1, 2, 0. The sort is stable, so equal seats keep their order.
    std::ranges::stable_sort(seats, std::greater(), [&](int seat) {
        return event.getResult(seat, PendingAction::RESULT_PLAYER_POSITION);
    });
}

void addPicked(Node& panel, const PendingAction& event, const Pick& pick) {
    std::vector<int> seats;
    // Only seats that the action holds results for; the others aren't part of this event.
    for (const auto& [seat, results] : event.getResult())
        seats.push_back(seat);
    sortByRank(seats, event);
    // Takes both a second seat and a second arrow. If the rules found only one civilization, it is
    // shown alone with the first arrow, and without any results the panel stays empty.
    if (seats.size() > 1 && pick.secondArrow)
        addComparison(panel, event, seats[0], seats[1], pick);
    else if (!seats.empty())
        addOnlyCivilization(panel, event, seats[0], pick);
}

void addEverybody(Node& panel, const PendingAction& event) {
    // This card concerns only the seats that the action has ranked, not the whole match.
    const bool isForHappiest = event.getCard()->getCardId() == IMMIGRATION.cardId;
    std::vector<int> seats;
    std::vector<int> departed;
    // Players who have left are kept apart and shown only if nobody else remains.
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat)
        if (!isForHappiest || event.hasResult(seat, PendingAction::RESULT_PLAYER_POSITION))
            (gameClient->getMatch()->getPlayer(seat)->isPlaying() ? seats : departed).push_back(seat);
    // All whom the immigrants came to may have left since.
    if (seats.empty())
        seats = departed;
    // The terrorist stands above his victims.
    sortByRank(seats, event);
    // A single happiest civilization is shown large with its arrow. Several share the ordinary
    // rows, where no arrow is drawn.
    if (isForHappiest && seats.size() == 1)
        addOnlyCivilization(panel, event, seats[0], IMMIGRATION);
    else if (!seats.empty())
        addRows(panel, event, seats, ROWS[seats.size() - 1]);
}

// ---- Pacts ----

const char* getPactTitle(const PendingAction& pact) {
    // While the pact is on offer the response isn't looked at. Afterwards everything but an
    // acceptance counts as a rejection.
    if (pact.getStatus() == PendingAction::PACT_OFFERED)
        return "PACT_OFFERED";
    return pact.getResponse() == PendingAction::PACT_ACCEPTED ? "PACT_ACCEPTED" : "PACT_REJECTED";
}

} // namespace

// False for immigration too, although it may single out one civilization, because its Pick isn't
// in the table.
bool picksCivilizations(const Card& event) {
    return findPick(event) != nullptr;
}

void addEventOutcome(Node& panel, const PendingAction& event) {
    if (const Pick* pick = findPick(*event.getCard()))
        addPicked(panel, event, *pick);
    else
        addEverybody(panel, event);
}

void addPactOutcome(Node& panel, const PendingAction& pact) {
    const Match& match = *gameClient->getMatch();
    const bool hasSides = pact.getCard()->isPactWithAB();
    int seats[] = {match.getPlayerPos(pact.getOwner()), match.getPlayerPos(pact.getReceiver())};
    // Puts side A first, so that the index serves for both the place and the letter. If the owner
    // in seat 2 isn't A and the receiver sits in 0, the order becomes 0, 2. Without sides the
    // owner stays on the left.
    if (hasSides && !pact.getCivA())
        std::swap(seats[0], seats[1]);
    addText(panel, __(getPactTitle(pact)), PACT_TITLE);
    for (const int side : {0, 1}) {
        addAvatar(panel, seats[side], hasSides ? PARTIES[side].movedBy(WITH_SIDES) : PARTIES[side]);
        if (hasSides)
            addText(panel, side == 0 ? "A" : "B", SIDE_LETTERS[side]);
    }
}

void addAvatar(Node& parent, int seat, const Place& place) {
    put(parent, PlayerAvatar::create(gameClient->getMatch()->getPlayer(seat)), place);
}

} // namespace zelvane::civ
