// Where the game's pictures, sounds and texts are found, and where it may write.
#pragma once

#include <optional>
#include <string>
#include <vector>

namespace engine {

/// Finds files by the names that the game uses. "<data directory>/assets/" holds one folder for each set of
/// assets; the search folders say which of them are looked through, and in which order. A path that is
/// complete already is used as it is.
class Files {
public:
    static void setDataDirectory(const std::string& directory);
    static const std::string& getDataDirectory();
    static void setSearchFolders(std::vector<std::string> folders);

    /// The full path of a file, the same text whether it was asked for by its name or by its full path; empty
    /// when there is no such file.
    static std::string find(const std::string& name);
    /// The whole content; nothing when the file is missing or can't be read.
    static std::optional<std::string> read(const std::string& name);

    /// The directory for files that the program makes itself, with a separator at its end.
    static void setWritableDirectory(const std::string& directory);
    static const std::string& getWritableDirectory();
};

} // namespace engine
