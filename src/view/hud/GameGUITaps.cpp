// What a tap on the HUD leads to.
#include "view/hud/GameGUI.h"

#include "framework/CivSoundManager.h"
#include "framework/DialogManager.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "view/hand/HandSprite.h"
#include "view/MatchFlow.h"
#include "view/Screens.h"

#include <utility>

namespace zelvane::civ {

namespace {

// Without a current player, or once the match has ended, nobody counts as moving.
bool isComputerMoving(const Match& match) {
    const Player* player = match.getCurrentPlayer();
    return !match.isEnded() && player && player->getType() == Player::COMPUTER;
}

/// In the political phase a city that has nothing to show on its first tab opens with its events and
/// colonies.
Panel getTabOfCity() {
    const Civilization& civilization = *gameClient->getShownCivilization();
    const bool isBare = civilization.getWonders().empty() && civilization.getCivicTechs().empty();
    const bool hasEvents = !civilization.getPresentEvents().empty() ||
                           !civilization.getFutureEvents().empty() || !civilization.getColonies().empty();
    const bool isPolitics = gameClient->getMatch()->getPhase() == Match::POLITICAL_PHASE;
    return isBare && hasEvents && isPolitics ? Panel::Colonies : Panel::City;
}

} // namespace

void GameGUI::portraitTapped() {
    SoundManager::playClick();
    // Two players sit at positions 0 and 1, so `1 - position` is the opponent's: 0 gives 1 and 1
    // gives 0. With another number of players the list of cities opens, though not during a
    // computer's move.
    if (gameClient->getPlayersCount() == 2)
        screens.showCity(1 - gameClient->getActivePlayerPos());
    else if (!isComputerMoving(*gameClient->getMatch()))
        screens.open(Panel::Cities, nullptr);
}

void GameGUI::leftButtonTapped(Panel panel) {
    SoundManager::playClick();
    screens.getDialogs().hideAllDialogs();
    // The tab of the city is chosen when this runs, not at the tap. If a hand is visible it goes
    // to `hide` as a callback, otherwise it runs right away.
    const auto open = [this, panel] { screens.open(panel == Panel::City ? getTabOfCity() : panel, nullptr); };
    if (hand->isAnyHandVisible())
        hand->hide(open);
    else
        open();
}

void GameGUI::addWorkerTapped() {
    SoundManager::playClick();
    // The order of the checks matters: after the end a tap leads to the result whichever seat is
    // shown, while the population panel needs a seat that is on turn and played here.
    if (gameClient->getMatch()->isEnded())
        return screens.open(Panel::Result, nullptr);
    if (!gameClient->isShownSeatOnTurn() || !gameClient->isShownSeatPlayedHere())
        return;
    if (gameClient->getShownCivilization()->getStatsCounted().getPopulation() == 0)
        return screens.open(Panel::Population, nullptr);
    // `exchange` sets the flag and returns its former value, so a second tap is dropped until the
    // callback below clears it.
    if (std::exchange(isBuyingWorker, true))
        return;
    moves.addWorker([this](bool bought) {
        // Cleared after a refusal too, or one failed purchase would block later ones.
        isBuyingWorker = false;
        if (bought)
            flow.refreshTable(MapEffect::None, nullptr);
    });
}

void GameGUI::sandglassTapped() {
    SoundManager::playClick();
    if (flow.canEndPhase())
        flow.endPhase();
}

void GameGUI::statTapped(int statId) {
    SoundManager::playClick();
    screens.showSources(statId);
}

void GameGUI::leaderTapped(Card* leader) {
    if (!gameClient->getMatch()->isMission(MISSION_WONDERS))
        openCard(leader, getLeaderPos());
}

void GameGUI::pactTapped(Card* pact) {
    // A lone pact opens as a card, and `openCard` makes its own sound, so this returns before the
    // click below. None or several lead to the politics panel.
    if (gameClient->getShownCivilization()->getAllPacts().size() == 1)
        return openCard(pact, getPactPos());
    SoundManager::playClick();
    screens.open(Panel::Politics, nullptr);
}

void GameGUI::openCard(Card* card, engine::Point from) {
    if (!card)
        return CivSoundManager::playEmpty();
    SoundManager::playClick();
    screens.openCard(card, CardOrigin::Icon, from, nullptr);
}

} // namespace zelvane::civ
