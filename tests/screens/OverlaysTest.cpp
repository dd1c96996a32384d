/*
 * Checks the layers that lie above a match: when they go away, what they report, and whether a
 * long name fits into them. The first three tests pass the fixture's callback, which appends each
 * answer to a list, so a test sees both the value and how often it came. Time passes only in
 * explicit steps, so two taps without a step between them count as a quick double tap.
 */
#include "dialogs/kit/BoardDialog.h"
#include "dialogs/turn/CurrentPlayerDialog.h"
#include "game/TestMatch.h"
#include "stage/Stage.h"
#include "view/kit/ChoiceWidget.h"
#include "view/kit/Pieces.h"
#include "view/map/TurnOverlay.h"

using testing::ElementsAre;

namespace zelvane::civ {
namespace {

class OverlaysTest : public Stage {
protected:
    std::vector<int> answers;
    const std::function<void(int)> answer = [this](int value) { answers.push_back(value); };
};

TEST_F(OverlaysTest, TheVeilGoesAtTheFirstTouchAndReportsItsCard) {
    BoardDialog* veil = BoardDialog::create(dialogs, 0, answer);
    veil->open(note("shown"));
    veil->createLabel("HUNGER", true, note("readable"));
    veil->setSelectedCard(7);
    pass(1);
    EXPECT_THAT(events, ElementsAre("shown", "readable"));
    tapAt({300, 200});
    EXPECT_THAT(answers, ElementsAre(7));
    EXPECT_FALSE(isOpen(BoardDialog::TAG));
}

TEST_F(OverlaysTest, TheErasStayAfterAChoiceUntilBackspace) {
    EraWidget* eras = EraWidget::create({1, 2, 3}, answer);
    screen->addChild(eras);
    eras->show(nullptr);
    // The button at index 1 stands for era 2, the answer expected below. The touch beside the
    // buttons must neither close the widget nor add an answer.
    tap(findAll<engine::Button>(eras).at(1));
    tapAt({600, 400});
    pass(1);
    ASSERT_EQ(findAll<EraWidget>().size(), 1);
    pressKey(engine::Key::Backspace);
    pass(1);
    EXPECT_TRUE(findAll<EraWidget>().empty());
    EXPECT_THAT(answers, ElementsAre(2));
}

TEST_F(OverlaysTest, APlainChoiceIsDismissedOnce) {
    screen->addChild(engine::createNode<ChoiceWidget>(answer));
    tapAt({600, 400});
    // The widget may still be there for this second touch, but it must not report its dismissal
    // again.
    tapAt({600, 400});
    pass(1);
    EXPECT_THAT(answers, ElementsAre(ChoiceWidget::DISMISSED));
    EXPECT_TRUE(findAll<ChoiceWidget>().empty());
}

TEST_F(OverlaysTest, TheLongestNameOfThePlayerOnTurnFits) {
    constexpr float PANEL_WIDTH = 574;
    const std::string name(50, 'W');
    const TestMatch match;
    match.onTurn()->setName(name);
    const auto getNameWidth = [&] {
        pass(1);
        return find(name)->getBoundingBox().width;
    };
    TurnOverlay* overlay = TurnOverlay::create(nullptr);
    screen->addChild(overlay);
    overlay->showPlayerOnTurn();
    EXPECT_LT(getNameWidth(), getScreenUnits().width);
    CurrentPlayerDialog::create(dialogs, 0, nullptr)->open();
    EXPECT_LT(getNameWidth(), PANEL_WIDTH);
}

} // namespace
} // namespace zelvane::civ
