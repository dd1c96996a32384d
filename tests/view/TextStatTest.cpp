/*
 * Checks the text side of the icons: tags in brackets turn into icon characters, and asking by
 * stat type gives the same character as the tag.
 */
#include "view/kit/TextStat.h"

#include "game/component/Stat.h"

#include <gtest/gtest.h>

namespace zelvane::civ {
namespace {

TEST(TextStat, ReplacesEveryTagByItsIcon) {
    // Tags are matched by case: "[resource]" becomes "*", while "[Resource]" stays as it is, like
    // an unknown tag.
    const struct {
        const char* text;
        const char* expected;
    } cases[] = {
        {"+2[resource]", "+2*"},
        {"[science] or [science]", "$ or $"},
        {"[civil_action]", " ^   "},
        {"[resource_plus]", "a"},
        {"[Resource] [unknown]", "[Resource] [unknown]"},
        {"", ""},
    };
    for (const auto& [text, expected] : cases)
        EXPECT_EQ(TextStat::replaceTags(text), expected) << text;
}

TEST(TextStat, TagsAndStatsHaveTheSameIcons) {
    const auto& tags = TextStat::getReplacements();
    // at() throws for a tag that is not in the table, so a removed tag fails the test too.
    EXPECT_EQ(TextStat::getCharByType(Stat::FOOD), tags.at("[food]"));
    EXPECT_EQ(TextStat::getCharByType(Stat::CULTURE), tags.at("[culture]"));
    EXPECT_EQ(TextStat::getCharByType(TextStat::CULTURE_PER_TURN), tags.at("[culture_plus]"));
    EXPECT_EQ(TextStat::getCharByType(TextStat::SCIENCE_PER_TURN), tags.at("[science_plus]"));
    EXPECT_EQ(TextStat::getCharByType(Stat::FREE_WORKER), " ") << "a blank where there is no icon";
}

} // namespace
} // namespace zelvane::civ
