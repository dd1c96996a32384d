// Turns an SVG document into a PNG or JPG of the wanted size, and writes the frames of an atlas beside it.

import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import jpeg from 'jpeg-js';

const require = createRequire(import.meta.url);

export const fontFiles = [
  '@expo-google-fonts/cinzel/700Bold/Cinzel_700Bold.ttf',
  '@expo-google-fonts/alegreya-sans/500Medium/AlegreyaSans_500Medium.ttf',
  '@expo-google-fonts/alegreya-sans/700Bold/AlegreyaSans_700Bold.ttf',
  '@expo-google-fonts/alegreya-sans/800ExtraBold/AlegreyaSans_800ExtraBold.ttf',
].map(path => require.resolve(path));

/** Fonts are only read for documents that have text. */
export const rasterize = (svg, scale = 1) => new Resvg(svg, {
  fitTo: { mode: 'zoom', value: scale },
  font: { loadSystemFonts: false, fontFiles: svg.includes('<text') ? fontFiles : [] },
}).render();

export default function make({ file, svg, scale, frames, frameFile }) {
  const picture = rasterize(svg, scale);
  const { width, height } = picture;
  const content = file.endsWith('.jpg')
    ? jpeg.encode({ data: picture.pixels, width, height }, 90).data
    : picture.asPng();
  return { [file]: content, ...(frameFile && { [frameFile]: JSON.stringify({ frames, size: [width, height] }) }) };
}
