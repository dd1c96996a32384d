// What an event did to one civilization, or still asks of it, in a few signs: "+2 food", a lost worker, "?".
#pragma once

#include "view/kit/Pieces.h"

#include <string>
#include <vector>

namespace zelvane::civ {

class PendingAction;

struct EffectLine {
    enum Look {
        /// Digits and icons.
        Figure,
        /// What the civilization didn't get.
        FadedFigure,
        /// Translated.
        Words,
        /// Somebody has to go, and it isn't chosen who.
        OpenLoss,
        // Pictures of the card
        LostWorker,
        LostLeader,
        AgedWonder,
        /// A worker of the card's type, after the text; faded without a text.
        NewJob
    };

    Look look;
    std::string text{};
    int cardId = 0;
};
/// One to three lines, from the top.
using EventEffect = std::vector<EffectLine>;

/// From the results that the action holds for the seat now.
EventEffect describeEffect(const PendingAction& event, int seat);
/// Around the place, and no wider than so many design units.
void addEffect(engine::Node& parent, const EventEffect& effect, const Place& place, float width);

} // namespace zelvane::civ
