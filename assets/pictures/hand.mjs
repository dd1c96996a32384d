// The strips of the civil and the military hand.

import { wanted } from './rows.mjs';

export const pictures = [
  ['civ/hand_ico.png', 50, 40, wanted('light fan of cards; drawn at 0.7 and opacity 150')],
  ['civ/hand_left.png', 60, 151, wanted('left end of the strip of the civil hand: brown leather, brass rule above')],
  ['civ/hand_middle.png', 67, 151, wanted('middle section of the strip of the civil hand: brown leather')],
  ['civ/hand_right.png', 60, 151, wanted('right end of the strip of the civil hand: brown leather')],
  ['civ/hand_left2.png', 60, 151, wanted('left end of the strip of the military hand: reddish leather, brass rule above')],
  ['civ/hand_middle2.png', 67, 151, wanted('middle section of the strip of the military hand: reddish leather')],
  ['civ/hand_right2.png', 60, 151, wanted('right end of the strip of the military hand: reddish leather')],
];
