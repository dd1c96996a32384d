// Urban buildings. Their roofs tell the family: laboratories are blue, libraries violet, temples gold and theaters
// red; arenas have none.

import { material, paints } from '../materials.mjs';
import {
  arch, arches, at, ball, block, bothSides, bush, columns, cone, cypress, dome, dot, drum, finial, flag, flame, gable, lattice, line,
  opening, oval, painted, plot,
  rect, rod, roof, shape, times, turned, windows,
} from './kit.mjs';

const { black, blue, gold, green, iron, ivory, red, sand, violet, water, white, wood } = paints;

/** An oval wall whose rows of seats go down to the field. */
const bowl = (height, wall, seats, ground) => [
  shape(`M-50 14a50 14 0 0 1 100 0v${height}h-100z`, material(`${wall}Round`)),
  oval(0, 14 + height, 50, 17, paints[wall].light), oval(0, 14 + height, 45, 14, seats.plain),
  line(`M-39 ${13 + height}a39 11 0 0 0 78 0`, seats.dark, 1), oval(0, 10 + height, 31, 9, ground)];
/** Parts along the near side of the bowl, narrower where it curves away. */
const aroundBowl = (y, part) => times(9, i => {
  const angle = (i - 4) * 0.3;
  return part(50 * Math.sin(angle), y + 14 - 14 * Math.cos(angle), Math.cos(angle));
});
const floodlight = (x, y, height) => [
  rod(`M${x} ${y}v${height}`, iron.plain, 1.4), rect(x - 6.5, y + height, 13, 7, iron.dark, 1),
  painted(times(3, i => dot(x - 4 + i * 4, y + height + 3.5, 1.7, gold.light)))];
const goal = (x, y) => [shape(`M${x} ${y}l11 6v12l-11 -6z`, '#ffffff80'), rod(`M${x} ${y}v12l11 6v-12`, white.light, 1.2)];
const football = [
  ball(0, 0, 8, 'white'), painted(shape('M0 3.4l3.2 -2.3l-1.2 -3.8h-4l-1.2 3.8z', black.dark),
    times(5, i => turned(0, 0, i * 72, shape('M0 5.4l2.6 2q-2.6 1 -5.2 0z', black.dark))))];

const flask = [
  ball(2, 33, 2, 'green'), ball(-2, 39, 2.8, 'green'), shape('M-3 27v-7a10.5 10.5 0 1 1 6 0v7z', white.light),
  painted(shape('M-9.2 11a9.3 9.3 0 1 1 18.4 0z', green.light)), rect(-4.5, 26, 9, 2.4, white.plain, 1)];
const dish = (x, y) => [
  rod(`M${x} ${y}v9`, iron.dark, 2.4), turned(x, y + 10, 32, rod('M-8 4L0 13L8 4', iron.light, 0.5),
    shape('M-13 5Q0 -9 13 5z', material('whiteRound')), dot(0, 13, 1.6, red.plain))];
const printedLines = (x, y, width, count) => line(times(count, i => `M${x} ${y + i * 2.8}h${width}`).join(''), black.plain, 0.9);
const press = [
  rod('M-10 0v34M10 0v34', wood.plain, 3.4), rod('M0 18v20', iron.light, 2.6), line('M-1.3 20l2.6 1M-1.3 23l2.6 1M-1.3 26l2.6 1'),
  rod('M-13 31h26', wood.light, 4), rod('M-8 39h16', wood.dark, 1.6),
  rect(-7, 15, 14, 3.5, iron.dark), rod('M-13 10h26', wood.light, 3), shape('M-6 12h13l2 -11h-13z', white.light),
  printedLines(-2.6, 3.6, 8.5, 3)];
const newspaper = [
  rect(-11, 0, 22, 27, white.light), painted(rect(-8.5, 20.5, 17, 4, black.dark), rect(-8.5, 10, 8, 8, violet.plain)),
  printedLines(1.5, 11, 7, 3), printedLines(-8.5, 3.6, 17, 2)];

const trilithon = (x, y, scale) =>
  at(x, y, scale, block(-13, 0, 8, 30, 4, 'stone'), block(4, 0, 8, 30, 4, 'stone'), block(-16, 30, 31, 8, 4, 'stone'));

const mask = (fill, mouth) => [
  shape('M-7 8Q0 5 7 8Q9 -8 0 -10Q-9 -8 -7 8z', fill), painted(bothSides(oval(3.2, 1.6, 1.9, 1.2, opening)), shape(mouth, opening))];
const masks = [
  turned(7, -1, -14, mask(white.light, 'M-3.6 -6Q0 0 3.6 -6Q0 -4.4 -3.6 -6z')),
  turned(-6, 1, 12, mask(gold.light, 'M-4 -2.4Q0 -11 4 -2.4Q0 -4 -4 -2.4z'))];
const filmReel = [dot(0, 0, 11, iron.light), times(5, i => turned(0, 0, i * 72, dot(0, 6.2, 2.7, opening))), dot(0, 0, 1.2, opening)];

export const urban = {
  circus: [
    [-36, -12, 12, 36].map(x => flag(x, 61 - Math.abs(x) / 7, 12, 'red')), bowl(32, 'ivory', paints.clay, sand.light),
    [2, 17].map(y => aroundBowl(y, (x, foot, share) => arch(x, foot - y / 12, 8 * share, 11))),
    line('M-50 29a50 15 0 0 1 100 0', ivory.dark, 1.2)],

  sportsGround: [
    block(-26, 20, 62, 30, 10, 'ivory'), times(3,
      i => [block(-26 - i * 2, 31 - i * 6, 62, 5, 3, 'wood'),
        times(8, seat => ball(-21 - i * 2 + seat * 7.5, 39 - i * 6, 2.3, ['red', 'blue', 'gold'][(seat + i) % 3]))]),
    roof(-29, 50, 66, 8, 11, 'green'), flag(-14, 61, 11, 'red'), flag(32, 61, 11, 'blue'),
    plot(-54, 0, 76, 33, green.plain), line('M-46 2h66l26 14.3h-66zM-13 2l26 14.3M-9 9a9 3.4 0 0 0 18 0a9 3.4 0 0 0 -18 0', white.light,
      0.9),
    goal(-42, 6), goal(27, 5), at(4, 9, 1, football)],

  stadium: [
    floodlight(-22, 48, 20), floodlight(22, 48, 20), floodlight(-44, 40, 20), floodlight(44, 40, 20), bowl(24, 'white', red, green.plain),
    line('M-20 29h40l-3 10h-34zM0 29v10', white.light, 0.8), line('M-49.5 29a49.5 14.5 0 0 1 99 0', water.dark, 5),
    aroundBowl(0, (x, foot, share) => rect(x - 3 * share, foot, 6 * share, 8, opening))],

  academy: [
    cypress(-45, 6, 42), block(-41, 0, 68, 4, 22, 'ivory'), block(-37, 4, 60, 4, 21, 'ivory'), block(-33, 8, 52, 38, 20, 'ivory'),
    rect(-31, 8, 48, 38, wood.dark), arch(-7, 8, 10, 26),
    line('M24 11v38M29 14v38M34 17v38', wood.plain, 1.4), columns(-7, 8, 4, 15.4, 38, 6.5), block(-36, 46, 58, 6, 20, 'ivory'),
    gable(-36, 52, 58, 17, 20, 'blue', 'blue'), ball(-7, 58.5, 3.4, 'gold')],

  alchemistsTower: [
    block(-44, 2, 32, 24, 12, 'ivory'), roof(-44, 26, 32, 13, 12, 'blue'), windows(-32, 11, 2, 11, 6, 8, gold.light),
    drum(-2, 5, 17, 48, 'stone'), line('M-17 22h7M4 28h8M-13 44h6M6 14h7', paints.stone.dark, 1), arch(-4, 0.5, 11, 19),
    arch(-4, 31, 8, 13, green.light), cone(-2, 53, 22, 34, 'blue'),
    painted(dot(-7, 60, 1.5, gold.light), dot(2, 57, 1.2, gold.light), dot(-2, 70, 1.3, gold.light)), at(31, 0, 1.3, flask)],

  observatory: [
    block(-42, 0, 70, 22, 18, 'ivory'), arches(-7, 6, 5, 13, 6, 11), arch(-7, 0, 11, 18), drum(2, 28, 27, 15, 'ivory'),
    windows(2, 26, 3, 15, 5, 6), dome(2, 43, 28, 32, 'blue'),
    shape('M9 36Q11 62 1 75L10 73.6Q21 60 19 37.4z', opening),
    turned(13, 54, 38, rect(0, -3.5, 18, 7, gold.plain), rect(16, -5, 15, 10, gold.light), rect(29, -6, 4, 12, gold.dark)),
    bush(-44, 0, 5)],

  computingCenter: [
    block(-40, 2, 38, 70, 16, 'blue'), times(6, i => windows(-21, 8 + i * 10.5, 4, 8.4, 6, 7, water.light)),
    block(-6, 0, 40, 36, 14, 'white'), rect(-1, 9, 30, 22, blue.dark, 2), line('M4 25l5 -4l-5 -4M12 15h8', '#a6f0a0', 2), dish(27, 40),
    bush(-43, 0, 5)],

  printShop: [
    block(-42, 2, 46, 22, 20, 'stone'), block(-44, 24, 50, 22, 20, 'ivory'), gable(-44, 46, 50, 24, 20, 'violet', 'ivory'),
    line('M-43 25l11 20v-20M5 25l-11 20v-20M-19 47v20M-31 57h24', wood.dark, 1.6), windows(-19, 30, 2, 10, 7, 10, gold.light),
    arch(-29, 2, 11, 18), windows(-10, 9, 1, 0, 13, 9, gold.light), at(30, 0, 1.2, press)],

  newspaperHouse: [
    block(-42, 0, 60, 50, 18, 'ivory'), roof(-42, 50, 60, 16, 18, 'violet'), [21, 35].map(y => windows(-12, y, 5, 11, 6, 9, blue.dark)),
    arches(-12, 0, 3, 17, 10, 15), line('M-42 18h60', ivory.dark, 1.2),
    rect(-21, 50, 18, 16, ivory.plain), gable(-21, 66, 18, 9, 5, 'violet', 'ivory'), dot(-12, 59, 5.6, white.light),
    line('M-12 63v-4h3', opening, 1), turned(32, 1, -9, at(0, 0, 1.25, newspaper))],

  broadcastingHouse: [
    lattice(27, 6, 26, 3, 64, 5, white.light), ball(27, 73, 3.6, 'red'),
    at(27, 73, 1, bothSides(rod('M7 -5q4 5 0 10M12 -9q7 9 0 18', violet.light, 1.3))),
    block(-45, 0, 52, 54, 12, 'violet'), rect(-41, 21, 44, 28, black.dark, 2), rect(-38.5, 23.5, 39, 23, water.light, 1),
    shape('M-24 28v14l13 -7z', violet.dark),
    windows(-19, 0, 4, 11, 8, 14, gold.light), dish(-22, 57)],

  stoneCircle: [
    oval(0, 13, 52, 13, green.light), trilithon(-1, 19, 1.3), trilithon(-34, 7, 1.05), trilithon(31, 7, 1.05),
    block(-12, 1, 20, 8, 6, 'stone'), drum(1, 12, 7, 4, 'gold'), flame(1, 15, 26)],

  church: [
    block(-14, 2, 48, 28, 14, 'ivory'), roof(-18, 30, 52, 17, 14, 'gold'), arches(15, 9, 3, 12, 6, 15, blue.dark),
    block(-36, 0, 24, 52, 9, 'ivory'), shape('M-11 52l9 5L-20 82z', gold.dark), shape('M-38 52h27L-20 82z', gold.plain), finial(-20, 81),
    arch(-24, 0, 12, 18), dot(-24, 27, 5, blue.plain), line('M-29 27h10M-24 22v10'), arches(-24, 37, 2, 8, 4.5, 11), cypress(-44, 0, 30)],

  cathedral: [
    drum(2, 38, 17, 14, 'ivory'), arches(2, 39, 4, 7.5, 3.6, 8), dome(2, 52, 19, 23, 'gold'), finial(2, 75),
    block(-32, 0, 62, 33, 10, 'ivory'),
    [-38, 38].map(x => [drum(x, 3, 9, 42, 'ivory'), arch(x, 29, 5, 10), arch(x, 11, 5, 10), dome(x, 45, 10.5, 14, 'gold'), finial(x, 59)]),
    rect(-15, 0, 30, 32, ivory.light), gable(-15, 32, 30, 11, 4, 'gold', 'ivory'), arch(0, 0, 14, 20), dot(0, 28, 4.6, blue.plain),
    arches(0, 10, 2, 44, 5, 15, blue.dark)],

  playhouse: [
    block(-42, 0, 70, 9, 18, 'wood'), block(-38, 9, 64, 40, 16, 'ivory'), rect(-33, 9, 54, 38, opening),
    at(-6, 0, 1, bothSides(shape('M27 47H6Q10 28 22 23Q19 15 20 9H27z', red.plain),
      line('M14 45Q16 31 24 25M21 45Q22 34 25 27', red.dark, 0.9), rod('M21 23h6', gold.light, 1)), columns(0, 9, 2, 60, 40, 5.5)),
    gable(-40, 49, 68, 14, 16, 'red', 'red'), ball(-6, 54.5, 2.8, 'gold'), at(-6, 25, 1.1, masks), block(-18, 0, 22, 4, 2, 'ivory')],

  operaHouse: [
    block(-46, 0, 80, 38, 14, 'ivory'), drum(0, 43, 26, 4, 'ivory'), dome(0, 47, 25, 20, 'red'),
    line('M0 67Q-14 60 -14 41.5M0 67Q14 60 14 41.5M0 67V40', gold.plain, 0.9), ball(0, 69, 3, 'gold'),
    rect(-30, 17, 48, 19, red.dark), columns(-6, 17, 6, 9, 19, 3.6), arches(-6, 0, 5, 15.5, 8, 13), rect(-47, 15, 82, 2.4, ivory.light),
    arches(-6, 20, 2, 64, 7, 13, gold.light),
    gable(-30, 37, 48, 11, 3, 'gold', 'ivory'), dome(-38, 39, 8, 10, 'red'), dome(29, 40, 8, 10, 'red')],

  cinema: [
    block(-42, 0, 70, 44, 16, 'red'), block(-26, 44, 38, 8, 8, 'red'), at(-6, 58, 1.15, filmReel), windows(-7, 0, 3, 10, 9, 19, gold.light),
    windows(-7, 5, 2, 52, 10, 14, water.light),
    rect(-45, 23, 76, 17, gold.plain, 3), rect(-40, 27, 66, 9, white.light), painted(windows(-7, 29, 9, 6.6, 4, 5, black.plain)),
    painted([25, 38].map(y => times(13, i => dot(-41.5 + i * 5.75, y, 1.1, white.light)))), plot(-21, -2, 24, 4, red.light)],
};
