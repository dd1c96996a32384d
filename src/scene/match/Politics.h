// Events, colonies, aggressions, wars and pacts, as the person at the screen starts, answers and reviews
// them.
#pragma once

#include "engine/Ref.h"
#include "view/PlayerMoves.h"

#include <functional>
#include <map>
#include <vector>

namespace zelvane {
class Dialog;
}

namespace zelvane::civ {

class Brain;
class Card;
class CivGameScene;
class PendingAction;
class Player;
struct EventRequest;
struct Fight;
struct ReplayStep;

/// While an action waits for answers, the political phase travels from seat to seat. This class opens the
/// dialog that fits the action, gives the answer to the rules and ends the phase, which brings the next seat
/// on turn.
class Politics {
public:
    using Step = std::function<void()>;

    explicit Politics(CivGameScene& scene);
    ~Politics();

    // Cards of the player on turn
    /// An event or a colony was played: the oldest present event takes place.
    void resolveLastEvent(Card* played);
    /// An aggression or a war.
    void playAttackCard(Card* card, int targetSeat, PlayerMoves::Done done);
    void playPactCard(Card* card, int targetSeat, PlayerMoves::Done done);

    /// Shows what a card or an answer has changed, then ends the phase if that is allowed.
    void refreshAndEnd();

    // What the player on turn has to answer
    /// The action that waits in the world, whatever its kind. There must be one.
    void showEventDialog();
    /// The own war, which is due.
    void showAttackWarDialog();

    // Only to be looked at
    void showAction(PendingAction* action);
    /// An event, a colony or a pact. An event dialog that is open takes it over, and closes as it would have.
    void showEvent(const EventRequest& request);
    /// A war that is declared and not yet fought.
    void showWar(Card* war, int attacker, int defender, Step closed);
    /// Tells the player on turn of such a war, if there is one.
    void showWarAgainstYou(Step then);

    // The replay of what was settled in the last round (PoliticsReplay.cpp)
    void showEventsFromLastRound();
    void forgetReplay();

private:
    using TakeGoods = bool (Brain::*)(Player*, const std::map<int, int>&);

    // What all kinds of actions share
    static Brain& getRules();
    /// The one on turn.
    static Player* getPlayer();
    static PendingAction* getPendingAction();
    /// Keeps the match in the middle of a phase, so that leaving it doesn't take back what others will see.
    static void saveMatch();
    /// As soon as the last dialog of its kind has gone. `closed` runs if it goes without an answer.
    void open(Dialog* dialog, Step closed = nullptr);
    void refuse(const PlayerMoves::Done& done);

    // Aggressions and wars (PoliticsFights.cpp)
    bool declareWar(const Fight& war);
    void showPendingFight();
    void askForDefence(PendingAction* attack);
    void showOutcome(PendingAction* fight);
    void askForLoot(const PendingAction& fight);
    void askForGoods(int most, TakeGoods take);
    void askForColony();
    void askForCivics();
    void askForVictim();
    void showFight(PendingAction* fight);

    // Pacts (PoliticsPacts.cpp)
    void showPendingPact();
    void askForPact(PendingAction* offer);
    void showPactAnswer(PendingAction* offer);

    // Events and colonies
    void showPendingEvent();

    // The replay
    void showNextEventFromLastRound();
    void replayFight(PendingAction* fight, const ReplayStep& step);

    CivGameScene& scene;
    std::vector<engine::RefPtr<PendingAction>> replay;
    int replayed = 0;
};

} // namespace zelvane::civ
