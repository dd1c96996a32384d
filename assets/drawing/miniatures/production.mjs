// Farms, which have fields and green roofs, and mines.

import { paints } from '../materials.mjs';
import {
  arch, at, ball, block, bush, cone, dome, dot, drum, flame, gable, lattice, line, opening, oval, painted, plot, rect, rod, roof, shape,
  smoke, times, tree,
  tyre, wheel, windows,
} from './kit.mjs';
import { ear, heap } from './props.mjs';

const { black, gold, green, iron, ivory, red, water, white, wood } = paints;

const field = (x, y, width, depth, paint) => [
  plot(x, y, width, depth, paint.plain),
  line(times(Math.floor(width / 7), i => `M${x + 6 + i * 7} ${y + 1}l${depth - 4} ${(depth - 4) * 0.55}`).join(''), paint.dark, 1.2)];
const fence = (x, y, posts) => [
  rod(`M${x - 2} ${y + 4}h${posts * 9 - 5}M${x - 2} ${y + 9}h${posts * 9 - 5}`, wood.light, 1.2),
  rod(times(posts, i => `M${x + i * 9} ${y}v12`).join(''), wood.plain, 1.6)];
const barnDoor = (x, y, size, fill) => [
  rect(x, y, size, size, fill), line(`M${x} ${y}h${size}v${size}h${-size}zl${size} ${size}m0 ${-size}l${-size} ${size}`, white.light, 1.4)];

const cow = [
  rod('M-14 20q-5 -3 -4 -12', white.plain, 1), rod('M-8 1v10M11 1v10', white.dark, 3), rod('M-12 0v10M7 0v10', white.plain, 3.2),
  rect(-15, 8, 29, 16, white.light, 6), painted(shape('M-9 23.6h10q1 -8 -5 -8t-5 8zM4 10q7 -1 6 5t-6 1z', black.dark)),
  rod('M13 27l-2 4M21 27l2 4', ivory.plain, 1), oval(17, 25, 8.5, 1.8, black.dark), oval(17, 22, 5.2, 6.5, white.light),
  oval(17, 17.5, 4.6, 3.2, '#e9a795'),
  painted(dot(14.8, 23.5, 0.9, opening), dot(19.2, 23.5, 0.9, opening))];

const tractor = [
  rod('M14 16v9', iron.dark, 1.6), rect(-8, 7, 29, 10, green.plain, 2), rect(-10, 14, 14, 14, green.plain, 1.5),
  rect(-7.5, 18, 9, 7.5, water.light),
  tyre(-5, 9, 9, gold.plain), tyre(16, 5.5, 5.5, gold.plain)];

const rock = paint => [
  shape('M-48 8L-40 34L-29 42L-17 68L-5 60L4 66L20 40L32 34L42 10Q0 0 -48 8z', paint.plain),
  painted(shape('M-17 67L-28.5 41.6L-39.5 33.6L-44 20L-30 31L-20 40z', paint.light),
    shape('M4 65L19.6 39.6L31.6 33.6L41.4 10.4L18 7L20 26L8 42zM-17 67L-5 59.5L-9 44z', paint.dark))];
const cart = (x, y, load) =>
  at(x, y, 1, at(0, 12, 0.9, heap(0, 0, load)), shape('M-11 4h22l3 12h-28z', wood.plain), line('M-12.5 10h25'),
    tyre(-6, 4, 3.8, iron.light), tyre(6, 4, 3.8, iron.light));

export const production = {
  agriculture: [
    field(-52, 0, 78, 27, gold), tree(32, 14, 44),
    drum(-12, 16, 22, 20, 'ivory'), arch(-14, 10, 11, 17), cone(-12, 36, 28, 34, 'straw'),
    line('M-12 68L-28 31M-12 68L-17 29M-12 68L-5 29M-12 68L6 31', gold.dark), rod('M-16 63h8', wood.dark, 1.4),
    [-44, -38, -32, 12, 18, 24, 30].map((x, i) => ear(x, 2 + (i % 2) * 3))],

  irrigation: [
    field(-52, 0, 78, 27, green), plot(6, 0, 20, 27, water.plain), line('M13 3l6 3M22 4l8 4', water.light, 1),
    block(-34, 10, 38, 32, 20, 'ivory'), gable(-34, 42, 38, 20, 20, 'green', 'ivory'), arch(-23, 10, 10, 18), windows(-15, 33, 2, 14, 6, 7),
    dot(-15, 50, 3, opening),
    wheel(19, 22, 18, wood.light), bush(-42, 4, 6), bush(4, -1, 3.5, 'white'), bush(32, 4, 3, 'white')],

  breeding: [
    plot(-52, 0, 78, 27, green.light), block(-42, 12, 42, 28, 22, 'wood'), gable(-42, 40, 42, 20, 22, 'green', 'wood'),
    barnDoor(-31, 13, 19, wood.dark), windows(-21, 43, 1, 0, 8, 7, gold.light), fence(20, 14, 4), fence(-46, 1, 2), at(17, 1, 1.15, cow)],

  mechanizedFarm: [
    field(-52, 0, 78, 27, gold), drum(31, 16, 12, 44, 'iron'), dome(31, 60, 12, 12, 'green'),
    line('M19 30q12 -6 24 0M19 45q12 -6 24 0', iron.dark),
    block(-42, 10, 42, 30, 18, 'red'), gable(-42, 40, 42, 20, 18, 'green', 'red'), barnDoor(-31, 11, 20, red.dark),
    windows(-21, 43, 1, 0, 8, 7, white.light), at(20, 0, 1.1, tractor)],

  bronzeMine: [
    rock(paints.sand), arch(-14, 5, 24, 30), [[-30, 30], [-4, 46], [6, 34], [-16, 50]].map(([x, y]) => ball(x, y, 2.6, 'clay')),
    smoke(32, 44, 5), drum(31, 22, 5, 15, 'clay'), dome(31, 5, 16, 24, 'clay'), arch(29, 1, 13, 15), flame(29, 2, 12), heap(-38, 0, 'clay'),
    rod('M3 2L-1 25', wood.light, 1.8), shape('M-11 20Q-2 32 10 23Q-1 26 -11 20z', iron.light)],

  ironMine: [
    at(3, 0, 1.06, rock(iron)), rect(-24, 6, 26, 27, opening), rod('M-24 6v27M2 6v27', wood.plain, 3.6), rod('M-29 34h36', wood.light, 4),
    ball(-11, 27, 2.6, 'gold'),
    rod('M-14 10Q-8 2 44 3M-20 7Q-14 -1 42 0', iron.dark, 0.7), at(25, 1, 1.2, cart(0, 0, 'iron')), heap(-38, 0, 'iron')],

  coalMine: [
    smoke(32, 63, 5), drum(30, 20, 4.5, 38, 'clay'), block(-6, 8, 38, 24, 15, 'clay'), roof(-6, 32, 38, 11, 15, 'black'),
    windows(13, 18, 3, 11, 6, 9, gold.light),
    rod('M-22 58L-6 34', red.dark, 1.8), lattice(-27, 6, 26, 13, 52, 4, red.plain), wheel(-27, 66, 9, iron.light, 3),
    rect(-37, 56, 20, 3.5, red.plain),
    at(-36, 0, 1.3, heap(0, 0, 'black')), cart(30, 0, 'black')],

  oilField: [
    oval(2, 7, 48, 8, black.dark), lattice(-30, 8, 28, 6, 62, 5, iron.light), rect(-36, 69, 12, 3.5, red.plain), flame(-30, 72.5, 10),
    drum(33, 10, 15, 22, 'white'), line('M18.5 22q14.5 -8 29 0', red.plain, 3.4),
    block(-16, 1, 44, 3.5, 5, 'iron'), rod('M-2 5L6 34L14 5M1 16h10', black.light, 2), rod('M-17 34V5M22 28L20 10', iron.light, 0.8),
    dot(20, 10, 5, red.plain),
    rod('M-12 40L24 29', gold.plain, 3.6), shape('M-11 48Q-22 42 -17 29L-10 36z', red.plain), dot(6, 34.5, 1.8, iron.dark),
    drum(-40, 2, 5, 11, 'blue'), drum(-29, 1, 5, 11, 'red')],
};
