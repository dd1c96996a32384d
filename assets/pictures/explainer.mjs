// Pictures of the pages that explain the storage and the card row.

import { panel } from '../drawing/controls.mjs';
import { counters } from '../drawing/counters.mjs';
import { place, stack } from '../drawing/drawing.mjs';
import { colours, material } from '../drawing/materials.mjs';
import { icon, silhouette } from '../drawing/silhouettes.mjs';

const emptyPackage = ({ width }) =>
  `<rect x="2" y="2" width="${width - 4}" height="${width - 4}" rx="3" fill="${colours.dark}" stroke="#b08b58" stroke-width="1.8" stroke-dasharray="4 3"/>`;

/** A dark plate with six packages, the first `filled` ones full, and something above or on them. */
const packages = (filled, ...extras) => stack(
  panel('black', { margin: [2, 2, 5, 2], corner: 10, grain: false }),
  ...Array.from({ length: 6 }, (_, i) => place(26 + (i % 3) * 38, 26 + Math.floor(i / 3) * 36, 32, 32, i < filled ? counters.package : emptyPackage)),
  ...extras);
const threePlates = (...plates) => stack(...plates.map((plate, i) => place(i * 180, 0, 160, 110, plate)));
const goods = drawing => Array.from({ length: 6 }, (_, i) => place(31 + (i % 3) * 38, 31 + Math.floor(i / 3) * 36, 22, 22, drawing));
const lostCoins = count => Array.from({ length: count }, (_, i) =>
  place(80 - count * 11 + i * 22, 4, 21, 21, silhouette('bitten-coin', { fill: '#e6b84a', outline: colours.outline, outlineWidth: 1 })));

/** The card row: what lies further right costs more actions. */
const cardRow = () => {
  const groups = [[0, 5], [5, 4], [9, 4]];
  const cards = groups.flatMap(([first, count], group) => Array.from({ length: count }, (_, i) =>
    `<rect x="${8 + (first + i) * 37 + group * 14}" y="30" width="32" height="44" rx="4" fill="${material('leather')}" stroke="${material('brass')}" stroke-width="2"/>`));
  const tokens = groups.flatMap(([first, count], group) => Array.from({ length: group + 1 }, (_, i) =>
    place(8 + (first + count / 2) * 37 + group * 14 - (group + 1) * 12 + i * 24, 82, 24, 24, counters.civilAction)()));
  return cards.join('') + tokens.join('') +
    `<path d="M500 15H34" stroke="${colours.gold}" stroke-width="4"/><path d="M16 15L38 5V25z" fill="${colours.gold}"/>`;
};

export const pictures = [
  ['civ/arrow_help.png', 50, 80, () =>
    `<path d="M17 4H33V42H47L25 76L3 42H17z" fill="${material('gold')}" stroke="${colours.outline}" stroke-width="1.6" stroke-linejoin="round"/>`],
  ['civ/info_ground.png', 580, 184, panel('black', { margin: [2, 2, 5, 2], corner: 12, grain: false })],
  ['civ/storage_bg.png', 520, 110, threePlates(
    packages(0, ...goods(counters.resource)), packages(0, ...goods(counters.food)), packages(0, ...goods(icon('flat-hammer', 20))))],
  ['civ/info_packages.png', 520, 110, threePlates(packages(6), packages(3, icon('arrow-down', 40, { y: 4 })), packages(0))],
  ['civ/info_corruption.png', 520, 110, threePlates(packages(0, ...lostCoins(1)), packages(3, ...lostCoins(2)), packages(6, ...lostCoins(3)))],
  ['civ/info_track.png', 520, 110, cardRow],
];
