/*
 * Turns what an event did to one seat into a few short lines, and draws them. describeEffect finds
 * the card's row in EVENTS, or takes IMPACT, writes the amount into the row's figures and hands an
 * Outcome to the row's form. The form reads the seat's results and returns lines that carry a
 * look, a text and a card id, but draws nothing. addEffect then picks a Stack by the number of
 * lines and draws them from the top. Nothing is kept between calls, so both steps have to run
 * again once the results have changed.
 */
#include "dialogs/event/EventEffects.h"

#include "framework/Language.h"
#include "game/component/Card.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/CardAmounts.h"
#include "game/world/PendingAction.h"
#include "view/pictures/BuildingIconFactory.h"

#include <algorithm>
#include <sstream>

namespace zelvane::civ {

using engine::Node;

namespace {

// ---- The forms ----

/// What a form is made from: the results of one seat, and the figures in the event's row of the table.
struct Outcome {
    // A reference, so an Outcome must not outlive the action. The forms use it only during their
    // call.
    const PendingAction& event;
    int seat;
    // The amount already stands in place of N here.
    std::string figures;

    // get alone can't tell a missing result from a stored -1. Forms for which that matters ask has
    // first, as barbarians does.
    bool has(int key = PendingAction::RESULT_DEFAULT) const { return event.hasResult(seat, key); }
    /// -1 when there is none.
    int get(int key = PendingAction::RESULT_DEFAULT) const { return event.getResult(seat, key); }
    /// Somebody still has to choose. Nothing is asked any more for a seat whose player has left.
    bool isOpen() const { return event.hasPlayers() && gameClient->getMatch()->getPlayer(seat)->isPlaying(); }
    const Civilization& getCivilization() const { return *gameClient->getCivilization(seat); }
    /// Of the two that an event sets against each other.
    bool isStronger() const { return get(PendingAction::RESULT_PLAYER_POSITION) > 0; }
};

EffectLine figure(std::string text) {
    return {EffectLine::Figure, std::move(text)};
}

EffectLine nothing() {
    return figure("-");
}

// A negative amount brings its own minus sign: 3 becomes "+3", -2 becomes "-2", and 0 becomes
// "+0".
EffectLine gain(int amount, const std::string& icon) {
    return figure((amount < 0 ? "" : "+") + std::to_string(amount) + icon);
}

// Takes the amount with either sign: 4 and -4 both give "-4". A 0 would read "-0", so lostIfAny,
// raiders and unrest sort it out first.
EffectLine loss(int amount, const std::string& icon) {
    return figure("-" + std::to_string(std::abs(amount)) + icon);
}

EffectLine words(const char* key) {
    return {EffectLine::Words, __(key)};
}

// A dash for a seat that will never choose, so that the panel doesn't promise a decision.
EffectLine undecided(const Outcome& outcome) {
    return outcome.isOpen() ? words("NOT_DECIDED_YET") : nothing();
}

EffectLine undecidedLoss(const Outcome& outcome) {
    return outcome.isOpen() ? EffectLine{EffectLine::OpenLoss} : nothing();
}

/// The card that the result names. A match from another device may name any, or none.
const Card* findCard(const Outcome& outcome, std::initializer_list<int> kinds) {
    // The kind is checked because the caller goes on to draw the card as a workplace, a leader or
    // a wonder. A card of another kind becomes null, and picture turns that into a dash.
    const Card* card = gameClient->getCardById(outcome.get());
    return card && std::ranges::count(kinds, card->getKind()) ? card : nullptr;
}

EffectLine picture(EffectLine::Look look, const Card* card) {
    return card ? EffectLine{.look = look, .cardId = card->getCardId()} : nothing();
}

// Below 0, which includes a missing result, nobody has been chosen yet. 0 means a free worker, who
// has no card to show, and anything higher is the id of the card that the worker stood on.
EffectLine lostWorker(const Outcome& outcome) {
    if (outcome.get() < 0)
        return undecidedLoss(outcome);
    if (outcome.get() == 0)
        return figure("-~");
    return picture(EffectLine::LostWorker,
                   findCard(outcome, {Card::KIND_PRODUCTION, Card::KIND_URBAN, Card::KIND_MILITARY}));
}

/// The same for everybody; a comma begins a new line.
EventEffect always(const Outcome& outcome) {
    EventEffect lines;
    // "+2@,+2*,+2$" gives three lines. A row with this form needs figures, and no more than two
    // commas in them, because addEffect has no Stack for zero lines or for four.
    std::istringstream figures(outcome.figures);
    for (std::string text; std::getline(figures, text, ',');)
        lines.push_back(figure(text));
    return lines;
}

// A stored 0 is shown as "+0", while a seat without a result gets a dash.
EventEffect gained(const Outcome& outcome) {
    return {outcome.has() ? gain(outcome.get(), outcome.figures) : nothing()};
}

// One comparison covers both a stored 0 and the -1 of a missing result.
EventEffect lostIfAny(const Outcome& outcome) {
    return {outcome.get() > 0 ? loss(outcome.get(), outcome.figures) : nothing()};
}

/// The stronger one gains what the weaker one loses.
EventEffect moved(const Outcome& outcome) {
    // The sign is added here, so the row's figures must come without one: "3#" becomes "+3#" for
    // one seat and "-3#" for the other.
    return {figure((outcome.isStronger() ? "+" : "-") + outcome.figures)};
}

EventEffect goodsOfChoice(const Outcome& outcome) {
    const EffectLine resources = figure(outcome.figures + "*");
    const EffectLine food = figure(outcome.figures + "@");
    // The result holds the chosen Stat, not an amount; the amount is in the figures. Until the
    // choice is made, both goods are shown with the joining word between them, three lines in all.
    if (outcome.get() > 0)
        return {outcome.get() == Stat::RESOURCE ? resources : food};
    return outcome.isOpen() ? EventEffect{food, words("OR"), resources} : EventEffect{nothing()};
}

EventEffect newJob(const Outcome& outcome) {
    // The player left without answering, so there will be no job to show.
    if (!outcome.has() && !outcome.isOpen())
        return {nothing()};
    const bool isPriest = outcome.event.getCard()->getCardId() == Card::ID_DEVELOPMENT_OF_RELIGION;
    // An empty text makes addNewJob draw the figure faded, for a job that was declined. While the
    // question is open the text is "?" instead.
    const char* taken = outcome.get() == 0 ? "" : "+";
    return {
        {EffectLine::NewJob, outcome.has() ? taken : "?", isPriest ? Card::ID_RELIGION : Card::ID_WARRIOR}};
}

EventEffect worker(const Outcome& outcome) {
    return {lostWorker(outcome)};
}

EventEffect barbarians(const Outcome& outcome) {
    // A stored result below 0 means that nobody was hit. lostWorker would take it for a choice
    // still to come, so it is caught first.
    return {outcome.has() && outcome.get() < 0 ? words("NOTHING_HAPPENED") : lostWorker(outcome)};
}

EventEffect borderConflict(const Outcome& outcome) {
    // The stronger seat has only the gain from the row. For the weaker one, 0 means no loss at
    // all, unlike in lostWorker, where it stands for a free worker.
    if (outcome.isStronger())
        return always(outcome);
    return {outcome.get() == 0 ? nothing() : lostWorker(outcome)};
}

EventEffect refugees(const Outcome& outcome) {
    // Two lines for either seat, the worker above the culture. The stronger one gets "+~" over
    // "+3#" if the amount is 3, the weaker one the lost worker over "-3#".
    return {outcome.isStronger() ? figure("+~") : lostWorker(outcome), moved(outcome).front()};
}

EventEffect terrorism(const Outcome& outcome) {
    // A seat with a position is the terrorist, who gets the culture as a plain number without a
    // sign. The others are victims.
    if (outcome.has(PendingAction::RESULT_PLAYER_POSITION))
        return {figure(std::to_string(outcome.get(PendingAction::RESULT_CULTURE)) + outcome.figures)};
    // 0 is caught here as well, or lostWorker would show it as the loss of a free worker.
    return {outcome.has() && outcome.get() <= 0 ? words("NO_URBAN_WORKER") : lostWorker(outcome)};
}

EventEffect immigration(const Outcome& outcome) {
    // Seats that nobody came to see a faded worker rather than a dash.
    return {outcome.get() > 0 ? figure("+~") : EffectLine{EffectLine::FadedFigure, "~"}};
}

EventEffect emigration(const Outcome& outcome) {
    // Below 0 the loss is still to be chosen. Otherwise the result is a number of workers: 2 gives
    // "-2}", and 0 a dash.
    if (outcome.get() < 0)
        return {undecidedLoss(outcome)};
    return lostIfAny(outcome);
}

EventEffect raiders(const Outcome& outcome) {
    // The stored resources alone tell that the choice has been made. The figures carry the minus
    // sign, so an amount of 2 offers "-2@" and "-2*".
    if (outcome.isOpen() && !outcome.has(PendingAction::RESULT_RESOURCE))
        return {figure(outcome.figures + "@"), words("OR/AND"), figure(outcome.figures + "*")};
    EventEffect lines;
    if (const int resources = outcome.get(PendingAction::RESULT_RESOURCE); resources > 0)
        lines.push_back(loss(resources, "*"));
    if (const int food = outcome.get(PendingAction::RESULT_FOOD); food > 0)
        lines.push_back(loss(food, "@"));
    // A seat that lost only one kind of goods has one line, and one that lost neither still gets a
    // dash, so the effect is never empty.
    return lines.empty() ? EventEffect{nothing()} : lines;
}

EventEffect production(const Outcome& outcome) {
    EventEffect lines{gain(outcome.get(PendingAction::RESULT_RESOURCE), "*"),
                      gain(outcome.get(PendingAction::RESULT_FOOD), "@")};
    // Added only where the action holds it. This third line fills the largest Stack.
    if (outcome.has(PendingAction::RESULT_CULTURE))
        lines.push_back(loss(outcome.get(PendingAction::RESULT_CULTURE), "#"));
    return lines;
}

// Older matches hold no amount for these two. Today's city is the best guess then.

EventEffect deposits(const Outcome& outcome) {
    const int resources =
        outcome.has() ? outcome.get() : outcome.getCivilization().getResourceProductionWithoutPacts();
    return {gain(resources, outcome.figures)};
}

EventEffect unrest(const Outcome& outcome) {
    const int culture = outcome.has()
                            ? outcome.get()
                            : UNREST_CULTURE_PER_WORKER * outcome.getCivilization().getDiscontentWorkers();
    // Tested here because loss would write "-0#".
    return {culture == 0 ? nothing() : loss(culture, outcome.figures)};
}

EventEffect leader(const Outcome& outcome) {
    // 0 means that there was no leader to lose. Unlike wonder and colony, this form has no
    // undecided state.
    if (outcome.get() == 0)
        return {words("NOTHING_HAPPENED")};
    return {picture(EffectLine::LostLeader, findCard(outcome, {Card::KIND_LEADER}))};
}

EventEffect wonder(const Outcome& outcome) {
    if (!outcome.has())
        return {undecided(outcome)};
    // 0 is an answer too: the seat had no wonder to give. It differs from a missing result, which
    // means that the choice is still open.
    if (outcome.get() == 0)
        return {words("NO_WONDER_TO_OBSOLETE")};
    return {picture(EffectLine::AgedWonder, findCard(outcome, {Card::KIND_WONDER}))};
}

EventEffect colony(const Outcome& outcome) {
    if (!outcome.has())
        return {undecided(outcome)};
    if (outcome.get() == 0)
        return {words("NO_COLONIES_TO_SACRIFICE")};
    const Card* card = findCard(outcome, {Card::KIND_COLONY});
    // Built by hand and not with words, because the card's name is no key to translate.
    return {card ? EffectLine{EffectLine::Words, card->getName()} : nothing()};
}

EventEffect agreement(const Outcome& outcome) {
    if (!outcome.has())
        return {undecided(outcome)};
    return {words(outcome.get() == 0 ? "AGREEMENT_REJECTED" : "AGREEMENT_ACCEPTED")};
}

// ---- Which event has which ----

struct EventRow {
    // The key of the table. The search stops at the first match, so a second row for the same card
    // would never be used.
    int cardId;
    // A plain function pointer, which lets the whole table be constexpr.
    EventEffect (*form)(const Outcome&);
    /// In the number font: * resources, @ food, $ science, # culture, ~ a free worker, } a discontent one,
    /// _ a citizen, f military cards, g civil actions, h storage. N stands for the amount.
    const char* figures = "";
    // Matters only if the figures contain an N.
    int amount = 0;
};
// clang-format off
constexpr EventRow EVENTS[] = {
    {Card::ID_DEVELOPMENT_OF_AGRICULTURE,  always,         "+N@",         DEVELOPMENT_GIFT},
    {Card::ID_DEVELOPMENT_OF_CRAFTS,       always,         "+N*",         DEVELOPMENT_GIFT},
    {Card::ID_DEVELOPMENT_OF_MARKETS,      goodsOfChoice,  "+N",          DEVELOPMENT_GIFT},
    {Card::ID_DEVELOPMENT_OF_POLITICS,     always,         "+Nf",         POLITICS_CARDS},
    {Card::ID_DEVELOPMENT_OF_RELIGION,     newJob},
    {Card::ID_DEVELOPMENT_OF_SCIENCE,      always,         "+N$",         DEVELOPMENT_GIFT},
    {Card::ID_DEVELOPMENT_OF_SETTLEMENT,   always,         "+~"},
    {Card::ID_DEVELOPMENT_OF_TRADE_ROUTES, always,         "+N@,+N*,+N$", TRADE_ROUTES_GIFT},
    {Card::ID_DEVELOPMENT_OF_WARFARE,      newJob},
    {Card::ID_BARBARIANS,                  barbarians},
    {Card::ID_BORDER_CONFLICT,             borderConflict, "+N*",         BORDER_CONFLICT_RESOURCES},
    {Card::ID_CRUSADES,                    moved,          "N#",          CRUSADES_CULTURE},
    {Card::ID_CULTURAL_INFLUENCE,          gained,         "#"},
    {Card::ID_FORAY,                       goodsOfChoice,  "+N",          FORAY_GOODS},
    {Card::ID_GOOD_HARVEST,                gained,         "@"},
    {Card::ID_IMMIGRATION,                 immigration},
    {Card::ID_NEW_DEPOSITS,                deposits,       "*"},
    {Card::ID_PESTILENCE,                  worker},
    {Card::ID_RAIDERS,                     raiders,        "-N",          RAIDERS_GOODS},
    {Card::ID_RATS,                        lostIfAny,      "@"},
    {Card::ID_REBELLION,                   lostIfAny,      "g"},
    {Card::ID_REIGN_OF_TERROR,             worker},
    {Card::ID_SCIENTIFIC_BREAKTHROUGH,     gained,         "$"},
    {Card::ID_UNCERTAIN_BORDERS,           moved,          " _"},
    {Card::ID_CIVIL_UNREST,                unrest,         "#"},
    {Card::ID_COLD_WAR,                    always,         "+N$",         COLD_WAR_SCIENCE},
    {Card::ID_CRIME_WAVE,                  always,         "-h,-N#",      CRIME_WAVE_CULTURE},
    {Card::ID_ECONOMIC_PROGRESS,           production},
    {Card::ID_EMIGRATION,                  emigration,     "}"},
    {Card::ID_ICONOCLASM,                  leader},
    {Card::ID_INDEPENDENCE_DECLARATION,    colony},
    {Card::ID_INTERNATIONAL_AGREEMENT,     agreement},
    {Card::ID_NATIONAL_PRIDE,              always,         "+N#",         NATIONAL_PRIDE_CULTURE},
    {Card::ID_POPULARIZATION_OF_SCIENCE,   gained,         "#"},
    {Card::ID_RAVAGES_OF_TIME,             wonder},
    {Card::ID_REFUGEES,                    refugees,       "N#",          REFUGEES_CULTURE},
    {Card::ID_TERRORISM,                   terrorism,      "#"},
};
// clang-format on
/// All other events.
constexpr EventRow IMPACT{0, gained, "#"};

// ---- Drawing ----

/// By the number of lines: the place of the first, and the step to the next.
struct Stack {
    Place first;
    engine::Point step;
};
// Indexed by the number of lines less one. The lines lie evenly around the place: two at 20 and
// -20, three at 25, 0 and -25. Each entry needs a scale, because addEffect reads it without a
// check.
constexpr Stack STACKS[] = {
    {{.scale = 1}, {}},
    {{.at = {0, 20}, .scale = 0.8f}, {0, -40}},
    {{.at = {0, 25}, .scale = 0.6f}, {0, -25}},
};

// In a line
constexpr int FADED = 80;
constexpr float JOINING_WORD_SCALE = 1.5f;
constexpr Place QUESTION_MARK{.at = {-15, 0}};
constexpr Place RUIN{.at = {25, 2}, .scale = 1.2f};
constexpr Place WORKPLACE{.at = {0, -1}, .scale = 0.75f};
constexpr Place WORKPLACE_FIGURE{.at = {23, -24}, .scale = 0.75f};
constexpr Place ROUND_PICTURE{.scale = 0.8f};
constexpr Place JOB_SIGN{.at = {-12, -2}};
constexpr Place JOB_FIGURE{.at = {20, 0}};

// The temporary Card serves only to find the type, which is part of the picture's name: type 2
// gives "worker_2.png".
Node* addWorkerFigure(Node& line, int cardId, const Place& place) {
    const std::string type = std::to_string(Card(cardId).getType());
    return put(line, engine::Sprite::createWithFrame("worker_" + type + ".png"), place);
}

void addNewJob(Node& line, const EffectLine& job) {
    if (job.text.empty())
        return addWorkerFigure(line, job.cardId, {})->setOpacity(FADED);
    addNumber(line, job.text, JOB_SIGN);
    addWorkerFigure(line, job.cardId, JOB_FIGURE);
}

void addWords(Node& line, const std::string& text, float width, bool joinsFigures) {
    const Place place{.scale = joinsFigures ? JOINING_WORD_SCALE : 1, .wrapAt = width};
    // Wrapping can't break a single long word, so the text is shrunk as well.
    shrinkToWidth(*addText(line, text, place), width);
}

// The width counts in the units of the line's own group, before its scale. Words know from isAlone
// whether they stand between figures and have to be larger.
void addEffectLine(Node& line, const EffectLine& what, float width, bool isAlone) {
    switch (what.look) {
    case EffectLine::Figure:
        return shrinkToWidth(*addNumber(line, what.text, {}), width);
    case EffectLine::FadedFigure:
        return addNumber(line, what.text, {})->setOpacity(FADED);
    case EffectLine::Words:
        return addWords(line, what.text, width, !isAlone);
    case EffectLine::OpenLoss:
        addNumber(line, "?", QUESTION_MARK);
        addPicture(line, "civ/ico_destroy.png", RUIN);
        return;
    case EffectLine::LostWorker:
        put(line, BuildingIconFactory::createIcon(what.cardId), WORKPLACE);
        addWorkerFigure(line, what.cardId, WORKPLACE_FIGURE);
        return;
    case EffectLine::LostLeader:
        addPicture(line, "civ/leader_" + std::to_string(what.cardId) + ".png", ROUND_PICTURE);
        return;
    case EffectLine::AgedWonder:
        put(line, BuildingIconFactory::createIcon(what.cardId), ROUND_PICTURE);
        return;
    case EffectLine::NewJob:
        return addNewJob(line, what);
    }
}

} // namespace

EventEffect describeEffect(const PendingAction& event, int seat) {
    const auto found = std::ranges::find(EVENTS, event.getCard()->getCardId(), &EventRow::cardId);
    // IMPACT's own card id of 0 is never compared; the row is simply what remains when the search
    // finds nothing.
    const EventRow& row = found == std::end(EVENTS) ? IMPACT : *found;
    // A row with "+N@" and an amount of 2 hands "+2@" to its form. Figures without an N pass
    // unchanged.
    return row.form({event, seat, replaceAll(row.figures, "N", std::to_string(row.amount))});
}

void addEffect(Node& parent, const EventEffect& effect, const Place& place, float width) {
    Node* lines = addGroup(parent, place);
    // The effect must have one to three lines: an empty one would index before the table, a fourth
    // line beyond it.
    const Stack& stack = STACKS[effect.size() - 1];
    Place next = stack.first;
    for (const EffectLine& line : effect) {
        // The group shrinks its content, so the limit grows by the same factor: at a scale of 0.6
        // a width of 114 becomes 190 inside the group, which is 114 again outside it.
        addEffectLine(*addGroup(*lines, next), line, width / *next.scale, effect.size() == 1);
        next = next.movedBy(stack.step);
    }
}

} // namespace zelvane::civ
