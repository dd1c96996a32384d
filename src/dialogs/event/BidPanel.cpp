/*
 * Lets a player choose a bid and keeps it until the owner of the panel reads `getBid`; nothing is
 * sent from here. The constructor fixes the range from the best bid and the civilization's
 * navigation, and every change goes through `changeBid`, which keeps the bid inside that range. If
 * the range is empty there is no counter, only a message.
 */
#include "dialogs/event/BidPanel.h"

#include "dialogs/event/AuctionPanels.h"
#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/world/PendingAction.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr Place QUESTION{.at = {180, 249}, .wrapAt = 250};
constexpr Place TOO_WEAK{.at = {180, 205}, .wrapAt = 250};
constexpr Place MINUS{.at = {108, 176}, .scale = 0.6f};
constexpr Place PLUS{.at = {252, 176}, .scale = 0.6f};
constexpr Place BID{.at = {180, 176}, .scale = 1.3f};
constexpr float ICON_SCALE = 1.35f;
constexpr Place LOWER_LINE{.at = {180, 130}};
constexpr Place MEANS{.at = {180, 87}, .scale = 0.72f, .color = Palette::GOLD};
constexpr float MEANS_WIDTH = 240;

// Units and cards carry the signs of attack and military cards to show where the navigation would
// come from.
std::string describeMeans(Civilization& civilization) {
    const ColonyMeans means(civilization);
    return TextStat::describe(means.ships, Stat::NAVIGATION) + "   " +
           TextStat::describe(means.units, Stat::ATTACK) + "   " +
           TextStat::describe(means.cards, Stat::MILITARY_CARDS);
}

} // namespace

// With a best bid of 4 and a limit of 6 the counter runs from 5 to 6. With a limit of 4 the range
// is empty and the label and buttons stay null.
BidPanel::BidPanel(const PendingAction& auction)
    : lowestBid(auction.getMaxBid() + 1), bidLimit(gameClient->getShownCivilization()->getMaxNavigation()),
      bid(lowestBid) {
    Node& body = addAuctionHeader(*this, auction);
    if (canOutbid())
        addCounter(body);
    else
        addText(body, __("NOT_ENOUGHT_NAVIGATION_TO_BID"), TOO_WEAK);
    addPicture(body, "civ/hr.png", LOWER_LINE);
    shrinkToWidth(*addNumber(body, describeMeans(*gameClient->getShownCivilization()), MEANS), MEANS_WIDTH);
}

void BidPanel::addCounter(Node& body) {
    const auto addButton = [&](const char* name, const char* icon, int step, const Place& place) {
        CivButton* button = createDiscButton(
            Disc::Big, getActivePlayerColor(), icon, [this, step] { changeBid(step); }, ICON_SCALE);
        button->setName(name);
        return put(body, button, place);
    };
    addText(body, __("HOW_MANY_POINTS_BID"), QUESTION);
    minusButton = addButton(NodeName::LOWER_BID, "civ/minus.png", -1, MINUS);
    plusButton = addButton(NodeName::RAISE_BID, "civ/plus.png", 1, PLUS);
    bidLabel = addNumber(body, bid, BID);
    refreshPlusMinus();
}

void BidPanel::changeBid(int step) {
    // The buttons call this at the ends of the range too; such a tap only makes a sound and leaves
    // the bid alone.
    if (bid + step < lowestBid || bid + step > bidLimit) {
        CivSoundManager::playEmpty();
        return;
    }
    CivSoundManager::playClick();
    bid += step;
    // Reads the scale from `BID`, which must therefore go on setting one.
    popText(*bidLabel, std::to_string(bid), *BID.scale);
    refreshPlusMinus();
}

// Uses both buttons, so they must exist before the first call.
void BidPanel::refreshPlusMinus() {
    setLook(*minusButton, bid > lowestBid, bid > lowestBid ? "civ/minus.png" : "civ/minus_disabled.png");
    setLook(*plusButton, bid < bidLimit, bid < bidLimit ? "civ/plus.png" : "civ/plus_disabled.png");
}

} // namespace zelvane::civ
