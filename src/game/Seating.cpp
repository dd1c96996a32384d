/*
 * Manages who sits where before a match, working directly on the persistent data, so that a change
 * is stored at once. A face index below 0 marks an empty seat; for a computer player the face also
 * gives the name and the level. People's names are kept filled and apart from each other by
 * default names, which `take` and `nameTheNameless` hand out. `shuffle` moves the occupants among
 * the taken seats and leaves empty ones empty.
 */
#include "game/Seating.h"

#include "engine/Utf8.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "game/player/Player.h"

#include <algorithm>
#include <cstdlib>
#include <numeric>
#include <utility>
#include <vector>

namespace zelvane::civ {

namespace {

using Stored = CivPersistentData;

constexpr int NO_FACE = -1;
/// The common one, and those that only some keyboards have.
constexpr const char32_t* BLANKS = U" \u00A0\u202F\u3000";

struct StoredPlayer {
    int face;
    int type;
    std::string name;
};

StoredPlayer read(int seat) {
    return {Stored::getPlayerIndex(seat), Stored::getPlayerType(seat), Stored::getPlayerName(seat)};
}

void write(int seat, const StoredPlayer& player) {
    Stored::setPlayerIndex(seat, player.face);
    Stored::setPlayerType(seat, player.type);
    Stored::setPlayerName(seat, player.name);
}

std::vector<int> getTakenSeats() {
    std::vector<int> taken;
    for (int seat = 0; seat < Seating::SEATS; ++seat) {
        if (Seating::isTaken(seat))
            taken.push_back(seat);
    }
    return taken;
}

// Finds the lowest free index, counting computer players' faces as well: with 0, 1 and 3 in use it
// is 2.
int findUnusedFace() {
    const std::vector<int> taken = getTakenSeats();
    int face = 0;
    while (std::ranges::count(taken, face, &Stored::getPlayerIndex))
        ++face;
    return face;
}

// Computer players don't count, as their names come from their avatars.
bool isNameOfAnother(int seat, const std::string& name) {
    const auto isNamesake = [&](int other) {
        return other != seat && Seating::isPerson(other) && Stored::getPlayerName(other) == name;
    };
    return std::ranges::any_of(getTakenSeats(), isNamesake);
}

/// That of the seat, or the next that nobody has: a shuffle may have carried it to another seat.
std::string findDefaultName(int seat) {
    int number = seat;
    // This ends, because the other seats are one fewer than the default names. If seat 1 finds "2"
    // in use, it tries "3", and after the last number it goes on with "1".
    while (isNameOfAnother(seat, Seating::getDefaultName(number)))
        number = (number + 1) % Seating::SEATS;
    return Seating::getDefaultName(number);
}

/// Whether there is nothing to see of it.
bool isBlank(const std::string& name) {
    // Decoded first, because the rarer blanks take several bytes in UTF-8. An empty name is blank
    // too.
    return engine::decodeUtf8(name).find_first_not_of(BLANKS) == std::u32string::npos;
}

void nameIfNameless(int seat) {
    if (Seating::isPerson(seat) && isBlank(Stored::getPlayerName(seat)))
        Stored::setPlayerName(seat, findDefaultName(seat));
}

} // namespace

// One seat

bool Seating::isTaken(int seat) {
    return Stored::getPlayerIndex(seat) >= 0;
}

bool Seating::isPerson(int seat) {
    return isTaken(seat) && Stored::getPlayerType(seat) != GamePlayer::COMPUTER_PLAYER;
}

std::string Seating::getName(int seat) {
    if (isPerson(seat))
        return Stored::getPlayerName(seat);
    // The face serves as an index here, so the seat must be taken.
    return PersistentData::getComputerAvatars().at(Stored::getPlayerIndex(seat)).getName();
}

std::string Seating::getDefaultName(int seat) {
    return __("PLAYER_NAME") + " " + std::to_string(seat + 1);
}

int Seating::getLevel(int seat) {
    return Stored::getPlayerIndex(seat) + 1;
}

// Compares with the default names of all seats, since a shuffle can carry a name away from its own
// number.
bool Seating::hasDefaultName(int seat) {
    for (int namesake = 0; namesake < SEATS; ++namesake) {
        if (getName(seat) == getDefaultName(namesake))
            return true;
    }
    return false;
}

// Colours follow the order of the taken seats, not the seat numbers: with 0, 2 and 3 taken, seat 3
// has the colour of position 2.
std::string Seating::getColor(int seat) {
    const auto isEarlier = [seat](int other) { return other < seat; };
    return Player::getColorByPos(int(std::ranges::count_if(getTakenSeats(), isEarlier)));
}

// Type and face must be stored before the name is examined, because `getName` depends on both. A
// computer player begins with the last avatar and so at the highest level: of 3 avatars it gets
// face 2, which is level 3.
void Seating::take(int seat, Occupant occupant) {
    const bool byPerson = occupant == Occupant::Person;
    Stored::setPlayerType(seat, byPerson ? GamePlayer::LOCAL_PLAYER : GamePlayer::COMPUTER_PLAYER);
    Stored::setPlayerIndex(seat, byPerson ? findUnusedFace() : Stored::countAvatars(seat) - 1);
    // Nobody has typed such a name, and whoever has it now keeps it.
    if (hasDefaultName(seat) && isNameOfAnother(seat, getName(seat)))
        Stored::setPlayerName(seat, "");
    nameIfNameless(seat);
}

void Seating::showNextFace(int seat) {
    Stored::setPlayerIndex(seat, (Stored::getPlayerIndex(seat) + 1) % Stored::countAvatars(seat));
}

// Type and name stay stored and are there when the seat is taken again.
void Seating::vacate(int seat) {
    Stored::setPlayerIndex(seat, NO_FACE);
}

// All of them

void Seating::nameTheNameless() {
    // One seat after the other, so that a name just given is already seen as used by the next.
    std::ranges::for_each(getTakenSeats(), nameIfNameless);
}

int Seating::countTaken() {
    return int(getTakenSeats().size());
}

Seating::Lack Seating::findLack() {
    // Tested first, so a lone computer player is reported as lacking a second player, not a
    // person.
    if (countTaken() < 2)
        return Lack::SecondPlayer;
    return std::ranges::any_of(getTakenSeats(), isPerson) ? Lack::None : Lack::Person;
}

std::string Seating::describe(Lack lack) {
    return __(lack == Lack::Person ? "AT_LEAST_1_HUMAN" : "AT_LEAST_2_PLAYERS");
}

// Returns for each seat where its occupant went; an empty seat maps to itself. Everything is read
// before anything is written, as the writes would otherwise overwrite occupants that haven't moved
// yet.
std::array<int, Seating::SEATS> Seating::shuffle() {
    const std::vector<int> taken = getTakenSeats();
    std::array<StoredPlayer, SEATS> before;
    for (const int seat : taken)
        before[seat] = read(seat);

    std::array<int, SEATS> targets;
    std::iota(targets.begin(), targets.end(), 0);
    std::array<bool, SEATS> isGiven{};
    for (const int seat : taken) {
        // Draws until a seat comes up that hasn't been given away; `exchange` tests and marks it
        // in one step. As many seats are given as there are occupants, so a free one is left for
        // each.
        do
            targets[seat] = taken[lrand48() % std::ssize(taken)];
        while (std::exchange(isGiven[targets[seat]], true));
        write(targets[seat], before[seat]);
    }
    return targets;
}

} // namespace zelvane::civ
