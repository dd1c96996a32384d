/*
 * Builds coloured text buttons by putting a colour's name into the names of picture files, and
 * finds that name for the active player.
 */
#include "dialogs/TextButton.h"

#include "engine/Label.h"
#include "framework/ScreenScale.h"
#include "game/GameClient.h"
#include "game/player/Player.h"

namespace zelvane::civ {

std::string getActivePlayerColor() {
    const Player* player = gameClient ? gameClient->getActivePlayer() : nullptr;
    return player ? player->getColor() : "red";
}

engine::Button* createTextButton(const std::string& color, const std::string& text) {
    // "red" gives "civ/button_red_rect.png" and "civ/button_red_rect_hover.png", so the colour
    // must be one for which both pictures exist.
    const std::string picture = "civ/button_" + color + "_rect";
    engine::Button* button = engine::Button::create(picture + ".png", picture + "_hover.png");
    const engine::Size size = button->getContentSize();
    engine::Label* label = engine::Label::create(text, "civ/cardText.fnt", engine::TextAlignment::Center);
    // The plate's picture has a shadow below it.
    label->setPosition(size.width / 2, size.height / 2 + 8 * getScaleRatio());
    button->addChild(label);
    return button;
}

} // namespace zelvane::civ
