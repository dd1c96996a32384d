// Backdrops, toasts and the two buttons that every dialog has.

import { flat, stack } from '../drawing/drawing.mjs';
import { icon } from '../drawing/silhouettes.mjs';
import { panel, roundButton } from '../drawing/controls.mjs';
import { pressable } from './rows.mjs';

const smallButton = sign => look => stack(roundButton('leather', { radius: 24, lift: 1, look }), icon(sign, 22, { y: -1 }));
const bar = colour => panel(colour, { margin: [5, 6, 9, 6], corner: 33 });

export const pictures = [
  // Backdrops are cut to any size, so they are one flat colour.
  ['bg_opacity.png', 64, 64, flat('#000', 0.6)],
  ['bg_dialog.png', 130, 130, flat('#150c06', 0.65)],
  ['bg_dialog_dark.png', 130, 130, flat('#0f0804', 0.8)],
  ['bg_dialog_white.png', 130, 130, flat('#fff', 0.3)],
  ['bg_dialog_red.png', 130, 130, flat('#5a120b', 0.8)],
  ['bg_dialog_green.png', 130, 130, flat('#1d4a16', 0.8)],
  // Quieter colours for the whole screen behind a dragged card.
  ['bg_drop_green.png', 64, 64, flat('#243a18', 0.84)],
  ['bg_drop_red.png', 64, 64, flat('#4c160e', 0.84)],

  ['toast_bg_info.png', 600, 80, bar('leather')],
  ['toast_bg_error.png', 600, 80, bar('redLeather')],
  ['games_white.png', 90, 70, stack(icon('laurels', 68, { fill: '#fff' }), icon('chess-pawn', 38, { fill: '#fff', y: -2 }))],

  ...pressable('civ/close.png', 56, 56, smallButton('cross')),
  ...pressable('civ/help.png', 56, 56, smallButton('question')),
];
