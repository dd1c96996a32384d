/*
 * Builds a dialog from its `Frame`: leather, an optional ribbon with the title, a content group
 * above both, and the close and help buttons. The frame is kept, so that `setTitle` can build the
 * ribbon anew later.
 */
#include "dialogs/kit/PanelDialog.h"

#include "framework/FittedLayout.h"

namespace zelvane::civ {

namespace {

constexpr Place LEATHER{.from = Anchor::CENTER, .z = 1};
constexpr Place RIBBON{.from = Anchor::CENTER, .z = 2};
constexpr Place CONTENT{.from = Anchor::CENTER, .z = 3};
constexpr engine::Point HELP_BELOW_CLOSE{0, -60};
constexpr engine::Point TITLE_RISE{0, 2};
/// The folded ends of a ribbon, together.
constexpr float RIBBON_ENDS = 70;

} // namespace

// The base class is initialized before the members, so it reads the parameter before that is moved
// into the field of the same name.
PanelDialog::PanelDialog(DialogManager* dialogManager, Frame frame)
    : Dialog(dialogManager, frame.background, frame.hasCloseButton), frame(std::move(frame)) {}

bool PanelDialog::init() {
    if (!Dialog::init())
        return false;
    // Only the leather is stretched; the ribbon and the content are its siblings and keep their
    // size.
    addPicture(*this, "civ/bg_brown.png", LEATHER)->setScale(frame.scale.x, frame.scale.y);
    if (!frame.title.empty())
        addRibbon();
    content = addGroup(*this, CONTENT);
    if (frame.hasCloseButton)
        getX()->setPosition(onScreen(Anchor::CENTER, frame.closeButton));
    if (frame.hasHelpButton)
        getHelpButton()->setPosition(onScreen(Anchor::CENTER, frame.closeButton + HELP_BELOW_CLOSE));
    else
        removeHelpButton();
    return true;
}

void PanelDialog::setTitle(const std::string& title) {
    frame.title = title;
    // The title is a child of the ribbon and goes with it. A dialog that began without a title
    // gets its first ribbon here.
    if (ribbon)
        ribbon->removeFromParent();
    addRibbon();
}

void PanelDialog::addRibbon() {
    const char* picture = frame.ribbon == Ribbon::Wide ? "civ/header_brown.png" : "civ/header_brown2.png";
    ribbon = addPicture(*this, picture, RIBBON.movedBy({0, frame.ribbonY}));
    const engine::Point middle = getMiddleUnits(*ribbon);
    // On a ribbon 400 units wide the middle is at 200, which leaves the title 330 units between
    // the folded ends.
    shrinkToWidth(*addText(*ribbon, frame.title, {.at = middle + TITLE_RISE}), 2 * middle.x - RIBBON_ENDS);
}

engine::Node* addLayout(engine::Node& parent, const std::string& file, const Place& place) {
    engine::Node* layout = loadFittedLayout(file);
    // If the layout can't be loaded, the caller still gets an empty group at the same place, not
    // null.
    if (!layout)
        return addGroup(parent, place);
    layout->setAnchor(Anchor::CENTER);
    return put(parent, layout, place);
}

} // namespace zelvane::civ
