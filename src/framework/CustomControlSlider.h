// A slider that dims while it is disabled.
#pragma once

#include "engine/Slider.h"

#include <string>

namespace zelvane {

/// The engine's slider keeps its look when it is disabled; here track and thumb fade.
class CustomControlSlider : public engine::Slider {
public:
    /// Takes the names of three picture files.
    static CustomControlSlider* create(const std::string& background, const std::string& progress,
                                       const std::string& thumb);

    void setEnabled(bool value) override;
};

} // namespace zelvane
