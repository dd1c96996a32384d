/*
 * Redraws the panel from the state of the game. `refresh` updates the button each time, but the
 * figures only when the content or discontent workers differ from those in `shown`.
 * `refreshWorkers` stores the new numbers first, because `addFigures` and `makeRoom` read them for
 * spacing and position. `init` has to come before that, as it creates the row and the button.
 */
#include "view/hud/PopulationPanel.h"

#include "framework/CivButton.h"
#include "framework/TapHandler.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "view/kit/Pieces.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"

#include <algorithm>
#include <utility>

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr Place BUTTON{.scale = 0.9f, .z = 1};
constexpr Place PRICE{.at = {44, 42}, .scale = 1.05f};
constexpr Place SIGN{.at = {42, 42}, .scale = 0.9f};
constexpr Color OUT_OF_REACH{144, 144, 144};

constexpr Point ROW{60, -1};
constexpr float FIGURE_SCALE = 0.9f;
constexpr float PULSE_SCALE = 1.1f;
constexpr float PULSE_TIME = 0.15f;

// From one figure to the next, and how far row and button go to the left for each.
constexpr float FIGURE_STEP = 12;
constexpr float ROW_STEP = 10;
constexpr float BUTTON_STEP = 10;
constexpr float SLIDING_BUTTON_STEP = 8;
constexpr float SLIDE_TIME = 0.2f;
/// More workers than these move closer together, or the button would cover the ring of food.
constexpr int ROOMY_WORKERS = 8;

// Up to 8 workers give 1 and more give less: 10 give 0.8, so their figures stand 9.6 units apart
// instead of 12. The `max` also keeps an empty row from dividing by zero.
float getCloseness(int workers) {
    return float(ROOMY_WORKERS) / float(std::max(workers, ROOMY_WORKERS));
}

bool canShownSeatBuyWorker() {
    if (!gameClient->isShownSeatOnTurn() || !gameClient->isShownSeatPlayedHere())
        return false;
    Brain& brain = *gameClient->getBrain();
    const bool allowed = brain.canAddFreeWorker(gameClient->getActivePlayer());
    // Nobody has tried a move, so nobody is to be told a reason.
    brain.removeError();
    return allowed;
}

} // namespace

bool PopulationPanel::init() {
    row = addGroup(*this);
    row->setName(NodeName::FREE_WORKERS);
    button = put(*this, CivButton::create(""), BUTTON);
    button->setName(NodeName::ADD_WORKER);
    button->setTouchHandler(onTap([this](Node*) { tapped(); }));
    return true;
}

void PopulationPanel::refresh(Motion motion) {
    refreshButton();
    refreshWorkers(motion);
}

void PopulationPanel::refreshButton() {
    const std::string color = getShownPlayer().getColor();
    if (std::exchange(buttonColor, color) != color) {
        const std::string picture = "civ/sandglass_" + color;
        button->setPictures(picture + ".png", picture + "_hover.png", "civ/sandglass_disabled.png");
    }
    // The sign or price of the last refresh is a child of the button and would otherwise lie under
    // the new one.
    button->removeAllChildren();
    const Civilization& civilization = getShownCivilization();
    // Tested first, so the podium wins even when the population has run out, and it can be tapped
    // whichever seat is shown.
    if (getMatch().isEnded()) {
        button->setEnabled(true);
        addPicture(*button, "civ/ico_podium.png", SIGN);
    } else if (civilization.getStatsCounted().getPopulation() == 0) {
        button->setEnabled(gameClient->isShownSeatOnTurn() && gameClient->isShownSeatPlayedHere());
        addPicture(*button, "civ/ico_population.png", SIGN);
    } else {
        button->setEnabled(canShownSeatBuyWorker());
        const std::string price = std::to_string(civilization.getFreeWorkerCost());
        // The colour of the price follows the enabled state, so the button has to be switched
        // before this.
        addText(*button, price + " " + TextStat::getCharByType(Stat::FOOD), PRICE)
            ->setColor(button->getIsEnabled() ? Color::White : OUT_OF_REACH);
    }
}

void PopulationPanel::refreshWorkers(Motion motion) {
    const Civilization& civilization = getShownCivilization();
    const int discontent = civilization.getDiscontentWorkers();
    // Discontent workers are counted among the free ones: 5 free with 2 discontent make 3 content.
    const Workers now{civilization.getStats().getFreeWorkers() - discontent, discontent};
    const Workers before = std::exchange(shown, now);
    if (now == before)
        return;
    const bool animated = motion == Motion::Animated;
    row->removeAllChildren();
    // Each kind pulses only if its own number changed. When one of 4 content workers turns
    // discontent, both kinds pulse, but the total stays 4 and `makeRoom` is skipped.
    addFigures("civ/content.png", now.content, animated && now.content != before.content);
    addFigures("civ/uncontent.png", now.discontent, animated && now.discontent != before.discontent);
    if (now.getCount() != before.getCount())
        makeRoom(motion);
}

void PopulationPanel::addFigures(const char* picture, int count, bool pulse) {
    const float step = FIGURE_STEP * getCloseness(shown.getCount());
    for (int added = 0; added < count; ++added) {
        // Counting the figures already in the row lets the discontent ones carry on after the
        // content ones: behind 3 of those the next stands at 3 * 12 = 36.
        const Point at{step * float(row->getChildrenCount()), 0};
        Node* figure = addPicture(*row, picture, {.at = at, .scale = FIGURE_SCALE});
        if (pulse)
            figure->runAction(sequence(scaleTo(PULSE_TIME, PULSE_SCALE), scaleTo(PULSE_TIME, FIGURE_SCALE)));
    }
}

void PopulationPanel::makeRoom(Motion motion) {
    // An empty row counts as one place and more than 8 workers as 8, since beyond that the figures
    // close up instead. With 3 workers the row stands at 60 - 30 = 30, with one or none at 60.
    const float places = float(std::clamp(shown.getCount(), 1, ROOMY_WORKERS));
    row->setPosition(scaled(ROW - Point{places > 1 ? ROW_STEP * places : 0, 0}));
    button->stopAllActions();
    if (motion == Motion::AtOnce)
        button->setPositionX(scaled(-BUTTON_STEP * (places - 1)));
    else
        button->runAction(moveTo(SLIDE_TIME, scaled(Point{-SLIDING_BUTTON_STEP * (places - 1), 0})));
}

} // namespace zelvane::civ
