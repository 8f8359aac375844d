// One small instrument plays every sound of the app. A sound is data: when which note begins, and how it rings.
import { dice } from './draw.mjs';

export const RATE = 44_100;

const WAVES = {
  sine: (phase) => Math.sin(2 * Math.PI * phase),
  // A sine with a little of its octave and twelfth: wood and skin, not an alarm.
  soft: (phase) =>
    0.78 * Math.sin(2 * Math.PI * phase) +
    0.16 * Math.sin(4 * Math.PI * phase) +
    0.06 * Math.sin(6 * Math.PI * phase),
  triangle: (phase) => 1 - 4 * Math.abs((phase % 1) - 0.5),
  saw: (phase) => 2 * (phase % 1) - 1,
};

// Everything is in D, on five tones that agree with each other, so sounds may overlap.
const STEPS = { D: 0, E: 2, 'F#': 4, A: 7, B: 9 };
/** 'A4' → 440 */
export const frequency = (tone) => {
  const [, name, octave] = tone.match(/^(\D+)(\d)$/);
  return 293.665 * 2 ** (STEPS[name] / 12 + Number(octave) - 4);
};

/**
 * `at` and `length` are seconds, `rise` how long the note takes to its full volume. After that it falls, the
 * faster the larger `fall`. `from` slides in from another tone. `dark` from 0 to 1 takes away its brightness.
 */
const play = (
  samples,
  {
    at = 0,
    length,
    tone,
    from = tone,
    slide = 0.03,
    wave = 'soft',
    volume = 1,
    rise = 0.003,
    fall = 5,
    dark = 0,
  },
) => {
  const start = Math.round(at * RATE);
  const count = Math.round(length * RATE);
  const [first, last] = tone ? [frequency(from), frequency(tone)] : [0, 0];
  const noise = dice(start + 77);
  let phase = 0;
  let smooth = 0;
  for (let i = 0; i < count; i += 1) {
    const time = i / RATE;
    phase += (last + (first - last) * Math.exp(-time / slide)) / RATE;
    const raw = tone ? WAVES[wave](phase) : noise() * 2 - 1;
    smooth += (raw - smooth) * (1 - dark);
    // The last part goes to nothing, so that no note ends with a click.
    const end = Math.min(1, (length - time) / Math.min(0.02, length / 4));
    const loudness = Math.min(1, time / rise) * Math.exp((-fall * time) / length) * end;
    samples[start + i] += smooth * loudness * volume;
  }
};

/** As loud as it gets without being cut: the app turns sounds down, never up. */
export const perform = ({ length, notes }) => {
  const samples = new Float32Array(Math.round(length * RATE));
  for (const note of notes) play(samples, note);
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  return samples.map((sample) => (sample / peak) * 0.94);
};
