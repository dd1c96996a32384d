#include "engine/Ref.h"

#include <vector>

namespace engine {

namespace {

std::vector<const Ref*>& pooledReferences() {
    static std::vector<const Ref*> references;
    return references;
}

} // namespace

void Ref::release() const {
    if (--referenceCount == 0)
        delete this;
}

void Ref::autorelease() const {
    pooledReferences().push_back(this);
}

void AutoreleasePool::drain() {
    // A destructor may give away further references; they belong to the same frame.
    while (!pooledReferences().empty()) {
        std::vector<const Ref*> references;
        references.swap(pooledReferences());
        for (const Ref* reference : references)
            reference->release();
    }
}

} // namespace engine
