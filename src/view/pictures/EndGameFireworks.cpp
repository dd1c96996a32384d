/*
 * Schedules a one-off burst of particles on a parent node; apart from the number of particles, its
 * settings are fixed.
 */
#include "view/pictures/EndGameFireworks.h"

#include "engine/ParticleSystem.h"

namespace zelvane::civ::EndGameFireworks {

namespace {

engine::ParticleSettings getSettings(int particles) {
    return {.totalParticles = particles,
            .emissionDuration = 1,
            .life = {1.8f, 0.3f},
            .speed = {850, 50},
            .angle = {90, 20},
            .size = {50, 30},
            .radialAcceleration = {-700, 50},
            .gravity = {0, -90},
            .red = 0.8f,
            .green = 0.8f,
            .blue = 0.8f,
            .startAlpha = {1, 0.1f},
            .endAlpha = {0, 0}};
}

} // namespace

void launch(engine::Node& parent, const std::string& picture, int particles, const Place& place,
            float delay) {
    // The arguments are copied because the function runs after launch has returned. The parent can
    // be held by reference since the action is its own. If no particle system can be made, nothing
    // is added.
    parent.runAction(engine::after(delay, [&parent, picture, particles, place] {
        if (auto* fountain = engine::ParticleSystem::create(picture, getSettings(particles)))
            put(parent, fountain, place);
    }));
}

} // namespace zelvane::civ::EndGameFireworks
