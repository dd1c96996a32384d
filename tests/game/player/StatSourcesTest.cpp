/*
 * Holds the list of sources for a stat against the stat itself: for each seat, the shares of all
 * sources must sum to what the civilization counts. addsUp makes this comparison for a range of
 * stats and collects the kinds of source it meets. It is run after every phase of whole matches
 * and after single cards are put into a grown city, where produces also checks that the promised
 * goods arrive. The last two tests compare short lists with fixed shares.
 */
#include "game/player/StatSources.h"

#include "game/GrowingMatch.h"
#include "game/PlayedMatch.h"

#include <gmock/gmock.h>

#include <set>

using testing::ElementsAre;

namespace zelvane::civ {
namespace {

using Kind = StatSource::Kind;
using Share = StatSource::Share;

// Two stats differ from the plain count: attack is counted afresh, and food is taken after the
// people have eaten, so 4 food with a consumption of 1 must be explained as 3.
int getCounted(const Civilization& civilization, int statId) {
    if (statId == Stat::ATTACK)
        return civilization.getRecountAttack(true);
    const int eaten = statId == Stat::FOOD ? civilization.getConsumption() : 0;
    return civilization.getStatsCounted().getStatValue(statId) - eaten;
}

testing::AssertionResult addsUp(const TestMatch& match, std::set<Kind>& kindsSeen) {
    // getCounted reads stored counts for most stats, and the tests change cities directly, so the
    // counts are renewed first.
    for (const auto& player : match->getPlayers())
        player->getCivilization()->recountStats();
    // Relies on the stat ids from RESOURCE to HAPPY following each other without a gap.
    for (int statId = Stat::RESOURCE; statId <= Stat::HAPPY; ++statId) {
        const std::vector<StatSource> sources = getStatSources(*match, statId);
        for (int seat = 0; seat < gameClient->getPlayersCount(); ++seat) {
            int sum = 0;
            for (const StatSource& source : sources) {
                // A seat without a share adds the amount of a default Share.
                sum += source.shares[seat].value_or(Share{}).amount;
                kindsSeen.insert(source.kind);
            }
            if (const int counted = getCounted(*match.civilization(seat), statId); sum != counted)
                return testing::AssertionFailure() << "stat " << statId << " of seat " << seat << " is "
                                                   << counted << ", its sources make " << sum;
        }
    }
    return testing::AssertionSuccess();
}

TEST(StatSourcesTest, AddUpToTheCountedStatsThroughWholeMatches) {
    std::set<Kind> kindsSeen;
    // The set is shared by all matches, since no single one has to show every kind. A failed
    // ASSERT leaves this lambda, not the test, so the next seed is still played.
    const auto follow = [&kindsSeen](auto&& match) {
        while (!match->isEnded()) {
            match.playPhase();
            ASSERT_TRUE(addsUp(match, kindsSeen)) << "in round " << match->getRoundNumber();
        }
    };
    for (long seed = 1; seed <= 6; ++seed) {
        SCOPED_TRACE(seed);
        follow(GrowingMatch(4, seed));
    }
    follow(PlayedMatch({PlayedMatch::PLAYFUL_PERSON, 3, 4, 5}, 1));
    // Works as a count of all kinds as long as they are numbered from 0 and Tactic is the last.
    EXPECT_EQ(kindsSeen.size(), size_t(Kind::Tactic) + 1);
}

/// Whether so much food and so many resources arrive as the totals tell.
testing::AssertionResult produces(Civilization& city) {
    // With both stores emptied, whatever lies in them afterwards was produced here.
    city.clearFood();
    city.removeResources(city.getResources());
    const int food = city.getFoodProduction();
    const int resources = city.getResourceProduction();
    city.produceFood();
    city.produceResources();
    if (city.getFood() == food && city.getResources() == resources)
        return testing::AssertionSuccess();
    return testing::AssertionFailure() << food << " food and " << resources << " resources were told, "
                                       << city.getFood() << " and " << city.getResources() << " came";
}

TEST(StatSourcesTest, AddUpWithEveryLeaderWonderGovernmentAndPact) {
    GrowingMatch match(3, 3);
    match.playRounds(11);
    // Each card starts from this saved state, so no effect carries over from the card before.
    const std::string saved = match->saveToString();
    std::set<Kind> kindsSeen;
    for (const auto& [instanceId, card] : gameClient->getCards()) {
        const int kind = card->getKind();
        if (!std::set{Card::KIND_LEADER, Card::KIND_WONDER, Card::KIND_GOVERNMENT, Card::KIND_PACT}.contains(
                kind))
            continue;
        SCOPED_TRACE(card->getCardId());
        gameClient->setMatch(Match::create(saved));
        // Fetched after the match was replaced; a reference from an earlier pass would belong to
        // the old match.
        Civilization& city = *match.civilization(0);
        if (kind == Card::KIND_PACT) {
            // Leaves the pact under test as the only one.
            for (const auto& player : match->getPlayers())
                player->getCivilization()->cancelAllPacts();
            city.addPact(static_cast<PactCard*>(card.get()), 0, true, match.civilization(1), 1);
        } else if (kind == Card::KIND_WONDER) {
            // Replaces all wonders by this one, with every stage built. It is checked here while
            // it works, and once more below after it has become obsolete.
            city.getWondersRef() = {CivTechCard::create(card.get(), card->getStagesCount(), 0)};
            EXPECT_TRUE(addsUp(match, kindsSeen));
            EXPECT_TRUE(produces(city));
            city.getWonders().front()->setObsolete(true);
        } else {
            city.addCard(card.get());
        }
        EXPECT_TRUE(addsUp(match, kindsSeen));
        EXPECT_TRUE(produces(city));
    }
}

TEST(StatSourcesTest, AFreshMatchListsOnlyWhatBringsSomething) {
    const TestMatch match;
    EXPECT_TRUE(getStatSources(*match, Stat::NAVIGATION).empty());
    const std::vector<StatSource> food = getStatSources(*match, Stat::FOOD);
    ASSERT_EQ(food.size(), 1u);
    EXPECT_EQ(food[0].key, Card::TYPE_FARM);
    EXPECT_THAT(food[0].shares, ElementsAre(Share{2, 2}, Share{2, 2}));
}

TEST(StatSourcesTest, TheSideOfAPactThatGetsNothingHasNoShare) {
    const TestMatch match(3);
    // Three seats, so that one stands outside the pact.
    auto* pact = static_cast<PactCard*>(match.card(Card::ID_PROMISE_OF_MILITARY_PROTECTION));
    match.civilization(0)->addPact(pact, 0, true, match.civilization(1), 1);
    // Expects the pact as the last source. No share is not the same as a share of 0: seat 0 gives
    // the protection and has no entry for attack, yet has one for culture.
    EXPECT_THAT(getStatSources(*match, Stat::ATTACK).back().shares,
                ElementsAre(std::nullopt, Share{5}, std::nullopt));
    EXPECT_THAT(getStatSources(*match, Stat::CULTURE).back().shares,
                ElementsAre(Share{1}, Share{-1}, std::nullopt));
}

} // namespace
} // namespace zelvane::civ
