// A short burst of small pictures that opens and collapses.
#pragma once

#include "engine/ParticleSystem.h"

#include <string>

namespace zelvane {

/// It bursts once, as soon as it is on the screen. What is left is an empty node, which whoever added it
/// removes.
class Fireworks : public engine::ParticleSystem {
public:
    /// Null when there is room for no particle.
    static Fireworks* createWithTotalParticles(const std::string& picture, int particles);
};

} // namespace zelvane
