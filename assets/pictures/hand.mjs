// The strips on which the cards of both hands lie; a closed hand shows only the upper 25.

import { colours, material } from '../drawing/materials.mjs';
import { icon } from '../drawing/silhouettes.mjs';

const strip = leather => ({ width, height }) =>
  `<rect y="2" width="${width}" height="${height - 2}" fill="${material(leather)}"/>` +
  `<rect width="${width}" height="5" fill="${colours.outline}" opacity=".6"/><rect y="1" width="${width}" height="3" fill="${material('brass')}"/>`;

const pieces = (leather, ending) => [
  [`civ/hand_left${ending}.png`, 60, 151, strip(leather)],
  [`civ/hand_middle${ending}.png`, 67, 151, strip(leather)],
  [`civ/hand_right${ending}.png`, 60, 151, strip(leather)],
];

export const pictures = [
  ['civ/hand_ico.png', 50, 40, icon('poker-hand', 44)],
  ...pieces('leather', ''),
  ...pieces('redLeather', '2'),
];
