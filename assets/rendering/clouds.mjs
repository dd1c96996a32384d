// The soft clouds of old parchment. Noise is slow to draw, so each worker draws it once for each size.

import { Resvg } from '@resvg/resvg-js';

const drawn = new Map();

function draw(width, height, scale) {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
    '<filter id="noise" x="0" y="0" width="100%" height="100%">' +
    '<feTurbulence type="fractalNoise" baseFrequency=".024 .04" numOctaves="5" seed="4"/>' +
    '<feColorMatrix values="0 0 0 0 .25  0 0 0 0 .15  0 0 0 0 .05  .9 0 0 0 -.32"/></filter>' +
    `<rect width="${width}" height="${height}" filter="url(#noise)"/></svg>`;
  const picture = new Resvg(svg, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: false } }).render();
  return `data:image/png;base64,${picture.asPng().toString('base64')}`;
}

/** Puts the picture in place of each "clouds:WIDTHxHEIGHT". */
export const withClouds = (svg, scale) => svg.replace(/"clouds:([\d.]+)x([\d.]+)"/g, (_, width, height) => {
  const key = `${width}x${height}x${scale}`;
  if (!drawn.has(key)) drawn.set(key, draw(width, height, scale));
  return `"${drawn.get(key)}"`;
});
