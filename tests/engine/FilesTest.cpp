/*
 * Writes a few files into a temporary data directory and looks them up through the search folders,
 * whose order decides which of two files with the same name is found. The data directory is static
 * and shared with other tests, so the former one is put back at the end.
 */
#include "engine/Files.h"

#include "TemporaryDirectory.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(FilesTest, FindsTheFirstFolderThatHasTheFileAndTakesFullPathsAsTheyAre) {
    const TemporaryDirectory data;
    data.write("assets/ipad/both.png", "large");
    data.write("assets/common/both.png", "normal");
    // The length is given because a plain literal would end at the zero byte; reading has to keep
    // all three bytes.
    data.write("assets/common/one.png", std::string("a\0b", 3));
    const std::string formerData = Files::getDataDirectory();
    Files::setDataDirectory(data.str());
    Files::setSearchFolders({"ipad", "common"});

    EXPECT_EQ(Files::read("both.png"), "large");
    EXPECT_EQ(Files::read("one.png"), std::string("a\0b", 3));
    EXPECT_EQ(Files::find("one.png"), data.str() + "/assets/common/one.png");
    // A full path is returned as it is, so looking up a path that was already found does no harm.
    EXPECT_EQ(Files::find(Files::find("one.png")), Files::find("one.png"));
    EXPECT_EQ(Files::read("none.png"), std::nullopt);
    EXPECT_EQ(Files::read(""), std::nullopt);
    EXPECT_EQ(Files::read(data / "assets"), std::nullopt) << "a folder is no file";

    Files::setSearchFolders({"common"});
    EXPECT_EQ(Files::read("both.png"), "normal");
    Files::setDataDirectory(formerData);
}

} // namespace
} // namespace engine
