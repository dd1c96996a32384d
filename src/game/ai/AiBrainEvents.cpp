// Which event or colony a computer player prepares next.
#include "game/ai/AiBrain.h"
#include "game/component/Card.h"
#include "game/component/EventFamilies.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// Events that do everybody some good.
constexpr int HARMLESS_EVENTS[] = {
    Card::ID_CULTURAL_INFLUENCE,
    Card::ID_GOOD_HARVEST,
    Card::ID_NEW_DEPOSITS,
    Card::ID_ECONOMIC_PROGRESS,
    Card::ID_POPULARIZATION_OF_SCIENCE,
};

bool contains(const auto& cardIds, int cardId) {
    return std::ranges::find(cardIds, cardId) != std::end(cardIds);
}

/// The first two of many are ahead.
bool isLeading(const Match& match, int seat, int stat) {
    // With two players just first place counts, since a limit of 2 would make both of them
    // leaders.
    return match.getCivilizationPlace(seat, stat) <= (match.getPlayersCount() > 2 ? 2 : 1);
}

/// Whether the civilization has an old wonder whose end it can bear.
bool canLoseWonder(const Civilization& civilization) {
    constexpr int happinessOfGardens = 2;
    constexpr int happinessOfWall = 1;
    const auto has = [&](int wonder) { return civilization.hasWonder(wonder, true); };
    // What is left above the required level: a happiness of 5 against a need of 3 leaves 2. That
    // is enough to do without the gardens, which ask for 2, or the wall, which asks for 1.
    const int spareHappiness =
        civilization.getStatsCounted().getHappy() - civilization.getRequiredHappinessLevel();
    // The first four wonders suffice whatever the happiness. Otherwise the gardens decide if the
    // player has them, and the wall is looked at just when it doesn't: with both and a spare of 1
    // the answer is false.
    return civilization.hasWonder(Card::ID_PYRAMIDS, false) || has(Card::ID_COLOSSUS) ||
           has(Card::ID_LIBRARY_OF_ALEXANDRIA) || has(Card::ID_UNIVERSITAS_CAROLINA) ||
           (has(Card::ID_HANGING_GARDENS) ? spareHappiness >= happinessOfGardens
                                          : has(Card::ID_GREAT_WALL) && spareHappiness >= happinessOfWall);
}

/// The impact that gives the player most and nobody else more.
int findBestImpact(const std::vector<int>& events, const Match& match, const Civilization& civilization) {
    int best = AiBrain::NO_EVENT;
    // Starting at 0 means that an impact worth nothing or less to the player is never picked, and
    // NO_EVENT comes back if none is worth more.
    int mostPoints = 0;
    for (const int event : events) {
        if (!isImpact(event))
            continue;
        const int points = civilization.getPointsFromImpact(event);
        // The player is among those compared, which changes nothing because its own points equal
        // the limit. With 6 points for the player, rivals at 6 and 4 let the impact through and a
        // rival at 7 rules it out.
        const bool isBestForPlayer = std::ranges::all_of(match.getPlayers(), [&](const auto& player) {
            return player->getCivilization()->getPointsFromImpact(event) <= points;
        });
        if (points > mostPoints && isBestForPlayer) {
            best = event;
            mostPoints = points;
        }
    }
    return best;
}

} // namespace

// Works down a list of priorities, in which some steps end the search even when they find nothing.
// doPoliticalPhase stores the answer in bestEventCardId before its loop, and getActionProfitStatic
// then rates the seeding of that card at SEEDING_PROFIT and of others at UNWANTED.
int AiBrain::findBestEvent() const {
    const Match& match = *getMatch();
    const Civilization& civilization = *getCivilization();
    const std::vector<int> cards = civilization.getMilitaryHand()->getEventsColoniesCards();
    const auto findFirst = [&cards](auto isWanted) {
        const auto found = std::ranges::find_if(cards, isWanted);
        return found == cards.end() ? NO_EVENT : *found;
    };

    // This card settles the matter while it is in the hand: if the loss can't be borne, nothing
    // else is prepared either.
    if (contains(cards, Card::ID_RAVAGES_OF_TIME))
        return canLoseWonder(civilization) ? Card::ID_RAVAGES_OF_TIME : NO_EVENT;
    if (isLeading(match, seat, Stat::ATTACK))
        if (const int event = findFirst(isDecidedByStrength); event != NO_EVENT)
            return event;
    // One impact in the hand is enough to end the search here, even if findBestImpact rejects them
    // all and returns NO_EVENT.
    if (findFirst(isImpact) != NO_EVENT)
        return findBestImpact(cards, match, civilization);

    // Only the first of these that the hand holds is considered.
    const bool isContent = civilization.getDiscontentWorkers() == 0;
    const bool isPoorest = match.getCivilizationPlace(seat, Stat::CULTURE) == match.getPlayersCount();
    const Card* leader = civilization.getLeader();
    const struct {
        int event;
        bool isWelcome;
    } opportunities[] = {
        {Card::ID_IMMIGRATION, isLeading(match, seat, Stat::HAPPY)},
        {Card::ID_PESTILENCE, true},
        {Card::ID_REBELLION, isContent},
        {Card::ID_EMIGRATION, isContent},
        {Card::ID_CIVIL_UNREST, isContent},
        {Card::ID_RATS, !civilization.isPoorFood()},
        {Card::ID_NATIONAL_PRIDE, isLeading(match, seat, Stat::CULTURE)},
        {Card::ID_TERRORISM, isPoorest},
        {Card::ID_ICONOCLASM, leader && leader->getEra() == match.getWorld()->getCurrentEra()},
    };
    // The order of the rows is the priority. A hand with immigration and pestilence stops at
    // immigration; if that isn't welcome, pestilence is passed over too and the search moves on to
    // colonies.
    const auto opportunity = std::ranges::find_if(
        opportunities, [&cards](const auto& candidate) { return contains(cards, candidate.event); });
    if (opportunity != std::end(opportunities) && opportunity->isWelcome)
        return opportunity->event;

    const int colony = findFirst([](int cardId) { return Card(cardId).getType() == Card::TYPE_COLONY; });
    // Without navigation above 0 or a defence card a colony is passed over, and the harmless
    // events get their turn.
    const bool canSettle = civilization.getStatsCounted().getNavigation() > 0 ||
                           civilization.getMilitaryHand()->hasDefenseCards();
    if (colony != NO_EVENT && canSettle)
        return colony;
    // The order of the hand decides here, not that of HARMLESS_EVENTS.
    return findFirst([](int cardId) { return contains(HARMLESS_EVENTS, cardId); });
}

} // namespace zelvane::civ
