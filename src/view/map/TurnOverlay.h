// Tells whom an online match waits for.
#pragma once

#include "engine/Node.h"

#include <functional>
#include <string>

namespace zelvane::civ {

/// Darkens the map and shows either the seats that are still open or the participant on turn. Showing again
/// what is there already changes nothing.
class TurnOverlay : public engine::Node {
public:
    /// `closeTapped` belongs to the close button beside the participant on turn.
    static TurnOverlay* create(std::function<void()> closeTapped) {
        return engine::createNode<TurnOverlay>(std::move(closeTapped));
    }

    explicit TurnOverlay(std::function<void()> closeTapped) : closeTapped(std::move(closeTapped)) {}
    bool init() override;

    void showOpenSeats();
    void showPlayerOnTurn();
    void dismiss();
    bool isShown() const { return !subject.empty(); }

private:
    /// An empty page in the place of the present one; null when that is about the same subject.
    engine::Node* turnPage(const std::string& newSubject);

    std::function<void()> closeTapped;
    /// Tells pages apart; empty while nothing is shown.
    std::string subject;
    engine::Node* page = nullptr;
};

} // namespace zelvane::civ
