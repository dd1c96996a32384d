// Plays the score and writes each sound as MP3.

import { sounds } from '../sounds/score.mjs';

const maker = new URL('../sounds/playing/play.mjs', import.meta.url).href;

export default function jobs() {
  return Object.entries(sounds).map(([name, sound]) => {
    const file = `common/sfx/${name}.mp3`;
    return { files: [file], maker, input: { file, sound }, weight: 1e5 * sound.length };
  });
}
