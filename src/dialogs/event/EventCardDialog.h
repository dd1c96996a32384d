// An event, a colony or a pact, shown large with what it means for each civilization.
//     EventCardDialog::create(table, {.action = world->getPendingAction()})->open();
#pragma once

#include "dialogs/kit/BigCardDialog.h"

#include <functional>
#include <map>
#include <optional>
#include <vector>

namespace zelvane::civ {

class HandSprite;
class MatchFlow;
class PaymentPanel;
class PendingAction;
class Screens;
struct Place;

/// The way of the card over the screen, in the world.
struct CardFlight {
    engine::Point from;
    engine::Point to;

    /// From the pile of the present events to beyond the right edge.
    static CardFlight fromPile();
};

/// One of several actions that are shown one after the other.
struct ReplayStep {
    /// From 1.
    int number;
    int total;
    /// All that the main button does.
    std::function<void()> next;
};

struct EventRequest {
    PendingAction* action;
    /// Without one the card comes from the left and leaves there.
    std::optional<CardFlight> flight = CardFlight::fromPile();
    std::optional<ReplayStep> replay{};
    /// Runs once the dialog has closed, in whatever way.
    std::function<void()> onClosed{};
};

/// The card stands on the left. The panel on the right tells what it did to whom, or how the auction stands,
/// and has the buttons with which the seat that is asked answers. An answer goes to the rules and ends the
/// phase, which takes the question to the next seat. Actions that are over can only be looked at.
class EventCardDialog : public BigCardDialog {
public:
    static constexpr int TAG = 12902;

    /// What the dialog needs of the match screen.
    struct Surroundings {
        Screens& screens;
        MatchFlow& flow;
        HandSprite& hand;
    };

    static EventCardDialog* create(Surroundings table, EventRequest request) {
        return engine::createNode<EventCardDialog>(table, std::move(request));
    }
    /// The one that is open and not on its way out, or null.
    static EventCardDialog* find(const DialogManager& dialogs);

    EventCardDialog(Surroundings table, EventRequest request);
    ~EventCardDialog() override;
    bool init() override;
    int getDialogTag() const override { return TAG; }

    /// Shows another action in the open dialog, or the same one as it is now.
    void reload(PendingAction* shown, std::optional<ReplayStep> step = {});

    PendingAction* getAction() const { return action.get(); }
    // What the winner of an auction has chosen to pay with so far, by instance id
    std::map<int, int> getSacrificedUnits() const;
    std::vector<int> getSacrificedDefences() const;

protected:
    float prepareCardToLeave() override;
    void onCloseEnd() override;

private:
    /// The match still waits for the end of the shown action.
    bool isPending() const;
    bool mayAnswer() const;
    /// The action is pending, and it is the turn of somebody else.
    bool isWatching() const;

    // The look
    engine::Point getCardPlace() const;
    void showCounter();
    void fillPanel(engine::Node& panel);
    void fillAuctionPanel(engine::Node& panel);
    void addEventButtons(engine::Node& panel);
    void addGiftButtons(engine::Node& panel, std::function<void()> accept, std::function<void()> decline);
    void addMainButton(engine::Node& panel, const Place& place, const char* icon);
    const char* getMainIcon() const;

    // The answers (EventCardDialogAnswers.cpp)
    void mainButtonTapped();
    void chooseGoods(int stat);
    void acceptJob();
    void declineJob();
    void acceptCards();
    void declineCards();
    void chooseLoss();
    void chooseWorkerToLose();
    void chooseGoodsToLose();
    void chooseCardToLose();
    void bid(int navigation);
    void payForColony();
    /// For what a picker reports: by then the dialog may have been closed, and the match replaced.
    template <class Answer>
    auto whileAsking(Answer answer);
    /// Asks on or ends the phase, if the rules have taken the answer.
    void goOn(bool isTaken);
    void leave();

    Surroundings table;
    engine::RefPtr<PendingAction> action;
    std::optional<CardFlight> flight;
    std::optional<ReplayStep> replay;
    std::function<void()> onClosed;

    engine::Node* counter = nullptr;
    /// Null unless the colony is being paid for.
    PaymentPanel* payment = nullptr;
};

} // namespace zelvane::civ
