// Turns an SVG document into a PNG or JPG.

import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import { withClouds } from './clouds.mjs';
import { toJpeg } from './jpeg.mjs';

const require = createRequire(import.meta.url);

const fontFiles = [
  '@expo-google-fonts/cinzel/700Bold/Cinzel_700Bold.ttf',
  '@expo-google-fonts/alegreya-sans/500Medium/AlegreyaSans_500Medium.ttf',
  '@expo-google-fonts/alegreya-sans/700Bold/AlegreyaSans_700Bold.ttf',
  '@expo-google-fonts/alegreya-sans/800ExtraBold/AlegreyaSans_800ExtraBold.ttf',
].map(path => require.resolve(path));

/** Fonts are only read for documents that have text. */
const rasterize = (svg, scale) => new Resvg(withClouds(svg, scale), {
  fitTo: { mode: 'zoom', value: scale },
  font: { loadSystemFonts: false, fontFiles: svg.includes('<text') ? fontFiles : [] },
}).render();

/** `companion`: a text file that belongs to the picture, such as the frames of an atlas. */
export default function make({ file, svg, scale, companion }) {
  const picture = rasterize(svg, scale);
  const content = file.endsWith('.jpg') ? toJpeg(picture) : picture.asPng();
  return { [file]: content, ...(companion && { [companion.file]: companion.text }) };
}
