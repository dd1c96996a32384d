// The map of a city: what stands where, what a tap opens, and how changes are shown.
#include "view/map/Board.h"

#include "engine/ParticleSystem.h"
#include "game/component/CardData.h"
#include "game/component/TypedCards.h"
#include "game/TestMatch.h"
#include "stage/DevelopedCity.h"
#include "stage/RecordingTable.h"
#include "stage/Stage.h"
#include "view/map/MapTech.h"
#include "view/map/Slot.h"
#include "view/NodeNames.h"

#include <optional>

using testing::ElementsAre;
using testing::IsEmpty;

namespace zelvane::civ {
namespace {

class BoardTest : public Stage {
protected:
    // The match comes first because the board draws the shown city. The table is handed over
    // twice, once for each role the board needs, and the screen takes the board as its child, so
    // the plain pointer suffices here.
    void SetUp() override {
        Stage::SetUp();
        match.emplace(3);
        table.emplace(dialogs);
        board = Board::create(*table, *table);
        screen->addChild(board);
    }

    // Asks the client each time, so the result changes with the active player.
    static Civilization& city() { return *gameClient->getShownCivilization(); }
    Slot& slot(Site site) { return *static_cast<Slot*>(board->findByName(NodeName::slot(site))); }
    // Half a second lets the change finish, so that tests look at the settled map.
    void show(MapEffect effect = MapEffect::None) {
        board->refresh(true, effect);
        pass(0.5f);
    }
    void startPolitics() {
        match->playToPolitics();
        show();
    }

    // Optional, because match and table can be built only after Stage::SetUp() has run.
    std::optional<TestMatch> match;
    std::optional<RecordingTable> table;
    Board* board = nullptr;
};

TEST_F(BoardTest, ANewCityHasItsFiveBuildings) {
    EXPECT_EQ(findAll<MapTech>().size(), 5u);
}

TEST_F(BoardTest, WondersStandWhereThereIsRoomAndNoneTwice) {
    constexpr int TALL = Card::ID_COLOSSUS, TOWER = Card::ID_EIFFEL_TOWER,
                  ROCKET = Card::ID_FIRST_SPACE_FLIGHT;
    constexpr int SHIP = Card::ID_OCEAN_LINER_SERVICE;
    // `places` lists the wonder sites in the order of the plan, with 0 for an empty one. In the
    // second case 36 and 37 take the first two sites and the tall ones the fourth and fifth. In
    // the fourth case seven wonders meet six sites, and TALL is the one left out.
    const struct {
        std::vector<int> wonders;
        std::vector<int> places;
    } cases[] = {
        {{SHIP}, {0, 0, 0, 0, 0, SHIP}},
        {{36, TOWER, 37, TALL}, {36, 37, 0, TALL, TOWER, 0}},
        {{TALL, TOWER, ROCKET}, {ROCKET, 0, 0, TOWER, TALL, 0}},
        {{TALL, 36, 37, 38, 39, 40, SHIP}, {36, 37, 38, 39, 40, SHIP}},
        {{TALL, 36, 37, 38, 39, TOWER}, {36, 37, 38, TALL, TOWER, 0}},
    };
    for (const auto& [wonders, places] : cases) {
        // All cases share one match, so the wonders of the last case have to go first.
        city().getWondersRef().clear();
        for (const int wonder : wonders)
            city().addWonderCard(TestMatch::card(wonder), Card(wonder).getStagesCount());
        std::vector<int> shown;
        for (const SitePlan& plan : CityPlan::getSites()) {
            if (plan.cardType == Card::TYPE_WONDER)
                shown.push_back(CityPlan::getContents(city(), plan.site).cardId);
        }
        EXPECT_EQ(shown, places);
    }
}

TEST_F(BoardTest, ATapOpensTheOldestTechnologyThatHasWorkers) {
    // Coal has no workers yet, so the first tap opens Bronze, card 5. Once Bronze is empty too, no
    // mine has workers and the tap falls through to Coal, card 7.
    city().addBuildingTechCard(TestMatch::card(Card::ID_COAL), 0);
    show();
    tap(&slot(Site::Mine));
    city().getBuildingTechByCardId(Card::ID_BRONZE)->setWorkers(0);
    tap(&slot(Site::Mine));
    EXPECT_THAT(table->asked, ElementsAre("open card 5", "open card 7"));
}

TEST_F(BoardTest, BuildingsRestWhileAHandIsOpenAndDuringPolitics) {
    board->setIsHandOpen([] { return true; });
    tap(&slot(Site::Mine));
    // The hand no longer blocks taps from here on, so it is the political phase alone that has to
    // stop the second one.
    board->setIsHandOpen(nullptr);
    startPolitics();
    tap(&slot(Site::Mine));
    EXPECT_THAT(table->asked, IsEmpty());
}

TEST_F(BoardTest, AMoveShowsWhatItHasChanged) {
    city().addBuildingTechCard(TestMatch::card(Card::ID_SELECTIVE_BREEDING), 0);
    show();
    // Each amount compares with the move before. A third farm adds 1 to the output of 2. Turning
    // one farm into the better kind, which yields 3, makes 2 + 3 = 5, hence +2. Losing it leaves
    // 2, hence -3.
    const struct {
        int oldFarms, newFarms;
        MapEffect effect;
        const char* amount;
    } moves[] = {{3, 0, MapEffect::Built, "+1"},
                 {2, 1, MapEffect::Upgraded, "+2"},
                 {2, 0, MapEffect::Destroyed, "-3"}};
    for (const auto& [oldFarms, newFarms, effect, amount] : moves) {
        city().getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(oldFarms);
        city().getBuildingTechByCardId(Card::ID_SELECTIVE_BREEDING)->setWorkers(newFarms);
        show(effect);
        EXPECT_THAT(getTexts(board), ElementsAre(amount));
        // Clears the amount of this move, as the next round expects exactly one text on the board.
        board->stopFireworks();
    }
}

TEST_F(BoardTest, EveryTechnologyAndWonderCanBeCelebrated) {
    for (const CardEntry& entry : CardData::getInstance().getCards()) {
        // Relies on the order of the type constants: buildings, units and wonders come up to
        // TYPE_WONDER, and nothing after it stands on the map.
        if (entry.type > Card::TYPE_WONDER)
            continue;
        Card* card = TestMatch::card(entry.id);
        const bool isWonder = card->getKind() == Card::KIND_WONDER;
        const bool isUnit = card->getKind() == Card::KIND_MILITARY;
        auto& list = isWonder ? city().getWondersRef()
                     : isUnit ? city().getMilitaryTechsRef()
                              : city().getBuildingTechsRef();
        // The card is first shown without workers or stages and then raised, because the board
        // needs a state before and one after to find what to celebrate.
        list = {CivTechCard::create(card, 0, 0)};
        show();
        // For a wonder this number holds the finished stages.
        list[0]->setWorkers(isWonder ? card->getStagesCount() : 1);
        show(isWonder ? MapEffect::WonderStage : MapEffect::Built);
        EXPECT_FALSE(findAll<engine::ParticleSystem>().empty()) << card->getName();
        board->stopFireworks();
    }
}

TEST_F(BoardTest, AChangeThatIsTakenBackInMidFadeLeavesThePlaceWhole) {
    const std::size_t pictures = findAll<engine::Sprite>(&slot(Site::Farm)).size();
    // The second refresh comes 0.2 seconds after the first and undoes it while the picture is
    // still fading. Afterwards there must be as many sprites as at the start, with none left over
    // or missing.
    for (const int workers : {3, 2}) {
        city().getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(workers);
        board->refresh(true);
        pass(0.2f);
    }
    pass(1);
    EXPECT_EQ(findAll<engine::Sprite>(&slot(Site::Farm)).size(), pictures);
}

TEST_F(BoardTest, TheMarkOfAWarBelongsToTheCityThatIsShown) {
    auto* war = static_cast<WarCard*>(TestMatch::card(Card::WAR_START));
    // The war is entered with civilization 1 alone, but the mark has to work in the city of its
    // enemy as well, and to name attacker and defender in the same order. Seat 0 has no part in it
    // and sees no mark.
    match->civilization(1)->addWar(war, 1, match->civilization(2), 2, 0);
    for (const int seat : {1, 2}) {
        gameClient->setActivePlayerPos(seat);
        show();
        tap(NodeName::WAR_MARK);
    }
    EXPECT_THAT(table->asked, testing::Each("show 1 against 2 in war " + std::to_string(war->getCardId())));
    gameClient->setActivePlayerPos(0);
    show();
    EXPECT_FALSE(sees(NodeName::WAR_MARK));
}

TEST_F(BoardTest, HungerAndRevoltThreatenOnlyWhileThereIsATurnToEnd) {
    // No stored food and no farmers bring hunger; no free population brings revolt. Both marks
    // vanish when the match ends, although the city stays as it is.
    city().clearFood();
    city().getBuildingTechByCardId(Card::ID_AGRICULTURE)->setWorkers(0);
    DevelopedCity().setPopulation(0);
    show();
    EXPECT_TRUE(sees(NodeName::HUNGER_MARK) && sees(NodeName::REVOLT_MARK));
    (*match)->endMatch();
    show();
    EXPECT_FALSE(sees(NodeName::HUNGER_MARK) || sees(NodeName::REVOLT_MARK));
}

TEST_F(BoardTest, APlayedEventIsCountedAndResolvedASecondLater) {
    startPolitics();
    ASSERT_TRUE(sees("5"));
    Card* event = TestMatch::card(Card::ID_BORDER_CONFLICT);
    // The event is entered in the world before the board hears of it, so the counters have
    // something to show: 1 coming event, and 4 left of the 5 present ones.
    match->world()->addFutureEvent(event, &city());
    board->eventDropped(event);
    // The two waits of 0.95 and 0.1 seconds lie on either side of the full second, and the table
    // stays loading in between.
    pass(0.95f);
    EXPECT_TRUE(sees("1") && sees("4"));
    EXPECT_EQ(table->loading, 1);
    EXPECT_THAT(table->asked, IsEmpty());
    pass(0.1f);
    EXPECT_EQ(table->loading, 0);
    EXPECT_THAT(table->asked, ElementsAre("resolve event 160"));
}

TEST_F(BoardTest, AnEventIsNotResolvedInAMatchThatHasReplacedItsOwn) {
    startPolitics();
    board->eventDropped(TestMatch::card(Card::ID_BORDER_CONFLICT));
    // The new match has the same contents but is another object. The waiting event has to notice
    // that and give up, yet still end the loading, or the table would stay blocked.
    gameClient->setMatch(Match::create((*match)->saveToString()));
    pass(1.1f);
    EXPECT_EQ(table->loading, 0);
    EXPECT_THAT(table->asked, IsEmpty());
}

} // namespace
} // namespace zelvane::civ
