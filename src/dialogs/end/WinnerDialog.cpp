/*
 * Builds the closing dialog of a match in one of two forms, chosen by whether the match was
 * cancelled. `create` picks the seats to show, their number picks the podium, and the podium sets
 * the width of the panel and the spacing of the players. `init` then adds the players, one button
 * and, for a match that was played out, the fireworks.
 */
#include "dialogs/end/WinnerDialog.h"

#include "framework/Language.h"
#include "game/component/Stat.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/MatchEnd.h"
#include "game/player/Civilization.h"
#include "view/kit/Buttons.h"
#include "view/kit/TextStat.h"
#include "view/pictures/EndGameFireworks.h"
#include "view/pictures/PlayerAvatar.h"

#include <numeric>

namespace zelvane::civ {

namespace {

/// How the players stand side by side.
struct Podium {
    bool isWide;
    float step;
    float avatarScale;
};
/// By their number less one.
constexpr Podium PODIUMS[] = {{false, 200, 1.2f}, {false, 200, 1.2f}, {true, 190, 1.1f}, {true, 146, 0.98f}};

constexpr Place AVATAR{.at = {0, 54}};
constexpr Place NAME{.at = {0, -51}};
constexpr Place CULTURE{.at = {0, -90}};
constexpr float GAP_BETWEEN_TEXTS = 14;
constexpr Place WAY_OUT{.at = {0, -137}, .scale = 0.8f};
constexpr Place BUTTON{.at = {0, -194}};

struct Burst {
    float delay;
    float x;
    const char* picture;
};
// The bursts follow each other by 0.15 seconds, the last one after 0.9.
constexpr Burst BURSTS[] = {
    {0, 0, "civ/culture.png"},          {0.15f, -200, "civ/science.png"}, {0.3f, 200, "civ/food.png"},
    {0.45f, -100, "civ/resource.png"},  {0.6f, 100, "civ/happy.png"},     {0.75f, 150, "civ/attack.png"},
    {0.9f, -150, "civ/navigation.png"},
};
constexpr int PARTICLES = 10;
constexpr Place FIREWORKS{.at = {0, 50}, .from = Anchor::BOTTOM, .z = 20};

bool isCanceled() {
    return gameClient->getMatch()->isCanceled();
}

std::vector<int> getAllSeats() {
    std::vector<int> seats(gameClient->getPlayersCount());
    std::iota(seats.begin(), seats.end(), 0);
    return seats;
}

// An empty list is treated like a single player, so the index can't wrap below zero. More than
// four players would need another entry in `PODIUMS`.
const Podium& getPodium(std::size_t players) {
    return PODIUMS[std::max<std::size_t>(players, 1) - 1];
}

PanelDialog::Frame getFrame(std::size_t players) {
    const bool isWide = getPodium(players).isWide;
    const char* honour = players > 1 ? "WINNERS" : "WINNER";
    return {.title = __(isCanceled() ? "MATCH_CANCELED" : honour),
            .scale = {isWide ? 1.1f : 0.8f, 1},
            .ribbon = isWide ? PanelDialog::Ribbon::Wide : PanelDialog::Ribbon::Narrow,
            .ribbonY = 180,
            .hasCloseButton = false};
}

void addPlayer(engine::Node& column, const Player& player, const Podium& podium) {
    // Name and culture must fit into one step less the gap, or neighbours would touch: with four
    // players 146 - 14 = 132 units.
    const float width = podium.step - GAP_BETWEEN_TEXTS;
    const int culture = player.getCivilization()->getStats().getCulture();
    put(column, PlayerAvatar::create(&player), AVATAR)->setScale(podium.avatarScale);
    shrinkToWidth(*addText(column, TextStat::getName(player), NAME), width);
    shrinkToWidth(*addNumber(column, TextStat::describe(culture, Stat::CULTURE), CULTURE), width);
}

} // namespace

WinnerDialog* WinnerDialog::create(DialogManager* dialogManager, std::function<void()> leaveMatch) {
    return engine::createNode<WinnerDialog>(
        dialogManager, isCanceled() ? getAllSeats() : MatchEnd::getLeaders(), std::move(leaveMatch));
}

// The base class is initialized first, so the parameter `seats` still has its content when
// `getFrame` counts it; only then is it moved into the member.
WinnerDialog::WinnerDialog(DialogManager* dialogManager, std::vector<int> seats,
                           std::function<void()> leaveMatch)
    : Fading(dialogManager, getFrame(seats.size())), seats(std::move(seats)),
      leaveMatch(std::move(leaveMatch)) {}

bool WinnerDialog::init() {
    if (!PanelDialog::init())
        return false;
    addPlayers();
    if (isCanceled()) {
        // Only this button calls `leaveMatch`; the "OK" of the other form merely closes the
        // dialog.
        addButton("CLOSE_MATCH", leaveMatch);
    } else {
        addText(getContent(), __("HOW_TO_LEAVE"), WAY_OUT);
        addButton("OK", [this] { close(); });
        planFireworks();
    }
    return true;
}

void WinnerDialog::addPlayers() {
    const Podium& podium = getPodium(seats.size());
    // Centres the row of players around 0. Four of them, 146 apart, stand at -219, -73, 73 and
    // 219; a single one stands at 0.
    float x = -podium.step * (float(seats.size()) - 1) / 2;
    for (const int seat : seats) {
        addPlayer(*addGroup(getContent(), {.at = {x, 0}}), *gameClient->getMatch()->getPlayer(seat), podium);
        x += podium.step;
    }
}

void WinnerDialog::addButton(const char* caption, std::function<void()> tapped) {
    put(getContent(), createTextButton(getActivePlayerColor(), __(caption), std::move(tapped)), BUTTON);
}

// Launches all bursts in one go, each with its own delay, so no timer is kept here.
void WinnerDialog::planFireworks() {
    for (const Burst& burst : BURSTS)
        EndGameFireworks::launch(*this, burst.picture, PARTICLES, FIREWORKS.movedBy({burst.x, 0}),
                                 burst.delay);
}

} // namespace zelvane::civ
