import { expect, test } from 'vitest';
import { isExact, middleOf, narrowOffset, type OffsetRange } from './clockOffset.ts';

const SECOND_MS = 1000;

/** Asks a clock that tells whole seconds, over a way of so many milliseconds there and back. */
function ask(times: number, offset: number, there: number, back: number) {
  let known: OffsetRange | undefined;
  let askedAt = 4321;
  for (let asked = 0; asked < times; asked++) {
    const time = Math.floor((askedAt + there + offset) / SECOND_MS) * SECOND_MS;
    const next = narrowOffset(known, {
      askedAt,
      answeredAt: askedAt + there + back,
      time,
      cutToMs: SECOND_MS,
    });
    expect(next.askAgainAt).toBeGreaterThanOrEqual(askedAt + there + back);
    expect(next.earliest <= offset && offset <= next.latest).toBe(true);
    [known, askedAt] = [next, next.askAgainAt];
  }
  return known!;
}

test.each([
  [30, 30],
  [45, 15],
  [10, 50],
])('six answers over %i and %i ms leave less than a tenth of a second open', (there, back) => {
  for (let offset = 1_700_000_000_000; offset < 1_700_000_001_000; offset += 37)
    expect(isExact(ask(6, offset, there, back))).toBe(true);
});

test('an answer that contradicts the others begins anew', () => {
  const before = ask(6, 5000, 30, 30);
  const hourLater = { askedAt: 50_000, answeredAt: 50_060, time: 3_655_000, cutToMs: SECOND_MS };
  expect(Math.abs(middleOf(narrowOffset(before, hourLater)) - 3_605_000)).toBeLessThan(SECOND_MS);
});
