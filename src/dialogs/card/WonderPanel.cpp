/*
 * Lets the player pick a number of stages of a wonder and keeps the prices, crates, cost and build
 * button in step with it. init() puts up the pieces and ends with showChoice(), which needs all of
 * them to exist. Later changes come through changeChoice(), which keeps `chosen` between 1 and the
 * stages left and has showChoice() redraw what depends on it. When the stages are built,
 * sendCratesTo() hands the chosen crates to the card, after which the choice must not change any
 * more.
 */
#include "dialogs/card/WonderPanel.h"

#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "view/card/BigSpriteCard.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

using engine::Point;

namespace {

constexpr float AXIS = 209;
constexpr Place STAGE_PRICE{.at = {AXIS, 440}, .scale = 0.75f};
// Starts at scale 0 and thus unseen, until showStages pops it up.
constexpr Place STAGE_CRATE{.at = {AXIS, 404}, .scale = 0.f};
constexpr float STAGE_STEP = 52;
constexpr Place LINES[] = {{.at = {AXIS, 374}}, {.at = {AXIS, 158}}};
constexpr float LINE_LENGTH = 0.8f;
constexpr Place CAPTION{.at = {AXIS, 350}};
constexpr Place ACTIONS{.at = {AXIS, 312}};
constexpr Place ACTION{.scale = 0.8f};
constexpr Point ACTION_STEP{36, 0};
constexpr Place PRICE{.at = {AXIS, 271}, .scale = 0.85f};
constexpr Place FEWER{.at = {AXIS - 70, 208}, .scale = 0.9f};
constexpr Place COUNTER{.at = {AXIS, 208}};
constexpr Place MORE{.at = {AXIS + 70, 208}, .scale = 0.9f};
constexpr Place BUILD{.at = {AXIS, 100}};

constexpr engine::Color WHITE{255, 255, 255};
constexpr engine::Color LATER_STAGE{140, 115, 98};
constexpr int CHOSEN_CRATE_OPACITY = 120;
constexpr int CRATE_ON_CARD_Z = 3;

constexpr float POP_SECONDS = 0.15f;
constexpr float POP_SCALE = 1.4f;
constexpr float CRATE_FILL_SECONDS = 0.3f;
constexpr float CRATE_FLIGHT_SECONDS = 0.4f;
constexpr float CRATE_REST_SECONDS = 0.2f;

/// Swells, and settles at that scale.
void pop(engine::Node& piece, float scale) {
    // A swelling that still runs would fight with the new one over the scale. The new one has a
    // fixed goal, so quick taps can't add up. With a scale of 0 both steps lead to 0, and the
    // piece shrinks away without swelling.
    piece.stopAllActions();
    piece.runAction(engine::sequence(engine::scaleTo(POP_SECONDS, POP_SCALE * scale),
                                     engine::scaleTo(POP_SECONDS, scale)));
}

} // namespace

WonderPanel::WonderPanel(const CivTechCard& wonder, MoveHandler tapped)
    : tapped(std::move(tapped)), built(wonder.getStagesCompleted()) {
    // Copies the costs, and `built` is read once too: the panel doesn't follow later changes of
    // the wonder.
    for (const int cost : wonder.getCard()->getStages())
        stages.push_back({cost});
}

bool WonderPanel::init() {
    addStages();
    for (const Place& line : LINES)
        addLine(*this, LINE_LENGTH, line);
    addText(*this, __("COST"), CAPTION);
    actions = addGroup(*this, ACTIONS);
    price = addNumber(*this, "", PRICE);
    addCounter();
    // Starts as not allowed; showCost, reached through showChoice, sets the true state.
    build = addMoveButton(*this, CardMove::BuildStages, false, BUILD, tapped);
    showChoice();
    return true;
}

void WonderPanel::addStages() {
    // Centres the row on the axis: four stages stand at -78, -26, 26 and 78 from it.
    Point shift{-STAGE_STEP * float(stages.size() - 1) / 2, 0};
    for (Stage& stage : stages) {
        stage.price = addNumber(*this, stage.cost, STAGE_PRICE.movedBy(shift));
        stage.crate = addPicture(*this, "civ/storage.png", STAGE_CRATE.movedBy(shift));
        shift.x += STAGE_STEP;
    }
}

void WonderPanel::addCounter() {
    const std::string color = getActivePlayerColor();
    fewer = put(*this, createDiscButton(Disc::Plain, color, "civ/minus.png", [this] { changeChoice(-1); }),
                FEWER);
    fewer->setName(NodeName::FEWER_STAGES);
    counter = addNumber(*this, chosen, COUNTER);
    more =
        put(*this, createDiscButton(Disc::Plain, color, "civ/plus.png", [this] { changeChoice(1); }), MORE);
    more->setName(NodeName::MORE_STAGES);
}

void WonderPanel::changeChoice(int difference) {
    if (!gameClient->isShownSeatOnTurn())
        return;
    // With four stages of which one is built, the choice runs from 1 to 3. A step beyond either
    // end changes nothing and is answered by a sound.
    if (chosen + difference < 1 || chosen + difference > getStagesLeft()) {
        CivSoundManager::playEmpty();
        return;
    }
    CivSoundManager::playClick();
    chosen += difference;
    showChoice();
    pop(*counter, 1);
    // The price must settle at its own scale of 0.85, not at 1.
    pop(*price, *PRICE.scale);
}

void WonderPanel::showChoice() {
    counter->setText(std::to_string(chosen));
    const bool hasFewer = chosen > 1;
    const bool hasMore = chosen < getStagesLeft();
    setLook(*fewer, hasFewer, hasFewer ? "civ/minus.png" : "civ/minus_disabled.png");
    setLook(*more, hasMore, hasMore ? "civ/plus.png" : "civ/plus_disabled.png");
    showStages();
    showCost();
}

void WonderPanel::showStages() {
    for (int index = 0; index < int(stages.size()); ++index) {
        const Stage& stage = stages[index];
        // With 1 built and 2 chosen, stage 0 is gold with a full crate, stages 1 and 2 are white
        // with a pale one, and stage 3 is dim without any.
        const bool hasCrate = index < built + chosen;
        stage.price->setColor(index < built ? Palette::GOLD : hasCrate ? WHITE : LATER_STAGE);
        if (index >= built)
            stage.crate->setOpacity(CHOSEN_CRATE_OPACITY);
        const float scale = hasCrate ? 1 : 0;
        // Crates at rest in the right state are left alone. One that still moves may just pass
        // through the right scale on its way to the other, so it is sent off again.
        if (stage.crate->getScale() != scale || stage.crate->hasActions())
            pop(*stage.crate, scale);
    }
}

void WonderPanel::showCost() {
    const Civilization& civilization = *gameClient->getShownCivilization();
    // An action card counts only for exactly this number of stages; for other numbers the player
    // pays without one.
    ActionCard* payingCard = chosen == Brain::STAGES_WITH_CARD
                                 ? civilization.getBestActionCard(Card::KIND_WONDER, Civilization::TO_BUILD)
                                 : nullptr;
    const int cost = civilization.getStagesCost(chosen, payingCard);
    price->setText(std::to_string(cost) + " *");
    // Cheaper means cheaper than without the card. Too few resources outrank that.
    const engine::Color affordable =
        cost < civilization.getStagesCost(chosen, nullptr) ? Palette::CHEAPER : WHITE;
    price->setColor(civilization.getResources() < cost ? Palette::TOO_DEAR : affordable);
    showAllowed(
        *build, CardMove::BuildStages,
        gameClient->getBrain()->canBuildWonderStages(gameClient->getActivePlayer(), payingCard, chosen));

    const int actionCount = civilization.getStagesCivilActionCost(chosen);
    // The number of children doubles as the number of actions shown, so this group may hold
    // nothing but these icons. If it is unchanged, they neither get rebuilt nor pop.
    if (actionCount == actions->getChildrenCount())
        return;
    actions->removeAllChildren();
    addRow(*actions, "civ/civil_action.png", actionCount, ACTION_STEP, ACTION);
    pop(*actions, 1);
}

float WonderPanel::sendCratesTo(BigSpriteCard& card) {
    // Another tap would change `chosen` and restart the crates that are on their way.
    fewer->setCallbacksEnabled(false);
    more->setCallbacksEnabled(false);
    int index = built;
    for (const Point target : card.getWonderPackagePoints(chosen, built)) {
        // As the card's children they leave with it, whenever the dialog is closed.
        engine::Sprite* crate = stages[index++].crate;
        // Comes before the flight, since moveTo counts in the space of the new parent; the target
        // is converted into it below.
        reparent(*crate, card, CRATE_ON_CARD_Z);
        crate->setScale(1);
        crate->runAction(
            engine::sequence(engine::fadeIn(CRATE_FILL_SECONDS),
                             engine::moveTo(CRATE_FLIGHT_SECONDS, card.convertToNodeSpace(target))));
    }
    // Comes to 0.9 seconds, with a short rest after the landing.
    return CRATE_FILL_SECONDS + CRATE_FLIGHT_SECONDS + CRATE_REST_SECONDS;
}

} // namespace zelvane::civ
