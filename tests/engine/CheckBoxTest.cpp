/*
 * Taps a check box whose handler sets the state itself, and compares the states told and the
 * colours shown.
 */
#include "engine/CheckBox.h"

#include "engine/WidgetStage.h"

namespace engine {
namespace {

using CheckBoxTest = WidgetStage;

TEST_F(CheckBoxTest, OnlyTapsAreToldAndTheHandlerMaySetTheStateRight) {
    CheckBox* box = CheckBox::create();
    // The mark covers only 95 to 105 of the box's 90 to 110, so (92, 92) shows the box in both
    // states.
    box->setPictures(addPicture("normal", RED, 20, 20), "", addPicture("mark", GREEN, 10, 10), "", "");
    box->setPosition(100, 100);
    scene->addChild(box);
    std::vector<bool> told;
    box->setSelectionHandler([&](Node*, bool selected) {
        // Setting the state from code must not call the handler again, or more than two entries
        // would be told.
        told.push_back(selected);
        // Like a row of tabs, of which one is always selected.
        box->setSelected(true);
    });

    tap({92, 92});
    tap({92, 92});
    EXPECT_EQ(told, (std::vector{true, false}));
    EXPECT_TRUE(box->isSelected());
    EXPECT_EQ(getColorAt({100, 100}), GREEN);
    EXPECT_EQ(getColorAt({92, 92}), RED);
    box->setSelected(false);
    EXPECT_EQ(getColorAt({100, 100}), RED);

    // Neither a drag that leaves the box nor a tap while it is disabled may add a third entry.
    drag({100, 100}, {300, 100});
    box->setEnabled(false);
    tap({100, 100});
    EXPECT_EQ(told.size(), 2u);
}

} // namespace
} // namespace engine
