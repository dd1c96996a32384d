// Lets the player on turn choose the units to give up for an attack, a defence or a colony.
#pragma once

#include "dialogs/picker/PickerDialog.h"

#include <functional>
#include <map>

namespace zelvane::civ {

class CivTechCard;

/// One column for each unit technology, and beside them the strength of the choice with the armies that it
/// forms. Whether units may be sacrificed at all is for the caller to know.
class SacrificeDialog : public PickerDialog {
public:
    static constexpr int TAG = 179214;
    /// By the instance id of their technology; an entry may be 0.
    using Units = std::map<int, int>;
    using Chosen = std::function<void(const Units&)>;

    /// `units` is what was chosen before.
    static SacrificeDialog* create(DialogManager* dialogManager, Units units, Chosen chosen) {
        return engine::createNode<SacrificeDialog>(dialogManager, std::move(units), std::move(chosen));
    }

    SacrificeDialog(DialogManager* dialogManager, Units units, Chosen chosen);
    bool init() override;
    int getDialogTag() const override { return TAG; }

    const Units& getUnits() const { return units; }

private:
    void addColumns();
    void addColumn(engine::Node& strip, const CivTechCard& technology, float x);
    void addSum();
    void refreshSum();
    void reportChoice() override { chosen(units); }

    Units units;
    Chosen chosen;

    engine::Node* sum = nullptr;
    engine::Label* totalLabel = nullptr;
    // Null unless the choice forms an army
    engine::Label* unitsLabel = nullptr;
    engine::Label* armiesLabel = nullptr;
    engine::Label* tacticLabel = nullptr;
};

/// The same picker under a tag of its own.
class SacrificeColonyDialog : public SacrificeDialog {
public:
    static constexpr int TAG = 879214;

    static SacrificeColonyDialog* create(DialogManager* dialogManager, Units units, Chosen chosen) {
        return engine::createNode<SacrificeColonyDialog>(dialogManager, std::move(units), std::move(chosen));
    }

    using SacrificeDialog::SacrificeDialog;
    int getDialogTag() const override { return TAG; }
};

} // namespace zelvane::civ
