/*
 * Checks what the lists ask for: one request for each kind with only its own flag set, and another
 * on return only when the list has grown old. The clock is faked and moved by `pass`, so no test
 * waits in real time.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { contestModeStyles } from './contestModes.ts';
import { contestModeStyleJoinableContestProvider } from './modeContests.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  // Vitest runs a function returned from `beforeEach` after the test, which puts the real clock
  // back.
  return () => vi.useRealTimers();
});

test('each kind asks for itself alone', async () => {
  const { watch, asked } = await openContests();
  const lists = contestModeStyles.map((style) => watch(contestModeStyleJoinableContestProvider({ style })));
  await pass(2000);
  const opts = (await asked('modeBasedContests')).map(({ variables }) => Object(variables).opts);
  const none = { guaranteed: false, duels: false, mega: false, multiplier: false };
  expect(opts.map(({ minCreatedAt, ...flags }) => [minCreatedAt, flags])).toEqual(
    ['guaranteed', 'duels', 'mega', 'multiplier'].map((flag) => [undefined, { ...none, [flag]: true }]),
  );
  expect(lists.every((list) => (list.value().data?.length ?? 0) > 0)).toBe(true);
});

test('whoever comes back reads a list anew that has grown old, and only that', async () => {
  const { container, watch, asked } = await openContests();
  const list = contestModeStyleJoinableContestProvider({ style: 'mega' });
  watch(list);
  const requests = [];
  // The checks fall at about 1, 29, 31 and 32 seconds. The first two find a young list, the third
  // reloads it, and the fourth comes only a second after that reload, so the count stays at two.
  for (const away of [1000, 28_000, 2000, 1000]) {
    await pass(away);
    container.notifier(list).catchUp();
    await pass(0);
    requests.push((await asked('modeBasedContests')).length);
  }
  expect(requests).toEqual([1, 1, 2, 2]);
});
