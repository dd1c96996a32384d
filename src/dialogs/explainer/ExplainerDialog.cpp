/*
 * Shows an explanation one page at a time inside a panel that stays open. The frame takes its
 * title from the first page, init() adds that page, and the buttons on a page call turnTo() with
 * the index of a neighbour. There the old page fades out and removes itself while `page` already
 * points to its successor.
 */
#include "dialogs/explainer/ExplainerDialog.h"

#include "dialogs/explainer/PagedPanel.h"
#include "framework/Language.h"
#include "view/kit/Buttons.h"

namespace zelvane::civ {

using engine::Node;

namespace {

// This height puts the ribbon at y 208, the page counter at -162 and the buttons at -214. The text
// and the illustration have fixed places that do not follow it.
constexpr PagedPanel PANEL{.height = 440};
constexpr Place TEXT{.at = {0, 110}, .color = Palette::CREAM};
constexpr Place ILLUSTRATION{.at = {0, -54}};

constexpr float PAGE_FADE_SECONDS = 0.2f;

void addIllustration(Node& page, const Explanation::Page& content) {
    const Node* illustration = addLayout(page, content.illustration, ILLUSTRATION);
    // Stops at the first null caption, so captions have to be filled from the front without gaps.
    // Index 0 belongs to the label "text_1"; a label that the layout lacks is skipped.
    for (int index = 0; index < std::ssize(content.captions) && content.captions[index]; ++index) {
        if (auto* caption = illustration->getChild<engine::Label>("text_" + std::to_string(index + 1))) {
            caption->setAlignment(engine::TextAlignment::Center);
            caption->setText(__(content.captions[index]));
        }
    }
}

/// Disabling them would turn them black.
void setButtonsTouchable(Node& page, bool touchable) {
    // Looks at direct children only, which is enough because addButtons() puts the buttons
    // straight onto the page.
    for (const engine::RefPtr<Node>& child : page.getChildren()) {
        if (auto* button = dynamic_cast<engine::Button*>(child.get()))
            button->setTouchable(touchable);
    }
}

} // namespace

// Keeps a reference, so the explanation must outlive the dialog; those from getExplanation() are
// static. It needs at least one page for the title.
ExplainerDialog::ExplainerDialog(DialogManager* dialogManager, const Explanation& explanation)
    : Fading(dialogManager, PANEL.getFrame(__(explanation.pages.front().title))), explanation(explanation) {}

bool ExplainerDialog::init() {
    if (!PanelDialog::init())
        return false;
    addPicture(getContent(), "civ/info_ground.png", ILLUSTRATION);
    page = addPage(0);
    return true;
}

// Pages

Node* ExplainerDialog::addPage(int index) {
    const Explanation::Page& content = explanation.pages[index];
    Node* newPage = addGroup(getContent());
    addText(*newPage, __(content.text), TEXT);
    addIllustration(*newPage, content);
    addText(*newPage, PagedPanel::describePage(index, countPages()), PANEL.getCounter());
    addButtons(*newPage, index);
    return newPage;
}

// Of four pages, index 0 gets NEXT alone, 1 and 2 get both ways, and 3 gets PREV with CLOSE in the
// place of NEXT. Turning back does not hold the buttons, whatever the explanation says.
void ExplainerDialog::addButtons(Node& newPage, int index) {
    const auto addButton = [&](const char* caption, const Place& place, std::function<void()> tapped) {
        put(newPage, createTextButton(PagedPanel::BUTTON_COLOR, __(caption), std::move(tapped)), place);
    };
    if (index > 0)
        addButton("PREV", PANEL.getBackButton(), [this, index] { turnTo(index - 1, false); });
    if (index + 1 < countPages())
        addButton("NEXT", PANEL.getForwardButton(),
                  [this, index] { turnTo(index + 1, explanation.holdsButtons); });
    else
        addButton("CLOSE", PANEL.getForwardButton(), [this] { close(); });
}

// Stopping the actions also drops a pending title change and the call that releases the buttons,
// which would otherwise act on the new `page` too early.
void ExplainerDialog::turnTo(int index, bool holdButtons) {
    // After a quick second tap the old page is itself still on its way in.
    page->stopAllActions();
    // The outgoing page must not start another turn while it fades.
    setButtonsTouchable(*page, false);
    page->runAction(engine::sequence(engine::fadeOut(PAGE_FADE_SECONDS), engine::removeSelf()));

    page = addPage(index);
    page->setOpacity(0);
    setButtonsTouchable(*page, !holdButtons);
    // The title changes after 0.2 seconds, when the old page has faded, and the new page then
    // takes another 0.2 to appear. Held buttons therefore respond after about 0.4 seconds.
    page->runAction(engine::sequence(
        engine::after(PAGE_FADE_SECONDS, [this, index] { setTitle(__(explanation.pages[index].title)); }),
        engine::fadeIn(PAGE_FADE_SECONDS), engine::call([this] { setButtonsTouchable(*page, true); })));
}

} // namespace zelvane::civ
