/*
 * Creates plates and discs, whose picture names are put together from a colour and fixed parts.
 * Each creator passes its callback through `setTapped`, which fits it to the touch handler.
 * Captions and icons are children with fixed names, by which `setCaption` and `setLook` find them
 * later to exchange them without building a new button.
 */
#include "view/kit/Buttons.h"

#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "game/GameClient.h"
#include "game/player/Player.h"
#include "view/kit/Pieces.h"

namespace zelvane::civ {

namespace {

struct DiscLook {
    /// What stands before and after the colour in the names of its pictures.
    const char* prefix;
    const char* suffix;
    engine::Point icon;
};
/// In the order of `Disc`. The shadow below a disc moves its face off the picture's middle.
constexpr DiscLook DISCS[] = {
    {"civ/", "_round", {37, 39}},
    {"civ/sandglass_", "", {42, 42}},
    {"civ/button_", "", {44, 43}},
    {"civ/big_round_", "", {45, 45}},
};

/// The plate's picture has a shadow below it.
constexpr engine::Point CAPTION_RISE{0, 8};
constexpr float CAPTION_WIDTH = 216;
constexpr const char* CAPTION = "plate caption";

// The callback is called without a check, so it must not be empty: an empty `std::function` throws
// when it is called.
void setTapped(engine::Button& button, std::function<void()> tapped) {
    button.setTouchHandler(onTap([tapped = std::move(tapped)](engine::Node*) { tapped(); }));
}

} // namespace

// Falls back to "red" both without a client and without an active player, so that picture names
// can be built in either case.
std::string getActivePlayerColor() {
    const Player* player = gameClient ? gameClient->getActivePlayer() : nullptr;
    return player ? player->getColor() : "red";
}

engine::Button* createButton(const std::string& picture, std::function<void()> tapped) {
    engine::Button* button = engine::Button::create(picture + ".png", picture + "_hover.png");
    setTapped(*button, std::move(tapped));
    return button;
}

engine::Button* createTextButton(const std::string& color, const std::string& text,
                                 std::function<void()> tapped) {
    const std::string picture = "civ/button_" + color + "_rect";
    auto* button =
        engine::Button::create(picture + ".png", picture + "_hover.png", "civ/button_black_rect.png");
    setTapped(*button, [tapped = std::move(tapped)] {
        SoundManager::playClick();
        tapped();
    });
    setCaption(*button, text);
    return button;
}

// Also serves a plate that has no caption yet. The former one is removed first, or both texts
// would lie on top of each other.
void setCaption(engine::Button& button, const std::string& text) {
    if (engine::Node* former = button.getChildByName(CAPTION))
        former->removeFromParent();
    // The middle is in design units, as `Place` expects, and the rise is added to it in the same
    // units.
    engine::Label* caption = addText(button, text, {.at = getMiddleUnits(button) + CAPTION_RISE});
    caption->setName(CAPTION);
    shrinkToWidth(*caption, CAPTION_WIDTH);
}

CivButton* createDiscButton(Disc disc, const std::string& color, const std::string& icon,
                            std::function<void()> tapped, float iconScale) {
    // The enum value is the index, so a new kind of disc needs an entry at the same position in
    // `DISCS`.
    const DiscLook& look = DISCS[static_cast<int>(disc)];
    // For `Disc::Small` and "red" this gives "civ/red_round", and "civ/disabled_round.png" for the
    // disabled picture, which is the same for all colours.
    const std::string picture = look.prefix + color + look.suffix;
    CivButton* button = CivButton::create(picture + ".png", picture + "_hover.png",
                                          std::string(look.prefix) + "disabled" + look.suffix + ".png");
    setTapped(*button, std::move(tapped));
    addPicture(*button, icon, {.at = look.icon, .scale = iconScale})->setName(DISC_ICON);
    return button;
}

void setLook(CivButton& button, bool isEnabled, const std::string& icon) {
    button.setEnabled(isEnabled);
    // Loads the new picture into the existing icon, which keeps its place and name. The button
    // must come from `createDiscButton`, or there is no such child.
    button.getChild<engine::Sprite>(DISC_ICON)->initWithFile(icon);
}

} // namespace zelvane::civ
