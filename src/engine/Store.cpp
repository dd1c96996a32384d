/*
 * Keeps values by key in memory and saves them all as one JSON object. open locks the file's
 * folder and reads the file; set writes after each real change, unless changes are being gathered,
 * and then writeChanges saves them in one go. Changes still waiting are written before another
 * file is opened and before the store goes, both times while the old lock is held. Saving goes
 * through a second file, so the present one stays whole until its successor is complete.
 */
#include "engine/Store.h"

#include "engine/Log.h"

#include <cerrno>
#include <cmath>
#include <cstdio>
#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <limits>
#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>
#include <sys/file.h>
#include <unistd.h>
#include <utility>

namespace engine {

namespace {

struct ValueWriter {
    rapidjson::Writer<rapidjson::StringBuffer>& writer;

    void operator()(bool value) const { writer.Bool(value); }
    void operator()(int value) const { writer.Int(value); }
    // Widening to double loses nothing, and a whole number is written as 1.0, so it comes back as
    // a float and not as an int.
    void operator()(float value) const { writer.Double(value); }
    void operator()(const std::string& value) const { writer.String(value); }
};

/// Writes a whole file and waits until it is on the disk.
bool writeDurably(const std::string& name, const char* bytes, std::size_t size) {
    const int file = ::open(name.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (file < 0)
        return false;
    bool complete = true;
    while (complete && size > 0) {
        const ssize_t written = ::write(file, bytes, size);
        if (written < 0) {
            // A signal that interrupts the call is no failure, and the same bytes are tried again.
            // Any other error ends the loop.
            complete = errno == EINTR;
            continue;
        }
        // One call may take only some of the bytes; the next goes on behind them.
        bytes += written;
        size -= static_cast<std::size_t>(written);
    }
    complete = complete && ::fsync(file) == 0;
    // close stands first so that the file is closed even after a failure, and an error from it
    // counts as well.
    return ::close(file) == 0 && complete;
}

} // namespace

Store& Store::shared() {
    static Store store;
    return store;
}

Store::~Store() {
    writeChanges();
    unlockFolder();
}

bool Store::open(const std::string& fileName) {
    // Has to run before the name changes, or the old values would go into the new file.
    writeChanges();
    unlockFolder();
    file = fileName;
    values.clear();
    hasWriteFailed = false;
    if (file.empty())
        return true;
    if (!lockFolder()) {
        // Without a name write does nothing, so the values of this run stay in memory and leave
        // the other holder's file alone.
        file.clear();
        return false;
    }
    std::error_code ignored;
    if (!std::filesystem::exists(file, ignored) ||
        (std::filesystem::is_regular_file(file, ignored) && read()))
        return true;
    // read may have taken in some entries before it met the one it refused.
    values.clear();
    const std::string damaged = file + ".damaged";
    logError("Store", file + " can't be read and is kept as " + damaged);
    std::rename(file.c_str(), damaged.c_str());
    return true;
}

void Store::set(const std::string& key, Value value) {
    const auto [entry, isNew] = values.try_emplace(key, value);
    // An equal value costs no write, except after a failed one: then setting it again is a new
    // attempt to save everything.
    if (!isNew && entry->second == value && !hasWriteFailed)
        return;
    entry->second = std::move(value);
    hasChanges = true;
    if (!isGathering)
        writeChanges();
}

void Store::writeChanges() {
    isGathering = false;
    // The mark is cleared before writing, so a change that the failure callback makes is noted
    // anew and not wiped out.
    if (std::exchange(hasChanges, false))
        write();
}

/// False only when somebody else has the lock: a folder that knows no locks is no reason not to play.
bool Store::lockFolder() {
    // A bare file name has no parent path until it is made absolute.
    const std::filesystem::path folder = std::filesystem::absolute(file).parent_path();
    folderLock = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    // The folder carries the lock because each save replaces the file itself, and a lock on that
    // would stay with the replaced one. LOCK_NB makes a taken lock fail at once instead of
    // waiting.
    return folderLock == NO_LOCK || ::flock(folderLock, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

void Store::unlockFolder() {
    if (folderLock != NO_LOCK)
        ::close(std::exchange(folderLock, NO_LOCK));
}

bool Store::read() {
    std::ifstream stream(file, std::ios::binary);
    const std::string text(std::istreambuf_iterator<char>(stream), {});
    rapidjson::Document document;
    // The iterative parser keeps deep nesting off the call stack.
    document.Parse<rapidjson::kParseIterativeFlag>(text.data(), text.size());
    // Reading through the buffer's iterators sets no flag at the end of the file, so a bad stream
    // here means that it couldn't be opened. An empty file fails as a parse error.
    if (!stream || document.HasParseError() || !document.IsObject())
        return false;

    for (const auto& [name, value] : document.GetObject()) {
        const std::string key(name.GetString(), name.GetStringLength());
        // As a float it would be infinite, which JSON can't write.
        if (value.IsDouble() && std::abs(value.GetDouble()) > std::numeric_limits<float>::max())
            continue;
        // The written form decides the type: 1 is an int, 1.0 a float. Null, lists, objects and
        // whole numbers too large for an int, such as 3000000000, make the whole file count as
        // damaged.
        if (value.IsBool())
            values[key] = value.GetBool();
        else if (value.IsInt())
            values[key] = value.GetInt();
        else if (value.IsDouble())
            values[key] = static_cast<float>(value.GetDouble());
        else if (value.IsString())
            values[key] = std::string(value.GetString(), value.GetStringLength());
        else
            return false;
    }
    return true;
}

void Store::write() {
    if (file.empty())
        return;
    rapidjson::StringBuffer buffer;
    rapidjson::Writer<rapidjson::StringBuffer> writer(buffer);
    writer.StartObject();
    for (const auto& [key, value] : values) {
        writer.Key(key.data(), static_cast<rapidjson::SizeType>(key.size()));
        std::visit(ValueWriter{writer}, value);
    }
    writer.EndObject();

    const std::string next = file + ".new";
    // The new file must be on the disk before it takes the old one's name. The rename swaps them
    // in one step, so a crash leaves either the old or the new contents, not half of them.
    if (writeDurably(next, buffer.GetString(), buffer.GetSize()) &&
        std::rename(next.c_str(), file.c_str()) == 0) {
        hasWriteFailed = false;
        return;
    }
    logError("Store", "can't write " + file + ": " + std::strerror(errno));
    // Only the first failure in a row is reported; a successful write makes the next one count as
    // first again.
    if (!std::exchange(hasWriteFailed, true) && onWriteFailed)
        onWriteFailed();
}

} // namespace engine
