#include "game/Match.h"

#include "framework/Activity.h"
#include "framework/PersistentData.h"
#include "game/ai/AiPlayer.h"
#include "game/component/Stat.h"
#include "game/TestMatch.h"
#include "game/world/Deck.h"
#include "game/world/PendingAction.h"
#include "game/world/Track.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;

// The number of cards grows with the number of players, so some copies are missing from a smaller
// game: for two players the lookup of this treaty gives null. Without a match the client has no
// players and no active one.
TEST(GameClient, HasEveryCardInTheCopiesForItsPlayers) {
    EXPECT_EQ(GameClient::create(nullptr, 2)->getCards().size(), 308u);
    EXPECT_EQ(GameClient::create(nullptr, 3)->getCards().size(), 333u);
    EXPECT_EQ(GameClient::create(nullptr, 4)->getCards().size(), 347u);
    const auto client = GameClient::create(nullptr, 2);
    EXPECT_EQ(client->getCardByCardIdDeckNr(Card::ID_PEACE_TREATY, 1), nullptr);
    EXPECT_EQ(client->getCardById(60200)->getCardId(), Card::ID_DEFENSE_1);
    EXPECT_EQ(client->getPlayersCount(), 0);
    EXPECT_EQ(client->getActivePlayer(), nullptr);
}

TEST(World, StartsWithTheBoardOfEraA) {
    const TestMatch match(3);
    EXPECT_EQ(match.world()->getPresentEvents().size(), 5u);
    EXPECT_EQ(match.world()->getMilitaryDeck(0)->getCardsNumber(), 5);
    EXPECT_EQ(match.world()->getCivilDecks()[0]->getCardsNumber(), 7);
    // No free spot is reported as -1, so the row is full at the start.
    EXPECT_EQ(match.world()->getTrack()->getFirstFreeSpot(), -1);
    EXPECT_EQ(match.world()->getCurrentEra(), 0);
}

TEST(World, EraFollowsTheCardRowAndTheDecks) {
    const TestMatch match(2);
    World& world = *match.world();
    Track::Places& places = world.getTrack()->getCardsRef();
    // Empties the civil deck of one era. The decks are indexed by era, beginning with 0.
    const auto empty = [&](int era) { world.getCivilDecks()[era]->setCards({}); };
    empty(0);
    empty(1);
    EXPECT_EQ(world.getCurrentEra(), 2);
    // One card of a later era on the row is enough to raise the era to 3, although the deck of era
    // 2 was never emptied.
    places[3] = match.card(Card::ID_OIL);
    EXPECT_EQ(world.getMaxEra(), 3);
    EXPECT_EQ(world.getCurrentEra(), 3);
    // With the last deck gone the current era becomes 4, one beyond the decks, while the era of
    // the civil deck stays at 3.
    empty(3);
    EXPECT_EQ(world.getCurrentEra(), 4);
    EXPECT_EQ(world.getCivilDeckEra(), 3);
    // Going back to round 1 brings the highest era down to 1, although the card that raised it
    // before is still on the row.
    match->setRoundNumber(1);
    match->setTurnOwner("lp_1");
    EXPECT_EQ(world.getMaxEra(), 1) << "whatever lies on the row";
}

TEST(Match, UsesTheStoredSeatsAndNamesEqualComputersApart) {
    TestMatch match(4, 1, TestMatch::FREE_MATCH, 3);
    const std::vector<GamePlayer> computers = PersistentData::getComputerAvatars();
    EXPECT_THAT(match->getPlayersIdsConnected(), "lp_0lp_1lp_2lp_3");
    // The seats start with 1, 2, 3 and 4 civil actions in their order, so each one tells its
    // place.
    for (int seat = 0; seat < 4; ++seat)
        EXPECT_EQ(match.civilization(seat)->getStats().getFreeCivilActions(), seat + 1);
    EXPECT_EQ(static_cast<AiPlayer*>(match.player(2))->getDifficult(), computers[2].getDifficult());

    // Seats 1 to 3 all get the same computer, then -1 empties seat 2. Three players remain, and
    // the one stored at seat 3 moves up to place 2, where its equal name gets the ending " 2".
    for (int seat : {1, 2, 3})
        CivPersistentData::setPlayerIndex(seat, 0);
    CivPersistentData::setPlayerIndex(2, -1);
    EXPECT_EQ(Match::getPlayersNrFromLocalStorage(), 3);
    const auto equals = Match::create(TestMatch::FREE_MATCH);
    equals->initialize();
    ASSERT_EQ(equals->getPlayersCount(), 3);
    EXPECT_EQ(equals->getPlayer(2)->getName(), equals->getPlayer(1)->getName() + " 2");
}

TEST(Match, StrongRivalsStayOutOfMissions) {
    const auto countRivalsPeople = [](int missionId, bool areStrong) {
        CivPersistentData::setSuperComputer(areStrong);
        const TestMatch match(2, 1, missionId, 1);
        // The setting is put back as soon as the match is built, so that it doesn't reach into the
        // next match or another test.
        CivPersistentData::setSuperComputer(false);
        return match.civilization(1)->getWorkersNumber(true);
    };
    EXPECT_GT(countRivalsPeople(TestMatch::FREE_MATCH, true),
              countRivalsPeople(TestMatch::FREE_MATCH, false));
    EXPECT_EQ(countRivalsPeople(MISSION_LAST_TURN, true), countRivalsPeople(MISSION_LAST_TURN, false));
}

// With 5, 7 and 7 the seats 1 and 2 are level. In culture both take place 1 and seat 0 is third,
// with no second place. In strength seat 2, which is on turn, comes before seat 1.
TEST(Match, StrengthTiesGoToWhoeverMovesSoonerOtherTiesAreShared) {
    const TestMatch match(3);
    const int values[] = {5, 7, 7};
    for (int seat = 0; seat < 3; ++seat) {
        match.civilization(seat)->getStats().setCulture(values[seat]);
        match.civilization(seat)->getStatsCounted().addStat({Stat::ATTACK, values[seat]});
    }
    const auto places = [&](int stat) {
        return std::vector{match->getCivilizationPlace(0, stat), match->getCivilizationPlace(1, stat),
                           match->getCivilizationPlace(2, stat)};
    };
    match->setTurnOwner("lp_2");
    EXPECT_THAT(places(Stat::CULTURE), ElementsAre(3, 1, 1));
    EXPECT_THAT(places(Stat::ATTACK), ElementsAre(3, 2, 1));
    // A shared place asked for as a single position gives just one seat, here 2. The list below
    // gives both.
    EXPECT_EQ(match->getCivilizationPos(1, Stat::CULTURE), 2);
    EXPECT_THAT(match->getCivilizationsByPlace(1, Stat::CULTURE), ElementsAre(1, 2));
    // Whoever has left drops to the last place in spite of his 7, and seat 0 with its 5 moves up
    // to the second.
    match.player(1)->leaveMatch();
    EXPECT_THAT(places(Stat::ATTACK), ElementsAre(2, 3, 1));
    EXPECT_THAT(match->getCivilizationsByPlace(3, Stat::CULTURE), ElementsAre(1));
}

/// The platform of an online match, which remembers the last turn that was sent, and to whom each went.
class OnlinePlatform : public Activity {
public:
    std::vector<std::string> ids{"me", "you"};
    std::vector<std::string> names{"Me", "You"};
    std::vector<int> statuses{2, 2};
    int openSeats = 0;
    // Static, so that the tests can read the text by the class name, without the pointer to the
    // platform.
    static inline std::string sentText;
    std::vector<std::string> receivers;

    ActivityValue invoke(const std::string& method, const ActivityArguments& arguments) override {
        // Cuts the signature off, so that a method is known by its name alone. A name without a
        // bracket stays whole, since substr then runs to the end.
        const std::string name = method.substr(0, method.find('('));
        if (name == "takeTurn") {
            sentText = std::get<Bytes>(arguments[0]).content;
            receivers.push_back(std::get<std::string>(arguments[1]));
        }
        if (name == "getPlayersIds")
            return ids;
        if (name == "getPlayerNames")
            return names;
        if (name == "getPlayerStatuses")
            return statuses;
        if (name == "getMyParticipantId")
            return std::string("me");
        if (name == "getAvailableAutoMatchSlots")
            return openSeats;
        if (name == "getMatchStatus")
            return 1;
        // Reached by takeTurn too, which only records, and by every method without an answer of
        // its own.
        return {};
    }
};

class OnlineMatch : public testing::Test {
protected:
    OnlineMatch() {
        auto activity = std::make_unique<OnlinePlatform>();
        // The plain pointer is taken before ownership moves to Activity. It is good for as long as
        // this platform is the current one, which is until the destructor puts the previous one
        // back.
        platform = activity.get();
        previous = Activity::replace(std::move(activity));
    }
    ~OnlineMatch() override { Activity::replace(std::move(previous)); }

    // The match is made current before it is initialized. The seats follow the order of the
    // platform, "me" before "you", although the ids are passed the other way round.
    engine::RefPtr<Match> start() {
        const auto online = Match::createOnline({"you", "me"});
        gameClient->setMatch(online);
        online->initialize();
        return online;
    }

    // Built before the constructor body puts the online platform in place, and destroyed after the
    // destructor body has brought the previous one back.
    TestMatch local{4};
    OnlinePlatform* platform;
    std::unique_ptr<Activity> previous;
};

TEST_F(OnlineMatch, WaitsForParticipantsInEmptySeats) {
    platform->openSeats = 1;
    const auto match = start();
    // The open seat gets a placeholder id made from its number, and getGapsNr counts it as a gap.
    EXPECT_EQ(match->getPlayersIdsConnected(), "meyouempty_2");
    EXPECT_EQ(match->getGapsNr(), 1);
    EXPECT_TRUE(match->takeMainPhase({}));
    EXPECT_THAT(platform->receivers, ElementsAre("you"));

    // Reads the turn just sent as another device would, with one participant more. The newcomer
    // takes the placeholder's seat and closes the gap.
    const auto joining = Match::createOnline(OnlinePlatform::sentText, {"me", "you", "late"});
    ASSERT_TRUE(joining);
    EXPECT_EQ(joining->getPlayersIdsConnected(), "meyoulate");
    EXPECT_EQ(joining->getGapsNr(), 0);
    EXPECT_EQ(Match::createOnline(std::vector<std::string>{"me"})->getPlayersIdsConnected(), "meyouempty_2")
        << "the services list also who has joined in the meantime";
}

TEST_F(OnlineMatch, NewcomersAreSeatedInThePlatformsOrderOnEveryDevice) {
    platform->openSeats = 2;
    const auto match = start();
    match->replacePlayer(Player::create("host", Player::ONLINE, -1, "").get(), 0);
    // The saved text has "host" and "you" in the first two seats and two empty ones. These are
    // filled by the order of the platform's list, "early" before "me", whatever device reads the
    // text.
    platform->ids = {"host", "you", "early", "me"};
    EXPECT_EQ(Match::createOnline(match->saveToString(), {})->getPlayersIdsConnected(), "hostyouearlyme");
}

TEST_F(OnlineMatch, OneEndOfAPhaseSendsOneTurn) {
    // It captures nothing and is static, so it can be a plain function pointer in one row and be
    // called inside the lambda of another.
    static constexpr auto answerSomebodyWhoLeft = [](Match& match) {
        Card* event = gameClient->getCardByCardIdDeckNr(Card::ID_REFUGEES, 1);
        match.getWorld()->addPendingAction(
            PendingAction::create(event, PendingAction::EVENT_CHOOSING, "you"));
        // The owner leaves after the action is added, so the end of the phase finds an action
        // whose owner no longer plays.
        match.getPlayer("you")->leaveMatch();
        match.takePoliticalPhase({});
    };
    const struct {
        const char* what;
        void (*endPhase)(Match&);
        const char* receiver;
    } cases[] = {
        {"the next player skips politics",
         [](Match& match) {
             match.setPhase(Match::MAIN_PHASE);
             match.getPlayer("you")->setSkipsMilitaryPhase(true);
             match.takeMainPhase({});
         },
         "you"},
        {"the player gives up in politics",
         [](Match& match) {
             match.getPlayer("me")->leaveMatch();
             match.takePoliticalPhase({});
         },
         "me"},
        {"an action returns to an owner who has left", answerSomebodyWhoLeft, "third"},
        {"and the match ends with his turn",
         [](Match& match) {
             gameClient->setEndGame(true);
             // Names the running round as the last one, so that passing over the absent player
             // ends the match instead of reaching "third".
             gameClient->setEndGameRound(match.getRoundNumber());
             answerSomebodyWhoLeft(match);
         },
         "me"},
    };
    platform->openSeats = 1;
    for (const auto& [what, endPhase, receiver] : cases) {
        // Each row gets a match of its own, with "third" in the open seat, since the steps of a
        // row change the seats, the phase and the state.
        const auto match = start();
        match->seatParticipant("third");
        match->setRoundNumber(2);
        match->setPhase(Match::POLITICAL_PHASE);
        // Cleared right before the phase ends, so that only turns sent by that end are counted. A
        // second one would fail the check even with the right receiver.
        platform->receivers.clear();
        endPhase(*match);
        EXPECT_THAT(platform->receivers, ElementsAre(receiver)) << what;
        // The one text sent has to be the final state, not one from halfway through the steps.
        EXPECT_EQ(OnlinePlatform::sentText, match->saveToString()) << what;
    }
}

TEST_F(OnlineMatch, ACancelledMatchSendsNoMoreTurns) {
    const auto match = start();
    // The status alone must stop both phases: each returns false and nothing reaches the platform.
    match->setStatus(Match::STATUS_CANCELED);
    EXPECT_FALSE(match->takeMainPhase({}));
    match->setPhase(Match::POLITICAL_PHASE);
    EXPECT_FALSE(match->takePoliticalPhase({}));
    EXPECT_THAT(platform->receivers, testing::IsEmpty());
}

TEST_F(OnlineMatch, TurnForAnEmptySeatIsForNobody) {
    platform->ids = {"me"};
    platform->openSeats = 1;
    const auto match = Match::createOnline(std::vector<std::string>{"me"});
    gameClient->setMatch(match);
    match->initialize();
    match->takeMainPhase({});
    // When the next seat is still empty, the turn is sent to "nobody" and the status of the match
    // tells the same.
    EXPECT_THAT(platform->receivers, ElementsAre("nobody"));
    EXPECT_EQ(match->getStatus(), Match::STATUS_NOBODY);
}

TEST_F(OnlineMatch, NobodyGivesUpInTheFirstRound) {
    const auto match = start();
    gameClient->setActivePlayerPos(match->getCurrentPlayerPos());
    EXPECT_FALSE(gameClient->getBrain()->canLeaveMatch(match->getCurrentPlayer()));
    // Rounds count from 0, so 1 is the second round and the first in which giving up is allowed.
    match->setRoundNumber(1);
    EXPECT_TRUE(gameClient->getBrain()->canLeaveMatch(match->getCurrentPlayer()));
}

TEST_F(OnlineMatch, StatusesBelongToParticipantsNotToPlacesInTheList) {
    const std::string text = start()->saveToString();
    // The list is turned round: "you" now comes first and has the status 4. Matched by place
    // instead of by id, that status would hit "me", who sits in the first seat.
    platform->ids = {"you", "me"};
    platform->statuses = {4, 2};
    const auto match = Match::create(text);
    ASSERT_TRUE(match);
    EXPECT_TRUE(match->getPlayer("me")->isPlaying());
    EXPECT_FALSE(match->getPlayer("you")->isPlaying());

    // Both statuses are good again, but the saved text remembers that "you" has left, and that
    // outweighs the platform.
    platform->statuses = {2, 2};
    EXPECT_FALSE(Match::create(match->saveToString())->getPlayer("you")->isPlaying()) << "nobody comes back";
}

TEST_F(OnlineMatch, NewParticipantTakesOverTheTurnAndTheFightOfTheSeat) {
    const auto match = start();
    const auto fight = PendingAction::create(gameClient->getCardByCardIdDeckNr(Card::ID_SPY, 1),
                                             PendingAction::AGGRESSION_PLAYED, match->getTurnOwner());
    match->getWorld()->addPendingAction(fight);
    const auto other = Player::create("other", Player::ONLINE, -1, "");
    // Seat 1 has neither the turn nor the fight, so its replacement must leave the turn with "me".
    // Replacing seat 0 afterwards has to rename the owner of both.
    match->replacePlayer(other.get(), 1);
    EXPECT_EQ(match->getTurnOwner(), "me");
    match->replacePlayer(Player::create("third", Player::ONLINE, -1, "").get(), 0);
    EXPECT_EQ(match->getTurnOwner(), "third");
    EXPECT_EQ(fight->getOwner(), "third");
    EXPECT_EQ(match->getPlayersIdsConnected(), "thirdother");
}

} // namespace
} // namespace zelvane::civ
