// Somebody invites the player to an online match.
#pragma once

#include "dialogs/kit/PanelDialog.h"

#include <string>

namespace zelvane::civ {

struct Invitation {
    std::string inviter;
    int playersNumber;
    /// By which the game services know it.
    std::string id;
};

/// Rings and shakes every few seconds until it is closed. Yes and no go to the game services; closing it in
/// another way leaves the invitation unanswered.
class InvitationDialog : public PanelDialog {
public:
    static constexpr int TAG = 98760;

    static InvitationDialog* create(DialogManager* dialogManager, Invitation invitation) {
        return engine::createNode<InvitationDialog>(dialogManager, std::move(invitation));
    }

    InvitationDialog(DialogManager* dialogManager, Invitation invitation);
    bool init() override;
    int getDialogTag() const override { return TAG; }
    bool isFromOutside() const override { return true; }

    /// Shows the inviter's own picture. Only the first counts: a later one belongs to another invitation.
    void refreshAvatar(const std::string& file);

protected:
    void onShowEnd() override;
    void onCloseStart() override;

private:
    void addAnswer(const char* caption, const Place& place, void (*send)(const std::string& invitationId));

    Invitation invitation;
    /// Null once the inviter's own picture is there.
    engine::Node* placeholder = nullptr;
};

} // namespace zelvane::civ
