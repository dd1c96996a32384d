// Checks the sounds as they were built: every one that the game names is there, as long as the score says, neither silent
// nor distorted, heard at once and ending without a click.

import { execFile } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { sounds } from './score.mjs';
import { rate } from './playing/waves.mjs';

const managers = ['SoundManager.cpp', 'CivSoundManager.h'].map(name => new URL(`../../src/framework/${name}`, import.meta.url));
const run = promisify(execFile);

async function decode(path) {
  const { stdout } = await run('lame', ['--quiet', '--decode', '-t', path, '-'], { encoding: 'buffer', maxBuffer: 2 ** 24 });
  return Array.from({ length: stdout.length >> 1 }, (_, i) => stdout.readInt16LE(2 * i) / 32768);
}

export async function checkSounds(output, expect) {
  for (const [, name] of managers.map(path => readFileSync(path, 'utf8')).join('').matchAll(/"sfx\/([\w/]+)\.mp3"/g))
    expect(sounds[name], `the score lacks the sound ${name}`);

  await Promise.all(Object.entries(sounds).map(async ([name, { length }]) => {
    const samples = await decode(join(output, `common/sfx/${name}.mp3`)).catch(() => []);
    const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
    const start = samples.findIndex(sample => Math.abs(sample) > 0.05 * peak) / rate;
    expect(Math.abs(samples.length / rate - length) < 0.01, `${name} lasts ${samples.length / rate} s, not ${length}`);
    expect(peak > 0.15 && peak < 0.95, `${name} has a peak of ${peak}`);
    expect(start < 0.03, `${name} starts with ${start} s of silence`);
    expect(samples.slice(-20).every(sample => Math.abs(sample) < 0.01), `${name} ends with a click`);
  }));
}
