// A tapped card in full size, with all that can be done with it where it lies.
#pragma once

#include "dialogs/card/CardMove.h"
#include "dialogs/kit/BigCardDialog.h"
#include "view/PlayerMoves.h"
#include "view/Screens.h"

#include <functional>

namespace zelvane::civ {

class HandSprite;
class MatchFlow;
class SideNotes;
class TechCard;
class WonderPanel;

/// Opened through `Screens::openCard`. The card and its origin decide which of the panels of `CardPanels.h`
/// stands beside it. A move that is refused or called off leaves the dialog as it is; one that is made closes
/// it, and the table shows what has changed once the card has gone.
class CardDialog : public BigCardDialog {
public:
    static constexpr int TAG = 120;
    /// A preview may lie over another card.
    static constexpr int PREVIEW_TAG = 112200;

    /// What the moves go through.
    struct Table {
        PlayerMoves& moves;
        MatchFlow& flow;
        HandSprite& hand;
    };

    /// The last four as `Screens::openCard` has them.
    static CardDialog* create(DialogManager* dialogManager, Table table, Card* card, CardOrigin origin,
                              engine::Point from, std::function<void()> moved) {
        return engine::createNode<CardDialog>(dialogManager, table, card, origin, from, std::move(moved));
    }

    CardDialog(DialogManager* dialogManager, Table table, Card* card, CardOrigin origin, engine::Point from,
               std::function<void()> moved);
    bool init() override;
    int getDialogTag() const override { return origin == CardOrigin::Preview ? PREVIEW_TAG : TAG; }

protected:
    void onShowEnd() override;
    float prepareCardToLeave() override;
    void onCloseEnd() override;

private:
    /// What stands beside the card. A bare panel has only the close button.
    enum class View { NoPanel, BarePanel, Row, Hand, Technology, Wonder, Marshal, Pact, War };

    // Showing (CardDialog.cpp)
    View chooseView() const;
    View chooseViewInPlay() const;
    float getMargin() const;
    engine::Point getCardPlace() const;
    BigSpriteCard* createCardWithNotes();
    void fillPanel(engine::Node& panel);
    void addTechnologyPage();
    void turnToTechnology(Card* technology);
    MoveHandler getMoveHandler();

    // Moves (CardDialogMoves.cpp)
    void make(CardMove move);
    void take();
    void play(PlayChoice choice);
    void askForExplorer();
    void destroy();
    void buildStages();
    void cancelPact();
    TechCard* getTechnology() const;
    /// Asks first if the rules allow the move; if they don't, the move itself tells why.
    void confirm(bool isAllowed, const char* title, const char* question, std::function<void()> move);
    /// The buttons rest until the answer comes; `made` runs if that is a yes.
    PlayerMoves::Done await(std::function<void()> made);
    PlayerMoves::Done awaitAndClose(MapEffect effect);
    void refreshAfterwards(MapEffect effect);

    Table table;
    Card* card;
    CardOrigin origin;
    /// A card that comes from nowhere on the table is only shown.
    bool wasTapped;
    std::function<void()> moved;

    View view = View::NoPanel;
    SideNotes* sideNotes = nullptr;
    /// What changes with the era tabs.
    engine::Node* technologyPage = nullptr;
    WonderPanel* wonderPanel = nullptr;

    bool isWaiting = false;
    /// Shows the move on the table; empty until one is made.
    std::function<void()> showMove;
};

} // namespace zelvane::civ
