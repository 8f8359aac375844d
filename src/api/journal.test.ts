import { expect, test } from 'vitest';
import { TestPhone } from '../testing/phone.ts';
import { DAY_MS } from '../value/moment.ts';
import { journalProvider } from './journal.ts';

test.each([
  ['in the last hour', -DAY_MS / 24, -DAY_MS / 24],
  ['while the date was two days ahead', 2 * DAY_MS, 0],
  ['two days ago', -2 * DAY_MS, undefined],
])('an action that was sent %s', (_, written, since) => {
  const { container, preferences } = new TestPhone();
  const now = Date.now();
  preferences.set('sent: a join', `${now + written} details`);
  const found = container.read(journalProvider).find('a join');
  if (since === undefined) expect(found).toBeUndefined();
  else expect(found!.since - now).toBeCloseTo(since, -3);
});
