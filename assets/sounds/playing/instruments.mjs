// The instruments and noises of the game. Each gets { pitch, length, random } and answers its samples, which may ring on
// after `length`. `pitch` is a frequency; for noises it tells how high they lie.

import { body, filter, held, mix, noise, rate, saw, shape, sine, string, struck, wave } from './waves.mjs';

const silence = length => new Float32Array(Math.round(length * rate));
const between = (random, low, high) => low + (high - low) * random();

/** Many small sounds at random times; `density` tells how they are spread, from 0 to 1 over the length. */
function scatter(length, count, random, make, density = part => part) {
  const samples = silence(length);
  for (let i = 0; i < count; i++) mix(samples, make(i / count), density((i + random() * 0.8) / count) * length * 0.95);
  return samples;
}

const burst = (length, pitch, resonance, decay, random) =>
  shape(filter(noise(length, random), 'band', pitch, resonance), struck(decay));

// Wood, stone and metal

const wood = ({ pitch, random }) =>
  mix(body(pitch, 0.2, [[1, 1, 0.022], [2.57, 0.5, 0.012], [4.95, 0.25, 0.006]]), burst(0.01, 3500, 0.7, 0.002, random), 0, 0.5);

const hollow = ({ pitch, random }) =>
  mix(body(pitch, 0.25, [[1, 1, 0.045], [1.52, 0.5, 0.03], [3.2, 0.15, 0.01]]), burst(0.02, 1500, 0.7, 0.003, random), 0, 0.4);

const marimba = ({ pitch }) => body(pitch, 0.6, [[1, 1, 0.16], [3.9, 0.35, 0.04], [9.2, 0.12, 0.015]]);

const felt = ({ pitch, random }) =>
  mix(body(pitch, 0.2, [[1, 1, 0.03], [1.7, 0.3, 0.015]]), filter(burst(0.1, 400, 0.7, 0.02, random), 'low', 600), 0, 0.8);

const latch = ({ pitch, random }) =>
  mix(body(pitch, 0.2, [[1, 0.6, 0.03], [2.31, 0.6, 0.022], [3.87, 0.5, 0.016], [5.4, 0.3, 0.01]]), burst(0.02, 5000, 1, 0.003, random));

const stone = ({ pitch, random }) =>
  mix(body(pitch, 0.4, [[1, 1, 0.06], [1.43, 0.6, 0.04], [2.2, 0.3, 0.02]]), burst(0.3, pitch * 7, 0.8, 0.035, random), 0, 0.9);

const chisel = ({ pitch, random }) =>
  mix(body(pitch, 0.25, [[1, 0.7, 0.05], [1.51, 0.5, 0.035], [2.63, 0.3, 0.02]]), burst(0.05, 3000, 0.8, 0.01, random));

const sword = ({ pitch, random }) =>
  mix(body(pitch, 1.2, [[1, 0.5, 0.3], [1.37, 0.6, 0.25], [2.11, 0.5, 0.22], [2.93, 0.4, 0.15], [4.18, 0.3, 0.1]]),
    burst(0.08, 5000, 0.7, 0.015, random));

/** A blade drawn along something hard: the tone climbs. */
const scrape = ({ pitch, length, random }) => {
  const climb = time => pitch * (1 + 0.7 * time / length);
  const edge = filter(noise(length, random), 'band', climb, 9);
  mix(edge, filter(noise(length, random), 'band', time => 2.3 * climb(time), 14));
  return shape(edge, time => 4 * held(length, 0.04, 0.08)(time) * (0.4 + 0.6 * time / length));
};

const gears = ({ pitch, length, random }) => {
  const samples = silence(length + 0.3);
  for (let time = 0, gap = 0.035; time < length; time += gap, gap *= 1.12) mix(samples, latch({ pitch, random }), time, 0.5);
  mix(samples, latch({ pitch: pitch * 0.45, random }), length, 1);
  return mix(samples, wood({ pitch: 260, random }), length, 0.8);
};

// Bells

const bell = ({ pitch }) => body(pitch, 1.6, [[1, 1, 0.4], [2.76, 0.35, 0.18], [5.4, 0.15, 0.07], [1.004, 0.4, 0.35]]);

const churchBell = ({ pitch }) => body(pitch, 4,
  [[0.5, 0.7, 1.8], [1, 0.8, 1.1], [1.19, 0.6, 0.9], [1.5, 0.35, 0.6], [2, 0.8, 0.7], [2.51, 0.3, 0.35], [3.01, 0.3, 0.25], [4.17, 0.2, 0.12]]);

/** Its high tones awake only after the stroke. */
const gong = ({ pitch, random }) => {
  const tones = [1, 1.48, 1.97, 2.42, 3.11, 3.86, 4.73, 5.91, 7.2].map((multiple, i) => [multiple, 0.4, 1.4 - 0.12 * i, 0.04 * i + 0.01]);
  return mix(body(pitch, 4, [[1, 0.4, 1.6], [1.01, 0.3, 1.4], ...tones]), burst(0.2, 300, 0.7, 0.04, random), 0, 0.6);
};

/** Tiny bells, one higher than the other. */
const shimmer = ({ pitch, length, random }) =>
  scatter(length, Math.ceil(length * 14), random, part => shape(bell({ pitch: pitch * 2 ** (Math.floor(part * 12) / 6) }), () => 0.25 + 0.3 * random()));

const coins = ({ pitch, length, random }) => scatter(length + 0.25, 9, random, () =>
  body(pitch * between(random, 0.8, 1.5), 0.25, [[1, 0.5, 0.05], [1.62, 0.5, 0.04], [2.41, 0.4, 0.03]]), part => part ** 1.5);

const bowl = ({ pitch }) => body(pitch, 0.7, [[1, 1, 0.14], [2.12, 0.5, 0.09], [3.7, 0.3, 0.05]]);

// Drums

/** Small loudspeakers have no depth, so the skin's higher tones carry the beat. */
const drum = ({ pitch, random }) => {
  const samples = shape(sine(0.8, time => pitch * (1 + 0.7 * Math.exp(-time / 0.025))), struck(0.16));
  mix(samples, body(pitch, 0.6, [[1.59, 0.7, 0.13], [2.3, 0.6, 0.1], [3.6, 0.45, 0.07], [5.1, 0.25, 0.04]]));
  return mix(samples, burst(0.15, pitch * 9, 0.7, 0.015, random), 0, 0.8);
};

const snare = ({ pitch, random }) =>
  mix(shape(sine(0.2, () => pitch), struck(0.05)), shape(filter(noise(0.25, random), 'high', 1800), struck(0.055)), 0, 0.6);

const roll = ({ pitch, length, random }) => {
  const samples = silence(length + 0.25);
  for (let time = 0; time < length; time += 0.045) mix(samples, snare({ pitch, random }), time, 0.25 + 0.75 * time / length);
  return samples;
};

// Strings, winds and voices

const harp = ({ pitch, random }) => shape(string(pitch, 2.5, 0.55, random), time => Math.min(1, time / 0.002) * Math.exp(-time / 0.9));

const sitar = ({ pitch, length, random }) => {
  const samples = mix(string(pitch, length + 1.2, 0.9, random), string(pitch * 2.003, length + 1.2, 0.9, random), 0, 0.4);
  const buzz = time => pitch * (4 + 5 * Math.exp(-time / 0.35));
  return shape(mix(samples, filter(Float32Array.from(samples, sample => Math.tanh(3 * sample)), 'band', buzz, 2), 0, 0.35), struck(1));
};

const strings = ({ pitch, length }) => {
  const samples = silence(length);
  for (const [tune, phase] of [[0.996, 0], [1, 2], [1.005, 4]])
    mix(samples, saw(length, time => pitch * tune * (1 + 0.004 * Math.sin(35 * time + phase))), 0, 0.4);
  return shape(filter(samples, 'low', 2600), held(length, 0.12, 0.2));
};

/** Brass: louder means brighter. `edge` tells how bright it gets. */
const brass = (edge, attack) => ({ pitch, length }) => {
  const loudness = held(length, attack, 0.12);
  const samples = saw(length, time => pitch * (1 - 0.03 * Math.exp(-time / 0.03)) * (1 + 0.004 * Math.sin(33 * time) * Math.min(1, 3 * time)));
  return shape(filter(samples, 'low', time => pitch * (1 + edge * loudness(time) * (0.75 + 0.25 * Math.exp(-time / 0.15))), 0.9), loudness);
};
const horn = brass(2.5, 0.05);
const trumpet = brass(6, 0.025);

/** A ship's or a war horn: rough and slow. */
const warHorn = ({ pitch, length }) => {
  const samples = saw(length, time => pitch * (0.94 + 0.06 * Math.min(1, time / 0.12)));
  mix(samples, saw(length, time => pitch * 1.007 * (0.94 + 0.06 * Math.min(1, time / 0.12))), 0, 0.8);
  return shape(filter(samples, 'low', pitch * 6, 1.2), held(length, 0.07, 0.15));
};

const organ = ({ pitch, length }) => {
  const pipes = [[0.5, 0.4], [1, 1], [2, 0.7], [3, 0.3], [4, 0.35], [6, 0.12], [8, 0.15]];
  return shape(wave(length, time => pipes.reduce((sum, [multiple, loudness]) => sum + loudness * Math.sin(2 * Math.PI * pitch * multiple * time), 0) / 2),
    held(length, 0.04, 0.12));
};

const accordion = ({ pitch, length }) => {
  const reeds = mix(saw(length, () => pitch), saw(length, () => pitch * 1.008), 0, 0.9);
  mix(reeds, saw(length, () => pitch * 2.004), 0, 0.3);
  return shape(filter(filter(reeds, 'low', 3200), 'high', 250), held(length, 0.035, 0.06));
};

const flute = ({ pitch, length, random }) => {
  const wobble = time => pitch * (1 + 0.007 * Math.sin(32 * time) * Math.min(1, 2 * time));
  const samples = mix(sine(length, wobble), sine(length, time => 2 * wobble(time)), 0, 0.18);
  mix(samples, filter(noise(length, random), 'band', pitch * 2, 3), 0, 0.25);
  return shape(samples, held(length, 0.05, 0.09));
};

/** Lips: the tone slides up at both ends. */
const whistle = ({ pitch, length, random }) => {
  const samples = sine(length, time => pitch * (0.85 + 0.15 * Math.min(1, time / 0.06) + 0.25 * Math.max(0, time / length - 0.6)));
  return shape(mix(samples, filter(noise(length, random), 'band', pitch, 4), 0, 0.15), held(length, 0.02, 0.05));
};

const vowels = { a: [800, 1150, 2900], e: [450, 1750, 2600], o: [450, 800, 2800], u: [330, 700, 2600] };

function voice(pitchAt, length, vowel, random) {
  const throat = mix(saw(length, pitchAt), noise(length, random), 0, 0.12);
  const samples = silence(length);
  vowels[vowel].forEach((formant, i) => mix(samples, filter(throat.slice(), 'band', formant, 7), 0, [1, 0.7, 0.25][i]));
  return samples;
}

const choir = ({ pitch, length, random }) => {
  const samples = silence(length);
  for (const tune of [0.994, 1, 1.007]) {
    const phase = 6 * random();
    mix(samples, voice(time => pitch * tune * (1 + 0.008 * Math.sin(30 * time + phase)), length, 'o', random));
  }
  return shape(samples, held(length, 0.12, 0.3));
};

/** Calls of many people; the pitch tells their mood: low is angry, high is glad. */
const crowd = ({ pitch, length, random }) => {
  const samples = scatter(length, Math.ceil(length * 16), random, () => {
    const call = between(random, 0.25, 0.6);
    const tone = pitch * between(random, 0.7, 1.5);
    const bend = between(random, -0.25, 0.3);
    return shape(voice(time => tone * (1 + bend * Math.sin(Math.PI * time / call)), call, 'aeo'[Math.floor(3 * random())], random),
      time => between(random, 0.95, 1) * held(call, 0.05, 0.15)(time));
  }, part => Math.max(0, part * 1.15 - 0.15));
  mix(samples, filter(noise(length, random), 'band', 900, 0.8), 0, 0.12);
  return shape(samples, held(length, 0.03, 0.35));
};

const applause = ({ pitch, length, random }) => shape(
  scatter(length, Math.ceil(length * 160), random, () => shape(burst(0.03, pitch * between(random, 0.6, 1.6), 2, 0.006, random), () => 1)),
  held(length, 0.05, 0.4));

const hen = ({ pitch, length, random }) => {
  const cluck = time => pitch * (1 + 0.5 * Math.sin(Math.PI * Math.min(1, time / length)));
  return shape(filter(voice(cluck, length, 'e', random), 'high', 500), held(length, 0.01, 0.05));
};

const bird = ({ pitch, length, random }) => {
  const speed = between(random, 60, 110);
  return shape(sine(length, time => pitch * (1 + 0.18 * Math.sin(speed * time) - 0.2 * time / length)),
    time => held(length, 0.01, 0.04)(time) * (0.6 + 0.4 * Math.sin(speed * time)));
};

const growl = ({ pitch, length, random }) => {
  const wobble = time => pitch * (1 + 0.25 * Math.sin(9 * time) + 0.1 * Math.sin(23 * time));
  const samples = filter(saw(length, wobble), 'band', time => 350 + 200 * Math.sin(7 * time), 2);
  mix(samples, filter(noise(length, random), 'band', 250, 2), 0, 0.5);
  return shape(samples, time => held(length, 0.05, 0.15)(time) * (0.55 + 0.45 * Math.sin(60 * time)));
};

// Paper and cards

const flick = ({ pitch, random }) =>
  shape(filter(noise(0.09, random), 'band', time => pitch * (1 + 4 * time), 1), time => Math.min(1, time / 0.008) * Math.exp(-time / 0.02));

const page = ({ pitch, length, random }) => {
  let crackle = 0;
  return shape(filter(noise(length, random), 'band', time => pitch * (0.7 + 0.8 * time / length), 0.9), time => {
    crackle = Math.max(0.35, random() < 0.004 ? 1.3 : crackle * 0.998);
    return crackle * Math.sin(Math.PI * Math.min(1, (time / length) ** 0.6));
  });
};

const tear = ({ pitch, length, random }) =>
  shape(scatter(length, Math.ceil(length * 420), random, part => burst(0.012, pitch * (0.8 + 0.7 * part) * between(random, 0.7, 1.4), 1, 0.0025, random)),
    held(length, 0.015, 0.06));

const quill = ({ pitch, length, random }) =>
  shape(filter(noise(length, random), 'band', pitch, 1.5), time => held(length, 0.01, 0.04)(time) * Math.abs(Math.sin(24 * time)) ** 1.5);

/** A soft thing drawn through the air. */
const swish = ({ pitch, length, random }) =>
  shape(filter(noise(length, random), 'band', time => pitch * (0.5 + 1.5 * Math.sin(Math.PI * time / length)), 1.4),
    time => Math.sin(Math.PI * Math.min(1, (time / length) ** 0.7)) ** 1.5);

// Water, air and fire

const sea = ({ pitch, length, random }) =>
  shape(filter(noise(length, random), 'low', time => pitch * (0.6 + Math.sin(Math.PI * time / length))), time =>
    held(length, 0.03, 0.4)(time) * (0.55 + 0.45 * Math.sin(Math.PI * time / length)));

const drop = ({ pitch, random }) => {
  const tone = pitch * between(random, 0.7, 1.6);
  return shape(sine(0.09, time => tone * (1 + 7 * time)), time => Math.min(1, time / 0.004) * Math.exp(-time / 0.022));
};
const bubbles = ({ pitch, length, random }) => scatter(length, Math.ceil(length * 18), random, () => drop({ pitch, random }));
const brook = ({ pitch, length, random }) => shape(
  mix(scatter(length, Math.ceil(length * 60), random, () => shape(drop({ pitch, random }), () => 0.4)), filter(noise(length, random), 'band', pitch * 1.5, 0.7), 0, 0.12),
  held(length, 0.05, 0.4));

const wind = ({ pitch, length, random }) =>
  shape(filter(noise(length, random), 'band', time => pitch * (1 + 0.5 * Math.sin(2.6 * time)), 5), held(length, 0.03, 0.5));

const sizzle = ({ pitch, length, random }) => {
  const samples = scatter(length, Math.ceil(length * 260), random, () => burst(0.01, pitch * between(random, 0.6, 1.5), 1.5, 0.002, random));
  return shape(mix(samples, filter(noise(length, random), 'high', pitch), 0, 0.12), held(length, 0.02, 0.3));
};

const rocket = ({ pitch, length, random }) => {
  const samples = filter(noise(length, random), 'low', time => pitch * (1 + 4 * Math.min(1, time / length)), 0.9);
  mix(samples, filter(noise(length, random), 'band', pitch * 0.4, 2));
  return shape(samples, time => held(length, 0.05, 0.5)(time) * (0.5 + 0.5 * Math.min(1, 2 * time / length)) * (0.85 + 0.15 * Math.sin(150 * time)));
};

const shot = ({ pitch, random }) =>
  mix(shape(filter(noise(0.9, random), 'low', time => pitch * (1 + 8 * Math.exp(-time / 0.04))), struck(0.16)),
    shape(sine(0.6, time => pitch * 0.5 * (1 + Math.exp(-time / 0.05))), struck(0.12)), 0, 0.6);

const rubble = ({ pitch, length, random }) => {
  const samples = scatter(length + 0.3, Math.ceil(length * 32), random, part =>
    shape(stone({ pitch: pitch * between(random, 0.6, 3) * (1 + part), random }), () => 1 - 0.7 * part), part => part ** 1.6);
  return mix(samples, shape(filter(noise(length, random), 'low', 500), struck(length / 3)), 0, 0.9);
};

// Machines and ways of moving

const boots = ({ pitch, random }) => {
  const samples = silence(0.2);
  for (let i = 0; i < 5; i++) mix(samples, burst(0.12, pitch * between(random, 0.7, 1.5), 1.2, 0.022, random), 0.025 * random(), 0.6);
  return samples;
};

const hoof = ({ pitch, random }) => mix(hollow({ pitch: pitch * between(random, 0.92, 1.08), random }), burst(0.08, 500, 1, 0.02, random), 0, 0.7);

/** Wheels on a rough road. */
const wheels = ({ pitch, length, random }) =>
  shape(filter(noise(length, random), 'band', pitch, 1.2), time => held(length, 0.04, 0.12)(time) * (0.35 + 0.65 * Math.abs(Math.sin(17 * time)) ** 3));

/** An engine of a steam train: one puff. */
const puff = ({ pitch, random }) =>
  shape(filter(noise(0.25, random), 'band', pitch, 0.9), time => Math.min(1, time / 0.012) * Math.exp(-time / 0.05));

const steamWhistle = ({ pitch, length, random }) => {
  const samples = silence(length);
  for (const multiple of [1, 1.26, 1.5, 1.89]) mix(samples, sine(length, time => pitch * multiple * (0.92 + 0.08 * Math.min(1, time / 0.08))), 0, 0.3);
  mix(samples, filter(noise(length, random), 'band', pitch * 2.5, 1), 0, 0.3);
  return shape(samples, held(length, 0.03, 0.12));
};

/** A plane that comes near and flies away, lower then. */
const propeller = ({ pitch, length }) => {
  const passing = time => Math.tanh(7 * (time / length - 0.5));
  const near = (time, width) => Math.exp(-(((time / length - 0.5) / width) ** 2));
  const samples = saw(length, time => pitch * (1 - 0.16 * passing(time)));
  mix(samples, saw(length, time => pitch * 2.02 * (1 - 0.16 * passing(time))), 0, 0.5);
  return shape(filter(samples, 'low', time => 500 + 2200 * near(time, 0.2)),
    time => held(length, 0.08, 0.3)(time) * (0.25 + 0.75 * near(time, 0.28)));
};

const beep = ({ pitch, length }) => shape(sine(length, () => pitch), held(length, 0.006, 0.01));

/** Two machines that greet each other over the telephone. */
const modem = ({ pitch, length, random }) => {
  let bit = 1;
  const samples = sine(length, time => {
    if (Math.floor(time * 300) !== Math.floor((time - 1 / rate) * 300)) bit = random() < 0.5 ? 1 : 1.6;
    return pitch * bit;
  });
  return shape(mix(samples, filter(noise(length, random), 'band', pitch * 1.3, 1.5), 0, 0.6), held(length, 0.01, 0.05));
};

const creak = ({ pitch, length }) => {
  const samples = saw(length, time => pitch * (1 + 0.8 * Math.sin(Math.PI * time / length)));
  return shape(filter(samples, 'band', time => 900 + 700 * time / length, 5), held(length, 0.04, 0.05));
};

export const instruments = {
  wood, hollow, marimba, felt, latch, stone, chisel, sword, scrape, gears, bell, churchBell, gong, shimmer, coins, bowl,
  drum, snare, roll, harp, sitar, strings, horn, trumpet, warHorn, organ, accordion, flute, whistle, choir, crowd,
  applause, hen, bird, growl, flick, page, tear, quill, swish, sea, bubbles, brook, wind, sizzle, rocket, shot, rubble,
  boots, hoof, wheels, puff, steamWhistle, propeller, beep, modem, creak,
};
