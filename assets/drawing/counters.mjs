// The icons of everything that is counted. The fonts, stat rings, cards and bursts all show these drawings, so that
// the same icon means the same thing everywhere. Each fills the box it gets.

import { disc } from './controls.mjs';
import { place, stack } from './drawing.mjs';
import { colours, material, statColours } from './materials.mjs';
import { silhouette } from './silhouettes.mjs';

const outlined = (name, fill) => box => silhouette(name, { fill, outline: colours.outline, outlineWidth: box.width * 0.04 })(box);

/** A round token with a raised fist; tokens overlap like a fan, hence the strong outline. */
const actionToken = (face, edge, fist) => ({ width, height }) => stack(
  disc(colours.outline, { radius: Math.min(width, height) / 2 }),
  disc(edge, { radius: Math.min(width, height) * 0.46 }),
  disc(material(face), { radius: Math.min(width, height) * 0.41 }),
  place(width * 0.22, height * 0.17, width * 0.56, height * 0.66, silhouette('fist', { fill: fist })))({ width, height });

const cardBack = ({ width, height }) => {
  const w = Math.min(width, height * 0.72), x = (width - w) / 2, unit = w / 20;
  return `<rect x="${x + unit}" y="${unit}" width="${18 * unit}" height="${height - 2 * unit}" rx="${2.5 * unit}" ` +
    `fill="${material('red')}" stroke="${material('brass')}" stroke-width="${2 * unit}"/>` +
    place(x + 4 * unit, height / 2 - 6 * unit, 12 * unit, 12 * unit, silhouette('crossed-swords', { fill: colours.light }))();
};

/** The counter with a small plus: produced each turn. */
const perTurn = drawing => ({ width, height }) => stack(
  place(0, height * 0.12, width * 0.86, height * 0.88, drawing),
  place(width * 0.58, 0, width * 0.42, height * 0.42, silhouette('plus', { fill: '#9fe07f', outline: colours.outline, outlineWidth: width * 0.07 })))();

export const counters = {
  resource: outlined('stone-block', statColours.resource),
  food: outlined('grain-ear', statColours.food),
  culture: outlined('wreath', statColours.culture),
  science: outlined('light-bulb', statColours.science),
  strength: outlined('two-swords', statColours.strength),
  navigation: outlined('ship-wheel', statColours.navigation),
  happy: outlined('smiling-face', statColours.happy),
  unhappy: outlined('sad-face', statColours.unhappy),
  civilAction: actionToken('stone', '#f1e2bd', '#fff'),
  militaryAction: actionToken('red', '#f0b49a', '#ffd9cc'),
  citizen: outlined('citizen', '#e8c46a'),
  contentWorker: outlined('worker', '#f6ead0'),
  discontentWorker: outlined('sad-worker', statColours.unhappy),
  package: outlined('wooden-crate', '#d2a86c'),
  consumption: outlined('plate', '#f0dcae'),
  militaryCard: cardBack,
};

for (const name of ['resource', 'food', 'science', 'culture']) counters[`${name}PerTurn`] = perTurn(counters[name]);
