/*
 * Checks how the journal treats notes that earlier runs left in the preferences: how old they may
 * be, and whose they are. Each test writes raw entries before the journal is first read, because
 * taking over and clearing out happen when it is created.
 */
import { expect, test } from 'vitest';
import { playerIdProvider } from '../services/session/playerId.ts';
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
  // A precision of -3 allows a difference of up to 500 ms, since the clock moves on between
  // writing and reading.
  if (since === undefined) expect(found).toBeUndefined();
  else expect(found!.since - now).toBeCloseTo(since, -3);
});

test('a note without a player becomes that of the one who is signed in, without the account that it names', () => {
  const { container, preferences } = new TestPhone();
  // The escaped quotes in the name make sure that the removal does not stop at the first quote
  // inside the value.
  const known = '{"amount":300,"upi":"asha@upi","upiName":"Asha \\"A\\" Rao","walletType":"winnings"}';
  preferences.set('sent: withdrawal', `${Date.now()} ${known}`);
  const found = () => container.read(journalProvider).find('withdrawal')?.known;
  container.notifier(playerIdProvider).state = 'asha';
  expect(found()).toBe('{"amount":300,"walletType":"winnings"}');
  expect(preferences.keysFrom('sent by ')).toEqual(['sent by asha: withdrawal']);
  container.notifier(playerIdProvider).state = 'meera';
  expect(found()).toBeUndefined();
});

test('notes of any player are gone after their day', () => {
  const { container, preferences } = new TestPhone();
  preferences.set('sent by asha: withdrawal', `${Date.now() - 2 * DAY_MS} {}`);
  preferences.set('sent by meera: withdrawal', `${Date.now()} {}`);
  // Reading the provider is enough to clear out, even with nobody signed in.
  container.read(journalProvider);
  expect(preferences.keysFrom('sent by ')).toEqual(['sent by meera: withdrawal']);
});
