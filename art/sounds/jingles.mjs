// Each game has a tune of its own. The short jingle is the beginning of the long one, so whoever has heard the
// reveal knows the game by its first notes. No two begin alike.

/** Where the short one ends, in seconds. */
const SHORT = 1.4;
const LONG = 3.6;

const ring = ([beat, tone, volume = 0.7], unit) => [
  { at: beat * unit, tone, length: 0.5, volume, rise: 0.002, fall: 6 },
  { at: beat * unit, tone, wave: 'triangle', length: 0.16, volume: volume * 0.4, rise: 0.002, fall: 6 },
];
const drum = (beat, unit) => ({
  at: beat * unit,
  tone: 'D2',
  from: 'D3',
  slide: 0.025,
  length: 0.26,
  volume: 0.8,
  fall: 7,
});

/** `tune` is a list of [beat, tone], `unit` the seconds of a beat. The files are called as the app asks for them. */
const jingle = ({ mini, big, unit, tune, drums }) => {
  const notes = [...tune.flatMap((note) => ring(note, unit)), ...drums.map((beat) => drum(beat, unit))];
  const upTo = (end) => ({
    length: end,
    bitrate: 32,
    notes: notes
      .filter(({ at }) => at < end - 0.15)
      .map((note) => ({ ...note, length: Math.min(note.length, end - note.at) })),
  });
  return [
    { path: `public/assets/audio/${mini}.mp3`, ...upTo(SHORT) },
    { path: `public/assets/audio/${big}.mp3`, ...upTo(LONG) },
  ];
};

export default [
  // Two voices that contradict each other, until they agree.
  jingle({
    mini: 'color_clash_mini',
    big: 'color_clash_big',
    unit: 0.15,
    tune: [
      [0, 'A5'],
      [1, 'D4'],
      [2, 'B5'],
      [3, 'E4'],
      [4, 'A5'],
      [5, 'F#4'],
      [6, 'D5'],
      [7, 'D6'],
      [10, 'A5'],
      [11, 'D4'],
      [12, 'B5'],
      [13, 'E4'],
      [14, 'D5'],
      [14, 'F#5'],
      [16, 'E5'],
      [16, 'A5'],
      [18, 'D5'],
      [18, 'F#5'],
      [18, 'D6'],
    ],
    drums: [0, 4, 10, 14, 18],
  }),
  // The run-up, the bat, and the ball flies over the stand.
  jingle({
    mini: 'pinch_hit_mini',
    big: 'pinch_hit_big',
    unit: 0.12,
    tune: [
      [0, 'D4'],
      [2, 'D4'],
      [4, 'E4'],
      [5, 'F#4'],
      [6, 'A4'],
      [8, 'D5', 1],
      [8, 'F#5'],
      [9, 'A5', 0.5],
      [10, 'D6', 0.45],
      [14, 'B4'],
      [15, 'D5'],
      [16, 'F#5'],
      [18, 'E5'],
      [20, 'A5'],
      [22, 'D5'],
      [22, 'F#5'],
      [22, 'A5'],
    ],
    drums: [0, 2, 4, 6, 8, 14, 18, 22],
  }),
  // Three bubbles alike, and one that is not.
  jingle({
    mini: 'what_the_color_mini',
    big: 'what_the_color_big',
    unit: 0.14,
    tune: [
      [0, 'A4'],
      [1, 'A4'],
      [2, 'A4'],
      [3, 'F#5'],
      [5, 'B4'],
      [6, 'B4'],
      [7, 'B4'],
      [8, 'A5'],
      [11, 'D5'],
      [12, 'D5'],
      [13, 'D5'],
      [14, 'B5'],
      [16, 'A4'],
      [17, 'D5'],
      [18, 'F#5'],
      [20, 'A5'],
      [20, 'D6'],
    ],
    drums: [0, 3, 8, 11, 14, 20],
  }),
  // One cube upon the other, and what stands in the end.
  jingle({
    mini: 'cubey_county_mini',
    big: 'cubey_count_big',
    unit: 0.15,
    tune: [
      [0, 'D4'],
      [1, 'E4'],
      [2, 'F#4'],
      [3, 'A4'],
      [4, 'D4'],
      [5, 'E4'],
      [6, 'F#4'],
      [7, 'B4'],
      [10, 'D4'],
      [11, 'F#4'],
      [12, 'A4'],
      [13, 'D5'],
      [15, 'E5'],
      [16, 'F#5'],
      [18, 'D4'],
      [18, 'A4'],
      [18, 'D5'],
      [18, 'F#5'],
    ],
    drums: [0, 1, 2, 3, 7, 10, 13, 18],
  }),
  // A sum, a doubt, and the answer.
  jingle({
    mini: 'chill_math_mini',
    big: 'chill_math_big',
    unit: 0.15,
    tune: [
      [0, 'D5'],
      [1, 'A4'],
      [2, 'D5'],
      [4, 'E5'],
      [6, 'B4'],
      [7, 'B4'],
      [10, 'D5'],
      [11, 'A4'],
      [12, 'D5'],
      [14, 'F#5'],
      [16, 'E5'],
      [17, 'F#5'],
      [18, 'A5'],
      [18, 'D5'],
    ],
    drums: [0, 2, 4, 10, 14, 18],
  }),
  // Higher and higher, and back for the next.
  jingle({
    mini: 'number_finder_mini',
    big: 'number_finder_big',
    unit: 0.12,
    tune: [
      [0, 'D4'],
      [1, 'F#4'],
      [2, 'A4'],
      [3, 'B4'],
      [4, 'D5'],
      [5, 'F#5'],
      [7, 'E4'],
      [8, 'A4'],
      [9, 'B4'],
      [12, 'D4'],
      [13, 'F#4'],
      [14, 'A4'],
      [15, 'B4'],
      [16, 'D5'],
      [17, 'F#5'],
      [18, 'A5'],
      [20, 'E5'],
      [21, 'F#5'],
      [23, 'D5'],
      [23, 'A5'],
      [23, 'D6'],
    ],
    drums: [0, 4, 7, 12, 16, 23],
  }),
].flat();
