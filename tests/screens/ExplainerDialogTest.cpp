/*
 * Opens the multi-page explanations on the stage and checks them by what a player would see:
 * captions, page counters and open dialogs. The fixture's explain() opens a topic and lets it
 * settle, and getButtons() and getPages() turn the screen into lists that the tests compare. Since
 * time moves only through pass(), a test can look into the middle of a fade. Two tests go beyond
 * paging and compare the explanations with the table of pages and with the rules of the game.
 */
#include "dialogs/explainer/ExplainerDialog.h"

#include "dialogs/turn/ChangeEraDialog.h"
#include "engine/Files.h"
#include "framework/CatalogueReader.h"
#include "framework/DialogManager.h"
#include "stage/DevelopedCity.h"
#include "stage/MatchStage.h"
#include "view/NodeNames.h"

#include <iostream>
#include <map>
#include <regex>

using testing::ElementsAre;

namespace zelvane::civ {
namespace {

// Long enough for a page to fade in: 0.3 s after a tap it is still translucent, after this span it
// has to be opaque.
constexpr float PAGE_CHANGE = 0.4f + 2 * Finger::FRAME;

class ExplainerDialogTest : public MatchStage {
protected:
    void explain(Topic topic) {
        ExplainerDialog::create(dialogs, topic)->open();
        pass(0.5f);
    }
    bool isExplained(Topic topic) const { return isOpen(ExplainerDialog::getTagOf(topic)); }

    // The result follows the order of this list, not the places on the screen, so ElementsAre can
    // name the buttons in a fixed order.
    std::vector<std::string> getButtons() const {
        std::vector<std::string> captions;
        for (const char* caption : {"PREV", "NEXT", "CLOSE"}) {
            if (sees(caption))
                captions.push_back(caption);
        }
        return captions;
    }
    /// The counters of all pages that are there; one that has not faded in whole is put in brackets.
    std::vector<std::string> getPages() const {
        std::vector<std::string> pages;
        for (const engine::Label* label : findAll<engine::Label>()) {
            const std::string& text = label->getText();
            // A counter is found by its form, one digit on each side of the slash, so "2/4" counts
            // and "2/10" would not. The opacity is read from the label's parent.
            if (text.size() == 3 && text[1] == '/')
                pages.push_back(label->getParent()->getOpacity() == 255 ? text : "(" + text + ")");
        }
        return pages;
    }
};

TEST_F(ExplainerDialogTest, LeafsForwardAndBackAndClosesOnTheLastPage) {
    explain(Topic::CardRow);
    EXPECT_THAT(getButtons(), ElementsAre("NEXT"));
    tap("NEXT");
    pass(0.3f);
    EXPECT_THAT(getPages(), ElementsAre("(2/4)"));
    pass(PAGE_CHANGE - 0.3f);
    EXPECT_THAT(getPages(), ElementsAre("2/4"));
    EXPECT_THAT(getButtons(), ElementsAre("PREV", "NEXT"));
    EXPECT_TRUE(sees("TRACK_INFO_ORDER_HEADER"));

    // From page 2 this goes back to 1 and then over 2 and 3 to 4, where CLOSE stands in place of
    // NEXT.
    for (const char* button : {"PREV", "NEXT", "NEXT", "NEXT"}) {
        tap(button);
        pass(PAGE_CHANGE);
    }
    EXPECT_THAT(getButtons(), ElementsAre("PREV", "CLOSE"));
    tap("CLOSE");
    pass(0.3f);
    EXPECT_FALSE(isExplained(Topic::CardRow));
}

TEST_F(ExplainerDialogTest, QuickTapsNeverLeaveADeadPage) {
    // Two taps lead the change of era from page 1 to 3, but the storage help only to page 2, for
    // each of the three gaps.
    const struct {
        Topic topic;
        const char* afterTwoTaps;
        const char* first;
    } cases[] = {{Topic::ChangeOfEra, "3/6", "1/6"}, {Topic::Storage, "2/4", "1/4"}};
    for (const auto& [topic, afterTwoTaps, first] : cases) {
        for (float between : {0.0f, 0.1f, 0.3f}) {
            explain(topic);
            tap("NEXT");
            pass(between);
            tap("NEXT");
            pass(PAGE_CHANGE);
            // The single expected entry rules out both a leftover second page and one that is
            // still fading, which would be in brackets.
            EXPECT_THAT(getPages(), ElementsAre(afterTwoTaps)) << between;

            // The point is remembered because four taps are more than the way back needs, and a
            // first page need not show PREV to look up.
            const engine::Point back = getMiddle(*find("PREV"));
            for (int taps = 0; taps < 4; ++taps, pass(between))
                tapAt(back);
            pass(PAGE_CHANGE);
            EXPECT_THAT(getPages(), ElementsAre(first)) << between;
            tap(Dialog::CLOSE_BUTTON);
            pass(0.5f);
        }
    }
}

TEST_F(ExplainerDialogTest, EveryCaptionOfTheTableHasItsLabel) {
    for (Topic topic :
         {Topic::CardRow, Topic::MilitaryPhase, Topic::ChangeOfEra, Topic::Population, Topic::Storage}) {
        explain(topic);
        for (const Explanation::Page& page : getExplanation(topic).pages) {
            // A null caption is an unused slot of the page and is skipped.
            for (const char* caption : page.captions)
                EXPECT_TRUE(!caption || sees(caption)) << page.illustration;
            // One tap is made per page of the table, so the dialog is closed afterwards only if it
            // has just as many pages.
            tap(sees("NEXT") ? "NEXT" : "CLOSE");
            pass(PAGE_CHANGE);
        }
        EXPECT_FALSE(isExplained(topic));
    }
}

TEST_F(ExplainerDialogTest, TheStorageHelpTellsTheCorruptionOfTheRules) {
    const TestMatch match;
    const DevelopedCity city;
    std::map<int, int> lossByFreeCrates;
    // Fills the store crate by crate. The free space is tested before each step, so the amount
    // that brings it to 0 is still recorded.
    for (int resources = 0; city->getFreeStorage() > 0; ++resources) {
        city.setResources(resources);
        if (city->getCorruption() > 0)
            lossByFreeCrates[city->getFreeStorage()] = -city->getCorruption();
    }
    for (const char* catalogue : {"dic/en3.mo", "dic/pl3.mo"}) {
        CatalogueReader texts;
        texts.ReadFile(engine::Files::read(catalogue));
        std::map<int, int> told;
        for (const char* line : {"CORRUPTION_DESC_1", "CORRUPTION_DESC_2", "CORRUPTION_DESC_3"}) {
            // "5 to 8 free: -2*", or only the loss when none is free
            const std::string text = texts.Lookup(line);
            // The minus belongs to the number, so the loss stays negative; a range written as
            // "5-8" would be read as 5 and -8.
            const std::regex figure("-?[0-9]+");
            std::vector<int> figures;
            for (std::sregex_iterator found(text.begin(), text.end(), figure), end; found != end; ++found)
                figures.push_back(std::stoi(found->str()));
            ASSERT_FALSE(figures.empty()) << text;
            const int loss = figures.back();
            figures.pop_back();
            // Missing bounds become 0: "5 to 8 free: -2*" leaves 5 and 8, while a line with
            // nothing but the loss gives 0 to 0, the full store.
            figures.resize(2);
            for (int freeCrates = figures[0]; freeCrates <= figures[1]; ++freeCrates)
                told[freeCrates] = loss;
        }
        EXPECT_EQ(told, lossByFreeCrates) << catalogue;
    }
}

TEST_F(ExplainerDialogTest, APageWithoutItsLayoutStillShowsItsTextAndCloses) {
    const Explanation::Page pages[] = {{"lost.json", "STORAGE", "STORAGE_INFO_TEXT_1", {"STORAGE_1"}}};
    const Explanation explanation{.topic = Topic::Storage, .pages = pages, .holdsButtons = false};
    // The stage takes every complaint in its log for a failure.
    std::ostringstream complaint;
    // The buffer has to be put back before `complaint` goes out of scope, or std::cerr would keep
    // writing to a dead stream.
    std::streambuf* stageLog = std::cerr.rdbuf(complaint.rdbuf());
    engine::createNode<ExplainerDialog>(dialogs, explanation)->open();
    std::cerr.rdbuf(stageLog);
    EXPECT_THAT(complaint.str(), testing::HasSubstr("lost.json"));
    pass(0.5f);
    EXPECT_TRUE(sees("STORAGE_INFO_TEXT_1"));
    tap("CLOSE");
    pass(0.5f);
    EXPECT_FALSE(isExplained(Topic::Storage));
}

TEST_F(ExplainerDialogTest, HelpButtonsExplainTheirDialogWhichStaysOpen) {
    start();
    // Needs exactly one dialog with a help button to be open. The back key may close only the
    // explanation, hence the count of 1, and the dialog below is then dismissed for the next
    // round.
    const auto expectHelp = [this](Topic topic) {
        pass(1);
        tap(Dialog::HELP_BUTTON);
        pass(0.5f);
        EXPECT_TRUE(isExplained(topic));
        pressBack();
        pass(0.5f);
        EXPECT_FALSE(isExplained(topic));
        EXPECT_EQ(dialogs->getDialogsCount(), 1);
        dismissDialogs();
    };
    for (const auto& [button, topic] : {std::pair{NodeName::CARD_ROW_BUTTON, Topic::CardRow},
                                        {NodeName::POPULATION_BUTTON, Topic::Population},
                                        {NodeName::STORAGE_BUTTON, Topic::Storage}}) {
        tap(button);
        expectHelp(topic);
    }
    passPhases(2);
    ChangeEraDialog::create(dialogs, nullptr)->open();
    expectHelp(Topic::ChangeOfEra);
}

} // namespace
} // namespace zelvane::civ
