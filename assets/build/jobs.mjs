// Runs the jobs of all steps: spread over all cores, and only those whose result may have changed.
//
// A job is { files, maker, input, weight }:
//   files   the files it writes, relative to the output directory
//   maker   URL of a module whose default export gets the input and answers { file: content, … }
//   input   all that the result depends on, as plain data; files that the maker reads are named in `reads`
//   reads   further files (absolute paths) whose contents count
//   weight  roughly how long it takes; the heavy ones start first
// A job is done again when its input, a file it reads, the code beside its maker or a package's version changed.

import { fork } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { lock } from './lock.mjs';

const contents = new Map();
const contentOf = path => {
  if (!contents.has(path)) contents.set(path, readFileSync(path));
  return contents.get(path);
};

const folderKeys = new Map();
function codeKey(maker) {
  const folder = dirname(fileURLToPath(maker));
  if (!folderKeys.has(folder)) {
    const hash = createHash('sha256').update(contentOf(fileURLToPath(new URL('../package-lock.json', import.meta.url))));
    for (const name of readdirSync(folder).filter(name => /\.m?js$/.test(name)).sort()) hash.update(contentOf(join(folder, name)));
    folderKeys.set(folder, hash.digest('hex'));
  }
  return folderKeys.get(folder);
}

function keyOf(job) {
  const hash = createHash('sha256').update(codeKey(job.maker)).update(JSON.stringify(job.input ?? null));
  for (const path of job.reads ?? []) hash.update(contentOf(path));
  return hash.digest('hex');
}

/** One line that is written over while it counts; a plain line at the end. */
class Progress {
  constructor(total) {
    this.total = total;
    this.done = 0;
    this.start = Date.now();
  }

  step() {
    this.done++;
    if (process.stdout.isTTY) process.stdout.write(`\rMaking pictures, sounds and texts: ${this.done} of ${this.total} `);
  }

  end() {
    const seconds = ((Date.now() - this.start) / 1000).toFixed(1);
    console.log(`${process.stdout.isTTY ? '\r' : ''}Made ${this.done} of ${this.total} pictures, sounds and texts in ${seconds} s        `);
  }
}

/** Jobs start programs, which is slow from a process with many threads: so each core has a process of its own. */
async function runParallel(jobs, output, onDone) {
  const waiting = [...jobs].sort((a, b) => (b.weight ?? 1) - (a.weight ?? 1));
  const failures = [];
  const serve = () => new Promise((resolve, reject) => {
    const worker = fork(new URL('./worker.mjs', import.meta.url), [output]);
    let job;
    const next = () => {
      job = waiting.shift();
      if (job) worker.send({ maker: job.maker, input: job.input, files: job.files });
      else worker.disconnect();
    };
    worker.on('message', ({ error }) => {
      if (error) failures.push(`${job.files[0]}: ${error}`);
      else onDone(job);
      next();
    });
    worker.on('error', reject);
    worker.on('exit', () => job ? reject(new Error(`${job.files[0]}: its process ended`)) : resolve());
    next();
  });
  const workers = Math.min(availableParallelism(), jobs.length);
  await Promise.all(Array.from({ length: workers }, serve));
  return failures;
}

/** Makes what is missing or out of date, and removes what no job makes any more. */
async function update(jobs, output) {
  const record = join(output, '.built.json');
  const before = existsSync(record) ? JSON.parse(readFileSync(record, 'utf8')) : {};
  const built = {};
  const wanted = new Map(jobs.map(job => [job, keyOf(job)]));
  const changed = [];
  for (const [job, key] of wanted) {
    const current = job.files.every(file => before[file] === key && existsSync(join(output, file)));
    if (current) for (const file of job.files) built[file] = key;
    else changed.push(job);
  }

  const files = jobs.flatMap(job => job.files);
  const twice = files.find((file, i) => files.indexOf(file) !== i);
  if (twice) throw new Error(`${twice} is made by two recipes`);
  for (const file of Object.keys(before)) if (!files.includes(file)) rmSync(join(output, file), { force: true });

  let failures = [];
  if (changed.length) {
    const progress = new Progress(changed.length);
    failures = await runParallel(changed, output, job => {
      for (const file of job.files) built[file] = wanted.get(job);
      progress.step();
    });
    progress.end();
  }
  writeFileSync(`${record}.new`, JSON.stringify(built));
  renameSync(`${record}.new`, record);
  if (failures.length) throw new Error(`${failures.length} failed\n  ${failures.join('\n  ')}`);
}

export async function buildAll(jobs, output) {
  mkdirSync(output, { recursive: true });
  const unlock = await lock(output);
  try {
    await update(jobs, output);
  } finally {
    unlock();
  }
}
