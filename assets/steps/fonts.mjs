// Makes the bitmap fonts: a description in the BMFont text form (.fnt) and one page of glyphs, for both sets.

import { definitionsFor } from '../drawing/materials.mjs';
import { fonts } from '../fonts/fonts.mjs';
import { glyphsOf } from '../fonts/glyphs.mjs';
import { cutToFit, layOut } from '../pictures/shelves.mjs';
import { sets } from '../pictures/tables.mjs';

const maker = new URL('../rendering/render.mjs', import.meta.url).href;
const gap = 1;

function describe(font, page, glyphs, scale) {
  const name = font.path.split('/').pop();
  const lines = [
    `info face="${name}" size=${font.lineHeight * scale} bold=1 italic=0 charset="" unicode=1 stretchH=100 smooth=1 aa=1 padding=0,0,0,0 spacing=1,1`,
    `common lineHeight=${font.lineHeight * scale} base=${font.base * scale} scaleW=${page.width * scale} scaleH=${page.height * scale} pages=1 packed=0`,
    `page id=0 file="${name}.png"`,
    `chars count=${glyphs.length}`,
    ...glyphs.map(({ code, x, y, width, height, offset, advance }) =>
      `char id=${code} x=${x * scale} y=${y * scale} width=${width * scale} height=${height * scale} ` +
      `xoffset=${offset.x * scale} yoffset=${offset.y * scale} xadvance=${Math.round(advance * scale)} page=0 chnl=15`),
  ];
  return `${lines.join('\n')}\n`;
}

export default function jobs() {
  return fonts.flatMap(font => {
    const wholePage = { path: font.path, ...font.page };
    const glyphs = layOut(glyphsOf(font), wholePage, gap).sort((a, b) => a.code - b.code);
    const page = cutToFit(wholePage, glyphs, gap);
    const body = glyphs.map(glyph => `<g transform="translate(${glyph.x} ${glyph.y})">${glyph.svg}</g>`).join('');
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${page.width}" height="${page.height}"><defs>${definitionsFor(body)}</defs>${body}</svg>`;
    return sets.map(({ folder, scale }) => ({
      files: [`${folder}/${font.path}.png`, `${folder}/${font.path}.fnt`],
      maker,
      input: { file: `${folder}/${font.path}.png`, scale, svg, companion: { file: `${folder}/${font.path}.fnt`, text: describe(font, page, glyphs, scale) } },
      weight: page.width * page.height * scale * scale,
    }));
  });
}
