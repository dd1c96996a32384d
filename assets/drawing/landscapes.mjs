// What lies behind the figures of the card pictures: faint engravings, drawn between an upper and a lower edge.

import { colours, material } from './materials.mjs';
import { silhouette } from './silhouettes.mjs';

const ink = colours.ink;
const shade = (d, opacity) => `<path d="${d}" fill="${ink}" opacity="${opacity}"/>`;
const lines = (d, opacity = 0.3, width = 1.4) => `<path d="${d}" fill="none" stroke="${ink}" stroke-width="${width}" stroke-linecap="round" opacity="${opacity}"/>`;

/** The same silhouettes again and again along a line, each `size` high. */
const rowOf = (names, width, ground, size, opacity) => {
  const step = size * 0.92;
  const count = Math.ceil(width / step) + 1;
  return `<g opacity="${opacity}">` + Array.from({ length: count }, (_, i) =>
    `<g transform="translate(${(i - 0.3) * step} ${ground - size})">${silhouette(names[i % names.length], { standing: true })({ width: size, height: size })}</g>`).join('') + '</g>';
};

const sun = (x, y, r) => `<circle cx="${x}" cy="${y}" r="${r * 1.5}" fill="#fff3cf" opacity=".25"/><circle cx="${x}" cy="${y}" r="${r}" fill="#fff3cf" opacity=".5"/>`;

const cloud = (x, y, size) => `<g fill="#fff8e6" opacity=".7">` + [[-0.3, 0, 0.16], [-0.1, -0.1, 0.2], [0.14, -0.07, 0.18], [0.32, 0.01, 0.14]].map(([dx, dy, r]) =>
  `<circle cx="${x + dx * size}" cy="${y + dy * size}" r="${r * size}"/>`).join('') + `<rect x="${x - size * 0.44}" y="${y}" width="${size * 0.88}" height="${size * 0.15}" rx="${size * 0.075}"/></g>`;

/** Each is drawn for (width, top, bottom, horizon); what lies below the horizon goes on to the bottom. */
const views = {
  hills: (w, top, bottom, y) => sun(w * 0.8, top + (y - top) * 0.45, w * 0.055) +
    shade(`M0 ${y}Q${w * 0.2} ${y - w * 0.11} ${w * 0.45} ${y}T${w} ${y - w * 0.05}V${bottom}H0z`, 0.14) +
    shade(`M0 ${y + w * 0.04}Q${w * 0.3} ${y + w * 0.02} ${w * 0.6} ${y + w * 0.05}T${w} ${y}V${bottom}H0z`, 0.14),
  mountains: (w, top, bottom, y) => shade(`M0 ${y}L${w * 0.14} ${y - w * 0.17}L${w * 0.22} ${y - w * 0.09}L${w * 0.36} ${y - w * 0.24}L${w * 0.55} ${y - w * 0.03}L${w * 0.7} ${y - w * 0.19}L${w * 0.8} ${y - w * 0.1}L${w * 0.9} ${y - w * 0.2}L${w} ${y - w * 0.08}V${bottom}H0z`, 0.15) +
    shade(`M0 ${y}H${w}V${bottom}H0z`, 0.1),
  sea: (w, top, bottom, y) => `<rect y="${y}" width="${w}" height="${bottom - y}" fill="${material('sea')}" opacity=".75"/>` + lines(`M0 ${y}H${w}`, 0.35) +
    lines([0.25, 0.5, 0.75].map((share, row) => Array.from({ length: 6 }, (_, i) =>
      `M${w * (i / 5.5 + row * 0.06 - 0.02)} ${y + (bottom - y) * share}q${w * 0.025} -${w * 0.014} ${w * 0.05} 0t${w * 0.05} 0`).join('')).join(''), 0.4),
  field: (w, top, bottom, y) => `<rect y="${y}" width="${w}" height="${bottom - y}" fill="${material('field')}" opacity=".7"/>` +
    lines(Array.from({ length: 13 }, (_, i) => `M${w * (0.26 + i * 0.04)} ${y}L${w * (i * 0.2 - 0.7)} ${bottom}`).join('') + `M0 ${y}H${w}`, 0.3),
  forest: (w, top, bottom, y) => rowOf(['pine-tree', 'pine-tree', 'birch-trees'], w, y + w * 0.03, w * 0.17, 0.2) + shade(`M0 ${y}H${w}V${bottom}H0z`, 0.12),
  desert: (w, top, bottom, y) => sun(w * 0.2, top + (y - top) * 0.5, w * 0.06) +
    shade(`M0 ${y - w * 0.03}Q${w * 0.25} ${y - w * 0.09} ${w * 0.5} ${y}Q${w * 0.75} ${y - w * 0.12} ${w} ${y - w * 0.02}V${bottom}H0z`, 0.12) + lines(`M${w * 0.5} ${y}Q${w * 0.35} ${y + w * 0.03} ${w * 0.3} ${bottom}`, 0.25),
  village: (w, top, bottom, y) => rowOf(['medieval-village-01', 'village', 'windmill'], w, y + w * 0.03, w * 0.2, 0.2) + shade(`M0 ${y}H${w}V${bottom}H0z`, 0.12),
  city: (w, top, bottom, y) => rowOf(['modern-city'], w, y + w * 0.04, w * 0.26, 0.2) + shade(`M0 ${y}H${w}V${bottom}H0z`, 0.12),
  works: (w, top, bottom, y) => rowOf(['factory'], w, y + w * 0.03, w * 0.2, 0.18) + shade(`M0 ${y}H${w}V${bottom}H0z`, 0.12),
  walls: (w, top, bottom, y) => rowOf(['defensive-wall'], w, y + w * 0.03, w * 0.17, 0.2) + shade(`M0 ${y}H${w}V${bottom}H0z`, 0.12),
  hall: (w, top, bottom, y) => {
    const column = x => {
      const r = w * 0.035, foot = y + w * 0.03;
      return `<path d="M${x - r * 1.7} ${top}H${x + r * 1.7}V${top + r}H${x + r}V${foot - r}H${x + r * 1.5}V${foot}H${x - r * 1.5}V${foot - r}H${x - r}V${top + r}H${x - r * 1.7}z"/>`;
    };
    return `<g fill="${ink}" opacity=".15">${[0.07, 0.23, 0.77, 0.93].map(share => column(w * share)).join('')}</g>` + shade(`M0 ${y + w * 0.03}H${w}V${bottom}H0z`, 0.15);
  },
  sky: (w, top, bottom) => `<rect y="${top}" width="${w}" height="${bottom - top}" fill="${material('sky')}" opacity=".6"/>` +
    [[0.14, 0.24, 0.16], [0.86, 0.16, 0.2], [0.82, 0.74, 0.13], [0.16, 0.8, 0.17]].map(([x, y, size]) => cloud(w * x, top + (bottom - top) * y, w * size)).join(''),
  night: (w, top, bottom) => `<rect y="${top}" width="${w}" height="${bottom - top}" fill="#243a52" opacity=".42"/>` +
    [[0.1, 0.2], [0.2, 0.65], [0.32, 0.1], [0.72, 0.14], [0.86, 0.5], [0.93, 0.12], [0.06, 0.85], [0.78, 0.85]].map(([x, y]) =>
      `<circle cx="${w * x}" cy="${top + (bottom - top) * y}" r="${w * 0.007}" fill="#fff6dd"/>`).join(''),
  rays: (w, top, bottom) => {
    const x = w / 2, y = (top + bottom) / 2;
    return `<g opacity=".13">` + Array.from({ length: 16 }, (_, i) => {
      const turn = share => { const a = (i + share) * Math.PI / 8; return `${x + w * Math.cos(a)} ${y + w * Math.sin(a)}`; };
      return `<path d="M${x} ${y}L${turn(0)}L${turn(0.5)}z" fill="${ink}"/>`;
    }).join('') + '</g>';
  },
  fire: (w, top, bottom, y) => `<rect y="${top}" width="${w}" height="${bottom - top}" fill="#c5402f" opacity=".22"/>` + rowOf(['flame', 'small-fire'], w, bottom, w * 0.19, 0.3),
};

/** The landscape of this name; [top, bottom]: what can be seen of the picture. */
export const landscape = (name, [top, bottom]) => ({ width, height }) => {
  if (!views[name]) throw new Error(`There is no landscape "${name}"`);
  return `<svg width="${width}" height="${height}">${views[name](width, top, height, top + (bottom - top) * 0.64)}</svg>`;
};
