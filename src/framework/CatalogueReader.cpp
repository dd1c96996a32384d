#include "framework/CatalogueReader.h"

#include <cstdint>
#include <cstring>
#include <utility>
#include <vector>

namespace zelvane {

namespace {

constexpr std::uint32_t MAGIC_NUMBER = 0x950412de;
constexpr std::uint32_t REVERSED_MAGIC_NUMBER = 0xde120495;
constexpr std::size_t COUNT_POSITION = 8;
/// Behind the header come two tables of (length, offset), one for the keys and one for the translations.
constexpr std::size_t HEADER_SIZE = 28;
constexpr std::size_t ENTRY_SIZE = 8;

std::uint32_t numberAt(const std::string& data, std::size_t position) {
    std::uint32_t number;
    std::memcpy(&number, data.data() + position, sizeof number);
    return number;
}

/// The text to which a table entry points, up to its first zero: of a plural text that is the first form.
/// Null when the text or its closing zero lies outside the file.
const char* textOf(const std::string& data, std::size_t entry) {
    const std::uint64_t length = numberAt(data, entry);
    const std::uint64_t offset = numberAt(data, entry + 4);
    const std::uint64_t end = offset + length;
    return end < data.size() && data[end] == '\0' ? data.data() + offset : nullptr;
}

} // namespace

int CatalogueReader::ReadFile(const std::optional<std::string>& data) {
    if (!data)
        return refuse(NO_DATA, "Data was null");
    if (data->size() < HEADER_SIZE)
        return refuse(DAMAGED, "Data is damaged");
    if (numberAt(*data, 0) == REVERSED_MAGIC_NUMBER)
        return refuse(REVERSED_BYTE_ORDER, "Magic Number is reversed. We do not support this yet!");
    if (numberAt(*data, 0) != MAGIC_NUMBER)
        return refuse(WRONG_MAGIC_NUMBER, "The Magic Number does not match in all cases!");

    const std::size_t count = numberAt(*data, COUNT_POSITION);
    if (count > (data->size() - HEADER_SIZE) / (2 * ENTRY_SIZE))
        return refuse(DAMAGED, "Data is damaged");
    std::vector<std::pair<const char*, const char*>> pairs(count);
    for (std::size_t i = 0; i < count; ++i) {
        const std::size_t keyEntry = HEADER_SIZE + i * ENTRY_SIZE;
        pairs[i] = {textOf(*data, keyEntry), textOf(*data, keyEntry + count * ENTRY_SIZE)};
        if (!pairs[i].first || !pairs[i].second)
            return refuse(DAMAGED, "Data is damaged");
    }
    for (const auto& [key, translation] : pairs)
        translations[key] = translation;
    return SUCCESS;
}

std::string CatalogueReader::Lookup(const std::string& key) const {
    const auto translation = translations.find(key);
    return translation == translations.end() ? key : translation->second;
}

int CatalogueReader::refuse(int error, const char* description) {
    errorDescription = description;
    return error;
}

} // namespace zelvane
