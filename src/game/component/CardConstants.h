// The numbers by which cards, their types and their kinds are named everywhere in the game.
#pragma once

namespace zelvane::civ {

/// Every card has a card id; the copies of it in a match have instance ids (card id + 10000 x copy). Its type
/// says what it is, its kind groups the types that are played alike. Types, kinds and ids are stored in saved
/// matches. `Card` derives from this class, so code about cards names the constants unqualified.
class CardConstants {
public:
    // Types. There is no type 17.
    static constexpr int TYPE_FARM = 1;
    // Farm and mine together form `KIND_PRODUCTION`. The number 2 is also `KIND_URBAN`, so a type
    // must not be compared with a kind: it has to pass through `Card::getKindByType` first.
    static constexpr int TYPE_MINE = 2;
    // Types 3 to 7 are the urban buildings, and `Card::getKindByType` folds all five into
    // `KIND_URBAN`. A rule that means one sort of building has to ask for the type, as
    // `Situation::hasBuilding` does.
    static constexpr int TYPE_ARENA = 3;
    static constexpr int TYPE_LAB = 4;
    static constexpr int TYPE_LIBRARY = 5;
    static constexpr int TYPE_RELIGION = 6;
    static constexpr int TYPE_THEATER = 7;
    // Types 8 to 11 are the units, folded into `KIND_MILITARY`. That kind is 3, a number that
    // means an arena when it is read as a type.
    static constexpr int TYPE_INFANTRY = 8;
    static constexpr int TYPE_CAVALRY = 9;
    static constexpr int TYPE_CANNONS = 10;
    static constexpr int TYPE_PLANES = 11;
    // For 12, 13 and 14 the kind has the same number, so `getKindByType` hands these types back
    // unchanged.
    static constexpr int TYPE_WONDER = 12;
    static constexpr int TYPE_LEADER = 13;
    static constexpr int TYPE_GOVERNMENT = 14;
    // The four special types 15, 16, 18 and 19 share `KIND_CIVIC`, which has the number of this
    // one. A kind of 15 therefore does not tell a law card from a navigation card.
    static constexpr int TYPE_SPEC_LAW = 15;
    static constexpr int TYPE_SPEC_ARCHITECTURE = 16;
    // Number 17 stays free: `getKindByType(17)` is -1 and the table of names in Card.cpp has a
    // null there. Closing the gap would change the meaning of numbers in saved matches.
    static constexpr int TYPE_SPEC_NAVIGATION = 18;
    static constexpr int TYPE_SPEC_STRATEGY = 19;
    static constexpr int TYPE_ACTION = 20;
    static constexpr int TYPE_EVENT = 21;
    static constexpr int TYPE_COLONY = 22;
    static constexpr int TYPE_DEFENSE = 23;
    static constexpr int TYPE_AGGRESSION = 24;
    static constexpr int TYPE_WAR = 25;
    static constexpr int TYPE_PACT = 26;
    // The highest type. The table of names in Card.cpp has `TYPE_TACTIC + 1`, that is 28, entries,
    // so a type above 27 needs a longer table, and a case in `getKindByType` as well, without
    // which its kind is -1.
    static constexpr int TYPE_TACTIC = 27;

    // Kinds: a kind that holds a single type has the number of that type.
    static constexpr int KIND_PRODUCTION = 1;
    static constexpr int KIND_URBAN = 2;
    static constexpr int KIND_MILITARY = 3;
    // From here on a kind has the number of its type, with civic as the exception: types 16, 18
    // and 19 count as 15 too.
    static constexpr int KIND_WONDER = 12;
    static constexpr int KIND_LEADER = 13;
    static constexpr int KIND_GOVERNMENT = 14;
    static constexpr int KIND_CIVIC = 15;
    // Comes from the civil deck but is no technology: `Card::isTechnologyCard` is false for it, as
    // for wonders and leaders.
    static constexpr int KIND_ACTION = 20;
    // This kind and those after it belong to the military deck by the default branch of
    // `getDeckTypeByKind`, not by cases of their own.
    static constexpr int KIND_EVENT = 21;
    static constexpr int KIND_COLONY = 22;
    static constexpr int KIND_DEFENSE = 23;
    static constexpr int KIND_AGGRESSION = 24;
    static constexpr int KIND_WAR = 25;
    static constexpr int KIND_PACT = 26;
    static constexpr int KIND_TACTIC = 27;

    /// Eras are counted from 0 and shown as A, I, II and III.
    static constexpr int LAST_ERA = 3;

    // `getDeckTypeByKind` gives one of these two for any number, so its answer does not prove that
    // the kind exists.
    static constexpr int DECK_CIVIL = 1;
    static constexpr int DECK_MILITARY = 2;

    // First and last card id of each kind. Whatever was added later stands outside, at the end of the list.
    static constexpr int PRODUCTION_START = 1;
    // Both ends belong to the range, so a test needs `>=` and `<=`: ids 1 to 8 are eight cards.
    static constexpr int PRODUCTION_END = 8;
    static constexpr int URBAN_START = 9;
    // Up to `ACTION_END` the ranges follow each other without a gap: this one ends at 24 and the
    // next starts at 25. None of them can grow in place.
    static constexpr int URBAN_END = 24;
    static constexpr int MILITARY_START = 25;
    static constexpr int MILITARY_END = 34;
    static constexpr int WONDER_START = 35;
    static constexpr int WONDER_END = 50;
    static constexpr int LEADER_START = 51;
    // A test against this range holds for 51 to 73 but fails for `ID_LEADER_REVOLUTIONARY`, which
    // is 651. `Card::getKind` recognizes that leader, because it goes by the type in the
    // catalogue.
    static constexpr int LEADER_END = 73;
    static constexpr int GOVERNMENT_START = 74;
    static constexpr int GOVERNMENT_END = 81;
    static constexpr int CIVIC_START = 82;
    static constexpr int CIVIC_END = 93;
    static constexpr int ACTION_START = 94;
    // Actions end at 133 and colonies start at 137; the ids 134 to 136 have no name in this list.
    static constexpr int ACTION_END = 133;
    // Events have a lower type number than colonies, 21 against 22, but higher ids: 149 to 199
    // follow 137 to 148. The order of the types tells nothing about the order of the ids.
    static constexpr int EVENT_START = 149;
    static constexpr int EVENT_END = 199;
    static constexpr int COLONY_START = 137;
    static constexpr int COLONY_END = 148;
    static constexpr int DEFENSE_START = 200;
    static constexpr int DEFENSE_END = 202;
    static constexpr int AGGRESSION_START = 203;
    static constexpr int AGGRESSION_END = 214;
    static constexpr int WAR_START = 215;
    static constexpr int WAR_END = 220;
    static constexpr int PACT_START = 221;
    static constexpr int PACT_END = 230;
    // There is no matching end. The tactics named below run from 231 to 246, and the leader 651
    // lies above them, so `id >= TACTIC_START` alone does not prove a tactic.
    static constexpr int TACTIC_START = 231;

    // Production
    static constexpr int ID_AGRICULTURE = 1;
    // Copy 2 of this card has the instance id 20002, and `Card::getCardId` leads back to 2.
    // Compare the card id with these constants, since an instance id matches them only when it is
    // a bare card id.
    static constexpr int ID_IRRIGATION = 2;
    static constexpr int ID_SELECTIVE_BREEDING = 3;
    static constexpr int ID_MECHANIZED_AGRICULTURE = 4;
    static constexpr int ID_BRONZE = 5;
    static constexpr int ID_IRON = 6;
    static constexpr int ID_COAL = 7;
    static constexpr int ID_OIL = 8;

    // Urban
    static constexpr int ID_BREAD_AND_CIRCUSES = 9;
    static constexpr int ID_TEAM_SPORTS = 10;
    static constexpr int ID_PROFESSIONAL_SPORTS = 11;
    static constexpr int ID_PHILOSOPHY = 12;
    static constexpr int ID_ALCHEMY = 13;
    static constexpr int ID_SCIENTIFIC_METHOD = 14;
    static constexpr int ID_COMPUTERS = 15;
    static constexpr int ID_PRINTING_PRESS = 16;
    static constexpr int ID_JOURNALISM = 17;
    static constexpr int ID_MULTIMEDIA = 18;
    // A single card with the id 19, whereas `TYPE_RELIGION` is the type with the number 6. Both
    // are plain integers, so the compiler won't notice a mix-up.
    static constexpr int ID_RELIGION = 19;
    static constexpr int ID_THEOLOGY = 20;
    static constexpr int ID_ORGANIZED_RELIGION = 21;
    static constexpr int ID_DRAMA = 22;
    static constexpr int ID_OPERA = 23;
    static constexpr int ID_MOVIES = 24;

    // Military
    static constexpr int ID_AIR_FORCE = 25;
    static constexpr int ID_CANNON = 26;
    static constexpr int ID_ROCKETS = 27;
    static constexpr int ID_KNIGHTS = 28;
    static constexpr int ID_CAVALRYMEN = 29;
    static constexpr int ID_TANKS = 30;
    static constexpr int ID_WARRIOR = 31;
    static constexpr int ID_SWORDSMEN = 32;
    static constexpr int ID_RIFLEMAN = 33;
    // The last id of the military range. A unit added later can't take the next number, because 35
    // is already a wonder; it goes to the end of the whole list.
    static constexpr int ID_MODERN_INFANTRY = 34;

    // Wonder
    static constexpr int ID_COLOSSUS = 35;
    static constexpr int ID_HANGING_GARDENS = 36;
    static constexpr int ID_LIBRARY_OF_ALEXANDRIA = 37;
    static constexpr int ID_PYRAMIDS = 38;
    static constexpr int ID_GREAT_WALL = 39;
    static constexpr int ID_ST_PETERS_BASILICA = 40;
    static constexpr int ID_TAJ_MAHAL = 41;
    static constexpr int ID_UNIVERSITAS_CAROLINA = 42;
    static constexpr int ID_EIFFEL_TOWER = 43;
    static constexpr int ID_KREMLIN = 44;
    static constexpr int ID_OCEAN_LINER_SERVICE = 45;
    static constexpr int ID_TRANSCONTINENTAL_RAILROAD = 46;
    static constexpr int ID_FAST_FOOD_CHAINS = 47;
    static constexpr int ID_FIRST_SPACE_FLIGHT = 48;
    static constexpr int ID_HOLLYWOOD = 49;
    static constexpr int ID_INTERNET = 50;

    // Leader
    static constexpr int ID_LEADER_CONQUEROR = 51;     // leader 01
    // Up to `ID_LEADER_COMPOSER` the id is the number in the remark plus 50: leader 02 is 52 and
    // leader 15 is 65.
    static constexpr int ID_LEADER_TEACHER = 52;       // leader 02
    static constexpr int ID_LEADER_LAWGIVER = 53;      // leader 03
    static constexpr int ID_LEADER_BARD = 54;          // leader 04
    static constexpr int ID_LEADER_GENERAL = 55;       // leader 05
    static constexpr int ID_LEADER_STEWARD = 56;       // leader 06
    static constexpr int ID_LEADER_EXPLORER = 57;      // leader 07
    static constexpr int ID_LEADER_MARSHAL = 58;       // leader 08
    static constexpr int ID_LEADER_HORSELORD = 59;     // leader 09
    static constexpr int ID_LEADER_DEFENDER = 60;      // leader 10
    static constexpr int ID_LEADER_INVENTOR = 61;      // leader 11
    static constexpr int ID_LEADER_SCULPTOR = 62;      // leader 12
    static constexpr int ID_LEADER_ASTRONOMER = 63;    // leader 13
    static constexpr int ID_LEADER_CAPTAIN = 64;       // leader 14
    static constexpr int ID_LEADER_COMPOSER = 65;      // leader 15
    // Leader 16 stands at the end of the list as 651. From here on the id is the number in the
    // remark plus 49: leader 17 is 66 and leader 24 is 73.
    static constexpr int ID_LEADER_STRATEGIST = 66;    // leader 17
    static constexpr int ID_LEADER_PLAYWRIGHT = 67;    // leader 18
    static constexpr int ID_LEADER_THEORIST = 68;      // leader 19
    static constexpr int ID_LEADER_INDUSTRIALIST = 69; // leader 20
    static constexpr int ID_LEADER_SINGER = 70;        // leader 21
    static constexpr int ID_LEADER_PACIFIST = 71;      // leader 22
    static constexpr int ID_LEADER_PROGRAMMER = 72;    // leader 23
    static constexpr int ID_LEADER_STATESMAN = 73;     // leader 24

    // Government
    static constexpr int ID_DESPOTISM = 74;
    // A government has two prices in science: `Card::getFullScienceCost` reads the full one,
    // `GovernmentCard::getScienceCost` that of a revolution.
    static constexpr int ID_MONARCHY = 75;
    static constexpr int ID_THEOCRACY = 76;
    static constexpr int ID_CONSTITUTIONAL_MONARCHY = 77;
    static constexpr int ID_REPUBLIC = 78;
    static constexpr int ID_COMMUNISM = 79;
    static constexpr int ID_DEMOCRACY = 80;
    static constexpr int ID_FUNDAMENTALISM = 81;

    // Civic
    static constexpr int ID_CODE_OF_LAWS = 82;
    static constexpr int ID_MASONRY = 83;
    static constexpr int ID_CARTOGRAPHY = 84;
    static constexpr int ID_WARFARE = 85;
    static constexpr int ID_JUSTICE_SYSTEM = 86;
    static constexpr int ID_ARCHITECTURE = 87;
    static constexpr int ID_NAVIGATION = 88;
    static constexpr int ID_STRATEGY = 89;
    static constexpr int ID_CIVIL_SERVICE = 90;
    static constexpr int ID_ENGINEERING = 91;
    static constexpr int ID_SATELLITES = 92;
    static constexpr int ID_MILITARY_THEORY = 93;

    // Action
    static constexpr int ID_ENGINEERING_GENIUS = 94;
    // The plain name is the first card of its family and the suffixed ones follow: 95, 105 and 116
    // here. The steps differ, so the next id can't be computed; the lists in ActionCardFamilies.h
    // spell the ids out.
    static constexpr int ID_FRUGALITY = 95;
    static constexpr int ID_IDEAL_BUILDING_SITE = 96;
    static constexpr int ID_PATRIOTISM = 97;
    static constexpr int ID_REVOLUTIONARY_IDEA = 98;
    static constexpr int ID_RICH_LAND = 99;
    static constexpr int ID_WORK_OF_ART = 100;
    static constexpr int ID_BOUNTIFUL_HARVEST = 101;
    // The family goes on with `_2`, which is 113, and has no `_1`. Bountiful harvests, mineral
    // deposits and efficient upgrades skip it in the same way.
    static constexpr int ID_BREAKTHROUGH = 102;
    static constexpr int ID_EFFICIENT_UPGRADE = 103;
    static constexpr int ID_ENGINEERING_GENIUS_1 = 104;
    static constexpr int ID_FRUGALITY_1 = 105;
    static constexpr int ID_IDEAL_BUILDING_SITE_1 = 106;
    static constexpr int ID_MINERAL_DEPOSIT = 107;
    static constexpr int ID_PATRIOTISM_1 = 108;
    static constexpr int ID_REVOLUTIONARY_IDEA_1 = 109;
    static constexpr int ID_RICH_LAND_1 = 110;
    static constexpr int ID_WORK_OF_ART_1 = 111;
    static constexpr int ID_BOUNTIFUL_HARVEST_2 = 112;
    static constexpr int ID_BREAKTHROUGH_2 = 113;
    static constexpr int ID_EFFICIENT_UPGRADE_2 = 114;
    static constexpr int ID_ENGINEERING_GENIUS_2 = 115;
    static constexpr int ID_FRUGALITY_2 = 116;
    static constexpr int ID_IDEAL_BUILDING_SITE_2 = 117;
    static constexpr int ID_MINERAL_DEPOSIT_2 = 118;
    static constexpr int ID_PATRIOTISM_2 = 119;
    static constexpr int ID_REVOLUTIONARY_IDEA_2 = 120;
    static constexpr int ID_RICH_LAND_2 = 121;
    // A single card without further versions. It stands in `CARDS_FOR_UNITS` beside the military
    // build-up and the patriotism cards, so a civilization far ahead in strength still has a
    // reason to arm while holding it.
    static constexpr int ID_WAVE_OF_NATIONALISM = 122;
    static constexpr int ID_WORK_OF_ART_2 = 123;
    static constexpr int ID_BOUNTIFUL_HARVEST_3 = 124;
    static constexpr int ID_EFFICIENT_UPGRADE_3 = 125;
    static constexpr int ID_ENDOWMENT_OF_THE_ARTS = 126;
    static constexpr int ID_ENGINEERING_GENIUS_3 = 127;
    static constexpr int ID_IDEAL_BUILDING_SITE_3 = 128;
    static constexpr int ID_MILITARY_BUILD_UP = 129;
    static constexpr int ID_MINERAL_DEPOSIT_3 = 130;
    static constexpr int ID_PATRIOTISM_3 = 131;
    static constexpr int ID_REVOLUTIONARY_IDEA_3 = 132;
    static constexpr int ID_WORK_OF_ART_3 = 133;

    // Colony
    static constexpr int ID_DEVELOPED_TERRITORY = 137;
    // Each of the six territories has a second version six ids later: 138 and 144 here. The two
    // are separate cards, so a rule about fertile territories has to name both.
    static constexpr int ID_FERTILE_TERRITORY = 138;
    static constexpr int ID_HISTORIC_TERRITORY = 139;
    static constexpr int ID_INHABITED_TERRITORY = 140;
    static constexpr int ID_STRATEGIC_TERRITORY = 141;
    static constexpr int ID_WEALTHY_TERRITORY = 142;
    static constexpr int ID_DEVELOPED_TERRITORY_2 = 143;
    static constexpr int ID_FERTILE_TERRITORY_2 = 144;
    static constexpr int ID_HISTORIC_TERRITORY_2 = 145;
    static constexpr int ID_INHABITED_TERRITORY_2 = 146;
    static constexpr int ID_STRATEGIC_TERRITORY_2 = 147;
    static constexpr int ID_WEALTHY_TERRITORY_2 = 148;

    // Event
    static constexpr int ID_NO_EVENT = 149;
    static constexpr int ID_DEVELOPMENT_OF_AGRICULTURE = 150;
    static constexpr int ID_DEVELOPMENT_OF_CRAFTS = 151;
    static constexpr int ID_DEVELOPMENT_OF_MARKETS = 152;
    static constexpr int ID_DEVELOPMENT_OF_POLITICS = 153;
    static constexpr int ID_DEVELOPMENT_OF_RELIGION = 154;
    static constexpr int ID_DEVELOPMENT_OF_SCIENCE = 155;
    static constexpr int ID_DEVELOPMENT_OF_SETTLEMENT = 156;
    static constexpr int ID_DEVELOPMENT_OF_TRADE_ROUTES = 157;
    static constexpr int ID_DEVELOPMENT_OF_WARFARE = 158;
    static constexpr int ID_BARBARIANS = 159;
    static constexpr int ID_BORDER_CONFLICT = 160;
    static constexpr int ID_CRUSADES = 161;
    static constexpr int ID_CULTURAL_INFLUENCE = 162;
    static constexpr int ID_FORAY = 163;
    static constexpr int ID_GOOD_HARVEST = 164;
    static constexpr int ID_IMMIGRATION = 165;
    static constexpr int ID_NEW_DEPOSITS = 166;
    static constexpr int ID_PESTILENCE = 167;
    static constexpr int ID_RAIDERS = 168;
    static constexpr int ID_RATS = 169;
    static constexpr int ID_REBELLION = 170;
    static constexpr int ID_REIGN_OF_TERROR = 171;
    // An event, not to be mixed up with the action cards `ID_BREAKTHROUGH` and
    // `ID_BREAKTHROUGH_2`, which are 102 and 113.
    static constexpr int ID_SCIENTIFIC_BREAKTHROUGH = 172;
    static constexpr int ID_UNCERTAIN_BORDERS = 173;
    static constexpr int ID_CIVIL_UNREST = 174;
    static constexpr int ID_COLD_WAR = 175;
    static constexpr int ID_CRIME_WAVE = 176;
    static constexpr int ID_ECONOMIC_PROGRESS = 177;
    static constexpr int ID_EMIGRATION = 178;
    static constexpr int ID_ICONOCLASM = 179;
    static constexpr int ID_INDEPENDENCE_DECLARATION = 180;
    static constexpr int ID_INTERNATIONAL_AGREEMENT = 181;
    static constexpr int ID_NATIONAL_PRIDE = 182;
    static constexpr int ID_POPULARIZATION_OF_SCIENCE = 183;
    static constexpr int ID_RAVAGES_OF_TIME = 184;
    static constexpr int ID_REFUGEES = 185;
    static constexpr int ID_TERRORISM = 186;
    // The impact events fill 187 to 199, the end of the event range. `Situation::hasImpact`
    // expects one of these card ids and looks for it among the impacts taken from the
    // civilization.
    static constexpr int ID_IMPACT_OF_AGRICULTURE = 187;
    static constexpr int ID_IMPACT_OF_ARCHITECTURE = 188;
    static constexpr int ID_IMPACT_OF_COLONIES = 189;
    static constexpr int ID_IMPACT_OF_COMPETITION = 190;
    static constexpr int ID_IMPACT_OF_GOVERNMENT = 191;
    static constexpr int ID_IMPACT_OF_HAPPINESS = 192;
    static constexpr int ID_IMPACT_OF_INDUSTRY = 193;
    static constexpr int ID_IMPACT_OF_POPULATION = 194;
    static constexpr int ID_IMPACT_OF_PROGRESS = 195;
    static constexpr int ID_IMPACT_OF_SCIENCE = 196;
    static constexpr int ID_IMPACT_OF_STRENGTH = 197;
    static constexpr int ID_IMPACT_OF_TECHNOLOGY = 198;
    static constexpr int ID_IMPACT_OF_WONDERS = 199;

    // Defense
    static constexpr int ID_DEFENSE_1 = 200;
    // The suffix starts with 1 in this group, so the id is the suffix plus 199.
    static constexpr int ID_DEFENSE_2 = 201;
    static constexpr int ID_DEFENSE_3 = 202;

    // Aggression
    static constexpr int ID_ENSLAVE = 203;
    // Plunder comes back as 208 and 213, and the raid after it as 209 and 214. The first card of
    // each has no suffix, and there is no `_1`.
    static constexpr int ID_PLUNDER = 204;
    static constexpr int ID_RAID = 205;
    static constexpr int ID_ANNEX = 206;
    static constexpr int ID_ASSASSINATE = 207;
    static constexpr int ID_PLUNDER_2 = 208;
    static constexpr int ID_RAID_2 = 209;
    static constexpr int ID_SABOTAGE = 210;
    static constexpr int ID_SPY = 211;
    static constexpr int ID_ARMED_INTERVENTION = 212;
    static constexpr int ID_PLUNDER_3 = 213;
    static constexpr int ID_RAID_3 = 214;

    // War
    static constexpr int ID_WAR_OVER_CULTURE = 215;
    // The price of a war or an aggression may be `Stat::UNKNOWN_VALUE`, so check for it before
    // counting with `Card::getMilitaryActionsCost`.
    static constexpr int ID_WAR_OVER_RESOURCES = 216;
    static constexpr int ID_WAR_OVER_TECHNOLOGY = 217;
    static constexpr int ID_WAR_OVER_TERRITORY = 218;
    // The first war over culture is 215. The suffix jumps from none to 3, so it does not count the
    // versions.
    static constexpr int ID_WAR_OVER_CULTURE_3 = 219;
    static constexpr int ID_HOLY_WAR = 220;

    // Pact
    static constexpr int ID_OPEN_BORDER_AGREEMENT = 221;
    // The id does not show whether the partners take different roles; `Card::isPactWithAB` reads
    // that from the catalogue.
    static constexpr int ID_TRADE_ROUTES_AGREEMENT = 222;
    static constexpr int ID_ACCEPTANCE_OF_SUPREMACY = 223;
    static constexpr int ID_INTERNATIONAL_TRADE_AGREEMENT = 224;
    static constexpr int ID_PROMISE_OF_MILITARY_PROTECTION = 225;
    static constexpr int ID_SCIENTIFIC_COOPERATION = 226;
    static constexpr int ID_INTERNATIONAL_TOURISM = 227;
    static constexpr int ID_LOSS_OF_SOVEREIGNTY = 228;
    static constexpr int ID_MILITARY_PACT = 229;
    static constexpr int ID_PEACE_TREATY = 230;

    // Tactic
    static constexpr int ID_FIGHTING_BAND = 231;
    // A tactic's strength is that of an army and a unit's is its own, though `Card` reads both
    // from the same field. Check the kind before adding them up.
    static constexpr int ID_HEAVY_CAVALRY = 232;
    static constexpr int ID_LEGION = 233;
    static constexpr int ID_LIGHT_CAVALRY = 234;
    static constexpr int ID_MEDIEVAL_ARMY = 235;
    static constexpr int ID_PHALANX = 236;
    static constexpr int ID_CLASSIC_ARMY = 237;
    static constexpr int ID_CONQUISTADORS = 238;
    static constexpr int ID_DEFENSIVE_ARMY = 239;
    static constexpr int ID_FORTIFICATIONS = 240;
    static constexpr int ID_MOBILE_ARTILLERY = 241;
    static constexpr int ID_IMPERIAL_ARMY = 242;
    static constexpr int ID_ENTRENCHMENTS = 243;
    static constexpr int ID_MECHANIZED_ARMY = 244;
    static constexpr int ID_MODERN_ARMY = 245;
    // The end of the unbroken run of tactics, but not the highest id: 651 follows, and nothing
    // from 247 to 650 has a name here. A loop or table that stops at 246 leaves out that leader.
    static constexpr int ID_SHOCK_TROOPS = 246;

    // Added later: a new card of whatever kind takes the next id.
    static constexpr int ID_LEADER_REVOLUTIONARY = 651; // leader 16
};

} // namespace zelvane::civ
