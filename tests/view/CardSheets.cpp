// Draws every card, small and large, with both picture sets, in the language of the environment. Checks that
// nothing is missing and that no text leaves its field, and writes sheets of pictures for people to look at.
//
// A program of its own: the texts of the cards are read once in a process. Needs the built assets.
#include "engine/Director.h"
#include "engine/Files.h"
#include "framework/AppShell.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/ScreenScale.h"
#include "game/component/CardData.h"
#include "game/component/CardFactory.h"
#include "TemporaryDirectory.h"
#include "view/card/BigSpriteFactory.h"
#include "view/card/CardFace.h"
#include "view/card/SpriteFactory.h"
#include "view/pictures/BuildingIconFactory.h"
#include "view/pictures/BuildingPictures.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <map>

namespace zelvane::civ {
namespace {

using engine::Node;
using engine::Point;
using engine::Rect;

// One way to run the whole suite: each test is repeated for every entry of `SCREENS`.
struct Screen {
    /// Of the sheets; without one, no pictures are written.
    const char* name;
    bool hasLargePictures;
    // In pixels.
    engine::Size surface;
};
/// The first two are twice the design, so that a large picture is drawn pixel by pixel. On the long screen of
/// a phone everything is smaller but the letters of a careless label.
constexpr Screen SCREENS[] = {
    {"normal", false, {1704, 1074}}, {"hd", true, {1704, 1074}}, {"", true, {2340, 1080}}};
constexpr int PLAYERS = 3;

// The first two letters of LC_ALL, so "de_DE.UTF-8" gives "de"; "en" when it is not set.
std::string getLanguage() {
    const char* locale = std::getenv("LC_ALL");
    return std::string(locale ? locale : "en").substr(0, 2);
}

/// A node of a face with its box in the units of layout files, less the empty rim of its picture or line.
struct Part {
    // Not owned; valid only as long as the layout it was taken from.
    const Node* node;
    Rect box;
    bool isText;
};

// Starts the engine afresh for each test and screen. `drawSheets` lays the cards out and hands
// each to a check; `getParts` brings the boxes of both picture sets to one measure, so that
// `checkInside` and `checkTexts` can use the same numbers for both.
class CardSheets : public testing::TestWithParam<Screen> {
protected:
    void SetUp() override {
        engine::Files::setWritableDirectory(files.str() + "/");
        ASSERT_TRUE(engine::startWithoutWindow(GetParam().surface));
        engine::Files::setDataDirectory(DATA_DIRECTORY);
        // Comes before the launch and the atlases, as the choice decides which pictures are
        // loaded.
        PersistentData::setHdEnabled(GetParam().hasLargePictures);
        ASSERT_TRUE(shell.onLaunch());
        loadBuildingAtlases();
        director.runWithScene(engine::Scene::create());
        engine::Sprite* table = engine::Sprite::create("map/bg.jpg");
        table->setScale(2);
        director.getRunningScene()->addChild(table);
        std::filesystem::create_directories(SHEETS_DIRECTORY);
    }
    void TearDown() override { director.reset(); }

    void saveSheet(const std::string& content, int number) {
        // A screen without a name still goes through all checks; only the drawing and the file are
        // left out.
        const std::string set = GetParam().name;
        if (set.empty())
            return;
        director.drawScene();
        // Two digits, so that files sort in order: 1 becomes 101 and then "01". Numbers have to
        // stay below 100, since 101 would give "01" again.
        const std::string digits = std::to_string(number + 100).substr(1);
        EXPECT_TRUE(engine::saveScreenshot(std::string(SHEETS_DIRECTORY) + "/" + getLanguage() + "-" + set +
                                           "-" + content + "-" + digits + ".png"));
    }

    /// Puts all cards on sheets, row by row, and hands each to `check`.
    template <class Create, class Check>
    void drawSheets(const std::string& size, int columns, int rows, engine::Size card, float scale,
                    Create create, Check check) {
        int place = 0;
        int sheet = 0;
        std::vector<BaseSpriteCard*> shown;
        // The picture is taken while the widgets still hang in the scene. Then they are removed
        // and their plain pointers forgotten, before draining the pool may destroy them. Without
        // this every card of the game would stay in memory until the end.
        const auto finish = [&] {
            saveSheet(size, ++sheet);
            for (BaseSpriteCard* widget : shown)
                widget->removeFromParent();
            shown.clear();
            engine::AutoreleasePool::drain();
            place = 0;
        };
        for (const CardEntry& entry : CardData::getInstance().getCards()) {
            // Names the card in every failure below, including those reported from inside the
            // helpers.
            SCOPED_TRACE("card " + std::to_string(entry.id) + ", " + entry.name);
            BaseSpriteCard* widget = create(getCard(entry.id));
            // Leaves `drawSheets`, so the cards after this one are not examined.
            ASSERT_TRUE(widget);
            // With 8 columns, place 10 is column 2 of row 1. For small cards of 106 by 178 that is
            // x = 2 * 106 + 2 = 214 and y = 537 - 2 * 178 - 2 = 179. Rows run downwards while y
            // grows upwards, hence the subtraction.
            const int column = place % columns;
            const int row = place / columns;
            widget->setPosition(static_cast<float>(column) * card.width * scale + 2,
                                537 - static_cast<float>(row + 1) * card.height * scale - 2);
            widget->setScale(scale);
            director.getRunningScene()->addChild(widget);
            shown.push_back(widget);
            // Comes after the widget has joined the scene and `shown`, so a card with faults is
            // still on the sheet for people to see.
            checkPictures(*widget->getLayout());
            check(*widget, entry);
            if (++place == columns * rows)
                finish();
        }
        // Saves the last, partly filled sheet. If the cards filled it exactly, `place` is zero
        // again and no empty sheet is written.
        if (place > 0)
            finish();
    }

    Card* getCard(int cardId) {
        // The map holds a reference to each card, so cards outlive the draining of the pool
        // between sheets. Asking for the same id twice gives the same object.
        engine::RefPtr<Card>& card = cards[cardId];
        if (!card)
            card = CardFactory::createCard(cardId, 1);
        return card.get();
    }

    // Goes through all descendants, but does not look at the given node itself.
    static void checkPictures(const Node& node) {
        for (const auto& child : node.getChildren()) {
            if (const auto* picture = dynamic_cast<const engine::Sprite*>(child.get())) {
                EXPECT_TRUE(picture->getTexture()) << "no picture for \"" << child->getName() << "\"";
            }
            checkPictures(*child);
        }
    }

    /// The texts and signs that stand on the plates.
    static std::vector<Part> getParts(const engine::Layout& layout) {
        // Boxes from the small picture set are doubled, so an x of 12 there and 24 in the large
        // set are the same place.
        const float units = isLargeResource() ? 1 : 2;
        std::vector<Part> parts;
        for (const auto& child : layout.getChildren()) {
            const std::string name = child->getName();
            const auto* text = dynamic_cast<const engine::Label*>(child.get());
            // Leaves out what the player does not see as a sign on the plate: hidden nodes, those
            // below the plates, the frame around the card and labels without text.
            if (!child->isVisible() || child->getLocalZ() < CardFace::ON_PLATE || name == "card_frame" ||
                (text && text->getText().empty()))
                continue;
            Rect box = child->getBoundingBox();
            box = {Point{box.x, box.y} * units, box.getSize() * units};
            // Lines are higher than their letters, and signs have a rim.
            const float rim = (text ? 0.15f : 0.08f) * box.height;
            parts.push_back(
                {child.get(), {box.x, box.y + rim, box.width, box.height - 2 * rim}, text != nullptr});
        }
        return parts;
    }

    static std::string describe(const Part& part) {
        const auto* text = dynamic_cast<const engine::Label*>(part.node);
        // Signs without a name are told apart by the place and size that follow.
        const std::string name = part.node->getName().empty() ? "sign" : part.node->getName();
        return name + (text ? " \"" + text->getText() + "\"" : "") + " at " + std::to_string(part.box.x) +
               ", " + std::to_string(part.box.y) + ", size " + std::to_string(part.box.width) + " x " +
               std::to_string(part.box.height);
    }

    static void checkInside(const engine::Layout& layout, const Rect& face) {
        for (const Part& part : getParts(layout)) {
            // The edges belong to the face: a part that ends exactly on one passes.
            EXPECT_TRUE(part.box.x >= face.x && part.box.getMaxX() <= face.getMaxX() &&
                        part.box.y >= face.y && part.box.getMaxY() <= face.getMaxY())
                << describe(part) << " leaves the card";
        }
    }

    /// Numbers may stand on signs, but nothing may touch the name and the rule text.
    static void checkTexts(const engine::Layout& layout) {
        const std::vector<Part> parts = getParts(layout);
        for (const Part& text : parts) {
            // Only these three are compared with everything else, so two other parts may overlap.
            // If two of the three touch each other, it is reported from both sides.
            const std::string name = text.node->getName();
            if (name != "rule text" && name != "name" && name != "type")
                continue;
            for (const Part& other : parts) {
                if (other.node == text.node)
                    continue;
                EXPECT_FALSE(text.box.intersects(other.box))
                    << describe(text) << "\ntouches " << describe(other);
            }
        }
    }

    engine::Director& director = engine::Director::get();
    TemporaryDirectory files;
    // A member, so that it lives for the whole test and not only during `SetUp`.
    AppShell shell;
    std::map<int, engine::RefPtr<Card>> cards;
};

TEST_P(CardSheets, SmallCardsAreComplete) {
    // Eight cards of 106 and three of 178 take 848 by 534, which together with the margin of 2
    // still fits into the design of 852 by 537.
    drawSheets(
        "small", 8, 3, {106, 178}, 1, [](Card* card) { return SpriteFactory::createCard(card); },
        [](BaseSpriteCard& widget, const CardEntry&) {
            // In units of the large set: from 16 to 192 across and from 17 to 271 upwards.
            checkInside(*widget.getLayout(), {16, 17, 176, 254});
        });
}

TEST_P(CardSheets, LargeCardsAreComplete) {
    // The same factor as in `getParts`, needed again because the check of the plate below reads
    // raw boxes.
    const float units = GetParam().hasLargePictures ? 1 : 2;
    // At half scale a card takes 170 by 265, so five by two fill 850 by 530.
    drawSheets(
        "large", 5, 2, {340, 530}, 0.5f,
        [](Card* card) { return BigSpriteFactory::createCard(card, CardConfig(PLAYERS, 1)); },
        [units](BaseSpriteCard& widget, const CardEntry&) {
            const engine::Layout& layout = *widget.getLayout();
            checkInside(layout, {24, 24, 628, 882});
            checkTexts(layout);
            const auto* text = layout.getChild<engine::Label>("rule text");
            const Node* plate = layout.getChildByName("bottom");
            // Cards without a rule text, or with an empty one, have nothing to measure.
            if (text && !text->getText().empty()) {
                // The upper edge of the text may stand up to 6 units above that of its plate,
                // which is 3 points in the small set.
                EXPECT_LE(text->getBoundingBox().getMaxY() * units,
                          plate->getBoundingBox().getMaxY() * units + 6)
                    << "the rule text leaves its plate";
            }
        });
}

TEST_P(CardSheets, BuildingIconsAreComplete) {
    int place = 0;
    for (const CardEntry& card : CardData::getInstance().getCards()) {
        // Relies on the order of the type numbers: whatever comes after the wonders gets no icon
        // here.
        if (card.type > Card::TYPE_WONDER)
            continue;
        engine::ImageView* icon = BuildingIconFactory::createIcon(card.id);
        checkPictures(*icon);
        // Nine icons to a row. Place 10 is column 1 of row 1, at x = 50 + 92 = 142 and y = 490 -
        // 88 = 402. `place` counts only the icons drawn, so skipped cards leave no gaps.
        icon->setPosition(50 + static_cast<float>(place % 9) * 92, 490 - static_cast<float>(place / 9) * 88);
        director.getRunningScene()->addChild(icon);
        ++place;
    }
    saveSheet("icons", 1);
}

TEST_P(CardSheets, StagesStandInTheirPlaces) {
    // The positions below are those of the large set; in the small one a height of 236 becomes
    // 118.
    const float share = GetParam().hasLargePictures ? 1 : 0.5f;
    BigSpriteCard* wall = BigSpriteFactory::createCard(getCard(Card::ID_GREAT_WALL), CardConfig(PLAYERS, 2));
    std::string costs;
    std::vector<float> places;
    int packages = 0;
    for (const auto& child : wall->getLayout()->getChildren()) {
        const auto* label = dynamic_cast<const engine::Label*>(child.get());
        // Labels are recognised by their height alone, compared exactly. Halving whole numbers
        // like these loses nothing in a float.
        if (label && child->getPositionY() == 236 * share) {
            // Joined in the order of the children, so the expected "2232" also checks that the
            // stages were added from left to right. Their places lie 84 units apart.
            costs += label->getText();
            places.push_back(child->getPositionX() / share);
        }
        // Adds one for each child that stands at this height.
        packages += child->getPositionY() == 244 * share;
    }
    EXPECT_EQ(costs, "2232");
    EXPECT_EQ(places, (std::vector<float>{178, 262, 346, 430}));
    EXPECT_EQ(packages, 2);
    EXPECT_EQ(wall->getWonderPackagePoints(2, 3).size(), 1u);
    // Counted before the removal, so that the last check shows that exactly the two packages went
    // and nothing else.
    const int children = wall->getLayout()->getChildrenCount();
    wall->removePackages();
    EXPECT_EQ(wall->getLayout()->getChildrenCount(), children - 2);
}

TEST_P(CardSheets, LongPressRunsItsCallbackUnlessItIsStopped) {
    SpriteCard* card = SpriteFactory::createCard(getCard(Card::ID_IRON));
    director.getRunningScene()->addChild(card);
    int calls = 0;
    const auto pass = [this](int frames) {
        while (frames-- > 0)
            director.step(0.1f);
    };
    card->showCountdown([&calls] { ++calls; });
    // Stopped after half a second. The ten steps that follow add a whole second, so a countdown
    // that had merely gone on would have run out by then.
    pass(5);
    card->stopCountdown();
    pass(10);
    EXPECT_EQ(calls, 0);
    // The same card again: a stopped countdown must be able to start anew. Nine steps of a tenth
    // have to suffice for it to end, and it may call back only once.
    card->showCountdown([&calls] { ++calls; });
    pass(9);
    EXPECT_EQ(calls, 1);
}

/// The names of all cards fit into the panel that covers their picture.
TEST_P(CardSheets, NamesFitOverThePictures) {
    for (const CardEntry& entry : CardData::getInstance().getCards()) {
        SpriteCard* card = SpriteFactory::createCard(getCard(entry.id));
        const int children = card->getLayout()->getChildrenCount();
        // Rendered twice on purpose: the second name has to replace the first, so the count below
        // may grow by one and not by two.
        card->renderNameInsteadImage("an earlier name");
        // Each word goes on its own line, so the longest word decides the width and the number of
        // words the height.
        card->renderNameInsteadImage(replaceAll(entry.name, " ", "\n"));
        EXPECT_EQ(card->getLayout()->getChildrenCount(), children + 1);
        const Node* panel = card->getLayout()->getChildByName("name panel");
        ASSERT_TRUE(panel);
        // The box is in the panel's own coordinates, which is why it is compared with the content
        // size and not with the scaled panel.
        const Rect label = panel->getChildren().front()->getBoundingBox();
        EXPECT_LE(label.width, panel->getContentSize().width) << entry.name;
        EXPECT_LE(label.height, panel->getContentSize().height) << entry.name;
        if (const Node* figure = card->getLayout()->getChildByName("defense_bonus")) {
            // Here the right edge of the name is carried over to the layout's coordinates by the
            // panel's scale and position, as the figure's box is given in those. Cards without
            // such a figure skip this.
            EXPECT_LT(panel->getPositionX() + label.getMaxX() * panel->getScale(), figure->getBoundingBox().x)
                << entry.name;
        }
        // Must take the panel away again and leave the layout with as many children as before.
        card->removeNameInsteadImage(false);
        EXPECT_EQ(card->getLayout()->getChildrenCount(), children);
        // The card was never added to a scene, so the pool can let it go here, before the next one
        // is made.
        engine::AutoreleasePool::drain();
    }
}

// Names each run after its screen. GoogleTest does not accept an empty name, so the screen without
// one is called "phone".
INSTANTIATE_TEST_SUITE_P(Screens, CardSheets, testing::ValuesIn(SCREENS), [](const auto& screen) {
    return std::string(*screen.param.name ? screen.param.name : "phone");
});

} // namespace
} // namespace zelvane::civ
