// Copies the layouts of cards, pages and panels; one copy serves both sets.

import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const folder = fileURLToPath(new URL('../layouts', import.meta.url));
const maker = new URL('../layouts/copy.mjs', import.meta.url).href;

export default function jobs() {
  return readdirSync(folder, { recursive: true })
    .filter(path => path.endsWith('.json'))
    .map(path => {
      const source = join(folder, path);
      const file = `common/${path}`;
      return { files: [file], maker, input: { source: path, file }, reads: [source] };
    });
}
