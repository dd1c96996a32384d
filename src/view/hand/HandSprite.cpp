/*
 * Slides two strips of cards in and out at the lower edge and keeps them in step with the match. A
 * movement changes `shownSide` at once, while `state` follows when the slide ends, so the two
 * differ in between. Cards flow from the match's hand through refreshCards into the strip of their
 * side. A grip, a played card, a chooser or the backdrop of a turn's end each hold back part of
 * that refreshing. showForCards turns the open hand into a chooser until hide or a tap on a tab
 * dismisses it.
 */
#include "view/hand/HandSprite.h"

#include "framework/AndroidHelper.h"
#include "framework/CivSoundManager.h"
#include "framework/Dialog.h"
#include "framework/DialogManager.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteCard.h"
#include "view/hud/PoppingLabel.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

#include <functional>
#include <utility>

namespace zelvane::civ {

using engine::Point;

namespace {

constexpr HandSide BOTH_SIDES[] = {HandSide::Civil, HandSide::Military};

struct SideLook {
    const char* name;
    /// What the names of its pictures end in.
    const char* suffix;
    /// The corner of the tab that stands in the corner of the hand.
    Point corner;
    Point icon;
    Place count;
};
/// In the order of `HandSide`.
constexpr SideLook SIDES[] = {
    {NodeName::CIVIL_TAB, "", Anchor::BOTTOM_LEFT, {250, 24}, {.at = {228, 24}, .anchor = Anchor::RIGHT}},
    {NodeName::MILITARY_TAB, "2", Anchor::BOTTOM_RIGHT, {35, 24}, {.at = {58, 24}, .anchor = Anchor::LEFT}},
};

constexpr float TAB_Y = 149;
constexpr int TAB_Z = 3;
constexpr int ICON_OPACITY = 150;
constexpr float COUNT_WIDTH = 80;
constexpr float COUNT_PEAK = 1.4f;
constexpr int STRIP_Z = 4;
constexpr float SANDGLASS_Y = 185;
constexpr int SANDGLASS_Z = 8;

constexpr Place ENDING_TURN{.at = {0, 70}, .from = Anchor::CENTER};
constexpr float BACKDROP_SECONDS = 0.2f;

void run(const HandSprite::Done& done) {
    if (done)
        done();
}

/// The military hand has a sound of its own, on top of that of a tab.
void playSoundOf(HandSide side) {
    if (side == HandSide::Military && HandSprite::canShowHand())
        CivSoundManager::playOpenCloseHand();
}

/// Without a dialog the hand lies above the table.
int getZAbove(const Dialog* dialog) {
    // The dialog's own height is added to the normal one: a dialog at 10 puts the hand at 40.
    return HandSprite::NORMAL_Z + (dialog ? dialog->getLocalZ() : 0);
}

// Closed, the hand lies 151 units lower. The foot of the tabs, at 149, then comes to -2, so they
// stay in sight at the edge of the screen.
Point getRestingPosition(bool open) {
    return onScreen(Anchor::BOTTOM_LEFT, {0, open ? 0 : -HandSprite::HEIGHT});
}

} // namespace

HandSprite::HandSprite(PlayerMoves& moves, Screens& screens) : moves(moves), screens(screens) {}

HandSprite::~HandSprite() = default;

bool HandSprite::init() {
    setName(NodeName::HAND);
    setPosition(getRestingPosition(false));
    for (const HandSide side : BOTH_SIDES) {
        addTab(side);
        addStrip(side);
        // Needs the label that addTab has just created.
        refreshCount(side, false);
    }
    placeStrips(0);
    sandglassHolder = addPicture(*this, "civ/sandglass_bg.png",
                                 {.at = {getScreenUnits().width / 2, SANDGLASS_Y}, .z = SANDGLASS_Z});
    addTouchListener({.began = [this](const engine::Touch& touch) { return onTouchBegan(touch); },
                      .moved = [this](const engine::Touch& touch) { onTouchMoved(touch); },
                      .ended = [this](const engine::Touch& touch) { onTouchEnded(touch); },
                      .cancelled = [this](const engine::Touch&) { cancelMove(); }});
    return true;
}

void HandSprite::addTab(HandSide side) {
    const SideLook& look = SIDES[size_t(side)];
    engine::Button* tab =
        createButton(std::string("civ/actions_bg") + look.suffix, [this, side] { onTabTapped(side); });
    tab->setName(look.name);
    tab->setFlippedX(side == HandSide::Military);
    // The corner serves both as anchor and as a share of the screen's width, 0 for the left tab
    // and 1 for the right one, so each tab ends flush with its edge.
    put(*this, tab,
        {.at = {look.corner.x * getScreenUnits().width, TAB_Y}, .z = TAB_Z, .anchor = look.corner});
    addPicture(*tab, "civ/hand_ico.png", {.at = look.icon, .scale = 0.7f})->setOpacity(ICON_OPACITY);
    get(side).count =
        PoppingLabel::add(*tab, {.place = look.count, .width = COUNT_WIDTH, .peak = COUNT_PEAK});
    get(side).markers = addGroup(*tab);
}

void HandSprite::addStrip(HandSide side) {
    const std::string ending = std::string(SIDES[size_t(side)].suffix) + ".png";
    const float width = getScreenUnits().width;
    CardStrip* strip = put(*this, CardStrip::create(screens, width), {.z = STRIP_Z});
    addLeatherBand(*strip, "civ/hand_middle" + ending, {});
    addPicture(*strip, "civ/hand_left" + ending, {.anchor = Anchor::BOTTOM_LEFT});
    addPicture(*strip, "civ/hand_right" + ending, {.at = {width, 0}, .anchor = Anchor::BOTTOM_RIGHT});
    get(side).strip = strip;
}

HandSide HandSprite::getSideOf(const Card* card) {
    return card->getDeckType() == Card::DECK_MILITARY ? HandSide::Military : HandSide::Civil;
}

Hand& HandSprite::getHand(HandSide side) {
    const Civilization& civilization = *gameClient->getShownCivilization();
    return side == HandSide::Civil ? *civilization.getCivilHand() : *civilization.getMilitaryHand();
}

DialogManager& HandSprite::getDialogs() const {
    return screens.getDialogs();
}

// Opening and closing

bool HandSprite::canShowHand() {
    const Match& match = *gameClient->getMatch();
    // Tested first, so that this mission hides the hand even when all hands are shown or the match
    // has ended.
    if (match.isMission(MISSION_FIRST_STEPS))
        return false;
    if (gameClient->getShowAllHands() || match.isEnded())
        return true;
    return gameClient->isOwnView();
}

void HandSprite::show(HandSide side, Done done) {
    if (shownSide == side || !canShowHand())
        return run(done);
    // A held card must go back before its strip is emptied and the shown side changes.
    cancelMove();
    const bool switching = isAnyHandVisible();
    shownSide = side;
    // refresh compares this with the active seat later, to notice that the open cards belong to
    // someone else.
    shownSeat = gameClient->getActivePlayerPos();
    get(side).strip->removeAllCards();
    refreshCards(side, CardStrip::AT_ONCE);
    refreshCount(side, false);
    // When a hand is open already, the strips slide sideways. Otherwise they are put in place at
    // once and the whole hand slides up.
    placeStrips(switching ? SLIDE_SECONDS : 0);
    if (!switching)
        slide(State::Opening, State::Open);
    afterSlide(std::move(done));
}

void HandSprite::hide(Done done) {
    if (state == State::Closing)
        return run(done);
    cancelMove();
    // Copied, because stopChoosing clears the member. It runs last, when the state is Closing
    // already, so that a call of hide from within it returns at the first test.
    const Done dismiss = dismissChooser;
    stopChoosing();
    shownSide.reset();
    slide(State::Closing, State::Closed);
    afterSlide(std::move(done));
    run(dismiss);
}

void HandSprite::toggleHand(HandSide side) {
    // While choosing, a tap on either tab only dismisses. The call goes through a copy, since it
    // may lead to hide, which clears the member while the function is still running.
    if (const Done dismiss = dismissChooser)
        return dismiss();
    playSoundOf(side);
    if (shownSide == side)
        hide();
    else
        show(side);
}

void HandSprite::onTabTapped(HandSide side) {
    CivSoundManager::playOpenCloseHand();
    if (state != State::Closing)
        toggleHand(side);
}

// Stopping the earlier slide also drops its closing call, which would otherwise set an outdated
// state. The new one sets out from wherever the hand is at the moment.
void HandSprite::slide(State from, State to) {
    stopAction(SLIDING);
    runAction(engine::sequence(engine::moveTo(SLIDE_SECONDS, getRestingPosition(to == State::Open)),
                               engine::call([this, to] { setState(to); })),
              SLIDING);
    setState(from);
}

void HandSprite::setState(State value) {
    state = value;
    // A scene that shrinks as it is left shows what lies beyond the screen.
    if (state == State::Closed) {
        for (const Side& side : sides)
            side.strip->removeAllCards();
    }
    // The sandglass must not end the phase before a chooser that is closing has given its answer.
    if (state != State::Closing)
        refreshSandglassHolder();
    if (stateListener)
        stateListener(state);
}

void HandSprite::afterSlide(Done done) {
    // Waits in an action of its own without the tag SLIDING, so a new slide doesn't cut it off.
    // Only stopping all actions does.
    if (done)
        runAction(engine::after(SLIDE_SECONDS, std::move(done)));
}

/// The two strips lie side by side, the shown one on the screen.
void HandSprite::placeStrips(float seconds) {
    // On a screen 1000 wide the civil strip lies at 0 and the military one at 1000; with the
    // military hand shown they lie at -1000 and 0. hide doesn't call this, so the strip that was
    // shown stays in view on its way down.
    const int first = int(shownSide.value_or(HandSide::Civil));
    for (const HandSide side : BOTH_SIDES)
        slideTo(*get(side).strip, scaled({float(int(side) - first) * getScreenUnits().width, 0}), seconds);
}

void HandSprite::stopActions() {
    cancelMove();
    // The slide's last step won't come any more, so position, strips and state are set directly
    // below.
    stopAllActions();
    if (playedCard)
        std::exchange(playedCard, nullptr)->removeFromParent();
    removeBgBelowCards();
    setPosition(getRestingPosition(isAnyHandVisible()));
    placeStrips(0);
    setState(isAnyHandVisible() ? State::Open : State::Closed);
}

// Among the dialogs

void HandSprite::raiseAbove(const Dialog& dialog) {
    setLocalZ(getZAbove(&dialog));
}

void HandSprite::backToNormal() {
    // A card row that is on its way out no longer counts, or the hand would stay raised after it
    // has gone.
    const Dialog* row = getDialogs().getByTag(CARD_ROW_TAG);
    setLocalZ(getZAbove(row && !row->getHiding() ? row : nullptr));
}

// Following the match

void HandSprite::refresh(bool animated) {
    for (const HandSide side : BOTH_SIDES)
        refreshCount(side, animated);
    // A chooser keeps what it offers, and the cards of a turn's end wait until they are dealt.
    if (!shownSide || dismissChooser || endOfTurnBackdrop)
        return;
    if (shownSeat != gameClient->getActivePlayerPos())
        hide();
    else
        refreshCards(*shownSide, animated ? CardStrip::FADING_IN : CardStrip::AT_ONCE);
}

void HandSprite::refreshCount(HandSide side, bool animated) {
    const int size = getHand(side).getSize();
    const int limit = gameClient->getShownCivilization()->getMaxHandSize(side == HandSide::Civil);
    PoppingLabel& count = *get(side).count;
    count.show(std::to_string(size) + "/" + std::to_string(limit),
               animated ? Motion::Animated : Motion::AtOnce);
    // A full hand, such as 4/4, is still gold; only 5/4 changes the colour.
    count.setColor(size > limit ? Palette::TOO_DEAR : Palette::GOLD);
}

// Returns how many seconds the cards take to arrive, which animateDrawCards waits for.
float HandSprite::refreshCards(HandSide side, CardStrip::Arrival arrival) {
    PlacedCards cards = getHand(side).getCards();
    // The match may still list a card that is being played. Without this it would show up in the
    // strip as well as on its way over the scene.
    if (playedCard)
        std::erase_if(cards, [this](const auto& placed) { return placed.second == playedCard->getCard(); });
    const Card* lifted = grip && grip->dragging ? grip->card->getCard() : nullptr;
    const float seconds = get(side).strip->showCards(cards, arrival, lifted);
    // A card without a parent was taken out of the strip by the refresh, so the finger has nothing
    // left to hold. The grip's own reference keeps the node alive for this test.
    if (grip && !grip->card->getParent())
        letGo();
    return seconds;
}

void HandSprite::refreshSandglassHolder() {
    sandglassHolder->setVisible(!dismissChooser && !(grip && grip->dragging));
}

void HandSprite::removeCard(const Card* card) {
    // The grip has to end first, or the finger would go on holding a card that is no longer in the
    // strip.
    if (grip && grip->card->getCard() == card)
        cancelMove();
    getStripOf(card).removeCard(card);
}

Point HandSprite::getCardPosition(const Card* card) const {
    const Hand& hand = getHand(getSideOf(card));
    PlacedCards cards = hand.getCards();
    const int place =
        hand.getCardById(card->getId()) ? hand.getPosById(card->getId()) : hand.getFirstFreePos();
    // Changes nothing if the place is taken, that is when the hand has the card already. For a new
    // card the null entry makes the grid count one more, so a row that closes up because of it
    // gives the position the card will really have.
    cards.emplace(place, nullptr);
    return getPosition() + scaled(getStripOf(card).getGrid(cards).getCorner(place));
}

SpriteCard* HandSprite::findCard(const Card* card) const {
    // Null as soon as the hand starts to close, although the strip keeps its cards until the slide
    // has ended.
    return shownSide == getSideOf(card) ? getStripOf(card).findCard(card) : nullptr;
}

// The end of a turn

void HandSprite::createBgBelowCards() {
    if (endOfTurnBackdrop)
        return;
    // Hangs on the hand's parent, one step below the hand, so the hand must be on the scene by
    // now. Its height is not adjusted if the hand is raised later.
    endOfTurnBackdrop = addGroup(*getParent(), {.z = getLocalZ() - 1});
    addVeil(*endOfTurnBackdrop, "bg_dialog_dark.png");
    addText(*endOfTurnBackdrop, __("ENDING_TURN"), ENDING_TURN);
    endOfTurnBackdrop->setOpacity(0);
    endOfTurnBackdrop->runAction(engine::fadeIn(BACKDROP_SECONDS));
}

void HandSprite::removeBgBelowCards() {
    // The member is cleared before the fade, so refresh shows cards again at once and a new
    // backdrop can be created while the old one disappears.
    if (Node* backdrop = std::exchange(endOfTurnBackdrop, nullptr)) {
        backdrop->stopAllActions();
        backdrop->runAction(engine::sequence(engine::fadeOut(BACKDROP_SECONDS), engine::removeSelf()));
    }
}

void HandSprite::animateDrawCards(Done done) {
    // Goes straight to refreshCards, because refresh leaves the cards alone while the backdrop
    // stands.
    runAction(engine::after(refreshCards(HandSide::Military, CardStrip::DEALT), std::move(done)));
}

// As a chooser

void HandSprite::showForCards(HandSide side, CardChoice choice, Done dismissed, Done done) {
    playSoundOf(side);
    show(side, std::move(done));
    // show may have refused; `done` has then been handled there, and `dismissed` is dropped
    // without being called.
    if (shownSide != side)
        return;
    dismissChooser = std::move(dismissed);
    refreshSandglassHolder();
    get(side).strip->startChoosing(std::move(choice));
}

// Only forgets the callback. Whoever wants it called has to copy it first, as hide does.
void HandSprite::stopChoosing() {
    for (const Side& side : sides)
        side.strip->stopChoosing();
    dismissChooser = nullptr;
}

std::vector<int> HandSprite::getSelectedCardsIds() const {
    return shownSide ? get(*shownSide).strip->getSelectedCardsIds() : std::vector<int>{};
}

void HandSprite::lockSelection() {
    for (const Side& side : sides)
        side.strip->lockSelection();
}

} // namespace zelvane::civ
