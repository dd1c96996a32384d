// Encodes pixels as JPEG, with the tools of libjpeg.

import { execFileSync } from 'node:child_process';

/** The plainest picture format, which every tool reads: a line of text, then red, green and blue of each pixel. */
function toPpm({ pixels, width, height }) {
  const head = Buffer.from(`P6 ${width} ${height} 255\n`);
  const file = Buffer.allocUnsafe(head.length + 3 * width * height);
  head.copy(file);
  for (let from = 0, to = head.length; from < pixels.length; from += 4) {
    file[to++] = pixels[from];
    file[to++] = pixels[from + 1];
    file[to++] = pixels[from + 2];
  }
  return file;
}

/** Colours keep their full resolution, so that thin red lines stay sharp. */
export const toJpeg = picture =>
  execFileSync('cjpeg', ['-quality', '90', '-sample', '1x1'], { input: toPpm(picture), maxBuffer: 2 ** 26 });
