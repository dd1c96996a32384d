// What all instruments are made of: oscillators, noise, filters and struck bodies, as arrays of samples.

export const rate = 44100;

/** Random numbers from 0 to 1, the same in every build. */
export function randomFrom(seed) {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export function wave(length, sampleAt) {
  const samples = new Float32Array(Math.max(1, Math.round(length * rate)));
  for (let i = 0; i < samples.length; i++) samples[i] = sampleAt(i / rate);
  return samples;
}

export const noise = (length, random) => wave(length, () => 2 * random() - 1);

/** Adds `source` to `target`; what reaches beyond its end is lost. */
export function mix(target, source, start = 0, loudness = 1) {
  const first = Math.round(start * rate);
  const end = Math.min(source.length, target.length - first);
  for (let i = 0; i < end; i++) target[first + i] += source[i] * loudness;
  return target;
}

export function shape(samples, loudnessAt) {
  for (let i = 0; i < samples.length; i++) samples[i] *= loudnessAt(i / rate);
  return samples;
}

/** Rises within `attack`, stays, and falls within `release` at the end of `length`. */
export const held = (length, attack, release) => time =>
  Math.min(1, time / attack, Math.max(0, length - time) / release);

/** Starts at full loudness and fades; after `decay` a third is left. */
export const struck = decay => time => Math.min(1, time / 0.0008) * Math.exp(-time / decay);

/** A sawtooth with softened edges, so that high notes stay clean. `pitchAt` tells the pitch at a time. */
export function saw(length, pitchAt) {
  let phase = 0;
  return wave(length, time => {
    const step = pitchAt(time) / rate;
    phase = (phase + step) % 1;
    let sample = 2 * phase - 1;
    if (phase < step) sample -= 2 * (phase / step) - (phase / step) ** 2 - 1;
    else if (phase > 1 - step) sample -= ((phase - 1) / step) ** 2 + 2 * (phase - 1) / step + 1;
    return sample;
  });
}

export function sine(length, pitchAt) {
  let phase = 0;
  return wave(length, time => Math.sin(phase += 2 * Math.PI * pitchAt(time) / rate));
}

/** Filters in place. `kind` is 'low', 'band' or 'high', `cutoff` a frequency or a function of time. */
export function filter(samples, kind, cutoff, resonance = 0.7) {
  const cutoffAt = typeof cutoff === 'function' ? cutoff : () => cutoff;
  const damping = 1 / resonance;
  let first = 0, second = 0, bend, gain;
  for (let i = 0; i < samples.length; i++) {
    if (i % 16 === 0) {
      bend = Math.tan(Math.PI * Math.min(0.45, cutoffAt(i / rate) / rate));
      gain = 1 / (1 + bend * (bend + damping));
    }
    const input = samples[i];
    const band = gain * (first + bend * (input - second));
    const low = second + bend * band;
    first = 2 * band - first;
    second = 2 * low - second;
    samples[i] = kind === 'low' ? low : kind === 'band' ? damping * band : input - damping * band - low;
  }
  return samples;
}

/**
 * A struck body: each of its `tones` is [multiple of the pitch, loudness, decay in seconds, attack].
 * A tone is a point that turns and draws nearer to the middle, which needs no sine for each sample.
 */
export function body(pitch, length, tones) {
  const samples = new Float32Array(Math.round(length * rate));
  for (const [multiple, loudness, decay, attack = 0.001] of tones) {
    const turn = 2 * Math.PI * pitch * multiple / rate;
    if (turn > 0.9 * Math.PI) continue;
    const shrink = Math.exp(-1 / (decay * rate));
    const along = shrink * Math.cos(turn), across = shrink * Math.sin(turn);
    const end = Math.min(samples.length, Math.round(9 * decay * rate));
    for (let i = 0, x = loudness, y = 0; i < end; i++) {
      samples[i] += y * Math.min(1, i / (attack * rate));
      [x, y] = [along * x - across * y, across * x + along * y];
    }
  }
  return samples;
}

/** A plucked string. `brightness` from 0 to 1 tells how long its high tones last. */
export function string(pitch, length, brightness, random) {
  const period = rate / pitch - 0.5;
  const size = Math.floor(period) + 2;
  const loop = Float32Array.from({ length: size }, () => 2 * random() - 1);
  for (let i = 1; i < size; i++) loop[i] = 0.6 * loop[i - 1] + 0.6 * loop[i];
  const part = period - Math.floor(period);
  const blend = 0.5 + 0.5 * brightness;
  let last = 0, at = 0;
  return wave(length, () => {
    const read = at - Math.floor(period) + size;
    const sample = (1 - part) * loop[read % size] + part * loop[(read - 1 + size) % size];
    loop[at % size] = 0.9985 * (blend * sample + (1 - blend) * last);
    last = sample;
    at = (at + 1) % size;
    return sample;
  });
}

/** The echo of a room: 0 is none, 0.5 a large hall. */
export function echo(samples, amount) {
  if (!amount) return samples;
  const wet = new Float32Array(samples.length);
  for (const delay of [1557, 1617, 1491, 1422, 1277, 1356]) {
    const line = new Float32Array(delay);
    let dull = 0;
    for (let i = 0; i < samples.length; i++) {
      const heard = line[i % delay];
      dull += 0.6 * (heard - dull);
      line[i % delay] = samples[i] + 0.82 * dull;
      wet[i] += heard / 6;
    }
  }
  for (const delay of [225, 556, 441]) {
    const line = new Float32Array(delay);
    for (let i = 0; i < wet.length; i++) {
      const heard = line[i % delay];
      line[i % delay] = wet[i] + 0.5 * heard;
      wet[i] = heard - 0.5 * line[i % delay];
    }
  }
  return mix(samples, wet, 0, 1.5 * amount);
}
