// Puts pictures, texts and numbers on the screen, in design units. Places stand as constants on top of a
// file:
//     constexpr Place PRICE{.at = {58, 176}, .scale = 0.8f, .color = Palette::GOLD};
//     addNumber(panel, "4*", PRICE);
#pragma once

#include "engine/Label.h"
#include "engine/Sprite.h"

#include <optional>
#include <string>
#include <vector>

namespace zelvane::civ {

/// The colours of texts on leather.
struct Palette {
    static constexpr engine::Color CREAM{255, 241, 207};
    static constexpr engine::Color GOLD{193, 166, 112};
    /// A price that can't be paid, a sum that loses.
    static constexpr engine::Color TOO_DEAR{240, 120, 95};
    /// A price that something has lowered.
    static constexpr engine::Color CHEAPER{150, 205, 110};
    /// Figures on brass and on yellow discs.
    static constexpr engine::Color INK{70, 42, 18};
    /// What pays for units only, and a sum with some of that in it.
    static constexpr engine::Color FOR_UNITS{255, 131, 140};
};

/// Points of a box as shares of its size: of a node, or of the visible screen.
struct Anchor {
    static constexpr engine::Point TOP_LEFT{0, 1}, TOP{0.5f, 1}, TOP_RIGHT{1, 1};
    static constexpr engine::Point LEFT{0, 0.5f}, CENTER{0.5f, 0.5f}, RIGHT{1, 0.5f};
    static constexpr engine::Point BOTTOM_LEFT{0, 0}, BOTTOM{0.5f, 0}, BOTTOM_RIGHT{1, 0};
};

/// Where and how a piece lies in its parent. What is left out stays as the piece has it.
struct Place {
    /// In design units.
    engine::Point at{};
    /// For a piece that lies directly on the screen: the point of the visible area from which `at` counts.
    std::optional<engine::Point> from{};
    std::optional<float> scale{};
    int z = 0;
    std::optional<engine::Point> anchor{};
    std::optional<engine::Color> color{};
    /// Texts only: lines break at this width, in design units before the scale.
    float wrapAt = 0;

    /// The same a little further on, for rows and columns.
    constexpr Place movedBy(engine::Point distance) const {
        Place moved = *this;
        moved.at = at + distance;
        return moved;
    }
};

// From design units to points
engine::Point scaled(engine::Point units);
float scaled(float units);
/// The point of the world that lies `units` away from a corner, an edge or the middle of the visible area.
engine::Point onScreen(engine::Point from, engine::Point units = {});
/// The visible area in design units: 537 high, and as wide as the shape of the screen makes it.
engine::Size getScreenUnits();

// Adding pieces. Each function gives the piece back; its parent holds it.
void putNode(engine::Node& parent, engine::Node* piece, const Place& place);
template <class Piece>
Piece* put(engine::Node& parent, Piece* piece, const Place& place) {
    putNode(parent, piece, place);
    return piece;
}
/// An empty node, from which the places of its children count.
engine::Node* addGroup(engine::Node& parent, const Place& place = {});
engine::Sprite* addPicture(engine::Node& parent, const std::string& file, const Place& place);
/// A translated text in the card font, which draws icons at some signs: names go through
/// `TextStat::getName`. Lines are aligned as the anchor is.
engine::Label* addText(engine::Node& parent, const std::string& text, const Place& place);
/// The same in the number font: large digits with their icons.
engine::Label* addNumber(engine::Node& parent, const std::string& text, const Place& place);
engine::Label* addNumber(engine::Node& parent, int number, const Place& place);
/// The same picture several times, centred on the place and `step` design units apart: actions, workers,
/// crates.
std::vector<engine::Sprite*> addRow(engine::Node& parent, const std::string& file, int count,
                                    engine::Point step, const Place& place);

// Fitting
/// Makes a piece smaller if it is wider than so many design units.
void shrinkToWidth(engine::Node& piece, float width);
/// The middle of a piece's own box, in design units: the place for what lies on it.
engine::Point getMiddleUnits(const engine::Node& piece);

} // namespace zelvane::civ
