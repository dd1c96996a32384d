/*
 * Checks Stats as an ordered list of ids and values. The order shows in getStats and in the saved
 * text, so the tests fix it along with the values, and they also cover the lower limit of zero,
 * equal ids, copying and input that must be refused.
 */
#include "game/component/Stats.h"

#include <gmock/gmock.h>

namespace zelvane::civ {
namespace {

using testing::ElementsAre;

std::string write(const Stats& stats) {
    rapidjson::StringBuffer text;
    JsonWriter writer(text);
    stats.Serialize(writer);
    return text.GetString();
}

TEST(StatsTest, ChangedFigureMovesToTheEnd) {
    Stats stats{{Stat::SCIENCE, 1}, {Stat::FOOD, 2}, {Stat::CULTURE, 5}};
    stats.setScience(3);
    EXPECT_THAT(stats.getStats(),
                ElementsAre(Stat(Stat::FOOD, 2), Stat(Stat::CULTURE, 5), Stat(Stat::SCIENCE, 3)));
    // With false the sum may become negative: 2 - 3 is kept as -1.
    stats.addToStat({Stat::FOOD, -3}, false);
    EXPECT_EQ(write(stats), R"([{"id":4,"value":5},{"id":5,"value":3},{"id":2,"value":-1}])");
}

// 5 - 7 stops at 0. A figure that was missing counts as 0 and gets an entry even though nothing
// was gained.
TEST(StatsTest, NamedAddersNeverGoBelowZero) {
    Stats stats{{Stat::CULTURE, 5}};
    stats.addCulture(-7);
    stats.addScience(-1);
    EXPECT_THAT(stats.getStats(), ElementsAre(Stat(Stat::CULTURE, 0), Stat(Stat::SCIENCE, 0)));
}

TEST(StatsTest, ReadsEqualIdsAsTheyStandAndUsesTheFirst) {
    auto stats = Stats::create(parseJson(R"([{"id":4,"value":1},{"id":4,"value":2}])"));
    ASSERT_TRUE(stats);
    EXPECT_EQ(stats->getCulture(), 1);
    // The sum starts from the first entry, 1 + 1 = 2, and is then written to both entries with
    // that id.
    stats->addCulture(1);
    EXPECT_THAT(stats->getStats(), ElementsAre(Stat(Stat::CULTURE, 2), Stat(Stat::CULTURE, 2)));
}

TEST(StatsTest, BundlesOfAnyLengthBehaveAlike) {
    // Crosses the border between the entries that need no memory of their own and those that do.
    constexpr int count = 60;
    Stats stats;
    for (int id = 1; id <= count; ++id)
        stats.addStat({id, id});
    // Each change moves its entry to the end, so one full pass from 1 to 60 brings back the
    // original order.
    for (int id = 1; id <= count; ++id)
        stats.addToStat({id, 100}, true);
    const Stats copy = stats;
    // Changed after copying, so the copy must still hold 101 for id 1; shared memory would show
    // here.
    stats.addStat({1, 0});

    const auto entries = copy.getStats();
    ASSERT_EQ(entries.size(), count);
    for (int id = 1; id <= count; ++id)
        EXPECT_EQ(entries[id - 1], Stat(id, 100 + id));
    EXPECT_EQ(write(*Stats::create(parseJson(write(copy)))), write(copy));
}

TEST(StatsTest, RefusesWhatIsNoBundle) {
    // One bad entry refuses the whole list, even behind a good one, and so does a value of
    // 2147483647.
    for (const char* text : {
             R"({"id":1,"value":1})",
             R"([1])",
             R"([{"id":1}])",
             R"([{"id":1,"value":"1"}])",
             R"([{"id":1.5,"value":1}])",
             R"([{"id":1,"value":1},{"value":1}])",
             R"([{"id":1,"value":2147483647}])",
         })
        EXPECT_FALSE(Stats::create(parseJson(text))) << text;
    EXPECT_TRUE(Stats::create(parseJson("[]")));
}

} // namespace
} // namespace zelvane::civ
