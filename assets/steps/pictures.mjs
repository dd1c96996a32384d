// Renders every picture and atlas of the tables for both sets: common/ with one pixel for each design pixel, ipad/ with two.

import { toSvg } from '../drawing/drawing.mjs';
import { packAtlas } from '../pictures/atlases.mjs';
import { allAtlases, allPictures, sets } from '../pictures/tables.mjs';

const maker = new URL('../rendering/render.mjs', import.meta.url).href;

export default function jobs() {
  const pictures = allPictures.flatMap(picture => sets.map(({ folder, scale }) => {
    const { width, height } = picture.sizeIn(folder);
    const file = `${folder}/${picture.path}`;
    return {
      files: [file],
      maker,
      input: { file, scale, svg: draw(picture, width, height) },
      weight: width * height * scale * scale,
    };
  }));
  const atlases = allAtlases.flatMap(atlas => sets.flatMap(({ folder, scale }) =>
    packAtlas(atlas, folder, scale).map(page => ({
      files: [`${folder}/${page.path}.png`, `${folder}/${page.path}.plist`],
      maker,
      input: { file: `${folder}/${page.path}.png`, scale, svg: page.svg, companion: { file: `${folder}/${page.path}.plist`, text: page.description } },
      weight: 10 * page.svg.length,
    }))));
  return [...pictures, ...atlases];
}

function draw(picture, width, height) {
  try {
    return toSvg(picture.drawing, width, height);
  } catch (error) {
    throw new Error(`${picture.path}: ${error.message}`);
  }
}
