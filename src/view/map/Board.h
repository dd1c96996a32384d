// The map of the shown city, with everything that lies on it.
#pragma once

#include "engine/Layer.h"
#include "view/map/CityPlan.h"
#include "view/PlayerMoves.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class EventPanel;
class MatchFlow;
class Screens;
class Slot;
class TroubleMarks;
class TurnOverlay;

/// Lies below the HUD and shows the civilization of the shown seat: its buildings, units and wonders, the
/// marks of war, hunger and revolt, the event piles of the political phase, and online whom the match waits
/// for. It reads the match at each refresh and changes nothing in it.
class Board : public engine::Layer {
public:
    static Board* create(Screens& screens, MatchFlow& flow) {
        return engine::createNode<Board>(screens, flow);
    }

    Board(Screens& screens, MatchFlow& flow) : screens(screens), flow(flow) {}
    bool init() override;

    // Showing the match
    void refresh(bool animate, MapEffect effect = MapEffect::None);
    /// An event or colony card was played: the piles show it, and a second later the event is resolved. The
    /// screen is busy until then.
    void eventDropped(Card* card);
    /// Lets the overlay that tells whose turn it is online come back after the player has closed it.
    void setShowNextPlayerView(bool show) { showNextPlayerView = show; }
    void stopFireworks();
    /// Drops all steps that are still to come, as the match is left.
    void stopActions();

    // Places in the world, by the type of a card; for wonders that of the first one
    /// The middle of the picture.
    engine::Point getCardPosition(int type) const;
    /// Its lower left corner.
    engine::Point getSlotPosition(int type) const;

    // The hand, which covers the lower edge while it is open
    void handShown();
    void handHiding();
    /// While this says yes, buildings don't answer taps.
    void setIsHandOpen(std::function<bool()> query) { isHandOpen = std::move(query); }

private:
    void addMap();
    Slot* findSlot(int type) const;
    bool takesTaps() const;
    void slotClicked(const Slot& slot);

    void refreshOverlays(bool animate);
    bool isWaitingForAnother() const;
    void removeEventPanel(bool animate);

    Screens& screens;
    MatchFlow& flow;
    std::function<bool()> isHandOpen;
    bool showNextPlayerView = true;

    // The children keep them alive.
    std::vector<Slot*> slots;
    engine::Node* fireworks = nullptr;
    TroubleMarks* marks = nullptr;
    TurnOverlay* turnOverlay = nullptr;
    /// Null outside the political phase.
    EventPanel* eventPanel = nullptr;
};

} // namespace zelvane::civ
