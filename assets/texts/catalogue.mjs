// Reads the sources of the texts: { text, rooms } by key. Rooms stand in the English catalogues (see the head of en.po).

import { readFileSync } from 'node:fs';

const joined = strings => strings.split('\n').map(line => JSON.parse(line)).join('');

export function readCatalogue(name) {
  const source = readFileSync(new URL(`${name}.po`, import.meta.url), 'utf8');
  const entries = new Map();
  for (const [, notes, key, text] of source.matchAll(/((?:^#.*\n)*)^msgid (".*")\nmsgstr (".*"(?:\n".*")*)/gm)) {
    if (key === '""') continue;
    const rooms = [...notes.matchAll(/^#\. room: (\d+) x (\d+)(?:, (wraps|word by word))?$/gm)]
      .map(([, width, lines, breaks]) => ({ width: Number(width), lines: Number(lines), breaks }));
    entries.set(JSON.parse(key), { text: joined(text), rooms });
  }
  return entries;
}
