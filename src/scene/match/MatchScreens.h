// Opens the dialogs of a match for the table and for other dialogs.
#pragma once

#include "view/Screens.h"

#include <functional>

namespace zelvane::civ {

class CivGameScene;
enum class OverviewPage;

/// The one place that knows what each dialog needs.
class MatchScreens : public Screens {
public:
    explicit MatchScreens(CivGameScene& scene) : scene(scene) {}

    DialogManager& getDialogs() override;
    void openCard(Card* card, CardOrigin origin, engine::Point from, std::function<void()> moved) override;
    void open(Panel panel, std::function<void()> closed) override;
    void showRefusal() override;
    void showSources(int statId) override;
    void showAction(PendingAction* action) override;
    void showWar(Card* war, int attacker, int defender) override;
    void showCity(int seat) override;

private:
    void openOverview(OverviewPage page, std::function<void()> closed);

    CivGameScene& scene;
};

} // namespace zelvane::civ
