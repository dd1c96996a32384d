// The end of a match.
#include "stage/EndingMatch.h"
#include "view/NodeNames.h"

#include <numeric>

namespace zelvane::civ {
namespace {

class FinaleSheets : public EndingMatch<MatchSheet> {
protected:
    static std::vector<int> getEvents(int count) {
        std::vector<int> cardIds(count);
        // Fills in consecutive ids, so it relies on the impact events being numbered without gaps:
        // a count of 5 gives the first id and the four after it.
        std::iota(cardIds.begin(), cardIds.end(), Card::ID_IMPACT_OF_AGRICULTURE);
        return cardIds;
    }
    /// The winners, and the finished summary below them.
    void portrayResult(const std::string& variant) {
        pass(0.5f);
        // The button may be gone by now if the counting is over, so it is tapped only when seen.
        if (sees(NodeName::SKIP))
            tap(NodeName::SKIP);
        pass(1.2f);
        takePicture("WinnerDialog" + variant);
        // Going back closes the winners and uncovers the summary, which is why the two pictures
        // can't change places.
        pressBack();
        waitUntilIdle();
        takePicture("EndGameSumDialog" + variant);
    }
};

TEST_F(FinaleSheets, Typical) {
    endWith({187, 214, 96}, getEvents(5), 2);
    // The waits catch the summary in motion: first with a card shown, then, after going back, in
    // the middle of counting. portrayResult afterwards cuts short what is left.
    pass(2.5f);
    takePicture("EndGameSumDialog-card");
    pressBack();
    pass(2.4f);
    takePicture("EndGameSumDialog-counting");
    portrayResult("");
}

TEST_F(FinaleSheets, Crowded) {
    endWith({388, 388, 388, 388}, getEvents(13));
    portrayResult("-crowded");
}

TEST_F(FinaleSheets, WithoutEvents) {
    endWith({120, 120}, {});
    portrayResult("-sparse");
}

TEST_F(FinaleSheets, Cancelled) {
    start({PERSON, COMPUTER, COMPUTER, COMPUTER});
    // Giving up, with only computers in the other seats, leads to the winner dialog without any
    // final scoring being set up here.
    scene().giveUp();
    waitUntilIdle();
    takePicture("WinnerDialog-cancelled");
}

} // namespace
} // namespace zelvane::civ
