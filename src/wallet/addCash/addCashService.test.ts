import { beforeEach, expect, test, vi } from 'vitest';
import { ISHAAN } from '../../../sandbox/accounts/players.ts';
import { createCheckout } from '../../testing/checkout.ts';
import { pass, settle, TestPhone } from '../../testing/phone.ts';
import { fromRupees } from '../../value/paise.ts';
import { bannerCarouselNotifierProvider } from '../bannerCarousel.ts';
import { addCash } from './addCashService.ts';
import { openCashField, selectedCashDealProvider } from './cashField.ts';

vi.mock('../../services/log/log.ts');

// The clock is fixed because a deal counts only while it is live at the time of reading. Vitest
// runs the returned function after each test.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T06:30:00Z') });
  return () => vi.useRealTimers();
});

test('a deal is promised for one deposit, and the next one gets the next deal', async () => {
  const checkout = createCheckout();
  const phone = await new TestPhone({ platform: { paymentSdk: checkout.port } }).signIn({ phone: ISHAAN });
  const { container, sandbox } = phone.start();
  // A function, so that each expectation reads the provider anew.
  const promised = () => container.read(selectedCashDealProvider).featuredDeal?.id;
  container.listen(selectedCashDealProvider, () => {});
  const offered = await container.settled(bannerCarouselNotifierProvider);
  const deal = offered.find(({ type }) => type === 'depositDeal')?.deal ?? undefined;
  // 500 rupees must lie within the limits of the deal, otherwise no featured deal would be
  // selected.
  openCashField(container, fromRupees(500), deal);
  expect(promised()).toBe('deal-first');

  addCash(container, deal);
  await settle();
  // The deposit is settled in the sandbox before the checkout reports its end; the fake time that
  // passes afterwards lets the payment reach its result.
  await sandbox.control('settleDeposit', { phone: ISHAAN, outcome: 'paid', seconds: 1 });
  checkout.end('charged');
  await pass(5000);
  expect(promised()).toBe('deal-second');
});
