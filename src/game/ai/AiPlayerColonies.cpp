// How a computer player bids for a colony and pays for it.
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/rules/Brain.h"
#include "game/world/PendingAction.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// The unit that is sent first; null when there are neither warriors nor knights.
const CivTechCard* getSettlers(const Civilization& civilization) {
    // Other units don't count here: with neither of these two the player passes in `getMyMaxBid`.
    if (AiBrain::getWarriorsCount(&civilization) > 0)
        return civilization.getMilitaryTechByCardId(Card::ID_WARRIOR);
    if (AiBrain::getKnightsCount(&civilization) > 0)
        return civilization.getMilitaryTechByCardId(Card::ID_KNIGHTS);
    return nullptr;
}

/// What goes to the colony. It costs as little as possible, but always does for the bid.
struct Expedition {
    Expedition(const Civilization& civilization, int bid) : civilization(civilization) {
        // What the cards have to bring. With a bid of 5, navigation 1 and a settler of strength 1,
        // cards for 3 are asked for.
        int left = bid - civilization.getStatsCounted().getNavigation();
        if (const CivTechCard* settlers = getSettlers(civilization)) {
            // One unit goes even when navigation alone would cover the bid.
            units[settlers->getCard()->getId()] = 1;
            left -= settlers->getCard()->getAttackStrength();
        }
        const Hand& hand = *civilization.getMilitaryHand();
        if (left > 0)
            cards = hand.getColonizationCards(left);

        // That choice is rough. Whatever is still missing comes from all that is left.
        for (const int card : hand.getDefenseCardIds())
            if (getNavigation() < bid && !std::ranges::count(cards, card))
                cards.push_back(card);
        // Units come last. The settler is already in `units`, so no more go than the civilization
        // has.
        for (const auto& [technology, count] : civilization.getUnitsIds())
            while (getNavigation() < bid && units[technology] < count)
                ++units[technology];
    }

    // Adds up the whole expedition at each call, which lets the loops above stop at the first card
    // or unit that reaches the bid.
    int getNavigation() const {
        return civilization.getStatsCounted().getNavigation() +
               civilization.getSacrificedCardNavigation(cards) +
               civilization.getSacrificedAttack(units, true);
    }

    const Civilization& civilization;
    Brain::UnitCounts units;
    std::vector<int> cards;
};

} // namespace

// Bidding comes first; once the auction waits for the sacrifice, the highest bid is the price that
// the expedition has to reach.
void AiPlayer::answerColony(PendingAction& auction) {
    const Match* match = gameClient->getMatch();
    Brain* brain = gameClient->getBrain();
    if (auction.isWaitingForSacrifice()) {
        const Expedition expedition(*getCivilization(), auction.getMaxBid());
        brain->resolveLastEventColony(this, expedition.units, expedition.cards);
    } else if (auction.getStatus() == PendingAction::COLONY_BIDDING) {
        constexpr int pass = 0;
        constexpr int lastBidToTop = 1;
        const int highest = auction.getMaxBid();
        // In this mission the player tops a bid of 0 or 1 whatever the colony is worth to it, so
        // it goes to 1 or 2. From 2 on the usual choice counts.
        const bool mustBid = match->isMission(MISSION_EVENTS) && highest <= lastBidToTop;
        // Turns a bid that the rules refuse into a pass.
        if (!brain->resolveLastEventWithBid(this, mustBid ? highest + 1 : getMyMaxBid(&auction)))
            brain->resolveLastEventWithBid(this, pass);
    }
}

// Goes up in single steps: the result is the highest bid plus one, or 0. The limit is what
// navigation, one settler and the bonuses of the military hand reach together; further units are
// left out.
int AiPlayer::getMyMaxBid(const PendingAction* auction) const {
    constexpr int pass = 0;
    constexpr int spareHappiness = 2;
    constexpr int littleScience = 5;
    constexpr std::size_t manyProducers = 5;

    const Match& match = *gameClient->getMatch();
    Civilization& civilization = *getCivilization();
    const CivTechCard* settlers = getSettlers(civilization);
    if (!settlers)
        return pass;
    const int highest = auction->getMaxBid();
    const int withoutCards =
        civilization.getStatsCounted().getNavigation() + settlers->getCard()->getAttackStrength();
    // Equality also means a pass, as the next bid is one higher. With navigation 2, a settler of 1
    // and cards worth 3, a highest bid of 5 can be topped with 6, but 6 can't be topped.
    if (highest >= withoutCards + civilization.getMilitaryHand()->getSumNavigationBonuses(&civilization))
        return pass;

    const bool isFirst = highest == 0;
    // The next bid, one above the highest, can still be paid without cards.
    const bool isCheap = highest < withoutCards;
    const bool isHappy = civilization.getStatsCounted().getHappy() >=
                         civilization.getRequiredHappinessLevel() + spareHappiness;
    const auto isWanted = [&] {
        switch (auction->getCard()->getCardId()) {
        case Card::ID_WEALTHY_TERRITORY:
        case Card::ID_WEALTHY_TERRITORY_2:
        case Card::ID_STRATEGIC_TERRITORY:
        case Card::ID_STRATEGIC_TERRITORY_2:
            return true;
        case Card::ID_FERTILE_TERRITORY:
        case Card::ID_FERTILE_TERRITORY_2:
            return isFirst || isCheap || !isHappy;
        case Card::ID_INHABITED_TERRITORY:
        case Card::ID_INHABITED_TERRITORY_2:
            return isFirst || isCheap || !isHappy || !civilization.getStats().hasFreeWorker();
        case Card::ID_DEVELOPED_TERRITORY:
        case Card::ID_DEVELOPED_TERRITORY_2: {
            const int science = civilization.getStats().getScience();
            const std::size_t producers = civilization.getMines().size() + civilization.getFarms().size();
            // Below 5 science any bid within the limit will do. With more than 5 it has to be
            // cheap, and mines and farms together must come to six or more, such as 3 + 3.
            return isFirst || science < littleScience ||
                   (science > littleScience && isCheap && producers > manyProducers);
        }
        case Card::ID_HISTORIC_TERRITORY:
        case Card::ID_HISTORIC_TERRITORY_2: {
            const int seats = match.getPlayersCount();
            const int place = match.getCivilizationPlace(match.getPlayerPos(getId()), Stat::CULTURE);
            // With four seats the third and the fourth in culture want it at any price within the
            // limit. With two seats only the second does, since the next to last would be the
            // leader.
            return isFirst || isCheap || !isHappy || place == seats || (seats > 2 && place == seats - 1);
        }
        default:
            return false;
        }
    };
    return isWanted() ? highest + 1 : pass;
}

} // namespace zelvane::civ
