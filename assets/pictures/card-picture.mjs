// The pictures of the cards: one engraved subject for each; copies of a card share it. Leaders show their head,
// buildings, units and wonders what stands for them on the city map.

import { emblem } from '../drawing/badges.mjs';
import { cardPicture, smallCardPicture } from '../drawing/cards.mjs';
import { material } from '../drawing/materials.mjs';
import { head, portrait } from '../drawing/portraits.mjs';
import { tokens } from './map.mjs';

const skins = { pale: '#f3d7ae', warm: '#e3b885', brown: '#b98355', dark: '#8d5d3b' };
const iron = material('iron'), ivory = material('ivory'), leather = material('leather');

// Card and person; `holds` is the sign of the leader's craft.
const leaders = [
  [51, { skin: skins.warm, hat: ['plumed', iron], clothes: material('red'), holds: 'broadsword' }], // The Conqueror
  [52, { skin: skins.pale, hair: ['short', '#ece4d4'], beard: ['full', '#ece4d4'], clothes: ivory, holds: 'scroll-unfurled' }], // The Teacher
  [53, { skin: skins.brown, hair: ['long', '#8d8375'], beard: ['long', '#8d8375'], clothes: material('blue'), holds: 'stone-tablet' }], // The Lawgiver
  [54, { skin: skins.pale, hair: ['bob', '#dcb561'], hat: ['leaves', '#7fae5c'], clothes: material('green'), holds: 'lyre' }], // The Bard
  [55, { skin: skins.warm, hat: ['helmet', material('steam')], clothes: material('red'), holds: 'gladius' }], // The General
  [56, { skin: skins.pale, hair: ['long', '#a8512a'], hat: ['cap', '#6a4a30'], clothes: material('sepia'), holds: 'keyring' }], // The Steward
  [57, { skin: skins.warm, hair: ['bob', '#6b4226'], hat: ['brim', '#4d3826'], clothes: leather, holds: 'spyglass' }], // The Explorer
  [58, { skin: skins.pale, hat: ['captain', '#2c4a6b'], beard: ['moustache', '#6b4226'], clothes: material('blue'), holds: 'baton' }], // The Marshal
  [59, { skin: skins.warm, hair: ['long', '#33261e'], hat: ['cap', '#7a5433'], beard: ['moustache', '#33261e'], clothes: leather, holds: 'horse-head' }], // The Horselord
  [60, { skin: skins.pale, hair: ['braids', '#dcb561'], hat: ['cap', iron], clothes: iron, holds: 'bordered-shield' }], // The Defender
  [61, { skin: skins.pale, hair: ['long', '#b9b0a2'], beard: ['long', '#b9b0a2'], hat: ['cap', '#a33d2c'], clothes: material('sepia'), holds: 'gears' }], // The Inventor
  [62, { skin: skins.warm, hair: ['curls', '#6b4226'], beard: ['full', '#6b4226'], clothes: ivory, holds: 'chisel' }], // The Sculptor
  [63, { skin: skins.brown, hat: ['turban', '#d9c9a6'], beard: ['full', '#33261e'], clothes: material('violet'), holds: 'orrery' }], // The Astronomer
  [64, { skin: skins.warm, hair: ['short', '#ece4d4'], hat: ['captain', '#33322f'], beard: ['full', '#ece4d4'], clothes: material('black'), holds: 'ship-wheel' }], // The Captain
  [65, { skin: skins.pale, hair: ['curls', '#ece4d4'], clothes: material('red'), holds: 'musical-score' }], // The Composer
  [651, { skin: skins.warm, hair: ['bob', '#33261e'], hat: ['scarf', '#c5402f'], clothes: leather, holds: 'flying-flag' }], // The Revolutionary
  [66, { skin: skins.dark, hair: ['short', '#33261e'], hat: ['captain', '#4a2a5c'], clothes: material('violet'), holds: 'chess-knight' }], // The Strategist
  [67, { skin: skins.pale, hair: ['long', '#6b4226'], beard: ['moustache', '#6b4226'], clothes: material('black'), holds: 'drama-masks' }], // The Playwright
  [68, { skin: skins.warm, hair: ['bun', '#8d8375'], glasses: true, clothes: material('blue'), holds: 'wireframe-globe' }], // The Theorist
  [69, { skin: skins.pale, hat: ['brim', '#2a2a2e'], beard: ['moustache', '#8d8375'], clothes: material('black'), holds: 'factory' }], // The Industrialist
  [70, { skin: skins.dark, hair: ['curls', '#33261e'], clothes: material('yellow'), holds: 'microphone' }], // The Singer
  [71, { skin: skins.brown, hair: ['bun', '#ece4d4'], clothes: ivory, holds: 'peace-dove' }], // The Pacifist
  [72, { skin: skins.pale, hair: ['bob', '#a8512a'], glasses: true, clothes: material('green'), holds: 'laptop' }], // The Programmer
  [73, { skin: skins.brown, hair: ['short', '#8d8375'], clothes: material('blue'), holds: 'public-speaker' }], // The Statesman
];

const governments = [
  [74, 'stone-throne', 'whip'], // Despotism
  [75, 'queen-crown'], // Monarchy
  [76, 'greek-temple', 'sun'], // Theocracy
  [77, 'open-book', 'crown'], // Constitutional Monarchy
  [78, 'ionic-column'], // Republic
  [79, 'fist', 'cog'], // Communism
  [80, 'vote'], // Democracy
  [81, 'book-aura'], // Fundamentalism
];

// All cards that have one picture, the large silhouette, a small one before it.
const subjects = [
  [[82], 'scales'], // Code of Laws
  [[83], 'brick-wall', 'trowel'], // Masonry
  [[84], 'treasure-map'], // Cartography
  [[85], 'battle-gear'], // Warfare
  [[86], 'tribunal-jury'], // Justice System
  [[87], 'arch-bridge', 'pencil-ruler'], // Architecture
  [[88], 'sextant'], // Navigation
  [[89], 'chess-knight'], // Strategy
  [[90], 'quill-ink'], // Civil Service
  [[91], 'crane'], // Engineering
  [[92], 'satellite'], // Satellites
  [[93], 'archive-research', 'crossed-swords'], // Military Theory

  [[94, 104, 115, 127], 'pencil-ruler'], // Engineering Genius
  [[95, 105, 116], 'piggy-bank'], // Frugality
  [[96, 106, 117, 128], 'hammer-nails'], // Ideal Building Site
  [[97, 108, 119, 131], 'knight-banner'], // Patriotism
  [[98, 109, 120, 132], 'inspiration'], // Revolutionary Idea
  [[99, 110, 121], 'stone-pile'], // Rich Land
  [[100, 111, 123, 133], 'mona-lisa'], // Work of Art
  [[101, 112, 124], 'cornucopia'], // Bountiful Harvest
  [[102, 113], 'microscope'], // Breakthrough
  [[103, 114, 125], 'house', 'upgrade'], // Efficient Upgrade
  [[107, 118, 130], 'minerals'], // Mineral Deposit
  [[122], 'rally-the-troops'], // Wave of Nationalism
  [[126], 'palette'], // Endowment of the Arts
  [[129], 'ammo-box'], // Military Build-Up

  [[137, 143], 'village'], // Developed Territory
  [[138, 144], 'fruit-tree'], // Fertile Territory
  [[139, 145], 'ancient-ruins'], // Historic Territory
  [[140, 146], 'huts-village'], // Inhabited Territory
  [[141, 147], 'hill-fort'], // Strategic Territory
  [[142, 148], 'gold-stack'], // Wealthy Territory

  [[149], 'hourglass'], // No Event
  [[150], 'plow'], // Development of Agriculture
  [[151], 'anvil'], // Development of Crafts
  [[152], 'shop'], // Development of Markets
  [[153], 'discussion'], // Development of Politics
  [[154], 'prayer'], // Development of Religion
  [[155], 'telescope'], // Development of Science
  [[156], 'hut'], // Development of Settlement
  [[157], 'camel'], // Development of Trade Routes
  [[158], 'spears'], // Development of Warfare
  [[159], 'barbarian'], // Barbarians
  [[160], 'crossed-axes'], // Border Conflict
  [[161], 'templar-shield'], // Crusades
  [[162], 'musical-notes'], // Cultural Influence
  [[163], 'daggers'], // Foray
  [[164], 'grain-bundle'], // Good Harvest
  [[165], 'old-wagon'], // Immigration
  [[166], 'mining'], // New Deposits
  [[167], 'plague-doctor-profile'], // Pestilence
  [[168], 'drakkar'], // Raiders
  [[169], 'rat'], // Rats
  [[170], 'pitchfork', 'torch'], // Rebellion
  [[171], 'guillotine'], // Reign of Terror
  [[172], 'atom'], // Scientific Breakthrough
  [[173], 'wooden-fence'], // Uncertain Borders
  [[174], 'molotov'], // Civil Unrest
  [[175], 'missile-swarm'], // Cold War
  [[176], 'robber'], // Crime Wave
  [[177], 'profit'], // Economic Progress
  [[178], 'duffel-bag'], // Emigration
  [[179], 'broken-pottery'], // Iconoclasm
  [[180], 'scroll-quill'], // Independence Declaration
  [[181], 'wax-seal'], // International Agreement
  [[182], 'trophy'], // National Pride
  [[183], 'teacher'], // Popularization of Science
  [[184], 'ancient-columns'], // Ravages of Time
  [[185], 'walk', 'backpack'], // Refugees
  [[186], 'time-bomb'], // Terrorism
  [[187], 'farmer'], // Impact of Agriculture
  [[188], 'arc-triomphe'], // Impact of Architecture
  [[189], 'island'], // Impact of Colonies
  [[190], 'podium-winner'], // Impact of Competition
  [[191], 'tower-flag'], // Impact of Government
  [[192], 'party-popper'], // Impact of Happiness
  [[193], 'refinery'], // Impact of Industry
  [[194], 'meeple-army'], // Impact of Population
  [[195], 'gears'], // Impact of Progress
  [[196], 'brain'], // Impact of Science
  [[197], 'biceps'], // Impact of Strength
  [[198], 'circuitry'], // Impact of Technology
  [[199], 'pagoda'], // Impact of Wonders

  [[203], 'manacles'], // Enslave
  [[204, 208, 213], 'open-treasure-chest'], // Plunder
  [[205, 209, 214], 'catapult'], // Raid
  [[206], 'annexation'], // Annex
  [[207], 'cloak-dagger'], // Assassinate
  [[210], 'dynamite'], // Sabotage
  [[211], 'spy'], // Spy
  [[212], 'parachute'], // Armed Intervention
  [[215], 'lyre', 'broken-arrow'], // War over Culture
  [[216], 'burning-embers', 'wooden-crate'], // War over Resources
  [[217], 'cogsplosion'], // War over Technology
  [[218], 'hill-conquest'], // War over Territory
  [[219], 'lyre', 'rocket'], // War over Culture, era III
  [[220], 'greek-temple', 'gladius'], // Holy War

  [[221], 'open-gate'], // Open Border Agreement
  [[222], 'caravel', 'old-wagon'], // Trade Routes Agreement
  [[223], 'kneeling'], // Acceptance of Supremacy
  [[224], 'scales', 'two-coins'], // International Trade Agreement
  [[225], 'bordered-shield', 'house'], // Promise of Military Protection
  [[226], 'two-persons', 'light-bulb'], // Scientific Cooperation
  [[227], 'suitcase'], // International Tourism
  [[228], 'crossed-chains', 'queen-crown'], // Loss of Sovereignty
  [[229], 'swords-emblem'], // Military Pact
  [[230], 'peace-dove'], // Peace Treaty
];

/** What the plates of a large card leave free of its picture: upper and lower edge, by card. */
const visible = card => {
  if (card <= 24) return [52, 298];
  if (card <= 34) return [52, 278];
  if ([35, 36, 38, 41, 42, 43, 44].includes(card)) return [32, 263];
  if (card <= 50) return card === 37 || card === 39 || card === 40 || card >= 45 ? [32, 193] : [32, 263];
  if ((card >= 74 && card <= 81) || [83, 87, 91].includes(card)) return [72, 208];
  if (card >= 82 && card <= 93) return [72, 268];
  if (card >= 94 && card <= 133) return [32, 218];
  if (card >= 203 && card <= 220) return [32, 170];
  return [32, 193];
};

const ground = card => {
  if (card >= 94 && card <= 133) return 'goldenParchment';
  if (card >= 137 && card <= 148) return 'sea';
  if ((card >= 25 && card <= 34) || (card >= 203 && card <= 220)) return 'reddishParchment';
  return 'parchment';
};

const large = (card, subject) => [`cards/${card}.jpg`, 320, 300, cardPicture(ground(card), visible(card), subject)];
const small = (card, subject) => [`cards/small/${card}.jpg`, 92, 100, smallCardPicture(ground(card), subject)];
const both = (card, subject) => [large(card, subject), small(card, subject)];
const withSmallCard = card => card >= 149 || (card >= 51 && card <= 93);

const warPicture = (name, sign) => [`cards/war_${name}.png`, 225, 225, emblem('red', sign)];

export const pictures = [
  ...leaders.map(([card, person]) => [`civ/leader_${card}.png`, 84, 84, portrait('parchment', person)]),
  ...governments.map(([card, sign, second]) => [`civ/government_${card}.png`, 112, 112,
    emblem('stone', second ? { [sign]: [0, 0.08, 0.48], [second]: [0.12, -0.24, 0.26] } : sign)]),

  ...tokens.map(({ card, sign, smallSign }) => large(card, { sign, smallSign })),
  ...leaders.flatMap(([card, person]) => both(card, { markup: head(person) })),
  ...governments.flatMap(([card, sign, smallSign]) => both(card, { sign, smallSign })),
  ...subjects.flatMap(([cards, sign, smallSign]) => cards.flatMap(card =>
    withSmallCard(card) ? both(card, { sign, smallSign }) : [large(card, { sign, smallSign })])),

  warPicture('over_culture', 'lyre'),
  warPicture('over_resources', 'burning-embers'),
  warPicture('over_technology', 'cogsplosion'),
  warPicture('over_territory', 'hill-conquest'),
  warPicture('holy_war', 'greek-temple'),
];
