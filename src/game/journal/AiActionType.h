// The kinds of move: what the computer players choose between, and what the journal says a move did.
#pragma once

namespace zelvane::civ {

/// The numbers are part of saved matches. Buildings and units are planned by kind (9 to 30) but recorded as 5
/// to 8.
enum AiActionType : int {
    TAKE_CARD = 0,
    ADD_FREE_WORKER = 2,
    DESTROY_BUILDING = 3,
    DESTROY_UNIT = 4,
    ADD_BUILDING = 5,
    ADD_UNIT = 6,
    UPGRADE_BUILDING = 7,
    UPGRADE_UNIT = 8,

    ADD_THEATER = 9,
    ADD_LIBRARY = 10,
    ADD_ARENA = 11,
    ADD_LABORATORY = 12,
    ADD_RELIGION = 13,
    ADD_MINE = 14,
    ADD_FARM = 15,
    ADD_INFANTRY_UNIT = 16,
    ADD_CAVALRY_UNIT = 17,
    ADD_CANNON_UNIT = 18,
    ADD_PLANE_UNIT = 19,
    UPGRADE_THEATER = 20,
    UPGRADE_LIBRARY = 21,
    UPGRADE_ARENA = 22,
    UPGRADE_LABORATORY = 23,
    UPGRADE_RELIGION = 24,
    UPGRADE_MINE = 25,
    UPGRADE_FARM = 26,
    UPGRADE_INFANTRY_UNIT = 27,
    UPGRADE_CAVALRY_UNIT = 28,
    UPGRADE_CANNON_UNIT = 29,
    UPGRADE_PLANE_UNIT = 30,

    BUILD_WONDER_STAGES = 31,
    PLAY_ACTION_CARD = 32,
    PLAY_TECHNOLOGY_CARD = 33,
    PLAY_LEADER = 34,
    PLAY_TACTIC = 35,
    PLAY_CIVIC = 36,
    PLAY_GOVERNMENT_PEACE = 37,
    PLAY_GOVERNMENT_REVOLUTION = 38,
    PLAY_BUILDING_TECHNOLOGY = 39,
    PLAY_UNIT_TECHNOLOGY = 40,
    USE_MARSHAL = 52,

    DECLARE_AGGRESSION = 53,
    DECLARE_WAR = 54,
    OFFER_PACT = 55,
    SEED_EVENT = 58,

    PENDING_ACTION_CLOSED = 62,
    EVENT_AT_MATCH_END = 63,
    LEADER_LOST_AT_ERA_END = 64,
    WONDER_LOST_AT_ERA_END = 65,
    PACTS_LOST_AT_ERA_END = 66,
    CIVIL_CARDS_LOST_AT_ERA_END = 67,
    MILITARY_CARDS_LOST_AT_ERA_END = 68,
    PRODUCTION = 69,
    MATCH_ENDED = 72,
    PLAYER_GAVE_UP = 73,
    MATCH_CANCELLED = 74,
    PACT_EXCHANGE = 75,
};

} // namespace zelvane::civ
