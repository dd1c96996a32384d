// What a civilization is to others: pacts, wars, the strength of its sacrifices, and its cards that time has
// left behind.
#include "game/player/Civilization.h"

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/player/Hand.h"
#include "game/player/LeaderEffects.h"
#include "game/player/PactEffects.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// ALL as the wanted seat matches everyone, which is how the methods below handle one opponent and
// all of them with the same loop.
bool concerns(int seat, int wanted) {
    return wanted == Civilization::ALL || seat == wanted;
}

// Matches any copy of a card and answers false for null, unlike getInstanceId, which tells copies
// apart and needs a real object.
bool isCard(const Card* card, int cardId) {
    return card && card->getCardId() == cardId;
}

int getInstanceId(const engine::RefPtr<CivTechCard>& pact) {
    return pact->getCard()->getId();
}

int getInstanceId(const WarCard* war) {
    return war->getId();
}

/// The first entry whose card is this very copy.
template <class Map>
auto findCopy(Map& map, int instanceId) {
    // The maps are keyed by seat, so a search by copy has to look through the values. The
    // getInstanceId overloads hide that pacts are wrapped in a CivTechCard while wars are plain
    // cards.
    return std::find_if(map.begin(), map.end(), [instanceId](const auto& entry) {
        return getInstanceId(entry.second) == instanceId;
    });
}

// pactsHad lists a seat once, however many pacts were made with it. cancelPactCard does not remove
// it, so the seat stays listed after the pact has ended.
void addOnce(std::vector<int>& seats, int seat) {
    if (std::find(seats.begin(), seats.end(), seat) == seats.end())
        seats.push_back(seat);
}

// Works card by card, so two copies of one card in the hand put its id in the list twice. The era
// itself is included.
std::vector<int> cardIdsUpTo(const Hand& hand, int era) {
    std::vector<int> cardIds;
    for (const auto& [position, card] : hand.getCards()) {
        if (card->getEra() <= era)
            cardIds.push_back(card->getCardId());
    }
    return cardIds;
}

} // namespace

// ---- Pacts ----

void Civilization::addMyPactCard(PactCard* pact, int partnerPos, bool sideA) {
    // Without a pact the call changes nothing; an own pact already held stays.
    if (!pact)
        return;
    myPact = {partnerPos, CivTechCard::create(pact, sideA, partnerPos)};
    addOnce(pactsHad, partnerPos);
}

// Held pacts are keyed by the partner's seat, and try_emplace leaves an entry that is already
// there untouched.
void Civilization::addPactCard(PactCard* pact, int partnerPos, bool sideA) {
    pacts.try_emplace(partnerPos, CivTechCard::create(pact, sideA, partnerPos));
    addOnce(pactsHad, partnerPos);
}

// Each civilization stores the other's seat and the opposite side. If seat 0 makes a pact with
// seat 2 as side A, this object's myPact names seat 2 with side A, and the partner's pacts hold it
// under seat 0 as the other side.
void Civilization::addPact(PactCard* pact, int myPos, bool sideA, Civilization* partner, int partnerPos) {
    addMyPactCard(pact, partnerPos, sideA);
    partner->addPactCard(pact, myPos, !sideA);
}

void Civilization::cancelPactCard(const Card* pact) {
    const int instanceId = pact->getId();
    // This must run before the removals below, because hasPact looks in the same myPact and pacts
    // that they empty. Afterwards the free military action would never be taken back.
    if (isCard(pact, Card::ID_OPEN_BORDER_AGREEMENT) && hasPact(pact->getCardId()))
        stats.addFreeMilitaryActions(-1);
    if (hasMyPact(instanceId)) {
        // Seat -1 with a null card is the state that hasMyPact reads as no pact.
        myPact = {-1, nullptr};
        pactUsed = false;
    }
    // Only this civilization's records change. The partner keeps its own entry until the pact is
    // cancelled there as well.
    const auto held = findCopy(pacts, instanceId);
    if (held != pacts.end()) {
        pacts.erase(held);
        pactUsed = false;
    }
}

void Civilization::cancelAllPacts(int pos) {
    // The held pacts go away one by one, the cards inside stay.
    std::vector<const Card*> cards;
    for (const CivTechCard* pact : getAllPacts(pos))
        cards.push_back(pact->getCard());
    for (const Card* card : cards)
        cancelPactCard(card);
}

// Pacts of the given era go too: era 2 ends those of era 1 and 2 and keeps era 3. The cards are
// gathered first because cancelling removes the entries that the loop reads.
void Civilization::removeOldPacts(int era) {
    std::vector<const Card*> oldCards;
    for (const CivTechCard* pact : getAllPacts()) {
        if (pact->getCard()->getEra() <= era)
            oldCards.push_back(pact->getCard());
    }
    for (const Card* card : oldCards)
        cancelPactCard(card);
}

// The own pact comes first, then the held ones. A seat can appear in both places, so asking for
// one seat may still give two pacts.
std::vector<CivTechCard*> Civilization::getAllPacts(int pos) const {
    std::vector<CivTechCard*> all;
    if (hasMyPact() && concerns(myPact.first, pos))
        all.push_back(myPact.second.get());
    for (const auto& [seat, pact] : pacts) {
        if (concerns(seat, pos))
            all.push_back(pact.get());
    }
    return all;
}

bool Civilization::hasMyPact() const {
    return myPact.first >= 0 && myPact.second;
}

bool Civilization::hasMyPact(int instanceId) const {
    return hasMyPact() && getInstanceId(myPact.second) == instanceId;
}

CivTechCard* Civilization::getMainPactCard() const {
    return hasMyPact() ? myPact.second.get() : nullptr;
}

bool Civilization::hasPact(int cardId) const {
    return getPactByCardId(cardId) != nullptr;
}

// Held pacts are searched before the own one. Any copy of the card matches.
CivTechCard* Civilization::getPactByCardId(int cardId) const {
    for (const auto& [seat, pact] : pacts) {
        if (isCard(pact->getCard(), cardId))
            return pact.get();
    }
    return hasMyPact() && isCard(myPact.second->getCard(), cardId) ? myPact.second.get() : nullptr;
}

bool Civilization::amICivA(const CivTechCard* pact) const {
    return pact->getCivA();
}

// ---- Wars ----

void Civilization::addWar(WarCard* war, int myPos, Civilization* enemy, int enemyPos, int turn) {
    // The war is recorded on both sides with the other's seat: when seat 1 attacks seat 3, myWar
    // here names seat 3 and the enemy's wars hold the card under seat 1. The starting turn is kept
    // only by the aggressor.
    startWarTurn = turn;
    startMyWar(war, enemyPos);
    enemy->startWar(myPos, war);
}

void Civilization::startMyWar(WarCard* war, int enemyPos) {
    myWar = {enemyPos, war};
}

// One war is kept per aggressor; a second one from the same seat does not replace the first.
void Civilization::startWar(int aggressorPos, WarCard* war) {
    wars.try_emplace(aggressorPos, war);
}

void Civilization::endMyWar() {
    myWar = {-1, nullptr};
}

// Removes the defender's entry, found by the exact copy, and does nothing when it is absent. The
// aggressor's side is cleared by endMyWar.
void Civilization::endWar(const WarCard* war) {
    const auto declared = findCopy(wars, war->getId());
    if (declared != wars.end())
        wars.erase(declared);
}

// Clears wars in both directions, but only in this object; the opponents' records are left as they
// are.
void Civilization::cancelAllWars(int pos) {
    if (hasMyWar() && concerns(myWar.first, pos))
        endMyWar();
    std::erase_if(wars, [pos](const auto& war) { return concerns(war.first, pos); });
}

std::vector<WarCard*> Civilization::getAllWars(int pos) const {
    std::vector<WarCard*> all;
    if (hasMyWar() && concerns(myWar.first, pos))
        all.push_back(myWar.second);
    for (const auto& [seat, war] : wars) {
        if (concerns(seat, pos))
            all.push_back(war);
    }
    return all;
}

bool Civilization::hasAnyWar() const {
    return hasMyWar() || !wars.empty();
}

bool Civilization::hasMyWar() const {
    return myWar.first >= 0 && myWar.second;
}

bool Civilization::hasMyWar(int instanceId) const {
    return hasMyWar() && myWar.second->getId() == instanceId;
}

bool Civilization::isWarDeclaredAgainstYou() const {
    return !wars.empty();
}

// Seat -1 with a null card means that nobody has declared war. Otherwise the first entry of the
// map is returned.
Civilization::DeclaredWar Civilization::getAnyWarAgainstMe() const {
    return wars.empty() ? DeclaredWar{-1, nullptr} : DeclaredWar{*wars.begin()};
}

Civilization::DeclaredWar Civilization::getWarAgainstMe(int instanceId) const {
    const auto war = findCopy(wars, instanceId);
    return war == wars.end() ? DeclaredWar{-1, nullptr} : DeclaredWar{*war};
}

// ---- Strength in a conflict ----

int Civilization::getSacrificedAttack(const UnitCounts& units, bool withTactic) const {
    // The tactic's share is added once for the whole group, while the loop adds each unit's own
    // strength and the leader's bonus per unit. Two units of strength 3 with a bonus of 1 and one
    // of strength 2 without give (3 + 1) * 2 + 2 = 10 before the tactic.
    int attack = withTactic ? getSacrificedTacticAttack(units) : 0;
    for (const auto& [id, count] : units) {
        const Card unit(id);
        attack += (unit.getAttackStrength() + LeaderEffects::getStrengthForSacrifice(*this, unit)) * count;
    }
    return attack;
}

// Gives 0 without a tactic, so a count above zero also proves that the tactic may be dereferenced,
// as getSacrificedTacticAttack does.
int Civilization::getSacrificedTacticCount(const UnitCounts& units) const {
    return tactic && LeaderEffects::usesTactic(*this) ? tactic->getAllArmiesCount(units) : 0;
}

int Civilization::getSacrificedTacticAttack(const UnitCounts& units) const {
    const int armies = getSacrificedTacticCount(units);
    if (armies == 0)
        return 0; // Without armies there is nothing for the air force to support.
    const int outdatedStrength = tactic->getDeprecatedTacticStrength();
    // When the tactic has no outdated strength, all armies count as new and the second product
    // below is zero. With 3 armies, 2 of them new, and strengths 4 and 2, the sum is 4 * 2 + 2 * 1
    // = 10 before the air force.
    const int newArmies = outdatedStrength > 0 ? tactic->getNewArmiesCount(units) : armies;
    return tactic->getTacticStrength() * newArmies + outdatedStrength * (armies - newArmies) +
           getPlanesBonus(units);
}

int Civilization::getSacrificedCardDefences(const std::vector<int>& cards) const {
    int defence = 0;
    for (const int id : cards)
        defence += Card(id).getDefenseBonus();
    // The leader's factor applies to the total, not to single cards.
    return defence * LeaderEffects::getDefenseFactor(*this);
}

int Civilization::getSacrificedCardNavigation(const std::vector<int>& cards) const {
    int navigation = 0;
    // The leader's share is added for each card given, even one with no navigation bonus of its
    // own.
    for (const int id : cards)
        navigation += Card(id).getNavigationBonus() + LeaderEffects::getNavigationForCard(*this);
    return navigation;
}

int Civilization::getStrengthAttack(const UnitCounts& units, const std::vector<int>& cards) const {
    return getSacrificedAttack(units, true) + getSacrificedCardDefences(cards);
}

// The partner bonus is still read from the pacts in force, since getDefendStrength cancels the
// ending ones only on a copy.
int Civilization::getAttackStrength(int targetPos) const {
    int strength = getDefendStrength(targetPos);
    for (const CivTechCard* pact : getAllPacts(targetPos))
        strength += PactEffects::getStrengthAgainstPartner(*pact);
    return strength;
}

int Civilization::getDefendStrength(int pos) const {
    const std::vector<const Card*> ended = getPactsEndedByAttack(pos);
    // If no pact would end, the figure stored by the last recountAttack is used, so that recount
    // must be up to date.
    if (ended.empty())
        return statsCounted.getAttack();
    // The pacts are cancelled on a copy, because cancelPactCard also changes stats and pactUsed,
    // and a mere question about strength must not touch the real civilization.
    Civilization afterwards(*this);
    for (const Card* pact : ended)
        afterwards.cancelPactCard(pact);
    // False keeps the cap of HIGHEST_ATTACK, as in the figure that recountAttack stores.
    return afterwards.getRecountAttack(false);
}

std::vector<const Card*> Civilization::getPactsEndedByAttack(int pos) const {
    std::vector<const Card*> ended;
    for (const CivTechCard* pact : getAllPacts(pos))
        if (PactEffects::endsWithAttack(*pact))
            ended.push_back(pact->getCard());
    return ended;
}

int Civilization::getDefenderAttack(int pos, const UnitCounts& units, const std::vector<int>& cards) const {
    return getStrengthAttack(units, cards) + getDefendStrength(pos);
}

int Civilization::getMaxNavigation() const {
    // An upper estimate: it assumes that the listed units and the defence cards in the military
    // hand are all given up.
    return statsCounted.getNavigation() + getSacrificedAttack(getUnitsIds(), true) +
           getSacrificedCardNavigation(militaryHand->getDefenseCards());
}

// ---- Outdated cards ----

int Civilization::getAntiqueWonder(int era) const {
    // Of the wonders only the unfinished one can be outdated here; 0 stands for none.
    const CivTechCard* wonder = getWonderUnderConstruction();
    return wonder && wonder->getCard()->getEra() <= era ? wonder->getCard()->getCardId() : 0;
}

int Civilization::getAntiqueLeader(int era) const {
    return leader && leader->getEra() <= era ? leader->getCardId() : 0;
}

// Applies the same era test as removeOldPacts and so names, by card id, the pacts that it would
// cancel.
std::vector<int> Civilization::getAntiquePacts(int era) const {
    std::vector<int> cardIds;
    for (const CivTechCard* pact : getAllPacts()) {
        if (pact->getCard()->getEra() <= era)
            cardIds.push_back(pact->getCard()->getCardId());
    }
    return cardIds;
}

std::vector<int> Civilization::getAntiqueCivilCards(int era) const {
    return cardIdsUpTo(*civilHand, era);
}

std::vector<int> Civilization::getAntiqueMilitaryCards(int era) const {
    return cardIdsUpTo(*militaryHand, era);
}

} // namespace zelvane::civ
