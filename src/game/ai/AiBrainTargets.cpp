// At whom a computer player aims its attacks and offers, and how it fights its wars.
#include "framework/CivPersistentData.h"
#include "game/ai/AiBrain.h"
#include "game/ai/AiPlayer.h"
#include "game/ai/Situation.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchHost.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>
#include <cstdlib>

namespace zelvane::civ {

namespace {

// The seats come in ascending order, which decides in findPrey who is met first and so who wins a
// tie.
std::vector<int> getOpponents(const Match& match, int seat) {
    std::vector<int> opponents;
    for (int other = 0; other < match.getPlayersCount(); ++other)
        if (other != seat)
            opponents.push_back(other);
    return opponents;
}

/// By how much an attack of the seat is stronger than the defence of the opponent.
int getLead(int seat, int opponent) {
    // Both strengths depend on who faces whom, so each is asked for with the other's seat. A
    // negative result means that the defence is stronger.
    return gameClient->getCivilization(seat)->getAttackStrength(opponent) -
           gameClient->getCivilization(opponent)->getDefendStrength(seat);
}

int getGoods(const Civilization& civilization) {
    return civilization.getResources() + civilization.getFood();
}

// ---- Attacks ----

/// From whom there is nothing to get. The other attacks are good against everybody.
struct PointlessAttack {
    int cardId;
    bool (*isPointless)(const Civilization& target);
};
// Each row gives the condition under which the attack is dropped, so the limits are the highest
// values that are still too little: the second raid is pointless at 1 urban worker and worth
// trying at 2. The lambdas capture nothing, which lets them be stored as plain function pointers.
constexpr PointlessAttack POINTLESS_ATTACKS[] = {
    {Card::ID_SPY, [](const Civilization& target) { return target.getStats().getScience() <= 4; }},
    {Card::ID_ANNEX, [](const Civilization& target) { return target.getColonies().empty(); }},
    {Card::ID_ASSASSINATE, [](const Civilization& target) { return !target.getLeader(); }},
    {Card::ID_SABOTAGE, [](const Civilization& target) { return !target.getWonderUnderConstruction(); }},
    {Card::ID_RAID, [](const Civilization& target) { return target.getUrbanWorkers() <= 0; }},
    {Card::ID_RAID_2, [](const Civilization& target) { return target.getUrbanWorkers() <= 1; }},
    {Card::ID_RAID_3, [](const Civilization& target) { return target.getUrbanWorkers() <= 2; }},
    {Card::ID_PLUNDER, [](const Civilization& target) { return getGoods(target) <= 2; }},
    {Card::ID_PLUNDER_2, [](const Civilization& target) { return getGoods(target) <= 4; }},
    {Card::ID_PLUNDER_3, [](const Civilization& target) { return getGoods(target) <= 7; }},
    {Card::ID_WAR_OVER_RESOURCES, [](const Civilization& target) { return getGoods(target) <= 13; }},
    {Card::ID_WAR_OVER_TECHNOLOGY, [](const Civilization& target) { return target.getCivicTechs().empty(); }},
    {Card::ID_WAR_OVER_TERRITORY,
     [](const Civilization& target) { return target.getStatsCounted().getPopulation() <= 3; }},
};

bool isPointless(const Card& attack, const Civilization& target) {
    // A card without a row is never pointless.
    const auto* row = std::ranges::find(POINTLESS_ATTACKS, attack.getCardId(), &PointlessAttack::cardId);
    return row != std::end(POINTLESS_ATTACKS) && row->isPointless(target);
}

/// People are always fair game. Computer players wage no wars against each other, and spare each other now
/// and then, or always.
bool isFairGame(const Card& attack, const Player& target) {
    constexpr int sparedOneIn = 3;
    // A remainder of 0 spares the target, so an aggression between computer players passes two
    // times in three. The number is drawn anew at each call, and the same attack may get another
    // answer in a later pass.
    return target.getType() != Player::COMPUTER ||
           (attack.getKind() == Card::KIND_AGGRESSION && lrand48() % sparedOneIn != 0 &&
            !CivPersistentData::getSuperComputer());
}

struct Prey {
    int seat;
    /// By how much the player is stronger.
    int lead;
};

/// Whom the player could attack with the card, each one weaker than the one before.
std::vector<Prey> findPrey(const Match& match, int seat, Card& attack) {
    std::vector<Prey> prey;
    // Starting at 0 demands a real lead. Since each entry must beat the one before, leads of 3, 2
    // and 6 give the entries 3 and 6, and the last entry is the weakest opponent that may be
    // attacked. findEnemy and findVictim rely on this when they take back().
    int highestLead = 0;
    for (const int opponent : getOpponents(match, seat)) {
        const Player* target = match.getPlayer(opponent);
        const int lead = getLead(seat, opponent);
        // The random test of isFairGame comes last, so a number is drawn just for targets that
        // pass the others. A rejected opponent doesn't raise highestLead and can't hide a later
        // one with a smaller lead.
        if (lead <= highestLead || isPointless(attack, *target->getCivilization()) ||
            !AiBrain::getBrain()->canPlayAttackCard(match.getPlayer(seat), &attack, opponent) ||
            !isFairGame(attack, *target))
            continue;
        highestLead = lead;
        prey.push_back({opponent, lead});
    }
    return prey;
}

/// A war is only for a clear lead, and for a loot that is worth it.
bool isWarWorthwhile(int cardId, const Civilization& player, const Civilization& target, int lead) {
    constexpr int clearLead = 5;
    if (lead < clearLead)
        return false;
    switch (cardId) {
    case Card::ID_WAR_OVER_CULTURE:
        // The culture of the target must exceed the lead.
        return lead < target.getStats().getCulture();
    case Card::ID_WAR_OVER_RESOURCES:
        return target.getResources() + player.getResourcePool() > 10;
    case Card::ID_WAR_OVER_TECHNOLOGY: {
        constexpr std::size_t enoughCivics = 2;
        const auto& civics = target.getCivicTechs();
        int price = 0;
        for (const Card* civic : civics)
            price += civic->getScienceCost();
        // With a lead of 12 and civics that cost 4 and 5, 12 - 9 = 3 is left, so the target needs
        // a science of at least 4. With three civics or more the war is worthwhile whatever they
        // cost.
        return lead - price < target.getStats().getScience() || civics.size() > enoughCivics;
    }
    case Card::ID_WAR_OVER_TERRITORY:
        // The division drops the remainder: a lead of 7 gives 7 / 3 + 1 = 3, and the target needs
        // a population of at least 4.
        return lead / 3 + 1 < target.getStatsCounted().getPopulation();
    case Card::ID_HOLY_WAR:
        return target.getWorkersNumber(true) > lead;
    default:
        // A war without a case is not declared, however great the lead.
        return false;
    }
}

// ---- Pacts ----

bool isPactUseful(int cardId, const Civilization& player, const Civilization& partner, int lead) {
    // Pacts in the first group suit any balance of power. The limits for the others are strict:
    // protection is promised from a lead of 6, and sovereignty is given up from a lead of -9.
    switch (cardId) {
    case Card::ID_OPEN_BORDER_AGREEMENT:
    case Card::ID_INTERNATIONAL_TRADE_AGREEMENT:
    case Card::ID_SCIENTIFIC_COOPERATION:
    case Card::ID_MILITARY_PACT:
    case Card::ID_PEACE_TREATY:
        return true;
    case Card::ID_ACCEPTANCE_OF_SUPREMACY:
        return lead > 0;
    case Card::ID_PROMISE_OF_MILITARY_PROTECTION:
        return lead > 5;
    case Card::ID_INTERNATIONAL_TOURISM:
        return player.getWonders().size() <= partner.getWonders().size();
    case Card::ID_LOSS_OF_SOVEREIGNTY:
        return lead < -8;
    default:
        return false;
    }
}

} // namespace

// Sends the card to the search that fits its kind. Each search returns a seat, or NO_TARGET when
// nobody qualifies, which is also the answer for cards that aim at nobody.
int AiBrain::findTarget(Card* card) const {
    switch (card->getKind()) {
    case Card::KIND_PACT:
        return findPartner(card);
    case Card::KIND_WAR:
        return findEnemy(card);
    case Card::KIND_AGGRESSION:
        return findVictim(card);
    default:
        return NO_TARGET;
    }
}

int AiBrain::findPartner(Card* pact) const {
    Match* match = getMatch();
    const std::vector<int> opponents = getOpponents(*match, seat);
    // One opponent is drawn per call, and if the pact doesn't suit that one, the others aren't
    // tried. The match must have at least one opponent, since the remainder is taken by their
    // number.
    const int partner = opponents[lrand48() % opponents.size()];
    const Civilization& civilization = *match->getPlayer(partner)->getCivilization();
    const int cardId = pact->getCardId();

    const auto& history = aiPlayer->getPactsHistory();
    const auto offered = history.find(cardId);
    // offerPact fills this history by card id, so an opponent who was offered this pact before
    // isn't asked again, though another pact may still be offered.
    if (offered != history.end() && std::ranges::count(offered->second, partner))
        return NO_TARGET;
    const bool isUseful = isPactUseful(cardId, *getCivilization(), civilization, getLead(seat, partner));
    return isUseful && getBrain()->canPlayPactCard(aiPlayer.get(), pact, partner) ? partner : NO_TARGET;
}

int AiBrain::findEnemy(Card* war) const {
    Match* match = getMatch();
    const auto getTarget = [match](int enemy) -> const Civilization& {
        return *match->getPlayer(enemy)->getCivilization();
    };
    std::vector<int> enemies;
    // findPrey has already dropped pointless and forbidden targets; what remains is judged by the
    // loot. Filtering keeps the order, so the greatest lead is still last.
    for (const auto& [enemy, lead] : findPrey(*match, seat, *war))
        if (isWarWorthwhile(war->getCardId(), *getCivilization(), getTarget(enemy), lead))
            enemies.push_back(enemy);

    if (war->getCardId() != Card::ID_WAR_OVER_CULTURE)
        return enemies.empty() ? NO_TARGET : enemies.back();
    // A war over culture goes to the target with the most culture instead of the weakest one.
    // Targets that isSaveWar rejects are removed first, and an empty list ends in NO_TARGET.
    std::erase_if(enemies, [this](int enemy) { return !isSaveWar(enemy); });
    const auto richest = std::ranges::max_element(
        enemies, {}, [&](int enemy) { return getTarget(enemy).getStats().getCulture(); });
    return richest == enemies.end() ? NO_TARGET : *richest;
}

int AiBrain::findVictim(Card* aggression) const {
    const std::vector<Prey> prey = findPrey(*getMatch(), seat, *aggression);
    return prey.empty() ? NO_TARGET : prey.back().seat;
}

/// Unless the leader who doubles all defence cards could still join the enemy.
bool AiBrain::isSaveWar(int targetSeat) const {
    // Any one of three conditions is enough: the era before the last has come, the statesman isn't
    // on the track, or the target already has another leader of the last era.
    const World& world = *getMatch()->getWorld();
    const Card* leader = getMatch()->getPlayer(targetSeat)->getCivilization()->getLeader();
    return world.getCurrentEra() == Card::LAST_ERA - 1 ||
           !world.getTrack()->isCard(Card::ID_LEADER_STATESMAN) ||
           (leader && leader->getEra() == Card::LAST_ERA && leader->getCardId() != Card::ID_LEADER_STATESMAN);
}

// ---- The declared war ----

/// Near the end of the match nobody is spared, for there is little left to fight for. After the last era
/// nobody may be sacrificed.
void AiBrain::attackWar() {
    constexpr float nearEnd = 3.6F;
    Match* match = getMatch();
    Civilization* civilization = getCivilization();
    const auto [enemy, war] = civilization->getMyWar();
    // Without a war of its own the player leaves here, before endPhase is reached.
    if (!war)
        return;
    const int cardId = war->getCardId();
    const bool isForAll = cardId == Card::ID_WAR_OVER_CULTURE || cardId == Card::ID_WAR_OVER_TERRITORY;
    UnitCounts units;
    // Units start out empty and stay so once the last era is over, so the war is then fought
    // without a sacrifice. Before that, everything is given up just in the two wars of isForAll
    // and after period 3.6; otherwise the units of the tactic are.
    if (!match->getWorld()->isLastEraOver())
        units = isForAll && Situation(*this).period > nearEnd ? getSacrificedAll() : getSacrificedTactic();
    if (!getBrain()->attackWar(aiPlayer.get(), war, enemy, units)) {
        // The phase can't end before the war is fought, so one that can't be fought is over.
        match->getPlayer(enemy)->getCivilization()->endWar(war);
        civilization->endMyWar();
    }
    // Reached whether the war was fought or called off, so the phase ends in both cases.
    if (MatchHost* host = gameClient->getGameScene())
        host->endPhase();
}

AiBrain::UnitCounts AiBrain::getSacrificedAll() const {
    return getCivilization()->getUnitsIds();
}

AiBrain::UnitCounts AiBrain::getSacrificedTactic() const {
    UnitCounts units;
    // Without a tactic the result is empty and nothing is sacrificed; units of types outside its
    // scheme stay at home.
    if (const Card* tactic = getCivilization()->getTactic())
        for (const auto& [type, needed] : tactic->getTacticScheme())
            units.merge(getCivilization()->getUnitsIds(type));
    return units;
}

} // namespace zelvane::civ
