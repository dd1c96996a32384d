// Miniatures are the painted pictures of the civil deck: buildings, units, wonders and still lifes. The same one stands
// on the map, on its card and on the title picture.

import { Resvg } from '@resvg/resvg-js';
import { colours, material } from '../materials.mjs';
import { deeds } from './deeds.mjs';
import { joined } from './kit.mjs';
import { production } from './production.mjs';
import { society } from './society.mjs';
import { units } from './units.mjs';
import { urban } from './urban.mjs';
import { wonders } from './wonders.mjs';

const miniatures = { ...production, ...urban, ...units, ...wonders, ...society, ...deeds };

function partsOf(name) {
  if (!miniatures[name]) throw new Error(`There is no miniature "${name}"`);
  return joined([miniatures[name]]);
}

/** About the width of the widest miniatures. */
export const miniatureWidth = 112;

/** From the foot to the highest point. */
export function miniatureHeight(name) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="200">${partsOf(name).replace(/url\(#\w+\)/g, '#000')}</svg>`;
  const { y, height } = new Resvg(svg, { font: { loadSystemFonts: false } }).getBBox();
  return Math.ceil(y + height);
}

const footShadow = `<ellipse cx="2" cy="4" rx="47" ry="5" fill="${colours.outline}" opacity=".45" filter="${material('footShadow')}"/>`;

/** Markup of a miniature whose foot is at (x, y). Under the finger it is brighter and has a gold outline. */
export function miniature(name, x, y, { scale = 1, pressed = false, flying = false } = {}) {
  const parts = partsOf(name);
  // Each layer covers the one below it, of which only the outer edge remains.
  const layer = (stroke, width) => `<g stroke="${stroke}" stroke-width="${width}">${parts}</g>`;
  return `<g transform="translate(${x} ${y}) scale(${scale} ${-scale})" stroke-linejoin="round" stroke-linecap="round">` +
    (flying ? '' : footShadow) +
    `<g${pressed ? ` filter="${material('lit')}"` : ''}>${pressed ? layer('#ffd970', 7) : ''}${layer(colours.outline, 2.4)}${layer(colours.outline, 0.65)}</g></g>`;
}
