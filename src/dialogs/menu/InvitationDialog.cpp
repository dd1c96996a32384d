/*
 * Asks the question on a panel, with the inviter's picture and name above two answer buttons, and
 * keeps ringing and shaking until it closes. init() puts up an empty picture, which
 * refreshAvatar() may later replace. onShowEnd() starts the endless loop and onCloseStart() stops
 * it. Either button closes the dialog and passes the invitation's id to AndroidHelper.
 */
#include "dialogs/menu/InvitationDialog.h"

#include "framework/AndroidHelper.h"
#include "framework/Language.h"
#include "framework/SoundManager.h"
#include "view/kit/Buttons.h"
#include "view/kit/TextStat.h"
#include "view/pictures/PlayerAvatar.h"

#include <utility>

namespace zelvane::civ {

namespace {

constexpr Place QUESTION{.at = {0, 90}};
constexpr Place AVATAR{.at = {0, 5}, .scale = 0.9f};
constexpr Place NAME{.at = {0, -78}};
constexpr float TEXT_WIDTH = 520;
/// Whoever begins an online match has its first seat.
constexpr int INVITER_SEAT = 0;
constexpr Place NO_BUTTON{.at = {-140, -146}};
constexpr Place YES_BUTTON{.at = {140, -146}};

constexpr float BETWEEN_CALLS = 3.14f;
constexpr int SHAKES = 4;
constexpr float SHAKE_TIME = 0.07f;
constexpr float SHAKE_WIDTH = 12;

} // namespace

InvitationDialog::InvitationDialog(DialogManager* dialogManager, Invitation invitation)
    : PanelDialog(
          dialogManager,
          {.title = __("INVITATION"), .scale = {1, 0.85f}, .ribbonY = 144, .closeButton = {265, 147}}),
      invitation(std::move(invitation)) {}

bool InvitationDialog::init() {
    if (!PanelDialog::init())
        return false;
    const std::string question =
        replacePlaceholder(__("ACCEPT_INVITATION_%d"), "%d", invitation.playersNumber);
    shrinkToWidth(*addText(getContent(), question, QUESTION), TEXT_WIDTH);
    placeholder = put(getContent(), PlayerAvatar::createOnline("avatars/empty.png"), AVATAR);
    shrinkToWidth(*addText(getContent(), TextStat::getName(invitation.inviter, INVITER_SEAT), NAME),
                  TEXT_WIDTH);
    addAnswer("NO", NO_BUTTON, &AndroidHelper::declineInvitation);
    addAnswer("YES", YES_BUTTON, &AndroidHelper::acceptInvitation);
    SoundManager::playInvitation();
    return true;
}

void InvitationDialog::addAnswer(const char* caption, const Place& place, void (*send)(const std::string&)) {
    // The two answers differ only in caption and in the function that gets the id, so one lambda
    // serves both.
    const auto answer = [this, send] {
        close();
        send(invitation.id);
    };
    put(getContent(), createTextButton("red", __(caption), answer), place);
}

void InvitationDialog::onShowEnd() {
    // Two equal and opposite moves bring the dialog back to where it stood, so it doesn't drift
    // however often this repeats.
    auto shake = engine::sequence(engine::moveBy(SHAKE_TIME, {SHAKE_WIDTH, 0}),
                                  engine::moveBy(SHAKE_TIME, {-SHAKE_WIDTH, 0}));
    // The wait comes first because init() has already rung once. A round is 3.14 seconds of
    // waiting, the ring, then 4 * 2 * 0.07 = 0.56 seconds of shaking.
    runAction(
        engine::repeatForever(engine::sequence(engine::after(BETWEEN_CALLS, &SoundManager::playInvitation),
                                               engine::repeat(SHAKES, std::move(shake)))));
}

void InvitationDialog::onCloseStart() {
    PanelDialog::onCloseStart();
    // The loop never ends by itself.
    stopAllActions();
}

void InvitationDialog::refreshAvatar(const std::string& file) {
    if (!placeholder)
        return;
    // Clears the member before the node goes, so a second call returns at the check above.
    std::exchange(placeholder, nullptr)->removeFromParent();
    put(getContent(), PlayerAvatar::createOnline(file), AVATAR);
}

} // namespace zelvane::civ
