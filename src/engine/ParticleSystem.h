// Small pictures that burst out of one point and fall.
#pragma once

#include "engine/Node.h"
#include "engine/Renderer.h"
#include "engine/Texture.h"

#include <string>
#include <vector>

namespace engine {

/// A value that is spread evenly between `value - variance` and `value + variance`.
struct Spread {
    float value = 0;
    float variance = 0;
};

/// Speeds are points per second, angles degrees counter-clockwise from the right, the rest 0 to 1.
struct ParticleSettings {
    int totalParticles = 0;
    float emissionDuration = 1;
    Spread life{1, 0};
    Spread speed;
    Spread angle;
    Spread size;
    Spread radialAcceleration;
    Point gravity;
    float red = 1;
    float green = 1;
    float blue = 1;
    Spread startAlpha{1, 0};
    Spread endAlpha{1, 0};
};

/// Emits for a while; afterwards the node stays, empty, until somebody removes it. Particles move with the
/// node. It starts in the middle of the design area.
class ParticleSystem : public Node {
public:
    static ParticleSystem* create(const std::string& pictureFile, const ParticleSettings& settings);

    /// False when there is room for no particle.
    bool initWithSettings(const std::string& pictureFile, const ParticleSettings& settings);

    int getParticleCount() const { return static_cast<int>(particles.size()); }

    void draw(Renderer& renderer, const Transform& toScreen, float opacity) override;

private:
    struct Particle {
        Point place;
        Point velocity;
        float size = 0;
        float radialAcceleration = 0;
        float age = 0;
        float life = 0;
        float startAlpha = 1;
        float endAlpha = 1;
    };

    void advance(float seconds);
    void emit();

    ParticleSettings settings;
    RefPtr<Texture> texture;
    std::vector<Particle> particles;
    float emissionTime = 0;
    int emittedParticles = 0;
};

} // namespace engine
