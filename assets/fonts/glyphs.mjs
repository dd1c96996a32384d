// The glyphs of a bitmap font as vectors: { code, svg, width, height, offset, advance }, in design pixels.

import { createRequire } from 'node:module';
import * as fontkit from 'fontkit';

const require = createRequire(import.meta.url);

/** Numbers stand on the base line and are all equally wide. */
const features = ['lnum', 'tnum'];

function letter(face, font, drawn, code, fixedAdvance) {
  const { outline } = font;
  const scale = font.capitals / face.capHeight;
  const { glyphs: [glyph] } = face.layout(drawn, features);
  const advance = fixedAdvance ?? glyph.advanceWidth * scale * (font.squeeze ?? 1);
  const squeeze = advance / (glyph.advanceWidth * scale);
  const margin = 2 + Math.ceil(outline?.width ?? 0);
  // Only two accents on a capital need more. Letters side by side have boxes of one height, to be scaled alike.
  const above = Math.max(4, Math.ceil(glyph.bbox.maxY * scale) - font.base);
  const below = font.lineHeight - font.base + 3;
  // The letters that only names have are many, so their boxes are no wider than they are with their soft edges.
  const isOfNames = !fixedAdvance && !font.letters.includes(drawn);
  const softEdge = 0.5;
  const left = isOfNames ? Math.floor(glyph.bbox.minX * scale * squeeze - softEdge) : -margin;
  const right = isOfNames ? Math.ceil(glyph.bbox.maxX * scale * squeeze + softEdge) : Math.ceil(advance) + margin;
  const line = outline
    ? ` stroke="${outline.colour}" stroke-width="${2 * outline.width / scale}" stroke-linejoin="round" paint-order="stroke"` : '';
  return {
    code,
    svg: `<path d="${glyph.path.toSVG()}" fill="#fff"${line} transform="translate(${-left} ${font.base + above}) scale(${scale * squeeze} ${-scale})"/>`,
    width: right - left,
    height: above + font.base + below,
    offset: { x: left, y: -above },
    advance,
  };
}

function iconGlyph(font, code, [drawing, size, advance]) {
  const height = Math.min(size, font.lineHeight + 1);
  const width = Math.ceil(size);
  const top = Math.round(font.base - font.capitals / 2 - height / 2);
  return { code, svg: drawing({ width: size, height }), width, height, offset: { x: Math.min(0, Math.floor((advance - size) / 4)), y: top }, advance };
}

export function glyphsOf(font) {
  const face = fontkit.openSync(require.resolve(font.file));
  const code = character => character.codePointAt(0);
  const ofNames = face.characterSet.map(number => String.fromCodePoint(number)).filter(character => font.lettersOfNames?.test(character));
  return [
    { code: code(' '), svg: '', width: 0, height: 0, offset: { x: 0, y: 0 }, advance: font.blankWidth },
    ...[...new Set([...font.letters, ...ofNames])].map(character => letter(face, font, character, code(character))),
    ...[...'0123456789'].map(digit => letter(face, font, digit, code(digit), font.digitWidth)),
    ...Object.entries(font.letterFor ?? {}).map(([character, [drawn, width]]) => letter(face, font, drawn, code(character), width)),
    ...Object.entries(font.icons).map(([character, icon]) => iconGlyph(font, code(character), icon)),
  ];
}
