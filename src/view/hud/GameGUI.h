// The HUD: everything around the map of the shown city, and the hand at the lower edge.
#pragma once

#include "engine/Layer.h"
#include "view/PlayerMoves.h"

#include <functional>
#include <vector>

namespace zelvane::civ {

class Board;
class HandSprite;
class HudSection;
class LeftButtons;
class MatchFlow;
class Screens;
class Warnings;
enum class Motion;
enum class Panel;
struct Place;

/// A leather frame with a number of sections on it, which stand in `view/hud`. Each of them reads the match
/// anew at every refresh and remembers only what it shows, so as to animate the difference; a refresh may
/// come at any time, also while the last one still moves. The HUD itself puts them together, refreshes hand
/// and map with them, and decides what a tap leads to. Its pieces are named in `NodeNames.h`.
class GameGUI : public engine::Layer {
public:
    /// On the screen, above the map.
    static constexpr int Z = 2;

    /// Lays the HUD and the hand on the screen, which holds both. Needs a match.
    static GameGUI* create(engine::Node& screen, Screens& screens, MatchFlow& flow, PlayerMoves& moves,
                           Board& board);

    GameGUI(engine::Node& screen, Screens& screens, MatchFlow& flow, PlayerMoves& moves, Board& board);
    bool init() override;

    // Keeping up with the match
    /// Shows the table as it is now: HUD, hand and map. `shown` runs at once, or, when the table has turned
    /// to another seat, as soon as the left buttons have its colour.
    void refresh(MapEffect effect = MapEffect::None, std::function<void()> shown = nullptr);
    /// Hunger and revolt are announced once, until this is called.
    void forgetWarnings();
    /// The match is left: nothing that was delayed happens any more.
    void stopActions();

    HandSprite* getHand() const { return hand; }

    // Where things rest in the world, whether they are shown or not
    static engine::Point getPlayerPos();
    static engine::Point getLeaderPos();
    static engine::Point getGovernmentPos();
    static engine::Point getPactPos();
    /// The middle of the bar.
    static engine::Point getTacticPos();
    /// The ring of a `Stat`, from resources to happiness; for anything else the middle of the screen.
    static engine::Point getStatPos(int statId);
    /// The button at the left edge that opens it.
    static engine::Point getButtonPos(Panel panel);

private:
    // Putting it together
    void addFrame();
    void addTopBand();
    void addCardIcons();
    void addStatRings();
    void addHand();
    void connectHandAndMap();
    template <class Section, class... Arguments>
    Section* addSection(engine::Node& parent, const Place& place, Arguments&&... arguments);
    void refreshSections(Motion motion);

    // What taps lead to (GameGUITaps.cpp)
    void portraitTapped();
    void leftButtonTapped(Panel panel);
    void addWorkerTapped();
    void sandglassTapped();
    void statTapped(int statId);
    void leaderTapped(Card* leader);
    void pactTapped(Card* pact);
    void openCard(Card* card, engine::Point from);

    engine::Node& screen;
    Screens& screens;
    MatchFlow& flow;
    PlayerMoves& moves;
    Board& board;

    // The screen holds all of them. Some of the sections lie on the hand.
    HandSprite* hand = nullptr;
    std::vector<HudSection*> sections;
    LeftButtons* leftButtons = nullptr;
    Warnings* warnings = nullptr;

    /// The questions of a purchase are open. A refresh ends that too, as a replaced match may never answer.
    bool isBuyingWorker = false;
};

} // namespace zelvane::civ
