// The brown panel with ribbon, title and close button, on which most dialogs stand.
#pragma once

#include "framework/Dialog.h"
#include "view/kit/Pieces.h"

#include <string>

namespace zelvane::civ {

/// Stands in the middle of the screen. A dialog names its frame in its constructor and adds its pieces to
/// `getContent()`, where places count in design units from the middle. `CurrentPlayerDialog` is the example.
class PanelDialog : public Dialog {
public:
    static constexpr float LEATHER_HEIGHT = 379;

    enum class Ribbon { Narrow, Wide };
    struct Frame {
        /// Translated. Without a title there is no ribbon.
        std::string title{};
        /// Of the leather, which is 574 x 379.
        engine::Point scale{1, 1};
        Ribbon ribbon = Ribbon::Narrow;
        float ribbonY = 171;
        engine::Point closeButton{264, 170};
        bool hasCloseButton = true;
        /// Below the close button; it calls `showHelp`.
        bool hasHelpButton = false;
        DialogBackground background = DialogBackground::Dark;
    };

    PanelDialog(DialogManager* dialogManager, Frame frame);
    bool init() override;

protected:
    /// Lies above leather and ribbon, below the close button.
    engine::Node& getContent() const { return *content; }
    void setTitle(const std::string& title);

private:
    void addRibbon();

    Frame frame;
    engine::Node* ribbon = nullptr;
    engine::Node* content = nullptr;
};

/// Adds a layout file with its middle at the place; an empty node stands in for one that is missing.
engine::Node* addLayout(engine::Node& parent, const std::string& file, const Place& place = {});

} // namespace zelvane::civ
