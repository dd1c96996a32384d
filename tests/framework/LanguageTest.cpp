// Translations: what msgfmt makes is read, and what isn't whole is refused.
#include "framework/Language.h"

#include "engine/Files.h"
#include "framework/CatalogueReader.h"
#include "TemporaryDirectory.h"

#include <cstdlib>
#include <gtest/gtest.h>

namespace zelvane {
namespace {

/// Compiles "KEY" = "text" lines to a catalogue.
void writeCatalogue(const TemporaryDirectory& data, const std::string& name, const std::string& entries) {
    // The entry with the empty key is the catalogue's header. It declares UTF-8, which the Polish
    // text below needs.
    const std::string source = data.write(
        "source.po", "msgid \"\"\nmsgstr \"Content-Type: text/plain; charset=UTF-8\\n\"\n" + entries);
    // Written empty to get the full path; msgfmt then overwrites it.
    const std::string target = data.write("assets/common/dic/" + name, "");
    // ASSERT_EQ may only be used in a function that returns void, so this helper can't return the
    // path.
    ASSERT_EQ(std::system(("msgfmt -o '" + target + "' '" + source + "'").c_str()), 0);
}

// Nothing is escaped here, so a quotation mark or backslash in either argument has to arrive
// already escaped.
std::string entry(const std::string& key, const std::string& text) {
    return "msgid \"" + key + "\"\nmsgstr \"" + text + "\"\n";
}

class LanguageTest : public testing::Test {
protected:
    LanguageTest() : formerData(engine::Files::getDataDirectory()) {
        engine::Files::setDataDirectory(data.str());
        engine::Files::setSearchFolders({"common"});
    }
    // Translations outlive the test, so they are loaded again from another folder before the
    // former directory is put back.
    ~LanguageTest() override {
        unsetenv("LC_ALL");
        engine::Files::setDataDirectory("nowhere");
        loadTranslations();
        engine::Files::setDataDirectory(formerData);
    }

    TemporaryDirectory data;
    std::string formerData;
};

TEST_F(LanguageTest, LaterCataloguesOfTheDeviceLanguageWin) {
    writeCatalogue(data, "en.mo", entry("PLAY", "Play") + entry("QUIT", "Quit"));
    writeCatalogue(data, "en2.mo", entry("HELP", "Help"));
    writeCatalogue(data, "en3.mo", entry("PLAY", "Play now"));
    writeCatalogue(data, "pl.mo", entry("PLAY", "Zagraj, źrebię"));

    // "Play now" comes from the last English file, while "Quit" survives from the first. German
    // has no catalogue and gets English, but a key missing from the Polish one comes back as the
    // key itself, not in English.
    const struct {
        const char *locale, *key, *text;
    } cases[] = {
        {"en_GB.UTF-8", "PLAY", "Play now"},       {"en_GB.UTF-8", "QUIT", "Quit"},
        {"de_DE.UTF-8", "HELP", "Help"},           {"en_GB.UTF-8", "NOWHERE", "NOWHERE"},
        {"pl_PL.UTF-8", "PLAY", "Zagraj, źrebię"}, {"pl", "QUIT", "QUIT"},
    };
    for (const auto& expected : cases) {
        // Has to be set before loading, which picks the catalogues by it.
        setenv("LC_ALL", expected.locale, 1);
        loadTranslations();
        EXPECT_EQ(__(expected.key), expected.text) << expected.locale;
    }
}

TEST_F(LanguageTest, RefusesCataloguesThatAreNotWhole) {
    writeCatalogue(data, "en.mo", entry("PLAY", "Play") + entry("QUIT", "Quit"));
    const std::string whole = data.read("assets/common/dic/en.mo");
    // Overwrites four bytes, in this machine's byte order, in a copy; the whole catalogue stays as
    // it is for the next change.
    const auto changed = [&](std::size_t position, std::uint32_t number) {
        return std::string(whole).replace(position, 4, reinterpret_cast<const char*>(&number), 4);
    };
    CatalogueReader reader;

    // Tries every shorter length, from no bytes at all to one byte missing. Empty data counts as
    // damaged, unlike absent data below.
    for (std::size_t size = 0; size < whole.size(); ++size)
        EXPECT_EQ(reader.ReadFile(whole.substr(0, size)), CatalogueReader::DAMAGED) << size;
    // The header takes 28 bytes and is followed by 8 bytes for each key, its length and then its
    // offset. The sorted keys are the empty one, PLAY and QUIT, so the last pair starts at 28 + 2
    // * 8 = 44 and its offset is at 48.
    constexpr std::size_t count = 8, lastKeyLength = 28 + 2 * 8, lastKeyOffset = lastKeyLength + 4;
    // The largest signed and unsigned numbers. A check that adds in 32 bits would wrap: 0xffffffff
    // + 4 gives 3.
    for (const std::uint32_t number : {0x7fffffffu, 0xffffffffu}) {
        EXPECT_EQ(reader.ReadFile(changed(count, number)), CatalogueReader::DAMAGED);
        EXPECT_EQ(reader.ReadFile(changed(lastKeyLength, number)), CatalogueReader::DAMAGED);
        EXPECT_EQ(reader.ReadFile(changed(lastKeyOffset, number)), CatalogueReader::DAMAGED);
    }
    EXPECT_EQ(reader.GetErrorDescription(), "Data is damaged");
    EXPECT_EQ(reader.ReadFile(std::nullopt), CatalogueReader::NO_DATA);
    // The magic number 0x950412de with its bytes in reverse; 1 is neither form.
    EXPECT_EQ(reader.ReadFile(changed(0, 0xde120495)), CatalogueReader::REVERSED_BYTE_ORDER);
    EXPECT_EQ(reader.ReadFile(changed(0, 1)), CatalogueReader::WRONG_MAGIC_NUMBER);
    EXPECT_EQ(reader.Lookup("PLAY"), "PLAY") << "a refused catalogue adds nothing";

    // The same reader has refused everything so far and must still be usable.
    EXPECT_EQ(reader.ReadFile(whole), CatalogueReader::SUCCESS);
    EXPECT_EQ(reader.Lookup("PLAY"), "Play");
}

TEST(PlaceholderTest, ReplacesTheFirstOneOnlyAndToleratesNone) {
    EXPECT_EQ(replacePlaceholder("%d/%d", "%d", 3), "3/%d");
    // The text put in contains the placeholder again and must stay as it is.
    EXPECT_EQ(replacePlaceholder("100 % of %s", "%s", "%s%n"), "100 % of %s%n");
    EXPECT_EQ(replacePlaceholder("Discard", "%d", 3), "Discard");
}

TEST(PlaceholderTest, ReplacesAllOccurrencesButNotWhatItPutIn) {
    EXPECT_EQ(replaceAll("Defense/Colony/War", "/", " or "), "Defense or Colony or War");
    // The search goes on behind the inserted text; otherwise the new spaces would be found again
    // without end.
    EXPECT_EQ(replaceAll("a b", " ", "  "), "a  b");
    // After the first replacement the text is "1/X/X", so the search must go on at position 1.
    // Going on at 3, where the old match ended, would miss the second one.
    EXPECT_EQ(replaceAll("X/X/X/X", "X/X", "1"), "1/1") << "also when it gets shorter at the beginning";
    EXPECT_EQ(replaceAll("text", "", "x"), "text");
}

} // namespace
} // namespace zelvane
