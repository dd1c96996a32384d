// The language of the picture tables. A drawing is a function that gets a box ({width, height} in design pixels, y
// downwards) and answers SVG markup that fills it. Drawings are put together with stack, place and the like.

import { colours, definitionsFor, material } from './materials.mjs';

/** Draws one over the other, the first lowest. */
export const stack = (...drawings) => box => drawings.map(drawing => drawing(box)).join('');

/** Draws in a part of the box: (x, y) is its upper left corner. */
export const place = (x, y, width, height, drawing) => () =>
  `<g transform="translate(${x} ${y})">${drawing({ width, height })}</g>`;

/** Draws in a square of the given size around a point, counted from the middle of the box. */
export const centred = (x, y, size, drawing) => box =>
  place(box.width / 2 + x - size / 2, box.height / 2 + y - size / 2, size, size, drawing)(box);

export const faded = (opacity, drawing) => box => `<g opacity="${opacity}">${drawing(box)}</g>`;

export const mirrored = drawing => box =>
  `<g transform="translate(${box.width} 0) scale(-1 1)">${drawing(box)}</g>`;

/** A soft shadow below everything in the drawing. */
export const shadowed = (drawing, shadow = 'smallShadow') => box => `<g filter="${material(shadow)}">${drawing(box)}</g>`;

/** Markup as it stands, for what only one picture has. */
export const markup = text => () => text;

/** An empty picture. */
export const nothing = () => '';

/** One flat colour over the whole box. */
export const flat = (colour, opacity = 1) => ({ width, height }) =>
  `<rect width="${width}" height="${height}" fill="${colour}" fill-opacity="${opacity}"/>`;

/** A line of text around its middle. Headings and numbers are in Cinzel, all else in Alegreya Sans. */
export const text = (words, size, { x = 0, y = 0, fill = colours.light, font = 'Cinzel', weight = 700, spacing = 0 } = {}) => box =>
  `<text x="${box.width / 2 + x}" y="${box.height / 2 + y + size * 0.35}" font-family="${font}" font-weight="${weight}" ` +
  `font-size="${size}" letter-spacing="${spacing}" fill="${fill}" text-anchor="middle">${words}</text>`;

/** The whole SVG document of a picture. */
export const toSvg = (drawing, width, height) => {
  const body = drawing({ width, height });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
    `<defs>${definitionsFor(body)}</defs>${body}</svg>`;
};
