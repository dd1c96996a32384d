/*
 * Runs one burst of particles from start to end and checks that the node outlives them. The
 * picture's file does not exist, which must not keep the system from being created or from
 * running. The designated initialisers have to follow the order in which the fields are declared.
 */
#include "engine/StageTest.h"

#include "engine/ParticleSystem.h"

namespace engine {
namespace {

class ParticleSystemTest : public StageTest {};

TEST_F(ParticleSystemTest, ABurstEndsAndItsNodeStays) {
    ParticleSystem* burst = ParticleSystem::create("no such.png", {.totalParticles = 15,
                                                                   .life = {0.9f, 0.3f},
                                                                   .speed = {160, 50},
                                                                   .angle = {360, 360},
                                                                   .size = {20, 10},
                                                                   .radialAcceleration = {-700, 50},
                                                                   .gravity = {0, -90}});
    scene->addChild(burst);
    expectNear(burst->getPosition(), {426, 268.5f});
    int most = 0;
    for (int frame = 0; frame < 60; ++frame) {
        director.step(FRAME);
        // The peak over all the frames is kept, because the number of living particles changes
        // from frame to frame; it may not pass totalParticles.
        most = std::max(most, burst->getParticleCount());
    }
    EXPECT_GE(most, 10);
    EXPECT_LE(most, 15);
    pass(1.3f);
    EXPECT_EQ(burst->getParticleCount(), 0);
    EXPECT_EQ(burst->getParent(), scene);
    // Empty settings leave no particles to hold, and creation then gives null.
    EXPECT_EQ(ParticleSystem::create("no such.png", {}), nullptr) << "no room for a particle";
}

} // namespace
} // namespace engine
