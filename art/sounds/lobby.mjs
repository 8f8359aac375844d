// The music of a contest's page: an evening on the roofs, calm enough to wait in. It loops.
const BEAT = 0.625;
const BARS = 12;
/** The music begins anew while it ends: its last second is its first one again. */
const OVERLAP = 1;

const pluck = (at, tone, volume = 0.5) => ({ at, tone, length: 0.9, volume, rise: 0.004, fall: 5 });
const bass = (at, tone) => ({ at, tone, length: BEAT * 1.8, volume: 0.75, rise: 0.02, fall: 2.5, dark: 0.4 });
const skin = (at, volume, tone = 'A2') => ({
  at,
  tone,
  from: 'A3',
  slide: 0.02,
  length: 0.22,
  volume,
  fall: 7,
});
const shaker = (at, volume) => ({ at, length: 0.05, volume, rise: 0.008, fall: 5, dark: 0.2 });

const ROOTS = ['D2', 'B2', 'E2', 'A2'];
const TUNES = [
  ['D4', 'A4', 'F#4', 'A4', 'B4', 'A4', 'F#4', 'E4'],
  ['B3', 'F#4', 'D4', 'F#4', 'A4', 'F#4', 'E4', 'D4'],
  ['E4', 'B4', 'A4', 'B4', 'D5', 'B4', 'A4', 'F#4'],
  ['A3', 'E4', 'A4', 'E4', 'F#4', 'E4', 'D4', 'E4'],
];

const bar = (_, position) => {
  const start = position * 4 * BEAT;
  const i = position % BARS;
  // Every other round leaves tones out, so that the tune breathes.
  const tune = TUNES[i % 4].filter((tone, step) => i % 8 < 4 || step % 3 !== 1 || tone.endsWith('5'));
  return [
    bass(start, ROOTS[i % 4]),
    bass(start + 2.5 * BEAT, ROOTS[i % 4]),
    ...tune.map((tone, step) => pluck(start + (step * 4 * BEAT) / tune.length, tone, step % 4 ? 0.3 : 0.42)),
    skin(start, 0.5, 'D2'),
    skin(start + 1.5 * BEAT, 0.3),
    skin(start + 2 * BEAT, 0.42, 'D2'),
    skin(start + 3.25 * BEAT, 0.25),
    skin(start + 3.5 * BEAT, 0.3),
    ...Array.from({ length: 8 }, (_, step) => shaker(start + (step * BEAT) / 2, step % 2 ? 0.1 : 0.05)),
  ];
};

export default [
  {
    path: 'sandbox/assets/dozeri_game/lobby.mp3',
    length: BARS * 4 * BEAT + OVERLAP,
    notes: Array.from({ length: BARS + 1 }, bar).flat(),
  },
];
