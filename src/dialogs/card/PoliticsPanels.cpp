// The panels of the Marshal, of pacts and of wars.
#include "dialogs/card/CardPanels.h"

#include "framework/Language.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/LeaderEffects.h"
#include "game/rules/Brain.h"
#include "view/pictures/PlayerAvatar.h"

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

constexpr Place MARSHAL{.at = {209, 366}};
constexpr Place MARSHAL_CAPTION{.at = {209, 292}, .scale = 1.3f};
constexpr Place SAVED_RESOURCE{.at = {162, 226}, .scale = 1.2f};
constexpr Place SAVED_FOOD{.at = {162, 194}, .scale = 1.2f};
constexpr Place MARSHAL_BUTTON{.at = {245, 210}};

constexpr float FACE_SCALE = 0.7f;
/// Where the faces of the two sides stand, the own one first.
struct Faces {
    Point own;
    Point other;
};
constexpr Faces PARTNERS{{102, 352}, {102, 206}};
constexpr Faces TRADERS{{98, 346}, {250, 346}};
constexpr Faces ENEMIES{{102, 372}, {102, 188}};
// Moves the partners down into the room that a button would take.
constexpr Point DROP_WITHOUT_BUTTON{0, -40};
// From a face
constexpr Place SIDE{.at = {0, 64}, .scale = 1.3f};
constexpr Place STRENGTH{.at = {0, -72}};

constexpr Place NO_PARTNERS{.at = {102, 255}};
constexpr Place CANCEL_BUTTON{.at = {102, 82}};
// The goods stand below the traders' faces, at x = 98 and 250, and the arrow at 174 is halfway
// between them.
constexpr Place GIVEN{.at = {98, 212}};
constexpr Place ARROW{.at = {174, 212}};
constexpr float ARROW_TO_THE_RIGHT = 270;
constexpr Place RECEIVED{.at = {250, 212}};
constexpr Place EXCHANGE_BUTTON{.at = {174, 100}};

void addFace(Node& panel, int seat, Point at) {
    put(panel, PlayerAvatar::create(gameClient->getMatch()->getPlayer(seat)),
        {.at = at, .scale = FACE_SCALE});
}

// The own side is the current player; the other seat comes from the pact as that player holds it.
void addPartners(Node& panel, const CivTechCard& pact, const Faces& faces) {
    addFace(panel, gameClient->getMatch()->getCurrentPlayerPos(), faces.own);
    addFace(panel, pact.getPactOtherCiv(), faces.other);
    // Only a pact with two different sides gets letters. They complement each other: if the own
    // side is A, the partner is B.
    if (!pact.getCard()->isPactWithAB())
        return;
    addText(panel, pact.getCivA() ? "A" : "B", SIDE.movedBy(faces.own));
    addText(panel, pact.getCivA() ? "B" : "A", SIDE.movedBy(faces.other));
}

void addExchange(Node& panel, const CivTechCard& pact, const MoveHandler& tapped) {
    // Side A gives resources and receives food. For side B the two pictures change places, while
    // the arrow still points from given to received.
    addPicture(panel, "civ/resource.png", pact.getCivA() ? GIVEN : RECEIVED);
    addPicture(panel, "civ/food.png", pact.getCivA() ? RECEIVED : GIVEN);
    addPicture(panel, "civ/arrow_help.png", ARROW)->setRotation(ARROW_TO_THE_RIGHT);
    addMoveButton(panel, CardMove::ExchangeGoods,
                  gameClient->getBrain()->canSwitchResFood(gameClient->getActivePlayer()), EXCHANGE_BUTTON,
                  tapped);
}

void addEnemy(Node& panel, const Card& war, int seat, int otherSeat, Point at) {
    const Civilization& city = *gameClient->getCivilization(seat);
    // The side that holds the war as its own attacks, and the other defends. Since fillWarPanel()
    // calls this once for each seat, the panel sets attack strength against defence strength.
    const int strength =
        city.hasMyWar(war.getId()) ? city.getAttackStrength(otherSeat) : city.getDefendStrength(otherSeat);
    addFace(panel, seat, at);
    addNumber(panel, std::to_string(strength) + "%", STRENGTH.movedBy(at));
}

} // namespace

void fillMarshalPanel(Node& panel, const MoveHandler& tapped) {
    addPicture(panel, "civ/leader_" + std::to_string(Card::ID_LEADER_MARSHAL) + ".png", MARSHAL);
    addText(panel, __("BUY_UNIT"), MARSHAL_CAPTION);
    // The constant's sign is turned, so that a discount of, say, -1 is shown as a saving of 1.
    addText(panel, std::to_string(-LeaderEffects::MARSHAL_RESOURCE_DISCOUNT) + " *", SAVED_RESOURCE);
    addText(panel, std::to_string(-LeaderEffects::MARSHAL_FOOD_DISCOUNT) + " @", SAVED_FOOD);
    addMoveButton(panel, CardMove::UseMarshal,
                  gameClient->getBrain()->canUseMarshal(gameClient->getActivePlayer()), MARSHAL_BUTTON,
                  tapped);
}

bool offersExchange(const Card& pact) {
    // Outside the main phase or the seat's own turn, this pact is treated like any other one.
    return pact.getCardId() == Card::ID_TRADE_ROUTES_AGREEMENT && gameClient->isShownSeatOnTurn() &&
           gameClient->getMatch()->getPhase() == Match::MAIN_PHASE;
}

void fillPactPanel(Node& panel, const Card& pact, const MoveHandler& tapped) {
    const Civilization& civilization = *gameClient->getMatch()->getCurrentPlayer()->getCivilization();
    // Looked up by the id of the card, whereas the right to cancel is asked for with the pact's
    // own id. The result is null when the player has no such pact.
    const CivTechCard* held = civilization.getPactByCardId(pact.getCardId());
    // Only who offered a pact can cancel it.
    const bool hasButton = tapped && (offersExchange(pact) || civilization.hasMyPact(pact.getId()));
    // Has to come first, because the branches below use `held` without another check.
    if (!held) {
        addText(panel, __("PACT_IN_FORCE"), NO_PARTNERS);
    } else if (!hasButton) {
        // An extra group lowers faces and letters together, so the places for the panel with a
        // button can be used unchanged.
        addPartners(*addGroup(panel, {.at = DROP_WITHOUT_BUTTON}), *held,
                    offersExchange(pact) ? TRADERS : PARTNERS);
    } else if (offersExchange(pact)) {
        // The exchange goes before cancelling: while it is offered, even the player who offered
        // the pact sees no button to cancel it.
        addPartners(panel, *held, TRADERS);
        addExchange(panel, *held, tapped);
    } else {
        // Reached only with a handler and a pact that the player offered, so the button to cancel
        // belongs here.
        addPartners(panel, *held, PARTNERS);
        addMoveButton(panel, CardMove::CancelPact,
                      gameClient->getBrain()->canCancelPact(gameClient->getActivePlayer()), CANCEL_BUTTON,
                      tapped);
    }
}

// Finds the opponent from either side: the target if the shown civilization declared this war,
// otherwise the one who declared it.
void fillWarPanel(Node& panel, const Card& war) {
    const int seat = gameClient->getActivePlayerPos();
    const Civilization& city = *gameClient->getShownCivilization();
    const int enemy =
        city.hasMyWar(war.getId()) ? city.getMyWar().first : city.getWarAgainstMe(war.getId()).first;
    // A negative seat means that no opponent was found, and the panel stays empty.
    if (enemy < 0)
        return;
    // The same call with the seats swapped, so each strength is reckoned against the other side.
    addEnemy(panel, war, seat, enemy, ENEMIES.own);
    addEnemy(panel, war, enemy, seat, ENEMIES.other);
}

} // namespace zelvane::civ
