// Keeps two builds from writing the same files at the same time.

import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Waits until nobody else holds the folder, and answers a function that lets go of it. The system does so, too, when a build is killed. */
export async function lock(folder) {
  const holder = spawn('flock', [folder, 'sh', '-c', 'echo held; cat'], { stdio: ['pipe', 'pipe', 'inherit'] });
  await Promise.race([once(holder.stdout, 'data'), once(holder, 'exit').then(() => { throw new Error(`${folder} can't be locked`); })]);
  return () => holder.stdin.end();
}
