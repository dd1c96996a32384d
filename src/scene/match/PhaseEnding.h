// From the tap on the sandglass to the moment when the match has taken the phase.
#pragma once

#include <vector>

namespace zelvane::civ {

class CivGameScene;
enum class HandPurpose;

/// Asks the person on turn for what `PhaseEnd` says is still to do: a war to fight, an action to answer,
/// cards to discard. It also warns of unused actions. Whoever backs out of a question stays in the phase.
/// Computer players are asked nothing.
class PhaseEnding {
public:
    explicit PhaseEnding(CivGameScene& scene) : scene(scene) {}

    /// Whether the person at the screen may end the phase now.
    bool isAllowed() const;
    void begin();

private:
    void endForComputer();
    void warn(const char* question);
    void fulfilDuty();
    void chooseDiscards(HandPurpose purpose);
    void handOver(const std::vector<int>& discards);
    void handOverAndDraw(const std::vector<int>& discards);

    CivGameScene& scene;
};

} // namespace zelvane::civ
