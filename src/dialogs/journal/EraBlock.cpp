/*
 * Draws the stretch of the journal that leads from one era to the next: the badge of the old era,
 * an arrow, the badge of the new one and, from the second era on, a column of lost cards per
 * loser. Width and drawing go by the same layout, so the room that the caller sets aside fits what
 * is drawn.
 */
#include "dialogs/journal/EraBlock.h"

#include "dialogs/journal/EntryPieces.h"
#include "framework/Language.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "game/world/World.h"
#include "view/kit/Backdrops.h"
#include "view/pictures/Emblem.h"

#include <algorithm>

namespace zelvane::civ {

using engine::Node;
using engine::Point;

namespace {

struct Layout {
    float width;
    Place arrow;
    float arrowRotation;
    /// From the arrow.
    Point newEra;
};
// The badges stand above each other: the old era at 164 + 82 = 246, the new one at 82.
constexpr Layout DOWNWARDS{120, {.at = {0, 164}}, 0, {0, -82}};
constexpr Layout ACROSS{320, {.at = {0, 350}}, 270, {82, 0}};

constexpr Place NOTHING_LOST{.at = {0, 186}, .scale = 0.85f, .wrapAt = 340};
constexpr Place LINE{.at = {0, 212}};
constexpr float LINE_LENGTH = 0.9f;
constexpr float COLUMN_STEP = 70;
constexpr Place AVATAR{.at = {0, 252}, .scale = 0.45f};
constexpr Place FIRST_LOSS{.at = {0, 174}, .scale = 0.7f};
constexpr float LOSS_STEP = 64;
/// From the first loss to the last; more than three overlap.
constexpr float LOSSES_HEIGHT = 140;

// Eras below 1 take the narrow layout as well, so the width asked for with such an era agrees with
// the drawing, which clamps it to 1.
const Layout& getLayout(int era) {
    return era <= 1 ? DOWNWARDS : ACROSS;
}

void addEraBadge(Node& block, int era, const Place& place) {
    addPicture(block, "civ/era_" + std::to_string(era) + ".png", place);
}

std::vector<Node*> createLostEmblems(const Journal& journal, const std::string& playerId, int era) {
    std::vector<int> cardIds = journal.getPlayerAntiquePacts(playerId, era);
    // Leader and wonder go in front of the pacts, which sets the order from top to bottom.
    cardIds.insert(cardIds.begin(), {journal.getPlayerAntiqueLeader(playerId, era),
                                     journal.getPlayerAntiqueWonder(playerId, era)});
    std::vector<Node*> emblems;
    for (const int cardId : cardIds) {
        const Card* card = gameClient->getCardByCardIdDeckNr(cardId, 1);
        // Ids without a card or an emblem are skipped, so the column closes up without gaps.
        if (Node* emblem = card ? createEmblem(*card) : nullptr)
            emblems.push_back(emblem);
    }
    return emblems;
}

void addColumn(Node& column, const std::string& playerId, int era) {
    const Match& match = *gameClient->getMatch();
    addJournalAvatar(column, match.getPlayerPos(playerId), AVATAR);
    const std::vector<Node*> emblems = createLostEmblems(*match.getJournal(), playerId, era);
    // Three emblems keep the full step of 64, as 140 / 2 is more; five get 140 / 4 = 35 and
    // overlap. The inner maximum avoids a division by zero for a single emblem.
    const float step = std::min(LOSS_STEP, LOSSES_HEIGHT / std::max(float(emblems.size()) - 1, 1.0f));
    for (std::size_t index = 0; index < emblems.size(); ++index)
        put(column, emblems[index], FIRST_LOSS.movedBy({0, -step * float(index)}));
}

void addLosses(Node& block, int era) {
    const std::vector<std::string> losers =
        gameClient->getMatch()->getJournal()->getAllPlayersForAntique(era);
    if (losers.empty()) {
        addText(block, __("NOTHING_TO_DISCARD"), NOTHING_LOST);
        return;
    }
    addLine(block, LINE_LENGTH, LINE);
    for (std::size_t index = 0; index < losers.size(); ++index) {
        // Centres the columns: two losers stand at -35 and 35, three at -70, 0 and 70.
        const float x = COLUMN_STEP * (float(index) - float(losers.size() - 1) / 2);
        addColumn(*addGroup(block, {.at = {x, 0}}), losers[index], era);
    }
}

} // namespace

float getEraBlockWidth(int era) {
    return getLayout(era).width;
}

void drawEraBlock(Node& block, int era) {
    era = std::clamp(era, 1, World::ERA_OF_LAST_TURNS);
    const Layout& layout = getLayout(era);
    // The old era lies opposite the new one, at the same distance from the arrow.
    addEraBadge(block, era - 1, layout.arrow.movedBy(-layout.newEra));
    addPicture(block, "civ/arrow_help.png", layout.arrow)->setRotation(layout.arrowRotation);
    addEraBadge(block, era, layout.arrow.movedBy(layout.newEra));
    if (era > 1)
        addLosses(block, era);
}

} // namespace zelvane::civ
