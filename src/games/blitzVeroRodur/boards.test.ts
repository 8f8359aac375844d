/*
 * Plays through `boardsOf` with fake timers and a repository that fails once, asking for a board
 * every 100 ms as a running toy would. It pins down the pause after a failure, the dropping of
 * unreadable boards and the early request for the next sequence.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { Container, override } from '../../container/container.ts';
import { errorReporterProvider } from '../../services/log/errorReporter.ts';
import { boardsOf, veroRodurRepositoryProvider } from './boards.ts';

afterEach(() => vi.useRealTimers());

/** The third of five cannot be read. */
const sequenceOf = (seed: number) =>
  [1, 2, 3, 4, 5].map((place) => (place === 3 ? 'no board' : `1 w ${seed} ${place}`));

test('boards that fail to come are asked for again, and the next five before these are over', async () => {
  vi.useFakeTimers();
  const boardSequence = vi
    .fn(async (seed: number) => sequenceOf(seed))
    .mockRejectedValueOnce(new Error('no network'));
  const reportFailure = vi.fn();
  const container = new Container([
    override(veroRodurRepositoryProvider, { boardSequence, randomBoard: vi.fn() }),
    override(errorReporterProvider, { reportFailure, record: vi.fn() }),
  ]);
  const boards = boardsOf(container, { seed: 1_700_000_000_123, difficulty: 2 });
  /** What a toy is dealt that asks in each frame. */
  const play = async (ms: number) => {
    const dealt: (string | undefined)[] = [];
    for (let frame = 0; frame < ms / 100; frame++) {
      dealt.push(boards.next().value);
      await vi.advanceTimersByTimeAsync(100);
    }
    return dealt.filter(Boolean);
  };

  // The request fails at once, but the failure is held back for 1000 ms, so 900 ms of asking
  // brings no board and no second request.
  expect(await play(900)).toEqual([]);
  expect(boardSequence).toHaveBeenCalledTimes(1);
  // 1_700_000_000 seconds plus difficulty 2 gives the first seed, and the next sequence lies five
  // higher.
  const [first, next] = [1_700_000_002, 1_700_000_007];
  expect(await play(800)).toEqual([...[1, 2, 4, 5].map((place) => `1 w ${first} ${place}`), `1 w ${next} 1`]);
  expect(boardSequence.mock.calls.map(([seed]) => seed)).toEqual([first, first, next]);
  // One report for the unreadable third board of each sequence; the failed request adds none here.
  expect(reportFailure).toHaveBeenCalledTimes(2);
});
