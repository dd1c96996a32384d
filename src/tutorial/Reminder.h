// Leads on where no page is in front.
#pragma once

#include "engine/Node.h"

#include <string>
#include <vector>

namespace zelvane {
class DialogManager;
}

namespace zelvane::civ {

struct Page;

/// A page may ask for several things in a row, and is gone or covered after the first. These ripples then
/// mark the next one. They lie directly on the screen and take no touches.
class Reminder : public engine::Node {
public:
    static Reminder* create(const DialogManager& dialogs) { return engine::createNode<Reminder>(dialogs); }

    explicit Reminder(const DialogManager& dialogs) : dialogs(dialogs) {}
    bool init() override;

    void remindOf(const Page& asking) { page = &asking; }
    void forget() { page = nullptr; }
    /// What ripples, or null. Nothing does while the screen takes no touches.
    engine::Node* findTarget() const;

private:
    const DialogManager& dialogs;
    const Page* page = nullptr;
};

/// The first of these things in `place` that is there, and neither greyed out nor chosen already; or null.
engine::Node* findFirstOffered(const engine::Node& place, const std::vector<std::string>& names);

} // namespace zelvane::civ
