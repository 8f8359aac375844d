import { expect, test } from 'vitest';
import { sampleContest, sampleEntry } from '../../testing/sampleContest.ts';
import type { Contest } from '../contest.ts';
import { arrangeOwnContests } from './ownContests.ts';

const entry = sampleEntry();
const MINUTE = 60_000;

test('the most urgent own contests come first, each once', () => {
  const now = sampleContest().startsAt!.epochMilliseconds;
  const at = (minutes: number) =>
    Temporal.Instant.fromEpochMilliseconds(now + minutes * MINUTE).toZonedDateTimeISO('UTC');
  const own = (id: string, changes: Partial<Contest>) =>
    sampleContest({ id, entry, isScheduled: false, ...changes });
  const arranged = (contests: Contest[], finished?: Contest) => {
    const { shown, more } = arrangeOwnContests(contests, finished ? [finished] : [], now);
    return [shown, more].map((part) => part.map(({ id }) => id).join(' '));
  };

  const open = [
    own('eight', { joined: 8 }),
    own('twelve', { joined: 12 }),
    own('scheduled', { joined: 90, isScheduled: true }),
  ];
  expect(arranged(open)).toEqual(['twelve eight', 'scheduled']);
  expect(arranged([open[2]!])).toEqual(['scheduled', '']);

  const others = [
    own('paused', { state: 'paused' }),
    own('new', { state: 'unknown' }),
    own('full', { state: 'full' }),
    own('review', { state: 'review', endsAt: at(-5) }),
    own('box', { state: 'review', format: 'boX', endsAt: at(9) }),
    own('live', { state: 'live', endsAt: at(5) }),
    own('daily', { state: 'live', mode: 'dailyBattle' }),
  ];
  expect(arranged([...open, ...others])).toEqual([
    'live box',
    'review full twelve eight scheduled paused new',
  ]);
  expect(arranged([], own('done', { state: 'done' }))).toEqual(['done', '']);
  expect(arranged(others, own('done', { state: 'done' }))).toEqual([
    'done live',
    'box review full paused new',
  ]);
});
