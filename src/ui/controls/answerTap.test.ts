/*
 * Runs answerTap against fake services that write what they are asked to do into one list, so that
 * a case can check both which effects a tap has and their order. The table's cases go through
 * `taps`, which makes the container, replays the moments and returns the list. The last test calls
 * answerTap directly with one event for two controls.
 */
import { expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { analyticsServiceProvider } from '../../services/analytics/analytics.ts';
import { hapticsServiceProvider } from '../../services/sound/haptics.ts';
import { soundEffectServiceProvider } from '../../services/sound/sound.ts';
import { answerTap, type TapOptions } from './answerTap.ts';

vi.useFakeTimers();
// Comes after `useFakeTimers`, so the `setTimeout` passed here is the faked one and `runAllTimers`
// runs frame callbacks too.
vi.stubGlobal('requestAnimationFrame', setTimeout);
vi.stubGlobal('cancelAnimationFrame', clearTimeout);

/** Taps at these moments, and what came of each, in order. */
function taps(moments: readonly number[], options: TapOptions, kind: 'tap' | 'press' = 'tap') {
  const done: string[] = [];
  const note = (what: string) => (value: unknown) => void done.push(`${what} ${value}`);
  const container = new Container([
    override(analyticsServiceProvider, { trackButton: note('button'), trackEvent: note('event') } as never),
    override(soundEffectServiceProvider, { play: note('sound') } as never),
    override(hapticsServiceProvider, { play: note('pulse') }),
  ]);
  // One record for all moments, as a mounted control keeps it. The first tap is infinitely late
  // after it, so no interval holds it back.
  const last = { at: Number.NEGATIVE_INFINITY };
  const run = () => void done.push('run');
  for (const timeStamp of moments) {
    // Each moment gets a new event object, because answerTap ignores an object that it has already
    // answered.
    answerTap(container, { onTap: run, onPress: run, ...options }, { event: { timeStamp }, kind }, last);
    // The sound waits for a paint. Without this flush it would be missing from the list, or come
    // after the next tap's entries.
    vi.runAllTimers();
  }
  return done;
}

const ALL = ['button retry', 'pulse heavy', 'run', 'sound buttonTap'];

// 609 - 10 = 599 is below 600, so that tap ends after its report; 610 - 10 = 600 is not, and runs.
test.each<[string, string[], string[]]>([
  [
    '599 ms later: reported, not run',
    taps([10, 609], { button: 'retry', minIntervalMs: 600 }),
    [...ALL, 'button retry'],
  ],
  ['600 ms later: run', taps([10, 610], { button: 'retry', minIntervalMs: 600 }), [...ALL, ...ALL]],
  ['busy: nothing', taps([10], { button: 'retry', busy: true }), []],
  ['a button counts before an event', taps([1], { button: 'retry', event: 'getInTouch' }), ALL],
  [
    'an event alone',
    taps([1], { event: 'getInTouch', playsSound: false }),
    ['event getInTouch', 'pulse heavy', 'run'],
  ],
  [
    'the way back: quietly',
    taps([1], { button: 'back', playsSound: false, vibrates: false }),
    ['button back', 'run'],
  ],
  [
    'presses are not throttled',
    taps([1, 2], { minIntervalMs: 600, playsSound: false }, 'press'),
    ['pulse light', 'run', 'pulse light', 'run'],
  ],
])('%s', (_, done, expected) => expect(done).toEqual(expected));

test('of two controls, one in the other, the inner one answers alone', () => {
  const event = { timeStamp: 0 };
  const [inner, outer] = [vi.fn(), vi.fn()];
  const container = new Container([
    override(analyticsServiceProvider, {} as never),
    override(hapticsServiceProvider, { play: () => {} }),
  ]);
  for (const onTap of [inner, outer]) {
    // Both calls share one event object, the inner control first, as a bubbling click would reach
    // them.
    answerTap(container, { onTap, playsSound: false }, { event, kind: 'tap' }, { at: -1 });
  }
  expect([inner.mock.calls.length, outer.mock.calls.length]).toEqual([1, 0]);
});
