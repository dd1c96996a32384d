// Settings and saved matches must survive whatever ends the program.
#include "engine/Store.h"

#include "TemporaryDirectory.h"

#include <chrono>
#include <csignal>
#include <filesystem>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

namespace engine {
namespace {

/// Runs `write` in a process of its own that ends without any clean-up.
template <class Function>
pid_t inOtherProcess(Function write) {
    // The child gets a copy of the caller's memory, so `write` may use the caller's locals, but
    // what it changes there stays unseen by the parent.
    const pid_t process = fork();
    if (process == 0) {
        write();
        // Leaves at once, without exit handlers or destructors of the copied locals. Returning
        // instead would let the child run the rest of the tests a second time.
        _exit(0);
    }
    // The caller has to wait for this process, or it stays behind as a zombie.
    return process;
}

TEST(StoreTest, KeepsWhatWasSetJustBeforeTheProcessEnded) {
    const TemporaryDirectory directory;
    const std::string file = directory / "settings.json";
    // Quotes, a line break and letters of two and four bytes must come back unchanged. Thirteen
    // doublings take the 25 bytes to 204,800.
    std::string match = "{\"name\":\"Żółć 😀\"}\n";
    while (match.size() < 200'000)
        match += match;

    // Waiting first makes sure that the other process has written everything before the file is
    // read here.
    waitpid(inOtherProcess([&] {
                Store store;
                store.open(file);
                store.set("sound", false);
                store.set("last_game_tag", -5);
                store.set("sound_volume", 40.5f);
                store.set("last_game_data", match);
            }),
            nullptr, 0);

    Store store;
    store.open(file);
    EXPECT_FALSE(store.get("sound", true));
    EXPECT_EQ(store.get("last_game_tag", 1), -5);
    EXPECT_EQ(store.get("sound_volume", 0.0f), 40.5f);
    EXPECT_EQ(store.get("last_game_data", std::string()), match);
    EXPECT_EQ(store.get("last_game_data", 7), 7) << "a value of another type is a missing one";
}

// The writer is killed after 1 to 20 milliseconds, so that the attempts hit different moments of a
// write.
TEST(StoreTest, AKillDuringAWriteLeavesTheOldOrTheNewText) {
    const TemporaryDirectory directory;
    const std::string file = directory / "settings.json";
    // The texts differ in letter and length, so a mixed or shortened one equals neither.
    const std::string texts[] = {std::string(200'000, 'a'), std::string(150'000, 'b')};

    Store store;
    store.open(file);
    // Written before the first fork, so that even a writer killed before its first change leaves a
    // text to find.
    store.set("last_game_data", texts[0]);
    for (int attempt = 1; attempt <= 20; ++attempt) {
        const pid_t writer = inOtherProcess([&] {
            for (int i = 0;; ++i)
                store.set("last_game_data", texts[i % 2]);
        });
        std::this_thread::sleep_for(std::chrono::milliseconds(attempt));
        kill(writer, SIGKILL);
        // Once the writer has been reaped, nobody changes the file while it is read below.
        waitpid(writer, nullptr, 0);

        // Opening again is what reads the file; the values in this process's memory know nothing
        // of the writer's changes.
        store.open(file);
        const std::string text = store.get("last_game_data", std::string());
        ASSERT_TRUE(text == texts[0] || text == texts[1]) << text.size() << " bytes";
    }
}

TEST(StoreTest, KeepsADamagedFileAsideAndStartsAnew) {
    // Nothing at all, a text cut off, a list in place of an object, and a value of a kind that is
    // not kept. Each is moved aside byte for byte, and reading then gives the default.
    for (const std::string content : {"", "{\"sound\":fal", "[1]", "{\"sound\":{}}"}) {
        const TemporaryDirectory directory;
        const std::string file = directory.write("settings.json", content);

        Store store;
        store.open(file);
        EXPECT_TRUE(store.get("sound", true)) << content;
        EXPECT_EQ(directory.read("settings.json.damaged"), content);

        // The new file must be readable in its turn, hence the second opening.
        store.set("sound", false);
        store.open(file);
        EXPECT_FALSE(store.get("sound", true)) << content;
    }
}

TEST(StoreTest, AFolderInPlaceOfTheFileIsKeptAside) {
    const TemporaryDirectory directory;
    // Writing the letter makes settings.json a folder, which has to be moved aside whole before a
    // file can take its name.
    directory.write("settings.json/letter", "Dear Anna");
    Store store;
    store.open(directory / "settings.json");
    store.set("sound", false);
    EXPECT_EQ(directory.read("settings.json"), R"({"sound":false})");
    EXPECT_EQ(directory.read("settings.json.damaged/letter"), "Dear Anna");
}

TEST(StoreTest, ANumberBeyondAllFloatsCostsNoOtherValue) {
    const TemporaryDirectory directory;
    // A float ends near 3.4e38, so both numbers overflow. JSON has no way to write infinity, so
    // writing them back carelessly could spoil the file for the next opening.
    const std::string file = directory.write("settings.json", R"({"a":1e39,"b":-1e39,"match":"kept"})");
    Store store;
    store.open(file);
    // The change causes the file to be written anew, and the second opening proves that the result
    // can still be read.
    store.set("sound", false);
    store.open(file);
    EXPECT_EQ(store.get("match", std::string()), "kept");
    EXPECT_EQ(store.get("a", 90.0f), 90);
}

TEST(StoreTest, ASecondStoreLeavesTheFileAloneUntilTheFirstHasGone) {
    const TemporaryDirectory directory;
    const std::string file = directory / "settings.json";
    // Declared outside the block so that it outlives the first store, whose end frees the file.
    Store second;
    {
        Store first;
        EXPECT_TRUE(first.open(file));
        EXPECT_FALSE(second.open(file));
        first.set("match", std::string("kept"));
        // This change must not reach the file, or it would replace the match that the first store
        // has just saved.
        second.set("sound", false);
    }
    EXPECT_TRUE(second.open(file));
    EXPECT_EQ(second.get("match", std::string()), "kept");
}

TEST(StoreTest, GatheredChangesAreWrittenTogetherAtTheLatestWhenTheStoreGoes) {
    const TemporaryDirectory directory;
    const std::string both = R"({"round":2,"sound":false})";
    {
        Store store;
        store.open(directory / "settings.json");
        store.set("round", 1);
        // From here on changes stay in memory: get already answers 2 while the file still says 1.
        store.gatherChanges();
        store.set("round", 2);
        store.set("sound", false);
        EXPECT_EQ(store.get("round", 0), 2);
        EXPECT_EQ(directory.read("settings.json"), R"({"round":1})");
        store.writeChanges();
        EXPECT_EQ(directory.read("settings.json"), both);
        // Gathering is asked for again after the write; what is set now reaches the file when the
        // store is destroyed.
        store.gatherChanges();
        store.set("match", std::string("kept"));
        EXPECT_EQ(directory.read("settings.json"), both);
    }
    EXPECT_EQ(directory.read("settings.json"), R"({"match":"kept","round":2,"sound":false})");
}

TEST(StoreTest, TellsOnceOfWritesThatFailAndCatchesUpLater) {
    const TemporaryDirectory directory;
    const std::string folder = directory / "folder";
    int failures = 0;
    Store store;
    store.setOnWriteFailed([&] { ++failures; });
    store.open(folder + "/settings.json");
    // The folder does not exist yet, so both writes fail, but a row of failures is reported once.
    store.set("round", 1);
    store.set("round", 2);
    EXPECT_EQ(failures, 1);

    std::filesystem::create_directory(folder);
    // The value equals the one in memory, yet it has to be written because the file lags behind.
    // This success also lets the next failure be reported again.
    store.set("round", 2);
    EXPECT_EQ(directory.read("folder/settings.json"), R"({"round":2})");
    std::filesystem::remove_all(folder);
    store.set("round", 3);
    EXPECT_EQ(failures, 2);
}

} // namespace
} // namespace engine
