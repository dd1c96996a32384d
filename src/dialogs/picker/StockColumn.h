// A column of a picker: so many of one thing, counted up and down.
#pragma once

#include "view/kit/Pieces.h"

#include <functional>
#include <map>
#include <string>

namespace zelvane {
class CivButton;
}

namespace zelvane::civ {

/// A plus, what is left of the stock, a minus, and how many are chosen. Places in it count from the plus; its
/// owner adds the picture of the thing.
class StockColumn : public engine::Node {
public:
    struct Stock {
        /// Gives the buttons their names.
        int id;
        int size;
        /// The picker's, in which the column counts under its key. The plus makes an entry even if it finds
        /// nothing to add; the minus removes one that comes down to 0.
        std::map<int, int>& choice;
        int key;
        std::function<void()> changed;
        /// For a limit that several columns share; may be empty.
        std::function<bool()> hasRoom{};
    };
    struct Look {
        Place left;
        Place chosen;
        /// Stands before the chosen number.
        const char* sign = "";
    };

    static StockColumn* create(Stock stock, const Look& look) {
        return engine::createNode<StockColumn>(std::move(stock), look);
    }

    StockColumn(Stock stock, const Look& look) : stock(std::move(stock)), look(look) {}
    bool init() override;

private:
    int getChosen() const;
    void addOne();
    void removeOne();
    void showChange();
    void refreshButtons();
    std::string describeChosen() const;

    Stock stock;
    Look look;
    CivButton* plus = nullptr;
    CivButton* minus = nullptr;
    engine::Label* leftLabel = nullptr;
    engine::Label* chosenLabel = nullptr;
};

} // namespace zelvane::civ
