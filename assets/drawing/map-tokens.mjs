// Buildings, units and wonders as they stand on the city map: a coloured token with a soft shadow at its foot.

import { place } from './drawing.mjs';
import { colours, material } from './materials.mjs';
import { silhouette } from './silhouettes.mjs';

/** How far the token's foot stands above the lower edge of its box. */
const foot = 8;

/** A silhouette with a dark lower edge, which gives it thickness. Under the finger it is brighter and has a gold outline. */
function piece(sign, colour, x, y, width, height, pressed) {
  const draw = options => silhouette(sign, { standing: true, ...options });
  return (pressed ? place(x - 2, y - 2, width + 4, height + 4, draw({ fill: '#ffd970', outline: '#ffd970', outlineWidth: 2.6 }))() : '') +
    place(x, y + 2.2, width, height, draw({ fill: colours.outline, outline: colours.outline, outlineWidth: 1.2 }))() +
    place(x, y, width, height, draw({ fill: material(colour), outline: colours.outline, outlineWidth: 1.6, engraved: true }))() +
    (pressed ? `<g opacity=".28">${place(x, y, width, height, draw({ fill: '#fff', outline: '#fff', outlineWidth: 0 }))()}</g>` : '');
}

/**
 * `middle`: the drawing's centre from the lower left of the box, `largest`: its largest width and height. The small
 * silhouette stands before the large one, at its right.
 */
export const mapToken = ({ middle: [x, y], largest: [largestWidth, largestHeight], sign, colour, smallSign, pressed }) => ({ width, height }) => {
  const left = Math.max(3, x - largestWidth / 2);
  const right = Math.min(width - 3, x + largestWidth / 2);
  const top = height - Math.min(y + largestHeight / 2, height - 4);
  const bottom = height - foot;
  const h = bottom - top;
  const small = h * 0.42;
  return `<ellipse cx="${(left + right) / 2}" cy="${bottom - 2}" rx="${(right - left) / 2}" ry="${Math.min(10, foot + 1)}" fill="#3f2912" opacity=".38"/>` +
    piece(sign, colour, left, top, right - left, h, pressed) +
    (smallSign ? piece(smallSign, colour === 'ivory' ? 'red' : 'ivory', right - small, bottom - small + 2, small, small, pressed) : '');
};
