// The music of the live show's stage: the band warms up while the players come in. It loops.
const BEAT = 0.5;
const BARS = 16;
/** The music begins anew while it ends: its last second is its first one again. */
const OVERLAP = 1;

const horn = (at, tone, length = 0.34) => [
  { at, tone, wave: 'saw', length, volume: 0.16, rise: 0.012, fall: 2.4, dark: 0.72 },
  { at, tone, length, volume: 0.3, rise: 0.01, fall: 3 },
];
const bass = (at, tone) => ({ at, tone, length: BEAT * 0.9, volume: 0.8, rise: 0.008, fall: 3, dark: 0.35 });
const drum = (at, volume) => ({ at, tone: 'D2', from: 'D3', slide: 0.025, length: 0.2, volume, fall: 7 });
const clap = (at) => ({ at, length: 0.09, volume: 0.2, rise: 0.002, fall: 6, dark: 0.3 });
const shaker = (at, volume) => ({ at, length: 0.04, volume, rise: 0.006, fall: 5, dark: 0.15 });

const ROOTS = ['D2', 'D2', 'B2', 'A2'];
/** [beat, tone] of each bar. */
const TUNES = [
  [
    [0, 'D4'],
    [0.75, 'F#4'],
    [1.5, 'A4'],
    [3, 'B4'],
  ],
  [
    [0.5, 'A4'],
    [1.5, 'F#4'],
    [2.5, 'E4'],
  ],
  [
    [0, 'B3'],
    [0.75, 'D4'],
    [1.5, 'F#4'],
    [3, 'A4'],
  ],
  [
    [0.5, 'E4'],
    [1.5, 'F#4'],
    [2, 'E4'],
    [2.5, 'D4'],
  ],
];

const bar = (_, position) => {
  const start = position * 4 * BEAT;
  const i = position % BARS;
  // The horns rest every third line, so that the drums come to the front.
  const tune = i % 12 < 8 ? TUNES[i % 4] : [];
  const beats = (list, play) => list.map((beat) => play(start + beat * BEAT));
  return [
    ...beats([0, 0.75, 1.5, 2.5], (at) => bass(at, ROOTS[i % 4])),
    ...tune.flatMap(([beat, tone]) => horn(start + beat * BEAT, tone)),
    ...beats([0, 1.5, 2], (at) => drum(at, 0.55)),
    ...beats([1, 3], clap),
    ...Array.from({ length: 8 }, (_, step) => shaker(start + (step * BEAT) / 2, step % 2 ? 0.1 : 0.05)),
  ];
};

export default [
  {
    path: 'sandbox/assets/dozeri_game/stage.mp3',
    length: BARS * 4 * BEAT + OVERLAP,
    notes: Array.from({ length: BARS + 1 }, bar).flat(),
  },
];
