// The hand alone on a stage, in the second round of a match.
#pragma once

#include "game/player/Hand.h"
#include "game/TestMatch.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

#include <optional>

namespace zelvane::civ {

/// `Base` is `Stage` or `Sheet`. Seat 0 is shown and on turn, and holds no cards.
template <class Base>
class HandStage : public Base {
protected:
    /// Keeps the answer to a played card back while `asksQuestions` is set.
    struct Table : RecordingTable {
        using RecordingTable::RecordingTable;
        void play(Card* card, PlayChoice choice, Done done) override {
            RecordingTable::play(card, choice, asksQuestions ? [](bool) {} : done);
            answer = done;
        }
        bool asksQuestions = false;
        Done answer;
    };

    void start(int seats = 2, Match::Phase phase = Match::MAIN_PHASE) {
        match.emplace(seats);
        (*match)->setRoundNumber(1);
        (*match)->setPhase(phase);
        own().resetActions(0);
        table.emplace(this->dialogs);
        hand = HandSprite::create(*table, *table);
        this->screen->addChild(hand, HandSprite::NORMAL_Z);
    }

    static Civilization& own() { return *gameClient->getShownCivilization(); }
    static Card* card(int cardId) { return TestMatch::card(cardId); }
    static void give(const std::vector<int>& cardIds) {
        for (const int cardId : cardIds) {
            const bool civil = card(cardId)->getDeckType() == Card::DECK_CIVIL;
            (civil ? own().getCivilHand() : own().getMilitaryHand())->addCard(card(cardId));
        }
    }
    static std::vector<int> series(int first, int count) {
        std::vector<int> cardIds;
        while (int(cardIds.size()) < count)
            cardIds.push_back(first++);
        return cardIds;
    }

    void open(HandSide side) {
        hand->show(side);
        this->pass(0.4f);
    }
    /// Near its left edge, which its neighbour never covers.
    engine::Point getGrip(int cardId) const {
        return hand->findCard(card(cardId))->convertToWorldSpace(scaled(GRIP));
    }
    void tapCard(int cardId) { this->tapAt(getGrip(cardId)); }
    /// The places are those of the card's corner, in design units.
    void lift(int cardId, engine::Point corner) {
        this->press(getGrip(cardId));
        carry(corner);
    }
    void carry(engine::Point corner, int steps = 4) {
        this->moveTo(onScreen(Anchor::BOTTOM_LEFT, corner + GRIP), steps);
    }

    static constexpr engine::Point GRIP{30, 60};
    std::optional<TestMatch> match;
    std::optional<Table> table;
    HandSprite* hand = nullptr;
};

} // namespace zelvane::civ
