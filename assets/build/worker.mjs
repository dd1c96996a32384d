// One of the processes that make the files: gets a job, writes its files, answers what went wrong, if anything.

import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const output = process.argv[2];

async function run({ maker, input, files }) {
  const { default: make } = await import(maker);
  const made = await make(input);
  for (const file of files) {
    if (made[file] === undefined) throw new Error(`its maker did not give ${file}`);
    const path = join(output, file);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(`${path}.new`, made[file]);
    renameSync(`${path}.new`, path);
  }
}

/** Nobody listens any more when the build was ended: then this process ends, too. */
const answer = message => process.send(message, gone => gone && process.exit(1));

process.on('message', job => run(job).then(() => answer({}), error => answer({ error: error?.message ?? String(error) })));
