// The overview of a civilization, in a real match.
#include "dialogs/overview/CivDialog.h"

#include "dialogs/card/CardDialog.h"
#include "scene/match/MatchScreens.h"
#include "stage/DevelopedCity.h"
#include "stage/MatchStage.h"
#include "view/card/SmallCards.h"
#include "view/NodeNames.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace zelvane::civ {
namespace {

constexpr const char* CITY_TAB = NodeName::OVERVIEW_TABS[0];
constexpr const char* COLONIES_TAB = NodeName::OVERVIEW_TABS[1];
constexpr const char* POLITICS_TAB = NodeName::OVERVIEW_TABS[2];
// This and the ids below serve as bases: tests add a small index or a seat to get neighbouring
// cards, such as COLONY + 1 for seat 1.
constexpr int FIRST_WONDER = Card::ID_COLOSSUS;
constexpr int COLONY = Card::ID_DEVELOPED_TERRITORY;
constexpr int EVENT = Card::ID_BORDER_CONFLICT;
constexpr int PACT = Card::ID_TRADE_ROUTES_AGREEMENT;
constexpr int WAR = Card::ID_WAR_OVER_CULTURE;

// Every test plays with three seats, and seat 0 is the one whose city is shown at first. Helpers
// change the civilizations directly, then the tests read the cards back from the dialog.
class CivDialogTest : public MatchStage {
protected:
    void SetUp() override {
        MatchStage::SetUp();
        start({PERSON, PERSON, PERSON});
    }
    void openPage(Panel panel) {
        // The note is recorded in events when the dialog closes, which lets a test count the
        // closings.
        scene().getScreens().open(panel, note("closed"));
        pass(1);
    }
    // Searches only inside the overview, so cards of the hand are left out. The overview must be
    // open.
    std::vector<SpriteCard*> getCards() const {
        return findAll<SpriteCard>(dialogs->getByTag(CivDialog::TAG));
    }
    std::vector<int> getCardIds() const {
        std::vector<int> ids;
        for (const SpriteCard* shown : getCards())
            ids.push_back(shown->getCard()->getCardId());
        return ids;
    }
    static int government() { return civilization(0).getGovernment()->getCardId(); }
    // A complete wonder gets all the stages its card has; an incomplete one starts with none
    // built.
    static void addWonder(int cardId, bool isComplete) {
        civilization(0).addWonderCard(card(cardId), isComplete ? card(cardId)->getStagesCount() : 0);
    }
    // The pact is stored with the civilization of from. The cast is unchecked, so cardId must
    // belong to a pact.
    static void addPact(int cardId, int from, int to) {
        civilization(from).addPact(static_cast<PactCard*>(card(cardId)), from, true, &civilization(to), to);
    }
};

TEST_F(CivDialogTest, TheWonderUnderConstructionComesLastWithItsMark) {
    // Wonders 0 and 2 are complete and 1 is not, so the page shows 0, 2, 1 and then the
    // government.
    for (const int index : {0, 1, 2})
        addWonder(FIRST_WONDER + index, index != 1);
    civilization(0).getWonders()[0]->setObsolete(true);
    tap(NodeName::CITY_BUTTON);
    pass(1);
    ASSERT_THAT(getCardIds(), ElementsAre(FIRST_WONDER, FIRST_WONDER + 2, FIRST_WONDER + 1, government()));
    EXPECT_EQ(find(NodeName::OBSOLETE_BADGE)->getParent(), getCards()[0]);
    // The mark is a child of the third card, which is the unfinished wonder after the reordering.
    EXPECT_EQ(find(NodeName::CONSTRUCTION_BADGE)->getParent(), getCards()[2]);
    EXPECT_TRUE(sees("EMPTY_CIVICS"));
}

TEST_F(CivDialogTest, AWonderFinishedFromItsCardLosesTheMark) {
    passPhases(3);
    // Passes one phase more if the match has stopped in the political phase, so that the wonder
    // can be built.
    passPhases(match().getPhase() == Match::POLITICAL_PHASE ? 1 : 0);
    // All stages but one are built, so a single purchase finishes it.
    civilization(0).addWonderCard(card(FIRST_WONDER), card(FIRST_WONDER)->getStagesCount() - 1);
    DevelopedCity().setResources(6);
    openPage(Panel::City);
    tap(getCards()[0]);
    pass(1);
    tap(NodeName::BUILD_STAGES);
    pass(4);
    ASSERT_FALSE(civilization(0).getWonderUnderConstruction());
    EXPECT_THAT(getCardIds(), ElementsAre(FIRST_WONDER, government()));
    EXPECT_FALSE(sees(NodeName::CONSTRUCTION_BADGE));
}

TEST_F(CivDialogTest, OfOverlappingCardsTheUpperOpensAndNoneWhenTheFingerLeaves) {
    for (int index = 0; index < 9; ++index)
        addWonder(FIRST_WONDER + index, true);
    openPage(Panel::City);
    // Nine cards share the width from x 40 to 680, which makes them overlap.
    EXPECT_FLOAT_EQ(getCards()[0]->convertToWorldSpace({}).x, 40);
    EXPECT_FLOAT_EQ(getCards()[8]->convertToWorldSpace({SMALL_CARD.width, 0}).x, 680);

    // Five units inside the left edge of card 3, where it lies over card 2. The tap must open the
    // upper one.
    const engine::Point onTwo = getCards()[3]->convertToWorldSpace({5, 70});
    // The finger lifts 200 units away from where it went down, so this is no tap, and the hover
    // must be gone too.
    drag(onTwo, onTwo + engine::Point{200, 0});
    EXPECT_FALSE(isOpen(CardDialog::TAG));
    EXPECT_FALSE(getCards()[3]->isHovered());
    tapAt(onTwo);
    ASSERT_TRUE(isOpen(CardDialog::TAG));
    EXPECT_EQ(static_cast<CardDialog*>(dialogs->getByTag(CardDialog::TAG))->getCard(),
              card(FIRST_WONDER + 3));
}

TEST_F(CivDialogTest, EventsShowOnlyInTheOwnCity) {
    // Both seats get a colony and an event, so whatever is absent later is hidden and not merely
    // lacking.
    for (const int seat : {0, 1}) {
        civilization(seat).addColonyCard(card(COLONY + seat), false);
        match().getWorld()->addFutureEvent(card(EVENT + seat), &civilization(seat));
    }
    openPage(Panel::Colonies);
    EXPECT_THAT(getCardIds(), ElementsAre(COLONY, EVENT));
    EXPECT_TRUE(sees("EMPTY_PRESENT_EVENTS"));
    dismissDialogs();

    scene().getScreens().showCity(1);
    waitUntilIdle();
    openPage(Panel::Colonies);
    EXPECT_THAT(getCardIds(), ElementsAre(COLONY + 1));
    // Another player's page does not claim that there are no events; it leaves the label out.
    EXPECT_FALSE(sees("EMPTY_PRESENT_EVENTS"));
    tap(CITY_TAB);
    pass(1);
    EXPECT_TRUE(sees("EMPTY_WONDERS_PLAYER"));

    gameClient->setShowAllHands(true);
    // Going back to the tab builds the page under the new setting, and the event of seat 1 now
    // appears.
    tap(COLONIES_TAB);
    pass(1);
    EXPECT_THAT(getCardIds(), ElementsAre(COLONY + 1, EVENT + 1));
}

TEST_F(CivDialogTest, ThePactIconOpensASinglePactAndSeveralOnTheirPage) {
    // With one pact the icon opens the card itself and skips the overview.
    addPact(PACT + 1, 0, 2);
    refresh();
    tap(NodeName::PACT);
    EXPECT_TRUE(isOpen(CardDialog::TAG));
    EXPECT_FALSE(isOpen(CivDialog::TAG));
    dismissDialogs();

    // Now seat 0 is the to of a second pact. PACT + 1, where it is the from, still has to come
    // first.
    addPact(PACT, 1, 0);
    declareWar(WAR, 2, 0);
    tap(NodeName::PACT);
    pass(1);
    EXPECT_THAT(getCardIds(), ElementsAre(PACT + 1, PACT, WAR)) << "the own pact comes first";
}

TEST_F(CivDialogTest, TheLastTabChosenIsShownAndEmptyOnesCantBeChosen) {
    civilization(0).addColonyCard(card(COLONY), false);
    openPage(Panel::Politics);
    EXPECT_THAT(getCardIds(), IsEmpty());
    EXPECT_TRUE(sees("EMPTY_PACTS") && sees("EMPTY_WARS"));
    // The taps come 0.1 seconds apart, faster than a page settles. Politics is empty, so the last
    // tap is ignored and the colonies stay chosen.
    for (const char* tab : {CITY_TAB, COLONIES_TAB, COLONIES_TAB, POLITICS_TAB}) {
        tap(tab);
        pass(0.1f);
    }
    pass(1);
    ASSERT_THAT(getCardIds(), ElementsAre(COLONY));
    // The page has come to rest at its usual left edge despite the hurried taps.
    EXPECT_FLOAT_EQ(getCards()[0]->convertToWorldSpace({}).x, 40);

    tap(CITY_TAB);
    tap(Dialog::CLOSE_BUTTON);
    // A second tap on the closing button must not report the closing twice.
    tap(Dialog::CLOSE_BUTTON);
    pass(1);
    EXPECT_THAT(events, ElementsAre("closed"));
    EXPECT_FALSE(isOpen(CivDialog::TAG));
}

TEST_F(CivDialogTest, NamesAreSwitchedForTheHandToo) {
    // Puts a card into the hand, so that the search over the whole scene below covers more than
    // the overview.
    takeCard();
    openPage(Panel::City);
    tap(NodeName::CARD_NAMES_BUTTON);
    pass(1);
    EXPECT_TRUE(areCardNamesShown());
    for (const SpriteCard* shown : findAll<SpriteCard>())
        EXPECT_TRUE(shown->isNameShown()) << shown->getCard()->getName();
}

} // namespace
} // namespace zelvane::civ
