/*
 * Shows the ways in which a held card can be played as circles across the screen, and reports
 * which one the card is over. At the start init asks the rules whether the card can be played at
 * all and, if so, fixes the list of ways; followCard then takes each new position, and getResult
 * gives the choice to play. Ways and circles share one index, which links the layout, the panel
 * and the result. Each refusal's reason is read straight after the rules were asked, because it is
 * their latest error.
 */
#include "view/DropDialog.h"

#include "framework/DialogManager.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "view/Backdrops.h"
#include "view/DropPanel.h"

#include <cmath>

namespace zelvane::civ {

using engine::Point;

namespace {

constexpr const char* DARK_VEIL = "bg_dialog_dark.png";
constexpr const char* GREEN_VEIL = "bg_drop_green.png";
constexpr const char* RED_VEIL = "bg_drop_red.png";
constexpr float VEIL_SECONDS = 0.25f;

/// From the top of the screen.
constexpr float CIRCLES_Y = -232;
/// A card counts from this height of its lower edge on.
constexpr float LOWEST_CARD_Y = 190;
/// From a card's corner to what the player aims with.
constexpr float AIM_X = 50;

/// Distances count from the middle of the screen.
struct CircleRow {
    // Centres from left to right, in the order of the ways. There is one border fewer than there
    // are circles.
    std::vector<float> circles;
    /// Where one circle's share of the screen ends and the next begins.
    std::vector<float> borders;
    /// So close to a border the card is over no circle.
    float margin;
};

// The index is the number of ways, so count may be at most 3. A single way has no border, which
// makes the whole width its circle.
const CircleRow& getCircleRow(size_t count) {
    static const CircleRow rows[] = {
        {{}, {}, 0},
        {{0}, {}, 0},
        {{-220, 220}, {0}, 60},
        {{-250, 0, 250}, {-120, 120}, 25},
    };
    return rows[count];
}

// Seats are taken in ascending order, which becomes left to right on the screen. With four players
// still in the match and seat 1 to move, seats 0, 2 and 3 get the circles at -250, 0 and 250.
std::vector<PlayChoice> getWaysToOpponents() {
    const Match& match = *gameClient->getMatch();
    std::vector<PlayChoice> ways;
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat)
        if (seat != match.getCurrentPlayerPos() && match.getPlayer(seat)->isPlaying())
            ways.push_back({.target = seat});
    return ways;
}

// The order decides the side: for a government the revolution is on the left and the peaceful
// change on the right. A card without a choice still gets one default way, so that it has a circle
// to be dropped on.
std::vector<PlayChoice> getWays(const Card* card) {
    switch (card->getKind()) {
    case Card::KIND_GOVERNMENT:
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

/// Without a way: whether there is any.
bool canPlay(Card* card, std::optional<PlayChoice> way) {
    Brain& brain = *gameClient->getBrain();
    Player* player = gameClient->getActivePlayer();
    const int target = way ? way->target : Brain::ANYBODY;
    switch (card->getKind()) {
    case Card::KIND_ACTION:
        return brain.canPlayActionCard(player, card);
    case Card::KIND_GOVERNMENT:
        if (!way)
            return brain.canPlayGovernmentCard(player, card, Brain::ANY_CHANGE);
        return brain.canPlayGovernmentCard(player, card,
                                           way->revolution ? Brain::REVOLUTION : Brain::PEACEFUL_CHANGE);
    case Card::KIND_AGGRESSION:
    case Card::KIND_WAR:
        return brain.canPlayAttackCard(player, card, target);
    case Card::KIND_PACT:
        return brain.canPlayPactCard(player, card, target);
    default:
        // The leader's ability plays no part in this check, so both ways of such a card get the
        // same answer.
        return brain.canPlayCard(player, card);
    }
}

/// Empty when the rules have refused without one.
std::string getReason() {
    const Error* error = gameClient->getBrain()->getError();
    return error ? error->getErrorDescription() : "";
}

engine::ActionPtr ripple() {
    return engine::repeatForever(
        engine::sequence(engine::parallel(engine::scaleTo(1.2f, 2),
                                          engine::sequence(engine::delay(0.4f), engine::fadeOut(0.8f))),
                         engine::delay(0.1f), engine::callWithNode([](engine::Node* ring) {
                             // Puts the ring back to its starting size and full opacity. Without
                             // this, every round after the first would begin grown and invisible.
                             ring->setScale(0.01f);
                             ring->setOpacity(255);
                         })));
}

void addRipples(engine::Node& parent, float x) {
    const Place place{.at = {x, CIRCLES_Y}, .from = Anchor::TOP, .scale = 0.01f, .z = 1};
    // All three rings repeat with the same period, so their head starts of 0.3 seconds stay the
    // same.
    for (const float wait : {0.0f, 0.3f, 0.6f})
        addPicture(parent, "civ/circle_drop.png", place)
            ->runAction(engine::sequence(engine::delay(wait), ripple()));
}

} // namespace

DropDialog* DropDialog::find(const DialogManager& dialogs) {
    return dynamic_cast<DropDialog*>(dialogs.getByTag(TAG));
}

DropDialog::DropDialog(DialogManager* dialogManager, Card* card)
    : Dialog(dialogManager, DialogBackground::None, false), card(card) {}

bool DropDialog::init() {
    if (!Dialog::init())
        return false;
    removeHelpButton();
    panel = put(*this, DropPanel::create(), {.z = 2});
    // When the card is refused outright, ways stays empty; findCircle then finds nothing, and the
    // red veil and the reason remain wherever the card is moved.
    if (!canPlay(card, std::nullopt)) {
        panel->showOnlyRefusal(getReason());
        changeVeil(RED_VEIL);
        return true;
    }
    ways = getWays(card);
    const std::vector<float>& circles = getCircleRow(ways.size()).circles;
    for (const float x : circles)
        addRipples(*this, x);
    panel->showCard(card, ways, circles);
    changeVeil(DARK_VEIL);
    return true;
}

void DropDialog::show(std::function<void()> shown) {
    onShowStart();
    if (shown)
        shown();
}

// Closes without an animation, so hidden has already run when this returns. It is called unchecked
// and must be set, unlike shown in show().
void DropDialog::hide(std::function<void()> hidden) {
    onCloseStart();
    onCloseEnd();
    hidden();
}

void DropDialog::followCard(Point corner) {
    const std::optional<size_t> reached = findCircle(corner);
    // Most movements stay within one circle; leaving here spares the rules a question and the
    // panel a redraw.
    if (reached == circle)
        return;
    // Has to be set before getResult below, which reads it.
    circle = reached;
    if (!circle) {
        panel->showWay(std::nullopt);
        changeVeil(DARK_VEIL);
    } else if (getResult()) {
        panel->showWay(ways[*circle]);
        changeVeil(GREEN_VEIL);
    } else {
        // The reason belongs to the refusal that getResult has just received, so no other question
        // to the rules may come between.
        panel->showRefusal(ways[*circle], getReason());
        changeVeil(RED_VEIL);
    }
}

// Asks the rules anew on each call. An empty result means either that the card is over no circle
// or that the way is refused.
std::optional<PlayChoice> DropDialog::getResult() const {
    if (circle && canPlay(card, ways[*circle]))
        return ways[*circle];
    return std::nullopt;
}

std::optional<size_t> DropDialog::findCircle(Point corner) const {
    // Turns screen units into design units from the bottom middle and moves the aim 50 to the
    // right of the corner: a corner 300 left of the middle aims at -250, the first of three
    // circles.
    const Point aim = (corner - onScreen(Anchor::BOTTOM, {-AIM_X, 0})) / scaled(1);
    if (ways.empty() || aim.y <= LOWEST_CARD_Y)
        return std::nullopt;
    const CircleRow& row = getCircleRow(ways.size());
    size_t found = 0;
    for (const float border : row.borders) {
        // With three circles, an aim of 100 is 20 from the border at 120 and counts for none; at
        // 95 the distance is exactly 25 and the middle circle is found.
        if (std::abs(aim.x - border) < row.margin)
            return std::nullopt;
        // Adds 1 for each border passed: an aim of 200 has passed -120 and 120 and gives index 2.
        found += aim.x > border;
    }
    return found;
}

void DropDialog::changeVeil(const std::string& picture) {
    if (veil && veil->getName() == picture)
        return;
    if (veil) {
        // A veil may still be fading in; that has to stop, or it would work against the fade-out.
        veil->stopAllActions();
        veil->runAction(engine::sequence(engine::fadeOut(VEIL_SECONDS), engine::removeSelf()));
    }
    veil = addVeil(*this, picture);
    // The name is what the check at the top compares on the next change.
    veil->setName(picture);
    veil->setOpacity(0);
    veil->runAction(engine::fadeIn(VEIL_SECONDS));
}

} // namespace zelvane::civ
