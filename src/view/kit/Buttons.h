// The buttons of the game's screens: plates with a word and discs with an icon, in the colours of the seats.
#pragma once

#include "engine/Button.h"
#include "framework/CivButton.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// The colour of the player whose civilization is shown, as it stands in the names of pictures; "red" outside
/// a match.
std::string getActivePlayerColor();

/// From "picture.png" and "picture_hover.png". It makes no sound of its own.
engine::Button* createButton(const std::string& picture, std::function<void()> tapped);

/// A plate in a player's colour ("red", "blue", "yellow" or "green") with a text in its middle. It clicks
/// before `tapped` runs, and is black while it is disabled.
engine::Button* createTextButton(const std::string& color, const std::string& text,
                                 std::function<void()> tapped);
/// Gives such a plate another text.
void setCaption(engine::Button& button, const std::string& text);

/// The kinds of round buttons, from the smallest to the largest.
enum class Disc { Small, Sandglass, Plain, Big };
/// A disc in a player's colour with an icon, a child named `DISC_ICON`. It makes no sound of its own. While
/// it is disabled it is grey and still reports taps, so that the player can be told why.
CivButton* createDiscButton(Disc disc, const std::string& color, const std::string& icon,
                            std::function<void()> tapped, float iconScale = 1);
/// Gives a disc button its coloured or its grey look, with this icon.
void setLook(CivButton& button, bool isEnabled, const std::string& icon);
inline constexpr const char* DISC_ICON = "icon";

} // namespace zelvane::civ
