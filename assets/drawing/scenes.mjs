// The large pictures: the old map on the table, empty or peopled by all eras, and the ground of the city.

import { place } from './drawing.mjs';
import { colours, material } from './materials.mjs';
import { silhouette, token } from './silhouettes.mjs';
import { parchment } from './surfaces.mjs';

const around = (x, y, size, drawing) => place(x - size / 2, y - size / 2, size, size, drawing)();
const engraved = (name, x, y, size, opacity = 0.55) => `<g opacity="${opacity}">${around(x, y, size, silhouette(name))}</g>`;
const standing = (name, colour, x, y, size) =>
  `<ellipse cx="${x}" cy="${y + size * 0.47}" rx="${size * 0.56}" ry="${size * 0.13}" fill="#5b3d1f" opacity=".4"/>` +
  `<g filter="${material('shadow')}">${around(x, y, size, token(name, colour))}</g>`;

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

/** Buildings and units of all eras around the title. */
export const mapOfAllEras = () => ground +
  standing('great-pyramid', 'yellow', 222, 165, 96) + standing('greek-temple', 'ivory', 355, 130, 104) +
  standing('mounted-knight', 'red', 495, 125, 92) + standing('medieval-village-01', 'steam', 630, 130, 104) +
  standing('windmill', 'green', 742, 166, 84) + standing('spartan', 'clay', 172, 335, 78) +
  standing('cannon', 'iron', 260, 420, 84) + standing('factory', 'steam', 385, 405, 98) +
  standing('steam-locomotive', 'black', 520, 420, 96) + standing('radio-tower', 'iron', 630, 400, 92) +
  standing('space-shuttle', 'neon', 735, 370, 108) +
  engraved('caravel', 872, 160, 84) + engraved('sea-serpent', 62, 110, 64, 0.5) + engraved('sperm-whale', 890, 390, 62, 0.5) +
  title + darkEdges;

const coast = 'M870 -10C900 90 845 150 880 240S960 380 905 460S930 560 915 610H1010V-10z';

/** The ground of the city: soft hills and woods at its edges, clearings where the buildings stand. */
export const cityMap = () => parchment({ shade: 0.7 })({ width: 1000, height: 600 }) + sea(coast) +
  engraved('peaks', 300, 80, 84, 0.3) + engraved('peaks', 362, 96, 56, 0.25) + engraved('forest', 520, 90, 64, 0.26) +
  engraved('forest', 60, 545, 66, 0.26) + engraved('pine-tree', 120, 560, 36, 0.26) + engraved('pine-tree', 640, 110, 34, 0.24) +
  engraved('pine-tree', 800, 80, 36, 0.24) + engraved('caravel', 950, 130, 64, 0.4) + engraved('sperm-whale', 955, 420, 48, 0.35);
