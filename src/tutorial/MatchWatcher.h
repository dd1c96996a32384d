// What the match screen tells whoever teaches it.
#pragma once

namespace zelvane::civ {

enum class Happening {
    MatchOpened,

    // About a dialog, by its tag
    DialogShown,
    /// It can still be asked.
    DialogClosing,
    /// It has gone and reported its result.
    DialogGone,

    /// With the id of the card.
    CardPlayed,
    /// By dragging it out of the row.
    CardTaken,
    WorkerBought,

    /// The person's phase is about to be handed over.
    PhaseEnding,
    /// The others have moved, and the person is on turn again.
    TurnBegun,
    /// A political phase or an answer in it has ended, and the person is on turn.
    PoliticsEnded,

    /// The table turns to another civilization.
    CityChanging,
    CityShown,

    /// A page was closed with its button; with its bookmark.
    PageRead
};

class MatchWatcher {
public:
    virtual ~MatchWatcher() = default;

    virtual void happened(Happening happening, int subject = 0) = 0;
    virtual bool mayEndPhase() const = 0;
    /// Whether the back key may close the uppermost dialog.
    virtual bool mayCloseDialog() const = 0;
};

} // namespace zelvane::civ
