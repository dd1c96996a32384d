/*
 * Turns the technologies of a civilization into columns and opens the grids in which the player
 * picks one. Building, upgrading from and losing a worker take two steps: first a type, then, from
 * the answer to that, a technology of the type; units and upgrade targets need one. The second
 * grid is opened by the function that the first one calls with its choice, and `closed` is handed
 * to both, so backing out of either ends the whole question.
 */
#include "dialogs/move/Grids.h"

#include "dialogs/move/ChoiceGrid.h"
#include "framework/Language.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/rules/Brain.h"

#include <algorithm>

namespace zelvane::civ::Grids {

namespace {

using Column = ChoiceGrid::Column;
using Columns = std::vector<Column>;
using Purpose = ChoiceGrid::Purpose;

const Civilization& getOwnCivilization() {
    return *gameClient->getMatch()->getCurrentPlayer()->getCivilization();
}

void ask(DialogManager* dialogs, ChoiceGrid::Content grid, Chosen chosen, Closed closed) {
    ChoiceGrid::create(dialogs, std::move(grid), std::move(chosen), std::move(closed))->open();
}

/// A column for each technology of a type, the oldest first, in whatever order they were developed.
Columns listTechnologies(const Civilization& civilization, int type) {
    const bool isUnit = Card::getKindByType(type) == Card::KIND_MILITARY;
    Columns columns;
    for (const CivTechCard* known : isUnit ? civilization.getMilitaryTechsByType(type, false)
                                           : civilization.getBuildingsTechsByType(type, false))
        columns.push_back({static_cast<TechCard*>(known->getCard()), known->getWorkers(), true});
    // All columns are entered as outdated. Once sorted by era, the last is the latest and loses
    // that mark: eras 2, 0, 1 become 0, 1, 2, and only 2 is current. Callers rely on this order
    // when they use front() and back().
    std::ranges::sort(columns, {}, [](const Column& column) { return column.technology->getEra(); });
    if (!columns.empty())
        columns.back().isOutdated = false;
    return columns;
}

/// A column for each known type of these kinds, with the latest technology and the workers of all.
Columns listTypes(const Civilization& civilization, const std::vector<int>& kinds) {
    Columns types;
    for (int type = Card::TYPE_FARM; type <= Card::TYPE_PLANES; ++type) {
        // Since the technologies come oldest first, the last one assigned is the latest. Era 0
        // with 2 workers and era 1 with 1 worker give the technology of era 1, 3 workers and the
        // eras 0 and 1.
        Column sum;
        for (const Column& known : listTechnologies(civilization, type)) {
            sum.technology = known.technology;
            sum.workers += known.workers;
            sum.eras.push_back(known.technology->getEra());
        }
        // A type of which nothing is known leaves the technology null, so this has to be tested
        // before its kind is read.
        if (sum.technology && std::ranges::count(kinds, sum.technology->getKind()))
            types.push_back(sum);
    }
    return types;
}

void setPrice(Column& column, int price) {
    column.price = price;
    // Measured by the means of the player on turn, for this very technology. Having exactly the
    // price is enough.
    column.isTooDear = getOwnCivilization().getResourcesFor(*column.technology) < price;
}

void refuseEmpty(Columns& columns, const char* refusal) {
    for (Column& column : columns) {
        if (column.workers == 0)
            column.refusal = refusal;
    }
}

/// The kinds of workplace from which the rules let the player on turn take somebody now.
std::vector<int> getKindsToLoseFrom(const Civilization& civilization) {
    // A kind is entered once for each technology that qualifies, so it may occur repeatedly.
    // listTypes() only looks whether it occurs at all.
    std::vector<int> kinds;
    for (const auto* technologies : {&civilization.getBuildingTechs(), &civilization.getMilitaryTechs()}) {
        for (const auto& technology : *technologies) {
            if (gameClient->getBrain()->canLoseWorker(gameClient->getMatch()->getCurrentPlayer(),
                                                      *technology))
                kinds.push_back(technology->getCard()->getKind());
        }
    }
    return kinds;
}

ChoiceGrid::Content getLossGrid(int tag, Purpose purpose, Columns columns, int seat, Progress progress) {
    // In the grid of types the workers are those of the whole type, so a type is refused only if
    // none of its technologies has any.
    refuseEmpty(columns, "NO_WORKERS_IN_THIS_TECH");
    ChoiceGrid::Content grid{tag, __("SELECT_TECH_TO_DESTROY"), purpose, std::move(columns)};
    // With 1 of 2 lost the title ends in 1/2. With nothing to count it stays plain.
    if (progress.toLose > 0)
        grid.title += "   " + std::to_string(progress.lost) + "/" + std::to_string(progress.toLose);
    // The grid gets an owner's picture only when the workers are not those of the player on turn.
    if (seat != gameClient->getMatch()->getCurrentPlayerPos())
        grid.foreignSeat = seat;
    return grid;
}

} // namespace

// Building

void chooseBuilding(DialogManager* dialogs, int kind, const ActionCard* payingCard, Chosen chosen,
                    Closed closed) {
    // This runs after chooseBuilding() has returned, so everything is captured by copy. Of the
    // paying card only the pointer is copied, so the card itself must still exist then. The
    // civilization is looked up afresh, and `latest` serves only to name the type.
    const auto chooseEra = [=](TechCard* latest) {
        Columns columns = listTechnologies(getOwnCivilization(), latest->getType());
        for (Column& column : columns)
            setPrice(column, getOwnCivilization().getAddBuildingCost(column.technology, payingCard));
        ask(dialogs, {BUILD_TAG, __("SELECT_BUILDING_TO_BUILD"), Purpose::Build, columns}, chosen, closed);
    };
    Columns types = listTypes(getOwnCivilization(), {kind});
    for (Column& type : types) {
        // The limit is checked for the type as a whole, before an era is asked for.
        if (Brain::isAtBuildingLimit(getOwnCivilization(), *type.technology))
            type.refusal = "ERROR_BUILDINGS_LIMIT_REACHED";
    }
    ask(dialogs, {TYPE_TAG, __("SELECT_TECH"), Purpose::Pick, types}, chooseEra, closed);
}

void chooseUnit(DialogManager* dialogs, Chosen chosen, Closed closed) {
    Columns columns;
    // The units of all types share one grid, type by type and the oldest first within each.
    for (int type = Card::TYPE_INFANTRY; type <= Card::TYPE_PLANES; ++type)
        std::ranges::copy(listTechnologies(getOwnCivilization(), type), std::back_inserter(columns));
    for (Column& column : columns)
        setPrice(column,
                 getOwnCivilization().getAddUnitCost(column.technology, Civilization::MARSHALS_PRICE));
    ask(dialogs, {UNIT_TAG, __("SELECT_BUILDING_TO_BUILD"), Purpose::Build, columns}, chosen, closed);
}

// Upgrading

void chooseUpgradeSource(DialogManager* dialogs, Chosen chosen, Closed closed) {
    Columns types = listTypes(getOwnCivilization(), {Card::KIND_PRODUCTION, Card::KIND_URBAN});
    for (Column& type : types) {
        if (!Brain::hasOutdatedBuilding(getOwnCivilization(), *type.technology))
            type.refusal = "NO_WORKERS_TO_UPGRADE_IN_THIS_TECH";
    }
    const auto chooseEra = [=](TechCard* latest) {
        Columns columns = listTechnologies(getOwnCivilization(), latest->getType());
        // The latest technology cannot be upgraded from, so with two there is only one possible
        // source and no second grid is needed. With eras 0 and 2 known, era 0 is answered at once;
        // with 0, 1 and 2 a grid opens in which 2 carries the sign. The list is not empty, as
        // `latest` came from it.
        if (columns.size() <= 2)
            return chosen(columns.front().technology);
        refuseEmpty(columns, "NO_WORKERS_TO_UPGRADE_FROM_THIS_TECH");
        columns.back().sign = Column::Sign::MaxLevel;
        ask(dialogs, {UPGRADE_FROM_TAG, __("SELECT_BUILDING_TO_UPGRADE_FROM"), Purpose::Pick, columns},
            chosen, closed);
    };
    ask(dialogs, {TYPE_TAG, __("SELECT_TECH"), Purpose::Pick, types}, chooseEra, closed);
}

void chooseUpgradeTarget(DialogManager* dialogs, const TechCard* source, const ActionCard* payingCard,
                         Chosen chosen, Closed closed) {
    const Civilization& civilization = getOwnCivilization();
    Columns columns = listTechnologies(civilization, source->getType());
    // The source itself stays, as the starting point. Upgrading from era 1 with 0, 1 and 2 known
    // drops 0, puts the sign on 1 and a price on 2.
    std::erase_if(columns, [&](const Column& each) { return each.technology->getEra() < source->getEra(); });
    for (Column& column : columns) {
        const int era = column.technology->getEra();
        if (era == source->getEra())
            column.sign = Column::Sign::UpgradeCost;
        else if (source->getKind() == Card::KIND_MILITARY)
            setPrice(column, civilization.getUpgradeUnitCost(source, era));
        else
            setPrice(column, civilization.getUpgradeBuildingCost(source, payingCard, era));
    }
    ask(dialogs, {UPGRADE_TO_TAG, __("SELECT_BUILDING_TO_UPGRADE_TO"), Purpose::Upgrade, columns}, chosen,
        closed);
}

// Losing

void chooseWorkerToLose(DialogManager* dialogs, Progress progress, std::function<void(int technology)> chosen,
                        Closed closed) {
    // The one who loses a worker may be somebody other than the player on turn. A negative seat
    // means that there is nobody.
    const int seat = gameClient->getBrain()->getSeatLosingWorker(gameClient->getMatch()->getCurrentPlayer());
    const Civilization* loser = seat < 0 ? nullptr : gameClient->getCivilization(seat);
    const Columns types = loser ? listTypes(*loser, getKindsToLoseFrom(*loser)) : Columns();
    // Where nobody can be taken, the answer is given at once and no grid opens, so the caller must
    // be ready for it before this call returns.
    if (types.empty())
        return chosen(Brain::NOBODY);
    // The seat is copied rather than the civilization, which is looked up again when the second
    // grid is filled. The answer passed on is the technology's getId(), not the getCardId() by
    // which the grid names its buttons.
    const auto chooseEra = [=](TechCard* latest) {
        const Columns columns = listTechnologies(*gameClient->getCivilization(seat), latest->getType());
        ask(
            dialogs, getLossGrid(BUILD_TAG, Purpose::Destroy, columns, seat, progress),
            [chosen](TechCard* technology) { chosen(technology->getId()); }, closed);
    };
    ask(dialogs, getLossGrid(TYPE_TAG, Purpose::Pick, types, seat, progress), chooseEra, closed);
}

} // namespace zelvane::civ::Grids
