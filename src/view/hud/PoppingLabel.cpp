/*
 * Animates the changes of a label's text. `show` and `count` store the wanted text and stop what
 * is running; `pop` then calls `write` at its smallest point. As the wanted text is kept apart
 * from the visible one, showing the same text again leaves a running pop alone.
 */
#include "view/hud/PoppingLabel.h"

#include "view/kit/TextStat.h"

#include <algorithm>

namespace zelvane::civ {

using namespace engine;

namespace {

constexpr float STEP_TIME = 0.15f;
constexpr float SMALLEST = 0.1f;

} // namespace

PoppingLabel* PoppingLabel::add(Node& parent, const Look& look) {
    return put(parent, createNode<PoppingLabel>(look), look.place);
}

bool PoppingLabel::init() {
    return initWithText("", TextStat::TEXT_FONT);
}

void PoppingLabel::show(const std::string& text, Motion motion) {
    if (text == wanted)
        return;
    wanted = text;
    stopAllActions();
    if (motion == Motion::AtOnce)
        write();
    else
        pop(nullptr);
}

void PoppingLabel::count(int from, int to, int step, std::function<void()> done) {
    // Clamped so that the last step lands on `to`: from 0 to 5 by 2 it pops 0, 2, 4 and 5, and
    // then comes `done`.
    const int next = step > 0 ? std::min(from + step, to) : std::max(from + step, to);
    wanted = std::to_string(from);
    stopAllActions();
    pop(from == to ? done : [=, this] { count(next, to, step, done); });
}

void PoppingLabel::pop(std::function<void()> done) {
    runAction(sequence(scaleTo(STEP_TIME, SMALLEST), call([this, done] {
                           write();
                           // `write` has just set the resting size, smaller for a long text, so it
                           // has to be read before the next line overwrites it.
                           const float rest = getScale();
                           setScale(SMALLEST);
                           runAction(sequence(scaleTo(STEP_TIME, rest * look.peak), scaleTo(STEP_TIME, rest),
                                              call(done)));
                       })));
}

void PoppingLabel::write() {
    setText(wanted);
    setScale(look.place.scale.value_or(1));
    shrinkToWidth(*this, look.width);
}

} // namespace zelvane::civ
