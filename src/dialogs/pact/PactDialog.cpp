/*
 * Builds the layout that the pact dialogs share: the card on one side, and on the right part the
 * title, two portraits and a row for buttons. `addPact` has to run before `addButton`, because it
 * creates the right part on which the buttons are put.
 */
#include "dialogs/pact/PactDialog.h"

#include "framework/CivSoundManager.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "view/kit/Buttons.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"
#include "view/pictures/PlayerAvatar.h"

namespace zelvane::civ {

namespace {

constexpr Place TITLE{.at = {0, 420}, .wrapAt = 250};
constexpr float BUTTONS_Y = 110;
// From a portrait
constexpr Place PORTRAIT{.scale = 0.7f, .z = 1};
// Added to the portrait's own place: 265 + 75 puts the letter at 340, between the portrait and the
// title at 420.
constexpr Place LETTER{.at = {0, 75}, .scale = 1.6f};
constexpr const char* LETTERS[] = {"A", "B"};

} // namespace

std::array<engine::Node*, 2> PactDialog::addPact(Card* pact, const std::string& title,
                                                 std::array<int, 2> seats, const Arrangement& arrangement) {
    addCard(createBigCard(pact), getPlaceBeside(arrangement.margin));
    engine::Node& panel = addRightPart(arrangement.margin);
    addText(panel, title, TITLE.movedBy({arrangement.getMiddle(), 0}));
    std::array<engine::Node*, 2> portraits{};
    for (const int side : {0, 1}) {
        // The order of `seats` decides the side: `seats[0]` stands left and gets "A", so callers
        // must pass side A first.
        const engine::Point at{side == 0 ? arrangement.leftPartner : arrangement.rightPartner, PARTNERS_Y};
        const Player* partner = gameClient->getMatch()->getPlayer(seats[side]);
        portraits[side] = put(panel, PlayerAvatar::create(partner), PORTRAIT.movedBy(at));
        portraits[side]->setName(NodeName::partner(seats[side]));
        if (pact->isPactWithAB())
            addText(panel, LETTERS[side], LETTER.movedBy(at));
    }
    return portraits;
}

void PactDialog::addButton(const char* name, const char* icon, float x, std::function<void()> tapped) {
    // The button keeps this callback, so whatever `tapped` captures has to live as long as the
    // button.
    const auto click = [tapped = std::move(tapped)] {
        CivSoundManager::playClick();
        tapped();
    };
    put(*getRightPart(), createDiscButton(Disc::Sandglass, getActivePlayerColor(), icon, click),
        {.at = {x, BUTTONS_Y}})
        ->setName(name);
}

} // namespace zelvane::civ
