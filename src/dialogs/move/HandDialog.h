// Lets the player on turn choose cards of the hand: to discard them, to defend with them, to pay with one.
//     HandDialog::create(dialogs, hand, {.purpose = HandPurpose::DiscardCivil, .onChosen = …})->open();
#pragma once

#include "framework/Dialog.h"

#include <functional>
#include <string>
#include <vector>

namespace engine {
class Label;
}

namespace zelvane::civ {

class ActionCard;
class HandSprite;

enum class HandPurpose {
    // Cards over the limit, at the end of a phase
    DiscardMilitary,
    DiscardCivil,
    // Any number of defence cards
    Defend,
    Colonize,
    // Yes or no to the action card that makes a move cheaper
    PayWonderStages,
    PayUrbanBuilding,
    PayProductionBuilding,
    PayUpgrade,
    PayTechnology,
    PayWorker,
    /// As `PayUpgrade`, but the whole civil hand is offered and nothing has to be chosen.
    PayUpgradeFreely,
    /// The technology that a Breakthrough is played for.
    ChooseTechnology
};

/// Exactly one of the three functions at the end runs, when dialog and hand have closed. Each may be empty.
struct HandRequest {
    HandPurpose purpose;
    /// Whether the rules allow the move that the card pays for. If they refuse it, the card doesn't fly, but
    /// is reported all the same.
    std::function<bool(ActionCard* payingCard)> allows = [](ActionCard*) { return true; };
    /// Instance ids of the defence cards that were chosen before.
    std::vector<int> preselected{};

    /// Instance ids in the order of choosing. The cards have left the screen, but not the hand of the match.
    /// `revolution` is for a government that was chosen as the technology.
    std::function<void(const std::vector<int>& cards, bool revolution)> onChosen{};
    /// The button "no" or "cancel".
    std::function<void()> onDeclined{};
    /// Any other way out: close button, back key, a tab of the hand, undo.
    std::function<void()> onDismissed{};
};

/// A question with two buttons. The cards are chosen in the table's own hand, which the dialog closes, raises
/// above itself and opens as a chooser; "OK" is there only while the right number of cards is chosen.
class HandDialog : public Dialog {
public:
    static constexpr int TAG = 8223;

    static HandDialog* create(DialogManager* dialogManager, HandSprite& hand, HandRequest request) {
        return engine::createNode<HandDialog>(dialogManager, hand, std::move(request));
    }

    /// The card that the dialog would propose to pay with, null for none.
    static ActionCard* findPayingCard(const HandRequest& request);

    HandDialog(DialogManager* dialogManager, HandSprite& hand, HandRequest request);
    bool init() override;
    int getDialogTag() const override { return TAG; }
    void show(std::function<void()> shown) override;
    void hide(std::function<void()> hidden) override;

    /// Instance ids.
    const std::vector<int>& getSelectedCards() const { return selected; }
    /// How many more must be chosen; negative for too many.
    int getNeededCards() const;

protected:
    void onCloseEnd() override;

private:
    void openChooser(std::function<void()> shown);
    std::string getHeading() const;
    void refresh(float seconds);
    void decline();
    void onOkTapped();
    void confirm(bool asRevolution);
    void sendCardsAway();
    void slideOut();

    HandSprite& hand;
    HandRequest request;
    std::vector<int> selected;
    /// The hand has opened as a chooser.
    bool offering = false;
    /// From the tap on "OK" on, while the cards are still leaving.
    bool confirmed = false;
    bool revolution = false;

    /// All but the backdrop and the close button.
    engine::Node* panel = nullptr;
    engine::Label* heading = nullptr;
    engine::Button* okButton = nullptr;
    engine::Button* cancelButton = nullptr;
};

} // namespace zelvane::civ
