/*
 * Asks the player on turn to confirm a new worker, with everything worked out from that player's
 * civilization at the moment the dialog is built. init() first asks for the outlook, because its
 * being empty or not decides how the offer is placed. The discounts stand apart in a column at the
 * right and appear only when they apply.
 */
#include "dialogs/move/AddFreeWorkerConfirm.h"

#include "framework/CivSoundManager.h"
#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/LeaderEffects.h"
#include "game/player/Player.h"
#include "game/player/WonderEffects.h"
#include "view/kit/Pieces.h"
#include "view/pictures/BuildingIconFactory.h"

namespace zelvane::civ {

namespace {

constexpr Place OFFER_ALONE{.scale = 1.15f};
constexpr Place OFFER{.at = {0, 34}, .scale = 1.15f};
constexpr Place LINE{.at = {0, 2}};
constexpr Place OUTLOOK{.at = {0, -12}, .scale = 0.9f, .anchor = Anchor::TOP};

constexpr Place FIRST_DISCOUNT{.at = {286, 30}};
constexpr engine::Point NEXT_DISCOUNT{0, -72};
constexpr Place DISCOUNT_SOURCE{.scale = 0.8f};
constexpr Place DISCOUNT{.at = {-40, 0}, .scale = 0.9f, .anchor = Anchor::RIGHT};

std::string describeOffer(const Civilization& civilization) {
    // The happiness needed after the growth is measured against the happy faces plus the workers
    // who are discontent already. With 5 happy and 1 discontent, a needed level of 6 still counts
    // as content, a level of 7 does not.
    const bool isContent = civilization.getDiscontentWorkers() + civilization.getStatsCounted().getHappy() >=
                           civilization.getHigherHappinessLevel();
    return __("ADD_FREE_WORKER") + (isContent ? " ~ " : " | ") + __("FOR") + " " +
           std::to_string(civilization.getFreeWorkerCost()) + "@?";
}

/// Empty while the next worker costs the same.
std::string describeOutlook(const Civilization& civilization) {
    const int nextCost = civilization.getHigherFreeWorkerCost();
    // With the last worker there is no next price to tell, so the text says that instead and the
    // outlook is never empty.
    const bool isLast = civilization.getStatsCounted().getPopulation() == 1;
    if (!isLast && nextCost == civilization.getFreeWorkerCost())
        return "";
    // The conditional binds more loosely than the plus signs, so the price is joined only to
    // NEW_WORKER_COST and never to LAST_WORKER.
    std::string text =
        isLast ? __("LAST_WORKER") : __("NEW_WORKER_COST") + ": " + std::to_string(nextCost) + "@";
    if (civilization.getHigherConsumption() != civilization.getConsumption())
        text += "\n" + __("NEW_CONSUMPTION_COST") + ": -" +
                std::to_string(civilization.getHigherConsumption()) + "@";
    return text;
}

void addDiscounts(engine::Node& panel, const Civilization& civilization) {
    // `place` moves down by 72 after each row. With both discounts the liner stands at y = 30 and
    // the leader at -42; a leader alone takes the 30.
    Place place = FIRST_DISCOUNT;
    const auto add = [&](engine::Node* source, const std::string& saving) {
        engine::Node& row = *addGroup(panel, place);
        put(row, source, DISCOUNT_SOURCE);
        addText(row, saving, DISCOUNT);
        place = place.movedBy(NEXT_DISCOUNT);
    };
    if (civilization.comesNextWorkerByLiner())
        add(BuildingIconFactory::createIcon(Card::ID_OCEAN_LINER_SERVICE),
            std::to_string(-WonderEffects::LINER_FOOD_DISCOUNT) + " @\n- ^");
    // A discount of 0 adds no row. Any other is taken to mean that there is a leader, whose card
    // number names the picture. A discount of 2 is shown as -2.
    if (const int discount = LeaderEffects::getWorkerDiscount(civilization))
        add(engine::Sprite::create("civ/leader_" + std::to_string(civilization.getLeader()->getCardId()) +
                                   ".png"),
            std::to_string(-discount) + " @");
}

} // namespace

AddFreeWorkerConfirm::AddFreeWorkerConfirm(DialogManager* dialogManager, const Answered& answered)
    : MoveConfirmDialog(dialogManager, __("ADD_WORKER"), __("OK"), __("CANCEL"), answered) {}

bool AddFreeWorkerConfirm::init() {
    if (!MoveConfirmDialog::init())
        return false;
    const Civilization& civilization = *gameClient->getMatch()->getCurrentPlayer()->getCivilization();
    const std::string outlook = describeOutlook(civilization);
    addText(getContent(), describeOffer(civilization), outlook.empty() ? OFFER_ALONE : OFFER);
    if (!outlook.empty()) {
        addPicture(getContent(), "civ/hr.png", LINE);
        addText(getContent(), outlook, OUTLOOK);
    }
    addDiscounts(getContent(), civilization);
    return true;
}

void AddFreeWorkerConfirm::playAnswerSound() const {
    CivSoundManager::playOpenCloseHand();
}

} // namespace zelvane::civ
