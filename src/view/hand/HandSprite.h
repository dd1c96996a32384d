// The two hands of cards at the lower edge of the table.
#pragma once

#include "view/hand/CardStrip.h"
#include "view/PlayerMoves.h"

#include <array>
#include <functional>
#include <optional>
#include <vector>

namespace zelvane {
class Dialog;
class DialogManager;
} // namespace zelvane

namespace zelvane::civ {

class Hand;
class PoppingLabel;
class Screens;

enum class HandSide { Civil, Military };

/// Closed, only two tabs and the holder of the sandglass show; a tap on a tab slides that hand of the shown
/// civilization up. A tap on a card opens it, dragging re-orders the hand or plays the card. The cards follow
/// the match whenever the hand opens or is refreshed, and their order is all that the hand ever changes in
/// the match.
///
/// It lies directly on the scene, at `NORMAL_Z`, and places itself. Every `done` runs once, also when another
/// movement cuts in, and may be empty.
class HandSprite : public engine::Node {
public:
    using Done = std::function<void()>;
    enum class State { Closed, Opening, Open, Closing };

    static constexpr int NORMAL_Z = 30;
    /// Of the open hand without its tabs, in design units.
    static constexpr float HEIGHT = 151;
    static constexpr float SLIDE_SECONDS = 0.3f;
    /// While the dialog with this tag is open the hand lies above it, and its cards can't be dragged.
    static constexpr int CARD_ROW_TAG = 1212;

    static HandSprite* create(PlayerMoves& moves, Screens& screens) {
        return engine::createNode<HandSprite>(moves, screens);
    }
    HandSprite(PlayerMoves& moves, Screens& screens);
    ~HandSprite() override;
    bool init() override;

    // What the HUD hangs on it. Places in these nodes count from the lower left corner of their picture.
    /// For the action markers.
    engine::Node& getMarkerHolder(HandSide side) const { return *get(side).markers; }
    /// Hidden, with all that is on it, while cards are dragged or chosen.
    engine::Node& getSandglassHolder() const { return *sandglassHolder; }
    /// Hears of every step of opening and closing.
    void setStateListener(std::function<void(State)> listener) { stateListener = std::move(listener); }

    // Opening and closing
    /// Opens this hand or switches to it. `done` runs at once if it is open already or may not be shown.
    void show(HandSide side, Done done = {});
    /// Takes its time also when the hand is closed; while it is closing already, `done` runs at once.
    void hide(Done done = {});
    /// As a tap on the tab does: it also dismisses a chooser.
    void toggleHand(HandSide side);
    bool isCivilHandVisible() const { return shownSide == HandSide::Civil; }
    bool isMilitaryHandVisible() const { return shownSide == HandSide::Military; }
    bool isAnyHandVisible() const { return shownSide.has_value(); }
    /// Whether whoever looks at the screen may see the cards of the shown civilization.
    static bool canShowHand();

    // Among the dialogs
    void raiseAbove(const Dialog& dialog);
    void backToNormal();

    // Following the match
    /// The counts on the tabs and, while a hand is open, its cards with their names or pictures. This is also
    /// how a card that was taken comes in. The hand closes if another seat is shown by now.
    void refresh(bool animated);
    /// Takes a card off the screen that is about to leave the hand.
    void removeCard(const Card* card);
    /// Where in the world the corner of a card lies, or will lie once it is taken. The places of closed hands
    /// are below the screen.
    engine::Point getCardPosition(const Card* card) const;
    /// Null unless the card lies in a hand on the screen.
    SpriteCard* findCard(const Card* card) const;

    // The end of a turn
    /// Darkens the table behind the hand and says that the turn ends.
    void createBgBelowCards();
    void removeBgBelowCards();
    /// New military cards slide into the open hand; `done` runs when they lie.
    void animateDrawCards(Done done);

    // Cards under the finger and on their way (HandSpriteDragging.cpp)
    /// A finger holds a card.
    bool isCardMoving() const { return grip.has_value(); }
    /// A card that was let go hasn't arrived yet, in the hand or where it is played to.
    bool getAnimatingHand() const;
    /// The finger loses its card, which goes back.
    void cancelMove();
    /// Everything comes to rest at once, and no `done` that is still waiting runs.
    void stopActions();

    // As a chooser, for `HandDialog`
    /// Opens the hand for choosing until it closes. Closing, and a tap on a tab, call `dismissed`.
    void showForCards(HandSide side, CardChoice choice, Done dismissed, Done done);
    /// Instance ids, in the order of choosing; none when the hand is no chooser.
    std::vector<int> getSelectedCardsIds() const;
    /// The choice is final: no card can be touched any more.
    void lockSelection();
    /// A card flies to where it is played, or drops out of the hand. The match isn't touched.
    void animateCardPlay(const Card* card);
    void animateCardDiscard(const Card* card);

private:
    enum ActionTag { SLIDING, SETTLING };
    /// What each of the two hands has.
    struct Side {
        CardStrip* strip = nullptr;
        PoppingLabel* count = nullptr;
        engine::Node* markers = nullptr;
    };
    /// A finger on a card.
    struct Grip {
        engine::RefPtr<SpriteCard> card;
        /// From the card's corner to the finger.
        engine::Point offset;
        bool dragging = false;
    };

    const Side& get(HandSide side) const { return sides[size_t(side)]; }
    Side& get(HandSide side) { return sides[size_t(side)]; }
    static HandSide getSideOf(const Card* card);
    static Hand& getHand(HandSide side);
    CardStrip& getStripOf(const Card* card) const { return *get(getSideOf(card)).strip; }
    DialogManager& getDialogs() const;

    void addTab(HandSide side);
    void addStrip(HandSide side);
    void onTabTapped(HandSide side);
    void slide(State from, State to);
    void setState(State value);
    void placeStrips(float seconds);
    void afterSlide(Done done);
    void refreshCount(HandSide side, bool animated);
    float refreshCards(HandSide side, CardStrip::Arrival arrival);
    void refreshSandglassHolder();
    void stopChoosing();

    bool onTouchBegan(const engine::Touch& touch);
    void onTouchMoved(const engine::Touch& touch);
    void onTouchEnded(const engine::Touch& touch);
    void startDragging();
    /// Ends the grip with all that shows it.
    Grip letGo();
    void openCard(SpriteCard& card);
    void dropCard(SpriteCard& card, std::optional<PlayChoice> choice);
    void putBack(SpriteCard& card);
    void play(SpriteCard& card, PlayChoice choice);
    void flyAway(SpriteCard& card, PlayChoice choice);

    PlayerMoves& moves;
    Screens& screens;
    std::array<Side, 2> sides;
    engine::Node* sandglassHolder = nullptr;
    engine::Node* endOfTurnBackdrop = nullptr;

    State state = State::Closed;
    std::function<void(State)> stateListener;
    /// Changes as soon as a movement starts.
    std::optional<HandSide> shownSide;
    /// Whose cards lie in the strips.
    int shownSeat = 0;

    std::optional<Grip> grip;
    /// From its drop until the move is refused or the card has arrived. It lies on the scene meanwhile.
    engine::RefPtr<SpriteCard> playedCard;
    /// Set while the hand is a chooser.
    Done dismissChooser;
};

} // namespace zelvane::civ
