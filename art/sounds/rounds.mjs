// What sounds while a game is played: forty answers a minute, so each is short, and all of them agree with each other.
const effect = (file, sound) => ({ path: `public/assets/audio/${file}`, ...sound });

/** The kite goes up: the longer the run, the higher and fuller. */
const climb = (...tones) => ({
  length: 0.24 + tones.length * 0.06,
  notes: tones.flatMap((tone, i) => [
    { at: i * 0.055, tone, length: 0.24, volume: 0.8 + i * 0.08, rise: 0.001, fall: 6 },
    { at: i * 0.055, tone, wave: 'triangle', length: 0.06, volume: 0.35, rise: 0.001, fall: 6 },
  ]),
});

/** It comes down, on wood and not on a buzzer. */
const fall = {
  length: 0.26,
  notes: [
    { tone: 'A3', from: 'D4', slide: 0.03, length: 0.12, fall: 5, dark: 0.3 },
    { at: 0.09, tone: 'D3', from: 'A3', slide: 0.03, length: 0.17, fall: 5, dark: 0.3 },
  ],
};

const tick = {
  length: 0.12,
  notes: [
    { tone: 'A5', length: 0.1, rise: 0.001, fall: 8 },
    { tone: 'A4', length: 0.06, volume: 0.6, rise: 0.001, fall: 8 },
  ],
};

/** A gong, and the hall behind it. */
const end = {
  length: 1.1,
  notes: [
    { tone: 'D3', from: 'E3', slide: 0.05, length: 1.05, fall: 3.5 },
    { tone: 'A4', wave: 'triangle', length: 0.9, volume: 0.35, fall: 4 },
    { tone: 'D5', length: 0.8, volume: 0.3, fall: 5 },
    { length: 0.08, volume: 0.3, rise: 0.001, fall: 6, dark: 0.5 },
  ],
};

/** A coin falls into its hole, and rings there. */
const success = {
  length: 0.36,
  notes: [
    { tone: 'D4', from: 'A4', slide: 0.02, length: 0.08, volume: 0.8, rise: 0.001, fall: 7, dark: 0.3 },
    { at: 0.07, tone: 'A5', length: 0.26, volume: 0.7, rise: 0.001, fall: 6 },
    { at: 0.07, tone: 'D6', wave: 'triangle', length: 0.1, volume: 0.3, rise: 0.001, fall: 7 },
  ],
};

const goodCollision = {
  length: 0.2,
  notes: [
    { tone: 'A5', from: 'F#5', slide: 0.03, length: 0.16, volume: 0.8, rise: 0.001, fall: 6 },
    { at: 0.02, tone: 'F#6', wave: 'triangle', length: 0.08, volume: 0.3, rise: 0.001, fall: 7 },
  ],
};

/** Feathers against wood. */
const badCollision = {
  length: 0.26,
  notes: [
    { tone: 'D3', from: 'A3', slide: 0.03, length: 0.2, rise: 0.001, fall: 5, dark: 0.3 },
    { length: 0.12, volume: 0.45, rise: 0.001, fall: 5, dark: 0.7 },
  ],
};

export default [
  effect('success.m4a', success),
  effect('good_collision.wav', goodCollision),
  effect('bad_collision.wav', badCollision),
  effect('streak_0.aac', fall),
  effect('streak_1.m4a', climb('D5')),
  effect('streak_2.aac', climb('D5', 'F#5')),
  effect('streak_3.aac', climb('E5', 'A5')),
  effect('streak_4.aac', climb('F#5', 'A5', 'D6')),
  effect('streak_5.aac', climb('A5', 'D6', 'F#6')),
  effect('timeWarn.m4a', tick),
  effect('timeUp.m4a', end),
];
