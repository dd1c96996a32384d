// Reads translations from catalogues in the GNU MO format, as msgfmt writes them.
#pragma once

#include <map>
#include <optional>
#include <string>

namespace zelvane {

/// Collects the translations of several catalogues in one table; where two translate the same key, the later
/// wins.
class CatalogueReader {
public:
    static constexpr int SUCCESS = 0;
    static constexpr int NO_DATA = 2;
    static constexpr int WRONG_MAGIC_NUMBER = 5;
    static constexpr int REVERSED_BYTE_ORDER = 6;
    static constexpr int DAMAGED = 7;

    /// Adds the whole content of a catalogue file. A refused catalogue adds nothing.
    int ReadFile(const std::optional<std::string>& data);
    /// What the last refused catalogue was refused for.
    const std::string& GetErrorDescription() const { return errorDescription; }

    /// The translation of a key, or the key itself.
    std::string Lookup(const std::string& key) const;

private:
    int refuse(int error, const char* description);

    std::string errorDescription;
    std::map<std::string, std::string> translations;
};

} // namespace zelvane
