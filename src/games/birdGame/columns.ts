import type { Dice } from '../rules/dice.ts';

/** It hangs from the upper edge. */
export interface Column {
  /** Its left edge on the course, which begins at 0. */
  readonly x: number;
  readonly width: number;
  readonly height: number;
  /** A column of 0 hurts. The other values only choose a colour. */
  readonly value: 0 | 1 | 2 | 5;
}

export interface CourseConfig {
  /** How quickly the heights change along the way. */
  readonly noiseStretch: number;
  /** How many of the dark columns are left out. */
  readonly emptyProbability: number;
  readonly maxHeight: number;
  readonly maxWidth: number;
  readonly minWidth: number;
}

const GRADIENTS = [-1, 1, -1, 1, 0, -1, 0, 1];

function gradientAt(seed: number, place: number): number {
  const mixed = seed ^ Math.imul(place, 1619);
  const hash = Math.imul(Math.imul(Math.imul(mixed, mixed), mixed), 60493);
  return GRADIENTS[(hash ^ (hash >> 13)) & 7]!;
}

/** A smooth line that goes up and down between -0.5 and 0.5. */
export function noise(seed: number, x: number): number {
  const place = Math.floor(x);
  const share = x - place;
  const [before, after] = [gradientAt(seed, place) * share, gradientAt(seed, place + 1) * (share - 1)];
  const faded = share * share * share * (share * (6 * share - 15) + 10);
  return before + faded * (after - before);
}

const NOISE_FREQUENCY = 0.01;
/** Up to here nothing is coloured and nothing is left out: the player gets used to the bird. */
const FIRST_COLOURED_AT = 1000;
const GAP = 0.2;
const VALUES = [1, 2, 5] as const;

/** The columns of a course from left to right, without those that are left out. */
export function* columns(dice: Dice, config: CourseConfig): Generator<Column, never> {
  const seed = dice.whole(10_000);
  const offset = dice.share();
  const heightAt = (x: number) => {
    const height = (noise(seed, (x * config.noiseStretch + offset) * NOISE_FREQUENCY) + 1) / 2;
    return Math.min(config.maxHeight, Math.max(0, height * config.maxHeight + (dice.share() - 0.5) * 20));
  };
  let lastHeights: readonly number[] = [];
  for (let x = 0; ; ) {
    const width = dice.share() * (config.maxWidth - config.minWidth) + config.minWidth;
    let height = heightAt(x);
    let value: Column['value'] = 0;
    if (x > FIRST_COLOURED_AT) {
      const shorter = lastHeights.filter((last) => last < height).length;
      if (shorter / 20 > dice.share()) value = dice.pick(VALUES);
      else if (dice.share() < config.emptyProbability) height = 0;
    }
    if (height > 0) yield { x, width, height, value };
    lastHeights = [...lastHeights, height].slice(-10);
    x += width + GAP;
  }
}
