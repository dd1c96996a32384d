// Brings the picture tables together. A table holds rows of
//   [path, width, height, drawing, { hd: [width, height] }]
// in design pixels; the HD picture has two pixels for each. With `hd` its design size differs. Each group of pictures has its
// table beside this file: pictures (files) and atlases (frames inside a common file).

import { isDrawn } from './rows.mjs';

const groups = ['framework', 'menu', 'dialog', 'icon', 'avatar', 'card-face', 'map', 'hud', 'hand', 'event', 'mission', 'explainer', 'card-picture'];

/** In these groups a picture without a drawing is an error; in the others it is only counted. */
const finished = new Set(['framework', 'menu', 'dialog', 'icon', 'avatar']);

export const sets = [{ folder: 'common', scale: 1 }, { folder: 'ipad', scale: 2 }];

const tables = await Promise.all(groups.map(async group => ({ group, ...await import(`./${group}.mjs`) })));

const row = group => ([path, width, height, drawing, { hd } = {}]) => ({
  group,
  path,
  width,
  height,
  drawing,
  sizeIn: folder => folder === 'ipad' && hd ? { width: hd[0], height: hd[1] } : { width, height },
});

const everyPicture = tables.flatMap(({ group, pictures = [] }) => pictures.map(row(group)));
const everyAtlas = tables.flatMap(({ group, atlases = [] }) =>
  atlases.map(atlas => ({ ...atlas, group, frames: atlas.frames.map(row(group)) })));

export const allPictures = () => everyPicture.filter(isDrawn);
export const allAtlases = () => everyAtlas.map(atlas => ({ ...atlas, frames: atlas.frames.filter(isDrawn) }));

/** Tells which pictures have no drawing yet; one in a finished group is an error. */
export function reportUndrawn() {
  const missing = [...everyPicture, ...everyAtlas.flatMap(atlas => atlas.frames)].filter(picture => !isDrawn(picture));
  const faults = missing.filter(picture => finished.has(picture.group));
  if (faults.length) throw new Error(`these pictures have no drawing: ${faults.map(picture => picture.path).join(', ')}`);
  if (missing.length) {
    const counts = groups.map(group => [group, missing.filter(picture => picture.group === group).length]).filter(([, count]) => count);
    console.log(`Without a drawing yet: ${counts.map(([group, count]) => `${group} ${count}`).join(', ')}`);
  }
}
