// Fills in a card's layout and adds what only this card has.
#pragma once

#include "engine/ImageView.h"
#include "engine/Label.h"
#include "engine/Layout.h"

#include <initializer_list>
#include <string>
#include <vector>

namespace zelvane::civ {

/// The pen with which cards are drawn. Places are those of layout files: a large card is 676 x 930, a small
/// one 208 x 286. At scale 1 a picture has the size that it has in a layout file at scale 1, so faces measure
/// the same with both picture sets.
class CardFace {
public:
    explicit CardFace(engine::Layout& layout) : layout(layout) {}

    // Fields of the layout file. One that the file doesn't have is passed over.
    void setText(const std::string& field, const std::string& text);
    void setText(const std::string& field, int number) { setText(field, std::to_string(number)); }
    /// Makes the text smaller if it is wider than this.
    void setTextWithin(const std::string& field, const std::string& text, float width);
    /// Sets a text in the largest type with which it fits into a field that has a size. Signs that stand in
    /// the lower part of the field keep their room.
    void setParagraph(const std::string& field, const std::string& text);
    void setPicture(const std::string& field, const std::string& file);
    void removeFields(std::initializer_list<const char*> fields);
    engine::Label* getTextField(const std::string& field) const;

    // Additions
    void add(engine::Node* node, engine::Point place, float scale = 1, int z = ON_PLATE);
    engine::ImageView* addPicture(const std::string& file, engine::Point place, float scale = 1,
                                  int z = ON_PLATE);
    engine::Label* addText(const std::string& text, engine::Point place, float scale = 1, int z = ON_PLATE);
    engine::Label* addNumber(const std::string& text, engine::Point place, float scale = 1, int z = ON_PLATE);
    /// Puts things side by side, with equal room around them, on the line at `y`; smaller if they need more
    /// room.
    void addSpread(const std::vector<engine::Node*>& nodes, float left, float right, float y,
                   float scale = 1);

    /// The same picture several times, each covering a part of the one before; a node like a single picture.
    /// `step` is the share of its width by which the next one is moved.
    static engine::Node* createRow(const std::string& file, int count, float step, float scale = 1);

    // What lies above what: pictures below the plates, texts and icons on them.
    static constexpr int ON_PICTURE = 1;
    static constexpr int ON_PLATE = 3;

private:
    /// What the signs in a field leave free above them.
    engine::Rect getFreeRoom(const engine::Node& field) const;

    engine::Layout& layout;
};

} // namespace zelvane::civ
