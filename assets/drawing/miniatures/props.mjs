// Things that appear in several miniatures. Each stands on (0, 0), unless it says otherwise.

import { material, paints } from '../materials.mjs';
import { ball, bothSides, dot, line, opening, oval, rect, rod, shape, times, turned } from './kit.mjs';

const { gold, iron, ivory, white, wood } = paints;

/** Around (0, 0). */
export const star = shape('M0 10L2.9 3.6L9.8 3L4.6 -1.8L6 -8.6L0 -5.2L-6 -8.6L-4.6 -1.8L-9.8 3L-2.9 3.6z', material('goldRound'));
export const gear = (x, y, radius, paint) => [
  times(8, i => turned(x, y, i * 45, rect(-radius * 0.18, radius * 0.6, radius * 0.36, radius * 0.4, paints[paint].plain, 1))),
  ball(x, y, radius * 0.76, paint), dot(x, y, radius * 0.28, opening)];
export const ear = (x, y, height = 18) => [
  rod(`M${x} ${y}v${height / 2}`, gold.dark, 0.6), oval(x, y + height * 0.88, height / 16, height / 8, gold.light),
  times(3, i => [-1, 1].map(side => turned(x, y + height * (0.66 - i * 0.15), side * 30,
    oval(0, height / 8, height / 15, height / 8, gold.light))))];
export const heap = (x, y, paint) =>
  [[0, 9], [-4, 5.5], [4, 5.5], [-8, 2], [8, 2], [0, 1.5]].map(([dx, dy]) => ball(x + dx, y + dy + 2, 4.2, paint));

export const sword = [
  shape('M-3.6 14V66L0 74L3.6 66V14z', material('ironRound')), rod('M0 0V12', wood.dark, 3), rod('M-9 13H9', gold.plain, 2.6),
  ball(0, -1, 3, 'gold')];
export const compasses = [
  bothSides(shape('M0 56L4 57L18 8L19 0L14 7z', iron.light)), rod('M-11 28Q0 22 11 28', gold.plain, 1.4), rod('M0 58v9', gold.plain, 2.4),
  ball(0, 56, 5, 'gold')];
export const quill = [
  shape('M0 10Q-12 34 4 60Q14 34 0 10z', white.light), line('M0 0Q0 30 4 56M1 26l6 6M1 34l-5 6M2 40l5 6', white.dark, 0.9)];

export const sheet = [
  rect(-17, 0, 34, 44, white.light), line(times(5, i => `M-11 ${14 + i * 6}h22`).join(''), iron.dark, 1.2), ball(8, 7, 4.4, 'red')];
export const closedBook = paint => [
  rect(-17, 0, 38, 52, ivory.light, 2), rect(-20, 3, 38, 52, paints[paint].plain, 2), rect(-20, 0, 6, 55, paints[paint].dark, 2),
  line('M-10 8h23v42h-23z', gold.plain, 1)];
export const openBook = paint => bothSides(
  shape('M0 0L42 2V32H0z', paints[paint].plain), shape('M0 3Q18 10 38 6V36Q16 42 0 33z', white.light),
  line(times(4, i => `M6 ${11 + i * 6}q13 5 26 2`).join(''), iron.dark, 1));
