// The seats of a match: who sits there when it begins, and what can be asked about them.
#include "game/Match.h"

#include "framework/AndroidHelper.h"
#include "framework/CivPersistentData.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "game/ai/AiPlayer.h"
#include "game/component/Stat.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Participants.h"
#include "game/player/Civilization.h"
#include "game/player/Player.h"
#include "game/world/PendingAction.h"
#include "game/world/World.h"

#include <algorithm>
#include <map>

namespace zelvane::civ {

namespace {

constexpr int STORED_SEATS = 4;
constexpr int COMPUTER_CHARACTER = 2;
constexpr const char* EMPTY_AVATAR = "avatars/empty.png";
constexpr const char* WAITING_AVATAR = "avatars/empty_waiting.png";

// An empty seat is a real player object with a civilization, which keeps its place until a
// participant takes it over.
bool isSeatEmpty(const engine::RefPtr<Player>& player) {
    return player->getStatus() == Player::STATUS_EMPTY_SEAT;
}

} // namespace

Match::Match() = default;
Match::~Match() = default;

// ---- Creation ----

engine::RefPtr<Match> Match::create(int missionId) {
    auto match = engine::RefPtr<Match>::adopt(new Match);
    match->missionId = missionId;
    if (!match->isMission())
        match->addStoredPlayers();
    else
        match->addMissionPlayers();
    // Comes after the seating, because the board is made for the number of seats.
    match->createBoard();
    return match;
}

void Match::addStoredPlayers() {
    const std::vector<GamePlayer> computers = PersistentData::getComputerAvatars();
    for (int stored = 0; stored < STORED_SEATS; ++stored) {
        const int index = CivPersistentData::getPlayerIndex(stored);
        // A negative index marks a stored place that isn't used. Seats close up over it: with
        // places 0 and 2 in use, the players get seats 0 and 1 and the ids lp_0 and lp_1.
        if (index < 0)
            continue;
        const int seat = int(players.size());
        const int type = CivPersistentData::getPlayerType(stored);
        const std::string id = "lp_" + std::to_string(seat);
        const std::string avatar = CivPersistentData::getPlayerAvatar(stored);
        if (type == Player::COMPUTER) {
            // For a computer the index points into the list of computer avatars, and one outside
            // that list throws.
            const int difficult = computers.at(index).getDifficult();
            players.push_back(AiPlayer::create(id, difficult, COMPUTER_CHARACTER, seat, avatar));
        } else {
            players.push_back(Player::create(id, type, seat, avatar));
            players.back()->setName(CivPersistentData::getPlayerName(stored));
        }
    }
}

// Uses the same test as `addStoredPlayers`, so the count equals the seats that it would create.
// Change both together.
int Match::getPlayersNrFromLocalStorage() {
    int count = 0;
    for (int stored = 0; stored < STORED_SEATS; ++stored)
        if (CivPersistentData::getPlayerIndex(stored) >= 0)
            ++count;
    return count;
}

void Match::addMissionPlayers() {
    // Here the ids run one ahead of the seats: lp_1 sits at seat 0. A seat must therefore be
    // looked up by id, not read from its digits.
    players.push_back(Player::create("lp_1", Player::LOCAL, 0, "avatars/13.png"));
    players.back()->setName(__("STUDENT"));
    players.push_back(AiPlayer::create("lp_2", 1, COMPUTER_CHARACTER, 1, "avatars/1001.png"));
    if (isMission(MISSION_NEIGHBOURS))
        players.push_back(AiPlayer::create("lp_3", 2, COMPUTER_CHARACTER, 2, "avatars/1002.png"));
}

void Match::createBoard() {
    world = World::create(getPlayersCount(), missionId);
    journal = Journal::create();
    // One entry for each seat, so the seats must be complete by now.
    lastMoveEra.assign(players.size(), 0);
}

engine::RefPtr<Match> Match::createOnline(const std::vector<std::string>& participants) {
    auto match = engine::RefPtr<Match>::adopt(new Match);
    match->addOnlinePlayers(participants);
    match->createBoard();
    Participants().describeIn(*match);
    return match;
}

void Match::addOnlinePlayers(const std::vector<std::string>& participants) {
    // Skips an id that already has a seat, since the lists below may overlap. With the own id a,
    // participants a and b, and connected players b and c, the seats become a, b, c.
    const auto seat = [this](const std::string& id, int status) {
        if (!getPlayer(id))
            players.push_back(Player::create(id, Player::ONLINE, int(players.size()), EMPTY_AVATAR, status));
    };
    seat(AndroidHelper::getMyParticipantId(), Player::STATUS_UNKNOWN);
    for (const auto& ids : {participants, AndroidHelper::getPlayersIds()})
        for (const std::string& id : ids)
            seat(id, 0);

    // Open places come last, so the known participants hold the lowest seats.
    const int openSeats = AndroidHelper::getAvailableAutoMatchSlots();
    for (int i = 0; i < openSeats; ++i)
        players.push_back(createEmptyPlayer(int(players.size())));
}

engine::RefPtr<Match> Match::createOnline(const std::string& text,
                                          const std::vector<std::string>& participants) {
    auto match = create(text);
    if (!match)
        return nullptr;
    // Participants named by this step are seated first; the own id and then the others take what
    // gaps remain.
    Participants().seatIn(*match);
    match->seatParticipant(AndroidHelper::getMyParticipantId());
    for (const std::string& id : participants)
        match->seatParticipant(id);
    return match;
}

void Match::seatParticipant(const std::string& id) {
    // Someone already seated keeps the seat, and whoever finds no gap is left out. The new player
    // object only carries id, name, avatar and status to the empty seat, hence the seat number -1.
    if (!id.empty() && !getPlayer(id) && getFirstEmptyPlayer())
        replacePlayer(Player::create(id, Player::ONLINE, -1, EMPTY_AVATAR).get(), -1);
}

void Match::initialize() {
    // A mission is made to be won from its own start.
    const bool strongerComputers =
        !isMission() && getComputerPlayersCount() > 0 && CivPersistentData::getSuperComputer();
    // Counts the computers at each level first; the loop below uses the counts up as it hands out
    // numbers.
    std::map<int, int> computersOfLevel;
    for (const auto& player : players)
        if (const auto* computer = dynamic_cast<const AiPlayer*>(player.get()))
            ++computersOfLevel[computer->getDifficult()];

    // Equal computers are told apart by a number; the first of them goes without.
    for (auto player = players.rbegin(); player != players.rend(); ++player) {
        auto* computer = dynamic_cast<AiPlayer*>(player->get());
        if (!computer)
            continue;
        if (strongerComputers)
            computer->getCivilization()->nightmareMode();
        int& number = computersOfLevel[computer->getDifficult()];
        // Going backwards gives the highest number to the last seat. Three equal computers at
        // seats 1, 2 and 3 become plain, 2 and 3: the count has dropped to 1 when the first is
        // reached, and so it gets no number.
        if (number > 1)
            computer->setName(computer->getName() + " " + std::to_string(number--));
    }

    // Seat 0 begins, so there must be at least one seat. The turn is kept as an id, which has to
    // change whenever that player's id does.
    turnOwner = players.front()->getId();
    for (int seat = 0; seat < getPlayersCount(); ++seat) {
        Civilization* civilization = getPlayer(seat)->getCivilization();
        // Reads the developers' switch, so `gameClient` must exist before this is called.
        // Otherwise the free civil actions grow with the seat: 1 for the first player, 4 for the
        // fourth.
        const bool startsComplete = gameClient->getSkipWelcomeDialog() && !isMission() && !isOnline();
        if (startsComplete)
            civilization->resetActions(0);
        else
            civilization->getStats().setFreeCivilActions(seat + 1);
    }
}

// ---- Seats ----

Player* Match::getPlayer(int seat) const {
    return players.at(seat).get();
}

Player* Match::getPlayer(const std::string& id) const {
    // An unknown id gives null, whereas a seat out of range throws in the other overload.
    const int seat = getPlayerPos(id);
    return seat < 0 ? nullptr : getPlayer(seat);
}

Player* Match::getCurrentPlayer() const {
    return getPlayer(turnOwner);
}

int Match::getPlayerPos(const std::string& id) const {
    // The first match wins, so ids must be unique among the seats.
    const auto found =
        std::ranges::find_if(players, [&](const auto& player) { return player->getId() == id; });
    return found == players.end() ? -1 : int(found - players.begin());
}

int Match::getCurrentPlayerPos() const {
    return getPlayerPos(turnOwner);
}

int Match::getLoggedPlayerPos() const {
    return getPlayerPos(AndroidHelper::getMyParticipantId());
}

bool Match::isPlayingOnThisDevice(const Player* player) const {
    // Computers count as played here whatever their own answer is; the next method leaves them
    // out.
    return player->getType() == Player::COMPUTER || player->isPlayingOnThisDevice();
}

bool Match::isPersonOnThisDevice(const Player* player) const {
    return player->getType() != Player::COMPUTER && player->isPlayingOnThisDevice();
}

int Match::getPlayersCount() const {
    return int(players.size());
}

int Match::getRemainingPlayersCount() const {
    return int(getPlayingSeats().size());
}

int Match::getLocalPlayersCount() const {
    // People who have left no longer count here, while the count of computers below includes them.
    return int(std::ranges::count_if(
        players, [](const auto& p) { return p->getType() == Player::LOCAL && p->isPlaying(); }));
}

int Match::getComputerPlayersCount() const {
    return int(
        std::ranges::count_if(players, [](const auto& p) { return p->getType() == Player::COMPUTER; }));
}

bool Match::isOnline() const {
    // Derived from the types of the seats, so a single online seat is enough, even one that still
    // waits for a participant.
    return std::ranges::any_of(players, [](const auto& p) { return p->getType() == Player::ONLINE; });
}

void Match::endPactsAndWarsOfThoseWhoLeft() {
    for (int seat = 0; seat < getPlayersCount(); ++seat) {
        if (getPlayer(seat)->isPlaying())
            continue;
        for (const auto& player : players) {
            // Cancels from both sides: if seat 1 of three has left, seats 0 and 2 cancel what they
            // have with seat 1, and seat 1 cancels everything.
            const int partner = player.get() == getPlayer(seat) ? Civilization::ALL : seat;
            player->getCivilization()->cancelAllPacts(partner);
            player->getCivilization()->cancelAllWars(partner);
        }
    }
    // Once at the end, after all the cancelling is done.
    recountCivilizations();
}

// ---- Online seats that wait for a participant ----

engine::RefPtr<Player> Match::createEmptyPlayer(int seat) {
    // The seat number in the id keeps several empty seats apart when they are looked up.
    auto player = Player::create("empty_" + std::to_string(seat), Player::ONLINE, seat, WAITING_AVATAR,
                                 Player::STATUS_EMPTY_SEAT);
    player->setName("?");
    return player;
}

int Match::getGapsNr() const {
    return int(std::ranges::count_if(players, isSeatEmpty));
}

Player* Match::getFirstEmptyPlayer() const {
    // The empty seat on turn goes first, so that whoever arrives takes over the waiting turn.
    // Otherwise the lowest empty seat is filled.
    if (Player* awaited = getCurrentPlayer(); awaited && isSeatEmpty(awaited))
        return awaited;
    const auto found = std::ranges::find_if(players, isSeatEmpty);
    return found == players.end() ? nullptr : found->get();
}

void Match::replacePlayer(const Player* player, int seat) {
    // The player object stays in its seat with its civilization and type; just the identity is
    // copied over. A negative seat means the first empty one, and without any nothing happens.
    Player* target = seat < 0 ? getFirstEmptyPlayer() : getPlayer(seat);
    if (!target)
        return;
    const std::string oldId = target->getId();
    // All references to the old id must follow, or the turn would belong to an id that no seat
    // has.
    if (turnOwner == oldId)
        turnOwner = player->getId();
    // The waiting action names its players by id as well.
    if (PendingAction* action = world->getPendingAction()) {
        if (action->getOwner() == oldId)
            action->setOwner(player->getId());
        if (action->getReceiver() == oldId)
            action->setReceiver(player->getId());
        if (action->getWinnerId() == oldId)
            action->setWinnerId(player->getId());
    }
    target->setId(player->getId());
    target->setName(player->getName());
    target->setAvatar(player->getAvatar());
    target->setStatus(player->getStatus());
}

std::string Match::getPlayersIdsConnected() const {
    std::string ids;
    // Joined in seat order without a separator, so the result can be compared but not split into
    // ids again.
    for (const auto& player : players)
        ids += player->getId();
    return ids;
}

// ---- Ranking ----

std::vector<int> Match::getPlayingSeats() const {
    std::vector<int> seats;
    for (int seat = 0; seat < int(players.size()); ++seat)
        if (players[seat]->isPlaying())
            seats.push_back(seat);
    return seats;
}

int Match::getCivilizationValue(int seat, int statId) const {
    const Civilization* civilization = getPlayer(seat)->getCivilization();
    // These three values come from the counted stats, all others from the plain ones.
    const bool isCounted = statId == Stat::ATTACK || statId == Stat::NAVIGATION || statId == Stat::HAPPY;
    return (isCounted ? civilization->getStatsCounted() : civilization->getStats()).getStatValue(statId);
}

/// On a tie the better place goes to the player on turn, then to whoever moves sooner.
int Match::getOrderedPlace(const std::vector<int>& seats, int seat, int statId) const {
    const int count = int(players.size());
    const Player* player = getCurrentPlayer();
    // If nobody is on turn or that player has left, turns are counted from the first seat still
    // playing.
    const int current = player && player->isPlaying() ? getCurrentPlayerPos() : seats.front();
    // Adding the count keeps the remainder from going negative: with four seats and seat 3 on
    // turn, seat 1 moves in (1 - 3 + 4) % 4 = 2 turns.
    const auto turnsToMove = [&](int other) { return (other - current + count) % count; };
    const int value = getCivilizationValue(seat, statId);
    // The place is one more than the number of seats ahead. With values 5, 7, 5 and seat 2 on
    // turn, seat 1 is first, seat 2 second and seat 0 third.
    return 1 + int(std::ranges::count_if(seats, [&](int other) {
               const int otherValue = getCivilizationValue(other, statId);
               return otherValue > value || (otherValue == value && turnsToMove(other) < turnsToMove(seat));
           }));
}

int Match::getCivilizationPlace(int seat, int statId) const {
    const std::vector<int> seats = getPlayingSeats();
    // All who have left share the place behind the last: 4 when three still play.
    if (!getPlayer(seat)->isPlaying())
        return int(seats.size()) + 1;
    // Attack has no shared places. Elsewhere equals share one and the next is skipped: 10, 10, 8
    // gives places 1, 1, 3.
    return statId == Stat::ATTACK ? getOrderedPlace(seats, seat, statId) : 1 + countAhead(seat, statId);
}

int Match::countAhead(int seat, int statId) const {
    const int value = getCivilizationValue(seat, statId);
    return int(std::ranges::count_if(getPlayingSeats(),
                                     [&](int other) { return getCivilizationValue(other, statId) > value; }));
}

std::vector<int> Match::getCivilizationsByPlace(int place, int statId) const {
    std::vector<int> seats;
    // May find several seats on a tie, or none: with places 1, 1, 3 nobody is second. Asking for
    // the place behind the last finds those who have left.
    for (int seat = 0; seat < getPlayersCount(); ++seat)
        if (getCivilizationPlace(seat, statId) == place)
            seats.push_back(seat);
    return seats;
}

int Match::getCivilizationPos(int place, int statId) const {
    const std::vector<int> seats = getPlayingSeats();
    const auto found =
        std::ranges::find_if(seats, [&](int seat) { return getOrderedPlace(seats, seat, statId) == place; });
    return found == seats.end() ? -1 : *found;
}

} // namespace zelvane::civ
