// The land on which the city stands: meadows on an old map, with a river, roads and a bay. Everything is paler than
// the miniatures and keeps clear of their places. Lengths count from the upper left of 1000 x 600.

import { colours, material } from './materials.mjs';
import { at, bush, cypress, joined, tree } from './miniatures/kit.mjs';
import { engraved } from './scenes.mjs';
import { parchment } from './surfaces.mjs';

const stroke = (d, colour, width, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" opacity="${opacity}"/>`;

// Middle, half width and half height.
const meadows = [
  [400, 310, 120, 52], [680, 300, 130, 48], [470, 440, 130, 44], [800, 420, 100, 60], [290, 180, 90, 50], [620, 150, 230, 44],
  [100, 360, 90, 60], [620, 560, 280, 30]];
const meadow = ([x, y, rx, ry]) => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}"/>`;
const grass = `<g fill="#93ad58" opacity=".42" filter="${material('haze')}">${meadows.map(meadow).join('')}</g>`;

const coast = 'M884 -10C912 70 850 130 876 220S948 330 900 420S924 540 908 610H1010V-10z';
const bay = 'M-10 452C60 440 120 452 180 448S276 452 292 492S300 560 286 610H-10z';
const river = 'M268 -10C250 30 272 50 258 90S256 160 238 214S222 300 230 350S222 420 240 462';
/** Banks first and water over them, so that the river opens into the bay. */
const waters =
  stroke(coast + bay, '#f3e6c2', 14, 0.7) + stroke(river, '#f3e6c2', 23, 0.6) + stroke(coast + bay, '#6d5a38', 3) + stroke(river, '#6d5a38',
    15.5) +
  `<path d="${coast}${bay}" fill="#8dbcbd"/>` + stroke(river, '#8dbcbd', 13) + stroke(river, '#a9d0cc', 5, 0.5);
const waves = [[60, 478], [112, 468], [240, 478], [258, 526], [130, 520], [930, 150], [946, 270], [936, 470], [956, 380]]
  .map(([x, y]) => stroke(`M${x} ${y}q5 -4 10 0t10 0t10 0`, '#d9ece4', 1.6)).join('');

const roads = [
  'M318 266C360 284 390 250 432 250S510 256 551 250S630 266 668 268S740 276 772 272', // past the wonders
  'M160 306C190 330 206 344 230 352S280 392 310 392S380 360 428 360S510 386 558 384S630 374 674 374S740 408 786 408', // from the mine to the farm
  'M155 416C190 414 196 380 200 338', 'M616 378C606 330 616 300 610 259',
  'M310 392C316 440 326 490 360 496S430 472 478 472S550 496 596 496S670 490 714 490', 'M558 384C556 430 530 450 526 480',
].join('');
const road = stroke(roads, '#7a5a33', 11, 0.3) + stroke(roads, '#f0e2bb', 8.5);
const bridge = '<path d="M218 347L243 358" stroke="#5c4020" stroke-width="15"/>' +
  '<path d="M218 347L243 358" stroke="#c39a63" stroke-width="12" stroke-dasharray="3.8 0.9"/>';

/** A mountain, lit from the left, with snow on its top. */
const mountain = ([x, y, size]) => `<g transform="translate(${x} ${y}) scale(${size / 100})">` +
  '<path d="M-60 0L-24 -46L-16 -42L0 -72L26 -34L34 -38L62 0z" fill="#c9b48a"/><path d="M0 -72L26 -34L34 -38L62 0H14L18 -20L2 -38z" fill="#a48d66"/>' +
  `<path d="M0 -72L13 -53L5 -56L0 -48L-5 -56L-10 -53z" fill="#f8f0da"/>${stroke('M-60 0L-24 -46L-16 -42L0 -72L26 -34L34 -38L62 0', '#6d5327', 140 / size)}</g>`;
const mountains = [[120, 190, 90], [180, 196, 76], [64, 214, 70], [140, 222, 62], [30, 150, 80], [330, 70, 70],
  [390, 60, 56]].map(mountain).join('');

// Foot, height and kind of every tree, the farthest first.
const leafy = height => tree(0, 0, height), slim = height => cypress(0, 0, height), low = height => bush(0, 0, height / 2);
const trees = [
  [296, 160, 22, leafy], [372, 166, 22, slim], [384, 170, 18, slim], [490, 160, 22, leafy], [606, 164, 22, leafy], [620, 170, 18, leafy],
  [838, 176, 24, slim], [850, 182, 20, slim],
  [352, 304, 20, leafy], [365, 310, 16, leafy], [504, 300, 22, slim], [516, 306, 18, slim], [584, 282, 9, low],
  [742, 322, 20, slim], [754, 326, 23, slim], [858, 290, 22, leafy], [846, 300, 18, leafy],
  [72, 376, 22, leafy], [58, 390, 20, leafy], [262, 296, 9, low], [862, 380, 22, slim],
  [386, 408, 9, low], [650, 424, 20, leafy], [668, 430, 22, leafy], [686, 428, 17, leafy], [276, 432, 22, slim], [288, 440, 18, slim],
];
const woods = `<g opacity=".72" stroke="${colours.ink}" stroke-width=".8" stroke-linejoin="round">` +
  `${joined(trees.map(([x, y, height, kind]) => at(x, y, '1 -1', kind(height))))}</g>`;

const field = ([x, y, fill]) =>
  `<g transform="translate(${x} ${y}) skewX(-35)" opacity=".65"><rect width="42" height="18" fill="${fill}" stroke="#6d5327"/>` +
  `${stroke('M7 2v14M14 2v14M21 2v14M28 2v14M35 2v14', '#6d5327', 1, 0.5)}</g>`;
const fields = [[822, 450, '#9db35c'], [806, 474, '#d9b552']].map(field).join('');

export const cityMap = box => parchment({ shade: 0.8 })(box) + grass + mountains + fields + road + waters + waves + bridge + woods +
  engraved('caravel', 950, 200, 56, 0.5);
