// A stand-in for the match screen, so that a widget or a dialog can be shown alone.
#pragma once

#include "view/MatchFlow.h"
#include "view/PlayerMoves.h"
#include "view/Screens.h"

#include <string>
#include <vector>

namespace zelvane::civ {

/// Does nothing and writes down what it was asked, with card ids: "build 5", "open card 61", "end phase".
/// Moves are answered at once, with `carriesOut`.
class RecordingTable : public PlayerMoves, public Screens, public MatchFlow {
public:
    // Keeps the pointer without owning it. The manager has to live as long as something calls
    // `getDialogs`, which dereferences it.
    explicit RecordingTable(DialogManager* dialogs) : dialogs(dialogs) {}

    // In the order of the requests. Nothing here clears it, so a test that looks at one step alone
    // has to clear it first.
    std::vector<std::string> asked;
    // Read at the moment of each move, so it must be set before the request it is meant for.
    bool carriesOut = true;
    // Only the answer of `canEndPhase`. A call of `endPhase` is written down whatever this says.
    bool mayEndPhase = true;
    bool mayUndo = true;
    PlayChoice lastChoice;
    // Starts less stops: zero when they balance, negative after a stop without a start.
    int loading = 0;

    // PlayerMoves
    void take(Card* card, Done done) override { answer("take", card, done); }
    void play(Card* card, PlayChoice choice, Done done) override;
    engine::Point getDestination(const Card*) const override { return {}; }
    // Has no `done` to call, so it is only written down.
    void finishPlaying(Card* card, PlayChoice) override { record("finish", card); }
    void build(TechCard* technology, Done done) override;
    void upgrade(TechCard* technology, Done done) override;
    void destroy(TechCard* technology, Done done) override;
    void buildStages(int stages, Done done) override;
    void addWorker(Done done) override { answer("add worker", nullptr, done); }
    void useMarshal(Done done) override { answer("use marshal", nullptr, done); }
    void cancelPact(Done done) override { answer("cancel pact", nullptr, done); }
    void exchangeGoods(Done done) override { answer("exchange goods", nullptr, done); }

    // Screens
    DialogManager& getDialogs() override { return *dialogs; }
    // The callback is dropped, so whatever a caller does after the card closes does not happen
    // here.
    void openCard(Card* card, CardOrigin, engine::Point, std::function<void()>) override {
        record("open card", card);
    }
    void open(Panel panel, std::function<void()>) override { record(describe(panel)); }
    void showRefusal() override { record("show refusal"); }
    void showSources(int statId) override { record("show sources " + std::to_string(statId)); }
    void showAction(PendingAction*) override { record("show action"); }
    void showWar(Card* war, int attacker, int defender) override;
    void showCity(int seat) override { record("show city " + std::to_string(seat)); }
    /// What `open` writes down.
    static std::string describe(Panel panel) {
        // Holds the number of the enumerator, which shifts when a panel is inserted before it.
        // Comparing with the result of this function keeps a test independent of that.
        return "open panel " + std::to_string(static_cast<int>(panel));
    }

    // MatchFlow
    void addTurnAction() override {}
    void endPhase() override { record("end phase"); }
    void resolveLastEvent(Card* event) override { record("resolve event", event); }
    // Ends in the same line "refresh" as `refreshTable`, so the record does not tell the two
    // apart.
    void refresh(std::function<void()> shown) override { refreshTable(MapEffect::None, std::move(shown)); }
    // Leaves no trace in `asked`, like `addTurnAction`.
    void forgetWarnings() override {}
    bool canEndPhase() const override { return mayEndPhase; }
    void refreshTable(MapEffect, std::function<void()> shown) override;
    void startLoading() override { ++loading; }
    void stopLoading() override { --loading; }
    bool canUndo() const override { return mayUndo; }
    void undoMove() override { record("undo move"); }
    void undoPhase() override { record("undo phase"); }
    void giveUp() override { record("give up"); }
    void exitGame() override { record("exit"); }
    void startNewGame() override { record("new game"); }
    void startNextMission() override { record("next mission"); }

private:
    // Without a card the line is the request alone.
    void record(const std::string& request, const Card* card = nullptr);
    // Records first and then calls `done`, so requests made inside the callback stand after the
    // one that caused them.
    void answer(const std::string& request, const Card* card, const Done& done);

    DialogManager* dialogs;
};

} // namespace zelvane::civ
