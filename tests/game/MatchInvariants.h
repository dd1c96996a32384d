// What must be true of every match at the end of every phase, whatever was played. Needs no test framework,
// so that long runs of whole matches can ask it too.
#pragma once

#include "game/component/Card.h"
#include "game/component/TacticCard.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/Match.h"
#include "game/player/Civilization.h"
#include "game/player/Hand.h"
#include "game/player/Player.h"
#include "game/world/Deck.h"
#include "game/world/Track.h"
#include "game/world/World.h"

#include <algorithm>
#include <map>
#include <set>
#include <string>
#include <vector>

namespace zelvane::civ {

/// Finds what is wrong with a match, in words.
class MatchInvariants {
public:
    /// Empty when all is well.
    static std::vector<std::string> findBroken(const Match& match) {
        MatchInvariants check(match);
        // Missions deal what their lessons need, wherever else it lies.
        if (!match.isMission())
            check.checkPlacesOfCards();
        for (const auto& player : match.getPlayers())
            check.checkFigures(*player);
        check.checkText();
        return check.broken;
    }

private:
    explicit MatchInvariants(const Match& match) : match(match) {}

    /// No card lies in two places. Cards that were used up or discarded for good are nowhere.
    void checkPlacesOfCards() {
        const World& world = *match.getWorld();
        for (const World::Decks* decks : {&world.getCivilDecks(), &world.getMilitaryDecks()})
            for (const auto& deck : *decks)
                placeAll(deck->getCards(), "deck " + std::to_string(deck->getId()));
        placeAll(world.getTrack()->getCards(), "card row");
        placeAll(world.getPresentEvents(), "present events");
        placeAll(world.getFutureEvents(), "future events");
        for (const Card* event : world.getPastEvents())
            if (event->getKind() != Card::KIND_COLONY) // that one belongs to its settler
                place(event, "past events");
        for (int id : world.getGraveyard())
            place(gameClient->getCardById(id), "graveyard");
        for (const auto& player : match.getPlayers())
            placeCardsOf(*player->getCivilization(), player->getId());
    }

    void placeCardsOf(const Civilization& civilization, const std::string& owner) {
        for (const Hand* hand : {civilization.getCivilHand(), civilization.getMilitaryHand()})
            for (const auto& [position, card] : hand->getCards())
                place(card, "hand of " + owner);
        for (const auto* techs :
             {&civilization.getBuildingTechs(), &civilization.getMilitaryTechs(), &civilization.getWonders()})
            for (const auto& tech : *techs)
                place(tech->getCard(), "tableau of " + owner);
        placeAll(civilization.getCivicTechs(), "civics of " + owner);
        placeAll(civilization.getColonies(), "colonies of " + owner);
        for (const Card* card : {civilization.getLeader(), civilization.getGovernment(),
                                 static_cast<Card*>(civilization.getTactic()),
                                 static_cast<Card*>(civilization.getMyWar().second)})
            place(card, "tableau of " + owner);
        if (const auto& pact = civilization.getMyPact().second)
            place(pact->getCard(), "pact of " + owner);
    }

    template <class Cards>
    void placeAll(const Cards& cards, const std::string& where) {
        for (const Card* card : cards)
            place(card, where);
    }

    void place(const Card* card, const std::string& where) {
        if (!card || isStartingCard(card->getCardId()))
            return;
        const auto [known, isNew] = places.emplace(card->getId(), where);
        if (!isNew)
            broken.push_back("card " + std::to_string(card->getId()) + " is in " + known->second +
                             " and in " + where);
    }

    /// All civilizations share these.
    static bool isStartingCard(int id) {
        return id == Card::ID_AGRICULTURE || id == Card::ID_BRONZE || id == Card::ID_PHILOSOPHY ||
               id == Card::ID_RELIGION || id == Card::ID_WARRIOR || id == Card::ID_DESPOTISM;
    }

    void checkFigures(const Player& player) {
        static constexpr int TOKENS = 18;
        const Civilization& civilization = *player.getCivilization();
        const Stats& stats = civilization.getStats();
        int tokens = 0;
        for (const auto* techs :
             {&civilization.getBuildingTechs(), &civilization.getMilitaryTechs(), &civilization.getWonders()})
            for (const auto& tech : *techs)
                if (tech->getWorkers() < 0 || tech->getStorage() < 0)
                    broken.push_back(player.getId() + " has less than nothing on " +
                                     tech->getCard()->getName());
        for (const auto& tech : civilization.getBuildingTechs())
            tokens += tech->getStorage();
        // Change for a dear token may take more tokens than there are, until they are spent.
        if (stats.getStorage() != std::max(TOKENS - tokens, 0))
            broken.push_back(player.getId() + " has " + std::to_string(tokens) + " tokens in use and " +
                             std::to_string(stats.getStorage()) + " in the bank");
        if (stats.getFreeWorkers() < 0 || stats.getPopulation() < 0)
            broken.push_back(player.getId() + " has fewer than no people");
        if (stats.getScience() < 0 || stats.getCulture() < 0)
            broken.push_back(player.getId() + " has less than no science or culture");
        std::set<int> technologies;
        for (const auto* techs : {&civilization.getBuildingTechs(), &civilization.getMilitaryTechs()})
            for (const auto& tech : *techs)
                if (!technologies.insert(tech->getCard()->getCardId()).second)
                    broken.push_back(player.getId() + " has " + tech->getCard()->getName() + " twice");
    }

    /// A match that was written and read again is the same match; an online one takes the services' statuses.
    void checkText() {
        const std::string text = match.saveToString();
        const auto copy = Match::create(text);
        if (!copy)
            broken.push_back("the own text is refused");
        else if (!match.isOnline() && copy->saveToString() != text)
            broken.push_back("the text changes when it is read and written again");
    }

    const Match& match;
    std::map<int, std::string> places;
    std::vector<std::string> broken;
};

} // namespace zelvane::civ
