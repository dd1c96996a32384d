// What the dialog of a fight shows, from the title to the loot.
#include "dialogs/fight/AttackDialog.h"

#include "dialogs/card/CardDialogNext.h"
#include "dialogs/fight/LootDrawer.h"
#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/world/PendingAction.h"
#include "view/kit/Buttons.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"
#include "view/pictures/PlayerAvatar.h"

#include <algorithm>

namespace zelvane::civ {

using enum StrengthTable::Side;
using enum StrengthTable::Row;

namespace {

struct Outcome {
    int response;
    const char* title;
};
// Searched by response in getOutcomeTitle. A response without an entry here gets the general title
// for a result.
constexpr Outcome OUTCOMES[] = {
    {PendingAction::AGGRESSION_WON, "AGGRESSION_WON"},
    {PendingAction::AGGRESSION_DEFENDED, "AGGRESSION_LOST"},
    {PendingAction::AGGRESSION_CANCELED, "AGGRESSION_CANCELED"},
    {PendingAction::WAR_WON, "WAR_WON"},
    {PendingAction::WAR_LOST, "WAR_LOST"},
    {PendingAction::WAR_TIED, "WAR_DRAW"},
    {PendingAction::WAR_CANCELED, "WAR_CANCELED"},
};

/// A declaration has a single row, and a lower panel.
struct Heights {
    float leatherScale;
    // The close button sits at this height too.
    float ribbon;
    /// Of portraits and table together.
    float shift;
    float buttons;
};
constexpr Heights FULL{1.25f, 215, 0, -210};
// Ribbon and buttons each move 44 towards the middle: from 215 down to 171, and from -210 up to
// -166.
constexpr Heights LOW{1, 171, -65, -166};
constexpr float LEATHER_WIDTH_SCALE = 1.25f;
constexpr float CLOSE_X = 332;
constexpr float BUTTON_X = 160;
constexpr Place COUNTER{.at = {-298, 196}, .scale = 0.8f};
/// The panel makes so much room for the loot.
constexpr float ROOM_FOR_LOOT = 44;

// The z keeps the portrait in front of the winner's glow, which is added after it at the same
// point.
constexpr Place PORTRAIT{.at = {0, 112}, .scale = 0.9f, .z = 1};
constexpr engine::Point GLOW_SCALE{1.25f, 2};
constexpr Place VERSUS{.at = {47, 96}, .scale = 1.3f};
constexpr Place CARD_NAME{.at = {47, 138}, .scale = 0.9f, .color = Palette::GOLD, .wrapAt = 130};
constexpr float CARD_NAME_WIDTH = 120;
constexpr Place CARD{.at = {-240, 105}};
// Measured on the card's picture, because the button becomes a child of it.
constexpr Place LOUPE{.at = {8, 88}, .scale = 0.55f};
constexpr float STAKE_BUTTON_SCALE = 0.55f;
/// From the column of the side that chooses.
constexpr float STAKE_BUTTON_X = 105;
constexpr float ICON_SCALE = 1.35f;

// A response that isn't in OUTCOMES still gets a title, which tells a war from an aggression but
// not who has won.
const char* getOutcomeTitle(const Fight& fight, int response) {
    const auto outcome = std::ranges::find(OUTCOMES, response, &Outcome::response);
    if (outcome != std::end(OUTCOMES))
        return outcome->title;
    return fight.isWar() ? "WAR_RESULT" : "AGGRESSION_RESULT";
}

} // namespace

// Static, so it can draw on nothing but its arguments and canStart, and not on the members of a
// dialog. The action may be null except for a result, whose title depends on the response.
PanelDialog::Frame AttackDialog::getFrame(AttackType type, const Fight& fight, const PendingAction* action) {
    const auto frame = [](const char* title, const Heights& heights = FULL) {
        return Frame{.title = __(title),
                     .scale = {LEATHER_WIDTH_SCALE, heights.leatherScale},
                     .ribbon = Ribbon::Wide,
                     .ribbonY = heights.ribbon,
                     .closeButton = {CLOSE_X, heights.ribbon}};
    };
    switch (type) {
    case DECLARE_WAR:
        return frame("DECLARE_WAR", LOW);
    case WAR_DECLARED:
        return frame("WAR_DECLARED", LOW);
    case ATTACK:
        // The same type serves an attack that can still be called off and one that is merely
        // looked at. canStart tells them apart here, and in addView and addButtons as well, so
        // title and buttons agree.
        if (canStart())
            return frame(fight.isWar() ? "START_WAR" : "START_AGGRESION");
        return frame(fight.isWar() ? "WAR_STARTED" : "AGGRESION_STARTED");
    case DEFENCE:
        return frame(fight.isWar() ? "DEFEND_WAR" : "DEFEND_AGGRESION");
    default:
        return frame(getOutcomeTitle(fight, action->getResponse()));
    }
}

// Builds everything anew from the current type, fight and action. The table comes first, because
// portraits, card and stake buttons are placed on it. The loot isn't part of the view: it is a
// child of the dialog itself, and addLoot replaces it separately.
void AttackDialog::addView() {
    if (view)
        view->removeFromParent();
    view = addGroup(getContent());
    addTable();
    addOpponents();
    if (type == DEFENCE || (type == ATTACK && canStart()))
        addStakeButtons();
    addButtons();
    addLoot();
}

// The label hangs on the content and not on the view, so it stays when addView throws the view
// away.
void AttackDialog::showCounter(int number, int total) {
    addNumber(getContent(), std::to_string(number) + "/" + std::to_string(total), COUNTER);
}

// Above the table

void AttackDialog::addOpponents() {
    for (const Side side : {ATTACKER, DEFENDER}) {
        const Player* player =
            gameClient->getMatch()->getPlayer(side == ATTACKER ? fight.attacker : fight.defender);
        const Place place = PORTRAIT.movedBy({StrengthTable::COLUMNS[side], 0});
        put(*table, PlayerAvatar::create(player), place);
        // getWinner is empty without a winner, and an empty optional equals neither side, so then
        // nobody gets the glow.
        if (getWinner() == side)
            addPicture(*table, "civ/selected_bg.png", {.at = place.at})->setScale(GLOW_SCALE.x, GLOW_SCALE.y);
    }
    addText(*table, __("VS"), VERSUS);
    addCard();
}

void AttackDialog::addCard() {
    // Each war has a picture of its own, found by its card id, while the aggressions share one.
    const std::string file =
        fight.isWar() ? "civ/war_" + std::to_string(fight.card->getCardId()) + ".png" : "civ/aggression.png";
    engine::Sprite* picture = addPicture(*table, file, CARD);
    shrinkToWidth(*addText(*table, fight.card->getName(), CARD_NAME), CARD_NAME_WIDTH);
    // The captured picture outlives the button that uses it, since the button is its child. Its
    // place is worked out at the tap and not now, because the panel may have been shifted for the
    // loot by then.
    const auto look = [this, picture] {
        CivSoundManager::playClick();
        CardDialogNext::create(getDialogManager(), fight.card, picture->convertToWorldSpace({}))->open();
    };
    put(*picture, createDiscButton(Disc::Big, getActivePlayerColor(), "civ/ico_loupe.png", look, ICON_SCALE),
        LOUPE)
        ->setName(NodeName::FIGHT_LOUPE);
}

// The table

void AttackDialog::addTable() {
    // An aggression that is being defended or is over keeps all four rows. Defence cards have no
    // row in a war, nor while an attack is being planned, and a declaration compares the bare
    // strengths.
    std::vector rows{STRENGTH, SACRIFICED, DEFENCES, SUM};
    if (isDeclaration())
        rows = {STRENGTH};
    else if (type == ATTACK || fight.isWar())
        std::erase(rows, DEFENCES);
    table = put(*view, StrengthTable::create(rows), {.at = {0, (isDeclaration() ? LOW : FULL).shift}});
    // The cells don't exist until their first value is set, so a new table has to be filled at
    // once.
    refreshTable();
}

// Can be called again whenever the stake changes: the table then updates its cells instead of
// adding new ones. Marking a loser needs a SUM row, which a declaration doesn't have, so there
// getWinner has to be empty.
void AttackDialog::refreshTable() {
    for (const Side side : {ATTACKER, DEFENDER})
        for (const StrengthTable::Row row : table->getRows())
            table->setValue(side, row, describe(side, row));
    // The defender's colour is set both ways, as it can change with every unit or card. With 11
    // against 12 the sum is marked as losing; one more point makes it 12 against 12, and a tie
    // isn't marked.
    if (type == DEFENCE)
        table->setLosing(DEFENDER, getForces(DEFENDER).getSum() < getForces(ATTACKER).getSum());
    else if (const std::optional<Side> winner = getWinner())
        table->setLosing(winner == ATTACKER ? DEFENDER : ATTACKER, true);
}

std::string AttackDialog::describe(Side side, StrengthTable::Row row) const {
    // The attacker never has defence cards to show. For the defender the dash fills every row when
    // the fight was called off.
    if (side == ATTACKER ? row == DEFENCES : isCanceled())
        return "-";
    // What the defender will add isn't known while the attack is being planned, and so neither is
    // the sum.
    if (side == DEFENDER && type == ATTACK && row != STRENGTH)
        return "?";
    const Forces forces = getForces(side);
    // The row is the index, so the values have to stay in the order of the rows. A strength of 14
    // with 3 sacrificed and 4 from defences gives 21 in the last one.
    const int values[] = {forces.strength, forces.sacrificed, forces.defences, forces.getSum()};
    return TextStat::describe(values[row], Stat::ATTACK);
}

void AttackDialog::addStakeButtons() {
    // The defender chooses in a defence, and the attacker otherwise.
    const float x = StrengthTable::COLUMNS[type == DEFENCE ? DEFENDER : ATTACKER] + STAKE_BUTTON_X;
    const auto add = [&](StrengthTable::Row row, const char* name, bool isPossible, const char* icon,
                         const char* greyIcon, std::function<void()> tapped) {
        CivButton* button =
            createDiscButton(Disc::Big, getActivePlayerColor(), icon, std::move(tapped), ICON_SCALE);
        // A stake that isn't possible keeps its button, with a grey icon.
        setLook(*button, isPossible, isPossible ? icon : greyIcon);
        put(*table, button, {.at = {x, table->getY(row)}, .scale = STAKE_BUTTON_SCALE})->setName(name);
    };
    add(SACRIFICED, NodeName::FIGHT_UNITS, !findObstacleToSacrifice(), "civ/ico_skull.png",
        "civ/ico_skull_disabled.png", [this] { chooseUnits(); });
    // In a war the table has no DEFENCES row, so there would be no height to put this button at.
    if (type == DEFENCE && !fight.isWar())
        add(DEFENCES, NodeName::FIGHT_CARDS, getCivilization().getMilitaryHand()->hasDefenseCards(),
            "civ/play.png", "civ/ico_play_disabled.png", [this] { chooseDefenceCards(); });
}

// Below and beside it

void AttackDialog::addButtons() {
    // Whoever can no longer decide, or has to defend, gets a single OK button in the middle.
    // Otherwise the two buttons stand at 160 and -160.
    const bool canCancel = (type == ATTACK || type == DECLARE_WAR) && canStart();
    const float y = (isDeclaration() ? LOW : FULL).buttons;
    const std::string color = getActivePlayerColor();
    const char* caption = !canCancel ? "OK" : type == ATTACK ? "ATTACK" : "DECLARE";
    put(*view, createTextButton(color, __(caption), [this] { onOkTapped(); }),
        {.at = {canCancel ? BUTTON_X : 0, y}})
        ->setName(NodeName::CONFIRM_FIGHT);
    if (canCancel)
        put(*view, createTextButton(color, __("CANCEL"), [this] { close(); }), {.at = {-BUTTON_X, y}});
}

// Undoes the shift for the old loot before asking for the new one, so that repeated calls don't
// let the panel wander. The old direction has to be read before the old loot is removed.
void AttackDialog::addLoot() {
    if (loot) {
        shiftPanel(loot->getDirection() * ROOM_FOR_LOOT);
        loot->removeFromParent();
    }
    loot = type == RESULT ? LootDrawer::create(*action) : nullptr;
    if (!loot)
        return;
    put(*this, loot, {.from = Anchor::CENTER});
    // Away from the side on which the loot comes out: for a winner on the left the direction is
    // -1, and the panel goes 44 to the right. The loot must already be a child here, so that it
    // moves along and stays behind the panel.
    shiftPanel(-loot->getDirection() * ROOM_FOR_LOOT);
}

// Moves each child of the dialog by the same distance, except the backdrop, which has to go on
// covering the screen.
void AttackDialog::shiftPanel(float units) {
    for (const auto& piece : getChildren())
        if (piece.get() != getBgOpacity())
            piece->setPosition(piece->getPosition() + scaled({units, 0}));
}

} // namespace zelvane::civ
