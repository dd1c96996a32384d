// Leads through a mission.
#pragma once

#include "engine/Ref.h"
#include "tutorial/Course.h"

#include <functional>
#include <optional>
#include <set>

namespace engine {
class Node;
}

namespace zelvane {
class Scene;
}

namespace zelvane::civ {

class HandSprite;
class MatchFlow;
class Reminder;

/// Looks up everything that happens in the script of the mission, and follows the row it finds. At most one
/// page is shown and at most one step is waiting; while the pause menu is open, that step waits on. In a free
/// match and after the end of a mission it does nothing.
class Lessons : public MatchWatcher {
public:
    Lessons(Scene& screen, MatchFlow& flow, HandSprite& hand, std::function<void()> winMission);

    void happened(Happening happening, int subject = 0) override;
    bool mayEndPhase() const override;
    bool mayCloseDialog() const override;

private:
    enum ActionTag { WAITING = 1 };

    DialogManager& getDialogs() const;
    void reportWhenGone(int dialogTag);

    void follow(const Step& step);
    void stopWaiting();
    void carryOut(const Step& step);

    void showPage(const Page& page);
    void closePage();
    void onButtonTapped(const Page& page);
    void win();

    Scene& screen;
    MatchFlow& flow;
    HandSprite& hand;
    std::function<void()> winMission;
    /// Null when there is nothing, or nothing more, to teach.
    const Course* course;
    std::set<int> bookmarksSeen;

    /// The steps that wait run on it. A child of the screen.
    engine::Node* clock;
    std::optional<Step> heldByPause;
    /// A child of the screen; null in a free match.
    Reminder* reminder;
};

} // namespace zelvane::civ
