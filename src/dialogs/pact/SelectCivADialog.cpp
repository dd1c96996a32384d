/*
 * Asks which side of the pact the player on turn takes, and hands the answer to `chosen` through
 * `decide`. A tap on the arrows flips `takesSideA` and slides the portraits across, while the
 * letters stay where they are. The card of a card dialog underneath fades out while this one is
 * shown and back in when it closes.
 */
#include "dialogs/pact/SelectCivADialog.h"

#include "dialogs/card/CardDialog.h"
#include "framework/CivSoundManager.h"
#include "framework/DialogManager.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "view/card/BigSpriteCard.h"
#include "view/kit/Buttons.h"
#include "view/kit/Motion.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

constexpr float SWAP_BUTTON_SCALE = 0.8f;
constexpr float SWAP_SECONDS = 0.2f;
constexpr float FADE_SECONDS = 0.25f;

} // namespace

SelectCivADialog::SelectCivADialog(DialogManager* dialogManager, Card* pact, int partner, Chosen chosen)
    : PactDialog(dialogManager), pact(pact), partner(partner), chosen(std::move(chosen)) {}

bool SelectCivADialog::init() {
    if (!PactDialog::init())
        return false;
    constexpr Arrangement PANEL{.margin = 10, .leftPartner = 105, .rightPartner = 305};
    const int own = gameClient->getMatch()->getCurrentPlayerPos();
    // The own seat goes first, under "A", which has to agree with `takesSideA` starting as true.
    portraits = addPact(pact, __("SELECT_PACT_SIDE"), {own, partner}, PANEL);
    put(*getRightPart(), createButton("civ/arrows", [this] { swapSides(); }),
        {.at = {PANEL.getMiddle(), PARTNERS_Y}, .scale = SWAP_BUTTON_SCALE})
        ->setName(NodeName::SWAP_SIDES);
    addButton(NodeName::OFFER_PACT, "civ/ico_check.png", PANEL.getMiddle(),
              [this] { decide([this] { chosen(takesSideA); }); });
    return true;
}

void SelectCivADialog::onShowStart() {
    PactDialog::onShowStart();
    fadeCardBelow(engine::fadeOut(FADE_SECONDS));
}

void SelectCivADialog::onCloseStart() {
    PactDialog::onCloseStart();
    fadeCardBelow(engine::fadeIn(FADE_SECONDS));
}

void SelectCivADialog::fadeCardBelow(engine::ActionPtr fade) {
    // The cast gives null when there is no such dialog, and then nothing fades.
    const auto* below = dynamic_cast<BigCardDialog*>(getDialogManager()->getByTag(CardDialog::TAG));
    if (below && !below->getHiding())
        below->getBigCard()->runAction(std::move(fade));
}

void SelectCivADialog::swapSides() {
    CivSoundManager::playClick();
    // A tap during a slide is dropped. It would read positions halfway along, and the portraits
    // would come to rest beside their places.
    if (std::exchange(isSwapping, true))
        return;
    // Flips before the slide ends, so an offer confirmed within those 0.2 seconds already carries
    // the new side.
    takesSideA = !takesSideA;
    // The array keeps its order after a swap; each tap reads the current positions anew, so a
    // second swap leads back.
    const engine::Point first = portraits[0]->getPosition();
    slideTo(*portraits[0], portraits[1]->getPosition(), SWAP_SECONDS);
    portraits[1]->runAction(
        engine::sequence(engine::moveTo(SWAP_SECONDS, first), engine::call([this] { isSwapping = false; })));
}

} // namespace zelvane::civ
