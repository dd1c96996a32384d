// One seat in the set-up of a match.
#pragma once

#include "engine/EditBox.h"
#include "engine/Label.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// A ring with a face and the player's colour, a plate with the name and a button that empties the seat. It
/// shows its seat of the `Seating` and changes it: a tap on the face brings the next one, a tap on the name
/// of a person lets it be typed. It takes no taps while one face gives way to another.
class ButtonSelectPlayer : public engine::Node, private engine::EditBoxDelegate {
public:
    // The names of its parts
    static constexpr const char* RING = "ring";
    static constexpr const char* NAME = "name";
    static constexpr const char* REMOVE = "remove";

    /// What concerns more than this seat is left to the owner.
    struct Requests {
        std::function<void(ButtonSelectPlayer&)> fill;
        std::function<void(ButtonSelectPlayer&)> vacate;
    };

    static ButtonSelectPlayer* create(int seat, Requests requests) {
        return engine::createNode<ButtonSelectPlayer>(seat, std::move(requests));
    }

    ButtonSelectPlayer(int seat, Requests requests);
    bool init() override;

    int getSeat() const { return seat; }
    /// Its player has moved to that seat.
    void setSeat(int value);
    /// Fades over to whoever has the seat now.
    void refresh();
    /// It depends on who sits before this seat.
    void refreshColor();
    void fadePlate(bool isShown, float seconds);

private:
    void addRing();
    void addPlate();
    void addFace();
    /// The name, and what can be done with the seat.
    void showOccupant();
    void showName(const std::string& name);
    void showLevel();

    bool isChangingFace() const { return face->hasActions(); }
    void ringTapped();
    void removeTapped();

    void onEditingBegan(engine::EditBox* box) override;
    void onTextChanged(engine::EditBox* box, const std::string& text) override;
    void onEditingEnded(engine::EditBox* box) override;

    int seat;
    Requests requests;

    engine::Node* ring = nullptr;
    engine::Node* face = nullptr;
    engine::Node* colorDot = nullptr;
    engine::Node* removeButton = nullptr;
    engine::Node* plate = nullptr;
    engine::Label* nameLabel = nullptr;
    engine::Label* levelLabel = nullptr;
    engine::Node* caret = nullptr;
    engine::EditBox* nameBox = nullptr;
};

} // namespace zelvane::civ
