/*
 * Fills the cards of a layout, one for each mission, and reports the number of a tapped card
 * through `chosen`. The layout names the cards by mission number, and setUpMission() finds a card
 * and its cover that way. Which missions are unlocked is read once, while the dialog is built.
 */
#include "dialogs/mission/ChooseMissionDialog.h"

#include "engine/FrameCache.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "game/Mission.h"
#include "view/kit/TextStat.h"

namespace zelvane::civ {

namespace {

/// Before the scale that the layout gives the text.
constexpr float TEXT_WIDTH = 175;
// Of 255, so about a fifth.
constexpr int LOCKED_OPACITY = 50;

void describe(engine::Node& card, int mission) {
    if (auto* text = card.getChild<engine::Label>("main_text")) {
        text->setAlignment(engine::TextAlignment::Center);
        text->setMaximumLineWidth(scaled(TEXT_WIDTH));
        // Mission 3 has the key "MISSION_3". The tags are replaced after the translation, because
        // they stand in the translated text.
        text->setText(TextStat::replaceTags(__("MISSION_" + std::to_string(mission))));
    }
}

} // namespace

ChooseMissionDialog::ChooseMissionDialog(DialogManager* dialogManager, Chosen chosen)
    : PanelDialog(dialogManager, {.title = __("CHOOSE_MISSION_TUTORIAL"),
                                  .scale = {1.17f, 0.9f},
                                  .ribbon = Ribbon::Wide,
                                  .ribbonY = 160,
                                  .closeButton = {330, 163}}),
      chosen(std::move(chosen)) {}

bool ChooseMissionDialog::init() {
    if (!PanelDialog::init())
        return false;
    engine::FrameCache::get().addAtlas("civ/workers.plist");
    // If the layout is missing this is an empty node, and setUpMission() then finds no card and
    // returns each time.
    engine::Node* layout = addLayout(getContent(), "civ/mission_dialog.json");
    // Relies on the mission constants being consecutive numbers, both ends included.
    for (int mission = MISSION_FIRST_STEPS; mission <= MISSION_LAST_TURN; ++mission)
        setUpMission(*layout, mission);
    return true;
}

void ChooseMissionDialog::setUpMission(engine::Node& layout, int mission) {
    const std::string name = "item_" + std::to_string(mission);
    // Mission 3 needs both "item_3" and "item_3_disabled"; if either is missing, the card stays as
    // the layout made it.
    engine::Node* card = layout.findByName(name);
    engine::Node* cover = layout.findByName(name + "_disabled");
    if (!card || !cover)
        return;
    describe(*card, mission);
    const bool isUnlocked = PersistentData::isMissionUnlocked(mission);
    cover->setVisible(!isUnlocked);
    if (!isUnlocked)
        card->setOpacity(LOCKED_OPACITY);
    if (auto* button = card->getChild<engine::Button>("button_main")) {
        // The handler is set for locked missions too; this alone keeps them from being chosen.
        button->setTouchable(isUnlocked);
        button->setTouchHandler(onTap([this, mission](engine::Node*) {
            SoundManager::playClick();
            chosen(mission);
        }));
    }
}

} // namespace zelvane::civ
