/*
 * Shows a pact offer either as a question or as a notice. `init` puts up the card and the
 * partners, then stops at one closing button unless the offer is still open and the shown seat may
 * answer it. Otherwise it names the pact that would end, if there is one, and adds the two buttons
 * that pass true or false to `answer` through `decide`.
 */
#include "dialogs/pact/AcceptPactDialog.h"

#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr Place ENDING_PACT{.at = {0, 187}, .scale = 0.85f, .color = Palette::GOLD};
constexpr float ENDING_PACT_WIDTH = 256;

} // namespace

AcceptPactDialog::AcceptPactDialog(DialogManager* dialogManager, PendingAction* offer, Answer answer)
    : PactDialog(dialogManager), offer(offer), answer(std::move(answer)) {}

// The header only forward-declares `PendingAction`; here the type is complete when the `RefPtr`
// member is destroyed.
AcceptPactDialog::~AcceptPactDialog() = default;

bool AcceptPactDialog::init() {
    if (!PactDialog::init())
        return false;
    constexpr Arrangement PANEL{.margin = 100, .leftPartner = 92, .rightPartner = 227};
    addPact(offer->getCard(), __(getTitle()), getPartners(), PANEL);
    // `answer` may be empty once the offer has been answered, and calling an empty function
    // throws, so this way out must come before the buttons that call it.
    if (offer->getStatus() != PendingAction::PACT_OFFERED || !gameClient->canShownSeatAnswer()) {
        addButton(NodeName::PACT_SEEN, "civ/ico_next.png", PANEL.getMiddle(), [this] { close(); });
        return true;
    }
    if (const Card* ending = findPactToEnd())
        shrinkToWidth(*addText(*getRightPart(), replaceAll(__("PACT_ENDS_PACT"), "X", ending->getName()),
                               ENDING_PACT.movedBy({PANEL.getMiddle(), 0})),
                      ENDING_PACT_WIDTH);
    addButton(NodeName::ACCEPT_PACT, "civ/ico_check.png", PANEL.leftPartner,
              [this] { decide([this] { answer(true); }); });
    addButton(NodeName::REJECT_PACT, "civ/ico_no.png", PANEL.rightPartner,
              [this] { decide([this] { answer(false); }); });
    return true;
}

// Gives a language key, which `init` translates. Any response other than PACT_ACCEPTED reads as a
// rejection.
const char* AcceptPactDialog::getTitle() const {
    if (offer->getStatus() == PendingAction::PACT_OFFERED)
        return "ACCEPT_PACT";
    return offer->getResponse() == PendingAction::PACT_ACCEPTED ? "PACT_ACCEPTED" : "PACT_REJECTED";
}

/// Side A comes first; in a pact without sides, the partner of the player on turn.
std::array<int, 2> AcceptPactDialog::getPartners() const {
    const Match& match = *gameClient->getMatch();
    const int owner = match.getPlayerPos(offer->getOwner());
    const int receiver = match.getPlayerPos(offer->getReceiver());
    // With the owner at 2 on turn and the receiver at 0, a pact without sides gives 2 != 2, false,
    // so the order is {0, 2}.
    const bool isOwnerFirst =
        offer->getCard()->isPactWithAB() ? offer->getCivA() : owner != match.getCurrentPlayerPos();
    return isOwnerFirst ? std::array{owner, receiver} : std::array{receiver, owner};
}

/// The offerer keeps one pact of their own. Null when it isn't one with the player who is asked.
const Card* AcceptPactDialog::findPactToEnd() const {
    const Match& match = *gameClient->getMatch();
    const auto& [partner, pact] = match.getPlayer(offer->getOwner())->getCivilization()->getMyPact();
    return pact && partner == match.getPlayerPos(offer->getReceiver()) ? pact->getCard() : nullptr;
}

} // namespace zelvane::civ
