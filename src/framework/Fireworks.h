// A short burst of small pictures that opens and collapses.
#pragma once

#include "engine/ParticleSystem.h"

#include <string>

namespace zelvane {

class Fireworks : public engine::ParticleSystem {
public:
    /// Null when there is room for no particle.
    static Fireworks* createWithTotalParticles(const std::string& picture, int particles);
};

} // namespace zelvane
