/*
 * Opens large cards from every place they can come from and checks their panel, their buttons and
 * the requests these send. A test first changes the match, then opens the card, taps, and compares
 * lists: `asked` holds what reached the recording table, `events` what was told to the opener. An
 * accepted move shows up as its request followed by "refresh", and as "moved" in the events. The
 * table carries out nothing when `carriesOut` is false, which is how refusals are played. Since
 * the dialog reflects the match at the time of opening, changes come before open().
 */
#include "dialogs/card/CardBonuses.h"
#include "dialogs/card/CardDialogNext.h"
#include "dialogs/kit/CivAlertDialog.h"
#include "dialogs/kit/CivConfirmDialog.h"
#include "game/player/Hand.h"
#include "stage/CardDialogStage.h"
#include "view/card/BigSpriteCard.h"

using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;

namespace zelvane::civ {
namespace {

class CardDialogTest : public CardDialogStage<Stage> {
protected:
    // Two seconds cover the animations and what follows them. Tests that need the moment right
    // after a tap use tap() alone.
    void tapAndWait(const std::string& name) {
        tap(name);
        pass(2);
    }
    // The name has to belong to a CivButton that is on the screen; whether a button is there at
    // all is a question for sees().
    bool looksEnabled(const char* name) const { return static_cast<CivButton*>(find(name))->getIsEnabled(); }
    // Leaves out the texts on the card itself and those of other dialogs.
    std::vector<std::string> getPanelTexts() const {
        return getTexts(static_cast<CardDialog*>(dialogs->getByTag(CardDialog::TAG))->getRightPart());
    }
    // A hidden dialog still counts until it has gone, so this waits for the number to reach zero
    // before the next card is opened.
    void closeAll() {
        dialogs->hideAllDialogs();
        ASSERT_TRUE(passUntil([this] { return dialogs->getDialogsCount() == 0; }));
    }

    /// Opens the card, and looks that nothing on its panel leaves the screen or the leather.
    void expectToFit(int cardId, CardOrigin origin) {
        SCOPED_TRACE("card " + std::to_string(cardId));
        const CardDialog* dialog = open(cardId, origin);
        // A card may come without a panel, and then there is nothing to measure.
        if (const engine::Node* panel = dialog->getRightPart()) {
            for (const engine::Label* label : findAll<engine::Label>(panel)) {
                // The left edge is measured from the panel, 18 inside it, but the right edge is a
                // fixed place on the screen, because a panel can reach further than what is
                // visible.
                EXPECT_GE(label->convertToWorldSpace({}).x, panel->convertToWorldSpace({18, 0}).x)
                    << label->getText();
                EXPECT_LE(label->convertToWorldSpace({label->getContentSize().width, 0}).x, 852)
                    << label->getText();
            }
        }
        tap(Dialog::CLOSE_BUTTON);
        // Waits for the end of the closing, so that the next card in a loop does not meet this
        // one.
        ASSERT_TRUE(passUntil([this] { return !isOpen(CardDialog::TAG); }));
    }

    static std::vector<int> getCatalogue() {
        std::vector<int> cardIds;
        for (const auto& [id, copy] : gameClient->getCards()) {
            // The client holds several copies of many cards. Just the copy that card() finds is
            // counted, so each card id comes once.
            if (copy.get() == card(copy->getCardId()))
                cardIds.push_back(copy->getCardId());
        }
        return cardIds;
    }
    /// Buildings, units and wonders.
    static bool standsOnMap(int cardId) { return card(cardId)->getType() <= Card::TYPE_WONDER; }
};

// Looking

TEST_F(CardDialogTest, EveryCardOpensFromTheHandAndTheRow) {
    // Guards the loops over the catalogue, which would pass without checking anything if it were
    // empty.
    ASSERT_GT(getCatalogue().size(), 200u);
    for (const int cardId : getCatalogue()) {
        expectToFit(cardId, CardOrigin::Hand);
        // Military cards are not laid in the row, so they are done after the hand.
        if (card(cardId)->getDeckType() != Card::DECK_CIVIL)
            continue;
        layInRow(cardId, 12);
        expectToFit(cardId, CardOrigin::Row);
    }
}

TEST_F(CardDialogTest, EveryCardOpensInTheOwnCityAndWithoutButtonsInAForeignOne) {
    for (const int cardId : getCatalogue()) {
        const bool isOnMap = standsOnMap(cardId);
        // One stage is left open, so the wonder opens as one that is still being built.
        if (card(cardId)->getKind() == Card::KIND_WONDER)
            city().addWonderCard(card(cardId), card(cardId)->getStagesCount() - 1);
        else if (isOnMap && !city().hasCard(card(cardId)) && card(cardId)->getKind() == Card::KIND_MILITARY)
            city().addMilitaryTechCard(card(cardId), 4);
        else if (isOnMap && !city().hasCard(card(cardId)))
            city().addBuildingTechCard(card(cardId), 4);
        expectToFit(cardId, isOnMap ? CardOrigin::Map : CardOrigin::Overview);
        // Finishes the wonder before the next one of the catalogue comes, so that the city has no
        // more than one under construction.
        if (CivTechCard* wonder = city().getWonderUnderConstruction())
            wonder->setStagesCompleted(wonder->getCard()->getStagesCount());
    }
    (*match)->takeMainPhase({});
    // The turn has passed to the next player while the view stays on the first city, so none of
    // its cards may offer a button now.
    gameClient->setActivePlayerPos(0);
    for (const int cardId : getCatalogue()) {
        const CardDialog* dialog = open(cardId, standsOnMap(cardId) ? CardOrigin::Map : CardOrigin::Icon);
        EXPECT_THAT(findAll<CivButton>(dialog), IsEmpty()) << cardId;
        closeAll();
    }
    // Opening and closing alone must not send a request or report a move.
    EXPECT_THAT(table->asked, IsEmpty());
    EXPECT_THAT(events, IsEmpty());
}

TEST_F(CardDialogTest, APreviewAndTheLoupeOpenAboveAnotherCard) {
    open(Card::ID_BRONZE, CardOrigin::Map);
    // A card from the hand replaces the one from the map, so one dialog remains. The preview and
    // the loupe are laid on top, which makes three.
    open(Card::ID_IRON, CardOrigin::Hand);
    EXPECT_EQ(dialogs->getDialogsCount(), 1);
    open(Card::ID_IRON, CardOrigin::Preview);
    CardDialogNext::create(dialogs, card(Card::ID_RAID), {100, 100})->open();
    EXPECT_EQ(dialogs->getDialogsCount(), 3);
    closeAll();
}

TEST_F(CardDialogTest, AWarOfTwoOthersShowsTheirStrengths) {
    city(2).addMilitaryTechCard(card(Card::ID_SWORDSMEN), 2);
    // Strength is a stored figure, so it has to be counted again after the units were added. The
    // two Swordsmen bring 4 to the 1 that is there, which gives the 5 below.
    city(2).recountStats();
    declareWar(Card::ID_WAR_OVER_CULTURE, 1, 2);
    gameClient->setActivePlayerPos(1);
    open(Card::ID_WAR_OVER_CULTURE, CardOrigin::Overview);
    EXPECT_THAT(getPanelTexts(), ElementsAre("1%", "5%"));
}

TEST_F(CardDialogTest, OfTwoWarsOfOneKindEachNamesItsOwnEnemy) {
    city(2).addMilitaryTechCard(card(Card::ID_SWORDSMEN), 2);
    city(2).recountStats();
    declareWar(Card::ID_HOLY_WAR, 1, 0);
    // Takes the second copy of the card, since one copy can stand for only one war. The first is
    // the war of seat 1 against seat 0, this one that of seat 0 against seat 2.
    auto* ownWar = static_cast<WarCard*>(gameClient->getCardByCardIdDeckNr(Card::ID_HOLY_WAR, 2));
    city(0).addWar(ownWar, 0, &city(2), 2, 0);
    open(Card::ID_HOLY_WAR, CardOrigin::Overview);
    EXPECT_THAT(getPanelTexts(), ElementsAre("1%", "1%"));
    closeAll();
    // Built by hand because open() takes a card id and would find the first copy, with the wrong
    // enemy.
    CardDialog::create(dialogs, {*table, *table, *hand}, ownWar, CardOrigin::Overview, {300, 200}, nullptr)
        ->open();
    pass(1);
    EXPECT_THAT(getPanelTexts(), ElementsAre("1%", "5%"));
}

TEST_F(CardDialogTest, APactOfTwoOthersIsInForce) {
    makePact(Card::ID_PEACE_TREATY, 1, 2);
    // Looks from one of the partners, while the turn belongs to a third player who has no part in
    // the pact.
    gameClient->setActivePlayerPos(1);
    open(Card::ID_PEACE_TREATY, CardOrigin::Overview);
    EXPECT_THAT(getPanelTexts(), ElementsAre(__("PACT_IN_FORCE")));
}

TEST_F(CardDialogTest, TheProgrammerTakesScienceFromLaterLaboratoriesAndLibraries) {
    city().setLeader(card(Card::ID_LEADER_PROGRAMMER));
    city().addBuildingTechCard(card(Card::ID_SCIENTIFIC_METHOD), 2);
    city().addBuildingTechCard(card(Card::ID_JOURNALISM), 1);
    // The leader takes 1 from each worker of the later cards: two workers at 3 give 6 - 2 = 4.
    // Philosophy is not touched and keeps its 1.
    const std::pair<int, int> cases[] = {
        {Card::ID_PHILOSOPHY, 1}, {Card::ID_SCIENTIFIC_METHOD, 4}, {Card::ID_JOURNALISM, 1}};
    for (const auto& [cardId, science] : cases) {
        open(cardId, CardOrigin::Map);
        EXPECT_THAT(getPanelTexts(), Contains("+" + std::to_string(science) + " $ " + __("PER_TURN")));
        closeAll();
    }
    // The figures on the cards have to add up to what the rules produce.
    EXPECT_EQ(city().getScienceProduction(), 1 + 4 + 1);
}

TEST_F(CardDialogTest, TheHandTellsWhatPlayingCostsOrGives) {
    // The texts are compared in the order of the panel, and an empty list means that the panel
    // says nothing. Communism names two prices, one for each way of changing the government.
    const std::pair<int, std::vector<std::string>> cases[] = {
        {Card::ID_IRON, {"5$"}},
        {Card::ID_FRUGALITY, {"2@"}},
        {Card::ID_ENGINEERING_GENIUS, {}},
        {Card::ID_WAVE_OF_NATIONALISM, {"0*"}},
        {Card::ID_COLD_WAR, {"+2#"}},
        {Card::ID_COMMUNISM, {"17$", "6$", "4", __("PLAY_PEACEFUL_COST"), __("PLAY_REVOLUTION_COST")}},
        {Card::ID_ASSASSINATE, {"?"}},
    };
    city().setLeader(card(Card::ID_LEADER_MARSHAL)); // who makes no card cheaper
    for (const auto& [cardId, texts] : cases) {
        open(cardId, CardOrigin::Hand);
        EXPECT_EQ(getPanelTexts(), texts) << cardId;
        closeAll();
    }
    // This card is not played from the hand by itself, so it has no button for that.
    open(Card::ID_DEFENSE_1, CardOrigin::Hand);
    EXPECT_FALSE(sees(NodeName::PLAY_CARD));
}

TEST_F(CardDialogTest, LeadersAndWondersTellWhatTheyChange) {
    using enum CardOrigin;
    // The numbers of workers explain the amounts below: most bonuses grow with them, and Drama
    // stands empty to show the case of no workers.
    city().addBuildingTechCard(card(Card::ID_OPERA), 2);
    city().addBuildingTechCard(card(Card::ID_SCIENTIFIC_METHOD), 3);
    city().addBuildingTechCard(card(Card::ID_DRAMA), 0);
    city().getBuildingTechByCardId(Card::ID_RELIGION)->setWorkers(3);
    // Writes each bonus as the id of the card it comes from and its lines, so "[65 -1* +2#]" is
    // one source with two effects. The result is empty if nothing changes the card.
    const auto describe = [](int leader, int cardId, CardOrigin origin) {
        city().setLeader(card(leader));
        std::string text;
        for (const CardBonus& bonus : findBonuses(*card(cardId), origin)) {
            text += "[" + std::to_string(bonus.source);
            for (const BonusLine& line : bonus.lines)
                text += " " + line.text;
            text += "]";
        }
        return text;
    };
    // The same card gives a bonus in the row but none in the hand, because this leader rewards the
    // taking.
    EXPECT_EQ(describe(Card::ID_LEADER_TEACHER, Card::ID_IRON, Row), "[52 +1$]");
    EXPECT_EQ(describe(Card::ID_LEADER_TEACHER, Card::ID_IRON, Hand), "");
    EXPECT_EQ(describe(Card::ID_LEADER_COMPOSER, Card::ID_OPERA, Map), "[65 -1* +2#]");
    EXPECT_EQ(describe(Card::ID_LEADER_COMPOSER, Card::ID_DRAMA, Map), "");
    EXPECT_EQ(describe(Card::ID_LEADER_ASTRONOMER, Card::ID_IRON, Hand), "[63 +1^]");
    EXPECT_EQ(describe(Card::ID_LEADER_ASTRONOMER, Card::ID_PHILOSOPHY, Map), "");
    // Three workers: 2 culture more and 1 science less for each.
    EXPECT_EQ(describe(Card::ID_LEADER_PROGRAMMER, Card::ID_SCIENTIFIC_METHOD, Map), "[72 +6# -3$]");
    EXPECT_EQ(describe(Card::ID_LEADER_INDUSTRIALIST, Card::ID_SCIENTIFIC_METHOD, Map), "[69 +6*]");
    EXPECT_EQ(describe(Card::ID_LEADER_THEORIST, Card::ID_IRON, Hand), "[68 +3#]");
    EXPECT_EQ(describe(Card::ID_LEADER_STATESMAN, Card::ID_TANKS, Hand), "[73 -3$]");

    // This leader belongs to the neighbour. The city itself has another one in the line that
    // expects [69 +1*], so that bonus has to come from outside.
    city(1).setLeader(card(Card::ID_LEADER_INDUSTRIALIST));
    finishWonder(Card::ID_ST_PETERS_BASILICA);
    finishWonder(Card::ID_GREAT_WALL);
    finishWonder(Card::ID_TRANSCONTINENTAL_RAILROAD);
    EXPECT_EQ(describe(Card::ID_LEADER_INVENTOR, Card::ID_SCIENTIFIC_METHOD, Map), "[61 +2$][69 +1*]");
    // Both amounts come from three workers, 2 and 1 for each. In the next line the theater is
    // empty: source 40 is still named, but without any amount.
    EXPECT_EQ(describe(Card::ID_LEADER_DEFENDER, Card::ID_RELIGION, Map), "[60 +6%][40 +3>]");
    EXPECT_EQ(describe(Card::ID_LEADER_DEFENDER, Card::ID_DRAMA, Map), "[40]");
    EXPECT_EQ(describe(Card::ID_LEADER_SINGER, Card::ID_LEADER_SINGER, Icon), "[70 +2>][40 +2>]");
    EXPECT_EQ(describe(Card::ID_LEADER_CONQUEROR, Card::ID_WARRIOR, Map), "[51 +1%][39 +1%]");
    EXPECT_EQ(describe(Card::ID_LEADER_SCULPTOR, Card::ID_GREAT_WALL, Overview), "[62 +2#][40 +1>]");
    EXPECT_EQ(describe(Card::ID_LEADER_SCULPTOR, Card::ID_BRONZE, Map), "[46 +1*]");
    // An obsolete wonder no longer gives what source 40 could add to, so the +1> of two lines
    // above is gone and the bare name remains.
    city().getWonderByCardId(Card::ID_GREAT_WALL)->setObsolete(true);
    EXPECT_EQ(describe(Card::ID_LEADER_TEACHER, Card::ID_GREAT_WALL, Overview), "[40]");
}

TEST_F(CardDialogTest, TheTabsOfALeaderAddUpToWhatComes) {
    // The later theater is known first, and stands empty.
    for (const auto& [cardId, workers] : {std::pair(Card::ID_OPERA, 0),
                                          {Card::ID_DRAMA, 2},
                                          {Card::ID_SCIENTIFIC_METHOD, 3},
                                          {Card::ID_JOURNALISM, 1}})
        city().addBuildingTechCard(card(cardId), workers);
    // Territories and wonders are there so that leaders who reward them have something to count.
    give(0, {Card::ID_FERTILE_TERRITORY, Card::ID_WEALTHY_TERRITORY, Card::ID_STRATEGIC_TERRITORY});
    finishWonder(Card::ID_ST_PETERS_BASILICA);
    finishWonder(Card::ID_GREAT_WALL);
    // Walks through all cards but keeps those the city owns, and adds the lines that come from
    // this leader and end in this icon. The number is read from the front of the text, so "+6*"
    // counts as 6.
    const auto sumUpTabs = [](int leader, char icon) {
        int sum = 0;
        for (const int cardId : getCatalogue()) {
            if (!city().hasCard(card(cardId)) && !city().getColonyByCardId(cardId) &&
                !city().getWonderByCardId(cardId))
                continue;
            // The origin has to fit the card, because a bonus can depend on where the card is
            // opened from.
            const CardOrigin origin = standsOnMap(cardId) ? CardOrigin::Map : CardOrigin::Overview;
            for (const CardBonus& bonus : findBonuses(*card(cardId), origin))
                for (const BonusLine& line : bonus.lines)
                    sum += bonus.source == leader && line.text.back() == icon ? std::stoi(line.text) : 0;
        }
        return sum;
    };
    // Knows two icons: * means resources, and anything else is taken as culture.
    const auto produce = [](char icon) {
        return icon == '*' ? city().getResourceProduction() : city().getCultureProduction();
    };
    // The bard has two cases: without warriors he gives nothing, and three warriors bring 2.
    const struct {
        int leader;
        char icon;
        int warriors, amount;
    } cases[] = {
        {Card::ID_LEADER_INDUSTRIALIST, '*', 1, 6}, {Card::ID_LEADER_CAPTAIN, '#', 1, 6},
        {Card::ID_LEADER_BARD, '#', 0, 0},          {Card::ID_LEADER_BARD, '#', 3, 2},
        {Card::ID_LEADER_SCULPTOR, '#', 1, 6},      {Card::ID_LEADER_SINGER, '#', 1, 2},
    };
    for (const auto& [leader, icon, warriors, amount] : cases) {
        city().getMilitaryTechByCardId(Card::ID_WARRIOR)->setUnits(warriors);
        // Measures the production without a leader first, so the difference is what this leader
        // alone brings. The rules and the sum of the tabs are then held against the same amount.
        city().setLeader(nullptr);
        const int without = produce(icon);
        city().setLeader(card(leader));
        EXPECT_EQ(produce(icon) - without, amount) << leader;
        EXPECT_EQ(sumUpTabs(leader, icon), amount) << leader;
    }
}

// Buildings and units

TEST_F(CardDialogTest, AMoveClosesItAndShowsOnceWhileARefusalLeavesTheButtonWorking) {
    open(Card::ID_BRONZE, CardOrigin::Map);
    // The first build is refused, so the dialog stays and is not refreshed. Of the two quick taps
    // that follow only one may count, which makes two requests in all and a single "moved".
    table->carriesOut = false;
    tapAndWait(NodeName::BUILD);
    EXPECT_TRUE(isOpen(CardDialog::TAG));
    table->carriesOut = true;
    tap(NodeName::BUILD);
    tapAndWait(NodeName::BUILD);
    EXPECT_THAT(table->asked, ElementsAre("build 5", "build 5", "refresh"));
    EXPECT_THAT(events, ElementsAre("moved"));
    EXPECT_FALSE(isOpen(CardDialog::TAG));
}

TEST_F(CardDialogTest, PricesCountOnTheHandAndShowWhatCannotBePaid) {
    // Coal is given before Iron, yet the smaller upgrade price has to stand at the greater height,
    // so the order in which the cards were learned does not decide.
    give(0, {Card::ID_COAL, Card::ID_IRON});
    city().getCivilHand()->addCard(card(Card::ID_RICH_LAND));
    open(Card::ID_BRONZE, CardOrigin::Map);
    // The card in the hand lowers the price of building by one, which the colour has to tell. The
    // upgrades stay out of reach.
    EXPECT_EQ(find("1 *")->getColor(), Palette::CHEAPER);
    EXPECT_EQ(find("3 *")->getColor(), Palette::TOO_DEAR);
    EXPECT_GT(getMiddle(*find("3 *")).y, getMiddle(*find("6 *")).y);
    EXPECT_TRUE(looksEnabled(NodeName::BUILD));
    EXPECT_FALSE(looksEnabled(NodeName::UPGRADE));

    closeAll();
    // The dialog now starts from the best mine, and the other two are older.
    city().getBuildingTechByCardId(Card::ID_COAL)->setWorkers(1);
    open(Card::ID_COAL, CardOrigin::Map);
    EXPECT_FALSE(sees(NodeName::UPGRADE)) << "older mines are no upgrade";
}

TEST_F(CardDialogTest, EraTabsChangeWhatTheButtonsActOnHoweverFastTheyAreTapped) {
    give(0, {Card::ID_IRRIGATION});
    const CardDialog* dialog = open(Card::ID_AGRICULTURE, CardOrigin::Map);
    // The taps come faster than the cards can change. The city has no farm of era 2 or 3, so the
    // last tap that counts is the 1 before the final 3, and Irrigation has to be showing.
    for (const int era : {1, 0, 0, 2, 1, 0, 1, 3}) {
        tap(NodeName::ERA_TABS[era]);
        pass(0.1f);
    }
    pass(1);
    // One large card and no other: pictures of the skipped changes must not be left behind.
    EXPECT_THAT(findAll<BigSpriteCard>(), ElementsAre(dialog->getBigCard()));
    EXPECT_EQ(dialog->getCard()->getCardId(), Card::ID_IRRIGATION);
    EXPECT_TRUE(sees("NO_WORKERS"));
    EXPECT_FALSE(sees(NodeName::DESTROY));
    // The button is tapped 0.1 seconds after the tab, still in mid change, and has to act on the
    // new card, which is number 1.
    tap(NodeName::ERA_TABS[0]);
    pass(0.1f);
    tapAndWait(NodeName::UPGRADE);
    EXPECT_THAT(table->asked, ElementsAre("upgrade 1", "refresh"));
    EXPECT_FALSE(isOpen(CardDialog::TAG));
}

TEST_F(CardDialogTest, DestroyingAsksFirstUnlessItIsRefusedAnyway) {
    open(Card::ID_WARRIOR, CardOrigin::Map);
    tapAndWait(NodeName::DESTROY);
    EXPECT_TRUE(sees("ARE_U_SURE_DESTROY_UNIT"));
    // NO sends nothing and leaves the dialog as it was, so the same button can ask again.
    tapAndWait("NO");
    EXPECT_THAT(table->asked, IsEmpty());
    tapAndWait(NodeName::DESTROY);
    tapAndWait("YES");
    EXPECT_THAT(table->asked, ElementsAre("destroy 31", "refresh"));

    // Without an action the destruction is refused in any case. The question is then skipped and
    // the request goes straight to the table.
    city().getStats().setFreeCivilActions(0);
    table->carriesOut = false;
    open(Card::ID_BRONZE, CardOrigin::Map);
    tapAndWait(NodeName::DESTROY);
    EXPECT_FALSE(isOpen(CivConfirmDialog::TAG));
    EXPECT_EQ(table->asked.back(), "destroy 5");
}

// Wonders

TEST_F(CardDialogTest, TheCounterOfStagesKeepsItsBoundsAndAnActionCardHelpsWithOneStageOnly) {
    city().addWonderCard(card(Card::ID_PYRAMIDS), 0);
    city().getCivilHand()->addCard(card(Card::ID_ENGINEERING_GENIUS));
    open(Card::ID_PYRAMIDS, CardOrigin::Map);
    // The counter is at one already and must not fall to zero.
    tapAndWait(NodeName::FEWER_STAGES);
    ASSERT_TRUE(sees("1 *"));
    EXPECT_EQ(find("1 *")->getColor(), Palette::CHEAPER);
    EXPECT_TRUE(looksEnabled(NodeName::BUILD_STAGES));
    // Four taps are more than the wonder has stages, so the counter stops at the last. All stages
    // together cost the full 6, because the action card lowers the price of a single stage only.
    for (int taps = 0; taps < 4; ++taps)
        tap(NodeName::MORE_STAGES);
    EXPECT_EQ(find("6 *")->getColor(), Palette::TOO_DEAR);
    EXPECT_FALSE(looksEnabled(NodeName::BUILD_STAGES));
    // Goes down to two stages and builds. The taps after that come while the move is running and
    // must change neither the number nor the count of requests.
    tap(NodeName::FEWER_STAGES);
    tap(NodeName::BUILD_STAGES);
    tap(NodeName::FEWER_STAGES);
    tapAndWait(NodeName::BUILD_STAGES);
    EXPECT_THAT(table->asked, ElementsAre("build 2 stages", "refresh"));
    EXPECT_FALSE(isOpen(CardDialog::TAG));
}

TEST_F(CardDialogTest, ClosingWhileTheCratesFlyStillShowsTheStage) {
    city().addWonderCard(card(Card::ID_PYRAMIDS), 1);
    open(Card::ID_PYRAMIDS, CardOrigin::Overview);
    tap(NodeName::BUILD_STAGES);
    // Closed right after the tap, before the crates have landed. The move has been made by then,
    // so the refresh and the report must still come.
    tapAndWait(Dialog::CLOSE_BUTTON);
    EXPECT_THAT(table->asked, ElementsAre("build 1 stages", "refresh"));
    EXPECT_THAT(events, ElementsAre("moved"));
}

// The hand

TEST_F(CardDialogTest, APlayedCardIsFinishedWhenItHasFlownAway) {
    for (const bool revolution : {false, true}) {
        // Emptied for each way of playing, since the whole list is compared.
        table->asked.clear();
        open(Card::ID_MONARCHY, CardOrigin::Hand);
        tap(revolution ? NodeName::START_REVOLUTION : NodeName::CHANGE_PEACEFULLY);
        // The choice is handed over with the tap itself, while "finish 75" may follow only after
        // the card has flown away.
        EXPECT_EQ(table->lastChoice.revolution, revolution);
        EXPECT_THAT(table->asked, ElementsAre("play 75"));
        pass(2);
        EXPECT_THAT(table->asked, ElementsAre("play 75", "finish 75"));
    }
}

TEST_F(CardDialogTest, TheExplorerIsOfferedForAColony) {
    // The first player may be on turn already, so the loop has to end one phase before it looks.
    // It stops when the turn has gone round.
    do
        endPhase();
    while ((*match)->getCurrentPlayerPos() != 0);
    gameClient->setActivePlayerPos(0);
    city().setLeader(card(Card::ID_LEADER_EXPLORER));
    city().getMilitaryHand()->addCard(card(Card::ID_FERTILE_TERRITORY));
    for (const bool usesAbility : {true, false}) {
        open(Card::ID_FERTILE_TERRITORY, CardOrigin::Hand);
        tapAndWait(NodeName::PLAY_CARD);
        // Takes the question away without an answer. The button has to ask again afterwards, and
        // nothing may have been played in between.
        dialogs->hideDialog(CivConfirmDialog::TAG);
        pass(1);
        tapAndWait(NodeName::PLAY_CARD);
        tapAndWait(usesAbility ? "YES" : "NO");
        // Both answers play the card, and they differ only in whether the leader is used.
        EXPECT_EQ(table->lastChoice.leaderAbility, usesAbility);
    }
    EXPECT_THAT(events, ElementsAre("moved", "moved"));
}

TEST_F(CardDialogTest, AnAttackLooksPossibleOnlyWithSomebodyToAttack) {
    (*match)->setPhase(Match::POLITICAL_PHASE);
    // Opens the card anew for each look, so that the button is judged by the present state of the
    // match.
    const auto looksPlayable = [this] {
        open(Card::ID_ASSASSINATE, CardOrigin::Hand);
        const bool isEnabled = looksEnabled(NodeName::PLAY_CARD);
        closeAll();
        return isEnabled;
    };
    city().getMilitaryHand()->addCard(card(Card::ID_ASSASSINATE));
    EXPECT_FALSE(looksPlayable()) << "nobody has a leader";
    // The target belongs to another city; a leader of the player's own would not serve.
    city(2).setLeader(card(Card::ID_LEADER_CONQUEROR));
    EXPECT_TRUE(looksPlayable());
}

// Pacts

TEST_F(CardDialogTest, TradeRoutesExchangeInTheMainPhaseAndAreCancelledInThePoliticalOne) {
    makePact(Card::ID_TRADE_ROUTES_AGREEMENT, 0, 1);
    open(Card::ID_TRADE_ROUTES_AGREEMENT, CardOrigin::Icon);
    tapAndWait(NodeName::EXCHANGE_GOODS);
    // The exchange belongs to the main phase, so the turn has to go round until the first player
    // is on turn again and can cancel.
    do
        endPhase();
    while ((*match)->getCurrentPlayerPos() != 0);
    gameClient->setActivePlayerPos(0);
    open(Card::ID_TRADE_ROUTES_AGREEMENT, CardOrigin::Icon);
    tapAndWait(NodeName::CANCEL_PACT);
    tapAndWait("YES");
    EXPECT_THAT(table->asked, ElementsAre("exchange goods", "refresh", "cancel pact", "refresh"));
}

TEST_F(CardDialogTest, CancellingAPactLooksPossibleOnlyWithAMilitaryAction) {
    makePact(Card::ID_PEACE_TREATY, 0, 1);
    (*match)->setPhase(Match::POLITICAL_PHASE);
    for (const int actions : {1, 0}) {
        // Set before opening. The button is there in both cases, and just its look tells whether
        // an action is left to pay with.
        city().getStats().setFreeMilitaryActions(actions);
        open(Card::ID_PEACE_TREATY, CardOrigin::Overview);
        EXPECT_EQ(looksEnabled(NodeName::CANCEL_PACT), actions > 0);
        closeAll();
    }
}

TEST_F(CardDialogTest, AnAcceptedPactCanBeUsedButNotCancelled) {
    makePact(Card::ID_PEACE_TREATY, 0, 1);
    // The first seat is the one that offered the pact. The city is second here and first in the
    // peace treaty, which is why it may cancel that one and not this.
    makePact(Card::ID_TRADE_ROUTES_AGREEMENT, 2, 0);
    // Asks whether the button is there at all, not whether it looks enabled.
    const auto hasButton = [this](int pact, const char* button) {
        open(pact, CardOrigin::Overview);
        const bool isThere = sees(button);
        closeAll();
        return isThere;
    };
    EXPECT_TRUE(hasButton(Card::ID_TRADE_ROUTES_AGREEMENT, NodeName::EXCHANGE_GOODS));
    (*match)->setPhase(Match::POLITICAL_PHASE);
    EXPECT_FALSE(hasButton(Card::ID_TRADE_ROUTES_AGREEMENT, NodeName::CANCEL_PACT));
    EXPECT_TRUE(hasButton(Card::ID_PEACE_TREATY, NodeName::CANCEL_PACT));
}

} // namespace
} // namespace zelvane::civ
