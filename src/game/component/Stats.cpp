/*
 * Keeps pairs of id and value in order, in an inline array as long as they fit and in a vector
 * after that. Every addition goes through append, which picks the place, and addStat calls
 * removeFirst before it, so that a figure moves to the back when it is set. Reading takes longList
 * whenever it isn't empty, so the two places are never mixed.
 */
#include "game/component/Stats.h"

#include <algorithm>

namespace zelvane::civ {

Stats::Stats(std::initializer_list<Stat> stats) {
    for (const Stat& stat : stats)
        append(stat);
}

std::optional<Stats> Stats::create(const JsonValue& array) {
    if (!array.IsArray())
        return std::nullopt;
    Stats stats;
    for (const JsonValue& element : array.GetArray()) {
        JsonObject stat(element);
        const int id = stat.integer("id");
        const int value = stat.integer("value");
        if (!stat.isValid())
            return std::nullopt;
        stats.append({id, value});
    }
    return stats;
}

void Stats::Serialize(JsonWriter& writer) const {
    writer.StartArray();
    for (const Stat& stat : getStats()) {
        writer.StartObject();
        writer.Key("id");
        writer.Int(stat.getId());
        writer.Key("value");
        writer.Int(stat.getValue());
        writer.EndObject();
    }
    writer.EndArray();
}

void Stats::addStat(Stat stat) {
    removeFirst(stat.getId());
    append(stat);
}

void Stats::addToStat(Stat stat, bool clamp) {
    // A missing figure counts as 0. With 2 stored, adding -5 gives 0 if clamped and -3 if not.
    const int sum = getStatValue(stat.getId()) + stat.getValue();
    addStat({stat.getId(), clamp ? std::max(sum, 0) : sum});
}

void Stats::append(Stat stat) {
    if (longList.empty() && inlineCount < INLINE_CAPACITY) {
        inlineEntries[inlineCount++] = stat;
        return;
    }
    // The 25th entry moves the list: the 24 inline ones are copied first, which keeps the order.
    if (longList.empty())
        longList.assign(inlineEntries.begin(), inlineEntries.end());
    longList.push_back(stat);
}

void Stats::removeFirst(int id) {
    const auto hasId = [id](const Stat& stat) { return stat.getId() == id; };
    if (!longList.empty()) {
        const auto found = std::find_if(longList.begin(), longList.end(), hasId);
        if (found != longList.end())
            longList.erase(found);
        return;
    }
    const auto end = inlineEntries.begin() + inlineCount;
    const auto found = std::find_if(inlineEntries.begin(), end, hasId);
    if (found != end) {
        // Shifts the later entries down by one, because filling the gap with the last entry would
        // break the order.
        std::move(found + 1, end, found);
        --inlineCount;
    }
}

} // namespace zelvane::civ
