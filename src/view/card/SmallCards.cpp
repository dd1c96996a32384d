/*
 * Makes small cards, lays them in overlapping rows, finds them under a finger and switches them
 * between names and pictures. Cards made here carry a tag, by which refreshCardNames later tells
 * them from cards that keep their pictures. The setting lives in the stored data, not in the
 * cards, so after a change the nodes have to be refreshed, as the button does.
 */
#include "view/card/SmallCards.h"

#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/SoundManager.h"
#include "view/card/SpriteFactory.h"
#include "view/kit/Buttons.h"
#include "view/NodeNames.h"

#include <algorithm>
#include <ranges>

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

constexpr Place MARK_DISC{.scale = 0.8f};
constexpr Place MARK_SIGN{.scale = 0.4f};
constexpr Place NAMES_ICON{.at = {37, 40}, .scale = 0.9f};
// By this name refreshCardNames finds the button's icon again.
constexpr const char* NAMES_ICON_NAME = "card names icon";

// Shows what a press leads to: the picture sign while names are shown, the letters while pictures
// are.
const char* getNamesIcon() {
    return areCardNamesShown() ? "civ/ico_picture.png" : "civ/ico_abc.png";
}

/// The tag of the cards that follow the setting. Others, like those of the journal, keep their pictures.
constexpr int FOLLOWS_NAME_SETTING = 1;

/// In points, on every screen.
constexpr float DRAG_THRESHOLD = 10;

// A card that already shows its name is left alone, so its panel isn't built and faded in anew.
// Each blank becomes a line break, which puts every word on its own line.
void followNameSetting(SpriteCard& card) {
    if (!areCardNamesShown())
        card.removeNameInsteadImage(true);
    else if (!card.isNameShown())
        card.renderNameInsteadImage(replaceAll(card.getCard()->getName(), " ", "\n"));
}

} // namespace

// Making them

SpriteCard* createSmallCard(Card* card) {
    SpriteCard* widget = SpriteFactory::createCard(card);
    widget->setTag(FOLLOWS_NAME_SETTING);
    followNameSetting(*widget);
    return widget;
}

std::vector<SpriteCard*> addCardRow(Node& parent, const std::vector<Card*>& cards, float width,
                                    const Place& first) {
    const float step = getCardStep(int(cards.size()), width);
    std::vector<SpriteCard*> row;
    for (Card* card : cards) {
        row.push_back(put(parent, createSmallCard(card), first.movedBy({float(row.size()) * step, 0})));
        // The next card covers all but a strip of this one, and the name has to fit into that
        // strip. The last card is seen whole.
        if (row.size() < cards.size())
            row.back()->setSeenWidth(step);
    }
    return row;
}

float getCardStep(int count, float width) {
    // With fewer than two cards there is no distance to share out, and the division below would be
    // by zero or less.
    if (count < 2)
        return SMALL_CARD.width;
    // Five cards in a width of 320 stand (320 - 104) / 4 = 54 apart. Three in 400 would get 148,
    // but stop at 104, edge to edge.
    return std::min(SMALL_CARD.width, (width - SMALL_CARD.width) / float(count - 1));
}

Node* addChoiceMark(Node& parent, ChoiceMark mark, const Place& place) {
    const bool isTick = mark == ChoiceMark::Tick;
    Node* group = addGroup(parent, place);
    addPicture(*group, isTick ? "civ/dot3_green.png" : "civ/dot3_red.png", MARK_DISC);
    addPicture(*group, isTick ? "civ/ico_check.png" : "civ/ico_no.png", MARK_SIGN);
    return group;
}

// Touching them

bool isDrag(const engine::Touch& touch) {
    // Counts the distance from the start, not the way travelled: a finger that comes back is a tap
    // again.
    return touch.location.distance(touch.startLocation) > DRAG_THRESHOLD;
}

bool isOnCard(const SpriteCard& card, Point worldPoint) {
    return engine::Rect({}, SMALL_CARD * scaled(1)).contains(card.convertToNodeSpace(worldPoint));
}

SpriteCard* findCardAt(const Node& parent, Point worldPoint) {
    const auto children = parent.getChildren();
    // Later children lie above earlier ones, so the search starts at the end. A hidden node is
    // passed over with all that it holds.
    for (const auto& child : children | std::views::reverse) {
        if (!child->isVisible())
            continue;
        auto* card = dynamic_cast<SpriteCard*>(child.get());
        if (card && isOnCard(*card, worldPoint))
            return card;
        // Only nodes that aren't cards are searched further.
        if (SpriteCard* below = card ? nullptr : findCardAt(*child, worldPoint))
            return below;
    }
    return nullptr;
}

// Names or pictures

bool areCardNamesShown() {
    return CivPersistentData::getTrackMode() != 0;
}

void setCardNamesShown(bool shown) {
    CivPersistentData::setTrackMode(shown ? 1 : 0);
}

void refreshCardNames(Node& parent) {
    for (const auto& child : parent.getChildren()) {
        auto* card = dynamic_cast<SpriteCard*>(child.get());
        // A card without the tag falls through to the search of its children, where nothing
        // changes unless something tagged or the icon lies there.
        if (card && card->getTag() == FOLLOWS_NAME_SETTING)
            followNameSetting(*card);
        else if (child->getName() == NAMES_ICON_NAME)
            static_cast<engine::Sprite&>(*child).setFile(getNamesIcon());
        else
            refreshCardNames(*child);
    }
}

Node* createCardNamesButton(Node& owner, std::function<void()> switched) {
    // The owner is held by reference and must live as long as the button can be pressed. The
    // button's icon changes only if the button lies in the owner too. The callback is called
    // without a test, so it can't be empty.
    Node* button = createButton("civ/" + getActivePlayerColor() + "_round", [&owner, switched] {
        SoundManager::playClick();
        // The setting has to turn over before the refresh, which reads it.
        setCardNamesShown(!areCardNamesShown());
        refreshCardNames(owner);
        switched();
    });
    button->setName(NodeName::CARD_NAMES_BUTTON);
    addPicture(*button, getNamesIcon(), NAMES_ICON)->setName(NAMES_ICON_NAME);
    return button;
}

} // namespace zelvane::civ
