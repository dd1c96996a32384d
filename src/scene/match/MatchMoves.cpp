// What all moves share, and the moves in the card row and the city.
#include "scene/match/MatchMoves.h"

#include "dialogs/card/ShownTechnology.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/move/AddFreeWorkerConfirm.h"
#include "dialogs/move/CardConfirmDialog.h"
#include "dialogs/move/Grids.h"
#include "dialogs/move/HandDialog.h"
#include "framework/CivSoundManager.h"
#include "game/component/ActionCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/Table.h"
#include "tutorial/MatchWatcher.h"

namespace zelvane::civ {

namespace {

bool isUnit(const Card* technology) {
    return technology->getKind() == Card::KIND_MILITARY;
}

/// The eras after that of the technology in which the civilization knows its type.
std::vector<int> getLaterEras(const Civilization& civilization, const Card* technology) {
    // Types are compared within one branch only: a unit against known military technologies,
    // anything else against known buildings.
    const int type = technology->getType();
    std::vector<int> eras;
    for (const CivTechCard* known : isUnit(technology) ? civilization.getMilitaryTechsByType(type, false)
                                                       : civilization.getBuildingsTechsByType(type, false)) {
        // Strictly later, so the technology itself never counts. For one of era 1, with its type
        // known in eras 0, 1 and 3, the result is just 3.
        if (known->getCard()->getEra() > technology->getEra())
            eras.push_back(known->getCard()->getEra());
    }
    return eras;
}

} // namespace

Brain& MatchMoves::getRules() {
    return *gameClient->getBrain();
}

// Looked up at each call instead of being kept, so a step that runs after a dialog gets the player
// who is on turn by then.
Player* MatchMoves::getPlayer() {
    return gameClient->getMatch()->getCurrentPlayer();
}

Hand& MatchMoves::getHand() {
    return *getPlayer()->getCivilization()->getCivilHand();
}

DialogManager* MatchMoves::getDialogs() const {
    return scene.getDialogManager();
}

// The links of a chain

void MatchMoves::report(bool isMade, const Done& done, Sound sound) {
    // The common last link: done hears the outcome in both cases, after the alert or the sound. A
    // move made without a sound given stays silent.
    if (!isMade)
        CivAlertDialog::showRefusal(getDialogs());
    else if (sound)
        sound();
    done(isMade);
}

// Backing out is not a refusal, so done hears false without the alert that report() would show.
std::function<void()> MatchMoves::giveUp(const Done& done) {
    return [done] { done(false); };
}

// Exactly one branch runs. After a yes, next takes over the duty to call done, so it has to end in
// report(), giveUp() or the like.
std::function<void(bool)> MatchMoves::ifConfirmed(std::function<void()> next, const Done& done) {
    return [next = std::move(next), done](bool yes) { yes ? next() : done(false); };
}

// Wraps done so that the lessons hear of the move before the caller does, and hear nothing of one
// that was refused or given up.
PlayerMoves::Done MatchMoves::tellingLessons(Happening happening, int subject, Done done) {
    return [=, this](bool isMade) {
        if (isMade)
            scene.getLessons().happened(happening, subject);
        done(isMade);
    };
}

// Makes a move that an action card may pay for. Without such a card in the hand it is made at once
// with null, which stands for paying without a card. Otherwise the hand opens, and there are three
// ways on: a chosen card pays, declining makes the move without one, and dismissing gives the move
// up.
void MatchMoves::pay(bool hasPayingCard, HandRequest request, PaidMove move, const Done& done, Sound sound) {
    // Copies what it needs, since the dialog calls it after pay() has returned. The cast is
    // unchecked, so the hand must offer only action cards for these purposes.
    const auto make = [=, this](Card* paying) {
        report(move(static_cast<ActionCard*>(paying)), done, sound);
    };
    if (!hasPayingCard)
        return make(nullptr);
    // Asked of the card that would be proposed, so that a move the rules forbid is refused before
    // the hand opens.
    if (!request.allows(HandDialog::findPayingCard(request)))
        return report(false, done);
    request.onChosen = [make](const std::vector<int>& cards, bool) {
        make(getHand().getCardById(cards.at(0)));
    };
    request.onDeclined = [make] { make(nullptr); };
    request.onDismissed = giveUp(done);
    chooseFromHand(std::move(request));
}

void MatchMoves::chooseFromHand(HandRequest request) {
    HandDialog::create(getDialogs(), scene.getTable().getHand(), std::move(request))->open();
}

// The card row

void MatchMoves::take(Card* card, Done done) {
    // Checked before the question, so that nobody confirms a move that is then refused.
    if (!getRules().canTakeCard(getPlayer(), card))
        return report(false, done);
    const Sound sound = card->getKind() == Card::KIND_WONDER ? CivSoundManager::playPlayWonder
                                                             : CivSoundManager::playCardDraw;
    const auto takeNow = [=, this] { report(getRules().takeCard(getPlayer(), card), done, sound); };
    CardConfirmDialog::askToReplaceCivic(getDialogs(), card, ifConfirmed(takeNow, done));
}

// The city

void MatchMoves::addWorker(Done done) {
    if (!getRules().canAddFreeWorker(getPlayer()))
        return report(false, done);
    // Has to come before buy is created, because buy copies done. The other way round, a purchase
    // would never reach the lessons.
    done = tellingLessons(Happening::WorkerBought, 0, std::move(done));
    const auto buy = [=, this] {
        pay(
            getHand().hasCardsToIncreasePopulation(), {.purpose = HandPurpose::PayWorker},
            [](ActionCard* paying) { return getRules().addFreeWorker(getPlayer(), paying); }, done,
            CivSoundManager::playFreeWorker);
    };
    AddFreeWorkerConfirm::create(getDialogs(), ifConfirmed(buy, done))->open();
}

void MatchMoves::useMarshal(Done done) {
    if (!getRules().canUseMarshal(getPlayer()))
        return report(false, done);
    const auto train = [=, this](TechCard* unit) { report(getRules().useMarshal(getPlayer(), unit), done); };
    Grids::chooseUnit(getDialogs(), train, giveUp(done));
}

void MatchMoves::build(TechCard* technology, Done done) {
    // Units skip pay(): no action card is offered for them, and the rules alone decide.
    if (isUnit(technology))
        return report(getRules().addUnit(getPlayer(), technology), done);
    const bool isUrban = technology->getKind() == Card::KIND_URBAN;
    // Whatever is neither a unit nor urban is treated as a production building, for the hand check
    // as well as for the purpose.
    pay(
        isUrban ? getHand().hasCardsToBuildUrbanBuilding() : getHand().hasCardsToBuildProductionBuilding(),
        {.purpose = isUrban ? HandPurpose::PayUrbanBuilding : HandPurpose::PayProductionBuilding,
         .allows =
             [=](ActionCard* paying) { return getRules().canAddBuilding(getPlayer(), paying, technology); }},
        [=](ActionCard* paying) { return getRules().addBuilding(getPlayer(), paying, technology); }, done);
}

void MatchMoves::upgrade(TechCard* technology, Done done) {
    // The number of later eras decides: none ends the move, one is taken without asking, and
    // several open a choice. For a building of era 0 whose type is known in eras 1 and 2, era 1 is
    // checked first; if even that is out of reach, no choice opens.
    const std::vector<int> eras = getLaterEras(*getPlayer()->getCivilization(), technology);
    if (eras.empty()) {
        CivAlertDialog::create(getDialogs(), {.title = __("ERROR"), .text = __("NO_BUILDING_TO_UPGRADE")})
            ->open();
        // Calls done directly, as report() would put its general refusal on top of the alert
        // above.
        return done(false);
    }
    if (eras.size() == 1)
        return upgradeTo(technology, eras.front(), done);
    // The nearest era is the cheapest.
    if (!canUpgradeShown(technology, std::ranges::min(eras)))
        return report(false, done);
    // The prices count on the card that will be proposed afterwards.
    const ActionCard* paying =
        getPlayer()->getCivilization()->getBestActionCard(technology->getKind(), Civilization::TO_UPGRADE);
    Grids::chooseUpgradeTarget(
        getDialogs(), technology, paying,
        [=, this](TechCard* target) { upgradeTo(technology, target->getEra(), done); }, giveUp(done));
}

void MatchMoves::upgradeTo(TechCard* technology, int era, const Done& done) {
    // The target is given by its era alone, since the type stays that of the technology. Units are
    // upgraded without a card here, too.
    if (isUnit(technology))
        return report(getRules().upgradeUnit(getPlayer(), technology, era), done);
    pay(
        getHand().hasCardsToUpgradeBuilding(),
        {.purpose = HandPurpose::PayUpgrade,
         .allows =
             [=](ActionCard* paying) {
                 return getRules().canUpgradeBuilding(getPlayer(), paying, technology, era);
             }},
        [=](ActionCard* paying) { return getRules().upgradeBuilding(getPlayer(), paying, technology, era); },
        done);
}

void MatchMoves::destroy(TechCard* technology, Done done) {
    report(isUnit(technology) ? getRules().destroyUnit(getPlayer(), technology)
                              : getRules().destroyBuilding(getPlayer(), technology),
           done);
}

void MatchMoves::buildStages(int stages, Done done) {
    // Shared by both ways below, so that the check and the move get the same number of stages.
    // Null for the card means building without one.
    const auto allows = [=](ActionCard* paying) {
        return getRules().canBuildWonderStages(getPlayer(), paying, stages);
    };
    const auto build = [=](ActionCard* paying) {
        return getRules().buildWonderStages(getPlayer(), paying, stages);
    };
    // Only this number of stages can be paid with a card. Any other number is checked without one
    // and then has to be confirmed.
    if (stages == Brain::STAGES_WITH_CARD)
        return pay(getHand().hasCardsToBuildWonderStage(),
                   {.purpose = HandPurpose::PayWonderStages, .allows = allows}, build, done);
    if (!allows(nullptr))
        return report(false, done);
    CardConfirmDialog::askToBuildWithoutCard(getDialogs(),
                                             ifConfirmed([=, this] { report(build(nullptr), done); }, done));
}

// Pacts

void MatchMoves::cancelPact(Done done) {
    // Asks nothing beforehand, so a caller that wants a confirmation has to get it first.
    report(getRules().cancelPactCard(getPlayer()), done, CivSoundManager::playCancelPact);
}

void MatchMoves::exchangeGoods(Done done) {
    report(getRules().switchResFood(gameClient->getActivePlayer()), done);
}

} // namespace zelvane::civ
