// Compiles one catalogue with gettext's msgfmt, which also refuses faulty or repeated entries.

import { execFileSync } from 'node:child_process';
import { fileURLToPath } from 'node:url';

export default function make({ source, file }) {
  const path = fileURLToPath(new URL(source, import.meta.url));
  return { [file]: execFileSync('msgfmt', ['--output-file=-', path]) };
}
