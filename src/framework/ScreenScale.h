// How the design, drawn for 852 x 537 points, fits the screen of this run.
#pragma once

#include "engine/Geometry.h"

#include <string>

namespace zelvane {

inline constexpr engine::Size designResolutionSize{852, 537};

/// Where the activity keeps the large files of the game; on a desktop the data directory.
struct ExpansionFiles {
    std::string mainFile;
    std::string patchFile;
};
extern ExpansionFiles expansionFiles;

/// The factor r for every distance of a layout: the visible height as a share of the design's.
float getScaleRatio();
/// From the units of layout files and card pictures to points: r, or half of it with the large pictures.
float getScaleFactor();

// The part of the design that can be seen
engine::Size getRealVisibleSize();
engine::Point getVisibleOrigin();
engine::Point getVisibleCenter();
bool isLandscape();

/// Whether this run uses the large pictures. The setting itself counts from the next launch on.
bool isLargeResource();
/// The path of a picture in the main expansion file, from the picture set of this run.
std::string getFullPath(const std::string& name);

} // namespace zelvane
