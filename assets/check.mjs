// Checks what the build made: node assets/check.mjs [output directory]
// Every picture of the tables is there in both sets with its size, every frame lies inside its atlas, every glyph on
// its page, the fonts have every character that the texts use, the texts fit their places, and the sounds are whole.
// Every file, frame and text that the game's sources name exists.

import { existsSync, openSync, readSync, closeSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { fonts } from './fonts/fonts.mjs';
import { pagesOf } from './pictures/atlases.mjs';
import { allAtlases, allPictures, sets } from './pictures/tables.mjs';
import { checkReferences } from './references.mjs';
import { checkSounds } from './sounds/check.mjs';
import { checkTexts } from './texts/check.mjs';

const output = resolve(process.argv[2] ?? fileURLToPath(new URL('../build/assets', import.meta.url)));
const faults = [];
let checked = 0;

function expect(truth, fault) {
  checked++;
  if (!truth) faults.push(fault);
}

/** Width and height from the head of a PNG or JPG; null for anything else. */
function sizeOf(path) {
  if (!existsSync(path)) return null;
  const data = Buffer.alloc(4096);
  const file = openSync(path);
  readSync(file, data, 0, data.length, 0);
  closeSync(file);
  if (data.toString('latin1', 1, 4) === 'PNG') return [data.readUInt32BE(16), data.readUInt32BE(20)];
  if (data.readUInt16BE(0) !== 0xffd8) return null;
  for (let at = 2; at + 9 < data.length; at += 2 + data.readUInt16BE(at + 2)) {
    const marker = data[at + 1];
    if (marker >= 0xc0 && marker <= 0xc3) return [data.readUInt16BE(at + 7), data.readUInt16BE(at + 5)];
  }
  return null;
}

function expectSize(file, width, height) {
  const size = sizeOf(join(output, file));
  expect(size && size[0] === width && size[1] === height, `${file} is ${size ? size.join(' x ') : 'missing'}, not ${width} x ${height}`);
}

/** A page of an atlas or a font is as large as its description says, holds all its boxes, and ends soon after them. */
function expectPage(file, [width, height], boxes) {
  const margin = 4;
  expectSize(file, width, height);
  const outside = boxes.filter(box => box.x < 0 || box.y < 0 || box.x + box.w > width || box.y + box.h > height);
  expect(!outside.length, `${file} does not hold ${JSON.stringify(outside)}`);
  expect(boxes.some(box => box.y + box.h >= height - margin), `${file} ends with empty rows`);
}

for (const { folder, scale } of sets) {
  for (const picture of allPictures) {
    const { width, height } = picture.sizeIn(folder);
    expectSize(`${folder}/${picture.path}`, width * scale, height * scale);
  }

  for (const atlas of allAtlases) {
    const frames = {};
    for (const page of pagesOf(atlas, folder, scale)) {
      const description = join(output, folder, `${page.path}.plist`);
      const atlasData = existsSync(description) ? JSON.parse(readFileSync(description, 'utf8')) : { frames: {}, size: [0, 0] };
      expectPage(`${folder}/${page.path}.png`, atlasData.size, Object.values(atlasData.frames));
      for (const [name, box] of Object.entries(atlasData.frames)) {
        expect(!frames[name], `${folder}/${page.path}: ${name} is there twice`);
        frames[name] = box;
      }
    }
    for (const { path, width, height } of atlas.frames)
      expect(frames[path]?.w === width * scale && frames[path]?.h === height * scale, `${folder}/${atlas.path} lacks the frame ${path} of ${width} x ${height}`);
  }

  for (const font of fonts) {
    const file = join(output, folder, `${font.path}.fnt`);
    const text = existsSync(file) ? readFileSync(file, 'utf8') : '';
    const glyphs = new Set([...text.matchAll(/^char id=(\d+)/gm)].map(match => Number(match[1])));
    const size = text.match(/scaleW=(\d+) scaleH=(\d+)/)?.slice(1).map(Number) ?? [0, 0];
    const boxes = [...text.matchAll(/ x=(\d+) y=(\d+) width=(\d+) height=(\d+)/g)].map(match => match.map(Number));
    expectPage(`${folder}/${font.path}.png`, size, boxes.map(([, x, y, w, h]) => ({ x, y, w, h })));
    const wanted = [...` 0123456789${font.letters}`, ...Object.keys(font.letterFor ?? {}), ...Object.keys(font.icons)];
    const missing = wanted.filter(character => !glyphs.has(character.codePointAt(0)));
    expect(!missing.length, `${folder}/${font.path} lacks ${missing.join(' ')}`);
  }
}

checkTexts(output, expect);
checkReferences(output, expect);
await checkSounds(output, expect);

if (faults.length) console.error(faults.join('\n'));
console.log(`Assets: ${checked - faults.length} checks passed, ${faults.length} failed`);
process.exitCode = faults.length ? 1 : 0;
