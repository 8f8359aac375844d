import { beforeEach, expect, test, vi } from 'vitest';
import { playTimeline } from './playTimeline.ts';
import { EASE_IN_OUT, lengthOf, type Track, valueAt } from './timeline.ts';

const fall: Track<readonly number[]> = [
  { from: [0, 0], to: [0, 980], start: 1000, end: 1400 },
  { from: [50, 0], to: [100, 0], start: 2000, end: 2200 },
];
const ease: Track<number> = { from: 0, to: 10, start: 0, end: 100, curve: EASE_IN_OUT };
const glow: Track<`#${string}`> = { from: '#000000', to: '#ff00ff80', start: 0, end: 100 };

test.each<[string, Track, number, unknown]>([
  ['holds its first value before it starts', fall, 0, [0, 0]],
  ['is half way', fall, 1200, [0, 490]],
  ['holds the earlier end between two rows', fall, 1700, [0, 980]],
  ['takes the next row when that starts', fall, 2000, [50, 0]],
  ['holds its last value after the end', fall, 9999, [100, 0]],
  ['follows its curve', ease, 25, expect.closeTo(1.29, 2)],
  ['jumps where a row has no length', { from: 0, to: 1, start: 50, end: 50 }, 50, 1],
  ['mixes colours', glow, 50, '#800080c0'],
  ['lets a spring overshoot', { ...ease, curve: () => 1.1 }, 50, 11],
])('a track %s', (_, track, time, value) => {
  expect(valueAt(track, time)).toEqual(value);
});

beforeEach(() => {
  vi.stubGlobal('requestAnimationFrame', (run: () => void) => setTimeout(run, 16));
  vi.stubGlobal('cancelAnimationFrame', (frame: number) => clearTimeout(frame));
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date', 'performance'] });
  return () => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  };
});

test('a player that slept past the end stands at the end and finishes once', () => {
  const [onFrame, onFinished] = [vi.fn(), vi.fn()];
  expect(lengthOf({ fall, ease })).toBe(2200);
  playTimeline({ fall }, { onFrame, onFinished, delayMs: 100 });
  vi.advanceTimersByTime(160);
  expect(onFrame).toHaveBeenLastCalledWith(60);
  vi.setSystemTime(Date.now() + 40_000);
  vi.advanceTimersByTime(500);
  expect(onFrame).toHaveBeenLastCalledWith(2200);
  expect(onFinished).toHaveBeenCalledOnce();
});

test('out of sight it draws nothing and goes on in time', () => {
  const onFrame = vi.fn();
  let isSeen = false;
  const stop = playTimeline({ fall }, { onFrame, isSeen: () => isSeen });
  vi.advanceTimersByTime(1000);
  expect(onFrame).not.toHaveBeenCalled();
  isSeen = true;
  vi.advanceTimersByTime(250);
  expect(onFrame.mock.calls[0]![0]).toBeGreaterThanOrEqual(1000);
  stop();
  onFrame.mockClear();
  vi.advanceTimersByTime(1000);
  expect(onFrame).not.toHaveBeenCalled();
});
