#include "view/map/TroubleMarks.h"

#include "framework/FrameButton.h"
#include "framework/ScreenScale.h"
#include "framework/SoundManager.h"
#include "framework/TapHandler.h"
#include "game/component/TypedCards.h"
#include "game/GameClient.h"
#include "game/player/Civilization.h"
#include "game/rules/Brain.h"
#include "view/kit/Pieces.h"
#include "view/NodeNames.h"
#include "view/Screens.h"

namespace zelvane::civ {

using engine::Point;

namespace {

constexpr struct {
    Point from;
    Point at;
    float rotation;
} GLOWING_CORNERS[] = {
    {Anchor::TOP_LEFT, {40, -50}, 0},
    {Anchor::TOP_RIGHT, {0, -50}, 90},
    {Anchor::BOTTOM_RIGHT, {0, 25}, 180},
    {Anchor::BOTTOM_LEFT, {40, 25}, -90},
};
// Where no building stands: in the mountains, and on the fields in the corner.
constexpr Point THREATS{113, -152};
constexpr Point OWN_WAR{-66, 82};
// Where the marks wait beyond the screen, from their places.
constexpr Point ABOVE_SCREEN{0, 190};
constexpr Point BELOW_SCREEN{0, -120};
constexpr float MARK_SCALE = 0.88f;
constexpr Point MARK_STEP{58, 0};
constexpr float SLIDE_SECONDS = 0.2f;

} // namespace

bool TroubleMarks::init() {
    glow = addGroup(*this);
    for (const auto& [from, at, rotation] : GLOWING_CORNERS)
        addPicture(*glow, getFullPath("map/red_bg.png"), {.at = at, .from = from, .anchor = Anchor::TOP_LEFT})
            ->setRotation(rotation);
    threats = addRowAt(onScreen(Anchor::TOP_LEFT, THREATS), ABOVE_SCREEN);
    ownWar = addRowAt(onScreen(Anchor::BOTTOM_RIGHT, OWN_WAR), BELOW_SCREEN);
    return true;
}

TroubleMarks::Row TroubleMarks::addRowAt(Point home, Point wayOut) {
    Row row{addGroup(*this, {.scale = MARK_SCALE}), home, home + scaled(wayOut), {}};
    row.node->setPosition(row.outOfSight);
    return row;
}

void TroubleMarks::refresh() {
    show(threats, findThreats());
    show(ownWar, findOwnWar());
    glow->setVisible(!threats.marks.empty());
}

std::vector<TroubleMarks::Mark> TroubleMarks::findThreats() {
    Civilization* city = gameClient->getShownCivilization();
    std::vector<Mark> marks;
    if (gameClient->getBrain()->checkRebellion(city))
        marks.push_back({Mark::Kind::Revolt});
    if (city->getMissingFood() > 0)
        marks.push_back({Mark::Kind::Hunger});
    for (const auto& [attacker, war] : city->getWars())
        marks.push_back({Mark::Kind::War, war, attacker, gameClient->getActivePlayerPos()});
    return marks;
}

std::vector<TroubleMarks::Mark> TroubleMarks::findOwnWar() {
    const Civilization& city = *gameClient->getShownCivilization();
    if (!city.hasMyWar())
        return {};
    const auto& [defender, war] = city.getMyWar();
    return {{Mark::Kind::War, war, gameClient->getActivePlayerPos(), defender}};
}

void TroubleMarks::show(Row& row, std::vector<Mark> marks) {
    if (marks == row.marks)
        return;
    const float secondsToLeave = row.marks.empty() ? 0 : SLIDE_SECONDS;
    row.marks = std::move(marks);
    row.node->stopAllActions();
    row.node->runAction(engine::sequence(engine::moveTo(secondsToLeave, row.outOfSight),
                                         engine::call([this, &row] { fill(row); }),
                                         engine::moveTo(SLIDE_SECONDS, row.home)));
}

void TroubleMarks::fill(const Row& row) {
    row.node->removeAllChildren();
    for (const Mark& mark : row.marks)
        put(*row.node, createButton(mark), {.at = MARK_STEP * float(row.node->getChildrenCount())});
}

engine::Node* TroubleMarks::createButton(const Mark& mark) {
    const auto create = [&](const std::string& icon, FrameButtonType type, const char* name) {
        FrameButton* button = FrameButton::create(icon, NO_TAG, type);
        button->setName(name);
        button->setTouchHandler(onTap([this, mark](engine::Node*) { open(mark); }));
        return button;
    };
    if (mark.kind == Mark::Kind::Revolt)
        return create("civ/revolution.png", FrameButtonType::Rebellion, NodeName::REVOLT_MARK);
    if (mark.kind == Mark::Kind::Hunger)
        return create("civ/consumption.png", FrameButtonType::Hunger, NodeName::HUNGER_MARK);
    return create("civ/war_" + std::to_string(mark.war->getCardId()) + ".png", FrameButtonType::War,
                  NodeName::WAR_MARK);
}

void TroubleMarks::open(const Mark& mark) {
    SoundManager::playClick();
    if (mark.kind == Mark::Kind::War)
        screens.showWar(mark.war, mark.attacker, mark.defender);
    else
        screens.open(mark.kind == Mark::Kind::Revolt ? Panel::Revolt : Panel::Hunger, nullptr);
}

} // namespace zelvane::civ
