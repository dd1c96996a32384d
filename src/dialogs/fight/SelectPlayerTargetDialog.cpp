/*
 * Lines up the rivals of the player on turn in a centred row, each with a ring to tap, a portrait,
 * a name and the price as a row of markers. For an attack, each rival's defence and the player's
 * own attack strength are added; a pact has neither and gets a lower panel. isAttack makes this
 * choice throughout, from the frame to the single rival. A tap passes the seat on to the chosen
 * callback through decide.
 */
#include "dialogs/fight/SelectPlayerTargetDialog.h"

#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "framework/TapHandler.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/rules/AttackPrice.h"
#include "game/rules/Brain.h"
#include "view/hud/StatFigures.h"
#include "view/kit/Backdrops.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"
#include "view/pictures/PlayerAvatar.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

// A rival, from the portrait
constexpr float RIVAL_STEP = 165;
constexpr float RIVAL_Y = 28;
// Lower than for an attack, as no strength follows below the name.
constexpr float PARTNER_Y = -22;
constexpr Place RING{.scale = 1.4f};
constexpr Place PORTRAIT{.scale = 0.91f};
constexpr Place PRICE{.at = {0, 92}, .scale = 0.85f};
constexpr engine::Point MARKER_STEP{20, 0};
constexpr Place NAME{.at = {0, -84}, .scale = 0.85f};
constexpr Place STRENGTH{.at = {0, -121}, .scale = 0.9f};

constexpr Place LINE{.at = {0, -124}};
constexpr float LINE_LENGTH = 1.9f;
constexpr Place OWN_PORTRAIT{.at = {-40, -156}, .scale = 0.36f};
constexpr Place OWN_STRENGTH{.at = {-6, -156}, .scale = 0.9f, .anchor = Anchor::LEFT};

// Whatever isn't a pact is treated as an attack, so callers should pass no other kinds of cards.
bool isAttack(const Card& card) {
    return card.getKind() != Card::KIND_PACT;
}

// A free function, because the constructor needs the frame for its base class before the dialog's
// own members are set. For the same reason it gets the card as an argument, which must not be
// null.
PanelDialog::Frame getFrame(const Card& card) {
    constexpr auto RIBBON = PanelDialog::Ribbon::Wide;
    if (!isAttack(card))
        return {.title = __("SELECT_TARGET_PACT"),
                .scale = {1.1f, 0.85f},
                .ribbon = RIBBON,
                .ribbonY = 144,
                .closeButton = {294, 144}};
    return {.title = __(card.getKind() == Card::KIND_WAR ? "SELECT_TARGET_WAR" : "SELECT_TARGET_AGGRESION"),
            .scale = {1.1f, 1.08f},
            .ribbon = RIBBON,
            .ribbonY = 187,
            .closeButton = {294, 187}};
}

int getOwnSeat() {
    return gameClient->getMatch()->getCurrentPlayerPos();
}

} // namespace

SelectPlayerTargetDialog::SelectPlayerTargetDialog(DialogManager* dialogManager, const Card* card,
                                                   Chosen chosen)
    : PanelDialog(dialogManager, getFrame(*card)), card(card), chosen(std::move(chosen)) {}

bool SelectPlayerTargetDialog::init() {
    if (!PanelDialog::init())
        return false;
    const int rivals = gameClient->getPlayersCount() - 1;
    // The columns skip the player's own seat: in seat 1 of four players, columns 0, 1 and 2 stand
    // for seats 0, 2 and 3. Subtracting half of the last column centres the row, here at -165, 0
    // and 165.
    for (int column = 0; column < rivals; ++column)
        addRival(column < getOwnSeat() ? column : column + 1, (column - (rivals - 1) / 2.0f) * RIVAL_STEP);
    if (isAttack(*card))
        addOwnStrength();
    return true;
}

void SelectPlayerTargetDialog::addRival(int seat, float x) {
    const Player* player = gameClient->getMatch()->getPlayer(seat);
    engine::Node& rival = *addGroup(getContent(), {.at = {x, isAttack(*card) ? RIVAL_Y : PARTNER_Y}});
    auto* ring = put(rival, engine::Button::create("civ/ring.png", "civ/ring_hover_strong.png"), RING);
    ring->setName(NodeName::target(seat));
    ring->setTouchHandler(onTap([this, seat](engine::Node*) {
        CivSoundManager::playClick();
        decide([this, seat] { chosen(seat); });
    }));
    put(rival, PlayerAvatar::create(player), PORTRAIT);
    // Leaves a gap of 20 between neighbouring names, so a name gets 145 at most.
    shrinkToWidth(*addText(rival, TextStat::getName(*player), NAME), RIVAL_STEP - MARKER_STEP.x);

    const int price =
        isAttack(*card) ? getAttackPrice(*card, *player->getCivilization()) : Brain::ACTIONS_PER_CARD;
    // A price below zero shows no markers, like a price of zero.
    for (engine::Node* marker :
         addRow(rival, "civ/military_action.png", std::max(price, 0), MARKER_STEP, PRICE))
        marker->setName(NodeName::PRICE_MARKER);
    if (!isAttack(*card))
        return;
    // Asked for with the attacker's seat, since the defence may depend on who attacks.
    const int defence = player->getCivilization()->getDefendStrength(getOwnSeat());
    engine::Label* strength = addNumber(rival, TextStat::describe(defence, Stat::ATTACK), STRENGTH);
    if (canWithstand(seat, getOwnSeat()))
        strength->setColor(Palette::TOO_DEAR);
}

void SelectPlayerTargetDialog::addOwnStrength() {
    addLine(getContent(), LINE_LENGTH, LINE);
    put(getContent(), PlayerAvatar::create(gameClient->getMatch()->getCurrentPlayer()), OWN_PORTRAIT);
    addNumber(getContent(), describeAttackStrength(getOwnSeat()), OWN_STRENGTH);
}

} // namespace zelvane::civ
