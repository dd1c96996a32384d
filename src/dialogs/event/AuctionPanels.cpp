/*
 * Draws the state of a colony auction from a `PendingAction`, without changing it. The header
 * shows the best bid, if there is one, and returns a group whose height depends on that;
 * `addAuctionState` fills the same group with the bidders still to be asked, the losers, or a line
 * saying that nobody wanted the colony. Since the pieces are drawn once, a changed auction needs a
 * new panel.
 */
#include "dialogs/event/AuctionPanels.h"

#include "dialogs/event/OutcomePanels.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "view/kit/TextStat.h"

namespace zelvane::civ {

using engine::Node;

namespace {

constexpr Place BODY{.at = {-15, 40}};
constexpr Place BODY_WITHOUT_BID = BODY.movedBy({0, 15});

// The header
constexpr Place NO_BID{.at = {180, 348}};
constexpr Place LEADER_TITLE{.at = {140, 380}};
constexpr Place BEST_BID{.at = {140, 340}};
constexpr Place LEADER{.at = {240, 350}, .scale = 0.7f};
constexpr Place HEADER_LINE{.at = {180, 285}};

// While others bid
constexpr Place BIDDER_TITLE{.at = {180, 258}};
constexpr Place BIDDER{.at = {180, 192}, .scale = 0.65f, .z = 1};
// Takes its centre from `BIDDER`, so the two move together.
constexpr Place BIDDER_LIGHT{.at = BIDDER.at, .scale = 1.3f};
constexpr Place NEXT_TITLE{.at = {180, 122}};
constexpr Place NEXT_GEMS{.at = {180, 86}, .scale = 1.4f};
constexpr float GEM_STEP = 60;

// Afterwards
constexpr Place NO_TAKER{.at = {180, 200}, .wrapAt = 240};
struct Losers {
    Place firstAvatar;
    float pitch;
};
/// By their number.
constexpr Losers LOSERS[Match::MAX_PLAYERS - 1] = {{{.at = {135, 170}, .scale = 0.8f}, 0},
                                                   {{.at = {135, 220}, .scale = 0.7f}, 100},
                                                   {{.at = {135, 227}, .scale = 0.5f}, 72}};
constexpr Place LOST_BID{.at = {113, 0}, .scale = 0.9f};

/// Nobody bid, or the winner left the match without paying.
bool hasNoSettler(const PendingAction& auction) {
    return !auction.hasPlayers() && auction.getWinnerId().empty();
}

// The queue must not be empty: its first seat is the one being asked, and the rest appear as gems.
void addBidders(Node& body, const std::vector<int>& queue) {
    addText(body, __("CURRENT_PLAYER"), BIDDER_TITLE);
    addAvatar(body, queue.front(), BIDDER);
    addPicture(body, "civ/selected_bg.png", BIDDER_LIGHT);
    if (queue.size() > 1)
        addText(body, __("NEXT_PLAYERS"), NEXT_TITLE);
    for (std::size_t next = 1; next < queue.size(); ++next) {
        const std::string color = gameClient->getMatch()->getPlayer(queue[next])->getColor();
        // Centres the gems: in a queue of four the three others get -1, 0 and 1, so -60, 0 and 60
        // units; in a queue of three, -30 and 30.
        const float fromMiddle = float(next) - float(queue.size()) / 2;
        addPicture(body, "civ/player_" + color + ".png", NEXT_GEMS.movedBy({GEM_STEP * fromMiddle, 0}));
    }
}

void addLosers(Node& body, const PendingAction& auction) {
    std::vector<int> seats;
    // Seats that no longer play are left out, so there may be fewer losers than bidders, or none;
    // then the loop below never reads `LOSERS`.
    for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat)
        if (seat != auction.getWinningPos() && gameClient->getMatch()->getPlayer(seat)->isPlaying())
            seats.push_back(seat);
    for (std::size_t row = 0; row < seats.size(); ++row) {
        const Losers& losers = LOSERS[seats.size() - 1];
        // The rows go downwards by the pitch: three losers stand at 227, 155 and 83.
        const Place avatar = losers.firstAvatar.movedBy({0, -losers.pitch * float(row)});
        const int bid = auction.getMaxBid(seats[row]);
        addAvatar(body, seats[row], avatar);
        addNumber(body, bid > 0 ? describeNavigation(bid) : "-", LOST_BID.movedBy(avatar.at));
    }
}

} // namespace

// Takes all units together, not one by one. The three parts stay separate; nothing here adds them
// up.
ColonyMeans::ColonyMeans(Civilization& civilization)
    : ships(civilization.getStatsCounted().getNavigation()),
      units(civilization.getSacrificedAttack(civilization.getUnitsIds(), true)),
      cards(civilization.getMilitaryHand()->getSumNavigationBonuses(&civilization)) {}

void addAuctionState(Node& panel, const PendingAction& auction) {
    Node& body = addAuctionHeader(panel, auction);
    // The order matters: while seats are still queued the auction goes on, even if there is a bid
    // already.
    if (auction.hasPlayers())
        addBidders(body, auction.getPlayersVector());
    else if (auction.getMaxBid() > 0)
        addLosers(body, auction);
    else
        addText(body, __("NOONE_WANTED_THIS_COLONY"), NO_TAKER);
}

Node& addAuctionHeader(Node& panel, const PendingAction& auction) {
    const int bestBid = auction.getMaxBid();
    Node& body = *addGroup(panel, bestBid > 0 ? BODY : BODY_WITHOUT_BID);
    addPicture(body, "civ/hr.png", HEADER_LINE);
    // Has to be asked before the next branch, which would otherwise present a winner who has left.
    if (bestBid > 0 && hasNoSettler(auction)) {
        addText(body, __("BEST_BIDDER_LEFT"), NO_BID);
    } else if (bestBid > 0) {
        const bool isOpen = auction.getStatus() == PendingAction::COLONY_BIDDING;
        addText(body, __(isOpen ? "WINNING" : "WINNER"), LEADER_TITLE);
        addNumber(body, describeNavigation(bestBid), BEST_BID);
        addAvatar(body, auction.getWinningPos(), LEADER);
    } else {
        addText(body, __(auction.hasPlayers() ? "NO_BIDS_YET" : "NO_BIDS"), NO_BID);
    }
    return body;
}

std::string describeNavigation(int navigation) {
    return TextStat::describe(navigation, Stat::NAVIGATION);
}

} // namespace zelvane::civ
