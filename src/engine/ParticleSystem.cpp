/*
 * Runs a burst of particles from an action on the node itself. Initialising checks the settings,
 * loads the picture and starts the action, which passes each frame's time to `advance`; that moves
 * and ages the particles, drops the expired and then emits those that have fallen due. `draw` only
 * reads the list and makes one quad per particle. Places are in the node's space, with the source
 * at its origin.
 */
#include "engine/ParticleSystem.h"

#include "engine/Director.h"
#include "engine/TextureCache.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <optional>
#include <random>

namespace engine {

namespace {

/// Sparks have dice of their own, so they never change what the game's next throw gives.
float pick(Spread spread) {
    // All particle systems share this generator and its default seed. A variance must not be
    // negative, or the bounds below would change places; 0 gives the value itself.
    static std::minstd_rand generator;
    return std::uniform_real_distribution<float>(spread.value - spread.variance,
                                                 spread.value + spread.variance)(generator);
}

/// Hands the time of every frame to a function, for as long as the node lives.
class EveryFrame : public Action {
public:
    explicit EveryFrame(std::function<void(float)> function) : function(std::move(function)) {}

    std::optional<float> advance(Node&, float time) override {
        function(time);
        return std::nullopt;
    }

private:
    std::function<void(float)> function;
};

} // namespace

ParticleSystem* ParticleSystem::create(const std::string& pictureFile, const ParticleSettings& settings) {
    auto* particles = new ParticleSystem;
    return finishCreate(particles, particles->initWithSettings(pictureFile, settings));
}

bool ParticleSystem::initWithSettings(const std::string& pictureFile, const ParticleSettings& newSettings) {
    // `advance` divides by the mean life, so it has to be above 0.
    if (!init() || newSettings.totalParticles <= 0 || newSettings.life.value <= 0)
        return false;
    settings = newSettings;
    texture = TextureCache::get().load(pictureFile);
    particles.reserve(static_cast<std::size_t>(settings.totalParticles));
    const Size window = Director::get().getWindowSize();
    setPosition(window.width / 2, window.height / 2);
    // The node owns the action, so the captured `this` stays valid. Stopping the node's actions
    // also freezes its particles.
    runAction(std::make_unique<EveryFrame>([this](float seconds) { advance(seconds); }));
    return true;
}

void ParticleSystem::advance(float seconds) {
    for (Particle& particle : particles) {
        particle.age += seconds;
        const float distance = particle.place.length();
        // At the very source no direction leads outwards; the zero vector avoids a division by
        // zero.
        const Point outwards = distance > 0 ? particle.place / distance : Point{};
        particle.velocity += (outwards * particle.radialAcceleration + settings.gravity) * seconds;
        particle.place += particle.velocity * seconds;
    }
    std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.life; });

    // The cap ends the emission: 100 particles with a life of 2 give a rate of 50 a second, so a
    // duration of 1 makes 50 due in all.
    emissionTime = std::min(emissionTime + seconds, settings.emissionDuration);
    const float rate = static_cast<float>(settings.totalParticles) / settings.life.value;
    const int due = static_cast<int>(emissionTime * rate);
    // A particle that finds the system full still counts as emitted, so it is skipped for good and
    // not made up for later.
    for (; emittedParticles < due; ++emittedParticles) {
        if (getParticleCount() < settings.totalParticles)
            emit();
    }
}

void ParticleSystem::emit() {
    const float angle = pick(settings.angle) * std::numbers::pi_v<float> / 180;
    const float speed = pick(settings.speed);
    Particle particle;
    particle.velocity = {std::cos(angle) * speed, std::sin(angle) * speed};
    particle.size = std::max(pick(settings.size), 0.0f);
    particle.radialAcceleration = pick(settings.radialAcceleration);
    particle.life = pick(settings.life);
    particle.startAlpha = std::clamp(pick(settings.startAlpha), 0.0f, 1.0f);
    particle.endAlpha = std::clamp(pick(settings.endAlpha), 0.0f, 1.0f);
    particles.push_back(particle);
}

void ParticleSystem::draw(Renderer& renderer, const Transform& toScreen, float opacity) {
    if (!texture)
        return;
    const auto toByte = [](float share) { return static_cast<std::uint8_t>(std::lround(share * 255)); };
    const Color color{toByte(settings.red), toByte(settings.green), toByte(settings.blue)};
    for (const Particle& particle : particles) {
        // Fading from 1 to 0 over a life of 2, a particle aged 0.5 has an alpha of 0.75.
        const float alpha = std::lerp(particle.startAlpha, particle.endAlpha, particle.age / particle.life);
        const Rect box(particle.place.x - particle.size / 2, particle.place.y - particle.size / 2,
                       particle.size, particle.size);
        renderer.drawQuad(texture.get(), Rect(0, 0, 1, 1), toScreen, box, color, opacity * alpha);
    }
}

} // namespace engine
