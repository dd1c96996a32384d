/*
 * Plays a mission the way a pupil would, one touch at a time. `learnWhile` repeats `takeStep`
 * until its condition ends, and each step looks at the screen afresh. A lesson page in front goes
 * first, then a target the reminder points to, then a dialog of the game itself; with none of
 * these it waits for a dialog. `follow` and `answer` turn what was found into taps and drags.
 * `startMission` has to come first, since it opens the match these helpers look at.
 */
#include "stage/MissionStage.h"

#include "dialogs/card/CardDialog.h"
#include "dialogs/end/EndGameSumDialog.h"
#include "dialogs/event/EventCardDialog.h"
#include "dialogs/mission/WinnerMissionDialog.h"
#include "dialogs/move/HandDialog.h"
#include "game/player/Hand.h"
#include "tutorial/HelpDialog.h"
#include "tutorial/PageView.h"
#include "tutorial/Reminder.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr int MOST_STEPS = 150;
// Offsets from the middle of the screen at which `dragFromHand` lets a card go.
constexpr engine::Point LEFT_CIRCLE{-220, 60};
constexpr engine::Point ONLY_CIRCLE{0, 60};

} // namespace

void MissionStage::startMission(int mission) {
    // A fixed seed, set before the match is created, so that random draws repeat from run to run.
    srand48(1);
    open({.missionId = mission});
    waitUntilIdle();
}

const Page* MissionStage::getPage() const {
    // The cast gives null both for another kind of dialog and when no dialog is open.
    const auto* lesson = dynamic_cast<const HelpDialog*>(dialogs->getLastDialog());
    return lesson ? &lesson->getPage() : nullptr;
}

std::string MissionStage::getPageKey() const {
    const Page* page = getPage();
    if (!page)
        return "";
    // The first text in the order speech, text, note. A page with neither speech nor text must
    // have at least one note.
    return page->speech ? page->speech : page->text ? page->text : page->notes.at(0).caption;
}

bool MissionStage::hasWon() const {
    return isOpen(WinnerMissionDialog::TAG);
}

// Going on

void MissionStage::learnUntil(const std::string& pageKey) {
    learnWhile([&] { return getPageKey() != pageKey; });
}

void MissionStage::learnUntilWon() {
    learnWhile([&] { return !hasWon(); });
}

void MissionStage::learnWhile(const std::function<bool()>& goesOn) {
    // A failed check inside a step does not leave this loop by itself. Without `HasFailure` the
    // pupil would go on touching a screen that is already wrong.
    for (int steps = 0; goesOn() && !HasFailure(); ++steps) {
        const Dialog* last = dialogs->getLastDialog();
        ASSERT_LT(steps, MOST_STEPS) << "stuck in dialog " << (last ? last->getTag() : 0) << " "
                                     << getPageKey();
        takeStep();
    }
}

void MissionStage::takeStep() {
    if (const Page* page = getPage()) {
        // Runs before the touch, while the page is still open and can be examined.
        onPage(*page);
        follow(*HelpDialog::find(*dialogs));
    } else if (const engine::Node* rippling = findAll<Reminder>(screen).at(0)->findTarget()) {
        tap(rippling);
    } else if (Dialog* dialog = dialogs->getLastDialog()) {
        answer(*dialog);
    } else {
        EXPECT_TRUE(passUntil([&] { return dialogs->getLastDialog(); }, 3)) << "the pupil is left alone";
    }
    waitUntilIdle();
}

// Pages

void MissionStage::follow(const HelpDialog& lesson) {
    const Page& page = lesson.getPage();
    if (page.button != Page::NO_BUTTON)
        return tap(PageView::BUTTON);
    const engine::Node* target = lesson.findTarget();
    ASSERT_TRUE(target) << "nothing can be touched on " << getPageKey();
    // A card named by the page is dragged out of the hand only while a hand is visible. In the
    // mission about wonders the page falls through to the cases below.
    if (page.card && hand().isAnyHandVisible() && !match().isMission(MISSION_WONDERS))
        return dragFromHand(*target, page.card);
    // Where tapping is forbidden the target is dragged: the first card of the row to the top,
    // anything else to the bottom.
    if (page.favour == Page::FORBID_TAPPING) {
        const bool goesUp = page.tap == NodeName::rowCard(0);
        return drag(getMiddle(*target), onScreen(goesUp ? Anchor::TOP : Anchor::BOTTOM));
    }
    tap(target);
}

void MissionStage::dragFromHand(const engine::Node& dragged, int cardId) {
    const int kind = card(cardId)->getKind();
    // These three kinds are dropped on the left circle, the others on the single one in the
    // middle.
    const bool hasChoice =
        kind == Card::KIND_GOVERNMENT || kind == Card::KIND_PACT || kind == Card::KIND_AGGRESSION;
    drag(getMiddle(dragged), onScreen(Anchor::CENTER, hasChoice ? LEFT_CIRCLE : ONLY_CIRCLE));
}

// The game's own dialogs

bool MissionStage::tapAny(const std::vector<std::string>& names) {
    for (const std::string& name : names) {
        const engine::Node* node = find(name);
        // A node of that name may also lie on the table or in a lower dialog, where a touch would
        // miss the question in front.
        if (node && node->isWithin(*dialogs->getLastDialog())) {
            tap(node);
            return true;
        }
    }
    return false;
}

void MissionStage::answer(Dialog& dialog) {
    switch (dialog.getTag()) {
    case CardDialog::TAG:
        return tap(NodeName::PLAY_CARD);
    case HandDialog::TAG:
        return chooseFromHand();
    case EndGameSumDialog::TAG:
        return pass(1);
    default:
        // The order is a preference: a dialog with both NEXT and CLOSE is led on, not closed. If
        // none of the names is there, time passes and the next step looks again.
        if (!tapAny({"NEXT", "YES", NodeName::EVENT_BUTTON, NodeName::CONFIRM_FIGHT, "OK", "CLOSE",
                     Dialog::CLOSE_BUTTON}))
            pass(1);
    }
}

void MissionStage::chooseFromHand() {
    if (hand().getSelectedCardsIds().empty()) {
        tap(findAll<SpriteCard>(&hand()).at(0));
        pass(0.5f);
    }
    // The result is not needed: if neither button is there, a later step comes back here and does
    // not tap again once a card is selected.
    tapAny({"YES", "OK"});
}

} // namespace zelvane::civ
