// A person at a seat of a match that plays itself.
#pragma once

#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchHost.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/Confrontation.h"
#include "game/world/PendingAction.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>
#include <stdexcept>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Does what the player on turn could do on the screen. A quiet person makes no moves, refuses offers, passes
/// auctions and gives up the first thing when something must go. A playful one makes legal moves by chance,
/// drawn from `lrand48`. An answer that the rules owe the player but refuse throws `std::logic_error`.
class Person {
public:
    explicit Person(bool playful) : playful(playful) {}

    /// Tries one random move of the main phase; false when the rules refuse it.
    static bool makeCivilMove() {
        // Repeated entries are weights: takeCard, playCivilCard and employ stand twice among 13
        // entries, so they come up 2 times in 13 and the others once. Adding or removing an entry
        // changes which move a given random number selects, and with it the course of matches
        // played from a fixed seed.
        static constexpr bool (*MOVES[])() = {
            takeCard, takeCard, playCivilCard, playCivilCard, playTactic,  addWorker,     employ,
            employ,   upgrade,  dismiss,       buildWonder,   trainWorker, exchangeGoods,
        };
        return MOVES[lrand48() % std::size(MOVES)]();
    }

    /// Tries one card of the military hand, an end of a pact included.
    bool makePoliticalMove() const {
        // Decided before the hand is looked at, so a pact can be ended with no military cards
        // left. It happens in one try out of 20.
        if (isLucky(20))
            return brain().cancelPactCard(&player());
        Card* card = pick(own().getMilitaryHand()->getCards());
        // Drawn for every kind of card, even those without a target. Drawing the own seat counts
        // as a failed try, so with two seats about half of the tries end here.
        const int target = int(lrand48() % match().getPlayersCount());
        if (!card || target == seat())
            return false;
        switch (card->getKind()) {
        case Card::KIND_EVENT:
        case Card::KIND_COLONY:
            if (!brain().playCard(&player(), card))
                return false;
            // The scene resolves the event after the brain has accepted the card; a refused card
            // must not get this far.
            gameClient->getGameScene()->resolveLastEvent(card);
            return true;
        case Card::KIND_AGGRESSION:
            // The casts in this switch rest on the kind that was just checked.
            return brain().playAggressionCard(&player(), static_cast<AggressionCard*>(card), target,
                                              pickUnits());
        case Card::KIND_WAR:
            return brain().playWarCard(&player(), static_cast<WarCard*>(card), target);
        case Card::KIND_PACT:
            return brain().playPactCard(&player(), static_cast<PactCard*>(card), target,
                                        isLucky(2) ? Brain::SIDE_A : Brain::SIDE_B);
        default:
            return false;
        }
    }

    /// Fights the war that is due.
    void attack() const {
        // Needs a war that is due. The pair gives the enemy first, while attackWar takes the war
        // first.
        const auto [enemy, war] = own().getMyWar();
        demand(brain().attackWar(&player(), war, enemy, pickUnits()), "the war can't be fought");
    }

    /// Does one thing that the waiting action asks of the player.
    void answer() const {
        // Used without a test for null, so a caller must make sure that an action is waiting. One
        // call gives one answer; an auction or a longer queue needs further calls.
        PendingAction& action = *match().getWorld()->getPendingAction();
        switch (action.getStatus()) {
        case PendingAction::AGGRESSION_PLAYED:
            defend();
            break;
        case PendingAction::WAR_ATTACKED:
            brain().respondWarCard(&player(), pickUnits());
            break;
        case PendingAction::AGGRESSION_LOOTING:
        case PendingAction::WAR_LOOTING:
            loot(action);
            break;
        case PendingAction::PACT_OFFERED:
            brain().respondPactCard(&player(),
                                    accepts() ? PendingAction::PACT_ACCEPTED : PendingAction::PACT_DECLINED);
            break;
        case PendingAction::COLONY_BIDDING:
            bid(action);
            break;
        case PendingAction::COLONY_SACRIFICE:
            settle(action);
            break;
        // The remaining statuses are told apart by the card of the action, not by the status.
        default:
            choose(action);
        }
    }

    /// So many cards of the hand, by chance or the first ones.
    std::vector<int> pickDiscards(const Hand& hand, int limit) const {
        std::vector<int> cards;
        for (const auto& [position, card] : hand.getCards())
            cards.push_back(card->getId());
        // Starts at a random card and keeps the circular order, so no card is picked twice. With
        // ids 1 to 5 and a start at the fourth, the order becomes 4, 5, 1, 2, 3. The test for an
        // empty hand also protects the modulo from zero.
        if (playful && !cards.empty())
            std::ranges::rotate(cards, cards.begin() + lrand48() % std::ssize(cards));
        // The limit is how many cards may stay: 5 cards with a limit of 3 give 2 ids. A hand of 2
        // gives -1, which is raised to 0, and a negative limit gives up no more than the whole
        // hand.
        cards.resize(std::clamp<std::ptrdiff_t>(std::ssize(cards) - limit, 0, std::ssize(cards)));
        return cards;
    }

    // True once in oneIn draws on average; oneIn must not be 0, and 1 makes it true every time.
    static bool isLucky(int oneIn) { return lrand48() % oneIn == 0; }

private:
    static Match& match() { return *gameClient->getMatch(); }
    static Brain& brain() { return *gameClient->getBrain(); }
    // Looked up afresh on each call. A person isn't tied to a seat but acts for whoever is on
    // turn, so after a move that passes the turn these helpers speak of somebody else.
    static Player& player() { return *match().getCurrentPlayer(); }
    static int seat() { return match().getCurrentPlayerPos(); }
    static Civilization& own() { return *player().getCivilization(); }
    static Track& row() { return *match().getWorld()->getTrack(); }

    static void demand(bool done, const std::string& complaint) {
        if (done)
            return;
        // Read after the move was tried, so the message shows the action as it stands now. It may
        // be null, for example when a war can't be started, and then the complaint stands alone.
        const PendingAction* action = match().getWorld()->getPendingAction();
        throw std::logic_error(complaint + (action
                                                ? ", card " + std::to_string(action->getCard()->getCardId()) +
                                                      " in status " + std::to_string(action->getStatus())
                                                : ""));
    }

    // A quiet person answers false without drawing a random number.
    bool accepts() const { return playful && isLucky(2); }

    // ---- Picking ----

    static Card* pick(const std::map<int, Card*>& cards) {
        // The keys are positions that need not be consecutive, so the map is walked from its start
        // instead of being indexed.
        return cards.empty() ? nullptr : std::next(cards.begin(), lrand48() % std::ssize(cards))->second;
    }
    // For lists of plain or smart pointers: taking the address of the pointee gives a plain
    // pointer in both cases, and null for an empty list. The list keeps the ownership.
    template <class Items>
    static auto pick(const Items& items) -> std::decay_t<decltype(&*items.front())> {
        return items.empty() ? nullptr : &*items[lrand48() % items.size()];
    }
    static TechCard* pickTechnology() {
        // Military technologies are chosen in one case out of three, buildings otherwise. The
        // chosen list must not be empty, because the pick is dereferenced below.
        const auto& techs = isLucky(3) ? own().getMilitaryTechs() : own().getBuildingTechs();
        return static_cast<TechCard*>(pick(techs)->getCard());
    }
    /// A card of the hand that makes another move cheaper, or none.
    static ActionCard* pickHelp(const std::vector<int>& usableCardIds) {
        // One time in three the help is left unused although it is there, so that moves at full
        // price are tried too. Otherwise the first usable card is taken, found by its card id and
        // not by the getId value that discards and loot use.
        return usableCardIds.empty() || isLucky(3)
                   ? nullptr
                   : static_cast<ActionCard*>(own().getCivilHand()->getCardByCardId(usableCardIds.front()));
    }
    Brain::UnitCounts pickUnits() const {
        Brain::UnitCounts units;
        // An empty result is a valid choice and the one a quiet person makes. It is also the
        // result for everybody once the last era is over.
        if (playful && !match().getWorld()->isLastEraOver())
            for (const auto& tech : own().getMilitaryTechs())
                if (tech->getUnits() > 0 && isLucky(4))
                    units[tech->getCard()->getId()] = 1 + int(lrand48() % tech->getUnits());
        return units;
    }

    // ---- Moves of the main phase ----

    static bool takeCard() {
        // A place of the row may be empty, which simply counts as a failed try.
        Card* card = row().getCardByPos(int(lrand48() % Track::LENGTH));
        return card && brain().takeCard(&player(), card);
    }

    static bool playCivilCard() {
        const Hand& hand = *own().getCivilHand();
        Card* card = pick(hand.getCards());
        if (!card)
            return false;
        // Action cards need different arguments depending on what they do, so they are sorted out
        // separately. A government also needs the way it comes to power, and a technology may be
        // made cheaper by a second card.
        if (card->getKind() == Card::KIND_ACTION)
            return playActionCard(static_cast<ActionCard*>(card));
        if (card->getKind() == Card::KIND_GOVERNMENT)
            return brain().playGovernmentCard(&player(), card,
                                              isLucky(2) ? Brain::REVOLUTION : Brain::PEACEFUL_CHANGE,
                                              pickHelp(hand.getCardsToInventTechnology()));
        return brain().playCard(&player(), card,
                                card->isTechnologyCard() ? pickHelp(hand.getCardsToInventTechnology())
                                                         : nullptr);
    }

    static bool playActionCard(ActionCard* card) {
        // Families are lists of card ids. The first family that matches decides which arguments
        // the brain gets, so the order of the tests below matters for a card listed in two of
        // them.
        const auto isOneOf = [&](const auto& family) {
            return std::ranges::count(family, card->getCardId());
        };
        if (isOneOf(CARDS_FOR_POPULATION))
            return brain().addFreeWorker(&player(), card);
        if (isOneOf(CARDS_FOR_TECHNOLOGIES)) {
            // Can't be null, because the action card itself is still in this hand. If that card or
            // another one that is no technology is drawn, the try fails before the cast.
            Card* technology = pick(own().getCivilHand()->getCards());
            return technology->isTechnologyCard() &&
                   brain().playActionCard(&player(), card, static_cast<TechCard*>(technology),
                                          isLucky(2) ? Brain::REVOLUTION : Brain::PEACEFUL_CHANGE);
        }
        // Technology and number, 0 to 3, are drawn independently, so a pair that doesn't fit is
        // left for the rules to refuse.
        if (isOneOf(CARDS_FOR_UPGRADES))
            return brain().playUpgradeCard(&player(), card, pickTechnology(), int(lrand48() % 4));
        if (isOneOf(CARDS_FOR_PRODUCTION) || isOneOf(CARDS_FOR_URBAN_BUILDINGS))
            return brain().playActionCard(&player(), card, pickTechnology());
        return brain().playActionCard(&player(), card);
    }

    static bool playTactic() {
        // One random card is looked at, so the try can fail even when the hand holds a tactic.
        Card* card = pick(own().getMilitaryHand()->getCards());
        return card && card->getKind() == Card::KIND_TACTIC && brain().playCard(&player(), card);
    }

    static bool addWorker() {
        return brain().addFreeWorker(&player(),
                                     pickHelp(own().getCivilHand()->getCardsToIncreasePopulation()));
    }

    static bool employ() {
        TechCard* technology = pickTechnology();
        const Hand& hand = *own().getCivilHand();
        // Units are added without a helping card, while the two groups of buildings have different
        // cards that make them cheaper.
        switch (technology->getKind()) {
        case Card::KIND_MILITARY:
            return brain().addUnit(&player(), technology);
        case Card::KIND_PRODUCTION:
            return brain().addBuilding(&player(), pickHelp(hand.getCardsToBuildProductionBuilding()),
                                       technology);
        default:
            return brain().addBuilding(&player(), pickHelp(hand.getCardsToBuildUrbanBuilding()), technology);
        }
    }

    static bool upgrade() {
        TechCard* technology = pickTechnology();
        // Aims one or two eras higher: from era 1 to 2 or 3. The target isn't checked here, so a
        // missing technology makes the rules refuse.
        const int toEra = technology->getEra() + 1 + int(lrand48() % 2);
        if (technology->getKind() == Card::KIND_MILITARY)
            return brain().upgradeUnit(&player(), technology, toEra);
        return brain().upgradeBuilding(&player(), pickHelp(own().getCivilHand()->getCardsToUpgradeBuilding()),
                                       technology, toEra);
    }

    static bool dismiss() {
        // Together with one entry among 13 moves this lets about one move in 65 tear something
        // down, so a civilization isn't dismantled as fast as it is built.
        if (!isLucky(5))
            return false;
        TechCard* technology = pickTechnology();
        return technology->getKind() == Card::KIND_MILITARY ? brain().destroyUnit(&player(), technology)
                                                            : brain().destroyBuilding(&player(), technology);
    }

    static bool buildWonder() {
        ActionCard* help = pickHelp(own().getCivilHand()->getCardsToBuildWonderStage());
        // A helping card goes with exactly one stage; without it one or two are tried.
        return own().getWonderUnderConstruction() &&
               brain().buildWonderStages(&player(), help, help ? 1 : 1 + int(lrand48() % 2));
    }

    static bool trainWorker() {
        // Fails whenever a building is picked, which is the case two times out of three.
        TechCard* technology = pickTechnology();
        return technology->getKind() == Card::KIND_MILITARY && brain().useMarshal(&player(), technology);
    }

    static bool exchangeGoods() { return brain().switchResFood(&player()); }

    // ---- Answers ----

    void defend() const {
        // Each defense card is used with a chance of one half. A quiet person sends neither cards
        // nor units, and the rules have to accept that too, or demand throws.
        std::vector<int> cards;
        if (playful)
            for (const int id : own().getMilitaryHand()->getDefenseCardIds())
                if (isLucky(2))
                    cards.push_back(id);
        demand(brain().respondAggressionCard(&player(), pickUnits(), cards), "no defence is possible");
    }

    void loot(const PendingAction& action) const {
        // Looks up the running confrontation, which must exist. In an aggression the defender
        // pays, but a war can be lost by either side, so the loser has to be asked for.
        const auto attack = Confrontation::find(match());
        const bool isWar = action.getKind() == PendingAction::Kind::WAR;
        const Civilization& loser = *(isWar ? attack->getLoser() : attack->defender).civilization;
        switch (action.getCard()->getCardId()) {
        case Card::ID_ANNEX:
            // This card needs at least one colony at the loser, as the pick is dereferenced.
            demand(brain().chooseAggressionCards(&player(), {pick(loser.getColonies())->getId()}),
                   "no colony can be taken");
            break;
        case Card::ID_PLUNDER:
        case Card::ID_PLUNDER_2:
        case Card::ID_PLUNDER_3:
            demand(
                brain().chooseAggressionLoot(
                    &player(),
                    pickGoods(loser, static_cast<const AggressionCard*>(action.getCard())->getStatAmount())),
                "no goods can be taken");
            break;
        // The amount is the difference in strength here, whereas the plunder cards above carry a
        // fixed amount.
        case Card::ID_WAR_OVER_RESOURCES:
            demand(brain().chooseWarLoot(&player(), pickGoods(loser, action.getAttackPowerDifference())),
                   "no goods can be taken");
            break;
        case Card::ID_WAR_OVER_TECHNOLOGY: {
            const int science = action.getAttackPowerDifference();
            const Card* civic = playful ? pick(loser.getCivicTechs()) : nullptr;
            // The price of the technology is taken off the science won: a difference of 7 and a
            // cost of 5 ask for the card and 2 science. If it is too dear or refused, all 7 are
            // taken as science, and that must work.
            if (!civic || civic->getScienceCost() > science ||
                !brain().chooseWarCards(&player(), science - civic->getScienceCost(), {civic->getId()}))
                demand(brain().chooseWarCards(&player(), science, {}), "no science can be taken");
            break;
        }
        // With the other cards the spoils are a worker.
        default:
            loseWorker();
        }
    }

    Brain::Loot pickGoods(const Civilization& from, int most) const {
        // Food is drawn first and resources fill up the rest, both capped by the stock. With at
        // most 5, a draw of 4 food, 2 food in stock and 9 resources, the result is 2 food and 3
        // resources. A quiet person takes no food, so the sum stays below the most when resources
        // are short. The most must not be negative.
        const int food = std::min(from.getFood(), playful ? int(lrand48() % (most + 1)) : 0);
        return {{Stat::FOOD, food}, {Stat::RESOURCE, std::min(from.getResources(), most - food)}};
    }

    void loseWorker() const {
        // The one who loses the worker may sit elsewhere than the player who chooses, so the seat
        // comes from the brain. A negative seat still needs an answer, NOBODY, to finish the
        // action.
        const int victim = brain().getSeatLosingWorker(&player());
        if (victim < 0)
            return demand(brain().chooseWorkerToLose(&player(), Brain::NOBODY), "nobody can lose a worker");
        const Civilization& civilization = *gameClient->getCivilization(victim);
        std::vector<int> technologies;
        // Buildings come before military technologies, so a quiet person, who takes the first
        // entry, gives up a worker in a building if one can go. When nothing qualifies the answer
        // is NOBODY.
        for (const auto* techs : {&civilization.getBuildingTechs(), &civilization.getMilitaryTechs()})
            for (const auto& tech : *techs)
                if (brain().canLoseWorker(&player(), *tech))
                    technologies.push_back(tech->getCard()->getId());
        const int chosen = technologies.empty() ? Brain::NOBODY
                           : playful            ? technologies[lrand48() % technologies.size()]
                                                : technologies.front();
        demand(brain().chooseWorkerToLose(&player(), chosen), "no worker can be given up");
    }

    void bid(const PendingAction& auction) const {
        const int most = own().getMaxNavigation();
        // Raises by the smallest step. With a highest bid of 3 and a navigation of 5 it offers 4;
        // at a highest bid of 5 the next would be 6, so it passes.
        const int next = auction.getMaxBid() + 1;
        constexpr int pass = 0;
        demand(brain().resolveLastEventWithBid(&player(), accepts() && next <= most ? next : pass),
               "no bid is accepted");
    }

    /// Sends everybody, because the highest bid may need it.
    void settle(const PendingAction& auction) const {
        Brain::UnitCounts units;
        std::vector<int> cards;
        // Begins with nothing and adds until the rules agree, so it stops at the first offer that
        // is enough. This works because a refused call can be repeated with more.
        if (brain().resolveLastEventColony(&player(), units, cards))
            return;
        for (const auto& [technology, count] : own().getUnitsIds())
            for (int unit = 1; unit <= count; ++unit) {
                // Sets the number instead of adding to it. Units of 2 and 1 are tried as 1, 2,
                // then 2 and 1; types already gone through stay in at full strength.
                units[technology] = unit;
                if (brain().resolveLastEventColony(&player(), units, cards))
                    return;
            }
        // Reached with all units included; now the defense cards are added one by one on top of
        // them.
        for (const int id : own().getMilitaryHand()->getDefenseCardIds()) {
            cards.push_back(id);
            if (brain().resolveLastEventColony(&player(), units, cards))
                return;
        }
        demand(false, "the bid of " + std::to_string(auction.getMaxBid()) + " can't be paid");
    }

    void choose(const PendingAction& event) const {
        using enum Brain::Choice;
        // The card decides what is asked, and each answer must suit that question, or demand
        // throws.
        switch (Brain::getChoice(*event.getCard())) {
        case GOODS:
            // A quiet person takes resources, since accepts is false for it.
            demand(brain().chooseGoods(&player(), accepts() ? Stat::FOOD : Stat::RESOURCE),
                   "no goods are given");
            break;
        case NEW_JOB:
            demand(brain().chooseNewJob(&player(), accepts() ? Brain::ACCEPT : Brain::DECLINE),
                   "no job is given");
            break;
        case FREE_CARDS: {
            const Card* card = accepts() ? row().getCardByPos(int(lrand48() % Track::LENGTH)) : nullptr;
            // When no card was chosen, the place is empty or the rules refuse the card, an empty
            // list declines the offer, which must be possible.
            if (!card || !brain().chooseFreeCards(&player(), {card->getId()}))
                demand(brain().chooseFreeCards(&player(), {}), "the agreement can't be declined");
            break;
        }
        case GOODS_TO_LOSE: {
            const Brain::Loot goods = pickGoods(own(), 2);
            const int resources = goods.at(Stat::RESOURCE);
            // Food is worked out again from the resources, because pickGoods can stay below 2.
            // With 1 resource and 5 food a quiet person gets 0 food and 1 resource there; here the
            // food becomes 1 and the loss reaches 2.
            demand(brain().chooseGoodsToLose(&player(), resources, std::min(2 - resources, own().getFood())),
                   "the raiders refuse the goods");
            break;
        }
        case COLONY_TO_LOSE:
            demand(brain().chooseColonyToLose(&player(), pick(own().getColonies())->getId()),
                   "no colony can go");
            break;
        case WONDER_TO_AGE:
            // Offers the wonders in their order and stops at the first one accepted, as not every
            // wonder has to qualify.
            for (const auto& wonder : own().getWonders())
                if (brain().chooseWonderToAge(&player(), wonder->getCard()->getId()))
                    return;
            demand(false, "no wonder can age");
            break;
        case WORKER_TO_LOSE:
            loseWorker();
            break;
        // An action that waits without a known question would block the match, so it ends in an
        // exception.
        case NOTHING:
            demand(false, "nobody knows what the event asks");
        }
    }

    // Governs answers, discards and the units sent. The main phase moves are static and can't see
    // it, and makePoliticalMove plays cards regardless, so it is up to the caller not to ask a
    // quiet person for moves.
    bool playful;
};

} // namespace zelvane::civ
