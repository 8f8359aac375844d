/*
 * Checks that turns add up to the right angle from either sensor, and that a phone with neither
 * reports it. A stubbed sensor plays all its readings inside start(), so the sums are complete as
 * soon as subscribe returns.
 */
import { afterEach, expect, test, vi } from 'vitest';
import type { PhoneTurn } from '../gyroscope.ts';
import { gyroscope } from './gyroscope.ts';

interface Reading {
  readonly x: number;
  readonly y: number;
  readonly z: number;
}

/** A web view that has a sensor, which gives these readings at 60 Hz. */
function stubSensor(name: string, readings: readonly Reading[]): void {
  class Sensor extends EventTarget {
    start() {
      for (const [place, reading] of readings.entries()) {
        // Readings lie a sixtieth of a second apart. The rates are multiplied by these gaps, so
        // the timestamps decide the angle.
        Object.assign(this, reading, { timestamp: 1000 + (place * 1000) / 60 });
        this.dispatchEvent(new Event('reading'));
      }
    }
    stop() {}
  }
  vi.stubGlobal(name, Sensor);
}

function turnOfAll(): { turn: PhoneTurn; isMissing: boolean } {
  const turn = { right: 0, down: 0 };
  const onMissing = vi.fn();
  gyroscope.subscribe(({ right, down }) => {
    turn.right += right;
    turn.down += down;
  }, onMissing);
  return { turn, isMissing: onMissing.mock.calls.length > 0 };
}

// A sensor left over from one case would keep the next from falling back to the accelerometer, or
// from finding none.
afterEach(() => vi.unstubAllGlobals());

const G = 9.81;
const tippedRight = (angle: number) => ({ x: -G * Math.sin(angle), y: 0, z: G * Math.cos(angle) });
const tippedDown = (angle: number) => ({ x: 0, y: G * Math.sin(angle), z: G * Math.cos(angle) });
/**
 * Thirteen readings tip the phone from 0 to 12/60 = 0.2 radians. The smoothing lags behind, so
 * thirty still ones follow: each leaves 0.6 of the gap, and 0.6 to the 30th is far below the four
 * decimals compared.
 */
const tip = (tipped: (angle: number) => Reading) => [
  ...Array.from({ length: 13 }, (_, place) => tipped(place / 60)),
  ...Array.from({ length: 30 }, () => tipped(0.2)),
];

// The first rate has no gap before it, so thirteen readings make twelve steps: 12/60 s at 1 radian
// a second is 0.2.
test.each([
  // A radian a second, for a fifth of one.
  ['Gyroscope', Array.from({ length: 13 }, () => ({ x: 0, y: 1, z: 0 })), { right: 0.2, down: 0 }],
  ['Gyroscope', Array.from({ length: 13 }, () => ({ x: 1, y: 0, z: 0 })), { right: 0, down: 0.2 }],
  ['Accelerometer', tip(tippedRight), { right: 0.2, down: 0 }],
  ['Accelerometer', tip(tippedDown), { right: 0, down: 0.2 }],
])('a phone with a %s feels how far it is turned', (name, readings, expected) => {
  stubSensor(name, readings);
  const { turn, isMissing } = turnOfAll();
  expect(turn.right).toBeCloseTo(expected.right, 4);
  expect(turn.down).toBeCloseTo(expected.down, 4);
  expect(isMissing).toBe(false);
});

test('a phone without any sensor says so', () => {
  expect(turnOfAll().isMissing).toBe(true);
});
