/*
 * Shows what a decided fight has brought the winner and cost the loser. LootDrawer::create looks
 * up the fight's card in SPOILS, which says how the amounts are to be read, and returns null if
 * the card isn't listed or the amounts don't fit it. Loot then turns the amounts into lines and
 * cards, and fill draws the winner's part and, unless cards were taken, the loser's. The direction
 * chosen in create mirrors the layout, and the slides later move the inner drawer while the node
 * itself stays in place.
 */
#include "dialogs/fight/LootDrawer.h"

#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/rules/CardAmounts.h"
#include "game/world/PendingAction.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteCard.h"
#include "view/kit/Motion.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"
#include "view/pictures/BuildingIconFactory.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// What is told of each card

enum class Loss {
    /// What the winner has gained.
    Same,
    /// Resources and food, whichever of them were taken.
    Goods,
    // Counted under the free workers, whatever they did before.
    Workers,
    /// A free worker, else one of a building or a unit.
    Slave,
    // The amounts name one card, and the number under its id is that of the workers lost with it.
    Building,
    Leader,
    /// They stand under the winner, and the loser isn't named.
    Cards
};
// Stands for a gain that isn't a single stat. describeStats then looks for resources and food
// instead.
constexpr int NO_STAT = 0;
// How the loot of one card is to be read. A card without an entry gets no drawer.
struct Spoils {
    int cardId;
    int gainedStat;
    Loss loss;
    /// For a gain that doesn't depend on what the loser had.
    int fixedGain = 0;
};
// clang-format off
constexpr Spoils SPOILS[] = {
    {Card::ID_ENSLAVE,             Stat::RESOURCE,   Loss::Slave, ENSLAVE_RESOURCES},
    {Card::ID_PLUNDER,             NO_STAT,          Loss::Goods},
    {Card::ID_PLUNDER_2,           NO_STAT,          Loss::Goods},
    {Card::ID_PLUNDER_3,           NO_STAT,          Loss::Goods},
    {Card::ID_RAID,                Stat::RESOURCE,   Loss::Building},
    {Card::ID_RAID_2,              Stat::RESOURCE,   Loss::Building},
    {Card::ID_RAID_3,              Stat::RESOURCE,   Loss::Building},
    {Card::ID_ANNEX,               NO_STAT,          Loss::Cards},
    {Card::ID_ASSASSINATE,         Stat::CULTURE,    Loss::Leader},
    {Card::ID_SABOTAGE,            Stat::CULTURE,    Loss::Building},
    {Card::ID_SPY,                 Stat::SCIENCE,    Loss::Same},
    {Card::ID_ARMED_INTERVENTION,  Stat::CULTURE,    Loss::Same, INTERVENTION_CULTURE},
    {Card::ID_WAR_OVER_CULTURE,    Stat::CULTURE,    Loss::Same},
    {Card::ID_WAR_OVER_CULTURE_3,  Stat::CULTURE,    Loss::Same},
    {Card::ID_WAR_OVER_RESOURCES,  NO_STAT,          Loss::Goods},
    {Card::ID_WAR_OVER_TECHNOLOGY, Stat::SCIENCE,    Loss::Cards},
    {Card::ID_WAR_OVER_TERRITORY,  Stat::POPULATION, Loss::Same},
    {Card::ID_HOLY_WAR,            Stat::CULTURE,    Loss::Workers},
};
// clang-format on
constexpr const char* WORKER_SIGN = "~";
constexpr const char* NOTHING = "-";

// Where it stands

// From the middle of the panel, for the right side
constexpr float OUT = 404;
// The drawer starts here, behind the panel, and slides 195 further out.
constexpr float IN = 209;
constexpr Place LEATHER{.at = {50, 198}, .z = -1};
constexpr engine::Point LEATHER_SCALE{0.6f, 0.91f};
constexpr float LEATHER_HEIGHT_FOR_CARDS = 1.13f;
constexpr engine::Point WINNER{-6, 165};
constexpr engine::Point LOSER{-6, 5};
constexpr float WIDTH = 84;
constexpr float SECONDS_BEFORE_SLIDE = 0.25f;
constexpr float SLIDE_SECONDS = 0.3f;

// From a heading
constexpr Place AMOUNT{.at = {0, -47}, .scale = 0.9f};
// Cards below the amounts also move down by this much for each line.
constexpr float AMOUNT_STEP = 50;
constexpr Place PICTURE{.at = {0, -70}};
constexpr Place FIRST_WORKER{.at = {30, -100}, .scale = 0.9f};
constexpr float WORKER_STEP = 15;
constexpr int MOST_WORKERS = 10;
constexpr Place FIRST_CARD{.at = {-37, -134}, .scale = 0.7f};
constexpr float CARD_STEP = 70;
// From the first card to the last. Up to three cards keep the full step of 70; four have to move
// together to 189 / 3 = 63.
constexpr float CARDS_REACH = 189;

/// The loot of one fight, read as its card means it.
struct Loot {
    const Spoils& spoils;
    // The keys are stats as well as ids of cards, in one map.
    PendingAction::Numbers amounts;

    // A missing key counts as 0.
    int get(int key) const { return amounts.contains(key) ? amounts.at(key) : 0; }

    /// A saved match may name cards that don't exist.
    std::vector<Card*> getCards() const {
        // Keys that are stats go through the same search and are expected to find no card.
        std::vector<Card*> cards;
        for (const auto& [key, amount] : amounts)
            if (Card* card = gameClient->getCardById(key))
                cards.push_back(card);
        return cards;
    }

    // Whether the loser's part shows a card instead of figures. An enslaved worker was a free one
    // if the amounts have that key, even with 0; otherwise they name the card it came from.
    bool namesLostCard() const {
        return spoils.loss == Loss::Building || spoils.loss == Loss::Leader ||
               (spoils.loss == Loss::Slave && !amounts.contains(Stat::FREE_WORKER));
    }

    // A card with a stat of its own always yields one line, even for 0, and a fixed amount above 0
    // takes precedence over the one in the loot. Without a stat there are up to two lines: 3
    // resources and 0 food give just the resources.
    std::vector<std::string> describeStats(const std::string& sign, int fixedAmount = 0) const {
        if (spoils.gainedStat != NO_STAT)
            return {sign + TextStat::describe(fixedAmount > 0 ? fixedAmount : get(spoils.gainedStat),
                                              spoils.gainedStat)};
        std::vector<std::string> lines;
        for (const int stat : {Stat::RESOURCE, Stat::FOOD})
            if (get(stat) > 0)
                lines.push_back(sign + TextStat::describe(get(stat), stat));
        return lines;
    }
};

engine::Node& addHeading(engine::Node& drawer, const char* key, engine::Point at) {
    engine::Node& part = *addGroup(drawer, {.at = at});
    shrinkToWidth(*addText(part, __(key), {}), WIDTH);
    return part;
}

void addAmounts(engine::Node& part, const std::vector<std::string>& lines) {
    for (std::size_t line = 0; line < lines.size(); ++line)
        shrinkToWidth(*addNumber(part, lines[line], AMOUNT.movedBy({0, -AMOUNT_STEP * float(line)})), WIDTH);
}

void addGains(engine::Node& part, const Loot& loot) {
    const std::vector<std::string> lines = loot.describeStats("+", loot.spoils.fixedGain);
    addAmounts(part, lines);
    if (loot.spoils.loss != Loss::Cards)
        return;
    const std::vector<Card*> cards = loot.getCards();
    // The lower bound of 1 avoids a division by zero for a single card.
    const float step = std::min(CARD_STEP, CARDS_REACH / std::max(1.0f, float(cards.size()) - 1));
    // Starts below the amounts: with one line above it, the first card is at -184 instead of -134.
    Place place = FIRST_CARD.movedBy({0, -AMOUNT_STEP * float(lines.size())});
    for (Card* card : cards) {
        put(part, createSmallCard(card), place);
        place = place.movedBy({0, -step});
    }
}

// A leader is just a picture, and a wonder an icon without workers. Anything else also shows the
// lost workers, ten at most.
void addLostCard(engine::Node& part, const Card& card, int workers) {
    if (card.getKind() == Card::KIND_LEADER) {
        addPicture(part, "civ/leader_" + std::to_string(card.getCardId()) + ".png", PICTURE);
        return;
    }
    put(part, BuildingIconFactory::createIcon(card.getCardId()), PICTURE);
    if (card.getKind() == Card::KIND_WONDER)
        return;
    const std::string frame = "worker_" + std::to_string(card.getType()) + ".png";
    // Runs from the leftmost worker to the right, so that each overlaps the one before. Three
    // workers stand at 0, 15 and 30; none at all skips the loop.
    for (int worker = std::min(workers, MOST_WORKERS) - 1; worker >= 0; --worker)
        put(part, engine::Sprite::createWithFrame(frame), FIRST_WORKER.movedBy({-WORKER_STEP * worker, 0}));
}

void addLosses(engine::Node& part, const Loot& loot) {
    if (loot.namesLostCard()) {
        // There is exactly one card, as create has refused the loot otherwise.
        const Card& lost = *loot.getCards().front();
        addLostCard(part, lost, loot.get(lost.getId()));
    } else if (loot.spoils.loss == Loss::Slave || loot.spoils.loss == Loss::Workers) {
        addAmounts(part, {"-" + std::to_string(loot.get(Stat::FREE_WORKER)) + WORKER_SIGN});
    } else if (loot.spoils.loss == Loss::Same && loot.get(loot.spoils.gainedStat) == 0) {
        // A fixed gain comes even if the loser had nothing to give, and then a dash stands here
        // instead of a zero.
        addAmounts(part, {NOTHING});
    } else {
        // The fixed gain is left out on purpose: this is what the loser really paid, which may
        // differ from what the winner got.
        addAmounts(part, loot.describeStats("-"));
    }
}

void fill(engine::Node& drawer, const Loot& loot, float direction) {
    // Mirrors x alone, so both sides share one set of positions.
    const auto onSide = [direction](engine::Point at) { return engine::Point{at.x * direction, at.y}; };
    Place leather = LEATHER;
    leather.at = onSide(LEATHER.at);
    // The leather hangs from its outer upper corner, so it reaches towards the panel on either
    // side, and extra height for cards goes downwards.
    leather.anchor = direction > 0 ? Anchor::TOP_RIGHT : Anchor::TOP_LEFT;
    const bool hasCards = loot.spoils.loss == Loss::Cards;
    addPicture(drawer, "civ/bg_brown.png", leather)
        ->setScale(LEATHER_SCALE.x,
                   hasCards && loot.getCards().size() > 1 ? LEATHER_HEIGHT_FOR_CARDS : LEATHER_SCALE.y);
    addGains(addHeading(drawer, "WINNER", onSide(WINNER)), loot);
    if (!hasCards)
        addLosses(addHeading(drawer, "LOOSER", onSide(LOSER)), loot);
}

} // namespace

LootDrawer* LootDrawer::create(const PendingAction& fight) {
    const auto spoils = std::ranges::find(SPOILS, fight.getCard()->getCardId(), &Spoils::cardId);
    if (spoils == std::end(SPOILS) || fight.getLoot().empty())
        return nullptr;
    const Loot loot{*spoils, fight.getLoot()};
    // A saved match may name no known card here, or several, and addLosses relies on a single one.
    if (loot.namesLostCard() && loot.getCards().size() != 1)
        return nullptr;
    // From empty stores a computer takes 0 of both.
    if (loot.spoils.loss == Loss::Goods && loot.describeStats("+").empty())
        return nullptr;

    auto* node = engine::createNode<LootDrawer>();
    node->setName(NodeName::LOOT);
    // The owner of the action is the attacker, who stands on the left.
    node->direction = fight.getWinnerId() == fight.getOwner() ? -1 : 1;
    node->drawer = addGroup(*node, {.at = {node->direction * IN, 0}});
    fill(*node->drawer, loot, node->direction);
    return node;
}

void LootDrawer::slideOut() {
    // The target is fixed and not relative to the present place, so a second call doesn't push the
    // drawer further out.
    drawer->runAction(engine::sequence(engine::delay(SECONDS_BEFORE_SLIDE),
                                       engine::moveTo(SLIDE_SECONDS, scaled({direction * OUT, 0}))));
}

void LootDrawer::slideIn() {
    // Back to the place where create has put it, this time without a delay.
    slideTo(*drawer, scaled({direction * IN, 0}), SLIDE_SECONDS);
}

} // namespace zelvane::civ
