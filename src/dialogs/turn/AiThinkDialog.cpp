/*
 * Shows the computer player on turn and runs a callback, the thought, once its avatar has wobbled.
 * The first thought waits until the dialog has finished opening; later ones come through
 * animateNextPlayer, which fades the group out, redraws it from the match and fades it in before
 * the wobble. All drawing reads the match afresh, so the match must have moved on to the next
 * player before the call.
 */
#include "dialogs/turn/AiThinkDialog.h"

#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "game/ai/AiPlayer.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"
#include "view/kit/TextStat.h"
#include "view/MatchFlow.h"
#include "view/pictures/PlayerAvatar.h"

namespace zelvane::civ {

namespace {

constexpr Place AVATAR{.at = {0, 10}};
constexpr Place NAME{.at = {0, -76}};
constexpr Place BID{.at = {154, 10}};
constexpr float NAME_WIDTH = 440;

constexpr float FADE_SECONDS = 0.15f;
constexpr int WOBBLES = 3;
constexpr float WOBBLE_DEGREES = 5;
constexpr float QUARTER_WOBBLE_SECONDS = 0.08f;

// A bid below 1 counts as passing: 0 shows the word, 7 shows "7]".
void addBid(engine::Node& parent, int bid) {
    if (bid < 1)
        addText(parent, __("PASS"), BID);
    else
        addNumber(parent, std::to_string(bid) + "]", BID);
}

// Four quarters of 0.08 seconds make 0.32, and three wobbles 0.96. It ends upright, so repetitions
// join without a jump.
engine::ActionPtr wobble() {
    const auto lean = [](float degrees) { return engine::rotateTo(QUARTER_WOBBLE_SECONDS, degrees); };
    return engine::sequence(lean(-WOBBLE_DEGREES), lean(0), lean(WOBBLE_DEGREES), lean(0));
}

} // namespace

AiThinkDialog::AiThinkDialog(DialogManager* dialogManager, MatchFlow& flow, std::function<void()> thought)
    : PanelDialog(dialogManager,
                  {.title = __("AI_MOVE"), .scale = {0.9f, 0.8f}, .ribbonY = 136, .hasCloseButton = false}),
      flow(flow), firstThought(std::move(thought)), firstSeat(gameClient->getMatch()->getCurrentPlayerPos()) {
}

bool AiThinkDialog::init() {
    if (!PanelDialog::init())
        return false;
    computer = addGroup(getContent());
    showComputerOnTurn();
    return true;
}

void AiThinkDialog::showComputerOnTurn() {
    const Match& match = *gameClient->getMatch();
    const auto* player = dynamic_cast<const AiPlayer*>(match.getCurrentPlayer());
    // Leaves the old picture, and with it a valid avatar pointer, when no computer is on turn.
    if (!player)
        return;
    const PendingAction* action = match.getWorld()->getPendingAction();
    const bool sacrifices = action && action->isWaitingForSacrifice();
    const bool bids = action && action->getStatus() == PendingAction::COLONY_BIDDING;

    // Destroys the old avatar, so the pointer has to be set again right after. The fades run on
    // the group itself and outlast this.
    computer->removeAllChildren();
    avatar = put(*computer, PlayerAvatar::create(player), AVATAR);
    const std::string caption =
        TextStat::getName(*player) + " " + __(sacrifices ? "IS_SACRIFICING" : "IS_THINKING");
    shrinkToWidth(*addText(*computer, caption, NAME), NAME_WIDTH);
    if ((bids || sacrifices) && !match.isMission())
        addBid(*computer, sacrifices ? action->getMaxBid() : player->getMyMaxBid(action));
}

void AiThinkDialog::animateNextPlayer(std::function<void()> thought) {
    const Match& match = *gameClient->getMatch();
    // The first seat's main phase has its thought from onShowEnd already, so it does not count
    // here.
    const bool isAnothersMainPhase =
        match.getPhase() == Match::MAIN_PHASE && match.getCurrentPlayerPos() != firstSeat;
    if (!isAnothersMainPhase && !match.getWorld()->getPendingAction()) {
        thought();
        return;
    }
    computer->runAction(
        engine::sequence(engine::fadeOut(FADE_SECONDS), engine::call([this] { showComputerOnTurn(); }),
                         engine::fadeIn(FADE_SECONDS), engine::call([this, thought] { think(thought); })));
}

void AiThinkDialog::think(std::function<void()> thought) {
    CivSoundManager::playAiThink();
    avatar->runAction(engine::sequence(engine::repeat(WOBBLES, wobble()), engine::call(std::move(thought))));
}

void AiThinkDialog::setKeepsSceneBusy(bool busy) {
    // Acts on a change only, so that startLoading and stopLoading stay paired even if the scene
    // was released before closing starts.
    if (std::exchange(keepsSceneBusy, busy) == busy)
        return;
    if (busy)
        flow.startLoading();
    else
        flow.stopLoading();
}

void AiThinkDialog::onShowStart() {
    PanelDialog::onShowStart();
    setKeepsSceneBusy(true);
}

void AiThinkDialog::onShowEnd() {
    think(firstThought);
}

void AiThinkDialog::onCloseStart() {
    PanelDialog::onCloseStart();
    setKeepsSceneBusy(false);
}

} // namespace zelvane::civ
