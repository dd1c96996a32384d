/*
 * Turns a mask image into a convex polygon once, at construction, and cuts the children along it
 * on each visit. The corners are kept in the node's space and moved to the screen anew each time,
 * so the cut follows the node.
 */
#include "engine/ClippingNode.h"

#include "engine/Director.h"
#include "engine/Image.h"
#include "engine/Log.h"
#include "engine/Renderer.h"

namespace engine {

namespace {

/// The smallest convex shape around all opaque pixels, in pixels from the upper left corner.
std::vector<Point> findOutline(const Image& mask, float alphaThreshold) {
    // Only the ends of each row of pixels can be corners. Both sides are collected from the top down.
    std::vector<Point> left;
    std::vector<Point> right;
    const auto add = [](std::vector<Point>& side, Point corner, float direction) {
        // The sign of the cross product tells on which side of the line from first to corner the
        // middle lies. On the left side, (2, 0), (2, 1) and then (0, 1) give 0 * 1 - 1 * -2 = 2,
        // so (2, 1) lies inside and is dropped; direction mirrors the test for the right side.
        const auto isBetween = [&](Point first, Point middle) {
            return ((middle.x - first.x) * (corner.y - first.y) -
                    (middle.y - first.y) * (corner.x - first.x)) *
                       direction >=
                   0;
        };
        while (side.size() >= 2 && isBetween(side[side.size() - 2], side.back()))
            side.pop_back();
        side.push_back(corner);
    };
    const auto isOpaque = [&](int x, int y) {
        // With a threshold of 0.5 the limit is 127.5: alpha 128 counts, 127 does not.
        return static_cast<float>(mask.getAlpha(x, y)) > alphaThreshold * 255;
    };
    for (int y = 0; y < mask.getHeight(); ++y) {
        int first = 0;
        int end = mask.getWidth();
        while (first < end && !isOpaque(first, y))
            ++first;
        while (end > first && !isOpaque(end - 1, y))
            --end;
        if (first == end)
            continue;
        // A row of pixels reaches from y to y + 1, so both edges give corners.
        for (const int edge : {y, y + 1}) {
            add(left, {static_cast<float>(first), static_cast<float>(edge)}, 1);
            add(right, {static_cast<float>(end), static_cast<float>(edge)}, -1);
        }
    }
    // Down the left side and back up the right one, the corners form a ring.
    left.insert(left.end(), right.rbegin(), right.rend());
    return left;
}

} // namespace

ClippingNode* ClippingNode::create(const std::string& maskFile, float alphaThreshold) {
    return createNode<ClippingNode>(maskFile, alphaThreshold);
}

ClippingNode::ClippingNode(const std::string& maskFile, float alphaThreshold) {
    const RefPtr<Image> mask = Image::fromFile(maskFile);
    if (!mask) {
        logError("engine", "no mask in " + maskFile);
        return;
    }
    const float scaleFactor = Director::get().getContentScaleFactor();
    const Point middle{static_cast<float>(mask->getWidth()) / 2, static_cast<float>(mask->getHeight()) / 2};
    // Rows count downwards but y upwards: in a mask of 100 by 60 pixels at scale 2, the corner (0,
    // 0) becomes (-25, 15).
    for (const Point corner : findOutline(*mask, alphaThreshold))
        outline.push_back(Point{corner.x - middle.x, middle.y - corner.y} / scaleFactor);
}

void ClippingNode::visit(Renderer& renderer, const Transform& parentToScreen, float parentOpacity) {
    if (outline.empty() || !isVisible()) {
        Node::visit(renderer, parentToScreen, parentOpacity);
        return;
    }
    const Transform toScreen = parentToScreen * getTransform();
    std::vector<Point> shape;
    for (const Point corner : outline)
        shape.push_back(toScreen.apply(corner));
    renderer.pushClip(std::move(shape));
    Node::visit(renderer, parentToScreen, parentOpacity);
    renderer.popClip();
}

} // namespace engine
