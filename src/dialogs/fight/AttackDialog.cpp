/*
 * Runs the dialog for a war or an attack from its announcement to its result, with one class for
 * all stages. The factory functions choose the stage through `type`, the recorded `action` if
 * there is one, and an `answer` if the player has something to decide. Pickers write the chosen
 * units and cards into `stake`, from which getForces() derives the figures. Confirming passes
 * `stake` to the answer, or merely closes the dialog when there is none.
 */
#include "dialogs/fight/AttackDialog.h"

#include "dialogs/fight/LootDrawer.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/move/HandDialog.h"
#include "dialogs/picker/SacrificeDialog.h"
#include "framework/CivSoundManager.h"
#include "framework/ScreenScale.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

namespace zelvane::civ {

using enum StrengthTable::Side;

namespace {

// For each half of the exchange: once to leave and once to return.
constexpr float RELOAD_SECONDS = 0.2f;

} // namespace

// Coming and going

AttackDialog* AttackDialog::createForDeclareWar(DialogManager* dialogManager, Fight war, Answer answer) {
    return engine::createNode<AttackDialog>(dialogManager, DECLARE_WAR, war, nullptr, std::move(answer));
}

// With neither an action nor an answer this is a mere notice, and confirming closes it.
AttackDialog* AttackDialog::createForDeclaredWar(DialogManager* dialogManager, Fight war) {
    return engine::createNode<AttackDialog>(dialogManager, WAR_DECLARED, war, nullptr, nullptr);
}

AttackDialog* AttackDialog::createForAttack(DialogManager* dialogManager, Fight fight, Answer answer) {
    return engine::createNode<AttackDialog>(dialogManager, ATTACK, fight, nullptr, std::move(answer));
}

// Shares its type with createForAttack(), but the action makes getForces() show the attacker's
// recorded figures, and without an answer there is nothing to decide.
AttackDialog* AttackDialog::createForAttackUnderWay(DialogManager* dialogManager, PendingAction* attack) {
    return engine::createNode<AttackDialog>(dialogManager, ATTACK, Fight::of(*attack), attack, nullptr);
}

AttackDialog* AttackDialog::createForDefense(DialogManager* dialogManager, PendingAction* attack,
                                             HandSprite& hand, Answer answer) {
    auto* dialog = engine::createNode<AttackDialog>(dialogManager, DEFENCE, Fight::of(*attack), attack,
                                                    std::move(answer));
    // The constructor does not take the hand, so it is set afterwards. The other factories leave
    // it out, which is why chooseDefenceCards() is for this kind of dialog alone.
    dialog->hand = &hand;
    return dialog;
}

// A result needs its action: getForces() and getWinner() read it without a check for this type.
AttackDialog* AttackDialog::createForInfo(DialogManager* dialogManager, PendingAction* outcome) {
    return engine::createNode<AttackDialog>(dialogManager, RESULT, Fight::of(*outcome), outcome, nullptr);
}

AttackDialog::AttackDialog(DialogManager* dialogManager, AttackType type, Fight fight, PendingAction* action,
                           Answer answer)
    : PanelDialog(dialogManager, getFrame(type, fight, action)), type(type), fight(fight), action(action),
      answer(std::move(answer)) {}

AttackDialog::~AttackDialog() = default;

bool AttackDialog::init() {
    if (!PanelDialog::init())
        return false;
    addView();
    return true;
}

// Swaps in another action while the dialog is moved up by the height of the screen, so the
// rebuilding is not seen. `shown` runs once it is back, after about 0.4 seconds. `type` stays as
// it was, so the new action must suit it.
void AttackDialog::reload(PendingAction* other, std::function<void()> shown) {
    // The reference held by `next` keeps the action alive until the exchange runs. The order
    // matters, as the fight is read from the new action, and the title from both.
    const auto exchange = [this, next = engine::RefPtr(other)] {
        action = next;
        fight = Fight::of(*action);
        setTitle(getFrame(type, fight, action.get()).title);
        addView();
        if (loot)
            loot->slideOut();
    };
    runAction(engine::sequence(engine::moveTo(RELOAD_SECONDS, {0, getRealVisibleSize().height}),
                               engine::call(exchange), engine::moveTo(RELOAD_SECONDS, {}),
                               engine::call(std::move(shown))));
}

void AttackDialog::onShowStart() {
    PanelDialog::onShowStart();
    if (loot)
        loot->slideOut();
}

void AttackDialog::onCloseStart() {
    PanelDialog::onCloseStart();
    if (loot)
        loot->slideIn();
}

// The figures

AttackDialog::Forces AttackDialog::getForces(Side side) const {
    // Once there is an action, its recorded figures count for the attacker, and not the present
    // state of the civilization or `stake`.
    if (side == ATTACKER && action)
        return {action->getAggressorAttack(), action->getAggressorSacrificed()};
    if (type == RESULT)
        return {action->getDefenderAttack(), action->getDefenderSacrificed(), action->getDefenderDefences()};
    // Without an action the attack is still being put together, so the strength is live and the
    // sacrifice comes from `stake`.
    if (side == ATTACKER) {
        const Civilization& attacker = *gameClient->getCivilization(fight.attacker);
        return {attacker.getAttackStrength(fight.defender), attacker.getSacrificedAttack(stake.units, true)};
    }
    const Civilization& defender = *gameClient->getCivilization(fight.defender);
    // Outside a defence `stake` belongs to the attacker, so the defender gets the bare strength.
    if (type != DEFENCE)
        return {defender.getDefendStrength(fight.attacker)};
    return {defender.getDefendStrength(fight.attacker), defender.getSacrificedAttack(stake.units, true),
            defender.getSacrificedCardDefences(stake.defenceCards)};
}

// The civilization whose units and cards `stake` refers to: the defender's when defending,
// otherwise the attacker's.
Civilization& AttackDialog::getCivilization() const {
    return *gameClient->getCivilization(type == DEFENCE ? fight.defender : fight.attacker);
}

bool AttackDialog::isCanceled() const {
    return action && (action->getResponse() == PendingAction::AGGRESSION_CANCELED ||
                      action->getResponse() == PendingAction::WAR_CANCELED);
}

std::optional<AttackDialog::Side> AttackDialog::getWinner() const {
    // The type is tested first because other dialogs may have no action. A canceled fight and a
    // tied war have no winner.
    if (type != RESULT || isCanceled() || action->getResponse() == PendingAction::WAR_TIED)
        return std::nullopt;
    // The owner of the action is the attacker, so any other winner is taken for the defender.
    return action->getWinnerId() == action->getOwner() ? ATTACKER : DEFENDER;
}

bool AttackDialog::canStart() {
    const Match& match = *gameClient->getMatch();
    return gameClient->isShownSeatOnTurn() && !match.getWorld()->getPendingAction() &&
           match.getPhase() == Match::POLITICAL_PHASE;
}

// What the player does

const char* AttackDialog::findObstacleToSacrifice() const {
    // Returns the key of the text that tells why not, or null if units can be sacrificed. The last
    // era is tested first, so its text wins even when there are no units either.
    if (gameClient->getMatch()->getWorld()->isLastEraOver())
        return "CANT_SACRIFCE_IN_LAST_AGE";
    return getCivilization().getUnitsNumber() > 0 ? nullptr : "NO_UNITS_TO_SACRIFICE";
}

void AttackDialog::chooseUnits() {
    CivSoundManager::playClick();
    if (const char* obstacle = findObstacleToSacrifice())
        return CivAlertDialog::create(getDialogManager(), {.text = __(obstacle)})->open();
    // The picker's answer holds a reference to this dialog, so the dialog still exists when the
    // choice arrives. The new choice replaces the old one as a whole.
    const auto chosen = [self = engine::RefPtr(this)](const SacrificeDialog::Units& units) {
        self->stake.units = units;
        self->refreshTable();
    };
    SacrificeDialog::create(getDialogManager(), stake.units, chosen)->open();
}

void AttackDialog::chooseDefenceCards() {
    CivSoundManager::playClick();
    if (!getCivilization().getMilitaryHand()->hasDefenseCards())
        return CivAlertDialog::create(getDialogManager(), {.text = __("NO_DEFENCE_CARDS_TO_PLAY")})->open();
    const auto chosen = [self = engine::RefPtr(this)](const std::vector<int>& cards, bool) {
        self->stake.defenceCards = cards;
        self->refreshTable();
    };
    HandDialog::create(
        getDialogManager(), *hand,
        {.purpose = HandPurpose::Defend, .preselected = stake.defenceCards, .onChosen = chosen})
        ->open();
}

// The sound is for an attack that can begin now; canStart() is false while another action is
// pending. A defender who gives in although holding was possible is asked first, and the dialog is
// confirmed on a yes.
void AttackDialog::onOkTapped() {
    if (type == ATTACK && canStart())
        CivSoundManager::playAttack();
    if (type != DEFENCE || !givesInNeedlessly())
        return confirm();
    CivConfirmDialog::create(
        getDialogManager(),
        {.text = __("DONT_WANT_TO_DEFEND"), .onYes = [self = engine::RefPtr(this)] { self->confirm(); }})
        ->open();
}

/// The defender is losing, but would hold with all units and all cards.
bool AttackDialog::givesInNeedlessly() const {
    Civilization& defender = getCivilization();
    const Forces chosen = getForces(DEFENDER);
    // Starts from the same strength and adds the most that units and cards could give. Cards are
    // left out in a war, and units when there is an obstacle to sacrificing them.
    Forces best{chosen.strength};
    if (!findObstacleToSacrifice())
        best.sacrificed = defender.getSacrificedAttack(defender.getUnitsIds(), true);
    if (!fight.isWar())
        best.defences = defender.getMilitaryHand()->getSumDefencesBonuses(&defender);
    const int attack = getForces(ATTACKER).getSum();
    // Equal sums count as holding. Against an attack of 12, a chosen sum of 8 with a best of 13
    // leads to the question; with a best of 11 the fight is lost anyway, and a chosen 12 already
    // holds, so neither asks.
    return chosen.getSum() < attack && best.getSum() >= attack;
}

// `stake` is read when the decision is carried out, not copied here.
void AttackDialog::confirm() {
    if (answer)
        decide([this] { answer(stake); });
    else
        close();
}

} // namespace zelvane::civ
