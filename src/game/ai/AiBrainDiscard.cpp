// Which cards a computer player gives up when a hand holds more than its limit.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/EventFamilies.h"
#include "game/component/TacticCard.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// A hand that shrinks to its limit. The wishes come in the order of their urgency: as soon as enough cards
/// are chosen, all later ones change nothing.
class Discard {
public:
    Discard(const Hand& hand, int limit) : excess(hand.getSize() - limit) {
        for (const auto& [position, card] : hand.getCards())
            cards.push_back(card);
    }

    bool isDone() const { return excess <= 0; }
    const std::vector<int>& getChosen() const { return chosen; }
    /// The cards of a type that are still held.
    std::vector<Card*> getCards(int type) const {
        std::vector<Card*> held;
        std::ranges::copy_if(cards, std::back_inserter(held),
                             [type](const Card* card) { return card->getType() == type; });
        return held;
    }

    void take(const Card* card) {
        if (isDone() || std::erase(cards, card) == 0)
            return;
        chosen.push_back(card->getId());
        --excess;
    }
    void take(const std::vector<Card*>& unwanted) {
        for (const Card* card : unwanted)
            take(card);
    }
    template <class Condition>
    void take(const std::vector<Card*>& candidates, Condition isUnwanted) {
        for (Card* card : candidates)
            if (!isDone() && isUnwanted(card))
                take(card);
    }
    void takeOldest(const std::vector<Card*>& candidates) {
        const auto oldest = std::ranges::min_element(candidates, {}, &Card::getEra);
        if (oldest != candidates.end())
            take(candidates, [era = (*oldest)->getEra()](const Card* card) { return card->getEra() == era; });
    }
    void takeAllBut(const Card* kept, const std::vector<Card*>& candidates) {
        take(candidates, [kept](const Card* card) { return card != kept; });
    }
    void takeAllButFirst(int type) {
        if (const auto candidates = getCards(type); !candidates.empty())
            takeAllBut(candidates.front(), candidates);
    }

private:
    int excess;
    std::vector<Card*> cards;
    std::vector<int> chosen;
};

/// How strong the armies of the tactic would be now.
int getBonus(Civilization& civilization, Card* tactic) {
    TacticCard* const current = civilization.getTactic();
    civilization.setTactic(static_cast<TacticCard*>(tactic));
    const int bonus = civilization.getTacticBonus();
    civilization.setTactic(current);
    return bonus;
}

/// Whether the civilization knows all types of unit that the tactic needs.
bool isWithinReach(const Civilization& civilization, const Card& tactic) {
    return std::ranges::all_of(tactic.getTacticScheme(), [&](const auto& units) {
        return !civilization.getMilitaryTechsByType(units.first, false).empty();
    });
}

/// A tactic in play gives way only to a stronger one.
void takeWeakerTactics(Discard& discard, Civilization& civilization) {
    const int current = civilization.getTacticBonus();
    discard.take(discard.getCards(Card::TYPE_TACTIC),
                 [&](Card* tactic) { return getBonus(civilization, tactic) <= current; });
}

/// Without a tactic in play the best one stays, or those that could become useful.
void takeUselessTactics(Discard& discard, Civilization& civilization) {
    int best = 0;
    std::vector<Card*> kept;
    for (Card* tactic : discard.getCards(Card::TYPE_TACTIC)) {
        const int bonus = getBonus(civilization, tactic);
        if (bonus > best) {
            discard.take(kept);
            kept = {tactic};
            best = bonus;
        } else if (bonus == 0 && (best > 0 || !isWithinReach(civilization, *tactic))) {
            discard.take(tactic);
        } else if (bonus == 0) {
            kept.push_back(tactic);
        }
    }
}

/// The impact event that gives the civilization most, null when none gives anything.
const Card* findBestImpact(const std::vector<Card*>& events, const Civilization& civilization) {
    const Card* best = nullptr;
    int mostPoints = 0;
    for (const Card* event : events) {
        const int points = civilization.getPointsFromImpact(event->getCardId());
        if (event->getEra() == Card::LAST_ERA && points > mostPoints) {
            best = event;
            mostPoints = points;
        }
    }
    return best;
}

} // namespace

std::vector<int> AiBrain::getCardsToDiscardCivil() const {
    const Civilization& civilization = *getCivilization();
    const Hand& hand = *civilization.getCivilHand();
    Discard discard(hand, civilization.getMaxCivilCards());
    std::vector<Card*> cards;
    for (const auto& [position, card] : hand.getCards())
        cards.push_back(card);

    discard.takeOldest(cards);
    discard.take(cards, [](const Card* card) { return card->getType() != Card::TYPE_LEADER; });
    return discard.getChosen();
}

std::vector<int> AiBrain::getCardsToDiscard() const {
    constexpr int lastLevelWithoutWars = 2;
    constexpr int lastLevelWithoutAggressions = 1;
    const Match& match = *getMatch();
    Civilization& civilization = *getCivilization();
    const int seats = match.getPlayersCount();
    const int level = aiPlayer->getDifficult();
    const bool isWeakest = match.getCivilizationPlace(seat, Stat::ATTACK) == seats;
    const bool hasPartners = seats > 2;
    const auto hasNoTarget = [this](Card* card) { return findTarget(card) == NO_TARGET; };

    Discard discard(*civilization.getMilitaryHand(), civilization.getMaxMilitaryCards());
    if (discard.isDone())
        return {};

    // What can't be played.
    discard.take(discard.getCards(Card::TYPE_WAR),
                 [&](Card* war) { return level <= lastLevelWithoutWars || hasNoTarget(war); });
    if (hasPartners)
        discard.take(discard.getCards(Card::TYPE_PACT), hasNoTarget);
    if (civilization.getTactic())
        takeWeakerTactics(discard, civilization);
    else
        takeUselessTactics(discard, civilization);

    // Events that would only help the others.
    const Card* leader = civilization.getLeader();
    const auto takeEvents = [&discard](bool areUnwelcome, auto isAffected) {
        if (areUnwelcome)
            discard.take(discard.getCards(Card::TYPE_EVENT),
                         [&](const Card* event) { return isAffected(event->getCardId()); });
    };
    const auto is = [](int wanted) { return [wanted](int cardId) { return cardId == wanted; }; };
    takeEvents(isWeakest, isDecidedByStrength);
    takeEvents(match.getCivilizationPlace(seat, Stat::CULTURE) == seats, is(Card::ID_NATIONAL_PRIDE));
    takeEvents(civilization.getDiscontentWorkers() != 0, isDecidedByUnrest);
    takeEvents(match.getCivilizationPlace(seat, Stat::HAPPY) != 1, is(Card::ID_IMMIGRATION));
    takeEvents(leader && leader->getEra() < match.getWorld()->getCurrentEra(), is(Card::ID_ICONOCLASM));

    discard.takeOldest(discard.getCards(Card::TYPE_COLONY));
    discard.take(discard.getCards(Card::TYPE_AGGRESSION), [&](Card* aggression) {
        return level <= lastLevelWithoutAggressions || isWeakest || hasNoTarget(aggression);
    });

    // One colony stays when somebody could settle there.
    const bool canSettle =
        civilization.getStatsCounted().getNavigation() != 0 || getWarriorsCount(&civilization) != 0;
    if (canSettle)
        discard.takeAllButFirst(Card::TYPE_COLONY);
    else
        discard.take(discard.getCards(Card::TYPE_COLONY));

    // One event stays, too: the best impact, or any when there is no colony to play.
    discard.takeOldest(discard.getCards(Card::TYPE_EVENT));
    const auto events = discard.getCards(Card::TYPE_EVENT);
    const auto colonies = discard.getCards(Card::TYPE_COLONY);
    if (const Card* impact = findBestImpact(events, civilization)) {
        discard.takeAllBut(impact, events);
        discard.take(colonies);
    } else if (colonies.empty()) {
        discard.takeAllButFirst(Card::TYPE_EVENT);
    } else {
        discard.take(events);
    }

    discard.takeAllButFirst(Card::TYPE_AGGRESSION);
    discard.takeAllButFirst(Card::TYPE_WAR);
    if (hasPartners)
        discard.takeAllButFirst(Card::TYPE_PACT);

    // It takes more than that. The last colony and the last pact stay in any case.
    discard.takeOldest(discard.getCards(Card::TYPE_DEFENSE));
    discard.take(discard.getCards(Card::TYPE_DEFENSE));
    if (!discard.getCards(Card::TYPE_WAR).empty())
        discard.take(discard.getCards(Card::TYPE_AGGRESSION));
    for (const int type : {Card::TYPE_EVENT, Card::TYPE_WAR, Card::TYPE_TACTIC})
        discard.take(discard.getCards(type));
    return discard.getChosen();
}

} // namespace zelvane::civ
