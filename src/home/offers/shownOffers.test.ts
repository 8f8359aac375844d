/*
 * Runs the provider of shown offers against the sandbox server with a fake clock. The tests cover
 * what changes the list over time: an unreadable item, money that has moved, midnight, and a
 * return to the app after failed requests. Each one watches the provider first and then lets time
 * pass, since the answers arrive only as the clock moves on.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { KABIR } from '../../../sandbox/accounts/players.ts';
import { openContests } from '../../testing/openContests.ts';
import { pass } from '../../testing/phone.ts';
import { moneyHasMoved } from '../../wallet/balance/moneyEpoch.ts';
import { refreshOnReturn } from '../refreshOnReturn.ts';
import { shownOffersProvider } from './shownOffers.ts';

vi.mock('../../services/log/log.ts');

beforeEach(() => {
  // Noon in India, which is five and a half hours ahead of UTC, so a test meets midnight only if
  // it sets its own time.
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  // Vitest runs a function returned from beforeEach as the cleanup after each test.
  return () => vi.useRealTimers();
});

test('an offer that this version cannot read hides no other, and all are read anew once money has moved', async () => {
  const { container, sandbox, watch } = await openContests();
  const types = ['referral', 'deposit_deal', 'guaranteed_contest', 'parallel_contests'];
  // This deal has neither a bonus nor an amount, which makes it the one item that cannot be read.
  const deal = { id: '1', type: 'deposit_deal', name: 'for_the_third_deposit' };
  const topCarouselItems = types.map((type) => ({ type, ...(type === 'deposit_deal' && { deal }) }));
  await sandbox.control('failNext', {
    operation: 'GetHomeCarouselData',
    body: { data: { me: { id: '1', topCarouselItems } } },
  });
  const offers = watch(shownOffersProvider({ place: 'top' }));
  await pass(1000);
  const shown = () => offers.value().map(({ type }) => type);
  // Three of the four are left, in the server's order, and the names have changed form:
  // 'guaranteed_contest' has become 'guaranteedContest'.
  expect(shown()).toEqual(['referral', 'guaranteedContest', 'parallelContests']);

  await sandbox.control('setOffers', { phone: KABIR, top: ['referral'] });
  // The sandbox must have its new offers before this call, or the list read anew would be the old
  // one.
  moneyHasMoved(container);
  await pass(1000);
  expect(shown()).toEqual(['referral']);
});

test('a phone that was left open overnight shows the offers of the new day', async () => {
  // A minute before midnight in India.
  vi.setSystemTime(new Date('2026-03-10T18:29:00Z'));
  const { sandbox, watch } = await openContests();
  const offers = watch(shownOffersProvider({ place: 'top' }));
  await pass(1000);
  expect(offers.value()).not.toEqual([]);
  const requests = (await sandbox.control('requests')) as readonly { operation: string }[];
  // Pins down that a single request filled the list before midnight.
  expect(requests.filter(({ operation }) => operation === 'GetHomeCarouselData')).toHaveLength(1);
  // From 23:59 in India, the second above and these 70 bring the clock past midnight. The list
  // must be filled again by then.
  await pass(70_000);
  expect(offers.value()).not.toEqual([]);
});

test('offers that could not be read are there after the next return', async () => {
  const { phone, container, sandbox, watch } = await openContests();
  const stop = refreshOnReturn(container);
  await sandbox.control('failNext', { operation: 'GetHomeCarouselData', times: 5, cut: true });
  const offers = watch(shownOffersProvider({ place: 'top' }));
  await pass(60_000);
  // A minute on, the list is still empty, so time alone has not brought the offers back.
  expect(offers.value()).toEqual([]);
  // Apart from one more second, this is all that happens before the offers are there, so they come
  // from the refresh on return.
  phone.setForeground(true);
  await pass(1000);
  expect(offers.value()).not.toEqual([]);
  stop();
});
