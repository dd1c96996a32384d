// Explains one rule of the game in a few pages.
#pragma once

#include "dialogs/explainer/Explanations.h"
#include "dialogs/kit/Fading.h"
#include "dialogs/kit/PanelDialog.h"

namespace zelvane::civ {

/// Fades in over whatever is open, and leafs through the pages of its `Topic`: the panel stays, the old page
/// fades out and the new one in. It reads nothing of the match.
class ExplainerDialog : public Fading<PanelDialog> {
public:
    static ExplainerDialog* create(DialogManager* dialogManager, Topic topic) {
        return engine::createNode<ExplainerDialog>(dialogManager, getExplanation(topic));
    }
    static constexpr int getTagOf(Topic topic) { return static_cast<int>(topic); }

    ExplainerDialog(DialogManager* dialogManager, const Explanation& explanation);
    bool init() override;
    int getDialogTag() const override { return getTagOf(explanation.topic); }

protected:
    float getFadeTime() const override { return 0.25f; }

private:
    int countPages() const { return int(explanation.pages.size()); }
    engine::Node* addPage(int index);
    void addButtons(engine::Node& newPage, int index);
    void turnTo(int index, bool holdButtons);

    const Explanation& explanation;
    /// The newest one; during a change the one before it is still fading.
    engine::Node* page = nullptr;
};

} // namespace zelvane::civ
