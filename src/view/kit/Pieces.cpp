/*
 * Converts design units to points and adds groups, pictures and labels where a `Place` says.
 * Callers give positions and widths in design units, and the scale ratio is applied here, at the
 * last moment. `putNode` applies the optional parts of a place, while the adding functions create
 * the piece to be placed. `shrinkToWidth` and `getMiddleUnits` go by the finished piece, whose
 * size is in points.
 */
#include "view/kit/Pieces.h"

#include "framework/ScreenScale.h"
#include "view/kit/TextStat.h"

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

engine::TextAlignment getAlignment(const Place& place) {
    // The lines of a text align to the side at which the label is anchored; without an anchor they
    // are centred.
    const float share = place.anchor.value_or(Anchor::CENTER).x;
    if (share == Anchor::LEFT.x)
        return engine::TextAlignment::Left;
    return share == Anchor::RIGHT.x ? engine::TextAlignment::Right : engine::TextAlignment::Center;
}

engine::Label* addLabel(Node& parent, const std::string& text, const char* font, const Place& place) {
    return put(parent, engine::Label::create(text, font, getAlignment(place), scaled(place.wrapAt)), place);
}

} // namespace

// From design units to points

Point scaled(Point units) {
    return units * getScaleRatio();
}

float scaled(float units) {
    return units * getScaleRatio();
}

Point onScreen(Point from, Point units) {
    const engine::Size visible = getRealVisibleSize();
    // `from` is a share of the visible area: {0.5, 0.5} on 800 x 600 points, with units {10, 0}
    // and a ratio of 2, gives {420, 300} from the visible origin.
    return getVisibleOrigin() + Point{from.x * visible.width, from.y * visible.height} + scaled(units);
}

engine::Size getScreenUnits() {
    const engine::Size visible = getRealVisibleSize();
    return {visible.width / getScaleRatio(), visible.height / getScaleRatio()};
}

// Adding pieces

void putNode(Node& parent, Node* piece, const Place& place) {
    // With `from` the result is a point on the screen but is set as a position in the parent, so
    // the parent has to lie unmoved and unscaled on the screen. Without it the place counts from
    // the parent's own origin.
    piece->setPosition(place.from ? onScreen(*place.from, place.at) : scaled(place.at));
    // Parts that the place leaves out keep the value the piece came with.
    if (place.scale)
        piece->setScale(*place.scale);
    if (place.anchor)
        piece->setAnchor(*place.anchor);
    if (place.color)
        piece->setColor(*place.color);
    parent.addChild(piece, place.z);
}

Node* addGroup(Node& parent, const Place& place) {
    return put(parent, Node::create(), place);
}

engine::Sprite* addPicture(Node& parent, const std::string& file, const Place& place) {
    return put(parent, engine::Sprite::create(file), place);
}

engine::Label* addText(Node& parent, const std::string& text, const Place& place) {
    return addLabel(parent, text, TextStat::TEXT_FONT, place);
}

engine::Label* addNumber(Node& parent, const std::string& text, const Place& place) {
    return addLabel(parent, text, TextStat::NUMBER_FONT, place);
}

engine::Label* addNumber(Node& parent, int number, const Place& place) {
    return addNumber(parent, std::to_string(number), place);
}

std::vector<engine::Sprite*> addRow(Node& parent, const std::string& file, int count, Point step,
                                    const Place& place) {
    // The row is centred on the place: three pieces lie at -1, 0 and 1 steps, four at -1.5, -0.5,
    // 0.5 and 1.5. A count of 0 gives an empty row.
    std::vector<engine::Sprite*> row;
    for (int index = 0; index < count; ++index)
        row.push_back(addPicture(parent, file, place.movedBy(step * (float(index) - float(count - 1) / 2))));
    return row;
}

// Fitting

void shrinkToWidth(Node& piece, float width) {
    // Includes the present scale, so a piece that fits already is left alone and none is enlarged.
    // At a ratio of 2 and a width of 100, a piece of 400 points goes from scale 1 to 0.5.
    const float actual = piece.getContentSize().width * piece.getScale();
    if (actual > scaled(width))
        piece.setScale(piece.getScale() * scaled(width) / actual);
}

Point getMiddleUnits(const Node& piece) {
    const engine::Size size = piece.getContentSize();
    // Divides by the ratio because a `Place` multiplies by it again: 200 x 100 points at a ratio
    // of 2 give {50, 25}, which is placed at {100, 50}.
    return Point{size.width, size.height} * (0.5f / getScaleRatio());
}

} // namespace zelvane::civ
