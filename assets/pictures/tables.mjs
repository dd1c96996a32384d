// Brings the picture tables together. A table holds rows of
//   [path, width, height, drawing, { hd: [width, height] }]
// in design pixels; the HD picture has two pixels for each. With `hd` its design size differs. Each group of pictures
// has its table beside this file: `pictures` are files, `atlases` hold frames in a common file.

const groups = [
  'framework', 'menu', 'dialog', 'icon', 'avatar', 'hud', 'hand', 'map', 'card-face', 'card-picture', 'event', 'mission', 'explainer',
];

export const sets = [{ folder: 'common', scale: 1 }, { folder: 'ipad', scale: 2 }];

const tables = await Promise.all(groups.map(group => import(`./${group}.mjs`)));

const row = ([path, width, height, drawing, { hd } = {}]) => ({
  path,
  width,
  height,
  drawing,
  sizeIn: folder => folder === 'ipad' && hd ? { width: hd[0], height: hd[1] } : { width, height },
});

export const allPictures = tables.flatMap(({ pictures }) => pictures.map(row));
export const allAtlases = tables.flatMap(({ atlases = [] }) =>
  atlases.map(atlas => ({ ...atlas, frames: atlas.frames.map(row) })));
