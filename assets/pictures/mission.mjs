// The mission picker, and what guides the player through a mission.

import { plate } from '../drawing/controls.mjs';
import { centred, markup, place, shadowed, stack } from '../drawing/drawing.mjs';
import { colours, material } from '../drawing/materials.mjs';
import { silhouette } from '../drawing/silhouettes.mjs';
import { parchment } from '../drawing/surfaces.mjs';
import { pressable } from './rows.mjs';

/** A strip behind texts; it is laid edge to edge along its short side, so it changes only across. */
const veil = fade => ({ width, height }) => `<rect width="${width}" height="${height}" fill="${material(fade)}"/>`;

/** A slim gold arrow whose tip is the middle of the lower edge. */
const pointer = ({ width, height }) => {
  const x = width / 2;
  const shape = `M${x - 9} 3Q${x + 12} ${height * 0.45} ${x + 3.5} ${height - 24}L${x + 13} ${height - 27}L${x} ${height - 1}L${x - 13} ${height - 27}` +
    `L${x - 3.5} ${height - 24}Q${x + 3} ${height * 0.45} ${x - 9} 3z`;
  return `<path d="${shape}" fill="${material('gold')}" stroke="${colours.outline}" stroke-width="1.4" stroke-linejoin="round"/>`;
};

/** Marks the spot to tap; its dark edges set it off from parchment. */
const spotRing = markup(`<g fill="none"><circle cx="45" cy="45" r="41" stroke="${colours.outline}" stroke-width="7.5"/>` +
  '<circle cx="45" cy="45" r="41" stroke="#ffd54a" stroke-width="4.5"/></g>');

const speech = fill => shadowed(centred(0, 0, 38, silhouette('chat-bubble', { fill })));

export const pictures = [
  ...pressable('civ/mission_card.png', 180, 260, look => stack(
    plate('leather', { corner: 14, look }),
    place(13, 12, 154, 113, parchment()),
    markup(`<rect x="13" y="12" width="154" height="113" fill="none" stroke="${colours.gold}" stroke-width="1.5"/>`))),
  ['civ/lock.png', 60, 70, shadowed(centred(0, 0, 60, silhouette('padlock', { fill: material('brass'), outline: colours.outline, outlineWidth: 1.6 })))],
  ['civ/circle_drop.png', 90, 90, spotRing],
  ['civ/help_bg.png', 580, 120, veil('fadeIn')],
  ['civ/help_bg_middle.png', 600, 120, veil('fadeInAndOut')],
  ['civ/speak_light.png', 44, 40, speech('#f3e3bb')],
  ['civ/speak.png', 44, 40, speech('#9a7a43')],
  ['civ/arrow_gold.png', 40, 105, pointer],
  ['civ/arrow_gold_long.png', 40, 200, pointer],
  ['civ/arrow_gold_long2.png', 40, 250, pointer],
];
