/*
 * Draws the single things of which a journal entry is made, such as texts, figures, cards,
 * workers, avatars and the button that reopens an action. A piece reads its values from the story
 * and adds nodes to the slot at the place that the form gives. Some pieces are plain functions,
 * others are closures that bind a key, a file or a card id. Shared helpers set scales, limit
 * widths and leave out players and cards that aren't there.
 */
#include "dialogs/journal/EntryPieces.h"

#include "dialogs/journal/Timeline.h"
#include "framework/Language.h"
#include "framework/SoundManager.h"
#include "game/component/Stat.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/StorageShelves.h"
#include "view/card/SmallCards.h"
#include "view/card/SpriteFactory.h"
#include "view/kit/Buttons.h"
#include "view/kit/TextStat.h"
#include "view/NodeNames.h"
#include "view/pictures/Emblem.h"
#include "view/pictures/PlayerAvatar.h"
#include "view/pictures/UnitPictures.h"
#include "view/Screens.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

// A little less than the 140 units of a slot, which leaves 4 on each side before the dividers.
constexpr float WIDTH = 132;
constexpr float TEXT_SCALE = 0.85f, NUMBER_SCALE = 0.75f;
constexpr Point ARROW_SCALE{0.6f, 0.5f};
constexpr float UNIT_SCALE = 0.6f, UNIT_STEP = 60;
constexpr Point COIN_STEP{10, 0};
constexpr int MOST_COINS = 3;
constexpr engine::Color FOR_UNITS_ONLY{255, 131, 140};
constexpr Place LEFT_RIVAL{.at = {-34, 0}, .scale = 0.45f}, RIGHT_RIVAL{.at = {34, 0}, .scale = 0.45f};
constexpr int DIMMED = 120;
constexpr float LOUPE_ICON_SCALE = 1.2f;

struct Podium {
    float scale;
    // Offsets from the place of the piece. Only as many are read as there are winners; the rest
    // stay at zero.
    Point places[Match::MAX_PLAYERS];
};
/// By the number of winners less one.
constexpr Podium PODIUMS[] = {{0.9f, {{0, 0}}},
                              {0.6f, {{0, 50}, {0, -40}}},
                              {0.5f, {{0, 45}, {-34, -25}, {34, -25}}},
                              {0.5f, {{-34, 45}, {34, 45}, {-34, -25}, {34, -25}}}};

// The seat is checked before the match is asked, so a negative seat or one past the last player
// gives null. Callers can pass seats straight from a move.
const Player* findPlayer(int seat) {
    return seat >= 0 && seat < gameClient->getPlayersCount() ? gameClient->getMatch()->getPlayer(seat)
                                                             : nullptr;
}

int getSeat(const std::string& playerId) {
    return gameClient->getMatch()->getPlayerPos(playerId);
}

/// On one line, unless the place lets it wrap.
void addWords(const Story& story, const std::string& words, Place place) {
    // Replaces any scale of the form, so words start at one size in all entries; only long ones
    // are shrunk further.
    place.scale = TEXT_SCALE;
    shrinkToWidth(*addText(story.slot, words, place), WIDTH);
}

void addFigure(const Story& story, const std::string& figure, Place place) {
    // Unlike words, figures keep a scale that the form sets: the two prices of the marshal stand
    // side by side at 0.6 instead of 0.75.
    place.scale = place.scale.value_or(NUMBER_SCALE);
    shrinkToWidth(*addNumber(story.slot, figure, place), WIDTH);
}

void addEmblem(const Story& story, const Card* card, const Place& place) {
    // The place stays empty both without a card and when createEmblem() gives nothing for it.
    if (Node* emblem = card ? createEmblem(*card) : nullptr)
        put(story.slot, emblem, place);
}

void addWorker(const Story& story, bool isNew, const Place& place) {
    // The comparison relies on the order of the kinds in Card: whatever comes after KIND_MILITARY
    // has no worker here. A new kind has to be placed with that in mind.
    if (!story.card || story.card->getKind() > Card::KIND_MILITARY)
        return;
    // For a card of type 2 this gives "worker_2.png" for a new worker and "worker_old_2.png" for
    // an old one.
    const std::string frame =
        (isNew ? "worker_" : "worker_old_") + std::to_string(story.card->getType()) + ".png";
    put(story.slot, engine::Sprite::createWithFrame(frame), place);
}

void addRival(Node& parent, int seat, bool isDimmed, const Place& place) {
    Node* avatar = addJournalAvatar(parent, seat, place);
    if (avatar && isDimmed)
        avatar->setOpacity(DIMMED);
}

// Gives what a tap on the loupe will do, or an empty function when there is nothing to open. The
// closures hold a reference to the screens, which must therefore outlive the button.
std::function<void()> getReopening(const Story& story) {
    Screens& screens = story.screens;
    // The counted pointer keeps the action alive for as long as the button has its closure,
    // whatever becomes of the move.
    if (PendingAction* action = story.move.getPendingAction())
        return [&screens, kept = engine::RefPtr(action)] { screens.showAction(kept.get()); };
    const int attacker = story.move.getAttackerPos(), defender = story.move.getDefenderPos();
    // A war can be shown again only if its card is known and both seats belong to players of the
    // match.
    if (!story.card || story.card->getKind() != Card::KIND_WAR || !findPlayer(attacker) ||
        !findPlayer(defender))
        return nullptr;
    // Takes the id and the seats rather than the story, which is gone by the time of the tap; the
    // card is looked up anew then.
    return [&screens, cardId = story.card->getCardId(), attacker, defender] {
        screens.showWar(gameClient->getCardByCardIdDeckNr(cardId, 1), attacker, defender);
    };
}

} // namespace

Node* addJournalAvatar(Node& parent, int seat, const Place& place) {
    const Player* player = findPlayer(seat);
    return player ? put(parent, PlayerAvatar::create(player, {.isSquare = true}), place) : nullptr;
}

// The same in every story

Piece pieces::text(const char* key) {
    // Only the pointer is captured, so the key must live as long as the piece. The forms pass
    // literals, which do; the same goes for picture() and number().
    return [key](const Story& story, const Place& place) { addWords(story, __(key), place); };
}

Piece pieces::picture(const char* file) {
    return [file](const Story& story, const Place& place) { addPicture(story.slot, file, place); };
}

Piece pieces::number(const char* signs) {
    return [signs](const Story& story, const Place& place) { addFigure(story, signs, place); };
}

void pieces::arrow(const Story& story, const Place& place) {
    Node* arrow = addPicture(story.slot, "civ/arrow_help.png", place);
    // Unturned, the picture points down, as in the narrow era block.
    arrow->setRotation(270);
    // Set after the picture was placed, so it replaces a scale from the form.
    arrow->setScale(ARROW_SCALE.x, ARROW_SCALE.y);
}

// The card

void pieces::smallCard(const Story& story, const Place& place) {
    // The card is moved left by half its drawn width, so that the place names its middle. At a
    // scale of 0.8 that is 0.4 of the full width.
    if (story.card)
        put(story.slot, SpriteFactory::createCard(story.card),
            place.movedBy({-SMALL_CARD.width / 2 * place.scale.value_or(1), 0}));
}

void pieces::cardName(const Story& story, const Place& place) {
    if (story.card)
        addWords(story, story.card->getName(), place);
}

void pieces::emblem(const Story& story, const Place& place) {
    addEmblem(story, story.card, place);
}

void pieces::upgradeEmblem(const Story& story, const Place& place) {
    // The card that the move upgrades to has its own id; the card of the story isn't used here.
    emblemOf(story.move.getUpgradeToCardId())(story, place);
}

Piece pieces::emblemOf(int cardId) {
    return [cardId](const Story& story, const Place& place) {
        // Looked up while drawing, not when the piece is made, because the list of forms outlasts
        // a single match.
        addEmblem(story, gameClient->getCardByCardIdDeckNr(cardId, 1), place);
    };
}

void pieces::army(const Story& story, const Place& place) {
    // The units are laid out inside a group, so their steps count from the place of the piece.
    if (story.card && story.card->getKind() == Card::KIND_TACTIC)
        addArmy(*addGroup(story.slot, place), *story.card, CardSize::Large, UNIT_STEP, UNIT_SCALE);
}

// People

void pieces::worker(const Story& story, const Place& place) {
    addWorker(story, story.move.getNewWorker(), place);
}

void pieces::formerWorker(const Story& story, const Place& place) {
    addWorker(story, false, place);
}

void pieces::newCitizen(const Story& story, const Place& place) {
    addFigure(story, story.move.getContentWorker() ? "+~" : "+}", place);
}

// Prices and gains

void pieces::foodCost(const Story& story, const Place& place) {
    addFigure(story, TextStat::describe(story.move.getFoodCost(), Stat::FOOD), place);
}

void pieces::resourceCost(const Story& story, const Place& place) {
    addFigure(story, TextStat::describe(story.move.getResourceCost(), Stat::RESOURCE), place);
}

void pieces::scienceCost(const Story& story, const Place& place) {
    addFigure(story, TextStat::describe(story.move.getScienceCost(), Stat::SCIENCE), place);
}

// Two labels meet at the place: the amount ends there and the icon begins there, so the seam stays
// put however many digits the amount has.
void pieces::bonus(const Story& story, const Place& place) {
    Place amount = place;
    amount.anchor = Anchor::RIGHT;
    if (story.move.getForUnits())
        amount.color = FOR_UNITS_ONLY;
    addFigure(story, "+" + std::to_string(story.move.getBonusValue()), amount);
    // Copied from the original place, not from the amount, so the icon doesn't take on the colour
    // for units.
    Place icon = place;
    icon.anchor = Anchor::LEFT;
    addFigure(story, TextStat::getCharByType(story.move.getBonusStat()), icon);
}

void pieces::stages(const Story& story, const Place& place) {
    addFigure(story, repeatIcon('h', story.move.getStagesToBuild()), place);
}

// The end of a turn

void pieces::corruption(const Story& story, const Place& place) {
    // Whoever had too few resources has paid for a part of the last shelf, perhaps.
    constexpr int price = StorageShelves::CORRUPTION_PER_SHELF;
    // Rounds up: a corruption from 1 to the price gives one coin, one more gives two, and 0 gives
    // none, as (price - 1) / price is 0. More than three coins are never shown.
    const int coins = std::min((story.move.getCorruption() + price - 1) / price, MOST_COINS);
    for (Node* coin : addRow(story.slot, "civ/corruption.png", coins, COIN_STEP, place))
        coin->setName(NodeName::JOURNAL_COIN);
}

void pieces::consumption(const Story& story, const Place& place) {
    // Nothing is drawn for 0, which leaves the spot to the coins in forms where both share a
    // place.
    if (story.move.getConsumption() > 0)
        addFigure(story, "-" + std::to_string(story.move.getConsumption()) + "{", place);
}

void pieces::lostCulture(const Story& story, const Place& place) {
    addFigure(story, TextStat::describe(-Civilization::getHungerCost(story.move.getHunger()), Stat::CULTURE),
              place);
}

void pieces::drawnCards(const Story& story, const Place& place) {
    addFigure(story, repeatIcon('f', story.move.getMilitaryActionsUsed()), place);
}

// Between players

void pieces::rivals(const Story& story, const Place& place) {
    // The group carries the place and scale of the form, so the two avatars need only their
    // offsets from its middle.
    Node& pair = *addGroup(story.slot, place);
    const PendingAction* action = story.move.getPendingAction();
    // A pending action names its players by id, which is turned into a seat; a declared war has
    // the seats already.
    const int left = action ? getSeat(action->getOwner()) : story.move.getAttackerPos();
    const int right = action ? getSeat(action->getReceiver()) : story.move.getDefenderPos();
    // The card is read without a test: with a pending action this piece is reached only through
    // asked(), which requires a card.
    const bool isPact = action && story.card->getKind() == Card::KIND_PACT;
    const bool isDeclined = isPact && action->getResponse() == PendingAction::PACT_DECLINED;
    // Nobody is dimmed without a pending action, since a war just declared has no outcome, nor by
    // this rule in a pact. A tie dims both; otherwise, with the winner in seat 2, a rival in seat
    // 0 is dimmed and the one in seat 2 is not.
    const auto hasNotWon = [&](int seat) {
        return action && !isPact &&
               (action->getResponse() == PendingAction::WAR_TIED || seat != getSeat(action->getWinnerId()));
    };
    addRival(pair, left, hasNotWon(left), LEFT_RIVAL);
    addRival(pair, right, hasNotWon(right) || isDeclined, RIGHT_RIVAL);
}

void pieces::colonist(const Story& story, const Place& place) {
    // Needs a pending action, so this piece belongs only in forms that begin with asked().
    addJournalAvatar(story.slot, getSeat(story.move.getPendingAction()->getWinnerId()), place);
}

void pieces::loupe(const Story& story, const Place& place) {
    const std::function<void()> reopen = getReopening(story);
    // Without anything to open there is no button at all.
    if (!reopen)
        return;
    const auto tapped = [reopen] {
        SoundManager::playClick();
        reopen();
    };
    put(story.slot,
        createDiscButton(Disc::Big, getActivePlayerColor(), "civ/ico_loupe.png", tapped, LOUPE_ICON_SCALE),
        place)
        ->setName(NodeName::JOURNAL_LOUPE);
}

void pieces::leaver(const Story& story, const Place& place) {
    addJournalAvatar(story.slot, story.move.getGiveUpPos(), place);
}

void pieces::leaverName(const Story& story, const Place& place) {
    if (const Player* player = findPlayer(story.move.getGiveUpPos()))
        addWords(story, TextStat::getName(*player), place);
}

void pieces::winners(const Story& story, const Place& place) {
    const JournalAction& move = story.move;
    std::vector<int> seats{move.getWinner1Pos(), move.getWinner2Pos(), move.getWinner3Pos(),
                           move.getWinner4Pos()};
    // Unused winners hold NOBODY. They are removed first, because the number of seats left chooses
    // the podium.
    std::erase(seats, Station::NOBODY);
    for (std::size_t index = 0; index < seats.size(); ++index) {
        // Inside the loop there is at least one seat, so the subtraction can't wrap around. Two
        // winners take the second podium: in a form at 150 they stand at 200 and 110.
        const Podium& podium = PODIUMS[seats.size() - 1];
        addJournalAvatar(story.slot, seats[index],
                         {.at = place.at + podium.places[index], .scale = podium.scale});
    }
}

} // namespace zelvane::civ
