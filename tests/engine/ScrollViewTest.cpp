/*
 * Checks scrolling, the way touches are shared between a view and its buttons, and the cutting of
 * pictures at the edge of a view or a mask. The fixture shows a window of 530 x 318 on an inner
 * container 828 wide, which leaves 298 to scroll sideways. With the view's corner at (100, 100), a
 * place in the unscrolled container lies 100 further right and up in the scene. Buttons write down
 * their touches as numbers, in which 0 starts a touch, 2 ends it as a tap and 3 ends it when the
 * view takes over.
 */
#include "engine/ScrollView.h"

#include "engine/Button.h"
#include "engine/ClippingNode.h"
#include "engine/WidgetStage.h"

#include <SDL_image.h>

namespace engine {
namespace {

class ScrollViewTest : public WidgetStage {
protected:
    void SetUp() override {
        // The base class goes first, as the scene used below comes from it.
        WidgetStage::SetUp();
        view = ScrollView::create();
        view->setContentSize({530, 318});
        view->setInnerSize({828, 318});
        view->setPosition(100, 100);
        scene->addChild(view);
    }
    /// 40 x 40, red, with its middle at a place of the inner container.
    Button* addButton(Point place) {
        Button* button = Button::create(addPicture("button", RED, 40, 40));
        button->setPosition(place);
        button->setTouchHandler([this](Node*, TouchKind kind) { kinds.push_back(static_cast<int>(kind)); });
        view->addChild(button, 3, 77);
        return button;
    }

    ScrollView* view = nullptr;
    std::vector<int> kinds;
};

TEST_F(ScrollViewTest, InnerContainerHangsFromTheTopAndIsNeverSmaller) {
    const auto getInner = [this] { return view->getInnerContainer()->getBoundingBox(); };
    EXPECT_EQ(getInner(), Rect(0, 0, 828, 318));
    view->scrollToPercent(15);
    // 15 percent of the 298 that can be scrolled is 44.7.
    EXPECT_NEAR(getInner().x, -44.7f, 0.001f);
    view->scrollToPercent(100, 0.4f);
    pass(0.2f);
    EXPECT_GT(view->getScrollPercent(), 20);
    EXPECT_LT(view->getScrollPercent(), 95);
    pass(0.25f);
    EXPECT_FLOAT_EQ(getInner().x, -298);

    view->setInnerSize({400, 368});
    // The width asked for is raised to the view's 530, while the height of 368 hangs from the top:
    // 318 - 368 = -50.
    EXPECT_EQ(getInner(), Rect(0, -50, 530, 368));
    view->setContentSize({300, 400});
    // The width asked for earlier, 400, counts again now that the view is narrower; the height
    // grows from 368 to the view's 400.
    EXPECT_EQ(getInner(), Rect(0, 0, 400, 400));
}

TEST_F(ScrollViewTest, DragsScrollAndTapsReachTheButtons) {
    Button* button = addButton({200, 100});
    EXPECT_EQ(view->getChildByTag(77), button);
    EXPECT_EQ(view->getChildrenCount(), 1);
    tap({300, 200});
    EXPECT_EQ(kinds, (std::vector{0, 2}));
    kinds.clear();
    // Only the way to the side counts: 15 up or down with 5 across is still a tap.
    for (const Point slipped : {Point{295, 200}, {305, 215}, {295, 185}}) {
        drag({300, 200}, slipped);
        EXPECT_EQ(kinds.back(), 2) << "a finger that hardly moves to the side still taps";
        kinds.clear();
    }

    drag({300, 200}, {270, 200}, 6);
    EXPECT_EQ(kinds.back(), 3);
    EXPECT_LT(view->getInnerContainer()->getPositionX(), -15);
    // This drag begins beside the button and asks for far more than the way back.
    drag({500, 350}, {900, 350});
    EXPECT_EQ(view->getInnerContainer()->getPositionX(), 0) << "it stops at its end";

    view->setInnerSize({530, 318});
    drag({290, 200}, {310, 200});
    EXPECT_EQ(kinds.back(), 2) << "with nothing to scroll any slip is a tap";
}

TEST_F(ScrollViewTest, OutsideTheViewNothingIsSeenOrTouched) {
    addButton({540, 100});
    // The button covers 620 to 660, but the view ends at 630, so 625 is seen and 635 is cut off.
    EXPECT_EQ(getColorAt({625, 200}), RED);
    EXPECT_EQ(getColorAt({635, 200}), Color::Black);
    tap({635, 200});
    EXPECT_TRUE(kinds.empty());
    view->scrollToPercent(100);
    // Scrolled to the end, the button's middle has moved from 640 to 640 - 298 = 342.
    tap({342, 200});
    EXPECT_EQ(kinds.size(), 2u);
}

TEST_F(ScrollViewTest, StretchedPicturesKeepTheirColourWhenCutOff) {
    Sprite* bar = createBlock(RED, 2, 2);
    // The bar is 200 wide from x = 600, and the view shows 30 of that. This is 0.3 of a pixel of
    // the picture, so a cut rounded to whole pixels could leave nothing to draw.
    bar->setScale(100, 20);
    bar->setPosition(600, 100);
    view->addChild(bar);
    EXPECT_EQ(getColorAt({615, 200}), RED);
}

TEST_F(ScrollViewTest, TurnedPicturesStayTurnedWhenCutOff) {
    Sprite* flag = Sprite::createWithTexture(paint(40, 40, [](int x, int) { return x < 20 ? RED : GREEN; }));
    // Turned clockwise, the red left half lies on top. The view's edge at 630 then cuts across the
    // picture's own height and not its width.
    flag->setRotation(90);
    flag->setPosition(520, 100);
    view->addChild(flag);
    for (const float x : {605.0f, 625.0f}) {
        EXPECT_EQ(getColorAt({x, 210}), RED);
        EXPECT_EQ(getColorAt({x, 190}), GREEN);
    }
}

TEST_F(ScrollViewTest, MasksCutTheirChildrenToTheirOutline) {
    // A diamond.
    SDL_Surface* mask = SDL_CreateRGBSurfaceWithFormat(0, 40, 40, 32, SDL_PIXELFORMAT_ARGB8888);
    for (int y = 0; y < 40; ++y) {
        // Rows widen from 2 pixels at the top to 40 in the middle and narrow again; what is not
        // filled stays transparent.
        const int half = y < 20 ? y : 39 - y;
        const SDL_Rect row{19 - half, y, 2 * half + 2, 1};
        SDL_FillRect(mask, &row, 0xFFFFFFFF);
    }
    IMG_SavePNG(mask, (files / "mask.png").c_str());
    SDL_FreeSurface(mask);

    ClippingNode* node = ClippingNode::create(files / "mask.png", 0.5f);
    node->setPosition(300, 300);
    node->setScale(2);
    node->addChild(createBlock(RED, 100, 100));
    scene->addChild(node, 5);
    // Doubled, the diamond reaches 40 from its middle, so a point is inside while its distances
    // across and up add up to less than 40: 18 + 18 = 36 is in. The outer points such as (325,
    // 325) lie within the mask's square, but 25 + 25 = 50 is beyond the outline.
    for (const Point inside : {Point{300, 300}, {335, 300}, {300, 335}, {300, 265}, {318, 318}})
        EXPECT_EQ(getColorAt(inside), RED) << inside.x << ", " << inside.y;
    for (const Point outside : {Point{345, 300}, {325, 325}, {275, 325}, {275, 275}, {300, 255}})
        EXPECT_EQ(getColorAt(outside), Color::Black) << outside.x << ", " << outside.y;
}

} // namespace
} // namespace engine
