/*
 * Builds the menu's plates from a table and carries out what each of them offers. init() asks the
 * match, the flow and the rules which plates can be used, and addItem() makes a button of each
 * row, whose tap calls the member function named there. Those functions hand the work to
 * MatchFlow, to AndroidHelper or to another dialog. The match is reached through the global
 * gameClient and isn't checked for null, so there must be one whenever these functions run.
 */
#include "dialogs/menu/PauseDialog.h"

#include "dialogs/kit/CivConfirmDialog.h"
#include "dialogs/menu/SettingsDialog.h"
#include "framework/AndroidHelper.h"
#include "framework/DialogManager.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"
#include "view/kit/Buttons.h"
#include "view/MatchFlow.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

constexpr float LEFT = -157.5f, RIGHT = 157.5f;
// Three rows, 95 units apart.
constexpr float TOP = 81, MIDDLE = -14, BOTTOM = -109;
constexpr float ITEM_SCALE = 1.12f;
constexpr Place MY_GAMES{.at = {-322, 170}};
constexpr float MY_GAMES_ICON_SCALE = 0.7f;

// On a plate, from its middle
constexpr Place ICON{.at = {-72, 7}};
/// The grey icons are drawn that much smaller.
constexpr float ICON_SCALE = 0.8f;
constexpr Place CAPTION{.at = {26, 8}};
constexpr float CAPTION_WIDTH = 150;
constexpr engine::Color DISABLED_CAPTION{186, 178, 164};

constexpr int SHAKES = 4;
constexpr float SHAKE_SECONDS = 0.07f;
constexpr engine::Point SHAKE_DISTANCE{12, 0};

const Match& getMatch() {
    return *gameClient->getMatch();
}

/// Online the own one, else that of the player on turn.
std::string getButtonColor() {
    // -1 means that there is no own seat to go by. Offline with seat 2 on turn, ownSeat is -1 and
    // the colour is that of seat 2; online with own seat 1, it is that of seat 1 whoever is on
    // turn. The max() below turns a negative seat into 0.
    const int ownSeat = getMatch().isOnline() ? getMatch().getLoggedPlayerPos() : -1;
    const int seat = ownSeat >= 0 ? ownSeat : getMatch().getCurrentPlayerPos();
    return Player::getColorByPos(std::max(seat, 0));
}

// Asked twice: by init() for the state of the plate, and by giveUp() at the tap.
bool canGiveUp() {
    return gameClient->getBrain()->canLeaveMatch(gameClient->getActivePlayer());
}

} // namespace

PauseDialog::PauseDialog(DialogManager* dialogManager, MatchFlow& flow)
    : PanelDialog(dialogManager, {.title = __("MENU"),
                                  .scale = {1.2f, 1},
                                  .ribbon = Ribbon::Wide,
                                  .ribbonY = 170,
                                  .closeButton = {315, 170}}),
      flow(flow) {}

bool PauseDialog::init() {
    if (!PanelDialog::init())
        return false;
    const bool isOnline = getMatch().isOnline();
    const char* again = isOnline ? "REMATCH" : "NEW_GAME";
    // Offline a new match can always be begun; online the game services decide. This and the other
    // states in the table are read once, and the plates aren't refreshed while the menu stays
    // open.
    const bool canPlayAgain = !isOnline || AndroidHelper::canRematch();
    // clang-format off
    const Item items[] = {
        {again,         "ico_new_game",  {LEFT, TOP},     canPlayAgain,   &PauseDialog::startNewGame},
        {"SETTINGS",    "ico_settings",  {RIGHT, TOP},    true,           &PauseDialog::showSettings},
        {"UNDO_TURN",   "ico_rules",     {LEFT, MIDDLE},  flow.canUndo(), &PauseDialog::undoPhase},
        {"UNDO_ACTION", "ico_undo_move", {RIGHT, MIDDLE}, flow.canUndo(), &PauseDialog::undoMove},
        {"LEAVE_MATCH", "ico_give_up",   {LEFT, BOTTOM},  canGiveUp(),    &PauseDialog::giveUp},
        {"CLOSE_MATCH", "ico_quit",      {RIGHT, BOTTOM}, true,           &PauseDialog::exitGame},
    };
    // clang-format on
    for (const Item& item : items)
        addItem(item);
    if (isOnline)
        addMyGamesButton();
    return true;
}

void PauseDialog::addItem(const Item& item) {
    // For a colour "red" this gives "civ/button_red_rect.png" and "civ/button_red_rect_hover.png".
    // The disabled picture is the same for all colours.
    const std::string picture = "civ/button_" + getButtonColor() + "_rect";
    auto* plate =
        engine::Button::create(picture + ".png", picture + "_hover.png", "civ/button_disabled_rect.png");
    plate->setEnabled(item.isEnabled);
    // Copies the member pointer, because the table is a local of init() and is gone by the time of
    // a tap.
    plate->setTouchHandler(onTap([this, chosen = item.chosen](engine::Node*) {
        SoundManager::playClick();
        (this->*chosen)();
    }));
    put(getContent(), plate, {.at = item.at, .scale = ITEM_SCALE});

    // ICON and CAPTION are moved by this into the plate's own coordinates, so they hold for
    // whatever size the plate's picture has.
    const engine::Point middle = getMiddleUnits(*plate);
    const std::string icon = item.icon + std::string(item.isEnabled ? ".png" : "_disabled.png");
    put(*plate, engine::Sprite::createWithFrame(icon), ICON.movedBy(middle))
        ->setScale(item.isEnabled ? ICON_SCALE : 1);
    engine::Label* caption = addText(*plate, __(item.caption), CAPTION.movedBy(middle));
    caption->setColor(item.isEnabled ? Palette::CREAM : DISABLED_CAPTION);
    shrinkToWidth(*caption, CAPTION_WIDTH);
}

void PauseDialog::addMyGamesButton() {
    // Whether the player is signed in is checked at the tap, not when the button is made. Without
    // a sign-in the button is there, but a tap does nothing and makes no sound.
    const auto showMyGames = [] {
        if (!AndroidHelper::isAuthorized())
            return;
        SoundManager::playClick();
        AndroidHelper::showMyGames();
    };
    put(getContent(),
        createDiscButton(Disc::Big, getButtonColor(), "civ/ico_my_games.png", showMyGames,
                         MY_GAMES_ICON_SCALE),
        MY_GAMES)
        ->setName("my games");
}

void PauseDialog::shake() {
    // A menu that slides in or out must get where it is going.
    if (hasActions())
        return;
    // These moves go to fixed places, so the shake ends exactly at the origin, where the menu must
    // rest. It takes 4 * 2 * 0.07 = 0.56 seconds, and a call during that time is dropped by the
    // check above.
    runAction(engine::repeat(SHAKES, engine::sequence(engine::moveTo(SHAKE_SECONDS, SHAKE_DISTANCE),
                                                      engine::moveTo(SHAKE_SECONDS, {}))));
}

// What the plates do

void PauseDialog::startNewGame() {
    // Only an offline match that is still running needs the question, since its progress would be
    // lost. An ended one is replaced at once, and online the request goes to the game services.
    if (getMatch().isOnline())
        AndroidHelper::rematch();
    else if (getMatch().isEnded())
        flow.startNewGame();
    else
        CivConfirmDialog::create(getDialogManager(),
                                 {.text = __("RESET_GAME"), .onYes = [this] { flow.startNewGame(); }})
            ->open();
}

void PauseDialog::showSettings() {
    SettingsDialog::create(getDialogManager())->open();
}

void PauseDialog::undoPhase() {
    close();
    flow.undoPhase();
}

void PauseDialog::undoMove() {
    close();
    flow.undoMove();
}

void PauseDialog::giveUp() {
    // The state of the plate dates from the opening of the menu, so the rule is asked again.
    if (!canGiveUp())
        return;
    // Shared by both ways below. It hides all dialogs, this menu and the confirmation among them,
    // before the flow gives up.
    const auto leave = [this] {
        getDialogManager()->hideAllDialogs();
        flow.giveUp();
    };
    // In turn 0 the player leaves without being asked.
    if (getMatch().getTurnNumber() == 0)
        return leave();
    CivConfirmDialog::create(getDialogManager(), {.text = __("LEAVE_MATCH_CONFIRMATION"), .onYes = leave})
        ->open();
}

void PauseDialog::exitGame() {
    flow.exitGame();
}

} // namespace zelvane::civ
