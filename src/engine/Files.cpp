/*
 * Resolves the names of assets to paths and reads whole files, using one set of directories shared
 * by the whole program. The setters change that set for later calls; paths found earlier are not
 * updated.
 */
#include "engine/Files.h"

#include <filesystem>
#include <fstream>
#include <iterator>

namespace engine {

namespace {

struct Places {
    std::string data = ".";
    std::vector<std::string> folders = {"common"};
    std::string writable;
};

Places& places() {
    static Places places;
    return places;
}

bool isFile(const std::string& path) {
    // With an error code, a path that can't be examined counts as no file instead of throwing.
    std::error_code ignored;
    return std::filesystem::is_regular_file(path, ignored);
}

} // namespace

void Files::setDataDirectory(const std::string& directory) {
    places().data = directory;
}

const std::string& Files::getDataDirectory() {
    return places().data;
}

void Files::setSearchFolders(std::vector<std::string> folders) {
    places().folders = std::move(folders);
}

std::string Files::find(const std::string& name) {
    if (name.empty())
        return {};
    // The first folder that has the file wins: with the defaults, "a.png" is looked for as
    // "./assets/common/a.png".
    for (const std::string& folder : places().folders) {
        const std::string path = places().data + "/assets/" + folder + "/" + name;
        if (isFile(path))
            return path;
    }
    return isFile(name) ? name : std::string();
}

std::optional<std::string> Files::read(const std::string& name) {
    // For an unknown name find gives an empty path, which fails to open and so ends as nullopt.
    std::ifstream file(find(name), std::ios::binary);
    if (!file)
        return std::nullopt;
    std::string content(std::istreambuf_iterator<char>(file), {});
    if (file.bad())
        return std::nullopt;
    return content;
}

void Files::setWritableDirectory(const std::string& directory) {
    places().writable = directory;
    // An empty directory stays empty, because a lone "/" would mean the root of the file system.
    if (!directory.empty() && !directory.ends_with('/'))
        places().writable += '/';
}

const std::string& Files::getWritableDirectory() {
    return places().writable;
}

} // namespace engine
