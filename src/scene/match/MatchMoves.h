// Carries out what the player on turn wants to do with a card.
#pragma once

#include "view/PlayerMoves.h"

#include <functional>

namespace zelvane {
class DialogManager;
}

namespace zelvane::civ {

class ActionCard;
class Brain;
class CivGameScene;
class Hand;
class Player;
struct HandRequest;
enum class Happening;

/// Stands between the table and the rules. A move is a chain of questions (which building, which era, with
/// which card) that ends in one call of the rules. Backing out of any question ends it silently, a refusal is
/// told. Between two questions it keeps nothing but cards, which outlive an undo.
class MatchMoves : public PlayerMoves {
public:
    explicit MatchMoves(CivGameScene& scene) : scene(scene) {}

    // Cards of the row
    void take(Card* card, Done done) override;

    // Cards of the hand (MatchMovesHand.cpp)
    void play(Card* card, PlayChoice choice, Done done) override;
    engine::Point getDestination(const Card* card) const override;
    void finishPlaying(Card* card, PlayChoice choice) override;

    // The city
    void addWorker(Done done) override;
    void useMarshal(Done done) override;
    void build(TechCard* technology, Done done) override;
    void upgrade(TechCard* technology, Done done) override;
    void destroy(TechCard* technology, Done done) override;
    void buildStages(int stages, Done done) override;

    // Pacts
    void cancelPact(Done done) override;
    void exchangeGoods(Done done) override;

private:
    using Sound = void (*)();
    /// Asks the rules to make a move with a paying card, which may be null; false when they refuse.
    using PaidMove = std::function<bool(ActionCard* payingCard)>;

    static Brain& getRules();
    static Player* getPlayer();
    static Hand& getHand();
    DialogManager* getDialogs() const;

    // The links of a chain
    /// The last one: the rules have made the move, or have refused it.
    void report(bool isMade, const Done& done, Sound sound = nullptr);
    /// For a dialog that is closed without an answer.
    static std::function<void()> giveUp(const Done& done);
    /// For a confirmation.
    static std::function<void(bool yes)> ifConfirmed(std::function<void()> next, const Done& done);
    /// The same end of a chain, but the lessons hear of a move that was made.
    Done tellingLessons(Happening happening, int subject, Done done);
    /// Lets the player choose a card that pays for the move, if the hand holds one, and makes the move. Who
    /// can't make it with the best card isn't asked.
    void pay(bool hasPayingCard, HandRequest request, PaidMove move, const Done& done, Sound sound = nullptr);
    void chooseFromHand(HandRequest request);

    void upgradeTo(TechCard* technology, int era, const Done& done);

    // By the kind of card (MatchMovesHand.cpp)
    void playAgainstRival(Card* card, int target, const Done& done);
    void playTechnology(TechCard* technology, bool revolution, const Done& done);
    void playActionCard(ActionCard* card, const Done& done);
    void playToDevelop(ActionCard* card, const Done& done);
    void playToBuild(ActionCard* card, int kind, const Done& done);
    void playToUpgrade(ActionCard* card, const Done& done);
    static Sound getSound(const Card& card, bool revolution = false);

    CivGameScene& scene;
};

} // namespace zelvane::civ
