// What a hand does: taps and keys are dry and soft, so that a thousand of them do not tire.
const key = (tone) => ({
  length: 0.055,
  notes: [
    { tone, from: 'A5', slide: 0.004, length: 0.05, rise: 0.001, fall: 8 },
    { length: 0.012, volume: 0.25, rise: 0.0005, fall: 6, dark: 0.6 },
  ],
});

const error = {
  length: 0.34,
  notes: [
    { tone: 'A3', length: 0.13, fall: 4, dark: 0.3 },
    { at: 0.13, tone: 'E3', length: 0.2, fall: 4, dark: 0.3 },
    { at: 0.13, tone: 'E2', length: 0.2, volume: 0.6, fall: 4 },
  ],
};

// Coins fall into the wallet one after the other, each a little higher.
const bonusToWallet = {
  length: 1.1,
  notes: ['D5', 'F#5', 'A5', 'D6', 'F#6'].flatMap((tone, i) => [
    { at: i * 0.085, tone, length: 0.5, fall: 7 },
    { at: i * 0.085, tone, wave: 'triangle', length: 0.12, volume: 0.3, fall: 6 },
  ]),
};

// Two calls and a long chord, with a drum below: somebody is crowned.
const brass = (at, tone, length, volume = 0.5) => [
  { at, tone, wave: 'saw', length, volume, rise: 0.03, fall: 2.2, dark: 0.86 },
  { at, tone, wave: 'triangle', length, volume: volume * 0.7, rise: 0.02, fall: 2.6 },
];
const drum = (at, volume = 1) => ({ at, tone: 'D2', from: 'D3', slide: 0.03, length: 0.3, volume, fall: 6 });
const crowning = {
  length: 2.3,
  bitrate: 48,
  notes: [
    drum(0, 0.7),
    ...brass(0, 'A4', 0.18),
    ...brass(0.18, 'A4', 0.14),
    ...brass(0.32, 'D5', 0.3),
    drum(0.32),
    ...brass(0.62, 'F#5', 0.16),
    ...['D4', 'A4', 'D5', 'F#5', 'A5'].flatMap((tone) => brass(0.8, tone, 1.45, 0.36)),
    drum(0.8),
    ...['A6', 'F#6', 'D6', 'A5'].map((tone, i) => ({
      at: 0.95 + i * 0.09,
      tone,
      length: 0.5,
      volume: 0.25,
      fall: 6,
    })),
  ],
};

// Three short calls and a long high one, like the start of a race.
const start = {
  length: 2.2,
  bitrate: 48,
  notes: [
    ...[0, 0.35, 0.7].flatMap((at) => [drum(at, 0.7), ...brass(at, 'D4', 0.2, 0.6)]),
    drum(1.05),
    ...['D5', 'A5', 'D6'].flatMap((tone) => brass(1.05, tone, 1.1, 0.4)),
  ],
};

// A bell that somebody rings at the door: short, so that it may come in the middle of anything.
const notification = {
  path: 'android/app/src/main/res/raw/mystery_notification.mp3',
  length: 0.9,
  notes: ['A5', 'D6'].flatMap((tone, i) => [
    { at: i * 0.14, tone, length: 0.7, volume: 0.8, rise: 0.002, fall: 6 },
    { at: i * 0.14, tone, wave: 'triangle', length: 0.2, volume: 0.3, rise: 0.002, fall: 8 },
  ]),
};

const effect = (file, sound) => ({ path: `public/assets/audio/${file}`, ...sound });

export default [
  effect('buttonTap.m4a', {
    length: 0.07,
    notes: [
      { tone: 'D5', from: 'D6', slide: 0.006, length: 0.065, rise: 0.001, fall: 7 },
      { tone: 'D4', length: 0.05, volume: 0.5, rise: 0.001, fall: 6 },
    ],
  }),
  effect('keypadTyping1.mp3', key('F#5')),
  effect('keypadTyping2.mp3', key('E5')),
  effect('error.m4a', error),
  effect('bonusToWallet.aac', bonusToWallet),
  effect('crowning.m4a', crowning),
  effect('start.mp3', start),
  notification,
];
