// The kit from which miniatures are put together. A miniature is a list of parts, the farthest first. It stands
// around x = 0 on the line y = 0, and y goes UP. Things are seen from the front right and lit from the upper left:
// what lies `depth` further back moves that far to the right, and about half as far up.
//
// Parts leave their outline to whoever draws the miniature (see `miniature.mjs`), so that all share one.

import { colours, material, paints } from '../materials.mjs';

const rise = depth => depth * 0.55;
export const joined = parts => parts.flat(Infinity).join('');
export const times = (count, part) => Array.from({ length: count }, (_, i) => part(i));

/** The dark of doors and windows. */
export const opening = '#3a2a20';

// Flat parts. `fill` is a colour.

export const shape = (d, fill) => `<path d="${d}" fill="${fill}"/>`;
export const rect = (x, y, width, height, fill, corner = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;
export const oval = (x, y, rx, ry, fill) => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;
export const dot = (x, y, radius, fill) => oval(x, y, radius, radius, fill);
/** A painted line without an outline. */
export const line = (d, colour = colours.outline, width = 0.6) => `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
/** A beam, rope or limb: a line with an outline. */
export const rod = (d, colour, width = 2) => line(d, colours.outline, width + 1.5) + line(d, colour, width);
/** Paint on another part, without an outline. */
export const painted = (...parts) => `<g stroke="none">${joined(parts)}</g>`;

export const at = (x, y, scale, ...parts) => `<g transform="translate(${x} ${y}) scale(${scale})">${joined(parts)}</g>`;
export const turned = (x, y, degrees, ...parts) => `<g transform="translate(${x} ${y}) rotate(${degrees})">${joined(parts)}</g>`;
/** The parts, and their mirror image left of x = 0. */
export const bothSides = (...parts) => `<g transform="scale(-1 1)">${joined(parts)}</g>${joined(parts)}`;

// Solids. `paint` names one of `paints`. Angular ones begin at their lower left corner, round ones at their middle.

/** A piece of level ground, or the top of something. */
export const plot = (x, y, width, depth, fill) => shape(`M${x} ${y}h${width}l${depth} ${rise(depth)}h${-width}z`, fill);

export const block = (x, y, width, height, depth, paint) => [
  shape(`M${x + width} ${y}l${depth} ${rise(depth)}v${height}l${-depth} ${-rise(depth)}z`, paints[paint].dark),
  plot(x, y + height, width, depth, paints[paint].light),
  rect(x, y, width, height, paints[paint].plain)];

/** A roof that shows its gable to the front. */
export const gable = (x, y, width, height, depth, paint, wall) => [
  shape(`M${x + width / 2} ${y + height}l${depth} ${rise(depth)}l${width / 2 + 2} ${-height - 1}l${-depth} ${-rise(depth)}z`,
    paints[paint].plain),
  shape(`M${x} ${y}l${width / 2} ${height}l${width / 2} ${-height}z`, paints[wall].plain),
  rod(`M${x - 1.5} ${y - 0.5}L${x + width / 2} ${y + height}L${x + width + 1.5} ${y - 0.5}`, paints[paint].light, 2)];

/** A roof that slopes to all sides. */
export const roof = (x, y, width, height, depth, paint) => {
  const inset = Math.min(width / 2, depth * 0.7), ridge = y + height + rise(depth) / 2;
  const [left, right] = [x + inset + depth / 2, x + width - inset + depth / 2];
  return [
    shape(`M${x + width + 1.5} ${y}l${depth} ${rise(depth)}L${right} ${ridge}z`, paints[paint].dark),
    shape(`M${x - 1.5} ${y}h${width + 3}L${right} ${ridge}H${left}z`, paints[paint].plain),
    [1, 2].map(row => line(`M${x + (left - x) * row / 3} ${y + (ridge - y) * row / 3}H${x + width + (right - x - width) * row / 3}`,
      paints[paint].dark))];
};

const round = paint => material(`${paint}Round`);
const nearEdge = (x, y, radius) => `M${x - radius} ${y}a${radius} ${radius * 0.28} 0 0 1 ${2 * radius} 0`;

export const drum = (x, y, radius, height, paint) => [
  shape(`${nearEdge(x, y, radius)}v${height}h${-2 * radius}z`, round(paint)),
  oval(x, y + height, radius, radius * 0.28, paints[paint].light)];
export const cone = (x, y, radius, height, paint) => shape(`${nearEdge(x, y, radius)}L${x} ${y + height}z`, round(paint));
export const dome = (x, y, radius, height, paint) =>
  shape(`${nearEdge(x, y, radius)}a${radius} ${height} 0 0 1 ${-2 * radius} 0z`, round(paint));
export const onion = (x, y, radius, paint) =>
  shape(`M${x - radius * 0.7} ${y}h${radius * 1.4}c${radius} ${radius * 1.1} ${-radius * 0.5} ${radius * 1.4} ${-radius * 0.7} ${radius * 2.2}` +
    `c${-radius * 0.2} ${-radius * 0.8} ${-radius * 1.7} ${-radius * 1.1} ${-radius * 0.7} ${-radius * 2.2}z`, round(paint));
export const ball = (x, y, radius, paint) => dot(x, y, radius, round(paint));

// What stands in and on walls. Rows are centred on x.

const row = (x, count, step, part) => times(count, i => part(x + (i - (count - 1) / 2) * step));

export const arch = (x, y, width, height, fill = opening) =>
  shape(`M${x - width / 2} ${y}v${height - width / 2}a${width / 2} ${width / 2} 0 0 0 ${width} 0V${y}z`, fill);
export const arches = (x, y, count, step, width, height, fill) => row(x, count, step, middle => arch(middle, y, width, height, fill));
export const windows = (x, y, count, step, width, height, fill = opening) =>
  row(x, count, step, middle => rect(middle - width / 2, y, width, height, fill));
export const columns = (x, y, count, step, height, width = 4) => row(x, count, step, middle => [
  rect(middle - width / 2, y, width, height, round('ivory')),
  rect(middle - width / 2 - 0.8, y + height - 1.8, width + 1.6, 1.8, paints.ivory.light)]);
export const battlements = (x, y, count, step, paint) => windows(x, y, count, step, step * 0.6, step * 0.6, paints[paint].plain);
/** The gilded tip of a dome or spire. */
export const finial = (x, y) => [rod(`M${x} ${y}v6`, paints.gold.plain, 0.8), ball(x, y + 2, 1.8, 'gold')];

/** The crossed struts of a steel tower. */
export const lattice = (x, y, foot, head, height, storeys, colour) => {
  const half = storey => (foot + (head - foot) * storey / storeys) / 2, level = storey => y + height * storey / storeys;
  return at(x, 0, 1,
    bothSides(rod(times(storeys, i => `M${half(i)} ${level(i)}L${-half(i + 1)} ${level(i + 1)}H0`).join(''), colour, 0.7)),
    bothSides(rod(`M${foot / 2} ${y}L${head / 2} ${y + height}`, colour, 1.7)));
};

// What stands around.

export const bush = (x, y, radius, paint = 'green') =>
  [ball(x, y + radius * 1.2, radius, paint), ball(x - radius * 0.7, y + radius * 0.7, radius * 0.75, paint),
    ball(x + radius * 0.6, y + radius * 0.65, radius * 0.75, paint)];
export const tree = (x, y, height) => [rod(`M${x} ${y}v${height * 0.5}`, paints.wood.dark), bush(x, y + height * 0.34, height * 0.3)];
export const cypress = (x, y, height) =>
  shape(`M${x} ${y}c${height * 0.3} 0 ${height * 0.15} ${height * 0.6} 0 ${height}c${-height * 0.15} ${-height * 0.4} ${-height * 0.3} ${-height} 0 ${-height}z`, round('green'));
export const palm = (x, y, height) => at(x, y, height / 30,
  rod('M0 0Q-1 14 2 24', paints.wood.plain, 2.2),
  at(2, 24, 1, bothSides(shape('M0 0Q10 3 10 -9Q6 -3 0 0z', paints.green.dark), shape('M0 0Q8 9 14 -1Q7 2 0 0z', paints.green.plain),
    shape('M0 0Q1 9 9 8Q4 5 0 0z', paints.green.light))));
export const flag = (x, y, height, paint) => [
  rod(`M${x} ${y}v${height}`, paints.wood.dark, 0.6),
  shape(`M${x} ${y + height}q3 1 5 -1t5 -1.5q-3 -3.5 -5 -2.5t-5 -0.5z`, paints[paint].plain)];
export const smoke = (x, y, size) =>
  [2, 1, 0].map(i => ball(x + i * size * 1.15, y + Math.sqrt(i) * size * 0.95, size * (0.65 + i * 0.22), 'white'));
export const flame = (x, y, height) => at(x, y, height / 10,
  shape('M0 0C5 0 4.5 5 2.5 7L2 5Q2 8 -0.5 10Q0 7 -2.5 5.5C-4.5 3 -3 0 0 0z', '#f08a2c'),
  painted(shape('M0 0.6C3 1 1.5 3.5 0 5.5C-1 3.5 -3 1 0 0.6z', '#ffe27a')));
export const wheel = (x, y, radius, colour, spokes = 4) => [
  times(spokes, i => turned(x, y, i * 180 / spokes + 12, rod(`M${-radius} 0H${radius}`, colour, radius / 11))),
  rod(`M${x - radius} ${y}a${radius} ${radius} 0 0 0 ${2 * radius} 0a${radius} ${radius} 0 0 0 ${-2 * radius} 0`, colour, radius / 5.5),
  dot(x, y, radius / 4.5, paints.iron.dark)];
export const tyre = (x, y, radius, hub) => [dot(x, y, radius, paints.black.dark), dot(x, y, radius / 2, hub)];
export const water = (x, y, rx, ry) => [oval(x, y, rx, ry, paints.water.plain),
  line([-0.7, -0.15, 0.4].map((share, i) => `M${x + rx * share} ${y - ry * (i === 1 ? 0.65 : 0.35)}q2.5 1.6 5 0t5 0`).join(''),
    paints.water.light, 1)];
