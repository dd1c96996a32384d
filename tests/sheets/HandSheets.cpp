// The hand, the overlay under a dragged card, and the hand as a chooser.
#include "dialogs/move/HandDialog.h"
#include "stage/HandStage.h"
#include "view/card/SmallCards.h"

namespace zelvane::civ {
namespace {

class HandSheets : public HandStage<Sheet> {
protected:
    /// `x` counts from the middle of the screen to that of the card.
    void portrayDrag(int cardId, float x, const std::string& name) {
        // Half of what the card leaves free is the left edge of a centred card, and `x` moves it
        // from there. On a screen 1000 wide, a card 100 wide would start at 450, and with an `x`
        // of -220 at 230.
        lift(cardId, {(getScreenUnits().width - SMALL_CARD.width) / 2 + x, 234});
        pass(0.8f);
        takePicture("DropDialog-" + name);
        // The move is cancelled before the finger is lifted, so that the release does not play the
        // card. The tests drag several cards one after another and need the hand to stay as it is.
        hand->cancelMove();
        release();
        pass(0.3f);
    }
    /// With their pictures and with their names.
    void portrayHand(HandSide side, const std::string& name) {
        // The names come second and stay switched on afterwards. CrowdedHands relies on that for
        // its last picture.
        for (const bool withNames : {false, true}) {
            setCardNamesShown(withNames);
            open(side);
            hand->refresh(false);
            pass(0.4f);
            takePicture("HandSprite-" + name + (withNames ? "-names" : ""));
        }
    }
};

TEST_F(HandSheets, CivilCards) {
    start();
    give({Card::ID_SCIENTIFIC_METHOD, Card::ID_MONARCHY, Card::ID_FRUGALITY, Card::ID_REPUBLIC, 84, 64, 28,
          99, 3, 126});
    own().getStats().setScience(9);
    // Takes one civil action away, so the drags below run with less than the full number.
    own().getStats().addFreeCivilActions(-1);
    own().setLeader(card(Card::ID_LEADER_ASTRONOMER));
    open(HandSide::Civil);
    takePicture("HandSprite");
    portrayDrag(Card::ID_SCIENTIFIC_METHOD, 0, "technology");
    portrayDrag(Card::ID_MONARCHY, -220, "government-refused");
    portrayDrag(Card::ID_FRUGALITY, 0, "refused");
    // Monarchy is dragged a second time under another leader and on the other side of the screen,
    // hence the two different picture names.
    own().setLeader(card(Card::ID_LEADER_REVOLUTIONARY));
    portrayDrag(Card::ID_MONARCHY, 220, "government");

    setCardNamesShown(true);
    // The dialog works on the hand that is already open and is left open, so it has to come last
    // in the test.
    HandDialog::create(dialogs, *hand, {.purpose = HandPurpose::PayWorker})->open();
    pass(1);
    takePicture("HandDialog-helper");
}

TEST_F(HandSheets, MilitaryCards) {
    start(4, Match::POLITICAL_PHASE);
    give({Card::ID_PLUNDER, Card::COLONY_START, Card::ID_PEACE_TREATY, Card::ID_DEFENSE_1,
          Card::ID_ASSASSINATE});
    own().setLeader(card(Card::ID_LEADER_EXPLORER));
    // Sets the counted totals directly, 14 for the own seat against 21 for seat 2, so that the
    // possible targets of an aggression are not all equally strong.
    own().getStatsCounted().addStat({Stat::ATTACK, 14});
    match->civilization(2)->getStatsCounted().addStat({Stat::ATTACK, 21});
    match->civilization(3)->setLeader(card(Card::ID_LEADER_INVENTOR));
    open(HandSide::Military);
    portrayDrag(Card::ID_PLUNDER, -250, "aggression");
    portrayDrag(Card::ID_ASSASSINATE, 0, "aggression-refused");
    portrayDrag(Card::COLONY_START, 220, "colony");
    portrayDrag(Card::ID_PEACE_TREATY, 120, "pact");

    HandDialog::create(dialogs, *hand, {.purpose = HandPurpose::DiscardMilitary})->open();
    pass(1);
    // Two of the five cards are marked before the picture, so it shows chosen and unchosen cards
    // side by side.
    tapCard(Card::ID_PLUNDER);
    tapCard(Card::ID_PEACE_TREATY);
    pass(0.5f);
    takePicture("HandDialog");
}

/// From an ordinary hand to the fullest that a match can bring.
TEST_F(HandSheets, CrowdedHands) {
    // The order matters, since each round takes cards from the front: the first five are in every
    // picture. A count must not be larger than the list, which has 14 cards like the military one,
    // or the iterators would run past its end.
    const std::vector<int> civil{
        Card::ID_SCIENTIFIC_METHOD,  Card::ID_BREAKTHROUGH,       Card::ID_CONSTITUTIONAL_MONARCHY,
        Card::ID_ORGANIZED_RELIGION, Card::ID_LEADER_ASTRONOMER,  Card::ID_RIFLEMAN,
        Card::ID_REVOLUTIONARY_IDEA, Card::ID_JUSTICE_SYSTEM,     Card::ID_EFFICIENT_UPGRADE,
        Card::ID_MINERAL_DEPOSIT,    Card::ID_SELECTIVE_BREEDING, Card::ID_PROFESSIONAL_SPORTS,
        Card::ID_PRINTING_PRESS,     Card::ID_FRUGALITY};
    const std::vector<int> military{Card::ID_DEFENSE_1,
                                    Card::ID_PLUNDER,
                                    Card::ID_INTERNATIONAL_TRADE_AGREEMENT,
                                    Card::ID_LEGION,
                                    Card::ID_DEFENSE_2,
                                    Card::ID_INHABITED_TERRITORY,
                                    Card::ID_ARMED_INTERVENTION,
                                    Card::ID_WAR_OVER_TECHNOLOGY,
                                    Card::ID_DEVELOPMENT_OF_SETTLEMENT,
                                    Card::ID_CONQUISTADORS,
                                    Card::ID_DEFENSE_3,
                                    Card::ID_ASSASSINATE,
                                    Card::ID_FORTIFICATIONS,
                                    Card::ID_RAVAGES_OF_TIME};
    start(4, Match::POLITICAL_PHASE);
    for (const size_t count : {5, 9, 12}) {
        // Both hands are emptied first because the cards given are added to those held. Otherwise
        // the second round would show 5 + 9 = 14 cards instead of 9.
        own().getCivilHand()->setCards({});
        own().getMilitaryHand()->setCards({});
        give({civil.begin(), civil.begin() + count});
        give({military.begin(), military.begin() + count});
        portrayHand(HandSide::Civil, "civil-" + std::to_string(count));
        portrayHand(HandSide::Military, "military-" + std::to_string(count));
    }
    // Uses what the loop leaves behind: the names are still shown, the military hand was opened
    // last, and the dragged card, seventh in its list, is among the 12 held.
    portrayDrag(Card::ID_ARMED_INTERVENTION, 0, "names");
}

} // namespace
} // namespace zelvane::civ
