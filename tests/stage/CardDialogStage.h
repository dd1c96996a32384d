// A large card over a table that only takes notes.
#pragma once

#include "dialogs/card/CardDialog.h"
#include "game/component/TypedCards.h"
#include "game/TestMatch.h"
#include "game/world/Track.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/hand/HandSprite.h"
#include "view/NodeNames.h"

#include <optional>

namespace zelvane::civ {

/// Three seats, of which the first is shown and has its first turn with work in the city. The base is `Stage`
/// or `Sheet`.
template <class Base>
class CardDialogStage : public Base {
protected:
    void SetUp() override {
        Base::SetUp();
        match.emplace(3);
        while ((*match)->getRoundNumber() == 0 || (*match)->getCurrentPlayerPos() != 0 ||
               (*match)->getPhase() != Match::MAIN_PHASE)
            endPhase();
        table.emplace(this->dialogs);
        hand = HandSprite::create(*table, *table);
        this->screen->addChild(hand, HandSprite::NORMAL_Z);
    }

    void endPhase() {
        if ((*match)->getPhase() == Match::MAIN_PHASE)
            (*match)->takeMainPhase({});
        else
            (*match)->takePoliticalPhase({});
    }

    // Setting the scene
    static Card* card(int cardId) { return TestMatch::card(cardId); }
    static Civilization& city(int seat = 0) { return *gameClient->getCivilization(seat); }
    static void give(int seat, std::initializer_list<int> cardIds) {
        for (const int cardId : cardIds)
            city(seat).addCard(card(cardId));
    }
    static void finishWonder(int cardId) {
        city().addWonderCard(card(cardId), card(cardId)->getStagesCount());
    }
    static void makePact(int cardId, int sideA, int sideB) {
        city(sideA).addPact(static_cast<PactCard*>(card(cardId)), sideA, true, &city(sideB), sideB);
    }
    static void declareWar(int cardId, int attacker, int defender) {
        city(attacker).addWar(static_cast<WarCard*>(card(cardId)), attacker, &city(defender), defender, 0);
    }
    void layInRow(int cardId, int place) { match->world()->getTrack()->getCardsRef()[place] = card(cardId); }

    // The dialog; a move that was made there is noted in `events`
    CardDialog* createDialog(int cardId, CardOrigin origin) {
        return CardDialog::create(this->dialogs, {*table, *table, *hand}, card(cardId), origin, {300, 200},
                                  this->note("moved"));
    }
    CardDialog* open(int cardId, CardOrigin origin) {
        CardDialog* dialog = createDialog(cardId, origin);
        dialog->open();
        this->pass(1);
        return dialog;
    }

    std::optional<TestMatch> match;
    std::optional<RecordingTable> table;
    HandSprite* hand = nullptr;
};

} // namespace zelvane::civ
