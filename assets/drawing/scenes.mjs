// The large pictures: the old map on the table, empty or peopled by all eras.

import { place } from './drawing.mjs';
import { colours, material } from './materials.mjs';
import { miniature } from './miniatures/miniature.mjs';
import { silhouette } from './silhouettes.mjs';
import { parchment } from './surfaces.mjs';

const around = (x, y, size, drawing) => place(x - size / 2, y - size / 2, size, size, drawing)();
export const engraved = (name, x, y, size, opacity = 0.55) => `<g opacity="${opacity}">${around(x, y, size, silhouette(name))}</g>`;

/** Sea with its coast line; `side` is the path along the land, closed around the water. */
const sea = path =>
  `<path d="${path}" fill="#7fa6a8" opacity=".5"/>` +
  [0, 1, 2].map(i => `<path d="${path}" fill="none" stroke="#5c4020" stroke-width="${2 - i * 0.5}" opacity="${0.5 - i * 0.15}" transform="translate(${i * 5} 0)"/>`).join('');

const grid = Array.from({ length: 11 }, (_, i) => `<path d="M${i * 96} 0V540M0 ${i * 96}H960" stroke="#5c4020" stroke-width=".7" opacity=".16"/>`).join('');

const east = 'M770 -10C800 70 735 130 790 205S858 330 812 410S850 500 832 550H970V-10z';
const west = 'M150 -10C120 60 175 95 130 160S60 210 40 260S30 330 -10 340V-10z';

const ground = parchment({ shade: 0.8 })({ width: 960, height: 540 }) + sea(east) + sea(west) + grid;
const darkEdges = `<rect width="960" height="540" fill="${material('vignette')}"/>`;

const route = '<path d="M215 455C300 520 420 500 520 512S700 470 760 430" fill="none" stroke="#7a2a1a" stroke-width="3" stroke-dasharray="9 8" opacity=".5"/>';

/** The middle 400 x 400 stays calm: the ring of buttons lies there. */
export const mapOnTheTable = () => ground + route +
  engraved('peaks', 215, 110, 90) + engraved('peaks', 275, 130, 62, 0.45) + engraved('forest', 200, 250, 74, 0.45) +
  engraved('huts-village', 205, 375, 74, 0.4) + engraved('pine-tree', 250, 330, 38, 0.4) + engraved('castle-ruins', 745, 290, 62, 0.45) +
  engraved('forest', 712, 120, 60, 0.4) + engraved('windmill', 745, 405, 52, 0.45) +
  engraved('caravel', 875, 145, 84) + engraved('sperm-whale', 890, 370, 66, 0.5) + engraved('sea-serpent', 55, 95, 64, 0.5) +
  engraved('compass', 105, 450, 104, 0.5) + darkEdges;

const title =
  '<g font-family="Cinzel" font-weight="700" text-anchor="middle" font-size="62" letter-spacing="5">' +
  `<text x="483" y="290" fill="${colours.light}" stroke="${colours.light}" stroke-width="9" stroke-linejoin="round" opacity=".55" filter="${material('blur')}">CIVILIZATION</text>` +
  `<text x="480" y="286" fill="${colours.outline}">CIVILIZATION</text></g>` +
  `<rect x="250" y="309" width="460" height="3" fill="${material('fadingBrass')}"/><rect x="250" y="224" width="460" height="3" fill="${material('fadingBrass')}"/>`;

// Miniature, place of its foot, and scale; the eras follow each other like lines of text.
const aroundTitle = [
  ['pyramids', 222, 210, 1.1], ['academy', 360, 180, 1.15], ['knight', 495, 172, 1.1], ['cathedral', 625, 180, 1.15], ['irrigation', 745, 208, 1],
  ['warriors', 172, 372, 0.9], ['cannon', 256, 456, 0.95], ['observatory', 380, 456, 1.1], ['railroad', 510, 462, 1.1], ['broadcastingHouse', 630, 452, 1.05], ['spaceFlight', 740, 428, 1],
];

/** Buildings and units of all eras around the title. */
export const mapOfAllEras = () => ground +
  aroundTitle.map(([name, x, y, scale]) => miniature(name, x, y, { scale })).join('') +
  engraved('caravel', 872, 160, 84) + engraved('sea-serpent', 62, 110, 64, 0.5) + engraved('sperm-whale', 890, 390, 62, 0.5) +
  title + darkEdges;
