/*
 * Translates places and scales of the layout files into those of the loaded layout, and draws
 * there. Every addition ends in add, which converts the place and cancels the layout's own scale;
 * widths are measured in layout units, so that callers can reason in one system. Paragraphs look
 * at the signs already on the plate, so signs that need room in a text field have to be added
 * before the text.
 */
#include "view/card/CardFace.h"

#include "framework/ScreenScale.h"
#include "view/kit/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

namespace {

/// Units of a layout file for each unit of the design.
constexpr float UNITS = 2;

/// From places of a layout file to those of this run.
float getShare() {
    // Without the large pictures, a place at 104 becomes 52.
    return isLargeResource() ? 1 : 1 / UNITS;
}

float getWidth(const engine::Node& node, float scale) {
    // Gives layout units, to compare with the widths that callers pass. At a scale ratio of 1, a
    // content width of 100 counts as 200.
    return node.getContentSize().width * scale * UNITS / getScaleRatio();
}

/// Makes the lines about equally long, without adding one.
void balanceLines(engine::Label& label) {
    constexpr float STEP = 0.95f;
    // The height stands for the number of lines: as long as it stays the same, no line was added.
    const float height = label.getContentSize().height;
    float width = label.getMaximumLineWidth();
    while (label.getContentSize().height == height) {
        // Keeps the last limit that didn't change the height. A text 380 wide under a limit of 400
        // is tried at 361 next.
        width = label.getMaximumLineWidth();
        label.setMaximumLineWidth(std::min(width, label.getContentSize().width) * STEP);
        // A word that can't be broken sticks out over the limit. Narrowing further would gain
        // nothing, and the height might never change to end the loop.
        if (label.getContentSize().width > label.getMaximumLineWidth())
            break;
    }
    // The last try was one step too narrow, so the limit before it is put back.
    label.setMaximumLineWidth(width);
}

} // namespace

engine::Label* CardFace::getTextField(const std::string& field) const {
    return layout.getChild<engine::Label>(field);
}

void CardFace::setText(const std::string& field, const std::string& text) {
    if (engine::Label* label = getTextField(field))
        label->setText(text);
}

void CardFace::setTextWithin(const std::string& field, const std::string& text, float width) {
    engine::Label* label = getTextField(field);
    if (!label)
        return;
    label->setText(text);
    // Measured after the text is set, and with the layout's scale, which acts on the label too. A
    // text of 250 units in a width of 200 gets 0.8 of its scale; one that fits keeps it.
    const float needed = getWidth(*label, label->getScale() * getScaleFactor());
    label->setScale(label->getScale() * std::min(1.0f, width / needed));
}

// Works in layout units and takes the field's position as its lower left corner. A field from 100
// to 400 with a sign that reaches up to 160 leaves 160 to 400. Signs that end at or above the
// field's top, or below its bottom, don't count, and neither does where they stand sideways.
engine::Rect CardFace::getFreeRoom(const engine::Node& field) const {
    engine::Rect room(field.getPosition() / getShare(), field.getContentSize() * (1 / getShare()));
    const float top = room.getMaxY();
    for (const auto& sign : layout.getChildren()) {
        const float signTop = sign->getBoundingBox().getMaxY() / getShare();
        if (sign.get() != &field && sign->getLocalZ() == ON_PLATE && signTop > room.y && signTop < top) {
            room.y = signTop;
            room.height = top - signTop;
        }
    }
    return room;
}

void CardFace::setParagraph(const std::string& field, const std::string& text) {
    constexpr float TYPE_SIZES[] = {1.1f, 1, 0.92f, 0.85f, 0.78f, 0.72f, 0.66f};
    const engine::Node* place = layout.getChildByName(field);
    if (!place || text.empty())
        return;
    const engine::Rect room = getFreeRoom(*place);
    // Line widths are set in the label's own measure, so the room is converted the opposite way to
    // getWidth.
    const engine::Size points = room.getSize() * (getScaleRatio() / UNITS);
    engine::Label* label = addText(text, room.getCenter());
    label->setName("rule text");
    label->setColor(place->getColor());
    float scale = 1;
    // Goes from the largest type down and stops at the first that fits. If none does, the smallest
    // stays.
    for (const float size : TYPE_SIZES) {
        scale = size;
        // Lines are broken before the label is scaled, so the limit is divided by the scale: a
        // room of 330 breaks at 300 in size 1.1.
        label->setMaximumLineWidth(points.width / scale);
        if (label->getContentSize().height * scale <= points.height &&
            label->getContentSize().width * scale <= points.width)
            break;
    }
    label->setScale(scale / getScaleFactor());
    // Comes last, as the type size and with it the number of lines must be settled. It only
    // narrows the lines, so the text still fits.
    balanceLines(*label);
}

void CardFace::setPicture(const std::string& field, const std::string& file) {
    if (auto* picture = layout.getChild<engine::ImageView>(field))
        picture->setPicture(file);
}

void CardFace::removeFields(std::initializer_list<const char*> fields) {
    for (const char* field : fields) {
        if (engine::Node* node = layout.getChildByName(field))
            layout.removeChild(node);
    }
}

void CardFace::add(engine::Node* node, engine::Point place, float scale, int z) {
    node->setPosition(place * getShare());
    // The layout as a whole is fitted to the picture set, which must not reach what has its size already.
    node->setScale(scale / getScaleFactor());
    layout.addChild(node, z);
}

engine::ImageView* CardFace::addPicture(const std::string& file, engine::Point place, float scale, int z) {
    engine::ImageView* picture = engine::ImageView::create(file);
    add(picture, place, scale, z);
    return picture;
}

engine::Label* CardFace::addText(const std::string& text, engine::Point place, float scale, int z) {
    engine::Label* label = engine::Label::create(text, TextStat::TEXT_FONT, engine::TextAlignment::Center);
    add(label, place, scale, z);
    return label;
}

engine::Label* CardFace::addNumber(const std::string& text, engine::Point place, float scale, int z) {
    engine::Label* label = engine::Label::create(text, TextStat::NUMBER_FONT, engine::TextAlignment::Center);
    add(label, place, scale, z);
    return label;
}

void CardFace::addSpread(const std::vector<engine::Node*>& nodes, float left, float right, float y,
                         float scale) {
    float needed = 0;
    for (const engine::Node* node : nodes)
        needed += getWidth(*node, scale);
    // A room of 172 for nodes of 215 shrinks them to 0.8 and leaves no gaps. Three nodes of 100 in
    // all keep their size and get four gaps of 18.
    const float fit = std::min(1.0f, (right - left) / needed);
    scale *= fit;
    const float gap = (right - left - needed * fit) / static_cast<float>(nodes.size() + 1);
    float x = left;
    for (engine::Node* node : nodes) {
        const float width = getWidth(*node, scale);
        // The place is the middle of the node, so a node needs its anchor in the centre, as
        // createRow sets it.
        add(node, {x + gap + width / 2, y}, scale);
        x += gap + width;
    }
}

engine::Node* CardFace::createRow(const std::string& file, int count, float step, float scale) {
    engine::Node* row = engine::Node::create();
    row->setAnchor(0.5f, 0.5f);
    for (int i = 0; i < count; ++i) {
        engine::ImageView* picture = engine::ImageView::create(file);
        const engine::Size size = picture->getContentSize() * scale;
        // The scale is set on the pictures, not on the row, because add overwrites the scale of
        // the node it gets.
        picture->setScale(scale);
        // Three pictures 40 wide with a step of 0.75 start at 0, 30 and 60, and the row is 100
        // wide. With a count of zero the row stays without a size.
        const float shift = static_cast<float>(i) * size.width * step;
        picture->setPosition(shift + size.width / 2, size.height / 2);
        row->addChild(picture);
        row->setContentSize({shift + size.width, size.height});
    }
    return row;
}

} // namespace zelvane::civ
