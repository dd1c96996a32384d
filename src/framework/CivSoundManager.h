// The game's sounds: one line for each thing that can be heard in a match.
#pragma once

#include "framework/SoundManager.h"

namespace zelvane {

// clang-format off
/// Function that plays it, constant, file.
#define CIV_SOUNDS(SOUND) \
    SOUND(playMyTurn,                 MY_TURN,                  "sfx/my_turn.mp3") \
    SOUND(playEmpty,                  EMPTY,                    "sfx/empty.mp3") \
    SOUND(playWonderStage,            WONDER_STAGE,             "sfx/wonder_stage.mp3") \
    SOUND(playDestroyBuilding,        DESTROY_BUILDING,         "sfx/destroy_building.mp3") \
    SOUND(playBuildingMine,           BUILDING_MINE,            "sfx/building_mine.mp3") \
    SOUND(playBuildingPlanes,         BUILDING_PLANES,          "sfx/building_planes.mp3") \
    SOUND(playBuildingInfantry,       BUILDING_INFANTRY,        "sfx/building_infrantry.mp3") \
    SOUND(playBuildingCavalry,        BUILDING_CAVALRY,         "sfx/building_cavalry.mp3") \
    SOUND(playBuildingCannons,        BUILDING_CANNONS,         "sfx/building_canons.mp3") \
    SOUND(playBuildingFarm,           BUILDING_FARM,            "sfx/building_farm.mp3") \
    SOUND(playBuildingReligion,       BUILDING_RELIGION,        "sfx/building_religion.mp3") \
    SOUND(playBuildingArena,          BUILDING_ARENA,           "sfx/building_arena2.mp3") \
    SOUND(playBuildingLibrary,        BUILDING_LIBRARY,         "sfx/building_library.mp3") \
    SOUND(playBuildingTheater,        BUILDING_THEATER,         "sfx/building_theater.mp3") \
    SOUND(playBuildingLaboratory,     BUILDING_LABORATORY,      "sfx/building_laboratory.mp3") \
    SOUND(playGovernmentRevolution,   GOVERNMENT_REVOLUTION,    "sfx/government_revolution.mp3") \
    SOUND(playGovernmentNoRevolution, GOVERNMENT_NO_REVOLUTION, "sfx/government_no_revolution.mp3") \
    SOUND(playNewLeader,              NEW_LEADER,               "sfx/new_leader.mp3") \
    SOUND(playErrorAction,            ERROR_ACTION,             "sfx/error_action.mp3") \
    SOUND(playCardDraw,               CARD_DRAW,                "sfx/draw_card.mp3") \
    SOUND(playOpenCard,               OPEN_CARD,                "sfx/open_card.mp3") \
    SOUND(playLibraryOfAlexandria,    LIBRARY_OF_ALEXANDRIA,    "sfx/wonders/library_of_alexandria.mp3") \
    SOUND(playHangingGardens,         HANGING_GARDENS,          "sfx/wonders/hanging_gardens.mp3") \
    SOUND(playEiffelTower,            EIFFEL_TOWER,             "sfx/wonders/eiffel_tower.mp3") \
    SOUND(playTajMahal,               TAJ_MAHAL,                "sfx/wonders/taj_mahal.mp3") \
    SOUND(playPetersBasilica,         PETERS_BASILICA,          "sfx/wonders/peter_basilica.mp3") \
    SOUND(playAttackDefend,           ATTACK_DEFEND,            "sfx/attack_defend.mp3") \
    SOUND(playAttackWin,              ATTACK_WIN,               "sfx/attack_win.mp3") \
    SOUND(playPactAccepted,           PACT_ACCEPTED,            "sfx/pact_accepted.mp3") \
    SOUND(playPactDenied,             PACT_DENIED,              "sfx/pact_denied.mp3") \
    SOUND(playVictory,                VICTORY,                  "sfx/victory.mp3") \
    SOUND(playCancelPact,             CANCEL_PACT,              "sfx/cancel_pact.mp3") \
    SOUND(playGreatWall,              GREAT_WALL,               "sfx/wonders/great_wall.mp3") \
    SOUND(playUniversityOfCarolina,   UNIVERSITY_CAROLINA,      "sfx/wonders/university_carolina.mp3") \
    SOUND(playColossus,               COLOSSUS,                 "sfx/wonders/colossus.mp3") \
    SOUND(playOceanLinerService,      OCEAN_LINER_SERVICE,      "sfx/wonders/ocean_linear_service.mp3") \
    SOUND(playPyramids,               PYRAMIDS,                 "sfx/wonders/pyramids.mp3") \
    SOUND(playAttack,                 ATTACK,                   "sfx/attack.mp3") \
    SOUND(playEndGame,                END_GAME,                 "sfx/end_game.mp3") \
    SOUND(playStartGame,              START_GAME,               "sfx/start_game.mp3") \
    SOUND(playEventColony,            EVENT_COLONY,             "sfx/event_colony.mp3") \
    SOUND(playEvent,                  EVENT,                    "sfx/event.mp3") \
    SOUND(playMilitaryPhase,          MILITARY_PHASE,           "sfx/miltary_phase.mp3") \
    SOUND(playFreeWorker,             FREE_WORKER,              "sfx/free_worker.mp3") \
    SOUND(playOpenCloseHand,          OPEN_CLOSE_HAND,          "sfx/open_close_hand.mp3") \
    SOUND(playPlayPact,               PACT_PLAY,                "sfx/pact_play.mp3") \
    SOUND(playPlayTactic,             TACTIC_PLAY,              "sfx/tactic_play.mp3") \
    SOUND(playPlayWonder,             WONDER_PLAY,              "sfx/wonder_play.mp3") \
    SOUND(playPlayCivic,              CIVIC_PLAY,               "sfx/civic_play.mp3") \
    SOUND(playPlayTech,               TECH_PLAY,                "sfx/tech_play.mp3") \
    SOUND(playPlayTechMilitary,       TECH_MILITARY_PLAY,       "sfx/tech_play.mp3") \
    SOUND(playPlaySimpleYellowCard,   SIMPLE_YELLOW_CARD,       "sfx/simple_yellow_card_play.mp3") \
    SOUND(playSpaceFlight,            SPACE_FLIGHT,             "sfx/wonders/space_flight.mp3") \
    SOUND(playFastFood,               FAST_FOOD,                "sfx/wonders/fast_food.mp3") \
    SOUND(playHollywood,              HOLLYWOOD,                "sfx/wonders/hollywood.mp3") \
    SOUND(playInternet,               INTERNET,                 "sfx/wonders/internet.mp3") \
    SOUND(playKremlin,                KREMLIN,                  "sfx/wonders/kreml.mp3") \
    SOUND(playRailroad,               RAILROAD,                 "sfx/wonders/raiload.mp3") \
    SOUND(playWarning,                WARNING,                  "sfx/warning.mp3") \
    SOUND(playWarDeclared,            WAR_DECLARED,             "sfx/war_declared.mp3") \
    SOUND(playTabChange,              TAB_CHANGE,               "sfx/tab_change.mp3") \
    SOUND(playRevolution,             REVOLUTION,               "sfx/revolution.mp3") \
    SOUND(playHunger,                 HUNGER,                   "sfx/hunger.mp3") \
    SOUND(playChangeEra,              CHANGE_ERA,               "sfx/change_era.mp3") \
    SOUND(playAiThink,                AI_THINK,                 "sfx/ai_think.mp3") \
    SOUND(playCancelGame,             CANCEL_GAME,              "sfx/cancel_game.mp3") \
    SOUND(playLastEvents,             LAST_EVENTS,              "sfx/last_events.mp3") \
    SOUND(playMissionEnd,             MISSION_END,              "sfx/end_mission.mp3") \
    SOUND(playLeaveOnline,            LEAVE_ONLINE,             "sfx/leave.mp3") \
    SOUND(playSomeoneMoved,           SOMEONE_MOVED,            "sfx/someone_moved.mp3") \
    SOUND(playMatchChanged,           MATCH_CHANGED,            "sfx/match_changed.mp3")
// clang-format on

/// Plays a sound of the game with one call: `CivSoundManager::playAttack()`.
class CivSoundManager : public SoundManager {
public:
// Turns one row of the table into a public constant and a static function without parameters. The
// row with playMyTurn, MY_TURN and "sfx/my_turn.mp3" becomes the constant MY_TURN, which holds
// that file name, and the function playMyTurn(), which passes MY_TURN to play. The constants are
// constexpr members and need no definition in a source file; preloadGameSounds picks its files by
// them. Two rows may share a file, as TECH_PLAY and TECH_MILITARY_PLAY do, but a function or
// constant name used twice doesn't compile. The text ends with a function body, so the rows need
// no semicolon between them.
#define DECLARE_SOUND(function, constant, file)                                                              \
    static constexpr const char* constant = file;                                                            \
    static void function() {                                                                                 \
        play(constant);                                                                                      \
    }
    // Declares the whole table in one go, so a new sound needs one new row and no other
    // declaration. Each row but the last must end with a backslash: without it the macro stops
    // there and the rows below become stray code. A comment with two slashes inside the table
    // would swallow the rows after it, because the lines are joined before comments are removed.
    // The order of the rows has no effect on playing. DECLARE_SOUND is undefined right below and
    // CIV_SOUNDS after the class, so another expansion of the table has to stand before that.
    CIV_SOUNDS(DECLARE_SOUND)
#undef DECLARE_SOUND

    /// Decodes the sounds that are heard soon after a match begins.
    static void preloadGameSounds();
};

#undef CIV_SOUNDS

} // namespace zelvane
