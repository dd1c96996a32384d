// The dialog in which one of a civilization's technologies is chosen. `Grids` fills it.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

namespace zelvane::civ {

class TechCard;

/// Technologies stand side by side, each with its people above a line and its price and button below it. The
/// panel grows with their number, and scrolls when it can grow no more.
class ChoiceGrid : public PanelDialog {
public:
    /// What choosing will do; the buttons show it.
    enum class Purpose { Pick, Build, Upgrade, Destroy };

    struct Column {
        /// Is shown, and is the answer.
        TechCard* technology = nullptr;
        int workers = 0;
        /// A later technology of the type is known.
        bool isOutdated = false;
        /// Only for a column that sums up a whole type: the eras in which that is known.
        std::vector<int> eras{};

        std::optional<int> price{};
        /// The button is grey and answers all the same, so that the rules can tell what is missing.
        bool isTooDear = false;
        /// With a key here the button is grey, and tells this in place of an answer.
        const char* refusal = nullptr;
        /// An arrow and a word in the button's place.
        enum class Sign { None, UpgradeCost, MaxLevel } sign = Sign::None;
    };

    struct Content {
        int tag = 0;
        /// Translated.
        std::string title{};
        Purpose purpose = Purpose::Pick;
        std::vector<Column> columns{};
        /// The seat whose technologies these are, if not that of the player who chooses.
        std::optional<int> foreignSeat{};
    };

    using Chosen = std::function<void(TechCard* technology)>;
    using Closed = std::function<void()>;

    /// One of the two functions runs, once the grid has gone. `closed` may be empty.
    static ChoiceGrid* create(DialogManager* dialogManager, Content grid, Chosen chosen, Closed closed) {
        return engine::createNode<ChoiceGrid>(dialogManager, std::move(grid), std::move(chosen),
                                              std::move(closed));
    }
    /// The name of the button in the column that shows this card.
    static std::string getButtonName(int cardId) { return "choose " + std::to_string(cardId); }

    ChoiceGrid(DialogManager* dialogManager, Content grid, Chosen chosen, Closed closed);
    bool init() override;
    int getDialogTag() const override { return grid.tag; }

private:
    engine::Node& addTable(float width);
    void addColumn(engine::Node& node, const Column& column);
    void addButton(engine::Node& node, const Column& column);
    void choose(const Column& column);

    Content grid;
    Chosen chosen;
};

} // namespace zelvane::civ
