// Draws any page of a lesson.
#pragma once

#include "engine/Node.h"
#include "tutorial/Page.h"

#include <functional>
#include <string>
#include <vector>

namespace engine {
class Button;
}

namespace zelvane::civ {

/// A dark band at one edge of the screen, just large enough for the teacher, the words and the button; and
/// ripples and arrows, which go wherever it is told that their things are. It lies directly on the screen and
/// starts hidden.
class PageView : public engine::Node {
public:
    using FindThing = std::function<engine::Node*(const std::string& name)>;

    // The names of its pieces
    static constexpr const char* BUTTON = "lesson button";
    static constexpr const char* WORDS = "lesson words";

    static PageView* create(const Page& page, std::function<void()> buttonTapped) {
        return engine::createNode<PageView>(page, std::move(buttonTapped));
    }

    PageView(const Page& page, std::function<void()> buttonTapped);
    bool init() override;

    /// Fades in or out. The button works only while all of the page is there.
    void setShown(bool isShown);
    /// Darkens all of the screen, so that notes and their things stand out.
    void setVeiled(bool isVeiled) { veil->setVisible(isVeiled); }
    /// Fades out for good, and meanwhile keeps a second tap from reaching the game.
    void vanish();
    /// The ripples are on `target`, which may be null.
    void pointAt(const engine::Node* target, const FindThing& findThing);

private:
    engine::Node* addWords();
    void addButton();
    void layOutColumn(engine::Node& words);
    void layOutRow(engine::Node& words);
    void addBand(float depth);
    engine::Node* addNote(const Note& note);

    const Page& page;
    std::function<void()> buttonTapped;
    engine::Node* veil = nullptr;
    /// All but the dark.
    engine::Node* content = nullptr;
    engine::Button* button = nullptr;
    engine::Node* ripples = nullptr;
    /// In the order of the page's.
    std::vector<engine::Node*> notes;
};

} // namespace zelvane::civ
