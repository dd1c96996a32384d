/*
 * Fills in the settings of a short particle burst and hands the new object to the engine together
 * with the outcome of its initialisation.
 */
#include "framework/Fireworks.h"

namespace zelvane {

Fireworks* Fireworks::createWithTotalParticles(const std::string& picture, int particles) {
    engine::ParticleSettings settings;
    settings.totalParticles = particles;
    settings.emissionDuration = 1;
    settings.life = {0.9f, 0.3f};
    settings.speed = {160, 50};
    settings.angle = {360, 360};
    settings.size = {20, 10};
    // Pulls the sparks back to where they came from.
    settings.radialAcceleration = {-700, 50};
    settings.gravity = {0, -90};
    // The three channels stay equal; changing only one would tint the sparks.
    settings.red = settings.green = settings.blue = 0.8f;
    settings.startAlpha = {1, 0.1f};
    settings.endAlpha = {1, 1};
    auto* fireworks = new Fireworks;
    return engine::finishCreate(fireworks, fireworks->initWithSettings(picture, settings));
}

} // namespace zelvane
