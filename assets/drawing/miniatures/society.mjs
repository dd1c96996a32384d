// Still lifes for governments and civic technologies.

import { material, paints } from '../materials.mjs';
import {
  arch, arches, at, ball, block, bothSides, bush, columns, dot, flag, flame, lattice, line, opening, oval, painted, rect, rod, shape, times,
  turned, water, windows,
} from './kit.mjs';
import { closedBook, compasses, ear, gear, openBook, quill, sheet, star, sword } from './props.mjs';

const { black, blue, clay, gold, green, iron, ivory, red, violet, white, wood } = paints;

const crown = [
  shape('M-22 8C-28 42 28 42 22 8z', material('redRound')), shape('M-25 6L-31 33L-15 19L0 39L15 19L31 33L25 6z', material('goldRound')),
  [[-31, 34], [0, 41], [31, 34]].map(([x, y]) => ball(x, y, 3.6, 'white')), dot(0, 19, 4, red.plain),
  bothSides(dot(16, 13, 2.6, blue.plain)), rect(-27, 0, 54, 8, white.light, 4), painted(windows(0, 2.5, 5, 10, 1.8, 3, black.dark))];
const brazier = (x, y) =>
  at(x, y, 1, rod('M-6 0L0 22L6 0', gold.dark, 1.4), flame(0, 25, 18), shape('M-9 27Q0 14 9 27z', material('goldRound')));
const laurelBranch = times(6, i => turned(0, 40, i * 22 - 62, turned(33, 0, -28, oval(2, 3, 3.4, 8, green.plain)),
  turned(30, 0, 24, oval(-2, 3, 3, 7.5, green.light))));

const scales = [
  shape('M-17 0H17Q15 7 3 9V62H-3V9Q-15 7 -17 0z', material('goldRound')),
  bothSides(line('M32 60L20 28M32 60L44 28', opening, 1), shape('M18 28H46Q32 12 18 28z', material('goldRound')),
    rod('M0 62Q16 68 32 60', gold.plain, 3)), ball(0, 66, 5.5, 'gold')];
const gavel = turned(0, 0, 28, rod('M0 0H58', wood.plain, 4.6), rect(-10, -17, 20, 34, material('woodRound'), 3),
  [-11, 8].map(y => rect(-11, y, 22, 3.4, gold.plain, 1)));
const bricks = times(5, course => times(5 - Math.floor(course * 0.8),
  i => block(-46 + (course % 2) * 8 + i * 16, course * 9.5, 16, 9.5, 7, 'clay')));
const trowel = [
  rod('M0 22v6h4v4', iron.dark, 1.6), rod('M4 33v13', wood.plain, 5), shape('M0 -6L11 19L0 24L-11 19z', material('ironRound'))];
const sail = (x, y, width, height) =>
  shape(`M${x - width / 2} ${y}q${width / 2} 5 ${width} 0q5 ${height / 2} -2 ${height}h${4 - width}q3 ${-height / 2} -2 ${-height}z`,
    material('whiteRound'));
const chessFoot = paint => [shape('M-13 7H13L10 13H-10z', material(`${paint}Round`)), rect(-17, 0, 34, 7, material(`${paint}Round`), 3)];
const solarWing = [
  rod('M10 0h8', iron.dark, 1.6), rect(17, -10, 32, 20, blue.dark), line('M17 0h32M25 -10v20M33 -10v20M41 -10v20', blue.light, 0.9)];

export const society = {
  throne: [
    block(-42, 0, 74, 6, 12, 'stone'), block(-34, 6, 60, 6, 10, 'stone'),
    shape('M-19 28V62L-22 76L-10 67L0 80L10 67L22 76L19 62V28z', material('goldRound')), arch(0, 30, 26, 35, red.dark),
    rect(-20, 13, 40, 14, gold.dark), rect(-19, 25, 38, 8, red.plain, 3),
    bothSides(rect(18, 13, 7, 27, material('goldRound')), ball(21.5, 42, 5, 'gold')), shape('M-11 13H11L15 0H-15z', red.plain)],
  crown: [
    rect(-46, 1, 92, 17, violet.plain, 8), line('M-42 8h84', gold.plain, 1.4), bothSides(shape('M46 10l5 -10h-9z', gold.plain)),
    at(0, 13, 1.3, crown)],
  sunAltar: [
    times(12, i => turned(0, 54, i * 30, shape('M-4.5 14L0 27L4.5 14z', i % 2 ? gold.light : clay.light))), ball(0, 54, 16, 'gold'),
    shape('M-10 54Q0 63 10 54Q0 45 -10 54z', white.light), dot(0, 54, 3.6, blue.dark),
    block(-28, 0, 50, 7, 7, 'ivory'), block(-21, 7, 37, 17, 6, 'ivory'), rect(-9, 11, 14, 13, red.plain), brazier(-41, 0), brazier(42, 0)],
  charter: [
    at(0, 0, 1.1, openBook('blue')), at(0, 41, 0.8, crown), shape('M17 12l-3 -13l6 3l6 -3l-3 13z', red.dark), ball(20, 14, 6.5, 'red')],
  column: [bothSides(laurelBranch), block(-17, 0, 31, 6, 4, 'ivory'), columns(0, 6, 1, 0, 56, 19),
    line('M-5 9v48M0 9v48M5 9v48', ivory.dark, 1),
    rect(-15, 61, 30, 8, ivory.light), bothSides(dot(15, 62, 6.5, ivory.light),
      line('M15 62a1.5 1.5 0 0 1 0 3a3 3 0 1 1 3.5 -4', wood.plain, 0.9)), rect(-18, 69, 36, 4, ivory.plain)],
  redBanner: [
    rod('M-32 0V76', wood.plain, 2.6), ball(-32, 77, 3.4, 'gold'),
    shape('M-31 72Q-12 80 6 71T46 72V30Q24 21 6 30T-31 30z', material('redRound')), gear(7, 51, 15, 'gold'),
    [-20, -10].map(x => ear(x, 0, 28)), gear(24, 13, 13, 'iron')],
  ballotBox: [
    block(-34, 0, 52, 38, 18, 'blue'), rect(-16, 42, 32, 2.6, opening), at(-8, 19, 1.2, star),
    shape('M-13 43H12L17 73L-10 77z', white.light), line('M-5 60l5 -6l10 13', green.dark, 3.4)],
  holyBook: [
    at(0, 0, 1.25, closedBook('black')), at(1, 36, 1, times(8, i => turned(0, 0, i * 45, shape('M-3 7L0 16L3 7z', gold.plain))),
      ball(0, 0, 7, 'gold')), brazier(-41, 0), brazier(43, 0)],

  scales,
  gavel: [at(-26, 0, 1.1, closedBook('red')), oval(10, 5, 22, 5, wood.dark), oval(10, 9, 20, 5, wood.light), at(2, 28, 0.8, gavel)],
  files: [[0, 1, 2].map(i => [block(-44 + (i % 2) * 4, i * 12, 42, 12, 12, ['blue', 'red', 'green'][i]),
    rect(-41 + (i % 2) * 4, i * 12 + 2.6, 39, 6.8, white.light)]),
    turned(-20, 39, 6, at(0, 0, 0.7, sheet)), turned(30, 16, -16, quill),
    shape('M18 0H42V11L35 16V20H25V16L18 11z', material('blueRound'))],
  brickWall: [bricks, turned(30, 24, -24, trowel)],
  aqueduct: [
    water(0, 4, 50, 5), block(-46, 3, 84, 30, 8, 'sand'), arches(-4, 3, 3, 27, 19, 24, paints.water.dark),
    block(-46, 33, 84, 18, 8, 'sand'), arches(-4, 35, 6, 13.5, 8, 12), at(32, 0, 0.8, compasses)],
  crane: [
    block(2, 0, 34, 24, 10, 'stone'), [3, 14].map(y => windows(19, y, 3, 10, 6, 7, blue.dark)), lattice(-20, 0, 11, 10, 62, 6, gold.plain),
    rod('M-46 62L-20 76L40 62M-20 62v14', iron.dark, 0.6),
    rod('M-46 61H46', gold.plain, 3.4), rect(-47, 50, 13, 10, iron.dark), rect(-16, 49, 11, 10, paints.water.light),
    rod('M24 60V48l-10 -7m10 7l10 -7', iron.dark, 0.5), rect(8, 37, 32, 4.5, red.plain)],
  chart: [
    shape('M-46 4L-15 0L15 5L46 1V64L15 68L-15 63L-46 67z', ivory.light),
    shape('M-41 9L-15 5.5L15 10L41 6.5V59.5L15 63L-15 58L-41 61.5z', paints.water.light),
    shape('M-41 30Q-30 22 -22 30T-6 36Q2 46 -8 52L-15 58L-41 61.5zM10 46Q14 58 28 54T34 38Q24 30 18 38T10 46z', green.light),
    line('M-15 1V63M15 6V67', ivory.dark),
    painted(times(5, i => dot(-26 + i * 9, 24 - Math.sin(i * 0.9) * 8 + i * 2, 1.4, red.plain))),
    line('M20 42l7 7m0 -7l-7 7', red.plain, 2.2), dot(33, 15, 15, gold.plain), dot(33, 15, 11.5, white.light),
    turned(33, 15, -30, shape('M-3.4 0L0 10L3.4 0z', red.plain), shape('M-3.4 0L0 -10L3.4 0z', blue.dark))],
  sailingShip: [
    water(0, 7, 52, 8), rod('M30 24L52 35M-24 24V62M22 22V60', wood.dark, 1.4), flag(0, 22, 58, 'red'), sail(-25, 36, 18, 20),
    sail(23, 31, 20, 24), sail(0, 28, 30, 24), sail(0, 55, 22, 14),
    shape('M-42 34H-24V25H22L40 29Q36 12 26 6H-30Q-40 14 -42 34z', wood.plain), line('M-39 20H36', gold.plain, 1.6),
    painted(windows(-2, 11.5, 5, 11, 4, 4))],
  satellite: [turned(0, 38, 24, bothSides(solarWing), rod('M0 14v14', iron.light, 0.8), dot(0, 29, 2, red.plain),
    rect(-11, -14, 22, 30, material('goldRound'), 3), line('M-11 -5h22M-11 7h22', gold.dark),
    rod('M0 -20v-11', iron.light, 0.8), shape('M-15 -26Q0 -4 15 -26z', material('whiteRound')))],
  arms: [bothSides(turned(-28, 8, -40, at(0, 0, 1.15, sword))), shape('M-24 58Q0 66 24 58Q28 16 0 0Q-28 16 -24 58z', material('ironRound')),
    shape('M-19.5 55Q0 61 19.5 55Q22 19 0 5.5Q-22 19 -19.5 55z', red.plain),
    painted(shape('M-18 30L0 46L18 30L14 21L0 34L-14 21z', gold.light))],
  chessmen: [
    at(-14, 0, 1.25, shape('M-10 13Q-8 24 2 32L-4 33L-13 28Q-19 29 -18 35L-6 50L-5 58L1 52Q19 48 15 26L10 13z', material('whiteRound')),
      line('M3 49Q13 42 11 24', white.dark, 1.4), painted(dot(-5, 44, 1.4, opening)), chessFoot('white')),
    at(28, 0, 0.95, shape('M-8 13L-4 30H4L8 13z', material('redRound')), rect(-9, 29, 18, 4, red.plain, 2), ball(0, 41, 9, 'red'),
      chessFoot('red'))],
  battlePlan: [
    rod('M-26 0L-20 30M26 0L20 30', wood.plain, 3), rect(-45, 14, 90, 58, wood.plain, 2), rect(-41, 18, 82, 50, ivory.light),
    line('M4 19Q-6 34 4 46T0 67', paints.water.plain, 4), bush(-30, 56, 4),
    [[-34, 42], [-34, 26]].map(([x, y]) => rect(x, y, 12, 8, blue.plain)),
    [[24, 48], [26, 34]].map(([x, y]) => rect(x, y, 12, 8, red.plain)),
    rod('M-19 47Q-2 62 18 55m-6 6l6 -6l-8 -3M-19 29Q4 20 20 32m-8 1l8 -1l-2 -8', blue.plain, 1.8)],
};
