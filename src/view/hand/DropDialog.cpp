/*
 * Finds out which way of playing a dragged card the player aims at, and shows whether the rules
 * allow it. `init` asks the rules about the card as such and, if they agree, puts up one circle
 * for each way; `ways` and circles match by index. `followCard` then turns the card's corner into
 * a circle, and `getResult` asks the rules about that way. A reason is read from the error the
 * last check left in `Brain`, so it must be fetched before another check.
 */
#include "view/hand/DropDialog.h"

#include "framework/DialogManager.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "view/hand/DropPanel.h"
#include "view/kit/Pointers.h"

#include <cmath>

namespace zelvane::civ {

using engine::Point;

namespace {

/// From the top of the screen.
constexpr float CIRCLES_Y = -232;
/// A card counts from this height of its lower edge on.
constexpr float LOWEST_CARD_Y = 190;
/// From a card's corner to what the player aims with.
constexpr float AIM_X = 50;

/// Distances count from the middle of the screen.
struct CircleRow {
    std::vector<float> circles;
    /// Where one circle's share of the screen ends and the next begins.
    std::vector<float> borders;
    /// So close to a border the card is over no circle.
    float margin;
};

// The count is the index and isn't checked, so there may be at most three ways, such as three
// opponents. With none there are no circles.
const CircleRow& getCircleRow(size_t count) {
    static const CircleRow rows[] = {
        {{}, {}, 0},
        {{0}, {}, 0},
        {{-220, 220}, {0}, 60},
        {{-250, 0, 250}, {-120, 120}, 25},
    };
    return rows[count];
}

std::vector<PlayChoice> getWaysToOpponents() {
    const Match& match = *gameClient->getMatch();
    std::vector<PlayChoice> ways;
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat)
        if (seat != match.getCurrentPlayerPos() && match.getPlayer(seat)->isPlaying())
            ways.push_back({.target = seat});
    return ways;
}

std::vector<PlayChoice> getWays(const Card* card) {
    switch (card->getKind()) {
    case Card::KIND_GOVERNMENT:
        // The order decides the circle: revolution is on the left at -220, the peaceful change on
        // the right at 220.
        return {{.revolution = true}, {.revolution = false}};
    case Card::KIND_AGGRESSION:
    case Card::KIND_WAR:
    case Card::KIND_PACT:
        return getWaysToOpponents();
    default:
        if (gameClient->getBrain()->isColonyForExplorer(gameClient->getActivePlayer(), card))
            return {{.leaderAbility = false}, {.leaderAbility = true}};
        return {PlayChoice{}};
    }
}

bool canPlay(Card* card, PlayChoice way) {
    Brain& brain = *gameClient->getBrain();
    Player* player = gameClient->getActivePlayer();
    switch (card->getKind()) {
    case Card::KIND_GOVERNMENT:
        return brain.canPlayGovernmentCard(player, card,
                                           way.revolution ? Brain::REVOLUTION : Brain::PEACEFUL_CHANGE);
    case Card::KIND_AGGRESSION:
    case Card::KIND_WAR:
        return brain.canPlayAttackCard(player, card, way.target);
    case Card::KIND_PACT:
        return brain.canPlayPactCard(player, card, way.target);
    default:
        return brain.canPlay(player, card);
    }
}

/// Empty when the rules have refused without one.
std::string getReason() {
    const Error* error = gameClient->getBrain()->getError();
    return error ? error->getErrorDescription() : "";
}

bool hasScienceForRevolution(const Card& card) {
    const Civilization& own = *gameClient->getShownCivilization();
    return gameClient->getBrain()->getSciencePrice(own, card, Brain::REVOLUTION) <=
           own.getStats().getScience();
}

/// Why neither change brings the government to power now: what a revolution lacks, if that is only science or
/// only actions, else what a peaceful change lacks.
std::string getReasonAgainstBothChanges(Card* government) {
    // Called for the error it leaves, not for its answer. If science is short and yet the error
    // names something else, a revolution lacks two things, and the second check replaces the error
    // with that of the peaceful change. Otherwise the first error stays.
    canPlay(government, {.revolution = true});
    if (!hasScienceForRevolution(*government) &&
        gameClient->getBrain()->getError()->getCode() != Error::NO_SCIENCE)
        canPlay(government, {.revolution = false});
    return getReason();
}

} // namespace

// Null if no dialog has the tag, or one of another type.
DropDialog* DropDialog::find(const DialogManager& dialogs) {
    return dynamic_cast<DropDialog*>(dialogs.getByTag(TAG));
}

DropDialog::DropDialog(DialogManager* dialogManager, Card* card) : DragOverlay(dialogManager), card(card) {}

bool DropDialog::init() {
    if (!DragOverlay::init())
        return false;
    panel = put(*this, DropPanel::create(), {.z = 2});
    if (!gameClient->getBrain()->canPlay(gameClient->getActivePlayer(), card)) {
        // `ways` stays empty on this path, so `findCircle` never reports a circle, and
        // `followCard` leaves the refusal and the red veil as they are.
        panel->showOnlyRefusal(card->getKind() == Card::KIND_GOVERNMENT ? getReasonAgainstBothChanges(card)
                                                                        : getReason());
        changeVeil(Veil::Red);
        return true;
    }
    ways = getWays(card);
    const std::vector<float>& circles = getCircleRow(ways.size()).circles;
    for (const float x : circles)
        addRipples(*this, {.at = {x, CIRCLES_Y}, .from = Anchor::TOP, .z = 1});
    panel->showCard(card, ways, circles);
    changeVeil(Veil::Dark);
    return true;
}

void DropDialog::followCard(Point corner) {
    const std::optional<size_t> reached = findCircle(corner);
    // While the card stays over the same circle, neither the rules are asked again nor the veil
    // changed.
    if (reached == circle)
        return;
    circle = reached;
    if (!circle) {
        panel->showWay(std::nullopt);
        changeVeil(Veil::Dark);
    } else if (getResult()) {
        panel->showWay(ways[*circle]);
        changeVeil(Veil::Green);
    } else {
        // The reason belongs to the check that `getResult` has just made for this way.
        panel->showRefusal(ways[*circle], getReason());
        changeVeil(Veil::Red);
    }
}

std::optional<PlayChoice> DropDialog::getResult() const {
    // Asks the rules anew at each call, so the answer fits the state of the game at that moment.
    if (circle && canPlay(card, ways[*circle]))
        return ways[*circle];
    return std::nullopt;
}

std::optional<size_t> DropDialog::findCircle(Point corner) const {
    // Taking away a point 50 left of the middle adds 50 to x: a corner 20 left of the middle aims
    // at 30. Dividing by `scaled(1)` gives design units, in which the rows are written.
    const Point aim = (corner - onScreen(Anchor::BOTTOM, {-AIM_X, 0})) / scaled(1);
    if (ways.empty() || aim.y <= LOWEST_CARD_Y)
        return std::nullopt;
    const CircleRow& row = getCircleRow(ways.size());
    size_t found = 0;
    // Counts the borders left of the aim. With three ways, 30 is past -120 but not past 120, so
    // the result is circle 1, the middle one; 100 is within 25 of the border at 120 and gives
    // none.
    for (const float border : row.borders) {
        if (std::abs(aim.x - border) < row.margin)
            return std::nullopt;
        found += aim.x > border;
    }
    return found;
}

} // namespace zelvane::civ
