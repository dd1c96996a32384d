// Lays the frames of an atlas out on its pages: in shelves, the highest first.

import { toSvg } from '../drawing/drawing.mjs';

const gap = 2;

function layOut(frames, pageSize, name) {
  let x = gap, y = gap, shelf = 0;
  return [...frames].sort((a, b) => b.height - a.height).map(frame => {
    if (x + frame.width + gap > pageSize.width) {
      x = gap;
      y += shelf + gap;
      shelf = 0;
    }
    if (y + frame.height + gap > pageSize.height) throw new Error(`the frames of ${name} do not fit on ${pageSize.width} x ${pageSize.height}`);
    const placed = { frame, x, y };
    x += frame.width + gap;
    shelf = Math.max(shelf, frame.height);
    return placed;
  });
}

/** Each frame is clipped to its box, so that no shadow reaches its neighbour. */
const drawPage = (placed, size) => toSvg(() => placed.map(({ frame, x, y }) =>
  `<svg x="${x}" y="${y}" width="${frame.width}" height="${frame.height}">${frame.drawing(frame)}</svg>`).join(''), size.width, size.height);

/** The atlas's pages in one set: { path, svg, frames: name to its box in pixels }. */
export function packAtlas(atlas, folder, scale) {
  const { path, width, height, frames, hdPages } = atlas;
  const several = folder === 'ipad' && hdPages;
  const paths = several ? hdPages.paths : [path];
  const design = several ? { width: hdPages.width / scale, height: hdPages.height / scale } : { width, height };
  const share = Math.ceil(frames.length / paths.length);
  return paths.map((pagePath, i) => {
    const placed = layOut(frames.slice(i * share, (i + 1) * share), design, pagePath);
    return {
      path: pagePath,
      svg: drawPage(placed, design),
      frames: Object.fromEntries(placed.map(({ frame, x, y }) =>
        [frame.path, { x: x * scale, y: y * scale, w: frame.width * scale, h: frame.height * scale }])),
    };
  });
}
