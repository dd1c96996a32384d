// Settings and saved matches: typed values under text keys that survive the end of the program.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <variant>

namespace engine {

/// A small key-value store in one file. Whoever reads a value gets the latest one. A change is on the disk
/// when `set` returns or, while the application runs frames, at the end of its frame: all changes of a frame
/// cost one write. Closing the window, going to the background, an exception and an exit lose nothing; only a
/// kill or a crash in the middle of a frame takes the changes of this frame. Each write goes into a new file
/// that then takes the place of the old one, which leaves either the old or the new state. Without a file the
/// store keeps its values in memory, as tests and matches without a window want it.
class Store {
public:
    using Value = std::variant<bool, int, float, std::string>;

    /// The one store of the program.
    static Store& shared();

    Store() = default;
    ~Store();
    Store(const Store&) = delete;
    Store& operator=(const Store&) = delete;

    /// Takes over the values of a file and writes to it from now on. A file that can't be read is kept aside
    /// as "<name>.damaged". An empty name goes back to an empty store in memory.
    /// Two stores would overwrite each other's values, so the file's folder belongs to one at a time: false,
    /// and an empty store in memory, while it is another program's.
    bool open(const std::string& fileName);
    /// Hears of a write that fails, and of the next one only after a write has succeeded in between.
    void setOnWriteFailed(std::function<void()> listener) { onWriteFailed = std::move(listener); }

    /// The value of a key, or the fallback when it is missing or of another type.
    template <class T>
    T get(const std::string& key, const T& fallback) const {
        const auto entry = values.find(key);
        const T* value = entry == values.end() ? nullptr : std::get_if<T>(&entry->second);
        return value ? *value : fallback;
    }
    void set(const std::string& key, Value value);

    /// From here on changes wait for `writeChanges`. The application begins each frame with it.
    void gatherChanges() { isGathering = true; }
    /// Writes once if anything has changed. Later changes are written one by one again.
    void writeChanges();

private:
    static constexpr int NO_LOCK = -1;

    bool lockFolder();
    void unlockFolder();
    bool read();
    void write();

    std::string file;
    std::map<std::string, Value> values;
    /// The descriptor of the locked folder. The system takes the lock back however the program ends.
    int folderLock = NO_LOCK;
    bool isGathering = false;
    bool hasChanges = false;
    bool hasWriteFailed = false;
    std::function<void()> onWriteFailed;
};

} // namespace engine
