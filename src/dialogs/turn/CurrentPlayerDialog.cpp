/*
 * Shows whose turn begins, in which era and year. The match is read while the dialog is built, but
 * the year is handed in. For the first 0.9 seconds a node shuts out touches and OK is pale; then a
 * sequence on that node restores the button and removes the node. Closing ends in onCloseEnd,
 * which gives the answer.
 */
#include "dialogs/turn/CurrentPlayerDialog.h"

#include "framework/AndroidHelper.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/world/World.h"
#include "view/kit/Buttons.h"
#include "view/kit/Calendar.h"
#include "view/kit/TextStat.h"
#include "view/pictures/PlayerAvatar.h"

namespace zelvane::civ {

namespace {

constexpr Place ERA{.at = {-235, 100}, .scale = 0.8f};
constexpr Place YEAR{.at = {-205, 100}, .anchor = Anchor::LEFT, .color = Palette::GOLD};
constexpr Place AVATAR{.at = {0, 22}};
constexpr Place NAME{.at = {0, -64}};
constexpr float NAME_WIDTH = 520;
constexpr Place OK_BUTTON{.at = {0, -145}};

constexpr float SECONDS_WITHOUT_TOUCHES = 0.9f;
constexpr int PALE_OPACITY = 110;

// Only in an online match can the player on turn be told from the owner of the device, so a local
// match names the current player neutrally.
std::string getTitle() {
    const Match& match = *gameClient->getMatch();
    const bool isMine =
        match.isOnline() && match.getCurrentPlayer()->getId() == AndroidHelper::getMyParticipantId();
    return __(isMine ? "YOUR_TURN" : "CURRENT_PLAYER");
}

} // namespace

CurrentPlayerDialog::CurrentPlayerDialog(DialogManager* dialogManager, int year, std::function<void()> closed)
    : PanelDialog(dialogManager,
                  {.title = getTitle(), .scale = {1, 0.85f}, .ribbonY = 144, .closeButton = {264, 147}}),
      year(year), closed(std::move(closed)) {}

bool CurrentPlayerDialog::init() {
    if (!PanelDialog::init())
        return false;
    const Match& match = *gameClient->getMatch();
    const Player* player = match.getCurrentPlayer();
    addPicture(getContent(), "civ/era_" + std::to_string(match.getWorld()->getCurrentEra()) + ".png", ERA);
    addText(getContent(), describeYear(year), YEAR);
    put(getContent(), PlayerAvatar::create(player), AVATAR);
    shrinkToWidth(*addText(getContent(), TextStat::getName(*player), NAME), NAME_WIDTH);
    engine::Node* ok =
        put(getContent(), createTextButton(player->getColor(), __("OK"), [this] { close(); }), OK_BUTTON);
    ok->setOpacity(PALE_OPACITY);
    // The removal has to come last, since it takes away the node on which the sequence runs.
    shutOutTouches()->runAction(engine::sequence(engine::delay(SECONDS_WITHOUT_TOUCHES),
                                                 engine::call([ok] { ok->setOpacity(255); }),
                                                 engine::removeSelf()));
    return true;
}

void CurrentPlayerDialog::onCloseEnd() {
    // An empty function is allowed here; calling it unchecked would throw std::bad_function_call.
    if (closed)
        closed();
    PanelDialog::onCloseEnd();
}

} // namespace zelvane::civ
