// Wars, pacts and the figures of events.

import { wanted } from './rows.mjs';

export const pictures = [
  ['civ/up.png', 170, 60, wanted('green plate with an arrow up at its left; a number stands centred at x 120')],
  ['civ/down.png', 170, 60, wanted('red plate with an arrow down at its left; a number stands centred at x 120')],
  ['civ/war_215.png', 96, 96, wanted('war over culture: broken lyre, light on a red round ground')],
  ['civ/war_216.png', 96, 96, wanted('war over resources: burning crate, light on a red round ground')],
  ['civ/war_217.png', 96, 96, wanted('war over technology: broken gear, light on a red round ground')],
  ['civ/war_218.png', 96, 96, wanted('war over territory: flag on a captured hill, light on a red round ground')],
  ['civ/war_219.png', 96, 96, wanted('war over culture, era III: broken lyre with a rocket, light on a red round ground')],
  ['civ/war_220.png', 96, 96, wanted('war over religion: two temples under one sword, light on a red round ground')],
  ['civ/aggression.png', 96, 96, wanted('aggression: fist through a shield, light on a red round ground')],
  ['civ/pact_221.png', 74, 74, wanted('pact 221, Open Border Agreement: open gate, light on a dark blue round ground')],
  ['civ/pact_222.png', 74, 74, wanted('pact 222, Trade Routes Agreement: ship and wagon, light on a dark blue round ground')],
  ['civ/pact_223.png', 74, 74, wanted('pact 223, Acceptance of Supremacy: kneeling figure, light on a dark blue round ground')],
  ['civ/pact_224.png', 74, 74, wanted('pact 224, International Trade Agreement: scales and coins, light on a dark blue round ground')],
  ['civ/pact_225.png', 74, 74, wanted('pact 225, Promise of Military Protection: shield over a house, light on a dark blue round ground')],
  ['civ/pact_226.png', 74, 74, wanted('pact 226, Scientific Cooperation: two heads under one bulb, light on a dark blue round ground')],
  ['civ/pact_227.png', 74, 74, wanted('pact 227, International Tourism: suitcase, light on a dark blue round ground')],
  ['civ/pact_228.png', 74, 74, wanted('pact 228, Loss of Sovereignty: crown on a chain, light on a dark blue round ground')],
  ['civ/pact_229.png', 74, 74, wanted('pact 229, Military Pact: two swords tied together, light on a dark blue round ground')],
  ['civ/pact_230.png', 74, 74, wanted('pact 230, Peace Treaty: dove and paper, light on a dark blue round ground')],
];
