// Finds places for many small pictures in a common one.

/**
 * Lays boxes out in rows, the highest first, and answers each with its place: { …box, x, y }.
 * `page`: { path, width, height }; `gap`: the free space around each.
 */
export function layOut(boxes, page, gap) {
  let x = gap, y = gap, row = 0;
  return [...boxes].sort((a, b) => b.height - a.height).map(box => {
    if (x + box.width + gap > page.width) {
      x = gap;
      y += row + gap;
      row = 0;
    }
    if (y + box.height + gap > page.height) throw new Error(`${page.path} is full: not everything fits on ${page.width} x ${page.height}`);
    const placed = { ...box, x, y };
    x += box.width + gap;
    row = Math.max(row, box.height);
    return placed;
  });
}

/** The page without the empty rows below its boxes: the game would decode and keep them for nothing. */
export const cutToFit = (page, placed, gap) => ({ ...page, height: Math.max(0, ...placed.map(box => box.y + box.height)) + gap });
