/*
 * Checks when the money epoch goes up, which is the sign for the wallet to be read anew. One test
 * changes the player's document in the sandbox and lets the listener notice it, the other calls
 * `noteWinnings` directly with growing totals.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { currentUserStateNotifierProvider } from '../../user/currentUser.ts';
import { fromRupees } from '../../value/paise.ts';
import { moneyEpochProvider } from '../../wallet/balance/moneyEpoch.ts';
import { noteWinnings, walletAfterShowsProvider } from './walletAfterShows.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('the wallet is read anew when a show lets its player go, also when no page of it is open', async () => {
  const phone = await new TestPhone().signIn();
  const { container } = phone.start();
  await settle();
  await container.notifier(currentUserStateNotifierProvider).loadCurrentUser();
  // One read starts the listener, and `keepAlive` holds it without a subscriber, as when all pages
  // are closed.
  container.read(walletAfterShowsProvider);
  const epochs: number[] = [];
  // Joining '7' from no show lets go of nothing, so the epoch stays 0. Going from '7' to '8'
  // leaves a show and gives 1, and from '8' to null gives 2.
  for (const instantTournamentId of ['7', '8', null]) {
    await phone.sandbox.control('mergeDocument', { key: 'twist/users/1001', data: { instantTournamentId } });
    await pass(2000);
    epochs.push(container.read(moneyEpochProvider));
  }
  expect(epochs).toEqual([0, 1, 2]);
});

test('the wallet is read anew after a round with a prize, and not after the next one without', () => {
  const { container } = new TestPhone();
  // These are totals of all rounds so far: 0 is what is known at first, 40 is new, the second 40
  // is a round without a prize, and 60 is new again.
  const epochs = [0, 40, 40, 60].map((rupees) => {
    noteWinnings(container, '7', fromRupees(rupees));
    return container.read(moneyEpochProvider);
  });
  expect(epochs).toEqual([0, 1, 1, 2]);
});
