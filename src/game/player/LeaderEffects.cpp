#include "game/player/LeaderEffects.h"

#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/player/SumOf.h"
#include "game/rules/Brain.h"

#include <algorithm>

namespace zelvane::civ::LeaderEffects {

namespace {

constexpr int STATESMAN_SCIENCE_DISCOUNT = 3;
constexpr int STATESMAN_RESOURCE_DISCOUNT = 2;
constexpr int MOST_WARRIORS_OF_BARD = 2;
constexpr int CAPTAIN_CULTURE = 2;

struct Reward {
    int leader;
    Stat gain;
};
constexpr Reward REWARDS_FOR_TECHNOLOGIES[] = {
    {Card::ID_LEADER_INVENTOR, {Stat::RESOURCE, 1}},
    {Card::ID_LEADER_ASTRONOMER, {Stat::CIVIL_ACTIONS, 1}},
    {Card::ID_LEADER_THEORIST, {Stat::CULTURE, 3}},
};

bool isUnit(const Card& card) {
    return card.getKind() == Card::KIND_MILITARY;
}

int countHappyFaces(const Civilization& civilization, const Card& card) {
    return card.getBonuses().getHappy() * (civilization.hasWonder(Card::ID_ST_PETERS_BASILICA, true) ? 2 : 1);
}

/// How often a card counts: with each of its workers or units, a colony and a working wonder once.
int countUses(const Civilization& civilization, const Card& card) {
    const int cardId = card.getCardId();
    if (card.getKind() == Card::KIND_COLONY)
        return civilization.getColonyByCardId(cardId) ? 1 : 0;
    if (card.getKind() == Card::KIND_WONDER)
        return civilization.hasWonder(cardId, true) ? 1 : 0;
    const CivTechCard* held = isUnit(card) ? civilization.getMilitaryTechByCardId(cardId)
                                           : civilization.getBuildingTechByCardId(cardId);
    return held ? held->getWorkers() : 0;
}

int getShareOfUses(int leader, const Civilization& civilization, const Card& card, int uses) {
    const int type = card.getType();
    switch (leader) {
    case Card::ID_LEADER_CONQUEROR:
        return isUnit(card) ? uses : 0;
    case Card::ID_LEADER_BARD:
        return card.getCardId() == Card::ID_WARRIOR ? std::min(uses, MOST_WARRIORS_OF_BARD) : 0;
    case Card::ID_LEADER_HORSELORD:
        return type == Card::TYPE_CAVALRY ? uses : 0;
    case Card::ID_LEADER_DEFENDER:
        return type == Card::TYPE_RELIGION ? uses * countHappyFaces(civilization, card) : 0;
    case Card::ID_LEADER_SCULPTOR:
        return type == Card::TYPE_RELIGION || type == Card::TYPE_THEATER || type == Card::TYPE_WONDER
                   ? uses * countHappyFaces(civilization, card)
                   : 0;
    case Card::ID_LEADER_CAPTAIN:
        return type == Card::TYPE_COLONY ? uses * CAPTAIN_CULTURE : 0;
    case Card::ID_LEADER_COMPOSER:
        return type == Card::TYPE_THEATER ? uses : 0;
    case Card::ID_LEADER_INDUSTRIALIST:
    case Card::ID_LEADER_PROGRAMMER:
        return type == Card::TYPE_LAB ? uses * card.getEra() : 0;
    default:
        return 0;
    }
}

} // namespace

// ---- Prices ----

int getTakingDiscount(const Civilization& civilization, const Card& card) {
    return civilization.hasLeader(Card::ID_LEADER_SCULPTOR) && card.getKind() == Card::KIND_WONDER ? 1 : 0;
}

int getScienceDiscount(const Civilization& civilization, const Card& technology) {
    if (isUnit(technology))
        return civilization.hasLeader(Card::ID_LEADER_STATESMAN) ? STATESMAN_SCIENCE_DISCOUNT : 0;
    return technology.getType() == Card::TYPE_THEATER && civilization.hasLeader(Card::ID_LEADER_COMPOSER) ? 1
                                                                                                          : 0;
}

int getBuildingDiscount(const Civilization& civilization, const Card& technology) {
    if (technology.getType() == Card::TYPE_THEATER)
        return civilization.hasLeader(Card::ID_LEADER_COMPOSER) ? 1 : 0;
    if (!isUnit(technology))
        return 0;
    if (civilization.hasLeader(Card::ID_LEADER_STATESMAN) && civilization.isWarDeclaredAgainstYou())
        return STATESMAN_RESOURCE_DISCOUNT;
    return civilization.hasLeader(Card::ID_LEADER_LAWGIVER) ? -1 : 0;
}

int getWorkerDiscount(const Civilization& civilization) {
    return civilization.hasLeader(Card::ID_LEADER_STEWARD) ? 1 : 0;
}

int getRivalSurcharge(const Civilization& civilization, const Card& technology) {
    const bool teaches = technology.getType() == Card::TYPE_LAB || technology.getType() == Card::TYPE_LIBRARY;
    const bool isDearer = teaches && !civilization.hasLeader(Card::ID_LEADER_INDUSTRIALIST) &&
                          gameClient->getBrain()->isIndustrialistInPlay();
    return isDearer ? 1 : 0;
}

// ---- Rewards ----

int getScienceForTaking(const Civilization& civilization, const Card& card) {
    return civilization.hasLeader(Card::ID_LEADER_TEACHER) && card.isTechnologyCard() ? 1 : 0;
}

std::optional<Stat> getRewardForPlaying(const Civilization& civilization, const Card& card) {
    for (const auto& [leader, gain] : REWARDS_FOR_TECHNOLOGIES)
        if (civilization.hasLeader(leader) && card.isTechnologyCard())
            return gain;
    return std::nullopt;
}

// ---- Shares ----

int getShare(int leader, const Civilization& civilization, const Card& card) {
    return getShareOfUses(leader, civilization, card, countUses(civilization, card));
}

int getYield(int leader, const Civilization& civilization) {
    const auto ofPeople = [&](const CivTechCard& held) {
        return getShareOfUses(leader, civilization, *held.getCard(), held.getWorkers());
    };
    const auto ofCard = [&](const Card& card) { return getShare(leader, civilization, card); };
    return sumOf(civilization.getBuildingTechs(), ofPeople) +
           sumOf(civilization.getMilitaryTechs(), ofPeople) +
           sumOf(civilization.getWonders(),
                 [&](const CivTechCard& wonder) { return ofCard(*wonder.getCard()); }) +
           sumOf(civilization.getColonies(), ofCard);
}

} // namespace zelvane::civ::LeaderEffects
