// The city map: its ground, the buildings, units and wonders that stand on it, and their workers.

import { centred, faded, markup, place, shadowed, stack } from '../drawing/drawing.mjs';
import { colours, material } from '../drawing/materials.mjs';
import { counters } from '../drawing/counters.mjs';
import { mapToken } from '../drawing/map-tokens.mjs';
import { cityMap } from '../drawing/scenes.mjs';
import { silhouette } from '../drawing/silhouettes.mjs';

// Card, size of the box, middle of the drawing (from the lower left) and its largest size, silhouette, colour and a
// smaller silhouette before it.
const rows = [
  [1, 132, 122, [80, 60], [98, 104], 'barn', 'green'], // Agriculture
  [2, 144, 124, [80, 63], [105, 110], 'water-mill', 'green'], // Irrigation
  [3, 118, 120, [80, 69], [105, 110], 'cow', 'clay'], // Selective Breeding
  [4, 166, 128, [80, 63], [115, 110], 'barn', 'red', 'farm-tractor'], // Mechanized Agriculture
  [5, 148, 168, [80, 63], [105, 110], 'furnace', 'clay'], // Bronze
  [6, 162, 130, [80, 63], [105, 110], 'gold-mine', 'sepia'], // Iron
  [7, 144, 140, [80, 63], [105, 110], 'factory', 'black', 'coal-wagon'], // Coal
  [8, 144, 134, [80, 63], [123, 110], 'oil-pump', 'iron'], // Oil
  [9, 146, 128, [80, 63], [105, 110], 'coliseum', 'sepia'], // Bread and Circuses
  [10, 148, 128, [80, 63], [124, 110], 'goal-keeper', 'green', 'soccer-ball'], // Team Sports
  [11, 142, 128, [80, 63], [105, 110], 'stadium', 'iron'], // Professional Sports
  [12, 138, 154, [74, 63], [123, 110], 'greek-temple', 'ivory'], // Philosophy
  [13, 144, 122, [80, 63], [105, 110], 'stone-tower', 'violet', 'fizzing-flask'], // Alchemy
  [14, 146, 134, [80, 63], [105, 110], 'observatory', 'blue'], // Scientific Method
  [15, 150, 148, [80, 63], [123, 110], 'server-rack', 'neon', 'radar-dish'], // Computers
  [16, 146, 124, [80, 63], [105, 110], 'bookshelf', 'blue'], // Printing Press
  [17, 148, 120, [80, 64], [115, 110], 'family-house', 'blue', 'newspaper'], // Journalism
  [18, 148, 128, [80, 63], [105, 110], 'tv-tower', 'neon', 'tv'], // Multimedia
  [19, 130, 130, [64, 63], [112, 110], 'dolmen', 'ivory'], // Religion
  [20, 138, 144, [80, 63], [105, 110], 'church', 'sepia'], // Theology
  [21, 146, 136, [80, 63], [115, 110], 'byzantin-temple', 'ivory'], // Organized Religion
  [22, 158, 120, [80, 67], [108, 110], 'theater-curtains', 'red'], // Drama
  [23, 164, 114, [80, 60], [98, 104], 'sydney-opera-house', 'red'], // Opera
  [24, 172, 120, [80, 69], [105, 110], 'film-projector', 'violet'], // Movies
  [25, 160, 120, [80, 66], [105, 110], 'biplane', 'iron'], // Air Force
  [26, 150, 140, [72, 63], [113, 110], 'cannon', 'black'], // Cannon
  [27, 168, 128, [80, 63], [113, 110], 'missile-launcher', 'iron'], // Rockets
  [28, 152, 130, [80, 63], [117, 110], 'mounted-knight', 'red'], // Knights
  [29, 126, 132, [72, 63], [123, 110], 'cavalry', 'blue'], // Cavalrymen
  [30, 142, 120, [80, 63], [119, 110], 'battle-tank', 'green'], // Tanks
  [31, 162, 132, [80, 63], [132, 110], 'caveman', 'clay'], // Warriors
  [32, 152, 134, [80, 63], [134, 110], 'swordman', 'iron'], // Swordsmen
  [33, 152, 134, [80, 63], [134, 110], 'musket', 'blue'], // Riflemen
  [34, 148, 134, [80, 63], [134, 110], 'kevlar-vest', 'green', 'ak47'], // Modern Infantry
  [35, 160, 142, [86, 64], [105, 111], 'colossus', 'steam'], // Colossus
  [36, 168, 162, [96, 54], [87, 91], 'mayan-pyramid', 'green', 'palm-tree'], // Hanging Gardens
  [37, 174, 188, [100, 64], [99, 111], 'egyptian-temple', 'ivory', 'tied-scroll'], // Library of Alexandria
  [38, 176, 192, [102, 64], [101, 111], 'great-pyramid', 'yellow'], // Pyramids
  [39, 164, 186, [94, 64], [105, 111], 'great-wall', 'sepia'], // Great Wall
  [40, 162, 160, [94, 57], [87, 97], 'congress', 'ivory', 'pope-crown'], // St. Peter's Basilica
  [41, 166, 176, [98, 59], [87, 102], 'indian-palace', 'ivory'], // Taj Mahal
  [42, 168, 168, [96, 54], [87, 91], 'saloon', 'clay', 'graduate-cap'], // Universitas Carolina
  [43, 168, 144, [100, 64], [105, 111], 'iron-tower', 'iron'], // Eiffel Tower
  [44, 138, 172, [80, 62], [93, 108], 'saint-basil-cathedral', 'red'], // Kremlin
  [45, 164, 154, [88, 68], [113, 120], 'ocean-liner', 'blue'], // Ocean Liner Service
  [46, 166, 184, [88, 59], [87, 102], 'steam-locomotive', 'black'], // Transcontinental Railroad
  [47, 162, 168, [90, 59], [87, 102], 'hamburger', 'yellow'], // Fast Food Chains
  [48, 172, 146, [98, 64], [105, 111], 'space-shuttle', 'ivory'], // First Space Flight
  [49, 172, 204, [96, 64], [99, 111], 'clapperboard', 'black', 'palm-tree'], // Hollywood
  [50, 164, 158, [94, 59], [87, 102], 'wireframe-globe', 'neon'], // Internet
];

/** What stands for each building, unit and wonder. */
export const tokens = rows.map(([card, width, height, middle, largest, sign, colour, smallSign]) =>
  ({ card, width, height, middle, largest, sign, colour, smallSign }));

/** A patch of ground that fades into the map. */
const ground = (fill, pattern = '') => ({ width, height }) =>
  `<ellipse cx="${width / 2}" cy="${height / 2}" rx="${width / 2 - 10}" ry="${height / 2 - 10}" fill="${fill}" opacity=".55" filter="${material('blur')}"/>` +
  `<g opacity=".35" transform="translate(${width / 2} ${height / 2})" fill="none" stroke="${colours.ink}" stroke-width="1.4">${pattern}</g>`;
const paving = '<path d="M-48 -8H48M-56 6H56M-44 20H44M-30 -22V-8M10 -22V-8M-40 -8V6M-8 -8V6M28 -8V6M-24 6V20M14 6V20"/>';
const runway = '<path d="M-66 26L34 -28M-34 34L66 -20"/><path d="M-50 30L50 -24" stroke-dasharray="10 7" stroke-width="2.4"/>';

/** Working figures by card type, each with its tool. */
const tools = ['pitchfork', 'war-pick', 'soccer-ball', 'round-bottom-flask', 'open-book', 'candle-light', 'drama-masks', 'broadsword', 'horse-head', 'cannon', 'biplane'];
const worker = (tool, fill, toolFill) => stack(
  place(2, 1, 28, 34, silhouette('worker', { fill, outline: colours.outline, outlineWidth: 1.5 })),
  place(7, 22, 23, 23, silhouette(tool, { fill: toolFill, outline: colours.outline, outlineWidth: 1.6 })));

export const pictures = [
  ['map/bg.jpg', 1000, 600, cityMap],
  ['map/red_bg.png', 200, 140, markup(`<ellipse rx="200" ry="140" fill="${material('redGlow')}"/>`)],
  ['map/ground_arena.png', 130, 70, ground('#e3c37c')],
  ['map/ground_library.png', 160, 90, ground('#cdbb93', paving)],
  ['map/ground_theater.png', 150, 80, ground('#cdbb93', '<path d="M-50 20A50 36 0 0 1 50 20M-36 20A36 26 0 0 1 36 20M-22 20A22 16 0 0 1 22 20"/>')],
  ['map/ground_airplane.png', 180, 100, ground('#b7a888', runway)],
  ['map/plane.png', 70, 40, shadowed(centred(0, 0, 62, silhouette('airplane', { fill: material('iron'), outline: colours.outline, outlineWidth: 1.2 })))],
  ['civ/storage_map.png', 22, 22, centred(0, 0, 21, counters.package)],
  ['civ/storage_map_old.png', 22, 22, faded(0.45, centred(0, 0, 21, counters.package))],
];

const hdPage = number => `map/map_buildings_${number}`;

export const atlases = [
  { path: 'civ/workers', width: 512, height: 128, frames: [
    ...tools.map((tool, i) => [`worker_${i + 1}.png`, 32, 46, worker(tool, '#e8c46a', colours.light)]),
    ...tools.map((tool, i) => [`worker_old_${i + 1}.png`, 32, 46, worker(tool, '#968c7e', '#c4bbab')]),
  ] },
  { path: hdPage(0), width: 2048, height: 2048, hdPages: { paths: [0, 1, 2, 3, 4].map(hdPage), width: 2048, height: 2048 },
    frames: tokens.flatMap(({ card, width, height, ...token }) => [
      [`tech_${card}.png`, width, height, mapToken(token)],
      [`tech_hover_${card}.png`, width, height, mapToken({ ...token, pressed: true })],
    ]) },
];
