/*
 * Shows what the missing food of the shown civilization will cost, next to a hint with its best
 * farm. It only tells the loss and changes nothing in the match.
 */
#include "dialogs/turn/HungerDialog.h"

#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "view/kit/Buttons.h"
#include "view/pictures/BuildingIconFactory.h"

namespace zelvane::civ {

namespace {

constexpr Place DESCRIPTION{.at = {0, 86}, .wrapAt = 460};
constexpr Place PLATE{.at = {-62, -4}, .scale = 0.7f};
constexpr Place LOSS{.at = {-18, -4}, .anchor = Anchor::LEFT};
constexpr Place HINT{.at = {-44, -86}, .color = Palette::GOLD};
constexpr float FARM_GAP = 52;
constexpr Place OK_BUTTON{.at = {0, -176}, .scale = 0.8f};

} // namespace

HungerDialog::HungerDialog(DialogManager* dialogManager)
    : PanelDialog(dialogManager, {.title = __("HUNGER"), .scale = {0.9f, 1}, .closeButton = {240, 172}}) {}

bool HungerDialog::init() {
    if (!PanelDialog::init())
        return false;
    const Civilization& civilization = *gameClient->getShownCivilization();
    const int loss = Civilization::getHungerCost(civilization.getMissingFood());
    addText(getContent(), __("HUNGER_DESCRIPTION"), DESCRIPTION);
    addPicture(getContent(), "civ/consumption.png", PLATE);
    // The cost is turned into a loss: 4 is shown as "-4#".
    addNumber(getContent(), std::to_string(-loss) + "#", LOSS);
    // The farm icon follows the measured hint, so translations of different length keep the gap.
    // With 100 from the middle of the hint to its end, the icon stands at -44 + 100 + 52 = 108.
    const float hintEnd = getMiddleUnits(*addText(getContent(), __("HUNGER_HINT"), HINT)).x;
    // Without a farm the hint stands alone.
    if (const Card* farm = civilization.getBestFarm())
        put(getContent(), BuildingIconFactory::createIcon(farm->getCardId()),
            {.at = HINT.at + engine::Point{hintEnd + FARM_GAP, 0}, .scale = 0.9f});
    put(getContent(), createTextButton(getActivePlayerColor(), __("OK"), [this] { close(); }), OK_BUTTON);
    return true;
}

} // namespace zelvane::civ
