// Compares what a match tells its players with what really happens to their cities. Needs no test framework,
// so that long runs of whole matches can ask it.
#pragma once

#include "game/journal/Journal.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"

#include <map>
#include <stdexcept>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Looks at the cities before a production or an event, and at forecast, journal and results afterwards.
/// Throws when they differ.
class Auditor {
public:
    /// The phase of the player on turn is about to end.
    void expectProduction(const Match& match) {
        producer = match.getCurrentPlayer()->getCivilization();
        before = copy(*producer);
    }

    /// A move has been written into the journal.
    void checkProduction(const Match& match) {
        const JournalAction& entry = *match.getJournal()->getLastEntry()->getAction();
        if (entry.getAction() != PRODUCTION)
            return;
        if (entry.getRevolution() || !match.getCurrentPlayer()->isPlaying())
            return compare("upkeep without production", 0, entry.getHunger() + entry.getCorruption());

        const auto city = copy(*before);
        city->produceFood();
        const int missingFood = std::max(0, city->getConsumption() - city->getFood());
        city->payConsumption();
        city->produceResources();
        compare("forecast of hunger", missingFood, before->getMissingFood());
        compare("forecast of corruption", city->getCorruption(), before->getFutureCorruption());
        compare("forecast of tokens", before->getStats().getStorage() - city->getStats().getStorage(),
                before->getStorageProduced());
        compare("hunger in the journal", missingFood, entry.getHunger());
        compare("corruption in the journal", city->getResources() - producer->getResources(),
                entry.getCorruption());
    }

    void expectEvent(const Match& match) {
        figuresBefore.clear();
        for (const auto& player : match.getPlayers())
            figuresBefore.push_back(getFigures(*player->getCivilization()));
    }

    void checkEvent(const Match& match) {
        const PendingAction* event = match.getWorld()->getPendingAction();
        for (const auto& [cardId, key, stat, sign] : RESULTS) {
            if (!event || event->getCard()->getCardId() != cardId)
                continue;
            for (const int seat : gameClient->getBrain()->getPlayingCivilizations()) {
                const int change =
                    getFigures(*gameClient->getCivilization(seat))[stat] - figuresBefore[seat][stat];
                compare("result of event " + std::to_string(cardId), sign * change,
                        event->getResult(seat, key));
            }
        }
    }

    /// The table and the computer players take the counted figures as they are, so every move has to leave
    /// them up to date.
    static void checkCountedFigures(const Match& match) {
        for (const auto& player : match.getPlayers()) {
            Civilization& city = *player->getCivilization();
            const Stats told = city.getStatsCounted();
            city.recountStats();
            for (const Stat& real : city.getStatsCounted().getStats())
                compare("counted figure " + std::to_string(real.getId()) + " of " + player->getId(),
                        real.getValue(), told.getStatValue(real.getId()));
        }
    }

private:
    /// By stat.
    using Figures = std::map<int, int>;

    /// An event whose amount depends on the city: where it is recorded, and what it changes.
    struct Result {
        int cardId;
        int key;
        int stat;
        int sign;
    };
    static constexpr int GAIN = 1;
    static constexpr int LOSS = -1;
    // clang-format off
    static constexpr Result RESULTS[] = {
        {Card::ID_CULTURAL_INFLUENCE,        PendingAction::RESULT_DEFAULT,  Stat::CULTURE,  GAIN},
        {Card::ID_GOOD_HARVEST,              PendingAction::RESULT_DEFAULT,  Stat::FOOD,     GAIN},
        {Card::ID_NEW_DEPOSITS,              PendingAction::RESULT_DEFAULT,  Stat::RESOURCE, GAIN},
        {Card::ID_RATS,                      PendingAction::RESULT_DEFAULT,  Stat::FOOD,     LOSS},
        {Card::ID_SCIENTIFIC_BREAKTHROUGH,   PendingAction::RESULT_DEFAULT,  Stat::SCIENCE,  GAIN},
        {Card::ID_CIVIL_UNREST,              PendingAction::RESULT_DEFAULT,  Stat::CULTURE,  LOSS},
        {Card::ID_ECONOMIC_PROGRESS,         PendingAction::RESULT_RESOURCE, Stat::RESOURCE, GAIN},
        {Card::ID_ECONOMIC_PROGRESS,         PendingAction::RESULT_FOOD,     Stat::FOOD,     GAIN},
        {Card::ID_POPULARIZATION_OF_SCIENCE, PendingAction::RESULT_DEFAULT,  Stat::CULTURE,  GAIN},
    };
    // clang-format on

    static Figures getFigures(const Civilization& city) {
        return {{Stat::RESOURCE, city.getResources()},
                {Stat::FOOD, city.getFood()},
                {Stat::CULTURE, city.getStats().getCulture()},
                {Stat::SCIENCE, city.getStats().getScience()}};
    }

    /// By way of the saved text, so that the copy owes nothing to the forecast's own.
    static engine::RefPtr<Civilization> copy(const Civilization& city) {
        rapidjson::StringBuffer text;
        JsonWriter writer(text);
        city.Serialize(writer);
        auto read = Civilization::create(parseJson(text.GetString()));
        read->getStatsCounted() = city.getStatsCounted();
        return read;
    }

    static void compare(const std::string& what, int real, int told) {
        if (told != real)
            throw std::logic_error(what + " is " + std::to_string(told) + ", not " + std::to_string(real));
    }

    engine::RefPtr<Civilization> producer;
    engine::RefPtr<Civilization> before;
    std::vector<Figures> figuresBefore;
};

} // namespace zelvane::civ
