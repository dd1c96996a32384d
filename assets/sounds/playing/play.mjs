// Plays one sound of the score and encodes it as MP3.

import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { instruments } from './instruments.mjs';
import { echo, filter, mix, randomFrom, rate, shape } from './waves.mjs';

const notes = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'];

function frequencyOf(pitch) {
  const note = /^([A-G]#?)(\d)$/.exec(pitch);
  const frequency = note ? 440 * 2 ** (notes.indexOf(note[1]) / 12 + Number(note[2]) - 4 - 9 / 12) : Number(pitch);
  if (!(frequency > 0)) throw new Error(`"${pitch}" is no pitch`);
  return frequency;
}

/** Reads a part of the score; its form is explained there. */
function readPart(part) {
  const [instrument, ...words] = part.split(' ');
  if (!instruments[instrument]) throw new Error(`there is no instrument "${instrument}"`);
  const settings = { at: 0, every: 0.2, for: 0.2, loud: 1 };
  const pitches = [];
  while (words.length) {
    const word = words.shift();
    if (word in settings) settings[word] = Number(words.shift());
    else pitches.push(word);
  }
  return { play: instruments[instrument], pitches, settings };
}

/** The loudest tenth of a second, as the ear takes it: deep tones count less. */
function loudnessOf(samples) {
  const heard = filter(filter(samples.slice(), 'high', 180), 'high', 90);
  const window = Math.round(0.1 * rate);
  let sum = 0, loudest = 0;
  for (let i = 0; i < heard.length; i++) {
    sum += heard[i] ** 2 - (i >= window ? heard[i - window] ** 2 : 0);
    loudest = Math.max(loudest, sum);
  }
  return Math.sqrt(loudest / window);
}

/** Brings all sounds to a similar loudness; peaks above `knee` are rounded off below full scale. */
function level(samples, loudness) {
  const wanted = 0.2, knee = 0.6, top = 0.8;
  const gain = loudness * wanted / loudnessOf(samples);
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const least = Math.min(gain, 1.5 / peak);
  return samples.map(sample => {
    const size = Math.abs(sample * least);
    return Math.sign(sample) * (size < knee ? size : knee + (top - knee) * Math.tanh((size - knee) / (top - knee)));
  });
}

export function play({ length, echo: amount, parts, loudness }) {
  const samples = new Float32Array(Math.round(length * rate));
  let seed = 1;
  for (const part of parts) {
    const { play: instrument, pitches, settings } = readPart(part);
    pitches.forEach((chord, i) => {
      if (chord === '-') return;
      for (const pitch of chord.split('+'))
        mix(samples, instrument({ pitch: frequencyOf(pitch), length: settings.for, random: randomFrom(seed++) }), settings.at + i * settings.every, settings.loud);
    });
  }
  const fade = Math.min(0.15, length / 4);
  shape(filter(echo(samples, amount), 'high', 35), time => Math.min(1, time / 0.0005) * Math.min(1, (length - time) / fade) ** 2);
  return level(samples, loudness);
}

function toWav(samples) {
  const head = Buffer.alloc(44);
  const size = 2 * samples.length;
  head.write('RIFF', 0);
  head.writeUInt32LE(36 + size, 4);
  head.write('WAVEfmt ', 8);
  head.writeUInt32LE(16, 16);
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(2 * rate, 28);
  head.writeUInt16LE(2, 32);
  head.writeUInt16LE(16, 34);
  head.write('data', 36);
  head.writeUInt32LE(size, 40);
  return Buffer.concat([head, Buffer.from(Int16Array.from(samples, sample => Math.round(32767 * sample)).buffer)]);
}

/** lame notes in the file's head how much silence the format adds, so that players can cut it; it needs a real file for that. */
function toMp3(samples) {
  const folder = mkdtempSync(join(tmpdir(), 'sound-'));
  try {
    const path = join(folder, 'sound.mp3');
    execFileSync('lame', ['--quiet', '-m', 'm', '-V', '3', '-', path], { input: toWav(samples) });
    return readFileSync(path);
  } finally {
    rmSync(folder, { recursive: true });
  }
}

export default function make({ file, sound }) {
  return { [file]: toMp3(play(sound)) };
}
