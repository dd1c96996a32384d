// The panels beside a large card.
#include "stage/CardDialogStage.h"

namespace zelvane::civ {
namespace {

// Builds up a city step by step and takes a picture of a card's dialog after each step. What one
// step adds stays for those after it, so changing the order of lines within a test changes later
// pictures. The origin passed to draw states where the card was opened from, and the same fixture
// covers cards on the map, in the row, in the hand and among politics.
class CardDialogSheets : public CardDialogStage<Sheet> {
protected:
    void draw(int cardId, CardOrigin origin, const std::string& name) {
        portray(createDialog(cardId, origin), "CardDialog-" + name);
    }
};

TEST_F(CardDialogSheets, City) {
    give(0, {Card::ID_IRON, Card::ID_COAL, Card::ID_OIL, Card::ID_LEADER_PROGRAMMER, Card::ID_MASONRY});
    draw(Card::ID_BRONZE, CardOrigin::Map, "mine");
    draw(Card::ID_IRON, CardOrigin::Map, "empty-mine");
    city().addBuildingTechCard(card(Card::ID_COMPUTERS), 3);
    // The other seat gets its leader here already, and the last picture of this test shows it as a
    // foreign one.
    city(1).setLeader(card(Card::ID_LEADER_INDUSTRIALIST));
    draw(Card::ID_COMPUTERS, CardOrigin::Map, "laboratory");
    finishWonder(Card::ID_ST_PETERS_BASILICA);
    city().setLeader(card(Card::ID_LEADER_COMPOSER));
    city().addBuildingTechCard(card(Card::ID_OPERA), 3);
    draw(Card::ID_OPERA, CardOrigin::Map, "theater");
    draw(Card::ID_ST_PETERS_BASILICA, CardOrigin::Map, "finished-wonder");
    give(0, {Card::ID_RIFLEMAN});
    // Twelve units in a single card test how the panel copes with a crowd.
    city().getMilitaryTechByCardId(Card::ID_WARRIOR)->setUnits(12);
    draw(Card::ID_WARRIOR, CardOrigin::Map, "crowded-units");
    // From here on seat 1 is the one looked at. The pictures of the own city have to come before
    // this line.
    gameClient->setActivePlayerPos(1);
    city(1).getBuildingTechByCardId(Card::ID_AGRICULTURE)->setStorage(11);
    draw(Card::ID_AGRICULTURE, CardOrigin::Map, "foreign-farm");
    draw(Card::ID_LEADER_INDUSTRIALIST, CardOrigin::Icon, "foreign-leader");
}

TEST_F(CardDialogSheets, Wonder) {
    // Two stages are already complete, and the resources added next pay for more.
    city().addWonderCard(card(Card::ID_OCEAN_LINER_SERVICE), 2);
    city().addResources(3);
    open(Card::ID_OCEAN_LINER_SERVICE, CardOrigin::Map);
    // Raises the number of stages to be built; the first picture shows that choice before the
    // second button carries it out.
    tap(NodeName::MORE_STAGES);
    pass(1);
    takePicture("CardDialog-wonder");
    tap(NodeName::BUILD_STAGES);
    // A fixed time instead of a wait for rest catches the dialog shortly after the building.
    pass(0.8f);
    takePicture("CardDialog-wonder-built");
}

TEST_F(CardDialogSheets, RowAndHand) {
    city().setLeader(card(Card::ID_LEADER_SCULPTOR));
    layInRow(Card::ID_TAJ_MAHAL, 12);
    draw(Card::ID_TAJ_MAHAL, CardOrigin::Row, "row");
    // Replaces the sculptor, who was there for the wonder in the row, before the cards in the hand
    // are drawn.
    city().setLeader(card(Card::ID_LEADER_ASTRONOMER));
    draw(Card::ID_OIL, CardOrigin::Hand, "technology");
    draw(Card::ID_COMMUNISM, CardOrigin::Hand, "government");
    draw(Card::ID_ENDOWMENT_OF_THE_ARTS, CardOrigin::Hand, "action");
    draw(Card::ID_HOLY_WAR, CardOrigin::Hand, "war-in-hand");
    draw(Card::ID_ASSASSINATE, CardOrigin::Hand, "aggression");
}

TEST_F(CardDialogSheets, Politics) {
    city().setLeader(card(Card::ID_LEADER_MARSHAL));
    draw(Card::ID_LEADER_MARSHAL, CardOrigin::Icon, "marshal");
    makePact(Card::ID_TRADE_ROUTES_AGREEMENT, 0, 1);
    draw(Card::ID_TRADE_ROUTES_AGREEMENT, CardOrigin::Icon, "exchange");
    // Adds a pact between seats 2 and 0 after the one between 0 and 1, so the order of these calls
    // decides which pacts the city has in each picture.
    makePact(Card::ID_INTERNATIONAL_TRADE_AGREEMENT, 2, 0);
    draw(Card::ID_INTERNATIONAL_TRADE_AGREEMENT, CardOrigin::Overview, "pact");
    draw(Card::ID_PEACE_TREATY, CardOrigin::Overview, "pact-of-others");
    declareWar(Card::ID_HOLY_WAR, 0, 2);
    draw(Card::ID_HOLY_WAR, CardOrigin::Overview, "war");
}

} // namespace
} // namespace zelvane::civ
