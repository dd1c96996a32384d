// One of the threads that make the files: gets a job, writes its files, answers null or what went wrong.

import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { parentPort, workerData } from 'node:worker_threads';

parentPort.on('message', async ({ maker, input, files }) => {
  try {
    const { default: make } = await import(maker);
    const made = await make(input);
    for (const file of files) {
      if (made[file] === undefined) throw new Error(`its maker did not give ${file}`);
      const path = join(workerData.output, file);
      mkdirSync(dirname(path), { recursive: true });
      writeFileSync(`${path}.new`, made[file]);
      renameSync(`${path}.new`, path);
    }
    parentPort.postMessage(null);
  } catch (error) {
    parentPort.postMessage(error?.message ?? String(error));
  }
});
