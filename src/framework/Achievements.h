// The ids of the achievements, as the game services know them.
#pragma once

namespace zelvane {

/// Passed to `AndroidHelper::unlock` and `AndroidHelper::increment`.
class Achievements {
public:
    // Buildings, wonders and population
    static constexpr const char* ACH_BUD_PRODUKCYJNE = "bud_produkcyjne";
    // The name of a constant is seen only by the code, while its text is what the helper is given.
    // A constant can be renamed together with its uses; a changed text is a different id.
    static constexpr const char* ACH_ARENA = "arena";
    static constexpr const char* ACH_NAUKOWCY = "naukowcy";
    static constexpr const char* ACH_BIBLIOTEKI = "biblioteki";
    static constexpr const char* ACH_KSIA = "ksia";
    static constexpr const char* ACH_TEATRY = "teatry";
    static constexpr const char* ACH_ALL_BUILDINGS = "all_buildings";
    static constexpr const char* ACH_BUILDER = "builder";
    // An id of its own beside "builder", which has no number; there is no "builder_1".
    static constexpr const char* ACH_BUILDER_2 = "builder_2";
    static constexpr const char* ACH_CONSTRUCTOR = "constructor";
    // A C++ name can't begin with a digit, but an id can: behind the prefix the constant keeps the
    // 35 of its text.
    static constexpr const char* ACH_35_FROM_WONDER = "35_from_wonder";
    static constexpr const char* ACH_50_CITIZENS = "50_citizens";
    static constexpr const char* ACH_PACZKI = "paczki";

    // Cards played
    static constexpr const char* ACH_LEADER = "leader";
    // From here to ACH_LEADER_STATESMAN the ids hold numbers with gaps, some followed by a letter,
    // such as 08b and 16c. An id can't be counted up or built from the constant's name, so it has
    // to be copied as it stands.
    static constexpr const char* ACH_LEADER_LAWGIVER = "leader_03";
    static constexpr const char* ACH_LEADER_EXPLORER = "leader_07";
    static constexpr const char* ACH_LEADER_MARSHAL = "leader_08b";
    static constexpr const char* ACH_LEADER_CAPTAIN = "leader_14";
    static constexpr const char* ACH_LEADER_REVOLUTIONARY = "leader_16c";
    static constexpr const char* ACH_LEADER_STATESMAN = "leader_24";
    static constexpr const char* ACH_CIVIC = "civic";
    static constexpr const char* ACH_GOVERMENCIARZ = "govermenciarz";
    // The id ends in "cultury" where the constant says CULTURE, so the one can't be derived from
    // the other.
    static constexpr const char* ACH_1000_CULTURE = "1000_cultury";
    static constexpr const char* ACH_FREE_PRIEST = "free_priest";
    static constexpr const char* ACH_FREE_WARRIOR = "free_warrior";

    // Colonies and pacts
    static constexpr const char* ACH_COLONIZER = "colonizer";
    static constexpr const char* ACH_COLONIZER_2 = "colonizer_2";
    static constexpr const char* ACH_POSWIECACZ_KOLONII = "poswiecacz_kolonii";
    static constexpr const char* ACH_POLITICIAN = "politician";
    // The letters before "_2" are "politican", not the "politician" of ACH_POLITICIAN. Adding "_2"
    // to that id would give another text, though it does work for ACH_COLONIZER and
    // ACH_COLONIZER_2.
    static constexpr const char* ACH_POLITICIAN_2 = "politican_2";
    static constexpr const char* ACH_OCCUPANT = "occupant";
    static constexpr const char* ACH_ATTACK_PACT = "attack_pact";
    // The constant says BORDER and the id "board"; the text is what counts for the services.
    static constexpr const char* ACH_OPEN_BORDER = "open_board";

    // War
    static constexpr const char* ACH_UNITS = "units";
    static constexpr const char* ACH_STRONGMAN = "strongman";
    static constexpr const char* ACH_SACRIFICE_TACTIC = "sacrifice_tactic";
    static constexpr const char* ACH_DEFENDER = "defender";
    static constexpr const char* ACH_DEFENDER_2 = "defender_2";
    static constexpr const char* ACH_DEFENDER_3 = "defender_3";
    static constexpr const char* ACH_DESTROYER = "destroyer";
    static constexpr const char* ACH_CONQUEROR = "conqueror";
    static constexpr const char* ACH_WAR = "war";
    // The id is written "loose_war", unlike the constant.
    static constexpr const char* ACH_LOSE_WAR = "loose_war";
    static constexpr const char* ACH_BONUS_CARDS = "bonus_cards";
    static constexpr const char* ACH_RES = "res";
    static constexpr const char* ACH_FOOD = "food";

    // How a match or mission ended
    static constexpr const char* ACH_WINNER = "winner";
    static constexpr const char* ACH_PLAYER = "player";
    static constexpr const char* ACH_FAMOUS = "famous";
    // The id has a double "p", so a search for "developed" that ignores case finds the constant
    // but not the text.
    static constexpr const char* ACH_DEVELOPED = "developped";
    static constexpr const char* ACH_NO_WONDERS = "no_wonders";
    static constexpr const char* ACH_ONLINE = "online";
    static constexpr const char* ACH_SINGLE_PLAYER = "single_player";
    static constexpr const char* ACH_DESERTER = "deserter";
    static constexpr const char* ACH_STUDENT = "student";
};

} // namespace zelvane
