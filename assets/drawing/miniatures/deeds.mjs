// Still lifes for the action cards.

import { material, paints } from '../materials.mjs';
import { arch, at, ball, block, dot, flag, gable, line, opening, oval, painted, plot, rect, rod, shape, times, turned, windows } from './kit.mjs';
import { compasses, ear, gear, heap, openBook, sword } from './props.mjs';
import { units } from './units.mjs';

const { black, blue, clay, gold, green, iron, red, sand, violet, water, white, wood } = paints;

const sack = [
  shape('M-15 44Q-32 22 -25 5Q0 -5 25 5Q32 22 15 44z', material('sandRound')), shape('M-17 50Q0 68 17 50z', gold.light),
  rect(-20, 42, 40, 9, sand.plain, 4.5), ear(0, 5, 32)];
const coins = (x, count) => times(count, i => rect(x - 10 + (i % 2), i * 4.5, 20, 4.5, material('goldRound'), 2));
const house = paint => [
  block(-16, 0, 28, 24, 12, 'ivory'), gable(-16, 24, 28, 15, 12, paint, 'ivory'), arch(-7, 0, 8, 15),
  windows(5, 9, 1, 0, 6, 7, gold.light)];
const crystal = (x, degrees, height, paint) => turned(x, 8, degrees,
  shape(`M-6 0L-9 ${height - 12}L0 ${height}L9 ${height - 12}L6 0z`, paints[paint].plain),
  shape(`M-6 0L-9 ${height - 12}L0 ${height}L-1 ${height - 14}V0z`, paints[paint].light));
const sparkle = (x, y) => at(x, y, 1, shape('M0 6L1.5 1.5L6 0L1.5 -1.5L0 -6L-1.5 -1.5L-6 0L-1.5 1.5z', white.light));
const sideDrum = [
  rect(-16, 2, 32, 22, material('redRound')), line('M-16 22l5.3 -18l5.3 18l5.4 -18l5.4 18l5.3 -18l5.3 18', white.light, 1),
  rect(-17, 0, 34, 4, gold.plain, 2), oval(0, 24, 17, 5, gold.plain), oval(0, 25, 14.5, 3.6, white.light)];

export const deeds = {
  blueprint: [
    turned(-6, 3, 4, rect(-40, 0, 76, 58, blue.plain, 1),
      line('M-30 9h50M-27 9v24M-16 9v24M-5 9v24M6 9v24M17 9v24M-31 33h52L-5 50z', white.light, 1.4),
      rect(-45, -2, 9, 62, material('blueRound'), 4)), at(30, 0, 1, compasses)],
  savings: [at(-14, 0, 1.15, sack), coins(36, 6), coins(22, 3)],
  buildingSite: [
    plot(-52, 0, 80, 24, green.light), block(-32, 6, 44, 18, 16, 'clay'),
    line('M-32 12h44M-32 18h44M-20 6v6M-4 6v6M-26 12v6M-12 12v6M4 12v6M-20 18v6M-4 18v6', clay.dark),
    rod('M-15 33V55L6 72L27 55V33M-31 46l16 9M-10 63l16 9M11 46l16 9', wood.plain, 2),
    rod('M-31 24V46L-10 63L11 46V24M-31 46H11M-10 46V63', wood.light, 2.6), flag(-10, 63, 14, 'red'),
    rod('M26 2L18 42M35 2L27 42M25 9h8M23 18h8M21 27h8M20 35h8', wood.light, 1.3)],
  banner: [
    rod('M-8 0V80', wood.plain, 2.6), shape('M-30 72H14V28L-8 14L-30 28z', material('blueRound')),
    line('M-26 71V30L-8 19L10 30V71', gold.plain, 1.4), at(-8, 28, 0.5, sword), rod('M-34 72H18', gold.plain, 2.4),
    ball(-8, 81, 3.4, 'gold'), at(26, 0, 1, sideDrum)],
  idea: [
    openBook('red'), times(5, i => turned(0, 58, (i - 2) * 42, rod('M0 23v6', gold.light, 2))),
    shape('M-7 36C-7 46 -17 47 -17 59a17 17 0 0 0 34 0C17 47 7 46 7 36z', material('goldRound')),
    line('M-2 37L-6 56l6 -4l6 4L2 37', clay.dark, 1), rect(-7.5, 27, 15, 10, material('ironRound'), 3)],
  richLand: [plot(-52, 0, 80, 24, green.plain), shape('M-42 8L-34 40L-20 56L-2 44L8 10z', iron.plain),
    painted(shape('M-20 55L-2.4 43.7L7.4 10.4L-14 9.6z', iron.dark)),
    [[-28, 30], [-18, 42], [-8, 24]].map(([x, y]) => ball(x, y, 3.4, 'gold')),
    heap(-26, 2, 'clay'), [10, 32, 21, 42].map((x, i) => ear(x, 8 - i * 1.6, 48 - (i % 2) * 7))],
  painting: [
    rod('M-24 0L-4 80M24 0L4 80', wood.plain, 3), rect(-36, 18, 72, 54, material('goldRound'), 2), rect(-30, 24, 60, 42, water.light),
    dot(16, 55, 6, gold.light),
    shape('M-30 24V38L-14 58L2 38L12 45L30 30V24z', violet.plain), shape('M-30 24V32Q-10 40 6 31T30 34V24z', green.plain),
    rod('M-38 16H38', wood.light, 3)],
  harvest: [
    [-24, -12, 0, 12, 24].map(x => turned(x / 2, 24, -x, ear(0, 0, 50))), ball(-22, 34, 11, 'red'), ball(22, 35, 11, 'green'),
    oval(0, 37, 15, 13, material('clayRound')), line('M0 50Q-9 38 -4 26M0 50Q9 38 4 26', clay.dark), rod('M0 49l2 5', green.dark, 2),
    shape('M-37 28H37L28 0H-28z', material('woodRound')),
    line('M-34 19h68M-31 10h62M-20 28l4 -28M-7 28l1 -28M7 28l-1 -28M20 28l-4 -28', wood.dark, 0.9), rect(-40, 25, 80, 6, wood.light, 3),
    at(38, 0, 0.9, heap(0, 0, 'violet'))],
  microscope: [
    rod('M10 8C36 14 32 46 6 52', black.plain, 7), rect(-26, 0, 54, 8, black.plain, 3), rod('M-24 22H18', iron.dark, 3.4),
    turned(-10, 29, -22, rect(-3, 0, 6, 8, iron.light), rect(-7, 7, 14, 32, material('goldRound'), 1), rect(-4, 39, 8, 9, gold.dark),
      rect(-6.5, 47, 13, 4, black.plain, 1)),
    ball(24, 30, 6, 'gold'), sparkle(-30, 44), sparkle(-20, 62)],
  renovation: [
    at(-32, 0, 0.8, house('straw')), at(20, 0, 1.4, house('red')), shape('M-35 40V56H-43L-29 74L-15 56H-23V40z', material('greenRound'))],
  crystals: [
    crystal(-14, 30, 46, 'clay'), crystal(14, -28, 50, 'clay'), crystal(0, 0, 68, 'gold'),
    shape('M-40 0L-32 13L-14 17L4 12L22 17L36 10L42 0z', iron.plain), line('M-14 17l-4 -12M22 17l2 -10', iron.dark, 1), sparkle(-24, 62),
    sparkle(26, 64)],
  parade: [
    [-38, 18].map(x => [rod(`M${x} 20V82`, wood.plain, 1.4), shape(`M${x} 81q8 3 14 -1t14 -1V64q-8 -3 -14 1t-14 1z`, blue.plain)]),
    at(0, 0, 0.85, units.riflemen)],
  palette: [
    shape('M-44 32C-44 74 44 78 44 40C44 20 22 32 18 20S10 0 -8 1Q-44 4 -44 32z', material('sandRound')), oval(2, 18, 6, 5, opening),
    [[-26, 20, red], [-30, 39, gold], [-15, 53, green], [6, 56, blue],
      [26, 48, violet]].map(([x, y, paint]) => dot(x, y, 6.5, paint.plain)),
    turned(44, 2, 42, rod('M0 0V40', wood.dark, 3), rect(-2.6, 38, 5.2, 8, iron.light),
      shape('M-2.6 46Q-6 54 0 62Q6 54 2.6 46z', red.plain))],
  arsenal: [gear(-14, 46, 28, 'iron'), gear(26, 58, 17, 'gold'), at(0, 0, 0.95, units.tank)],
};
