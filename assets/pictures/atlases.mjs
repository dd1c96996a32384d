// Draws the frames of an atlas on its pages, and describes where each of them is.

import { toSvg } from '../drawing/drawing.mjs';
import { cutToFit, layOut } from './shelves.mjs';

const gap = 2;

/** Each frame is clipped to its box, so that no shadow reaches its neighbour. */
const drawPage = (frames, size) => toSvg(() => frames.map(frame =>
  `<svg x="${frame.x}" y="${frame.y}" width="${frame.width}" height="${frame.height}">${frame.drawing(frame)}</svg>`).join(''), size.width, size.height);

/** The files of an atlas in one set, with their largest size in design pixels. Some atlases are spread over more HD files. */
export const pagesOf = ({ path, width, height, hdPages }, folder, scale) =>
  folder === 'ipad' && hdPages
    ? hdPages.paths.map(page => ({ path: page, width: hdPages.width / scale, height: hdPages.height / scale }))
    : [{ path, width, height }];

/** Draws the pages of an atlas: { path, svg, description }, the description in pixels of the set. */
export function packAtlas(atlas, folder, scale) {
  const pages = pagesOf(atlas, folder, scale);
  const share = Math.ceil(atlas.frames.length / pages.length);
  return pages.map((wholePage, i) => {
    const placed = layOut(atlas.frames.slice(i * share, (i + 1) * share), wholePage, gap);
    const page = cutToFit(wholePage, placed, gap);
    const frames = placed.map(({ path, x, y, width, height }) =>
      [path, { x: x * scale, y: y * scale, w: width * scale, h: height * scale }]);
    return {
      path: page.path,
      svg: drawPage(placed, page),
      description: JSON.stringify({ frames: Object.fromEntries(frames), size: [page.width * scale, page.height * scale] }),
    };
  });
}
