// The stage with a mission on it, and a pupil who does what the lessons say.
#pragma once

#include "stage/MatchStage.h"

namespace zelvane::civ {

class HelpDialog;
struct Page;

/// The pupil only touches the screen: the button of a page or what ripples, and in the game's own
/// questions the plain answer.
class MissionStage : public MatchStage {
protected:
    void startMission(int mission);
    /// Null when no page is in front.
    const Page* getPage() const;
    /// The key of the page's first text, by which tests know it; empty without a page.
    std::string getPageKey() const;

    /// Does one thing, and waits for the screen.
    void takeStep();
    void learnWhile(const std::function<bool()>& goesOn);
    /// Up to the page with this key.
    void learnUntil(const std::string& pageKey);
    void learnUntilWon();
    bool hasWon() const;

    /// Before the pupil follows a page.
    virtual void onPage(const Page&) {}

private:
    void follow(const HelpDialog& lesson);
    void dragFromHand(const engine::Node& card, int cardId);
    void answer(Dialog& dialog);
    void chooseFromHand();
    /// Taps the first of them that the uppermost dialog shows; false if there is none.
    bool tapAny(const std::vector<std::string>& names);
};

} // namespace zelvane::civ
