// Who sits where in the next match on this device.
#pragma once

#include <array>
#include <string>

namespace zelvane::civ {

/// Four seats, each empty or taken by a person or a computer. They live in the settings: every change is
/// stored at once, and a new match takes its players from there. The face of a computer is its level.
class Seating {
public:
    static constexpr int SEATS = 4;
    /// In characters.
    static constexpr int LONGEST_NAME = 8;

    enum class Occupant { Person, Computer };
    /// Why no match can begin.
    enum class Lack { None, SecondPlayer, Person };

    // One seat
    static bool isTaken(int seat);
    static bool isPerson(int seat);
    /// Of a computer, the name of its level.
    static std::string getName(int seat);
    /// Of a person without a name.
    static std::string getDefaultName(int seat);
    /// Of a computer: from 1, the weakest.
    static int getLevel(int seat);
    /// The person is still called after a seat, this one or the one before a shuffle.
    static bool hasDefaultName(int seat);
    /// The one that its player will have in the match, where empty seats don't count.
    static std::string getColor(int seat);

    /// A person gets the first face that no seat has, and the name last typed there; a computer the highest
    /// level.
    static void take(int seat, Occupant occupant);
    static void showNextFace(int seat);
    static void vacate(int seat);

    // All of them
    /// Calls a person without a name after the seat, or the next number that is free.
    static void nameTheNameless();
    static int countTaken();
    static Lack findLack();
    /// What the player is told of it.
    static std::string describe(Lack lack);
    /// Deals the players anew over the seats that are taken, and tells for each seat where its player went.
    static std::array<int, SEATS> shuffle();
};

} // namespace zelvane::civ
