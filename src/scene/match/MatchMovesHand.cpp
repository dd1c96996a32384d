// Playing a card of the hand: what is asked, where it flies, and what follows.
#include "scene/match/MatchMoves.h"

#include "dialogs/fight/SelectPlayerTargetDialog.h"
#include "dialogs/move/CardConfirmDialog.h"
#include "dialogs/move/Grids.h"
#include "dialogs/move/HandDialog.h"
#include "framework/CivSoundManager.h"
#include "game/component/ActionCard.h"
#include "game/component/ActionCardFamilies.h"
#include "game/component/TypedCards.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "scene/match/CivGameScene.h"
#include "scene/match/MatchScreens.h"
#include "scene/match/Politics.h"
#include "scene/match/Table.h"
#include "tutorial/MatchWatcher.h"
#include "view/hud/GameGUI.h"
#include "view/kit/Pieces.h"
#include "view/map/Board.h"
#include "view/Screens.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// From the middle of the screen.
constexpr engine::Point FUTURE_EVENTS{-130, 30};

Brain::GovernmentChange getChange(bool revolution) {
    return revolution ? Brain::REVOLUTION : Brain::PEACEFUL_CHANGE;
}

// The tests run in order, so a card that belongs to several families gets the first match: wonders
// before buildings, buildings before upgrades. A card of none of these families refreshes the
// table without an effect on the map.
MapEffect getEffect(const Card& card) {
    if (isOneOf(card, CARDS_FOR_WONDERS))
        return MapEffect::WonderStage;
    if (isOneOf(card, CARDS_FOR_PRODUCTION) || isOneOf(card, CARDS_FOR_URBAN_BUILDINGS))
        return MapEffect::Built;
    return isOneOf(card, CARDS_FOR_UPGRADES) ? MapEffect::Upgraded : MapEffect::None;
}

} // namespace

// The kind of the card decides which part of the choice counts. The target matters only for
// aggressions, wars and pacts, the revolution flag only for governments and technologies, and the
// leader's ability is looked at only when none of those kinds, nor an action card, has matched.
// The casts check nothing at run time, so a kind must go on matching its class.
void MatchMoves::play(Card* card, PlayChoice choice, Done done) {
    // Wrapped before the branching, so each path below, however many dialogs it needs, ends in the
    // same call that tells the lessons.
    done = tellingLessons(Happening::CardPlayed, card->getCardId(), std::move(done));
    const int kind = card->getKind();
    if (kind == Card::KIND_ACTION)
        playActionCard(static_cast<ActionCard*>(card), done);
    else if (kind == Card::KIND_AGGRESSION || kind == Card::KIND_WAR || kind == Card::KIND_PACT)
        playAgainstRival(card, choice.target, done);
    else if (kind == Card::KIND_GOVERNMENT || card->isTechnologyCard())
        playTechnology(static_cast<TechCard*>(card), choice.revolution, done);
    else if (choice.leaderAbility)
        report(getRules().settleByExplorer(getPlayer(), card), done);
    else
        report(getRules().playCard(getPlayer(), card), done, getSound(*card));
}

void MatchMoves::playAgainstRival(Card* card, int target, const Done& done) {
    const bool isPact = card->getKind() == Card::KIND_PACT;
    // The rules are asked before the rival is chosen, so a card that can't be played is refused at
    // once and no picker opens for it.
    if (!(isPact ? getRules().canPlayPactCard(getPlayer(), card)
                 : getRules().canPlayAttackCard(getPlayer(), card)))
        return report(false, done);
    // The picker calls this after the method has returned. Capturing by value copies the Done
    // itself although the parameter is a reference, so nothing here depends on the caller's
    // object.
    const auto playAgainst = [=, this](int seat) {
        if (isPact)
            scene.getPolitics().playPactCard(card, seat, done);
        else
            scene.getPolitics().playAttackCard(card, seat, done);
    };
    // A seat that is already known skips the picker; only ASK opens it.
    if (target != PlayChoice::ASK)
        return playAgainst(target);
    Dialog* picker = SelectPlayerTargetDialog::create(getDialogs(), card, playAgainst);
    picker->setCallbackCancel(giveUp(done));
    picker->open();
}

// Here the technology is fixed and the paying card is the open question; playToDevelop goes the
// other way round. pay calls develop with the card that was chosen, or with null when the move is
// made without one.
void MatchMoves::playTechnology(TechCard* technology, bool revolution, const Done& done) {
    const auto develop = [=](ActionCard* paying) {
        // Must be tested before the kind: a government that is paid for with a card also goes
        // through playActionCard, with the government as the target of that card.
        if (paying)
            return getRules().playActionCard(getPlayer(), paying, technology, getChange(revolution));
        if (technology->getKind() == Card::KIND_GOVERNMENT)
            return getRules().playGovernmentCard(getPlayer(), technology, getChange(revolution), nullptr);
        return getRules().playCard(getPlayer(), technology);
    };
    // The candidate card is ignored. Whether the technology can be developed depends here on the
    // technology and the kind of change, so each card offered gets the same answer.
    const auto allows = [=](ActionCard*) {
        return getRules().canDevelopWithCard(getPlayer(), technology, getChange(revolution));
    };
    // The civilization must be allowed to pay by card for this kind of change, and the hand must
    // hold such a card. If either fails, no card is offered.
    const bool isCardOffered =
        Brain::allowsPayingCard(*getPlayer()->getCivilization(), getChange(revolution));
    pay(isCardOffered && getHand().hasCardsToInventTechnology(),
        {.purpose = HandPurpose::PayTechnology, .allows = allows}, develop, done,
        getSound(*technology, revolution));
}

// Action cards

void MatchMoves::playActionCard(ActionCard* card, const Done& done) {
    // Checked ahead of the families, so that a refused card opens no dialog. A card of none of the
    // four target families needs no further answer and is played at once.
    if (!getRules().canPlayActionCard(getPlayer(), card))
        report(false, done);
    else if (isOneOf(*card, CARDS_FOR_TECHNOLOGIES))
        playToDevelop(card, done);
    else if (isOneOf(*card, CARDS_FOR_PRODUCTION))
        playToBuild(card, Card::KIND_PRODUCTION, done);
    else if (isOneOf(*card, CARDS_FOR_URBAN_BUILDINGS))
        playToBuild(card, Card::KIND_URBAN, done);
    else if (isOneOf(*card, CARDS_FOR_UPGRADES))
        playToUpgrade(card, done);
    else
        report(getRules().playActionCard(getPlayer(), card), done, getSound(*card));
}

// Three links: choose a technology from the hand, confirm a civic that would be replaced, then let
// the rules play both cards together. Nothing is spent before the last one.
void MatchMoves::playToDevelop(ActionCard* card, const Done& done) {
    const auto chosen = [=, this](const std::vector<int>& cards, bool revolution) {
        // The dialog hands over card ids, of which the first is used; at() throws on an empty
        // list. The cast gives null both for an id that finds no card and for a card that isn't a
        // technology, and the chain then ends without a refusal being told.
        auto* technology = dynamic_cast<TechCard*>(getHand().getCardById(cards.at(0)));
        if (!technology)
            return done(false);
        const auto develop = [=, this] {
            report(getRules().playActionCard(getPlayer(), card, technology, getChange(revolution)), done,
                   getSound(*technology, revolution));
        };
        CardConfirmDialog::askToReplaceCivic(getDialogs(), technology, ifConfirmed(develop, done));
    };
    // Declining doesn't mean going on without a technology here. It ends the chain just as
    // dismissing does.
    chooseFromHand({.purpose = HandPurpose::ChooseTechnology,
                    .onChosen = chosen,
                    .onDeclined = giveUp(done),
                    .onDismissed = giveUp(done)});
}

// The kind limits the grid to production or urban buildings, and the card goes along so that the
// grid knows what is being played.
void MatchMoves::playToBuild(ActionCard* card, int kind, const Done& done) {
    const auto build = [=, this](TechCard* building) {
        report(getRules().playActionCard(getPlayer(), card, building), done);
    };
    Grids::chooseBuilding(getDialogs(), kind, card, build, giveUp(done));
}

// Two grids follow each other, first the building to upgrade, then what it becomes. The rules get
// the source and only the era of the target: a target of era 2 is passed on as 2. Cancelling
// either grid ends the whole chain.
void MatchMoves::playToUpgrade(ActionCard* card, const Done& done) {
    const auto chooseTarget = [=, this](TechCard* source) {
        const auto upgrade = [=, this](TechCard* target) {
            report(getRules().playUpgradeCard(getPlayer(), card, source, target->getEra()), done);
        };
        Grids::chooseUpgradeTarget(getDialogs(), source, card, upgrade, giveUp(done));
    };
    Grids::chooseUpgradeSource(getDialogs(), chooseTarget, giveUp(done));
}

// What is heard and seen of a played card

MatchMoves::Sound MatchMoves::getSound(const Card& card, bool revolution) {
    // Returns the function without calling it. The revolution flag counts for governments only,
    // and kinds without a case, such as pacts and events, give null, which is also the default of
    // report.
    switch (card.getKind()) {
    case Card::KIND_PRODUCTION:
    case Card::KIND_URBAN:
        return CivSoundManager::playPlayTech;
    case Card::KIND_MILITARY:
        return CivSoundManager::playPlayTechMilitary;
    case Card::KIND_CIVIC:
        return CivSoundManager::playPlayCivic;
    case Card::KIND_GOVERNMENT:
        return revolution ? CivSoundManager::playGovernmentRevolution
                          : CivSoundManager::playGovernmentNoRevolution;
    case Card::KIND_LEADER:
        return CivSoundManager::playNewLeader;
    case Card::KIND_TACTIC:
        return CivSoundManager::playPlayTactic;
    case Card::KIND_ACTION:
        return isOneOf(card, CARDS_FOR_POPULATION) ? CivSoundManager::playFreeWorker
                                                   : CivSoundManager::playPlaySimpleYellowCard;
    default:
        return nullptr;
    }
}

engine::Point MatchMoves::getDestination(const Card* card) const {
    // Has to come before the switch, because a colony can lie in two places: one the player
    // already owns flies to the city button, while one that isn't settled goes to the future
    // events with the event cards.
    const bool isSettled = std::ranges::count(getPlayer()->getCivilization()->getColonies(), card) > 0;
    // Both are found in the overview of the city.
    if (isSettled || card->getKind() == Card::KIND_CIVIC)
        return GameGUI::getButtonPos(Panel::City);
    switch (card->getKind()) {
    case Card::KIND_LEADER:
        return GameGUI::getLeaderPos();
    case Card::KIND_GOVERNMENT:
        return GameGUI::getGovernmentPos();
    case Card::KIND_PACT:
        return GameGUI::getPactPos();
    case Card::KIND_TACTIC:
        return GameGUI::getTacticPos();
    case Card::KIND_ACTION:
        return GameGUI::getStatPos(static_cast<const ActionCard*>(card)->getStatId());
    case Card::KIND_PRODUCTION:
    case Card::KIND_URBAN:
    case Card::KIND_MILITARY:
    case Card::KIND_WONDER:
        return scene.getTable().getBoard().getCardPosition(card->getType());
    case Card::KIND_EVENT:
    case Card::KIND_COLONY:
        return onScreen(Anchor::CENTER, FUTURE_EVENTS);
    // Aggressions and wars, for example, have no place of their own and get a default Point.
    default:
        return {};
    }
}

// A settled card or a pact leaves the rest to the politics and returns early, so a colony settled
// by the leader's ability is never announced to the board as a dropped event.
void MatchMoves::finishPlaying(Card* card, PlayChoice choice) {
    const int kind = card->getKind();
    if (choice.leaderAbility || kind == Card::KIND_PACT)
        return scene.getPolitics().refreshAndEnd();
    // The board hears of the dropped card before the table is refreshed.
    if (kind == Card::KIND_EVENT || kind == Card::KIND_COLONY)
        scene.getTable().getBoard().eventDropped(card);
    scene.refreshTable(getEffect(*card), nullptr);
}

} // namespace zelvane::civ
