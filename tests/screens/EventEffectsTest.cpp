// What the event dialog says of one seat, for every event and every state of its results.
#include "dialogs/event/EventEffects.h"

#include "framework/Language.h"
#include "game/TestMatch.h"
#include "game/world/PendingAction.h"
#include "stage/Stage.h"

namespace zelvane::civ {
namespace {

constexpr int R = PendingAction::RESULT_DEFAULT;
constexpr int RANK = PendingAction::RESULT_PLAYER_POSITION;
constexpr int RESOURCES = PendingAction::RESULT_RESOURCE;
constexpr int FOOD = PendingAction::RESULT_FOOD;
constexpr int CULTURE = PendingAction::RESULT_CULTURE;
constexpr int NO_SUCH_CARD = 19999;

using Lines = std::vector<std::string>;

// The parentheses make the inner sum a std::string first; without them two C strings would be
// added, which does not compile.
std::string withCard(const char* what, int cardId) {
    return what + (" " + std::to_string(cardId));
}

// Turns an effect into plain words, so that a whole effect can be compared at once. The name of
// the look comes first, then the text, then the card: a line that looks like a job, with the text
// "?" and a card, becomes "job? " and the card's number.
Lines spell(const EventEffect& effect) {
    // Indexed by line.look, so the entries have to keep the order and number of the looks. Two of
    // them have no name here and leave only the text.
    constexpr const char* LOOKS[] = {"", "faded ", "", "open", "worker", "leader", "wonder", "job"};
    Lines lines;
    for (const EffectLine& line : effect) {
        const std::string text = LOOKS[line.look] + line.text;
        lines.push_back(line.cardId ? withCard(text.c_str(), line.cardId) : text);
    }
    return lines;
}

using EventEffectsTest = Stage;

TEST_F(EventEffectsTest, EveryFormTellsItsResults) {
    const TestMatch match;
    // A result names a card by its getId(), while a line of the effect bears the Card::ID_ number.
    // Hence mine goes into the results and ID_BRONZE into the expected line.
    const auto id = [](int cardId) { return TestMatch::card(cardId)->getId(); };
    const int mine = id(Card::ID_BRONZE);
    const std::string miner = withCard("worker", Card::ID_BRONZE);
    const Card& colony = *TestMatch::card(Card::ID_FERTILE_TERRITORY);
    // Each case describes seat 1. A missing result is not the same as a zero: for
    // ID_DEVELOPMENT_OF_RELIGION none means that the question is still open ("job?"), while 0
    // means that the job was taken. Negative values have meanings of their own: ID_BARBARIANS with
    // -1 says that nothing happened, with 0 that a free worker was lost.
    const struct {
        int event;
        PendingAction::Numbers results;
        Lines lines;
        // The seats that still have to answer. It is empty in most cases, which then describe
        // something decided. In the last case of ID_TERRORISM only seat 0 is asked, and seat 1
        // still reads "open", because its loss depends on that answer.
        std::vector<int> asked{};
    } cases[] = {
        {Card::ID_DEVELOPMENT_OF_AGRICULTURE, {}, {"+2@"}},
        {Card::ID_DEVELOPMENT_OF_CRAFTS, {}, {"+2*"}},
        {Card::ID_DEVELOPMENT_OF_MARKETS, {}, {"+2@", __("OR"), "+2*"}, {1}},
        {Card::ID_DEVELOPMENT_OF_MARKETS, {{R, 2}}, {"+2@"}},
        {Card::ID_DEVELOPMENT_OF_POLITICS, {}, {"+3f"}},
        {Card::ID_DEVELOPMENT_OF_RELIGION, {}, {withCard("job?", Card::ID_RELIGION)}, {1}},
        {Card::ID_DEVELOPMENT_OF_RELIGION, {{R, 0}}, {withCard("job", Card::ID_RELIGION)}},
        {Card::ID_DEVELOPMENT_OF_SCIENCE, {}, {"+2$"}},
        {Card::ID_DEVELOPMENT_OF_SETTLEMENT, {}, {"+~"}},
        {Card::ID_DEVELOPMENT_OF_TRADE_ROUTES, {}, {"+1@", "+1*", "+1$"}},
        {Card::ID_DEVELOPMENT_OF_WARFARE, {{R, 1}}, {withCard("job+", Card::ID_WARRIOR)}},
        {Card::ID_BARBARIANS, {}, {"open"}, {1}},
        {Card::ID_BARBARIANS, {{R, -1}}, {__("NOTHING_HAPPENED")}},
        {Card::ID_BARBARIANS, {{R, 0}}, {"-~"}},
        {Card::ID_BORDER_CONFLICT, {{RANK, 1}}, {"+3*"}},
        {Card::ID_BORDER_CONFLICT, {{RANK, -1}}, {"open"}, {1}},
        {Card::ID_BORDER_CONFLICT, {{RANK, -1}, {R, 0}}, {"-"}},
        {Card::ID_BORDER_CONFLICT, {{RANK, -1}, {R, mine}}, {miner}},
        {Card::ID_CRUSADES, {{RANK, 1}}, {"+4#"}},
        {Card::ID_CRUSADES, {{RANK, -1}}, {"-4#"}},
        {Card::ID_CULTURAL_INFLUENCE, {{R, 3}}, {"+3#"}},
        {Card::ID_FORAY, {{RANK, 2}, {R, 1}}, {"+3*"}},
        {Card::ID_GOOD_HARVEST, {{R, 5}}, {"+5@"}},
        {Card::ID_IMMIGRATION, {{R, 1}}, {"+~"}},
        {Card::ID_IMMIGRATION, {}, {"faded ~"}},
        {Card::ID_NEW_DEPOSITS, {}, {"+2*"}},
        {Card::ID_NEW_DEPOSITS, {{R, 5}}, {"+5*"}},
        {Card::ID_PESTILENCE, {{R, mine}}, {miner}},
        {Card::ID_PESTILENCE, {{R, NO_SUCH_CARD}}, {"-"}},
        {Card::ID_PESTILENCE, {{R, colony.getId()}}, {"-"}},
        {Card::ID_RAIDERS, {{RANK, 2}}, {"-2@", __("OR/AND"), "-2*"}, {1}},
        {Card::ID_RAIDERS, {{RESOURCES, 2}, {FOOD, 0}}, {"-2*"}},
        {Card::ID_RAIDERS, {{RESOURCES, 1}, {FOOD, 1}}, {"-1*", "-1@"}},
        {Card::ID_RAIDERS, {{RESOURCES, 0}, {FOOD, 0}}, {"-"}},
        {Card::ID_RATS, {{R, 4}}, {"-4@"}},
        {Card::ID_RATS, {{R, 0}}, {"-"}},
        {Card::ID_REBELLION, {{R, 2}}, {"-2g"}},
        {Card::ID_REBELLION, {{R, 0}}, {"-"}},
        {Card::ID_REIGN_OF_TERROR, {{R, -1}}, {"open"}, {1}},
        {Card::ID_SCIENTIFIC_BREAKTHROUGH, {{R, 7}}, {"+7$"}},
        {Card::ID_UNCERTAIN_BORDERS, {{RANK, -1}}, {"- _"}},
        {Card::ID_CIVIL_UNREST, {}, {"-"}},
        {Card::ID_CIVIL_UNREST, {{R, 4}}, {"-4#"}},
        {Card::ID_COLD_WAR, {{RANK, 1}}, {"+6$"}},
        {Card::ID_CRIME_WAVE, {{RANK, 1}}, {"-h", "-3#"}},
        {Card::ID_ECONOMIC_PROGRESS, {{RESOURCES, 0}, {FOOD, -1}}, {"+0*", "-1@"}},
        {Card::ID_ECONOMIC_PROGRESS, {{RESOURCES, 2}, {FOOD, 0}, {CULTURE, 4}}, {"+2*", "+0@", "-4#"}},
        {Card::ID_EMIGRATION, {{R, 0}}, {"-"}},
        {Card::ID_EMIGRATION, {{R, 2}}, {"-2}"}},
        {Card::ID_EMIGRATION, {{R, -1}}, {"open"}, {1}},
        {Card::ID_ICONOCLASM,
         {{R, id(Card::ID_LEADER_EXPLORER)}},
         {withCard("leader", Card::ID_LEADER_EXPLORER)}},
        {Card::ID_ICONOCLASM, {{R, 0}}, {__("NOTHING_HAPPENED")}},
        {Card::ID_ICONOCLASM, {}, {"-"}},
        {Card::ID_INDEPENDENCE_DECLARATION, {}, {__("NOT_DECIDED_YET")}, {1}},
        {Card::ID_INDEPENDENCE_DECLARATION, {{R, 0}}, {__("NO_COLONIES_TO_SACRIFICE")}},
        {Card::ID_INDEPENDENCE_DECLARATION, {{R, colony.getId()}}, {colony.getName()}},
        {Card::ID_INTERNATIONAL_AGREEMENT, {}, {__("NOT_DECIDED_YET")}, {1}},
        {Card::ID_INTERNATIONAL_AGREEMENT, {{R, 0}}, {__("AGREEMENT_REJECTED")}},
        {Card::ID_INTERNATIONAL_AGREEMENT, {{R, 1}}, {__("AGREEMENT_ACCEPTED")}},
        {Card::ID_NATIONAL_PRIDE, {{R, 5}}, {"+5#"}},
        {Card::ID_POPULARIZATION_OF_SCIENCE, {{R, 6}}, {"+6#"}},
        {Card::ID_RAVAGES_OF_TIME, {}, {__("NOT_DECIDED_YET")}, {1}},
        {Card::ID_RAVAGES_OF_TIME, {{R, 0}}, {__("NO_WONDER_TO_OBSOLETE")}},
        {Card::ID_RAVAGES_OF_TIME, {{R, id(Card::ID_PYRAMIDS)}}, {withCard("wonder", Card::ID_PYRAMIDS)}},
        {Card::ID_REFUGEES, {{RANK, 1}}, {"+~", "+3#"}},
        {Card::ID_REFUGEES, {{RANK, -1}, {R, 0}}, {"-~", "-3#"}},
        {Card::ID_TERRORISM, {{RANK, 1}, {R, -1}, {CULTURE, 7}}, {"7#"}},
        {Card::ID_TERRORISM, {{R, -1}}, {__("NO_URBAN_WORKER")}},
        {Card::ID_TERRORISM, {}, {"open"}, {0}},
        {Card::ID_IMPACT_OF_WONDERS, {{R, 12}}, {"+12#"}},
        {Card::ID_IMPACT_OF_AGRICULTURE, {}, {"-"}},
    };
    for (const auto& [cardId, results, lines, asked] : cases) {
        const auto event = PendingAction::create(TestMatch::card(cardId), PendingAction::EVENT_CLOSED, "");
        // The results are stored under seat 1, the same seat that describeEffect() is asked about
        // below.
        event->setResult({{1, results}});
        event->setPlayersVector(asked);
        const EventEffect effect = describeEffect(*event, 1);
        EXPECT_EQ(spell(effect), lines) << "event " << cardId;
        // The stage fails a picture that is missing.
        addEffect(*screen, effect, {}, 120);
        // Without anybody asked, the second check would describe the same state as the first.
        if (asked.empty())
            continue;
        // The results stay as they are and only the question disappears.
        // ID_DEVELOPMENT_OF_MARKETS, for one, offered "+2@" or "+2*" while seat 1 was asked; now
        // it has to read "-", since no answer can come any more.
        event->setPlayersVector({});
        EXPECT_EQ(spell(describeEffect(*event, 1)), Lines{"-"}) << "whoever was asked has left, " << cardId;
    }

    const auto foray =
        PendingAction::create(TestMatch::card(Card::ID_FORAY), PendingAction::EVENT_CHOOSING, "");
    // Seat 0 is still asked, so the event is not over. The line of seat 1 must nevertheless not
    // look open, because that seat has left without a choice.
    foray->addPlayerToVector(0);
    match.player(1)->leaveMatch();
    EXPECT_EQ(spell(describeEffect(*foray, 1)), Lines{"-"}) << "only the other one still has to choose";
}

} // namespace
} // namespace zelvane::civ
