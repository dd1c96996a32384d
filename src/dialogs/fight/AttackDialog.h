// Two civilizations face each other in an aggression or a war, from the declaration to the outcome.
#pragma once

#include "dialogs/fight/Fight.h"
#include "dialogs/fight/StrengthTable.h"
#include "dialogs/kit/PanelDialog.h"

#include <functional>
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace zelvane::civ {

class Civilization;
class HandSprite;
class LootDrawer;

/// The attacker stands on the left, the defender on the right, each above the parts of the strength. Whoever
/// is to act adds units and defence cards to the own side. Nothing here changes the match: when the dialog
/// has gone, the answer runs if the player has confirmed, and the cancel callback if not, or if nothing was
/// asked.
class AttackDialog : public PanelDialog {
public:
    static constexpr int TAG = 9243383;

    enum AttackType { DECLARE_WAR, WAR_DECLARED, ATTACK, DEFENCE, RESULT };
    /// What the player throws into the fight, by instance ids.
    struct Stake {
        std::map<int, int> units{};
        std::vector<int> defenceCards{};
    };
    using Answer = std::function<void(const Stake&)>;

    static AttackDialog* createForDeclareWar(DialogManager* dialogManager, Fight war, Answer answer);
    static AttackDialog* createForDeclaredWar(DialogManager* dialogManager, Fight war);
    static AttackDialog* createForAttack(DialogManager* dialogManager, Fight fight, Answer answer);
    /// It can only be looked at, with the strength that was sent.
    static AttackDialog* createForAttackUnderWay(DialogManager* dialogManager, PendingAction* attack);
    /// The defence cards are chosen in the table's hand.
    static AttackDialog* createForDefense(DialogManager* dialogManager, PendingAction* attack,
                                          HandSprite& hand, Answer answer);
    static AttackDialog* createForInfo(DialogManager* dialogManager, PendingAction* outcome);

    AttackDialog(DialogManager* dialogManager, AttackType type, Fight fight, PendingAction* action,
                 Answer answer);
    ~AttackDialog() override;
    bool init() override;
    int getDialogTag() const override { return TAG; }

    /// For a replay: which of how many actions this is.
    void showCounter(int number, int total);
    /// Slides up, and comes back with another action.
    void reload(PendingAction* other, std::function<void()> shown);
    /// Shows the strengths as they are now.
    void refreshTable();

    // For lessons
    AttackType getAttackType() const { return type; }

protected:
    void onShowStart() override;
    void onCloseStart() override;

private:
    using Side = StrengthTable::Side;
    struct Forces {
        int strength = 0;
        int sacrificed = 0;
        int defences = 0;

        int getSum() const { return strength + sacrificed + defences; }
    };

    // The figures
    Forces getForces(Side side) const;
    /// That of the side that chooses.
    Civilization& getCivilization() const;
    bool isDeclaration() const { return type == DECLARE_WAR || type == WAR_DECLARED; }
    bool isCanceled() const;
    /// Nobody's while the fight goes on, after a draw, and when it was called off.
    std::optional<Side> getWinner() const;
    /// Whether the attack or the declaration is still the decision of the person at the screen.
    static bool canStart();

    // What the player does
    /// The key of the reason, or null.
    const char* findObstacleToSacrifice() const;
    void chooseUnits();
    void chooseDefenceCards();
    void onOkTapped();
    bool givesInNeedlessly() const;
    void confirm();

    // The view (AttackDialogView.cpp)
    static Frame getFrame(AttackType type, const Fight& fight, const PendingAction* action);
    void addView();
    void addOpponents();
    void addCard();
    void addTable();
    std::string describe(Side side, StrengthTable::Row row) const;
    void addStakeButtons();
    void addButtons();
    void addLoot();
    void shiftPanel(float units);

    AttackType type;
    Fight fight;
    /// Null as long as nobody has attacked.
    engine::RefPtr<PendingAction> action;
    Answer answer;
    /// Null except in a defence.
    HandSprite* hand = nullptr;
    Stake stake;

    /// Everything on the panel but the counter.
    engine::Node* view = nullptr;
    StrengthTable* table = nullptr;
    /// Null without loot.
    LootDrawer* loot = nullptr;
};

} // namespace zelvane::civ
