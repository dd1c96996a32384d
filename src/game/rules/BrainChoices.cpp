// What a player chooses when an event or an attack asks: goods, cards, and whom or what to lose.
#include "framework/Achievements.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "game/rules/CardAmounts.h"
#include "game/rules/Confrontation.h"
#include "game/rules/Raiders.h"
#include "game/rules/RavagesOfTime.h"
#include "game/world/PendingAction.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

using enum Brain::Choice;

/// The question that the player has to answer now, if there is one.
struct Question {
    PendingAction* action = nullptr;
    int cardId = 0;
    Brain::Choice choice = NOTHING;
    int seat = -1;
    Player* player = nullptr;
    Civilization* civilization = nullptr;

    // Only the current player, standing first on the list of the action, is really asked. For
    // anybody else choice stays NOTHING, cardId stays 0, and player and civilization stay null, so
    // callers have to test one of the first two before they use the others.
    explicit Question(Player* asked) {
        const Match* match = gameClient->getMatch();
        action = match->getWorld()->getPendingAction();
        seat = match->getCurrentPlayerPos();
        if (asked != match->getCurrentPlayer() || !action || !action->hasPlayers() ||
            action->getFirstPlayerPos() != seat)
            return;
        cardId = action->getCard()->getCardId();
        choice = Brain::getChoice(*action->getCard());
        player = asked;
        civilization = player->getCivilization();
    }

    // What the value means depends on the question: a stat for goods, yes or no for a new job, or
    // the id of the colony or wonder concerned.
    void answer(int value) const {
        action->addResult(seat, PendingAction::RESULT_DEFAULT, value);
        action->endChoice(player->getId());
    }
};

// ---- What an event asks ----

/// All events that ask for anything but a worker. Those stand in `LOSSES`.
struct EventChoice {
    int cardId;
    Brain::Choice choice;
    // Only the entries with GOODS use this; it is the amount that chooseGoods hands out.
    int goods = 0;
};
constexpr EventChoice CHOICES[] = {
    {Card::ID_DEVELOPMENT_OF_MARKETS, GOODS, DEVELOPMENT_GIFT},
    {Card::ID_DEVELOPMENT_OF_RELIGION, NEW_JOB},
    {Card::ID_DEVELOPMENT_OF_WARFARE, NEW_JOB},
    {Card::ID_FORAY, GOODS, FORAY_GOODS},
    {Card::ID_RAIDERS, GOODS_TO_LOSE},
    {Card::ID_INDEPENDENCE_DECLARATION, COLONY_TO_LOSE},
    {Card::ID_INTERNATIONAL_AGREEMENT, FREE_CARDS},
    {Card::ID_RAVAGES_OF_TIME, WONDER_TO_AGE},
};

// Null means that the card isn't in the table. chooseGoods may do without the test, because GOODS
// can only have come from here.
const EventChoice* findChoice(int cardId) {
    const auto choice = std::ranges::find(CHOICES, cardId, &EventChoice::cardId);
    return choice == std::end(CHOICES) ? nullptr : choice;
}

// ---- Losing workers ----

/// Who asks for a worker, where he may work, and whether he leaves the civilization. A raid destroys up to so
/// many buildings of one kind.
struct Loss {
    int cardId;
    // BUILDING covers farms and mines as well as urban buildings, and only ANY includes the units.
    // See canLoseWorker.
    enum Workplace { URBAN_BUILDING, BUILDING, ANY } workplace;
    // When false, the worker only loses his job and stays with the civilization.
    bool leaves;
    // Anything above 0 also means that the one who chooses isn't the one who loses:
    // getSeatLosingWorker then names the receiver of the attack.
    int raidedBuildings = 0;
};
constexpr Loss LOSSES[] = {
    {Card::ID_BARBARIANS, Loss::ANY, true},
    {Card::ID_BORDER_CONFLICT, Loss::BUILDING, false},
    {Card::ID_PESTILENCE, Loss::ANY, true},
    {Card::ID_REIGN_OF_TERROR, Loss::ANY, false},
    {Card::ID_EMIGRATION, Loss::ANY, true},
    {Card::ID_REFUGEES, Loss::ANY, true},
    {Card::ID_TERRORISM, Loss::URBAN_BUILDING, false},
    {Card::ID_ENSLAVE, Loss::ANY, true},
    {Card::ID_RAID, Loss::URBAN_BUILDING, false, 1},
    {Card::ID_RAID_2, Loss::URBAN_BUILDING, false, 2},
    {Card::ID_RAID_3, Loss::URBAN_BUILDING, false, 3},
    {Card::ID_HOLY_WAR, Loss::ANY, true},
};

const Loss* findLoss(int cardId) {
    const auto loss = std::ranges::find(LOSSES, cardId, &Loss::cardId);
    return loss == std::end(LOSSES) ? nullptr : loss;
}

// An id may belong to a building or to a unit, and both kinds are searched. Null when the
// civilization has neither.
const CivTechCard* findWorkplace(const Civilization& civilization, int technology) {
    const CivTechCard* building = civilization.getBuildingTechById(technology);
    return building ? building : civilization.getMilitaryTechById(technology);
}

// The second call is made only when no building was destroyed, so one call never costs two
// workers.
bool dismiss(Civilization& civilization, int technology) {
    return civilization.destroyBuilding(technology) || civilization.destroyUnit(technology);
}

/// The next victim of the terrorists for whom nothing is decided yet.
int findTerrorVictim(const PendingAction& action) {
    const Match* match = gameClient->getMatch();
    // Goes by seats and skips players who have left and those with a result. This works only if
    // chooseWorkerToLose stores the result of one victim before it looks for the next.
    for (int seat = 0; seat < match->getPlayersCount(); ++seat)
        if (match->getPlayer(seat)->isPlaying() && !action.hasResult(seat, PendingAction::RESULT_DEFAULT))
            return seat;
    return -1;
}

/// So many of those who have to go are gone. The question is answered when that is all of them, or everybody.
void countLostWorkers(const Question& question, int gone) {
    PendingAction& action = *question.action;
    const int toLose = action.getResult(question.seat, PendingAction::RESULT_BUILDINGS);
    // The new total is stored, not the increase. If 3 have to go and 1 is gone, one more makes 2,
    // and the question stays open as long as workers are left. The third one ends it.
    const int lost = action.getResult(question.seat, PendingAction::RESULT_BUILDINGS_DESTROYED) + gone;
    action.addResult(question.seat, PendingAction::RESULT_BUILDINGS_DESTROYED, lost);
    if (lost < toLose && question.civilization->getWorkersNumber(true) > 0)
        return;
    // The answer is the sum of both results, so 2 workers to lose and a population result of 1
    // give 3.
    question.answer(toLose + action.getResult(question.seat, PendingAction::RESULT_POPULATION));
}

/// The owner of the action gets a price for the slave.
void sellWorker(const Question& question, int technology) {
    // The defender is the one who chooses here, so the money must not go to the civilization of
    // the question. In a raid it is the other way round.
    const Player* owner = gameClient->getMatch()->getPlayer(question.action->getOwner());
    owner->getCivilization()->addResources(ENSLAVE_RESOURCES);
    question.action->setLoot(technology, 1);
}

/// The first building is gone already. Half of what each one cost, rounded up, goes to the raider. Returns
/// how many were destroyed.
int raid(const Question& question, Civilization& victim, const CivTechCard& building, int most) {
    const Card& technology = *building.getCard();
    // Starts at 1 because chooseWorkerToLose has destroyed the first building already. The loop
    // also ends early when the victim has no more buildings of this kind.
    int destroyed = 1;
    while (destroyed < most && victim.destroyBuilding(technology.getId()))
        ++destroyed;
    // Rounded for each building, not for the sum: two buildings that cost 5 each bring 2 * 3 = 6.
    // The division is in whole numbers, so the 1 is what rounds up.
    const int resources = destroyed * ((technology.getResourceCost() + 1) / 2);
    question.civilization->addResources(resources);
    question.action->addToLoot(technology.getId(), destroyed);
    question.action->addToLoot(Stat::RESOURCE, resources);
    return destroyed;
}

} // namespace

Brain::Choice Brain::getChoice(const Card& event) {
    // The table of choices goes first, and the losses are searched only for a card that isn't in
    // it.
    if (const EventChoice* other = findChoice(event.getCardId()))
        return other->choice;
    return findLoss(event.getCardId()) ? WORKER_TO_LOSE : NOTHING;
}

// ---- Gifts ----

bool Brain::chooseGoods(Player* player, int stat) {
    const Question question(player);
    if (question.choice != GOODS)
        return false;
    const int amount = findChoice(question.cardId)->goods;
    if (stat == Stat::RESOURCE)
        question.civilization->addResources(amount);
    else
        question.civilization->addFood(amount);
    question.answer(stat);
    return true;
}

bool Brain::chooseNewJob(Player* player, Answer answer) {
    const bool accepted = answer == ACCEPT;
    const Question question(player);
    if (question.choice != NEW_JOB)
        return false;
    const bool isPriest = question.cardId == Card::ID_DEVELOPMENT_OF_RELIGION;
    Civilization* civilization = question.civilization;
    // Without a free worker nobody gets the job, but the question is answered and doesn't come up
    // again.
    if (accepted && civilization->getStats().hasFreeWorker()) {
        civilization->moveFreeWorkerToBuilding(isPriest
                                                   ? civilization->getBuildingTechByCardId(Card::ID_RELIGION)
                                                   : civilization->getMilitaryTechByCardId(Card::ID_WARRIOR));
        civilization->recountStats();
        advance(player, isPriest ? Achievements::ACH_FREE_PRIEST : Achievements::ACH_FREE_WARRIOR, 1);
    }
    question.answer(accepted);
    return true;
}

bool Brain::chooseFreeCards(Player* player, const std::vector<int>& cards) {
    const Question question(player);
    if (question.choice != FREE_CARDS)
        return false;
    const Match* match = gameClient->getMatch();
    Track* row = match->getWorld()->getTrack();
    Civilization* civilization = question.civilization;
    int cost = 0;
    std::vector<Card*> chosen;
    for (const int id : cards) {
        Card* card = row->getCardById(id);
        // The cards chosen so far are passed along, so that they limit each other: a second wonder
        // or a second leader of the same era is refused although nothing has been taken yet.
        if (!card || !canTakeFreeCard(player, card, chosen))
            return false;
        cost += getTakeCardCivilCost(civilization, card);
        chosen.push_back(card);
    }
    // A sum equal to the budget is still allowed. Up to here nothing has changed, so a refusal
    // leaves row and player as they were.
    if (cost > FREE_CARDS_BUDGET)
        return false;

    for (Card* card : chosen)
        moveFromRow(civilization, card);
    // Taking cards costs the player his military phase, and the gaps in the row are filled at
    // once. An empty list is a valid answer and has neither effect.
    if (!cards.empty()) {
        player->setSkipsMilitaryPhase(true);
        row->fill(match->getWorld(), match->getMissionId());
    }
    question.answer(!cards.empty());
    return true;
}

// ---- Losses ----

bool Brain::chooseGoodsToLose(Player* player, int resources, int food) {
    const Question question(player);
    if (question.choice != GOODS_TO_LOSE)
        return false;
    Civilization* civilization = question.civilization;
    // The sum must match exactly. If the raiders want 4, then 3 resources and 1 food will do, but
    // 2 and 1 are refused, and so is giving more.
    if (resources < 0 || food < 0 || resources > civilization->getResources() ||
        food > civilization->getFood() || resources + food != countGoodsForRaiders(*civilization))
        return false;
    civilization->removeResources(resources);
    civilization->removeFood(food);
    // Two numbers have to be kept, so this can't go through Question::answer, and the choice is
    // ended by hand.
    question.action->addResult(question.seat, PendingAction::RESULT_RESOURCE, resources);
    question.action->addResult(question.seat, PendingAction::RESULT_FOOD, food);
    question.action->endChoice(player->getId());
    return true;
}

bool Brain::chooseColonyToLose(Player* player, int colony) {
    const Question question(player);
    // Destroying the colony is part of the test and has to stand on the right, so that it happens
    // only when this question is really being asked.
    if (question.choice != COLONY_TO_LOSE || !question.civilization->destroyColonyBuilding(colony))
        return false;
    question.answer(colony);
    return true;
}

bool Brain::chooseWonderToAge(Player* player, int wonder) {
    const Question question(player);
    if (question.choice != WONDER_TO_AGE)
        return false;
    CivTechCard* aging = question.civilization->getWonderById(wonder);
    if (!aging || !canAge(*aging))
        return false;
    aging->setObsolete(true);
    obsoleteWonder(question.civilization, aging->getCard()->getCardId());
    // Comes after both changes, so that the new stats already take the aged wonder into account.
    recountAll();
    question.answer(wonder);
    return true;
}

// ---- Losing workers ----

int Brain::getSeatLosingWorker(Player* player) const {
    // Three cases: terrorists go from victim to victim, a raid hits the receiver of the attack,
    // and all other losses fall on the player asked. The result is -1 when no worker is asked for
    // or no victim is left.
    const Question question(player);
    const Loss* loss = findLoss(question.cardId);
    if (!loss)
        return -1;
    if (question.cardId == Card::ID_TERRORISM)
        return findTerrorVictim(*question.action);
    return loss->raidedBuildings > 0 ? gameClient->getMatch()->getPlayerPos(question.action->getReceiver())
                                     : question.seat;
}

bool Brain::canLoseWorker(Player* player, const CivTechCard& technology) const {
    const Loss* loss = findLoss(Question(player).cardId);
    // A technology without workers has nobody to lose, even if its kind would fit.
    if (!loss || technology.getWorkers() < 1)
        return false;
    const int kind = technology.getCard()->getKind();
    return loss->workplace == Loss::ANY || kind == Card::KIND_URBAN ||
           (loss->workplace == Loss::BUILDING && kind == Card::KIND_PRODUCTION);
}

bool Brain::chooseWorkerToLose(Player* player, int technology) {
    const Question question(player);
    const int seat = getSeatLosingWorker(player);
    // The last victim of the terrorists has left the match meanwhile.
    if (seat < 0 && question.cardId == Card::ID_TERRORISM && technology == NOBODY) {
        question.action->endChoice(player->getId());
        return true;
    }
    if (seat < 0)
        return false;
    Civilization& civilization = *gameClient->getCivilization(seat);
    // The workplaces belong to the victim, but the rules come from the question put to the player
    // who chooses. In a raid or with terrorists these may be two different people.
    const auto canLose = [&](const auto& each) { return canLoseWorker(player, *each); };
    const bool hasSomebody = std::ranges::any_of(civilization.getBuildingTechs(), canLose) ||
                             std::ranges::any_of(civilization.getMilitaryTechs(), canLose);
    const CivTechCard* workplace = findWorkplace(civilization, technology);
    // As long as somebody can go, one who fits has to be named. NOBODY is accepted only when there
    // is none, so a player can't get out of the loss.
    if (hasSomebody ? !workplace || !canLoseWorker(player, *workplace) : technology != NOBODY)
        return false;

    // Certain to be found, because getSeatLosingWorker gives no seat without an entry in the
    // table.
    const Loss& loss = *findLoss(question.cardId);
    if (hasSomebody)
        dismiss(civilization, technology);
    // Leaving takes two steps: the worker first loses his job and is then given up as a free one.
    // The order matters, as there may be no free worker before.
    if (hasSomebody && loss.leaves)
        civilization.sacrificeFreeWorker();

    PendingAction& action = *question.action;
    // These two may cost several workers, one for each call. countLostWorkers keeps the total and
    // ends the choice itself when it is reached; with nobody left to lose it adds 0.
    if (loss.cardId == Card::ID_EMIGRATION || loss.cardId == Card::ID_HOLY_WAR) {
        countLostWorkers(question, hasSomebody);
        return true;
    }
    // Stored before the next victim is searched for, or the terrorists would come back to the same
    // seat.
    action.addResult(seat, PendingAction::RESULT_DEFAULT, technology);
    // The choice stays with the same player until every victim still playing has a result.
    if (loss.cardId == Card::ID_TERRORISM && findTerrorVictim(action) >= 0)
        return true;
    if (hasSomebody && loss.cardId == Card::ID_ENSLAVE)
        sellWorker(question, technology);
    // raid destroys the remaining buildings and pays the raider while its result is worked out for
    // the achievement. Both blocks need a worker who is really gone, as workplace may be null
    // otherwise.
    if (hasSomebody && loss.raidedBuildings > 0)
        advance(player, Achievements::ACH_DESTROYER,
                raid(question, civilization, *workplace, loss.raidedBuildings));
    action.endChoice(player->getId());
    return true;
}

} // namespace zelvane::civ
