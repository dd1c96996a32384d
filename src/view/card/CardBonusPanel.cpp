/*
 * Turns the stats of a card into signs along its lower edge. Both panels walk the same table, so
 * its order is the order on the card; they look up each value, collect nodes and leave placing and
 * shrinking to CardFace::addSpread. The small panel falls back to an icon or a word when no sign
 * came out. The text functions share one way of joining a figure to its icon.
 */
#include "view/card/CardBonusPanel.h"

#include "framework/Language.h"
#include "view/kit/TextStat.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace zelvane::civ {

namespace {

struct PrintedBonus {
    int stat;
    const char* picture;
    /// Shown as often as the figure says, in place of a number.
    bool repeated;
    /// On small cards, where all signs have about the same size.
    float smallScale;
};

/// From left to right.
constexpr PrintedBonus BONUSES[] = {
    {Stat::CIVIL_ACTIONS_BONUS, "civ/civil_action.png", true, 0.5f},
    {Stat::POPULATION_BONUS, "civ/citizen.png", true, 0.42f},
    {Stat::CULTURE, "civ/culture.png", false, 0.5f},
    {Stat::ATTACK, "civ/attack.png", false, 0.58f},
    {Stat::SCIENCE, "civ/science.png", false, 0.48f},
    {Stat::NAVIGATION, "civ/navigation.png", false, 0.48f},
    {Stat::HAPPY, "civ/happy.png", true, 0.48f},
    {Stat::UNHAPPY_BONUS, "civ/unhappy.png", true, 0.48f},
    {Stat::STORAGE_BONUS, "civ/storage.png", true, 0.7f},
    {Stat::MILITARY_ACTIONS_BONUS, "civ/military_action.png", true, 0.5f},
};

/// Small cards whose gain stands only in their text.
constexpr std::pair<int, int> GAINS[] = {
    {Card::ID_LEADER_TEACHER, Stat::SCIENCE},
    {Card::ID_MASONRY, Stat::RESOURCE},
    {Card::ID_ARCHITECTURE, Stat::RESOURCE},
    {Card::ID_ENGINEERING, Stat::RESOURCE},
};

} // namespace

std::string getFigureWithIcon(int value, int stat) {
    // The marker for an unknown value is tested first, or it would be printed as a number. A 3
    // becomes "3", a blank and the icon's character.
    const std::string figure = value == Stat::UNKNOWN_VALUE ? "?" : std::to_string(value);
    return figure + " " + TextStat::getCharByType(stat);
}

void addLargeBonusPanel(CardFace& face, const Card& card, float y) {
    constexpr float LEFT = 24, RIGHT = 652;
    constexpr float ROW_STEP = 0.75f;
    std::vector<engine::Node*> nodes;
    for (const PrintedBonus& bonus : BONUSES) {
        const int value = card.getBonuses().getStatValue(bonus.stat);
        // A row needs at least one picture, so a repeated stat below zero is left out, while a
        // plain figure below zero is printed. A 2 gives two pictures that together are 1.75 widths
        // long.
        if (bonus.repeated && value > 0)
            nodes.push_back(CardFace::createRow(bonus.picture, value, ROW_STEP));
        else if (!bonus.repeated && value != 0)
            nodes.push_back(
                engine::Label::create(getFigureWithIcon(value, bonus.stat), TextStat::NUMBER_FONT));
    }
    face.addSpread(nodes, LEFT, RIGHT, y);
}

void addSmallBonusPanel(CardFace& face, const Card& card) {
    constexpr float LEFT = 18, RIGHT = 190, MIDDLE = 51;
    constexpr float ROW_STEP = 0.62f;
    std::vector<engine::Node*> nodes;
    for (const PrintedBonus& bonus : BONUSES) {
        const int value = card.getBonuses().getStatValue(bonus.stat);
        if (value == 0 || (bonus.repeated && value < 0))
            continue;
        // A plain figure passes as a row of one. The small scale goes into the row itself, so
        // addSpread measures the finished size.
        nodes.push_back(
            CardFace::createRow(bonus.picture, bonus.repeated ? value : 1, ROW_STEP, bonus.smallScale));
    }
    if (!nodes.empty()) {
        face.addSpread(nodes, LEFT, RIGHT, MIDDLE);
        return;
    }
    // Reached only when no sign was made. 104 is the middle between the edges, (18 + 190) / 2.
    const auto gain = std::ranges::find(GAINS, card.getCardId(), &std::pair<int, int>::first);
    if (gain != std::end(GAINS))
        face.addNumber(TextStat::getCharByType(gain->second), {104, MIDDLE}, 0.7f);
    else
        face.addText(__("SPECIAL"), {104, MIDDLE}, 0.8f);
}

std::string getOneTimeBonus(const Card& colony) {
    std::string text;
    for (const Stat stat : colony.getTmpBonuses().getStats()) {
        if (stat.getId() == Stat::FREE_WORKER) {
            // Two workers add the icon twice, without a plus; zero adds nothing.
            for (int worker = 0; worker < stat.getValue(); ++worker)
                text += TextStat::getReplacements().at("[content_worker]");
        } else {
            text.append("+").append(getFigureWithIcon(stat.getValue(), stat.getId()));
        }
    }
    return text;
}

} // namespace zelvane::civ
