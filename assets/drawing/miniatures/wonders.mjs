// The wonders.

import { material, paints } from '../materials.mjs';
import {
  arch, arches, at, ball, battlements, block, bothSides, bush, columns, cone, cypress, dome, dot, drum, finial, flag, flame, gable, line,
  onion, opening, oval,
  painted, palm, rect, rod, roof, shape, smoke, times, turned, water, wheel, windows,
} from './kit.mjs';
import { star } from './props.mjs';

const { black, blue, clay, gold, green, iron, ivory, red, sand, white, wood } = paints;
const glass = paints.water.light;

/** `x` is the near corner, between the lit side and the one in the shade. */
const pyramid = (x, y, size) => at(x, y, size / 70,
  shape('M0 0L26 11L-14 70z', sand.dark), shape('M-58 3L0 0L-14 70z', sand.light),
  line(times(6, i => { const share = (i + 1) / 8; return `M${-58 + 44 * share} ${3 + 67 * share}L${-14 * share} ${70 * share}L${26 - 40 * share} ${11 + 59 * share}`; }).join(''), wood.plain),
  shape('M-22.8 56.6L-11.2 56L-6 58.2L-14 70z', gold.plain));

const vines = (x, y, count) =>
  times(count, i => [rod(`M${x + i * 13} ${y}q-2 -4 0 -${6 + (i % 2) * 5}`, green.plain, 2), bush(x + i * 13, y - 2, 4),
    painted(dot(x + i * 13 + 1, y + 3, 1.2, '#f49ab0'))]);
const terrace = (y, width, count) => [
  block(-width / 2 - 4, y, width, 20, 10, 'sand'), arches(-4, y, count, 13, 7.5, 14), vines(-4 - count * 6.5, y + 20, count + 1)];

const scroll = [
  rect(-9, 2, 18, 22, white.light), line('M-5.5 9h11M-5.5 13h11M-5.5 17h11', wood.plain, 1),
  [0, 22].map(y => [rod(`M-13 ${y + 2.5}h26`, wood.plain, 1.6), rect(-10.5, y, 21, 5, ivory.plain, 2)])];

const watchtower = (x, y, scale) =>
  at(x, y, scale, block(-11, 0, 22, 28, 7, 'sand'), arch(0, 0, 8, 13), windows(0, 18, 2, 9, 3, 5), block(-7, 30, 16, 7, 4, 'red'),
    battlements(0, 28, 4, 6.4, 'sand'), roof(-10, 38, 22, 7, 5, 'gold'));
const rampart = (x, y, toX, toY, height) => [
  times(5, i => rect(x + (toX - x) * (i + 0.2) / 5, y + (toY - y) * (i + 0.5) / 5 + height - 3, Math.abs(toX - x) / 8, 6.5, sand.light)),
  shape(`M${x} ${y}L${toX} ${toY}v${height}L${x} ${y + height}z`, sand.plain),
  line(`M${x} ${y + height / 2}L${toX} ${toY + height / 2}`, sand.dark)];

const minaret = x => [drum(x, 6, 3.2, 52, 'white'), [24, 42, 57].map(y => rect(x - 4.5, y, 9, 2, white.plain)), onion(x, 59, 4, 'white')];
const onionTower = (x, height, radius, paint) => [
  drum(x, 14, radius * 0.72, height, 'ivory'), arch(x, height + 2, 3.6, 8), onion(x, 13 + height, radius, paint),
  finial(x, 12 + height + radius * 2.2)];

const burger = [
  rect(-22, 0, 44, 8, sand.plain, 4), rect(-24, 7, 48, 7, wood.dark, 3.5), shape('M-22 15H22L12 12L6 8L-2 13z', gold.light),
  rect(-22, 14.5, 44, 3.5, red.plain, 1.5),
  rod('M-23 19q3 -3 6 0t6 0t6 0t6 0t6 0t6 0t6 0t4 0', green.light, 2), shape('M-23 21H23C23 43 -23 43 -23 21z', material('strawRound')),
  painted([[-12, 28], [-4, 33], [2, 27], [9, 31], [14, 26]].map(([x, y]) => oval(x, y, 1.6, 0.8, white.light)))];
const clapperboard = [rect(-17, 0, 34, 20, black.dark, 1.5), line('M-12 6h24M-12 13h24M0 6v7', white.light, 1),
  [0, 20].map(degrees => turned(-17, 20 + degrees / 4, degrees, rect(0, 0, 34, 5, white.light),
    painted(times(4, i => shape(`M${2 + i * 8} 0h4l3 5h-4z`, black.dark)))))];
const terminal = (x, y) =>
  at(x, y, 1, rect(-5, 0, 10, 5, iron.dark), rect(-11, 4, 22, 16, white.plain, 2), rect(-8.5, 6.5, 17, 11, blue.plain));

export const wonders = {
  colossus: [
    water(0, 7, 46, 8), block(-33, 4, 20, 13, 6, 'ivory'), block(9, 4, 20, 13, 6, 'ivory'),
    shape('M-12 88Q-28 70 -27 40Q-14 46 0 42L10 86z', red.plain), rod('M-29 20V104', clay.dark, 1.6),
    shape('M-29 102q5 4 0 13q-5 -9 0 -13z', gold.light),
    bothSides(shape('M1 54Q5 42 11 36Q12 28 17 22L16 19H27Q26 22 22 23Q22 33 18 39Q17 49 12 58z', material('bronzeRound'))),
    rod('M-12 84L-20 73L-28 77M12 84L23 89L26 99', paints.bronze.plain, 5.4),
    shape('M-9 62Q-10 72 -14 84Q-12 89 0 89T14 84Q10 72 9 62z', material('bronzeRound')),
    line('M-9 78q5 -3 9 0q4 -3 9 0M0 78V67', paints.bronze.dark, 0.9), shape('M-10 64H10L15 49Q0 44 -15 49z', ivory.plain),
    line('M-5 62L-7 48M0 62V47M5 62L7 48', ivory.dark), rod('M-10 64h20', gold.plain, 1.6),
    times(5, i => turned(0, 96, (i - 2) * 32, shape('M-2.4 5L0 15L2.4 5z', gold.light))), oval(0, 95, 6.2, 7.4, material('bronzeRound')),
    line('M-3.6 96h2M1.6 96h2M-1.5 91.5h3', opening, 0.9),
    flame(26, 104, 14), shape('M24 97h4l4 8H20z', gold.plain)],

  hangingGardens: [
    palm(-14, 60, 27), palm(12, 62, 22), terrace(42, 34, 2), terrace(21, 60, 4), terrace(0, 86, 6), rect(-8, 2, 8, 39, paints.water.plain),
    line('M-5.5 6v14M-2.5 20v16', glass, 1), water(-4, 2, 17, 3.5)],

  greatLibrary: [
    block(-45, 0, 78, 5, 14, 'sand'), block(-42, 5, 72, 40, 13, 'sand'), rect(-38, 5, 64, 34, wood.dark), arch(-6, 5, 9, 22),
    columns(-6, 5, 6, 12.6, 34, 5.5), rect(-44, 39, 76, 6, ivory.light), painted(windows(-6, 40.5, 10, 7.2, 4, 3, blue.plain)),
    block(-29, 47, 48, 18, 9, 'sand'), arches(-5, 49, 4, 11, 6, 12), gable(-31, 65, 52, 11, 9, 'red', 'ivory'), palm(-41, 0, 30),
    turned(35, 1, -8, at(0, 0, 1.1, scroll))],

  pyramids: [pyramid(37, 12, 44), pyramid(10, 3, 74), pyramid(40, 0, 26), palm(-40, 0, 30)],

  greatWall: [
    shape('M-50 4Q-44 40 -18 46Q6 40 20 58Q44 62 50 6Q0 -4 -50 4z', material('greenRound')), rampart(0, 24, 30, 44, 12),
    watchtower(32, 42, 0.8),
    rampart(-34, 30, -4, 20, 13), watchtower(-35, 28, 0.7), rampart(2, 10, 46, 3, 16), rampart(-48, 2, -12, 10, 16),
    watchtower(-6, 6, 1.2)],

  basilica: [
    drum(0, 36, 19, 16, 'ivory'), windows(0, 38, 5, 7, 3, 8), dome(0, 52, 20, 24, 'water'),
    line('M0 76Q-12 68 -12 47.5M0 76Q12 68 12 47.5M0 76V46.5', ivory.light, 1), drum(0, 75, 3.4, 6, 'ivory'), finial(0, 81),
    [-31, 33].map(x => [drum(x, 32, 7, 8, 'ivory'), dome(x, 40, 7.5, 10, 'water')]), block(-44, 0, 82, 31, 8, 'ivory'),
    windows(-3, 3, 7, 11, 5, 11), windows(-3, 17, 7, 11, 4, 5),
    columns(-3, 0, 8, 11, 26, 3.6), rect(-45, 26, 84, 3, ivory.light), gable(-20, 29, 34, 10, 2, 'gold', 'ivory')],

  tajMahal: [
    block(-48, 2, 90, 5, 7, 'clay'), minaret(-43), minaret(43), drum(0, 40, 13, 7, 'white'), onion(0, 46, 17.5, 'white'), finial(0, 83),
    bothSides(drum(22, 36, 5, 7, 'white'), onion(22, 43, 6.4, 'white')), rect(-32, 7, 64, 30, white.plain),
    rect(-13, 7, 26, 37, white.light), arch(0, 7, 17, 29, blue.dark), arch(0, 7, 7, 13),
    [9, 23].map(y => arches(0, y, 2, 45, 9, 11, blue.dark)), shape('M-7 7H7L13 -1H-13z', paints.water.plain), cypress(-20, -1, 15),
    cypress(20, -1, 15)],

  university: [
    block(-44, 0, 78, 34, 13, 'ivory'), roof(-44, 34, 78, 15, 13, 'red'),
    [-31, 21].map(x => [arches(x, 3, 2, 11, 7, 12), arches(x, 19, 2, 11, 5.5, 11, blue.dark)]),
    block(-17, 0, 24, 60, 6, 'stone'), arch(-5, 0, 13, 20), arches(-5, 25, 2, 8, 4, 10), dot(-5, 48, 8.4, gold.plain),
    dot(-5, 48, 6.2, blue.dark), line('M-5 53v-5l3.6 -2', gold.light, 1.2),
    cone(-2, 61, 13, 27, 'black'), cone(-16, 60, 3.6, 14, 'black'), cone(10, 61, 3.6, 14, 'black'), finial(-2, 85)],

  ironTower: [
    oval(0, 5, 42, 6, green.light), bush(-38, 3, 6), bush(38, 3, 6), flag(0, 108, 12, 'red'),
    bothSides(shape('M0 104H2.6Q5 56 19 28Q25 14 33 2H20Q15 21 0 21V30H9L4 52H0z', paints.bronze.plain),
      line('M0 100L3 92L0 86L4.4 78L0 72L6.6 64L0 57M5 52L13 43L8 37L17 31M12 24L24 17L18 11L29 6L21 3', opening, 0.9)),
    rect(-22, 26, 44, 5, paints.bronze.light), rect(-12, 52, 24, 4, paints.bronze.light), rect(-5, 101, 10, 4, paints.bronze.light),
    dome(0, 105, 3.4, 5, 'bronze')],

  kremlin: [
    onionTower(-34, 26, 9, 'green'), onionTower(34, 26, 9, 'blue'), onionTower(-19, 38, 10.5, 'gold'), onionTower(19, 38, 10.5, 'gold'),
    battlements(-1, 20, 12, 7.8, 'red'), block(-46, 0, 90, 20, 4, 'red'), line('M-46 15h90', white.light, 1), arches(-1, 5, 4, 22, 3, 7),
    block(-11, 0, 20, 46, 4, 'red'), arch(-1, 0, 11, 16), dot(-1, 35, 6, white.light), line('M-1 39v-4h3', opening, 1),
    cone(1, 47, 11, 34, 'green'), at(1, 83, 0.55, star)],

  oceanLiner: [
    water(0, 8, 54, 9), smoke(22, 61, 4), [-20, -2,
      16].map(x => [rect(x - 5, 38, 10, 15, material('redRound')), rect(x - 5, 52, 10, 4.5, black.dark)]),
    rod('M38 26v26M-41 26v18', wood.plain, 0.8), rect(-30, 33, 56, 8, white.light, 1.5), rect(-37, 24, 70, 9.5, white.plain, 1.5),
    painted(windows(-2, 35.5, 9, 5.8, 3, 3, blue.dark), windows(-2, 27.5, 11, 6, 3, 3, blue.dark)),
    shape('M-49 26Q0 22 52 29L42 7H-41Q-48 13 -49 26z', blue.dark), shape('M-44.5 11H43.8L42 7H-41z', red.plain),
    painted(times(11, i => dot(-38 + i * 7.6, 19, 1.3, gold.light))), rod('M30 6q5 4 9 1t9 2', white.light, 1.6)],

  railroad: [
    painted(windows(0, -1, 12, 8.4, 4.4, 3, wood.dark)), rod('M-50 2.5H50', iron.plain, 1.4), at(22, 62, '-1 1', smoke(0, 0, 8)),
    shape('M19 36v10l-5 8v3h17v-3l-5 -8v-10z', black.plain), dome(2, 38, 5, 10, 'gold'), rect(-20, 18, 54, 22, green.dark, 5),
    line('M-16 35H30', green.plain, 2.4), line('M-7 18.5v21M11 18.5v21M26 18.5v21', gold.plain, 1.6), rect(33, 32, 6, 7, gold.light, 1.5),
    rect(-43, 16, 25, 33, red.plain), windows(-30.5, 33, 2, 10, 7, 11, gold.light), rect(-47, 48, 33, 4.5, black.plain, 2),
    rect(-45, 13, 82, 5, black.dark), shape('M34 18L49 4H34z', red.plain), line('M38 13V5M42 10V5'),
    wheel(-29, 15, 10.5, red.light), wheel(-5, 15, 10.5, red.light), wheel(14, 9.5, 5, red.light, 2), wheel(27, 9.5, 5, red.light, 2),
    rod('M-26 12H-2L16 17', iron.light, 1.4)],

  fastFood: [
    block(-42, 0, 72, 32, 15, 'white'), windows(-19, 7, 2, 19, 16, 15, glass), rect(9, 0, 14, 22, glass), line('M16 0v22'),
    rect(-42, 0, 48, 4, red.plain),
    times(9, i => shape(`M${-45 + i * 8.6} 23a4.3 3.6 0 0 1 8.6 0l0.6 10h-8.6z`, i % 2 ? white.light : red.plain)), at(0, 36, 1.2, burger)],

  spaceFlight: [
    block(-38, 0, 70, 6, 10, 'stone'), rod('M-26 86H-8M-26 58H-8', red.plain, 2), rect(-35, 8, 11, 88, red.dark),
    line(`M-35 8${'l11 8l-11 8'.repeat(5)}l11 8`, red.light, 1.2), rod('M-29.5 96v12', iron.light, 0.8),
    at(6, 0, 1, turned(0, 28, 180, flame(0, 0, 26)), bothSides(shape('M8 52L22 32V22L8 30z', red.plain)),
      shape('M-6 24H6L4 31H-4z', black.plain),
      shape('M-10 30H10V82Q10 102 0 118Q-10 102 -10 82z', material('whiteRound')),
      shape('M-7.4 100H7.4Q5 110 0 118Q-5 110 -7.4 100z', material('redRound')),
      rect(-10, 58, 20, 5, black.plain), dot(0, 84, 5.4, iron.dark), dot(0, 84, 3.6, glass), rod('M0 26v20', red.plain, 1.6)),
    bush(-14, 1, 8, 'white'), bush(27, 1, 9, 'white')],

  filmStudios: [
    painted(shape('M-14 30L-44 78L-24 84zM14 30L44 78L24 84z', '#fff6c8b0')),
    shape('M-48 4Q-40 46 -12 50Q10 46 22 48Q44 40 48 4Q0 -2 -48 4z', material('greenRound')),
    times(5, i => at(-22 + i * 12, 36 + Math.sin(i * 0.8) * 3, 0.52, star)), at(0, 66, 1.5, star), palm(-37, 0, 44), palm(36, 0, 38),
    turned(0, 0, -4, at(0, 1, 0.9, clapperboard))],

  internet: [
    rod('M-34 14Q-30 4 0 6T34 14', glass, 1.2), drum(0, 4, 15, 5, 'iron'), drum(0, 9, 5, 10, 'iron'), ball(0, 50, 33, 'blue'),
    painted(shape('M-22 72Q-10 80 -4 73L-10 62L-17 56L-8 50L-4 40L-13 24L-18 42L-27 54zM6 76Q22 74 29 60L20 57L22 46L14 30L9 46L2 52L8 62z',
      green.light)),
    line('M-20 62Q-2 76 16 66Q24 52 14 42Q0 32 -12 40Q-24 48 -20 62L14 42M-12 40L16 66', white.light, 1.1),
    [[-20, 62], [16, 66], [14, 42], [-12, 40]].map(([x, y]) => ball(x, y, 3.2, 'gold')),
    terminal(-35, 0), terminal(35, 0)],

  // It stands in front of any wonder that is being built.
  scaffold: [
    rod('M-44 4L-20 26M19 4L43 26L19 48', wood.plain, 1),
    rod('M-44 0V42M-20 0V36M19 0V58M43 0V90', wood.light, 1.8),
    rect(-50, 26, 99, 3.5, wood.light), rect(13, 48, 36, 3.5, wood.light),
    rod('M52 84L4 95M43 68L22 90', wood.light, 1.8), line('M8 93V80', black.dark, 1.2), block(0, 69, 14, 10, 4, 'stone'),
    flag(-44, 40, 12, 'red')],
};
