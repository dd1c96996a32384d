// The table in which the winner of an auction puts together what goes to the colony.
#pragma once

#include "engine/Node.h"

#include <map>
#include <vector>

namespace engine {
class Label;
}
namespace zelvane {
class DialogManager;
}

namespace zelvane::civ {

class HandSprite;
class PendingAction;
struct ColonyMeans;

/// The winner's own navigation counts first; the rest of the bid is paid with units and cards, which two
/// buttons let the player choose. The panel only keeps the choice: nothing leaves the civilization here.
class PaymentPanel : public engine::Node {
public:
    static PaymentPanel* create(const PendingAction& auction, DialogManager& dialogs, HandSprite& hand) {
        return engine::createNode<PaymentPanel>(auction, dialogs, hand);
    }

    PaymentPanel(const PendingAction& auction, DialogManager& dialogs, HandSprite& hand);

    // The choice, by instance id
    const std::map<int, int>& getUnits() const { return units; }
    const std::vector<int>& getCards() const { return cards; }
    /// Never 0 without a unit: cards alone settle nothing.
    int getLeftToPay() const;

private:
    void addTable(engine::Node& body, const ColonyMeans& means);
    void chooseUnits();
    void chooseCards();
    void refresh();
    int getPaidWithUnits() const;
    int getPaidWithCards() const;

    DialogManager& dialogs;
    HandSprite& hand;
    int seat;
    /// What the winner's navigation leaves of the bid, and at least 1.
    int price;
    std::map<int, int> units;
    std::vector<int> cards;

    engine::Label* unitsPaidLabel = nullptr;
    engine::Label* cardsPaidLabel = nullptr;
    engine::Label* toPayLabel = nullptr;
};

} // namespace zelvane::civ
