// Pictures of the explainer pages.

import { wanted } from './rows.mjs';

export const pictures = [
  ['civ/arrow_help.png', 50, 80, wanted('gold arrow that points DOWN')],
  ['civ/storage_bg.png', 520, 110, wanted('three dark plates side by side, 160 wide, six packages each: with stone blocks, with grain, with a hammer')],
  ['civ/info_packages.png', 520, 110, wanted('the same three plates: six filled packages; six packages being filled (arrow from above); six empty ones')],
  ['civ/info_corruption.png', 520, 110, wanted('the same three plates with 6, 3 and 0 empty packages and 1, 2 and 3 bitten coins above them')],
  ['civ/info_track.png', 520, 110, wanted('card row: 13 small card backs in groups of 5, 4 and 4; below each group 1, 2 or 3 white action tokens, above all an arrow to the left')],
];
