/*
 * Checks reference counting by the number of living objects: what the pool holds, what a RefPtr
 * holds, and what copying does to the counts.
 */
#include "engine/Ref.h"

#include <gtest/gtest.h>

namespace {

/// Counts the living objects, so that a test sees each one that is destroyed too early, twice or never.
struct Counted : engine::Ref {
    explicit Counted(int& living) : living(&living) { ++living; }
    Counted(const Counted& other) : Ref(other), living(other.living) { ++*living; }
    // Assignment creates no object, so the number of the living stays.
    Counted& operator=(const Counted&) = default;
    ~Counted() override { --*living; }
    int* living;
};

TEST(Ref, PoolKeepsAnObjectUntilTheEndOfTheFrame) {
    int living = 0;
    (new Counted(living))->autorelease();
    auto kept = engine::makeRef<Counted>(living);
    kept->retain();
    // This hands the extra count from retain() to the pool; draining takes it back and leaves the
    // one of kept.
    kept->autorelease();
    EXPECT_EQ(living, 2);
    engine::AutoreleasePool::drain();
    EXPECT_EQ(living, 1);
    EXPECT_EQ(kept->getReferenceCount(), 1);
    kept = nullptr;
    EXPECT_EQ(living, 0);
}

TEST(Ref, CopiesOnTheStackCountOnTheirOwn) {
    int living = 0;
    {
        auto shared = engine::makeRef<Counted>(living);
        engine::RefPtr<Counted> second = shared;
        Counted copy = *shared;
        *shared = copy;
        EXPECT_EQ(copy.getReferenceCount(), 1);
        EXPECT_EQ(shared->getReferenceCount(), 2);
    }
    EXPECT_EQ(living, 0);
}

} // namespace
