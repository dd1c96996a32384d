// Lets the player on turn choose resources and food, in any mix: to give them up, or to take them as loot.
#pragma once

#include "dialogs/picker/PickerDialog.h"

#include <functional>
#include <map>
#include <string>

namespace zelvane::civ {

/// A loss must be paid in full. Of loot the player may take less, and is asked again before taking nothing.
class SacrificeResourceDialog : public PickerDialog {
public:
    static constexpr int TAG = 1798214;
    /// By `Stat::RESOURCE` and `Stat::FOOD`; either may be missing.
    using Goods = std::map<int, int>;

    enum Purpose { LOSS, LOOT };
    struct Request {
        Purpose purpose;
        /// Whose goods they are.
        int seat;
        int amount;
        std::function<void(const Goods&)> onChosen;
    };

    static SacrificeResourceDialog* create(DialogManager* dialogManager, Request request) {
        return engine::createNode<SacrificeResourceDialog>(dialogManager, std::move(request));
    }

    SacrificeResourceDialog(DialogManager* dialogManager, Request request);
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    void addSum();
    void addColumn(int stat, int stock, const char* picture, float x);
    void refreshSum();
    int countChosen() const;
    std::string describeChosen() const;

    bool isChoiceValid() const override;
    void onOkTapped() override;
    void reportChoice() override { request.onChosen(goods); }

    Request request;
    Goods goods;
    engine::Label* totalLabel = nullptr;
};

} // namespace zelvane::civ
