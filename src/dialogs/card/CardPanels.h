// What stands on the panel beside a large card. Each function reads the shown civilization and adds its
// pieces to the panel; none changes the match. Wonders under construction have the class `WonderPanel`.
#pragma once

#include "dialogs/card/CardMove.h"

#include <functional>

namespace zelvane::civ {

class Card;
class TechCard;

// Cards that aren't in play yet (HandPanels.cpp)
void fillRowPanel(engine::Node& panel, Card* card, const MoveHandler& tapped);
/// What playing the card costs or gives just now, and a button for each way to play it.
void fillHandPanel(engine::Node& panel, Card* card, const MoveHandler& tapped);
/// As much of the panel stays off the screen as the card has no use for.
float getHandPanelMargin(const Card& card);

// Buildings and units (TechnologyPanel.cpp, TechnologyButtons.cpp)
/// A tab for each era; `chosen` gets the technology of the same type from that era.
void addEraTabs(engine::Node& panel, const Card& technology, const std::function<void(Card*)>& chosen);
/// The people who work there, what they yield and what is in store.
void fillTechnologyPanel(engine::Node& panel, const Card& technology);
/// Build, upgrade and destroy, with their prices.
void addTechnologyButtons(engine::Node& panel, TechCard* technology, const MoveHandler& tapped);

// Leaders, pacts and wars (PoliticsPanels.cpp)
void fillMarshalPanel(engine::Node& panel, const MoveHandler& tapped);
/// The partners, and unless `tapped` is empty the button that uses or cancels the pact.
void fillPactPanel(engine::Node& panel, const Card& pact, const MoveHandler& tapped);
/// Whether the pact's panel is about the exchange of goods, which takes more room.
bool offersExchange(const Card& pact);
void fillWarPanel(engine::Node& panel, const Card& war);

} // namespace zelvane::civ
