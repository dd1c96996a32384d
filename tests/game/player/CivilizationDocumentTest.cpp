/*
 * Saves a civilization as JSON text, reads it back and checks what the reader makes of altered
 * text. The constructor fills a civilization and keeps its text; the tests exchange one passage of
 * that text and load the result. Three outcomes are told apart: the whole document is refused and
 * load gives null, an unknown card is left out, or a count is cut to its limit. Seats are a
 * separate matter, checked by fitsSeats after loading.
 */
#include "game/player/CivilizationFixture.h"
#include "game/player/Hand.h"

namespace zelvane::civ {
namespace {

/// A civilization with something in every place of its document.
class CivilizationDocumentTest : public CivilizationFixture {
protected:
    CivilizationDocumentTest() {
        // The card addCard is given decides where it goes, so one loop fills the leader, tactic,
        // government, civic technologies, colonies, units and buildings.
        for (const int cardId :
             {Card::ID_LEADER_REVOLUTIONARY, Card::ID_PHALANX, Card::ID_MONARCHY, Card::ID_MASONRY,
              Card::ID_HISTORIC_TERRITORY, Card::ID_KNIGHTS, Card::ID_IRON})
            civilization->addCard(card(cardId));
        civilization->addWonderCard(card(Card::ID_COLOSSUS), 2);
        civilization->getWonders().front()->setObsolete(true);
        civilization->getCivilHand()->addCard(card(Card::ID_FRUGALITY), 3);
        civilization->getMilitaryHand()->addCard(card(Card::ID_RATS));
        civilization->addEvent(card(Card::ID_CRUSADES));
        // One war of its own against seat 1, then two declared by seats 2 and 0. The two kinds are
        // stored apart, as myWar and wars.
        civilization->startMyWar(card<WarCard>(Card::ID_HOLY_WAR), 1);
        civilization->startWar(2, card<WarCard>(Card::ID_WAR_OVER_CULTURE));
        civilization->startWar(0, card<WarCard>(Card::ID_WAR_OVER_RESOURCES));
        // The order matters to the last test: the own pact with seat 3 and then the one with seat
        // 1 give the passage "pactsHad":[3,1] it looks for.
        civilization->addMyPactCard(card<PactCard>(Card::ID_PEACE_TREATY), 3, true);
        civilization->addPactCard(card<PactCard>(Card::ID_MILITARY_PACT), 1, false);
        civilization->setLeadersNr(4);
        civilization->setLastGovernmentEra(2);
        civilization->setLeaderUsed(true);
        civilization->setStartWarTurn(17);
        // Has to come last, since whatever is set after it would be missing from the text the
        // tests alter.
        text = save(*civilization);
    }

    /// The text with one passage exchanged, which must be there.
    std::string with(const std::string& passage, const std::string& replacement) {
        std::string changed = text;
        const auto place = changed.find(passage);
        // Fails the test when the format has changed and the passage is gone; otherwise a test
        // could go on with unaltered text unnoticed.
        EXPECT_NE(place, std::string::npos) << passage << " in " << text;
        // EXPECT_NE does not end the function, and replace would throw for a position of npos.
        if (place != std::string::npos)
            changed.replace(place, passage.size(), replacement);
        return changed;
    }

    std::string text;
};

TEST_F(CivilizationDocumentTest, WritingReadingAndWritingGivesTheSameText) {
    const auto loaded = load(text);
    ASSERT_TRUE(loaded);
    EXPECT_EQ(save(*loaded), text);
    // Compares the seat and the card pointer, so the loaded war has to refer to the very card of
    // the match and not to a copy.
    EXPECT_EQ(loaded->getMyWar(), civilization->getMyWar());
    EXPECT_TRUE(loaded->getWonders().front()->isObsolete());

    // Counted values are derived from the cards, so both sides are counted anew before they are
    // compared.
    loaded->recountStats();
    civilization->recountStats();
    for (int stat = Stat::RESOURCE; stat <= Stat::MILITARY_ACTIONS; ++stat)
        EXPECT_EQ(loaded->getStatsCounted().getStatValue(stat), counted().getStatValue(stat)) << stat;
}

TEST_F(CivilizationDocumentTest, WhatIsMissingIsWrittenAsAnEmptyText) {
    const auto fresh = Civilization::create();
    const std::string plain = save(*fresh);
    for (const char* member : {R"("leader":"")", R"("tactic":"")", R"("myWar":"")", R"("myPact":"")"})
        EXPECT_THAT(plain, testing::HasSubstr(member));
    const auto loaded = load(plain);
    ASSERT_TRUE(loaded);
    EXPECT_EQ(save(*loaded), plain);
    // An empty text for a war or pact is read back as seat -1, which stands for nobody; 0 would be
    // a real seat.
    EXPECT_EQ(loaded->getMyWar().first, -1);
    EXPECT_EQ(loaded->getMyPact().first, -1);
}

TEST_F(CivilizationDocumentTest, RefusesWhatCannotBeACivilization) {
    // Each row spoils one passage: a member missing, of the wrong type or out of range, or a card
    // that cannot stand in its place. The government is stricter than the leader, tactic, war and
    // pact: it may not be empty, unknown or another kind of card, here the farm with id 10001.
    const std::pair<const char*, const char*> forgeries[] = {
        {R"("stats":[)", R"("stats":[7,)"},
        {R"("stats":[)", R"("stats":[{"id":10,"value":-2147483648},)"},
        {R"("startWarTurn":17,)", ""},
        {R"("leadersNr":4)", R"("leadersNr":"4")"},
        {R"("government":{"id":10075})", R"("government":"")"},
        {R"("government":{"id":10075})", R"("government":{"id":10001})"},
        {R"("government":{"id":10075})", R"("government":{"id":99999})"},
        {R"("leader":{"id":10651})", R"("leader":{})"},
        {R"("military":[{"id":10031)", R"("military":[{"id":10001)"},
        {R"("buildings":[{"id":10001)", R"("buildings":[{"id":10135)"},
        {R"("buildings":[{"id":10001)", R"("buildings":[{"id":10149)"},
        {R"("wonders":[{"id":10035)", R"("wonders":[{"id":10074)"},
        {R"("pacts":[{"pos":1,)", R"("pacts":[{)"},
        {R"("pactsHad":[)", R"("pactsHad":["1",)"},
    };
    for (const auto& [passage, forgery] : forgeries)
        EXPECT_FALSE(load(with(passage, forgery))) << forgery;
    // Text that is no JSON object is refused, and so is an object without members.
    for (const char* notACivilization : {"[]", "7", "", "{}"})
        EXPECT_FALSE(load(notACivilization)) << notACivilization;
}

TEST_F(CivilizationDocumentTest, LeavesOutUnknownCards) {
    // Here the card is unknown or of the wrong kind too, but the civilization can do without it,
    // so only the entry is lost.
    const std::pair<const char*, const char*> unknownCards[] = {
        {R"("colonies":[{"id":10139})", R"("colonies":[{"id":77777})"},
        {R"("civic":[{"id":10083})", R"("civic":[{"id":10001})"},
        {R"("events":[{"id":10161})", R"("events":[{"id":0})"},
        {R"("wars":[{"id":10216)", R"("wars":[{"id":10221)"},
        {R"("tactic":{"id":10236})", R"("tactic":{"id":10001})"},
        {R"("myWar":{"id":10220)", R"("myWar":{"id":5)"},
    };
    for (const auto& [passage, unknown] : unknownCards) {
        const auto loaded = load(with(passage, unknown));
        ASSERT_TRUE(loaded) << unknown;
        // Counting visits the cards held, so it would stumble over an entry that was kept without
        // a card.
        loaded->recountStats();
        EXPECT_LT(save(*loaded).size(), text.size()) << unknown;
    }
}

TEST_F(CivilizationDocumentTest, ForgedCountsAreCutToWhatAMatchCanHold) {
    // For a building val_1 holds the workers and val_2 the tokens. 200000 workers become 100, and
    // -9 tokens become 0.
    const auto loaded =
        load(with(R"("id":10001,"val_1":2,"val_2":0)", R"("id":10001,"val_1":200000,"val_2":-9)"));
    ASSERT_TRUE(loaded);
    EXPECT_EQ(loaded->getFarmWorkers(), 100);
    EXPECT_EQ(loaded->getFood(), 0);

    // For a wonder val_1 holds the completed stages, and 50 are cut to the two stages this wonder
    // has.
    const auto overbuilt = load(with(R"("id":10035,"val_1":2)", R"("id":10035,"val_1":50)"));
    ASSERT_TRUE(overbuilt);
    EXPECT_EQ(overbuilt->getWonders().front()->getStagesCompleted(), 2);
}

TEST_F(CivilizationDocumentTest, SeatsOfPactsAndWarsMustExist) {
    // Seats count from 0, so a pact with seat 3 needs a match of four.
    EXPECT_TRUE(civilization->fitsSeats(4));
    EXPECT_FALSE(civilization->fitsSeats(3)) << "the own pact is with the fourth seat";
    // The reader accepts a seat of -1. Only fitsSeats turns it down, so a loaded civilization must
    // be asked before it takes a place in a match.
    const auto loaded = load(with(R"("pactsHad":[3,1])", R"("pactsHad":[-1])"));
    ASSERT_TRUE(loaded);
    EXPECT_FALSE(loaded->fitsSeats(4));
}

} // namespace
} // namespace zelvane::civ
