/*
 * Turns the JSON of a layout file into a tree of nodes. loadLayout reads and parses the text, then
 * createTree works from the root down: createByType makes the node, setUp gives it the common
 * values, and its children follow by recursion. Fields wraps one JSON object and supplies
 * defaults, so createByType and setUp need not test whether a value is there or of the right kind.
 * The document lives only during loadLayout, while the nodes stay behind.
 */
#include "engine/LayoutLoader.h"

#include "engine/Button.h"
#include "engine/Files.h"
#include "engine/ImageView.h"
#include "engine/Label.h"
#include "engine/Log.h"
#include "engine/ScrollView.h"

#include <rapidjson/document.h>

namespace engine {

namespace {

constexpr const char* DEFAULT_FONT = "civ/cardText.fnt";

/// The fields of one node in the file. What is missing or of another type gives the default.
class Fields {
public:
    // Holds a reference, so the JSON value must outlive it. The value must be an object, since
    // FindMember demands one; loadLayout and createTree check this before they go on.
    explicit Fields(const rapidjson::Value& value) : value(value) {}

    const rapidjson::Value* find(const char* name) const {
        const auto member = value.FindMember(name);
        return member == value.MemberEnd() ? nullptr : &member->value;
    }
    std::string getText(const char* name, const char* otherwise = "") const {
        const rapidjson::Value* field = find(name);
        return field && field->IsString() ? field->GetString() : otherwise;
    }
    float getNumber(const char* name, float otherwise) const {
        const rapidjson::Value* field = find(name);
        return field && field->IsNumber() ? field->GetFloat() : otherwise;
    }
    bool getFlag(const char* name, bool otherwise) const {
        const rapidjson::Value* field = find(name);
        return field && field->IsBool() ? field->GetBool() : otherwise;
    }
    // Only an array of exactly two elements counts; [5] or [1, 2, 3] gives the default.
    Point getPair(const char* name, Point otherwise) const {
        const std::vector<float> numbers = getNumbers(name);
        return numbers.size() == 2 ? Point{numbers[0], numbers[1]} : otherwise;
    }
    Size getSize(const char* name, Size otherwise) const {
        const Point pair = getPair(name, {otherwise.width, otherwise.height});
        return {pair.x, pair.y};
    }
    std::vector<float> getNumbers(const char* name) const {
        std::vector<float> numbers;
        const rapidjson::Value* field = find(name);
        if (!field || !field->IsArray())
            return numbers;
        // An element that is no number becomes 0 instead of being dropped, so the others keep
        // their places: [3, "a"] reads as 3 and 0.
        for (const rapidjson::Value& element : field->GetArray())
            numbers.push_back(element.IsNumber() ? element.GetFloat() : 0);
        return numbers;
    }

private:
    const rapidjson::Value& value;
};

/// Makes a node of the wanted type with what only this type has; null when there is no such type.
Node* createByType(const Fields& fields) {
    const std::string type = fields.getText("type", "layout");
    const PictureSource source = fields.getFlag("frame", false) ? PictureSource::Frame : PictureSource::File;
    if (type == "layout") {
        Layout* layout = Layout::create();
        layout->setContentSize(fields.getSize("size", {}));
        return layout;
    }
    if (type == "image")
        return ImageView::create(fields.getText("src"), source);
    if (type == "text")
        return Label::create(fields.getText("text"), fields.getText("font", DEFAULT_FONT));
    if (type == "button")
        return Button::create(fields.getText("src"), fields.getText("pressed"), fields.getText("disabled"),
                              source);
    if (type == "scroll") {
        ScrollView* scrollView = ScrollView::create();
        const Size size = fields.getSize("size", {});
        scrollView->setContentSize(size);
        scrollView->setInnerSize(fields.getSize("inner", size));
        return scrollView;
    }
    logError("engine", "no layout node of the type " + type);
    return nullptr;
}

/// Sets what all types have.
void setUp(Node& node, const Fields& fields) {
    node.setName(fields.getText("name"));
    node.setPosition(fields.getPair("pos", {}));
    // The default is the anchor the node already has, so types that start with different anchors
    // keep theirs.
    node.setAnchor(fields.getPair("anchor", node.getAnchor()));
    const float scale = fields.getNumber("scale", 1);
    // A number fails as a pair and a pair fails as a number, so one of the two reads takes effect:
    // 2 gives 2 and 2, [1, 3] gives 1 and 3, and a missing field gives 1 and 1.
    const Point scales = fields.getPair("scale", {scale, scale});
    node.setScale(scales.x, scales.y);
    node.setRotation(fields.getNumber("rot", 0));
    node.setLocalZ(static_cast<int>(fields.getNumber("z", 0)));
    node.setTag(static_cast<int>(fields.getNumber("tag", Node::NO_TAG)));
    node.setOpacity(static_cast<int>(fields.getNumber("opacity", 255)));
    node.setVisible(fields.getFlag("visible", true));
    const std::vector<float> color = fields.getNumbers("color");
    // Any other count leaves the node's color as it was made.
    if (color.size() == 3)
        node.setColor({static_cast<std::uint8_t>(color[0]), static_cast<std::uint8_t>(color[1]),
                       static_cast<std::uint8_t>(color[2])});
    const std::string flip = fields.getText("flip");
    node.setFlippedX(flip.find('x') != flip.npos);
    node.setFlippedY(flip.find('y') != flip.npos);
}

// Null for an unknown type, and then its children are not built either.
Node* createTree(const rapidjson::Value& value) {
    const Fields fields(value);
    Node* node = createByType(fields);
    if (!node)
        return nullptr;
    setUp(*node, fields);
    const rapidjson::Value* children = fields.find("children");
    if (!children || !children->IsArray())
        return node;
    for (const rapidjson::Value& child : children->GetArray()) {
        // addChild ignores null, so an unknown type costs only its own branch. Children go in by
        // file order, which decides among equal z.
        if (child.IsObject())
            node->addChild(createTree(child));
    }
    return node;
}

} // namespace

Layout* loadLayout(const std::string& file) {
    const auto text = Files::read(file);
    rapidjson::Document document;
    if (text)
        document.Parse<rapidjson::kParseIterativeFlag>(text->data(), text->size());
    // A root whose class is not a Layout fails the cast and ends in the same log line as a missing
    // or damaged file.
    auto* layout = text && !document.HasParseError() && document.IsObject()
                       ? dynamic_cast<Layout*>(createTree(document))
                       : nullptr;
    if (!layout)
        logError("engine", "no layout in " + file);
    return layout;
}

} // namespace engine
