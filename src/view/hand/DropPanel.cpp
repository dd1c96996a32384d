/*
 * Fills the leather band with rows of text, numbers, icons and portraits, each row put together by
 * a Line that stays centred while pieces are appended. showCard stores the card, sets a first
 * title and puts one entry above each circle; from then on showWay and showRefusal replace just
 * the title. Both read the stored card, so showCard has to come before them, while showOnlyRefusal
 * works without a card. The entries are worked out once from the state of the game client, and
 * only the title, with its attack price, is built anew as the card moves.
 */
#include "view/hand/DropPanel.h"

#include "framework/Language.h"
#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/LeaderEffects.h"
#include "game/rules/AttackPrice.h"
#include "game/rules/Brain.h"
#include "view/hud/StatFigures.h"
#include "view/kit/Backdrops.h"
#include "view/kit/TextStat.h"
#include "view/pictures/PlayerAvatar.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;

namespace {

constexpr Place BAND{.at = {0, -140}, .from = Anchor::TOP_LEFT};
constexpr Place TITLE{.at = {0, -26}, .from = Anchor::TOP};
constexpr float TITLE_SCALE = 1.1f;
constexpr float REASON_SCALE = 0.85f;
constexpr Place ONLY_REASON{.at = {0, -68}, .from = Anchor::TOP, .scale = 1.1f, .color = Palette::CREAM};
constexpr Place OWN_FIGURE{.at = {84, -28}, .from = Anchor::TOP_LEFT};
constexpr Place LEADER_BONUS{.at = {-105, -70}, .from = Anchor::TOP_RIGHT};
// Above a circle
constexpr Place PRICE{.at = {0, -88}, .from = Anchor::TOP};
constexpr Place OPPONENT{.at = {0, -93}, .from = Anchor::TOP};
constexpr Place HEADING{.at = {0, -66}, .from = Anchor::TOP, .color = Palette::GOLD};
constexpr Place PRICE_BELOW_HEADING{.at = {0, -104}, .from = Anchor::TOP};

constexpr float GAP = 10;
// A further marker widens the line by exactly this much, whatever the width of its picture: three
// markers take one full picture plus twice 20.
constexpr float MARKER_STEP = 20;
constexpr float FADE_SECONDS = 0.3f;
constexpr const char* CIVIL_MARKER = "civ/civil_action.png";
constexpr const char* MILITARY_MARKER = "civ/military_action.png";

bool isGovernment(const Card& card) {
    return card.getKind() == Card::KIND_GOVERNMENT;
}
bool isAttack(const Card& card) {
    return card.getKind() == Card::KIND_AGGRESSION || card.getKind() == Card::KIND_WAR;
}
bool isFrugality(const Card& card) {
    return isOneOf(card, CARDS_FOR_POPULATION);
}

const Civilization& getOwn() {
    return *gameClient->getShownCivilization();
}

std::string withIcon(int amount, int statId) {
    return std::to_string(amount) + TextStat::getCharByType(statId);
}

// The price of a revolution comes as a stat whose id tells which kind of action pays it. The same
// test decides on the portrait in findBonus and on the marker in addActions, so the two agree.
bool doSoldiersRevolt() {
    return Brain::getRevolutionActions(getOwn()).getId() == Stat::MILITARY_ACTIONS;
}

/// What the leader adds to playing a card.
struct LeaderBonus {
    /// With the icons of the number font.
    std::string text{};
    bool lowersPrice = false;
};

// The first effect that applies wins, in the order of the tests. A bonus with empty text still
// counts as one: it makes showCard draw the portrait without a figure. showCard reads the leader
// without a check whenever there is a result, so a bonus that doesn't come from a leader must not
// be returned here.
std::optional<LeaderBonus> findBonus(const Card& card) {
    // Between the two circles of a government there is room for a portrait only.
    if (isGovernment(card))
        return doSoldiersRevolt() ? std::optional(LeaderBonus()) : std::nullopt;
    // Zero stands both for a card of another kind and for a leader without this discount, and
    // falls through to the next test. A discount of 1 is written as -1.
    if (const int food = isFrugality(card) ? LeaderEffects::getWorkerDiscount(getOwn()) : 0)
        return LeaderBonus{.text = withIcon(-food, Stat::FOOD), .lowersPrice = true};
    if (const int science = LeaderEffects::getScienceDiscount(getOwn(), card))
        return LeaderBonus{.text = withIcon(-science, Stat::SCIENCE), .lowersPrice = true};
    if (const std::optional<Stat> reward = LeaderEffects::getRewardForPlaying(getOwn(), card))
        return LeaderBonus{.text = "+" + withIcon(reward->getValue(), reward->getId())};
    return std::nullopt;
}

/// What a card that is no technology costs or brings besides its action; mostly nothing.
std::string describeAmount(const Card& card) {
    if (card.getKind() == Card::KIND_ACTION) {
        // The kind tested just before is what makes this cast valid.
        const auto priceOrGain = gameClient->getBrain()->getPriceOrGain(
            gameClient->getActivePlayer(), static_cast<const ActionCard*>(&card));
        if (!priceOrGain)
            return "";
        // A price of 3 reads "3" and a gain of 3 reads "+3", each followed by its icon.
        const auto& [amount, isPrice] = *priceOrGain;
        return (isPrice ? "" : "+") + withIcon(amount.getValue(), amount.getId());
    }
    const bool isEvent = card.getKind() == Card::KIND_EVENT || card.getKind() == Card::KIND_COLONY;
    const int culture = isEvent ? Brain::getCultureForPreparing(card) : 0;
    return culture > 0 ? "+" + withIcon(culture, Stat::CULTURE) : "";
}

std::string describePrice(const Card& card, PlayChoice way) {
    if (!card.isTechnologyCard())
        return describeAmount(card);
    // The change is passed for every technology, also for one that is no government; whatever
    // isn't marked as a revolution is priced as a peaceful change.
    const auto change = way.revolution ? Brain::REVOLUTION : Brain::PEACEFUL_CHANGE;
    return withIcon(gameClient->getBrain()->getSciencePrice(getOwn(), card, change), Stat::SCIENCE);
}

/// Pieces side by side, centred on a place as a group.
class Line {
public:
    Line(Node& parent, const Place& place) : group(*addGroup(parent, place)) {}

    Node& getNode() const { return group; }

    Line& text(const std::string& text, float scale) {
        return append(addText(group, text, {.scale = scale, .color = Palette::CREAM}));
    }
    // Empty text adds no piece and therefore no gap either, so callers can pass on a description
    // without testing it.
    Line& number(const std::string& text, float scale = 1, engine::Color color = engine::Color::White) {
        return text.empty() ? *this : append(addNumber(group, text, {.scale = scale, .color = color}));
    }
    Line& portrait(const Player* player, float scale) {
        return append(put(group, PlayerAvatar::create(player), {.scale = scale}));
    }
    Line& leader(int cardId, float scale) {
        return append(addPicture(group, "civ/leader_" + std::to_string(cardId) + ".png", {.scale = scale}));
    }
    /// They overlap like a fan.
    Line& markers(const char* picture, int count, float scale) {
        for (int index = 0; index < count; ++index) {
            Node* marker = addPicture(group, picture, {.scale = scale});
            // The negative gap cancels the picture's width, so that the line grows by MARKER_STEP
            // alone. The first marker keeps the normal distance from what stands before it.
            append(marker, index == 0 ? scaled(GAP) : scaled(MARKER_STEP) - marker->getBoundingBox().width);
        }
        return *this;
    }

private:
    // Places the piece by its middle and moves the group left by half of the growth, which keeps
    // the whole line centred. With a gap of 10, a first piece 40 wide lands at 20 and the group
    // moves by 20; a second one 20 wide lands at 60, the width becomes 70 and the group has moved
    // by 35, half of that. The first piece gets no gap.
    Line& append(Node* piece, float gap = scaled(GAP)) {
        const float pieceWidth = piece->getBoundingBox().width;
        const float growth = width > 0 ? gap + pieceWidth : pieceWidth;
        piece->setPosition(width + growth - pieceWidth / 2, 0);
        width += growth;
        group.setPositionX(group.getPositionX() - growth / 2);
        return *this;
    }

    // The node hangs on its parent, so the line on the screen outlives this object, which is
    // needed only while pieces are added.
    Node& group;
    // With the gaps, in scaled units. Each copy of a Line counts for itself, so appending through
    // a copy would leave the original with a stale width.
    float width = 0;
};

void addActions(Line& line, const Card& card, PlayChoice way) {
    constexpr float SCALE = 0.9f;
    // A revolution takes both the kind and the number of its actions from the rules; any other way
    // takes the kind from the card's deck and a fixed number.
    const bool isMilitary = way.revolution ? doSoldiersRevolt() : card.getDeckType() == Card::DECK_MILITARY;
    const int actions =
        way.revolution ? Brain::getRevolutionActions(getOwn()).getValue() : Brain::ACTIONS_PER_CARD;
    line.markers(isMilitary ? MILITARY_MARKER : CIVIL_MARKER, actions, SCALE);
}

/// Some attacks have no price until their target is known.
void addAttackPrice(Line& line, const Card& card, std::optional<PlayChoice> way) {
    constexpr float SCALE = 0.8f;
    // With a way, the price holds for that very target, so it can change as the card moves from
    // one circle to the next. Without one only the card's own cost is known, and that may be
    // UNKNOWN_VALUE, which must not be used as a number of markers.
    const int price =
        way ? getAttackPrice(card, *gameClient->getCivilization(way->target)) : card.getMilitaryActionsCost();
    if (price == Stat::UNKNOWN_VALUE)
        line.number("?", SCALE).markers(MILITARY_MARKER, 1, SCALE);
    else
        line.markers(MILITARY_MARKER, price, SCALE);
}

void addOpponent(Line line, int seat, bool withStrength) {
    line.portrait(gameClient->getMatch()->getPlayer(seat), 0.58f);
    const int attacker = gameClient->getActivePlayerPos();
    const int strength = gameClient->getCivilization(seat)->getDefendStrength(attacker);
    // White marks a target that can't withstand the attack, the other colour one that can.
    const bool isWeaker = !canWithstand(seat, attacker);
    if (withStrength)
        line.number(withIcon(strength, Stat::ATTACK), 1, isWeaker ? engine::Color::White : Palette::TOO_DEAR);
}

/// The band hides the figures of the HUD, so it repeats the one that matters.
std::string describeOwnFigure(const Card& card) {
    // Empty for cards that are neither attack nor technology; showCard then leaves out the
    // portrait too.
    if (isAttack(card))
        return describeAttackStrength(gameClient->getActivePlayerPos());
    return card.isTechnologyCard() ? withIcon(getOwn().getStats().getScience(), Stat::SCIENCE) : "";
}

} // namespace

bool DropPanel::init() {
    // The hand's strip at the lower edge uses the same picture, so here it is turned upside down.
    for (const auto& tile : addLeatherBand(*this, "civ/hand_middle.png", BAND)->getChildren())
        tile->setFlippedY(true);
    setOpacity(0);
    runAction(engine::fadeIn(FADE_SECONDS));
    return true;
}

void DropPanel::showCard(Card* played, const std::vector<PlayChoice>& ways,
                         const std::vector<float>& circles) {
    // Has to be set before showWay, which reads the card's name.
    card = played;
    showWay(std::nullopt);
    // The two lists run in parallel: `circles` needs an entry for every way.
    for (size_t index = 0; index < ways.size(); ++index)
        addWay(ways[index], circles[index]);
    if (const std::string figure = describeOwnFigure(*card); !figure.empty())
        Line(*this, OWN_FIGURE).portrait(gameClient->getActivePlayer(), 0.34f).number(figure, 0.8f);
    if (const std::optional<LeaderBonus> bonus = findBonus(*card))
        Line(*this, isGovernment(*card) ? PRICE : LEADER_BONUS)
            .number(bonus->text)
            .leader(getOwn().getLeader()->getCardId(), 1);
}

void DropPanel::addWay(PlayChoice way, float x) {
    const engine::Point aside{x, 0};
    // A way with a target shows whom it hits and no price, because the price of an attack stands
    // in the title.
    if (way.target != PlayChoice::ASK)
        return addOpponent({*this, OPPONENT.movedBy(aside)}, way.target, isAttack(*card));
    if (way.leaderAbility) {
        addText(*this, __("USE_LEADER_07B_TO_COLONIZE"), HEADING.movedBy(aside));
        Line line(*this, PRICE_BELOW_HEADING.movedBy(aside));
        line.leader(Card::ID_LEADER_EXPLORER, 0.6f);
        return addActions(line, *card, way);
    }
    if (isGovernment(*card))
        addText(*this, __(way.revolution ? "PLAY_REVOLUTION_COST" : "PLAY_PEACEFUL_COST"),
                HEADING.movedBy(aside));
    // Only the colour of the price depends on the bonus here; its text is drawn once by showCard.
    // A reward leaves the price white, since it doesn't lower it.
    const std::optional<LeaderBonus> bonus = findBonus(*card);
    Line line(*this, (isGovernment(*card) ? PRICE_BELOW_HEADING : PRICE).movedBy(aside));
    line.number(describePrice(*card, way), 1,
                bonus && bonus->lowersPrice ? Palette::CHEAPER : engine::Color::White);
    addActions(line, *card, way);
}

// Leaves the card null, so neither showWay nor showRefusal may be called afterwards.
void DropPanel::showOnlyRefusal(const std::string& reason) {
    addText(*this, reason, ONLY_REASON);
}

void DropPanel::showWay(std::optional<PlayChoice> way) {
    showTitle(way, replacePlaceholder(__("PLAY"), "%s", card->getName()), TITLE_SCALE);
}

void DropPanel::showRefusal(PlayChoice way, const std::string& reason) {
    showTitle(way, reason, REASON_SCALE);
}

void DropPanel::showTitle(std::optional<PlayChoice> way, const std::string& text, float scale) {
    // A Line can only grow, so a new text needs a new one, and the old node has to go first or
    // both would overlap.
    if (title)
        title->removeFromParent();
    Line line(*this, TITLE);
    line.text(text, scale);
    if (isAttack(*card))
        addAttackPrice(line, *card, way);
    title = &line.getNode();
}

} // namespace zelvane::civ
