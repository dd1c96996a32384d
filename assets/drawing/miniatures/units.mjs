// Infantry, cavalry, artillery and the air force. All face right.

import { material, paints } from '../materials.mjs';
import { at, ball, dot, flag, flame, line, opening, oval, painted, rect, rod, shape, times, turned, tyre, wheel } from './kit.mjs';

const { black, blue, clay, gold, iron, olive, red, water, white, wood } = paints;
const skin = '#efc79a';

// A soldier is 56 high: his hips are at y 20, his right hand at (13, 28), the middle of his head at y 46.

const hats = {
  hair: [shape('M-7.5 41Q-10 55 0 54.5Q8 55 7.5 49Q0 51 -3 48L-4 41z', wood.dark), rod('M-7 49.5Q0 52 7 50', red.plain, 1)],
  helmet: [shape('M-8 40Q-10 54 0 58Q8 55 8 48.5H-2.5V40z', material('ironRound')), rod('M-8 49h16', iron.light, 1)],
  visor: [
    shape('M-1 54Q-6 66 -16 56Q-9 57 -6 51z', red.plain), rect(-7.5, 38.5, 15.5, 17, material('ironRound'), 5),
    line('M0 48h8M4.5 48v-6', opening, 1.6)],
  shako: [oval(4, 63, 2, 4, red.plain), shape('M-6.5 49L-7.5 61H7.5L6.5 51L11 49z', black.dark), painted(dot(3, 55.5, 2, gold.light))],
  steel: shape('M-9 46Q-10 57 0 57Q8 57 8.5 51L10.5 49H-2L-4 46z', material('oliveRound')),
};
const gun = (stock, length) =>
  turned(12, 26, 76, rod(`M0 0H${length}`, iron.light, 1), shape(`M-12 -3L-2 -1.2H${length * 0.6}V1.4H-12z`, stock));
const weapons = {
  spear: [rod('M12 2L15 56', wood.light, 1.4), shape('M15 53q5 4 0.7 13q-5 -8 -0.7 -13z', paints.stone.light)],
  sword: turned(13, 28, -14, shape('M-2.2 4V28L0 33L2.2 28V4z', iron.light), rod('M0 -4V3M-5 4H5', gold.plain, 1.4)),
  musket: gun(wood.plain, 38),
  rifle: turned(11, 28, 22, rod('M8 1H22', black.plain, 1), shape('M-15 -3L-6 -1H1L3 -7H7L6 -1H14V3H-15z', black.plain)),
  lance: [rod('M-8 16L44 52', white.light, 1.8), shape('M40 49l-13 2l4 -4l-6 -3l6 -1z', gold.plain)],
  sabre: turned(13, 28, -24, shape('M-1.5 3Q1 20 -4 32Q6 20 2 3z', iron.light), rod('M0 -3V2M-4 3H4', gold.plain, 1.2)),
};
const roundShield = [dot(-6, 27, 9, wood.light), ball(-6, 27, 2.6, 'clay')];
const kiteShield = [
  shape('M-14 37H2Q3 22 -6 15Q-15 22 -14 37z', red.plain), painted(shape('M-13.5 26L-6 33L1.5 26L0 22.5L-6 28L-12 22.5z', gold.light))];
const crossBelts = line('M-6 37L6 23M6 37L-6 23', white.light, 1.8);
const pack = rect(-13, 24, 7, 13, olive.dark, 2);

/** All of a soldier but his legs. */
const upperBody = ({ coat, sleeve = coat.plain, hat, weapon, gear = [] }) => [
  shape('M-9 17L-7.5 35Q-7 39 0 39T7.5 35L9 17z', coat.plain), line('M-8 22.5h16', opening, 1.8),
  dot(0, 46, 7.2, skin), painted(dot(1.2, 46, 0.9, opening), dot(5, 46, 0.9, opening)), hats[hat],
  rod('M6 35L9 29L13 28', sleeve, 3.6), weapons[weapon], dot(13, 28, 2.4, skin), gear];
const leg = (x, trousers) => [rod(`M${x * 0.8} 18L${x} 4`, trousers, 4.6), shape(`M${x - 3} 0v6h6l3.5 -4v-2z`, wood.dark)];
const soldier = look => [leg(-4.5, look.trousers), leg(4.5, look.trousers), upperBody(look)];
const squad = look => [at(-30, 7, 0.98, soldier(look)), at(27, 7, 0.98, soldier(look)), at(-3, 0, 1.12, soldier(look))];

const horse = (coat, mane) => [
  shape('M-27 38Q-44 38 -42 12Q-34 18 -33 29z', mane), rod('M-14 26L-12 14L-16 2M20 28L32 23L30 13', coat.dark, 4),
  rod('M-22 28L-27 14L-26 2M14 26L16 13L15 2', coat.plain, 4.4),
  [[-29, 0], [-19, 0], [12, 0], [27, 9.5]].map(([x, y]) => rect(x, y, 6.5, 3.4, black.dark, 1)),
  shape('M8 40Q12 60 27 63L24 54L16 40z', mane),
  shape('M-30 31Q-30 42 -17 42Q-3 39 10 42Q16 56 26 60L28 66L31 60Q36 57 43 46Q42 40 37 42L29 47Q26 42 25 33Q23 21 12 21H-10Q-30 17 -30 31z', coat.plain),
  painted(dot(32, 54, 1.1, opening)), line('M35 43.5l4 7M37 46Q24 40 12 46', opening, 0.9)];
const rider = look => [
  at(-4, 24, 0.92, upperBody(look)), rod('M-4 41L3 34L1 25', look.trousers, 4.6), shape('M-2 21v7h6l3.5 -5v-2z', black.dark)];

const tracks = (x, width) => [
  rect(x, 0, width, 17, black.dark, 8.5), times(6,
    i => [dot(x + 9 + i * (width - 18) / 5, 8.5, 5.6, olive.plain), dot(x + 9 + i * (width - 18) / 5, 8.5, 1.6, black.dark)])];
const rocket = y => [
  shape(`M2 ${y - 7}l9 4v6l-9 4z`, red.plain), rect(4, y - 3.6, 48, 7.2, white.light),
  shape(`M52 ${y - 3.6}q9 0 14 3.6q-5 3.6 -14 3.6z`, red.plain)];

export const units = {
  warriors: squad({ coat: clay, sleeve: skin, trousers: skin, hat: 'hair', weapon: 'spear', gear: roundShield }),
  swordsmen: squad({ coat: iron, trousers: iron.dark, hat: 'helmet', weapon: 'sword', gear: kiteShield }),
  riflemen: squad({ coat: blue, trousers: white.light, hat: 'shako', weapon: 'musket', gear: crossBelts }),
  modernInfantry: squad({ coat: olive, trousers: olive.dark, hat: 'steel', weapon: 'rifle', gear: pack }),

  knight: [
    horse({ plain: white.light, dark: white.dark }, iron.dark),
    shape('M-31 16Q-33 42 -17 43Q-3 40 11 43L26 36L25 16l-7 3l-7 -3l-7 3l-7 -3l-7 3l-7 -3l-7 3z', red.plain),
    line('M-30.5 23h55', gold.light, 1.8),
    rider({ coat: iron, trousers: iron.light, hat: 'visor', weapon: 'lance', gear: kiteShield })],
  cavalryman: [
    horse(wood, black.dark), shape('M-17 42Q-4 39 9 42V26H-19z', red.plain), line('M-18 28.5H8.5', gold.light, 1.4),
    rider({ coat: blue, trousers: white.light, hat: 'shako', weapon: 'sabre', gear: crossBelts })],
  tank: [
    flag(-24, 40, 24, 'red'), rod('M10 40L48 46', olive.plain, 4), rod('M45 45.5L50 46.3', olive.dark, 6),
    rect(-14, 47, 14, 5, olive.dark, 2),
    shape('M-30 30L-27 45Q-8 51 10 46L19 30z', olive.light), shape('M-49 14L-44 31H28L46 19V14z', olive.plain),
    painted(shape('M-36 30.6h16q3 -8 -7 -8t-9 8zM2 18q-2 9 9 8t8 -8zM-20 33q-3 9 6 8t4 -8z', olive.dark)), tracks(-48, 92),
    rect(-50, 16, 97, 3, olive.light, 1)],

  cannon: [
    wheel(5, 23, 17, wood.dark), shape('M8 33L-14 33L-48 6L-46 1H-38L-8 20H8z', wood.plain),
    turned(-2, 36, 17, ball(-27, 0, 3.4, 'black'), shape('M-18 -9L44 -5.5V5.5L-18 9a9 9 0 0 1 0 -18z', black.plain),
      line('M-17 5L42 2.6', black.light, 2), rect(42, -7.5, 5, 15, gold.plain, 2), rect(16, -7.6, 3, 15.2, gold.plain),
      rect(-15, -9.4, 3, 18.8, gold.plain)),
    wheel(-4, 19.5, 18, wood.light), [[37, 13], [32, 5], [42, 5]].map(([x, y]) => ball(x, y, 5, 'black'))],
  rocketLauncher: [
    rod('M2 20L-6 40', iron.light, 2.6), turned(-41, 23, 33, rect(2, -4, 50, 4, olive.dark), rocket(4.5), rocket(14)),
    rect(-46, 10, 90, 11, olive.plain, 1.5), shape('M20 12V38H36L46 25V12z', olive.light), shape('M25 26v8h9l6 -8z', water.light),
    [-33, -15, 31].map(x => tyre(x, 8, 8, olive.light))],

  jet: turned(0, 25, 12,
    turned(-34, 0, 90, flame(0, 0, 14)), shape('M8 2L-14 17H-21L-14 2z', iron.dark), shape('M-18 3L-31 20H-37L-33 3z', red.plain),
    shape('M12 4Q20 13 31 3z', water.light), shape('M-35 -3.5V4H18Q34 4 45 -2Q30 -6 14 -5.5z', iron.light),
    painted(shape('M36 1.4L43.5 -1.9L35 -3.7z', black.plain)),
    shape('M12 -1L-15 -21H-24L-15 -1z', iron.plain), shape('M-24 -1L-35 -10H-40L-34 -1z', iron.plain), dot(-10, -9, 3.2, white.light),
    painted(dot(-10, -9, 1.7, red.plain))),
};
