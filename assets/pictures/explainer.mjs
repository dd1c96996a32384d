// Pictures of the pages that explain the storage and the card row. They show both as their own screens do.

import { counters } from '../drawing/counters.mjs';
import { faded, place, stack } from '../drawing/drawing.mjs';
import { colours, material, statColours } from '../drawing/materials.mjs';
import { silhouette } from '../drawing/silhouettes.mjs';

const times = (count, make) => Array.from({ length: count }, (_, i) => make(i));
const outlined = (name, fill) => silhouette(name, { fill, outline: colours.outline, outlineWidth: 1.4 });

const ground = ({ width, height }) =>
  `<rect x="1" y="1" width="${width - 2}" height="${height - 2}" rx="12" fill="${colours.dark}" fill-opacity=".6" stroke="${colours.gold}" stroke-opacity=".5" stroke-width="1.2"/>`;

// The storage: a crate is a free package, and leaves its place empty while it is used.

const emptyPlace = ({ width }) =>
  `<rect x="2" y="2" width="${width - 4}" height="${width - 4}" rx="3" fill="none" stroke="#b08b58" stroke-width="1.8" stroke-dasharray="4 3"/>`;
const columns = (...drawings) => stack(...drawings.map((drawing, i) => place(i * 180, 0, 160, 110, drawing)));
const shelf = drawingAt => stack(...times(6, i => place(26 + (i % 3) * 38, 32 + Math.floor(i / 3) * 38, 32, 32, drawingAt(i))));
const crateWith = goods => stack(place(34, 24, 68, 68, counters.package), place(80, 48, 54, 54, goods));
const corrupted = (free, coins) => stack(
  shelf(i => (i < free ? counters.package : emptyPlace)),
  ...times(coins, i => place(80 - coins * 12 + i * 24, 4, 23, 23, outlined('bitten-coin', '#e6b84a'))));

// The card row: three planks, which wind from the cheap upper left to the dear lower right.

const planks = [
  { x: 0, y: 2, cards: 5, firstCard: 10, step: 38, markers: 212 },
  { x: 74, y: 57, cards: 4, firstCard: 278, step: -38, markers: 94 },
  { x: 0, y: 112, cards: 4, firstCard: 10, step: 38, markers: 164 },
];
const cardPlaces = planks.flatMap(({ y, cards, firstCard, step }) => times(cards, i => [firstCard + i * step, y + 4, 32, 42]));
const card = fill => ({ width, height }) =>
  `<rect x="1" y="1" width="${width - 2}" height="${height - 2}" rx="4" fill="${material(fill)}" stroke="${material('brass')}" stroke-width="2"/>`;
const onCards = (from, to, drawing) => stack(...cardPlaces.slice(from, to).map(box => place(...box, drawing)));
const wood = () => planks.map(({ x, y }) =>
  `<rect x="${x + 1}" y="${y}" width="244" height="50" rx="3" fill="${material('wood')}" stroke="${colours.gold}" stroke-opacity=".6"/>`).join('');
const prices = stack(...planks.flatMap(({ y, markers }, line) =>
  times(line + 1, i => place(markers + i * 26, y + 13, 25, 25, counters.civilAction))));
const row = (...more) => stack(wood, onCards(0, 13, card('sepia')), ...more);
const way = () =>
  `<path d="M140 137H46Q26 137 26 117V102Q26 82 46 82H274Q294 82 294 62V47Q294 27 274 27H40" fill="none" stroke="#ffdc7a" stroke-width="5" stroke-linecap="round"/>` +
  '<path d="M16 27L42 14V40z" fill="#ffdc7a"/>';
const crossedOut = ({ width, height }) =>
  `<path d="M6 11L${width - 6} ${height - 11}M${width - 6} 11L6 ${height - 11}" stroke="${statColours.unhappy}" stroke-width="5" stroke-linecap="round"/>`;

export const pictures = [
  ['civ/arrow_help.png', 50, 80, () =>
    `<path d="M17 4H33V42H47L25 76L3 42H17z" fill="${material('gold')}" stroke="${colours.outline}" stroke-width="1.6" stroke-linejoin="round"/>`],
  ['civ/info_ground.png', 580, 184, ground],
  ['civ/storage_bg.png', 520, 110, columns(
    crateWith(counters.resource), crateWith(counters.food), crateWith(outlined('flat-hammer', colours.light)))],
  ['civ/info_packages.png', 520, 110, columns(
    shelf(() => emptyPlace), shelf(() => faded(0.6, counters.package)), shelf(() => counters.package))],
  ['civ/info_corruption.png', 520, 110, columns(corrupted(6, 1), corrupted(3, 2), corrupted(0, 3))],
  ['civ/info_track_prices.png', 320, 164, row(prices)],
  ['civ/info_track_way.png', 320, 164, row(way)],
  ['civ/info_track_old.png', 320, 164, row(onCards(0, 3, stack(card('black'), crossedOut)))],
  ['civ/info_track_new.png', 320, 164, row(onCards(10, 13, card('yellowBright')))],
];
