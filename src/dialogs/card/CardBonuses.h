// What leaders and wonders change about a card, as the tabs beside the large card tell it.
#pragma once

#include "view/Screens.h"

#include <string>
#include <vector>

namespace zelvane::civ {

struct BonusLine {
    enum Tone { PLAIN, SAVING, LOSS };
    /// For the number font.
    std::string text;
    Tone tone = PLAIN;
};

struct CardBonus {
    /// The card id of the leader or the wonder.
    int source;
    /// None for a wonder that has nobody to work on yet.
    std::vector<BonusLine> lines;
};

/// For the shown civilization: that of its leader first, then that of a wonder or of a rival's leader.
std::vector<CardBonus> findBonuses(const Card& card, CardOrigin origin);

} // namespace zelvane::civ
