// The moves that the panel of a large card offers, and their buttons.
#pragma once

#include "framework/CivButton.h"
#include "view/kit/Pieces.h"

#include <functional>

namespace zelvane::civ {

enum class CardMove {
    Take,
    /// Taking a wonder, which is laid down at once.
    BeginWonder,
    Play,
    ChangePeacefully,
    StartRevolution,
    Build,
    Upgrade,
    Destroy,
    BuildStages,
    UseMarshal,
    ExchangeGoods,
    CancelPact
};
/// Told of every tap, also on a grey button, so that the player can learn why the move isn't possible.
using MoveHandler = std::function<void(CardMove)>;

/// The button is grey unless the rules allow the move and the shown seat may move.
CivButton* addMoveButton(engine::Node& panel, CardMove move, bool isAllowed, const Place& place,
                         const MoveHandler& tapped);
void showAllowed(CivButton& button, CardMove move, bool isAllowed);

} // namespace zelvane::civ
