import type { SoundEvent } from '../../services/sound/soundFiles.ts';
import type { TrackRow } from '../../ui/motion/timeline.ts';
import { type LightPart, lightUp } from './lightUp.ts';
import { fadeIn, fadeOut, falling, type Motion, type Scene, softly, spring } from './scene.ts';
import { type Puff, smoke } from './smoke.ts';

export const REVEAL_MS = 6500;

/** The place of the new game once everything stands. In `--px` on a stage that is 915 wide. */
const GAME = { middle: 400, width: 328 };
const STAGE_WIDTH = 915;
const WIDEST_CARD = 200;
const GAP = 14;
const BELOW = 470;

/** The row of cards that a reveal begins with: how wide each is, and where its middle is. */
export function cardRow(count: number) {
  const width = Math.min(WIDEST_CARD, (STAGE_WIDTH - 40 + GAP) / count - GAP);
  const middleOf = (place: number) => STAGE_WIDTH / 2 + (place - (count - 1) / 2) * (width + GAP);
  return { width, middleOf };
}

type RevealPart =
  | Puff
  | `card${number}`
  | 'faded'
  | 'closed'
  | 'game'
  | 'spot'
  | LightPart
  | 'bulbs1'
  | 'bulbs2'
  | 'played'
  | 'task'
  | 'prize';

/** Every second bulb is lit, then the others. */
const blink = (first: number): Motion => ({
  opacity: [
    { from: first, to: first, start: 0, end: 280 },
    { from: 1 - first, to: 1 - first, start: 280, end: 560 },
  ],
  repeats: true,
});

const shiver = (start: number): TrackRow<number>[] =>
  [-3, 3, -4, 4, -4, 3, 0].map((to, step, all) => {
    const at = start + step * 85;
    return { from: all[step - 1] ?? 0, to, start: at, end: at + 85 };
  });

/** The next game comes out of the smoke, and its question and prize beside it. `round` counts from 1. */
export function revealScene(round: number, count: number, jingle?: SoundEvent): Scene<RevealPart> {
  const { width, middleOf } = cardRow(count);
  const card = width / GAME.width;
  const place = [middleOf(round - 1) - GAME.middle, 0] as const;
  const others = Array.from({ length: count }, (_, index): [`card${number}`, Motion] => [
    `card${index}`,
    {
      translate: { from: [0, 0], to: [0, BELOW], start: 4700, end: 5150, curve: falling },
      rotate: { from: 0, to: index < round - 1 ? -16 : 16, start: 4700, end: 5150, curve: falling },
    },
  ]);
  const toItsPlace = { from: place, to: [0, 0], start: 5150, end: 5450, curve: softly } as const;
  return {
    lasts: REVEAL_MS,
    sounds: jingle ? [[2400, jingle]] : [],
    tracks: {
      ...Object.fromEntries(others),
      ...smoke(1000, 2400),
      // The game that has just been played loses its colour.
      faded: { opacity: fadeIn(1450, 1900) },
      // Draws the eye before the smoke comes.
      closed: { opacity: fadeOut(1450, 1600), rotate: shiver(400) },
      game: {
        opacity: fadeIn(1450, 1600),
        translate: toItsPlace,
        scale: [
          { from: card * 0.8, to: card * 1.2, start: 2250, end: 2650, curve: spring },
          { from: card * 1.2, to: 1, start: 5150, end: 5450, curve: softly },
        ],
      },
      spot: { translate: toItsPlace },
      ...lightUp(2250),
      bulbs1: blink(1),
      bulbs2: blink(0),
      played: { translate: { from: [0, BELOW], to: [0, 0], start: 5450, end: 5750, curve: softly } },
      task: { translate: { from: [420, 0], to: [0, 0], start: 5750, end: 6200, curve: softly } },
      prize: { opacity: fadeIn(6200, 6500) },
    },
  };
}
