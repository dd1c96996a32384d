// Looks up the file names and text keys that stand in the game's sources, where a slip would only show on the screen.
//
// A string is taken for a file or frame when it has the ending of one or begins with a folder of the assets, and for a
// text key when it is written in capitals or stands in __(). Of a name that is put together with +, each piece must
// be a piece of something that exists. A table may leave out what the code of its folder puts before or behind.

import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { readCatalogue } from './texts/catalogue.mjs';
import { parts } from './texts/check.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));

const fileEnding = /\.(png|jpg|fnt|json|plist|mp3|mo)$/;
const capitals = /^(?=.*[A-Z]{2})([A-Z0-9_?/]|%[ds])+$/;
/** Capitals that are no keys: Roman numerals, and words of the system's. */
const noKey = /^([IVX]+|(LC|SDL)_\w+|LANG|POSIX)$/;

/** Comments, includes, raw strings and characters are matched only to be passed over. */
const tokens = /\/\/.*|\/\*[^]*?\*\/|#include.*|R"\([^]*?\)"|'(?:\\.|[^'\\])'|"((?:\\.|[^"\\\n])*)"/g;

const filesIn = folder => readdirSync(folder, { recursive: true });

/** The strings of a source file, each with what stands around it. */
function stringsOf(file) {
  const source = readFileSync(join(root, file), 'utf8');
  return [...source.matchAll(tokens)].filter(match => match[1]).map(({ 0: token, 1: text, index }) => {
    const before = source.slice(0, index).trimEnd();
    const after = source.slice(index + token.length);
    const continues = /^\)?\s*\+/.test(after);
    return {
      text,
      folder: dirname(file),
      place: `${file}:${source.slice(0, index).split('\n').length}`,
      follows: /\+=?$|\+\s*(std::string)?\([^()]*[?:]$/.test(before),
      continues,
      /** A set of characters, as `find_first_of` takes one. */
      searched: /\bfind_\w+\($/.test(before),
      translated: before.endsWith('__('),
      /** The string that ends the sum which this one begins. */
      tail: continues ? after.match(/^[^;,"]*\+\s*"([^"]*)"/)?.[1] ?? '' : '',
    };
  });
}

/** Every file of the set that all others fall back on, and every frame of its atlases. */
function readFileNames(output) {
  const folder = join(output, 'common');
  const files = filesIn(folder).filter(file => fileEnding.test(file));
  const framesOf = atlas => Object.keys(JSON.parse(readFileSync(join(folder, atlas), 'utf8')).frames);
  return [...files, ...files.filter(file => file.endsWith('.plist')).flatMap(framesOf)];
}

function fits({ text, follows, continues }, name) {
  if (follows) return continues ? name.includes(text) : name.endsWith(text);
  return continues ? name.startsWith(text) : name === text;
}

/** Expects each string to be one of the names, a piece of one, or a name without a piece that its neighbours add. */
function lookUp(strings, names, kind, expect) {
  for (const string of strings) {
    const neighbours = strings.filter(other => other.folder === string.folder);
    const completions = [
      ...neighbours.filter(other => other.continues).map(head => head.text + string.text),
      ...neighbours.filter(other => other.follows).map(tail => string.text + tail.text),
    ];
    const found = names.some(name => fits(string, name)) || completions.some(name => names.includes(name));
    expect(found, `${string.place}: there is no ${kind} "${string.text}"`);
  }
}

export function checkReferences(output, expect) {
  const strings = filesIn(join(root, 'src')).filter(file => /\.(cpp|h)$/.test(file)).flatMap(file => stringsOf(join('src', file)));

  const files = readFileNames(output);
  const folders = new Set(files.filter(file => file.includes('/')).map(file => file.split('/')[0]));
  const hasFolder = text => text.includes('/') && folders.has(text.split('/')[0]);
  const isFile = ({ text, tail }) => fileEnding.test(text) || fileEnding.test(tail) || hasFolder(text);
  // A name without its ending stands for a family of pictures, as a button's does.
  const asFamily = string => (fileEnding.test(string.text) ? string : { ...string, continues: true });
  lookUp(strings.filter(isFile).map(asFamily), files, 'file or frame', expect);

  const keys = parts.flatMap(part => [...readCatalogue(`en${part}`).keys()]);
  const isKey = ({ text, translated, searched }) => translated || (capitals.test(text) && !noKey.test(text) && !searched);
  lookUp(strings.filter(isKey), keys, 'text', expect);
}
