// Faces of players and computer players, all round.

import { wanted } from './rows.mjs';

export const pictures = [
  ['avatars/1.png', 135, 135, wanted('human player 1: engraved head of a young woman with braids, round, own ground colour')],
  ['avatars/2.png', 135, 135, wanted('human player 2: engraved head of a bearded man, round, own ground colour')],
  ['avatars/3.png', 135, 135, wanted('human player 3: engraved head of a woman with a crown of leaves, round, own ground colour')],
  ['avatars/4.png', 135, 135, wanted('human player 4: engraved head of an old man with a hat, round, own ground colour')],
  ['avatars/5.png', 135, 135, wanted('human player 5: engraved head of a girl with short hair, round, own ground colour')],
  ['avatars/6.png', 135, 135, wanted('human player 6: engraved head of a man with a turban, round, own ground colour')],
  ['avatars/7.png', 135, 135, wanted('human player 7: engraved head of a woman with a veil, round, own ground colour')],
  ['avatars/8.png', 135, 135, wanted('human player 8: engraved head of a boy with curls, round, own ground colour')],
  ['avatars/9.png', 135, 135, wanted('human player 9: engraved head of a man with glasses, round, own ground colour')],
  ['avatars/10.png', 135, 135, wanted('human player 10: engraved head of a woman with grey hair, round, own ground colour')],
  ['avatars/11.png', 135, 135, wanted('human player 11: engraved head of a man with a helmet, round, own ground colour')],
  ['avatars/12.png', 135, 135, wanted('human player 12: engraved head of a woman with a scarf, round, own ground colour')],
  ['avatars/13.png', 135, 135, wanted('the student who plays the missions: a child with a book')],
  ['avatars/1001.png', 135, 135, wanted('computer player of level 1, warlord: spiked helmet')],
  ['avatars/1002.png', 135, 135, wanted('computer player of level 2, chief: feathers')],
  ['avatars/1003.png', 135, 135, wanted('computer player of level 3, prince: small crown')],
  ['avatars/1004.png', 135, 135, wanted('computer player of level 4, king: large crown')],
  ['avatars/1005.png', 135, 135, wanted('computer player of level 5, emperor: laurel wreath')],
  ['avatars/add.png', 135, 135, wanted('light plus sign on a dark disc: empty seat')],
  ['avatars/empty.png', 135, 135, wanted('grey silhouette on a dark disc: no picture known')],
  ['avatars/empty_waiting.png', 135, 135, wanted('grey silhouette with an hourglass: online seat that waits for a participant')],
  ['avatars/transparent.png', 135, 135, wanted('fully transparent; fixes the box of an online picture')],
  ['avatars/avatar_ring.png', 135, 135, wanted('brass ring around a round picture, hole 125 across')],
  ['avatars/avatar_mask.png', 135, 135, wanted('opaque disc 125 across on transparent ground: stencil, alpha above 0.9 counts')],
  ['avatars/square_frame.png', 135, 135, wanted('square brass frame around an online picture')],
  ['avatars/left.png', 135, 135, wanted('dark disc, alpha 70 %, with an open door: the player has left')],
  ['avatars/left_square.png', 135, 135, wanted('the same, square')],
];
