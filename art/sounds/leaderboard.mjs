// How a round has ended for the player: a tune for who has won and one for who has not, each in several turns. After
// the last round the whole band plays.
const BEAT = 0.15;

const bell = (at, tone, volume = 0.6) => [
  { at, tone, length: 0.5, volume, rise: 0.002, fall: 6 },
  { at, tone, wave: 'triangle', length: 0.16, volume: volume * 0.4, rise: 0.002, fall: 6 },
];
const horn = (at, tone, length, volume = 0.3) => [
  { at, tone, wave: 'saw', length, volume, rise: 0.02, fall: 2.2, dark: 0.84 },
  { at, tone, wave: 'triangle', length, volume: volume * 0.8, rise: 0.015, fall: 2.6 },
];
const drum = (at, volume = 0.8) => ({
  at,
  tone: 'D2',
  from: 'D3',
  slide: 0.025,
  length: 0.26,
  volume,
  fall: 7,
});
// A slide whistle that runs out of breath.
const sigh = (at, from, tone, length) => ({
  at,
  from,
  tone,
  slide: length / 2.5,
  length,
  volume: 0.5,
  rise: 0.02,
  fall: 2.4,
  dark: 0.3,
});

/** Two short calls that go up, and a chord that stays. Each list is a way up: [beat, tone]. */
const WINNER = [
  [
    [0, 'D4'],
    [1, 'F#4'],
    [2, 'A4'],
    [4, 'D5'],
    [5, 'A4'],
    [6, 'F#5'],
  ],
  [
    [0, 'A4'],
    [1, 'A4'],
    [2, 'D5'],
    [3, 'E5'],
    [4, 'F#5'],
    [6, 'A5'],
  ],
  [
    [0, 'D5'],
    [2, 'A4'],
    [3, 'B4'],
    [4, 'D5'],
    [5, 'E5'],
    [6, 'F#5'],
  ],
  [
    [0, 'F#4'],
    [1, 'A4'],
    [2, 'B4'],
    [3, 'D5'],
    [5, 'B4'],
    [6, 'E5'],
  ],
  [
    [0, 'D4'],
    [0.5, 'A4'],
    [1, 'D5'],
    [3, 'E4'],
    [3.5, 'B4'],
    [4, 'E5'],
    [6, 'A5'],
  ],
];
/** It goes down in three steps, and shrugs. */
const LOSER = [
  [
    [0, 'D5'],
    [2, 'B4'],
    [4, 'A4'],
  ],
  [
    [0, 'A4'],
    [1, 'A4'],
    [2, 'F#4'],
    [4, 'E4'],
  ],
  [
    [0, 'F#5'],
    [2, 'E5'],
    [3, 'D5'],
    [4, 'B4'],
  ],
  [
    [0, 'B4'],
    [1, 'A4'],
    [3, 'F#4'],
    [4, 'A4'],
  ],
  [
    [0, 'E5'],
    [1.5, 'D5'],
    [3, 'A4'],
    [4.5, 'F#4'],
  ],
];
const CHORD = ['D4', 'A4', 'D5', 'F#5'];

/** Its tones come one by one, like those of a hand over strings, so that no single moment is louder than the tune. */
const chord = (at, length, volume) =>
  CHORD.flatMap((tone, i) => [
    ...bell(at + i * 0.035, tone, volume),
    { at: at + i * 0.035, tone, length, volume: volume * 0.8, rise: 0.03, fall: 2 },
  ]);

const winner = (tune, isLast) => ({
  length: isLast ? 2.9 : 2.1,
  notes: [
    ...tune.flatMap(([beat, tone]) => [
      ...bell(beat * BEAT, tone, 0.7),
      ...(isLast ? horn(beat * BEAT, tone, 0.24, 0.45) : []),
    ]),
    ...[0, 2, 4].map((beat) => drum(beat * BEAT, 0.6)),
    drum(7.8 * BEAT, 0.7),
    ...chord(8 * BEAT, isLast ? 1.5 : 0.75, isLast ? 0.2 : 0.34),
    ...(isLast ? CHORD.flatMap((tone) => horn(8.4 * BEAT, tone, 1.5, 0.24)) : []),
    ...(isLast ? ['A5', 'D6', 'F#6', 'A6'] : []).flatMap((tone, i) => bell((10 + i * 0.6) * BEAT, tone, 0.2)),
  ],
});

const loser = (tune, isLast) => ({
  length: isLast ? 2.4 : 1.7,
  notes: [
    // The drum is the loudest, so that the tune itself stays gentle.
    drum(0, 1.5),
    ...tune.flatMap(([beat, tone]) =>
      isLast ? horn(beat * BEAT * 1.3, tone, 0.3, 0.4) : bell(beat * BEAT, tone, 0.5),
    ),
    ...(isLast
      ? [sigh(7 * BEAT, 'A4', 'D4', 0.6), drum(12 * BEAT, 0.7), ...bell(12 * BEAT, 'D4', 0.4)]
      : [sigh(6 * BEAT, 'F#4', 'B3', 0.42), drum(9.5 * BEAT, 0.5)]),
  ],
});

/** Numbers as the app asks for them. */
const family = (name, tunes, isLast, play) =>
  tunes.map(([number, tune]) => ({
    path: `public/assets/audio/${name}${number}.mp3`,
    bitrate: 32,
    ...play(tune, isLast),
  }));
const numbered = (tunes) => tunes.map((tune, place) => [place + 1, tune]);

export default [
  family('leaderboard_winner', numbered(WINNER), false, winner),
  family('leaderboard_loser', numbered(LOSER), false, loser),
  // The first of them has no counterpart after the last round.
  family('final_leaderboard_top3winner', numbered(WINNER).slice(1), true, winner),
  family('final_leaderboard_loser', numbered(LOSER), true, loser),
].flat();
