// A starting civilization among the cards of a four-player match, for tests that need no match around it.
#pragma once

#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"

#include <gmock/gmock.h>

#include <string>

namespace zelvane::civ {

class CivilizationFixture : public testing::Test {
protected:
    CivilizationFixture() {
        gameClient = GameClient::create(nullptr, 4);
        civilization = Civilization::create();
    }

    ~CivilizationFixture() override {
        civilization = nullptr;
        engine::AutoreleasePool::drain();
        gameClient = nullptr;
    }

    /// A copy of the card; null when it is of another kind.
    template <class Kind = Card>
    static Kind* card(int cardId, int copy = 1) {
        return dynamic_cast<Kind*>(gameClient->getCardByCardIdDeckNr(cardId, copy));
    }

    static std::string save(const Civilization& civilization) {
        rapidjson::StringBuffer text;
        JsonWriter writer(text);
        civilization.Serialize(writer);
        return text.GetString();
    }

    static engine::RefPtr<Civilization> load(const std::string& text) {
        return Civilization::create(parseJson(text));
    }

    CivTechCard& addBuiltWonder(int cardId) {
        civilization->addWonderCard(card(cardId), card(cardId)->getStagesCount());
        return *civilization->getWonders().back();
    }

    void setLeader(int cardId) { civilization->setLeader(card(cardId)); }
    Stats& stats() { return civilization->getStats(); }
    const Stats& counted() { return civilization->getStatsCounted(); }

    engine::RefPtr<Civilization> civilization;
};

} // namespace zelvane::civ
