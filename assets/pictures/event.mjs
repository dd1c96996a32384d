// Wars, aggressions and pacts, and the plates of gains and losses.

import { emblem } from '../drawing/badges.mjs';
import { panel } from '../drawing/controls.mjs';
import { stack } from '../drawing/drawing.mjs';
import { icon } from '../drawing/silhouettes.mjs';

const war = (card, signs) => [`civ/war_${card}.png`, 96, 96, emblem('red', signs)];
const pact = (card, signs) => [`civ/pact_${card}.png`, 74, 74, emblem('darkBlue', signs)];
const change = (colour, arrow) => stack(panel(colour, { corner: 16, grain: false }), icon(arrow, 34, { x: -50, y: -3 }));

export const pictures = [
  ['civ/up.png', 170, 60, change('green', 'arrow-up')],
  ['civ/down.png', 170, 60, change('red', 'arrow-down')],

  war(215, { lyre: [-0.03, -0.02, 0.56], 'broken-arrow': [0.14, 0.14, 0.34] }), // culture
  war(216, { 'burning-embers': [0, -0.1, 0.54], 'wooden-crate': [0, 0.2, 0.3] }), // resources
  war(217, 'cogsplosion'), // technology
  war(218, 'hill-conquest'), // territory
  war(219, { lyre: [-0.1, 0.02, 0.48], rocket: [0.18, -0.1, 0.36] }), // culture, era III
  war(220, { 'greek-temple': [-0.19, 0.12, 0.32], church: [0.19, 0.12, 0.32], gladius: [0, -0.14, 0.4] }), // religion
  ['civ/aggression.png', 96, 96, emblem('red', 'shield-impact')],

  pact(221, 'open-gate'), // open borders
  pact(222, { caravel: [-0.12, -0.1, 0.42], 'old-wagon': [0.12, 0.17, 0.38] }), // trade routes
  pact(223, 'kneeling'), // supremacy
  pact(224, { scales: [0, -0.07, 0.56], 'two-coins': [0, 0.27, 0.24] }), // international trade
  pact(225, { 'bordered-shield': [0, -0.14, 0.42], house: [0, 0.2, 0.32] }), // military protection
  pact(226, { 'light-bulb': [0, -0.16, 0.32], 'two-persons': [0, 0.17, 0.4] }), // science
  pact(227, 'suitcase'), // tourism
  pact(228, { 'queen-crown': [0, -0.14, 0.46], 'crossed-chains': [0, 0.2, 0.34] }), // lost sovereignty
  pact(229, 'swords-emblem'), // military pact
  pact(230, 'peace-dove'), // peace
];
