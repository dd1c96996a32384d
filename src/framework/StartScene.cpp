/*
 * Builds the start menu and moves it between two states: the ring of buttons in menu1 and the play
 * modes in menu2, while a third menu with the play button stays on screen throughout. Which state
 * holds is read from the visibility of menu1 and menu2, and menuAnimating covers the time between
 * them. The chosen mode lives in PersistentData, not in a member, so toggles, play button and the
 * start of a match all go by the stored tag. Sign-in runs through AndroidHelper and comes back in
 * onAuthorizationFinish, which refreshes the paired signed-in and signed-out nodes.
 */
#include "framework/StartScene.h"

#include "engine/Director.h"
#include "engine/FrameCache.h"
#include "engine/ImageView.h"
#include "engine/Label.h"
#include "framework/AndroidHelper.h"
#include "framework/Cover.h"
#include "framework/Language.h"
#include "framework/PersistentData.h"
#include "framework/ScreenScale.h"
#include "framework/SoundManager.h"
#include "framework/Toast.h"

namespace zelvane {

using engine::MenuItem;
using engine::MenuItemSprite;
using engine::Point;
using engine::Size;
using engine::Sprite;

/// A button of the ring, in design units. One that needs a sign-in has a second, faded look.
struct StartScene::RingButtonLook {
    const char* picture;
    float scale;
    const char* icon;
    // Shift of the icon up from the button's middle, not its size: 5 lifts it by 5 units, -2
    // lowers it by 2.
    float iconHeight;
    Point place;
    bool needsSignIn;
    // A plain function pointer cannot capture anything, so the menu is passed in when the button
    // is tapped.
    void (*open)(StartScene& menu);
};

namespace {

constexpr int RINGS_Z = 0;
// Above the ring and the play modes, so that the play button stays on top of what unfolds around
// it.
constexpr int PERSISTENT_MENU_Z = 2;
constexpr int FADED_ICON_OPACITY = 120;

// The play modes grow out of the play button, a little beside the middle of the screen.
constexpr Point PLAY_PLACE{4, 3};
constexpr float CLOSED_SCALE = 0.2f;
constexpr float SCALE_TIME = 0.5f;
// The time between the starts of two neighbouring buttons. It is shorter than FOLD_TIME, so their
// movements overlap.
constexpr float FOLD_INTERVAL = 0.13f;
constexpr float FOLD_TIME = 0.22f;
constexpr float BACKGROUND_FADE_TIME = 0.6f;

/// A toggle of the play modes, in design units; the outline is measured from the upper left corner.
struct PlayModeLook {
    PlayMode mode;
    const char* picture;
    const char* toast;
    Point place;
    Polygon outline;
};

// clang-format off
const std::vector<PlayModeLook> PLAY_MODES{
    {PLAY_PASS_AND_PLAY, "push_and_play", "PASS_AND_PLAY", {-3, -128},
     {{14, 81}, {64, 10}, {121, 26}, {166, 10}, {221, 82}, {110, 115}}},
    {PLAY_ALONE, "play_computer", "TUTORIAL", {-119, -43},
     {{20, 11}, {103, 36}, {101, 90}, {132, 134}, {80, 207}, {12, 114}}},
    {PLAY_QUICK_ONLINE, "quick_game", "QUICK_ONLINE_MATCH", {-84, 104},
     {{12, 133}, {68, 43}, {176, 11}, {175, 97}, {118, 116}, {91, 157}}},
    {PLAY_WITH_INVITED, "invite_play", "INVITE_TO_PLAY", {85, 105},
     {{14, 12}, {14, 97}, {67, 114}, {98, 157}, {181, 132}, {123, 41}}},
    {PLAY_SAVED_MATCH, "continue", "CONTINUE_MATCH", {119, -45},
     {{42, 36}, {123, 10}, {126, 119}, {61, 204}, {9, 134}, {39, 96}}},
};
// clang-format on

Sprite* createFrame(const std::string& name) {
    return Sprite::createWithFrame(name + ".png");
}

/// A round button of two frames with an icon near its middle.
MenuItemSprite* createIconButton(const std::string& picture, const std::string& icon, Point iconShift,
                                 engine::MenuCallback callback) {
    auto* button = MenuItemSprite::create(createFrame(picture), createFrame(picture + "_hover"), nullptr,
                                          std::move(callback));
    Sprite* sign = createFrame(icon);
    const Size size = button->getContentSize();
    sign->setPosition(Point{size.width / 2, size.height / 2} + iconShift * getScaleRatio());
    // addRingButton finds the icon again by this tag 0.
    button->addChild(sign, 0, 0);
    return button;
}

CustomShapeMenuItemToggle* createToggle(const PlayModeLook& look, engine::MenuCallback callback) {
    const std::string normal = look.picture;
    const std::string pressed = normal + "_pressed";
    const auto createState = [&](const std::string& picture) {
        // Without a saved match there is nothing to continue.
        Sprite* disabled = look.mode == PLAY_SAVED_MATCH ? createFrame(normal + "_disabled") : nullptr;
        return MenuItemSprite::create(createFrame(picture), createFrame(pressed), disabled);
    };
    auto* toggle = CustomShapeMenuItemToggle::createWithCallback(std::move(callback),
                                                                 {createState(normal), createState(pressed)});
    const float ratio = getScaleRatio();
    const float height = toggle->getContentSize().height;
    Polygon outline;
    // Outlines count y downwards from the top, the engine upwards from the bottom. At ratio 2 and
    // a height of 400, corner {14, 81} becomes {28, 238}.
    for (const Point corner : look.outline)
        outline.push_back({corner.x * ratio, height - corner.y * ratio});
    toggle->setPolygon(std::move(outline));
    toggle->setPosition(look.place * ratio);
    toggle->setTag(look.mode);
    // At most one toggle matches the single stored tag, so the menu starts with one mode chosen or
    // none.
    toggle->setSelectedIndex(PersistentData::getLastGameTag() == look.mode ? 1 : 0);
    return toggle;
}

} // namespace

// Building the screen

bool StartScene::init() {
    if (!Scene::init())
        return false;
    SoundManager::adjustVolume();
    setKeysEnabled(true);
    // The buttons built below take their pictures by frame name, so the atlases have to be there
    // first.
    for (const char* atlas : {"start_menu.plist", "menu.plist", "scontrol.plist"})
        engine::FrameCache::get().addAtlas(atlas);

    addChild(createCover("banner.jpg"));
    addRing();
    addPlayModes();
    addPersistentMenu();
    // Until now both looks of each signed-in pair are visible. This has to follow addRing and
    // addPersistentMenu, which fill the two lists.
    refreshMenuButtons();

    // userStartedAuth stays false for this connection, so its answer plays no sound.
    if (!AndroidHelper::isAuthorized() && PersistentData::getShouldConnect())
        AndroidHelper::connect();
    return true;
}

// The table is static because each button's callback keeps a reference to its entry long after
// this method has returned. Three of the five entries need a sign-in and get two buttons in the
// same place, which makes eight in the ring.
void StartScene::addRing() {
    // clang-format off
    static const RingButtonLook looks[] = {
        {"button_menu_big", 1, "start_ico_my_games", -2, {-102, 147}, true,
         [](StartScene&) { AndroidHelper::showMyGames(); }},
        {"button_menu", 1.04f, "start_ico_achievements", 5, {127, 110}, true,
         [](StartScene&) { AndroidHelper::showAchievements(); }},
        {"button_menu_big", 0.95f, "start_ico_leaderboard", 3, {155, -75}, true,
         [](StartScene& menu) { menu.showLeaderboards(); }},
        {"button_menu", 1, "start_ico_settings", 3, {-27, -160}, false,
         [](StartScene& menu) { menu.showSettings(); }},
        {"button_menu", 1, "start_ico_help", 4, {-162, -22}, false,
         [](StartScene& menu) { menu.showHelp(); }},
    };
    // clang-format on

    menu1Background = Sprite::create("bg1.png");
    menu1Background->setPosition(getVisibleCenter());
    addChild(menu1Background);

    menu1 = engine::Menu::create();
    menu1->setPosition(getVisibleCenter());
    for (const RingButtonLook& look : looks) {
        MenuItem* button = addRingButton(look, true);
        if (look.needsSignIn) {
            shownSignedIn.push_back(button);
            shownSignedOut.push_back(addRingButton(look, false));
        }
    }
    addChild(menu1, RINGS_Z);
}

MenuItem* StartScene::addRingButton(const RingButtonLook& look, bool signedInLook) {
    const std::string icon = look.icon;
    MenuItem* button =
        createIconButton(look.picture, signedInLook ? icon : icon + "_disabled", {0, look.iconHeight},
                         [this, &look](engine::Node*) { menuRingCallback(look); });
    if (!signedInLook)
        button->getChildByTag(0)->setOpacity(FADED_ICON_OPACITY);
    button->setScale(look.scale);
    const Point place = look.place * getScaleRatio();
    button->setPosition(place);
    ring.push_back({button, place});
    menu1->addChild(button);
    return button;
}

void StartScene::addPlayModes() {
    circle = Sprite::create("circle.png");
    circle->setPosition(getVisibleCenter() + Point{4, 4});
    circle->setScale(CLOSED_SCALE);
    circle->setVisible(false);
    addChild(circle);

    std::vector<MenuItem*> items;
    for (const PlayModeLook& look : PLAY_MODES) {
        auto* toggle = createToggle(look, [this](engine::Node* sender) {
            menuPressedCallback(static_cast<CustomShapeMenuItemToggle*>(sender));
        });
        if (look.mode == PLAY_SAVED_MATCH)
            toggle->setEnabled(PersistentData::hasSavedGame());
        modeToggles.push_back(toggle);
        items.push_back(toggle);
    }
    menu2 = CustomShapeMenu::create(items);
    // Anchored at its origin, the menu scales about the play button and not about a middle of its
    // own.
    menu2->setAnchor(0, 0);
    menu2->setPosition(getVisibleCenter() + PLAY_PLACE * getScaleRatio());
    menu2->setScale(CLOSED_SCALE);
    menu2->setVisible(false);
    addChild(menu2, RINGS_Z);
}

void StartScene::addPersistentMenu() {
    const float ratio = getScaleRatio();
    const Size screen = getRealVisibleSize();

    MenuItem* facebookButton =
        createIconButton("button_menu_small_blue", "start_ico_fb", {-1, 5}, [](engine::Node*) {
            SoundManager::playClick();
            AndroidHelper::openFacebook();
        });
    facebookButton->setPosition(Point{-250, -172} * ratio);

    MenuItem* rateButton =
        createIconButton("button_menu_small_yellow", "start_ico_rate", {-1, 4}, [](engine::Node*) {
            SoundManager::playClick();
            AndroidHelper::rateApp();
        });
    // Positions in this menu count from the middle of the screen, so half the width less 115 units
    // lies 115 units from the right edge. On 852 x 537 points at ratio 1 the button stands at
    // {311, 48.5}.
    rateButton->setPosition(screen.width / 2 - 115 * ratio, screen.height / 2 - 220 * ratio);

    playButton = CustomShapeMenuItemSprite::create(createFrame("start_play"), createFrame("start_play_hover"),
                                                   createFrame("play_disabled"),
                                                   [this](engine::Node*) { menuPlayCallback(); });
    playButton->setPosition(PLAY_PLACE * ratio);

    MenuItem* signInButton = createSignInButton();
    signInButton->setPosition(screen.width / 2 - 130 * ratio, -screen.height / 2 + 60 * ratio);

    engine::Menu* menu = engine::Menu::create({facebookButton, rateButton, playButton, signInButton});
    menu->setPosition(getVisibleCenter());
    addChild(menu, PERSISTENT_MENU_Z);
}

MenuItem* StartScene::createSignInButton() {
    const float ratio = getScaleRatio();
    MenuItem* button = MenuItemSprite::create(Sprite::create("civ/button_red_rect.png"),
                                              Sprite::create("civ/button_red_rect_hover.png"), nullptr,
                                              [this](engine::Node*) { menuSigninInOutCallback(); });
    const Size size = button->getContentSize();
    Sprite* icon = Sprite::create("civ/ico_google_plus.png");
    icon->setPosition(54 * ratio, size.height / 2 + 7.5f * ratio);
    button->addChild(icon);

    const auto addCaption = [&](const char* text) {
        auto* caption = engine::Label::create(__(text), "civ/cardText.fnt", engine::TextAlignment::Center);
        caption->setPosition(size.width / 2 + 14 * ratio, size.height / 2 + 8);
        button->addChild(caption, 1);
        return caption;
    };
    // Both captions share one place; refreshMenuButtons shows the one that fits, while the
    // button's callback checks the sign-in state anew.
    shownSignedOut.push_back(addCaption("SIGN_IN"));
    shownSignedIn.push_back(addCaption("SIGN_OUT"));
    return button;
}

// Between ring and play modes

void StartScene::openPlayModes() {
    // Until this is cleared, the play button does not open the modes again and the back key closes
    // nothing but dialogs.
    menuAnimating = true;
    SoundManager::playHideMenuStep1();
    menu1Background->runAction(engine::fadeOut(BACKGROUND_FADE_TIME));
    // The play modes grow only in the callback of the fold, when the middle is free. With eight
    // buttons the fold takes 8 * 0.13 + 0.22 = 1.26 seconds, the growth another 0.5.
    moveRing(false, [this] {
        menu1->setVisible(false);
        menu1Background->setVisible(false);
        SoundManager::playHideMenuStep2();
        circle->setVisible(true);
        menu2->setVisible(true);
        scalePlayModes(1, [this] {
            // From here on play starts the chosen mode, so it needs one; while the ring is shown
            // it only opens the modes.
            playButton->setEnabled(PersistentData::getLastGameTag() != PLAY_NOTHING);
            menuAnimating = false;
        });
    });
}

// The reverse of openPlayModes: the play modes shrink and vanish before the ring, still folded in
// the middle, is shown again and spreads.
void StartScene::closePlayModes() {
    menuAnimating = true;
    SoundManager::playHideMenuStep2();
    scalePlayModes(CLOSED_SCALE, [this] {
        // A mode that is let go out of sight would still be switched, and take the play button along.
        engine::Director::get().getInput().cancelTouchWithin(*menu2);
        // With the ring back, play opens the modes whether or not one is chosen.
        playButton->setEnabled(true);
        circle->setVisible(false);
        menu2->setVisible(false);
        menu1Background->setVisible(true);
        menu1->setVisible(true);
        SoundManager::playHideMenuStep1();
        menu1Background->runAction(
            engine::sequence(engine::delay(0.2f), engine::fadeIn(BACKGROUND_FADE_TIME)));
        moveRing(true, [this] { menuAnimating = false; });
    });
}

/// One button after the other; the step of the last one ends the movement.
void StartScene::moveRing(bool open, std::function<void()> finished) {
    float start = 0;
    // Buttons hidden by the sign-in state take their turn in the delays too, so the whole movement
    // lasts equally long either way.
    for (const RingButton& button : ring) {
        start += FOLD_INTERVAL;
        // The origin of menu1 is the middle of the visible screen, where the buttons fold
        // together.
        auto steps = engine::actionList(engine::delay(start),
                                        engine::moveTo(FOLD_TIME, open ? button.place : Point{}));
        // Compares addresses, which works only because the loop goes by reference. Just one button
        // matches, so finished is moved from once.
        if (&button == &ring.back())
            steps.push_back(engine::call(std::move(finished)));
        button.item->runAction(engine::sequence(std::move(steps)));
    }
}

void StartScene::scalePlayModes(float scale, std::function<void()> finished) {
    menu2->runAction(engine::sequence(engine::scaleTo(SCALE_TIME, scale), engine::call(std::move(finished))));
    circle->runAction(engine::scaleTo(SCALE_TIME, scale));
}

// Taps and keys

void StartScene::menuRingCallback(const RingButtonLook& look) {
    if (!menu1->isVisible())
        return;
    if (look.needsSignIn && !AndroidHelper::isAuthorized()) {
        SoundManager::playClickDisabled();
        showPleaseLoginToast();
        return;
    }
    SoundManager::playClick();
    look.open(*this);
}

/// At most one mode is chosen; tapping it again leaves none. The toggle has changed its state already.
void StartScene::menuPressedCallback(CustomShapeMenuItemToggle* toggle) {
    SoundManager::playSwitch();
    const bool isChosen = toggle->getSelectedIndex() == 1;
    playButton->setEnabled(isChosen);
    // Stored at once, since menuPlayCallback and the next start of the menu read the choice from
    // there.
    PersistentData::setLastGameTag(isChosen ? toggle->getTag() : PLAY_NOTHING);
    // Letting go of the chosen mode leaves no other to clear and nothing to announce.
    if (!isChosen)
        return;
    for (CustomShapeMenuItemToggle* other : modeToggles) {
        if (other != toggle)
            other->setSelectedIndex(0);
    }
    for (const PlayModeLook& look : PLAY_MODES) {
        if (look.mode == toggle->getTag())
            getToast()->showWithText(__(look.toast));
    }
}

// One button with two jobs: with the ring shown it opens the play modes, otherwise it starts the
// stored one. PLAY_NOTHING matches no case, so nothing starts.
void StartScene::menuPlayCallback() {
    SoundManager::playClickButton();
    if (menu1->isVisible()) {
        if (!menuAnimating)
            openPlayModes();
        return;
    }
    switch (PersistentData::getLastGameTag()) {
    case PLAY_ALONE:
        startSinglePlayer();
        break;
    case PLAY_WITH_INVITED:
        // While an answer of the activity is awaited, a further request to it is dropped; the
        // cases without this check do not wait.
        if (isWaitingForActivity())
            break;
        if (AndroidHelper::isAuthorized())
            AndroidHelper::selectPlayers();
        else
            showPleaseLoginToast();
        break;
    case PLAY_QUICK_ONLINE:
        if (!isWaitingForActivity())
            startQuickOnlineGame();
        break;
    case PLAY_SAVED_MATCH:
        // The stored tag can still name the saved match after that match is gone, so the choice
        // alone is not enough.
        if (PersistentData::hasSavedGame())
            continueGame();
        else
            getToast()->showWithText(__("PLEASE_CHOOSE_PLAY_OPTION"), ToastType::Error);
        break;
    case PLAY_PASS_AND_PLAY:
        startPassAndPlay();
        break;
    }
}

void StartScene::onKeyReleased(engine::Key key) {
    // The order matters: an open dialog gets the key first, even while the menus move, and when
    // hideLastDialog has used it up nothing else happens. Only then does a running movement hold
    // the key back.
    if (key != engine::Key::Back || getDialogManager()->hideLastDialog() || menuAnimating)
        return;
    if (menu2->isVisible())
        closePlayModes();
    else
        exitGame();
}

// Signing in

void StartScene::menuSigninInOutCallback() {
    if (isWaitingForActivity())
        return;
    // Signing out refreshes the menu right here, while a sign-in does so only when
    // onAuthorizationFinish brings the answer.
    if (AndroidHelper::isAuthorized()) {
        AndroidHelper::signOut();
        refreshMenuButtons();
        SoundManager::playSignOut();
    } else {
        SoundManager::playClick();
        AndroidHelper::signIn();
    }
    userStartedAuth = true;
}

void StartScene::onAuthorizationFinish(bool success) {
    // Reads the flag and clears it in one step, so that a later answer nobody asked for stays
    // silent.
    if (std::exchange(userStartedAuth, false)) {
        if (success)
            SoundManager::playSignIn();
        else
            SoundManager::playSignOut();
    }
    if (!success)
        getToast()->showWithText(__("SIGN_OUT_FAILED"), ToastType::Error);
    // Hiding the sign also ends isWaitingForActivity, which would otherwise keep blocking sign-in
    // and online play.
    if (engine::Node* loading = getLoading())
        loading->setVisible(false);
    refreshMenuButtons();
}

void StartScene::refreshMenuButtons() {
    const bool signedIn = AndroidHelper::isAuthorized();
    // A node that depends on the sign-in belongs in one of these two lists; in neither, it would
    // keep its visibility for good.
    for (engine::Node* node : shownSignedIn)
        node->setVisible(signedIn);
    for (engine::Node* node : shownSignedOut)
        node->setVisible(!signedIn);
}

bool StartScene::isWaitingForActivity() {
    const engine::Node* loading = getLoading();
    return loading && loading->isVisible();
}

void StartScene::showPleaseLoginToast() {
    auto* icon = engine::ImageView::create("games_white.png");
    icon->setScale(0.56f);
    // The blanks give the icon room.
    getToast()->showWithText("    " + __("SIGN_IN_TO_GOOGLE_PLAY_GAMES"), ToastType::Info, icon);
}

StartScene* getRealStartScene() {
    return getRunningLayer<StartScene>(SceneTag::START_MENU);
}

} // namespace zelvane
