// The loop in which a computer player plays a phase.
#include "game/ai/AiBrain.h"
#include "game/ai/Modifier.h"
#include "game/player/Civilization.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// No phase has so many moves; the match must go on whatever happens.
constexpr int MOST_PASSES = 200;
constexpr float LOWEST_SCORE = -1;

} // namespace

void AiBrain::doCivilPhase() {
    doPhase();
}

void AiBrain::doPoliticalPhase() {
    bestEventCardId = findBestEvent();
    doPhase();
}

void AiBrain::doPhase() {
    refusedActions.clear();
    abandonedTechnologies.clear();
    for (int pass = 0; pass < MOST_PASSES; ++pass) {
        fillActions();
        updateActionsProfits();
        const AiAction* best = getBestAction();
        if (!best || best->profitDynamic == 0)
            break;
        if (!doAction(*best))
            refusedActions.push_back(*best);
        else if (best->actionType == DESTROY_BUILDING || best->actionType == DESTROY_UNIT)
            abandonedTechnologies.push_back(best->card);
    }
    actions.clear();
}

/// Of equal moves the first is chosen, so this order counts.
void AiBrain::fillActions() {
    actions.clear();
    addActionsFromTrack();
    addActionsFromHand(*getCivilization()->getCivilHand());
    addActionsFromHand(*getCivilization()->getMilitaryHand());
    addActionsFromMap();
}

void AiBrain::updateActionsProfits() {
    if (actions.empty())
        return;
    const Modifier modifier(*this);
    for (AiAction& action : actions)
        modifier.judge(action);
}

const AiAction* AiBrain::getBestAction() const {
    const AiAction* best = nullptr;
    float bestScore = LOWEST_SCORE;
    for (const AiAction& action : actions) {
        const auto isSame = [&](const AiAction& refused) { return refused.isSameMove(action); };
        if (bestScore < action.getScore() && std::ranges::none_of(refusedActions, isSame)) {
            best = &action;
            bestScore = action.getScore();
        }
    }
    return best;
}

} // namespace zelvane::civ
