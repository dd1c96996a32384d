/*
 * Decides what the journal shows for one move. A fixed list of forms pairs conditions on a story
 * with pieces and their places. The entry point wraps the move and its card into a story, takes
 * the first form whose conditions all hold and runs its pieces in order on the slot. As the first
 * match wins, a form with extra conditions has to stand before the plainer one for the same
 * action.
 */
#include "dialogs/journal/EntryForms.h"

#include "dialogs/journal/EntryPieces.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/journal/JournalAction.h"

#include <algorithm>
#include <optional>

namespace zelvane::civ {

namespace {

using namespace pieces;

// When a form fits

using Condition = std::function<bool(const Story&)>;

// Holds for a move without a pending action whose action is one of the given kinds. A move that
// has a pending action can thus be matched by asked() alone.
template <class... Kinds>
Condition did(Kinds... kinds) {
    // The kinds are captured by value, because the condition is kept in the static list long after
    // this call has returned.
    return [=](const Story& story) {
        return !story.move.getPendingAction() && ((story.move.getAction() == kinds) || ...);
    };
}

/// An action that others answer, by the kind of its card.
template <class... Kinds>
Condition asked(Kinds... kinds) {
    return [=](const Story& story) {
        // The card is tested before its kind is read, since findCard() may give null.
        return story.move.getPendingAction() && story.card && ((story.card->getKind() == kinds) || ...);
    };
}

// clang-format off
bool isWonder(const Story& story)       { return story.card && story.card->getKind() == Card::KIND_WONDER; }
bool isComplete(const Story& story)     { return story.move.getWonderComplete(); }
bool isOverthrown(const Story& story)   { return story.move.getGovernmentRevolution(); }
bool gainsResource(const Story& story)  { return story.move.getPactResource(); }
bool revolts(const Story& story)        { return story.move.getRevolution(); }
bool starves(const Story& story)        { return story.move.getHunger() > 0; }
// The military actions used stand for the cards drawn: drawnCards() repeats its icon by the same
// number.
bool draws(const Story& story)          { return story.move.getMilitaryActionsUsed() > 0; }
// This holds for both losses too. It comes to mean a single loss because the forms with
// hasBothLosses are tried earlier.
bool hasOneLoss(const Story& story)     { return story.move.getCorruption() > 0 || story.move.getConsumption() > 0; }
bool hasBothLosses(const Story& story)  { return story.move.getCorruption() > 0 && story.move.getConsumption() > 0; }
// Seats count from 0, so a second winner in seat 0 makes a tie as well; a negative seat means that
// there is none.
bool isTied(const Story& story)         { return story.move.getWinner2Pos() >= 0; }
// clang-format on

// The forms

struct Line {
    Piece piece;
    Place place;
};

// All conditions must hold for the form to be taken; its lines are then drawn from first to last.
struct Form {
    std::vector<Condition> conditions;
    std::vector<Line> lines;
};

/// In the middle of the slot.
constexpr Place at(float y, std::optional<float> scale = {}) {
    // Without a scale the optional stays empty, which lets a piece use its own default, as the
    // figures do with theirs.
    return {.at = {0, y}, .scale = scale};
}

// The x counts from the middle of the slot: with -46 and 46 at a height of 144, the former and the
// new worker stand left and right of the arrow.
constexpr Place beside(float x, float y, std::optional<float> scale = {}) {
    return at(y, scale).movedBy({x, 0});
}

/// For a text that may take two lines.
constexpr Place wrapped(float y) {
    // At the text scale of 0.85, 155 comes to just under the 132 units to which addWords() shrinks
    // its labels.
    return {.at = {0, y}, .wrapAt = 155};
}

/// What kind of move it was.
Line sign(const char* file, float y, float x = 0) {
    // Signs share the scale of 0.9; x is needed only where the sign stands next to something else,
    // as with a destroyed building.
    return {picture(file), beside(x, y, 0.9f)};
}

/// The first one whose conditions all hold is drawn.
const std::vector<Form>& getForms() {
    // clang-format off
    static const Line LOUPE{loupe, at(60, 0.8f)};
    // Built on the first call and kept from then on, so nothing in it may depend on one match. For
    // PRODUCTION the order is revolution, hunger, both losses, one loss, drawn cards and at last
    // the bare action. A turn with corruption, no consumption, no hunger and two military actions
    // fails the first three groups and takes the form with one loss and drawn cards. There
    // corruption and consumption share a height, as only one of them has something to show.
    static const std::vector<Form> FORMS{
        // Cards
        {{did(TAKE_CARD), isWonder},
            {{text("WONDER_TAKEN"), wrapped(236)}, {emblem, at(160)}, sign("civ/hammer.png", 84)}},
        {{did(TAKE_CARD)},
            {{text("CARD_TAKEN"), at(260)}, {smallCard, at(100)}, {cardName, wrapped(73)}, sign("civ/hand.png", 24)}},
        {{did(PLAY_ACTION_CARD)},
            {{smallCard, at(124)}, {bonus, beside(6, 92)}, sign("civ/play.png", 40)}},
        {{did(PLAY_LEADER)},
            {{emblem, at(180)}, sign("civ/play.png", 110)}},
        {{did(PLAY_TACTIC)},
            {{text("TACTIC_APPLIED"), at(260)}, {cardName, wrapped(222)}, {army, at(135)}, sign("civ/play.png", 48)}},
        {{did(PLAY_CIVIC, PLAY_BUILDING_TECHNOLOGY, PLAY_UNIT_TECHNOLOGY)},
            {{emblem, at(214)}, {scienceCost, at(124)}, sign("civ/play.png", 72)}},
        {{did(PLAY_GOVERNMENT_PEACE, PLAY_GOVERNMENT_REVOLUTION), isOverthrown},
            {{emblem, at(200)}, {scienceCost, at(108)}, sign("civ/ico_revolution.png", 56)}},
        {{did(PLAY_GOVERNMENT_PEACE, PLAY_GOVERNMENT_REVOLUTION)},
            {{emblem, at(200)}, {scienceCost, at(108)}, sign("civ/ico_peaceful.png", 56)}},

        // Workers, buildings and units
        {{did(ADD_FREE_WORKER)},
            {{newCitizen, at(198)}, {foodCost, at(138)}}},
        {{did(DESTROY_BUILDING, DESTROY_UNIT)},
            {{number("+~"), at(198)}, {worker, beside(-26, 140)}, sign("civ/ico_destroy.png", 140, 26)}},
        {{did(ADD_BUILDING, ADD_UNIT)},
            {{emblem, at(214)}, {worker, at(144)}, {resourceCost, at(92)}, sign("civ/ico_buy.png", 40)}},
        {{did(UPGRADE_BUILDING, UPGRADE_UNIT)},
            {{upgradeEmblem, at(214)}, {formerWorker, beside(-46, 144)}, {arrow, at(144)}, {worker, beside(46, 144)},
             {resourceCost, at(92)}, sign("civ/ico_upgrade.png", 40)}},
        {{did(USE_MARSHAL)},
            {{emblemOf(Card::ID_LEADER_MARSHAL), at(214)}, {worker, at(144)}, {foodCost, beside(-33, 90, 0.6f)},
             {resourceCost, beside(33, 90, 0.6f)}, sign("civ/ico_buy.png", 40)}},
        {{did(BUILD_WONDER_STAGES), isComplete},
            {{emblem, at(214)}, {stages, at(145)}, {resourceCost, at(101)}, {text("COMPLETED"), at(60)},
             sign("civ/hammer.png", 24)}},
        {{did(BUILD_WONDER_STAGES)},
            {{emblem, at(214)}, {stages, at(145)}, {resourceCost, at(92)}, sign("civ/hammer.png", 40)}},

        // The end of a turn
        {{did(PRODUCTION), revolts},
            {{text("REVOLUTION"), at(226)}, {picture("civ/revolution.png"), at(160)}}},
        {{did(PRODUCTION), starves, draws},
            {{text("TURN_ENDED"), at(260)}, {picture("civ/consumption.png"), at(208, 0.7f)}, {lostCulture, at(156)},
             {corruption, at(114)}, {text("CARDS_TAKEN"), at(76)}, {drawnCards, at(38)}}},
        {{did(PRODUCTION), starves},
            {{text("TURN_ENDED"), at(220)}, {picture("civ/consumption.png"), at(160, 0.8f)}, {lostCulture, at(98)},
             {corruption, at(52)}}},
        {{did(PRODUCTION), hasBothLosses, draws},
            {{text("TURN_ENDED"), at(244)}, {corruption, at(204)}, {consumption, at(160, 0.55f)},
             {text("CARDS_TAKEN"), at(115)}, {drawnCards, at(73)}}},
        {{did(PRODUCTION), hasBothLosses},
            {{text("TURN_ENDED"), at(220)}, {corruption, at(174)}, {consumption, at(126, 0.55f)}}},
        {{did(PRODUCTION), hasOneLoss, draws},
            {{text("TURN_ENDED"), at(236)}, {corruption, at(196)}, {consumption, at(196, 0.55f)},
             {text("CARDS_TAKEN"), at(150)}, {drawnCards, at(108)}}},
        {{did(PRODUCTION), hasOneLoss},
            {{text("TURN_ENDED"), at(200)}, {corruption, at(160)}, {consumption, at(160, 0.55f)}}},
        {{did(PRODUCTION), draws},
            {{text("TURN_ENDED"), at(210)}, {text("CARDS_TAKEN"), at(170)}, {drawnCards, at(128)}}},
        {{did(PRODUCTION)},
            {{text("TURN_ENDED"), at(180)}}},

        // Between players
        {{asked(Card::KIND_EVENT)},
            {{smallCard, at(116)}, LOUPE}},
        {{asked(Card::KIND_COLONY)},
            {{smallCard, at(116)}, {colonist, beside(-40, 252, 0.45f)}, LOUPE}},
        {{asked(Card::KIND_PACT, Card::KIND_AGGRESSION, Card::KIND_WAR)},
            {{smallCard, at(100, 0.8f)}, {rivals, at(250)}, LOUPE}},
        {{did(DECLARE_WAR)},
            {{rivals, at(250)}, {emblem, at(162, 0.9f)}, LOUPE}},
        {{did(PACT_EXCHANGE), gainsResource},
            {{emblemOf(Card::ID_TRADE_ROUTES_AGREEMENT), at(200, 0.85f)}, {picture("civ/food.png"), beside(-46, 135, 0.8f)},
             {arrow, at(135)}, {picture("civ/resource.png"), beside(46, 135, 0.8f)}}},
        {{did(PACT_EXCHANGE)},
            {{emblemOf(Card::ID_TRADE_ROUTES_AGREEMENT), at(200, 0.85f)}, {picture("civ/resource.png"), beside(-46, 135, 0.8f)},
             {arrow, at(135)}, {picture("civ/food.png"), beside(46, 135, 0.8f)}}},

        // The match
        {{did(PLAYER_GAVE_UP)},
            {{leaverName, at(260)}, {text("LEFT_GAME"), wrapped(224)}, {leaver, at(150, 0.6f)}}},
        {{did(MATCH_ENDED), isTied},
            {{text("WINNERS"), at(260)}, {winners, at(150)}}},
        {{did(MATCH_ENDED)},
            {{text("WINNER"), at(260)}, {winners, at(150)}}},
        {{did(MATCH_CANCELLED)},
            {{text("GAME_CANCELED"), wrapped(180)}}},
    };
    // clang-format on
    return FORMS;
}

// A pending action brings its own card; for any other move the card is looked up by its id. The
// result may be null, so conditions and pieces test it before use.
Card* findCard(const JournalAction& move) {
    const PendingAction* action = move.getPendingAction();
    return action ? action->getCard() : gameClient->getCardByCardIdDeckNr(move.getCardId(), 1);
}

} // namespace

void drawEntry(engine::Node& slot, const JournalAction& move, Screens& screens) {
    // The story lives only during this call. Whatever a piece needs later, such as on a tap, it
    // has to copy out of the story.
    const Story story{slot, move, findCard(move), screens};
    const auto form = std::ranges::find_if(getForms(), [&](const Form& each) {
        // The check stops at the first condition that fails. As each form begins with did() or
        // asked(), the further conditions are read only for moves of the right action.
        return std::ranges::all_of(each.conditions, [&](const Condition& holds) { return holds(story); });
    });
    // A pending action without a card, or with a card of a kind that no asked() names, ends here
    // too, because did() refuses it.
    if (form == getForms().end())
        return;
    for (const auto& [piece, place] : form->lines)
        piece(story, place);
}

} // namespace zelvane::civ
