/*
 * Feeds isStrayTap sequences of clicks and compares its verdict on each, in order. Frames are
 * plain objects, since only their identity is compared.
 */
import { expect, test } from 'vitest';
import { isStrayTap } from './isStrayTap.ts';

interface Tap {
  readonly at: number;
  readonly on?: 'popup';
  readonly y?: number;
  readonly detail?: number;
}

const page = {};
const popup = {};
let begun = 0;

test.each<[string, Tap[], boolean[]]>([
  ['twice on one button', [{ at: 0 }, { at: 100 }], [false, false]],
  ['on what the first has opened', [{ at: 0 }, { at: 100, on: 'popup' }], [false, true]],
  [
    'again and again',
    [{ at: 0 }, { at: 250, on: 'popup' }, { at: 500, on: 'popup' }, { at: 900, on: 'popup' }],
    [false, true, true, false],
  ],
  ['elsewhere on the popup', [{ at: 0 }, { at: 200, on: 'popup', y: 90 }], [false, false]],
  ['by a key', [{ at: 0 }, { at: 100, on: 'popup', detail: 0 }], [false, false]],
])('a tap %s', (_, taps, stray) => {
  // The last tap outlives a case in isStrayTap's module. Ten seconds between cases make it too old
  // to matter.
  begun += 10_000;
  const found = taps.map(({ at, on, y = 0, detail = 1 }) => {
    // The tap at 500 ms is still stray: a stray tap keeps the page as the last frame.
    const button = { closest: () => (on ? popup : page) } as unknown as Element;
    return isStrayTap({ currentTarget: button, detail, clientX: 0, clientY: y, timeStamp: begun + at });
  });
  expect(found).toEqual(stray);
});
