// Compiles the catalogues of texts: texts/en.po becomes common/dic/en.mo, and so on.

import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const folder = new URL('../texts/', import.meta.url);
const maker = new URL('compile.mjs', folder).href;

export default function jobs() {
  return readdirSync(folder).filter(name => name.endsWith('.po')).map(name => {
    const source = fileURLToPath(new URL(name, folder));
    const file = `common/dic/${name.replace('.po', '.mo')}`;
    return { files: [file], maker, input: { source: name, file }, reads: [source] };
  });
}
