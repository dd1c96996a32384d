// Checks the texts of both languages: the same keys, placeholders and icons in both, only characters that the text font
// has, and every text within the room it has on the screen, measured with the font as it was built.

import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { sets } from '../pictures/tables.mjs';
import { readCatalogue } from './catalogue.mjs';

export const parts = ['', '2', '3'];

/** Tags that the game turns into icons of the text font. */
const tags = { '[resource]': '*', '[food]': '@', '[science]': '$', '[culture]': '#', '[strength]': '%', '[navigation]': ']' };
const withIcons = text => text.replace(/\[\w+\]/g, tag => tags[tag] ?? tag);

/** What the game replaces, and the icons: a translation holds them as often as the English text. */
const symbolsOf = text => (withIcons(text).match(/%[ds]|X|[*@$#%\]}^&_|~;>{]/g) ?? []).sort().join(' ');

/** Width of every character in design units; rounding to pixels makes the sets differ a little, the wider one counts. */
function readAdvances(output) {
  const advances = new Map();
  for (const { folder, scale } of sets) {
    const path = join(output, folder, 'civ/cardText.fnt');
    const font = existsSync(path) ? readFileSync(path, 'utf8') : '';
    for (const [, code, advance] of font.matchAll(/^char id=(\d+).* xadvance=(-?\d+)/gm)) {
      const character = String.fromCodePoint(Number(code));
      advances.set(character, Math.max(advances.get(character) ?? 0, Number(advance) / scale));
    }
  }
  return advances;
}

/** Breaks a line at its blanks as the game's label does: a word of one letter goes with the next one if both fit. */
function wrap(line, width, widthOf) {
  const lines = [];
  for (const word of line.split(' ')) {
    const longer = `${lines.at(-1)} ${word}`;
    const [, shorter, moved] = lines.at(-1)?.match(/^(.*?\S)((?: [A-Za-z])+)$/) ?? [];
    if (lines.length && widthOf(longer) <= width) lines[lines.length - 1] = longer;
    else if (moved && widthOf(`${moved.trim()} ${word}`) <= width) lines.splice(-1, 1, shorter, `${moved.trim()} ${word}`);
    else lines.push(word);
  }
  return lines;
}

function linesIn(text, { width, breaks }, widthOf) {
  const lines = text.split('\n');
  if (breaks === 'wraps') return lines.flatMap(line => wrap(line, width, widthOf));
  return breaks === 'word by word' ? lines.flatMap(line => line.split(' ')) : lines;
}

export function checkTexts(output, expect) {
  const advances = readAdvances(output);
  const widthOf = text => [...text].reduce((sum, character) => sum + (advances.get(character) ?? 0), 0);

  for (const part of parts) {
    const english = readCatalogue(`en${part}`);
    for (const language of ['en', 'pl']) {
      const name = `${language}${part}`;
      const catalogue = readCatalogue(name);
      const unknown = [...catalogue.keys()].filter(key => !english.has(key));
      expect(!unknown.length, `${name}: nothing shows ${unknown.join(', ')}`);

      for (const [key, { text: original, rooms }] of english) {
        const text = catalogue.get(key)?.text;
        expect(text, `${name}: ${key} is missing`);
        if (!text) continue;
        expect(symbolsOf(text) === symbolsOf(original), `${name}: ${key} has "${symbolsOf(text)}" in place of "${symbolsOf(original)}"`);

        const shown = withIcons(text);
        const strange = [...shown].filter(character => character !== '\n' && !advances.has(character));
        expect(!strange.length, `${name}: ${key} has characters that the font lacks: ${strange.join(' ')}`);
        for (const room of rooms) {
          const lines = linesIn(shown, room, widthOf);
          const widest = Math.max(...lines.map(widthOf));
          expect(widest <= room.width && lines.length <= room.lines,
            `${name}: ${key} takes ${widest} x ${lines.length} and has ${room.width} x ${room.lines}: ${lines.join(' / ')}`);
        }
      }
    }
  }
}
