// Lays the frames of an atlas out on its pages: in shelves, the highest first.

import { toSvg } from '../drawing/drawing.mjs';

const gap = 2;

function layOut(frames, page) {
  let x = gap, y = gap, shelf = 0;
  return [...frames].sort((a, b) => b.height - a.height).map(frame => {
    if (x + frame.width + gap > page.width) {
      x = gap;
      y += shelf + gap;
      shelf = 0;
    }
    if (y + frame.height + gap > page.height) throw new Error(`the frames of ${page.path} do not fit on ${page.width} x ${page.height}`);
    const placed = { frame, x, y };
    x += frame.width + gap;
    shelf = Math.max(shelf, frame.height);
    return placed;
  });
}

/** Each frame is clipped to its box, so that no shadow reaches its neighbour. */
const drawPage = (placed, size) => toSvg(() => placed.map(({ frame, x, y }) =>
  `<svg x="${x}" y="${y}" width="${frame.width}" height="${frame.height}">${frame.drawing(frame)}</svg>`).join(''), size.width, size.height);

/** The files of an atlas in one set, with their size in design pixels. Some atlases are spread over more HD files. */
export const pagesOf = ({ path, width, height, hdPages }, folder, scale) =>
  folder === 'ipad' && hdPages
    ? hdPages.paths.map(page => ({ path: page, width: hdPages.width / scale, height: hdPages.height / scale }))
    : [{ path, width, height }];

/** Draws the pages of an atlas: { path, svg, description }, the description in pixels of the set. */
export function packAtlas(atlas, folder, scale) {
  const pages = pagesOf(atlas, folder, scale);
  const share = Math.ceil(atlas.frames.length / pages.length);
  return pages.map((page, i) => {
    const placed = layOut(atlas.frames.slice(i * share, (i + 1) * share), page);
    const frames = placed.map(({ frame, x, y }) =>
      [frame.path, { x: x * scale, y: y * scale, w: frame.width * scale, h: frame.height * scale }]);
    return {
      path: page.path,
      svg: drawPage(placed, page),
      description: JSON.stringify({ frames: Object.fromEntries(frames), size: [page.width * scale, page.height * scale] }),
    };
  });
}
