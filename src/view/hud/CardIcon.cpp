/*
 * Draws the round icon for one of three kinds of card. `getCard` looks up the card in the shown
 * civilization, and `drawCard` puts a button for it on the sliding node that it is given. What
 * differs between the kinds stands in one table, which the kind indexes.
 */
#include "view/hud/CardIcon.h"

#include "framework/FrameButton.h"
#include "framework/Language.h"
#include "framework/TapHandler.h"
#include "game/component/Card.h"
#include "game/player/Civilization.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"

namespace zelvane::civ {

namespace {

struct Look {
    const char* pictures;
    FrameButtonType frame;
    const char* name;
    float wait;
    Place ring{};
};
/// In the order of `Kind`.
constexpr Look LOOKS[] = {
    {"civ/leader_", FrameButtonType::Leader, NodeName::LEADER, 0.1f, {.scale = 0.76f}},
    {"civ/government_", FrameButtonType::Government, NodeName::GOVERNMENT, 0},
    {"civ/pact_", FrameButtonType::Pact, NodeName::PACT, 0.2f},
};

constexpr engine::Point WAY_OUT{100, 50};
constexpr Place LEADERS_DISC{.scale = 0.8f};
constexpr Place NO_LEADER{.at = {53, 55}, .scale = 0.7f, .color = Palette::GOLD};
constexpr float NO_LEADER_WIDTH = 60;

const Look& getLook(CardIcon::Kind kind) {
    return LOOKS[static_cast<int>(kind)];
}

// Each space becomes a line break, so the words stand one below the other before the text is
// shrunk to 60 units.
engine::Button* createEmptyRing() {
    engine::Button* ring = engine::Button::create("civ/ring.png", "civ/ring_hover.png");
    shrinkToWidth(*addText(*ring, replaceAll(__("NO_LEADER"), " ", "\n"), NO_LEADER), NO_LEADER_WIDTH);
    return ring;
}

} // namespace

CardIcon::CardIcon(Kind kind, Tapped tapped)
    : SlidingCard(WAY_OUT, getLook(kind).wait, std::move(tapped)), kind(kind) {}

Card* CardIcon::getCard() const {
    const Civilization& civilization = getShownCivilization();
    if (kind != Kind::Pact)
        return kind == Kind::Leader ? civilization.getLeader() : civilization.getGovernment();
    // Without a pact there is no card to ask, and null stands for the empty place.
    const CivTechCard* pact = civilization.getMainPactCard();
    return pact ? pact->getCard() : nullptr;
}

void CardIcon::drawCard(engine::Node& slide, const Card* card) {
    // The disc is drawn with or without a leader. The other kinds leave the slide empty when they
    // have no card.
    if (kind == Kind::Leader)
        addPicture(slide, "civ/dot_grey.png", LEADERS_DISC);
    else if (!card)
        return;
    const Look& look = getLook(kind);
    engine::Button* ring =
        card ? FrameButton::create(look.pictures + std::to_string(card->getCardId()) + ".png", NO_TAG,
                                   look.frame)
             : createEmptyRing();
    ring->setName(look.name);
    // The empty ring reports taps too.
    ring->setTouchHandler(onTap([this](Node*) { reportTap(); }));
    put(slide, ring, look.ring);
}

} // namespace zelvane::civ
