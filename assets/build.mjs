// Makes everything the game loads: node assets/build.mjs [output directory]
// Only what changed is made anew. Each module in steps/ answers the jobs of one kind of asset (see build/jobs.mjs).

import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { resolve } from 'node:path';
import { buildAll } from './build/jobs.mjs';

const root = fileURLToPath(new URL('..', import.meta.url));
const output = resolve(process.argv[2] ?? `${root}/build/assets`);

try {
  const jobs = [];
  for (const step of readdirSync(new URL('steps', import.meta.url)).filter(name => name.endsWith('.mjs'))) {
    const { default: jobsOf } = await import(`./steps/${step}`);
    jobs.push(...await jobsOf());
  }
  await buildAll(jobs, output);
} catch (error) {
  console.error(`The assets could not be built: ${error.message}`);
  process.exitCode = 1;
}
