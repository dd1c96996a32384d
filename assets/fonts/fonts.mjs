// The two bitmap fonts. Sizes are design pixels, counted from the top of the line.
// `icons`: character: [picture, width drawn, width it takes]; an icon stands in the middle of the capitals.

import { colours } from '../drawing/materials.mjs';
import { counters } from '../drawing/counters.mjs';

/** Signs that texts use for icons and tags. Names show them as they are, so the font has them once more, at codes of their own. */
const plainSigns = Object.fromEntries([...'#$%&*;>@[]^_{|}~'].map(sign => [String.fromCodePoint(0xe000 + sign.codePointAt(0)), [sign]]));

export const fonts = [
  {
    // All texts: white letters, which the game colours, and coloured icons among them.
    path: 'civ/cardText',
    file: '@expo-google-fonts/alegreya-sans/700Bold/AlegreyaSans_700Bold.ttf',
    // A higher page would share no texture with small pictures, and each text among them would take draw calls of its own.
    page: { width: 1024, height: 400 },
    lineHeight: 23,
    base: 18,
    capitals: 15,
    squeeze: 0.95,
    letters: 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyzĄĆĘŁŃÓŚŹŻąćęłńóśźż.,:!?\'"()+-/=<–’“”„',
    // Names are typed in many languages.
    lettersOfNames: /[\\`¡-əḀ-ỹ΄-ώЀ-ӿ—‘…€]/,
    digitWidth: 12,
    blankWidth: 6,
    letterFor: { '}': ['%', 18], ...plainSigns },
    icons: {
      '*': [counters.resource, 20, 20],
      '@': [counters.food, 20, 16],
      '#': [counters.culture, 22, 22],
      $: [counters.science, 21, 16],
      '%': [counters.strength, 20, 20],
      ']': [counters.navigation, 22, 22],
      '^': [counters.civilAction, 26, 14],
      '&': [counters.militaryAction, 26, 14],
      _: [counters.citizen, 24, 12],
      '|': [counters.discontentWorker, 15, 15],
      '~': [counters.contentWorker, 15, 15],
      ';': [counters.package, 20, 20],
      '>': [counters.happy, 24, 16],
      '{': [counters.consumption, 22, 22],
    },
  },
  {
    // Large numbers with their icons; it has no letters.
    path: 'civ/actionCardFont',
    file: '@expo-google-fonts/cinzel/700Bold/Cinzel_700Bold.ttf',
    page: { width: 512, height: 512 },
    lineHeight: 44,
    base: 36,
    capitals: 30,
    outline: { colour: colours.outline, width: 2.5 },
    letters: '+-/?x.',
    digitWidth: 22,
    blankWidth: 11,
    icons: {
      '*': [counters.resource, 36, 37],
      '@': [counters.food, 36, 37],
      '#': [counters.culture, 38, 39],
      $: [counters.science, 38, 32],
      '%': [counters.strength, 36, 37],
      ']': [counters.navigation, 38, 39],
      '^': [counters.civilAction, 36, 37],
      '&': [counters.militaryAction, 36, 37],
      _: [counters.citizen, 36, 37],
      '|': [counters.discontentWorker, 26, 27],
      '}': [counters.discontentWorker, 26, 27],
      '~': [counters.contentWorker, 36, 32],
      ';': [counters.package, 36, 37],
      '>': [counters.happy, 36, 37],
      '{': [counters.consumption, 38, 39],
      a: [counters.resourcePerTurn, 40, 41],
      b: [counters.foodPerTurn, 40, 41],
      c: [counters.sciencePerTurn, 36, 37],
      d: [counters.culturePerTurn, 40, 41],
      e: [counters.unhappy, 36, 37],
      f: [counters.militaryCard, 38, 32],
      g: [counters.civilAction, 36, 37],
      h: [counters.package, 36, 37],
    },
  },
];
