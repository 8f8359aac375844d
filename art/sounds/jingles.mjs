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
].flat();
