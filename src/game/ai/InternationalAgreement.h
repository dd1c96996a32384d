// The event that lets the strongest player take cards from the card row.
#pragma once

#include <vector>

namespace zelvane::civ {

class AiPlayer;
class Card;
class Civilization;
class Match;
class Track;

/// What a computer player takes for the civil actions that the event gives. It pays with its next political
/// phase, and the limit of the hand doesn't count.
class InternationalAgreement {
public:
    explicit InternationalAgreement(AiPlayer& player);

    /// False when the player takes no card.
    bool takeCards();

private:
    // ---- Choosing, the most useful cards first ----

    void chooseForHand();
    void choose(Card* card);
    int getPrice(const Card* card) const;
    bool hasEqual(const Card& card) const;
    Card* findWonder() const;
    Card* findLeader() const;
    /// The card that saves most on the next wonder stage.
    Card* findWonderSupport() const;
    std::vector<Card*> findTechnologies() const;
    bool isUsefulUnit(const Card& technology) const;

    /// The cards of the row that fit the condition, can be paid for and aren't chosen yet.
    template <class Condition>
    std::vector<Card*> getCards(Condition matches) const;
    /// Of all cards in the row that fit it, whatever they cost.
    template <class Condition>
    int getNewestEra(Condition matches) const;

    AiPlayer& player;
    Civilization& civilization;
    Match& match;
    Track& row;
    int civilActions;
    std::vector<Card*> chosen;
};

} // namespace zelvane::civ
