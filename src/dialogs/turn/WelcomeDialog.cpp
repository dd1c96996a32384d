/*
 * Greets the active player and shows the starting city with the civil actions of the first round.
 * The constructor puts the date into the title; init then adds the greeting, a column for each
 * entry of the technology table, the government and the free worker beside them, and the line
 * about the first round. OK goes through confirm, while other ways of closing do not.
 */
#include "dialogs/turn/WelcomeDialog.h"

#include "framework/Language.h"
#include "game/component/CardConstants.h"
#include "game/component/Stat.h"
#include "game/GameClient.h"
#include "game/journal/Journal.h"
#include "game/Match.h"
#include "view/kit/Backdrops.h"
#include "view/kit/Buttons.h"
#include "view/kit/Calendar.h"
#include "view/kit/TextStat.h"
#include "view/pictures/BuildingIconFactory.h"
#include "view/pictures/PlayerAvatar.h"

namespace zelvane::civ {

namespace {

// Repeated once for each action in the text about the first round.
constexpr char CIVIL_ACTION_SIGN = '^';

constexpr Place AVATAR{.at = {-190, 132}, .scale = 0.8f};
constexpr Place GREETING{.at = {-112, 152}, .scale = 1.15f, .anchor = Anchor::LEFT};
constexpr Place EXPLANATION{.at = {-112, 114}, .scale = 0.9f, .anchor = Anchor::LEFT, .color = Palette::GOLD};
constexpr float GREETING_WIDTH = 400;
constexpr Place UPPER_LINE{.at = {0, 68}};
constexpr Place LOWER_LINE{.at = {0, -122}};
constexpr float LINE_LENGTH = 2.1f;
constexpr Place FIRST_ROUND{.at = {0, -150}, .scale = 0.9f};
constexpr float FIRST_ROUND_WIDTH = 580;
constexpr Place OK_BUTTON{.at = {0, -220}, .scale = 0.8f};

// The columns of the technologies
constexpr Place ICON{.at = {0, 18}};
// The middle of the row of workers, which spreads to both sides from here.
constexpr Place WORKERS{.at = {0, -52}};
constexpr float WORKER_STEP = 23;
constexpr Place YIELD{.at = {0, -98}};

// Beside them
constexpr Place DIVIDER{.at = {128, -27}};
constexpr float DIVIDER_LENGTH = 0.62f;
constexpr Place GOVERNMENT{.at = {205, 18}, .scale = 0.72f};
constexpr Place FREE_WORKER{.at = {205, -58}};

// One column of the starting city. The table holds fixed values and is not read from the match, so
// it has to be changed by hand if the starting position changes.
struct StartingTechnology {
    // From the middle of the panel. The columns are 98 apart and have to stay left of the divider
    // at 128.
    float x;
    int cardId;
    const char* workerFrame;
    // Serves as the number of workers drawn and as the yield written below them.
    int workers;
    // Stands before the yield, and is empty where no plus is wanted.
    const char* sign;
    int stat;
};
// Each worker yields one.
// clang-format off
constexpr StartingTechnology TECHNOLOGIES[] = {
    {-230, CardConstants::ID_BRONZE,      "worker_2.png", 2, "+", Stat::RESOURCE},
    {-132, CardConstants::ID_AGRICULTURE, "worker_1.png", 2, "+", Stat::FOOD},
    { -34, CardConstants::ID_PHILOSOPHY,  "worker_4.png", 1, "+", Stat::SCIENCE},
    {  64, CardConstants::ID_WARRIOR,     "worker_8.png", 1, "",  Stat::ATTACK},
};
// clang-format on

void addTechnology(engine::Node& column, const StartingTechnology& technology) {
    put(column, BuildingIconFactory::createIcon(technology.cardId), ICON);
    for (int worker = 0; worker < technology.workers; ++worker) {
        // Centres the workers below the icon: two stand at -11.5 and 11.5, a single one at 0.
        const float x = WORKER_STEP * (float(worker) - float(technology.workers - 1) / 2);
        put(column, engine::Sprite::createWithFrame(technology.workerFrame), WORKERS.movedBy({x, 0}));
    }
    addText(column, technology.sign + TextStat::describe(technology.workers, technology.stat), YIELD);
}

void addGreeting(engine::Node& panel, const Player& player) {
    put(panel, PlayerAvatar::create(&player), AVATAR);
    // Names and translations vary in length, so both lines are shrunk to the room beside the
    // avatar.
    shrinkToWidth(*addText(panel, __("WELCOME") + " " + TextStat::getName(player), GREETING), GREETING_WIDTH);
    shrinkToWidth(*addText(panel, __("WELCOME_BASE_STATE"), EXPLANATION), GREETING_WIDTH);
}

void addStartingCity(engine::Node& panel) {
    addLine(panel, LINE_LENGTH, UPPER_LINE);
    for (const StartingTechnology& technology : TECHNOLOGIES)
        addTechnology(*addGroup(panel, {.at = {technology.x, 0}}), technology);
    addUprightLine(panel, DIVIDER_LENGTH, DIVIDER);
    addPicture(panel, "civ/government_" + std::to_string(CardConstants::ID_DESPOTISM) + ".png", GOVERNMENT);
    addPicture(panel, "civ/content.png", FREE_WORKER);
    addLine(panel, LINE_LENGTH, LOWER_LINE);
}

/// Later seats begin some years after the first.
std::string describeDate() {
    const int year = gameClient->getMatch()->getJournal()->getLastYear();
    return __("ERA") + " " + describeEra(0) + ", " + describeYear(year);
}

/// Each seat has one action more than the one before.
std::string describeFirstRound(int seat) {
    // Seats count from 0: seat 0 gets "^" and seat 2 gets "^^^". A capital X elsewhere in the
    // translated text would be replaced as well. The round brackets matter, as braces would make a
    // string of two characters.
    return replaceAll(__("ROUND_FIRST_INFO"), "X", std::string(seat + 1, CIVIL_ACTION_SIGN));
}

} // namespace

WelcomeDialog::WelcomeDialog(DialogManager* dialogManager, std::function<void()> confirmed)
    : PanelDialog(dialogManager, {.title = describeDate(),
                                  .scale = {1.1f, 1.3f},
                                  .ribbon = Ribbon::Wide,
                                  .ribbonY = 223,
                                  .closeButton = {292, 222}}),
      confirmed(std::move(confirmed)) {}

bool WelcomeDialog::init() {
    if (!PanelDialog::init())
        return false;
    engine::Node& panel = getContent();
    addGreeting(panel, *gameClient->getActivePlayer());
    addStartingCity(panel);
    // Uses the seat of the active player, the one who is greeted above.
    shrinkToWidth(*addText(panel, describeFirstRound(gameClient->getActivePlayerPos()), FIRST_ROUND),
                  FIRST_ROUND_WIDTH);
    put(panel, createTextButton(getActivePlayerColor(), __("OK"), [this] { confirm(); }), OK_BUTTON);
    return true;
}

// The callback runs while the dialog is still open, and closing follows. Without a callback OK
// only closes.
void WelcomeDialog::confirm() {
    if (confirmed)
        confirmed();
    close();
}

} // namespace zelvane::civ
