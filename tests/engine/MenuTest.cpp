/*
 * Plays touches on a menu and checks which item answers and which picture it shows. Toggles write
 * their name and new index to a shared log, so one string proves both who was activated and in
 * what order. The sprite item is checked by the colour at its place after each change of state.
 */
#include "engine/Menu.h"

#include "engine/WidgetStage.h"

namespace engine {
namespace {

class MenuTest : public WidgetStage {
protected:
    /// Red and green sides of 40 x 20; a tap writes down the side that it turned up.
    MenuItemToggle* createToggle(Point place) {
        const auto createSide = [](Color color) {
            return MenuItemSprite::create(createBlock(color, 40, 20), nullptr, nullptr);
        };
        MenuItemToggle* toggle = MenuItemToggle::create(
            [this](Node* sender) {
                // The index is read after the turn: a first tap on a new toggle logs 1, the next
                // one 0.
                log += sender->getName() +
                       std::to_string(static_cast<MenuItemToggle*>(sender)->getSelectedIndex());
            },
            {createSide(RED), createSide(GREEN)});
        toggle->setPosition(place);
        return toggle;
    }

    std::string log;
};

TEST_F(MenuTest, AFingerGlidesToTheItemThatItActivates) {
    MenuItemToggle* left = createToggle({100, 100});
    MenuItemToggle* right = createToggle({130, 100});
    left->setName("left");
    right->setName("right");
    Menu* menu = Menu::create({left, right});
    // With this shift the left item covers x from 130 to 170 and the right one from 160 to 200.
    // They share 160 to 170, where the taps at 165 land.
    menu->setPosition(50, 0);
    scene->addChild(menu);

    drag({140, 100}, {190, 100});
    EXPECT_EQ(log, "right1");
    EXPECT_EQ(getColorAt({190, 100}), GREEN);
    tap({165, 100});
    EXPECT_EQ(log, "right1right0") << "where items overlap, the last added wins";
    drag({140, 100}, {140, 300});
    EXPECT_EQ(log, "right1right0") << "nothing is activated outside the items";

    log.clear();
    // The left item now stands at 1, so the tap that reaches it below must log "left0".
    left->setSelectedIndex(1);
    EXPECT_EQ(log, "") << "code changes the index silently";
    right->setEnabled(false);
    tap({165, 100});
    EXPECT_EQ(log, "left0") << "a disabled item leaves its place to the one below";
    tap({190, 100});
    menu->setEnabled(false);
    tap({140, 100});
    EXPECT_EQ(log, "left0");
}

TEST_F(MenuTest, ItemsShowThePictureOfTheirState) {
    MenuItemSprite* item = MenuItemSprite::create(createBlock(RED, 40, 20), createBlock(GREEN, 40, 20),
                                                  createBlock(BLUE, 40, 20));
    item->setPosition(100, 100);
    item->setCallback([](Node* sender) { sender->removeFromParent(); });
    scene->addChild(Menu::create({item}));
    EXPECT_EQ(getColorAt({85, 95}), RED);
    input.touchBegan(0, {85, 95});
    EXPECT_EQ(getColorAt({85, 95}), GREEN);
    input.cancelTouch();
    EXPECT_EQ(getColorAt({85, 95}), RED);
    item->setEnabled(false);
    EXPECT_EQ(getColorAt({85, 95}), BLUE);
    item->setDisabledPicture(nullptr);
    // Without a disabled picture the normal one stands in.
    EXPECT_EQ(getColorAt({85, 95}), RED);
    item->setEnabled(true);
    item->setScale(2);
    // This place lies outside the item's own 40 x 20 and is hit only because the scale of 2
    // stretches it to x from 60 and y from 80.
    tap({65, 85});
    director.step(FRAME);
    EXPECT_EQ(getColorAt({100, 100}), Color::Black) << "an item may leave the menu in its own callback";
}

} // namespace
} // namespace engine
