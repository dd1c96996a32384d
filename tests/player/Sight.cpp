/*
 * Takes one look at the running scene and lists what a finger could touch in it. The constructor
 * collects the visible nodes in tree order, sorts them by global order and walks them backwards,
 * from the uppermost down to the first dialog. On the way it notes labels that look untranslated
 * and turns cards, menu items and widgets into targets if their touch point is within reach. A
 * target without a name of its own is traced from its caption back to the translation key, or else
 * named after a parent.
 */
#include "player/Sight.h"

#include "engine/CheckBox.h"
#include "engine/Director.h"
#include "engine/EditBox.h"
#include "engine/Label.h"
#include "engine/MenuItem.h"
#include "engine/ScrollView.h"
#include "engine/Slider.h"
#include "framework/CivButton.h"
#include "framework/Dialog.h"
#include "framework/Language.h"
#include "framework/Scene.h"
#include "stage/Finger.h"
#include "stage/Untranslated.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteCard.h"
#include "view/hand/HandSprite.h"

#include <algorithm>
#include <cxxabi.h>
#include <fstream>
#include <map>
#include <ranges>

namespace zelvane::civ {

using engine::Node;

namespace {

/// Cards overlap from the right, so this part of each stays free.
constexpr engine::Point GRIP_ON_CARD{12, 70};

template <class... Classes>
bool isOneOf(const Node& node) {
    return (dynamic_cast<const Classes*>(&node) || ...);
}

/// Of several keys with one translation the shortest.
std::map<std::string, std::string> readKeysByText() {
    const std::string start = "msgid \"";
    std::map<std::string, std::string> keys;
    for (const std::string catalogue : {"en", "en2", "en3"}) {
        std::ifstream file(PROJECT_DIRECTORY "/assets/texts/" + catalogue + ".po");
        for (std::string line; std::getline(file, line);) {
            if (!line.starts_with(start))
                continue;
            // Cuts off the start and the closing quote: msgid "OK" has 10 characters and the start
            // 7, so 10 - 7 - 1 = 2 are kept.
            const std::string key = line.substr(start.size(), line.size() - start.size() - 1);
            // A text met for the first time gets an empty entry here, which the key then fills. Of
            // two keys with the same length the earlier stays.
            if (std::string& known = keys[__(key)]; known.empty() || key.size() < known.size())
                known = key;
        }
    }
    return keys;
}

std::string findCaptionKey(const Node& node) {
    // Read once per process, at the first call, so the keys belong to the translations that held
    // at that moment.
    static const std::map<std::string, std::string> keys = readKeysByText();
    for (const auto& child : node.getChildren()) {
        const auto* label = dynamic_cast<const engine::Label*>(child.get());
        if (const auto found = label ? keys.find(label->getText()) : keys.end(); found != keys.end())
            return found->second;
    }
    return "";
}

std::string getName(const Node& node) {
    std::string name = node.getName().empty() ? findCaptionKey(node) : node.getName();
    for (const Node* whole = node.getParent(); name.empty() && whole; whole = whole->getParent())
        name = whole->getName();
    // In "item_12" the last other character is the m at index 3, so erase(4) leaves "item". A name
    // of nothing but digits gives npos, and npos + 1 is 0, which empties it and lets the class
    // name step in.
    name.erase(name.find_last_not_of("0123456789 _-") + 1);
    return name.empty() ? Sight::getClassName(typeid(node)) : name;
}

bool isInHand(const Node& node) {
    return isOneOf<HandSprite>(node) || (node.getParent() && isInHand(*node.getParent()));
}

} // namespace

Scene& Sight::getScreen() {
    return dynamic_cast<Scene&>(*engine::Director::get().getRunningScene()->getChildren().at(0));
}

std::string Sight::getClassName(const std::type_info& type) {
    // The demangler allocates with malloc, so its result has to go back through free.
    const std::unique_ptr<char, decltype(&std::free)> demangled(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
    const std::string name = demangled.get();
    return name.substr(name.rfind(':') + 1);
}

bool Sight::isWithinReach(const Node& node, engine::Point place) {
    for (const Node* frame = &node; frame; frame = frame->getParent()) {
        if (frame->clipsAway(place))
            return false;
    }
    const engine::Director& director = engine::Director::get();
    return engine::Rect(director.getVisibleOrigin(), director.getVisibleSize()).contains(place);
}

Sight::Sight() {
    std::vector<Seen> seen;
    collect(getScreen(), 0, seen);
    // It must be stable: nodes of equal global order keep their tree order, in which parents come
    // before their children.
    std::ranges::stable_sort(seen, {}, &Seen::globalOrder);
    const Node* front = &getScreen();
    for (const Node* node : seen | std::views::reverse | std::views::transform(&Seen::node)) {
        // With equal global order a dialog stands before its children in the list, so on the way
        // back its own buttons have been taken by now, and what lies beneath it is left out.
        if (isOneOf<Dialog>(*node)) {
            front = node;
            break;
        }
        read(*node);
        addIfTouchable(*node);
    }
    place = getClassName(typeid(*front));
}

void Sight::collect(Node& node, float globalOrder, std::vector<Seen>& seen) {
    if (!node.isVisible())
        return;
    // Zero means that the parent's order holds: under a parent with 5, a child with 0 counts as 5
    // and a child with 2 as 2.
    if (node.getGlobalOrder() != 0)
        globalOrder = node.getGlobalOrder();
    seen.push_back({&node, globalOrder});
    for (const auto& child : node.getChildren())
        collect(*child, globalOrder, seen);
}

void Sight::read(const Node& node) {
    if (const auto* label = dynamic_cast<const engine::Label*>(&node);
        label && looksUntranslated(label->getText()))
        unreadableText = label->getText();
}

void Sight::addIfTouchable(const Node& node) {
    using namespace engine;
    if (const auto* card = dynamic_cast<const SpriteCard*>(&node)) {
        add(node, {.name = isInHand(node) ? "hand card" : "card",
                   .place = node.convertToWorldSpace(scaled(GRIP_ON_CARD)),
                   .looksEnabled = card->isEnabledCard(),
                   .isCard = true});
    } else if (const auto* item = dynamic_cast<const MenuItem*>(&node)) {
        add(node, {getName(node), Finger::getMiddle(node), item->isEnabled()});
    } else if (const auto* widget = dynamic_cast<const Widget*>(&node);
               widget && widget->isEnabled() &&
               isOneOf<Button, CheckBox, EditBox, Slider, ScrollView>(node)) {
        // A disabled widget is not listed, whereas a disabled menu item is, as one that looks
        // grey. A CivButton can be enabled as a widget and still look grey.
        const auto* button = dynamic_cast<const CivButton*>(&node);
        add(node, {getName(node), Finger::getMiddle(node), !button || button->getIsEnabled()});
    }
}

void Sight::add(const Node& node, Target target) {
    if (isWithinReach(node, target.place))
        targets.push_back(std::move(target));
}

} // namespace zelvane::civ
