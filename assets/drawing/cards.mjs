// Parts of the card faces: frames, plates, and the fields behind the pictures.

import { colours, material } from './materials.mjs';
import { silhouette } from './silhouettes.mjs';
import { parchment } from './surfaces.mjs';

/** A frame whose hole shows the card's picture. `hole`: left, top, right, bottom edges of the hole. */
export const cardFrame = ([left, top, right, bottom], corner, rim) => ({ width, height }) => {
  const band = (inset, radius) => {
    const w = width - 2 * inset, h = height - 2 * inset;
    return `M${inset + radius} ${inset}h${w - 2 * radius}a${radius} ${radius} 0 0 1 ${radius} ${radius}v${h - 2 * radius}a${radius} ${radius} 0 0 1 ${-radius} ${radius}` +
      `h${-(w - 2 * radius)}a${radius} ${radius} 0 0 1 ${-radius} ${-radius}v${-(h - 2 * radius)}a${radius} ${radius} 0 0 1 ${radius} ${-radius}z`;
  };
  const inner = Math.max(2, corner - left);
  const hole = `M${left + inner} ${top}H${right - inner}Q${right} ${top} ${right} ${top + inner}V${bottom - inner}Q${right} ${bottom} ${right - inner} ${bottom}` +
    `H${left + inner}Q${left} ${bottom} ${left} ${bottom - inner}V${top + inner}Q${left} ${top} ${left + inner} ${top}z`;
  return `<path fill-rule="evenodd" d="${band(0, corner)}${hole}" fill="${colours.dark}"/>` +
    `<path fill-rule="evenodd" d="${band(left - rim, corner - left + rim)}${hole}" fill="${material('brass')}"/>` +
    `<path d="${hole}" fill="none" stroke="${colours.outline}" stroke-width="1"/>`;
};

/** The plate with the card's name: its colour tells the kind of card. A bright one is shaded, for the light letters. */
export const titlePlate = colour => ({ width, height }) =>
  `<rect width="${width}" height="${height}" fill="${material(colour)}"/>` +
  (colour === 'yellow' ? `<rect width="${width}" height="${height}" fill="${colours.dark}" opacity=".3"/>` : '') +
  `<rect width="${width}" height="${height / 2}" fill="${material('shine')}" opacity=".12"/>` +
  `<rect y="${height - 2}" width="${width}" height="2" fill="${colours.gold}"/><rect y="${height - 2.6}" width="${width}" height=".8" fill="${colours.outline}" opacity=".7"/>`;

/** The plate below the picture, on which texts and icons stand. */
export const lowerPlate = colour => ({ width, height }) =>
  `<rect width="${width}" height="${height}" fill="${material(colour)}"/><rect width="${width}" height="${height}" fill="${colours.dark}" opacity="${colour === 'red' ? 0.52 : 0.4}"/>` +
  `<rect width="${width}" height="2" fill="${colours.gold}"/><rect y="2" width="${width}" height="1" fill="${colours.outline}" opacity=".7"/>`;

/** The ground of a card's picture, with faint silhouettes if asked: [name, x, y, size]. */
export const pictureField = (tint, behind = []) => box => parchment({ tint, shade: 0.6 })(box) +
  behind.map(([name, x, y, size]) =>
    `<g transform="translate(${x} ${y})" opacity=".16">${silhouette(name, { standing: true })({ width: size, height: size })}</g>`).join('');

/** An engraving: a large ink silhouette with a thin light edge below, as if pressed into the parchment. */
export const engraving = (name, x, y, size, { fill = colours.ink } = {}) => () => {
  const box = { width: size, height: size };
  return `<g transform="translate(${x - size / 2} ${y - size / 2 + size / 90})" opacity=".5">${silhouette(name, { fill: '#fff6dd' })(box)}</g>` +
    `<g transform="translate(${x - size / 2} ${y - size / 2})">${silhouette(name, { fill })(box)}</g>`;
};
