// The questions that are asked with a `ChoiceGrid`: where to build, what to upgrade, whom to lose.
//     Grids::chooseUnit(dialogs, [](TechCard* unit) { train(unit); }, [] { neverMind(); });
#pragma once

#include <functional>

namespace zelvane {
class DialogManager;
}

namespace zelvane::civ {

class ActionCard;
class TechCard;

/// Each function opens a grid for the player on turn, or several one after the other. When the last one has
/// gone, either `chosen` runs or `closed`, which may be empty. Nothing here changes the match.
namespace Grids {

using Chosen = std::function<void(TechCard* technology)>;
using Closed = std::function<void()>;

// Dialog tags
inline constexpr int TYPE_TAG = 10023;
inline constexpr int BUILD_TAG = 15523;
inline constexpr int UNIT_TAG = 15527;
inline constexpr int UPGRADE_FROM_TAG = 100023;
inline constexpr int UPGRADE_TO_TAG = 1023;

// Building
/// A type of building of this kind, then one of its technologies, at the prices that the card makes.
void chooseBuilding(DialogManager* dialogs, int kind, const ActionCard* payingCard, Chosen chosen,
                    Closed closed);
/// One of all unit technologies, at the prices that the Marshal makes.
void chooseUnit(DialogManager* dialogs, Chosen chosen, Closed closed);

// Upgrading
/// A type of building, then the technology that gives up a worker, unless only one can.
void chooseUpgradeSource(DialogManager* dialogs, Chosen chosen, Closed closed);
/// A later technology of the same type. The paying card may be null.
void chooseUpgradeTarget(DialogManager* dialogs, const TechCard* source, const ActionCard* payingCard,
                         Chosen chosen, Closed closed);

// Losing
/// Stands in the title when several workers are lost one after the other.
struct Progress {
    int lost = 0;
    int toLose = 0;
};
/// For the waiting event, raid or war: a type, then a technology, among what the rules let it hit. `chosen`
/// gets the answer for `Brain::chooseWorkerToLose`; when there is nobody to lose, at once and without a grid.
void chooseWorkerToLose(DialogManager* dialogs, Progress progress, std::function<void(int technology)> chosen,
                        Closed closed = nullptr);

} // namespace Grids

} // namespace zelvane::civ
