// The counter with which the player on turn makes up a bid for a colony.
#pragma once

#include "engine/Node.h"

namespace engine {
class Label;
}
namespace zelvane {
class CivButton;
}

namespace zelvane::civ {

class PendingAction;

/// Counts from one above the best bid up to all that the civilization could send. Where that is too little,
/// it only says so.
class BidPanel : public engine::Node {
public:
    static BidPanel* create(const PendingAction& auction) { return engine::createNode<BidPanel>(auction); }

    explicit BidPanel(const PendingAction& auction);

    bool canOutbid() const { return lowestBid <= bidLimit; }
    int getBid() const { return bid; }

private:
    void addCounter(engine::Node& body);
    void changeBid(int step);
    void refreshPlusMinus();

    int lowestBid;
    int bidLimit;
    int bid;

    // Null unless the best bid can be topped
    engine::Label* bidLabel = nullptr;
    CivButton* minusButton = nullptr;
    CivButton* plusButton = nullptr;
};

} // namespace zelvane::civ
