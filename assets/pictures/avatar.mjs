// Faces of the players and of the computer's five levels, and what stands in for a missing face. All are round.

import { disc, ring } from '../drawing/controls.mjs';
import { flat, markup, nothing, stack } from '../drawing/drawing.mjs';
import { colours, material } from '../drawing/materials.mjs';
import { hairColours as hair, portrait, portraitRim, skins } from '../drawing/portraits.mjs';
import { icon } from '../drawing/silhouettes.mjs';

const face = (name, ground, person) => [`avatars/${name}.png`, 135, 135, portrait(ground, person)];

const darkDisc = disc('#241a13', { opacity: 0.95 });
const greySign = (sign, size, place) => icon(sign, size, { fill: '#a89a86', ...place });
const squareFrame = `<rect x="3" y="3" width="129" height="129" fill="none" stroke="${material('brass')}" stroke-width="6"/>` +
  `<rect x="6.5" y="6.5" width="122" height="122" fill="none" stroke="${colours.outline}" stroke-width="1"/>`;

export const pictures = [
  face(1, 'blue', { skin: skins.pale, hair: ['braids', hair.red], clothes: material('green') }),
  face(2, 'green', { skin: skins.warm, hair: ['short', hair.brown], beard: ['full', hair.brown], clothes: material('sepia') }),
  face(3, 'violet', { skin: skins.brown, hair: ['long', hair.black], hat: ['leaves', '#7fae5c'], clothes: material('ivory') }),
  face(4, 'sepia', { skin: skins.pale, beard: ['full', hair.white], hat: ['brim', '#6a4a30'], clothes: material('black') }),
  face(5, 'yellow', { skin: skins.warm, hair: ['bob', hair.black], clothes: material('red') }),
  face(6, 'sea', { skin: skins.brown, beard: ['full', hair.black], hat: ['turban', '#e9dcc0'], clothes: material('blue') }),
  face(7, 'red', { skin: skins.dark, hat: ['veil', '#5f8fa8'], clothes: material('ivory') }),
  face(8, 'field', { skin: skins.dark, hair: ['curls', hair.black], clothes: material('yellow') }),
  face(9, 'stone', { skin: skins.pale, hair: ['short', hair.blond], glasses: true, beard: ['moustache', hair.blond], clothes: material('blue') }),
  face(10, 'clay', { skin: skins.warm, hair: ['bun', hair.grey], clothes: material('violet') }),
  face(11, 'iron', { skin: skins.warm, hat: ['helmet', material('steam')], clothes: material('red') }),
  face(12, 'goldenParchment', { skin: skins.brown, hair: ['long', hair.brown], hat: ['scarf', '#b8443a'], clothes: material('green') }),
  face(13, 'sky', { skin: skins.pale, hair: ['bob', hair.brown], clothes: material('green'), holds: 'open-book' }),

  face(1001, 'black', { skin: skins.warm, hat: ['spiked', '#4d4d55'], beard: ['moustache', hair.black], clothes: material('redLeather') }),
  face(1002, 'sepia', { skin: skins.brown, hair: ['long', hair.black], hat: ['feathers', '#c5402f'], clothes: material('leather') }),
  face(1003, 'blue', { skin: skins.pale, hair: ['short', hair.blond], hat: ['circlet', material('gold')], clothes: material('violet') }),
  face(1004, 'red', { skin: skins.warm, hair: ['short', hair.grey], beard: ['full', hair.grey], hat: ['crown', material('gold')], clothes: material('blue') }),
  face(1005, 'violet', { skin: skins.pale, hair: ['short', hair.brown], hat: ['leaves', material('gold')], clothes: material('ivory') }),

  ['avatars/add.png', 135, 135, stack(darkDisc, icon('plus', 56), portraitRim)],
  ['avatars/empty.png', 135, 135, stack(darkDisc, greySign('character', 76, { y: 4 }), portraitRim)],
  ['avatars/empty_waiting.png', 135, 135, stack(darkDisc, greySign('character', 76, { y: 4 }), icon('sands-of-time', 36, { x: 24, y: 24 }), portraitRim)],
  ['avatars/transparent.png', 135, 135, nothing],
  ['avatars/avatar_ring.png', 135, 135, ring(67, 62.5)],
  ['avatars/avatar_mask.png', 135, 135, disc('#fff', { radius: 62.5 })],
  ['avatars/square_frame.png', 135, 135, markup(squareFrame)],
  ['avatars/left.png', 135, 135, stack(disc(colours.dark, { opacity: 0.7 }), icon('exit-door', 70))],
  ['avatars/left_square.png', 135, 135, stack(flat(colours.dark, 0.7), icon('exit-door', 70))],
];
