// Chance for the player, apart from that of the game.
#pragma once

#include <iterator>
#include <random>
#include <vector>

namespace zelvane::civ {

/// The same seed gives the same throws.
class Dice {
public:
    explicit Dice(long seed) : generator(seed) {}

    bool oneIn(int count) { return below(count) == 0; }
    int below(int count) { return std::uniform_int_distribution(0, count - 1)(generator); }
    float between(float least, float most) { return std::uniform_real_distribution(least, most)(generator); }
    const auto& pick(const auto& things) { return things[below(int(std::size(things)))]; }
    /// An index, the likelier the greater its weight.
    int pickByWeight(const std::vector<double>& weights) {
        return std::discrete_distribution(weights.begin(), weights.end())(generator);
    }

private:
    std::mt19937_64 generator;
};

} // namespace zelvane::civ
