// Shows its children only where a mask is opaque.
#pragma once

#include "engine/Node.h"

#include <string>
#include <vector>

namespace engine {

/// The mask is a picture of a convex shape, centred on the node. Children are cut along its outline.
class ClippingNode : public Node {
public:
    /// A pixel of the mask counts when its alpha is above the threshold (0 to 1). Without a mask nothing is
    /// cut.
    static ClippingNode* create(const std::string& maskFile, float alphaThreshold);

    ClippingNode(const std::string& maskFile, float alphaThreshold);

    void visit(Renderer& renderer, const Transform& parentToScreen, float parentOpacity) override;

private:
    /// Corners of the shape in the node's space.
    std::vector<Point> outline;
};

} // namespace engine
