// Lets the player on turn choose among the colonies, wonders or civics of one civilization.
#pragma once

#include "dialogs/picker/PickerDialog.h"

#include <functional>
#include <string>
#include <vector>

namespace zelvane::civ {

class Card;
class CustomHandSprite;
class Screens;

/// Exactly one colony or wonder makes an answer. Of civics the winner of a war takes as many as the lead in
/// strength pays for, and the rest of it as science.
class SelectCardsDialog : public PickerDialog {
public:
    static constexpr int TAG = 8255523;

    enum Purpose { LOSE_COLONY, TAKE_COLONY, AGE_WONDER, TAKE_CIVICS };
    /// Instance ids in the order of choosing; the science is 0 unless civics are taken.
    using Chosen = std::function<void(const std::vector<int>& cards, int science)>;

    /// The cards are those of this seat.
    static SelectCardsDialog* create(Screens& screens, Purpose purpose, int seat, Chosen chosen) {
        return engine::createNode<SelectCardsDialog>(screens, purpose, seat, std::move(chosen));
    }

    SelectCardsDialog(Screens& screens, Purpose purpose, int seat, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    std::vector<Card*> getOfferedCards() const;
    void addCards();
    void refresh();
    bool isTooMuch() const;
    /// What is left of the winner's lead after the chosen cards; negative when they cost more.
    int getScienceLeft() const;
    int getTakenScience() const;
    std::string describeTakenScience() const;

    bool isChoiceValid() const override;
    void reportChoice() override;

    Screens& screens;
    Purpose purpose;
    int seat;
    Chosen chosen;

    CustomHandSprite* row = nullptr;
    engine::Label* warning = nullptr;
    // Null unless civics are taken
    engine::Label* takenLabel = nullptr;
    engine::Label* leftLabel = nullptr;
};

} // namespace zelvane::civ
