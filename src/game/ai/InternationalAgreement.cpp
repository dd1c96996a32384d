/*
 * Lets a computer player take cards from the row against a fixed budget of civil actions and then
 * refills the row. takeCards first collects the choices and moves them together at the end. The
 * find methods propose cards from what getCards still offers, and choose settles each proposal by
 * charging its price to civilActions and adding it to chosen. Both are shared by the steps and
 * aren't reset, so the order of the steps is the order of priority and an object serves for one
 * agreement.
 */
#include "game/ai/InternationalAgreement.h"

#include "game/ai/AiPlayer.h"
#include "game/ai/Modifier.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TacticCard.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/WonderEffects.h"
#include "game/rules/Brain.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>
#include <cstdlib>
#include <functional>

namespace zelvane::civ {

namespace {

auto isOfType(int type) {
    return [type](const Card& card) { return card.getType() == type; };
}

// The test for an empty list also keeps the modulo from dividing by 0.
Card* drawAny(const std::vector<Card*>& cards) {
    return cards.empty() ? nullptr : cards[lrand48() % cards.size()];
}

} // namespace

InternationalAgreement::InternationalAgreement(AiPlayer& player)
    : player(player), civilization(*player.getCivilization()), match(*gameClient->getMatch()),
      row(*match.getWorld()->getTrack()), civilActions(Brain::FREE_CARDS_BUDGET) {}

bool InternationalAgreement::takeCards() {
    if (civilization.getCivilHand()->getSize() < civilization.getMaxCivilCards())
        chooseForHand();
    else if (!civilization.getWonderUnderConstruction())
        choose(findWonder()); // it never comes to the hand
    if (chosen.empty())
        return false;

    for (Card* card : chosen)
        gameClient->getBrain()->moveFromRow(&civilization, card);
    player.setSkipsMilitaryPhase(true);
    row.fill(match.getWorld(), match.getMissionId());
    return true;
}

// ---- Choosing ----

void InternationalAgreement::chooseForHand() {
    bool buildsWonder = civilization.getWonderUnderConstruction() != nullptr;
    if (!buildsWonder) {
        choose(findWonder());
        // chosen was empty before, so anything in it now is the wonder.
        buildsWonder = !chosen.empty();
    }
    if (!civilization.getLeader())
        choose(findLeader());
    // Each pass must add its card to chosen, which getCards then leaves out; that ends the loop. A
    // card in CARDS_FOR_WONDERS that hasEqual refuses would be found again and again.
    if (buildsWonder)
        while (Card* support = findWonderSupport())
            choose(support);
    for (Card* technology : findTechnologies())
        choose(technology);
    // The list is fixed before the first choice, so choose tests the budget again. With 2 actions
    // left and prices of 2, 1 and 1, all three are listed but just the first is taken.
    for (Card* action : getCards(isOfType(Card::TYPE_ACTION)))
        choose(action);
}

int InternationalAgreement::getPrice(const Card* card) const {
    return gameClient->getBrain()->getTakeCardCivilCost(&civilization, card);
}

/// Nobody may have a technology twice or two leaders of an era, not even as a gift.
bool InternationalAgreement::hasEqual(const Card& card) const {
    if (card.getType() == Card::TYPE_LEADER)
        return civilization.getCivilHand()->hasLeaderInEra(card.getEra());
    // Cards chosen a moment ago haven't been moved to the player yet, so they are compared by id
    // as well.
    return card.isTechnologyCard() && (civilization.hasCard(&card) ||
                                       std::ranges::count(chosen, card.getCardId(), &Card::getCardId) > 0);
}

// Accepts null as nothing found, so callers needn't test what the find methods return. A refused
// card changes neither the budget nor the choices.
void InternationalAgreement::choose(Card* card) {
    const int cost = card ? getPrice(card) : 0;
    if (!card || cost > civilActions || hasEqual(*card))
        return;
    civilActions -= cost;
    chosen.push_back(card);
}

// A card passes if it can still be paid from the remaining budget and isn't chosen yet; null
// places of the row are skipped.
template <class Condition>
std::vector<Card*> InternationalAgreement::getCards(Condition matches) const {
    std::vector<Card*> cards;
    for (Card* card : row.getCards())
        if (card && matches(*card) && getPrice(card) <= civilActions && !std::ranges::count(chosen, card))
            cards.push_back(card);
    return cards;
}

// Looks at the whole row regardless of price, so the newest era may hold only cards that are too
// dear. findLeader and findTechnologies then come back empty rather than with older cards.
template <class Condition>
int InternationalAgreement::getNewestEra(Condition matches) const {
    int newest = 0;
    for (const Card* card : row.getCards())
        if (card && matches(*card))
            newest = std::max(newest, card->getEra());
    return newest;
}

Card* InternationalAgreement::findWonder() const {
    std::vector<Card*> wonders = getCards(isOfType(Card::TYPE_WONDER));
    if (wonders.empty())
        return nullptr;
    // Here the newest era is taken among the affordable wonders, unlike in getNewestEra.
    const int newestEra = (*std::ranges::max_element(wonders, {}, &Card::getEra))->getEra();
    const bool canBearKremlin =
        civilization.getStatsCounted().getHappy() > civilization.getRequiredHappinessLevel() + 1;
    std::erase_if(wonders, [&](const Card* wonder) {
        return wonder->getEra() != newestEra || (wonder->getCardId() == Card::ID_KREMLIN && !canBearKremlin);
    });

    // The wonders of the last era give culture at once, each for something else.
    const auto getCulture = [this](const Card* wonder) {
        return WonderEffects::getCultureOfCompletion(wonder->getCardId(), civilization);
    };
    const auto best = std::ranges::max_element(wonders, {}, getCulture);
    // The list is empty by now if Kremlin was the sole wonder of the newest era and can't be
    // borne. best is then the end iterator and must be tested before use, and drawAny returns
    // null.
    return best != wonders.end() && getCulture(*best) > 0 ? *best : drawAny(wonders);
}

Card* InternationalAgreement::findLeader() const {
    const int newestEra = getNewestEra(isOfType(Card::TYPE_LEADER));
    const Modifier modifier(*gameClient->getAiBrain());
    return drawAny(getCards([&](const Card& card) {
        return card.getType() == Card::TYPE_LEADER && card.getEra() == newestEra &&
               modifier.isPromoLeader(card.getCardId());
    }));
}

Card* InternationalAgreement::findWonderSupport() const {
    const std::vector<Card*> supports =
        getCards([](const Card& card) { return isOneOf(card, CARDS_FOR_WONDERS); });
    const auto best = std::ranges::max_element(
        supports, {}, [](const Card* card) { return card->getBonuses().getResource(); });
    return best == supports.end() ? nullptr : *best;
}

/// Farms against hunger, then everything that helps a backward civilization, a government first.
std::vector<Card*> InternationalAgreement::findTechnologies() const {
    const int newestEra = getNewestEra(std::mem_fn(&Card::isTechnologyCard));
    // With the current era 3 a government of era 0 or 1 is backward; in era 1 none is, as 0 < 0
    // fails.
    const bool isBackward = civilization.getGovernment()->getEra() < match.getWorld()->getCurrentEra() - 1;
    std::vector<Card*> wanted;
    const auto want = [&](auto matches) {
        const auto cards = getCards([&](const Card& card) {
            return card.isTechnologyCard() && card.getEra() == newestEra && matches(card);
        });
        wanted.insert(wanted.end(), cards.begin(), cards.end());
    };
    if (civilization.isPoorFood())
        want(isOfType(Card::TYPE_FARM));
    if (isBackward) {
        want(isOfType(Card::TYPE_GOVERNMENT));
        want([this](const Card& card) {
            // Governments are already listed by the call before, and farms are left to the hunger
            // rule.
            constexpr int others[] = {Card::TYPE_FARM, Card::TYPE_GOVERNMENT, Card::TYPE_ARENA,
                                      Card::TYPE_RELIGION};
            return !std::ranges::count(others, card.getType()) &&
                   (card.getKind() != Card::KIND_MILITARY || isUsefulUnit(card));
        });
    }
    return wanted;
}

/// The air force supports armies that stand; other units help to form the first one.
bool InternationalAgreement::isUsefulUnit(const Card& technology) const {
    const int type = technology.getType();
    if (civilization.getTacticBonus() > 0)
        return type == Card::TYPE_PLANES;
    const Card* tactic = civilization.getTactic();
    return tactic && type != Card::TYPE_INFANTRY && tactic->getTacticScheme().contains(type);
}

} // namespace zelvane::civ
