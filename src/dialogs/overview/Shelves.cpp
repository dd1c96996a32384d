/*
 * Decides which cards of the shown civilization lie on the shelves of a page, and draws such a
 * shelf. The first half reads the game into plain Shelf values; readShelves() picks the reader for
 * the page, and hasCards() asks the same readers. The second half knows nothing of pages:
 * createShelf() works from a Shelf, measuring the plank first and then spacing the cards within
 * the same full length. Items hold bare pointers to cards that belong to the game.
 */
#include "dialogs/overview/Shelves.h"

#include "framework/Language.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteCard.h"
#include "view/kit/Backdrops.h"
#include "view/NodeNames.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using Badge = Shelf::Badge;

// What lies on them

namespace {

// The seat must be on turn and also be played on this device; a shown opponent on turn is still
// spoken of as another player.
bool isOwnTurn() {
    return gameClient->isShownSeatOnTurn() && gameClient->isShownSeatPlayedHere();
}

/// Speaks to the player, or about another one.
std::string address(const char* ownKey, const char* otherKey) {
    return __(isOwnTurn() ? ownKey : otherKey);
}

/// Leaves out the null ones.
template <class Cards>
std::vector<Shelf::Item> list(const Cards& cards) {
    // Callers may pass a null for a card the civilization lacks; it takes no place, and a list of
    // nulls counts as an empty shelf.
    std::vector<Shelf::Item> items;
    for (Card* card : cards) {
        if (card)
            items.push_back({card});
    }
    return items;
}

std::vector<Shelf::Item> listWonders(const Civilization& civilization) {
    // The unfinished wonder is skipped in the loop and added after it, so it lies last, whatever
    // its place among the others.
    const CivTechCard* unfinished = civilization.getWonderUnderConstruction();
    std::vector<Shelf::Item> items;
    for (const auto& wonder : civilization.getWonders()) {
        if (wonder.get() != unfinished)
            items.push_back({wonder->getCard(), wonder->isObsolete() ? Badge::Obsolete : Badge::None});
    }
    if (unfinished)
        items.push_back({unfinished->getCard(), Badge::UnderConstruction});
    return items;
}

std::vector<Shelf> readCity(const Civilization& civilization) {
    const std::vector<Card*> state{civilization.getLeader(), civilization.getGovernment(),
                                   civilization.getTactic()};
    return {{list(civilization.getCivicTechs()), address("EMPTY_CIVICS", "EMPTY_CIVICS_PLAYER")},
            {listWonders(civilization), address("EMPTY_WONDERS", "EMPTY_WONDERS_PLAYER")},
            {list(state)}};
}

std::vector<Shelf> readColonies(const Civilization& civilization) {
    const Shelf colonies{list(civilization.getColonies()),
                         address("EMPTY_COLONIES", "EMPTY_COLONIES_PLAYER")};
    // Besides the player's own turn, the setting that shows all hands opens the event shelves too.
    if (!isOwnTurn() && !gameClient->getShowAllHands())
        return {colonies};
    return {colonies,
            {list(civilization.getPresentEvents()), __("EMPTY_PRESENT_EVENTS"), "civ/present_events.png"},
            {list(civilization.getFutureEvents()), __("EMPTY_FUTURE_EVENTS"), "civ/future_events.png"}};
}

std::vector<Shelf> readPolitics(const Civilization& civilization) {
    // The own pact goes first, because `startsWithOwn` makes the drawing set the first card apart.
    // getMyPact() is followed to its card just when there is one; otherwise a null stands in and
    // list() drops it, so the first card is then another's and the flag is false.
    std::vector<Card*> pacts{civilization.hasMyPact() ? civilization.getMyPact().second->getCard() : nullptr};
    for (const auto& [seat, pact] : civilization.getPacts())
        pacts.push_back(pact->getCard());
    std::vector<Card*> wars{civilization.getMyWar().second};
    for (const auto& [seat, war] : civilization.getWars())
        wars.push_back(war);
    return {{.items = list(pacts),
             .emptyText = address("EMPTY_PACTS", "EMPTY_PACTS_PLAYER"),
             .startsWithOwn = civilization.hasMyPact()},
            {.items = list(wars),
             .emptyText = address("EMPTY_WARS", "EMPTY_WARS_PLAYER"),
             .startsWithOwn = civilization.hasMyWar()}};
}

} // namespace

std::vector<Shelf> readShelves(OverviewPage page) {
    const Civilization& civilization = *gameClient->getShownCivilization();
    if (page == OverviewPage::City)
        return readCity(civilization);
    return page == OverviewPage::Colonies ? readColonies(civilization) : readPolitics(civilization);
}

// It goes through the same readers as the display, so event shelves that are held back don't
// count: a page with nothing but hidden events has no cards.
bool hasCards(OverviewPage page) {
    return std::ranges::any_of(readShelves(page), [](const Shelf& shelf) { return !shelf.items.empty(); });
}

// How they look

namespace {

constexpr float LONGEST = 720, EMPTY_LENGTH = 390;
/// What the counters beside the shelves take of the screen.
constexpr float COUNTERS_ROOM = 132;
/// Before the first card and after the last.
constexpr float MARGIN = 40;
constexpr float PILE_ROOM = 40;
constexpr Place FIRST_CARD{.at = {MARGIN, 20}};
// The text wraps at 380 to stay within the 390 of an empty plank.
constexpr Place EMPTY_TEXT{.at = {190, 91}, .scale = 0.85f, .color = Palette::GOLD, .wrapAt = 380};
constexpr float OWN_CARD_GAP = 10;
constexpr Place OWN_CARD_LINE{.at = {MARGIN + SMALL_CARD.width + OWN_CARD_GAP / 2, 91}};
constexpr float OWN_CARD_LINE_LENGTH = 0.55f;
// From the end of the plank
constexpr Place PLANK{.z = -1, .anchor = Anchor::BOTTOM_RIGHT};
constexpr Place PILE{.at = {-38, 91}};
/// On a card, where the next one doesn't cover it.
constexpr Place BADGE{.at = {25, 120}, .scale = 0.48f, .z = 10};

float getFullLength() {
    // On a screen 800 units wide this gives 668; from 852 on it stays at 720.
    return std::min(LONGEST, getScreenUnits().width - COUNTERS_ROOM);
}

float getLength(const Shelf& shelf) {
    // An own card adds a whole place to the length, though the gap behind it is just 10. An empty
    // shelf has a fixed length, 390 or, with a pile, 430, unless the screen allows less.
    const float places = float(shelf.items.size() + (shelf.startsWithOwn ? 1 : 0));
    const float length = shelf.items.empty() ? EMPTY_LENGTH : places * SMALL_CARD.width + 2 * MARGIN;
    return std::min(getFullLength(), length + (shelf.pile ? PILE_ROOM : 0));
}

void addBadge(Node& card, Badge badge) {
    if (badge == Badge::Obsolete)
        addPicture(card, "civ/obsolete.png", BADGE)->setName(NodeName::OBSOLETE_BADGE);
    else if (badge == Badge::UnderConstruction)
        addPicture(card, "civ/wonder_build.png", BADGE)->setName(NodeName::CONSTRUCTION_BADGE);
}

void addCards(Node& parent, const Shelf& shelf) {
    // What is left for cards on the longest plank: 640 of 720, or 600 with a pile. The step comes
    // from this and not from the length of this shelf, which grows with its cards up to the same
    // limit.
    const float room = getFullLength() - 2 * MARGIN - (shelf.pile ? PILE_ROOM : 0);
    const float step = getCardStep(int(shelf.items.size()), room);
    for (int index = 0; index < std::ssize(shelf.items); ++index) {
        const auto& [card, badge] = shelf.items[index];
        const float gap = shelf.startsWithOwn && index > 0 ? OWN_CARD_GAP : 0;
        SpriteCard* widget =
            put(parent, createSmallCard(card), FIRST_CARD.movedBy({step * float(index) + gap, 0}));
        // Each card but the last may be partly covered by the next one, so it is told how much of
        // it shows.
        if (index + 1 < std::ssize(shelf.items))
            widget->setSeenWidth(step);
        addBadge(*widget, badge);
    }
}

} // namespace

Node* createShelf(const Shelf& shelf) {
    Node* node = Node::create();
    const engine::Point end{getLength(shelf), 0};
    // The plank hangs by its right end, so a shorter shelf doesn't squeeze the picture; the
    // surplus runs out to the left, past the origin on the screen's edge.
    addPicture(*node, "civ/single_track.png", PLANK.movedBy(end))->setFlippedX(true);
    addCards(*node, shelf);
    if (shelf.items.empty())
        addText(*node, shelf.emptyText, EMPTY_TEXT);
    if (shelf.pile)
        addPicture(*node, shelf.pile, PILE.movedBy(end));
    if (shelf.startsWithOwn)
        addUprightLine(*node, OWN_CARD_LINE_LENGTH, OWN_CARD_LINE);
    return node;
}

} // namespace zelvane::civ
