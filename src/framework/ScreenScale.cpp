/*
 * Answers layout questions from the director's view and the stored picture choice. No ratio is
 * kept, so each call reflects the view of the moment.
 */
#include "framework/ScreenScale.h"

#include "engine/Director.h"
#include "framework/PersistentData.h"

namespace zelvane {

ExpansionFiles expansionFiles;

float getScaleRatio() {
    const engine::Size visible = getRealVisibleSize();
    // The side held against the design height of 537 is the shorter one in both orientations: 1074
    // points give a ratio of 2.
    return (isLandscape() ? visible.height : visible.width) / designResolutionSize.height;
}

float getScaleFactor() {
    return 1 / engine::Director::get().getContentScaleFactor();
}

engine::Size getRealVisibleSize() {
    return engine::Director::get().getVisibleSize();
}

engine::Point getVisibleOrigin() {
    return engine::Director::get().getVisibleOrigin();
}

engine::Point getVisibleCenter() {
    return engine::Rect(getVisibleOrigin(), getRealVisibleSize()).getCenter();
}

bool isLandscape() {
    const engine::Size visible = getRealVisibleSize();
    return visible.width > visible.height;
}

bool isLargeResource() {
    return PersistentData::wasHdEnabled();
}

std::string getFullPath(const std::string& name) {
    return expansionFiles.mainFile + "/assets/" + (isLargeResource() ? "ipad/" : "common/") + name;
}

} // namespace zelvane
