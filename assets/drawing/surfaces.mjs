// Larger surfaces and special shapes: ribbons, tabs, strips, ring segments, the old map.

import { colours, material } from './materials.mjs';
import { silhouette } from './silhouettes.mjs';

const point = (radius, degrees, [x, y]) => {
  const angle = degrees * Math.PI / 180;
  return `${(x + radius * Math.cos(angle)).toFixed(2)} ${(y - radius * Math.sin(angle)).toFixed(2)}`;
};

/** A piece of a ring between two radii and two angles (counted from the right, against the clock). */
function ringSegmentPath(centre, inner, outer, from, to) {
  return `M${point(inner, from, centre)}L${point(outer, from, centre)}A${outer} ${outer} 0 0 0 ${point(outer, to, centre)}` +
    `L${point(inner, to, centre)}A${inner} ${inner} 0 0 1 ${point(inner, from, centre)}z`;
}

/**
 * One of the five segments around the play button. `offset`: where the middle of the picture stands, seen from the
 * ring's centre (y upwards); `middle`: the angle of the segment's middle.
 */
export const ringSegment = (offset, middle, [sign, signWidth], look) => ({ width, height }) => {
  const centre = [width / 2 - offset[0], height / 2 + offset[1]];
  const face = { normal: 'leather', pressed: 'redBright', disabled: 'grey' }[look];
  const rim = { normal: 'brass', pressed: 'brassBright', disabled: 'brassDull' }[look];
  const half = 36;
  const outside = ringSegmentPath(centre, 92, 183, middle - half + 1, middle + half - 1);
  const inside = ringSegmentPath(centre, 95, 180, middle - half + 2.1, middle + half - 2.1);
  const [x, y] = point(138, middle, centre).split(' ').map(Number);
  const box = { width: signWidth, height: 62 };
  const [left, top] = [x - box.width / 2, y - box.height / 2];
  const fill = { normal: colours.light, pressed: '#fff', disabled: colours.faded }[look];
  return `<path d="${outside}" fill="${material(rim)}"/>` +
    `<path d="${inside}" fill="${material(face)}" stroke="${colours.outline}" stroke-width="1"/>` +
    `<g transform="translate(${left} ${top + 1.5})" opacity=".4">${silhouette(sign, { fill: '#000' })(box)}</g>` +
    `<g transform="translate(${left} ${top})">${silhouette(sign, { fill })(box)}</g>`;
};

/** A title ribbon with folded ends. */
export const ribbon = colour => ({ width, height }) => {
  const top = 4, bottom = height - 10, fold = 26, drop = 5;
  const tail = (x, inward) => {
    const end = x + inward * (fold + 16);
    return `<path d="M${x} ${top + drop}H${end}V${bottom + drop}H${x}L${x + inward * 12} ${(top + bottom) / 2 + drop}z" ` +
      `fill="${material(colour)}" stroke="${material('brass')}" stroke-width="1.5"/>`;
  };
  const left = fold, w = width - 2 * fold;
  return `<g filter="${material('shadow')}">${tail(3, 1)}${tail(width - 3, -1)}</g>` +
    `<path d="M${left} ${bottom}l16 ${drop}v-${drop}zM${left + w} ${bottom}l-16 ${drop}v-${drop}z" fill="${colours.dark}"/>` +
    `<g filter="${material('smallShadow')}"><rect x="${left}" y="${top}" width="${w}" height="${bottom - top}" fill="${material('brass')}"/></g>` +
    `<rect x="${left + 2}" y="${top + 2}" width="${w - 4}" height="${bottom - top - 4}" fill="${material(colour)}"/>` +
    `<rect x="${left + 5}" y="${top + 5}" width="${w - 10}" height="${bottom - top - 10}" fill="none" stroke="${colours.gold}" stroke-width=".8" opacity=".5"/>`;
};

/** A tab that is round at one side ('top' or 'left') and open at the opposite one. */
export const tab = (side, { fill, edge, opacity = 1 }) => ({ width, height }) => {
  const r = 14;
  const path = side === 'top'
    ? `M3 ${height}V${r + 3}Q3 3 ${r + 3} 3H${width - r - 3}Q${width - 3} 3 ${width - 3} ${r + 3}V${height}`
    : `M${width} 3H${r + 3}Q3 3 3 ${r + 3}V${height - r - 3}Q3 ${height - 3} ${r + 3} ${height - 3}H${width}`;
  return `<path d="${path}" fill="${fill}" fill-opacity="${opacity}" stroke="${edge}" stroke-width="2.5"/>`;
};

/** Soft brown clouds over parchment. The renderer knows the picture behind "clouds:", drawn once for each size. */
export const clouds = ({ width, height }, opacity) =>
  `<image href="clouds:${width}x${height}" width="${width}" height="${height}" opacity="${opacity}"/>`;

/** A parchment with its clouds. */
export const parchment = ({ shade = 0.8, tint = 'parchment' } = {}) => box =>
  `<rect width="${box.width}" height="${box.height}" fill="${material(tint)}"/>` + clouds(box, shade);
