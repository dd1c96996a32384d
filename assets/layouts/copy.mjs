// Copies a layout without its blanks, after a look whether it is sound JSON.

import { readFileSync } from 'node:fs';

export default function make({ source, file }) {
  return { [file]: JSON.stringify(JSON.parse(readFileSync(new URL(source, import.meta.url), 'utf8'))) };
}
