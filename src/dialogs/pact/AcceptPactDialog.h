// A pact that was offered: the question to the one who is asked, or the answer for the one who asked.
#pragma once

#include "dialogs/pact/PactDialog.h"

#include <array>
#include <functional>

namespace zelvane::civ {

class Card;
class PendingAction;

/// Only the person whose answer the offer waits for gets the two buttons. Everybody else gets one, which
/// decides nothing.
class AcceptPactDialog : public PactDialog {
public:
    static constexpr int TAG = 120092;
    using Answer = std::function<void(bool isAccepted)>;

    /// For an offer that has been answered, `answer` may be empty.
    static AcceptPactDialog* create(DialogManager* dialogManager, PendingAction* offer, Answer answer) {
        return engine::createNode<AcceptPactDialog>(dialogManager, offer, std::move(answer));
    }

    AcceptPactDialog(DialogManager* dialogManager, PendingAction* offer, Answer answer);
    ~AcceptPactDialog() override;
    bool init() override;
    int getDialogTag() const override { return TAG; }

private:
    const char* getTitle() const;
    std::array<int, 2> getPartners() const;
    const Card* findPactToEnd() const;

    engine::RefPtr<PendingAction> offer;
    Answer answer;
};

} // namespace zelvane::civ
